// Short scenes on his way through the prison, and what bars that way.
#include "worlds/prison/vessel.h"

#include "art/soil.h"
#include "cast/portraits.h"
#include "cast/poses.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "player/contacts.h"
#include "player/death.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/pause.h"
#include "state/room_names.h"
#include "worlds/prison/land.h"

class objEnemy;
class objPlayer1;
class objPlayerSpawnPoint;
class objPrisonOfficer;
class objgenoblock;
class obj_pausewindow_2;
class objVuntVoice1;
class objVuntVoice2;
class objVuntVoice3;
class objVuntVoice5;
class obj_finalevunt_playerspawn;

constexpr int frames_after_a_bump = 20;

Vessel::Vessel() {
    grav = 0.2;
    x_bounce = y_bounce = 0.5;
    hp = 100;
}

// Clears away whatever would start the level or a player beside this one. Subclasses call it first
// and then set their own alarm.
void Vessel::created() {
    objEntity::created();
    destroy_all<objPlayerSpawnPoint, objLevel>();
}

// Contact calls this again and again, and the alarm starts over each time, so the scene waits
// until he has walked clear for 20 frames.
void Vessel::back_away() {
    sprite = &sprPlayerRun_geno;
    animation_speed = 0.2;
    stretch.x = -1;
    move(1, 180);
    alarm[0] = frames_after_a_bump;
}

// The scenes below call this from destroyed, so destroying the actor is what returns control to
// the player.
void Vessel::hand_back() {
    begin_play(place());
    force_genocide();
}

// The mirror of back_away: out of solid blocks to the right, with the same wait before alarm 0.
void WalledVessel::leave_the_wall() {
    sprite = &sprPlayerRun;
    animation_speed = 0.2;
    stretch.x = 1;
    move(1, 0);
    alarm[0] = frames_after_a_bump;
}

OBJECT(Vessel, objEntity).sprite(sprPlayerIdle_geno);
OBJECT(WalledVessel, Vessel)
    .touches<objgenoblock>(&Vessel::back_away)
    .touches<objSolidBlock>(&WalledVessel::leave_the_wall);

// He listens, with his head on one side.
POSES(sprPlayerLook_geno, vuntari::red, {.lean = -4, .nod = -14, .perk = 2},
      {.lean = -4, .nod = -14, .perk = 2, .scarf = {-8, 6}},
      {.hips = {0, -1}, .lean = -4, .nod = -17, .perk = 3, .scarf = {-8, 5}},
      {.hips = {0, -1}, .lean = -4, .nod = -17, .perk = 2});

// ---- She leaves nothing on her plate

class genoblockstop : public Instance {
public:
    static constexpr int width = 16, height = 288;

    void step() override {
        // The barrier lasts as long as one enemy does.
        if (!exists<objEnemy>()) destroy();
    }
    // A curtain of red threads that run upward.
    void draw(Canvas& canvas) override {
        const int time = game::frames_played();
        // Three bands, 28, 22 and 16 pixels wide, lie over each other, so the faint red is
        // strongest in the middle.
        for (int band = 0; band < 3; band++)
            canvas.box({x - 6 + 3 * band, 0, x + width + 6 - 3 * band, room.height}, Blood[3], 0.16);
        for (int thread = 0; thread < 4; thread++)
            for (int row = 0; row < room.height; row += 2) {
                const double across = x + 1 + 4 * thread + whole(2 * wave(row + time + 13 * thread, 50));
                // A bright spot sits where this sum is constant, so as time grows its row must
                // shrink and it climbs, by 2 pixels a frame on even threads and 3 on odd ones. In
                // each 70 pixels, 6 take the first shade, 24 the second and 40 the last.
                const int beat = (row + time * (2 + thread % 2) + 37 * thread) % 70;
                canvas.box({across, double(row), across + 2, row + 2.0}, Blood[beat < 6 ? 1 : beat < 30 ? 2 : 3]);
            }
    }
};
OBJECT(genoblockstop, Instance).box(0, 0, genoblockstop::width, genoblockstop::height).depth(205);
STANDS_STILL(genoblockstop);

class objVuntgenreject : public Vessel {
public:
    void created() override {
        Vessel::created();
        alarm[0] = frames_after_a_bump;  // the barrier may be gone before it is touched
    }
    void alarm0() override {
        // He is still walking from back_away when the alarm comes.
        halt();
        sprite = &sprPlayerLook_geno;
        // The closing call destroys this actor, and destroyed hands back the player. Without it he
        // would stand here for good.
        talk({{"Where are you going, little tofu?#One of the gnats is still breathing.", nullptr, &so_demonqueenchat},
              {"In this house we clear our plate.^2#Then you may leave the table.", nullptr, &so_demonqueenchat}},
             Closing{{}, scr_vuntgenoreject});
    }
    void destroyed() override { hand_back(); }
};
OBJECT(objVuntgenreject, Vessel)
    .touches<genoblockstop>(&Vessel::back_away)
    .touches<objPrisonOfficer>(&Vessel::back_away);
HE_MEETS(genoblockstop, him_or_leg, is_replaced_by<objVuntgenreject>);

void scr_vuntgenoreject() {
    textbox_put_away();
    // Also ends the other voice scenes, so one closing line serves them all.
    destroy_all<objVuntgenreject, objVuntVoice1, objVuntVoice2, objVuntVoice3, objVuntVoice5,
                obj_finalevunt_playerspawn>();
}

// ---- Gates, which go up when nobody is left to hold them shut

SPRITE(sprSecurityGate, {.width = 16, .height = 64}, [](Figure& f, int) {
    for (double x : {2, 7, 12}) f.dot({x, 0}, Steel[2], 1, 63).dot({x + 1, 0}, Steel[3], 1, 63);
    for (double y : {2, 18, 44}) f.block({8, y + 1.5}, {7, 1.5}, Steel, 9);
    f.block({8, 32}, {7, 6}, Steel, 9).ball({8, 32}, 3, Blood).dot({1, 56}, Gold[2], 14, 7);
    for (double x : {0, 6}) f.flat({{x + 1, 63}, {x + 5, 56}, {x + 8, 56}, {x + 4, 63}}, Ink);
});

class RisingGate : public Instance {
public:
    void created() override { play(snd_lockopen); }
    void step() override {
        // Each step adds a tenth of what is already risen, so it starts at 0.5, 1.05, 1.66 and
        // keeps gathering speed. It passes the height of 64 on step 28.
        risen += 0.5 + risen / 10;
        if (risen >= sprSecurityGate.height) destroy();
    }
    void draw(Canvas& canvas) override {
        // Cuts rows off the top of the picture and draws the rest at the same place, so the gate
        // seems to slide up into the ceiling.
        canvas.part(sprSecurityGate.frame(0), {0, double(whole(risen)), 16, double(sprSecurityGate.height)}, x, y);
    }

private:
    double risen = 0;
};
OBJECT(RisingGate, Instance).no_sprite().depth(205);

class Gate : public objSolidBlock {
protected:
    void open() {
        if (exists<obj_pausewindow_2>()) return;  // its keepers only sleep
        // The solid block goes at once and only a picture rises, so the way is free from the first
        // frame.
        create<RisingGate>(x, y);
        remove();
    }
};
OBJECT(Gate, objSolidBlock).sprite(sprSecurityGate).shown().depth(205);

class objgenoblock_1 : public Gate {
public:
    void step() override {
        if (!exists<objEnemy>()) open();
    }
};
OBJECT(objgenoblock_1, Gate);

class objgenoblock2_1 : public Gate {
public:
    void step() override {
        // Opens in this one room only, and waits for officers alone, not for every enemy.
        if (room.name == roomPrisonLevel_cap6 && !exists<objPrisonOfficer>()) open();
    }
};
OBJECT(objgenoblock2_1, Gate);

// ---- Up through the floor, and the first laugh of his life

static Pose laughing(double shake) {
    return {.hips = {1, -shake},
            .lean = -5 - 3 * shake,
            .nod = -9 - 7 * shake,
            .near_foot = {-4, 0},
            .far_foot = {4, 0},
            .near_hand = {-9, 8 + shake},
            .far_hand = {9, 9 + shake},
            .ears = 8 * shake - 10,
            .perk = 2,
            .scarf = {-11, 8 + 3 * shake}};
}

// He never had a mouth. This one is hers.
static void draw_grin(Figure& f, const Pose& pose) {
    // The hips rise by the shake, so the same number opens the jaw: 0 at rest, 1 at the height of
    // the laugh.
    const double drop = -pose.hips.y;
    f.flat({{-3, -5}, {1, -3.5}, {7, -4.5}, {6, 0.5 + drop}, {1, 1 + drop}}, Ink);
    for (double x : {-1, 1, 3, 5}) f.dot({x, -3.5}, White);
    for (double x : {2, 4}) f.dot({x, drop - 0.5}, White);
}

SPRITE(sprPlayerScare_geno, vuntari::shape(4, vuntari::wide), [](Figure& f, int frame) {
    // One value for each of the four frames; more frames need more values here.
    constexpr double shakes[] = {0, 1, 1, 0.4};
    f.group({.at = vuntari::shape(1, vuntari::wide).origin}, [&] {
        // A copy, so the shared red outfit keeps its ordinary face.
        Outfit grinning = vuntari::red;
        grinning.on_head = draw_grin;
        vuntari::draw(f, laughing(shakes[frame]), grinning, frame);
        // Outlined before the strokes are added, which leaves those bare.
        f.outline();
        for (double turn : {25, 60, 95})
            f.stroke({Point{0, -19} + polar(10 + frame, turn), Point{0, -19} + polar(13 + frame, turn)},
                     Blood[1 + frame / 2]);
    });
});

class objVuntgenscare : public WalledVessel {
public:
    void created() override {
        WalledVessel::created();
        // A bump into a wall or block replaces this wait with the shorter one of 20 frames.
        alarm[0] = 50;
    }
    void alarm0() override { act(laugh()); }
    void destroyed() override { hand_back(); }

private:
    // Runs across frames, giving control back at each co_await: 200 frames in all, until destroy
    // ends it and brings the player back.
    Script laugh() {
        play(snd_vuntgenolaugh);
        show(sprPlayerScare_geno, 0.4);
        co_await after(100);
        show(sprPlayerIdle_geno, 0.1);
        co_await after(50);
        sprite = &sprPlayerLook_geno;
        co_await after(50);
        destroy();
    }
};
OBJECT(objVuntgenscare, WalledVessel);

class genoscaretimer : public Instance {
public:
    void created() override { alarm[0] = 50; }
    void alarm0() override {
        destroy();
        const Instance* player = first(info<objPlayer1>);
        if (!player) return;
        // Made before the player is taken away, because his position is needed for it.
        create<objVuntgenscare>(player->x, player->y);
        take_player_away();
    }
};
OBJECT(genoscaretimer, Instance).no_sprite();
STANDS_STILL(genoscaretimer);

VUNTARI(sprCrawl, vuntari::climb, vuntari::red, vuntari::usual, 16);

class objCrawl : public Instance {
public:
    void created() override { act(climb_out()); }
    void destroyed() override {
        // The scare follows only in this room; the timer leaves 50 frames for the player to appear
        // first.
        if (room.name == roomPrisonLevel_cap7) create<genoscaretimer>(0, 0);
    }

private:
    Script climb_out() {
        animation_speed = 0.7;
        move(1, 90);
        // 70 frames at speed 1 lift him about 70 pixels, out of the floor.
        co_await after(70);
        halt();
        visible = false;
        // The spawn point has to stand here before the level object starts, hence the frame
        // between them.
        create<objPlayerSpawnPoint>(x, y);
        co_await after(1);
        create<objLevel>(0, 0);
        destroy();
    }
};
OBJECT(objCrawl, Instance).sprite(sprCrawl);

// ---- From the loudspeakers

class genotextboxretreat : public Instance {
public:
    void created() override { alarm[0] = 100; }
    void alarm0() override {
        talk({{"ALL UNITS, FALL BACK! Leave the forms!#I repeat: LEAVE THE FORMS!", &sprite1755, &so_chat}});
    }
};
OBJECT(genotextboxretreat, Instance).no_sprite();
STANDS_STILL(genotextboxretreat);
