// The quiet rooms of the second world: its title card, the night walk, and the way from the theatre into the sea.
#include "menus/list_menu.h"
#include "music/sounds.h"
#include "player/player.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "state/saves.h"
#include "state/themes.h"

// These tests walk through the rooms by holding keys or just by waiting, and check where he comes
// out and after how many frames. go_to() only asks for a room and a later play() enters it, so
// requested_room() is checked first and room.name one frame later. The longest test also wipes the
// running game halfway and goes on from the save.
class objDesolateDemise;

namespace {

struct Shore : Playground {
    Shore() : Playground({"playground", roomLevel8_2, roomDDCinema, roomCheckPoint_2, roomLegBoat}) {}
};

int frames_to_leave() {
    int frames = 0;
    // The name is copied because room.name changes during the loop. If he never leaves, the result
    // is 1500.
    for (const std::string here(room.name); frames < 1500 && room.name == here; frames++) play();
    return frames;
}

}

TEST_CASE("count and orb come over the beach into the save, and back from it; only the sea is heard") {
    for (auto [kills, orb] : {std::pair{0, true}, {149, false}}) {
        Shore shore;
        const auto arrives = [&, kills = kills, orb = orb](std::string_view where) {
            CAPTURE(where);
            CAPTURE(kills);
            // The first departure is from the playground, because the go_to() before it is still
            // waiting. The 40 frames afterwards let the new room get going before it is checked.
            frames_to_leave();
            play(40);
            REQUIRE(room.name == where);
            CHECK(global.kill_counter == kills);
            CHECK(global.orb1 == orb);
            CHECK(playing(snd_seawaves));
            CHECK(!playing(snd_genocide));
            for (const Track& track : every_track) CHECK(!playing(track.theme));
        };
        kill_counter_set(kills);
        global.orb1 = orb;
        go_to(roomLevel8_2);
        input::key(key_right, true);
        for (std::string_view next : {roomLevel8_2, roomDDCinema, roomCheckPoint_2}) arrives(next);

        // Another day: only the saves know of it.
        global.reset_for_new_game();
        // Count and orb are wiped here, so what arrives() finds from now on can only have come
        // from the save.
        kill_counter_set(0);
        input::release_all();
        stop_all_sounds();
        go_to("playground");
        play();
        global.just_loaded = true;
        take_up(saved_game());
        go_to(saved_game().room);
        for (std::string_view next : {roomCheckPoint_2, roomLegBoat}) arrives(next);
    }
}

TEST_CASE("he cannot leap off either end of the beach") {
    Shore shore;
    go_to(roomLevel8_2);
    play(30);
    for (int frame = 0; frame < 2000 && requested_room().empty(); frame++) {
        REQUIRE(exists<objPlayer>());
        REQUIRE(first<objPlayer>()->y < 200);
        input::key(key_left, frame < 300);
        input::key(key_right, frame >= 300);
        // Z is let go for 4 frames in every 24, so that each hold is a new press and a new jump.
        input::key('Z', frame % 24 < 20);
        play();
    }
    CHECK(requested_room() == roomDDCinema);
}

TEST_CASE("the night walk takes three seconds, and ends at the mouth") {
    Shore shore;
    go_to(roomDDWalk);
    play();
    CHECK(frames_to_leave() == 180);
    CHECK(room.name == roomTransfer_DDTEST);
}

TEST_CASE("the desert's title card has jam on it at exactly 79 kills, and leads into the first level") {
    for (auto [kills, frame] : {std::pair{78, 0}, {79, 1}, {80, 0}}) {
        Shore shore;
        kill_counter_set(kills);
        const Instance& card = create(info<objDesolateDemise>, 176, 112);
        play(10);
        CHECK(card.frame == frame);
        play(239);
        CHECK(requested_room().empty());
        // 10 + 239 = 249 frames ask for nothing, the 250th asks for the level, and the next one
        // enters it.
        play();
        CHECK(requested_room() == roomLevel_2_FIXED);
        play();
        CHECK(room.name == roomLevel_2_FIXED);
    }
}
