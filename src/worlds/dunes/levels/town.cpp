// The white town. Hatchets fly along its streets at the height of a head, and awnings and roofs lead over them.
// The man in the deck chair ignores it all.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/secrets.h"
#include "state/about_room.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// Draws a white town and lays out its level. One helper paints a single house, from which the
// distant town is piled up, and the sprites for walls and roofs share the same lime, blue and
// wood. Small functions then turn tile positions into rows of windows, arcades, awnings and pairs
// of markers, and the room calls them with numbers read off its own map. Where a frame has to be
// chosen it is worked out from the position, so the town looks the same at each visit.
class objChair_ob;
class objChairdrink_ob;
class objShade_ob;
class objChuckerSwitch;
class objgenoblock;

namespace {
constexpr Ramp lime{0xecdcd0, 0xccb8bc, 0xa890a8, 0x806c90}, blue = bleached(Sea, 0.25), wood = bleached(Wood, 0.3);

// A copy of the plaster with another lip; the shared plaster_stuff stays as it is.
const Stuff whitewash_stuff = [] {
    Stuff stuff = plaster_stuff;
    stuff.lip = Sea;
    return stuff;
}();
// The materials are handed over by address, so they have to be lasting objects like these and not
// temporaries.
const Land Town = dunes_land("the white town", dunes_look, {&sandstone_stuff, &whitewash_stuff});

// From the middle of its foot.
void house(Figure& f, Point foot, double half, double high, bool domed) {
    const double top = foot.y - high;
    // The dome is a whole ball centred on the roof line. It is painted before the walls, which
    // cover its lower half.
    if (domed) f.ball({foot.x, top}, half - 3, blue, 0).limb({foot.x, top - half}, {foot.x, top - half + 3}, 0.8, lime);
    f.part([&] {
        // The walls go down to 200 wherever the foot is, so no gap opens between this house and
        // those painted in front of it. The foot limits the windows, not the wall.
        f.flat({{foot.x - half, top}, {foot.x + half, top}, {foot.x + half, 200}, {foot.x - half, 200}}, lime[2]);
        f.dot({foot.x + half / 2, top}, lime[3], whole(half / 2), 200)
            .dot({foot.x - half, top}, lime[1], whole(2 * half), 2);
        // Windows keep seven pixels from the roof and more than six from the foot. With its foot
        // at 66, a house 26 high has one row, at 47, and one 42.5 high has three, at 30.5, 44.5
        // and 58.5.
        for (double y = top + 7; y < foot.y - 6; y += 14)
            for (double x = foot.x - half + 4; x < foot.x + half / 2 - 4; x += 8)
                f.dot({x, y}, blue[3], 3, 5).dot({x + 1, y - 1}, blue[3]);
    });
}
}

// House upon house, each with a view of where the sea would be.
SPRITE(sprUpperTown, standing(200, 150, 2), [](Figure& f, int variant) {
    // From the back row to the front, so that lower houses cover the walls of those behind. The
    // rows hold 2, 3, 4 and 5 houses, fourteen in all, with their feet at 66, 94, 122 and 150, the
    // last being the sprite's lower edge.
    for (int storey = 0; storey < 4; storey++)
        for (int i = 0; i <= storey + 1; i++) {
            // One number settles the shift, width, height and dome of a house. A 7 for the first
            // house of storey 2 puts it at x = 100 - 57 + 1 = 44, with a half width of 16, a
            // height of 36.5 and a dome, since 7 + 2 divides by three. The variant goes into it
            // too and gives the second town other houses.
            const int whim = among(12, i, storey, variant);
            const Point foot{100 + (i - (storey + 1) / 2.0) * 38 + whim - 6, 66.0 + storey * 28};
            house(f, foot, 14 + 2 * (whim % 3), 26 + 1.5 * whim, (whim + storey) % 3 == 0);
        }
    f.outline(Colour{});
});

// The town's clock. The siesta ends when it has run out, and it is topped up every morning.
SPRITE(sprSiestaGlass, standing(84, 164, 1), [](Figure& f, int) {
    constexpr Ramp glass{0xe4f4f4, 0xb8d8e0, 0x94b8cc, 0x7494b4};
    const Ramp sand = bleached(Gold, 0.25);
    f.form({{20, 116, cusp}, {64, 116, cusp}, {70, 166, cusp}, {14, 166, cusp}}, lime, {.puff = 0.4});
    f.ball({42, 24}, {24, 17}, blue, 0).limb({42, 1}, {42, 8}, 1, lime);
    // The glass is mirrored about x = 42, half of the sprite's width, and narrowest at y = 69. The
    // sand above, the thread of it and the middle knobs of the posts all meet at that height, so
    // they have to be moved together.
    f.part([&] {
        f.form({{22, 28, cusp},
                {62, 28, cusp},
                {62, 48},
                {45, 69},
                {62, 90},
                {62, 110, cusp},
                {22, 110, cusp},
                {22, 90},
                {39, 69},
                {22, 48}},
               glass);
        f.patch(
            {{20, 42, cusp}, {42, 47}, {64, 42, cusp}, {64, 52, cusp}, {44, 69, cusp}, {40, 69, cusp}, {20, 52, cusp}},
            sand);
        f.patch(
            {{42, 96, cusp}, {52, 104}, {64, 107, cusp}, {64, 112, cusp}, {20, 112, cusp}, {20, 107, cusp}, {32, 104}},
            sand);
        f.line({{42, 69}, {42, 97}}, sand[2])
            .line({{26, 32}, {25, 38}, {26, 46}}, glass[1], 2)
            .line({{34, 80}, {27, 88}, {25, 100}}, glass[1], 2);
    });
    for (double post : {15, 69}) {
        f.limb({post, 28}, {post, 110}, 1.8, wood);
        for (double knob : {40, 69, 98}) f.ball({post, knob}, 3, wood);
    }
    // The slabs come after glass and posts and cover their ends at top and bottom.
    for (double slab : {26, 113}) f.part([&] { f.block({42, slab}, {33, 3.5}, lime, 8); });
    f.stroke({{31, 140}, {40, 140}, {31, 151}, {40, 151}}, blue[3], 2)
        .stroke({{45, 130}, {51, 130}, {45, 137}, {51, 137}}, blue[3], 2)
        .block({68, 18}, {4, 4}, bleached(Ember, 0.25), 4)
        .outline(Colour{});
});

// Shut for the siesta; open, with flowers; open, with a towel to air.
SPRITE(sprShutters, standing(22, 26), [](Figure& f, int variant) {
    f.dot({6, 2}, 0x483c60, 10, 14).dot({7, 1}, 0x483c60, 8, 1).dot({4, 16}, lime[3], 14, 2);
    // A leaf is five pixels wide. Shut, the two start at 6 and 11 and cover the dark opening of
    // ten pixels exactly; open, they start at 1 and 16 and stand on either side of it.
    for (double x : {variant ? 1.0 : 6.0, variant ? 16.0 : 11.0}) {
        f.dot({x, 2}, blue[2], 5, 14).dot({x + 4, 2}, blue[3], 1, 14);
        for (double y = 4; y < 15; y += 2) f.dot({x + 1, y}, blue[3], 3, 1);
    }
    for (int i = 0; i < 9; i++) {
        if (variant == 1) f.ball({5 + i * 1.5, 16.0 + i * 5 % 4}, 1.6, bleached(i % 2 ? Pink : Mint));
        // Nine rows, changing colour after every second one, which gives the towel its stripes.
        if (variant == 2) f.dot({7, 15.0 + i}, i / 2 % 2 ? lime[1] : Ember[1], 8, 1);
    }
    f.outline(Colour{});
});

// Below a board of three tiles, by its left end.
SPRITE(sprAwning, {.width = 48, .height = 12, .frames = 2}, [](Figure& f, int variant) {
    // Eight strips of six pixels fill the width of 48, three tiles. Each ends in a ball of radius
    // 3, which makes the scalloped edge.
    for (int i = 0; i < 8; i++) {
        const Ramp cloth = i % 2 ? lime : bleached(variant ? Ember : Mint);
        f.dot({i * 6.0, 0}, cloth[2], 6, 7).ball({i * 6.0 + 3, 7}, 3, cloth[2]);
    }
    f.outline(Colour{});
});
MOVES(sprAwning, {.swings = 1});

SPRITE(sprDryFountain, standing(48, 40, 1), [](Figure& f, int) {
    f.limb({24, 34}, {24, 6}, {3, 1.5}, lime).form({{12, 14, cusp}, {36, 14, cusp}, {24, 21}}, lime);
    // The jets have the colour of sand, not of water. They are drawn before the basin, so its
    // front hides where they end.
    for (double side : {-1, 1})
        f.line({{24, 5}, {24 + 6 * side, 2}, {24 + 13 * side, 12}, {24 + 15 * side, 30}}, 0xf0c068);
    f.ball({24, 31}, {19, 4}, {0xffe9a8, 0xf0c068, 0xc8864a, 0x8a5642});
    f.part([&] { f.block({24, 36}, {22, 5}, lime, 6).dot({3, 34}, blue[2], 42, 2); }).outline(Colour{});
});

SPRITE(sprArch, standing(32, 66, 1), [](Figure& f, int) {
    f.dot({0, 0}, lime[2], 32, 66).dot({0, 0}, lime[4], 32, 5).dot({0, 5}, lime[3], 32, 4);
    // The opening is painted twice: first 28 wide in the shade colour, then 25 wide with Colour{}.
    // What remains of the first is a rim, one pixel on the left and two on the right, which gives
    // the wall its thickness.
    f.ball({16, 26}, 14, lime[3])
        .dot({2, 26}, lime[3], 28, 40)
        .ball({15.5, 27}, 12.5, Colour{})
        .dot({3, 27}, Colour{}, 25, 39);
    f.dot({0, 27}, blue[2], 4, 2).dot({27, 27}, blue[3], 5, 2).outline(Colour{});
});

// Windows in a row.
static void windows(RoomPlan& room, double row, std::initializer_list<double> columns) {
    // The frame comes from column and row, so a window keeps its look from visit to visit but may
    // change it when it is moved.
    for (double column : columns) on_the_wall(room, sprShutters, column, row, among(3, whole(column), whole(row), 2));
}

// Under a roof four tiles above that floor.
static void arcade(RoomPlan& room, int left, int right, int floor) {
    // Four rows: a floor at 12 opens rows 8 to 11.
    nothing_behind(room, {left, floor - 4, right, floor - 1});
    // An arch is two tiles wide and stands by its middle, hence the column + 1. The right column
    // counts as part of the arcade: 28 to 35 are eight tiles and get four arches. An even
    // difference between the two would let the last arch stick out by a tile.
    for (int column = left; column < right; column += 2) landmark(room, sprArch, column + 1, floor);
}

// The column names the left end of the board, and odd columns get the second cloth. The quarter of
// a tile lets the awning hang from the board and not start at its upper edge.
static void awning(RoomPlan& room, int column, int row) { hang(room, sprAwning, column, row + 0.25, column % 2); }

// Outcasts mind no walls. With markers inside these and up to the sky, no blow can carry one past them.
static void street(RoomPlan& room, int left_wall, int right_wall, int floor) {
    // From the top of the map down to the floor. A street from 17 to 41 with its floor at 12 gets
    // two strips, each one tile wide and twelve high.
    for (int wall : {left_wall, right_wall}) room.place<objChuckerSwitch>(wall * tile_size, 0).stretched(1, floor);
}

// The chair, its drink and its shade are placed in pixels, not tiles. At y = 104 they sit just
// above the roof of row 7, whose top is at 7 * 16 = 112, so they must be moved by hand if that
// roof is.
ROOM(room96_FIXED, Town) {
    about(plan).residents = 13;
    plan.map(R"(


                                                                                                                      * *
                                                                                                      6    o       6        66         o     o
                                                               6 h  6                            66666666666666666666666666666666666666666666666----66
                                                             66666666                            66                                                 66
                                                         ---   666666    6666    6666        --- 66                     ---                         66
                            66666666     666666                  6666    6666    6666            66    6   ---                 66       ---     ----66
              p         ---              666666      ---        B6666--                  666     66  S 6     k      6          66    o              66
             66666 ---                   6                     666666         --         666-    66----66666666666666666666666666666666666666666666666
  P          66666                 ---   6 CS  * ---     ---   666666--               ---666   h 66                                                 66
#############66666             k         666666 *  o   o   o   666666         k          666#####66--                                               66
#################################################################################################66       p p      66    p   66       p     D       66
###################################################################################################666666666666666666666666666666666666666666666666666
)")
        .like(dunes_level)
        .place<objShade_ob>(466, 104)
        .place<objChair_ob>(486, 104)
        .place<objChairdrink_ob>(522, 104)
        .place<objgenoblock>(0, -100);
    street(plan, 17, 41, 12);
    street(plan, 68, 89, 12);
    // This street lies on the upper floor of the big house, so its markers end at row 9 and leave
    // the rooms below alone.
    street(plan, 103, 148, 9);
    conceal(plan, {42, 9, 46, 10}, '6');
    wall_behind(plan, {99, 9, 147, 12}, '6');
    landmark(plan, sprUpperTown, 20, 12);
    landmark(plan, sprSiestaGlass, 51.5, 12);
    landmark(plan, sprUpperTown, 80, 12, 1);
    // The arcades fill the space under the roofs of the map; this one is under the roof with the
    // deck chair.
    arcade(plan, 28, 35, 12);
    arcade(plan, 73, 76, 12);
    arcade(plan, 81, 84, 12);
    arcade(plan, 98, 147, 9);
    windows(plan, 11.5, {14.4, 16.6, 65.8, 67.6});
    windows(plan, 10.4, {90.5});
    windows(plan, 8.2, {67});
    windows(plan, 7.8, {75, 83, 98});
    windows(plan, 12, {104.5, 111, 118, 130, 137, 144});
    // These are the left ends of boards of three in the map, so a board that is moved takes its
    // entry here with it.
    for (Point board : {Point{19, 9}, {24, 8}, {35, 10}, {49, 10}, {53, 8}, {57, 10}, {57, 6}, {86, 10}, {93, 6}})
        awning(plan, whole(board.x), whole(board.y));
    lamps(plan, washing_line, 134.5, 2);
    put_board(plan, sprBoardDrop, 146);
    decorate(plan,
             {{sprPalm, 5.5, 1},         {sprCactus, 8.6},          {sprAmphora, 11.8},    {sprPinwheel, 15, 1},
              {sprSurfboard, 27, 2, 9},  {sprAmphora, 39.6, 1, 11}, {sprPalm, 43.6, 2},    {sprDryFountain, 61, 0, 10},
              {sprBeachFlag, 68.5, 2},   {sprParasol, 75},          {sprDeckChair, 83, 1}, {sprCactus, 90.5, 2},
              {sprBeachFlag, 97.8},      {sprParasol, 100, 1},      {sprTowel, 111},       {sprSurfboard, 146.4, 0, 10},
              {sprDeckChair, 118.6, 2},  {sprParasol, 120.4, 2},    {sprAmphora, 127, 1},  {sprSandcastle, 121, 1, 10},
              {sprAmphora, 128.6, 2, 10}});
}
