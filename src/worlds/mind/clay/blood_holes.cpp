// Wounds open in the clay, and drip. What has dripped lies about until somebody steps into it.
#include "art/figure.h"
#include "art/pixels.h"
#include "effects/blood.h"
#include "enemies/enemy.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"

// Opens wounds that let blood hands fall, and closes them again. A hole plays its opening once,
// holds the last frame and then creates a spawner at its place; when the hole is destroyed it
// leaves a scar, which plays the closing and removes itself. The spawner drops hands at random
// intervals until somebody destroys it, since hole and spawner do not know of each other. A hand
// that lands clears away older ones that it touches. Pictures and kinds come in pairs from one
// macro, so a hole and its scar look alike.
class objBloodSpawner;

// ---- Pictures

struct WoundLook {
    Ramp clay = Earth;
    double tilt = 0, width = 11;
    bool cracked = false;
};
constexpr int last_frame = 9;

static void draw_wound(Figure& f, const WoundLook& wound, double open) {
    // For the usual width of 11, the wound grows from 6.6 to 11 across and from 0.8 to 7.3 in
    // height, so a closed one is still a thin slit.
    const double wide = wound.width * (0.6 + 0.4 * open), high = 0.8 + 6.5 * open;
    f.outline({}).group({.at = {16, 14}, .tilt = wound.tilt}, [&] {
        f.ball({0, 0.5}, {wide + 2.5, high + 2.5}, wound.clay);
        if (wound.cracked)
            for (double way : {15, 80, 140, 195, 250, 325})
                f.stroke({polar(high + 2, way), polar(high + 7, way + 14)}, wound.clay[4]);
        f.ball({0, 0.5}, {wide, high}, Ink)
            .ball({0, 1 + high / 4}, {wide - 1, high * 0.75}, {Blood[2], Blood[3], Blood[3], Blood[4]});
        f.ball({-1, -high * 0.55 - 0.5}, {wide * 0.9, high * 0.42 + 0.8}, wound.clay);  // the lid
        f.dot({-wide * 0.5, high * 0.4}, White, 2, 1).dot({-wide * 0.5 + 3, high * 0.6}, Blood[1], 3, 1);
    });
    // Drips hang from the brim only when it is nearly wide open. Opening follows a sine: frame 6
    // gives 0.87 and has none, frame 7 gives 0.94 and has them.
    if (open < 0.9) return;
    const double brim = 14.5 + high;
    f.limb({11, brim - 1}, {11, brim + 4}, {1.4, 1}, Blood).limb({20, brim - 1}, {20, brim + 2}, {1.4, 0.9}, Blood);
}

enum Course { opens, closes };
static Sprite wound(const char* name, Course course, const WoundLook& look) {
    // The closing picture runs the same curve backwards. Its frame 0 equals the last frame of the
    // opening, so nothing jumps when a scar takes the place of an open hole.
    return {name, {.width = 32, .height = 32, .origin = {16, 21}, .frames = last_frame + 1}, [=](Figure& f, int frame) {
                draw_wound(
                    f, look,
                    std::sin((course == closes ? last_frame - frame : frame) * std::numbers::pi / 2 / last_frame));
            }};
}

// It falls with its fingers first, and then feels about.
SPRITE(sprBlood_hand, {.width = 15, .height = 14, .origin = {7, 7}, .frames = 4, .body = {3, 5, 12, 13}},
       [](Pixels& p, int frame) {
           p.draw(R"(
.......1....... ............... ............... ...............
......12....... ............... ............... ...............
......12....... ............... ............... ...............
.....1122...... ...1..1..2..... ...1...1...2... ............2..
....w11222..... ...12.12.22.... ...12..12..22.. ....1..1..22...
...1w122223.... ...12.12.22.... ...12..12..22.. ...12.12.22....
..111222233.3.. ...12.12.22..3. ...12.12..22.3. ...12.12.22..3.
..111222222333. ...1w11222.33.. ...1w11222.33.. ...1w11222.33..
..12.122.23.33. ...1w1222233... ...1w1222233... ...1w1222233...
..12.12..23.... ..11112222333.. ..11112222333.. ..11112222333..
..12.12..23.... .1111222222333. .1111222222333. .1111222222333.
..1..1...2..... 111222222223333 111222222223333 111222222223333
............... ............... ............... ...............
............... ............... ............... ...............
)",
                  frame, Blood);
           Figure(p.picture).outline();
       });

// ---- Holes

// Plays once, and a frame later something comes of it.
class Wound : public Instance {
public:
    Wound() { animation_speed = 0.5; }
    // Ten frames at half speed take about 20 steps. Stopping the animation here also keeps this
    // from being called again, so the alarm is set once.
    void animation_end() override {
        frame = last_frame;
        animation_speed = 0;
        alarm[0] = 1;
    }
};
OBJECT(Wound, Instance).depth(-900);

class BloodHole : public Wound {
public:
    // Must be set before the hole is destroyed, because destroyed() follows the pointer without a
    // test. The HOLE macro does it for all the kinds below.
    const Type* scar = nullptr;
    void alarm0() override { create<objBloodSpawner>(x, y); }
    void destroyed() override { create(*scar, x, y); }
};
OBJECT(BloodHole, Wound);

class Scar : public Wound {
public:
    void alarm0() override { destroy(); }
};
OBJECT(Scar, Wound);

// The closing kind has to come first, since the hole refers to its type. The further arguments are
// designated initialisers for WoundLook, so they must keep the order of its fields: clay, tilt,
// width, cracked. With none, the defaults hold.
#define HOLE(hole, closing, ...)                                                \
    const Sprite spr_##hole = wound("spr_" #hole, opens, {__VA_ARGS__});        \
    const Sprite spr_##closing = wound("spr_" #closing, closes, {__VA_ARGS__}); \
    KIND(closing, Scar, spr_##closing, {});                                     \
    KIND(hole, BloodHole, spr_##hole, { scar = &info<closing>; })

HOLE(objBloodHole, objBloodHolerev);
HOLE(objBloodHoleshade, objBloodHolerevshade, .clay = far(Earth));
// The dry head's are cracks
HOLE(objBloodHole3, objBloodHole3rev, .tilt = 18, .cracked = true);
HOLE(objBloodHole3_2, objBloodHole3_2rev, .tilt = -8, .width = 10, .cracked = true);
HOLE(objBloodHole3_3, objBloodHole3_3rev, .tilt = 5, .width = 12, .cracked = true);
HOLE(objBloodHole3_4, objBloodHole3_4rev, .clay = far(Earth), .tilt = -14, .width = 10, .cracked = true);
HOLE(objBloodHole3_5, objBloodHole3_5rev, .clay = far(Earth), .tilt = 10, .width = 12, .cracked = true);
HOLE(objBloodHole3_6, objBloodHole3_6rev, .clay = far(Earth), .tilt = -22, .cracked = true);

// ---- What comes out of them

class objBlood_hand : public objEntity {
public:
    objBlood_hand() {
        slide_on();
        fall_damage = 0;
    }
    void created() override {
        objEntity::created();
        play(snd_drink);
    }
    void step() override {
        // The counter goes up only on the ground, as the other branch does not evaluate it. In the
        // air frame 0 shows; on the ground frames 1, 2 and 3 take turns, changing whenever lain
        // reaches a multiple of 10: at 10 comes frame 2, at 20 frame 3, at 30 frame 1 again.
        frame = ground ? 1 + ++lain / 10 % 3 : 0;
        if (lain != 1) return;
        // It splashes whatever lies there already, or a single step could cost him all that one wound has dripped.
        for (objBlood_hand& other : all<objBlood_hand>())
            if (other.lain > lain && other.box().meets(box())) other.destroy();
    }
    void touch(objPlayer& player) { contact_hit(*this, player, 2, 0, {.breaks = true}); }
    void destroyed() override { bleed(place(), 2); }

private:
    int lain = 0;  // frames
};
OBJECT(objBlood_hand, objEntity).sprite(sprBlood_hand).depth(-500).touches(&objBlood_hand::touch);

class objBloodSpawner : public Instance {
public:
    int interval_min = 60, interval_max = 120;  // frames
    // Uses the two limits, so it must be declared after them. A derived kind that changes them in
    // its constructor changes the later intervals, but not this first one.
    int timer = random_whole(interval_min, interval_max);

    void step() override {
        if (--timer > 0) return;
        create<objBlood_hand>(x, y);
        timer = random_whole(interval_min, interval_max);
    }
    void draw(Canvas& canvas) override {
        // Negative until 30 frames before the drop, so nothing is drawn. At 15 frames left it is
        // 0.5, and the hand hangs there at 0.7 of its width and half its height.
        const double ripe = 1 - timer / double(swells);
        if (ripe > 0) canvas.sprite(sprBlood_hand, 0, x, y, {.xscale = 0.4 + 0.6 * ripe, .yscale = ripe});
    }

private:
    static constexpr int swells = 30;  // frames before it lets go
};
OBJECT(objBloodSpawner, Instance).no_sprite().depth(-500);
