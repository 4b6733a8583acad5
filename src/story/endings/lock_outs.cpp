// What a new start shows in place of the title, once an ending has left nothing to begin with.
#include "art/fonts.h"
#include "art/lettering.h"
#include "levels/land.h"
#include "menus/menu_pictures.h"
#include "music/sounds.h"
#include "runtime/window.h"
#include "story/endings/mourning.h"
#include "story/endings/props.h"

class objSkipIntro;
class objTransition;
class obj_startovergeno;
class obj_startoversuicide;

static void lock_out(const char* caption, const Sound& heard) {
    window.caption = caption;
    destroy_all<objSkipIntro>();
    loop(heard);
}

// ---- The title's meadow with nobody on it, and no worlds on its horizon

// She has left the crusts.
static void eaten_title(Picture& p) {
    Picture word(260, 64);
    draw_tofu_word(word, "VUNTARI", {130, 32}, {.height = 36, .ramp = far(Blood)});
    {
        Figure bites(word);
        for (int tooth = 0; tooth < 30; tooth++) {
            const double x = 9.0 * tooth, deep = 14 + 15 * std::abs(std::sin(tooth * 0.42 + 0.6));
            bites.limb({x, 0}, {x, deep}, 6, Colour{});
        }
        bites.outline(Colour{});
    }
    Canvas(p).picture(word, 46, 20);
}

SPRITE(sprNothingLeft, ending::view, [](Picture& p, int) {
    constexpr int horizon = 136;
    constexpr Colour reds[] = {Ink,      Ink,      0x240e24, 0x2c0c22, 0x340c24, 0x420c26, 0x520c2a,
                               0x640e2e, Blood[4], 0x9c1636, Blood[3], 0xdc3c44, 0xf0684c};
    Picture shore = sprTitleShore.frame(0);
    ending::recolour(shore, reds);
    ending::sky(p, {.shades = reds, .horizon = horizon + 14, .clouds = 0.06});
    Canvas(p).part(shore, {0, horizon, 352, 224}, 0, horizon);
    eaten_title(p);
    Canvas(p).text("there is nothing left.", 176, 78,
                   {.font = &f_chat, .colour = Blood[1], .across = 0.5, .outline = Ink});
    ending::lay(
        p, {236, 110, 330, 216},
        [](Figure& f) {  // where he used to stand
            f.group({.at = {288, 160}, .tilt = 152}, [&] { draw_large_axe(f); });
            f.ball({304, 217}, {32, 11}, Ink);
        },
        0xe89098);
});

static void empty_meadow(Canvas& canvas, int age) {
    constexpr Colour blades[] = {0x340c24, 0x240e24, Ink};
    ending::glints(canvas, age, {104, 138, 280, 170}, 0xf0684c, 30);
    ending::drift(canvas, age, {Bone[4], Blood[4], {0.2, 0.25}});
    ending::grass(canvas, age, blades, 30);
}
KIND(NothingLeft, EndingSet, sprNothingLeft, { life = empty_meadow; });

ROOM(roomGenoEmpty, Nowhere)
    .entry([] { lock_out("there is nothing left.", snd_seawaves); })
    .place<NothingLeft>(176, 112)
    .place<obj_startovergeno>(128, 160)
    .place<objTransition>(0, 0);

// ---- A small stone, and the title's flower bowed over it

constexpr Point stone{266, 166};

static void gravestone(Figure& f) {
    f.part([&] {
        f.form({{-20, 2, cusp},
                {-21, -24},
                {-19, -52, cusp},
                {-9, -43},
                {8, -43},
                {19, -52, cusp},
                {21, -24},
                {20, 2, cusp}},
               Bone, {.puff = 0.35});
        f.line({{-12, -31}, {-8, -29}, {-4, -31}}, Bone[4]).line({{3, -31}, {7, -29}, {11, -31}}, Bone[4]);
        f.fold({{12, -44}, {14, -39}, {12, -36}}, 1).shade({{-22, -5}, {-8, -3}, {6, -6}, {22, -9}, {22, 4}, {-22, 4}});
    });
    f.part([&] { f.block({0, 3}, {27, 4}, far(Bone), 7); });
    f.ball({-14, 14}, {13, 2.5}, Bone).group({.at = {-14, 13}, .scale = 0.65}, [&] { draw_nigiri(f); });
}

SPRITE(sprSmallStone, ending::view, [](Picture& p, int) {
    using mourning::greys;
    constexpr Colour cape[] = {greys[7], greys[6], greys[5]},
                     turf[] = {greys[6], greys[4], greys[3], greys[2], greys[1]};
    mourning::paint_coast(p, 112);
    ending::slope(p, {{104, 102, 116, 150, 190, 190, 190, 190, 190}, cape, 40, 1});
    ending::lay(p, {20, 84, 50, 106}, [](Figure& f) {  // his house, far away; the lamp is still on
        f.flat({{27, 104}, {27, 97}, {25, 97}, {27, 88}, {31, 92}, {38, 92}, {42, 88}, {44, 97}, {42, 97}, {42, 104}},
               greys[4]);
        f.dot({33, 99}, greys[2], 3, 5).dot({38, 98}, White, 2, 2).outline(Colour{});
    });
    ending::slope(p, {{178, 176, 168, 154, 158}, turf, 60, 6});
    ending::lay(p, {232, 108, 300, 186}, [](Figure& f) { f.group({.at = stone}, [&] { gravestone(f); }); });
    ending::recolour(p, greys);
    ending::lay(p, {240, 140, 292, 160}, [](Figure& f) {
        f.form({{244, 143, cusp}, {266, 146}, {288, 142, cusp}, {288, 149, cusp}, {266, 154}, {244, 150, cusp}}, Gold,
               {.puff = 0.5});
        f.fold({{250, 148}, {262, 150}, {276, 149}}, 1);
    });
});

constexpr int nod = 8;  // frames
SPRITE(sprBowedFlower, {.width = 100, .height = 130, .origin = {76, 128}, .frames = nod}, [](Figure& f, int frame) {
    constexpr Ramp stalk{mourning::greys[5], mourning::greys[4], mourning::greys[3], mourning::greys[2]};
    constexpr Ramp faded{mix(Sea[1], Bone[2], 0.6), mix(Sea[2], Bone[3], 0.6), mix(Sea[3], Bone[4], 0.6), Steel[4]};
    const Point head{30 + 1.5 * wave(frame, nod), 36 + wave(frame, nod, 1)};
    f.strand({{76, 127}, {81, 90}, {78, 48}, {62, 18}, {42, 16}, head}, {2.6, 1.5}, stalk);
    f.form({{80, 100, cusp}, {86, 84}, {98, 78, cusp}, {93, 94}}, stalk, {.puff = 0.5});
    f.form({{79, 66, cusp}, {68, 54}, {55, 58, cusp}, {66, 67}}, stalk, {.puff = 0.5});
    f.group({.at = head, .tilt = 20 + 3 * wave(frame, nod)}, [&] { draw_flower(f, 19, faded); });
});

static void at_the_stone(Canvas& canvas, int age) {
    ending::glints(canvas, age, {130, 114, 240, 140}, mourning::greys[9], 24);
    canvas.sprite(sprBowedFlower, age / 22, stone.x + 46, stone.y + 2);
    ending::scarf(canvas, age, stone + Point{20, -21});
    mourning::wind(canvas, age);
}
KIND(SmallStone, EndingSet, sprSmallStone, { life = at_the_stone; });

ROOM(roomCredits_Grave, Nowhere)
    .entry([] { lock_out("...", snd_windblow); })
    .place<SmallStone>(176, 112)
    .place<obj_startoversuicide>(128, 160)
    .place<objTransition>(0, 0);
