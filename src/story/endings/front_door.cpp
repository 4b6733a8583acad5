// After LEAVE: the credits in grey, and the door that he does not come home to. Tom has brought his things back.
#include "framework/timers.h"
#include "levels/land.h"
#include "menus/menu_pictures.h"
#include "music/sounds.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/save_files.h"
#include "story/endings/credits.h"
#include "story/endings/mourning.h"
#include "story/endings/panels.h"
#include "story/endings/props.h"
#include "story/endings/tunes.h"

class objTransition;

using mourning::greys;

// The sky is carried 8 rows below the horizon and the sea painted over it, so no gap can open
// between them.
void mourning::paint_coast(Picture& p, int horizon) {
    constexpr Colour sky[] = {greys[3], greys[4], greys[5], greys[6], greys[7], greys[8], greys[9], greys[10]};
    constexpr Colour sea[] = {greys[5], greys[6], greys[7], greys[7], greys[6]};
    ending::sky(p, {.shades = sky, .horizon = horizon + 8, .clouds = 0.11});
    ending::sea(p, sea, horizon);
}

// Shared by the grey field and the panel. The grass comes after the petals and so stands in front
// of them.
void mourning::wind(Canvas& canvas, int age) {
    constexpr Colour blades[] = {greys[2], greys[1], Ink};
    ending::drift(canvas, age, petals);
    ending::grass(canvas, age, blades, 28);
}

// ---- The credits

SPRITE(sprGreyField, ending::view, [](Picture& p, int) {
    // Nine of the thirteen shades are Ink, so grey comes in only with the last four.
    constexpr Colour shades[] = {Ink, Ink, Ink, Ink, Ink, Ink, Ink, Ink, Ink, greys[1], greys[2], greys[3], greys[4]};
    ending::sky(p, {.shades = shades, .horizon = 224, .clouds = 0.04});
});
KIND(GreyField, EndingSet, sprGreyField, { life = mourning::wind; });

ROOM(room184su, Nowhere) {
    plan.entry([] {
            // Silence first: the other way round, the new tune would be stopped with the rest.
            stop_all_sounds();
            play(snd_nothome);
        })
        .place<GreyField>(176, 112)
        .place<objCreditsNeutral>(176, 112, [](objCreditsNeutral& cards) { cards.mourns = true; })
        .place<objTransition>(0, 0);
}

VARIANT(credittimer_su, RoomTimer, { frames = 230, leads_to = room189; });

ROOM(room184suwait, Nowhere) {
    // Both counters start at 2000, so the field does not begin again from age 0 while the timer
    // runs its 230 frames.
    plan.place<GreyField>(176, 112, [](GreyField& it) { it.age = it.dusk = 2000; }).place<credittimer_su>(0, 0);
}

// ---- The panel

namespace {

// Shared by the drawing of the lamp and its live glow, so the two stay together.
constexpr Point lamp{303, 104};

// Plaster and thatch, with two pinched corners like its owner.
void house(Picture& p) {
    constexpr Colour plaster[] = {greys[9], greys[8], greys[7], greys[6], greys[4]};
    constexpr Colour straw[] = {greys[6], greys[5], greys[4], greys[3], greys[2]};
    // The thatch gets a picture of its own so that it can be outlined alone and then laid over the
    // walls. 100 rows are enough, as the eave hangs no lower than about 89.
    Picture roof(p.width, 100);
    for (int x = 164; x < 346; x++) {
        const double off = std::abs(x - 255) / 91.0;
        // The bell curve lifts the ridge near 0.72 of the half width, about 65 pixels from the
        // middle: there it is at about 7 instead of 30, which makes the two corners. The ninth
        // power does little until the very ends, where it drops the ridge to about 81.
        const double ridge = 30 - 26 * std::exp(-std::pow((off - 0.72) / 0.16, 2)) + 52 * std::pow(off, 9);
        // Hangs lowest at the ends, about 86, and is lifted to 65 over the door; scatter frays it
        // by up to 3, in steps two columns wide.
        const double eave = 74 + 12 * off * off - 9 * std::exp(-off * off * 14) + 3 * brush::scatter(x / 2, 3);
        // The wall stops at 0.86 of the half width, so the thatch juts out beyond it.
        for (int y = whole(eave); y < 186 && off < 0.86; y++) {
            const double under_the_eave = std::max(0.0, 1 - (y - eave) / 14), damp = std::max(0.0, (y - 160) / 70.0);
            const double worn = brush::lumps(x / 11.0, y / 7.0) * 0.2;
            const double share = (x - 176) / 420.0 + under_the_eave + damp + worn;
            // A higher share is darker. The limit of 0.848 catches just the outermost column on
            // each side, 78 pixels from the middle, and inks it as the outline.
            p.at(x, y) = off > 0.848 ? Ink : brush::shade(plaster, share, x, y);
        }
        for (int y = whole(ridge); y < eave; y++) {
            const double stalk = brush::lumps((x - 255) / (1 + y / 110.0), y / 9.0, 2);
            // Measured up from the eave, so the dark bands, 15 rows apart, follow its curve.
            const double course = std::fmod(eave - y + 4 * stalk, 15) < 2.5 ? 0.3 : 0;
            roof.set(x, y, brush::shade(straw, (x - 164) / 520.0 + stalk * 0.5 + course, x, y));
        }
    }
    Figure(roof).outline();
    Canvas(p).picture(roof, 0, 0);
}

void door(Figure& f) {
    for (double side : {-1, 1})
        for (int course = 0; course < 5; course++) f.block({255 + 26 * side, 174.0 - 11 * course}, {5, 5.5}, far(Bone));
    for (int stone = 0; stone < 7; stone++) {
        // Seven stones from 13 to about 167 degrees, each turned to its own angle, close the arch
        // over the jambs.
        const double round = 13 + 25.7 * stone;
        f.group({.at = Point{255, 124} + polar(26, round), .tilt = round}, [&] { f.block({}, {5.5, 5.6}, far(Bone)); });
    }
    f.ball({255, 124}, 22, Ink)
        .dot({233, 124}, Ink, 44, 56)
        .ball({256, 125}, 20, Wood[3])
        .dot({236, 125}, Wood[3], 40, 54);
    // The lengths are counted back from a fixed row, so the dark grooves end level at 179 though
    // the middle one starts higher: 71 long from 108, 74 from 105.
    for (auto [x, top] : {Point{245, 108}, {255, 105}, {265, 108}})
        f.dot({x, top}, Wood[4], 1, whole(179 - top)).dot({x + 1, top + 3}, Wood[2], 1, whole(174 - top));
    for (double y : {128, 164}) f.dot({258, y}, Ink, 18, 3).dot({260, y + 1}, Steel[3]).dot({271, y + 1}, Steel[3]);
    f.ball({256, 118}, 6, Wood[1]).ball({256, 118}, 4.5, Ink).ball({270, 148}, 2.6, Steel);
    f.part([&] { f.block({255, 183}, {40, 4.5}, far(Bone), 8); });
    f.part([&] { f.block({252, 191}, {50, 4.5}, far(Bone), 8); });
}

void window(Figure& f) {
    f.ball({200, 118}, 15, Wood).ball({200, 118}, 12, Ink);
    f.form({{190, 112}, {198, 107, cusp}, {194, 118}, {192, 126, cusp}}, far(Bone));
    f.form({{210, 112}, {202, 107, cusp}, {206, 118}, {208, 126, cusp}}, far(Bone));
    f.dot({199, 106}, Wood[2], 2, 24).dot({188, 117}, Wood[2], 24, 2).block({200, 135}, {17, 2.5}, Wood, 8);
}

// It has been left on for him.
void porch_lamp(Figure& f) {
    f.group({.at = lamp}, [&] {
        f.line({{12, -6}, {12, -16}, {5, -19}, {0, -15}, {0, -10}}, Ink, 2);
        f.flat({{-6, -6}, {6, -6}, {4, 8}, {-4, 8}}, White).flat({{-8, -6}, {0, -12}, {8, -6}}, Steel[4]);
        f.dot({-5, 8}, Steel[4], 10, 2).ball({0, 2}, {1.6, 3}, Bone[2]);
    });
}

void his_axe(Figure& f) {
    f.group({.at = {257, 161}, .tilt = -11, .scale = 0.72}, [&] { draw_large_axe(f); });
}

void gifts(Figure& f) {
    f.ball({224, 188}, {14, 2.6}, Bone[4]).group({.at = {224, 187}, .scale = 0.75}, [&] {
        draw_nigiri(f, far(Blood));
    });
    for (Point head : {Point{303, 165}, {325, 162}, {313, 152}}) {
        f.line({{314, 186}, {(314 + head.x) / 2, 173}, head}, Ink);
        f.group({.at = head, .tilt = head.x * 9}, [&] { draw_flower(f, 6, Bone); });
    }
    // The vase goes on last and covers the ends of the stems.
    f.part([&] { f.block({314, 188}, {7, 9}, far(Steel), 4).dot({309, 183}, White, 1, 8); });
}

void fence(Figure& f) {
    for (int post = 0; post < 13; post++) {
        // Each post stands 0.6 lower than the one before. Its rails reach 14 further on, to where
        // the next post stands, and are drawn first, so the posts come in front.
        const double x = 3 + 14 * post, y = 160 + post * 0.6, lean = 3 * brush::scatter(post, 4) - 1;
        f.stroke({{x, y - 12}, {x + 14, y - 11}}, greys[2], 2).stroke({{x, y - 5}, {x + 14, y - 4}}, greys[2]);
        f.limb({x, y}, {x + lean, y - 17}, {1.8, 1.4}, greys[2]).dot({x + lean - 1, y - 17}, greys[5], 1, 5);
    }
    f.outline(Colour{});
}

// He has taken his hat off, and cannot make up his mind to go.
void tom(Figure& f) {
    constexpr Ramp coat{greys[6], greys[5], greys[3], greys[2]}, boots{greys[3], greys[2], greys[1], Ink};
    // Measured from the ground between his feet, where y is 0. The legs come first, so the hem of
    // the coat falls over them.
    for (double x : {7, -7}) {
        f.strand({{x, -20}, {x, -5}}, 4.4, boots);
        f.form({{x - 5, 0, cusp}, {x - 4, -7}, {x + 4, -6}, {x + 10, -3}, {x + 10, 0, cusp}}, boots);
    }
    f.part([&] {
        f.form({{-9, -59},
                {7, -60},
                {15, -52},
                {18, -36},
                {19, -24},
                {24, -14, cusp},
                {8, -12},
                {-6, -13},
                {-17, -15, cusp},
                {-17, -34},
                {-16, -50}},
               coat, {.puff = 0.6});
        f.fold({{-9, -32}, {-10, -23}, {-9, -15}})
            .fold({{3, -27}, {5, -20}, {7, -13}}, 1)
            .fold({{13, -34}, {14, -24}, {17, -15}}, 1);
    });
    f.group({.at = {4, -58}, .tilt = -16}, [&] {
        f.part([&] {
            f.form({{-14, -8}, {-11, -18}, {-3, -23}, {0, -27, cusp}, {3, -23}, {11, -18}, {15, -8}, {10, 1}, {-9, 1}},
                   Ramp{Bone[1], Bone[1], Bone[2], Bone[3]});
            for (double pleat : {-1.0, 0.0, 1.0}) f.fold({{pleat, -24}, {pleat * 5, -20}, {pleat * 7, -16}}, 1);
        });
        f.line({{2, -9}, {4, -7.5}, {6, -9}}, Ink).line({{10, -9}, {12, -7.5}, {13, -9}}, Ink);
        f.line({{1, -12}, {6, -13.5}}, Steel[3], 2).line({{10, -13.5}, {13, -12}}, Steel[3], 2);
        f.form({{9, -5.5, cusp}, {4, -4.5}, {1, 2, cusp}, {6, 0}, {9, -2, cusp}, {13, 0}, {17, 1, cusp}, {14, -4.5}},
               greys[3], {.shadow = 0});
    });
    // The collar waits for the head so that it can cover its lower edge.
    f.form({{-12, -63, cusp}, {-3, -57}, {3, -52, cusp}, {-8, -53}, {-14, -56, cusp}}, coat, {.shadow = 1});
    f.group({.at = {17, -34}, .tilt = 10}, [&] {
        constexpr Ramp felt{greys[8], greys[7], greys[6], greys[4]};
        f.form({{0, -15}, {9, -8}, {10, 5}, {0, 15}, {-9, 8}, {-10, -5}}, felt, {.puff = 0.25});
        f.ball({2, 0}, {6.5, 9}, greys[1])
            .form({{4, -7}, {12, -6}, {14, 0}, {12, 6}, {4, 7}, {0, 0}}, felt, {.shadow = 1});
        f.fold({{10, -4}, {9, 0}, {10, 4}}, 1).dot({-3, -3}, White, 3, 1).dot({-2, -4}, White, 1, 3);
    });
    // Sleeve and hand follow the hat, so that the hand lies on top of it.
    f.strand({{-6, -49}, {-7, -35}, {3, -30}}, {5.5, 3.8}, coat, {.root = {-6, -51}});
    f.hand({.at = {4, -30}, .tilt = 10, .scale = 0.85}, Bone, Figure::clenched);
}

// The moving things, laid over the still picture. The glow swells between 26 and 28 about once in
// 70 counts of `age`; the wind comes last and passes in front.
void at_the_door(Canvas& canvas, int age) {
    ending::glints(canvas, age, {112, 122, 168, 140}, greys[10], 12);
    ending::glow(canvas, lamp, 27 + std::sin(age * 0.09), Cream);
    ending::scarf(canvas, age, {259, 150});
    mourning::wind(canvas, age);
}

}

SPRITE(sprPanel_Suicide_Ending, ending::view, [](Picture& p, int) {
    constexpr Colour lawn[] = {greys[4], greys[2], greys[3], greys[3], greys[2], greys[1]};
    mourning::paint_coast(p, 120);
    // From back to front: the fence goes before the first slope and the house before the second,
    // so that the ground covers their feet.
    ending::lay(p, {0, 136, 180, 172}, fence);
    ending::slope(p, {{158, 160, 165, 168, 166}, lawn, 58, 5});
    house(p);
    // The first four heights, 230, lie below the 224-high view, so this nearer ground shows only
    // towards the right, under the house.
    ending::slope(p, {{230, 230, 230, 230, 184, 184, 185, 183, 186}, std::span(lawn).subspan(2), 40, 9});
    ending::lay(p, {90, 186, 210, 216}, [](Figure& f) {
        for (Point stone : {Point{188, 198}, {161, 201}, {133, 203}, {106, 207}})
            f.block(stone, {10, 2.8}, far(far(Bone)), 2.6);
    });
    ending::lay(p, {44, 116, 112, 212}, [](Figure& f) { f.group({.at = {70, 208}}, [&] { tom(f); }); });
    ending::lay(p, {198, 90, 306, 198}, door);
    ending::lay(p, {180, 100, 220, 140}, window);
    ending::lay(p, {290, 80, 320, 118}, porch_lamp);
    ending::lay(p, {230, 110, 280, 194}, his_axe);
    ending::lay(p, {206, 140, 336, 200}, gifts);
    // Has to be last, as it turns what has been painted so far into greys. The glow of the lamp is
    // drawn live and keeps its Cream.
    ending::recolour(p, greys);
});

class objPanel_Suicide_Ending : public EndPanel {
public:
    objPanel_Suicide_Ending() { life = at_the_door; }
    void created() override {
        EndPanel::created();
        // With this set, locked_out_in() answers roomCredits_Grave, unless `failedpacifist` is set
        // as well.
        global.postsuicide = true;
        saved::suicide_panel_seen.set(true);
    }
    // Replaces the step of EndPanel without calling it: a press of anything ends the game.
    void step() override {
        if (anything_pressed()) end_game();
    }
};
OBJECT(objPanel_Suicide_Ending, EndPanel).sprite(sprPanel_Suicide_Ending);

ROOM(room189, Nowhere) {
    plan.entry([] { loop(snd_windblow, {.gain = 0.5}); })
        .place<objPanel_Suicide_Ending>(176, 112)
        .place<objTransition>(0, 0);
}
