/*
 * Feeds key, mouse and pad events to the input layer and checks what the game then reads, frame by
 * frame. Events only become visible with input::begin_frame(), so the tests send, begin a frame
 * and then ask. This state is shared by the whole program: settle() empties it, and what a test
 * plugs in or changes it must put back. The last test is about chance, where a seed has to fix the
 * whole run of numbers.
 */
#include "runtime/input.h"

#include <string>

#include "checks.h"
#include "runtime/chance.h"
#include "runtime/game.h"

// More than one frame, because presses that were queued can take several to come out, as the cases
// below show.
static void settle() {
    input::release_all();
    for (int i = 0; i < 3; ++i) input::begin_frame();
}

// What a key shows in a frame: h held, p pressed, r released.
static std::string frame(int key) {
    // Each call moves on by one frame, so asking twice shows two different frames.
    input::begin_frame();
    return std::string(key_held(key) ? "h" : "") + (key_pressed(key) ? "p" : "") + (key_released(key) ? "r" : "");
}

TEST_CASE("no press is lost between two frames") {
    struct Case {
        const char* events;  // d goes down, u goes up, | a frame begins
        std::string seen;    // its frames, and two more
    };
    // In "dud" the first frame shows the whole first press, hpr. The second press waits for the
    // next frame, hp, and is still held in the third, h.
    const Case cases[] = {
        {"d", "hp h h"},
        {"du", "hpr  "},
        {"dud", "hpr hp h"},    // two presses are two presses
        {"d|ud", "hp r hp h"},  // let go and pressed again
        {"d|u", "hp r  "},
        {"ddd|d", "hp h h h"},         // the keyboard repeats itself
        {"dudududududu", "hpr hpr "},  // what piled up in a long pause is not played back
        {"u", "  "},
    };
    for (const Case& test : cases) {
        CAPTURE(test.events);
        settle();
        std::string seen;
        for (const char* event = test.events; *event; ++event) {
            if (*event == '|') {
                seen += frame('Z') + " ";
            } else {
                input::key('Z', *event == 'd');
            }
        }
        seen += frame('Z') + " ";
        seen += frame('Z') + " ";
        // The last frame is added without a space, which is why "du" is expected as hpr and two
        // spaces: two empty frames follow.
        CHECK(seen + frame('Z') == test.seen);
    }
    settle();
}

TEST_CASE("a window that loses the keys lets go of all") {
    settle();
    input::key(key_right, true);
    input::mouse_button(mouse_left, true);
    // The keys have to be seen as held first, or there would be nothing to let go of.
    input::begin_frame();
    input::release_all();
    CHECK(frame(key_right) == "r");
    CHECK(mouse_released());
    CHECK(frame(key_right) == "");
}

TEST_CASE("codes that are no key are never held") {
    // No key, one below the first, one past the last, and far outside any table.
    for (int key : {int(no_key), -1, int(key_count), 1 << 30}) {
        input::key(key, true);
        CHECK(frame(key) == "");
    }
    CHECK_FALSE(any_key_pressed());
}

TEST_CASE("a pad rests at exactly 0, starts softly and ends when it is unplugged") {
    settle();
    for (int pad : {0, 1}) input::pad(pad, true);
    CHECK_FALSE(pad_connected(1));  // only the next frame knows
    auto axis = [](double value) {
        input::pad_axis(1, left_stick_x, value);
        input::begin_frame();
        return pad_axis(1, left_stick_x);
    };
    CHECK(axis(0.22) == 0);
    CHECK(axis(-0.2) == 0);
    // The first 0.22 is cut off and the rest stretched to reach 1: (0.23 - 0.22) / (1 - 0.22) =
    // 0.0128.
    CHECK(axis(0.23) == doctest::Approx(0.0128).epsilon(0.01));
    CHECK(axis(-1.00003) == -1);
    CHECK(pad_connected(1));

    input::pad_trigger(1, pad_left_trigger, 0.49);
    input::pad_button(1, pad_bottom, true);
    input::begin_frame();
    CHECK_FALSE(pad_held(1, pad_left_trigger));
    CHECK(pad_pressed(1, pad_bottom));

    // The button was never let go, so only the unplugging can end it.
    input::pad(1, false);
    input::begin_frame();
    CHECK_FALSE(pad_connected(1));
    CHECK_FALSE(pad_held(1, pad_bottom));
    CHECK(pad_axis(1, left_stick_x) == 0);
    CHECK_FALSE(pad_connected(4));
    CHECK_FALSE(pad_held(-1, pad_bottom));
    input::pad(0, false);
}

TEST_CASE("the mouse points into the room, whatever the screen layer's size") {
    View old_view = view;
    Picture old_layer = screen_layer;
    view.x = 100;
    view.y = 20;
    view.width = 176;
    view.height = 112;
    screen_layer = Picture(740, 480);
    input::mouse_moved({370, 120});
    input::begin_frame();
    CHECK(mouse_on_screen() == Point{370, 120});
    // Half of 740 across is half of 176, 88, and with the view's 100 makes 188. A quarter of 480
    // down is a quarter of 112, 28, and with 20 makes 48.
    CHECK(mouse_in_room() == Point{188, 48});
    view = old_view;
    screen_layer = old_layer;
}

TEST_CASE("the same seed gives the same game, and no result beyond its limits") {
    seed_chance(7);
    int first = random_whole(0, 1'000'000);
    CHECK(first == 964678);  // on every machine
    // Both ends of the die must turn up, so the upper limit belongs to random_whole(), while
    // random() stays below its own.
    bool low = false, high = false;
    for (int i = 0; i < 10'000; ++i) {
        int die = random_whole(1, 6);
        REQUIRE((die >= 1 && die <= 6));
        low |= die == 1;
        high |= die == 6;
        double share = random(-3, 5);
        REQUIRE((share >= -3 && share < 5));
        REQUIRE_FALSE(percent_chance(0));
        REQUIRE(percent_chance(100));
    }
    CHECK((low && high));
    // The same first number must come again, however many were drawn in between.
    seed_chance(7);
    CHECK(random_whole(0, 1'000'000) == first);
}
