// From the boat to the last picture of the neutral ending.
#include "framework/dialogue.h"
#include "runtime/clock.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_names.h"

class CloseView;
class objboat_police;
class objobsdemon;
class objPanel_Neutral_Ending;
class objTom_ending_escort;
class objMouth_origin;
class objNewspaper;
class objoff2_island;
class objVuntWalk_dummy;
class objwarlock;

namespace {

struct Outing : Playground {
    explicit Outing(std::string_view from) : Playground({from, roomgamerestartend}) {}
};

// The boat sways and the lines are typed by the clock.
void pass(int frames) {
    // Goes on from the present time, so the clock does not jump back between calls.
    for (int i = 0; i < frames; i++) {
        drive_clock(milliseconds() + 1000.0 / 60);
        play();
    }
}

// Z goes down once in so many frames.
int read_on(int pace, const std::function<bool()>& done) {
    int frames = 0;
    for (; !done() && frames < 20000; frames++) {
        input::key('Z', frames % pace == 0);
        pass(1);
    }
    return frames;
}

// True as soon as another room is asked for, while the old one still stands. So a test can stop
// here and read the goal from requested_room().
bool is_leaving() { return !requested_room().empty(); }

}

TEST_CASE("each room of the outing leads on, for hasty readers and slow ones") {
    // Each goal is the next start, so the links form one chain. Every link is tried in an outing
    // of its own, and a break in one does not hide the others.
    const std::pair<std::string_view, std::string_view> links[] = {{roomGenoVuntEndTalk2, roomNewsPaper},
                                                                   {roomNewsPaper, roomPrison_conclusion2},
                                                                   {roomPrison_conclusion2, roomPrison_conclusion3},
                                                                   {roomPrison_conclusion3, roomPrison_cleanend},
                                                                   {roomPrison_cleanend, roomPrison_boatride},
                                                                   {roomPrison_boatride, roomPrison_boatride_2},
                                                                   {roomPrison_boatride_2, roomPrison_boatride_3},
                                                                   {roomPrison_boatride_3, roomPrison_boatride_4},
                                                                   {roomPrison_boatride_4, roomMAINCREDITS},
                                                                   {roomMAINCREDITS, roomCredits_conclusion},
                                                                   {roomCredits_conclusion, roomCOMPLETEGAME}};
    for (auto [from, to] : links)
        for (int pace : {2, 90}) {
            INFO(from, " at ", pace);
            Outing outing(from);
            read_on(pace, is_leaving);
            CHECK(requested_room() == to);
        }
}

TEST_CASE("the walk out of the station and the talk at the gate lead to the boat") {
    for (auto [actor, to] : {std::pair<const Type*, std::string_view>{&info<objVuntWalk_dummy>, roomPrison_cleanend},
                             {&info<objTom_ending_escort>, roomPrison_boatride}}) {
        Outing outing("playground");
        // Alone in the playground, so that it is this actor and nothing else that asks for the
        // next room.
        create(*actor, 0, 0);
        read_on(2, is_leaving);
        CHECK(requested_room() == to);
    }
}

TEST_CASE("what the police talk about is seen from close by, and nothing of it stays when the talk is over") {
    for (auto room : {roomGenoVuntEndTalk2, roomPrison_conclusion2, roomPrison_cleanend}) {
        CAPTURE(room);
        Outing outing(room);
        const Instance& view = *first(info<CloseView>);
        CHECK_FALSE(view.visible);
        // Also stops when the room is about to be left, so that a view that never shows fails the
        // check below at once.
        read_on(40, [&] { return view.visible || is_leaving(); });
        CHECK(view.visible);
        read_on(40, [] { return !is_textbox() || is_leaving(); });
        // Here the talk ended with the room itself, and there is no later moment in which the view
        // could have stayed.
        if (is_leaving()) continue;
        pass(10);
        CHECK_FALSE(view.visible);
    }
}

TEST_CASE("the newspaper cannot be skipped at once, and has another front page for a single victim") {
    Outing outing(roomNewsPaper);
    for (auto [kills, page] : {std::pair{1, 1}, {2, 0}, {427, 0}}) {
        // The page follows the count from frame to frame, so one outing serves for all three: only
        // exactly 1 gives the other page.
        global.kill_counter = kills;
        pass(1);
        CHECK(first(info<objNewspaper>)->frame == page);
    }
    global.kill_counter = 0;
    // Z is pressed every other frame from the start, so these frames are how long the page holds
    // out against a hasty reader.
    const int frames = read_on(2, is_leaving);
    CHECK(frames > 140);
    CHECK(frames < 155);
}

TEST_CASE("the boat waits in the picture for as long as the talk lasts") {
    Outing outing(roomPrison_boatride);
    // No key is pressed for 2000 frames, over half a minute, so the talk stands still and the boat
    // must too.
    pass(2000);
    CHECK(first(info<objboat_police>)->x < 200);
    CHECK(!is_leaving());
}

TEST_CASE("the officer who cries at the sky has turned to it, also if the talk was skipped") {
    Outing outing(roomPrison_boatride_3);
    auto cries = [] { return exists<objMouth_origin>() && is_textbox_active(); };
    for (int frame = 0; frame < 2000 && !cries(); frame++) {
        // Z and X take turns, which hurries through the talk as fast as it will go.
        input::key('Z', frame % 2 == 0);
        input::key('X', frame % 2 == 1);
        pass(1);
    }
    // The loop also ends when its frames run out, so this tells the two apart.
    CHECK(cries());
    // Turned means mirrored: his picture is stretched by -1 from side to side.
    CHECK(first(info<objoff2_island>)->stretch.x == -1);
}

TEST_CASE("the warlocks and their demon have 500 frames before the credits") {
    Outing outing(roomPrison_boatride_4);
    read_on(2, exists<objobsdemon>);
    CHECK(count<objwarlock>() == 8);
    // Counted from the frame in which the demon appeared, with Z pressed all the while, so haste
    // does not shorten it.
    CHECK(read_on(2, is_leaving) == 500);
}

TEST_CASE("the last picture shows the outcome, and Enter leads on by it") {
    // In the third run two flags are set: postgenocide chooses the picture, 2 and not 1, while the
    // way on is that of neutral. Without neutral, the last run asks for no room at all.
    const struct {
        bool pacifist, neutral, postgenocide;
        int frame;
        std::string_view next;
    } runs[] = {{true, false, false, 0, roomPACCREDIT1_temp},
                {false, true, false, 1, roomgamerestartend},
                {false, true, true, 2, roomgamerestartend},
                {false, false, true, 2, {}}};
    for (const auto& run : runs) {
        Outing outing(roomCOMPLETEGAME);
        global.pacifist = global.orb1 = global.orb2 = run.pacifist;
        global.neutral = run.neutral;
        global.postgenocide = run.postgenocide;
        // Down before the first frame is played, so picture and next room must both be settled
        // within that one frame.
        input::key(key_enter, true);
        play();
        CHECK(first(info<objPanel_Neutral_Ending>)->frame == run.frame);
        CHECK(requested_room() == run.next);
    }
}
