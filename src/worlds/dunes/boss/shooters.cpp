// While the head collects himself, eleven tailor's dummies appear in turn, and each lets fly its eight needles.
#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/shots.h"
#include "music/recipes.h"
#include "state/globals.h"
#include "state/pause.h"
#include "worlds/dunes/boss/head.h"

// Runs one volley phase of the fight from a single script. The spawner raises global.headboss,
// removes the head, and creates dummies by the table of entrances, then brings on
// objHead_multishot and removes itself. Each dummy runs a script of its own, from hidden to aiming
// to spent, and releases its needles halfway through. The needles fly on by themselves, each kind
// with a fixed heading that also tilts its picture.
class objBouncingCloud;
class objHead;
class objHead_multishot;

namespace {

constexpr struct Entrance {
    int after;  // frames since the one before
    Point at;
} entrances[] = {{50, {176, 106}},  {100, {79, 97}},  {100, {272, 160}}, {100, {128, 64}},
                 {100, {160, 128}}, {70, {224, 112}}, {50, {96, 64}},    {50, {224, 80}},
                 {50, {144, 144}},  {50, {176, 64}},  {50, {176, 160}}};
constexpr int until_the_head_returns = 120;
// These waits alone come to 140 frames, more than the longest gap of 100 between entrances, so
// several dummies are on stage at once.
constexpr int unseen = 50, aims = 40, lingers = 50;  // frames of one dummy
constexpr double needle_speed = 2;

// Points to the right.
void draw_needle(Figure& f, bool glints) {
    f.flat({{-4, -1.7}, {6.8, 0.2}, {-4, 1.7}}, glints ? White : Steel[1]);
    f.ball({-3.8, 0}, 2.2, glints ? Gold : Blood);
}

Sprite needle(const char* name, double heading) {
    // The painter takes heading by value, because the sprite outlives this call.
    return {name,
            {.width = 14, .height = 14, .origin = {7, 7}, .frames = 2, .body = {4, 4, 10, 10}},
            [=](Figure& f, int frame) {
                f.group({.at = {7, 7}, .tilt = heading}, [&] { draw_needle(f, frame); });
            }};
}

// `slump` is 1 once it has nothing left to hold it up.
void draw_dummy(Figure& f, double slump) {
    f.limb({0, 6}, {0, 13}, 1.1, Wood).limb({{-4, 15}, {0, 12.5}, {4, 15}}, 1.1, Wood);
    // Only the body tilts. The stand is drawn outside the group and stays upright under it.
    f.group({.at = {0, 7}, .tilt = -14 * slump}, [&] {
        f.limb({0, -14}, {0, -17}, 1.3, Wood).ball({0, -18.5}, 2.2, Wood);
        f.part([&] {
            f.form({{-2, -15.5},
                    {2, -15.5},
                    {7.5, -13 + slump},
                    {6, -9},
                    {3.8, -5},
                    {6, 0.5, cusp},
                    {0, 1.5},
                    {-6, 0.5, cusp},
                    {-3.8, -5},
                    {-6, -9},
                    {-7.5, -13 + slump}},
                   Bone);
            for (double y = -14; y < 1; y += 2) f.dot({0, y}, Bone[4]);                         // its seam
            f.patch({{-8, -7, cusp}, {8, -5.5, cusp}, {8, -3.5, cusp}, {-8, -5, cusp}}, Gold);  // a tape measure
            f.dot({-5, -12}, Bone[3], 1, 3).dot({-6, -11}, Bone[3], 3, 1);                      // and a darn
        });
    });
}

constexpr Sprite::Shape dummy_shape{
    .width = 44, .height = 44, .origin = {22, 22}, .frames = 4, .body = {12, 2, 32, 40}};

}

EFFECT(snd_needles, 600, normal, scrape(ms, 1800, 4200));

// The needles quiver in the directions that they will take.
SPRITE(sprhuman_shoot, dummy_shape, [](Figure& f, int frame) {
    f.group({.at = dummy_shape.origin}, [&] {
        for (int i = 0; i < 8; i++) {
            bool out = (i + frame) % 2;
            // Neighbouring needles take turns at distance 13 and 14, swapping with each frame. Two
            // opposite ones glint at a time: in frame 1 those with i = 1 and i = 5, at 45 and 225
            // degrees.
            f.group({.at = polar(13 + out, 45 * i), .tilt = 45.0 * i}, [&] { draw_needle(f, frame == i % 4); });
        }
        draw_dummy(f, 0);
    });
});
SPRITE(sprhuman_shoot2, dummy_shape, [](Figure& f, int frame) {
    f.group({.at = dummy_shape.origin}, [&] { draw_dummy(f, 1 + 0.3 * wave(frame, 4)); });
});

// ---- Needles

class Needle : public Shot {
public:
    double heading = 0;
    const Sound* sound = nullptr;

    Needle() {
        hp = 2;
        animation_speed = 0.1;
        move_speed = 0.5;
        ground_frict = ground_acc = 0.09;
        air_acc = 0;
        y_bounce = 0.25;
        through_walls = true;
        launch = {&sprDust};
        trail = {&sprDust, 0.1};
    }
    void created() override {
        Shot::created();
        // Heading is read once, here, so setting it after creation would not turn the needle.
        // Sound may be null, and is for all but one of the eight.
        move(needle_speed, heading);
        if (sound) play(*sound);
    }
};
OBJECT(Needle, Shot).touches<objBouncingCloud>(&Instance::destroy);

// Makes a sprite and a kind from one number, so that the picture points where the needle flies.
// The extra arguments are assignments joined by commas, run in the same block as the heading.
#define NEEDLE(name, degrees, ...)                           \
    const Sprite spr_##name = needle("spr_" #name, degrees); \
    KIND(name, Needle, spr_##name, { heading = degrees, __VA_ARGS__; })

NEEDLE(objhuman_bolt_1, 90, knockback = 2, sound = &snd_human_shot);  // one sound for all eight
NEEDLE(objhuman_bolt_2, 0, knockback = 2);
NEEDLE(objhuman_bolt_3, 180, knockback = 2);
NEEDLE(objhuman_bolt_4, 270, knockback = 2);
NEEDLE(topleft, 135, knockback = 3);
NEEDLE(topright, 45, knockback = 3);
NEEDLE(bottomleft, 225, knockback = 3);
NEEDLE(bottomright, 315, knockback = 3);

// ---- Dummies

class objhuman_shoot : public Apparition {
public:
    void created() override { act(take_its_turn()); }

private:
    Script take_its_turn() {
        // The door is heard while the dummy is still hidden, which gives the player 50 frames of
        // warning before it begins to show.
        play(snd_enterdoor);
        animation_speed = 0.3;
        opacity = 0;
        visible = false;
        co_await after(unseen);
        visible = true;
        co_await fade_to(1, 7);
        play(snd_needles);
        co_await after(aims);
        fire();
        // Swapped right after firing, since the first sprite has the needles painted in and the
        // real ones have now left.
        sprite = &sprhuman_shoot2;
        co_await after(lingers);
        co_await fade_to(0, 10);
        destroy();
    }
    void fire() {
        for (const Type* kind :
             {&info<objhuman_bolt_1>, &info<objhuman_bolt_2>, &info<objhuman_bolt_3>, &info<objhuman_bolt_4>,
              &info<topleft>, &info<topright>, &info<bottomleft>, &info<bottomright>})
            create(*kind, x, y);
    }
};
OBJECT(objhuman_shoot, Apparition).sprite(sprhuman_shoot).depth(1);

class objhuman_spawner : public Instance {
public:
    void created() override { act(call_them_on()); }

private:
    Script call_them_on() {
        global.headboss = true;
        destroy_all<objHead>();
        for (const Entrance& entrance : entrances) {
            // The wait comes before the entrance, so each figure counts from the previous dummy.
            // The first appears at 50, the second at 150, the last at 770.
            co_await after(entrance.after);
            create<objhuman_shoot>(entrance.at.x, entrance.at.y);
        }
        // Counted from the last dummy's creation: 120 falls inside its final wait, after its 50
        // hidden and 40 aiming, so it has fired but still stands when the head comes back.
        co_await after(until_the_head_returns);
        create<objHead_multishot>(centre_stage.x, centre_stage.y);
        // The flag is lowered inside the loop, so this relies on an objHead being present once the
        // line above has run.
        for (Instance& head : all(info<objHead>)) {
            global.headboss = false;
            head.visible = true;
        }
        destroy();
    }
};
OBJECT(objhuman_spawner, Instance).no_sprite();
STANDS_STILL(objhuman_spawner);
