// The wine cellar, by firelight. Every gap lies in a circle of light; who lives here comes out of the dark between.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/secrets.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// Furnishes a dark cellar level with casks, racks and hanging food, and lays out its map. cask()
// is the shared piece: the great tun is one large cask on legs, and the stacks are built from
// small ones. The map's F letters set the torches, and cellar_level brings the darkness that makes
// them matter. The plan at the end adds the hidden pocket and the furnishings by column and row,
// so these must be kept in step with the map.
class objtinyghost;

namespace {
constexpr Ramp oak{0xa87448, 0x84543c, 0x603c34, 0x40282c}, iron{0x8c8090, 0x686074, 0x484058, 0x302840},
    wine{Blood[2], Blood[3], Blood[4], Earth[4]};

// Seen from its end.
void cask(Figure& f, Point middle, double radius) {
    f.ball(middle, radius, iron)
        .ball(middle, radius * 0.92, oak[3])
        .ball(middle + Point{0.5, 0.5}, radius * 0.8, oak[2]);
    // The staves stand at -0.6, -0.3, 0, 0.3 and 0.6 of the radius; the limit of 0.7 leaves room
    // for rounding in the sum. Each is cut to a circle of about 0.79 radius, just inside the face.
    // For a radius of 70 the middle one reaches 55 up and down, the outer ones 36. Beyond 0.78 the
    // root would have no real value.
    for (double stave = -0.6; stave < 0.7; stave += 0.3) {
        const double half = radius * std::sqrt(0.62 - stave * stave);
        f.stroke({middle + Point{stave * radius, -half}, middle + Point{stave * radius, half}}, oak[3]);
    }
    f.ring(middle, radius * 0.86, oak[1], 70, 200);
}
}

// The great tun has been running out since the steward lost his head.
SPRITE(sprGreatTun, standing(150, 190, 3), [](Figure& f, int pose) {
    // The legs come before the cask, which then hides their upper ends: at y = 110 it is still 58
    // wide to either side, and they reach only 48.
    for (double side : {-1, 1})
        f.flat({{75 + 62 * side, 190}, {75 + 50 * side, 190}, {75 + 30 * side, 110}, {75 + 48 * side, 110}}, oak[3]);
    f.dot({22, 150}, oak[4], 106, 6);
    cask(f, {75, 72}, 70);
    f.dot({26, 50}, iron[2], 98, 6).dot({26, 50}, iron[1], 98, 1);
    for (double rivet = 30; rivet < 122; rivet += 11) f.dot({rivet, 52}, iron[4], 2, 2);
    for (Point grape : {Point{67, 28}, {75, 28}, {83, 28}, {71, 34}, {79, 34}, {75, 40}}) f.ball(grape, 4, far(Lilac));
    f.strand({{75, 24}, {78, 19}, {87, 18}}, {1, 3}, far(Leaf));
    f.limb({75, 112}, {76, 190}, {2.6, 4}, wine);
    // Gleams are 18 apart and each pose lowers them by 6, so after three poses they fall on the
    // places of the first and the wine seems to run without a jump. A change to the number of
    // poses needs a new step.
    for (double gleam = 116 + 6 * pose; gleam < 188; gleam += 18) f.dot({74, gleam}, Blood[1], 1, 6);
    f.part([&] {
        f.ball({75, 96}, 9, far(Gold)).limb({75, 96}, {75, 111}, 5, far(Gold)).limb({65, 86}, {85, 86}, 2.4, far(Gold));
    });
    f.outline(Colour{});
});
MOVES(sprGreatTun, {.poses = 3, .pace = 5});

SPRITE(sprCaskStack, standing(66, 60, 2), [](Figure& f, int rows) {
    // The variant counts extra rows: 0 gives 3 + 2 = 5 casks, 1 puts a sixth on top. Each row
    // moves half a cask sideways and 18 up, less than the width of 21, so the casks settle into
    // the hollows below.
    for (int row = 0; row <= rows + 1; row++)
        for (int i = 0; i < 3 - row; i++) {
            const Point middle{12 + 21 * i + 10.5 * row, 49.5 - 18 * row};
            cask(f, middle, 10.5);
            f.dot(middle + Point{-1, 3}, Gold[3], 2, 3);
        }
    f.outline(Colour{});
});

SPRITE(sprBottleRack, standing(40, 44, 2), [](Figure& f, int variant) {
    f.dot({0, 0}, oak[2], 40, 44).dot({0, 0}, oak[1], 40, 1);
    for (int hole = 0; hole < 20; hole++) {
        // Four holes to a shelf, five shelves. The division is meant to drop the remainder: hole 7
        // is in column 3 of shelf 1, at {30, 11}.
        const Point at{3.0 + hole % 4 * 9, 3.0 + hole / 4 * 8};
        f.dot(at, Earth[4], 7, 6);
        if (among(3, hole, variant, 1))
            f.ball(at + Point{3.5, 3.5}, 2.6, far(Mint)).dot(at + Point{3, 3}, Blood[2], 2, 1);
    }
    f.outline(Colour{});
});

// Sausages and garlic, by the hook.
SPRITE(sprProvisions, {.width = 14, .height = 46, .origin = {7, 0}, .frames = 2}, [](Figure& f, int garlic) {
    // Hung by its top, so y runs down from the hook; the string comes first and the food covers
    // it.
    f.dot({7, 0}, oak[1], 1, 40);
    for (int i = 0; i < 3; i++)
        if (garlic)
            f.ball({7.0 + (i % 2 ? 2 : -1), 24.0 + 7 * i}, 3.6, far(Bone));
        else
            f.limb({7, 14.0 + 11 * i}, {8, 20.0 + 11 * i}, 2.6, far(Ember));
    f.outline(Colour{});
});
MOVES(sprProvisions, {.swings = 2});

// clang-format off
ROOM(roomLevel5_2_FIXED, Cellars)
    .map(R"(
############################################################################################################################################
############################################################################################################################################
###########              ####################                  b           22                            22                     b          #
###########              ####################                              22                            22                                #
###########                                             F        F       F 22              F             22    F       F       F           #
#                                                                          22                            22                              F #
#                                                    3   O   3    3r3      22           F                22  D     3   O    3       S      #
#                                              F   22222222222222222222----22                            222222222222222222222222222222    #
#                   F                            --2    2                F       F                 F                                   ----#
#    F      F               F         F            2    2       F                        3r3            F         F        F       F       #
#                                              --  2                     --            2222222                                          ---#
#  P            3   o   3     3  o  3     3r3      2CS *  * 3   o   3              22  2222222   222          3   o   3          p p       #
###########   #############   #######   ########################################   22  2222222   222   ###################   ###############
###########################   #######   ########################################   22  2222222   222   ###################   ###############
)")
    .like(cellar_level)
    .place<objtinyghost>(872, 168)
    .like([](RoomPlan& room) {
        // The pocket begins right of the wall at column 51 and ends at the 2 in column 56, and
        // takes the letter of those blocks.
        conceal(room, {52, 8, 56, 11}, '2');
        // Its foot is at row 13.9, almost at the bottom of the 14 rows, because it stands down in
        // the gap at columns 94 to 96. The stacks and racks stand on the floor, row 12, or on the
        // upper deck, row 7.
        landmark(room, sprGreatTun, 95.2, 13.9);
        landmark(room, sprCaskStack, 20, 12, 1);
        landmark(room, sprCaskStack, 114, 12);
        landmark(room, sprCaskStack, 57, 7);
        for (Point rack : {Point{8, 12}, {33, 12}, {64, 12}, {127.5, 12}, {120, 7}}) landmark(room, sprBottleRack, rack.x, rack.y, whole(rack.x) % 2);
        // Row 2 is the underside of the two solid rows at the top. Even columns get sausages and
        // odd ones garlic, as at 14 and 15.2.
        for (double column : {14.0, 15.2, 45.5, 79.0, 80.4, 86.0, 103.0, 113.0, 133.0}) hang(room, sprProvisions, column, 2, whole(column) % 2);
        put_board(room, sprBoardDrop, 69.9, 3);
    });
// clang-format on
