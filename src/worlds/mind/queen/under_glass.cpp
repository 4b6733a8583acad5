// Where she keeps the souls that refused her: a row of cake stands under glass, and the nearest is free.
#include "art/brush.h"
#include "art/figure.h"
#include "art/panels.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/input.h"
#include "worlds/mind/queen/loss.h"
#include "worlds/mind/queen/sets.h"

// Paints a table with three stands into one still picture, and sets two live objects before it:
// one for the music and the coloured light, one for the glass over the nearest stand. Neither
// object calls the other. Both look each step at which actors exist and at the counters of
// BUTTONMASHCONTROLLER, and follow those. One function, shine, shapes the glass throughout: the
// painted bells, the sprite of the live one, and the limit that its cracks may not pass.
class demonqueen_charge_orb1;
class objfinalred;
class supervuntari;

// ---- The table

constexpr Ramp silver{0xc890a0, 0x8c5878, 0x583860, 0x2c2048}, charcoal{0x8c3048, 0x4a1834, 0x1c0e24, 0x0a0816};
// Table and stands share this point, so they must move together. A stand at distance away has its
// plate at this point plus {176, 34} / away: {272, 146} for the nearest.
constexpr Point vanishing{96, 112};

// Measured from the middle of its plate.
static void draw_stand(Figure& f) {
    const Ramp shaded = far(silver);
    f.ball({0, 41}, {15, 4.5}, shaded).limb({0, 39}, {0, 30}, {5, 2.4}, shaded).ball({0, 24}, 4, shaded);
    f.limb({0, 20}, {0, 4}, {2.4, 4}, shaded).ball({0, 1.5}, {31, 6.5}, shaded).ball({0, 0}, {31, 6}, silver);
    f.ball({0, -0.5}, {26, 4.2}, {silver[2], silver[3], silver[3], silver[3]});
}

// What is left of a soul: a charred flame, that wears whatever its demon came to wear.
enum Husk { stewards, devils, vuntaris };
static void draw_husk(Figure& f, Husk whose) {
    for (double side : {-1, 1}) {
        if (whose == stewards)
            f.strand({{4 * side, -20}, {13 * side, -27}, {17 * side, -15}}, {5, 1.8}, charcoal)
                .ball({17 * side, -12}, 2.6, Blood);
        else if (whose == devils)
            f.strand({{8 * side, -18}, {15 * side, -25}, {13 * side, -38}}, {4.6, 0.6}, charcoal);
        else
            f.strand({{6 * side, -17}, {9 * side, -32}}, {4, 0.8}, charcoal);
    }
    f.form({{-13, -6}, {-10, -18}, {0, -24}, {10, -18}, {13, -6}, {7, -1}, {-7, -1}}, charcoal, {.puff = 0.7});
    // This one gets no lids: draw_what_is_left opens eyes on the bare husk instead.
    if (whose == vuntaris) return;
    f.line({{-7, -11}, {-4.5, -9.5}, {-2, -11}}, Blood[2]).line({{2, -11}, {4.5, -9.5}, {7, -11}}, Blood[2]);
}

// A glass bell that stands on (0, 0), 52 wide and 62 high: how much light it catches there.
static double shine(Point at) {
    constexpr double half = 26, shoulder = -32;
    // Below the shoulder up stays 0 and the sides run straight; above it the glass rounds over, 24
    // high. On the edge of the glass out is 1. Past that only the knob on top shines.
    const double up = at.y < shoulder ? (at.y - shoulder) / 24 : 0, out = std::hypot(at.x / half, up);
    if (out > 1 || at.y > 0) return std::hypot(at.x, at.y + 59) < 3.6 ? 0.6 : 0;
    const bool is_streak = std::abs(at.x / half + 0.66 + 0.14 * up * up) < 0.07 && at.y < -10 && at.y > -46;
    const bool is_glint = std::abs(at.x / half - 0.72) < 0.035 && at.y < -18 && at.y > -36;
    // The ninth power keeps the middle clear and lights only the rim. Inside the glass the result
    // is at least 0.08, so 0 can stand for outside; it also stays below 1, so that 255 times it
    // fits an opacity.
    return 0.08 + 0.5 * std::pow(out, 9) + (is_streak ? 0.5 : is_glint ? 0.3 : 0);
}

static double table_light(double x, double y) {
    constexpr double far_end = 0.38, left = 84, right = 264, drop = 1.1;
    // Undoes the perspective: near is 0 at the horizon and 1 at y = 186, and along is the sideways
    // distance as it would measure at near = 1. The floor of 0.01 keeps the division sound at the
    // horizon and above it.
    const double near = (y - vanishing.y) / 74, along = (x - vanishing.x) / std::max(near, 0.01);  // at the stand: 1
    if (near < far_end || along > right) return 0;
    if (along > left) return along < left + 3 ? 0.85 : 0.8 - 0.0016 * along - 0.12 * near;
    // The table's left edge crosses this column where near equals edge. At x = 138 that is 0.5, or
    // y = 149, and the cloth hangs from there until near is 1.05, about y = 190. Dividing by edge
    // makes the far cloth hang shorter.
    const double edge = (x - vanishing.x) / left, fall = (near - edge) / edge;  // the cloth hangs down over it
    return edge < far_end || fall > drop ? 0 : (0.42 + 0.12 * std::sin(36 / edge)) * (1 - 0.5 * fall);
}

SPRITE(sprDessertTable, brush::whole_view(), [](Picture& whole_picture, int) {
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const Point off{x - 80.0, y - 112.0};
            double light =
                0.42 * std::exp(-std::hypot(off.x / 150, off.y / 90)) + 0.1 * brush::lumps(x / 40.0, y / 14.0);
            // Zero means that nothing is there, so the light beneath stays; the table comes last
            // and covers the plate.
            if (const double plate = plate_light(off, 64)) light = plate;
            if (const double table = table_light(x, y)) light = table;
            picture.set(x, y, brush::shade(gloom, light, x, y));
        }
    // Farthest first, so that nearer stands cover those behind. The last has neither husk nor
    // glass painted in, as GlassBell draws its own.
    const std::pair<double, Husk> row[] = {{2.15, stewards}, {1.5, devils}, {1, vuntaris}};
    for (const auto& [away, whose] : row) {
        const Point plate = vanishing + Point{176 / away, 34 / away};
        {
            Figure f(picture);
            f.group({.at = plate, .scale = 1 / away}, [&] {
                draw_stand(f);
                if (whose != vuntaris) draw_husk(f, whose);
            });
            f.outline({});
        }
        // The glass goes on after the figure, to lie over the husk. Multiplying by away undoes the
        // scale of the stand, so shine can measure in its own full size.
        for (int y = 0; y < picture.height && whose != vuntaris; y++)
            for (int x = 0; x < picture.width; x++)
                picture.set(
                    x, y,
                    mix(picture.at(x, y), Blood[1], shine({(x + 0.5 - plate.x) * away, (y + 0.5 - plate.y) * away})));
    }
    whole_picture = brush::with_margin(picture);
});

// Red, but for the light that he brings.
class DessertTable : public Instance {
public:
    void created() override { organ = loop(thedemonqueenstest, {.gain = 0.7}); }
    ~DessertTable() override { stop(organ); }
    void step() override {
        if (exists<supervuntari>() || exists<objfinalred>()) stop(organ);
        const Instance* glory = first(info<supervuntari>);
        // Gold comes at once but takes 50 steps to fade. light keeps its last place when nobody is
        // left, so the glow dies where he stood.
        gold = glory ? 1 : approach(gold, 0, 0.02);
        if (const Instance* soul = glory ? glory : first(info<objvuntdeadqueen_2>)) light = soul->place();
        // Its light burns down with the minute, and flares up with the knocks.
        const auto* test = first<BUTTONMASHCONTROLLER>();
        // The larger share wins: with timer at 1800 it is 0.7, and half the presses lift it to
        // 0.8. Multiplying by 0.8 before dividing keeps the fraction even if both counts are whole
        // numbers.
        const double life =
            test ? 0.4 + std::max(0.6 * test->timer / 3600, 0.8 * test->press_count / test->max_presses) : 1;
        green = approach(green, !glory && exists<objvuntdeadqueen_2>() ? life : 0, 0.02);
        age++;
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        const double breath = 1 + 0.06 * wave(age, 130);
        if (green > 0) shed_light(canvas, light, 110 * breath * green, ghost_gleam);
        if (gold > 0) shed_light(canvas, light, 260 * breath * gold, Gold[4]);
    }

private:
    Voice organ;
    int age = 0;
    double green = 0, gold = 0;
    Point light{};
};
OBJECT(DessertTable, Instance).sprite(sprDessertTable).depth(500);

// ---- The third bell

SPRITE(sprGlassBell, {.width = 60, .height = 66, .origin = {30, 64}}, [](Picture& picture, int) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++)
            picture.at(x, y) = Colour::with_opacity(0xffe0e4, whole(255 * shine({x + 0.5 - 30, y + 0.5 - 64})));
});
// Up and pressed, for the keyboard and for the pad.
SPRITE(sprKnockKey, {.width = 13, .height = 15, .origin = {6.5, 15}, .frames = 4}, [](Picture& picture, int frame) {
    const int sunk = 2 * (frame % 2);
    frame < 2 ? draw_key(picture, 1, 2 + sunk, "Z") : draw_button(picture, 1, 2 + sunk, FaceButton::bottom);
});
SPRITE(sprGlassShard, {.width = 9, .height = 9, .origin = {4.5, 4.5}, .frames = 6}, [](Figure& f, int frame) {
    f.group({.at = {4.5, 4.5}, .tilt = 50.0 * frame}, [&] {
        f.flat({{-4, -1}, {3, -3}, {1, 3}}, frame % 2 ? White : Bone[2]).flat({{-1, -1}, {3, -3}, {1, 3}}, Sea[1]);
    });
    f.outline({});
});
SPRITE(sprHisHusk, {.width = 34, .height = 38, .origin = {17, 36}}, [](Figure& f, int) {
    f.group({.at = {17, 36}}, [&] { draw_husk(f, vuntaris); });
});

// It hangs open until she serves, comes down over him, and cracks a little at each knock from inside.
class GlassBell : public Instance {
public:
    void step() override {
        // The count moves only while the orb exists, and stops for good at frames_down, so the
        // lock sounds just once.
        if (exists<demonqueen_charge_orb1>() && lowered < frames_down && ++lowered == frames_down) {
            play(snd_lockclosed, {.gain = 0.7, .pitch = 1.5});
            jolt = 6;
        }
        // cracks keeps the highest count seen, so they stay when the test is gone. Several presses
        // within one step add all their cracks but only one jolt.
        if (const auto* test = first<BUTTONMASHCONTROLLER>(); test && test->press_count > cracks) {
            cracks = test->press_count;
            jolt = 6;
        }
        jolt = std::max(jolt - 1, 0);
        if (exists<supervuntari>()) return shatter();
        if (!exists<objvuntdeadqueen_2>()) spent++;
    }
    void draw(Canvas& canvas) override {
        // Eases in and out: at 70 of 140 steps the bell has come down half of its 78 px.
        const double down = (1 - std::cos(std::numbers::pi * lowered / frames_down)) / 2;
        const Point foot{x + (jolt % 2 ? 1 : 0), whole(y - height_open * (1 - down)) + 0.0};
        // Before the glass, so that bell and cracks lie over the husk.
        if (spent > 0) draw_what_is_left(canvas, foot);
        for (double side : {-1, 1})
            canvas.line({foot.x + 7 * side, view_top}, {foot.x + 1.5 * side, foot.y - 62}, Blood[3], 0.8);
        canvas.sprite(*sprite, 0, foot.x, foot.y);
        for (int crack = 0; crack < cracks; crack++) draw_crack(canvas, foot, crack);
        // The timer swaps up and pressed every 8 counts: at 24 with a pad connected, 2 + 1 gives
        // frame 3.
        if (const auto* test = first<BUTTONMASHCONTROLLER>())
            canvas.sprite(sprKnockKey, 2 * pad_connected(0) + test->timer / 8 % 2, foot.x, foot.y + 12);
    }

private:
    static constexpr int frames_down = 140;
    static constexpr double height_open = 78, view_top = -8;
    int lowered = 0, cracks = 0, jolt = 0, spent = 0;

    // They run out from three places, each a little farther than the one before.
    static void draw_crack(Canvas& canvas, Point foot, int crack) {
        constexpr Point hits[] = {{-11, -24}, {9, -36}, {4, -13}};
        Point from = hits[crack % 3];
        // Taken from the crack's number and not from random(), since cracks are redrawn each time
        // and must not jump about. Cracks 0 and 3 share a starting place but set out 52.5 degrees
        // apart.
        double heading = 137.5 * crack;
        for (int bend = 0; bend < 4; bend++) {
            const Point to = from + polar(4 + 0.2 * crack, heading + 70 * (brush::scatter(crack, bend + 1) - 0.5));
            // A crack ends where its next piece would leave the glass.
            if (shine(to) == 0) return;
            canvas.line(foot + from + Point{1, 1}, foot + to + Point{1, 1}, Mint[4], 0.5);
            canvas.line(foot + from, foot + to, White);
            from = to;
        }
    }
    void shatter() {
        for (int shard = 0; shard < 40; shard++) {
            const Point off{random(-24, 24), random(-56, -2)};
            objEffect& piece = create_effect(x + off.x, y + off.y, sprGlassShard, random(0.2, 0.4));
            piece.hp = 4;
            // Away from the middle of the bell, so the shards fly outward.
            piece.move(random(2, 6), direction_to({0, -28}, off));
            piece.gravity = 0.16;
            piece.depth = -2e5;
        }
        destroy();
    }
    // Once her light has gone out, it opens more eyes than he had.
    void draw_what_is_left(Canvas& canvas, Point foot) const {
        constexpr int eyes_open = 270, apart = 26;
        constexpr Point eyes[] = {{-5, -12}, {4, -14}, {0, -7}};
        canvas.sprite(sprHisHusk, 0, foot.x, foot.y);
        // The eyes open one by one, when spent passes 270, 296 and 322.
        for (int eye = 0; eye < 3; eye++)
            if (spent > eyes_open + apart * eye)
                canvas.box(Box{-1, -1, 1, 1}.moved(foot.x + eyes[eye].x, foot.y + eyes[eye].y), Mint[1]);
    }
};
OBJECT(GlassBell, Instance).sprite(sprGlassBell).depth(-20);
