// Block D after lights-out. Officers keep to the lamps; he chooses whom he wakes. The door stands high before the great
// fan, and he passes below it: the way up is at the far end, and the way back over his own ends there.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/furnishing.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/about_room.h"
#include "state/room_names.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/land.h"

// Paints the moonlit hall of Block D and lays out its room. Each drawing function fills one
// picture, and GreatFan adds turning blades over its shaft whenever it is in view, their angle
// taken from the global frame count. The room plan runs in order: alarm settings, what follows his
// death, the entry hook, the map, the shared level set-up, then furnish, and last objCrawl over
// the drain.
class objCrawl;
class PrisonDust;

constexpr Colour moonlight = 0x8cb4e8;

// Windows as in a church, and the moon's way down from them.
SPRITE(sprMoonlitWall, whole_layer, [](Scenery& s, int) {
    constexpr Colour wall = 0x38488c, joint = 0x2c3670, lit = 0x5068ac;
    for (int y = 0; y < 300; y++)
        for (int x = 0; x < 352; x++) {
            // Every other course of 11 rows slides by half a block. Since 352 is 16 blocks of 22,
            // the pattern meets itself at the picture's edge: x = 351 in a shifted course becomes
            // 10.
            const int along = (x + y / 11 % 2 * 11) % 352;
            s.speck(x, y,
                    y % 11 == 10 || along % 22 == 21  ? joint
                    : among(7, along / 22, y / 11, 1) ? wall
                                                      : mix(wall, lit, 0.5));
        }
    for (int middle : {88, 264}) {
        s.box(middle + 78, 0, 20, 300, wall).box(middle + 78, 0, 2, 300, lit).box(middle + 94, 0, 5, 300, joint);
        s.ball({middle + 0.0, 44}, 20, 20, lit).box(middle - 20, 44, 40, 56, lit).box(middle - 23, 98, 46, 4, joint);
        for (int y = 28; y < 96; y++)
            for (int x = -16; x < 16; x++) {
                if (y < 44 && std::hypot(x + 0.5, y - 44) > 16) continue;
                // Adding 17 keeps the remainder positive for x down to -16. Bars two pixels wide
                // fall at -9, -1 and 7, with a single pixel at either edge, so the lattice is
                // symmetric.
                const bool bar = (x + 17) % 8 < 2 || y % 22 < 2;
                // Whole-number division turns the height into steps of a quarter, from 0 at the
                // top to 1 in the last rows; the 4 added on alternate pixels dithers the borders
                // between them.
                s.speck(middle + x, y, bar ? joint : mix(Sea[2], Steel[1], (y + (x + y) % 2 * 4 - 28) / 16 * 0.25));
            }
        // The light slides one pixel right for every two rows, from 3 to 51, and fades from 0.5 to
        // 0.2 in bands of 25 rows. Skipping the same columns as the window's upright bars leaves
        // their shadows in the beam.
        for (int y = 102; y < 200; y++)
            for (int x = -16; x < 16; x++)
                if ((x + 17) % 8 >= 2) s.shine(middle + x + (y - 96) / 2, y, moonlight, 0.5 - (y - 102) / 25 * 0.1);
    }
});
BACKDROP_LAYER(MoonlitWall, sprMoonlitWall, 0.25, 0);

// Whitewash by moonlight, on which the days have been counted.
SPRITE(sprTalliedWall, whole_layer, [](Scenery& s, int) {
    constexpr Colour wash = 0x6c80bc, stain = 0x6070ac, dado = 0x444c90, chalk = 0xa4bce4;
    // The pattern repeats every 96 rows, the last 20 of them dado. Above that, the 0.1 on
    // alternate pixels roughens the edge of a stain: a swell of 0.25 stains only the odd ones.
    for (int y = 0; y < 300; y++)
        for (int x = 0; x < 352; x++)
            s.speck(x, y, y % 96 >= 76 ? dado : swell(x, y, 32, 16, 3) + (x + y) % 2 * 0.1 > 0.3 ? stain : wash);
    for (int y = 0; y < 192; y += 96) s.box(0, y + 75, 352, 1, chalk).box(0, y + 76, 352, 1, 0x2c3670);
    for (int y = 4; y < 192; y += 9)
        for (int x = 0; x < 352; x += 11) {
            // A tally is 6 rows high, so one that starts at row 66 of a band ends at 71, clear of
            // the chalk line at 75. Where the swell is low the wall stays bare.
            if (y % 96 > 66 || swell(x, y, 32, 32, 5) < 0.15) continue;
            // Four strokes two pixels apart, each with a dash three wide that sits one row higher
            // than the last, from y + 4 to y + 1: joined up, the dashes are the slash across the
            // four.
            for (int day = 0; day < 8; day += 2)
                s.box(x + day, y, 1, 6, chalk).box(x + day - 1, y + 4 - day / 2, 3, 1, chalk);
        }
});

constexpr double fan_radius = 56;

SPRITE(sprFanShaft, {.width = 136, .height = 136, .origin = {68, 68}}, [](Figure& f, int) {
    constexpr Ramp iron = dimmed(Steel);
    f.ball({68, 68}, fan_radius + 10, iron).ball({68, 68}, fan_radius + 2, iron[4]).ball({68, 68}, fan_radius, Sea[4]);
    f.ball({60, 60}, 42, mix(Sea[4], Sea[3], 0.5)).ball({54, 54}, 31, Sea[3]).ball({50, 50}, 20, Cream);
    f.ball({44, 44}, 4, Bone[2]).ball({57, 52}, 3, Bone[2]).ball({47, 60}, 2, Bone[2]);
    for (int star = 0; star < 14; star++)
        f.dot(Point{68, 68} + polar(24 + among(28, star, 0, 1), 200 + star * 15), Cream);
    for (int turn = 0; turn < 360; turn += 20) f.dot(Point{67, 67} + polar(fan_radius + 6, turn), iron[4], 2, 2);
    f.outline(gloom_line);
});

// The only air that the block gets, with the moon behind it.
class GreatFan : public Instance {
public:
    void draw(Canvas& canvas) override {
        if (!box().meets(canvas.view())) return;
        draw_self(canvas);
        const Point hub = place();
        // Five blades stand 72 degrees apart and each fills 34, so that the moon shows between
        // them. At 0.7 degrees a frame a full turn takes about 514 frames.
        for (int blade = 0; blade < 5; blade++) {
            const double at = blade * 72 - game::frames_played() * 0.7;
            const Point tip = hub + polar(fan_radius, at + 16);
            canvas.triangle(hub, hub + polar(fan_radius - 5, at), tip, 0x38445c);
            canvas.triangle(hub, tip, hub + polar(fan_radius - 5, at + 34), 0x1e2436);
        }
        canvas.circle(hub, 11, gloom_line);
        canvas.circle(hub, 9, Steel[4]);
        canvas.circle(hub - Point{2, 2}, 4, Steel[3]);
    }
};
OBJECT(GreatFan, Instance).sprite(sprFanShaft).depth(prison_landmark_depth);

// The drain that he comes up by, cut open, and its grating bent aside.
SPRITE(sprDrain, {.width = 44, .height = 48, .origin = {22, 12}}, [](Figure& f, int) {
    constexpr Ramp iron = dimmed(Steel, 0.2);
    f.dot({10, 14}, iron[4], 24, 34).dot({12, 14}, gloom_line, 20, 34);
    draw_plate(f, 9, 12, 26, 5, iron);
    for (double x = 12; x < 33; x += 3) f.dot({x, 13}, gloom_line, 1, 3);
    f.stroke({{10, 12}, {7, 7}, {2, 5}}, iron[2], 2).stroke({{32, 12}, {36, 9}, {38, 3}}, iron[3], 2).outline({});
});

static const WorldLook hall_look =
    wing_look(ashlar_stuff, {0x4c5490, 0x383c70, 0x282850, 0x181834}, {Steel[1], moonlight, 0x5068ac, 0x282850});
// The fan is dusted once a year, from here.
SPRITE(sprDustingCradle, {.width = 50, .height = 92, .origin = {1, 81}, .body = {1, 81, 49, 89}}, [](Figure& f, int) {
    for (double x : {6, 44}) f.dot({x, 0}, Steel[3], 1, 76).ball({x, 75}, 2, Steel);
    f.block({25, 85}, {24, 4}, Wood, 6).dot({1, 81}, Gold[1], 48, 1);
    for (double x = 9; x < 44; x += 8) f.dot({x, 83}, Wood[4], 1, 5);
    f.limb({35, 89}, {37, 91}, 1, Steel).outline();
});

static const Land DarkHall = prison_land("Block D", hall_look).behind<MoonlitWall, PrisonDust>();

static void furnish(RoomPlan& room) {
    nothing_behind(room, {0, 0, 15, 6});
    nothing_behind(room, {48, 0, 80, 11});
    // The pipes below trace these walls, whose last column and row are counted in: columns 7 to 26
    // are framed at 7 and 27, and row 11 ends at 12. Move them together.
    close_wall(room, {7, 8, 26, 11}, sprTalliedWall);
    close_wall(room, {31, 0, 47, 11}, sprTalliedWall);
    close_wall(room, {82, 7, 98, 11}, sprTalliedWall);
    pipe(room, {{7, 12}, {7, 8}, {27, 8}, {27, 12}});
    pipe(room, {{31, 1}, {31, 12}});
    pipe(room, {{48, 1}, {48, 12}});
    pipe(room, {{82, 7.4}, {98.8, 7.4}, {98.8, 12}});
    // The light near the end of this function shares the fan's centre, and the map's D is in
    // column 59 as well; moving one means moving all three.
    room.place<GreatFan>(59.5 * tile_size, 5.2 * tile_size);
    ferry(room, 69, 6, &sprDustingCradle);
    room.place<Decor>(64, 192, [](Decor& drain) {
        drain.sprite = &sprDrain;
        // One nearer than the floor tiles, which would otherwise cover the hole.
        drain.depth = layer("Tiles_1") - 1;
    });
    decorate(room, {{sprCellThings, 11.5, 0, 8},
                    {sprCellThings, 39.5, 2, 8},
                    {sprOfficeThings, 56.6, 4, 8},
                    {sprOfficeThings, 90, 5, 2}});
    notice(room, "BLOCK D", 15.5, 8, Sea);
    notice(room, "QUIET PLEASE", 37.5, 2, Ember);
    notice(room, "STAFF", 62.8, 6.2, Mint);
    night(room, 0.52);
    lamp(room, 23.5, 1, 12);
    lamp(room, 35.5, 6.3, 12);
    lamp(room, 51.5, 7.3, 12);
    lamp(room, 80.5, 7, 12);
    lamp(room, 95.5, 7, 12);
    for (double column : {84.5, 97.5}) lamp(room, column, 1, 6);
    light(room, 59.5, 5.2, 6);
    light(room, 4, 11, 4, 0.5);
}

ROOM(roomPrisonLevel_cap7, DarkHall) {
    plan.like(still_alarmed);
    about(plan).when_he_dies = hide_corpse;
    // Death takes him to a different room, not back to the start of this one.
    about(plan).after_death = [] { go_to(roomPrisonLevel_cap6); };
    // The map holds no P, which goes with prison_level_without_player: he comes in as the objCrawl
    // placed last, in the drain's column.
    plan.entry(force_genocide)
        .map(R"(
########################################################################################################
#                                                                                                      #
#                                                                                                      #
#    S                                                                                                 #
#555555555555   ====    *                                                                              #
#                      ===       X   X   X        *                                 w            t     #
#                            ================              D       %       %====5555555555555555555L   #
#                                               ====  5555555555555                                L   #
#                                                                                                  L   #
#                                                                                                  L   #
#                                                                                                  L   #
#        X   X   X   X w X       X t X   X   X     t                |555555|    w   X   X   X  w   L   #
########################################################################################################
########################################################################################################
)")
        .like(prison_level_without_player)
        .like(furnish)
        .place<objCrawl>(64, 261);  // he rises 69 pixels, and must not end with his soles in the floor
}
