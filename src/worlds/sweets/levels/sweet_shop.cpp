// The sweet shop, where he is the merchandise: tossed over the counters, shot through the drawers, and left to walk
// back along the top shelf, against the same springs.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "state/room_names.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"

class objEnemyActivation_PP_2;

namespace {

constexpr Ramp glass{0xfff8f0, 0xffe4dc, 0xf0c0c4, 0xc894ac}, enamel = sugared(Blood, 0.25),
                                                              chrome = sugared(Steel, 0.3);

// Drawer upon drawer, each with a label and a knob.
void weave_drawers(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            const int across = x & 31, down = y & 15;
            const bool gap = across == 0 || down == 0, label = across > 11 && across < 21 && down > 3 && down < 8;
            const bool knob = across > 14 && across < 18 && down > 9 && down < 12;
            grain.light(x, y, gap ? 10 : label || knob ? 250 : down == 1 || across == 1 ? 190 : 130);
        }
}
constexpr Stuff drawer_stuff{.weave = weave_drawers,
                             .bright = 0,
                             .fade = 0,
                             .darkest = 0,
                             .rounding = 1,
                             .rough = 0,
                             .built = true,
                             .soil = Ramp{0xffe8c0, 0xe0a078, 0xb87060, 0x784450}};

const Land Shop = sweets_land(roomLevel2_5_fixed, {&drawer_stuff});

}

SPRITE(sprGumballMachine, standing(116, 178, 1), [](Figure& f, int) {
    const Point globe{58, 66};
    f.block(globe, 52, Ramp(glass[3]), 2).block(globe - Point{1, 1}, 50, Ramp(glass[2]), 2);
    for (int row = 0; row < 8; row++)
        for (int i = 0; i < 10; i++) {
            const Point ball{8.0 + i * 11 + row % 2 * 5 + among(3, i, row, 1), 110.0 - row * 9.5 + among(3, i, row, 2)};
            if (distance(ball, globe) < 45 && ball.y > 40 + i * 2) f.ball(ball, 6, flavours[among(5, i, row, 3)]);
        }
    f.line({{19, 56}, {26, 38}, {42, 26}}, glass[1], 4).line({{99, 78}, {93, 92}, {84, 101}}, glass[1], 2);
    f.form({{32, 22, cusp}, {42, 10}, {74, 10}, {84, 22, cusp}}, enamel).ball({58, 5}, {6, 4}, chrome);
    f.form({{28, 112, cusp}, {88, 112, cusp}, {89, 144}, {102, 172, cusp}, {14, 172, cusp}, {27, 144}}, enamel,
           {.puff = 0.7});
    f.limb({27, 112}, {89, 112}, 3, chrome)
        .limb({31, 23}, {85, 23}, 2, chrome)
        .limb({13, 174}, {103, 174}, 4, far(enamel));
    f.block({58, 133}, {15, 14}, chrome, 6).dot({53, 122}, chrome[4], 10, 2).ball({58, 136}, 8, far(chrome));
    f.limb({48, 140}, {68, 132}, 2.4, chrome)
        .block({58, 161}, {11, 9}, chrome, 4)
        .block({58, 163}, {8, 7}, Ramp(enamel[4]), 4);
    f.ball({58, 164}, 5.5, flavours[0]).outline(Colour{});
});

SPRITE(sprSweetJar, standing(30, 46, 5), [](Figure& f, int variant) {
    const double top = 8 + variant % 3 * 5;
    f.block({15, (top + 46) / 2}, {14, (46 - top) / 2}, Ramp(glass[3]), 6)
        .block({14.5, (top + 45) / 2}, {12.5, (43 - top) / 2}, Ramp(glass[2]), 6);
    for (int row = 0; 41 - row * 4.5 > top + 9; row++)
        for (double x = 6 + row % 2 * 3; x < 25; x += 6) f.ball({x, 41 - row * 4.5}, {3, 2.6}, flavours[variant]);
    f.dot({4, top + 5}, glass[1], 2, 12)
        .dot({10, 31}, Cream, 11, 7)
        .dot({12, 33}, glass[4], 7)
        .dot({12, 35}, glass[4], 4);
    f.block({15, top - 1}, {11, 2.5}, chrome, 6).ball({15, top - 5}, 2.5, chrome).outline(Colour{});
});

// One bay of it; it hangs by its upper left corner.
SPRITE(sprShopAwning, {.width = 64, .height = 26}, [](Figure& f, int) {
    for (int stripe = 0; stripe < 4; stripe++) {
        const Ramp& cloth = stripe % 2 ? whipped_cream : flavours[0];  // not red: his hearts stand before it
        const double x = stripe * 16;
        f.block({x + 8, 18}, {8, 7}, Ramp(cloth[2]), 2).dot({x, 0}, cloth[2], 16, 5).dot({x, 5}, cloth[1], 16, 9);
        f.dot({x, 14}, cloth[3], 16, 1).dot({x, 15}, cloth[2], 16, 3);
    }
    f.outline(Colour{});
});

SPRITE(sprShopTill, standing(64, 66, 1), [](Figure& f, int) {
    constexpr Ramp brass = sugared(Gold, 0.3);
    f.block({30, 12}, {17, 10}, brass, 4).dot({18, 7}, Cream, 24, 10);
    for (double x : {23, 30, 37}) f.ring({x, 12}, {2.5, 3.5}, enamel[3]);  // no sale
    f.form({{12, 21, cusp}, {48, 21, cusp}, {53, 36}, {55, 54, cusp}, {5, 54, cusp}, {7, 36}}, brass, {.puff = 0.5});
    for (int row = 0; row < 3; row++)
        for (int key = 0; key < 6; key++)
            f.ball({30 + (key - 2.5) * (5.5 + row * 0.7), 30.0 + row * 8}, 2.4, flavours[(row + key) % 5]);
    f.limb({{54, 42}, {60, 42}, {60, 30}}, 1.2, chrome).ball({60, 28}, 2.6, enamel);
    f.block({30, 60}, {28, 6}, sugared(Wood), 9).ball({30, 60}, {4, 2}, brass).outline(Colour{});
});

// This way, and do not try to jump.
SPRITE(sprShopArrow, {.width = 26, .height = 16, .origin = {13, 0}, .frames = 3}, [](Figure& f, int lit) {
    for (int i = 0; i < 3; i++)
        f.stroke({{3.0 + i * 7, 2}, {8.0 + i * 7, 7}, {3.0 + i * 7, 12}}, i == lit ? Cream : Gold[3], 2);
    f.outline(Colour{});
});
MOVES(sprShopArrow, {.poses = 3});

ROOM(roomLevel2_5_fixed, Shop) {
    about(plan).residents = 6;
    plan.entry([] { global.pinksprite = true; })
        .map(R"(
                                                                                 55                                                                               555555
                                                                                 55                                                                               555555
                                                                                 55                                                                               555555
                                                                                 55           Xx                                        l xx                      555555
                   X                                                             55          XXXX     x           x         x          XxXxX           X               5
                  xXX                         Xx                 X           x   55   D     XxXxXx    X>    X>   xX    o    XX   X>   XXXxXxX         xXx        *  S C5
               555555555                   555555                Xx       l XX   555555555555555555555555555555555555555555555555555555555555555    55555555    ==555555
                5555555                     55555                5555555555555   555555555555555555555555555555555555555555555555555555555555555    55555555      555555
                5555555                     55555                5555555555555                   b                                   b                            555555
                5555555                     55555                5555555555555>                                      >                     >                      555555
                5555555     ^          ^    55555                5555555555555555                     x           66666                 66666                     555555
   P        ^   5555555    xXx    o   XXX   55555    ^      ^    5555555555555555                    xX          X66666                X66666                 ^X  555555
#################################################   666    6666665555555555555555       ###############################       ###############       ####################
#################################################   666    6666665555555555555555       ###############################       ###############       ####################
)")
        .like(sweets_level)
        .place<objEnemyActivation_PP_2>(0, 0);
    keep_in_view(plan);
    conceal(plan, {162, 4, 166, 5}, '5');
    wall_behind(plan, {78, 8, 155, 13}, '7');
    for (Point at : {Point{80, 8.2}, {115.6, 8.2}, {137.6, 8.2}}) hang(plan, sprShopArrow, at.x, at.y);
    nothing_behind(plan, {144, 6, 147, 7});
    landmark(plan, sprGumballMachine, 34, 12.1);
    for (double column = 83; column < 162; column += 4) landmark(plan, sprShopAwning, column, 0);
    decorate(plan, {{sprCandyCane, 1.2},         {sprSweetJar, 5.5},         {sprLollipop, 9.5},
                    {sprSweetJar, 16.5, 1},      {sprSweetJar, 22.5, 2},     {sprLiquorice, 25},
                    {sprCandyCane, 42, 1, 7},    {sprSweetJar, 44.5, 3},     {sprShopTill, 69.5},
                    {sprLiquorice, 72.5, 1},     {sprSweetJar, 84, 4, 2},    {sprSweetJar, 89.5, 0, 2},
                    {sprSweetJar, 100, 1, 2},    {sprSweetJar, 111.5, 2, 2}, {sprShopTill, 121.5, 0, 2},
                    {sprSweetJar, 116.5, 3, 2},  {sprSweetJar, 127.5, 2, 2}, {sprCandyCane, 142, 1, 2},
                    {sprLiquorice, 154.5, 2, 2}, {sprSweetJar, 91, 1, 9},    {sprSweetJar, 93, 3, 9},
                    {sprLiquorice, 99, 0, 9},    {sprSweetJar, 105, 2, 9},   {sprGumdrops, 111, 1, 9},
                    {sprSweetJar, 129, 4, 9},    {sprSweetJar, 131, 0, 9},   {sprLollipop, 152, 1, 9},
                    {sprCandyCane, 161, 0, 9}});
}
