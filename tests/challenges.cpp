// The sign on the title, the table in the dusk, and the first challenge from its warning to the laughter after it.
#include <fstream>

#include "framework/dialogue.h"
#include "menus/pointer.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "player/powers.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "runtime/sound.h"
#include "runtime/window.h"
#include "stage.h"
#include "state/achievements.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "state/saves.h"
#include "visit.h"

// Drives the challenge table, the sign on the title and the first challenge with pointer, key and
// pad input, counting frames where the timing matters. A Guest starts with an empty save folder,
// may put a file into it, and only then has the room opened; without that file the table begins
// with its talk. In the challenge the hero is mostly set down at the spot in question instead of
// being steered there, and the last case plays it through with recorded keys.
class objChallengeLevels;
class objChLvl2;
class objChLvlLocked_shake;
class objCrushingBrain_kaizo;
class objRunningSushi_kaizo;
class objSkullRide_idletorunner_1;
class objTalkingbutterfly_blankbubbleChLvl1;
class obj_dead_balloon;
class obj_return;
class objoptionsbg;
class crushdeathtimer;
class Fork;
class HangingFork;
class objCrossbar;
class objObserver_large;
class objLithium_kaizo;
class objdemonboss_hover;
class lithiumkaizotrigger;

namespace {

// That this file exists is enough for the talk to be skipped, whatever it contains; the count
// inside only decides global.kaizomainmenu.
constexpr const char* seen_before = "kaizomenuintro.ini";
// At nowhere the pointer touches neither picture, which is what lets obj_return exist.
constexpr Point first_picture{80, 88}, second_picture{80, 160}, nowhere{176, 40};

// One evening at the table, with an empty save folder.
class Guest : Saves, public Visit {
public:
    // Saves has to stay the first base: the folder must be ready when prepared() writes into it,
    // and that happens while the argument for Visit is worked out, before the room opens.
    explicit Guest(std::string_view name, const char* file = nullptr) : Visit(prepared(name, file)) {
        go_on(3);  // the pointer comes from where it was
    }
    // The first challenge changes the caption to "kaizo", and the window outlives the guest, so
    // the title is put back for the next case.
    ~Guest() { window.caption = title_of_the_game; }
    // The result is the number of frames waited, which the cases compare with exact lengths.
    int until_in(std::string_view name) {
        return until([=] { return room.name == name; });
    }
    // Takes six frames in all, three with the key down and three with it up, so a room may already
    // have changed when it returns.
    void tap() {
        for (bool down : {true, false}) {
            input::key('Z', down);
            go_on(3);
        }
    }
    // The pointer moves before the button goes down, so the press already counts at the new place.
    void click(Point at) {
        input::mouse_moved(at);
        for (bool down : {true, false}) {
            input::mouse_button(mouse_left, down);
            go_on();
        }
    }

private:
    // A null file leaves the folder empty and the talk to come, while an empty string still
    // creates the file and skips it.
    std::string_view prepared(std::string_view name, const char* file) const {
        if (file) put(seen_before, file);
        input::mouse_moved(nowhere);
        return name;
    }
};

}

TEST_CASE("on the first visit the pictures wait for the end of the talk, and the lock comes off but once") {
    Guest guest(roomChallengeLevels);
    // The talk is still going on, so this click on a picture must open nothing.
    guest.click(first_picture);
    guest.go_on(3);
    CHECK(room.name == roomChallengeLevels);
    input::mouse_moved(nowhere);
    CHECK_FALSE(exists<obj_return>());

    // The moment the lock begins to shake is the last one before the change: the second picture is
    // still hidden and nothing has been written. From here to the way back it takes exactly 100
    // frames.
    guest.until([] { return exists<objChLvlLocked_shake>(); });
    CHECK_FALSE(first(info<objChLvl2>)->visible);
    CHECK_FALSE(file_exists(seen_before));
    CHECK(guest.until([] { return exists<obj_return>(); }) == 100);
    CHECK(first(info<objChLvl2>)->visible);
    // The 9 is what a missing entry would give, so 0 proves that the count was really written.
    CHECK(IniFile(seen_before).number("KaizoMenuGame", "KaizoCount", 9) == 0);

    // The second entry finds the file, so the way back is there after two frames and no text
    // appears in the 120 that follow.
    restart_room();
    guest.go_on(2);
    CHECK(exists<obj_return>());
    guest.go_on(120);
    CHECK_FALSE(is_textbox());
    guest.click(second_picture);
    guest.go_on(2);
    CHECK(room.name == challengeroom2wait);
    guest.go_on(60);
    CHECK(room.name == roomkaizo_dungeon_intro);
}

TEST_CASE("whoever taps or clicks himself through the welcome is still at the table afterwards") {
    for (bool clicks : {false, true}) {
        CAPTURE(clicks);
        Guest guest(roomChallengeLevels);
        for (int frame = 0; frame < 1500; frame++) {
            // Five frames down and five up make 150 presses in 1500 frames. The room is checked
            // after each frame, as one press that slips through to a picture or to the way back
            // would be enough to lose him.
            const bool down = frame % 10 < 5;
            clicks ? input::mouse_button(mouse_left, down) : input::key('Z', down);
            guest.go_on();
            REQUIRE(room.name == roomChallengeLevels);
        }
        CHECK(file_exists(seen_before));
        input::release_all();
        guest.go_on(60);
        CHECK(exists<obj_return>());
        guest.tap();
        // The tap itself lasts six frames, so at most one more may be needed for the change of
        // room.
        CHECK(guest.until_in(roomMainMenu_clean) <= 1);
    }
}

TEST_CASE("the key that hides the pointer over a picture gives the way back, but does not take it") {
    Guest guest(roomChallengeLevels, "[KaizoMenuGame]");
    input::mouse_moved(first_picture);
    guest.go_on(3);
    REQUIRE_FALSE(exists<obj_return>());
    // While the picture is pointed at there is no way back. This press makes it appear, and must
    // not be taken by it as well.
    guest.tap();
    guest.go_on(60);
    CHECK(room.name == roomChallengeLevels);
    CHECK(exists<obj_return>());
}

TEST_CASE("whatever stands in its file, a later visit goes straight to the table") {
    for (const char* file :
         {"", "[KaizoMenuGame]\nKaizoCount=1\n", "[KaizoMenuGame]\nKaizoCount=many\n", "\xff[[=\n"}) {
        CAPTURE(file);
        Guest guest(roomChallengeLevels, file);
        CHECK(exists<obj_return>());
        // Of the four files only the second contains "=1", so only there is the flag expected; the
        // empty one, the word and the broken bytes count as no number but still skip the talk.
        CHECK(global.kaizomainmenu == (std::string_view(file).find("=1") != std::string_view::npos));
    }
}

TEST_CASE("whoever points at a picture hears one butterfly, and his pad opens it instead of leading back") {
    Guest guest(roomChallengeLevels, "[KaizoMenuGame]");
    loop(snd_seawaves);
    input::pad(0, true);
    input::mouse_moved(first_picture);
    guest.go_on(2);
    CHECK(count<objTalkingbutterfly_blankbubbleChLvl1>() == 1);
    CHECK_FALSE(exists<obj_return>());
    input::mouse_moved(second_picture);  // from one to the other: neither may wake the way back
    guest.go_on(2);
    input::mouse_moved(first_picture);
    guest.go_on(2);
    CHECK_FALSE(exists<obj_return>());
    input::mouse_moved(nowhere);
    guest.go_on(2);
    CHECK(exists<obj_return>());

    input::mouse_moved(first_picture);
    guest.go_on(2);
    for (bool down : {true, false}) {
        input::pad_button(0, pad_bottom, down);
        guest.go_on();
    }
    guest.until_in(challengeroom1wait);
    CHECK_FALSE(playing(snd_seawaves));
    // Counted from the arrival in the waiting room, which passes by itself after 50 frames.
    CHECK(guest.until_in(roomkaizo_1) == 50);
}

TEST_CASE("the sign on the title leads there, but not in a build without it") {
    for (bool storeless : {false, true}) {
        CAPTURE(storeless);
        Guest guest(roomMainMenu_clean);
        if (storeless) {
            global.storeless = true;
            // The flag matters when a sign is made, so a new one is created after it has been set,
            // and it must not stay awake. There is nothing to click then, hence the jump to the
            // next round.
            CHECK_FALSE(create(info<objChallengeLevels>, 176, 100).is_awake());
            continue;
        }
        guest.click(first(info<objChallengeLevels>)->place());
        CHECK(guest.until_in(roomChallengeLevels) <= 16);
    }
    for (Point part : {Point{-28, 24}, Point{18, 26}}) {  // the hand beside it, and the end of its caption
        CAPTURE(part.x);
        Guest guest(roomMainMenu_clean);
        guest.click(first(info<objChallengeLevels>)->place() + part);
        CHECK(guest.until_in(roomChallengeLevels) <= 16);
    }
}

TEST_CASE("the press that leads back to the title does not open its sign again") {
    // One point serves both rooms: on the title it lies on the sign, and at the table on neither
    // picture, so a press there leads back.
    constexpr Point sign{208, 190};
    Guest guest(roomChallengeLevels, "[KaizoMenuGame]");
    input::pad(0, true);
    input::mouse_moved(sign);
    guest.go_on(2);
    input::pad_button(0, pad_bottom, true);
    // The button stays down across the change of room, so the title opens with it still held.
    // Neither that nor letting go may count as a press on the sign; only the new press further
    // down does.
    guest.go_on(4);
    REQUIRE(room.name == roomMainMenu_clean);
    input::pad_button(0, pad_bottom, false);
    guest.go_on(30);
    REQUIRE(room.name == roomMainMenu_clean);

    for (bool down : {true, false}) {
        input::pad_button(0, pad_bottom, down);
        guest.go_on();
    }
    guest.until_in(roomChallengeLevels);
}

TEST_CASE("he is warned once, and then begins at once, however often he falls or meets a fork") {
    Guest guest(roomkaizo_1);
    CHECK_FALSE(exists<objPlayer1>());
    guest.until([] { return exists<objPlayer1>(); });
    CHECK(first<objPlayer1>()->place() == Point{16, 400});

    objPlayer1& he = *first<objPlayer1>();
    // Without collisions no floor can hold him at the heights that he is given next. At 450 he
    // still lives after a frame, at 501 he is gone.
    he.collide = false;
    he.y = 450;  // other rooms would have lost him long ago
    guest.go_on();
    CHECK(exists<objPlayer1>());
    he.y = 501;
    guest.go_on();
    CHECK_FALSE(exists<objPlayer1>());
    // The way back to life is short and without text, unlike the first entry, which held him up
    // with the warning.
    CHECK(guest.until([] { return exists<objPlayer1>(); }) < 110);
    CHECK_FALSE(is_textbox());

    for (const Type* fork : {&info<Fork>, &info<HangingFork>}) {
        CAPTURE(fork->name);
        // Each death ends the instance, so he is looked up anew here; the reference above belongs
        // to a life that is over.
        first<objPlayer1>()->x = first(*fork)->x;
        first<objPlayer1>()->y = first(*fork)->y;
        guest.go_on(10);
        CHECK_FALSE(exists<objPlayer1>());
        guest.until([] { return exists<objPlayer1>(); });
    }
}

TEST_CASE("needles end his flight, and the ride leaves without him") {
    Guest guest(roomkaizo_1);
    guest.until([] { return exists<objPlayer1>(); });
    objPlayer1& he = *first<objPlayer1>();
    // Setting the flag is enough to give him the balloon: one frame later he falls with the
    // parachute's gravity.
    global.para = true;
    guest.go_on();
    CHECK(he.grav == parachute_gravity);
    // At this spot he touches the needles, which must take the balloon and give him back his usual
    // gravity.
    he.x = 920;
    he.y = 340;
    guest.go_on(2);
    CHECK_FALSE(bool(global.para));
    CHECK(he.grav == usual_gravity);
    CHECK(exists<obj_dead_balloon>());
    CHECK(count<lithiumkaizotrigger>() == 0);

    he.x = 2600;
    he.y = 90;
    guest.go_on(2);
    REQUIRE(exists<objRunningSushi_kaizo>());
    const double seen = first(info<objRunningSushi_kaizo>)->x;
    guest.go_on(10);
    // Ten frames at 10 pixels each make the 100, whether or not he is aboard.
    CHECK(first(info<objRunningSushi_kaizo>)->x == seen + 100);
}

TEST_CASE("the ride takes him up, even dying, and leads round to the beginning") {
    for (bool in_a_store : {false, true}) {
        CAPTURE(in_a_store);
        Guest guest(roomkaizo_1);
        guest.until([] { return exists<objPlayer1>(); });
        global.store_active = in_a_store;
        const Point ride = first(info<objSkullRide_idletorunner_1>)->place();
        objPlayer1& he = *first<objPlayer1>();
        // A death timer that is already running must not keep the ride from taking him.
        create<crushdeathtimer>(0, 0);  // the second player's, perhaps
        he.x = ride.x;
        he.y = ride.y + 8;
        CHECK(guest.until_in(Room127) == 272);  // a frame for the touch, one for the change
        // The achievement is given only while a store is active, but the ride and its length are
        // the same either way.
        CHECK(has_achievement("CHALLENGEMODE_ONE") == in_a_store);
        CHECK(guest.until_in(roomkaizo_1) == 135);
        CHECK(window.caption == "kaizo");
        guest.go_on(2);
        CHECK(exists<objPlayer1>());
    }
}

TEST_CASE("after the first challenge the story goes on with the kills that it had, also with none") {
    for (double in_the_story : {0.0, 3.0}) {
        CAPTURE(in_the_story);
        Guest guest(roomkaizo_1);
        kill_counter_set(in_the_story);
        // Saved before the kill in the challenge, so the file holds the story's count. With 3 in
        // the story, the challenge comes to 4 and loading must bring back 3.
        save_game(roomLevel3_1_fixed);
        guest.until([] { return exists<objPlayer1>(); });
        kill_counter_increment();
        objPlayer1& he = *first<objPlayer1>();
        he.x = first(info<objSkullRide_idletorunner_1>)->x;
        he.y = first(info<objSkullRide_idletorunner_1>)->y + 8;
        guest.until_in(Room127);
        guest.until_in(roomkaizo_1);  // a way into a room, which notes what he has done so far
        CHECK(kill_counter_get() == in_the_story + 1);

        go_to(roomMainMenu_clean);
        guest.go_on(5);
        // With one frame left on this alarm the covers lead on to the saved room almost at once,
        // with no need to work the menu.
        for (Instance& cover : all(info<objoptionsbg>)) cover.alarm[6] = 1;
        guest.until_in(roomLevel3_1_fixed);
        CHECK(kill_counter_get() == in_the_story);
        // A death starts him again from what was noted, and that must not be the challenge's count
        // either.
        first<objPlayer1>()->destroy();
        guest.go_on(120);
        CHECK(kill_counter_get() == in_the_story);
    }
}

// From up there he could walk past the last courses, out of the picture, to where nothing ends.
TEST_CASE("nobody is carried up and out over the cellar") {
    Guest guest(roomkaizo_1);
    guest.until([] { return exists<objPlayer1>(); });
    objPlayer1& he = *first<objPlayer1>();
    he.x = 2768;
    he.y = 384;
    // Measured from the top of the room at his own x, so it is the one hanging over him that is
    // found.
    Instance& brain = *nearest(info<objCrushingBrain_kaizo>, {he.x, 0});
    guest.until([&] { return brain.y > 100; });
    // He has lured it down by standing below; now he steps 62 pixels aside so that it comes past
    // him instead of onto him.
    he.x = 2830;
    guest.until([&] { return brain.y > 350; });
    guest.go_on(20);
    // Set down at its own height, he is carried up with it. Rising from more than 350 to less than
    // 300 shows that the lift works before its end is tested.
    he.x = 2768;
    he.y = brain.y;
    guest.go_on(60);
    REQUIRE(he.y < 300);
    guest.until([] { return !exists<objPlayer1>(); }, 300);  // the forks
    // The forks have to get him while it is still inside the room, for above y = 0 he could walk
    // off over the top.
    CHECK(brain.y > 0);
}

TEST_CASE("below the roofs the giant gets whoever stays, but reaches neither the ladder nor the roofs") {
    struct Place {
        const char* name;
        Point at;
        bool is_safe;
    };
    for (auto [name, at, is_safe] :
         {Place{"the street", {2300, 250}, false}, Place{"its far end", {2660, 250}, false},
          Place{"the foot of the ladder", {1976, 240}, true}, Place{"the roof over him", {2068, 96}, true}}) {
        CAPTURE(name);
        Guest guest(roomkaizo_1);
        guest.until([] { return exists<objPlayer1>(); });
        destroy_all<objCrossbar>();
        objPlayer1& he = *first<objPlayer1>();
        he.x = 1896;  // on the first roof, where he is heard
        he.y = 80;
        guest.go_on(2);
        REQUIRE(exists<objObserver_large>());
        he.x = at.x;
        he.y = at.y;
        guest.go_on(1500);  // there and back
        // Being alive is not enough, as he may have died and begun again at x = 16 within the 1500
        // frames. Only somebody beyond 1900 has stayed where he was put.
        CHECK((exists<objPlayer1>() && first<objPlayer1>()->x > 1900) == is_safe);
    }
}

TEST_CASE("the saw ends the devil in the cake before he can hurt, and without one he stays between its layers") {
    for (bool has_saw : {true, false}) {
        CAPTURE(has_saw);
        Guest guest(roomkaizo_1);
        guest.until([] { return exists<objPlayer1>(); });
        destroy_all<objLithium_kaizo>();
        objPlayer1& he = *first<objPlayer1>();
        he.x = 3900;
        he.y = 232;
        if (has_saw) take_chainsaw(he);
        guest.go_on(5);  // he has been seen
        he.x = first(info<objdemonboss_hover>)->x;
        he.y = first(info<objdemonboss_hover>)->y + 20;  // where claws and saw meet in the same frame
        guest.go_on(100);
        // With the saw the devil is gone and no health is lost; without it the devil is still
        // there and health is missing.
        CHECK(exists<objdemonboss_hover>() != has_saw);
        CHECK((he.hp == he.max_hp) == has_saw);
        if (has_saw) continue;
        for (Point elsewhere : {Point{4400, 120}, {3680, 340}}) {  // the layer above, and that below
            // The large store of health lets him outlast 600 frames near the claws, and without
            // gravity he hangs where he is put. At 120 and 340 he is outside the span from 160 to
            // 240 on both sides, so a devil that followed him would leave it.
            he.hp = 1000;
            he.x = elsewhere.x;
            he.y = elsewhere.y;
            he.grav = 0;
            guest.go_on(600);
            const double height = first(info<objdemonboss_hover>)->y;
            CHECK(height > 160);
            CHECK(height < 240);
        }
    }
}

TEST_CASE("no chance decides the first challenge: the same keys always finish it") {
    // The keys are a fixed list and cannot react to anything, so they only get as far as Room127
    // if everything in the way moves as it did when they were written down.
    CHECK(stage("roomkaizo_1 --set kaizo1intro=1 " + way_through(roomkaizo_1) + " --seed 7 --until Room127").code == 0);
}
