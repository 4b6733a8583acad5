// The skull's stops and its chase, and the pirates' cannon.
#include "music/sounds.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/runner.h"

// Rides the skull through its chase and the scenes around it, measuring in frames how long each
// stage takes. Rider plays the chase by reading marks from the room's map and pressing keys with
// errors set beforehand, so a test can vary how well he plays. The other tests wait for an
// instance to appear or vanish and count on from there, so their waits have to stay in order. A
// ride ends with the request for the next room.
class objPlayer1;
class objChuckerSwitch;
class objSkullRide_idletorunner;
class objSkullRide_idle;
class objVunt_launch;
class objVunt_dot;
class objPirateCannon_idle;
class objVuntari_cannon;
class objCrab_run;
class objWasted;

namespace {

struct Ride : Playground {
    explicit Ride(std::vector<std::string_view> rooms) : Playground(std::move(rooms)) {}
};

int frames_to(std::string_view next) {
    return frames_until([=] { return requested_room() == next; });
}

// Wakes them first, so that the count does not depend on which of them are asleep.
int crabs_left() {
    wake<objCrab_run>();
    return count<objCrab_run>();
}

// Presses what the marks of the map tell, each some frames off, and kicks off a wall when he has noticed it.
struct Rider {
    int odd_error, even_error;         // frames late, at every other mark
    int hold, notices;                 // frames
    int blind_from = 0, blind_to = 0;  // columns whose marks he ignores

    // Steers before each frame until a room is requested, the runner is gone or 4500 frames are
    // over; only the right room counts as arriving. The column and the marks are not reset, so
    // each ride needs a Rider of its own.
    bool arrives() {
        for (int frame = 0; frame < 4500 && requested_room().empty(); frame++) {
            const objPlayer_run* he = first<objPlayer_run>();
            if (!he) return false;
            steer(*he);
            reached = he->x;

            play();
        }
        return requested_room() == roomLevelSkullRideEnd;
    }
    double reached = 0;

    int column = 0, marks = 0, key = 0, held = 0, at_a_wall = 0;
    void press(int wanted, int frames) {
        input::key(key = wanted, true);
        held = frames;
    }
    void steer(const objPlayer_run& he) {
        // Counts the key down and does nothing else in the frame that releases it. A hold of 14
        // pressed now stays down for 14 frames of play and is let go before the fifteenth.
        if (held > 0 && --held == 0) return input::key(key, false);
        // Any frame away from the wall starts the count again, so notices means frames at a
        // stretch.
        at_a_wall = he.cling_left || he.cling_right ? at_a_wall + 1 : 0;
        if (held == 0 && at_a_wall >= notices) press('Z', 8);
        // The runner covers three pixels a frame, so an error of -5 acts 15 pixels before the mark
        // and one of 5 as far behind it. The first mark has number 0 and takes even_error.
        if (he.x < column * tile_size + 8 + 3 * (marks % 2 ? odd_error : even_error)) return;
        for (int row = 0; row < 14 && (column < blind_from || column >= blind_to); row++) {
            const char mark = room.plan->tiles.at(column, row);
            if (mark != 'o' && mark != 'v') continue;
            press(mark == 'o' ? 'Z' : int(key_down), hold);
            marks++;
        }
        // Blind columns are passed as well, only without a press, and their marks do not change
        // whose turn it is between the two errors.
        column++;
    }
};

}

TEST_CASE("whoever follows the bonbons within five frames either way gets through, and no crab comes to harm") {
    for (Rider rider : {Rider{0, 0, 14, 6},
                        {-5, -5, 8, 2},
                        {5, 5, 24, 14},
                        {-5, 5, 24, 10},
                        {5, -5, 8, 14},
                        {-5, 5, 8, 4},
                        {5, -5, 24, 4}}) {
        Ride ride({roomPink_run});

        const bool arrives = rider.arrives();
        INFO(rider.odd_error, " ", rider.even_error, " ", rider.hold, ": column ", rider.reached / tile_size);
        CHECK(arrives);
        CHECK(crabs_left() == 6);
    }
}

TEST_CASE("three crabs carry whoever does not jump at the river, and do not count") {
    Ride ride({roomPink_run});

    // Ignores the marks in columns 300 to 329, which are those at the river; all else is played
    // without error.
    Rider rider{0, 0, 14, 6, 300, 330};
    CHECK(rider.arrives());
    CHECK(crabs_left() == 3);
    CHECK(kill_counter_get() == 0);
}

TEST_CASE("a skull that hops on the spot before the first post falls through its boards") {
    Ride ride({roomPink_run});
    play(30);
    objPlayer_run& runner = *first<objPlayer_run>();
    runner.x = 2200;
    runner.y = 128;
    frames_until([&] { return runner.vx == 0; });
    // More than 60 frames must pass before he drops, so it is the hopping that breaks the boards
    // and not his first landing.
    CHECK(frames_until([&] { return runner.y > 160; }) > 60);
    play(60);
    CHECK(runner.x > 2400);
}

TEST_CASE("the jam ends the chase, which begins anew with the short tune") {
    Ride ride({roomPink_run});
    loop(snd_happydemonparty);
    // No key is pressed, so he runs on until the jam has him.
    frames_until([] { return !exists<objPlayer_run>(); });
    CHECK(first(info<objWasted>)->y < room.height);  // before he has fallen out of the room
    CHECK(!playing(snd_happydemonparty));
    CHECK(frames_until([] { return exists<objPlayer_run>(); }) == 152);
    CHECK(playing(snd_happydemonpartycut));
    // A fresh Rider reads the map from column 0 again, as the new runner needs.
    CHECK(Rider{0, 0, 14, 6}.arrives());
}

TEST_CASE("the waiting skull leaves 50 frames after a switch, or 200 after setting off") {
    for (bool has_switch : {true, false}) {
        Ride ride({roomLevelSkullRideBegin});
        if (!has_switch) destroy_all<objChuckerSwitch>();
        const Instance& skull = *first(info<objSkullRide_idletorunner>);
        input::key(key_right, true);
        frames_until([] { return !exists<objPlayer1>(); });
        CHECK(frames_until([&] { return skull.speed > 0; }) == 70);
        if (has_switch) frames_until([] { return !exists<objChuckerSwitch>(); });
        // With a switch the count starts when the last one is gone, without any when the skull
        // begins to move.
        CHECK(frames_to(roomAlert_3) == (has_switch ? 50 : 200));
    }
}

TEST_CASE("at the end of the line he is fired from the skull's mouth, into silence") {
    Ride ride({roomLevelSkullRideEnd});
    loop(snd_happydemonparty);
    frames_until([] { return !exists<objChuckerSwitch>(); });
    CHECK(frames_until([] { return exists<objVunt_launch>(); }) == 105);
    // He must appear 10 pixels to the right of the skull's place, give or take less than 4.
    CHECK(std::abs(first(info<objVunt_launch>)->x - first(info<objSkullRide_idle>)->x - 10) < 4);
    CHECK(!playing(snd_happydemonparty));
    CHECK(frames_until([] { return exists<objVunt_dot>(); }) == 60);
    CHECK(frames_to(roomCloudLevel_1) == 290);
}

TEST_CASE("the cannon fires him into the next room") {
    Ride ride({roomLevelSkullRideBegin, roomAlert_3});
    const Instance& he = *first(info<objPlayer1>);
    // Placed right at him, so that a single frame is enough for the cannon to take him in.
    create<objPirateCannon_idle>(he.x, he.y - 8);
    play();
    CHECK(!exists<objPlayer1>());
    CHECK(frames_until([] { return exists<objVuntari_cannon>(); }) == 145);
    CHECK(frames_to(roomAlert_3) == 130);
}
