// The end of the third route: the question, what follows each answer, and the queen's last word.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "samples.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "story/endings/causeway.h"

// Plays the closing rooms with the clock and the frames in step, and checks what appears, which
// files are written, and after how many frames the next room is asked for. Ending opens a room,
// offers waits and key presses counted in frames, and deletes the files of the answers when it
// goes. The exact counts in the tests include the frames that these helpers play themselves.
class objPlayer1;
class objspot1;
class objyellowspot7;
class sherifffinalegeno;
class vuntfinalegeno;
class vuntlogo;
class vuntlogo_no;

namespace {

constexpr const char *killed = "welcometohell.ini", *left = "welcometothegrave.ini", *costume = "keycostume3.ini";

struct Ending : Playground {
    explicit Ending(std::string_view first) {
        go_to(first);
        play();
    }
    ~Ending() {
        // The files outlast a room, so without this the second answer would find those of the
        // first and its checks for missing files would fail.
        for (const char* file : {killed, left, costume}) delete_file(file);
    }

    // The condition is asked before each frame, so one that already holds costs none. After 4000
    // frames it gives up without a failure, and the caller has to check what came of it.
    int frames_until(const std::function<bool()>& done) {
        int frames = 0;
        for (; frames < 4000 && !done(); frames++) {
            // The count goes on across calls, so the clock does not jump back within one Ending.
            drive_clock(++now * 1000.0 / 60);
            play();
        }
        return frames;
    }
    void wait(int frames) {
        // Plays exactly the frames asked for, up to the limit of 4000: with 2, the condition sees
        // 2, 1 and 0 and stops at the third look.
        frames_until([&] { return frames-- == 0; });
    }
    void press(int key) {  // it is seen in the last frame played
        // This frame lets the game see the key released by an earlier press, so that two presses
        // of one key in a row stay two. A press thus takes two frames.
        wait(1);
        input::key(key, true);
        wait(1);
        input::key(key, false);
    }
    int frames_to(std::string_view next) {
        return frames_until([next] { return requested_room() == next; });
    }
    void walk_up_to_the_question() {
        input::key(key_right, true);
        frames_until([] { return exists<vuntfinalegeno>(); });
        input::release_all();
        wait(500);
        press('Z');
        wait(2);
    }
    int now = 0;
};

}

TEST_CASE("the flash-backs lead to the sheriff, with the full count") {
    Ending ending(room383_fixed);
    ending.frames_until([] { return room.name == room390; });
    CHECK(room.name == room390);
    CHECK(kill_counter_get() == everybody);
    CHECK(exists<objPlayer1>());
}

TEST_CASE("an answer is kept at once, and leads to its own ending") {
    const struct {
        int key;
        bool kills;
        std::string_view next;
        int frames;
    } answers[] = {{key_left, true, room184, 251}, {key_right, false, room413, 281}};
    for (const auto& answer : answers) {
        Ending ending(room390);
        ending.walk_up_to_the_question();
        CHECK(count<vuntfinalegeno>() == 1);
        // No side has been chosen yet, so this press must leave the question open.
        ending.press('Z');
        ending.wait(5);
        CHECK(is_textbox_active());  // the middle is no answer

        ending.press(answer.key);
        ending.press('Z');
        ending.wait(1);
        CHECK(file_exists(killed) == answer.kills);
        CHECK(file_exists(left) != answer.kills);
        CHECK(file_exists(costume) != answer.kills);
        ending.wait(240);
        const Instance& tom = *first(info<sherifffinalegeno>);
        if (answer.kills) CHECK(tom.sprite->frame_number(tom.frame) == tom.sprite->frames - 1);
        if (!answer.kills) CHECK(first(info<vuntfinalegeno>)->x > tom.x);
        // 241 are the frames waited since the answer, 1 + 240. The first answer has 10 left until
        // its room at 251, the second 40 until 281.
        CHECK(241 + ending.frames_to(answer.next) == answer.frames);
    }
}

TEST_CASE("nobody jumps over the sheriff") {
    for (int run_up = 60; run_up < 170; run_up += 10) {
        Ending ending(room390);
        first(info<objPlayer1>)->x = end_of_the_quay - 220;
        // The key is tapped, let go for a frame and then held, instead of simply being held from
        // the start.
        ending.press(key_right);
        ending.wait(1);
        input::key(key_right, true);
        ending.frames_until([&] { return first(info<objPlayer1>)->x > end_of_the_quay - run_up; });
        input::key('Z', true);
        ending.wait(190);
        REQUIRE(exists<vuntfinalegeno>());
        CHECK(first(info<vuntfinalegeno>)->x < end_of_the_quay - 30);
    }
}

TEST_CASE("the bench is left after 665 frames") {
    Ending ending(room413);
    // The 1 is the frame that Ending plays when it opens the room.
    CHECK(1 + ending.frames_to(room184su) == 665);
}

TEST_CASE("the queen's spots come with her words, and her sounds end with them") {
    Ending ending(roomGenoVuntEndTalk);
    const Instance &red = *first(info<objspot1>), &yellow = *first(info<objyellowspot7>);
    ending.wait(110);
    for (int line = 1; line <= 37; line++) {
        CAPTURE(line);
        ending.wait(400);
        CHECK(red.visible == (line >= 32));
        CHECK(yellow.opacity == (line >= 32));
        CHECK(distance(yellow.place(), yellow.start) == doctest::Approx(line >= 35 ? 10 : 0));
        CHECK(playing(auracharge) == (line >= 35));
        ending.press('Z');  // one press: each line is one page
    }
    CHECK(ending.frames_to(roomGenoVuntEnd_wait) == 1);
    CHECK_FALSE(playing(auracharge));
    CHECK_FALSE(playing(snd_seawaves));
}

TEST_CASE("the logo hides at any key, and gives way to its still twin") {
    Ending ending("playground");
    Instance& logo = create(info<vuntlogo>, 176, 112);
    ending.press('Q');
    CHECK_FALSE(logo.visible);
    // No frame is played before the check, so the old logo must go while its twin is being
    // created. The reference to it is not to be used after this.
    create<vuntlogo_no>(176, 112);
    CHECK_FALSE(exists<vuntlogo>());
}
