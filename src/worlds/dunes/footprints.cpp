// The end of the second world, from above: footprints, and where they stop.
#include "art/brush.h"
#include "framework/banners.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/sea.h"

// Paints a beach seen from above and moves the sea, a crab and a palm's shadow over it. The
// painted shore and the live surf both take their line from waterline(), so they meet in each row.
// One counter, raised once a step, drives all the motion, and drawing only reads it. The card
// comes first, then surf, crab and shadow, each over the last. On entry the room ends the dunes
// world and starts the sound of the sea.
class objGameSaved;
class objTransition_1;
class object2047;

constexpr Colour foam = 0xfff8ec;

// The x where sand meets sea in row y, between 193 and 235 if wave() runs from -1 to 1. Prints and
// crab have numbers of their own and won't follow a change here.
static double waterline(double y) { return 214 + 16 * wave(y, 260) + 5 * wave(y, 67); }

// Even steps lie 6 above the line of walk, odd ones 6 below. Step 11, the last, has x = 8 + 18 *
// 11 = 206, just short of the water and within reach of the surf.
static Point print_at(int step) {
    return {8.0 + 18 * step, 150 - 4.5 * step + 9 * wave(step, 11) + (step % 2 ? 6 : -6)};
}

SPRITE(sprFootprintsCard, view_sized(), [](Picture& picture, int) {
    constexpr Colour shades[] = {0xfce0b0, 0xf8d09c, 0xe8b88c, 0xc8a088, 0x90c0bc, 0x5ca4bc, 0x4888b0, 0x306498};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double ripple = 0.035 * wave(x + 22 * brush::lumps(x / 50.0, y / 19.0), 13);
            // The shoreline falls at 0.5, the middle of the eight shades: four sands to its left,
            // four waters to its right. The ramp is used up 150 pixels either way, and the clamp
            // holds the end shades beyond that.
            picture.at(x, y) =
                brush::shade(shades, std::clamp(0.5 + (x - waterline(y)) / 300 + ripple, 0.0, 1.0), x, y);
        }
    Figure f(picture);
    f.outline(Colour{});
    for (int step = 0; step < 12; step++)
        f.group({.at = print_at(step), .tilt = step % 2 ? 2.0 : 24}, [&] {
            f.ball({1, 1}, {7, 4}, Colour(0xfff0cc)).ball({0, 0}, {7, 4}, Colour(0xa87860));
            f.ball({1, 1}, {5.5, 2.7}, Colour(0xd0a078)).stroke({{-2, -2}, {-2, 3}}, 0xe8b88c);
        });
    const Figure::Curve groove{{0, 170}, {54, 166}, {110, 146}, {160, 128}, {216, 122}};  // the axe came along
    f.group({.at = {0, 1}}, [&] { f.line(groove, 0xfff0cc); }).line(groove, 0xb48468);
    for (int grain = 0; grain < 90; grain++) {
        const Point at{200 * brush::scatter(grain, 1), 224 * brush::scatter(grain, 2)};
        f.dot(at, 0xd8a880).dot(at + Point{1, 0}, 0xfff0cc);
    }
    for (int arm = 0; arm < 5; arm++)
        f.limb({130, 54}, Point{130, 54} + polar(11, 72 * arm + 10), {3.5, 1}, Colour(0xd0a078));
    for (int arm = 0; arm < 5; arm++)
        f.limb({132, 52}, Point{132, 52} + polar(11, 72 * arm + 10), {3.5, 1}, bleached(Ember));
    for (Point shell : {Point{58, 70}, {166, 188}, {88, 198}})
        f.ball(shell, {5, 4}, bleached(Pink)).stroke({shell, shell + Point{-2, -3}}, Pink[3]);
});

// A palm's crown over the corner; we see only its shadow.
SPRITE(sprFrondShadow, {.width = 130, .height = 100}, [](Figure& f, int) {
    f.outline(Colour{});
    for (double direction : {-4, -33, -62, -88})
        f.group({.at = {-12, -8}, .tilt = direction}, [&] {
            const double length = 128 + direction / 3;
            for (double along = 10; along < length; along += 6) {
                // The wave spans half its period along the frond, so leaflets reach out 16 midway
                // and shrink to 3 at the tip. Sag grows with the square: 1 pixel at 40 along, 11
                // at 120.
                const double sag = along * along / 1300, leaf = 3 + 13 * wave(along, 2 * length);
                for (double side : {-1, 1})
                    f.flat({{along - 3, sag}, {along + 4, sag}, {along + 12, sag + side * leaf}}, Ink);
            }
        });
});

SPRITE(sprCrabFromAbove, {.width = 24, .height = 22, .origin = {12, 11}, .frames = 2}, [](Figure& f, int frame) {
    for (double side : {-1, 1}) {
        for (int leg = 0; leg < 3; leg++)
            f.stroke({{9.0 + 2 * leg, 11 + 4 * side}, {6.0 + 3 * leg + 2 * ((leg + frame) % 2), 11 + 8 * side}},
                     Ember[3]);
        f.limb({13, 11 + 4 * side}, {17, 11 + 6 * side}, 1, Ember).ball({19, 11 + (5 - frame) * side}, {2.8, 2}, Ember);
    }
    f.ball({11, 11}, {4.5, 6}, Ember);
    for (double eye : {8, 12}) f.dot({14, eye}, White, 2, 2).dot({15, eye + 1}, Ink);
});

class FootprintsCard : public Instance {
public:
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        draw_surf(canvas);
        // The crab stops at the trail, and looks after him.
        const double walked = std::min(time, 90) + std::max(time - 170, 0);
        // Frame and place follow the distance walked, not the time, so the legs rest too while it
        // waits from 90 to 170. It waits at y = 8 + 0.9 * 90 = 89.
        canvas.sprite(sprCrabFromAbove, walked / 4, 158, 8 + 0.9 * walked);
        canvas.sprite(sprFrondShadow, 0, -3 + 2.5 * wave(time, 170), -2 + 1.5 * wave(time, 230),
                      {.opacity = 0.2, .tint = dawn_look.hills[2], .silhouette = true});
    }

private:
    int time = 0;

    // One long wave comes up over his last steps, and leaves the sand dark.
    void draw_surf(Canvas& canvas) const {
        constexpr int period = 280;
        constexpr double reach = 22;
        for (int y = 0; y < 224; y++) {
            // The quarter period added to the time starts the first breaker at its outermost, 12
            // beyond the waterline, and brings it furthest in, 32 inland, at time 140. Each later
            // breaker lies 40 further out and runs 50 steps behind.
            const auto edge = [&](int when, int breaker) {
                return waterline(y) - 10 + 40 * breaker + reach * wave(when + period / 4.0 - 50 * breaker, period) +
                       2.5 * wave(y + when / 5.0, 23 + 6 * breaker);
            };
            const auto row = [&](double from, double to, Colour colour, double opacity) {
                if (from < to) canvas.box({from, y + 0.0, to, y + 1.0}, colour, opacity);
            };
            const double front = edge(time, 0);
            // min() holds this edge at its furthest reach from time 140 on, so the sand stays dark
            // as the water draws back. While the front is still seaward of the waterline, row()
            // gets an empty span and draws nothing.
            row(edge(std::min(time, period / 2), 0), waterline(y), 0xc8a088, 0.55);
            row(front, waterline(y) + 24, 0x90c0bc, 0.72);
            for (int breaker = 0; breaker < 3; breaker++) {
                const double x = edge(time, breaker), thick = 5 - breaker + 2 * wave(y, 17 + breaker);
                row(x - 2, x, dawn_look.hills[2], 0.2);
                row(x, x + thick, foam, 1 - 0.25 * breaker);
                for (int lace = 1; lace < 3; lace++) {
                    const double behind = x + 4 + lace * (3 + 4 * std::abs(wave(y + 7 * lace, 26 + 12 * lace)));
                    row(behind, behind + 2, foam, 0.6 / (lace + breaker));
                }
            }
        }
    }
};
OBJECT(FootprintsCard, Instance).sprite(sprFootprintsCard).depth(500);

ROOM(roomCheckPoint_2, Nowhere) {
    plan.entry([] {
            world_is_over(WorldNumber::dunes);
            loop(snd_seawaves);  // after a continue
        })
        .place<FootprintsCard>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<objGameSaved>(0, 0)
        .place<object2047>(0, 0);
}
