// The scenes that open and close Ruzu Zadororo.
#include "enemies/enemy.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/sweets/scenes/sleepwalk.h"

// Plays the scenes of one world frame by frame and checks when their actors appear, vanish and
// give way to the next room. Each case builds a Scene, which lists the rooms that may be needed
// and sets the kill count, and then moves time on with play or frames_until. The current room and
// the kill counter are shared state, so the steps depend on their order and the frame numbers are
// counted from the step before.
class objBox;
class objDead_mushitem;
class objFreakCandy_2;
class objgoldmushsleep;
class objIntroPinkParadise;
class objMushSleep;
class objPinkParadise;
class objVunt_TRIP;

namespace {

struct Scene : Playground {
    Console console;
    // The playground is built before this body runs, so the count is set with the rooms already in
    // place.
    Scene(std::vector<std::string_view> rooms, double kills) : Playground(std::move(rooms)) { kill_counter_set(kills); }
};

// The name is captured when the call is made, so calling twice times two rooms in a row.
int frames_until_the_room_is_left() {
    return frames_until([here = room.name] { return room.name != here; });
}

}

TEST_CASE("the mushroom on the beach ends in his mouth, is nobody's kill, and sends him down the cake") {
    for (double height : {0, 36}) {  // he may jump into the scene
        Scene scene({roomIntroduction4_bad, roomIntroduction4_mid, roomIntroduction4_good, roomLevel_5_fixed}, 0);
        play(60);
        CHECK(count<objMushSleep>() == 6);
        first<objPlayer1>()->x = 418;
        first<objPlayer1>()->y -= height;
        play(52);
        CHECK(!exists<objMushSleep>());
        REQUIRE(exists<objIntroPinkParadise>());
        // Both starting heights must end at the same 176, so the scene may not carry the jump
        // over.
        CHECK(first(info<objIntroPinkParadise>)->y == 176);
        play(275);
        CHECK(exists<objDead_mushitem>());
        play(18);
        CHECK(!exists<objDead_mushitem>());
        // This call runs out the present room; the next one times the room after it, 70 frames
        // long.
        frames_until_the_room_is_left();
        CHECK(frames_until_the_room_is_left() == 70);
        CHECK(room.name == roomIntroduction4_good);
        CHECK(kill_counter_get() == 0);
    }
}

TEST_CASE("the world's name is written in jam at one count only") {
    // The neighbours 325 and 327 show that the count must match exactly and is no threshold.
    for (auto [kills, frame] : {std::pair{325, 0}, {326, 1}, {327, 0}}) {
        Scene scene({roomIntroduction4_good}, kills);
        play(3);
        CHECK(first(info<objPinkParadise>)->frame == frame);
    }
}

TEST_CASE("the golden mushroom leads on in time, even if something knocks him out of his trip") {
    for (bool disturbed : {false, true}) {
        Scene scene({roomLevel7_6, roomLevel7_7}, 0);
        play(40);
        first<objPlayer1>()->x = first(info<objgoldmushsleep>)->x;
        play(1);
        const Instance* tripping = first(info<objVunt_TRIP>);
        REQUIRE(tripping);
        // The box is put right over him, and ten frames later the trip must be gone while the way
        // on keeps its time.
        if (disturbed) create<objBox>(tripping->x, tripping->y - 8);
        play(10);
        CHECK(exists<objVunt_TRIP>() != disturbed);
        CHECK(frames_until_the_room_is_left() == 91);  // the change comes with the frame after the hundredth
        CHECK(room.name == roomLevel7_7);
    }
}

TEST_CASE("seen or unseen he sleepwalks the same way, and no sweet misses him") {
    std::vector<int> lengths;
    for (int kills : {0, 1}) {
        Scene scene({roomLevel7_8, roomLevel7_7}, kills);
        int frames = 0, wrongly_shown = 0, missed = 0;
        // The limit turns a scene that never ends into a failed check instead of a hang.
        for (; room.name == roomLevel7_8 && frames < 2000; frames++) {
            play();
            const Instance* he = sleepwalker();
            if (!he) continue;
            // The first frame is not judged; after it he may be visible at a count of 0 and not at
            // 1.
            wrongly_shown += frames > 0 && he->visible != (kills == 0);
            for (objEnemy& sweet : all<objEnemy>()) missed += sweet.on_ground();
        }
        CHECK(room.name == roomLevel7_7);
        CHECK(wrongly_shown == 0);
        CHECK(missed == 0);
        CHECK(kill_counter_get() == kills);
        lengths.push_back(frames);
    }
    CHECK(lengths[0] == lengths[1]);
}

TEST_CASE("a sweet with nobody to eat it is gone at once") {
    Scene scene({roomLevel7_8}, 0);
    create<objFreakCandy_2>(2200, 80);
    // No frame is played in between, so the sweet has to go while it is being created.
    CHECK(!exists<objFreakCandy_2>());
}
