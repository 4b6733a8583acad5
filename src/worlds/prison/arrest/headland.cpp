// The island again. The crash has shaken the blossom off his tree; his bed is as he left it, and he almost gets there.
#include "art/figure.h"
#include "art/meadow_kit.h"
#include "art/sky.h"
#include "levels/land.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/clouds/song/god_head.h"

using namespace brush;
using namespace meadow;

// Paints the headland and lets night come over it. Two gauges run the light: evening(), taken from
// how far the view has travelled and then from the moon's height, and nightfall(), the opacity of
// objSky_pass. The drawing classes read them afresh every frame and hold no state apart from the
// age that moves the birds, so the light follows him and the moon at whatever pace they go.
// Scenery is painted by daylight, recoloured for dusk and night as frames of a sprite, and blended
// by draw_by_the_hour(). LastSunset::sun() also tells the water where to glitter.
class objhungovershock;
class objhungovershock2;
class objhungovershock3;
class objhungovershock4;
class objhungovershock5;
class objLevel;
class objMoon_pass;
class objPlayerSpawnPoint;
class objSky_pass;
class objSolidBlock;
class objTransition_2;

namespace {
// last_view is where the view's left edge stands at the end of the walk: evening() and the front
// grass both measure back from it. The set ends at 400 + 736 = 1136, past the view's last right
// edge at 757 + 352 = 1109.
constexpr int horizon = 132, path = 176, set_left = 400, set_width = 736, last_view = 757;
constexpr Colour night[] = {0x04040e, 0x0c1028, 0x182448, 0x304c78, 0xa8c4e4};
// The last name is the count, used as array size and as the step from pose to pose; a new light
// goes before it.
enum Light { at_dusk, at_night, lights };

// 0 to 1, as the stars come out.
double nightfall() {
    const Instance* sky = first(info<objSky_pass>);
    return sky ? sky->opacity : 0;
}

// 0 to 1: the first half of the evening passes while he walks, the second while the moon comes up.
double evening(const Canvas& canvas) {
    // The walk gives 0.6 and the moon 0.4. With the view at 487 the first part is 0, at 622 it is
    // 0.3 and at 757 the whole 0.6; the moon adds nothing at -36 and all its share at 74. As long
    // as there is no moon, evening stops at 0.6.
    const Instance* moon = first(info<objMoon_pass>);
    const double walked = std::clamp(1 - (last_view - canvas.left) / 270, 0.0, 1.0);
    return 0.6 * walked + (moon ? 0.4 * std::clamp((moon->y + 36) / 110, 0.0, 1.0) : 0);
}

void draw_by_the_hour(Canvas& canvas, const Sprite& picture, Point at, int pose = 0) {
    // Evening alone brings the night picture to 0.7 at most; the rest waits for the sky. Dusk is
    // drawn solid below and night faded in above, since two half-clear pictures would let the
    // background through.
    const double late = std::max(nightfall(), 0.7 * evening(canvas));
    if (late < 1) canvas.sprite(picture, pose * lights + at_dusk, at.x, at.y);
    if (late > 0) canvas.sprite(picture, pose * lights + at_night, at.x, at.y, {.opacity = late});
}

Picture in_the_light(const Picture& by_day, int light) {
    return light == at_night ? in_other_light(by_day, night, 0.08) : in_other_light(by_day, dusk, 0.22);
}

// ---- The meadow; x is counted from the left of the set

double brow(double x) { return 160 + 4 * std::sin(x / 57 + 1.2) - 12 * std::exp(-std::pow((x - 740) / 90, 2)); }

void lawn(Picture& p) {
    for (int x = 0; x < p.width; x++)
        for (int y = whole(brow(x) - 2.6 * scatter(x, 15)); y < p.height; y++) {
            const double gloom = (y - brow(x)) / 78 + 0.22 * lumps(x / 50.0, y / 6.0, 11);
            const double trodden = std::abs(y - path) < 1.5 + 3 * lumps(x / 9.0, y / 2.0, 3) ? 0.2 : 0;
            // y / 3 keeps the grain for three rows and x % 3 shifts it from column to column,
            // which makes upright blades out of noise.
            p.at(x, y) = shade(grass, gloom - trodden + 0.16 * (scatter(x, y / 3 + x % 3) - 0.4), x, y);
        }
    Canvas c(p);
    for (int i = 0; i < 1500; i++) {  // the blossom lies in drifts
        // The square root crowds the petals to the right, where the tree stands: about half of
        // them land beyond 0.71 of the width. The power of 1.6 crowds them toward the brow, and
        // those nearer to us are bigger.
        const double x = whole(p.width * std::sqrt(scatter(i, 17))), near = std::pow(scatter(i, 18), 1.6);
        const double y = whole(brow(x) + 2 + 52 * near);
        if (lumps(x / 30, y / 5, 19) > 0.5)
            c.box({x, y, x + 1 + (near > 0.2), y + 1 + (near > 0.6)}, blossom[i % 3 + (near > 0.5)]);
    }
}

// What came down with him: heaven's head and furniture, stuck in the grass.
void wreckage(Picture& p) {
    constexpr Ramp marble{0xffffff, 0xe4e4f0, 0xb0b4d4, 0x7c84b4};
    constexpr Colour wool[] = {0xffffff, 0xeef2fc, 0xc8d4f0, 0x9ca8d8};
    heap(p, {{{300, 163}, 8}, {{312, 166}, 6}, {{290, 167}, 5}, {{408, 165}, 5}, {{415, 167}, 4}},
         {.shades = wool, .grain = 3});
    // A sheet of its own: further down, everything under the turf line is wiped from it, outline
    // and all, and on p that would take the lawn as well.
    Picture things(p.width, p.height);
    Canvas(things).sprite(sprGodHead_dead, 1, 146, 190);
    Figure f(things);
    f.group({.at = {286, 172}, .tilt = -12}, [&] {
        f.form({{-9, 2, cusp}, {-8, -48, cusp}, {8, -48, cusp}, {9, 2, cusp}}, marble, {.puff = 0.8});
        for (double flute : {-4, 0, 4}) f.stroke({{flute, -2}, {flute, -46}}, marble[3]);
        f.block({0, -51}, {12, 3}, marble).ball({-11, -48}, 3.4, marble).ball({11, -48}, 3.4, marble);
    });
    f.group({.at = {328, 160}, .tilt = -24}, [&] {  // a halo
        for (double turn = 0; turn < 360; turn += 15) {
            const Point from = polar(1, turn), to = polar(1, turn + 15);
            f.limb({from.x * 9, from.y * 18}, {to.x * 9, to.y * 18}, 1.8, {White, Gold[1], Gold[1], Gold[2]});
        }
    });
    f.group({.at = {446, 166}, .tilt = 24}, [&] {
        f.block({0, -2}, {7, 4}, marble, 4).stroke({{-4, -3}, {4, -3}}, marble[3]);
    });
    f.outline({});
    for (int x = 0; x < p.width; x++)  // all of it is sunk into the turf
        for (int y = whole((x < 230 ? path - 1 : 166) + 3 * scatter(x, 8)); y < p.height; y++) things.at(x, y) = {};
    Canvas(p).picture(things, 0, 0);
}

void headland(Picture& p) {
    lawn(p);
    wreckage(p);
    Picture tree(200, 180), stone(160, 164);
    bare_tree(tree, {140, 170});
    bed(stone);
    Canvas(p).picture(tree, 556, 0);
    Figure(stone).outline(bark[3]);
    Canvas(p).picture(stone, 782, 14, {.xscale = -1});
}

void tall_grass(Picture& p, int pose) {
    auto wind = [pose](double x) { return 2 * wave(pose, 4, x / 88); };
    const double foot = p.height;
    for (Point at : {Point{22, 52}, {40, 40}, {318, 44}, {336, 58}})
        lupin(p, {at.x, foot}, at.y, wind(at.x) - 3, at.y > 50 ? Lilac : Pink);
    for (Point at : {Point{66, 28}, {120, 20}, {282, 26}}) daisy(p, {at.x, foot}, at.y, wind(at.x) - 2);
    for (int i = 0; i < 300; i++) {
        const double x = 352 * scatter(i, 40),
                     high = (12 + std::pow(std::abs(x - 176) / 40, 2)) * (0.5 + scatter(i, 41));
        // Each blade is drawn three times, a view's width apart, so one that leans over an edge
        // comes in at the other and copies of this picture join up.
        for (double seam : {-352, 0, 352})
            blade(p, {x + seam, foot}, high, 12 * (scatter(i, 42) - 0.6) + wind(x), grass[6 + i / 120 % 2]);
    }
}

// ---- Far away

bool is_cloud(int x, int y) {
    return lumps(x / 70.0 + y / 30.0, y / 9.0, 2) + 0.25 * lumps(x / 11.0, y / 3.0, 3) - std::abs(y - 62) / 240.0 >
           0.76;
}

// The light lies on the water, from the horizon toward us.
void glitter(Canvas& canvas, double x, Colour colour, double strength) {
    const int time = static_cast<int>(game::frames_played() / 10 % 1000);
    for (int row = 0; row < 32; row++)
        for (int i = 0; i < 2; i++) {
            // Dividing by 4 holds a glint for four ticks of ten frames, and the row in the sum
            // makes them change in turn and not all at once.
            const int seed = (time + row * 3 + i * 2) / 4;
            const double middle = whole(x + (scatter(row * 2 + i, seed) - 0.5) * (20 + 1.6 * row));
            const double half = whole(1 + (6 - row / 8.0) * scatter(row + 70 * i, seed + 1));
            canvas.box({middle - half, horizon + row + 0.0, middle + half, horizon + row + 1.0}, colour,
                       strength * (1 - row / 44.0));
        }
}
}

enum Hour { golden, afterglow, hours };

SPRITE(sprLastSunset, {.width = 352, .height = horizon + 16, .origin = {0, 8}, .frames = hours},
       [](Picture& p, int hour) {
           constexpr Colour air[hours][9] = {
               {0x2b2a5e, 0x3e3474, 0x54418a, 0x784c94, 0x9b5a9c, 0xc47094, 0xe08a8a, 0xf6b088, 0xffd8a0},
               {0x0a0c28, 0x10143a, 0x1a1c50, 0x2c2664, 0x482c70, 0x742f70, 0xa83c64, 0xd85a58, 0xf89060}};
           for (int y = 0; y < p.height; y++)
               for (int x = 0; x < p.width; x++) {
                   const double glow = std::exp(-std::pow((x - 130) / 120.0, 2)), low = y / (horizon + 8.0);
                   // A cloud is brightest where clear sky lies 2 rows below it, weaker where it
                   // lies 4 below, and farther in it goes darker; the tests must stay in that
                   // order. The glow above is centred on 130, where LastSunset::sun() puts the sun
                   // across the view.
                   const double lit_from_below = !is_cloud(x, y)       ? 0
                                                 : !is_cloud(x, y + 2) ? 0.3
                                                 : !is_cloud(x, y + 4) ? 0.12
                                                                       : -0.1;
                   const double height = hour == afterglow ? low * low : low;
                   p.at(x, y) = shade(air[hour], height * (0.66 + 0.36 * glow) + lit_from_below, x, y);
               }
           for (int star = 0; star < 70 && hour == afterglow; star++) {
               const int x = whole(351 * scatter(star, 51)), y = whole(90 * std::pow(scatter(star, 52), 1.5));
               if (!is_cloud(x, y)) p.at(x, y) = star % 5 ? Lilac[1] : Cream;
           }
       });

SPRITE(sprEveningSound, {.width = 450, .height = 72, .origin = {0, 32}, .frames = lights}, [](Picture& p, int light) {
    constexpr Colour water[lights][5] = {{0xe89c94, 0xb06c98, 0x7c5494, 0x584480, 0x3c3468},
                                         {0x3c3c7c, 0x282c64, 0x1c2250, 0x141a40, 0x101434}};
    constexpr Colour rock[lights][3] = {{0xa86c98, 0x805490, 0x644880}, {0x302c64, 0x201e4c, 0x18183c}};
    for (int y = 32; y < p.height; y++)
        for (int x = 0; x < p.width; x++)
            p.at(x, y) = shade(water[light], (y - 32) / 36.0 + (lumps(x / (y / 4.0), y, 2) > 0.7 ? -0.15 : 0.1), x, y);
    cape(p, 30, 84, 28, 33, rock[light]);
    cape(p, 108, 40, 11, 33, rock[light]);
    cape(p, 420, 50, 14, 36, rock[light]);
    for (int i = 0; i < 14; i++) p.at(whole(40 + 90 * scatter(i, 1)), whole(28 + 4 * scatter(i, 2))) = Gold[1 + i % 2];
});

SPRITE(sprFarLaunch, {.width = 26, .height = 14, .origin = {13, 13}, .frames = 2}, [](Figure& f, int frame) {
    f.flat({{0, 8}, {25, 9}, {23, 13}, {4, 13}}, 0x0c0a24).dot({8, 4}, Steel[4], 10, 5).ball({20, 6}, 2.5, Steel[3]);
    f.dot({9, 6}, Gold[1], 2, 1).dot({13, 6}, Gold[1], 2, 1).dot({11, 2}, frame ? Sea[1] : Blood[2], 2, 2).outline({});
});

SPRITE(sprHeadlandByDay, {.width = set_width, .height = 232}, [](Picture& p, int) { headland(p); });
SPRITE(sprHeadland, {.width = set_width, .height = 232, .frames = lights},
       [](Picture& p, int light) { p = in_the_light(sprHeadlandByDay.frame(0), light); });
SPRITE(sprHeadlandGrass, {.width = 352, .height = 64, .frames = 4 * lights}, [](Picture& p, int frame) {
    // The reverse of the frame number in draw_by_the_hour(): frame 5 is pose 2 by night.
    tall_grass(p, frame / lights);
    p = in_the_light(p, frame % lights);
});

// The sun goes down with every step he takes.
class LastSunset : public Instance {
public:
    static Point sun(const Canvas& canvas) {
        // From row 112 the sun sinks up to 68 rows. At about 0.52 its disc of 15 is wholly below
        // the horizon at 132 and hidden by the water, which is drawn at a smaller depth; so it is
        // down before the walk ends at 0.6.
        return Point(canvas.left + 130, whole(horizon - 20 + 68 * evening(canvas)));
    }
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        if (nightfall() == 1) return;
        const double late = evening(canvas);
        canvas.sprite(sprLastSunset, golden, canvas.left, 0);
        canvas.sprite(sprLastSunset, afterglow, canvas.left, 0, {.opacity = late});
        const Colour light = mix(Cream, Ember[1], std::min(1.0, 1.5 * late));
        canvas.circle(sun(canvas), 19, light, 0.25);
        canvas.circle(sun(canvas), 15, light);
        for (int bird = 0; bird < 8; bird++) draw_bird(canvas, bird);
    }

private:
    int age = 0;

    // They know the way home, all but the last.
    void draw_bird(Canvas& canvas, int bird) const {
        const bool last = bird == 7;
        // Whole-number division: birds 0 to 6 get ranks 0, 1, 1, 2, 2, 3, 3, and odd ones go to
        // one side, even ones to the other, which makes the V.
        const double rank = (bird + 1) / 2, side = bird % 2 ? 1 : -1;
        const Point lead{canvas.left + 380 - age * 0.32, 44 + 4 * wave(age, 400)};
        const Point at = lead + (last ? Point{96, 14 + 5 * wave(age, 70)} : Point{11 * rank, 5 * rank * side});
        const double wing = std::round(2 * wave(age + 9 * bird, last ? 18 : 44));
        for (double tip : {-4, 4}) canvas.line(at, at + Point{tip, -1 - wing}, 0x241c48);
    }
};
OBJECT(LastSunset, Instance).no_sprite().depth(1000);

// The moon sets in it, and while he sleeps a launch crosses it.
class EveningSound : public Instance {
public:
    void draw(Canvas& canvas) override {
        // The sea slides back at a quarter of the view's pace. The picture is 450 wide, 98 more
        // than the view; at 757 the shift is 89, so it still reaches the right edge.
        draw_by_the_hour(canvas, sprEveningSound, {canvas.left - whole((canvas.left - set_left) / 4), horizon});
        if (nightfall() < 1) glitter(canvas, LastSunset::sun(canvas).x, 0xffe0b0, 1 - evening(canvas));
        const Instance* moon = first(info<objMoon_pass>);
        if (!moon) return;
        glitter(canvas, moon->x, Cream, std::clamp(std::min(moon->y / 90, (horizon + 22 - moon->y) / 30), 0.0, 1.0));
        // The moon steers the launch. At moon row 50 it is at 1130, outside the view's right edge
        // at 1109, and each row the moon sinks carries it 3.2 to the left.
        const Point launch{1130 - (moon->y - 50) * 3.2, horizon + 15};
        const int flash = static_cast<int>(game::frames_played() / 20 % 2);
        canvas.circle(launch - Point{1, 10}, 6, flash ? Sea[2] : Blood[2], 0.3);
        canvas.sprite(sprFarLaunch, flash, launch.x, launch.y);
    }
};
OBJECT(EveningSound, Instance).no_sprite().depth(140);

class Headland : public Instance {
public:
    void draw(Canvas& canvas) override { draw_by_the_hour(canvas, sprHeadland, {set_left, 0}); }
};
OBJECT(Headland, Instance).no_sprite().depth(120);

class HeadlandGrass : public Instance {
public:
    void draw(Canvas& canvas) override {
        const int pose = static_cast<int>(game::frames_played() / 14 % 4);
        // The nearest grass goes past at 1.3 times the pace of the ground. At 757 it lies exactly
        // on the view; at 487 it is 351 to the right and the copy at -352 fills in. Much farther
        // back a gap would open at the left, so a longer walk needs another copy.
        const double passed = whole((last_view - canvas.left) * 0.3);
        for (double copy : {-352, 0, 352})
            draw_by_the_hour(canvas, sprHeadlandGrass, {last_view + passed + copy, 166}, pose);
    }
};
OBJECT(HeadlandGrass, Instance).no_sprite().depth(-100);

SPECKS(LastPetals, {.colour = 0xf8b0d0, .shape = Drifting::flake, .count = 12, .speed = {-0.4, 0.14}}).depth(110);

ROOM(roomTakeIn2, Nowhere) {
    // Blocks are stretched in units of 16: 74 make the 1184 of the floor, 3 the 48 from the path
    // to the bottom, and 11 the 176 of the wall at 592 that keeps him from going back. Widen the
    // room and the floor has to grow with it.
    plan.size(1184, 224)
        .entry([] {
            // A sky left over with its opacity up would make nightfall() report night from the
            // start, so any old one goes first.
            put_away<objSky_pass>();
            global.hungover = true;
            loop(snd_windblow);
            global.world6locationdisplay = true;
        })
        .place<LastSunset>(0, 0)
        .place<objSky_pass>(0, 0)
        .place<EveningSound>(0, 0)
        .place<Headland>(0, 0)
        .place<LastPetals>(0, 0)
        .place<HeadlandGrass>(0, 0)
        .place<objSolidBlock>(0, path)
        .stretched(74, 3)
        .place<objSolidBlock>(592, 0)
        .stretched(1, 11)
        .place<objhungovershock>(730, 168)
        .place<objhungovershock2>(795, 168)
        .place<objhungovershock3>(860, 168)
        .place<objhungovershock4>(937, 168)
        .place<objhungovershock5>(760, horizon + 8)
        .stretched(16, 1)
        .place<objPlayerSpawnPoint>(660, path)
        .place<objLevel>(0, 0)
        .place<objTransition_2>(0, 0);
}
