// After KILL: the credits, a red dawn, and the queen who has everything.
#include "art/sky.h"
#include "framework/timers.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "state/room_names.h"
#include "story/endings/credits.h"
#include "story/endings/enthroned_queen.h"
#include "story/endings/panels.h"
#include "story/endings/props.h"
#include "story/endings/tunes.h"

// These have to be declared before the unnamed namespace opens. Inside it the same names would be
// other types.
class CardTable;
class objTransition;
class objTransition_2;

namespace {

constexpr int horizon = 150;
// The sun, the cloth, the plate and the line of dawn all take their x from her_face, so moving it
// moves the whole composition.
constexpr Point her_face{218, 58}, scarf_knot{46, 138};
constexpr ending::Drift embers{Ember[1], Blood[3], {0.22, -0.3}};
constexpr Colour nearest_grass[] = {0x2c0c22, Ink};

// The sky's shades run down to 190, past the horizon at 150, so its last ones are left to the glow
// and the hills. The disc goes on afterwards, pixel by pixel, to be cut by clouds of its own.
void red_sky(Picture& p) {
    constexpr Colour shades[] = {Ink, 0x340c24, 0x520c2a, Blood[4], 0x9c1636, Blood[3], 0xdc3c44, 0xf0684c};
    constexpr Colour disc[] = {Cream, 0xffd8a8, 0xffb48c, Ember[1], 0xf0684c};
    constexpr Point sun{her_face.x, 92};
    ending::sky(p, {.shades = shades, .horizon = 190, .clouds = 0.07, .light = sun, .glow = 0.42});
    for (int y = 0; y < horizon + 20; y++)
        for (int x = 130; x < 306; x++) {
            // Clouds cross only the lower part of the disc, and thicken downward: the threshold
            // falls from about 0.84 at y = 91 to 0.62 at y = 165.
            const bool behind_a_cloud = y > 90 && brush::lumps(x / 70.0, y / 3.2, 2) > 1.12 - y / 330.0;
            if (distance({x + 0.5, y + 0.5}, sun) < 84 && !behind_a_cloud)
                p.at(x, y) = brush::shade(disc, (y - 20) / 140.0, x, y);
        }
}

// All of it flat: it stands against the light.
void mill(Figure& f, Point foot, Colour colour) {
    f.group({.at = foot}, [&] {
        f.flat({{-6, 2}, {-3, -17}, {0, -21}, {3, -17}, {6, 2}}, colour);
        // The sails are a quarter turn apart, and the place of the fourth stays empty.
        for (double sail : {25, 115, 205})
            f.group({.at = {0, -17}, .tilt = sail}, [&] {
                f.flat({{0, -0.6}, {4, -0.6}, {4, -4}, {15, -4}, {15, 0.6}, {0, 0.6}}, colour);
            });
    });
}

void dead_lamps(Figure& f, Point from, Point to, Colour colour) {
    const Point sag{(from.x + to.x) / 2, (from.y + to.y) / 2 + 8};
    f.limb(from, from + Point{-2, 28}, 1, colour).limb(to, to + Point{4, 28}, 1, colour).line({from, sag, to}, colour);
    // Six bulbs, from 0.15 to 0.85 of the way. The term 32 * share * (1 - share) is 8 at the
    // middle, the same as the sag of the wire, and the last 2 hangs them just under it.
    for (double share = 0.15; share < 0.9; share += 0.14)
        f.ball({std::lerp(from.x, to.x, share), std::lerp(from.y, to.y, share) + 32 * share * (1 - share) + 2},
               {1.4, 2}, colour);
}

// The picnic, after the meal.
void hills(Picture& p) {
    constexpr Colour far_off[] = {0xf0684c, 0x9c1636, 0x8c1434, Blood[4], 0x8c1434};
    constexpr Colour middle[] = {0xdc3c44, 0x640e2e, 0x520c2a, 0x520c2a, 0x640e2e, Blood[4]};
    constexpr Colour near[] = {Blood[3], 0x340c24, 0x2c0c22, 0x240e24, Ink};
    // The work goes from far to near. These stalks and the mill come before the first slope, whose
    // crest then covers their feet: the mill stands at y = 145, where the ridge begins near 144.
    ending::lay(p, {0, 100, 352, 160}, [&](Figure& f) {
        for (Point foot : {Point{14, 134}, {70, 141}, {322, 143}, {338, 145}})
            f.group({.at = foot, .scale = 0.3}, [&] { draw_stalk(f, far_off[1]); });
        mill(f, {106, 145}, far_off[1]);
        f.outline(Colour{});
    });
    ending::slope(p, {{136, 124, 146, 140, 156, 158, 154, 138, 146}, far_off, 16});
    ending::slope(p, {{160, 170, 166, 158, 157, 162, 174}, middle, 30, 2});
    ending::slope(p, {{186, 180, 194, 208, 206, 194, 188}, near, 16, 6});
    ending::lay(p, {0, 112, 352, 212}, [&](Figure& f) {
        f.group({.at = {328, 194}, .scale = 1.3}, [&] { draw_stalk(f, Ink); });
        f.group({.at = {92, 191}, .tilt = -6, .scale = 0.8}, [&] { draw_picnic_chair(f, Ink); });
        f.group({.at = {138, 192}, .tilt = 82, .scale = 0.8}, [&] { draw_picnic_chair(f, Ink); });
        dead_lamps(f, {-12, 150}, {24, 156}, Ink);
        // The pole that carries the scarf. At y = 138 it stands at x = 45.6, right behind
        // scarf_knot, so the two must move together.
        f.limb({41, 184}, {47, 124}, {2.2, 1.6}, Ink).outline(Colour{});
    });
}

// The picnic's own cloth, thrown over a hill, and a clean plate.
void table(Picture& p) {
    constexpr Colour checks[] = {0xf0b8b0, 0xd8707c, 0xb02c4c}, in_a_fold[] = {0xc08890, 0xa85064, 0x80203c};
    for (int x = 128; x < 310; x++) {
        const double off = (x - her_face.x) / 88, top = 155 + 9 * std::pow(std::abs(off), 3);
        // The hem hangs lowest in front, at 196, and rises to about 172 where off is 1 or -1; the
        // sine gives it folds. The shading below uses the same off * 15, which keeps light and
        // dark in step with them.
        const double hem = 196 - 24 * off * off + 2.5 * std::sin(off * 15);
        for (int y = whole(top); y <= hem; y++) {
            // Dividing by a width that grows with near spreads the cloth toward the viewer: its
            // half width is about 70 pixels at the back edge and 84 when near is 0.25.
            const double near = (y - top) / 40, across = off / (0.84 + 0.32 * std::sqrt(near));
            if (std::abs(across) > 0.95) continue;
            // Two sets of stripes are added: 0 is plain cloth, 1 a single stripe, 2 a crossing.
            // The root makes the rows taller as they come nearer.
            const int threads = (whole(across * 8) & 1) + (whole(std::sqrt(near) * 7) & 1);
            const bool shaded = dithers(x, y, (near - 0.45) * 4 * (0.55 + std::cos(off * 15)) + off * 0.4);
            p.at(x, y) = y + 1 > hem || std::abs(across) > 0.935 ? Ink : (shaded ? in_a_fold : checks)[threads];
        }
    }
    constexpr Point at{her_face.x, 165};
    ending::lay(p, {160, 150, 276, 182}, [&](Figure& f) {
        f.ball(at + Point{1, 3}, {45, 8}, Bone[4]).ball(at, {48, 8}, Bone[1]).ball(at, {34, 5}, Bone[3]);
        f.ball(at + Point{0, 1}, {33, 4}, Bone[2]).ring(at, {44, 7}, Gold[2]);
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
        f.group({.at = {30, 203}, .scale = 0.9}, [&] { draw_stalk(f, Ink); });
        f.group({.at = {322, 206}, .scale = 0.6, .mirrored = true}, [&] { draw_stalk(f, Ink); });
        f.group({.at = {292, 204}, .scale = 0.6}, [&] { draw_picnic_chair(f, Ink); }).outline(Colour{});
    });
});
KIND(Embers, EndingSet, sprEmbers, { life = [](Canvas& canvas, int age) { ending::drift(canvas, age, embers); }; });

ROOM(room184, Nowhere) {
    plan.entry([] {
            stop_all_sounds();
            play(snd_lastdance);
        })
        .place<Embers>(176, 112)
        .place<objCreditsNeutral>(176, 112, [](objCreditsNeutral& cards) { cards.feeds_her = true; })
        .place<objTransition>(0, 0);
}

VARIANT(credittimer_geno2, RoomTimer, { frames = 230, leads_to = room186; });

// The same embers drift on, and go out.
ROOM(room185, Nowhere) {
    // Starting age at 2000 puts the embers where a long run would have them. With dusk equal to
    // it, the first end_step already begins the fade; at 0.01 a frame that takes 100 of the
    // timer's 230, and the rest is black.
    plan.place<Embers>(176, 112, [](Embers& it) { it.age = it.dusk = 2000; }).place<credittimer_geno2>(0, 0);
}

// ---- The dawn: a red line runs along the horizon, and opens like an eye

SPRITE(sprRedSky, ending::view, [](Picture& p, int) { red_sky(p); });
SPRITE(sprRedHills, ending::view, [](Picture& p, int) { hills(p); });
// Sky and hills are kept as separate sprites because the queen must later fit between them.
SPRITE(sprRedDawn, ending::view, [](Picture& p, int) {
    p = sprRedSky.frame(0);
    Canvas(p).picture(sprRedHills.frame(0), 0, 0);
});

// The scene is drawn whole, then covered by rows of ink. Until age 50 every row is fully dark;
// after that the horizon clears first, near age 128, and the top row last, at 185. The timer's 200
// frames leave a short clear view.
static void dawn(Canvas& canvas, int age) {
    constexpr double line_drawn = 50, wide_open = 185;
    wind_on_the_hills(canvas, age);
    const double open = std::pow(std::max(0.0, age - line_drawn) / (wide_open - line_drawn), 2);
    for (double y = 0; y < 224; y++) {
        const double dark = 1 - open * 3 + std::abs(y - horizon) / 75;
        if (dark > 0) canvas.box({0, y, 352, y + 1}, Ink, std::min(dark, 1.0));
    }
    // The line has to come after the ink, or it would be hidden. It grows to 220 on both sides by
    // age 50, just past the left edge from x = 218, and is gone when open reaches 0.25, near age
    // 118.
    const double reach = 220 * age / line_drawn;
    if (open < 0.25) canvas.box({her_face.x - reach, horizon, her_face.x + reach, horizon + 1}, Blood[2], 1 - 4 * open);
}
KIND(RedDawn, EndingSet, sprRedDawn, { life = dawn; });

VARIANT(credittimer_geno4, RoomTimer, { frames = 200, leads_to = roomGenoVuntEnd2; });

ROOM(room186, Nowhere) {
    plan.entry([] { play(genoreveal); }).place<RedDawn>(176, 112).place<credittimer_geno4>(0, 0);
}

// ---- The panel

SPRITE(sprPanel_Genocide_Ending, ending::view, [](Picture& p, int) {
    p = sprRedSky.frame(0);
    paint_throne(p, her_face);
});
// The hills have no sky of their own, so whatever is drawn before them shows above their crests.
SPRITE(sprLaidHills, ending::view, [](Picture& p, int) {
    p = sprRedHills.frame(0);
    table(p);
});

// The queen is drawn over the throne in the sprite, and the laid table then covers her lower part.
// Copying from row 104 down loses nothing, as even the mill's sails stay below it.
static void at_table(Canvas& canvas, int age) {
    draw_queen_at_table(canvas, her_face, age);
    canvas.part(sprLaidHills.frame(0), {0, 104, 352, 224}, 0, 104);
    wind_on_the_hills(canvas, age);
}

class objPanel_Genocide_Ending : public EndPanel {
public:
    objPanel_Genocide_Ending() { life = at_table; }
    void step() override {
        // Clearing waits in go_out closes this test, so a second press cannot start the script
        // again. It also takes the prompt away at once.
        if (waits && anything_pressed(pad_up)) act(go_out());
    }

private:
    Script go_out() {
        waits = false;
        // Half opacity lays half ink over the picture for a moment before it vanishes, so it goes
        // out in two steps.
        opacity = 0.5;
        co_await after(7);
        visible = false;
        co_await after(100);
        go_to(roomGenoVuntEnd);
    }
};
OBJECT(objPanel_Genocide_Ending, EndPanel).sprite(sprPanel_Genocide_Ending).depth(0);

// She arrives with a clap of thunder.
ROOM(roomGenoVuntEnd2, Nowhere) {
    // The wind loop started here runs on through the panel and is stopped on entry to
    // roomGenoVuntEnd.
    plan.entry([] {
            play(snd_lightning, {.gain = 0.6, .pitch = 0.6});
            loop(snd_windblow, {.gain = 0.35});
        })
        .place<CardTable>(0, 0)
        .place<objPanel_Genocide_Ending>(176, 112)
        .place<objTransition_2>(0, 0);
}

// Only a passage: its entry ends the wind and moves straight on to the talk.
ROOM(roomGenoVuntEnd, Nowhere) {
    plan.entry([] {
            stop(snd_windblow);
            go_to(roomGenoVuntEndTalk);
        })
        .place<CardTable>(0, 0);
}
