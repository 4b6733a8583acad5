// From the death that she wants to the blow that she does not.
#include "worlds/mind/queen/loss.h"

#include "framework/dialogue.h"
#include "runtime/clock.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_names.h"

// Plays the scenes after her victory frame by frame and checks their lengths, their pages and the
// rooms they ask for. Loss keeps a clock of 60 frames a second, and its waits and taps run through
// frames_until, so a test's condition is asked before each frame and may count things or press
// keys as it goes. What is being said is read as the text that shown() gives.
class demonqueencut1;
class demonqueenwin;
class headretreat;
class objfinalred;
class objvuntdeadqueen;
class superflash;
class supervuntari;

namespace {

struct Loss : Playground {
    explicit Loss(std::string_view room) : Playground({room}) {}
    // done is asked before the first frame too, so 0 means that it held already. Running out of
    // time fails nothing here: the result is then just most, and the caller's check must notice.
    int frames_until(const std::function<bool()>& done, int most = 9000) {
        int frames = 0;
        for (; frames < most && !done(); frames++) {
            drive_clock(++now * 1000.0 / 60);
            play();
        }
        return frames;
    }
    void wait(int frames) {
        // The count is compared before it drops: a wait of 1 sees 1, plays a frame, and then sees
        // 0.
        frames_until([&] { return frames-- == 0; });
    }
    // Tapped before and after it, a key counts once.
    void tap(int key) {
        input::key(key, true);
        input::key(key, false);
        wait(1);
    }
    int frames_to(std::string_view next) {
        return frames_until([next] { return requested_room() == next; });
    }

private:
    int now = 0;
};

std::string shown() {
    const auto* box = first<obj_textbox_system>();
    Fields fields;
    if (box) box->report(fields);
    return fields.text;
}

BUTTONMASHCONTROLLER* begin_test() {
    create<BUTTONMASHCONTROLLER>(0, 0);
    return first<BUTTONMASHCONTROLLER>();
}

}

TEST_CASE("the soul leaves the fight 737 frames after her victory, with a body or without") {
    for (bool has_body : {true, false}) {
        Loss loss("playground");
        Instance* body = has_body ? &create(type_named("obj_deadnew"), 90, 150) : nullptr;
        if (body) body->alarm[0] = -1;
        create<demonqueenwin>(0, 0);
        const Instance* soul = first(info<objvuntdeadqueen>);
        REQUIRE(soul);
        if (body) {
            CHECK(soul->place() == Point{90, 150});
            CHECK_FALSE(body->visible);
        }
        CHECK(loss.frames_to(roomShadowLevel_neutralfinalboss_Final) == 737);
    }
}

TEST_CASE("both talks and the narrator lead to the test, a page for each line") {
    Loss loss(roomShadowLevel_neutralfinalboss_Final);
    int pages = 0;
    loss.frames_until(
        [&] {
            const std::string page = shown();
            if (page.find("full=1") != page.npos) {
                pages++;
                // This tap plays a frame inside the condition, which the limit of 30000 does not
                // count. The page must be gone after it, or it would be counted twice.
                loss.tap('Z');
            }
            return exists<BUTTONMASHCONTROLLER>();
        },
        30000);
    CHECK(pages == 20 + 16 + 6);
    // The Z that turned the last page must not be taken for the first knock.
    CHECK(first<BUTTONMASHCONTROLLER>()->press_count == 0);
    CHECK(shown() == "");
}

TEST_CASE("twenty knocks within a minute wake him, and nothing less does") {
    // The last knock falls on frame waits + knocks: 3580 + 20 = 3600 is in time, 3581 + 20 = 3601
    // is too late.
    const struct {
        int knocks, waits;  // and the frames before the last of them
        bool wakes;
    } cases[] = {{20, 0, true}, {20, 3580, true}, {20, 3581, false}, {19, 0, false}, {0, 0, false}};
    for (const auto& [knocks, waits, wakes] : cases) {
        INFO(knocks, " knocks after ", waits, " frames");
        Loss loss(roomShadowLevel_neutralfinalboss_Final);
        begin_test();
        loss.wait(waits);
        for (int i = 0; i < knocks; i++) loss.tap('Z');
        const int left = loss.frames_until([] { return !exists<BUTTONMASHCONTROLLER>(); });
        // A test that fails ends 3601 frames after it began: 19 knocks leave 3582 more, the late
        // twenty leave 0.
        if (!wakes) CHECK(waits + knocks + left == 3601);
        loss.wait(1);
        CHECK(exists<supervuntari>() == wakes);
        CHECK(exists<objfinalred>() == !wakes);
        loss.wait(4);
        CHECK(exists<superflash>());
        loss.wait(1);
        CHECK_FALSE(exists<superflash>());
        if (!wakes) CHECK(loss.frames_to(roomPrison_cell_pass_fail) == 495);
    }
}

TEST_CASE("key and button together are one knock, a key that is held is one, and another pad's is none") {
    Loss loss(roomShadowLevel_neutralfinalboss_Final);
    input::pad(0, true);
    input::pad(1, true);
    const auto* test = begin_test();
    // Z stays down to the end, so the second knock below comes from the button alone, let go for a
    // frame and pressed again.
    input::key('Z', true);
    input::pad_button(0, pad_bottom, true);
    loss.wait(10);
    CHECK(test->press_count == 1);
    input::pad_button(1, pad_bottom, true);
    loss.wait(1);
    CHECK(test->press_count == 1);
    input::pad_button(0, pad_bottom, false);
    loss.wait(1);
    input::pad_button(0, pad_bottom, true);
    loss.wait(1);
    CHECK(test->press_count == 2);
    input::pad(1, false);
}

TEST_CASE("no key turns her startled pages, and he flies on by himself") {
    Loss loss(roomShadowLevel_neutralfinalboss_Final);
    begin_test();
    for (int i = 0; i < 20; i++) loss.tap('Z');
    loss.frames_until([] { return shown().find("full=1") != std::string::npos; });
    const std::string startled = shown();
    for (int i = 0; i < 10; i++) {
        loss.tap('Z');
        loss.tap('X');
    }
    CHECK(shown() == startled);
    // No key is pressed from here on, and a room that never came would give 9000 and fail.
    CHECK(loss.frames_to(roomShadowLevel_neutralfinalboss_Final2) < 1000);
}

TEST_CASE("one blow, one white moment of 50 frames, and her end") {
    Loss loss(roomShadowLevel_neutralfinalboss_Final3);
    loss.frames_until([] { return exists<superflash>(); });
    // The wait above stops on the frame that shows the flash, so this counts its whole life.
    CHECK(loss.frames_until([] { return !exists<superflash>(); }) == 50);
    loss.wait(1);
    CHECK(exists<headretreat>());
    int flashes = 0;
    const int left = loss.frames_until([&] {
        // Asked before each frame, the condition also watches for a second flash.
        flashes += exists<superflash>();
        return requested_room() == roomPrison_cell_pass;
    });
    CHECK(flashes == 0);
    CHECK(left == 315);
    CHECK_FALSE(exists<demonqueencut1>());
}
