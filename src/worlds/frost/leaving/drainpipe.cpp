// At the foot of the palace the police have closed the road. They have thought of everything but the drainpipe.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"
#include "worlds/frost/palace.h"
#include "worlds/frost/scenery.h"

class objTransition_1;
class obj_falldown2;
class obj_icepolice_intro;
class obj_icesheriff_intro;
class objdestroysnowball;
class objroadclosed;

namespace {

// The plumber was paid by the yard.
constexpr Point bends[] = {{330, -20}, {330, 108}, {300, 108}, {300, 14}, {152, 14}, {152, 116}, {184, 116},
                           {184, 40},  {208, 40},  {208, 84},  {230, 84}, {230, 40}, {260, 40},  {260, 56}};
// He goes into the pipe, should be at its last bend, and is out of it. pace() is derived from the
// first two.
constexpr int enters = 30, sticks = 345, pops = 428;  // frames

const WorldLook under_the_clouds = frost_under({0x0c1030, 0x141c44, 0x24386c, 0x3c5c94});

void paint_wall(Picture& picture) {
    constexpr Colour stone[] = {0x4c6ca4, 0x3c5890, 0x304878, 0x243464, 0x182450};
    for (int y = 0; y < 180; y++) {
        const int course = y / 14;
        // The wall leans: each course of 14 rows begins 2 pixels further left, from 126 at the top
        // to 102 in the last one.
        for (int x = 126 - course * 2; x < picture.width; x++) {
            // Each course is shifted by 19 pixels, so the joints of the 34 pixel blocks don't
            // stand above one another.
            const int along = x + course * 19, block = along / 34;
            const bool seam = y % 14 == 13 || along % 34 == 0, bevel = y % 14 == 0 || x < 128 - course * 2;
            // Darkness grows with the distance from a point low on the wall, and each block adds a
            // shade of its own. Seams then darken and upper edges lighten; the clamp below keeps
            // the sum within the ramp.
            const double dark = distance(Point(x, y), {250, 170}) / 330 + 0.07 * among(4, block, course, 1);
            picture.set(x, y, brush::shade(stone, std::clamp(dark + 0.35 * seam - 0.25 * bevel, 0.0, 1.0), x, y));
        }
    }
}

void draw_pipe(Figure& f) {
    const std::vector<Point> line(std::begin(bends), std::end(bends));
    // The shadow, 3 to the right and 4 down, has to be drawn before the copper that lies over it.
    f.group({.at = {3, 4}}, [&] { f.limb(line, 5.5, Colour(0x141c44)); });
    f.limb(line, 5.5, copper);
    for (std::size_t i = 1; i < line.size(); i++) {
        const Point from = line[i - 1], to = line[i];
        // This works because each leg of the pipe is exactly level or exactly upright. Level legs
        // carry snow and icicles, measured from their left end since they run both ways. Upright
        // ones over 40 pixels get two straps: the leg from 116 up to 40 has them at about 95 and
        // 61, and the last leg, of 16, has none.
        if (from.y == to.y) {
            const double left = std::min(from.x, to.x), wide = std::abs(to.x - from.x);
            draw_snow_cap(f, {left + 7, to.y - 5}, {left + wide - 7, to.y - 5}, 1.5);
            draw_icicles(f, {left + 4, to.y + 5}, wide - 8, 9, whole(left));
        } else if (std::abs(to.y - from.y) > 40) {
            for (double share : {0.28, 0.72}) f.block({to.x, from.y + share * (to.y - from.y)}, {7, 2}, far(Steel), 9);
        }
    }
    f.form({{254, 48, cusp}, {266, 48, cusp}, {269, 58}, {277, 68, cusp}, {243, 68, cusp}, {251, 58}}, copper);
    f.limb({243, 68}, {277, 68}, 1.8, copper);
}

}

SPRITE(sprFootOfThePalace, brush::whole_view(), [](Picture& picture, int) {
    Picture view = draw_sky(under_the_clouds);
    Scenery far_off(view);
    draw_range(far_off, {{84, 44}, {20, 66}}, {0x2c4478, 0x2c4478, 0x4c6ca4, 0x203464, White});
    // The far row comes first, and the nearer one, larger and darker, is laid over it. In a tree
    // the lowest tier is the widest: at a height of 52 it reaches 15.6 pixels to each side, the
    // top one 6.2.
    for (auto [foot, tall, colour] : {std::array{150, 30, 0x203464}, {176, 52, 0x182850}})
        for (int x = 0; x < 130; x += tall / 3)
            for (int tier = 0; tier < 4; tier++) {
                const double hem = foot + among(tall / 3, x, foot, 2) - tier * tall * 0.22,
                             half = tall * 0.06 * (5 - tier);
                far_off.flat({{x + 0.0, hem - tall * 0.4}, {x + half, hem}, {x - half, hem}}, Colour(colour));
                far_off.box(0, foot, 130, 40, Colour(colour));
            }
    // The trees run on to x = 129, past the wall's edge, so the wall must be painted after them.
    paint_wall(view);
    picture = brush::with_margin(view);
});
SPRITE(sprDrainpipe, brush::whole_view(), [](Figure& f, int) {
    f.group({.at = {8, 8}}, [&] { draw_pipe(f); });
    f.outline(Colour{});
});
// It has his ears. The more he is stuck, the larger the frame.
SPRITE(sprBulge, {.width = 40, .height = 46, .origin = {20, 26}, .frames = 5}, [](Figure& f, int frame) {
    f.group({.at = {20, 26}, .scale = 1 + frame * 0.14}, [&] {
        for (int side : {-1, 1}) f.limb({side * 5.0, -7}, {side * 8.0, -14}, {3.2, 1}, copper);
        f.ball({0, 0}, {11, 10.5}, copper);
    });
    f.outline(copper[4]);
});

// Sends a bulge down the pipe. It waits above the view until `enters`, is moved from bend to bend,
// and at the last one shakes and swells until `pops`, when it is no longer drawn.
class Drainpipe : public Instance {
public:
    int time = 0;
    Point bulge = bends[0];
    std::size_t bend = 1;  // the next one

    void step() override {
        if (++time < enters) return;
        // Past the last bend there is no next point to read, so this test must come before
        // bends[bend]. What remains is the straining: springs at frames 360, 378, 396 and 414,
        // with the pitch rising from about 0.77 to 1.37.
        if (bend == std::size(bends)) {
            if (time > sticks && time < pops && time % 18 == 0)
                play(snd_spring, {.gain = 0.4, .pitch = 0.6 + (time - sticks) / 90.0});
            return;
        }
        // Only one coordinate differs on any leg, so moving both by the same pace keeps the speed
        // even. The comparison below needs the bulge to land exactly on the bend.
        bulge = {approach(bulge.x, bends[bend].x, pace()), approach(bulge.y, bends[bend].y, pace())};
        if (bulge != bends[bend]) return;
        // The knocks grow louder and deeper on the way down: gain 0.35 and pitch 1.55 at the first
        // bend, 0.95 and 0.95 at the last.
        play(bend % 2 ? snd_boxhit1 : snd_boxhit2, {.gain = 0.3 + 0.05 * bend, .pitch = 1.6 - 0.05 * bend});
        ++bend;
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        if (time >= pops) return;
        // Because of the return above, strain stays under 1 and the frame under 5, the number of
        // frames sprBulge has.
        const double strain = std::max(0.0, double(time - sticks) / (pops - sticks));
        canvas.sprite(sprBulge, 5 * strain, bulge.x + 2 * strain * wave(time, 4), bulge.y);
    }

private:
    // The pipe is 790 pixels long and there are 315 frames for it, so about 2.5 pixels a frame.
    // What is left of a step at a bend is not carried over, so he arrives a few frames after
    // `sticks`. New bends change the speed and not the timing.
    static double pace() {
        double length = 0;
        for (std::size_t i = 1; i < std::size(bends); i++) length += distance(bends[i - 1], bends[i]);
        return length / (sticks - enters);
    }
};
OBJECT(Drainpipe, Instance).sprite(sprDrainpipe).depth(220);

// The patrol car: a bamboo steamer on runners, with the heating on.
SPRITE(sprPatrolSteamer, standing(104, 84, 6), [](Figure& f, int pose) {
    constexpr Ramp bamboo{0xe0c088, 0xb89460, 0x886848, 0x584038};
    for (int puff = 0; puff < 3; puff++) {
        // The divisor must match the six poses: after the last one each puff has reached the age
        // at which the next began, and the loop shows no jump.
        const double age = puff + pose / 6.0;
        f.ball({24 - 5 * age, 30 - 9 * age}, 2.5 + 2.4 * wave(age, 6), frosted(old_snow, 0.2 + age / 5));
    }
    for (double x : {28, 68}) f.limb({x, 72}, {x - 2, 82}, 1.5, far(Steel));
    f.strand({{8, 82}, {50, 82}, {86, 82}, {97, 77}, {95, 69}}, 1.7, Steel);
    for (double y : {65, 48}) {
        f.part([&] { f.block({48, y}, {35, 9}, y > 60 ? Ramp{Sea[3], Sea[3], Sea[4], Sea[4]} : bamboo, 8); });
        f.limb({13, y - 8}, {83, y - 8}, 1.6, bamboo);
    }
    for (int x = 0; x < 16; x++) f.dot({16.0 + 4 * x, 63.0 + x % 2 * 3}, Bone[1], 4, 3);
    for (double x : {22, 42, 62})
        f.dot({x - 1, 43}, bamboo[4], 15, 11).dot({x, 44}, Gold[1], 13, 9).dot({x, 50}, Gold[2], 13, 3);
    f.part([&] {
        f.ball({48, 39}, {35, 12}, bamboo, 0);
        for (double x = 10; x < 84; x += 7) f.fold({{x, 39}, {x + 4, 33}, {x + 9, 27}}, 1);
    });
    draw_snow_cap(f, {58, 28}, {76, 33}, 1.5);
    f.block({48, 27}, {7, 2}, Steel, 9).block({48, 20}, {5, 6}, Sea, 3).dot({44.0 + pose * 1.2, 17}, White, 2, 6);
    f.ball({84, 64}, {2, 3}, Cream).outline(Colour{});
});
MOVES(sprPatrolSteamer, {.poses = 6, .pace = 7});

class BlueLamp : public Instance {
public:
    int time = 0;
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        // The beam's far end swings 130 pixels to either side. In mid-swing it has no length and
        // the halo is brightest, as if the lamp faced us.
        const double swing = wave(time, 84);
        for (double half : {10, 20})
            canvas.triangle(place(), {x + 130 * swing, y - half}, {x + 130 * swing, y + half}, Sea[2], 0.13);
        for (double radius : {9, 14}) canvas.circle(place(), radius, Sea[1], 0.25 * (1 - std::abs(swing)));
    }
};
OBJECT(BlueLamp, Instance).no_sprite().depth(150);

KIND(FootOfThePalace, Instance, sprFootOfThePalace, {}).depth(1000);
SPECKS(SnowOnTheRoad, {.colour = white, .shape = Drifting::flake, .count = 40, .speed = {-0.1, 0.35}});
static const Land Road = frost_land("the closed road", under_the_clouds).behind<FootOfThePalace, SnowOnTheRoad>();

ROOM(roomLevel_FBWB_end, Road) {
    plan.map(R"(
######################
######################
######################
)");
    hang(plan, sprPatrolSteamer, 4.5, 11);
    hang(plan, sprSnowLantern, 20.8, 11, 2);
    hang(plan, sprSnowman, 10.5, 11, 0);

    plan.place<BlueLamp>(68, 112)
        .place<Drainpipe>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<objroadclosed>(260, 168)
        .place<obj_icepolice_intro>(285, 168)
        .place<obj_icesheriff_intro>(238, 168)
        .place<objdestroysnowball>(260, 174)
        .place<obj_falldown2>(260, -64);
}
