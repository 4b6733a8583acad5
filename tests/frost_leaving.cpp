// The way out of Vuzezerid: the road block, the chase down the glacier, and what happens at the last houses.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/clock.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/followers.h"

// Plays the rooms of the way out and checks their timing, their music and the room that follows.
// WayOut sets the kill count and enters the room under test; the helpers then feed it keys and
// clock time until an instance appears or the room changes. Input, clock, room and kill count are
// shared with the game and not passed around, so the order of setting, playing and checking
// matters.
class obj5min;
class objOfficerCorrupt;
class objOfficerCorrupt4;
class objWasted;
class objclay_red;
class obj_demoncore;
class obj_runaway_jump;
class obj_runaway_officer;
class obj_runaway_officer_blowup;
class objpolice_ice_fall;
class objroadclosed;
class objsheriffattack_run;
class objCaught;

namespace {

struct WayOut : Playground {
    explicit WayOut(std::string_view first, double kills = 0) : Playground({"playground"}) {
        // Set before the change of room, so that whatever the room reads on its first frame is
        // already the wanted count.
        kill_counter_set(kills);
        go_to(first);
        // The room has to be entered before the constructor ends: frames_in_room() takes the name
        // current at its call as the one to leave.
        play();
    }
};

int frames_in_room() {
    return frames_until([here = room.name] { return room.name != here; });
}

// Confirms lines until the queen is out, or he is on the board. How many were shown: the closing one never is.
int sit_through_her_thoughts() {
    // The highest index is kept, because the box may be gone by the time the loop ends. A
    // text_index of 9 counts as 8 lines.
    int lines = 0;
    for (int frame = 0; frame < 4000 && !exists<obj_demoncore>() && !exists<obj_runaway_jump>(); frame++) {
        if (auto* box = first<obj_textbox_system>()) lines = std::max(lines, box->text_index - 1);
        // Sixty frames make one second of driven time: frame 30 stands at 500 milliseconds. The
        // clock starts from 0 again with each call.
        drive_clock(frame * 1000.0 / 60);
        // Down on frames 0, 10, 20 and up in between, so that each confirmation is a fresh press
        // and not a held key.
        input::key('Z', frame % 10 == 0);
        play();
    }
    // The loop can end on a frame that had Z down, which would otherwise carry over into what the
    // caller plays next.
    input::release_all();
    return lines;
}

// Jumps at these places, `slip` pixels late, and holds the key for so long. Ends with the room or with him.
void run_the_glacier(std::vector<double> marks, double slip, int held = 20) {
    // Starting at `held` keeps the key up until the first mark is passed. A mark sets it to 0, and
    // with the default of 20 the key is then down for 20 frames.
    int since = held;
    for (int frame = 0; frame < 2000 && room.name == roomLevel_FBWB_end4 && exists<objPlayer_run>(); frame++) {
        // Just the front mark is looked at, so marks must be in ascending order. With a slip of
        // -18 the mark at 900 fires once x reaches 882.
        if (!marks.empty() && first<objPlayer_run>()->x >= marks.front() + slip) {
            marks.erase(marks.begin());
            since = 0;
        }
        input::key('Z', since++ < held);
        play();
    }
}
// Places along x in running order. Other tests cut this list short or add to it, so its order and
// its first entries matter to them too.
const std::vector<double> take_offs{900, 1476, 1664, 2412, 2636, 2836, 3194, 3366, 3690};

}

TEST_CASE("he comes down on the barrier, and its blast finds both officers already on their backs") {
    WayOut game(roomLevel_FBWB_end);
    const int until_it_breaks = frames_until([] { return !exists<objroadclosed>(); });
    play(60);
    REQUIRE(count<objpolice_ice_fall>() == 2);
    // Each body must be more than 8 pixels farther from x 267 than where it started, on whichever
    // side: one that starts 20 away has to lie more than 28 away.
    for (Instance& body : all(info<objpolice_ice_fall>))
        CHECK(std::abs(body.x - 267) > std::abs(body.start.x - 267) + 8);
    // The 60 frames played in between belong to the sum, which runs from the end of WayOut's
    // constructor to the change of room.
    CHECK(until_it_breaks + 60 + frames_in_room() == 570);
    CHECK(room.name == roomLevel_FBWB_end_wait);
}

TEST_CASE("only a neutral run sees the card, and only the harmless do not wait") {
    // 0 and 214 both hide the card but differ in the wait, and 215 shows it again, so 214 is a
    // single value here and not the start of a range.
    for (auto [kills, shown, frames] : {std::tuple{0, false, 1}, {1, true, 100}, {214, false, 100}, {215, true, 100}}) {
        CAPTURE(kills);
        WayOut game(roomLevel_FBWB_end_wait, kills);
        CHECK(first(info<obj5min>)->visible == shown);
        CHECK(frames_in_room() == frames);
        CHECK(room.name == roomLevel_FBWB_end4);
    }
}

TEST_CASE("the glacier forgives a hand that is a tenth of a second early or late at every jump") {
    for (double slip : {-18, 0, 18}) {
        CAPTURE(slip);
        WayOut game(roomLevel_FBWB_end4);
        run_the_glacier(take_offs, slip);
        // The run also ends when the runner is gone or 2000 frames are up, so reaching this room
        // is what proves success.
        CHECK(room.name == roomwater_black);
    }
}

TEST_CASE("a key that is pressed or let go in a spoon's throw does not spoil it") {
    WayOut game(roomLevel_FBWB_end4);
    std::vector<double> marks = take_offs;
    // Goes in second, between 900 and 1476, to keep the marks ascending. It adds a press where no
    // jump is needed, while the shorter hold of 14 frames lets go earlier.
    marks.insert(marks.begin() + 1, 1120);
    run_the_glacier(marks, 0, 14);
    CHECK(room.name == roomwater_black);
}

TEST_CASE("a spoon under the roof is his end; the chase begins anew with both officers and a single theme") {
    WayOut game(roomLevel_FBWB_end4, 7);
    // The jumps at 900, 1476 and 1664 are made and the one at 2412 is left out, which is why the
    // end is expected near 2500.
    run_the_glacier({take_offs.begin(), take_offs.begin() + 3}, 0);
    REQUIRE(exists<objWasted>());
    CHECK(first(info<objWasted>)->x == doctest::Approx(2500).epsilon(0.02));
    frames_until([] { return exists<objPlayer_run>(); });
    play(30);
    CHECK(room.name == roomLevel_FBWB_end4);
    CHECK(count<objChest_run>() == 2);
    CHECK(playing(snd_kaizo2level));
    CHECK(!playing(snd_runningcut));
}

TEST_CASE("a capture leaves a single theme too") {
    WayOut game(roomLevel_FBWB_end4);
    create(info<objsheriffattack_run>, 200, 160);
    // The capture has to be awaited first. The runner is there from the start of the chase, so
    // waiting for him alone could end at once.
    REQUIRE(frames_until([] { return exists<objCaught>(); }) < 200);
    CHECK(frames_until([] { return exists<objPlayer_run>(); }) < 200);
    CHECK(playing(snd_kaizo2level));
    CHECK(!playing(snd_runningcut));
}

TEST_CASE("the queen comes out for any kill at all, and the officers are nobody's kills") {
    // The counts sit on both sides of each change: none at 0, eight lines from 1 up to 213, a
    // single one at 214.
    for (auto [kills, lines] : {std::pair{0, 0}, {1, 8}, {213, 8}, {214, 1}}) {
        CAPTURE(kills);
        Console console;
        WayOut game(roomwater_house, kills);
        CHECK(sit_through_her_thoughts() == lines);
        CHECK(exists<obj_demoncore>() == (kills > 0));
        if (kills > 0) {
            CHECK(!playing(snd_kaizo2level));
            CHECK(frames_until([] { return exists<objOfficerCorrupt>() && exists<objOfficerCorrupt4>(); }) == 251);
            // Counting starts afresh with each frames_until(), so 417 frames from the queen's
            // appearance leave 166 after the officers' 251.
            CHECK(frames_until([] { return exists<objclay_red>(); }) == 417 - 251);
            // Without kills the helper has already stopped at the jump; with kills it stopped at
            // the queen, so the jump is still to come.
            frames_until([] { return exists<obj_runaway_jump>(); });
        }
        play(50);
        CHECK(first(info<obj_runaway_jump>)->y == 176);  // on the board
        play(55);
        CHECK(first(info<obj_runaway_jump>)->y > room.height);  // and off it
        CHECK(frames_until([] { return room.name != roomwater_house; }) < 200);
        CHECK(kill_counter_get() == kills);
    }
}

TEST_CASE("the officers stop in her line of fire, however quickly her one line is clicked away") {
    WayOut game(roomwater_house, 214);
    for (int frame = 0; frame < 600 && !exists<obj_demoncore>(); frame++) {
        drive_clock(frame * 1000.0 / 60);
        input::key('X', frame % 2 == 0);
        play();
    }
    // Proves that the clicking was quick enough: the officer is still moving when the queen comes
    // out, which is the case the final position is about.
    REQUIRE(first(info<obj_runaway_officer>)->speed > 0);
    frames_until([] { return exists<objOfficerCorrupt>(); });
    CHECK(first(info<objOfficerCorrupt>)->x == doctest::Approx(480).epsilon(0.005));
}

TEST_CASE("the space bar plays the scene again only while she is out, with the music as it was") {
    WayOut game(roomwater_house, 214);
    auto press_space = [] {
        hold(key_space, 1);
        play();
    };
    // Far enough in for the view to have moved on, so a replay would show as view.x falling back.
    play(330);
    press_space();
    CHECK(view.x > 300);
    sit_through_her_thoughts();
    press_space();
    CHECK(!exists<obj_demoncore>());
    CHECK(playing(snd_kaizo2level));
    CHECK(!playing(snd_terror));
}

TEST_CASE("the officer who blows up takes longer about it, and leaves nothing") {
    WayOut game(roomwater_house);
    // The alarm is set here so that the first 200 of the 550 frames expected below are known.
    create(info<obj_runaway_officer_blowup>, 0, 168).alarm[2] = 200;
    CHECK(frames_until([] { return !exists<obj_runaway_officer_blowup>(); }) == 200 + 250 + 100);
    CHECK(!exists<objOfficerCorrupt>());
}
