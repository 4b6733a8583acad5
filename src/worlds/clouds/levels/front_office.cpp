// The front office, at opening time. Three gaps teach the second jump; then the queue winds up through three floors to
// the pearly gates, which are locked. There is a lift.
#include "art/scenery_kit.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "music/sounds.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "worlds/clouds/decor.h"
#include "worlds/clouds/land.h"

// Paints the furniture of a cloud level out of simple shapes, then builds the room that it stands
// in. Within a sprite later shapes cover earlier ones, so the order of the calls matters; the
// gates use draw_half_gate twice, once mirrored. The room takes its ground from a text map, a few
// objects by hand, and the furniture of the building from furnish_the_floors, which is handed to
// the plan. The columns in the calls are set by hand against that map, so widening or narrowing
// the map means moving them too.
class objhaloitem;
class objTalkingbutterfly_white;
class objEnemyActivation_CTH_2_obsevers;
class object1200;

static constexpr Ramp pearl{0xfff4f4, 0xf0cce0, 0xb8a0d8, 0x7c74b4};

// (0, 0) is on the ground, where the two leaves meet.
static void draw_half_gate(Figure& f) {
    // Heights are negative because y grows downward. The top falls from 122 at x = 0, where the
    // cosine is 1, to 100 at x = 62, where it is 0. It is level at x = 0, so the mirrored leaf
    // joins it without a kink.
    auto crest = [](double x) { return -100 - 22 * std::cos(x / 62 * std::numbers::pi / 2); };
    // Eight bars, from x = 3 to 59, each as tall as the crest at its own place.
    for (double x = 3; x < 62; x += 8) {
        f.limb({x, 0}, {x, crest(x)}, 1.1, brass).ball({x, crest(x) - 3}, 2.6, pearl);
        f.ring({x + 4, -29}, 3, brass[2]).ring({x + 4, crest(x + 4) + 15}, 3, brass[2]);
    }
    // The rails at -24 and -34 frame the lower row of rings, which lie at -29 and reach 3 pixels
    // either way.
    for (double y : {-6, -24, -34}) f.limb({1, y}, {62, y}, 1.4, brass);
    // Both bands take their points from crest and so follow its curve. At 9 and 21 below it they
    // leave the upper rings, 15 below, midway between them.
    for (double below : {9, 21})
        f.strand({{1, crest(1) + below}, {22, crest(22) + below}, {44, crest(44) + below}, {62, crest(62) + below}},
                 1.5, brass);
    // Five rays, 36 degrees apart from -72 to 72; the even ones are 25 long, the odd ones 18.
    for (int ray = 0; ray < 5; ray++)
        f.limb({0, -68}, Point{0, -68} + polar(ray % 2 ? 18 : 25, -72 + ray * 36), {2.4, 0.6}, brass);
}

SPRITE(sprPearlyGates, standing(208, 176, 1), [](Figure& f, int) {
    // Both passes measure from x = 104, half the width of 208, so changing the sign of side is
    // enough to keep the two halves even.
    for (bool left : {true, false}) {
        const double side = left ? -1 : 1;
        f.group({.at = {104, 172}, .mirrored = left}, [&] { draw_half_gate(f); });
        draw_column(f, {104 + 74 * side, 174}, 118, 11);
        f.ball({104 + 74 * side, 46}, 10.5, pearl).dot({99 + 74 * side, 40}, White, 3, 2);
        draw_wing(f, {.at = {104 + 9 * side, 24}, .tilt = -8, .scale = 2.3, .mirrored = left});
    }
    // Seventeen beads, from 14 to 14 + 16 * 9.5 = 166 degrees. Both ends are equally far from the
    // vertical, so they hang level.
    for (int bead = 0; bead <= 16; bead++) {
        const Point at = polar(1, 14 + bead * 9.5);
        f.ball({104 + 66 * at.x, 62 - 26 * at.y}, 5, pearl);
    }
    // The long hand points up and the short one left: nine o'clock.
    f.ball({104, 25}, 13, brass)
        .ball({104, 25}, 10, Cream)
        .stroke({{104, 17}, {104, 25}, {98, 25}}, soft_ink);  // not yet
    f.ball({104, 104}, 13, brass);
    // The chain sags as a parabola: the middle link lies at 116, the last at 116 - 81 * 0.2 =
    // 99.8. For odd links left of the middle, link % 2 is -1, which still counts as true, so the
    // colours alternate all the way.
    for (int link = -9; link <= 9; link++)
        f.ring({104 + link * 4.0, 116 - link * link * 0.2}, {2.8, 2}, link % 2 ? lapis[1] : lapis[3]);
    // The shackle begins at 122 - 7 = 115, on the middle link of the chain. The block is painted
    // after it and hides its lower part.
    f.ring({104, 122}, {6, 7}, Steel[2]).ring({104, 122}, {5, 6}, Steel[3]).block({104, 131}, {10, 8}, velvet, 4);
    f.ball({104, 129}, 2, soft_ink).dot({103, 130}, soft_ink, 2, 5);
    f.group({.at = {142, 128}, .tilt = -7}, [&] {
        f.stroke({{-10, -8}, {0, -18}, {10, -8}}, velvet[3]).block({0, 0}, {15, 9}, Cream, 12);
        f.flat({{-10, -2}, {3, -2}, {3, -6}, {11, 0}, {3, 6}, {3, 2}, {-10, 2}}, velvet[2]);
    });
    for (double x : {30, 178}) draw_cloud_heap(f, {x, 176}, 58);
    f.outline(soft_ink);
});

// It is serving number one. The tickets have got further.
SPRITE(sprTicketMachine, standing(100, 124, 1), [](Figure& f, int) {
    draw_column(f, {46, 124}, 50, 7, lapis);
    for (bool left : {true, false}) draw_wing(f, {.at = {left ? 24.0 : 68.0, 20}, .scale = 1.1, .mirrored = left});
    f.limb({46, 30}, {46, 44}, 2.5, brass).block({46, 18}, {25, 13}, brass, 6).dot({25, 9}, soft_ink, 42, 18);
    // Dark fillings turn three red blocks into noughts; with the narrow bar at 61 the display
    // reads 0001.
    for (double x : {28, 38, 48}) f.dot({x, 12}, Blood[2], 7, 12).dot({x + 2, 14}, soft_ink, 3, 8);
    f.dot({61, 12}, Blood[2], 2, 12);
    f.form({{46, 38}, {64, 46}, {70, 60}, {78, 64, cusp}, {76, 74, cusp}, {46, 79}, {28, 72}, {24, 56}, {32, 43}},
           velvet);
    f.ball({45, 58}, 11, brass).ball({45, 58}, 8.5, Cream).ring({45, 58}, 6, brass[3]).ring({45, 58}, 3.5, brass[3]);
    const Figure::Curve tape{{76, 69}, {87, 74}, {89, 88}, {78, 100}, {82, 112}, {93, 113}, {90, 120}, {66, 121}};
    f.strand(tape, 2.8, Ramp{Cream, Cream, pearl[2], pearl[3]}, {.puff = 0.2});
    // Point 0 is where the tape leaves the machine, so it gets no mark. Taking off {1, 1} centres
    // each 2 by 2 dot on its point.
    for (std::size_t i = 1; i < tape.size(); i++) f.dot(tape[i].at - Point{1, 1}, velvet[2], 2, 2);
    f.outline(soft_ink);
});

SPRITE(sprOfficePillar, {.width = 20, .height = 48, .origin = {10, 48}}, [](Figure& f, int) {
    draw_column(f, {10, 48}, 48, 5, far(alabaster));
    f.outline(Colour{});
});

// The blind is down at two of three.
SPRITE(sprCounter, standing(44, 44), [](Figure& f, int variant) {
    f.block({22, 20}, {18, 17}, far(brass), 4).dot({4, 20}, brass[3], 36, 12).block({22, 21}, {15, 15}, lapis[4], 4);
    if (variant == 0) {
        // The round figure is painted before the bars, so that it sits behind them.
        f.ball({22, 22}, 9, mix(lapis[4], Gold[1], 0.3)).dot({15, 26}, Cream, 4, 5).dot({19, 27}, Cream, 2, 2);
        for (double x = 10; x < 36; x += 4) f.dot({x, 8}, brass[2], 1, 16);
    } else {
        // There is a slat every 3 pixels while y is below 14 + 8 * variant: variant 1 stops before
        // 22 and has five, variant 2 stops before 30 and has eight.
        for (double y = 8; y < 14 + 8 * variant; y += 3)
            f.dot({8, y}, velvet[2], 28, 2).dot({8, y + 2}, velvet[4], 28, 1);
    }
    // The desk comes after the window and covers its lower edge, so a blind may end a little too
    // low without harm.
    f.dot({4, 32}, Wood[3], 36, 12)
        .dot({7, 36}, Wood[2], 13, 6)
        .dot({24, 36}, Wood[2], 13, 6)
        .block({22, 32}, {21, 1.6}, Wood, 9);
    f.ball({33, 30}, 3, brass, 0).dot({32, 26}, brass[1], 2, 1).outline(soft_ink);
});

static void furnish_the_floors(RoomPlan& room) {
    nothing_behind(room, {78, 9, 139, 11});
    wall_behind(room, {80, 4, 137, 8}, '5');
    for (double column : {79, 85, 94, 105, 116, 126, 133}) hang(room, sprOfficePillar, column, 12);
    lamps(room, queue_ropes, 98.5, 8, 9);
    lamps(room, queue_ropes, 100, 4);
    lamps(room, queue_ropes, 143, 3, 8);
    int counter = 0;
    // This deals out the variants 0, 1, 2, 0, 1, so the open windows are at columns 86 and 121. A
    // column added to the list changes the variant of those after it.
    for (double column : {86, 92, 112, 121, 125}) hang(room, sprCounter, column, 8, counter++ % 3);
}

static const Land Reception = cloud_land(roomCloudLevel_1);

// In place() the numbers are pixels, 16 to a tile, so 488 is column 30.5; landmark and decorate
// count in tiles. The map is a raw string: a backslash in it is a character of the map and needs
// no escape.
ROOM(roomCloudLevel_1, Reception) {
    about(plan).floats = true;
    about(plan).residents = 6;
    plan.entry([] {
            // One location flag is cleared as the other is set, so that the two are not both true
            // after entry.
            global.pinkparadiselocationdisplay = false;
            global.world6locationdisplay = true;
            global.cloudstrack = true;
            loop(cloudstrack);
            write_level_entry();
        })
        .map(R"(
                                                                              55
                                                                              55
                                                                              55                             /###             ###\.
                                                                              55           /######\         /####      o      ####\     p
                                                                              55====      555     55555555555    555555555555555555555555555
                                 ########       ###############\              55                   5                                      55
                                  ######          ##############\             55==                                                        55
                    ########                           ##########             55         5    u         55    u       5         5         55==
   P                 ######                 ===        ##########             555555555555555555555555555555555555555555555555555555555===55
#################                                      ############                                                                       55
#################==                      ==                  ######                                                                    ===55                     D
#################            /##\         o        * *   S C #################                   5    o          5             5   o      55##########################
##############################################################################5555555555  555555555555555555555555555555   55555555555555555##########################
##############################################################################5555555555  555555555555555555555555555555   55555555555555555##########################
)")
        .like(cloud_level)
        .place<objEnemyActivation_CTH_2_obsevers>(0, 0)
        .place<objhaloitem>(182, 105)
        .place<objTalkingbutterfly_white>(160, 116)
        .place<object1200>(488, 106)  // the first to be passed: only here can he tell who has missed nobody
        .set_up([](Instance& god) { god.tint = 0xe8cce8; })  // his beard is as white as the clouds
        .like(furnish_the_floors);
    keep_in_view(plan);
    nothing_behind(plan, {17, 6, 49, 11});
    // This rectangle spans the map's S and C and stops short of the ground to their right. If
    // those letters move, it has to move with them.
    conceal(plan, {55, 10, 60, 11});
    landmark(plan, sprTicketMachine, 72, 11.1);
    // The gates are 208 pixels wide, which is 13 tiles, so they need that much room at this
    // column.
    landmark(plan, sprPearlyGates, 152.5, 11.2);
    lamps(plan, queue_ropes, 5.5, 2);
    // The braces fill the fields in order, so an entry that gives the fourth value must write the
    // third as well, even if it is 0, as for the paperwork at 25.
    decorate(plan, {{sprOldColumn, 1},
                    {sprHaloLamp, 13},
                    {sprOfficeCypress, 15, 1},
                    {sprStandingHarp, 23.5},
                    {sprOfficeCypress, 36, 2},
                    {sprPaperwork, 38},
                    {sprOldColumn, 35, 1, 9},
                    {sprPaperwork, 25, 0, 10},
                    {sprOfficeCypress, 47, 1, 9},
                    {sprHaloLamp, 51, 1},
                    {sprWaitingSeats, 55, 1},
                    {sprOfficeCypress, 59},
                    {sprHolyWaterCooler, 82, 0, 9},
                    {sprWaitingSeats, 133, 2, 9},
                    {sprFilingCabinet, 131, 1, 5},
                    {sprPaperwork, 133, 2, 5},
                    {sprFilingCabinet, 97, 0, 6},
                    {sprPaperwork, 101.5, 1, 6},
                    {sprHolyWaterCooler, 107.5, 0, 6},
                    {sprOldColumn, 95, 2},
                    {sprWaitingSeats, 116},
                    {sprHaloLamp, 123, 2},
                    {sprOfficeCypress, 133, 2},
                    {sprOfficeCypress, 164.3}});
}
