// Outcasts, who throw slow hatchets from behind their masks, and the stone that spits fire.
#include "worlds/dunes/outcasts.h"

#include "cast/outcast_pictures.h"
#include "effects/effects.h"
#include "physics/gaits.h"
#include "player/player.h"
#include "player/weapons.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "state/pause.h"

// Drives masked throwers and a stone that shoots at fixed intervals. A thrower's script loops
// through throw, pause and walk, while his end_step keeps direct turned to the player; the script
// reads direct whenever it throws or sets off. The kinds of thrower differ only in small hooks for
// waiting, turning, the hand and the markers. A missile flies by a script of its own, and a dead
// thrower leaves his mask behind as a separate entity.
class objChuckerSwitch;
class objDead_Chuckers;
class objPlayer1;
class objSolidBlock;
class objSoul_fixed;

constexpr double too_near_to_throw = 32;
constexpr int first_look = 30, throw_pause = 52, walk_time = 60;  // frames
// The first shot comes 51 frames after the stone appears and the later ones every 140.
constexpr int stone_breathes_in = 50, stone_rests = 90;

// ---- Hatchet and mask

SlowMissile::SlowMissile() {
    hp = 2;
    y_bounce = 0.25;
    animation_speed = 0.3;
    burst = {&sprDust};
}

void SlowMissile::created() {
    Shot::created();
    // A kind of missile that should fly silently can set launch_sound to null.
    if (launch_sound) play(*launch_sound);
    act(fly());
}

Script SlowMissile::fly() {
    speed_y = -0.5;
    co_await after(5);
    speed_y = 0;
    co_await after(4);
    // Direction is read only here, nine frames after launch. The thrower sets dir after create has
    // returned, so created would be too early to use it.
    speed_x = dir;
}
OBJECT(SlowMissile, Shot);

class objOutcastAxe : public SlowMissile {
    void hit_wall() override {
        // Replaces the inherited answer to walls altogether: anything but an objSolidBlock leaves
        // the hatchet flying.
        if (meets<objSolidBlock>()) destroy();  // ice does not stop it
    }
};
OBJECT(objOutcastAxe, SlowMissile).sprite(sprOutcastAxe);

FallenMask::FallenMask() {
    hp = 1;
    amble(*this);
    animation_speed = 0.1;
    facing = choose({-1, 1});
}
OBJECT(FallenMask, objEntity);
KIND(objOutcastMask, FallenMask, sprOutcastMask, {});

// ---- Who wears it

Masked::Masked() {
    hp = 4;
    amble(*this);
    animation_speed = 0.15;
    facing = 1;
    plain = true;
    // The corpse's picture is still open here. Outcast's constructor fills it in afterwards, which
    // works because the base is built first.
    remains = {.corpse_kind = &info<objDead_Chuckers>, .soul = &info<objSoul_fixed>};
}

// He is turned by stretch.x alone, so the methods that turn him set that and leave facing at 1.
void Masked::draw(Canvas& canvas) { canvas.sprite(*sprite, frame, x, y, {.xscale = stretch.x}); }

void Masked::destroyed() {
    objEnemy::destroyed();
    // The mask type starts as null and is used unchecked, so each kind must name one in its
    // constructor.
    create(*his_mask, x, y - 11);
}
OBJECT(Masked, objEnemy);

Outcast::Outcast() {
    // The order is that of the struct: idle, nudged from the right, walk, toss.
    looks = {&sprOutcast_Idle, &sprOutcast_Idle_2, &sprOutcast_2, &sprOutcast_throw_2};
    missile = &info<objOutcastAxe>;
    his_mask = &info<objOutcastMask>;
    remains->corpse = &sprOutcastDead;
}

void Outcast::created() {
    Masked::created();
    // Rings one frame later and switches chargenow on. Nothing sets this alarm again.
    alarm[10] = 1;
    act(throw_and_walk());
}

Script Outcast::throw_and_walk() {
    co_await after(first_look);
    for (;;) {
        const Instance* player = first(info<objPlayer1>);
        // Exactly 32 still counts as near. The distance is checked only before a throw, so a pause
        // or a walk once begun runs to its end.
        if (!player || std::abs(player->x - x) <= too_near_to_throw) {
            hold_back();
            // Without this wait the loop would spin for ever within a single frame while the
            // player is near or gone.
            co_await after(1);
            continue;
        }
        show(*looks.toss, 0.15);
        stretch.x = player->x > x ? 1 : -1;
        speed_x = 0;
        // The cast is unchecked, so missile must name a SlowMissile or something derived from it.
        static_cast<SlowMissile&>(create(*missile, hand_x(), y - 13)).dir = direct;
        co_await after(throw_pause);
        // Uses direct as it stands after the pause. If the player has jumped over him in those 52
        // frames, he walks the new way.
        speed_x = direct * move_speed;
        show(*looks.walk, 0.15);
        co_await after(walk_time);
    }
}

void Outcast::end_step() {
    Masked::end_step();
    const Instance* player = first(info<objPlayer1>);
    // Must come before the next line, which follows the pointer without a test whenever chargenow
    // is set.
    if (!player) chargenow = false;
    if (chargenow) direct = player->x > x ? 1 : -1;
    turn_round();
}

void Outcast::touch(objPlayer& touched) {
    Masked::touch(touched);
    const Instance* player = first(info<objPlayer1>);
    sprite = player && player->x > x ? looks.nudged_from_the_right : looks.idle;
}
// The call is virtual, so each kind meets a marker in its own way.
OBJECT(Outcast, Masked).touches<objChuckerSwitch>(&Outcast::meet_marker);

void Chucker::alarm10() {
    Outcast::alarm10();
    // Shows him idle until his first throw, after which the script changes his looks.
    sprite = looks.idle;
}

void Chucker::hold_back() {
    sprite = looks.idle;
    speed_x = 0;
}

void Chucker::turn_round() {
    // At rest he keeps his last side, which after a throw is the player's.
    if (speed_x != 0) stretch.x = speed_x > 0 ? 1 : -1;
}

// Back the way he came: by the player's side alone, a jump over his head would shove him through the marker.
void Chucker::meet_marker(Instance& marker) {
    // Pushes him away from the marker's middle. With the middle at 100 and x at 95, direct becomes
    // -1 and he lands on 93. His next walk starts from the script, and by then end_step may have
    // turned direct to the player again.
    direct = x < marker.box().middle().x ? -1 : 1;
    speed_x = 0;
    x += 2 * direct;
}
OBJECT(Chucker, Outcast);
KIND(objOutcast_rewrite, Chucker, sprOutcast_2, {});

// His elder, who never stands still and never looks away.
class objOutcast : public Outcast {
    void turn_round() override {
        if (chargenow) stretch.x = direct;
    }
    double hand_x() const override { return std::round(x - 1); }
    // Turns back without stopping. Since direct stays as it is, the next walk may head for the
    // marker again.
    void meet_marker(Instance&) override { speed_x = -direct * move_speed; }
};
OBJECT(objOutcast, Outcast).sprite(sprOutcast);

// ---- The stone

static constexpr Ramp sandstone{0xffe9a8, 0xe0a464, 0xb87a50, 0x8a5446};

// It sulks, and its cheeks come and go.
SPRITE(sprStone, {.width = 18, .height = 18, .origin = {9, 9}, .frames = 4, .body = {1, 1, 17, 17}},
       [](Figure& f, int frame) {
           // Frames 0 to 3 give 0, 1, 2, 1, so the cheeks fill and empty without a jump.
           const double cheek = frame == 3 ? 1 : frame;
           f.block({9.5, 9}, {7.5, 8}, sandstone, 8).stroke({{13, 2}, {12, 4}, {14, 6}}, sandstone[4]);
           f.dot({4, 5}, White, 2, 2).dot({8, 5}, White, 3, 2).dot({4, 6}, Ink).dot({8, 6}, Ink);
           f.dot({3, 4}, Ink, 3, 1).dot({8, 4}, Ink, 3, 1);
           f.part([&] { f.ball({10, 11.5}, 2 + cheek / 2, sandstone); }, {.shadow = 1});
           f.ball({3.8, 11.5}, {2.8, 3}, Earth).dot({2, 10}, Ink, 2, 3).dot({2, 11}, cheek > 1 ? Gold[1] : Ember[2]);
       });

SPRITE(sprstone_fire, {.width = 18, .height = 12, .origin = {6, 6}, .frames = 3, .body = {2, 3, 11, 9}},
       [](Figure& f, int frame) {
           const double lick = wave(frame, 3);
           f.flat({{5, 1.5}, {14 + lick, 1}, {11, 4}, {17, 6 + lick}, {11, 8}, {14 - lick, 11}, {5, 10.5}}, Ember[2]);
           f.ball({5.5, 6}, 4.5, Ember).flat({{5, 3}, {12 - lick, 6}, {5, 9}}, Gold[2]);
           f.ball({5, 6}, 2.6, Gold[1]).dot({3, 5}, White, 2, 1);
       });

class objstone_fire : public Shot {
public:
    objstone_fire() {
        hp = 2;
        amble(*this);
        grav = 0;
        animation_speed = 0.1;
        through_walls = true;
        trail = {&sprDust, 0.2};
    }
    void created() override {
        Shot::created();
        play(snd_stone_shoot);
        // The fire leaves to the left, wherever the player is.
        speed_x = -2;
    }
};
OBJECT(objstone_fire, Shot).sprite(sprstone_fire);

class objStone : public Bodiless {
public:
    void created() override {
        animation_speed = 0.2;
        alarm[0] = 1 + stone_breathes_in;
    }
    void alarm0() override {
        create<objstone_fire>(x, y);
        // Sets itself again, or the stone would shoot only once.
        alarm[0] = stone_rests + stone_breathes_in;
    }
};
OBJECT(objStone, Bodiless).sprite(sprStone);
STANDS_STILL(objStone);
