// The ski slope, in thick snow. Parachutists come down into each valley as he enters it. The door is on the lift's
// top station, over his head long before he has found where the lift begins.
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"
#include "worlds/frost/scenery.h"

// Paints and furnishes a frost room with a chair lift strung across its right-hand part. Small
// painting functions draw the woods, the chalet, the ski jump and the parts of the lift. The land
// names the backdrops that go behind it, and the room plan turns a map of letters into tiles and
// objects before the lift, the landmarks and the decorations are added. Seats, masts and cable are
// all placed from one row and one cable height, which have to agree with measurements inside the
// sprites.
class objPlatformReverse;
class objPlayer_3;
class objSlimeBlue;

namespace {
constexpr Ramp wood = frosted(Wood), red = frosted(Ember, 0.2), iron = frosted(far(Steel));

const WorldLook overcast_look = frost_under({0x3c4478, 0x5c649c, 0x8c90bc, 0xb8b8d8}, 0);
}

// ---- Woods behind woods

static void woods(Scenery& s, const Scenery::Hills& hills, int apart, Colour tree, Colour snow, Colour nearer) {
    // The hills go down first: the trees are set on their ridge and painted over them.
    s.hills(hills, tree, nearer);
    for (int x = 0; x < 352; x += apart) {
        // A tree's height grows with the spacing, so a wider row is also a taller one. At 8 apart
        // a tree is 15.2 high when among gives 0, and each step of among adds 2.4.
        const double tall = apart * (1.9 + 0.3 * among(5, x, 0, 2)), at = x + among(apart / 2, x, 0, 3);
        for (int tier = 0; tier < 4; tier++) {
            // Four tiers, each 0.4 of the height, with hems 0.2 apart, so each tier hides half of
            // the one below. The topmost tip ends at ridge + 4 - tall. Those 4 pixels sink the
            // lowest hem into the hill, or it would hang free where the ridge falls away.
            const double hem = s.ridge(whole(at)) + 4 - tier * tall * 0.2, half = tall * 0.06 * (5 - tier),
                         top = hem - tall * 0.4;
            s.flat({{at, top}, {at + half, hem}, {at - half, hem}}, tree);
            // Snow lies on the left side. Its lower left corner is 0.34 of the height under the
            // tip of a tier 0.4 high, which is 0.85 of the way down, so 0.85 of half puts it
            // exactly on the tier's edge. The right corner stays well inside.
            s.flat({{at, top}, {at + half * 0.2, hem - tall * 0.16}, {at - half * 0.85, hem - tall * 0.06}}, snow);
        }
    }
}

SPRITE(sprVeiledPeaks, whole_layer, [](Scenery& s, int) {
    draw_range(s, {{100, 0}, {262, 14}, {184, 40}, {10, 36}}, {0x7c88b8, 0x7c88b8, 0xb0b4d8, 0x6874a8, White});
});
SPRITE(sprFarWoods, whole_layer,
       [](Scenery& s, int) { woods(s, {.top = 40, .swing = 12, .phase = 0.3}, 8, 0x687cac, 0x8c9cc8, 0x7c8cbc); });
// Twice the spacing of the far woods makes these trees twice as tall as well, since woods measures
// them by it.
SPRITE(sprNearWoods, whole_layer,
       [](Scenery& s, int) { woods(s, {.top = 62, .swing = 9, .waves = 2}, 16, 0x405888, 0x6c84b4, 0x344874); });

SKY(SnowClouds, overcast_look);
BACKDROP_LAYER(VeiledPeaks, sprVeiledPeaks, 0.88, 52);
BACKDROP_LAYER(FarWoods, sprFarWoods, 0.7, 100);
BACKDROP_LAYER(NearWoods, sprNearWoods, 0.45, 116);
SPECKS(ThickSnow, {.colour = white, .shape = Drifting::flake, .count = 110, .speed = {-0.35, 0.7}, .opacity = 1});

// s has booked, and t is its table. It hops there, and each time too far.
static const Land Slope = frost_land("the ski slope", overcast_look, {&snowy_plank_stuff})
                              .letter<objSlimeBlue>('s', 8, 8)
                              .letter<objPlayer_3>('t', 8, 8)
                              .behind<SnowClouds, VeiledPeaks, FarWoods, NearWoods, ThickSnow>();

// ---- What was built for the season

SPRITE(sprChalet, standing(120, 104, 1), [](Figure& f, int) {
    // The chimney comes before the gable, which then hides its foot: at x 82 the gable begins at y
    // 34, and the chimney runs down to 42.
    f.dot({82, 12}, iron[2], 10, 30).dot({89, 12}, iron[3], 3, 30);
    draw_snow_cap(f, {81, 11}, {93, 11});
    f.flat({{16, 54}, {60, 14}, {104, 54}, {104, 104}, {16, 104}}, wood[3]);
    for (double y = 24; y < 104; y += 5) {
        // The gable widens by 44 over 40 rows, hence 1.1 a row: at y 24 a board reaches 11 to
        // either side, at 54 it reaches 44. Below that the walls are upright, and the 46 stops the
        // boards from spreading further.
        const double half = std::min(46.0, (y - 14) * 1.1);
        f.limb({60 - half, y}, {60 + half, y}, 2.2, far(wood));
    }
    for (Point window : {Point{54, 36}, {28, 76}, {54, 76}, {80, 76}}) {
        // From the largest to the smallest, as each covers the middle of the last: shutters 4
        // pixels out on either side, a frame 1 pixel out, then the glass with its glow and its
        // bars.
        f.dot(window + Point{-4, 0}, red[2], 20, 14)
            .dot(window + Point{-1, -1}, wood[4], 14, 16)
            .dot(window, Gold[1], 12, 14);
        f.dot(window + Point{0, 9}, Gold[2], 12, 5)
            .dot(window + Point{6, 0}, wood[3], 1, 14)
            .dot(window + Point{0, 6}, wood[3], 12, 1);
        draw_snow_cap(f, window + Point{-2, 15}, window + Point{14, 15}, 1.3);
    }
    // The balusters end at y 67, where the rail drawn next runs over their feet.
    for (double x = 20; x < 102; x += 5) f.dot({x, 57}, wood[1], 3, 10);
    f.limb({16, 67}, {104, 67}, 1.6, wood).limb({{5, 63}, {60, 14}, {115, 63}}, 3, far(far(wood)));
    draw_icicles(f, {18, 69}, 86, 7);
    draw_snow_cap(f, {22, 56}, {98, 56}, 1.3);
    draw_snow_cap(f, {5, 57}, {60, 9}, 4.5);
    draw_snow_cap(f, {60, 9}, {115, 57}, 4.5);
    f.outline(Colour{});
});

// Where the parachutists start from; it was meant for skis. As pale as the woods, or somebody would try to land on it.
SPRITE(sprSkiJump, standing(200, 176, 1), [](Figure& f, int) {
    // A parabola, lowest at x 44 with y 122. It climbs to y 38 at x 166, where the platform is,
    // and on the short side to about 113 at x 4, which makes the lip for the jump.
    auto track = [](double x) { return 122 - 84 * std::pow((x - 44) / 122, 2); };
    constexpr Ramp timber{0x8c9cc8, 0x7484b4, 0x64749c, 0x54648c};
    for (double x = 12; x < 184; x += 22) {
        const double top = std::max(track(x), 38.0), next = std::max(track(x + 22), 38.0);
        f.limb({x, top}, {x, 176}, 1.5, timber);
        // Cross-braces go up from the ground in cells of 22 and stop at the lower of the two track
        // ends, give or take 4 pixels. Between x 34 and 56 the track is near y 121, so cells
        // reaching up to 154 and 132 are drawn, and one reaching 110 is not. One stroke makes both
        // diagonals and the bar over them.
        for (double y = 176; x < 160 && y - 22 > std::max(top, next) - 4; y -= 22)
            f.stroke({{x, y}, {x + 22, y - 22}, {x, y - 22}, {x + 22, y}}, timber[3]);
    }
    f.limb({190, 38}, {190, 176}, 1.5, timber);
    // The last bay is 24 wide, not 22, so it has its own post and a plain zigzag.
    for (double y = 176; y > 50; y -= 22) f.stroke({{166, y}, {190, y - 22}, {166, y - 22}}, timber[3]);
    for (int x = 4; x < 168; x++) {
        // The track is laid a column at a time to follow the curve, with a dark joint at every
        // sixth column.
        f.dot({double(x), track(x)}, timber[x % 6 ? 2 : 4], 1, 8);
        f.dot({double(x), track(x) - 2}, timber[1], 1, 3).dot({double(x), track(x) + 8}, timber[4], 1, 2);
    }
    f.dot({166, 18}, frosted(Ember, 0.4)[3], 26, 22).dot({170, 23}, Gold[1], 7, 9).dot({181, 23}, Gold[1], 7, 9);
    f.flat({{161, 19}, {179, 6}, {197, 19}}, timber[3]).limb({162, 41}, {196, 41}, 1.5, timber);
    draw_snow_cap(f, {161, 17}, {179, 5});
    draw_snow_cap(f, {179, 5}, {197, 17});
    f.outline(Colour{});
});

SPRITE(sprSkis, standing(22, 32), [](Figure& f, int variant) {
    const Ramp paint = frosted(variant == 0 ? Ember : variant == 1 ? Gold : Pink, 0.15);
    for (double side : {-1, 1}) {
        // For variant 1 the feet and tips change sides: one ski runs from x 13 to 3 and the other
        // from 5 to 15. The other pairs only spread a little, from 11 to 12 and from 7 to 6.
        const double lean = variant == 1 ? -6 : 3;  // one pair is crossed
        f.limb({{9 + side * (variant == 1 ? 4 : 2), 32}, {9 + side * lean, 6}, {9 + side * lean + 1.5, 3}}, 1.2,
               side < 0 ? paint : far(paint));
    }
    f.stroke({{17, 32}, {19, 12}}, Steel[2])
        .dot({15, 28}, Steel[3], 5, 1)
        .ball({10, 32}, {9, 2.5}, old_snow)
        .outline(Colour{});
});

SPRITE(sprSlalomPole, standing(18, 28, 2), [](Figure& f, int variant) {
    const Ramp paint = variant ? frosted(Sea, 0.1) : red;
    f.flat({{8, 2}, {18, 7}, {8, 12}}, paint[2]).limb({8, 28}, {8, 2}, 0.9, paint);
    for (double y : {14, 20}) f.dot({7, y}, old_snow[1], 2, 3);
    f.outline(Colour{});
});
MOVES(sprSlalomPole, {.leans = 1.5});

// ---- The lift

constexpr double lift_row = 5, cable_height = 58;  // pixels over the seats

// The origin is on the seat's upper edge at y 61, and the body takes in the seat alone, so the
// hanger is no obstacle. The grip is painted around y 3.5, some 58 pixels higher, which is
// cable_height: change one and the other must follow.
SPRITE(sprLiftChair, {.width = 36, .height = 70, .origin = {2, 61}, .body = {2, 61, 34, 67}}, [](Figure& f, int) {
    f.limb({{4, 62}, {4, 34}, {8, 28}, {28, 28}, {32, 34}, {32, 62}}, 0.8, Steel).limb({18, 28}, {18, 4}, 0.9, Steel);
    f.block({18, 3.5}, {4, 2.4}, Gold, 3).block({18, 51}, {14, 2.5}, far(Ember), 8);
    f.block({18, 64}, {16, 3}, Ember, 8).dot({3, 61}, White, 30, 1);
});

SPRITE(sprLiftCable, {.width = 112, .height = 2}, [](Figure& f, int) {
    f.dot({0, 0}, Steel[4], 112, 1).dot({0, 1}, Ink, 112, 1).outline(Colour{});
});

SPRITE(sprLiftMast, standing(40, 66, 1), [](Figure& f, int) {
    f.limb({15, 66}, {18, 6}, 1, iron).limb({25, 66}, {22, 6}, 1, iron);
    for (double y = 62; y > 16; y -= 12) f.stroke({{16, y}, {24, y - 6}, {16, y - 12}}, iron[2]);
    f.limb({4, 12}, {36, 12}, 1.4, red);
    // The wheels' tops come to about y 8 in a picture 66 high, 58 above the foot, so the cable
    // lies on them.
    for (double x : {6, 15, 25, 34}) f.ball({x, 11}, 3.2, iron).dot({x - 1, 10}, iron[4], 2, 2);
    f.ball({20, 5}, {5, 2.5}, old_snow).outline(Colour{});
});

static void chair_lift(RoomPlan& room) {
    // Where he gets on they turn at a board: a wall would hold whoever hangs from a chair. Where he gets off there is
    // an edge to hang from.
    for (int column : {108, 120, 133, 143}) room.place<objPlatformReverse>(column * tile_size, lift_row * tile_size);
    for (double column : {103.0, 116.0, 128.0, 139.0}) ferry(room, column, lift_row, &sprLiftChair);
    // A piece of cable is 112 pixels, or seven tiles, long, so steps of seven leave no gap. The
    // row comes out as 5 - 58 / 16 = 1.375; cable_height is a double, which keeps the fraction.
    for (double column = 99; column < 147; column += 7)
        hang(room, sprLiftCable, column, lift_row - cable_height / tile_size);
    for (double column : {99.5, 110.5, 123.0, 134.5, 147.5}) landmark(room, sprLiftMast, column, lift_row);
}

ROOM(roomFrostLevel_2, Slope) {
    about(plan).residents = 8;
    plan.entry([] { global.icetrack = true; })
        .map(R"(
                                                                  #########################
                                                                  #########################
                                                                   ########################
                                                                    #######################
                                                                           ################  D    c                        c
                           v                                      *     S C################7777777777       =7777       =77777       =777      =777777L77
                                                                 ===#######################                                                           L
                                         ~                  v       #######################                                     v                     L
                                     /######\        v         ===                                           v                                    p   L
    P      +                        /########\                                                                                               /###########
#################                  ###########\              ===                                                                            /############
#################      ~          #############\                    ##      I  t   I   s###           /##\         +    /##\        ~      /#############
################################################5555555555555555555###555555555555555555#################################################################
################################################5555555555555555555###555555555555555555#################################################################
)")
        .like(frost_level)
        .like(chair_lift);
    keep_in_view(plan);  // a parachutist who is bumped from below would never come down
    conceal(plan, {69, 4, 74, 5});
    landmark(plan, sprChalet, 9, 10.1);
    landmark(plan, sprSkiJump, 57, 12.2);
    lamps(plan, winter_lights, 72, 4, 9);
    // The figure after the column picks the variant: the slalom pole at 26 has 1 and gets the Sea
    // flag, not the red one.
    decorate(plan, {{sprFir, 2},
                    {sprSkis, 13.8},
                    {sprSnowSignpost, 15},
                    {sprSlalomPole, 20},
                    {sprFir, 23, 1},
                    {sprSlalomPole, 26, 1},
                    {sprYoungFir, 29},
                    {sprSlalomPole, 32},
                    {sprFir, 39.5, 2},
                    {sprSnowman, 42.4},
                    {sprPennant, 49},
                    {sprSkis, 65, 1, 9},
                    {sprWoodpile, 74.5, 0, 9},
                    {sprSledge, 84.5, 1, 9},
                    {sprSnowSignpost, 93, 1, 8},
                    {sprSnowFence, 97, 0, 8},
                    {sprSlalomPole, 101, 1, 8},
                    {sprYoungFir, 107, 1, 8},
                    {sprFir, 113.5, 1, 7},
                    {sprSnowman, 118, 2, 8},
                    {sprSlalomPole, 126, 0, 8},
                    {sprFir, 130, 2, 7},
                    {sprSkis, 137, 2, 8},
                    {sprPennant, 149.5, 1},
                    {sprSnowLantern, 151.4, 1},
                    {sprSnowLantern, 92, 0, 2}});
}
