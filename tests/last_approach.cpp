// The last three memories, and the door behind them.
#include "enemies/enemy.h"
#include "framework/dialogue.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "visit.h"

// Checks that the last memories leave the kill count as it was, and that the warning before the
// last door is given once. The first test carries the player along the top of three stages and
// strikes whoever is there; the second enters roomShadowLevel_4 twice, first fresh and then with
// flags set as after a death.
class objGameSaved;
class objVuntri_water;

// Jellies, mites and poofaloofs count however they die, so none of them may.
TEST_CASE("nothing that happens to the residents of the last memories changes the count") {
    for (std::string_view stage : {roomChromeStage_4, roomChromeStage_5, roomChromeStage_6})
        for (double kills : {0, 1}) {  // bats wake only for the second
            CAPTURE(stage);
            CAPTURE(kills);
            Visit visit(stage);
            kill_counter_set(kills);
            play(3);
            objPlayer1& player = *first<objPlayer1>();
            int struck = 0;
            for (double x = 40; x < room.width; x += 2) {
                player.x = x;  // along the top, so that everybody wakes in turn
                player.y = 30;
                player.hsp = player.vsp = 0;
                player.invincible = 10;
                player.can_damage = false;
                if (whole(x) % 40 == 0)
                    for (objEnemy& it : all<objEnemy>()) {
                        if (!it.is_mono() && !it.is<objVuntri_water>()) continue;
                        CHECK(std::string_view(it.sprite->name).ends_with("_mono"));
                        it.is_attacked = true;
                        it.take_damage = 1000;
                        // Blows fall on every twentieth step. The direction is 30 at x 40 and 150
                        // at x 80, so they are thrown to both sides in turn.
                        it.add_speed(6, whole(x) % 80 ? 30 : 150);
                        struck++;
                    }
                play();
                REQUIRE(exists<objPlayer1>());
            }
            // One enemy may be struck many times; the sum shows that the stage was not empty.
            CHECK(struck > 50);
            CHECK(kill_counter_get() == kills);
        }
}

TEST_CASE("before the last door he is warned, but not again after a death behind it") {
    Visit visit(roomShadowLevel_4);
    play(110);
    CHECK(is_textbox_active());
    CHECK(!exists<objPlayer1>());

    global.finalfateobject = global.cantpause = global.textbox_input_disabled = true;
    go_to(roomShadowLevel_4);
    play(5);
    CHECK(exists<objPlayer1>());
    CHECK(!exists<objGameSaved>());
    // Both flags were set just before go_to, so the room has to clear them within these five
    // frames.
    CHECK(!global.cantpause);
    CHECK(!global.textbox_input_disabled);
    play(110);
    CHECK(!is_textbox_active());
}
