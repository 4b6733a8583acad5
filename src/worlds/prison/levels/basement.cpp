// Under the blocks, and further down all the way: through the laundry, round the boiler and out by the drain. Nobody
// comes for him here; twelve are glad that their doors are locked.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/furnishing.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/land.h"

class PrisonDust;
class objbigwalleye;
class objgenoblock;

// Low vaults of glazed brick, and what the damp has made of them.
SPRITE(sprDampWall, whole_layer, [](Scenery& s, int) {
    // The layer is 352 wide, which is 22 bricks of 16 and four vaults of 88, so the pattern meets
    // itself at the edges.
    constexpr Colour faces[] = {0x4c8870, 0x48806c, 0x40786c, 0x589074}, joint = 0x305c58, mould = 0x789c48,
                     rib = 0x8cb494;
    for (int y = 0; y < 300; y++)
        for (int x = 0; x < 352; x++) {
            // Courses are 6 high, the last row being joint. Odd ones shift by half a brick, and
            // the remainder by 352 carries the shifted brick round the edge.
            const int course = y / 6, along = (x + course % 2 * 8) % 352;
            // Measures the distance from the middle of a vault. Above row 76 of each 96 it is a
            // true radius and gives a round arch; below that, up stays 0 and the same distance
            // gives upright piers.
            const double across = x % 88 - 43.5, up = std::max(0, 76 - y % 96), out = std::hypot(across, up);
            Colour colour = y % 6 == 5 || along % 16 == 15 ? joint : faces[among(4, along / 16, course, 1)];
            if (out > 33) colour = mix(colour, gloom_line, out < 37 ? 0.35 : 0.2);
            if (out >= 37 && out < 44) {
                // Joints in the rib fall every 7 pixels along its length: along the arc at radius
                // 40 above the springing, plainly down the rows below it. A quarter turn is about
                // 63 pixels, so nine stones.
                const int round = up > 0 ? whole(40 * std::atan2(up, across)) : y;
                colour = round % 7 == 0 ? joint : mix(rib, joint, out < 39 ? 0 : 0.3);
            }
            s.speck(x, y, colour);
            // Mould gathers at the foot of each storey. Where swell is 0 it starts at row 80 on
            // odd pixels (80 - 82 + 3 = 1) and at row 83 on even ones, which frays the edge.
            const double damp = swell(x, y, 16, 32, 2) * 14 + (y % 96 - 82) + (x + y) % 2 * 3;
            if (damp > 0) s.shine(x, y, mould, damp > 10 ? 0.55 : 0.3);
        }
});
BACKDROP_LAYER(DampWall, sprDampWall, 0, 0);

// It keeps the whole night shift steamed.
SPRITE(sprBoiler, standing(132, 176, 1), [](Figure& f, int) {
    constexpr Ramp copper = dimmed({Ember[1], Earth[1], Earth[2], Earth[3]}, 0.3), iron = dimmed(far(Steel), 0.35),
                   brass = dimmed(Gold, 0.3);
    f.limb({66, -8}, {66, 50}, 11, iron).block({66, 26}, {14, 3}, iron, 8);
    f.strand({{100, 84}, {118, 78}, {123, 56}, {123, -6}}, 5, copper)
        .strand({{32, 100}, {12, 96}, {8, 76}, {8, -6}}, 4, iron);
    // The two cusps keep sharp corners at the bottom, where the body meets the firebox plate; the
    // other points are rounded off.
    f.form({{66, 40}, {98, 50}, {110, 80}, {110, 150, cusp}, {22, 150, cusp}, {22, 80}, {34, 50}}, copper,
           {.puff = 0.8});
    for (double y : {70, 108}) {
        f.line({{23, y}, {66, y + 5}, {109, y}}, copper[4]);
        for (double x = 27; x < 108; x += 7) {
            // Lets the rivets hang with their seam: 5 pixels down in the middle at x = 66, and
            // nearly 0 at x = 23, where (43 / 19) squared is about 5.1.
            const double sag = 5 - std::pow((x - 66) / 19, 2);
            f.dot({x, y + sag - 4}, copper[1]).dot({x, y + sag - 3}, copper[4]);
        }
    }
    f.ball({42, 91}, 12, brass).ball({42, 91}, 9.5, dimmed(Cream, 0.2)[1]).ring({42, 91}, 7.5, Blood[3], -30, 50);
    // The marks run from 60 to 228 in steps of 28, clear of the red arc that starts at -30. The
    // needle below stands at 15, well inside the red.
    for (int mark = 60; mark < 230; mark += 28) f.dot(Point{42, 91} + polar(7, mark), iron[3]);
    f.stroke({{42, 91}, Point{42, 91} + polar(7, 15)}, gloom_line);
    draw_plate(f, 62, 52, 8, 52, brass);
    // The glass is 46 high from row 55 and the water 25 from row 76, so both end at row 101 and
    // the tube is a little over half full.
    f.dot({64, 55}, Sea[4], 4, 46).dot({64, 76}, Sea[3], 4, 25).dot({64, 76}, Sea[2], 1, 25);
    f.strand({{80, 62}, {92, 68}, {96, 86}, {96, 128}, {104, 146}}, 2.5, iron);
    for (double radius : {8, 7}) f.ring({96, 112}, radius, dimmed(Blood, 0.2)[radius == 8 ? 3 : 2]);
    // Each stroke crosses the whole wheel, so three of them at 60 degrees apart make six spokes.
    for (double turn : {15, 75, 135})
        f.stroke({Point{96, 112} + polar(7, turn), Point{96, 112} - polar(7, turn)}, Blood[3]);
    draw_plate(f, 16, 146, 100, 30, iron);
    for (double x : {21, 30, 100, 109}) f.dot({x, 151}, iron[1], 2, 2).dot({x, 159}, iron[4], 2, 12);
    // The dark mouth is 36 by 30, exactly the size of sprBoilerFire, and ends 14 pixels above the
    // foot. Move or resize it and boiler() has to hang the fire elsewhere.
    f.part([&] { f.block({66, 146}, {25, 26}, iron, 4); }).dot({48, 132}, gloom_line, 36, 30).outline(gloom_line);
});

SPRITE(sprBoilerFire, standing(36, 30, 4), [](Figure& f, int frame) {
    f.dot({0, 0}, Ember[4], 36, 30);
    for (int x = 0; x < 36; x++) {
        // Two waves run against each other, so the flames lick instead of sliding sideways. Over
        // four poses they shift by 12 and 8 pixels, within one of their lengths 13 and 7, which
        // hides the jump back to the first pose.
        const int height = whole(19 + 5 * wave(x + 3 * frame, 13) + 3 * wave(x - 2 * frame, 7));
        // Each hotter colour starts 6 pixels lower over the one before: at height 19 the tops are
        // at rows 11, 17 and 23.
        f.dot({x + 0.0, 30.0 - height}, Ember[2], 1, height).dot({x + 0.0, 36.0 - height}, Gold[2], 1, height);
        f.dot({x + 0.0, 42.0 - height}, Gold[1], 1, height);
    }
    // The bars of the grate come last, so that they stand in front of the flames.
    for (double x = 5; x < 34; x += 6) f.dot({x, 0}, gloom_line, 2, 30);
    f.outline({});
});
MOVES(sprBoilerFire, {.poses = 4, .pace = 6, .flickers = true});

// ---- The laundry

SPRITE(sprLaundryWall, whole_layer, [](Scenery& s, int) {
    for (int y = 0; y < 300; y += 8)
        for (int x = 0; x < 352; x += 8) {
            // Rows 80 to 95 form a chequered band, two tiles high. Elsewhere about one tile in
            // nine takes the darker glaze. The 7 by 7 box over the 8 by 8 one leaves the joint
            // showing at the right and the bottom.
            const Colour glaze = y / 16 == 5 && (x + y) % 16 ? 0x4c8870 : among(9, x, y, 1) ? 0x94b098 : 0x80a088;
            s.box(x, y, 8, 8, 0x688c7c).box(x, y, 7, 7, glaze);
        }
});

// Stripes, going round.
SPRITE(sprWasher, standing(56, 60, 8), [](Figure& f, int frame) {
    constexpr Ramp enamel = dimmed({Cream, 0xd8d0a8, 0xa8a488, 0x747868}, 0.15), rim = dimmed(Steel, 0.15);
    constexpr Point hub{28, 35};
    for (double x : {7, 43}) f.dot({x, 56}, rim[4], 6, 4);
    f.block({28, 29}, {26, 28}, enamel, 10).dot({3, 12}, enamel[4], 50, 1).dot({8, 6}, enamel[4], 14, 3);
    f.ball({44, 7}, 3, rim).dot({33, 6}, frame < 4 ? Leaf[1] : Leaf[4], 3, 3).ball(hub, 19, rim);
    f.part([&] {
        f.ball(hub, 15, Sea[4])
            .patch({{10, 36}, {20, 35 + wave(frame, 8)}, {36, 35 - wave(frame, 8)}, {46, 36}, {28, 56}}, Sea[3]);
        for (double lead : {0, 180})
            f.group({.at = hub, .tilt = lead - frame * 22.5}, [&] {
                f.ball({7, 0}, {5, 8}, Bone[2]);
                for (double y : {-5, -1, 3}) f.stroke({{3, y}, {10, y}}, Steel[4], 2);
            });
    });
    f.ring(hub, 12, Sea[1], 105, 160).dot({46, 31}, rim[4], 3, 8).outline(gloom_line);
});
MOVES(sprWasher, {.poses = 8, .pace = 5});

// One size fits nobody.
SPRITE(sprPrisonWashing, {.width = 104, .height = 36, .origin = {0, 2}}, [](Figure& f, int) {
    constexpr Ramp cloth = dimmed(Bone, 0.15);
    f.line({{0, 2}, {52, 8}, {103, 2}}, gloom_line);
    // Each Point here is a pair, the column of a shirt and its length in rows, and not a place.
    for (auto [x, length] : {Point{16, 15}, {40, 24}, {64, 10}, {87, 18}}) {
        // Follows the sag of the line: 8 at the middle, and 8 - (36 / 21) squared, about 5, for
        // the shirt at 16.
        const double top = whole(8 - std::pow((x - 52) / 21, 2));
        for (double row = 0; row < length; row++) {
            // The first six rows are 18 wide and make the sleeves; the rest is a body of 10.
            const int half = row < 6 ? 9 : 5;
            const bool stripe = whole(row) % 4 > 1;
            f.dot({x - half, top + row}, stripe ? Steel[4] : cloth[1], 2 * half, 1)
                .dot({x + 3, top + row}, stripe ? Steel[4] : cloth[3], 2, 1);
        }
        f.dot({x - 2, top}, cloth[4], 4, 2).dot({x - 6, top - 2}, Wood[1], 1, 4).dot({x + 5, top - 2}, Wood[1], 1, 4);
    }
    f.outline({});
});
MOVES(sprPrisonWashing, {.billows = 1.5});

// It brings the sheets up from the wash, and has no opinion on who is in them.
SPRITE(sprLaundryBasket, {.width = 50, .height = 70, .origin = {1, 57}, .body = {1, 57, 49, 65}}, [](Figure& f, int) {
    constexpr Ramp wicker = dimmed(Gold, 0.1), cloth = dimmed(Bone, 0.1);
    for (double x : {5, 45}) f.stroke({{x, 58}, {25, 12}}, Steel[3]);
    f.limb({25, 12}, {25, 4}, 1, Steel).block({25, 3.5}, {5, 2.6}, Ember, 3);
    f.block({25, 62}, {24, 5}, wicker, 6).dot({1, 57}, Gold[1], 48, 1);
    for (double x = 4; x < 47; x += 5) f.dot({x, 60}, wicker[4], 2, 1).dot({x + 2, 63}, wicker[4], 2, 1);
    for (double y : {61, 63, 65, 67}) f.dot({32, y}, y == 61 || y == 65 ? cloth[1] : Steel[4], 7, 2);
    f.outline();
});

SPRITE(sprDumbWaiter, {.width = 50, .height = 14, .origin = {1, 1}, .body = {1, 1, 49, 9}}, [](Figure& f, int) {
    f.block({25, 5}, {24, 4}, Steel, 6).dot({1, 1}, White, 48, 1);
    for (double x = 3; x < 46; x += 8) f.dot({x, 6}, Gold[2], 4, 2).dot({x + 4, 6}, Ink, 4, 2);
    f.dot({20, 10}, Steel[4], 10, 2).outline();
});

SPRITE(sprLaundryRail, {.width = 64, .height = 8}, [](Figure& f, int) {
    f.dot({0, 4}, Steel[3], 64, 2).dot({0, 6}, Steel[4], 64, 1).dot({30, 0}, Steel[4], 3, 4).outline(Colour{});
});

// Three baskets over the tubs, and one that goes up to the boiler.
static void laundry_rail(RoomPlan& room) {
    constexpr double rail = 4.2;
    for (double column : {71.0, 85.0, 101.0}) ferry(room, column, 8, &sprLaundryBasket);
    // A length of rail is 64 pixels, four tiles, so steps of 4 columns join up without a gap.
    for (double column = 67; column < 106; column += 4) hang(room, sprLaundryRail, column, rail);
    lift(room, 110.5, 4, &sprDumbWaiter);
}

// Swells at a pipe, falls, and rings in its puddle. Its place is the pipe.
class Drip : public Instance {
public:
    // Keeps no state: everything follows from the frame count and x. The pipe has to be above the
    // ground that is found, because the length of the fall comes from a square root of the
    // distance.
    void draw(Canvas& canvas) override {
        constexpr int swelling = 70, ringing = 18;
        const double floor = ground_at(room.plan->tiles, x, y / tile_size);
        // The period depends on x, from 130 to 179 frames, and so does the start, which keeps
        // neighbours out of step; at x = 166 it is 146. The fall time is the inverse of the drop's
        // path below: 40 pixels take 20 frames, and 20 squared / 10 is 40 again.
        const int time = (game::frames_played() + whole(x)) % (130 + whole(x) % 50),
                  falls = whole(std::sqrt((floor - y) * 10));
        canvas.box({x - 9, floor - 1, x + 10, floor}, Sea[3]);
        if (time < swelling) return canvas.box({x, y, x + 1, y + 1 + time / 30}, Sea[1]);
        // Below zero, since means that the drop is still in the air; from zero on it counts the
        // frames after it has landed.
        const double fallen = std::pow(time - swelling, 2) / 10, since = time - swelling - falls;
        if (since < 0) return canvas.box({x, y + fallen - 3, x + 1, y + fallen}, Sea[1]);
        if (since > ringing) return;
        // Two specks fly apart in an arc that starts and ends at the puddle and is highest, 4.5
        // pixels, at frame 9 of 18.
        for (int side : {-1, 1}) canvas.point(x + side * since / 2, floor - 2 - since * (ringing - since) / 18, Sea[1]);
    }
};
// Depth 412 lies in front of the decor at 415, pipes included, and behind the officers at 409.
OBJECT(Drip, Instance).no_sprite().depth(prison_decor_depth - 3);

// Down here the siren comes through a floor.
class ThickCeiling : public Instance {
public:
    // Turns down the loop that still_alarmed starts. The gain belongs to the sound and not to this
    // room, so room_end must put it back, or the siren would stay faint further on.
    void room_start() override { set_gain(hell, 0.2); }
    void room_end() override { set_gain(hell, 1); }
};
OBJECT(ThickCeiling, Instance).no_sprite();

// The lip's darkest tone is also the soil's third, so the edge runs into the ground without a
// seam. This has to stand before Basement, which is built from it.
static const WorldLook basement_look =
    wing_look(sewer_stuff, {0x587060, 0x3c5450, 0x2c3c40, 0x1c242c}, {Leaf[1], 0x789c48, 0x50785c, 0x2c3c40});
static const Land Basement = prison_land("the basement", basement_look).behind<DampWall, PrisonDust>();

static void solitary(RoomPlan& room) {
    notice(room, "SOLITARY", 3.2, 5.2);
    pipe(room, {{1, 4.3}, {38.5, 4.3}}, Earth);
    pipe(room, {{5.5, 4.3}, {5.5, 8}}, Steel, 4);
    pipe(room, {{19.5, 4.3}, {19.5, 8}}, Earth);
    pipe(room, {{23, 4.3}, {23, 6.2}, {21.5, 6.2}, {21.5, 7}}, Steel, 4);
    // Row 4.5 is 72 pixels, just under the long pipe at 4.3. Columns are made whole pixels, since
    // a drop is one pixel wide.
    for (double column : {10.4, 18.0, 27.4}) room.place<Drip>(whole(column * tile_size), 72);
    decorate(room, {{sprCellThings, 36, 0, 4}});
    for (double column : {14.5, 31.5}) lamp(room, column, 3.7, 8);
}

static void laundry(RoomPlan& room) {
    close_wall(room, {39, 0, 113, 10}, sprLaundryWall);
    // The last six machines stand in pairs, starting under the baskets of laundry_rail at 71, 85
    // and 101. Move the one and the other should follow.
    for (double column : {44.5, 52.5, 60.0, 71.0, 74.8, 85.0, 88.8, 101.0, 104.8}) hang(room, sprWasher, column, 11);
    for (double column : {40.0, 46.5, 53.0, 59.5}) hang(room, sprPrisonWashing, column, 3.4);
    // A washing line is 104 pixels, 6.5 tiles, so each ends where the next begins, and these short
    // posts hold the joints up to the ceiling at row 3.
    for (double column : {46.5, 53.0, 59.5, 66.0}) pipe(room, {{column, 3}, {column, 3.5}}, Steel, 4);
    laundry_rail(room);
    notice(room, "NO REDS WITH\nTHE WHITES", 52.5, 6, Ember);
    for (double column : {46.0, 58.0, 72.0, 86.0, 102.0, 112.0}) light(room, column, 7.5, 5);
}

static void boiler(RoomPlan& room) {  // he goes all the way down it
    landmark(room, sprBoiler, 128.5, 12);
    // The foot of the boiler is at row 12 and its fire mouth ends 14 pixels higher, so the flames
    // fill the opening exactly.
    hang(room, sprBoilerFire, 128.5, 12 - 14.0 / tile_size);
    light(room, 128.5, 9, 8);
    light(room, 119, 3, 4);
    light(room, 137, 6, 4);
    light(room, 119, 10, 4);
}

static void drain(RoomPlan& room) {
    notice(room, "DRAINS", 143, 9.2, Mint);
    pipe(room, {{141, 8.3}, {190, 8.3}}, Mint);
    for (double column : {148.0, 163.5, 177.0}) room.place<Drip>(whole(column * tile_size), 136);
    for (double column : {152.5, 168.5}) lamp(room, column, 7.7, 12);
    decorate(room, {{sprOfficeThings, 120, 5, 9}, {sprCellThings, 163, 4, 8}, {sprCellThings, 182.5, 3, 8}});
}

static void darken(RoomPlan& room) {
    night(room, 0.6);
    for (Point way : {Point{3.5, 6}, {185.5, 10}}) light(room, way.x, way.y, 3, 0.6);  // in and out
    for (int column = 0; column < room.tiles.columns; column++)
        for (int row : {7, 11})
            if (room.tiles.at(column, row) == 'E') light(room, column + 0.5, row - 1, 1.1, 0.5);
}

// Has to be applied after the map, because darken looks for the doors in its tiles.
static void furnish(RoomPlan& room) {
    nothing_behind(room, {0, 0, 191, 11});
    solitary(room);
    laundry(room);
    boiler(room);
    drain(room);
    darken(room);
}

ROOM(room_prisonbasement, Basement) {
    plan.like(still_alarmed);
    plan.map(R"(
################################################################################################################################################################################################
##############################################################################################################                               ###################################################
##############################################################################################################                               ###################################################
#######################################                                                                                                      ###################################################
#                                                                                                                 ###555555555555555555      ###################################################
#                                                                                                                 ###                        ###################################################
#                                                                      *               *                          ###                        ###################################################
#  P    E   E   E   55   E   E   E                                                                                ###                        ###################################################
#########################################                        #L%         %33L%           %33L%        %33     ###      555555555555555555                  55                             ##
##########################################      33      33       #L           33L             33L          33     ###                                                                         ##
##########################################      33      33    ####L           33L             33L          33     #                                                                           ##
###################################################################################################################S BB                           E   E   E    55     E   E   E    55    D    ##
################################################################################################################################################################################################
################################################################################################################################################################################################
)")
        .like(prison_level)
        .like(furnish)
        .place<ThickCeiling>(0, 0)
        .place<objgenoblock>(0, -100);  // the saws from its crates run out
    // These are pixels, where the furnishing counts in tiles. All three points lie inside solid
    // ground: the first, for one, is at column 26, row 11, under the floor of the cells.
    for (Point eye : {Point{430, 176}, {2420, 72}, {2710, 88}}) plan.place<objbigwalleye>(eye.x, eye.y);
}
