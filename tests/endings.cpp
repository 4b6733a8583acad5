// From the credits to the last picture, and what a later start makes of it.
#include "runtime/files.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "story/endings/credit_cards.h"
#include "story/endings/credits.h"
#include "story/endings/ending_files.h"

// Starts the game in one of the rooms after the verdict, plays on with or without keys, and looks
// at which room is asked for, whether the game has ended and which ini files exist. Those files
// are the memory that one start leaves to the next, so they are the state the later tests write
// first and check afterwards. Ending wraps the playground and deletes them when a pass is over.
class objMoonCredit;
class objcreditsfade_2;

namespace {

struct Ending : Playground {
    explicit Ending(std::string_view from) : Playground({from, roomgamerestartend}) {}
    // The files lie on disk and outlive the playground. Left there, they would turn up in the next
    // pass and make its file checks meaningless.
    ~Ending() {
        for (const char* file :
             {"welcometohell.ini", "welcometothegrave.ini", "postsuicide.ini", "keycostume3.ini", "failedpacifist.ini"})
            delete_file(file);
    }
};

// With Z hammered all the while, as after a long talk.
int frames_until_it_asks_for_a_room() {
    int frames = 0;
    for (; requested_room().empty() && frames < 4000; frames++) {
        input::key('Z', frames % 2 == 0);
        play();
    }
    return frames;
}

}

TEST_CASE("each room after the verdict takes its time and leads on, however the keys are hammered") {
    const struct {
        std::string_view room, next;
        int frames;
    } links[] = {{room184, room185, 2000},
                 {room185, room186, 230},
                 {room186, roomGenoVuntEnd2, 200},
                 {roomGenoVuntEnd2, roomGenoVuntEnd, 1 + 107},
                 {roomGenoVuntEnd_wait, roomgamerestartend, 3100},
                 {room184su, room184suwait, 2000},
                 {room184suwait, room189, 230}};
    for (const auto& link : links) {
        INFO(link.room);
        Ending ending(link.room);
        // The count must be exact: a key press that skipped ahead would make it smaller.
        CHECK(frames_until_it_asks_for_a_room() == link.frames);
        CHECK(requested_room() == link.next);
    }
}

TEST_CASE("the credits show nothing at first, and then their six cards in order") {
    Ending ending(room184);
    const Instance& cards = *first<objCreditsNeutral>();
    // The cards show from frame 200 on and last 300 frames each: 299 with the same sprite, then
    // one more to change. Six of them end at 200 + 6 * 300 = 2000, the very frame in which room184
    // leads on.
    play(199);
    CHECK(!cards.visible);
    play();
    for (const Sprite* card :
         {&sprCreditsNeutral, &sprStoryPanels, &sprMusic, &sprArtAssist, &sprMainProgrammingAssist, &sprDebug}) {
        CHECK((cards.visible && cards.sprite == card));
        play(299);
        CHECK(cards.sprite == card);
        play();
    }
}

TEST_CASE("a credits fade has covered the view before it changes the room") {
    Ending ending("playground");
    const Instance& fade = create(info<objcreditsfade_2>, 0, 0);
    // Clear up to frame 649, fully covered by 750, and the room is asked for at 850, so 100
    // covered frames lie in between.
    play(649);
    CHECK(fade.opacity == 0);
    play(101);
    CHECK(fade.opacity == 1);
    CHECK(frames_until_it_asks_for_a_room() == 100);
    CHECK(requested_room() == room184su);
}

TEST_CASE("the d-pad closes the suicide panel, but not the genocide panel") {
    for (std::string_view panel : {roomGenoVuntEnd2, room189}) {
        Ending ending(panel);
        input::pad(0, true);
        input::pad_button(0, pad_left, true);
        // 120 frames are fewer than the 200 after which roomGenoVuntEnd2 leads on by itself, so
        // that room must still be the current one below.
        for (int frame = 0; frame < 120 && !game::ended(); frame++) play();
        CHECK(game::ended() == (panel == room189));
        CHECK(file_exists("postsuicide.ini") == (panel == room189));
        if (!game::ended()) CHECK(room.name == panel);
        input::pad(0, false);
    }
}

TEST_CASE("the moon joins the end card after 1320 frames") {
    Ending ending(roomGenoVuntEnd_wait);
    play(1319);
    CHECK(!exists<objMoonCredit>());
    play();
    CHECK(exists<objMoonCredit>());
}

TEST_CASE("YES forgets the run and all bad endings but not the costume; NO only closes the game") {
    for (std::string_view question : {roomGenoEmpty, roomCredits_Grave, roomCredits_Space})
        for (bool yes : {false, true}) {
            INFO(question, " yes: ", yes);
            Ending ending(question);
            remember_genocide();
            remember_suicide();
            unlock_third_costume();
            IniFile("failedpacifist.ini").set("savefailedpacifist", "currentfailedpacifist", 1.0);
            IniFile("save.ini").set("SaveData", "kill_counter", 428.0);
            // Gives the question time to appear and to listen before a key is pressed.
            play(90);
            // YES is chosen at the start, so Z alone confirms it; one press of down moves to NO.
            if (!yes) tap(key_down);
            tap('Z');
            play();
            // The two answers are opposites: YES deletes the four files and the game runs on, NO
            // ends the game and leaves them alone.
            CHECK(game::ended() == !yes);
            for (const char* file : {"welcometohell.ini", "welcometothegrave.ini", "failedpacifist.ini", "save.ini"})
                CHECK(file_exists(file) == !yes);
            CHECK(file_exists("keycostume3.ini"));
        }
}

TEST_CASE("keys that are still going from the splash erase nothing; the question comes when they rest") {
    const struct {
        std::string_view room;
        int down, up;  // frames
        int key = 'Z';
    } hands[] = {{roomGenoEmpty, 1, 1},
                 {roomGenoEmpty, 6, 54},
                 {roomGenoEmpty, 300, 1},
                 {roomCredits_Grave, 4, 12},
                 {roomCredits_Grave, 300, 1},
                 {roomCredits_Grave, 300, 1, key_shift},
                 {roomCredits_Grave, 300, 1, key_space}};
    for (const auto& hand : hands) {
        INFO(hand.room, " key: ", hand.key, " down: ", hand.down, " up: ", hand.up);
        Ending ending(hand.room);
        remember_genocide();
        // Repeats the press for at least 600 frames: 6 down and 54 up make ten presses, 300 down
        // and 1 up make two rounds, or 602 frames.
        for (int frame = 0; frame < 600; frame += hand.down + hand.up) {
            input::key(hand.key, true);
            play(hand.down);
            input::key(hand.key, false);
            play(hand.up);
        }
        // After the keys have rested the file must still be there, and then a single tap of the
        // same key erases it. This shows that the earlier presses were ignored and not merely
        // late.
        play(90);
        REQUIRE(file_exists("welcometohell.ini"));
        tap(hand.key);
        CHECK_FALSE(file_exists("welcometohell.ini"));
    }
}
