// After KILL: the credits, a red dawn, and the queen who has everything.
#include "levels/land.h"
#include "music/sounds.h"
#include "state/room_names.h"
#include "story/endings/enthroned_queen.h"
#include "story/endings/panels.h"
#include "story/endings/props.h"
#include "story/endings/tunes.h"

class CardTable;
class credittimer_geno2;
class credittimer_geno4;
class objCreditsNeutral;
class objTransition;

namespace {

constexpr int horizon = 150;
constexpr Point her_face{218, 58}, scarf_knot{46, 138};
constexpr ending::Drift embers{Ember[1], Blood[3], {0.22, -0.3}};
constexpr Colour nearest_grass[] = {0x2c0c22, Ink};

void red_sky(Picture& p) {
    constexpr Colour shades[] = {Ink, 0x340c24, 0x520c2a, Blood[4], 0x9c1636, Blood[3], 0xdc3c44, 0xf0684c};
    constexpr Colour disc[] = {Cream, 0xffd8a8, 0xffb48c, Ember[1], 0xf0684c};
    constexpr Point sun{her_face.x, 92};
    ending::sky(p, {.shades = shades, .horizon = 190, .clouds = 0.07, .light = sun, .glow = 0.42});
    for (int y = 0; y < horizon + 20; y++)
        for (int x = 130; x < 306; x++) {
            const bool behind_a_cloud = y > 70 && brush::lumps(x / 70.0, y / 3.2, 2) > 1.12 - y / 330.0;
            if (distance({x + 0.5, y + 0.5}, sun) < 84 && !behind_a_cloud)
                p.at(x, y) = brush::shade(disc, (y - 20) / 140.0, x, y);
        }
}

void stump(Figure& f, Point foot, double size, Colour colour) {
    f.group({.at = foot, .scale = size}, [&] {
        f.flat({{-8, 2},
                {-4, -5},
                {-4, -17},
                {-10, -26},
                {-6, -27},
                {-1, -20},
                {1, -24},
                {3, -19},
                {8, -25},
                {10, -22},
                {4, -14},
                {4, -5},
                {9, 2}},
               colour);
    });
}

// The picnic, after the meal.
void hills(Picture& p) {
    constexpr Colour far_off[] = {0xe8544c, Blood[3], 0xac1838, 0x9c1636};
    constexpr Colour middle[] = {0xdc3c44, 0x8c1434, Blood[4], 0x640e2e, 0x520c2a};
    constexpr Colour near[] = {Blood[3], 0x520c2a, 0x420c26, 0x340c24, 0x240e24};
    ending::slope(p, {{136, 124, 146, 140, 156, 158, 154, 138, 146}, far_off, 26});
    ending::lay(p, {0, 100, 352, 170}, [&](Figure& f) {
        for (Point foot : {Point{16, 134}, {84, 147}, {104, 146}, {326, 143}, {340, 146}})
            stump(f, foot, 0.4, far_off[2]);
        f.outline(Colour{});
    });
    ending::slope(p, {{160, 170, 166, 160, 159, 164, 174}, middle, 36, 2});
    ending::slope(p, {{186, 180, 194, 206, 204, 192, 188}, near, 30, 6});
    ending::lay(p, {0, 112, 352, 212}, [&](Figure& f) {
        stump(f, {322, 192}, 1.7, near[3]);
        f.group({.at = {96, 190}, .tilt = -6}, [&] { draw_picnic_chair(f, near[4]); });
        f.group({.at = {146, 193}, .tilt = 82}, [&] { draw_picnic_chair(f, near[4]); });
        f.limb({41, 184}, {47, 124}, {2.2, 1.6}, Ink).outline(Colour{});
    });
}

void wind_on_the_hills(Canvas& canvas, int age) {
    ending::scarf(canvas, age, scarf_knot);
    ending::drift(canvas, age, embers);
    ending::grass(canvas, age, nearest_grass, 24);
}

}

// ---- The credits

SPRITE(sprEmbers, ending::view, [](Picture& p, int) {
    constexpr Colour shades[] = {Ink, Ink, Ink, Ink, Ink, 0x240e24, 0x340c24, 0x520c2a, Blood[4]}, ink[] = {Ink, Ink};
    ending::sky(p, {.shades = shades, .horizon = 224, .clouds = 0.04});
    ending::slope(p, {{204, 198, 210, 214, 212, 202, 206}, ink, 10, 4});
    ending::lay(p, {0, 160, 352, 220}, [](Figure& f) {
        stump(f, {30, 203}, 1.2, Ink);
        stump(f, {322, 206}, 0.8, Ink);
        f.group({.at = {292, 204}, .scale = 0.6}, [&] { draw_picnic_chair(f, Ink); }).outline(Colour{});
    });
});
KIND(Embers, EndingSet, sprEmbers, { life = [](Canvas& canvas, int age) { ending::drift(canvas, age, embers); }; });

ROOM(room184, Nowhere)
    .entry([] {
        stop_all_sounds();
        play(snd_lastdance);
    })
    .place<Embers>(176, 112)
    .place<objCreditsNeutral>(176, 112)
    .place<objTransition>(0, 0);

// The glow goes out.
ROOM(room185, Nowhere).place<Embers>(176, 112, [](Embers& it) { it.dusk = 0; }).place<credittimer_geno2>(0, 0);

// ---- The dawn: a red line runs along the horizon, and opens like an eye

SPRITE(sprRedSky, ending::view, [](Picture& p, int) { red_sky(p); });
SPRITE(sprRedHills, ending::view, [](Picture& p, int) { hills(p); });
SPRITE(sprRedDawn, ending::view, [](Picture& p, int) {
    p = sprRedSky.frame(0);
    Canvas(p).picture(sprRedHills.frame(0), 0, 0);
});

static void dawn(Canvas& canvas, int age) {
    constexpr double line_drawn = 50, wide_open = 185;
    wind_on_the_hills(canvas, age);
    const double open = std::pow(std::max(0.0, age - line_drawn) / (wide_open - line_drawn), 2);
    for (double y = 0; y < 224; y++) {
        const double dark = 1 - open * 3 + std::abs(y - horizon) / 75;
        if (dark > 0) canvas.box({0, y, 352, y + 1}, Ink, std::min(dark, 1.0));
    }
    const double reach = 220 * age / line_drawn;
    if (open < 0.25) canvas.box({her_face.x - reach, horizon, her_face.x + reach, horizon + 1}, Blood[2], 1 - 4 * open);
}
KIND(RedDawn, EndingSet, sprRedDawn, { life = dawn; });

ROOM(room186, Nowhere).entry([] { play(genoreveal); }).place<RedDawn>(176, 112).place<credittimer_geno4>(0, 0);

// ---- The panel

SPRITE(sprPanel_Genocide_Ending, ending::view, [](Picture& p, int) {
    p = sprRedSky.frame(0);
    paint_enthroned_queen(p, her_face);
    Canvas(p).picture(sprRedHills.frame(0), 0, 0);
    ending::lay(
        p, {150, 150, 286, 186},
        [](Figure& f) {  // a clean plate
            constexpr Point at{her_face.x, 166};
            f.ball(at + Point{0, 3}, {54, 10}, Bone[4]).ball(at, {58, 10}, Bone[1]).ball(at, {42, 6.5}, Bone[3]);
            f.ball(at + Point{0, 1}, {41, 5.5}, Bone[2]).ring(at, {53, 8.6}, Gold[2]);
        },
        0xffd0c8);
});

class objPanel_Genocide_Ending : public EndPanel {
public:
    objPanel_Genocide_Ending() { life = wind_on_the_hills; }
    void step() override {
        if (waits && anything_pressed(pad_up)) act(go_out());
    }

private:
    Script go_out() {
        waits = false;
        opacity = 0.5;
        co_await after(7);
        visible = false;
        co_await after(100);
        go_to(roomGenoVuntEnd);
    }
};
OBJECT(objPanel_Genocide_Ending, EndPanel).sprite(sprPanel_Genocide_Ending).depth(0);

ROOM(roomGenoVuntEnd2, Nowhere).place<CardTable>(0, 0).place<objPanel_Genocide_Ending>(176, 112);

ROOM(roomGenoVuntEnd, Nowhere).entry([] { go_to(roomGenoVuntEndTalk); }).place<CardTable>(0, 0);
