// A level has to ask for its idea: holding right and hopping must not be enough.
#include "player/doors.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "visit.h"

// From each world's third level on.
constexpr std::string_view demanding_levels[] = {
    roomLevel3_1_fixed, roomLevel4_1_fixed, roomLevel5_1_fixed, roomLevel6_1_fixed, roomLevel7_1_fixed,
    room96_FIXED,       room176_FIXED,      room97_FIXED,       roomLevel4_2_FIXED, roomLevel5_2_FIXED,
    roomLevel6_2_FIXED, roomFrostLevel_3,   roomFrostLevel_4,   roomFrostLevel_5,   roomFrostLevel_6,
    roomFrostLevel_7,   roomFrostLevel_12,  roomFrostLevel_13,  roomFrostLevel_14,  roomLevel3_5_fixed,
    roomLevel4_5_fixed, roomLevel5_5_fixed, roomLevel6_5_fixed, roomLevel7_5_fixed, roomWater_3_fixed,
    roomWater_4_fixed,  roomWater_5_fixed,  roomCloudLevel_3,   roomCloudLevel_4,   roomCloudLevel_5,
    roomCloudLevel_6,   roomChromeStage_4,  roomChromeStage_5,  roomChromeStage_6,  roomChromeStage_1,
    roomChromeStage_2,  roomChromeStage_3,
};

TEST_CASE("blind hopping gets nowhere near the door, even if nothing hurts") {
    // Each hop lasts 24 frames, with Z down for 20 and up for 4, so that the next one begins with
    // a fresh press. He gets 3600 frames, a minute at 60 a second.
    constexpr int hop = 24, held = 20, patience = 60 * 60;  // frames
    constexpr double a_screen = 352;
    for (std::string_view level : demanding_levels) {
        CAPTURE(level);
        Visit visit(level);
        REQUIRE(exists<obj_door>());
        const Point door = first<obj_door>()->place();
        double at_first = 0, closest = 1e9;
        for (int frame = 0; frame < patience; frame++) {
            input::key(level == roomFrostLevel_6 ? key_left : key_right, true);
            input::key('Z', frame % hop < held);
            play();
            objPlayer1* player = first<objPlayer1>();
            if (!player) continue;
            // Renewed on each frame that he is there, so it cannot run out during the try.
            player->invincible = 10;
            closest = std::min(closest, distance(player->place(), door));
            // closest can only fall, so the maximum stays at the distance of the first frame on
            // which he is there. Distances of 900, 700 and 750 give at_first 900 and closest 700;
            // to count as having set out he must come under 900 - 352 = 548, yet stay farther away
            // than 352.
            at_first = std::max(at_first, closest);
        }
        CHECK(closest < at_first - a_screen);  // he did set out
        CHECK(closest > a_screen);
    }
}
