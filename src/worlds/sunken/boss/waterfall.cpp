// The platform ends where the sea does, and he goes over the edge with it.
#include "art/brush.h"
#include "art/fonts.h"
#include "art/palette.h"
#include "effects/blood.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "player/death.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "state/globals.h"
#include "state/room_entry.h"
#include "state/room_names.h"

// Drops a dead body down a waterfall shaft, past ledges and spikes, and then moves on to the next
// room. The body's script keeps the time, while its touch handlers make it bleed on spikes and
// raise the crash at the bottom. Falls draws the scene in layers: scrolling water, cliffs with a
// gap in them, then foam and drops. The ledges table ties picture to play, since painted rock,
// solid blocks and splashes are taken from it.
class objChuckerSwitch;
class objShake;
class objSolidBlock;
class objSpikes_water;
class objSpikes_water_1;
class objSpikesright_water;
class objTransition_2;

using brush::lumps;
using brush::scatter;

// Time alone ends the scene: the script leaves the room when its waits run out, whether or not
// crash() has happened. Weigh a change to the shaft's depth or to vsp_max against the 280.
class obj_deadwaterfall : public DroppedBody {
public:
    void created() override {
        DroppedBody::created();
        stop(snd_sandcontinue);
        act(go_over_the_edge());
    }
    void keys() override {
        if (key_pressed('1')) begin_anew();
    }
    void be_pierced() { bleed(place(), 30); }
    void crash() {
        create<objShake>(136, 456);
        play(snd_fallcrash);
        // With the switch gone there is nothing left to touch, so the shake and the noise come
        // once.
        destroy_all<objChuckerSwitch>();
    }

private:
    Script go_over_the_edge() {
        co_await after(1);
        tumble();
        co_await after(280);
        go_to(roomCheckPoint_3);
    }
};
OBJECT(obj_deadwaterfall, DroppedBody)
    .touches<objSpikes_water>(&obj_deadwaterfall::be_pierced)
    .touches<objSpikesright_water>(&obj_deadwaterfall::be_pierced)
    .touches<objChuckerSwitch>(&obj_deadwaterfall::crash);

namespace {

constexpr int falls_height = 544, pool = 478, falls_left = 32, falls_width = 240, lip = 30;
// water and rock run from light to dark, dawn from dark to light, so a higher tone darkens the
// first two and brightens the third.
constexpr Colour water[] = {0xf0fcfc, 0xb8e8ec, 0x7cc8d4, 0x4c9cb8, 0x2f7494},
                 rock[] = {0x6c9c94, 0x4a7478, 0x30525e, 0x1c3444, 0x142438},
                 dawn[] = {0x12506c, 0x2f7494, 0x6c88b0, 0xb890bc, 0xf4a0c4, 0xffd8d0};
constexpr Box ledges[] = {{156, 104, 204, 112}, {40, 196, 96, 204},   {168, 268, 226, 276},
                          {52, 330, 132, 338},  {196, 392, 256, 400}, {56, 456, 206, 464}};

// Slabs, each lit at its upper left.
Colour stone(int x, int y, double depth) {
    const int course = whole((y + 9 * lumps(x / 23.0, y / 40.0)) / 13),
              along = x + whole(30 * scatter(course, 1)) + y / 5;
    const double into = std::fmod(y + 9 * lumps(x / 23.0, y / 40.0) + 6.5, 13);
    // A slab is 24 wide and 13 high, with a tone of its own from scatter(). Joints add 0.4 and go
    // dark, the first two rows take off 0.25 for the lit edge, and the face darkens slowly, by 0.1
    // at into = 6.
    const double tone = depth + 0.3 * scatter(along / 24, course) +
                        (into > 11 || along % 24 == 0 ? 0.4
                         : into < 2                   ? -0.25
                                                      : into / 60);
    return brush::shade(rock, tone, x, y);
}

void ledge(Picture& picture, const Box& top) {
    const double half = (top.right - top.left) / 2;
    for (int y = whole(top.top); y < std::min(top.top + 44, pool + 6.0); y++)
        for (int x = whole(top.left) - 2; x < top.right + 2; x++) {
            const double down = y - top.top, aside = (x - top.middle().x) / half;
            // The width kept shrinks with depth to a ragged underside. With lumps() at 0.5, row 22
            // keeps 1.05 - 0.33 * 1.1, about 0.69 of the half width.
            if (std::abs(aside) > 1.05 - std::pow(down / 44, 1.6) * (0.6 + lumps(x / 5.0, top.top)) - (down < 2) * 0.08)
                continue;
            const bool moss = down < 2 + 4 * lumps(x / 4.0, top.top);
            picture.set(x, y,
                        !moss ? stone(x, y, 0.1 + 0.15 * aside + down / 70)
                              : Colour(down < 1   ? 0xb4e08c
                                       : down < 3 ? 0x6cb07c
                                                  : 0x3c7c70));
        }
}

// The last of the railway: a tunnel's mouth, and two rails that lead on regardless.
void end_of_the_line(Canvas& c) {
    c.box({0, 0, 300, 6}, rock[4]);
    for (double middle = 60; middle < 280; middle += 62)
        for (int y = 0; y < lip + 4; y++)
            for (int x = whole(middle) - 31; x < middle + 31; x++) {
                // Above lip this measures from an arch of radius 24; from lip down the height term
                // is 0, so the sides run straight. Positive means masonry.
                const double out = std::hypot(x + 0.5 - middle, std::max(0, lip - y)) - 24;
                if (out > 0)
                    c.point(x, y,
                            out < 3                                              ? rock[1]
                            : out < 4 || y % 5 == 0 || (x + y / 5 * 5) % 11 == 0 ? rock[3]
                                                                                 : rock[2]);
                else if (y < lip - 9)
                    c.point(x, y, rock[4]);
            }
    for (int i = 0; i < 9; i++) {
        // to is from's formula at i + 1, so the stretches meet end to end; change both together.
        const Point from{266 + 9.0 * i - 0.3 * i * i, 44 + 0.9 * i * i},
            to{266 + 9.0 * (i + 1) - 0.3 * (i + 1) * (i + 1), 44 + 0.9 * (i + 1) * (i + 1)};
        c.line(from + Point{2, -3}, from + Point{-5, 8}, Wood[3], 1, 3);
        c.line(from, to, Steel[2], 1, 2);
        c.line(from + Point{-3, 5}, to + Point{-3, 5}, Steel[3], 1, 2);
    }
    c.box({284, 26, 286, 50}, rock[3]);
    c.box({270, 14, 330, 27}, Cream);
    c.box({271, 15, 329, 26}, Ember[3]);
    c.text("MIND THE GAP", 300, 21, {.font = &fontButtons, .colour = Cream, .across = 0.5, .down = 0.5});
}

}

// Repeats downward.
SPRITE(sprFallingWater, {.width = falls_width, .height = 128}, [](Picture& picture, int) {
    for (int x = 0; x < picture.width; x++) {
        // begins depends on x alone and the shading wraps at 128, the picture's height, so stacked
        // copies show no seam.
        const double rope = lumps(x / 13.0, 0), begins = 128 * lumps(x / 5.0, 7) + 14 * scatter(x, 2);
        for (int y = 0; y < picture.height; y++)
            picture.at(x, y) =
                brush::shade(water, 0.7 * rope + 0.42 * (1 - std::fmod(y + 3 * begins, 128) / 128) - 0.08, x, y);
    }
});

SPRITE(sprFallsCliffs, {.width = 352, .height = falls_height}, [](Picture& picture, int) {
    for (int y = 0; y < falls_height; y++) {
        const int course = y / 13;  // the cliffs break off slab by slab
        // The gap must stay within the falling water, which spans x 32 to 272. With lumps() and
        // scatter() between 0 and 1, left is at least 33 and right at most 267.
        const double left = 36 + 26 * lumps(0, course / 3.5) + 9 * scatter(course, 4) - y % 13 / 4,
                     right = 236 + 22 * lumps(3, course / 4.0) + 9 * scatter(course, 5) + y % 13 / 4,
                     edge = 274 + 24 * lumps(8, course / 2.5) + 8 * scatter(course, 6) - y % 13 / 3;
        for (int x = 0; x < picture.width; x++) {
            Colour& pixel = picture.at(x, y);
            // The order of these tests matters. The pool spans the full width, so it comes first;
            // edge comes before right because whatever lies beyond edge is also beyond right, and
            // the sky would turn to stone. Between left and right nothing is set, which leaves the
            // gap.
            if (y >= pool) {
                // Added for water but taken away for dawn, whose ramp runs the other way, so both
                // come out lighter.
                const double glint = scatter((x + 7 * y) / 17, y) > 0.86 ? -0.25 : 0;
                const bool mirrors_the_sky = x > 262 + 60 * scatter(y, 3) - (y - pool) / 2;
                pixel = mirrors_the_sky ? brush::shade(dawn, 1 - (y - pool) / 120.0 - glint, x, y)
                                        : brush::shade(water, 0.3 + (y - pool) / 70.0 + glint, x, y);
            } else if (x < left) {
                pixel = stone(x, y, 0.2 + (left - x) / 130);
            } else if (x > edge) {
                const bool hills = y > 440 + 22 * lumps(x / 24.0, 2), cloud = lumps(x / 46.0, y / 9.0, 5) > 0.7;
                pixel = hills ? Colour(0xd878a8) : brush::shade(dawn, y / 450.0 + 0.14 * cloud, x, y);
            } else if (x > right) {
                pixel = x > edge - 2 ? mix(rock[1], dawn[4], y / 700.0) : stone(x, y, 0.35);
            }
        }
    }
    for (const Box& top : ledges) ledge(picture, top);
    Canvas c(picture);
    end_of_the_line(c);
});

SPRITE(sprFallsFoam, {.width = 290, .height = 60, .frames = 3}, [](Picture& picture, int frame) {
    std::vector<brush::Puff> puffs;
    for (int row = 0; row < 2; row++)
        for (double x = 22 - 8 * row; x < 270; x += 13) {
            // 2.1 is nearly a third of a full turn in radians, so three frames bring boil back
            // almost to its start.
            const double boil = std::sin(x * 1.7 + frame * 2.1), sides = std::min(1.0, std::abs(x - 116) / 90);
            puffs.push_back({{x, row ? 41 + 3 * std::sin(x) : 34 - 10 * sides - 2 * boil},
                             row ? 8 + 2 * boil : 11 + 6 * sides + 2 * boil});
        }
    brush::heap(picture, puffs, {.shades = std::span(water).first(3), .flat = 0.7, .grain = 4.0 + frame});
});

class Falls : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        // Begins up to a tile above the room, so the top is never bare. At age 26 the offset wraps
        // from 125 to 2, a jump of one whole tile that doesn't show.
        for (int top = age * 5 % 128 - 128; top < pool; top += 128) canvas.sprite(sprFallingWater, 0, falls_left, top);
        canvas.sprite(sprFallsCliffs, 0, 0, 0);
        canvas.sprite(sprFallsFoam, age / 6, 12, pool - 30);
        // Drops keep no state: index and age give the place. A flight lasts 30 steps, peaks at
        // time 0.4 with 60 * 0.4 * 0.4 = 9.6 pixels, is level again at 0.8 and ends 12 below the
        // ledge's top.
        for (int drop = 0; drop < 60; drop++) {
            const Box& from = ledges[drop % std::size(ledges)];
            const double time = std::fmod(drop * 0.37 + age / 30.0, 1), side = 2 * scatter(drop, 1) - 1;
            const Point at{from.middle().x + side * ((from.right - from.left) / 2 + 12 * time),
                           from.top - 60 * time * (0.8 - time)};
            canvas.box({at.x, at.y, at.x + 2, at.y + 2}, White);
        }
    }

private:
    int age = 0;
};
OBJECT(Falls, Instance).no_sprite().depth(900);

ROOM(roomWater_waterfall, Nowhere) {
    plan.size(352, falls_height).entry([] {
        loop(snd_windblow);
        stop(snd_underwatertrack);
        global.world4locationdisplay = true;
        global.underwatertrack = false;
        view.follows = &info<obj_deadwaterfall>;
        view.border_y = 110;
    });
    // Scales count in blocks of 16 pixels: the first ledge, 156 to 204, becomes 48 / 16 = 3 wide,
    // and 0.5 gives its 8 rows.
    for (const Box& top : ledges)
        plan.place<objSolidBlock>(top.left, top.top).stretched((top.right - top.left) / 16, 0.5);
    for (double x : {82, 97, 112, 164, 179}) plan.place<objSpikes_water>(x, 448);
    for (double x : {67, 194}) plan.place<objSpikes_water_1>(x, 448);  // nobody falls that far to the side

    // These spikes sit 8 above their ledge's top, such as 188 over 196, but don't read the table:
    // move a ledge and they must be moved by hand.
    plan.place<Falls>(0, 0)
        .place<objTransition_2>(0, 0)
        .place<objSpikes_water>(60, 188)
        .place<objSpikes_water>(208, 260)
        .place<objSpikes_water>(128, 322)
        .place<objChuckerSwitch>(120, 452)
        .stretched(3, 1)
        .place<obj_deadwaterfall>(236, 36, [](obj_deadwaterfall& he) { he.vsp_max = 3; });  // the water carries him
}
