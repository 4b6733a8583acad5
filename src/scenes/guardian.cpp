// Where the scenery ends, stagehands send him back. He leaves to the left, so such a place lies at the right end of
// level ground. It takes back the room's kills and its theme: only for rooms that have neither.
#include "art/figure.h"
#include "cast/portraits.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "player/contacts.h"
#include "player/death.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/pause.h"

class objCamera;
class objDevReject;
class objDevReject_drinkme;
class objHUD;
class objPlayer1;
class objPlayerSpawnPoint;
class objPowerup2;
class objSolidBlock;
class objdrinkme;
class objguardianoftuvek;
class objguardianoftuvek_2;

static const Closing scr_vuntdevreject{{}, [] { destroy_all<objDevReject, objDevReject_drinkme>(); }};
static const Closing scr_gameend{{}, restart_game};

static const Lines not_through_here{
    {"Sorry, sir. Not through here.", nullptr, &so_chat},
    {"This bit isn't dry yet.", nullptr, &so_chat},
    {"We were told that you would take the door.#Everybody takes the door. It has a lamp.", nullptr, &so_chat},
    {"You never saw us.#And do wipe your feet. That's sky.", nullptr, &so_chat},
};
static const Lines the_can_first{
    {"The can first, sir. It has rehearsed all week.", &sprdrinkme, &so_chat},
};
static const Lines too_early{
    {"You came on before the curtain, sir.#From the top, please. Everybody!", nullptr, &so_chat},
};

// ---- Who takes his place while he is shown out

class ShownOut : public objEntity {
public:
    const Type* marker = &info<objguardianoftuvek>;
    int patience = 165;  // frames until somebody speaks, if he never stood in the marker
    const Lines* lines = nullptr;
    const Closing* closing = &scr_vuntdevreject;

    void created() override {
        objEntity::created();
        x_bounce = y_bounce = 0.5;
        hp = 100;
        grav = 0.2;
        animation_speed = 0.1;
        destroy_all<objPlayerSpawnPoint, objLevel>();
        alarm[0] = patience;
    }
    void step() override {
        if (first_met(*marker, *this, x, y)) walk(-1);
        if (meets<objSolidBlock>()) walk(1);
    }
    void alarm0() override {
        show(sprPlayerIdle, 0.1);
        halt();
        facing = 1;
        talk(*lines, *closing);
    }
    void destroyed() override {
        destroy_all<objHUD, objCamera>();  // the new level brings its own
        begin_play(place());
    }

private:
    void walk(int side) {
        sprite = &sprPlayerRun;
        animation_speed = 0.2;
        facing = side;
        move(1, side < 0 ? 180 : 0);
        alarm[0] = 20;
    }
};
OBJECT(ShownOut, objEntity).sprite(sprPlayerIdle);
VARIANT(objDevReject, ShownOut, { lines = &not_through_here; });
VARIANT(objDevReject_drinkme, ShownOut, { lines = &the_can_first, marker = &info<objdrinkme>; });
VARIANT(objDevReject1807, ShownOut, { lines = &too_early, closing = &scr_gameend, patience = 50; });

// ---- What he is not to pass

MARKER(objguardianoftuvek);
HE_MEETS(objguardianoftuvek, every_form, is_replaced_by<objDevReject>);

static bool he_is_past(const Instance& barrier) {
    const Instance* he = first(info<objPlayer1>);
    return he && he->x > barrier.x + barrier.sprite->width + 20;
}

SPRITE(sprDrinkFirst, {.width = 38, .height = 32, .origin = {19, 16}}, [](Figure& f, int) {
    for (double post : {5, 33}) {
        f.ball({post, 29}, {4, 1.8}, Gold).limb({post, 28}, {post, 9}, 1.3, Gold).ball({post, 6}, 2.6, Gold);
    }
    f.limb({{5, 10}, {12, 14.5}, {19, 16}, {26, 14.5}, {33, 10}}, 1.5, Blood);
    f.block({19, 22}, {8, 5.5}, {Cream, Cream, Bone[2], Bone[3]}, 9);
    f.dot({21, 19}, Steel[2], 4, 1).dot({21, 20}, Ember[2], 4, 5).dot({22, 21}, Cream, 2, 2);
    f.dot({14, 22}, Ink, 5, 1).dot({15, 21}, Ink, 1, 3).dot({16, 20}, Ink, 1, 5);
});

// A rope across the way of whoever has not had his juice. Rooms stretch its place up to where he cannot jump over it:
// nobody gets out of a rehearsal.
class objdrinkme : public Instance {
public:
    void step() override {
        if (exists<objPowerup2>() && !he_is_past(*this)) return;
        dust_puff(middle().x, middle().y, sprDust, 14);
        destroy();
    }
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, 0, middle().x, middle().y); }

private:
    Point middle() const { return {box().middle().x, box().bottom - sprite->height / 2.0}; }
};
OBJECT(objdrinkme, Instance).sprite(sprDrinkFirst).box(0, 0, 16, 16).depth(3);
STANDS_STILL(objdrinkme);
HE_MEETS(objdrinkme, him_or_leg, is_replaced_by<objDevReject_drinkme>);

// ---- The trap: behind it nothing is painted at all. Whoever has seen that has seen the end of the show.

SPRITE(sprWetPaint, {.width = 34, .height = 32, .origin = {15, 24}}, [](Figure& f, int) {
    f.limb({6, 30}, {10, 3}, 1.3, far(Wood)).limb({22, 30}, {18, 3}, 1.3, far(Wood));
    f.block({14, 13}, {9, 8}, {Cream, Cream, Bone[2], Bone[3]}, 9);
    f.dot({8, 8}, Sea[2], 12, 4).dot({9, 12}, Sea[2], 1, 4).dot({13, 12}, Sea[2], 2, 6).dot({18, 12}, Sea[2], 1, 2);
    f.dot({8, 8}, Sea[1], 12, 1).dot({13, 18}, Sea[3], 2, 1);
    f.block({27, 27}, {4.5, 4}, Steel, 5).ball({27, 23.5}, {4, 1.4}, Sea[2]).limb({28, 23}, {31, 16}, 0.8, Wood);
});

class objguardianoftuvek_1 : public Instance {
public:
    void step() override {
        if (he_is_past(*this)) destroy();
    }
    void destroyed() override { create<objguardianoftuvek_2>(x, y); }
};
OBJECT(objguardianoftuvek_1, Instance).sprite(sprWetPaint).depth(3);

// The board claps, and he stands in the picture like a thief in a larder.
static constexpr Pose caught[] = {
    {.nod = -10, .near_hand = {-8, 13}, .far_hand = {8, 14}, .ears = -20, .perk = 3, .axe = 100, .eye = Pose::wide},
    {.hips = {0, 1},
     .nod = -14,
     .near_hand = {-8, 16},
     .far_hand = {8, 17},
     .ears = -20,
     .perk = 4,
     .axe = 120,
     .eye = Pose::wide},
};
SPRITE(sprTheLastTake, {.width = 76, .height = 56, .origin = {46, 54}, .frames = 10, .animation_speed = 0.2},
       [](Figure& f, int frame) {
           const bool clapped = frame > 1;
           f.group({.at = {46, 54}}, [&] { vuntari::draw(f, caught[clapped], vuntari::unarmed); });
           for (double foot : {8, 26}) f.limb({17, 40}, {foot, 53}, 1, Steel);
           f.group({.at = {2, clapped ? 21.0 : 22.0}}, [&] {
               constexpr Ramp slate{Steel[3], Steel[4], Steel[4], Ink};
               f.block({14, 12}, {13, 9}, slate, 9).dot({4, 8}, Bone[2], 20, 1).dot({4, 13}, Bone[2], 20, 1);
               f.dot({14, 9}, Bone[2], 1, 4).dot({6, 16}, Cream, 5, 1).dot({13, 16}, Cream, 9, 1);
               f.group({.at = {2, 2}, .tilt = clapped ? 0.0 : 32.0 - 14 * frame}, [&] {
                   f.block({12, -1}, {13, 2.5}, Bone, 9);
                   for (double stripe : {2, 9, 16})
                       f.flat({{stripe, 1}, {stripe + 3, -4}, {stripe + 6, -4}, {stripe + 3, 1}}, Ink);
               });
           });
           if (frame == 2 || frame == 3)
               for (double ray : {30, 60, 120, 150})
                   f.stroke({Point{16, 20} + polar(12, ray), Point{16, 20} + polar(17, ray)}, White);
       });
class objguardianoftuvek_vuntshot : public Instance {};
OBJECT(objguardianoftuvek_vuntshot, Instance).sprite(sprTheLastTake).depth(-5);

class objguardianoftuvek_2 : public Instance {
public:
    void created() override {
        talk({{"CUT! House lights!", nullptr, &so_chat}});
        if (const Instance* he = first(info<objPlayer1>)) create<objguardianoftuvek_vuntshot>(he->x, he->y);
        take_player_away();
        alarm[0] = 50;
    }
    void alarm0() override { end_game(); }
};
OBJECT(objguardianoftuvek_2, Instance).no_sprite();
