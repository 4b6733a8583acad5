// The two places above her table: the clouds that he comes out of, and the stage on which she waits for him.
#include "art/brush.h"
#include "art/figure.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/instance.h"
#include "worlds/mind/queen/sets.h"

class FallenFeather;
class headretreat;
class supervuntari2;

// ---- The clouds

constexpr Colour heights[] = {0x0a0816, 0x1c0e24, 0x381434, 0x6a1434, 0x9c2c40, 0xd86a4c, 0xf0a850, Gold[1], White};

// The light is worked out for each pixel first; the cloud banks then go on top in the order of the
// calls, later ones over earlier ones.
SPRITE(sprHeights, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Point source{336, -34};  // where he comes from
    constexpr Colour lit[] = {0xf0a850, 0xd86a4c, 0x9c2c40, 0x6a1434, 0x381434, 0x241028, 0x1c0e24};
    constexpr Colour dim[] = {0x9c2c40, 0x6a1434, 0x4a1434, 0x381434, 0x241028, 0x1c0e24, 0x120a1c};
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // The source lies above the picture, so y - source.y is at least 34 and the angle
            // stays between 0 and pi. The rays never cross the seam of atan2.
            const double away = std::hypot(x - source.x, y - source.y), round = std::atan2(y - source.y, source.x - x);
            const double ray = brush::lumps(round * 9, 0.5, 4) - 0.5;
            // The rays fade more slowly than the glow, over 260 pixels against 190, and so still
            // show where the glow is weak.
            const double light = std::exp(-away / 190) + 0.26 * ray * std::exp(-away / 260) + 0.04;
            picture.set(x, y, brush::shade(heights, light, x, y));
        }
    // Sets nine puffs at even steps from one point to the other and shifts each: a scatter of 0.5
    // means no shift, and a radius of 28.5.
    auto bank = [&](Point from, Point to, int seed, brush::Shades shades) {
        std::vector<brush::Puff> puffs;
        for (int puff = 0; puff < 9; puff++) {
            const Point off{16 * brush::scatter(puff, seed) - 8, 20 * brush::scatter(puff, seed + 1) - 10};
            const Point place{std::lerp(from.x, to.x, puff / 8.0), std::lerp(from.y, to.y, puff / 8.0)};
            puffs.push_back({place + off, 20 + 17 * brush::scatter(puff, seed + 2)});
        }
        brush::heap(picture, puffs, {.shades = shades, .light = {0.75, -0.65}});
    };
    bank({-20, 70}, {140, -16}, 3, dim);
    bank({370, 128}, {230, 236}, 5, lit);
    bank({-20, 120}, {96, -10}, 9, dim);
    bank({380, 170}, {180, 250}, 13, dim);
    bank({-10, 190}, {150, 246}, 17, dim);
    whole_picture = brush::with_margin(picture);
});

// The air races past him; when he stops to speak, it holds its breath.
class Heights : public Instance {
public:
    void step() override {
        const Instance* he = first(info<supervuntari2>);
        wind = smooth_approach(wind, he && he->speed > 0 ? 1 : 0, 0.12);
        // The streaks get their places from this sum, not from the wind, so they slow down without
        // a jump.
        blown += 14 * wind;
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        constexpr double lap = 560;
        for (int streak = 0; streak < 46; streak++) {
            const double near = brush::scatter(streak, 2), across = 460 * brush::scatter(streak, 3) - 230;
            // along runs from -280 to 280. The view reaches only about 204 from its middle this
            // way, (176 + 112) / 1.414, so a head jumps back out of sight.
            const double along = std::fmod(lap * brush::scatter(streak, 4) + blown * (0.6 + near), lap) - lap / 2;
            const Point head = Point{176, 112} + polar(along, 45) + polar(across, 135);
            const double length = (16 + 70 * near) * wind;
            canvas.line(head, head + polar(length, 225), near > 0.7 ? White : Gold[1], (0.15 + 0.4 * near) * wind);
        }
    }

private:
    double wind = 1, blown = 0;
};
OBJECT(Heights, Instance).sprite(sprHeights).depth(500);

// ---- The stage, which was only ever a curtain before his own mind

SPRITE(sprTornHall, brush::whole_view(2), [](Picture& whole_picture, int half) {
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const Point off{x - 176.0, y - 112.0};
            double light =
                0.5 * std::exp(-std::hypot(off.x / 180, off.y / 120)) + 0.16 * (brush::lumps(x / 50.0, y / 16.0) - 0.4);
            if (const double plate = plate_light(off, 86)) light = plate;
            // More than 0 is curtain; its edge waves between 118 and 138 pixels from the middle.
            const double aside = std::abs(off.x) - 128 - 10 * std::sin(y / 70.0);
            if (aside > 0) {
                const double pleat = std::sin(aside * 0.42 + 1.3 * std::sin(y / 60.0));
                light = (0.36 + 0.2 * pleat) * std::exp(-aside / 70) + (aside < 2 ? 0.3 : 0);
            }
            picture.set(x, y, brush::shade(gloom, light, x, y));
        }
    whole_picture = brush::with_margin(picture);
    for (int y = 0; y < whole_picture.height; y++)
        for (int x = 0; x < whole_picture.width; x++) {
            const int below = x + y - 304;  // his way, through the middle of the plate
            // Half 0 keeps the upper left, half 1 the rest and the line itself, so together they
            // leave no gap. The margin is already on, hence 176 + 112 + 2 * 8 = 304.
            if (half == 0 ? below >= 0 : below < 0) whole_picture.at(x, y) = {};
        }
});

class TornHall : public Instance {
public:
    void step() override {
        if (!exists<headretreat>()) return;
        // Starts silent, and only once; age counts only while headretreat exists, and the gain is
        // full at 200.
        if (age++ == 0) sea = loop(snd_seawaves, {.gain = 0});
        if (age == 150) create<FallenFeather>(150, -10);
        set_gain(sea, std::min(1.0, age / 200.0));
    }
    // Runs also when the cut never came, and then sea was never started.
    ~TornHall() override { stop(sea); }
    void draw(Canvas& canvas) override {
        // First it slips along the cut, then it opens.
        const double slipped = std::min(age / 4.0, 5.0), open = std::max(0, age - 24);
        for (int half : {0, 1}) {
            // Half 0 slips up along the cut and then opens to the upper left, half 1 the opposite
            // way. The slip ends at 5 pixels after 20 frames; at age 124 the opening is 0.014 *
            // 100 * 100 = 140.
            const Point way = polar(slipped, half ? 225 : 45) + polar(0.014 * open * open, half ? 315 : 135);
            canvas.sprite(*sprite, half, x + way.x, y + way.y);
        }
    }

private:
    int age = 0;  // since the cut
    Voice sea;
};
OBJECT(TornHall, Instance).sprite(sprTornHall).depth(500);
