// The sushi that wants to be touched: what counts, what is kept, and the millionth.
#include "runtime/files.h"
#include "runtime/input.h"
#include "samples.h"
#include "state/achievements.h"
#include "state/globals.h"
#include "state/room_names.h"

static void click(Point at) {
    input::mouse_moved(at);
    input::mouse_button(mouse_left, true);
    play();
    input::mouse_button(mouse_left, false);
    play();
}

TEST_CASE("the sushi counts its clicks, and keeps them when it is left") {
    Playground playground({roomSushiClicker, "playground"});
    play(2);
    for (int i = 0; i < 3; i++) click({176, 112});
    click({20, 20});
    CHECK(global.sushiCount == 3);
    go_to("playground");
    play(2);
    global.sushiCount = 0;
    go_to(roomSushiClicker);
    play(2);
    CHECK(global.sushiCount == 3);
}

TEST_CASE("a damaged sushi file gives an honest start") {
    Playground playground({"playground", roomSushiClicker});
    {
        IniFile file("sushi_clicker_save.ini");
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
        global.sushiCount = 999999;
        click({176, 112});
        CHECK(has_achievement("MILLION_SUSHI") == active);
    }
    global.store_active = false;
}
