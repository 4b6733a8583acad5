// The open sea at sunset; the landing at dusk; and the landing again, by the light of the boat.
#include "art/meadow_kit.h"
#include "story/endings/neutral/shore.h"

using namespace brush;

class objwarlock;

namespace {

// The row where the water begins in each of these views; the skies, capes, glints and sun are
// placed against it, so they have to move together.
constexpr int horizon = 132;
constexpr Colour evening[] = {0x182050, Sea[4], 0x44488c, 0x7c548c, 0xb85c78, 0xe8745c, Ember[1], 0xffc080, 0xffe8a8};
constexpr Colour dusk[] = {0x0c1030, 0x141c48, 0x1c2c64, Sea[4], 0x4c4480, 0x844870, 0xb84c54, 0xe87050};
constexpr Colour firelit[] = {0x0a0a1e, 0x10122e, 0x1c1a40, 0x34204c, 0x582448, 0x8c2c3c, Ember[2], Ember[1]};
constexpr Colour swell[] = {0xd87868, 0x8c5480, 0x54488c, 0x344080, 0x24346c, 0x1c2858};
constexpr Colour dark_swell[] = {0x7c4060, 0x3c3468, 0x242c5c, 0x182048, 0x121838};

void gulls(Canvas& canvas, int age) {  // all going the other way
    for (int gull = 0; gull < 5; gull++) {
        // Each gull starts 17 pixels ahead of the one before and flies left from x 360 to -100
        // before it wraps, so in a view 352 wide the jump happens out of sight. At 0.22 pixels a
        // frame a round takes about 2090 frames.
        const Point at{360 - std::fmod(90 + 17 * gull + age * 0.22, 460), 74 + 22 * scatter(gull, 7)};
        const double beat = 2 * std::sin(age * 0.12 + gull * 2);
        for (double side : {-4, 4}) canvas.line(at, at + Point{side, -1 - beat}, 0x3c3468);
    }
}

void open_sea(Canvas& canvas, int age) {
    ending::glints(canvas, age, {50, horizon + 1, 106, 168}, 0xffe8a8, 46);
    ending::glints(canvas, age + 40, {0, horizon + 3, 352, 170}, Ember[1], 34);
    gulls(canvas, age);
}

struct Landing {
    double shore;  // where the sand leaves the water, at the path
    Shades sky, sand;
    Point light;
};

// Everything is measured from the shore, so the jetty follows the path in both landings. A part
// that reaches further must also widen the box that paint() lays it in.
void jetty(Figure& f, double shore) {
    constexpr Ramp weathered{Earth[2], Earth[3], Earth[4], Ink};
    for (double x : {-16, 4, 24}) f.limb({shore + x, 183}, {shore + x, 206}, 2, far(weathered));
    for (int plank = 0; plank < 8; plank++) f.block({shore - 17 + 7 * plank, 194}, {3.4, 2.4}, weathered, 7);
    f.limb({shore - 17, 180}, {shore - 17, 208}, 2.4, weathered).dot({shore - 20, 184}, Gold[3], 6, 2);
}

// Works from back to front, and the order matters: the sand overwrites the sea and the feet of the
// bushes, and the last palm stands before it all.
void paint(Picture& p, const Landing& landing) {
    constexpr Colour crag[] = {0x3c3060, 0x2c2850, 0x20204a}, thicket[] = {0x242448, 0x161834, 0x0e1024, 0x0a0a1a};
    const double shore = landing.shore;
    ending::sky(p, {.shades = landing.sky, .horizon = 210, .clouds = 0.06, .light = landing.light, .glow = 0.55});
    ending::sea(p, dark_swell, horizon);
    meadow::cape(p, shore + 190, 200, 86, horizon + 6, crag);
    // One row serves both landings. With the shore at 236 the first tree stands near x 270 and the
    // later ones run past the right edge; with it at 108 more of them come into view.
    for (int tree = 0; tree < 12; tree++)
        island::palm(p, {shore + 34 + 24 * tree + 12 * scatter(tree, 2), 146}, 40 + 34 * scatter(tree, 3),
                     26 * scatter(tree, 4) - 17, tree % 2 ? 0x181a3c : thicket[2]);
    std::vector<Puff> bushes;
    for (int bush = 0; bush < 44; bush++) {
        const double inland = 290 * scatter(bush, 5);
        // The bushes climb inland for 72 pixels, up to 24 high, and the factor with bush flattens
        // the climb for later ones. Far inland, bush 0 sits at 123 and bush 43 at about 146.5, so
        // the low ones come last in the heap, in front.
        bushes.push_back(
            {{shore + 22 + inland, 147 - std::min(24.0, inland / 3) * (1 - bush / 44.0)}, 7 + 7 * scatter(bush, 6)});
    }
    heap(p, bushes, {.shades = thicket, .grain = 3});
    // The beach: a bank behind, and a bay between that and the path.
    for (int y = 150; y < p.height; y++) {
        // The left end of the sand in this row. Before the lumps it is shore + 18 at y 178, the
        // depth of the bay, and about shore - 15 at y 204. Above 156 it draws back 5 pixels a row,
        // and below 204 one pixel a row.
        const double edge = shore - 16 + 34 * std::exp(-std::pow((y - 178) / 14.0, 2)) + 7 * lumps(0, y / 3.0, 9) +
                            std::max(0, 156 - y) * 5 + std::max(0, y - 204);
        for (int x = std::max(0, whole(edge)); x < p.width; x++) {
            // The shadow below the bank fades over 12 rows: 3 rows down, under is 0.75 and adds
            // 0.3 to the share.
            const double bank = 161 + 4 * lumps(x / 22.0, 0, 4),
                         under = y > bank ? std::max(0.0, 1 - (y - bank) / 12) : 0;
            // A higher share moves along the sand colours, which are listed from light to dark. It
            // is lowest near row 186 and grows inland, by 0.5 over 210 pixels.
            const double share =
                (x - shore) / 420 + std::abs(y - 186) / 130.0 + 0.4 * under + 0.2 * lumps(x / 15.0, y / 2.0, 8);
            p.at(x, y) = x < edge + 2 ? Steel[3] : shade(landing.sand, share, x, y);
        }
    }
    ending::lay(p, {shore - 24, 174, shore + 40, 212}, [&](Figure& f) { jetty(f, shore); });
    island::palm(p, {350, 228}, 176, -26, 0x07070f);
}

constexpr Colour reeds[] = {0x10122e, 0x07070f};

void arrival(Canvas& canvas, int age) {
    ending::glints(canvas, age, {0, horizon + 1, 200, 176}, Ember[2], 30);
    // No eyes for the first 420 frames, then two pairs.
    island::eyes(canvas, age, {280, 130, 340, 146}, age > 420 ? 2 : 0, Ember[2]);
}

void departure(Canvas& room, int age) {
    // A second canvas on the same target, shifted by 160, lets the effects use the picture's own
    // coordinates: the glints end at 96, short of the shore at 108.
    Canvas canvas(room.target, room.left - 160, room.top, room.zoom);
    ending::glints(canvas, 4 * age, {0, 150, 96, 224}, Ember[1], 60);
    // While objwarlock exists there are 26 pairs at once. Otherwise one more comes every 150
    // frames, up to 5 at frame 750.
    island::eyes(canvas, age, {160, 118, 340, 140}, exists<objwarlock>() ? 26 : std::min(5, age / 150), Gold[2]);
    ending::drift(canvas, age, {Gold[1], Ember[2], {0.5, -0.7}, 44});
    ending::grass(canvas, age, reeds, 20);
}

}

SPRITE(sprSunsetSea, ending::view, [](Picture& p, int) {
    constexpr Colour far_off[] = {0x6c4c84, 0x54447c, 0x4c4078}, banks[] = {0xffc080, 0xe8846c, 0xa85c80, 0x6c4c88};
    ending::sky(p, {.shades = evening, .horizon = 178, .clouds = 0.07, .light = {78, 128}, .glow = 0.34});
    // The sun reaches down to row 145, below the horizon at 132, so it has to be painted before
    // the sea that cuts it off.
    Canvas(p).circle({78, 126}, 19, 0xffe8a8);
    Canvas(p).circle({78, 126}, 17, Cream);
    heap(p,
         {{{176, 122}, 12},
          {{198, 116}, 17},
          {{222, 122}, 13},
          {{156, 129}, 9},
          {{242, 129}, 10},
          {{202, 130}, 14},
          {{4, 120}, 16},
          {{24, 128}, 11}},
         {.shades = banks, .flat = 0.6, .grain = 4, .light = {-0.9, -0.3}});
    ending::sea(p, swell, horizon);
    meadow::cape(p, 322, 40, 19, horizon + 2, far_off);
    for (double x : {304, 313, 337}) island::palm(p, {x, 126}, 15, -3, far_off[2]);
});
KIND(SunsetSea, EndingSet, sprSunsetSea, { life = open_sea; });

SPRITE(sprLanding, ending::view, [](Picture& p, int) {
    constexpr Colour sand[] = {0x7c6080, 0x5c4c74, 0x403c64, 0x2c2c50, 0x1c1e3c};
    paint(p, {236, dusk, sand, {20, 136}});
});
KIND(DuskLanding, EndingSet, sprLanding, { life = arrival; });

SPRITE(sprFirelitLanding, island::shaken_view, [](Picture& p, int) {
    constexpr Colour sand[] = {0xe8945c, 0xc06848, 0x8c4444, 0x5c3044, 0x3a2338, 0x221830};
    // paint() counts in view coordinates, so it works on a plain 352 by 224 picture. The margin
    // comes afterwards and brings it to the 368 by 240 of shaken_view, 8 pixels on each side.
    Picture view(352, 224);
    paint(view, {108, firelit, sand, {56, 150}});
    p = with_margin(view);
});
KIND(FirelitLanding, EndingSet, sprFirelitLanding, { life = departure; });

// The waves between us and the boat, each row faster than the one behind it. They ebb away toward a shore.
class NearWaves : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        const bool lands = exists<DuskLanding>();
        static constexpr Colour shallows[] = {dark_swell[2], dark_swell[3], dark_swell[4], 0x0e122c};
        // The rows read water[row] and water[row + 1], up to index 3, so both choices must hold at
        // least four shades.
        const Shades water = lands ? Shades(shallows) : Shades(swell).last(4);
        for (int row = 0; row < 3; row++) {
            for (int across = 0; across < 352; across++) {
                // The rows run left at 0.2, 0.36 and 0.52 pixels a frame, and their waves are
                // about 57, 88 and 119 pixels long.
                const double left = across, along = (left + age * (0.2 + 0.16 * row)) / (9 + 5 * row) + 2 * row;
                // Left of 206 nothing changes. Beyond it the water sinks with the square of the
                // distance: 9 pixels at 215, and 100 at 236, where the dusk shore lies.
                const double ebb = lands ? std::pow(std::max(0.0, left - 206), 2) / 9 : 0;
                const double top = whole(y + 13 * row + (3 + row) * std::abs(std::sin(along / 2)) +
                                         std::sin(along * 0.37 + age * 0.03) + ebb);
                // Ends the columns of this row at the bottom of the view; its glints are still
                // drawn.
                if (top >= 224) break;
                // The next row starts at most about 20 pixels lower in the same column, so a depth
                // of 24 leaves no gap. The front row fills down to the bottom.
                canvas.box({left, top, left + 1, row == 2 ? 224 : top + 24}, water[row + 1]);
                canvas.box({left, top, left + 1, top + 2}, water[row]);
                // The absolute sine makes sharp crests where it touches zero, so a small value
                // marks the foam along them.
                if (std::abs(std::sin(along / 2)) < 0.35) canvas.point(left, top, lands ? Steel[3] : swell[0]);
            }
            const double below = y + 13 * row + 8;
            ending::glints(canvas, age + 70 * row, {-7.0 * row, below, lands ? 180.0 : 352.0, below + 7 + 7 * row},
                           lands ? water[0] : swell[row + 1], 40);
        }
    }

private:
    int age = 0;
};
OBJECT(NearWaves, Instance).no_sprite().depth(-10);
