// Where the demon mouth spits him out: one fire, one door, dripping water.
#include "art/scenery_kit.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "state/globals.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

class objMouth_vunt;

// From the roof to its puddle, 144 below.
SPRITE(sprDripstone, {.width = 26, .height = 146, .origin = {13, 0}, .frames = 16}, [](Figure& f, int pose) {
    constexpr Ramp stone{0xb87a50, 0x8a5446, 0x6a4246, 0x4a2e3c};
    f.form({{4, -2, cusp}, {22, -2, cusp}, {17, 12}, {13, 34, cusp}, {9, 14}}, stone)
        .ball({13, 144}, {12, 1.6}, Sea[3]);
    if (pose < 6)
        f.ball({13, 35}, 0.8 + pose / 5.0, Sea[1]);
    else if (pose < 13)
        f.dot({12, 36 + 2.05 * (pose - 5) * (pose - 5)}, Sea[1], 2, 4);
    else
        f.ring({13, 143}, {3.0 * (pose - 12), 1.5}, Sea[1]).dot({9.0 - pose % 13, 139.0 + pose % 13}, Sea[1]);
    f.outline(Colour{});
});
MOVES(sprDripstone, {.poses = 16, .pace = 4});

// clang-format off
ROOM(room190_FIXED, Cellars)
    .entry([] {
        global.desolatetrack = false;
        global.undergroundtrack = global.desolatedemiselocationdisplay = true;
        loop(snd_storyintro);
        for (obj_door& door : all<obj_door>()) door.depth = 20;
    })
    .map(R"(
###          #########
###          #########
#                #####
#                #####
#                    #
#                    #
#   F                #
#               F    #
#                    #
#                    #
#                 D  #
######################
######################
######################
)")
    .like(cellar_level)
    .place<objMouth_vunt>(128, 56)
    .like([](RoomPlan& room) {
        hang(room, sprDripstone, 15.6, 2);
        hang(room, sprDripstone, 2.2, 2);
        decorate(room, {{sprBones, 9.5, 1, 5}, {sprTowel, 12, 2, 5}, {sprDeckChair, 6, 2, 5}});  // he is not the first
    });
// clang-format on
