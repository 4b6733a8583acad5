// The snow fort. Three towers, and each has a frostling who has held it since before anybody came. He storms the first
// from outside and the second from below. The third is the keep, with its last defender at the head of the stairs, and
// behind it, at the end of the highest wall, is the door that he has seen from the besiegers' tents. They have gone
// home, and the mountains are the wrong colour.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"

// Lays out a room around a besieged snow fort and draws much of its scenery. The ramps and the
// brick weave at the top colour the sprites and feed the Fort land, which ties the masonry to its
// sky, hills and drifting snow. The room then fills its plan in order: the character map, the
// larger objects, what shows behind the openings, and last the marks and decorations. Those later
// steps repeat columns and rows of the map as plain numbers, so moving a wall in the map means
// moving them too. One object, KeepFromAfar, draws a small picture of the goal until the view gets
// near it.
class objCircularPlatformIce;
class objIceHill_red;
class objIceMountain_red;
class objgenoblock;

namespace {
constexpr Ramp packed_snow{0xf0e4f0, 0xc4bcdc, 0x9490bc, 0x605c94}, far_snow{0xc89cb4, 0x9c7ca4, 0x74608c, 0x504470};
constexpr Ramp timber = frosted(Wood, 0.2), cloth = frosted(Blood, 0.15);

const WorldLook siege_look =
    frost_under({0x141434, 0x382458, 0x90406c, 0xf09888}, frost_look.stars, {{270, 44}, 11, 0xffc0b0});

void weave_snow_bricks(Grain& grain) { lay_bricks(grain, {8, 12, 18, 150, 16, 84, 26, true}); }
const Stuff snow_brick_stuff = masonry(weave_snow_bricks, packed_snow);

// Stacks a pyramid in which every row has one ball fewer than the row below, centred on foot. With
// 2 rows of size 3 on foot {14, 24}, the lower balls sit at {11, 21} and {17, 21} and the upper
// one at {14, 16.2}. Rows rise by 1.6 sizes and not 2, so the balls nest.
void snowballs(Figure& f, Point foot, int rows, double size, const Ramp& snow) {
    for (int row = 0; row < rows; row++)
        for (int i = 0; i < rows - row; i++) {
            const Point middle = foot + Point{(2 * i - (rows - row - 1)) * size, -size - row * size * 1.6};
            f.part([&] { f.ball(middle, size + 0.3, snow); }, {.shadow = 0});
        }
}

// Turned out of a bucket, like a sandcastle.
void turret(Figure& f, double x, double top, double half, double foot) {
    // The whole turret is one part, so that towers drawn one after another each read as a single
    // body. The walls lean out by 4 on either side at the foot.
    f.part([&] {
        f.flat({{x - half, top}, {x + half, top}, {x + half + 4, foot}, {x - half - 4, foot}}, far_snow[2]);
        f.flat({{x + half / 3, top}, {x + half, top}, {x + half + 4, foot}, {x + half / 2, foot}}, far_snow[3]);
        // Odd courses start 5 further right, which breaks the joints as in real masonry. A zero
        // from among leaves a brick out. Bricks left of the middle take the lighter shade, to
        // agree with the darker strip down the right side.
        for (int course = 0; top + 14 + course * 7 < foot; course++)
            for (double at = x - half + course % 2 * 5; at < x + half - 6; at += 11)
                if (among(3, whole(at), course, 5)) f.dot({at, top + 14 + course * 7}, far_snow[at < x ? 1 : 2], 6, 1);
        f.dot({x - half, top + 5}, far_snow[4], whole(2 * half), 3).block({x, top + 2}, {half + 4, 4}, far_snow, 8);
        // Four merlons at steps of half / 1.5 run exactly from edge to edge: for a half of 15 they
        // stand at -15, -5, 5 and 15 from the middle. Another count needs another divisor.
        for (int i = 0; i < 4; i++) f.block({x - half + i * half / 1.5, top - 4}, {half / 5 + 0.5, 4}, far_snow, 5);
        for (double y = top + 18; y < foot - 20; y += 30)
            f.block({x - 2, y}, {2.5, 6}, far_snow[4], 3).dot({x - 3, y - 1}, 0xffb878, 2, 6);
    });
}
}

// ---- Behind it all

SKY(SiegeSky, siege_look);
// Painted from back to front. The tents are set on the ridge of the first hills and the palisade
// on that of the second, and both ask the same s.ridge, so each loop has to stay right after its
// own call to hills.
SPRITE(sprSiegeLines, whole_layer, [](Scenery& s, int) {
    constexpr Colour far_slope = 0x684878, near_slope = 0x383464, foot = 0x242850;
    s.hills({.top = 26, .swing = 5, .waves = 2}, far_slope, near_slope);
    // The step depends on x itself, which spaces the tents unevenly but the same way every time:
    // 14, 57, 97, 131 and so on, with gaps from 29 to 51.
    for (int x = 14; x < 352; x += 29 + x % 23) {
        const double y = s.ridge(x) + 2, at = x;
        s.flat({{at - 9, y}, {at, y - 12}, {at + 9, y}}, far_slope)
            .flat({{at - 2, y}, {at, y - 6}, {at + 2, y}}, 0xe08070);
        s.box(x, whole(y) - 18, 1, 7, far_slope).box(x + 1, whole(y) - 18, 4, 2, near_slope);
    }
    s.hills({.top = 50, .swing = 6, .waves = 3, .phase = 0.3, .melt = 1}, near_slope, foot);
    // Stakes stand 4 apart through the first 52 of every 88 pixels, and the rest is a breach. The
    // width of 352 holds exactly four such runs. Each stake is 12 tall and starts at least 6 above
    // the ridge, so its foot follows the ground up and down.
    for (int x = 0; x < 352; x += 4)
        if (x % 88 < 52) s.box(x, s.ridge(x) - 6 - among(4, x, 0, 1), 2, 12, near_slope);
});
BACKDROP_LAYER(SiegeLines, sprSiegeLines, 0.06, 132).depth(390);  // hides the feet of the mountains
SPECKS(RosySnow, {.colour = 0xffd8e0, .shape = Drifting::flake, .count = 24, .speed = {0.1, 0.3}});

// ---- What stands about

// A soup spoon, wound back and loaded.
SPRITE(sprSpoonCatapult, standing(150, 116, 1), [](Figure& f, int) {
    constexpr Ramp silver = frosted(Steel, 0.2);
    f.limb({70, 100}, {96, 52}, 3, far(timber)).limb({122, 100}, {96, 52}, 3, far(timber));
    f.line({{34, 62}, {30, 82}, {26, 102}}, timber[1]);
    f.strand({{142, 40}, {118, 50}, {88, 58}, {44, 56}}, {6, 2.5}, silver);
    // The ball comes before the bowl of the spoon, which then covers its lower part and makes it
    // lie in the spoon instead of on it.
    f.part([&] { f.ball({26, 37}, 17, packed_snow); });
    f.form({{3, 44, cusp}, {26, 49}, {50, 51, cusp}, {42, 62}, {24, 65}, {9, 57}}, silver);
    f.line({{136, 44}, {128, 60}}, timber[1]).line({{136, 44}, {144, 60}}, timber[1]);
    f.form({{126, 60, cusp}, {146, 60, cusp}, {143, 80, cusp}, {129, 80, cusp}}, far(silver), {.puff = 0.5});
    for (double x : {62, 114}) f.part([&] { f.limb({x, 102}, {88, 56}, 3.5, timber); });
    f.part([&] { f.limb({72, 84}, {104, 84}, 2.5, timber); }).part([&] { f.ball({88, 57}, 5, frosted(Gold)); });
    f.part([&] { f.block({76, 102}, {58, 4}, timber, 9); });
    draw_snow_cap(f, {20, 98}, {56, 98});
    draw_icicles(f, {52, 59}, 26, 12);
    for (double x : {42, 112})
        f.part([&] {
            f.ball({x, 104}, 12, timber).ball({x, 104}, 8.5, timber[4]);
            // Each limb runs right through the hub, so three of them, 60 degrees apart, make six
            // spokes.
            for (double way : {15, 75, 135})
                f.limb(Point{x, 104} + polar(9, way), Point{x, 104} - polar(9, way), 1, timber);
            f.ball({x, 104}, 2.5, silver);
        });
    f.outline(Colour{});
});

// The tallest tower goes first and the low, broad one in the middle last, so that the nearer ones
// overlap those behind. They all share the foot at 170, the height of the picture.
SPRITE(sprSnowCitadel, standing(180, 170, 1), [](Figure& f, int) {
    f.limb({92, 34}, {92, 3}, 0.8, far_snow[4]).flat({{93, 3}, {116, 6}, {108, 10}, {117, 15}, {93, 15}}, cloth[3]);
    turret(f, 92, 36, 19, 170);
    turret(f, 52, 72, 15, 170);
    turret(f, 134, 60, 14, 170);
    turret(f, 20, 112, 12, 170);
    turret(f, 160, 104, 12, 170);
    turret(f, 90, 122, 28, 170);
    f.outline(Colour{});
});

// The keep, the wall behind it and the door at the wall's end, as they look from the besiegers' tents.
SPRITE(sprKeepFromAfar, {.width = 128, .height = 76, .origin = {128, 76}, .frames = 2}, [](Figure& f, int lamp) {
    // Every wall reaches down to 76, the bottom of the picture, whatever its top. The rows of
    // bricks are shifted by the remainder of their height: from a top of 50 they lie at 55, 61 and
    // 67 and start 3, 1 and 3 in.
    auto wall = [&](double left, double top, double width) {
        f.dot({left, top}, far_snow[2], whole(width), whole(76 - top)).dot({left, top}, far_snow[1], whole(width));
        for (double x = left; x < left + width - 2; x += 6) f.dot({x, top - 3}, far_snow[1], 3, 3);
        for (double y = top + 5; y < 70; y += 6)
            for (double x = left + whole(y) % 4; x < left + width - 5; x += 9) f.dot({x, y}, far_snow[3], 4);
    };
    // Neighbours overlap by 2 pixels, so no sky shows between them.
    wall(0, 50, 20);
    wall(18, 36, 24);
    wall(40, 12, 24);
    wall(62, 30, 66);
    // The two gaps in the long wall. They start at 27, the top of its battlements (30 - 3), and
    // run 49 down to 76, so they break it through its whole height.
    for (double x : {76, 92}) f.dot({x, 27}, Colour{}, 9, 49);
    f.line({{52, 10}, {52, 0}}, far_snow[4]).flat({{53, 0}, {62, 2}, {53, 5}}, cloth[3]);
    for (Point slit : {Point{9, 57}, {29, 43}, {51, 20}, {51, 34}}) f.dot(slit, 0xffb878, 2, 4);
    f.ball({113, 29}, {9, 11}, {old_snow[1], old_snow[1], old_snow[2], far_snow[1]})
        .dot({103, 30}, far_snow[2], 20, 11)
        .dot({109, 21}, far_snow[4], 8, 9)
        .dot({110, 22}, lamp ? 0xffd888 : 0xffa860, 6, 8)
        .dot({125, 12}, far_snow[4], 1, 18)
        .dot({120, 13}, cloth[2], 5, 2)
        .outline(Colour{});
});
MOVES(sprKeepFromAfar, {.poses = 2, .pace = 12, .flickers = true});

// It stays ahead of him. Once the view has come to its place, the real one hides it, and it is no longer drawn.
class KeepFromAfar : public Instance {
public:
    void draw(Canvas& canvas) override {
        // Here x is no place to draw at but the left edge of the view beyond which the picture is
        // dropped.
        if (canvas.left > x) return;
        // The origin is the lower right corner, so this sets the right edge. It is 346 from the
        // left of the view at the start and slips back by 3 pixels for every 100 travelled: at
        // 1000 it is at 316. Rounding the slip to whole pixels keeps the fine brickwork from
        // shimmering.
        draw_decor(canvas, sprKeepFromAfar, 0, {canvas.left + 346 - whole(canvas.left * 0.03), y}, 0);
    }
};
// The siege lines have depth 390. A change to either number can change which of the two covers the
// other.
OBJECT(KeepFromAfar, Instance).no_sprite().depth(395);

// A gallows for hoisting snowballs, and the tray that it hoists. No snow lies on the beam: it would pass for a ledge.
SPRITE(sprHoistFrame, {.width = 100, .height = 176, .origin = {84, 176}}, [](Figure& f, int) {
    constexpr Ramp beam = far(far_snow);
    // The two ropes lie on either side of x = 84, which is also the origin, so the frame is placed
    // by its ropes and not by its middle.
    f.dot({83, 10}, beam[3], 1, 162).dot({85, 10}, beam[4], 1, 162);
    f.limb({6, 48}, {6, 5}, 2.5, beam).limb({2, 6}, {90, 6}, 2.5, beam).limb({7, 30}, {36, 7}, 1.5, beam);
    f.part([&] { f.ball({84, 9}, 6, beam).ball({84, 9}, 2, frosted(Steel)); });
    f.outline(Colour{});
});
// The body is 48 by 8 and takes in the snow and the boards. The iron straps reach 2 pixels below
// it and are only for show.
SPRITE(sprHoistTray, {.width = 50, .height = 16, .origin = {1, 1}, .body = {1, 1, 49, 9}}, [](Figure& f, int) {
    f.dot({1, 3}, Wood[2], 48, 6).dot({1, 8}, Wood[4], 48, 1).dot({1, 1}, packed_snow[1], 48, 2);
    for (double x : {5, 17, 29, 41}) f.dot({x, 3}, Wood[4], 1, 5).dot({x - 2, 3}, packed_snow[1], 5, 1);
    for (double x : {3, 43}) f.dot({x, 4}, Steel[2], 4, 7).dot({x, 10}, Steel[4], 4, 1);
});

SPRITE(sprAmmunition, standing(28, 24), [](Figure& f, int variant) {
    // Variant 2 gives four rows, and that is as many as the picture holds: the lowest reaches from
    // 1.7 to 26.3 of its 28 pixels. A fifth row would be cut off at both sides.
    snowballs(f, {14, 24}, 2 + variant, 3, packed_snow);
    f.outline(Colour{});
});

SPRITE(sprSiegeTent, standing(56, 44, 2), [](Figure& f, int variant) {
    const Ramp stripe = variant ? frosted(Mint) : frosted(Gold);
    f.limb({28, 12}, {28, 1}, 0.6, timber).flat({{29, 1}, {37, 3.5}, {29, 6}}, stripe[2]);
    f.part([&] {
        f.form({{28, 8, cusp}, {38, 20}, {49, 26, cusp}, {53, 45, cusp}, {3, 45, cusp}, {7, 26, cusp}, {18, 20}},
               old_snow);
        // The stripes fan out from the peak to feet centred on 4.6, 28 and 51.4. They begin above
        // the canvas and end below it (6 to 46 against 8 to 45), so that no bare rim is left.
        for (double x : {-18, 0, 18})
            f.patch({{28, 6, cusp}, {33 + x * 1.3, 46, cusp}, {23 + x * 1.3, 46, cusp}}, stripe);
        f.dot({28, 27}, old_snow[4], 1, 18);  // buttoned up
        for (double y : {33, 39}) f.dot({27, y}, timber[3], 3, 2);
    });
    draw_snow_cap(f, {7, 26}, {49, 26});
    f.outline(Colour{});
});

// Long johns on a pole are the fort's colours.
SPRITE(sprFortFlag, standing(48, 42, 4), [](Figure& f, int pose) {
    f.limb({24, 42}, {24, 3}, 0.8, timber).ball({24, 2.5}, 1.6, frosted(Gold));
    // The legs leave the waist 6 apart and end 7.8 apart. The feet swing twice as far as the
    // knees, and the phase 1 + leg / 9 differs between the legs, so they don't flap as one.
    for (double leg : {7, 13})
        f.limb({{28, leg}, {35, leg + wave(pose, 4)}, {43, 1.3 * leg - 3 + 2 * wave(pose, 4, 1 + leg / 9)}}, {3, 2},
               cloth);
    f.dot({25, 4}, packed_snow[1], 2, 12).dot({29, 8}, packed_snow[1]).dot({29, 11}, packed_snow[1]).outline(Colour{});
});
MOVES(sprFortFlag, {.poses = 4, .pace = 9});

// On a wall: a banner with a snowball proper; an arrow slit; a hit.
SPRITE(sprFortMarks, {.width = 18, .height = 34, .origin = {9, 0}, .frames = 3}, [](Figure& f, int variant) {
    if (variant == 0) {
        f.flat({{2, 1}, {16, 1}, {16, 32}, {9, 26}, {2, 32}}, cloth[3]).dot({3, 2}, cloth[2], 2, 27);
        f.limb({1, 1}, {17, 1}, 1, timber).ball({9.5, 13}, 4, packed_snow);
    }
    if (variant == 1) f.block({9, 9}, {3.5, 8}, packed_snow[1], 3).block({9, 9}, {2, 6.5}, Colour{0x383464}, 3);
    // Seven splashes, 51 degrees apart, nearly close the circle at 357. Their lengths run 4, 6, 5
    // and then again, which keeps the hit ragged.
    for (int i = 0; variant == 2 && i < 7; i++)
        f.limb({9, 9}, Point{9, 9} + polar(4 + i * 2 % 3, i * 51), {2.5, 0.8}, packed_snow[3]);
    f.outline(Colour{});
});

// The garrison's arms, over the great stairs: a snowball, and two spoons to serve it with.
SPRITE(sprFortArms, {.width = 76, .height = 66, .origin = {38, 33}}, [](Figure& f, int) {
    constexpr Ramp silver = far(frosted(Steel, 0.3));
    // The group's middle is where the spoons cross, so the same drawing mirrored about it gives
    // the second spoon. The shield and the ball come afterwards and cover the crossing.
    for (bool mirrored : {false, true})
        f.group({.at = {38, 34}, .mirrored = mirrored}, [&] {
            f.limb({-27, 27}, {18, -18}, {1.6, 1.2}, silver).part([&] { f.ball({23, -23}, {7, 7}, silver); });
        });
    f.part([&] {
        f.form({{19, 12, cusp}, {38, 16}, {57, 12, cusp}, {56, 38}, {38, 57, cusp}, {20, 38}}, far(cloth),
               {.puff = 0.4});
    });
    f.part([&] { f.ball({38, 33}, 10, far(packed_snow)); }).outline(Colour{});
});

// The look given here is the one that SiegeSky is painted with. Change both together, or the land
// and its sky will no longer match.
static const Land Fort =
    frost_land("the snow fort", siege_look, {&snow_brick_stuff}).behind<SiegeSky, SiegeLines, RosySnow>();

ROOM(roomFrostLevel_4, Fort) {
    about(plan).residents = 3;
    plan.map(R"(
                               7777                                                           7777777777777777777777777777
                               7777                                                           7777777777777777777777777777
                               7777                                                           7
                                                                                              7
                                               7    7           7                     7   7 p 7              f                                         7                    D
                                f 7            7777777777   755555777L                777777777           777775555777   75557L       75557L         77777         7755577777777
                           77777777               7                7 L                7                   777777777777   77777L       77777L         77777         7777777777777
                           77777777               7      ==        7 L                7                 ==777777777777   77777L   ==  77777L         77777         7777777777777
                       557777777777               7 p              7 L        7   7   7                   777777777777   77777L       77777L         77777         7777777777777
                       777777777777               7775555555777    7 L        777777777   77L   5557777777777777777           L       77777L         77777         7777777777777
             557   555777777                                       7 L                    77L           77777777777           L       77777L         77777         7777777777777
    P   ~    777   777777777C S * *          7                 ==  7 L    7             ==77L           77777777777           L       77777L         77777         7777777777777
#######################################   5557              f      7 L    7               77L           77777777777  p        L       77777L         77777         7777777777777
#######################################   55577777755555577777777777777555555777775555577777777777777777777777777777777777777777777777777777777777777777777777777777777777777777
)")
        .like(frost_level)
        .place<objCircularPlatformIce>(144 * tile_size, 96)
        .place<objgenoblock>(0, -100);  // the crate's saw runs out
    // Frame numbers of sprFortMarks, in the order in which it tests them.
    enum { banner, slit, hit };
    keep_in_view(plan);
    // place counts in pixels, while the helpers further down take columns and rows of the map. The
    // remainders scatter the mountains without chance: the first three come to {50, 172}, {283,
    // 179} and {466, 186}.
    for (int i = 0; i < 15; i++) plan.place<objIceMountain_red>(50 + i * 196 + i * 37 % 50, 172 + i * 7 % 20);
    for (int i = 0; i < 19; i++) plan.place<objIceHill_red>(i * 156 + i * 53 % 70, 182);
    // The rectangles give the first column and row and then the last, counted from zero. This one
    // covers the C, the S and the nearer * in row 11 but not the * at column 35, which stays
    // outside as a hint.
    conceal(plan, {28, 10, 33, 11}, '7');
    nothing_behind(plan, {16, 10, 18, 11});
    wall_behind(plan, {51, 6, 66, 12}, '7');
    wall_behind(plan, {79, 10, 89, 12}, '7');
    wall_behind(plan, {87, 6, 105, 9}, '7');
    wall_behind(plan, {92, 10, 103, 12}, '7');
    wall_behind(plan, {95, 2, 121, 8}, '7');
    wall_behind(plan, {115, 9, 125, 12}, '7');
    landmark(plan, sprSpoonCatapult, 8.5, 12.1);
    landmark(plan, sprSnowCitadel, 144, 13.9);
    // The tray is three tiles wide and belongs to column 157, so its middle is at 158.5, where the
    // frame's ropes come down. Move both or neither.
    landmark(plan, sprHoistFrame, 158.5, 13);
    lift(plan, 157, 5, &sprHoistTray);
    plan.place<KeepFromAfar>(1300, 170);
    for (Point mast : {Point{28.5, 6}, {49.5, 5}, {174, 5}}) hang(plan, sprFortFlag, mast.x, mast.y);
    hang(plan, sprFortArms, 100, 3.8);
    // These banners and the slits after them lie on masonry that the map itself draws. The slits
    // and hits given to hang lie inside the wall_behind rectangles above, so they have to move
    // with those.
    for (Point at : {Point{29.5, 6.6}, {48.5, 5.6}, {66, 5.6}, {108.5, 6}, {164.5, 6}})
        on_the_wall(plan, sprFortMarks, at.x, at.y, banner);
    for (Point at : {Point{25, 9.4}, {32.8, 0.6}, {33, 7.6}, {112, 9}, {136.5, 7.5}, {151, 7.5}, {169, 8.5}})
        on_the_wall(plan, sprFortMarks, at.x, at.y, slit);
    for (Point at : {Point{54.5, 6.4}, {64.5, 6.4}, {90.5, 6}, {111.5, 2}, {117.5, 2}})
        hang(plan, sprFortMarks, at.x, at.y, slit);
    for (Point at : {Point{52.5, 10.2}, {56, 11}, {82, 10.2}, {96.5, 6}, {103.5, 5}, {108.5, 2.4}, {114.5, 2.8}})
        hang(plan, sprFortMarks, at.x, at.y, hit);
    // After the sprite come the column and the variant. A fourth number is for things that stand
    // below other masonry: column 65 has a wall top in row 5, and its 10 puts the sledge on the
    // floor underneath.
    decorate(plan, {{sprSiegeTent, 2, 1},
                    {sprAmmunition, 29.8, 2},
                    {sprSnowSignpost, 37.5},
                    {sprAmmunition, 55, 1, 6},
                    {sprSledge, 65, 0, 10},
                    {sprSnowLantern, 66.5},
                    {sprSiegeTent, 72, 0, 10},
                    {sprAmmunition, 84, 1, 10},
                    {sprWoodpile, 98, 0, 10},
                    {sprSledge, 101.5, 1, 10},
                    {sprSnowLantern, 115.5, 0, 3},
                    {sprAmmunition, 119, 2, 10},
                    {sprAmmunition, 121.6, 1, 10},
                    {sprAmmunition, 124, 2, 10},
                    {sprSnowman, 133.5, 1, 10},
                    {sprWoodpile, 162, 0, 10},
                    {sprSnowLantern, 167}});
}
