// Block C. One officer teaches him how to get free; the next one follows him upstairs, and must not be left alive. Nor
// must the third, who comes down a ladder once the barrier has stopped him. Behind it there is no way on but up: to and
// fro along the tiers, over the roof of the watch tower, and down to the basement's door.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/about_room.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/land.h"

class objPrisonOfficer;
class objPrisonOfficer_Alarm;
class objgenoblock2_1;
class objChuckerSwitch_2;
class Beacon;
class PrisonDust;

// Gallery above gallery on the far side of the hall, under sodium lamps. In some cells somebody is still reading.
SPRITE(sprFarTiers, whole_layer, [](Scenery& s, int) {
    // Sixteen cells of 22 fill the 352 pixels exactly, so the galleries go on unbroken where the
    // layer repeats.
    constexpr int storey = 38, cell = 22;
    constexpr Colour wall = 0x94744c, lit = 0xc09c60, deep = 0x544040, haze = 0x483848;
    s.box(0, 0, 352, 300, wall);
    for (int floor = 40; floor < 300; floor += storey) {
        // The shade lies directly beneath the gallery above, whose floor is 4 pixels thick.
        s.box(0, floor - storey + 4, 352, 5, mix(wall, deep, 0.6));
        for (int x = 0; x < 352; x += cell) {
            // Of seven kinds, 0 is a lit cell with a head and shoulders against the light and 1 is
            // dark and has no bars; the other five are dark and barred.
            const int kind = among(7, x, floor, 4);
            s.box(x + 5, floor - 23, 13, 23, lit).box(x + 6, floor - 22, 11, 22, kind == 0 ? Gold[1] : deep);
            if (kind == 0) s.ball({x + 12.0, floor - 11.0}, 3, 3, wall).ball({x + 12.0, floor - 4.0}, 4, 5, wall);
            for (int bar = 7; bar < 17 && kind != 1; bar += 3) s.box(x + bar, floor - 22, 1, 22, wall);
        }
        s.box(0, floor, 352, 4, lit).box(0, floor + 3, 352, 1, deep).box(0, floor - 9, 352, 1, lit);
        for (int x = 0; x < 352; x += cell / 2) s.box(x, floor - 8, 1, 8, lit);
        // Stairs change sides from storey to storey: floor 40 gives 1 and has them at 104, floor
        // 78 gives 2 and has them at 280. Even from 280 they end at 323, short of the layer's
        // edge.
        const int stairs = floor / storey % 2 ? 104 : 280;
        for (int step = 0; step < storey; step += 2)
            s.box(stairs + step, floor + step, 7, 2, lit)
                .box(stairs + step - 2, floor + step + 2, 4, 2, deep)
                .box(stairs + step + 5, floor + step - 9, 2, 2, lit);
    }
    // The pillars are 176 apart, half the layer, so they stay evenly spaced when it repeats.
    for (int x : {86, 262}) s.box(x - 2, 0, 9, 300, wall).box(x - 2, 0, 1, 300, lit).box(x + 6, 0, 2, 300, deep);
    for (int y = 0; y < 300; y++)
        for (int x = 0; x < 352; x++)
            s.shine(x, y, haze, std::min(0.72, 0.12 + 0.13 * (std::abs(y - 40 + (x + y) % 2 * 4) / 24)));
});
BACKDROP_LAYER(FarTiers, sprFarTiers, 0.45, 0);

// Custard gloss, which somebody has found to be calming, and on each storey a stripe to walk along.
SPRITE(sprCustardWall, whole_layer, [](Scenery& s, int) {
    constexpr Colour custard = 0xc4a868, joint = 0xa48854, dado = 0x4c8078, bare = 0x94745c;
    for (int y = 0; y < 300; y++)
        for (int x = 0; x < 352; x++) {
            const int along = (x + y / 8 % 2 * 8) % 352, storey = y % 96;
            const bool flaked = swell(x, y, 16, 8, 1) + 0.5 * swell(x, y, 4, 4, 2) > 0.98;
            // The order of the next lines matters. Stripe goes over paint, bare patches over both,
            // and the joints darken whatever is there, so the bricks show through everything.
            Colour colour = storey >= 72 ? dado : mix(custard, joint, 0.2 * among(3, along / 16, y / 8, 1));
            if (storey >= 66 && storey < 69) colour = 0xe8d8a8;
            if (flaked) colour = bare;
            s.speck(x, y, y % 8 == 7 || along % 16 == 15 ? mix(colour, gloom_line, 0.16) : colour);
        }
});

// Nobody is left to aim them, so they look where they like.
class Searchlights : public Instance {
public:
    void draw(Canvas& canvas) override {
        constexpr double reach = 150, half_angle = 7;
        for (int side : {-1, 1}) {
            // The 43 is the distance of the lamp glasses from the middle of sprWatchTower, and has
            // to change with them.
            const Point lens{x + 43 * side, y};
            // Each beam swings between 36 and 88 degrees off 270, on its own side, so the two
            // never cross. Their phases are 140 frames apart, a third of the 420, which keeps them
            // from moving as mirror images.
            const double way = 270 + side * (62 + 26 * wave(game::frames_played() + 70 * side, 420));
            // A beam is no longer than reach, so a lens further than that outside the view cannot
            // show anything and is skipped.
            if (canvas.view().grown(reach).meets({lens.x, y, lens.x + 1, y + 1}))
                canvas.triangle(lens, lens + polar(reach, way - half_angle), lens + polar(reach, way + half_angle),
                                Cream, 0.2);
        }
    }
};
// One step behind the landmarks, so that the tower covers the beams' starting points.
OBJECT(Searchlights, Instance).no_sprite().depth(prison_landmark_depth + 1);

// From here every cell is seen. Whoever had the watch has left his cap, and by the window.
SPRITE(sprWatchTower, standing(120, 112, 1), [](Figure& f, int) {
    constexpr Ramp concrete = dimmed(Bone, 0.5), roof = dimmed(Sea, 0.55), glass = dimmed(Gold, 0.2);
    f.flat({{40, 56}, {80, 56}, {84, 112}, {36, 112}}, concrete[3])
        .flat({{40, 56}, {49, 56}, {46, 112}, {36, 112}}, concrete[2]);
    f.flat({{72, 56}, {80, 56}, {84, 112}, {75, 112}}, concrete[4])
        .flat({{18, 52}, {102, 52}, {80, 67}, {40, 67}}, concrete[4]);
    f.flat({{10, 20}, {110, 20}, {103, 48}, {17, 48}}, glass[2])
        .flat({{36, 20}, {84, 20}, {82, 48}, {38, 48}}, glass[1]);
    f.dot({42, 39}, glass[4], 14, 9).dot({44, 41}, Mint[2], 10, 5).dot({24, 40}, glass[4], 9, 8);
    f.limb({72, 36}, {74, 46}, 2.2, glass[4])
        .dot({65, 44}, glass[4], 10, 3)
        .dot({62, 37}, roof[3], 9, 3)
        .dot({60, 40}, roof[4], 11, 1);
    f.flat({{88, 27}, {94, 30}, {101, 25}, {99, 34}, {103, 41}, {95, 40}, {89, 46}, {90, 36}}, glass[4]);
    // Pairs of columns, at the top and the foot of the window. It narrows from 10 to 110 down to
    // 17 to 103, and the bars lean in with it.
    for (auto [top, foot] : {Point{10, 17}, {35, 37}, {59, 59}, {83, 81}, {108, 101}})
        f.stroke({{top, 20}, {foot, 48}}, concrete[4], 2);
    draw_plate(f, 13, 47, 94, 7, concrete);
    f.flat({{34, 6}, {86, 6}, {117, 18}, {3, 18}}, roof[2]).flat({{34, 6}, {46, 6}, {35, 18}, {3, 18}}, roof[1]);
    f.flat({{74, 6}, {86, 6}, {117, 18}, {85, 18}}, roof[3]).dot({3, 18}, roof[4], 114, 3).dot({52, 2}, roof[3], 16, 4);
    // One lamp is drawn and then mirrored about column 60, which puts the glasses at 17 and 103,
    // where Searchlights starts its beams.
    for (bool mirrored : {false, true})
        f.group({.at = {60, 60}, .mirrored = mirrored}, [&] {
            f.flat({{27, -2}, {27, 2}, {41, 10}, {44, -2}}, dimmed(Steel)[2])
                .ball({43, 4}, {2.5, 6.5}, dimmed(Steel)[4]);
        });
    f.ball({60, 84}, 15, dimmed(Gold, 0.5)).ball({60, 84}, 12.5, dimmed(Cream, 0.3)[1]);
    for (int hour = 0; hour < 12; hour++) f.dot(Point{59.5, 83.5} + polar(10.5, hour * 30), concrete[4]);
    // The long hand points straight up and the short one to the right: three o'clock, on the night
    // shift.
    f.dot({59, 75}, gloom_line, 2, 10).dot({59, 83}, gloom_line, 8, 2).outline(gloom_line);
});

// The lip ends in two of the soil's own tones, the second and the fourth, so it blends into the
// ground below.
static const WorldLook block_look =
    wing_look(concrete_stuff, {0x64809c, 0x486080, 0x344464, 0x222a44}, {Steel[1], Steel[2], 0x486080, 0x222a44});
static const Land CellBlock = prison_land("Block C", block_look).behind<FarTiers, PrisonDust>();

static void furnish(RoomPlan& room) {
    // Rectangles are in tiles and follow the walls of the map below, such as the one at column 54.
    // Shift a wall there and its rectangle has to move too.
    close_wall(room, {0, 0, 20, 11}, sprCustardWall);
    close_wall(room, {37, 9, 49, 11}, sprCustardWall);
    close_wall(room, {54, 0, 61, 12}, sprCustardWall);
    close_wall(room, {66, 0, 80, 11}, sprCustardWall);
    close_wall(room, {101, 0, 123, 11}, sprCustardWall);
    landmark(room, sprWatchTower, 91, 12);
    // Same column as the tower. Its foot is at pixel 192 and it is 112 high, so 140 is row 60 of
    // the picture, where its lamps are fixed.
    room.place<Searchlights>(91 * tile_size, 140);
    // In these entries the frame comes before the row; hang takes the row first and then the
    // frame.
    decorate(room, {{sprOfficeThings, 23.2, 0, 8},
                    {sprOfficeThings, 31.8, 3, 10},
                    {sprCellThings, 8.5, 3, 8},
                    {sprBunk, 3.5, 1, 2},
                    {sprCellThings, 12.5, 0, 2},
                    {sprCellThings, 69, 4, 9},
                    {sprOfficeThings, 84.5, 4, 9}});
    hang(room, sprPrisonWindow, 3.5, 2.6, 1);
    hang(room, sprPrisonDecor, 12.5, 4.4, 3);
    hang(room, sprPrisonWindow, 116, 5.4, 1);
    pipe(room, {{1, 1.5}, {19.5, 1.5}, {19.5, 7}});
    pipe(room, {{54.2, 12}, {54.2, 7.4}, {61.5, 7.4}}, Ember);
    pipe(room, {{48, 7.6}, {48, 8}}, Steel, 4);  // the beacon's post
    notice(room, "BLOCK C", 16.5, 2.9);
    notice(room, "NO RUNNING", 57.6, 8.3, Ember);
    notice(room, "MIND THE GAP", 78, 2.2, Ember);
    notice(room, "BASEMENT", 119.5, 8.4, Mint);
    night(room, 0.72);
    // A lamp's last number is the row of the floor it shines on, as the map has it: 12 for the
    // ground, 7 for the upper cells, 8 and 4 for the tiers. It has to change along with the floor.
    for (double column : {4.5, 12.5, 19.0}) lamp(room, column, 7.6, 12);
    lamp(room, 8.5, 1, 7);
    for (double column : {27.0, 51.5}) lamp(room, column, 1, 12);
    hang(room, sprPrisonLamp, 59.5, 1, 1);
    lamp(room, 75, 9, 12);
    lamp(room, 74.6, 5, 8);
    lamp(room, 72.7, 1, 4);
    // A light with no lamp to it, for the windows of the tower.
    light(room, 91, 7, 5);
    lamp(room, 108.5, 9, 12);
    lamp(room, 108, 1, 8);
    lamp(room, 119.5, 1, 12);
}

ROOM(roomPrisonLevel_cap6, CellBlock) {
    about(plan).when_he_dies = hide_corpse;
    // Runs on entering, whatever the count is, where prison_theme looks at the count and acts only
    // after a continue.
    plan.entry(force_genocide)
        .map(R"(
############################################################################################################################
#                                                     #        55                                                          #
#                                                     #        55                                                          #
#                                                     #        55     E   H               *                                #
#                                                     #        55 5L55555555555555            w                            #
#                 *    *                              #  Hf    55  L                 ============55555                     #
# S   X   X   X     5!                                ######L  5   L                               55            *         #
####################5#===                                   L      L   X   w                       55     E  H             #
#                                   55555555555555L         L     5555555555555L5                  55   55555555           #
#                          =====   555            L         L                  L                   55                      #
#                                 5555            L         L                  L                   55                      #
#  P  X   X   X  X               55555 CX   X  X  L      X  L           H      L                   55     H        E   D   #
############################################################################################################################
############################################################################################################################
)")
        .like(prison_level)
        .like(furnish)
        .place<objPrisonOfficer>(200, 184)
        .place<objgenoblock2_1>(320, 128)
        .place<objPrisonOfficer_Alarm>(400, 184)
        .place<objChuckerSwitch_2>(488, 184)
        .place<Beacon>(768, 112);
}
