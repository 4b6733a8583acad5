// After LEAVE: the credits in grey, and the door that he does not come home to. Tom has brought his things back.
#include "cast/officer_pictures.h"
#include "levels/land.h"
#include "menus/menu_pictures.h"
#include "music/sounds.h"
#include "runtime/files.h"
#include "state/globals.h"
#include "story/endings/credits.h"
#include "story/endings/mourning.h"
#include "story/endings/panels.h"
#include "story/endings/props.h"
#include "story/endings/tunes.h"

class credittimer_su;
class objTransition;

using mourning::greys;

void mourning::paint_coast(Picture& p, int horizon) {
    constexpr Colour sky[] = {greys[3], greys[4], greys[5], greys[6], greys[7], greys[8], greys[9]};
    constexpr Colour sea[] = {greys[7], greys[6], greys[5], greys[4]};
    ending::sky(p, {.shades = sky, .horizon = horizon + 8, .clouds = 0.11});
    ending::sea(p, sea, horizon);
}

void mourning::wind(Canvas& canvas, int age) {
    constexpr Colour blades[] = {greys[2], greys[1], Ink};
    ending::drift(canvas, age, petals);
    ending::grass(canvas, age, blades, 28);
}

// ---- The credits

SPRITE(sprGreyField, ending::view, [](Picture& p, int) {
    constexpr Colour shades[] = {Ink, Ink, Ink, Ink, Ink, greys[1], greys[2], greys[3], greys[4]};
    ending::sky(p, {.shades = shades, .horizon = 224, .clouds = 0.04});
});
KIND(GreyField, EndingSet, sprGreyField, { life = mourning::wind; });

ROOM(room184su, Nowhere)
    .entry([] {
        stop_all_sounds();
        play(snd_nothome);
    })
    .place<GreyField>(176, 112)
    .place<objCreditsNeutral>(176, 112, [](objCreditsNeutral& cards) { cards.grey = true; })
    .place<objTransition>(0, 0);

ROOM(room184suwait, Nowhere).place<GreyField>(176, 112, [](GreyField& it) { it.dusk = 0; }).place<credittimer_su>(0, 0);

// ---- The panel

namespace {

constexpr Point lamp{303, 104};

// Plaster and thatch, with two pinched corners like its owner.
void house(Picture& p) {
    constexpr Colour plaster[] = {greys[9], greys[8], greys[7], greys[6], greys[4]};
    constexpr Colour straw[] = {greys[6], greys[5], greys[4], greys[3], greys[2]};
    for (int x = 164; x < 346; x++) {
        const double off = std::abs(x - 255) / 91.0;
        const double ridge = 30 - 26 * std::exp(-std::pow((off - 0.72) / 0.16, 2)) + 52 * std::pow(off, 9);
        const double eave = 74 + 12 * off * off - 9 * std::exp(-off * off * 14) + 3 * brush::scatter(x / 2, 3);
        for (int y = whole(eave); y < 186 && off < 0.86; y++) {
            const double under_the_eave = std::max(0.0, 1 - (y - eave) / 14), damp = std::max(0.0, (y - 160) / 70.0);
            const double worn = brush::lumps(x / 11.0, y / 7.0) * 0.2;
            const double share = (x - 176) / 420.0 + under_the_eave + damp + worn;
            p.at(x, y) = off > 0.848 ? Ink : brush::shade(plaster, share, x, y);
        }
        for (int y = whole(ridge); y < eave; y++) {
            const double stalk = brush::lumps((x - 255) / (1 + y / 110.0), y / 9.0, 2);
            const double course = std::fmod(eave - y + 4 * stalk, 15) < 2.5 ? 0.3 : 0;
            const bool edge = y == whole(ridge) || y + 1 >= eave;
            p.at(x, y) = edge ? Ink : brush::shade(straw, (x - 164) / 520.0 + stalk * 0.5 + course, x, y);
        }
    }
}

void door(Figure& f) {
    for (double side : {-1, 1})
        for (int course = 0; course < 5; course++) f.block({255 + 26 * side, 174.0 - 11 * course}, {5, 5.5}, far(Bone));
    for (int stone = 0; stone < 7; stone++) {
        const double round = 13 + 25.7 * stone;
        f.group({.at = Point{255, 124} + polar(26, round), .tilt = round}, [&] { f.block({}, {5.5, 5.6}, far(Bone)); });
    }
    f.ball({255, 124}, 22, Ink)
        .dot({233, 124}, Ink, 44, 56)
        .ball({256, 125}, 20, Wood[3])
        .dot({236, 125}, Wood[3], 40, 54);
    for (double x : {245, 255, 265}) {
        const double top = x == 255 ? 105 : 108;
        f.dot({x, top}, Wood[4], 1, whole(179 - top)).dot({x + 1, top + 3}, Wood[2], 1, whole(174 - top));
    }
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

void what_was_left(Figure& f) {
    f.group({.at = {234, 158}, .tilt = -12, .scale = 0.75}, [&] { draw_large_axe(f); });
    f.ball({268, 187}, {14, 2.6}, Bone).group({.at = {268, 186}, .scale = 0.7}, [&] { draw_nigiri(f); });
    for (Point head : {Point{301, 158}, {319, 156}, {310, 149}}) {
        f.line({{310, 182}, {(310 + head.x) / 2 + 1, 168}, head}, Leaf[4]);
        f.group({.at = head, .tilt = head.x * 9}, [&] { draw_flower(f, 7, Bone); });
    }
    f.part([&] { f.block({310, 184}, {7, 9}, far(Steel), 4).dot({305, 179}, White, 1, 8); });
}

// He has taken his hat off, and cannot make up his mind to go.
void tom_at_the_gate(Figure& f) {
    for (int post = 0; post < 9; post++) {
        const double x = post < 4 ? 4 + 13 * post : 52 + 13 * post, y = 163 + post * 0.8;
        f.limb({x, y}, {x + post % 3 - 1, y - 16}, 1.8, far(Bone));
        if (post != 3 && post != 8) f.limb({x, y - 11}, {x + 13, y - 10}, 1, far(far(Bone)));
    }
    f.group({.at = {72, 168}}, [&] {
        officer::draw(
            f, {.nod = 16, .near_hand = {2, 11}, .far_hand = {5, 12}, .eye = OfficerPose::shut, .bareheaded = true},
            {.rank = OfficerLook::tom});
        f.group({.at = {6, -10}, .tilt = -70}, [&] { f.ball({}, {8, 1.6}, Wood).block({0, -3}, {4, 3}, Wood); });
    });
}

void at_the_door(Canvas& canvas, int age) {
    ending::glints(canvas, age, {0, 122, 168, 134}, greys[9], 22);
    ending::glow(canvas, lamp, 27 + std::sin(age * 0.09), Cream);
    ending::scarf(canvas, age, {236, 146});
    mourning::wind(canvas, age);
}

}

SPRITE(sprPanel_Suicide_Ending, ending::view, [](Picture& p, int) {
    constexpr Colour lawn[] = {greys[6], greys[4], greys[3], greys[2], greys[1]};
    mourning::paint_coast(p, 120);
    ending::slope(p, {{156, 154, 160, 168, 166}, lawn, 64, 5});
    house(p);
    ending::lay(p, {0, 128, 170, 176}, tom_at_the_gate);
    ending::lay(p, {70, 170, 210, 208}, [](Figure& f) {
        for (int stone = 0; stone < 6; stone++) {
            const Point at{84 + 17.0 * stone + stone * stone * 0.8, 175 + 9 * std::sqrt(stone)};
            f.block(at, {5.0 + stone, 1.6 + stone * 0.35}, far(far(Bone)), 2.6);
        }
    });
    ending::lay(p, {198, 90, 306, 198}, door);
    ending::lay(p, {180, 100, 220, 140}, window);
    ending::lay(p, {290, 80, 320, 118}, porch_lamp);
    ending::lay(p, {206, 106, 330, 196}, what_was_left);
    ending::recolour(p, greys);
});

class objPanel_Suicide_Ending : public EndPanel {
public:
    objPanel_Suicide_Ending() { life = at_the_door; }
    void created() override {
        EndPanel::created();
        global.postsuicide = true;
        IniFile("postsuicide.ini").set("savepostsuicide", "currentpostsuicide", 1.0);
    }
    void step() override {
        if (anything_pressed()) end_game();
    }
};
OBJECT(objPanel_Suicide_Ending, EndPanel).sprite(sprPanel_Suicide_Ending);

ROOM(room189, Nowhere)
    .entry([] { loop(snd_windblow, {.gain = 0.5}); })
    .place<objPanel_Suicide_Ending>(176, 112)
    .place<objTransition>(0, 0);
