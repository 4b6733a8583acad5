// The skull carries him into its chase, and at the end of the world it spits him at the sky.
#include "worlds/sweets/ride/skulls.h"

#include "art/figure.h"
#include "cast/skull_ride.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/death.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "state/room_names.h"

// Carries him through the skull's two rides, from the moment he is taken up to the change of room.
// Both kinds share the steps in SkullRide, such as setting off and pulling up at the switch. One
// follows a script from the moment he sits down and ends in roomAlert_3. The other starts by an
// alarm, and at the switch it shoots him upwards. After that shot objVunt_dot takes over, and its
// script changes the room.
class objPlayer1;
class objChuckerSwitch;
class objCamera_sushirun;
class objShake;

constexpr double gallop_speed = 3;
// Both are room coordinates of roomLevelSkullRideEnd. The switch there sits at x 2138, y 160 - 16
// = 144, so the muzzle is 30 px above it. If the switch moves, these have to move with it.
constexpr Point muzzle{2136, 114}, far_above{2200, -3};

// ---- Shot

SPRITE(sprVunt_launch, {.width = 28, .height = 48, .origin = {14, 14}, .frames = 2, .animation_speed = 0.5},
       [](Figure& f, int frame) {
           const Pose stiff{.near_foot = {-1.5, 0},
                            .far_foot = {1.5, 0},
                            .near_hand = {-5, 4},
                            .far_hand = {5, 4},
                            .perk = -2,
                            .scarf = {-6.0 - frame, 0},
                            .eye = Pose::wide,
                            .slung = true};
           f.group({.at = {14, 28}}, [&] { vuntari::draw(f, stiff, vuntari::pink); }).outline();
           for (int i = 0; i < 3; i++) f.dot({9.0 + 4 * i, 31.0 + (i + frame) % 2 * 4}, White, 1, 12);
       });

class objVunt_launch : public Instance {
    void created() override {
        move(10, 90);
        create<objShake>(x, y);
    }
};
OBJECT(objVunt_launch, Instance).sprite(sprVunt_launch).depth(5);

// All that is seen of him from so far: a crumb, and a scarf that goes round it.
SPRITE(sprVunt_dot, {.width = 11, .height = 11, .origin = {5, 5}, .frames = 4}, [](Figure& f, int frame) {
    f.stroke({{5, 5}, Point{5, 5} + polar(3.6, 135 - 90 * frame)}, Gold[2]).dot({4, 4}, Lilac[2], 3, 3);
    f.dot({4, 4}, Lilac[1], 2, 1).outline(Lilac[4]);
});

class objVunt_dot : public Instance {
    void created() override { act(come_down()); }
    // Taken in frames, 140 at speed 0.4 is 56 px, about 40 along each axis: from {2200, -3} to
    // roughly {2240, 37}, inside the cloud placed at {2252, 40}. He is hidden, not destroyed,
    // because HighCloud::step looks for a dot that exists but is not visible, and because this
    // script still has to change the room.
    Script come_down() {
        animation_speed = 0.1;
        move(0.4, 315);
        co_await after(140);
        visible = false;
        co_await after(150);
        go_to(roomCloudLevel_1);
    }
};
OBJECT(objVunt_dot, Instance).sprite(sprVunt_dot).depth(380);

// ---- Rides

OBJECT(SkullRide, Instance).sprite(sprRunningSushi_Idle);

void SkullRide::take_him_up(const Sprite& startled) {
    put_away<objPlayer1>();
    destroy_all<obj_deadnew, crushdeathtimer, objImdonefor>();
    play(snd_entercannon);
    sprite = &startled;
}

void SkullRide::set_off() {
    move(gallop_speed, 0);
    show(sprRunningSushi_Vunt, 0.4);
    dust_burst(*this, sprHitEffect);
}

void SkullRide::pull_up() {
    // The switch goes first, so a skull that comes to rest on it has nothing left to touch and the
    // stop is not begun twice.
    destroy_all<objChuckerSwitch>();
    halt();
    sprite = &sprRunningSushi_Idle3;
}

Script SkullRide::catch_breath() {
    pull_up();
    co_await after(50);
    go_to(roomAlert_3);
}

class objSkullRide_idletorunner : public SkullRide {
public:
    void mounted() { act(bolt()); }
    void at_the_switch() { act(catch_breath()); }

private:
    Script bolt() {
        take_him_up(sprRunningSushi_Idle2_Mod);
        co_await after(70);
        play(snd_chainsawbreak);
        set_off();
        // The switch lies 260 px ahead, under 90 steps at speed 3, so catch_breath normally
        // replaces this script before the wait is over. Both lead to the same room.
        co_await after(200);
        go_to(roomAlert_3);
    }
};
OBJECT(objSkullRide_idletorunner, SkullRide)
    .touches<objPlayer1>(&objSkullRide_idletorunner::mounted)
    .touches<objChuckerSwitch>(&objSkullRide_idletorunner::at_the_switch);

class objSkullRide_idle : public SkullRide {
public:
    void created() override { get_ready(); }
    void alarm0() override { set_off(); }
    void mounted() {
        take_player_away();
        sprite = &sprRunningSushi_Idle2;
        get_ready();
    }
    void at_the_switch() { act(fire()); }
    // Steps back four frames from the end instead of starting over, so the tail of the blast keeps
    // looping: a sheet of 12 would go on at frame 8. The sprite needs at least four frames.
    void animation_end() override {
        if (sprite == &sprRunningSushi_blast2) frame = sprite->frames - 4;  // there is only one shot in it
    }

private:
    void get_ready() {
        create<objCamera_sushirun>(x, y);
        alarm[0] = 1;  // no script, which would break off a shot that has begun
    }
    Script fire() {
        pull_up();
        co_await after(50);
        show(sprRunningSushi_low, 0.3);
        co_await after(25);
        sprite = &sprRunningSushi_lowhold;
        co_await after(30);
        show(sprRunningSushi_blast2, 0.3);
        create<objVunt_launch>(muzzle.x, muzzle.y);
        stop(snd_happydemonpartycut);
        stop(snd_happydemonparty);  // which still plays for whoever never fell
        play(snd_cannon);
        // In 60 steps at speed 10 the launched figure climbs 600 px, so it is long out of the
        // picture when the dot appears.
        co_await after(10 + 50);
        create<objVunt_dot>(far_above.x, far_above.y);
    }
};
OBJECT(objSkullRide_idle, SkullRide)
    .touches<objPlayer1>(&objSkullRide_idle::mounted)
    .touches<objChuckerSwitch>(&objSkullRide_idle::at_the_switch);
