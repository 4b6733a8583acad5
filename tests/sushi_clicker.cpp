// The sushi that wants to be touched: what counts, what is kept, and the millionth.
#include "menus/pointer.h"
#include "runtime/files.h"
#include "runtime/input.h"
#include "samples.h"
#include "state/achievements.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/save_files.h"

// Drives the sushi's room with simulated clicks, pad presses and a spoilt save file, and reads the
// outcome from the global counters, the save and the room's name. Each case builds its own
// Playground, which starts in the first room of its list, and plays a few frames before anything
// is touched.
TEST_CASE("the sushi counts its clicks, and keeps them when it is left") {
    Playground playground({roomSushiClicker, "playground"});
    play(2);
    for (int i = 0; i < 3; i++) click({176, 112});
    click({20, 20});
    CHECK(global.sushiCount == 3);
    go_to("playground");
    play(2);
    // With the live count wiped, the 3 found below can only have been read back from what leaving
    // the room had stored.
    global.sushiCount = 0;
    go_to(roomSushiClicker);
    play(2);
    CHECK(global.sushiCount == 3);
}

TEST_CASE("the sushi keeps its clicks when the window is closed on it") {
    Playground playground({roomSushiClicker});
    play(2);
    const double before = global.sushiCount;
    for (int i = 0; i < 3; i++) click({176, 112});
    game::end();
    CHECK(saved::sushi.get() == before + 3);
}

TEST_CASE("a pad's button touches the sushi that it points at, and leads back from anywhere else") {
    Playground playground({roomSushiClicker, roomMainMenu_clean});
    input::pad(0, true);
    play(2);
    // The button is down for one frame and up for the next, with the cursor already in place and
    // the stick pushed.
    auto press_at = [](Point place) {
        first<objcursor>()->x = place.x;
        first<objcursor>()->y = place.y;
        input::pad_axis(0, left_stick_x, 0.5);  // now the stick has the say
        play(2);
        for (bool down : {true, false}) {
            input::pad_button(0, pad_bottom, down);
            play();
        }
    };
    global.sushiCount = 7;
    press_at({170, 100});
    CHECK(global.sushiCount == 8);
    CHECK(room.name == roomSushiClicker);
    press_at({20, 30});
    CHECK(global.sushiCount == 8);
    CHECK(room.name == roomMainMenu_clean);
    input::pad_axis(0, left_stick_x, 0);
    input::pad(0, false);
}

TEST_CASE("a damaged sushi file gives an honest start") {
    Playground playground({"playground", roomSushiClicker});
    {
        IniFile file("sushi_clicker_save.ini");
        // Two sorts of damage, a number below zero and a word in a number's place. They fall back
        // to 0 and to 1.
        file.set("SushiGame", "SushiCount", -12.5);
        file.set("SushiGame", "SushiPerClick", "none");
    }
    go_to(roomSushiClicker);
    play(2);
    CHECK(global.sushiCount == 0);
    CHECK(global.sushiPerClick == 1);
}

TEST_CASE("the millionth sushi is an achievement, where there is a store") {
    for (bool active : {false, true}) {
        Playground playground({roomSushiClicker});
        play(2);
        global.store_active = active;
        // One short, so that a single click makes it 1000000.
        global.sushiCount = 999999;
        click({176, 112});
        CHECK(has_achievement("MILLION_SUSHI") == active);
    }
    // The last pass leaves this global on, and later cases must not find a store by accident.
    global.store_active = false;
}
