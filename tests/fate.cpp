// The fork behind the last door, and the way back to it from the lost ending.
#include "runtime/clock.h"
#include "samples.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"

class DoomedWitness;
class objCorruptedVuntari_beam;

namespace {

// The arguments of a base are worked out before its constructor runs, so prepared() sets count,
// route and retry flag before the room is made. The count comes first, as choose_route goes by it.
struct Fate : Playground {
    Fate(std::string_view room, int kills, bool is_retry) : Playground(prepared(room, kills, is_retry)) {}
    static std::vector<std::string_view> prepared(std::string_view room, int kills, bool is_retry) {
        kill_counter_set(kills);
        choose_route();
        global.finalfateobject = is_retry;
        global.textbox_input_disabled = false;
        return {room};
    }
};

// Presses X and Z in turn, two frames apart and never both down, and returns the frames played
// until another room is asked for, or 9000 if none is.
int hammer_until_it_leaves() {
    int frames = 0;
    for (; requested_room().empty() && frames < 9000; frames++) {
        input::key('X', frames % 4 == 0);
        input::key('Z', frames % 4 == 2);
        drive_clock(milliseconds() + 1000 / 60.0);
        play();
    }
    return frames;
}

}

TEST_CASE("the queen sends each route to its own fight, and speaks only the first time") {
    for (int kills : {0, 1})
        for (bool is_retry : {false, true}) {
            INFO(kills, " kills, retry ", is_retry);
            Fate fate(roomShadowLevel_5_decidefate, kills, is_retry);
            const int frames = hammer_until_it_leaves();
            // A retry has to leave at once, while a first meeting must last over 400 frames even
            // under hammering.
            CHECK((is_retry ? frames <= 1 : frames > 400));
            CHECK(requested_room() == (kills ? roomShadowLevel_neutralfinalboss : TEST_ROOM));
        }
}

TEST_CASE("whoever still hammers Z sees the lost ending begin before the question takes his YES") {
    Fate fate(roomPrison_cell_pass_fail, 1, false);
    // A lower bound, because the keys must not cut the ending short.
    CHECK(hammer_until_it_leaves() >= 280);
    CHECK(requested_room() == roomShadowLevel_4);
    CHECK(global.finalfateobject);
}

TEST_CASE("the witnesses of the lost ending burst under the beam, and are not his kills") {
    Fate fate(roomPrison_cell_pass_fail, 1, false);
    // Exact to the frame: after 406 all three witnesses stand, and the next one takes them
    // together.
    play(406);
    CHECK(count<DoomedWitness>() == 3);
    play();
    CHECK(count<DoomedWitness>() == 0);
    CHECK(exists<objCorruptedVuntari_beam>());
    CHECK(kill_counter_get() == 1);
}
