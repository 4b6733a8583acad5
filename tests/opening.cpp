// The opening ends on the title however it is left, and leaves nothing behind.
#include "music/sounds.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_names.h"

// Runs the opening room by room, by itself or cut short by a key or a pad, and checks where it
// ends and that its sounds and its skipping object are gone. Opening lists the rooms in their
// order and starts in the one it is given. Frames and the sound clock are moved separately, so the
// case that plays to the end has to advance both. The globals that choose an ending are set by
// hand and must be put back.
class objSkipIntro;
class objvunt_headorigin;
class objvunt_rest_origin;

namespace {

struct Opening : Playground {
    explicit Opening(std::string_view from = roomYear)
        : Playground({from, roomFirstIntro, roomOrigin_2, roomOrigin_3, roomOrigin_4, roomMainMenu_clean}) {}
};

// Shared by the whole run and the skipped ones, so both are held to the same end.
void check_on_a_clean_title() {
    CHECK(room.name == roomMainMenu_clean);
    CHECK(!exists<objSkipIntro>());
    for (const Sound* sound : {&snd_storyintro, &snd_emeraldportal, &snd_lightning, &snd_terror, &snd_demonhaze})
        CHECK_MESSAGE(!playing(*sound), std::string_view(sound->name));
}

}

TEST_CASE("left alone, the opening plays its rooms in order and ends on the title") {
    Opening opening;
    std::vector<std::string_view> seen;
    for (int frame = 0; frame < 5000 && room.name != roomMainMenu_clean; frame++) {
        // Noted when the room changes. The loop stops at the title before it could be added, so
        // the list holds the opening's rooms alone.
        if (seen.empty() || seen.back() != room.name) seen.push_back(room.name);
        play();
        // The sound clock moves by the length of one frame, at the speed that holds just then.
        sound_system::advance(1 / game_speed);
    }
    CHECK(seen == std::vector<std::string_view>{roomYear, roomFirstIntro, roomOrigin_2, roomOrigin_3, roomOrigin_4});
    check_on_a_clean_title();
}

TEST_CASE("any key skips the opening, also one that a card or the beam has a use for") {
    const struct {
        std::string_view room;
        int frames, key;
    } cases[] = {{roomYear, 2, 'Q'},      {roomYear, 200, 'Z'},           {roomFirstIntro, 700, key_enter},
                 {roomOrigin_2, 20, 'X'}, {roomOrigin_4, 205, key_space}, {roomOrigin_4, 980, key_left}};
    for (const auto& it : cases) {
        CAPTURE(it.room);
        CAPTURE(it.frames);
        Opening opening;
        // The opening already begins in roomYear, and entering it again is avoided.
        if (it.room != roomYear) go_to(it.room);
        play(it.frames);
        tap(it.key);
        check_on_a_clean_title();
    }
}

TEST_CASE("the pad's buttons skip the opening, its triggers do not") {
    Opening opening;
    input::pad(0, true);
    // The trigger is pressed fully and must be ignored, while the shoulder button below must work.
    input::pad_trigger(0, pad_left_trigger, 1);
    play(2);
    CHECK(room.name == roomYear);
    input::pad_button(0, pad_left_shoulder, true);
    play(2);
    CHECK(room.name == roomMainMenu_clean);
    // Unplugged at the end, so that the pad does not reach into later cases.
    input::pad(0, false);
}

TEST_CASE("some endings lock the player out, the worst one first") {
    const struct {
        bool genocide, walked_away, failed;
        std::string_view leads_to;
    } cases[] = {{true, false, false, roomGenoEmpty},
                 {true, true, false, roomCredits_Grave},
                 {true, true, true, roomCredits_Space}};
    // Each row adds one flag to the row before, so the flag added last must win over those already
    // set.
    for (const auto& it : cases) {
        Opening opening(roomBrandYear);
        global.postgenocide = it.genocide;
        global.postsuicide = it.walked_away;
        global.failedpacifist = it.failed;
        // The entry code is called directly from another room, so that no frame passes before its
        // request is read.
        find_room(roomYear)->entry_code();
        CHECK(requested_room() == it.leads_to);
        CHECK(!playing(snd_storyintro));
    }
    // Globals outlive the playground, and a flag left up would send later openings elsewhere.
    global.postgenocide = global.postsuicide = global.failedpacifist = false;
}

// Two scripts that know nothing of each other: a changed wait in either parts them.
TEST_CASE("he is struck when the queen reaches him, and is gone before Zid jumps") {
    Opening opening;
    go_to(roomOrigin_4);
    play();
    const Instance& him = *first(info<objvunt_rest_origin>);
    int frame = 0;
    // The beginning of this sound marks the blow; the frames until then are counted.
    for (; frame < 1400 && !playing(snd_demonhaze); frame++) play();
    const Instance* queen = first(info<objvunt_headorigin>);
    REQUIRE(queen);
    CHECK(std::abs(queen->x - him.x) <= 15);
    // Fills up to frame 1400 from the start. If the sound came at 1000, 400 more would be played.
    play(1400 - frame);
    CHECK(him.x > room.width);
}
