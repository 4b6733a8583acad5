// Zevarure Dizovi, remembered: black sand under a white sky, and it is running out. Wade between the spits, learn to
// sink under a wall, climb the glass, and let its neck swallow him: the door is in the lower half. Only one gap has no
// sand in it, and nobody stands or throws near that.
#include "art/scenery_kit.h"
#include "levels/secrets.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"
#include "worlds/dunes/quicksand.h"
#include "worlds/mind/decor.h"
#include "worlds/mind/land.h"

// Builds a beach room of quicksand from a map, with an hourglass that is painted once and shown
// both upright and toppled. The Land is copied and trimmed before it becomes constant, and the
// room then trims its own plan in the same way, by erasing placements that already exist. That
// makes order matter: the map and its level settings come first, then the opening of the sky, then
// the lakes, which repeat the gaps of the map in numbers.
class objActivation_DD;
class objBat_Sand;
class objChair_ob;
class objChairdrink_ob;
class objConfetti;
class objIdleBird;
class objIdleBirdFly;
class objMrUpchuckSkull;
class objMrUpchuck_Green;
class objMrUpchuck_Green_2;
class objObserver_Sand;
class objObserver_Sand2;
class objShade_ob;
class objSlime_Green;
class objWaterDistance;

REMEMBERED(sprDrowningBather, sprBatherHead, 170, 170, -24);

// The beach is in the upper half, parasol and all.
SPRITE(sprBeachHourglass, standing(104, 164, 1), [](Figure& f, int) {
    constexpr Ramp frame{0x909090, 0x6c6c6c, 0x505050, 0x363636}, glass{White, 0xf0f0f0, 0xd0d0d0, 0xb0b0b0};
    // Both bulbs come from the same outline, mirrored about y 82, half of the 164: at(-30, 72) is
    // (22, 10) for the upper and (22, 154) for the lower one.
    for (double side : {-1, 1})
        f.part([&] {
            auto at = [side](double x, double y, bool sharp = false) {
                return CurvePoint(52 + x, 82 + side * y, sharp);
            };
            f.form({at(-3, 0, cusp), at(-12, 16), at(-33, 44), at(-30, 72, cusp), at(30, 72, cusp), at(33, 44),
                    at(12, 16), at(3, 0, cusp)},
                   glass, {.shadow = 0});
            // The upper sand sinks to y 56 in the middle, where it drains; the lower heap rises to
            // a point at y 124.
            if (side < 0)
                f.patch({{14, 46, cusp}, {36, 47}, {52, 56}, {68, 47}, {90, 46, cusp}, {52, 90, cusp}}, frame);
            if (side > 0) f.patch({{14, 156, cusp}, {34, 140}, {52, 124, cusp}, {70, 140}, {90, 156, cusp}}, frame);
        });
    // The falling stream runs from y 80, just above the neck, to 126, a little into the tip of the
    // heap.
    f.dot({51, 80}, frame[3], 2, 46).line({{27, 20}, {25, 30}, {26, 41}}, White, 3);
    f.group({.at = {60, 32}, .tilt = 24}, [&] { f.limb({0, 0}, {0, 21}, 0.8, frame).ball({0, 2}, {13, 9}, frame, 0); });
    for (double x : {9, 95}) {
        f.limb({x, 8}, {x, 156}, 2.5, frame);
        // The knobs mirror each other about y 82 as well: 20 with 144, and 76 with 88.
        for (double y : {20, 76, 88, 144}) f.ball({x, y}, {4.5, 5}, frame);
    }
    for (double y : {6, 158}) f.block({52, y}, {51, 5.5}, frame, 8);
    f.outline({});
});
// Turned by 68 degrees, the 104 by 164 glass needs about 191 by 158 pixels, which 200 by 170 can
// hold. A steeper or flatter tilt needs its own size.
REMEMBERED(sprToppledHourglass, sprBeachHourglass, 200, 170, -68);

// The lid would break the skulls that are thrown high.
static void open_the_sky(RoomPlan& room, int from_column, int to_column) {
    // Placements are in pixels, columns in tiles. What goes is whatever starts above the map, with
    // a negative y, from the left edge of from_column to the left edge of to_column, both
    // included. It can only erase what is in the plan by then.
    std::erase_if(room.placements, [=](const Placement& it) {
        return it.y < 0 && it.x >= from_column * tile_size && it.x <= to_column * tile_size;
    });
}

static const WorldLook black_sand = chromed(dunes_look);
// The lambda is called on the spot, so the land can be changed before it becomes const. The
// backdrop is found by its name: if that were changed elsewhere, nothing would be erased and no
// error would say so.
static const Land Hourglass = [] {
    Land land = chrome_land(dunes_land("Zevarure Dizovi, remembered", black_sand, {&chrome_stuff}));
    // The farthest things are the first to be forgotten.
    std::erase_if(land.backdrops, [](const Placement& it) { return it.type->name == "FarMesas"; });
    return land.letter<objMrUpchuck_Green_2>('U', 8, 8);
}();

ROOM(roomChromeStage_2, Hourglass) {
    in_grey<objObserver_Sand, objObserver_Sand2, objBat_Sand, objMrUpchuck_Green, objMrUpchuck_Green_2,
            objMrUpchuckSkull, objSlime_Green, objConfetti, objIdleBird, objIdleBirdFly>(plan);
    plan.map(R"(
                              55                                                                                                  555555
                              55                                                                                                  555555
                              55                                                                                                  555555
                              55                                                                                                  555555
                              55                                                          u                  55     55            555555
                              55                                               u         ####            U   55  o  55  u         555555
                              55                                       #########         ####           #####################     555555
                              55                                       #########         ####           #####################     555555
                        u     55     U      o                         #######################################################     555555
   P                   ###    55     ###   ####         o #         #####            b                 b                           #####
###############        ###    55     ###     ##        #########    #####                                                          #####
###############        ###           ###     ##        #########    #####               s                   s                          #
###############        ###     *     ###     ##        #########    #####  D   #   o  ####     ###    o    ####     ###           *  S #
################################################################    ####################################################################
)")
        .like(chrome_level)
        .place<objActivation_DD>(0, 0)
        .place<objShade_ob>(116, 152)
        .place<objChair_ob>(136, 152)
        .place<objChairdrink_ob>(172, 152);
    // Comes after the map and chrome_level, and spares the columns of the hanging wall at 30 and
    // 31.
    open_the_sky(plan, 34, 128);
    // Each lake fills a gap of the map exactly. The second passes below the wall in columns 30 and
    // 31, which ends at row 10, so the way through is in rows 11 and 12. The one at column 125 has
    // no floor under row 8 and opens into the lower half. The gap at columns 64 to 67 is left out
    // on purpose: that is the deadly one.
    for (const Tiles& lake : {Tiles{15, 10, 22, 12},
                              {26, 10, 36, 12},
                              {40, 11, 44, 12},
                              {47, 10, 54, 12},
                              {80, 6, 88, 7},
                              {93, 6, 103, 7},
                              {125, 6, 129, 8},
                              {111, 12, 115, 12},
                              {90, 12, 94, 12}})
        quicksand(plan, lake);
    // Three copies, 176 pixels apart, the first starting left of the room.
    for (double x : {-144, 32, 208}) plan.place<objWaterDistance>(x, 145);
    landmark(plan, sprBeachHourglass, 18.5, 10.6);
    landmark(plan, sprDrowningBather, 49, 7.6);
    landmark(plan, sprToppledHourglass, 98.5, 4.6);
    // Columns 125 to 129 span 125 to 130, so 127.5 puts this glass in the middle of the shaft
    // through which he sinks.
    landmark(plan, sprBeachHourglass, 127.5, 11);
    wall_behind(plan, {73, 9, 131, 12}, '5');
    // Hides the S in column 133 but leaves the star in column 130 in sight.
    conceal(plan, {132, 11, 134, 12});
    decorate(plan, {{sprPalm, 2},
                    {sprSurfboard, 12.5},
                    {sprCactus, 62},
                    {sprBeachFlag, 73},
                    {sprParasol, 75, 1},
                    {sprBones, 105, 0, 10},
                    {sprPinwheel, 123},
                    {sprAmphora, 78, 0, 10},
                    {sprAmphora, 121, 1, 10}});
}
