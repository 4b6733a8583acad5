// From the last steps on the island to the door of his cell.
#include "music/sounds.h"
#include "player/player1.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"

class objaxeprop;
class objFallingStar;
class objFallingStar2;
class objMoon_pass;
class objOfficerTakeIn_1;
class objOfficerTakeIn_3;
class objShineBland;
class objSky_pass;
class objVunt_hungover;
class objVunt_hungover_fall;
class objZzzSpawn;
class policespawn;

namespace {

const Land Outside("nothing");
ROOM(before_the_arrest, Outside) {}

struct Night : Playground {
    explicit Night(std::string_view where, bool continued = false)
        : Playground({"before_the_arrest", roomPrisonLevel_1, roomPrisonLevel_1_break, roomPrisonLevel_1_Walkin}) {
        // The reset comes first, so that it cannot undo the flag set after it.
        global.reset_for_new_game();
        global.just_loaded = continued;
        go_to(where);
        play();
    }
};

// The room's name is copied when the call is made, so each call measures the room the game is in
// at that moment, and calls in a row walk through one room after another.
int frames_in_this_room() {
    return frames_until([here = room.name] { return room.name != here; });
}

}

TEST_CASE("he stumbles once at each of three spots, sleeps through the night sky, and is carried off") {
    Night night(roomTakeIn2);
    input::key(key_right, true);
    for (int spot = 0; spot < 3; spot++) {
        // The right key stays down throughout, so he walks on to the next spot by himself; each
        // stumble then has to give the player back after exactly 180 frames.
        REQUIRE(frames_until(exists<objVunt_hungover>) > 100);
        CHECK(frames_until(exists<objPlayer1>) == 180);
    }
    REQUIRE(frames_until(exists<objVunt_hungover_fall>) < 300);
    CHECK(frames_until(exists<objaxeprop>) == 65);
    CHECK(frames_until(exists<objMoon_pass>) == 150);
    CHECK(frames_until(exists<objSky_pass>) == 450);
    CHECK(frames_until(exists<objFallingStar>) == 250);
    CHECK(count<objShineBland>() == 9);
    // The lower depth is the nearer one: each twinkle has to lie in front of the sky.
    for (Instance& twinkle : all(info<objShineBland>)) CHECK(twinkle.depth < first(info<objSky_pass>)->depth);
    CHECK(frames_until(exists<objFallingStar2>) == 130);
    frames_until(exists<policespawn>);
    CHECK(!exists<objFallingStar2>());

    // Each stands by what he picks up.
    const double sleeper = first(info<objVunt_hungover_fall>)->x, axe = first(info<objaxeprop>)->x;
    // Both places were noted beforehand, because the sleeper and the axe are gone by the time the
    // officers are compared with them.
    CHECK(frames_until([] { return !exists<objVunt_hungover_fall>(); }) == 554);
    CHECK(std::abs(first(info<objOfficerTakeIn_1>)->x - sleeper) < 12);
    CHECK(!exists<objZzzSpawn>());
    CHECK(frames_until([] { return !exists<objaxeprop>(); }) == 27);
    CHECK(std::abs(first(info<objOfficerTakeIn_3>)->x - axe) < 20);
    CHECK(count<policespawn>() == 1);

    frames_in_this_room();
    CHECK(room.name == roomPrisonLevel_1);
    CHECK(!global.hungover);
}

TEST_CASE("a game continued at the gate has its wind, and leads on to the booking") {
    Night night(roomPrisonLevel_1, true);
    CHECK(playing(snd_windblow));
    CHECK(frames_in_this_room() == 580);
    CHECK(!playing(snd_windblow));
    // Passes through the room between the gate and the booking, whose length is not checked.
    frames_in_this_room();
    CHECK(playing(snd_prisonamb));
    CHECK(frames_in_this_room() == 950);
    CHECK(!global.happysatan);
}

TEST_CASE("the pact on the way to the cell makes only a full count a genocide") {
    // Each count gets a fresh Night, so no route chosen in one round reaches the next. 427 and 428
    // are neighbours, to show up a comparison that is off by one.
    for (double kills : {0, 12, 427, 428}) {
        Night night(roomPrisonLevel_cap4);
        kill_counter_set(kills);
        choose_route();
        CHECK(bool(global.genocide) == (kills == everybody));
        CHECK(frames_in_this_room() == 450);
    }
}
