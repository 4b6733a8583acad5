// The devil's welcome, the crane, and his question.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/trials/encounter/encounter.h"

// Walks through the scenes of the devil's show by playing frames and pressing keys, then looks at
// what stands on the stage, what is heard and which room is asked for next. Each case builds a
// Show, which sets the kill count and settles the route before the case plays on. Time is counted
// in frames from that moment, so adding a play() early in a case shifts its later limits. The way
// out goes through the playground, which keeps one case's room request from ending the next case
// at once.
class obj_pausewindow_2;

namespace {

Instance* the(std::string_view name) { return first(type_named(name)); }

// Frames until the room is about to be left.
int play_out(int at_most) {
    // Gives the number of frames played. The limit only stops a scene that asks for no room, so
    // callers check the requested room or the sum of frames afterwards.
    return frames_until([] { return !requested_room().empty(); }, at_most);
}

struct Show : Playground {
    explicit Show(std::string_view first_room, double kills = 0) : Playground({first_room, "playground"}) {
        global.cantpause = false;
        kill_counter_set(kills);
        choose_route();
    }
    ~Show() {
        go_to("playground");  // or the way out would still be asked for in the next test
        play();
    }
};

}

TEST_CASE("the devil talks to the queen at exactly 214 kills, and always leaves a player and a door") {
    for (double kills : {0, 213, 214, 215}) {
        CAPTURE(kills);
        Show show(roomDemonBoss_1, kills);
        play(160);
        scr_firstencounter();
        play(437);
        REQUIRE(is_textbox_active());
        const obj_textbox_system& box = *first<obj_textbox_system>();
        // 213 and 215 stand on either side of 214 to show that the count is compared for equality
        // and is no threshold.
        CHECK(box.text_index == (kills == 214 ? 54 : 48));
        CHECK(playing(snd_heartbeat) == (kills == 214));
        CHECK_FALSE(the("objPlayer1"));

        // Calls what the last line of the talk would call, without reading the pages before it.
        // The player was absent until here, so his arrival comes from this call.
        LineCallback(box.text_queue.back().callback)(0, false);
        play(130);
        CHECK(the("objPlayer1"));
        CHECK(the("obj_demoncube_door"));
        CHECK_FALSE(the("objIceBoss_first_actor"));
    }
}

TEST_CASE("whatever the cube is heard to fetch lands on the stage") {
    for (const Speech& speech : {welcome_speech(), speech_to_the_queen()}) {
        Show show(roomDemonBoss_1);
        create(type_named("obj_demoncube_idle"), 216, 125);
        int fetched = 0;
        for (const Patter& line : speech) {
            if (line.fetched == no_order) continue;
            fetch(line.fetched);
            fetched++;
        }
        // Without this, two speeches that order nothing would pass the next check with 0 == 0.
        CHECK(fetched > 5);
        CHECK(count(type_named("Delivery")) == fetched);
    }
}

TEST_CASE("the crane has one go, which is not spent before he sees it") {
    const struct {
        int held;
        // The winning holds end between 158 and 162 frames on one side and between 190 and 194 on
        // the other.
        bool wins;
    } cases[] = {{0, false}, {158, false}, {162, true}, {176, true}, {190, true}, {194, false}, {300, false}};
    for (auto [held, wins] : cases) {
        CAPTURE(held);
        Show show(roomIllusion_cranegame);
        play(5);
        // If this early press counted as the one go, its 3 frames would lose and the rows for 162,
        // 176 and 190 would fail.
        hold('Z', 3);  // behind the curtain
        play(20);
        hold('Z', held);
        play_out(600);
        CHECK(requested_room() == (wins ? "playground" : roomIllusion_retry));
    }
}

TEST_CASE("the crane's clock runs out, unless the claw has moved") {
    for (bool pressed : {false, true}) {
        Show show(roomIllusion_cranegame);
        play(1790);
        // 176 frames is a winning hold in the case above. It begins at frame 1790 and ends long
        // after the clock would have run out.
        if (pressed) hold('Z', 176);
        play_out(600);
        CHECK(requested_room() == (pressed ? "playground" : roomIllusion_retry));
    }
}

TEST_CASE("leaving the pause by Z does not drop the claw") {
    Show show(roomIllusion_cranegame);
    play(30);
    for (int press = 0; press < 2; press++) {
        hold(key_enter, 2);
        play(60);
    }
    CHECK(count<obj_pausewindow_2>() == 1);  // one answer is enough
    // The hand is absent while the window is up, so finding it at the end shows that play went on
    // with the claw still there.
    REQUIRE_FALSE(the("obj_cranehand"));
    hold('Z', 4);
    play(60);
    CHECK(the("obj_cranehand"));
}

TEST_CASE("YES is only for those who have killed nobody, and no answer is a kill") {
    const struct {
        double kills;
        const char *answer, *cube;
    } cases[] = {{0, "obj_demonyes", "obj_demoncube_dooryes"},
                 {0, "obj_demonno", "obj_demoncube_doorno"},
                 {1, "obj_demonno", "obj_demoncube_doorno"}};
    for (auto [kills, answer, cube] : cases) {
        Show show(roomIllusion_giftthegame, kills);
        play(200);
        CHECK(bool(the("obj_demonyes")) == (kills == 0));
        // Written straight into the damage field, so no swing has to reach the figure. The answer
        // must exist, which is why the row with one kill tries only NO.
        static_cast<objEntity*>(the(answer))->take_damage = 1;
        play(120);
        CHECK(the(cube));
        CHECK(count(type_named("DemonCube")) == 1);  // the other answer leaves without one
        CHECK_FALSE(the("AnswerFigure"));
        CHECK(kill_counter_get() == kills);
    }
}

TEST_CASE("a swing that began before the answers were there is no answer") {
    Show show(roomIllusion_giftthegame);
    play(30);
    hold('X', 1);
    play(8);
    const Point he = the("objPlayer1")->place();
    create(type_named("obj_demonno"), he.x + 34, he.y - 16);
    play(40);
    CHECK(the("obj_demonno"));
    // The same place is now hit by a fresh swing, which proves that the first one did not merely
    // miss.
    hold('X', 1);
    play(30);
    CHECK_FALSE(the("obj_demonno"));
}

TEST_CASE("each flight lands before its count is over, and leads to its own finale") {
    for (auto [flight, finale] : {std::pair{roomIllusion_answeryes, roomIllusion_finale_chill},
                                  std::pair{roomIllusion_answerno, roomBossPrototype}}) {
        Show show(flight);
        const int flown = play_out(750);
        const Point landed = the("obj_demoncube_escape")->place();
        // The flight is cut in two at frame 750, which leaves 230 for the second call. The cube
        // must already be at rest at the cut, as its place may not change in those 230 frames.
        CHECK(flown + play_out(500) == 980);
        CHECK(the("obj_demoncube_escape")->place() == landed);
        CHECK(requested_room() == finale);
        CHECK_FALSE(playing(snd_kaizo2creeptrim));
    }
}
