// The steward's four red rooms. In each the shots come from another side, so he chooses when to climb.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/secrets.h"
#include "physics/body.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// The look of the rooms is built up first, and the room is furnished with it afterwards. A panel
// material goes into a look, the look goes into a Land, and the Land is what the room is declared
// with, so these definitions have to stay in this order. The silk wall joins them as the backdrop.
// The remaining drawings are furniture, which the room's last step hangs from the ceiling, puts on
// the walls or stands on the two storeys.
class objTwoTrigger_2;

namespace {
// Brass borrows its shades: it begins at the second gold and ends in the darkest wood, so it comes
// out duller than Gold itself.
constexpr Ramp ebony{0x5c4458, 0x402c44, 0x2c1c34, 0x1c1220}, brass{Gold[2], Gold[3], Gold[4], Wood[4]},
    silk{0x701c30, 0x58142c, 0x481028, 0x340c20};

void weave_panels(Grain& grain) { lay_bricks(grain, {16, 32, 32, 110, 6, 30, 60}); }

// Black panelling under a red carpet.
const Stuff panel_stuff{.weave = weave_panels,
                        .bright = 30,
                        .fade = 10,
                        .darkest = 60,
                        .fringe = {"1010101010101010", "1010101010101010", "1010101010101010", "1010101010101010"},
                        .rounding = 1,
                        .rough = 0,
                        .overhang = 1,
                        .built = true,
                        .tallest_hollow = 0,
                        .timber = ebony,
                        .soil = ebony,
                        .lip = Ramp{Gold[2], Blood[2], Blood[3], Gold[3]}};
// Everything that panel_stuff does not replace is meant to come from the dunes. Statics in one
// file are set up from top to bottom, so this stays below panel_stuff and above RedRooms.
const WorldLook red_look = dunes_look.made_of(panel_stuff);
}

// Striped silk with a pattern of forks.
SPRITE(sprSilkWall, {.width = 176, .height = 224}, [](Scenery& s, int) {
    s.box(0, 0, 176, 224, silk[3]);
    // Eight stripes of 22 pixels fill the 176 exactly, so the pattern meets itself at the sides
    // when the picture is repeated. The thin line at x + 17 runs down the middle of the nine
    // pixels left between two broad stripes.
    for (int x = 0; x < 176; x += 22) {
        s.box(x, 0, 13, 224, silk[2]).box(x + 17, 0, 1, 224, silk[4]);
        // The remainder is taken before the halving: x at 0 starts at 6, x at 22 starts at 17, x
        // at 44 at 6 again. Neighbouring rows of forks are thus half a repeat apart.
        for (int y = 6 + x % 44 / 2; y < 224; y += 22)
            s.box(x + 6, y, 1, 11, silk[1])
                .box(x + 4, y, 1, 4, silk[1])
                .box(x + 8, y, 1, 4, silk[1])
                .box(x + 4, y + 4, 5, 1, silk[1]);
    }
});
BACKDROP_LAYER(SilkWall, sprSilkWall, 0, 0);

static const Land RedRooms = [] {
    Land rooms = cellar_land("the red rooms", red_look, {});
    // Throws out whatever backdrops cellar_land has supplied, so that the silk does not have to
    // share the wall with them.
    rooms.backdrops.clear();
    return rooms.behind<SilkWall>();
}();

// Its hands are a knife and a fork, and it is always dinner time.
SPRITE(sprDinnerClock, standing(76, 160, 12), [](Figure& f, int pose) {
    f.dot({16, 56}, ebony[2], 44, 104).dot({16, 56}, ebony[1], 2, 104).block({38, 152}, {30, 9}, ebony, 9);
    f.dot({22, 70}, brass[3], 32, 68).dot({23, 71}, ebony[4], 30, 66);
    // The bob hangs 56 pixels below {38, 66} and goes 7 degrees to either side, which is not quite
    // 7 pixels. With its radius of 7.5 it just keeps inside the dark opening, x 23 to 53; a wider
    // swing would cross the brass frame.
    const Point bob = Point{38, 66} + polar(56, 270 + 7 * wave(pose, 12));
    f.limb({38, 72}, bob, 1, brass).ball(bob, 7.5, brass);
    // Drawn after the pendulum, so that the head of the clock lies over the upper end of the case.
    f.form({{6, 64, cusp}, {6, 22}, {20, 10}, {38, 1, cusp}, {56, 10}, {70, 22}, {70, 64, cusp}}, ebony, {.puff = 0.3});
    f.ball({38, 38}, 24, brass).ball({38, 38}, 21, Bone[2]).ring({38, 38}, 15, Bone[3]);
    // The dots are two pixels wide and placed by their corner, so they turn about {37, 37} to look
    // centred on 38.
    for (int hour = 0; hour < 12; hour++) f.dot(Point{37, 37} + polar(18, 30 * hour), Sea[4], 2, 2);
    f.limb({38, 38}, {38, 23}, {0.8, 2}, Steel[3]).limb({38, 38}, {31, 46}, 0.9, Steel[3]);
    // Each tine is moved by the same amount along x and y, which sets the three side by side
    // across the end of the slanting hand.
    for (double tine : {-2, 0, 2}) f.stroke({{31 + tine, 45 + tine}, {28 + tine, 49 + tine}}, Steel[3]);
    f.outline(Colour{});
});
MOVES(sprDinnerClock, {.poses = 12, .pace = 8});

// The stewards before him, from the collar down.
SPRITE(sprAncestor, {.width = 30, .height = 38, .origin = {15, 19}, .frames = 3}, [](Figure& f, int variant) {
    f.block({15, 19}, {15, 19}, brass, 9).dot({4, 4}, Mint[4], 22, 30);
    // The shoulders grow with the variant: 8, 9 and 10 pixels to each side. Even the widest, from
    // x 5 to x 25, stays on the green ground inside the frame.
    f.ball({15, 34}, {8.0 + variant, 13}, variant == 1 ? far(Sea) : ebony, 0).ball({15, 21}, {6, 2.2}, far(Bone));
    f.dot({14, 25}, Gold[2], 2, 1).dot({14, 29}, Gold[2], 2, 1);
    if (variant == 2) f.dot({10, 10}, ebony[4], 10, 1).dot({12, 5}, ebony[4], 6, 5);  // the hat has stayed
    f.outline(Colour{});
});

// A sofa, a piano, a table laid for one.
SPRITE(sprEbonyFurniture, standing(52, 36), [](Figure& f, int piece) {
    // The legs are common to all three pieces. A number other than 0, 1 or 2 would leave nothing
    // but the legs.
    for (double leg : {7, 44}) f.strand({{leg, 24}, {leg + 1, 30}, {leg, 36}}, {2, 1}, ebony);
    if (piece == 0)
        f.form({{3, 28}, {2, 12}, {12, 8}, {26, 15}, {46, 16}, {50, 27}}, ebony).block({27, 24}, {20, 4}, far(Pink));
    if (piece == 1)
        f.flat({{6, 17}, {44, 1}, {45, 3}, {12, 17}}, ebony[2])
            .dot({38, 4}, brass[2], 1, 13)
            .block({26, 21}, {24, 5}, ebony, 8)
            .dot({33, 19}, Bone[2], 18, 2);
    if (piece == 2)
        f.dot({2, 20}, Bone[3], 48, 7)
            .dot({2, 20}, Bone[2], 48, 1)
            .ball({22, 20}, 8, far(Steel), 0)
            .dot({38, 11}, Bone[2], 2, 9)
            .dot({38, 8}, Gold[1], 2, 3);
    f.outline(Colour{});
});

SPRITE(sprChandelier, {.width = 44, .height = 34, .origin = {22, 0}}, [](Figure& f, int) {
    f.dot({22, 0}, brass[2], 1, 26).ball({22.5, 27}, 3, brass);
    // An arm dips at seven tenths of its reach and rises again to the candle: the one for 10 goes
    // from x 22 by way of 29 to 32. The negative numbers give the same arms on the left.
    for (double arm : {-19, -10, 10, 19})
        f.line({{22, 24}, {22 + arm * 0.7, 28}, {22 + arm, 20}}, brass[1])
            .dot({21 + arm, 15}, Bone[2], 2, 5)
            .dot({21 + arm, 12}, Gold[1], 2, 3)
            .dot({22 + arm * 0.7, 30}, Sea[1], 1, 3);
    f.outline(Colour{});
});
MOVES(sprChandelier, {.swings = 2});

// clang-format off
ROOM(roomLevel6_2_FIXED, RedRooms)
    .map(R"(
#################################################################################################################################################
#################################################################################################################################################
#    #                        ##                                  ##                                    ##                                     ##
#    #                        ##                                  ##                                    ##                                     ##
#    #   F        F        F        F       F       F        F    ##     F        F        F         F        F                                ##
#                                                                 ##                            #                      F        F           F  ##
#CS*   *   #G#                                                    ##    *S   #R#                #p                                             ##
#######################---###############-------------##---###----################--------------###---###############                          ##
#                       L     ##                         L        ##                                L   ##          #####################------##
#    F       F        F L   F ##  F        F        F    L    F        F        F        F       F  L F ##                                     ##
#                       L     ##                         L                  ---                     L   ##     F     F        F           F    ##
#  P           #G#      L     ## S #l    #    #R#        L                      p   #      l #      L   ##              ##                  ---##
##########################################################################################################   D     p    ##         #G#         ##
#################################################################################################################################################
)")
    .like(cellar_level)
    .place<objTwoTrigger_2>(114 * 16, 32).stretched(1, 5)
    .like([](RoomPlan& room) {
        // A tile of the map holds one character, and in row 7 that is already the '-' of the
        // opening. The L begin in row 8, so the top piece of each ladder is added here, in the
        // middle of its three tiles.
        for (double column : {24.5, 57.5, 100.5}) room.place<objLadder>(column * tile_size, 7 * tile_size);  // through the trapdoors
        conceal(room, {1, 2, 5, 6});
        landmark(room, sprDinnerClock, 86.8, 12);
        landmark(room, sprDinnerClock, 49.6, 12);
        // The column also chooses the portrait: 39 gives 0, 115 gives 1, 14 gives 2 and with it
        // the hat. Moving a frame sideways may change who is in it.
        for (Point at : {Point{9, 9.6}, {14, 3.8}, {22.5, 3.8}, {39, 9.6}, {57, 3.8}, {74, 9.4}, {77.5, 3.6}, {115, 4}, {124, 4.6}, {133, 4.6}})
            hang(room, sprAncestor, at.x, at.y, whole(at.x) % 3);
        // Row 2 is the first open row under the ceiling, and the picture's origin is at its top,
        // so the chain begins right at the stone.
        for (double column : {41.0, 96.0, 142 - 1.5}) hang(room, sprChandelier, column, 2);
        // The third number picks sofa, piano or table. The fourth is a row that tells the storeys
        // apart: 3 and 4 lie above the upper floor in row 7, 9 and 10 below it.
        decorate(room, {{sprEbonyFurniture, 9, 0, 9}, {sprEbonyFurniture, 19.5, 1, 3}, {sprEbonyFurniture, 35, 2, 4}, {sprEbonyFurniture, 53, 0, 9},
                        {sprEbonyFurniture, 72, 1, 9}, {sprEbonyFurniture, 110, 0, 4}, {sprEbonyFurniture, 131, 1, 4}, {sprEbonyFurniture, 126, 2, 10}});
    });
// clang-format on
