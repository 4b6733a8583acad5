// How a phase ends: she opens her mouth, and breathes him in.
#include "art/brush.h"
#include "cast/vuntari.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "worlds/mind/clay/head_pictures.h"
#include "worlds/mind/clay/pieces.h"

class objDemonicMeteor_hold;
class objMouthbullet_spawner2;
class objPlayer_sub_inhale;
class objclay_inhale;
class objclay_quckswap;
class obj_deadnew;

constexpr int gullet_turns = 5;

// Drawn wholly from time and gape: nothing is stored for the rings or the streaks of air. It lives
// beside the flying player, whose end makes an objclay_quckswap, and that is the sign for the
// mouth to close again.
class objclay_inhale : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        play(SUCK);
        act(breathe_in());
    }
    void step() override {
        time++;
        // The test counts as 1 or 0, the goal for gape. At 0.07 a step the mouth needs 15 steps to
        // open, and as many to close once the swap exists.
        gape = approach(gape, !exists<objclay_quckswap>(), 0.07);
        if (exists<obj_deadnew>()) destroy();
    }
    void draw(Canvas& canvas) override;

private:
    int time = 0;
    double gape = 0;  // 0 to 1

    Script breathe_in() {
        co_await after(50);
        objPlayer1* player = first<objPlayer1>();
        // He may have died or been put away during the wait. Returning at once matters, since the
        // lines below use the pointer.
        if (!player) {
            destroy();
            co_return;
        }
        // Before stand_in, while there is still a player whose health can be carried over.
        player->carry_health();
        stand_in<objPlayer_sub_inhale>(*player);
    }
};
OBJECT(objclay_inhale, Instance).sprite(sprclay_inhale).depth(270);

void objclay_inhale::draw(Canvas& canvas) {
    // Both places that create this use (288, 144), which puts the mouth at (176, 112), the middle
    // of a view of 352 by 224.
    const Point mouth{x - 112, y - 32};
    const double tremble = 0.03 * gape * wave(time, 5);
    // Phases 0 and 1 both show the first picture; phase 3 shows the one with index 2.
    canvas.sprite(*sprite, std::max(phase_of_the_head(), 1) - 1, mouth.x, mouth.y,
                  {.xscale = 0.6 + 0.4 * gape + tremble, .yscale = gape - tremble});
    for (int i = 0; i < gullet_turns; i++) {
        // Each ring goes from 0 to 1 in 26 frames, and the five are a fifth of the way apart. A
        // ring shrinks and darkens as it goes, like something sinking down a throat: with the
        // mouth fully open, it has a radius of 24 at the start and 12 halfway.
        const double way = std::fmod(time / 26.0 + 1.0 * i / gullet_turns, 1);
        canvas.ring(mouth, 24 * gape * (1 - way), mix(Blood[4], Ink, way));
    }
    // Air rushes in from all over the view, faster the nearer it comes.
    for (int i = 0; i < 70; i++) {
        // The square makes a streak gather speed: it is 260 pixels away at the start, 195 halfway
        // and 0 at the end. The scattered offset keeps the 70 from arriving together.
        const double way = std::fmod(time / 34.0 + brush::scatter(i, 3), 1), off = 260 * (1 - way * way);
        // The heading turns by 50 degrees on the way, so the air spirals in. The tail lies 4
        // degrees behind the tip and between 6 and 24 pixels farther out, longer as the streak
        // gets faster.
        const double heading = 360 * brush::scatter(i, 4) + 50 * way;
        const Point tip = mouth + polar(off, heading), tail = mouth + polar(off + 6 + 18 * way, heading - 4);
        canvas.line(tip, tail, i % 3 ? White : Bone[2], gape * (0.25 + 0.5 * way));
    }
}

class objtimersuck : public Instance {
public:
    void created() override { alarm[0] = 250; }
    void step() override {
        if (exists<obj_deadnew>()) destroy();
    }
    void alarm0() override { create<objclay_inhale>(288, 144); }
};
OBJECT(objtimersuck, Instance).no_sprite();

// A last rain on his head before it.
class objclay_metspawn : public ClayAttack {
public:
    void created() override { act(rain()); }

private:
    Script rain() {
        co_await after(50);
        // Eight meteors, 10 frames apart, each above where the player is at that moment; without a
        // player that turn passes with none. The longer wait after the last one lets them fall. In
        // all 240 frames go by before the mouth opens.
        for (int meteor = 1; meteor <= 8; meteor++) {
            if (const objPlayer1* player = first<objPlayer1>()) create<objDemonicMeteor_hold>(player->x, -16);
            co_await after(meteor < 8 ? 10 : 120);
        }
        create<objclay_inhale>(288, 144);
    }
};
OBJECT(objclay_metspawn, ClayAttack).no_sprite();

// In the last phase that rain would end in a breath, which she has not got any more: once it has fallen she opens all
// her mouths again.
class ShortOfBreath : public ClayAttack {
public:
    void step() override {
        if (!exists<objclay_metspawn>()) return;
        // The eighth meteor comes at about frame 120 of the rain and the breath at 240. Ending the
        // rain after 130 steps therefore lets all eight out and still prevents the breath. The
        // count goes back to 0 for the next rain.
        if (++rained < rain_lasts) return;
        rained = 0;
        destroy_all<objclay_metspawn>();
        alarm[0] = gasps_for;
    }
    void alarm0() override { create<objMouthbullet_spawner2>(0, 0); }

private:
    static constexpr int rain_lasts = 130, gasps_for = 600;  // frames
    int rained = 0;
};
OBJECT(ShortOfBreath, ClayAttack).no_sprite();

// ---- He flies

static const Pose tumbling[] = {{.lean = -30,
                                 .nod = -20,
                                 .near_foot = {-8, 6},
                                 .far_foot = {4, 2},
                                 .near_hand = {-8, 18},
                                 .far_hand = {9, 20},
                                 .ears = 60,
                                 .eye = Pose::wide},
                                {.lean = -70,
                                 .nod = -20,
                                 .near_foot = {-9, 9},
                                 .far_foot = {-4, 3},
                                 .near_hand = {-9, 14},
                                 .far_hand = {6, 22},
                                 .ears = 80,
                                 .eye = Pose::wide},
                                {.lean = -50,
                                 .nod = 10,
                                 .near_foot = {-6, 8},
                                 .far_foot = {6, 6},
                                 .near_hand = {-3, 20},
                                 .far_hand = {10, 15},
                                 .ears = 70,
                                 .eye = Pose::wide}};
static const Pose swallowed[] = {{.hips = {0, -3},
                                  .lean = 40,
                                  .nod = 30,
                                  .near_foot = {-1, 3},
                                  .far_foot = {2, 3},
                                  .near_hand = {4, 12},
                                  .far_hand = {6, 10},
                                  .ears = 90,
                                  .eye = Pose::shut}};
VUNTARI(sprPlayerinhale_sub, tumbling, vuntari::subconscious, vuntari::wide);
VUNTARI(sprPlayerinhale_sub_op, swallowed, vuntari::subconscious, vuntari::wide);

// An unseen target of 16 by 16 pixels: the flying player heads for it and vanishes on touching it.
class objPlayer_sub_inhale_point : public Instance {};
OBJECT(objPlayer_sub_inhale_point, Instance).no_sprite().box(-8, -8, 8, 8);

class objclay_quckswap : public Instance {
public:
    void created() override { alarm[0] = 50; }
    void alarm0() override { go_to_next_room(); }
};
OBJECT(objclay_quckswap, Instance).no_sprite();

// He flies to the mouth, vanishes, and is destroyed one alarm later; destroyed() then makes the
// swap, which closes the mouth and changes the room after 50 frames. With no target in the room he
// vanishes on the spot, so the room still changes.
class objPlayer_sub_inhale : public Instance {
public:
    void created() override {
        animation_speed = 0.7;
        const auto* mouth = first<objPlayer_sub_inhale_point>();
        if (mouth)
            move_toward(mouth->place(), 5);
        else
            vanish();
    }
    void vanish() {
        // The touch can be reported again while the two overlap; an alarm already running must not
        // be set anew.
        if (alarm[0] > 0) return;
        halt();
        sprite = &sprPlayerinhale_sub_op;
        alarm[0] = 1;
    }
    void alarm0() override { destroy(); }
    void destroyed() override { create<objclay_quckswap>(0, 0); }
};
OBJECT(objPlayer_sub_inhale, Instance)
    .sprite(sprPlayerinhale_sub)
    .depth(-10)
    .touches<objPlayer_sub_inhale_point>(&objPlayer_sub_inhale::vanish);

// Straight to her, from anywhere.
class objclay_transfer : public Instance {
public:
    void created() override { alarm[0] = 50; }
    void alarm0() override { go_to(TEST_ROOM); }
};
OBJECT(objclay_transfer, Instance).no_sprite();
