// The clearing: the temptation. Below, a saw and a crowded street; above, a narrow way over everybody's heads. Both
// lead to the last of the old broccoli, and through it and under the mill that is waiting for it.
#include "art/soil.h"
#include "levels/secrets.h"
#include "state/about_room.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/haze.h"
#include "worlds/picnic/land.h"

// Builds one room and the pictures that only it needs. Data flows downwards: weave_stalk feeds
// stalk_stuff, stalk_stuff goes into the land Clearing, and the room is laid out in that land. The
// sprites are small drawing functions that get a pose number and paint with fixed pixel
// coordinates; MOVES then gives some of them their motion. The room reads its character map first
// and afterwards adds walls, a hidden hollow, moving platforms and furniture by tile column and
// row. Those numbers repeat positions in the map, so a shifted map column has to be followed
// through the calls below it.
class objPlatformReverse;
class objPowerup;
class objTalkingbutterfly_blue_shock;
class objgenoblock;
class objgenoblock3_1;

// What a broccoli is made of: long fibres, pale where something has been cut off.
static void weave_stalk(Grain& grain) {
    // This pass sets the light of each pixel, and the lumps of the second pass are laid on top, so
    // the order of the two matters.
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            // The mask folds the wavering x into 0 to 7, for negative sums too, which gives
            // upright fibres eight pixels wide. Of those eight, one is dark (66), two are pale
            // (178), three are middling (140) and two are dim (108).
            const int fibre = (x + whole(3 * swell(x, y, 32, 64, 5))) & 7;
            const int light = fibre == 0 ? 66 : fibre < 3 ? 178 : fibre < 6 ? 140 : 108;
            grain.light(x, y, light + whole(22 * swell(x, y, 16, 64, 8)));
        }
    // Knots come in rows 32 pixels apart, with a start and stride that vary, so that they don't
    // line up in columns.
    for (int y = 0; y < Grain::size; y += 32)
        for (int x = among(24, y, 1, 3); x < Grain::size; x += 24 + among(32, x, y, 4)) {
            // Both lumps ask among with the same arguments. That keeps the smaller one a pixel
            // right of and below the larger, so change the two calls together.
            grain.lump(x, y + among(16, x, y, 6), 6, 4, 220);
            grain.lump(x + 1, y + among(16, x, y, 6) + 1, 4, 2, 190);
        }
}
// Constant initialisation means this is ready before any run-time initialiser can take its
// address, as Clearing does. The four soil colours appear again as the slice in sprMillCrest;
// change them in both places to keep the crest cut from the same stalk.
static constinit const Stuff stalk_stuff{
    .weave = weave_stalk,
    .bright = 10,
    .fade = 8,
    .darkest = 56,
    .fringe = {"0133310013331000", "1333100013310000", "0001333100133310", "0133100001333100"},
    .blades = {"0112110001121100", "0000112110000000", "0112110000000000", "0000000011211000"},
    .rounding = 6,
    .rough = 2,
    .soil = Ramp{0xb8dc94, 0x78b06c, 0x467e58, 0x28524c},
    .lip = Leaf};
static const Land Clearing = picnic_land({&log_stuff, &stalk_stuff});

// The last one that still stands, seen from among its branches.
SPRITE(sprDecorOldCrown, standing(480, 128, 1), [](Figure& f, int) {
    // Three rows of ten, nine and eight heads. Each row starts 23 pixels further right, half the
    // spacing of 46, so its heads sit in the gaps of the row above.
    for (int row = 0; row < 3; row++)
        for (int i = 0; i < 10 - row; i++) {
            const Point head{34.0 + 23 * row + i * 46 + among(12, i, row, 1), 18.0 + 30 * row + among(10, i, row, 2)};
            f.part([&] {
                f.ball(head, {31, 22}, crown);
                for (int bud = 0; bud < 26; bud++) {
                    // Buds run inwards in a spiral: the radius falls from 20 to 2.5 over 26 buds
                    // while the angle grows by 137.5 degrees, which keeps neighbours from lining
                    // up. Later buds, nearer the middle, are painted over earlier ones.
                    const Point out = polar(20 - bud * 0.7, bud * 137.5);
                    // The spiral is widened by 1.35 to suit a head that is broader than it is
                    // high. Every fourth bud, from bud 0, takes the leaf colours.
                    f.ball(head + Point{1.35 * out.x, out.y}, {6, 5}, bud % 4 ? crown : leaves);
                }
            });
        }
    f.outline({});
});
MOVES(sprDecorOldCrown, {.leans = 2});

// It has Sundays off. This is a Sunday that does not end.
constexpr int teeth = 20, saw_poses = 6;
SPRITE(sprDecorSawmill, standing(176, 104, saw_poses), [](Figure& f, int frame) {
    constexpr Ramp blade = hazy(Steel, 0.35), planks = hazy(Wood, 0.4), tiles = hazy(Ember, 0.45);
    f.dot({104, 44}, planks[3], 62, 60);
    for (int plank = 0; plank < 8; plank++) f.dot({104.0 + 8 * plank, 44}, planks[plank % 3 ? 2 : 4], 1, 60);
    f.flat({{96, 46}, {134, 14}, {174, 46}}, tiles[2]).flat({{96, 46}, {134, 14}, {136, 18}, {106, 46}}, tiles[1]);
    // Three tile lines that widen with the roof. At y 24 the line starts at 123 and is about 23
    // wide; at y 38 it starts at 107.6 and is about 55 wide, still just inside the slopes.
    for (double y : {24, 31, 38}) f.dot({134 - (y - 14) * 1.1, y}, tiles[3], whole((y - 14) * 2.3), 1);
    lit_window(f, {148, 78}, {7, 20}, planks[4]);

    const Point hub{58, 60};
    Figure::Curve rim;
    for (int tooth = 0; tooth < teeth; tooth++) {
        // Twenty teeth stand 18 degrees apart and a pose turns them by 3, so after six poses a
        // tooth has reached its neighbour's place and the rim repeats. The cast matters:
        // whole-number division would give 0 in all six poses.
        const double at = -360.0 / teeth * (tooth + double(frame) / saw_poses);
        // A tip at radius 54 and a notch at 45, four degrees off, make the slanted edge that shows
        // which way the saw bites.
        rim.push_back({hub + polar(54, at), cusp});
        rim.push_back({hub + polar(45, at - 4), cusp});
    }
    f.form(rim, blade, {.puff = 0.15});
    f.ring(hub, 36, blade[3]).ring(hub, 20, blade[3]).ball(hub, 9, tiles).ball(hub, 4, brass);
    for (int hole = 0; hole < 5; hole++)
        f.ball(hub + polar(28, -72.0 * hole - 360.0 / teeth * frame / saw_poses), 4, mix(blade[4], haze, 0.4));
    // Legs and bench come after the blade so that they cover it. The rim reaches down to y 114,
    // past the picture's 104, and so the saw seems to be sunk into its bench.
    f.flat({{10, 104}, {48, 62}, {56, 62}, {26, 104}}, planks[3])
        .flat({{90, 104}, {60, 62}, {68, 62}, {106, 104}}, planks[2]);
    f.dot({0, 88}, planks[1], 116, 2).dot({0, 90}, planks[3], 116, 5);
    f.outline({});
});
MOVES(sprDecorSawmill, {.poses = saw_poses, .pace = 10});

// The mill's coat of arms, on a slice of what it used to saw.
SPRITE(sprMillCrest, standing(72, 72, 1), [](Figure& f, int) {
    constexpr Ramp slice = hazy({0xb8dc94, 0x78b06c, 0x467e58, 0x28524c}, 0.15), steel = hazy(Steel, 0.1);
    f.ball({36, 36}, 34, slice[3]).ball({36, 36}, 31, mix(slice[1], Cream, 0.4));
    for (double year : {24, 17, 9}) f.ring({36, 36}, year, slice[2]);
    // One saw is described and drawn twice, the second time mirrored, which crosses the pair. A
    // change to the shape below changes both.
    for (bool mirrored : {false, true})
        f.group({.at = {36, 36}, .tilt = 38, .mirrored = mirrored}, [&] {
            f.part([&] {
                f.form({{-18, -5, cusp}, {27, -2, cusp}, {27, 2, cusp}, {-18, 6, cusp}}, steel, {.puff = 0.2});
                // Ten teeth, from -15 to the one that starts at 21 and ends at 25, two short of
                // the blade's tip at 27.
                for (double tooth = -15; tooth < 25; tooth += 4)
                    f.flat({{tooth, 4}, {tooth + 4, 4}, {tooth + 2, 8}}, steel[3]);
                f.block({-22, 0}, {6, 5.5}, Ember, 4).dot({-24, -1}, Ember[4], 4, 3);
            });
        });
    f.outline({});
});

// The origin is in the middle of the top edge, where the ropes begin, because this one hangs and
// doesn't stand. The ropes end at y 62, where the seat starts.
SPRITE(sprDecorSwing, {.width = 22, .height = 66, .origin = {11, 0}}, [](Figure& f, int) {
    f.dot({3, 0}, cloth[3], 1, 62)
        .dot({18, 0}, cloth[3], 1, 62)
        .dot({1, 62}, wood[1], 20, 1)
        .dot({1, 63}, wood[3], 20, 2)
        .outline({});
});
MOVES(sprDecorSwing, {.swings = 8});

// What the last planks rest on.
SPRITE(sprMillJoist, {.width = 68, .height = 6}, [](Figure& f, int) { f.dot({0, 0}, wood[4], 68, 6).outline({}); });

ROOM(roomLevel4_1_fixed, Clearing) {
    // Ten is also the number of o and g marks in the map, eight and two. Keep an eye on it when
    // adding or removing one.
    about(plan).residents = 10;
    plan.map(R"(
                                                        111111111111111111111111111                                                      55555555
                                                          1111111111111111111111111                                                      55555555
                                                                1111111111111                                                            55555555
                                                                          66                         **                                  55555555
                                                                          66                         --                                  55555555
                                    *   --   --           o               66                555 --                          555          55555555
                                  ---             --   ------   66--------66  S *           555    D      o            o  55555          55555555
                            ----                               666    6   66555555555555555555555555555555555555555555555555555555555----55555555
                                                               666  --6   66                                                             55555555
               g        5555                                    66    6   66                                                         --  55555555
   P      ###########   5555                 o           555      --  6                         555                                    --      55
########################5555     5  BBB  o 55555    o    555          6           g       o     555              55  o     555         *   C*S 55
#######################################################################################################-      -##########################55555555
#######################################################################################################        ##########################55555555
)")
        .like(picnic_level);
    landmark(plan, sprDecorOldCrown, 69.5, 7.5);
    landmark(plan, sprDecorSawmill, 112.5, 7.1);
    wall_behind(plan, {66, 3, 73, 11}, '6');
    wall_behind(plan, {63, 9, 65, 11}, '6');
    nothing_behind(plan, {60, 7, 62, 11});
    // Backs the lower street from just under the row 7 floor to the row above the ground, and ends
    // at column 136, where the block of 5s begins.
    wall_behind(plan, {76, 8, 136, 11}, '3');
    // Goes with the four boards at columns 133 to 136 of row 7.
    hang(plan, sprMillJoist, 133, 7.3);
    // Covers exactly the six columns and two rows left open in the block of 5s, with C, * and S
    // inside. The mark is the one of the surrounding block, so that the cover looks like more of
    // it.
    conceal(plan, {137, 10, 142, 11}, '5');
    hang(plan, sprDecorSwing, 30, 7.4);
    on_the_wall(plan, sprMillCrest, 141, 7);
    put_board(plan, sprBoardDrop, 72, 4);
    // It turns at boards: a wall would hold whoever hangs from it.
    for (double column : {103, 110}) plan.place<objPlatformReverse>(column * tile_size, 12 * tile_size);
    // The pit is open from column 104 to 109, with boards at 103 and 110. The ferry starts inside,
    // between the two turning points placed above.
    ferry(plan, 104, 12);
    decorate(plan, {{sprDecorStump, 1.6},
                    {sprDecorTree, 6.5, 2},
                    {sprDecorStump, 12.6, 2},
                    {sprDecorStump, 18, 1},
                    {sprDecorStump, 22.4},
                    {sprDecorSign, 25.5, 2},
                    {sprDecorStump, 40, 2, 11},
                    {sprDecorStump, 50, 1, 11},
                    {sprDecorStump, 55, 0, 11},
                    {sprDecorChair, 67.4, 0, 7},
                    {sprDecorPicnic, 71.6, 2, 9},
                    {sprDecorStump, 88.4, 1, 5},
                    {sprDecorPicnic, 99, 1, 5},
                    {sprDecorSign, 128.4, 2, 5, true},
                    {sprDecorSign, 129, 2, 10}});
    lamps(plan, garden_lamps, 79, 2, 5);
    // The remainder needs a whole number, hence the cast. Dividing by 2 turns the columns into 0,
    // 1, 0, 1, 0, 1: 80 gives 0 and 86 gives 1. The jump from 92 to 114 leaves the stretch over
    // the pit bare.
    for (double column : {80.0, 86.0, 92.0, 114.0, 120.0, 126.0})
        hang(plan, sprDecorLampString, column, 8, int(column) % 4 / 2);

    // place counts in pixels, unlike the helpers above, which count in tiles. The closing
    // stretched belongs to the last thing placed, so put additions before that one.
    plan.place<objPowerup>(33 * tile_size + 8, 168)
        .place<objTalkingbutterfly_blue_shock>(40 * tile_size, 130)
        .place<objgenoblock>(0, -100)
        .place<objgenoblock3_1>(34 * tile_size, 26)  // from where he sees what goes, and only if he has arrived
        .stretched(3, 3);
}
