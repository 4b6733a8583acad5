// Scenes that nobody plays must still come to their end.
#include "story/unplayed.h"

#include "effects/camera.h"
#include "framework/dialogue.h"
#include "player/death.h"
#include "player/player1.h"
#include "runtime/clock.h"
#include "scenes/actors.h"
#include "stage.h"
#include "state/room_names.h"

// Plays scenes to their end and checks that they get there, in the right order and with the player
// given back. hammer_keys() stands for an impatient player, pictures_shown() writes down what an
// actor looks like, and small test classes serve as actors and as receivers of a finished talk.
// The full set of story scenes is left to a separate program, of which only the exit code is
// judged.
class objChuckerSwitch;
class objSolidBlock;
class objadventurestartrun;
class adventureofficer;
class objIntro1_new;

static const Land Empty("nothing");
ROOM(story_test, Empty) {}

// Somebody who is tired of waiting.
static void hammer_keys() {
    drive_clock(game::frames_played() * 1000.0 / 60);  // texts are typed by it
    // The keys are down for two frames and up for two, so each round of four is a fresh press:
    // frames 0 and 1 down, 2 and 3 up.
    for (int key : {int('Z'), int('X'), int(key_enter)}) input::key(key, game::frames_played() % 4 < 2);
    play();
}

TEST_CASE("a new game leads into the first level, also when a marker is missing; the threat stays until he runs on") {
    struct Case {
        const char* what;
        std::function<void()> spoil;
        bool threatened, halts;
    };
    // Each case takes away or moves one marker and says whether the threat is still spoken and
    // whether the runner still halts. The first level has to be reached in all of them.
    const Case cases[] = {
        {"as it is", [] {}, true, true},
        {"nothing to set off the threat", [] { destroy_all<objChuckerSwitch>(); }, false, true},
        {"no barrier", [] { destroy_all<objSolidBlock>(); }, true, false},
        {"the officer is first at the barrier", [] { first(info<adventureofficer>)->x = 160; }, true, false},
    };
    for (const Case& it : cases) {
        CAPTURE(it.what);
        Playground ground({"story_test", roomStartAdventure, roomIntroduction1});
        go_to(roomStartAdventure);
        play();
        it.spoil();
        int frames = 0, box_from = 0, box_to = 0, halted = 0;
        for (; room.name == roomStartAdventure && frames < 2000; frames++) {
            hammer_keys();
            if (is_textbox_active()) {
                box_to = frames;
                // Keeps the first frame that showed a text box; 0 means that there was none yet.
                box_from = box_from ? box_from : frames;
            }
            const Instance* runner = first(info<objadventurestartrun>);
            if (runner && runner->speed == 0) halted++;
        }
        CHECK(room.name == roomLevel_1_fixed);
        CHECK((box_to > 0) == it.threatened);
        CHECK((halted > 0) == it.halts);
        // With both markers in place the text has to span more than 280 frames, although the keys
        // are hammered all the while.
        if (it.threatened && it.halts) CHECK(box_to - box_from > 280);
    }
}

TEST_CASE("in no scene of the story is anybody missing, stands still, or stays when he should leave") {
    const ProgramRun run = run_program(built("scenes"));
    CHECK_MESSAGE(run.code == 0, run.printed);
}

class objTestActor : public Instance {};
OBJECT(objTestActor, Instance);

// Lists the actor's pictures by name, one entry for each change. A frame without actor or picture
// adds nothing but resets the comparison, so A, A, none, A gives "A A ". It stops in story_next or
// when the frames run out.
static std::string pictures_shown(const std::function<const Instance*()>& actor, int frames) {
    std::string shown, last;
    while (frames-- > 0 && room.name != "story_next") {
        const Instance* it = actor();
        std::string now = it && it->sprite ? it->sprite->name : "";
        if (now != last && !now.empty()) shown += now + ' ';
        last = now;
        play();
    }
    return shown;
}
ROOM(story_next, Empty) {}

TEST_CASE("the first intro shows its pictures in order and goes to the next room") {
    Playground ground({roomFirstIntro, "story_next"});
    CHECK(pictures_shown([] { return first(info<objIntro1_new>); }, 1500) ==
          "sprVuntariBagWalk sprVuntariBagStop sprVuntariBagRelease sprVuntariBagRelease_2 sprVuntariBagReach_1 "
          "sprVuntariBagReach_2 sprVuntariBagPick_1 sprVuntariBagPick_2 sprVuntariBagPick_3 sprVuntariBagPick_4 "
          "sprVuntariBagPick_5 sprVuntariBagThrow sprite534 sprite535 sprPlayerAxeNew sprite536 sprite538 sprite539 "
          "sprite539_1 ");
    CHECK(room.name == "story_next");
}

TEST_CASE("no moment of a timeline waits behind a later one") {
    for (const Timeline* it :
         {&brokenlovetrigger, &Level_6_Intro_Neutral, &timeline104, &timeline1045, &timeline106, &timeline29}) {
        CAPTURE(it->name);
        // Moments that share a frame count as sorted.
        CHECK(std::ranges::is_sorted(it->moments, {}, &Moment::frame));
    }
}

class objTestScene : public Instance {
public:
    int went_on = 0;
    void alarm4() override { went_on++; }
};
OBJECT(objTestScene, Instance);

TEST_CASE("a talk hands on once its last line is closed") {
    Playground ground({"story_test"});
    auto& scene = create<objTestScene>(0, 0);
    // The 4 names the alarm to be set off in the scene, which is alarm4() above.
    talk({{"A"}, {"B"}}, scene, 4);
    // Without a key the first line stays open, so the scene must not have gone on.
    play(60);
    CHECK(scene.went_on == 0);
    for (int i = 0; i < 60; i++) hammer_keys();
    CHECK(scene.went_on == 1);
    CHECK(!is_textbox());
}

TEST_CASE("a scene takes the player out of play and gives him back") {
    Playground ground({"story_test"});
    begin_play({100, 100});
    auto* player = first<objPlayer1>();
    REQUIRE(player);
    player->hp = 5;
    Instance& actor = stand_in<objTestActor>(*player);
    CHECK(actor.place() == Point{100, 100});
    play(10);
    CHECK(!exists<objPlayer1>());
    CHECK(!exists<objCamera>());
    back_in_play();
    CHECK(exists<objCamera>());
    // The very same object has to return, not a new one, or health and everything else he carries
    // would be lost.
    REQUIRE(first<objPlayer1>() == player);
    CHECK(player->hp == 5);

    take_player_away();
    CHECK(!exists<obj_deadnew>());
    play(600);
    CHECK(exists<objTestActor>());  // the room was not restarted
}
