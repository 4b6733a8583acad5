// He is booked, photographed and locked in, all by the same tired officer.
#include "cast/portraits.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "physics/tumbler.h"
#include "player/contacts.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "scenes/actors.h"
#include "state/kills.h"
#include "state/pause.h"
#include "state/room_names.h"
#include "worlds/prison/cell/booking_pictures.h"
#include "worlds/prison/cell/sets.h"

class objCapture1_actor;
class objPlayer1;
class objPlayerSpawnPoint;
class objShake_demon;
class objSolidBlock;
class objSolidBlock_Cauldron;
class objTransition_1;
class objTransition_2;

constexpr int patience = 3600;  // frames
constexpr double trudging = 0.3;

// Gives a line the officer's portrait and voice. The silent "..." of the prisoner is written out
// by hand because it has the voice but no portrait.
static Line officer(std::string_view text) { return {text, &wo_1, &so_officerchat}; }
// Asked afresh at each choice: the booking talk, the mugshot and the talk at the cage. One kill is
// enough to switch them.
static bool is_blameless() { return kill_counter_get() == 0; }

// One painted layer of a room.
class PaintedFlat : public Instance {};
OBJECT(PaintedFlat, Instance).no_sprite();
static auto flat(const Sprite& picture, double depth) {
    // The picture is held by reference, so it must outlive the room plan, as the global sprites
    // do. The depth is copied.
    return [&picture, depth](PaintedFlat& it) {
        it.sprite = &picture;
        it.depth = depth;
    };
}

// ---- The booking

static const Lines about_the_mushroom{
    officer("Good evening. You were never in trouble.#We only wanted a quick word. You ran."),
    officer("You were found out in the open with crumbs on you.#Mushroom crumbs."),
    officer("Do you remember eating a mushroom?"),
    {"...", nullptr, &so_officerchat},
    officer("I'll put yes."),
    officer("It's a very strong sweet, that one.#It shows you a whole other plane of reality."),
    officer("Clouds, was it? Things with wings?#All real. That's the worst of it."),
    officer("Then it drops you back here, drunk as a trifle#and too weak to lift the spoon."),
    officer("My uncle had half of one.#He still waves at ladders."),
    officer("So you'll spend the night in a holding cell,#until you've sobered up."),
    officer("It's only to keep you safe. Somebody ought to."),
    officer("There's a blanket."),
    officer("First your stay has to go on record.#Follow the arrows and stand in front of the camera."),
    officer("Face the camera, please.#Whichever side is the face."),
};
static const Lines no_tricks{
    officer("Follow the arrows and stand in front of the camera."),
    officer("And no tricks.#The form for tricks is nine pages."),
};

// The prisoner, where he was told to stand.
class prisonstandin_2 : public Instance {
public:
    void created() override { alarm[0] = 50; }
    void alarm0() override { stretch.x = -1; }
};
OBJECT(prisonstandin_2, Instance).sprite(sprStandin_camera);

MARKER(objSolidBlock_Cauldron);
HE_MEETS(objSolidBlock_Cauldron, him_alone, [](objPlayer& him) {
    if (room.name == roomPrisonLevel_cap1) makes_way_for<prisonstandin_2>(him);
});

// The officer while he waits.
class objCapture1 : public Instance {
public:
    bool has_triggered = false;
    objCapture1() { animation_speed = 0.1; }
    void step() override {
        // He is created where the talking officer stood and removes him on his first step, so that
        // there are not two.
        destroy_all<objCapture1_actor>();
        if (const Instance* player = first(info<objPlayer1>)) stretch.x = player->x < x ? -1 : 1;
        if (has_triggered || !exists<prisonstandin_2>()) return;
        has_triggered = true;
        act(go_to_the_camera());
    }

private:
    // Takes 390 frames in all. The walk covers 140 * 0.3 = 42 pixels, so from x 128 he ends at
    // 170.
    Script go_to_the_camera() {
        co_await after(70);
        show(sproff_land3, 0.1);
        co_await after(50);
        show(sproff_run, 0.1);
        move(trudging, 0);
        co_await after(140);
        halt();
        show(sproff_land3, 0.1);
        co_await after(50);
        show(sprofficer_point);
        co_await after(80);
        // Relies on the order of the rooms, while the way through the throw names
        // roomPrisonLevel_cap2 outright.
        go_to_next_room();
    }
};
OBJECT(objCapture1, Instance).sprite(sproff_land3).depth(10);
STANDS_STILL(objCapture1);

// ---- ... and the other way to the camera

class objCapture1_pissed;

// The prisoner, who sees it coming.
class prisonstandin_actor : public objEntity {
public:
    void created() override {
        objEntity::created();
        slide_on();
        // The player is swapped out here, so whoever creates this object must have read his
        // position first, as polthrow does.
        put_away<objPlayer1>();
    }
    void step() override {
        const Instance* target = first(info<objCapture1_pissed>);
        if (!target) target = first(info<objLevel>);
        // An equal x is skipped, since a sign of 0 would squash him to no width.
        if (target && target->x != x) stretch.x = sign(target->x - x);
    }
    void draw(Canvas& canvas) override { draw_self(canvas); }
};
OBJECT(prisonstandin_actor, objEntity).sprite(sprStandin_startled);

class prisonstandin_actor_hurt : public Tumbler {
public:
    double fade = 0.02;
    void created() override {
        Tumbler::created();
        fly_off(*this);
        animation_speed = 0;
        create<objShake_demon>(x, y);
        // Both ways to the camera meet again: 151 frames after the wall he is in the room with the
        // mugshot, as if he had walked.
        alarm[0] = 151;
    }
    void alarm0() override { go_to(roomPrisonLevel_cap2); }
};
OBJECT(prisonstandin_actor_hurt, Tumbler).sprite(sprStandin_hurt);

class prisonstandin_actor_fly : public Instance {
public:
    void created() override {
        move(5, 0);
        dust_burst(*this);
        // Moves the officer to the last throwing picture, with empty hands. At 0.4 a frame for 8
        // frames he has only reached picture 3, which still shows the prisoner, so without this
        // there would be two of him.
        for (Instance& thrower : all(info<objCapture1_pissed>)) thrower.frame = 5;
    }
    void hit_the_wall() {
        if (is_dead()) return;  // he may meet two blocks at once
        play(snd_boxbreak);
        create<prisonstandin_actor_hurt>(x, y);
        destroy();
    }
};
OBJECT(prisonstandin_actor_fly, Instance)
    .sprite(sprStandin_fly)
    .touches<objSolidBlock>(&prisonstandin_actor_fly::hit_the_wall);

class objCapture1_pissed : public Instance {
public:
    void created() override {
        destroy_all<objCapture1>();
        show(sproff_run, 0.2);
        // The prisoner must already exist when this runs. If there is none the officer sets off to
        // the left.
        const Instance* prisoner = first<prisonstandin_actor>();
        stretch.x = prisoner && prisoner->x > x ? 1 : -1;
        move(0.4, stretch.x > 0 ? 0 : 180);
    }
    // The prisoner is removed before the throw begins, so he cannot be seized twice. Until the
    // release he is part of the officer's own picture.
    void seize(prisonstandin_actor& prisoner) {
        prisoner.destroy();
        act(hurl());
    }

private:
    Script hurl() {
        halt();
        // Whichever way he came, he throws to the right, because the flying prisoner moves at 5
        // pixels a frame in that direction.
        stretch.x = 1;
        show(sprOfficerThrow_3, 0);
        play(snd_dash);
        co_await after(50);
        show(sprOfficerThrow_4, 0.4);
        play(snd_outcast_throw);
        co_await after(8);
        create<prisonstandin_actor_fly>(x, y);
        // Holds the picture that the flying prisoner has just set; otherwise the throw would loop.
        animation_speed = 0;
    }
};
OBJECT(objCapture1_pissed, Instance).sprite(sproff_run).depth(10).touches(&objCapture1_pissed::seize);

// The officer's patience.
class polthrow : public Instance {
public:
    void created() override { alarm[0] = patience; }
    // The order counts. The prisoner comes first, since the angry officer looks for him to choose
    // a direction, and the waiting officer's position is read before his successor destroys him.
    // If either of the two is no longer there, nothing happens.
    void alarm0() override {
        const Instance *player = first(info<objPlayer1>), *waiting = first<objCapture1>();
        if (!player || !waiting) return;
        create<prisonstandin_actor>(player->x, player->y);
        create<objCapture1_pissed>(waiting->x, waiting->y);
    }
};
OBJECT(polthrow, Instance).no_sprite();
STANDS_STILL(polthrow);

// The prisoner while he is talked to.
class prisonstandin : public Instance {
public:
    void created() override { act(listen()); }

private:
    Script listen() {
        animation_speed = 0.1;
        co_await after(50);
        // The 1 names the alarm that ends the talk, and the wait below must use the same number.
        // The cell check does this with 5.
        talk(is_blameless() ? about_the_mushroom : no_tricks, *this, 1);
        co_await on_alarm(1);
        create<objPlayerSpawnPoint>(x, y);
        if (const Instance* talker = first(info<objCapture1_actor>))
            create<objCapture1>(talker->x, talker->y).stretch = talker->stretch;
        co_await after(1);
        create<objLevel>(-50, -50);
        // The officer's patience runs from here, after the talk, so a slow reader loses none of
        // it.
        create<polthrow>(-50, -50);
        destroy();
    }
};
OBJECT(prisonstandin, Instance).sprite(sprPlayerIdle_low_r);

ROOM(roomPrisonLevel_cap1, Nowhere) {
    plan.entry([] { global.vuntlow = true; });
    sets::box_in(plan, booking_floor, 16, 336);
    // Larger depths lie further back: the fan hangs one step in front of the office, and the front
    // layer covers the people.
    plan.place<PaintedFlat>(0, 0, flat(sprBookingOffice, sets::depth))
        .place<PaintedFlat>(0, 0, flat(sprBookingFront, sets::front_depth))
        .place<PaintedFlat>(190, 28, flat(sprCeilingFan, sets::depth - 1))
        .place<prisonstandin>(48, booking_floor)
        .place<objCapture1_actor>(128, booking_floor - 8)
        .stretched(-1, 1)
        .place<objSolidBlock_Cauldron>(259, booking_floor - 16)  // he is caught in the middle of the ring
        .place<objTransition_1>(0, 0);
}

// ---- The mugshot

class objvunt_cappic : public Instance {
public:
    void created() override {
        // The sprite given to OBJECT is the blameless one; this replaces it when there have been
        // kills.
        sprite = is_blameless() ? &sprMugshot : &sprMugshot_smirk;
        act(come_out());
    }

private:
    Script come_out() {
        // Rises 70 * 3 = 210 pixels, from y 320 to 110, then rests for 130 frames before the room
        // changes.
        move(3, 90);
        co_await after(70);
        halt();
        co_await after(130);
        go_to(roomPrisonLevel_cap3);
    }
};
OBJECT(objvunt_cappic, Instance).sprite(sprMugshot).depth(-10);

// The officer behind the camera.
class objvunt_cap : public Instance {
public:
    void created() override { act(take_the_picture()); }

private:
    // Frame numbers of sprPhotographer, so the order must follow the picture.
    enum Face { waiting, dazzled, staring };
    // The flash comes after 100 frames and the photograph 50 later. He stares 95 frames after
    // that, which is 25 after the picture has come to rest. The photograph, not the officer, leads
    // to the next room.
    Script take_the_picture() {
        animation_speed = 0;
        co_await after(100);
        create<objTransition_2>(x, y);
        play(snd_cameraflash);
        frame = dazzled;
        co_await after(50);
        create<objvunt_cappic>(176, 320);
        frame = waiting;
        co_await after(95);
        frame = staring;
    }
};
OBJECT(objvunt_cap, Instance).sprite(sprPhotographer);

ROOM(roomPrisonLevel_cap2, Nowhere) {
    plan.place<PaintedFlat>(0, 0, flat(sprDarkroom, sets::depth)).place<objvunt_cap>(0, 0).place<objTransition_1>(0, 0);
}

// ---- The cell check

static const Lines so_cheerful{
    officer("..."),
    officer("Well, look at you. Cheerful as a birthday."),
    officer("Nineteen years I've taken these.#Nobody ever looked pleased to be asked."),
    officer("We'll take you down to the holding cell now.#Get some rest."),
    officer("And leave those mushrooms alone. They're no joke."),
    officer("My uncle thought they were.#He told it to a ladder."),
};
static const Lines so_happy{
    officer("..."),
    officer("What have you got to be so happy about?#It doesn't even look like your smile."),
};

// It stands in the mouth of the chute, until it goes down it.
class TaggedAxe : public Instance {
public:
    void draw(Canvas& canvas) override {
        // Only what is above the mouth of the chute is drawn. With an origin of 20, say, the axe
        // shows 20 rows where it stands, 15 after falling 5 pixels, and nothing after 20.
        const double top = y - sprite->origin.y, showing = lost_property.y - top;
        if (showing <= 0) return;
        canvas.part(sprite->frame(0), {0, 0, 1.0 * sprite->width, std::min<double>(showing, sprite->height)},
                    x - sprite->origin.x, top);
    }
    // Out of sight in the chute it is still falling, and goes when it leaves the room.
    void outside_room() override { destroy(); }
};
OBJECT(TaggedAxe, Instance).sprite(sprTaggedAxe).depth(20);

// The officer outside the cage.
class objCapture2 : public Instance {
public:
    void created() override { act(check_and_leave()); }

private:
    void lock() {
        show(sproff_lookdown, 0.1);
        play(snd_lockclosed);
    }
    void unlock() {
        show(sproff_lookdown2, 0.1);
        play(snd_lockopen);
    }
    // He locks and unlocks twice, 360 frames before he speaks. It ends on unlock(), whose picture
    // has the photograph in his hand, and that is what he talks about.
    Script check_and_leave() {
        animation_speed = 0.1;
        co_await after(70);
        show(sproff_land3, 0.1);
        co_await after(50);
        lock();
        co_await after(140);
        unlock();
        co_await after(50);
        lock();
        co_await after(50);
        unlock();
        talk(is_blameless() ? so_cheerful : so_happy, *this, 5, 150);

        co_await on_alarm(5);
        show(sproff_land3, 0.1);
        play(snd_axe_loss);
        // Until now the axe has stood without gravity. In the 50 frames before the next picture it
        // drops about 100 pixels.
        for (TaggedAxe& axe : all<TaggedAxe>()) axe.gravity = 0.08;
        co_await after(50);
        show(sproff_call1, 0.2);
        play(snd_taunt);
        co_await after(35);
        show(sproff_land3, 0.1);
        co_await after(30);
        show(sproff_run, 0.1);
        // Goes 120 * 0.3 = 36 pixels to the right before the room changes.
        move(trudging, 0);
        co_await after(120);
        go_to(roomPrisonLevel_cap4);
    }
};
OBJECT(objCapture2, Instance).sprite(sproff_land3);

// The back of his head, close before us. He sways.
class CageInmate : public Instance {
public:
    // Measured from the starting place each time, so the swaying does not add up to a drift.
    void step() override { x = start.x + 2 * wave(++time, 240); }

private:
    int time = 0;
};
OBJECT(CageInmate, Instance).sprite(sprCageInmate).depth(sets::front_depth - 1);

ROOM(roomPrisonLevel_cap3, Nowhere) {
    plan.place<PaintedFlat>(0, 0, flat(sprCageCorridor, sets::depth))
        .place<PaintedFlat>(0, 0, flat(sprCageFront, sets::front_depth))
        .place<TaggedAxe>(lost_property.x, lost_property.y)
        .place<objCapture2>(158, booking_floor - 8)
        .place<CageInmate>(58, 228)
        .place<objTransition_1>(0, 0);
}
