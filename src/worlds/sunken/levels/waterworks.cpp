// The waterworks, where the town's last air is pumped about. Half of it is dry and half flooded, and he changes
// between the two at every arch: under water nothing can rain on him, but the walls spit there too. In the dry tunnels
// one jumps over it where no beam hangs.
#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/furnishing.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "state/about_room.h"
#include "worlds/sunken/decor.h"
#include "worlds/sunken/land.h"
#include "worlds/sunken/water.h"

// Draws the waterworks' scenery in code and lays out its one room. Small helpers for pipes and
// gauges serve the wall, the bellows and the standpipes; the plate texture reaches the land
// through its look, and the land in turn ties the map's letters to objects. The room lays its map
// first, because one of the passes that follow walks over what the map has placed. Flooding, back
// walls, a hidden niche and decoration come after that, all in tile columns and rows counted from
// the map's top left corner.
class objBlockWater_med;
class objBlockWater_small;
class objSky_Water;
class objSolidBlock;
class objSolidBlock_2;
class objTown_far;
class objTwoTrigger_5;
class objfaceshooter;
class objfaceshooter_fake;
class objfaceshooter_mute;
class objfaceshooter_right;

namespace {

// Each ramp runs from light to dark, so a higher index gives a darker shade.
constexpr Ramp brass{0xd8b868, 0xa8843c, 0x745834, 0x48382c}, patina{0x6cb4a0, 0x448880, 0x2c6068, 0x204050},
    leather{0xb07860, 0x84504c, 0x5c3844, 0x3c2838}, timber{0xa88458, 0x7c5c40, 0x584034, 0x382c2c},
    far_iron{0x34505c, 0x28404e, 0x203242, 0x182636};

void weave_plates(Grain& grain) {
    lay_bricks(grain, {16, 32, 32, 128, 16, 36, 26});
    // The rivets are a pale stroke with a dark one right below it, which makes them stand out from
    // the plate. The test keeps rows 3, 19, 35 and so on and skips 11, 27 and the like, so they
    // sit 8 apart across but 16 apart down.
    for (int y = 3; y < Grain::size; y += 8)
        for (int x = 2; x < Grain::size; x += 8) {
            if (y % 16 != 3) continue;
            grain.line(x, y, 2, 225);
            grain.line(x, y + 1, 2, 60);
        }
}
const Stuff boiler_plate{.weave = weave_plates,
                         .bright = 26,
                         .fade = 22,
                         .darkest = 104,
                         .fringe = {"0000030000000100", "0020000000400000", Stuff::none, "0100000002000000"},
                         .rounding = 3,
                         .rough = 0,
                         .overhang = 1,
                         .built = true,
                         .tallest_hollow = 3,
                         .timber = brass};
// The look keeps the address of boiler_plate, not a copy, so the plate has to live as long as the
// look does. At this scope both last for the whole run.
const WorldLook works_look{.hills = {0x34505c, 0x28404e, 0x182636},
                           .lip = {0xc4f4d8, 0x68c4a4, 0x348480, 0x24505c},
                           .soil = {0xc48858, 0x96583e, 0x643838, 0x38222e},
                           .accent = Gold[2],
                           .stuff = &boiler_plate};

// Lays a limb and sets collars across it, the first 14 along and then one every 44, as long as
// they fall short of the end. A run of 368 gets nine, at 14 to 366; a standpipe of 28 gets just
// one, in its middle.
void pipe(Figure& f, Point from, Point to, double size, const Ramp& metal) {
    f.limb(from, to, size, metal);
    // An exact comparison, so both ends of an upright pipe must be given the very same x. A
    // slanting pipe would get the collars of a level one, since they are not turned with it.
    const bool upright = from.x == to.x;
    for (double along = 14; along < distance(from, to); along += 44)
        f.part(
            [&] {
                f.block(from + polar(along, direction_to(from, to)),
                        upright ? Radius{size + 2, 2} : Radius{2, size + 2}, metal);
            },
            {.shadow = 1});
}

// Everything is measured inwards from the size: the face by 2, the coloured arc by 3, the needle
// by 4. At size 8 that leaves a needle 4 long, so a dial must be larger than 4 to have one.
void gauge(Figure& f, Point middle, double size, double needle) {
    f.part([&] { f.ball(middle, size, brass).ball(middle, size - 2, Colour{0xc8d4bc}); });
    f.ring(middle, size - 3, Ember[2], -30, 40).stroke({middle, middle + polar(size - 4, needle)}, far_iron[4]);
}

}

// The outer wall, and the sea that looks in through it.
SPRITE(sprWorksWall, view_sized(), [](Picture& picture, int) {
    constexpr Colour dim[] = {0x121a2c, 0x182636, 0x1e3040, 0x243a48};
    constexpr Point windows[] = {{88, 96}, {264, 96}};
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // Folding x by 176 lets both windows share one sum, because 264 - 176 is 88, the
            // middle of the first.
            const double off = distance(Point(x % 176, y), windows[0]);
            // Odd courses shift their upright joints by half a plate: in the first they fall at x
            // = 0, 44, 88, in the second at 22, 66, 110. The picture is eight plates of 44 wide,
            // so the pattern runs on unbroken from its right edge to its left.
            const bool seam = y % 28 == 0 || (x + y / 28 % 2 * 22) % 44 == 0, rivet = y % 28 == 3 && x % 11 == 5;
            // The light comes from the windows: 1.3 at the middle of one, 0.3 at 110 pixels from
            // it. A seam takes 0.4 off that and a rivet adds 0.5.
            picture.set(x, y, brush::shade(dim, 1.3 - off / 110 - 0.4 * seam + 0.5 * rivet, x, y));
        }
    Figure f(picture);
    // The pipes start and end outside the picture, so no cut end shows. They also keep clear of
    // the windows, whose frames reach from x = 40 to 136 and from 216 to 312, and down to y = 144.
    pipe(f, {-8, 178}, {360, 178}, 6, far_iron);
    for (auto [x, radius] : {std::pair{164.0, 7.0}, {181, 3.5}, {20, 3.5}})
        pipe(f, {x, -8}, {x, 232}, radius, far_iron);
    for (Point middle : windows) {
        // The discs go from large to small, each leaving a rim of the one before, and the bars
        // come after the pane, which would otherwise cover them.
        f.part([&] { f.ball(middle, 48, far_iron); });
        f.ball(middle, 41, far_iron[4]).ball(middle, 39, Colour{});
        // Sixteen bolts at 22.5 degrees close the circle, and 44.5 puts them in the middle of the
        // frame, between 41 and 48.
        for (int bolt = 0; bolt < 16; bolt++) f.dot(middle + polar(44.5, bolt * 22.5), patina[3], 2, 2);
        // A bar is placed by its left edge and is 2 wide, so -14 and 12 lie evenly about the
        // middle: they cover -14 to -12 and 12 to 14.
        for (double bar : {-14, 12}) f.dot(middle + Point{bar, -39}, far_iron[3], 2, 78);
        f.dot(middle + Point{-39, -1}, far_iron[3], 78, 2);
    }
    f.outline({});
});
BACKDROP_LAYER(WorksWall, sprWorksWall, 0.25, 0).depth(450);
SPECKS(Draught, {.colour = 0x9cd8cc, .shape = Drifting::streak, .count = 8, .speed = {-1.6, 0}, .opacity = 0.35});

// The town's lung. Nobody has worked it for years, and it has not noticed. It stands at the outer wall, as dim as the
// pipes there, or one would take it for a bridge.
SPRITE(sprGreatBellows, standing(216, 196, 8), [](Picture& picture, int pose) {
    Figure f(picture);
    const Point hinge{152, 78};
    // Half the angle between the two boards, in degrees. Pleats, boards and rivets are all
    // measured from it, so they open and close together.
    const double open = 17 + 5 * wave(pose, 8);
    // Angle 0 points straight left from the hinge, and the two boards lie at plus and minus the
    // opening.
    auto out = [&](double length, double angle) { return hinge + polar(length, 180 - angle); };
    for (double x : {62, 150})
        f.limb({x, 80}, {x - 20, 198}, 4, patina)
            .limb({x, 80}, {x + 20, 198}, 4, far(patina))
            .limb({x - 12, 154}, {x + 12, 154}, 2, patina);
    constexpr int pleats = 6;
    for (int pleat = 0; pleat < pleats; pleat++) {
        // The pleats share out the whole angle from -open to +open. With open at 18 each half is 3
        // degrees, the first pleat runs from -18 to -12 and the last ends at 18. The 2.0 matters:
        // in whole numbers the division would give only 0 or 1, and the pleats would pile up.
        const double from = open * (2.0 * pleat / pleats - 1), half = open / pleats;
        // A pleat is two triangles that meet on a fold 11 further out than its edges, one dark and
        // one light, which gives the zigzag rim.
        f.flat({hinge, out(112, from), out(123, from + half)}, leather[3]);
        f.flat({hinge, out(123, from + half), out(112, from + 2 * half)}, leather[pleat > 2 ? 1 : 2]);
        f.stroke({hinge, out(112, from)}, leather[4]);
    }
    f.group({.at = out(78, 3), .tilt = -6}, [&] {  // it has been mended
        f.dot({-9, -6}, patina[2], 18, 13);
        for (double x = -8; x < 9; x += 4) f.dot({x, -7}, brass[1], 1, 3).dot({x, 5}, brass[1], 1, 3);
    });
    for (double side : {-1, 1}) {
        // The handle carries on from the end of the board at 118 and bends 2 degrees outwards at
        // its tip.
        f.strand({out(4, open * side), out(118, open * side)}, 5, timber)
            .strand({out(118, open * side), out(134, open * side), out(146, (open + 2) * side)}, {2.5, 4}, timber);
        for (double along = 18; along < 118; along += 12) f.dot(out(along, open * side), brass[1], 2, 2);
    }
    pipe(f, {204, 78}, {204, -8}, 7, patina);
    f.strand({hinge, {178, 78}, {200, 78}}, {12, 5}, brass).part([&] { f.block(hinge, {6, 15}, brass); });
    f.part([&] { f.ball({204, 78}, 10, patina); }).limb({178, 70}, {178, 58}, 2, brass);
    // The needle uses the same wave as the boards, so it rises and falls with the breath.
    gauge(f, {178, 48}, 13, 100 + 70 * wave(pose, 8));
    f.outline({});
    // This comes after the outline, so that the outline is dimmed too. Empty pixels are left
    // alone, or the whole frame would turn into a solid rectangle.
    for (Colour& colour : picture.pixels)
        if (colour.opacity() > 0) colour = mix(colour, far_iron[3], 0.65);
});
// The eight poses must agree with the frame count of the picture and with the 8 given to wave, or
// the breath would jump where it starts over.
MOVES(sprGreatBellows, {.poses = 8, .pace = 14});

SPRITE(sprStandpipe, standing(28, 40), [](Figure& f, int variant) {
    // The foot goes down to 46 in a picture 40 high, so the pipe seems to come out of the floor.
    // The kind with the bent spout needs a slightly taller pipe than the other two.
    pipe(f, {12, 46}, {12, variant == 2 ? 12.0 : 18}, 3.5, patina);
    if (variant == 0) gauge(f, {12, 11}, 8, 30);
    if (variant == 1) {
        f.ring({12, 15}, 8, leather[3]).ring({12, 15}, 7, leather[2]);  // rusted fast, and looks it
        // Each stroke crosses the whole wheel, so three of them make six spokes, 60 degrees apart.
        for (double angle : {15, 75, 135})
            f.stroke({Point{12, 15} + polar(7, angle), Point{12, 15} - polar(7, angle)}, leather[3]);
    }
    if (variant == 2) f.strand({{12, 14}, {14, 8}, {21, 8}}, {4, 7}, brass).ball({23, 8}, {3, 5.5}, far_iron[4]);
    f.outline({});
});

SPRITE(sprVentilator, {.width = 34, .height = 34, .origin = {17, 17}, .frames = 4}, [](Figure& f, int pose) {
    f.block({17, 17}, 16, far(patina), 4).ball({17, 17}, 13.5, Colour{0x101828});
    f.group({.at = {17, 17}}, [&] {
        for (int blade = 0; blade < 6; blade++) {
            // Four poses of 15 degrees make 60, the gap between two blades, so the step from the
            // last pose back to the first looks like any other.
            const double angle = 60 * blade + 15 * pose;
            f.line({{0, 0}, polar(7, angle), polar(13, angle + 35)}, patina[2], 5);
        }
    });
    // Drawn after the blades, so that these bars stay in front of the turning fan.
    for (double y : {10, 16, 23}) f.dot({3, y}, patina[4], 28);
    f.ball({17, 17}, 3, brass).outline({});
});
MOVES(sprVentilator, {.poses = 4, .pace = 4});

SPRITE(sprCageLamp, {.width = 14, .height = 30, .origin = {7, 0}}, [](Figure& f, int) {
    // The rod is one pixel wide from x = 7, so its middle is 7.5, and the bulb and its cap are
    // centred there. The origin lies at the top of the rod, where the lamp hangs.
    f.dot({7, 0}, brass[3], 1, 16).ball({7.5, 22}, {4.5, 6}, Ramp{Cream, Gold[1], Ember[1], Ember[1]});
    f.ball({7.5, 19}, {6, 4}, patina, 0).dot({5, 19}, brass[3], 1, 8).dot({9, 19}, brass[3], 1, 8).outline({});
});
MOVES(sprCageLamp, {.swings = 2});

// { and } are faces that spit that way, ( is one that has lost its voice. X is a gate, W the cube that holds the gates
// up, and a small one keeps the cook's second fish. The cube stands so far in from the ledge's edge that his axe
// reaches it from the board below, and he does not.
static const Land Waterworks = sunken_land("the waterworks", works_look)
                                   .letter<objfaceshooter>('{', 12, 5)
                                   .letter<objfaceshooter_right>('}', 4, 5)
                                   .letter<objfaceshooter_mute>('(', 12, 5)
                                   .letter<objSolidBlock_2>('X')
                                   .letter<objBlockWater_med>('W', 4, 4)
                                   .letter<objBlockWater_small>('i', 8, 8)
                                   .behind<objSky_Water, objTown_far, WorksWall, Draught>();

// Gives each of the three kinds of face an objfaceshooter_fake at the same spot, the mute kind
// included. Another kind of face added to the land needs its own test here.
static void faces_for_the_pause(RoomPlan& room) {
    for (const Placement& it : room.everything()) {
        if (it.type->name == name_of<objfaceshooter>() || it.type->name == name_of<objfaceshooter_mute>())
            room.place<objfaceshooter_fake>(it.x, it.y);
        // The same fake serves both directions: for a face that looks right it is mirrored by a
        // width of -1.
        if (it.type->name == name_of<objfaceshooter_right>())
            room.place<objfaceshooter_fake>(it.x, it.y).stretched(-1, 1);
    }
}

// The cook drops in through the chimney. It is closed above her, or he would climb out.
static void chimney(RoomPlan& room) {
    // The shaft stands above the room's top edge, in rows -5 to -1. The lid takes all nine columns
    // and the four rows below it only the two sides, which makes 17 blocks around an opening seven
    // columns wide.
    constexpr int left = 183, right = 191, lid = -5;
    for (int row = lid; row < 0; row++)
        for (int column = left; column <= right; column++)
            if (row == lid || column == left || column == right)
                room.place<objSolidBlock>(column * tile_size, row * tile_size);
    // The clearing covers only the columns between the two sides, 184 to 190, and goes on down
    // into the room to row 6.
    nothing_behind(room, {left + 1, 0, right - 1, 6});
    // Set at row 6 and stretched to four times its height; the floor in this column is row 10.
    room.place<objTwoTrigger_5>(178 * tile_size, 6 * tile_size).stretched(1, 4);
}

ROOM(roomWater_3_fixed, Waterworks) {
    about(plan).residents = 6;
    plan.map(R"(
########################################################################################################################################################################################       #############
########################################################################################################################################################                                       #############
#         ########         #####                            ##          ##        ###                ############                                 ######                                       #############
#                          #####                                        ##        ###                ############                                 X   ##                                                   #
#                           ###                  #                     {##        ### >              ############                             W < X S*##  D     >                                          #
#                           ###               < #####################   ##        #####              ############      ###                   ############################   ==  ########        *   i * C *#
#                           ###             #####                  ##   ##        ###        #####   ############} ====###              =====  #####        ##                               ==#############
#                           ###       ====  #####                       ##        ###  ==    #####   ############      ###                     #####        ##                          ==              ####
#                   ###     ###             #####}                      ##                ===#####   ############==== (###            ##          ##  #     ##     #                         ==         ####
#  P      #        {###     ###    ##       #####   ######################                   #####   ####   #####      ###            ##          ##  #            #                                    ####
#######################     ###    ##       #####       ##  *                            #########                  ===###            ##          X   #            #            ############################
#######################            ##       #####                                 ###    #########}              ==   {###            ##          X   #         f  #           {############################
#######################   *  *  *  ##      {#####              #      {#      f   ###    #################################            ##          X  {#            #            ############################
############################################################################################################################################################################################################
)")
        .like(water_level)
        .like(faces_for_the_pause)
        .like(chimney);
    // Each pool is given as left, top, right and bottom tile. They all end in row 12, right above
    // the solid floor in row 13, so a change to the map's floor has to be followed here.
    for (Tiles pool : {Tiles{23, 9, 43, 12},
                       {49, 10, 73, 12},
                       {74, 10, 88, 12},
                       {122, 8, 149, 12},
                       {151, 8, 162, 12},
                       {164, 10, 175, 12}})
        flood(plan, pool);
    for (Tiles hall : {Tiles{113, 2, 118, 11}, {152, 1, 163, 4}, {176, 1, 183, 9}}) wall_behind(plan, hall);
    // The niche begins one column to the right of the map's small cube, which stands in column 196
    // as if in its doorway. Move one and the other must go along.
    conceal(plan, {197, 3, 202, 5});
    landmark(plan, sprGreatBellows, 129, 13.1);
    for (Point at : {Point{56, 3.4}, {60, 7.4}, {106.5, 10.4}, {116, 3.4}, {160, 2.8}, {179.5, 2.8}})
        hang(plan, sprVentilator, at.x, at.y);
    // The row follows the ceiling: at column 7.5 the first open row is 2, but at 13 a block comes
    // down through row 2, so the lamp hangs from row 3.
    for (Point at :
         {Point{7.5, 2}, {13, 3}, {25, 2}, {38, 2}, {78, 2}, {91, 2}, {96, 2}, {120, 2}, {153, 1}, {175, 1}, {194, 7}})
        hang(plan, sprCageLamp, at.x, at.y);
    decorate(plan, {{sprKelp, 24, 2, 10},
                    {sprTubeSponges, 39.5, 1, 10},
                    {sprCoral, 53, 0, 11},
                    {sprKelp, 75, 2, 10},
                    {sprSeaFan, 80, 0, 10},
                    {sprKelp, 87.5, 2, 10},
                    {sprKelp, 123, 1, 10},
                    {sprDrownedBicycle, 128, 0, 10},
                    {sprCoral, 133, 1, 10},
                    {sprKelp, 152.5, 1, 10},
                    {sprSeaFan, 159, 2, 10},
                    {sprTubeSponges, 166, 2, 10},
                    {sprCoral, 173, 2, 10}});
    decorate(plan, {{sprStandpipe, 1.8, 2, 3},
                    {sprStandpipe, 8, 0, 3},
                    {sprStandpipe, 15, 1, 4},
                    {sprStandpipe, 34, 1, 10},
                    {sprStandpipe, 52, 2, 3},
                    {sprStandpipe, 66, 0, 3},
                    {sprStandpipe, 77, 2, 10},
                    {sprStandpipe, 86, 0, 10},
                    {sprStandpipe, 95, 1, 3},
                    {sprStandpipe, 99.8, 2, 10},
                    {sprStandpipe, 139, 1, 10},
                    {sprStandpipe, 157, 0, 2},
                    {sprStandpipe, 169, 2, 10},
                    {sprStandpipe, 181, 1, 7},
                    {sprStandpipe, 197, 0, 8}});
}
