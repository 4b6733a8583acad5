// The sweet shop, where he is the merchandise: it goes in rounds. He runs in under a shelf, is tossed up, steers back
// onto it, and is shot out over all that he has just passed. So the last thing that he reaches is the door overhead.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "state/room_names.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"

// Builds a shop out of two woven materials and a set of drawn fittings, then lays them out along
// one long map. The weaves supply the brightness of each grain and the stuffs add the colours;
// Shop hands both to the room. The sprites are drawn from the back forwards and outlined last, so
// that one line encloses the finished shape. In the room, the fittings are placed by column and
// row to match the blocks on the map, so a change to the map means moving them too.
class objEnemyActivation_PP_2;

namespace {

constexpr Ramp glass{0xfff8f0, 0xffe4dc, 0xf0c0c4, 0xc894ac}, enamel = sugared(Blood, 0.25),
                                                              chrome = sugared(Steel, 0.3);

// Drawer upon drawer, each with a label and a knob.
void weave_drawers(Grain& grain) {
    // A drawer is 32 wide and 16 high, and the masks give the place within it. For x = 47 and y =
    // 26 that is 15 across and 10 down, which falls on the knob and gives 250. The gap is tested
    // first, so the dark joint wins over the light edge where they cross.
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

void weave_enamel(Grain& grain) {
    // In each 16 rows the top three are light and the bottom three dark, which makes every course
    // look like a rounded bar.
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) grain.light(x, y, (y & 15) < 3 ? 235 : (y & 15) > 12 ? 70 : 150);
}
constexpr Stuff enamel_stuff{.weave = weave_enamel,
                             .bright = 0,
                             .fade = 0,
                             .darkest = 0,
                             .rounding = 5,
                             .rough = 0,
                             .overhang = 1,
                             .built = true,
                             .soil = Ramp{0xffb0b0, 0xe86c84, 0xb84468, 0x7c2c50},
                             .lip = Ramp{0xffffff, 0xffe0d8, 0xe8b0b8, 0xb84468}};

// The stuffs are passed by address. They are constants of the whole file, so the pointers stay
// good for as long as the program runs.
const Land Shop = sweets_land(roomLevel2_5_fixed, {&drawer_stuff, &enamel_stuff});

}

// Without its lid, which is stood on.
SPRITE(sprGumballMachine, standing(116, 128, 1), [](Figure& f, int) {
    const Point globe{58, 46};
    // The second pane is smaller and lies one pixel up and to the left, so the darker one shows as
    // a thicker rim at the lower right.
    f.block(globe, {50, 46}, Ramp(glass[3]), 2.4).block(globe - Point{1, 1}, {48, 44}, Ramp(glass[2]), 2.4);
    for (int row = 0; row < 8; row++)
        for (int i = 0; i < 10; i++) {
            // Odd rows are shifted by 5, about half the spacing, so that the balls nestle between
            // those below. The last argument of among differs for x, y and colour, to keep the
            // three from following one another.
            const Point ball{8.0 + i * 11 + row % 2 * 5 + among(3, i, row, 1), 84.0 - row * 9.5 + among(3, i, row, 2)};
            // The first test keeps the balls within the glass, the second slopes the top of the
            // heap down to the right: at i = 0 they may reach up to y = 16, at i = 9 just to 34.
            // Ball 4 of row 4 lies near {52, 46} and is drawn; ball 9 of row 0 is more than 60
            // from the middle and is dropped.
            if (distance(ball, globe) < 43 && ball.y > 16 + i * 2) f.ball(ball, 6, flavours[among(5, i, row, 3)]);
        }
    // The gleams come after the balls, so that they lie on the glass in front of them.
    f.line({{20, 38}, {26, 22}, {40, 12}}, glass[1], 4).line({{99, 56}, {94, 68}, {85, 77}}, glass[1], 2);
    f.form({{30, 86, cusp}, {86, 86, cusp}, {88, 104}, {102, 122, cusp}, {14, 122, cusp}, {28, 104}}, enamel,
           {.puff = 0.7});
    f.limb({29, 86}, {87, 86}, 3, chrome).limb({13, 124}, {103, 124}, 4, far(enamel));
    f.ball({42, 102}, 8, chrome).limb({35, 105}, {49, 99}, 2.4, far(chrome));
    // The chute is a chrome frame with a dark mouth, and one ball waits in it. That ball must be
    // drawn after the mouth.
    f.block({68, 107}, {12, 11}, chrome, 4).block({68, 109}, {9, 8}, Ramp(enamel[4]), 4);
    f.ball({68, 111}, 5.5, flavours[0]).outline(Colour{});
});

SPRITE(sprSweetJar, standing(30, 46, 5), [](Figure& f, int variant) {
    // The five variants share three heights: top is 8, 13, 18, 8 and 13. The variant also picks
    // the flavour, so jars 0 and 3 are equally tall but differ in their sweets.
    const double top = 8 + variant % 3 * 5;
    f.block({15, (top + 46) / 2}, {14, (46 - top) / 2}, Ramp(glass[3]), 6)
        .block({14.5, (top + 45) / 2}, {12.5, (43 - top) / 2}, Ramp(glass[2]), 6);
    // The filling stops short of the lid by at least 9 pixels. With top at 8 there are six rows,
    // the last at 18.5; with top at 18 there are four, the last at 27.5.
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
    // Four stripes of 16 pixels make a bay of 64, or four tiles. An even number of stripes lets
    // bays stand side by side with the colours still alternating.
    for (int stripe = 0; stripe < 4; stripe++) {
        const Ramp& cloth = stripe % 2 ? whipped_cream : flavours[0];  // not red: his hearts stand before it
        const double x = stripe * 16;
        // The rounded block reaches down to y = 25 and the flat cloth covers it to y = 17, so what
        // is left below forms the scallops.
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
    // The three chevrons point right, and the frame number says which one is lit. Played in order,
    // the light runs the way they point.
    for (int i = 0; i < 3; i++)
        f.stroke({{3.0 + i * 7, 2}, {8.0 + i * 7, 7}, {3.0 + i * 7, 12}}, i == lit ? Cream : Gold[3], 2);
    f.outline(Colour{});
});
MOVES(sprShopArrow, {.poses = 3});

ROOM(roomLevel2_5_fixed, Shop) {
    about(plan).residents = 6;
    plan.entry([] { global.pinksprite = true; })
        .map(R"(
                                           55555555                                    55555555                                                                                               555555
                                           55555555                                    55555555                          XxX                                                                  555555
                                           55555555                                    55555555                   xX    XXxXX   Xx         XxX                                                555555
                                    5                                           8                            55555555555555555555555      55555                   X                           555555
                                    5>                                          8>                             555555555555555555555      55555                   X D   X         o  X             5
                           X        5555                 X                      8888                           555555555555555555555      55555                   5555555555   5555555555    * S  C5
                          xXx X                    X    Xx                                       X    xX       555555555555555555555      55555                       b                     ==555555
                      555555555                 55555555555                                 555555555555       555555555555555555555      55555                                               555555
                        5555555                   555555555                                   5555555555           b                      55555                                               555555
                        5555555                   555555555                                   5555555555                   >              55555                                               555555
                        5555555          ^        555555555        ^                 ^        5555555555               66666           ^  55555      xX                                    ^  555555
  P           X xX ^    5555555          X     l  555555555       666      xX        X     o  5555555555   X          X66666           X  55555     XxX    X  xX       X    XXx    X  l    X  555555
###############################################################   666   ####################################################       #################################################################
###############################################################   666   ############################################################################################################################
)")
        .like(sweets_level)
        .place<objEnemyActivation_PP_2>(0, 0);
    keep_in_view(plan);
    conceal(plan, {190, 4, 194, 5}, '5');
    // Under the lid there is open air in the map, and the machine is a picture without any blocks
    // of its own. A back wall in these columns would spoil the view of it.
    nothing_behind(plan, {79, 6, 84, 11});  // the lid stands on the machine
    // A back wall there would look like the mouth of a tunnel.
    for (int column : {22, 48, 92}) nothing_behind(plan, {column, 8, column + 1, 11});
    landmark(plan, sprGumballMachine, 82, 12.1);
    // Each pair covers eight columns, 43 to 50 and 87 to 94, the width of the block overhead. Row
    // 2.9 tucks the top edge slightly into that block, so no gap shows.
    for (double column : {43.0, 47.0, 87.0, 91.0}) landmark(plan, sprShopAwning, column, 2.9);
    // Eleven bays in steps of their own width, covering columns 146 to 189. Another step would
    // leave a gap or an overlap.
    for (double column = 146; column < 190; column += 4) landmark(plan, sprShopAwning, column, 0);
    for (Point at : {Point{47, 1}, {91, 1}}) on_the_wall(plan, sprShopArrow, at.x, at.y);
    for (Point at : {Point{113, 8.2}, {126.5, 8.2}}) hang(plan, sprShopArrow, at.x, at.y);
    hang(plan, sprBentStalk, 123.2, 10);
    // The third value is the frame that the drawing receives. For the jar it must stay within 0 to
    // 4, and it sets both height and flavour. It has to be written out, even as 0, where a fourth
    // value follows.
    decorate(
        plan,
        {{sprCandyCane, 1.2},      {sprSweetJar, 6},           {sprLollipop, 10.5},         {sprSweetJar, 25, 1},
         {sprSweetJar, 29, 2, 6},  {sprLiquorice, 33},         {sprSweetJar, 40, 3, 10},    {sprCandyCane, 34.5, 1},
         {sprShopTill, 53.5},      {sprLollipop, 61, 1},       {sprGumdrops, 73.5, 1},      {sprSweetJar, 78.5, 1},
         {sprSweetJar, 100, 2},    {sprCandyCane, 105.5, 2},   {sprLiquorice, 110.3, 1, 9}, {sprSweetJar, 112.5, 4},
         {sprSweetJar, 117.5, 0},  {sprSweetJar, 126.5, 1},    {sprSweetJar, 131, 3},       {sprSweetJar, 113.5, 1, 9},
         {sprSweetJar, 116, 3, 9}, {sprGumdrops, 127, 1, 9},   {sprSweetJar, 132, 2, 9},    {sprLollipop, 145, 2},
         {sprSweetJar, 156.7, 0},  {sprShopTill, 161.5, 0, 9}, {sprSweetJar, 166, 4, 9},    {sprSweetJar, 168, 2, 9},
         {sprCandyCane, 166, 1},   {sprSweetJar, 180, 1},      {sprLiquorice, 178, 2, 9},   {sprSweetJar, 183, 3, 9}});
}
