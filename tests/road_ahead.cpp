/*
 * Sends the game to a room name that nothing defines and follows it over the card to the title.
 * The counter is saved as 7 and then zeroed in memory, so a 7 read back shows the save untouched.
 */
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/saves.h"

TEST_CASE("a way into a room that is not built shows a card, leads to the title and leaves the save alone") {
    Playground ground({"playground", roomMainMenu_clean, roomCheckPoint_1});
    Console console;
    global.kill_counter = 7;
    save_game(roomCheckPoint_1);
    global.kill_counter = 0;
    go_to("roomNeverBuilt");
    play(120);
    CHECK(room.name == "roomRoadAhead");
    play(200);
    CHECK(room.name == roomMainMenu_clean);
    CHECK(saved_game().room == roomCheckPoint_1);
    CHECK(saved_game().kill_counter == 7);
    stop_all_sounds();
}
