// Nothing switches hard mode on. Whoever does finds this.
#include "enemies/enemy.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"

// Switches hard mode on by hand and checks its kill count and its menus. A HardMode object holds
// the playground and the global flags for one case, and builds them anew wherever a loop needs a
// clean start. The menus are created while a flag is off and looked at again after it is set,
// which shows that they watch the flag as they live and not only when they are made.
class obj_hardcore_controlsmenu;
class obj_hardcore_mainmenu;
class obj_hardcore_mainmenu_axe;
class obj_menu;
class obj_menu_load_unlocked;
class obj_menu_loadgame;
class obj_menu_unlocked;

class HardMode {
public:
    HardMode() {
        kill_counter_set(0);
        global.kill_counter_hc = 0;
        global.hardcore = true;
    }
    // Runs before the playground member is torn down, so hard mode is already off by then. The
    // counters are not touched here, as the constructor zeroes them.
    ~HardMode() { global.hardcore = global.hardcoreunlocked = global.hardcorecomplete = false; }

private:
    // Members are built before the constructor's body runs, so the playground stands before hard
    // mode is switched on.
    Playground ground{{"playground", roomControls}};
};

TEST_CASE("the chainsaw's kills go into another book") {
    const struct {
        const char* victim;
        bool struck_before;
        // Expected values of the two counters. An untouched slime goes to the hard one and a
        // struck slime to the story; both observers go to the story though untouched, and the
        // purple one is entered in both.
        double story, hard;
    } cases[] = {{"objSlime", false, 0, 1},
                 {"objSlime", true, 1, 0},
                 {"objObserver_fast", false, 1, 0},
                 {"objMrUpchuck_Purple", true, 1, 1},
                 {"objObserver", false, 1, 0}};
    for (auto& [victim, struck_before, story, hard] : cases) {
        CAPTURE(std::string(victim));
        HardMode mode;
        auto& it = static_cast<objEnemy&>(create(*find_type(victim), 100, 100));
        it.is_attacked = struck_before;
        it.sawn();
        CHECK(it.is_dead());
        CHECK(kill_counter_get() == story);
        CHECK(global.kill_counter_hc == hard);
    }
}

TEST_CASE("hard mode's menus lead on, and give way once it is beaten") {
    HardMode mode;
    create<obj_hardcore_controlsmenu>(0, 0);
    // Each key is down for one frame and up for the next, which makes two separate presses.
    for (int key : {int('S'), int(key_space)})
        for (bool down : {true, false}) {
            input::key(key, down);
            play();
        }
    play();
    CHECK(room.name == roomControls);

    create<obj_hardcore_mainmenu>(0, 0);
    play();
    CHECK(exists<obj_hardcore_mainmenu>());
    global.hardcorecomplete = true;
    play();
    CHECK_FALSE(exists<obj_hardcore_mainmenu>());
    CHECK(exists<obj_hardcore_mainmenu_axe>());
}

TEST_CASE("the old title menus stand back once hard mode is unlocked") {
    for (auto [menu, unlocked] : {std::pair{&info<obj_menu>, &info<obj_menu_unlocked>},
                                  {&info<obj_menu_loadgame>, &info<obj_menu_load_unlocked>}}) {
        // Built inside the loop because the first pair leaves hardcoreunlocked set, and the second
        // menu must begin locked.
        HardMode mode;
        create(*menu, 0, 0);
        play();
        CHECK(first(*menu));
        global.hardcoreunlocked = true;
        play();
        CHECK_FALSE(first(*menu));
        CHECK(first(*unlocked));
    }
}
