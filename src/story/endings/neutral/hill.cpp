// The way up to where he took his nap. Nothing grows there now, and when the beam stands, the sky is red.
#include "art/meadow_kit.h"
#include "story/endings/neutral/shore.h"

using namespace brush;

class objMouth_origin;
class objsheriff_island;

namespace {

constexpr int horizon = 140, length = 1216, path = 192;
constexpr Colour pall[] = {0x0e1024, 0x1c2448, 0x344070, 0x5c648c, 0xa098ac};

void ground(Picture& p) {
    constexpr Colour turf[] = {0x6c7094, 0x505880, 0x3c446c, 0x2c3458, 0x202644, 0x161a34};
    // Room height of the picture's top row, so it has to agree with the origin of sprDeadTurf, (8,
    // -150). Heights are worked out in the room, and top is taken off when a pixel is written.
    constexpr int top = 150;
    for (int x = 0; x < p.width; x++) {
        // A slow swell of 4 either way, with a rise of 8 around x 900: there the brow is 172 + 3.3
        // - 8, about 167. It cannot get above 160, which leaves ten rows under top for the ragged
        // edge.
        const double brow = 172 + 4 * std::sin(x / 61.0) - 8 * std::exp(-std::pow((x - 900) / 150.0, 2));
        for (int y = whole(brow - 4 * std::pow(scatter(x, 15), 2)); y < p.height + top; y++) {
            const double rough = lumps(x / 26.0, y / 3.0, 11);
            const double trodden = std::abs(y - path - 1) < 2 + 4 * rough ? 0.36 : 0;
            // share grows with depth, and the ramp darkens along it. The strip at path has 0.36
            // taken off, which makes it paler, and its half width of 2 + 4 * rough lets the edge
            // waver.
            const double share = (y - brow) / 66 + 0.24 * rough - trodden + 0.16 * scatter(x, y / 3 + x % 3);
            p.at(x, y - top) = shade(turf, share, x, y);
        }
    }
    for (int stalk = 0; stalk < 130; stalk++) {  // the flowers have kept their stalks
        const Point foot{length * scatter(stalk, 30), (stalk % 3 ? 180 : 208) - top + 8 * scatter(stalk, 31)};
        const double high = 6 + 8 * scatter(stalk, 32);
        meadow::blade(p, foot, high, 2, turf[5]);
        Canvas(p).line(foot + Point{2, -high}, foot + Point{5, 3 - high}, turf[5]);
    }
}

}

SPRITE(sprDeadSky, whole_view(2), [](Picture& p, int torn) {
    constexpr Colour sky[] = {0x0a0c24, 0x10183c, 0x182858, Sea[4], 0x445088, 0x786890, 0xa88090};
    constexpr Colour water[] = {0x645c88, 0x38406c, 0x242c58}, rock[] = {0x3c4474, 0x303864, 0x2c345c};
    constexpr Colour red[] = {0x12060e, 0x4c1026, Ember[3], Ember[1], Gold[1]};
    if (torn) {
        p = meadow::in_other_light(sprDeadSky.frame(0), red, 0.08);
        return;
    }
    Picture view(352, 184);
    ending::sky(view, {.shades = sky, .horizon = 168, .clouds = 0.09, .light = {214, 120}, .glow = 0.18});
    ending::sea(view, water, horizon);
    meadow::cape(view, 30, 74, 36, horizon + 1, rock);
    meadow::cape(view, 104, 46, 15, horizon + 1, rock);
    meadow::cape(view, 300, 44, 15, horizon + 3, rock);
    // The view stretched to full size fills the margin of 8; the unstretched view then goes over
    // the middle.
    Canvas(p).stretched(view, {0, 0, 368, 200});
    Canvas(p).picture(view, 8, 8);
});

// Thins out toward the top of the hill.
SPRITE(sprDeadGrove, {.width = 440, .height = 130, .origin = {8, -54}}, [](Picture& p, int) {
    constexpr Colour thicket[] = {0x242c54, 0x1a2044, 0x121634};
    std::vector<Puff> bushes;
    for (int tree = 0; tree < 15; tree++)
        island::palm(p, {10 + 26 * tree + 14 * scatter(tree, 1), 124}, 92 - 3 * tree - 30 * scatter(tree, 2),
                     30 * scatter(tree, 3) - 15, thicket[tree % 2 + 1]);
    for (int bush = 0; bush < 60; bush++) {
        const double x = 420 * scatter(bush, 4);
        bushes.push_back({{x, 124 - (30 - x / 15) * (1 - bush / 60.0)}, 8 + 6 * scatter(bush, 5)});
    }
    heap(p, bushes, {.shades = thicket, .grain = 3});
});

SPRITE(sprDeadTurf, {.width = length, .height = 82, .origin = {8, -150}}, [](Picture& p, int) { ground(p); });

// Three sizes, and the same once more with their candles lit.
SPRITE(sprStandingStone, {.width = 40, .height = 80, .origin = {20, 80}, .frames = 6}, [](Picture& p, int frame) {
    island::standing_stone(p, {20, 80}, 28 + 9 * (frame % 3), {0x5c648c, 0x3c446c, 0x2c3458, 0x1c2040}, frame >= 3);
});

SPRITE(sprColdBed, {.width = 300, .height = 184, .origin = {244, 176}}, [](Picture& p, int) {
    Picture stone(160, 164);
    meadow::bare_tree(p, {112, 172});
    // The tree is recoloured before the bed is laid on, since the bed is recoloured by itself with
    // 0.5 and would otherwise go through it twice.
    p = meadow::in_other_light(std::move(p), pall, 0.1);
    meadow::bed(stone);
    Figure(stone).outline();
    Canvas(p).picture(meadow::in_other_light(stone, pall, 0.5), 119, 16);
});

// Stands where his bed does.
class DeadHill : public Instance {
public:
    void created() override { sprDeadSky.frame(1); }  // now, and not in mid-thunder
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        const bool torn = exists<objMouth_origin>();
        const Look lit{.tint = torn ? Colour(0xff9c90) : white};
        // Scrolls at 0.55 of the speed of the turf, which makes it look further off: with the view
        // at 400 the grove is placed at 180, so it has moved 220 on the screen and the turf 400.
        const double grove = whole(canvas.left * 0.45);
        canvas.sprite(sprDeadSky, torn, canvas.left, canvas.top);
        canvas.sprite(sprDeadGrove, 0, grove, 0, lit);
        island::eyes(canvas, age, Box{40, 156, 330, 168}.moved(grove, 0), torn ? 24 : 3, Ember[torn ? 1 : 3]);
        canvas.sprite(sprDeadTurf, 0, 0, 0, lit);
        // Somebody lights a candle for them, each time the last of the four has gone by.
        const Instance* last = first(info<objsheriff_island>);
        int size = 0;
        for (double stone : {210, 370, 404, 560, 640, 672, 1036, 1096}) {
            // The sheriff starts furthest left and counts as the last of the four, so the stone at
            // 210 lights once he is beyond 255. torn keeps all of them lit afterwards, wherever he
            // runs.
            const bool burns = torn || (last && last->x > stone + 45);
            // The lit versions are three frames on from the dark ones: size 1 burning is frame 4.
            canvas.sprite(sprStandingStone, size + 3 * burns, stone, 181, lit);
            if (burns) ending::glow(canvas, {stone - 3, 146 - 9.0 * size}, 13 + wave(age + stone, 23), Ember[1]);
            size = (size + 1) % 3;
        }
        canvas.sprite(sprColdBed, 0, x, y, lit);
        // With its left edge at 0 this canvas does not scroll sideways, so the drift stays with
        // the screen and not with the hill.
        Canvas before_us(canvas.target, 0, canvas.top, canvas.zoom);
        ending::drift(before_us, age, {Steel[3], Steel[4], {-0.5, 0.2}, 30});
    }

private:
    int age = 0;
};
OBJECT(DeadHill, Instance).no_sprite().depth(1000);
