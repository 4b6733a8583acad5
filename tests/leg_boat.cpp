// From the beach onto the foot, and over the ice.
#include "framework/dialogue.h"
#include "menus/list_menu.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/clock.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "state/saves.h"

// Takes the player over the beach to the foot by keys alone, then tests the ride. Ferry enters
// roomLegBoat with a given kill count and orb, and board walks right, turns the pages of the talk
// and stops once objPlayer1_boatleg exists, noting pages and jumps on the way. It can be called
// again after a death or a continue.
class objAxe;
class objHUD;
class objiceblockbreak;
class objiceblockbreak_2;
class objPlayer1_boatleg;
class obj_pausewindow_2;

namespace {

struct Ferry : Playground {
    int lines = 0;
    bool jumped = false;
    int reads_with, strikes_at;

    explicit Ferry(double kills, bool orb = false, int reads_with = 'Z', int strikes_at = -1)
        : Playground({"playground", roomLegBoat}), reads_with(reads_with), strikes_at(strikes_at) {
        // The orb and the count are set before go_to, so that the room begins with them.
        global.orb1 = orb;
        global.kill_counter = kills;
        go_to(roomLegBoat);
        board();
    }
    void board() {
        for (int frame = 0; frame < 4000 && !exists<objPlayer1_boatleg>(); frame++) {
            if (auto* box = first<obj_textbox_system>()) lines = std::max(lines, box->text_index);
            drive_clock(frame * 1000.0 / 60);
            // For two frames in every 40 he turns left and strikes instead of walking on. With
            // strikes_at 5 these are frames 35 and 36, then 75 and 76; with -1 there are none.
            const bool strikes = strikes_at >= 0 && (frame + strikes_at) % 40 < 2 && !is_textbox();
            input::key(key_right, !strikes);
            input::key(key_left, strikes);
            input::key('X', strikes);
            // The page key and Enter are down for one frame in ten each, five frames apart, so
            // each time is a new press. Enter tries to pause in the middle of the talk.
            input::key(reads_with, is_textbox() && frame % 10 == 0);
            input::key(key_enter, is_textbox() && frame % 10 == 5);
            play();
            // Z may turn a page and also make him jump, so a jump heard in a single frame is
            // remembered.
            jumped |= playing(snd_jump);
        }
        input::release_all();
        REQUIRE(exists<objPlayer1_boatleg>());
    }
    objPlayer& rider() const { return *first<objPlayer>(); }
};

}

TEST_CASE("the foot talks to him, or the queen to the foot; then he rides it as the only player") {
    // 148 and 149 lie on either side of the border where the talk becomes shorter.
    for (auto [kills, lines] : {std::pair{0, 9}, {148, 9}, {149, 7}}) {
        CAPTURE(kills);
        Ferry ferry(kills);
        CHECK(ferry.lines == lines);
        CHECK(!ferry.jumped);
        CHECK(count<objPlayer>() == 1);
        CHECK(count<objHUD>() == 1);
        CHECK(ferry.rider().player_id == 1);
        CHECK(ferry.rider().y == 160);
        CHECK(global.kill_counter == kills);
    }
}

TEST_CASE("whoever strikes as he comes to the end of the sand is ferried, too") {
    // Building the Ferry is the whole test, since board requires a rider in the end. Steps of five
    // move the blow through its cycle of 40 frames.
    for (int strikes_at = 0; strikes_at < 40; strikes_at += 5) Ferry ferry(0, false, 'Z', strikes_at);
}

TEST_CASE("nobody may pause while the foot talks, or the ride would begin without him") {
    Ferry ferry(0, false, 'X');  // which turns pages, but ends no pause
    CHECK_FALSE(exists<obj_pausewindow_2>());
    CHECK(count<objPlayer>() == 1);
    // Once he rides, Enter does pause, so the check above does not pass merely because the key is
    // dead.
    tap(key_enter);
    CHECK(exists<obj_pausewindow_2>());
}

TEST_CASE("the foot has no axe and no dash, and leaps five tiles") {
    Ferry ferry(0);
    // Left, nothing, left again, two frames each: a double tap, which must not speed him up.
    for (bool down : {true, false, true}) {
        input::key(key_left, down);
        play(2);
    }
    CHECK(ferry.rider().hsp > -1);
    CHECK(!exists<objAxe>());
    input::release_all();
    play(20);
    input::key('Z', true);
    double highest = 160;
    for (int frame = 0; frame < 40; frame++) {
        play();
        highest = std::min(highest, ferry.rider().y);
    }
    // Five tiles of 16 pixels are 80, and this epsilon allows about 3 pixels more or less.
    CHECK(160 - highest == doctest::Approx(80).epsilon(0.04));
}

TEST_CASE("thin ice only breaks; thick ice stops the foot for eleven frames") {
    for (auto [kind, stalled] : {std::pair{&info<objiceblockbreak>, 0}, {&info<objiceblockbreak_2>, 11}}) {
        Ferry ferry(0);
        play(5);
        Ref<Instance> block = create(*kind, ferry.rider().x + 20, ferry.rider().y - 10);
        int frames = 0;
        for (int frame = 0; frame < 30; frame++) {
            play();
            frames += ferry.rider().move_speed == 0;
        }
        CHECK(!block);
        CHECK(frames == stalled);
        CHECK(ferry.rider().move_speed == 2.5);
    }
}

TEST_CASE("the head's orb stays his through a death on the foot, and through a continue") {
    Ferry ferry(0, true);
    auto die_and_board_again = [&] {
        global.orb1 = false;  // only the files can bring it back
        ferry.rider().destroy();
        ferry.board();
        CHECK(global.orb1);
        CHECK(ferry.rider().player_id == 1);
    };
    die_and_board_again();

    // The level entry is now without the orb, so it must come from the saved game. The second
    // death then shows that continuing has put the entry right as well.
    global.orb1 = false;
    write_level_entry();  // as left by some other run
    const SavedGame saved = saved_game();
    REQUIRE(saved.room == roomLegBoat);
    global.just_loaded = true;
    take_up(saved);
    go_to(saved.room);
    play(2);
    ferry.board();
    CHECK(global.orb1);
    die_and_board_again();
}
