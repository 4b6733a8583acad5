// After the fight: his last couplet, which he does not finish, and Vuntari's way out.
#include "cast/portraits.h"
#include "cast/poses.h"
#include "cast/steward.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "framework/dialogue.h"
#include "physics/tumbler.h"
#include "runtime/input.h"
#include "runtime/path.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/dunes/boss/head.h"

// Plays the scene after the fight as two separate timelines. The dying head waits, speaks, and
// bursts when its countdown has run out, leaving its cap on the ground; it also sets up the door
// at the start. Vuntari follows scripts of timed waits, and two invisible cues in the room, met on
// his run, start the later ones: one sends him back for a moment, the other takes him through the
// door and on to the next room. Nothing but the frame counts keeps the two in step.
class objChuckerSwitch;
class objChuckerSwitch_2;
class objShake;
class objShake_demon;

// ---- The stage door

SPRITE(sprDoor_head, {.width = 32, .height = 48}, [](Figure& f, int) {
    f.block({16, 30}, {15, 22}, far(Wood), 6).dot({1, 30}, Wood[3], 30, 18).dot({1, 24}, Wood[2], 2, 24);
    // Each arch of light is a ball for the round top and a block for the rest: the ball spans x 6
    // to 26, and the block, 20 wide from x 6, carries it down to the bottom edge.
    f.ball({16, 23}, 10, Gold[2]).dot({6, 23}, Gold[2], 20, 25);  // daylight, at last
    f.ball({16, 25}, 7, Gold[1]).dot({9, 25}, Gold[1], 14, 23).dot({12, 27}, Cream, 8, 21);
    for (bool mirrored : {false, true}) {
        f.group({.at = {16, 0}, .mirrored = mirrored}, [&] {
            f.form({{0, 11, cusp}, {13, 11, cusp}, {13.5, 33}, {14, 47, cusp}, {8, 47, cusp}, {10, 34, cusp}, {6, 24}},
                   far(Blood), {.shadow = 1});
            f.fold({{6, 14}, {9, 23}, {11.5, 31}}, 1).limb({10, 34}, {13, 33.5}, 1.1, Gold);
        });
    }
    f.strand({{3, 11}, {16, 9}, {29, 11}}, 1.8, Gold, {.shadow = 1});
    f.part([&] { f.ball({16, 5}, 3.6, Mint).dot({14, 3}, White, 2, 1); });  // the lamp over every way out
});

class objDoor_head : public Instance {
public:
    void created() override { dust_burst(*this, sprHellFirePart); }
};
OBJECT(objDoor_head, Instance).sprite(sprDoor_head).depth(20);

// ---- The head

constexpr int last_words_at = 176, life_left = 400;  // frames

// Three steps toward his guest, and then backwards out of the presence, as he was taught.
const Path withdrawal{"head_withdrawal", {{0, 0}, {-28, 0}, {12, 0}}};

SPRITE(sprHead_dead, {.width = 66, .height = 64, .origin = {33, 34}, .frames = 12, .body = {22, 24, 44, 56}},
       [](Figure& f, int frame) {
           StewardFace spent{.lid = frame == 0 ? 1 : 0.58,
                             .anger = -22,
                             .smile = -1,
                             .jaw = 0.15 + 0.15 * wave(frame, 6, 1.5),
                             .look = {0.5, 0},
                             .cap = -1,
                             .nod = -15};
           f.group({.at = {33, 34}}, [&] { steward::draw(f, spent, frame / 12.0); });
       });

SPRITE(sprHead_cap, {.width = 46, .height = 20, .origin = {23, 19}}, [](Figure& f, int) {
    f.form({{21, 17, cusp}, {22, 6}, {30, 4}, {36, 10}, {40, 17, cusp}, {33, 13}, {31, 17, cusp}}, Gold);
    f.form({{24, 17, cusp}, {22, 5}, {15, 2}, {9, 8}, {6, 17, cusp}, {12, 11}, {14, 17, cusp}}, far(Blood),
           {.shadow = 1});
    f.strand({{13, 17}, {22, 16}, {32, 17}}, 1.7, Gold, {.shadow = 0});
    for (double x : {4, 42}) f.ball({x, 16.3}, 2.7, Gold).dot({x - 0.5, 16}, Gold[4], 1, 2);
});
KIND(objHead_cap, Instance, sprHead_cap, {}).depth(10);

class DyingHead : public Tumbler {
public:
    void created() override {
        Tumbler::created();
        facing = -1;
        create<objDoor_head>(304, 144);
        alarm[0] = last_words_at;
    }
    // Left empty on purpose: it keeps Tumbler's own step() from running, while end_step() below
    // still calls Tumbler's.
    void step() override {}
    void alarm0() override {
        // The path goes 28 to the left and then 40 to the right, ending 12 beyond its start.
        // Facing was set to -1 in created() and is not turned here, so the second leg is walked
        // backwards.
        follow(withdrawal, 0.5);
        animation_speed = 0.5;
        talk({{last_words, &sprmajordomoport, &so_majordomochat}});
        // Without keys the player can neither advance nor skip the speech. It stays up until
        // destroyed() puts it away, which is how the couplet gets cut off.
        for (obj_textbox_system& box : all<obj_textbox_system>()) box.key_next = box.key_skip = no_key;
    }
    void end_step() override {
        Tumbler::end_step();
        // The count first falls below 0 on the 401st call, some 225 frames after the speech
        // begins. Even then he has to be on the ground and no longer sliding, so that the cap is
        // left at floor level.
        if (--expiry < 0 && whole(hsp) == 0 && on_ground()) destroy();
    }
    void destroyed() override {
        create(*shake, x, y);
        bleed(place(), 80);
        dust_burst(*this);
        play(snd_lightning);
        textbox_put_away();
        create<objHead_cap>(x, box().bottom);
    }

protected:
    std::string_view last_words = "Forgive the mess. I'm out of time.#And, worse than that, I'm out of...";
    // Held as a pointer to a type so that a subclass can choose what destroyed() creates, as it
    // chooses the words, without overriding either method.
    const Type* shake = &info<objShake_demon>;

private:
    int expiry = life_left;
};
OBJECT(DyingHead, Tumbler).sprite(sprHead_dead);

class objHead_dead;

// With nobody left alive he talks past Vuntari, to her.
class objHead_dead_genocide : public DyingHead {
public:
    void created() override {
        // Removes the ordinary head that called for this one. Both derive from DyingHead directly,
        // so this class is no objHead_dead itself and does not repeat the kill count check.
        put_away<objHead_dead>();
        last_words = "Your table's cleared, ma'am. All are gone.#There's no one left to wait up...";
        shake = &info<objShake>;
        DyingHead::created();
    }
};
OBJECT(objHead_dead_genocide, DyingHead);

class objHead_dead : public DyingHead {
public:
    void created() override {
        if (kill_counter_get() == dunes_total) create<objHead_dead_genocide>(x, y);
        DyingHead::created();
    }
};
OBJECT(objHead_dead, DyingHead);

// ---- Vuntari

static Pose winded(double low, Pose::Eye eye) {
    // A low of 1 is bent double and 0 is upright: at 1 the hips drop by 4, the lean is 34 and the
    // axe sinks from 68 to 38; at 0.3 the lean is about 10.
    return {.hips = {0, -4 * low},
            .lean = 34 * low,
            .nod = 12 * low,
            .near_foot = {-2.5 - 3 * low, 0},
            .far_foot = {2.5 + low, 0},
            .ears = 20 * low,
            .axe = 68 - 30 * low,
            .eye = eye};
}
POSES(sprhhead_collect, vuntari::plain, winded(1, Pose::shut), winded(1, Pose::shut), winded(0.85, Pose::shut),
      winded(0.75, Pose::shut), winded(0.75, Pose::shut), winded(0.9, Pose::shut));
// He gets up, and stands: the last four frames are his breath.
POSES(sprite6252350, vuntari::plain, winded(1, Pose::half), winded(0.9, Pose::open), winded(0.6, Pose::open),
      winded(0.3, Pose::open), vuntari::idle[0], vuntari::idle[1], vuntari::idle[2], vuntari::idle[3]);

class obj_hhead_collect : public Tumbler {
public:
    void created() override {
        Tumbler::created();
        grav = 0.2;
        animation_speed = 0.2;
        act(hear_him_out());
    }
    void step() override {}
    void animation_end() override {
        // Skips the four frames of getting up on each further round, so that the loop runs over
        // frames 4 to 7 and he does not sink down again.
        if (sprite == &sprite6252350) frame += 4;
    }
    void think_twice(Instance& marker) {
        // The marker has to go first: he stops on it, and later runs over the same ground again,
        // and each touch would start the script anew.
        marker.destroy();
        act(step_back());
    }
    void reach_door(Instance& marker) {
        marker.destroy();
        act(go_in());
    }

private:
    void run(double pace, double animation) {
        show(sprPlayerRun, animation);
        speed_x = pace;
    }
    void stand() {
        show(sprPlayerIdle, 0.1);
        halt();
    }
    Script hear_him_out() {
        // He stays put for 150 + 530 = 680 frames, which leaves room for the head's 176 before
        // speaking and its 400 of life. Change those and these waits need another look.
        co_await after(150);
        show(sprite6252350, 0.2);
        co_await after(530);
        run(2, 0.3);
    }
    Script step_back() {  // for a last look at the cap
        stand();
        co_await after(30);
        run(-1, 0.2);
        co_await after(40);
        stand();
        co_await after(30);
        run(2, 0.3);
    }
    Script go_in() {
        stand();
        co_await after(30);
        show(sprPlayerDoor, 0.7);
        play(snd_enterdoor);
        fade_out(*this);
        // The room changes only after the fade's own length and 50 frames more, so the cut is not
        // seen.
        co_await after(fade_frames + 50);
        go_to(roomTransition_Sand);
    }
};
OBJECT(obj_hhead_collect, Tumbler)
    .sprite(sprhhead_collect)
    .box(-5, -24, 5, 0)
    .touches<objChuckerSwitch_2>(&obj_hhead_collect::think_twice)
    .touches<objChuckerSwitch>(&obj_hhead_collect::reach_door);
