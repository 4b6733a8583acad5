// How the first world ends, and how the second is reached.
#include "framework/dialogue.h"
#include "props/apparition.h"
#include "runtime/clock.h"
#include "runtime/sound.h"
#include "runtime/window.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_entry.h"
#include "state/room_names.h"

class Policeman;
class beginsushidrop;
class objCamera;
class objChuckerSwitch;
class objDevReject;
class objHUD;
class objPlayer1;
class objOfficerTL_5;
class objOfficer_caprr;
class objSherrifTL_actor;
class objVunt_heavenshock_brand;
class objvunt_headstand;

namespace {

// The count and the sprinkler flag are set before go_to, so the room finds them in place when it
// begins. The one frame played here already counts towards a scene's length.
struct Scene : Playground {
    Scene(std::string_view name, double kills, bool sprinklers = false) {
        global.kill_counter = kills;
        global.sprinkler_text = sprinklers;
        go_to(name);
        play();
    }
};

}

TEST_CASE("kills and sprinklers choose who comes after him") {
    // Without kills he meets the head and no police, sprinklers or not. With 3 or 70 kills seven
    // policemen and two alarms come, with exactly 69 five policemen and the baby. Sprinklers add
    // talk, but only once there are kills.
    const struct {
        double kills;
        bool sprinklers, talk, head;
        int police, alarms, babies;
    } cases[] = {{0, false, false, true, 0, 0, 0},   {0, true, false, true, 0, 0, 0},
                 {3, false, false, false, 7, 2, 0},  {3, true, true, false, 7, 2, 0},
                 {69, false, false, false, 5, 0, 1}, {69, true, true, false, 5, 0, 1},
                 {70, false, false, false, 7, 2, 0}, {70, true, true, false, 7, 2, 0}};
    for (const auto& it : cases) {
        CAPTURE(it.kills);
        CAPTURE(it.sprinklers);
        // Set anew for each case, so that a caption left by an earlier one cannot pass for this
        // one's.
        window.caption = "as ever";
        Scene scene(roomLevel10_1_fixed, it.kills, it.sprinklers);
        bool talked = false;
        // The limit makes a scene that never leads on fail its checks instead of running forever.
        for (int frame = 0; frame < 3000 && requested_room().empty(); frame++) {
            // The clock follows the frame count at sixty frames a second, so the outcome does not
            // depend on how fast the test runs.
            drive_clock(frame * 1000.0 / 60);
            // Down for two frames and up for two: a key simply held would give a single press, and
            // the talk needs several.
            for (int key : {'Z', 'X'}) input::key(key, frame % 4 < 2);
            play();
            // Remembered along the way, since the textbox may be gone by the time the room is
            // left.
            talked |= is_textbox_active();
        }
        // The next room is only asked for at this point and not yet entered, so the pursuers of
        // this one can still be counted below.
        CHECK(requested_room() == (it.head ? roomBrandWelcome : roomAlert_1));
        CHECK(talked == it.talk);
        CHECK(exists<objvunt_headstand>() == it.head);
        CHECK((window.caption == "YOU ARE NOT SAFE") == it.head);
        CHECK(count<Policeman>() == it.police);
        CHECK(count<objOfficerTL_5>() == it.alarms);
        CHECK(count<objOfficer_caprr>() == it.babies);
        CHECK(!exists<objSherrifTL_actor>());
        CHECK(global.kill_counter == it.kills);
    }
}

TEST_CASE("the chase waits for as long as the scolding is not read") {
    Scene scene(roomLevel10_1_fixed, 3, true);
    // No key is touched in these 1500 frames, so the talk stays open and its speaker, who is gone
    // at the end of the cases above, is still there.
    play(1500);
    CHECK(room.name == roomLevel10_1_fixed);
    CHECK(exists<objSherrifTL_actor>());
}

TEST_CASE("the welcome leads on in its time, also when the faller is stopped on the way") {
    // With a kill the welcome takes 600 frames instead of 450. Stopping the faller removes him,
    // but must not change that time.
    const struct {
        double kills;
        bool stopped;
        int frames;
    } cases[] = {{0, false, 450}, {1, false, 600}, {1, true, 600}};
    for (const auto& it : cases) {
        CAPTURE(it.frames);
        Scene scene(roomBrandWelcome, it.kills);
        if (it.stopped) create<objChuckerSwitch>(170, 100);
        // Starts at one because Scene has already played the first frame of the room.
        int frames = 1;
        for (; frames < 1000 && requested_room().empty(); frames++) play();
        CHECK(requested_room() == roomIntroduction2);
        CHECK(std::abs(frames - it.frames) <= 1);
        CHECK(exists<objVunt_heavenshock_brand>() == (it.kills > 0 && !it.stopped));
    }
}

TEST_CASE("the stagehand sends him back as often as he comes, and leaves one of everything") {
    Scene scene(roomRestarea_DD, 5);
    write_level_entry();  // as the controller does
    // Kept outside the loop so that the clock runs on through the second visit instead of jumping
    // back to zero. Both visits share the limit of 3000 frames.
    int frame = 0;
    for (double height : {176, 110}) {  // on foot, and in a leap
        // Looked up on each visit, because the player of the visit before has been replaced.
        Instance* him = first(info<objPlayer1>);
        REQUIRE(him);
        him->x = 640;
        him->y = height;
        play(2);
        CHECK(exists<objDevReject>());
        for (; frame < 3000 && !exists<objPlayer1>(); frame++) {
            drive_clock(frame * 1000.0 / 60);
            for (int key : {'Z', 'X'}) input::key(key, frame % 4 < 2);
            play();
        }
        // The loop can end with Z or X still down, which would steer the new player through the
        // frames that follow.
        input::release_all();
        // Long enough for a second player, HUD or camera that arrives late to be counted too.
        play(400);
        CHECK(count<objPlayer1>() == 1);
        CHECK(count<objHUD>() == 1);
        CHECK(count<objCamera>() == 1);
        CHECK(global.kill_counter == 5);
    }
}

TEST_CASE("the apparition shows only to whoever is there when it strikes three") {
    // The clock's zero is noon, and it is driven in milliseconds. 2:59 at night becomes 14 * 60 +
    // 59 = 899 minutes, 3:00 becomes 900, and 14:59 in the afternoon is 179.
    auto it_strikes = [](int hour, int minute) { drive_clock(((hour + 12) % 24 * 60 + minute) * 60000.0); };
    const struct {
        int hour, minute;  // when he comes
        int strikes;
        bool shows;
    } cases[] = {{2, 59, 3, true}, {3, 0, 3, false}, {14, 59, 15, false}};
    for (const auto& it : cases) {
        Playground ground;
        it_strikes(it.hour, it.minute);
        auto& ghost = create<Object2074>(100, 100);
        // The hour has to change while the ghost exists. In the second case it is three already
        // when he comes, so nothing strikes.
        it_strikes(it.strikes, 0);
        play(400);
        CHECK(ghost.opacity == (it.shows ? 0.5 : 0));
        it_strikes(it.strikes, 1);
        // One frame short of the end: it is still seen after 299 frames of the next minute and
        // gone with the 300th.
        play(299);
        CHECK(ghost.visible == it.shows);
        play();
        CHECK(!ghost.visible);
    }
}

TEST_CASE("the end of a walk leads on in its time, also when it is removed before") {
    // Left to itself the walk ends when its alarm of 100 runs out, and removal at 40 does not
    // shorten that. With no alarm running, the removal starts a wait of its own: 40 + 100 = 140.
    const struct { int alarm, removed_at, frames; } cases[] = {{100, -1, 100}, {100, 40, 100}, {-1, 40, 140}};
    for (const auto& it : cases) {
        CAPTURE(it.frames);
        Scene scene(roomControls, 0);  // any room that waits
        create(info<beginsushidrop>, 0, 0).alarm[1] = it.alarm;
        int frames = 0;
        for (; frames < 300 && requested_room().empty(); frames++) {
            if (frames == it.removed_at) destroy_all<beginsushidrop>();
            play();
        }
        CHECK(frames == it.frames);
    }
}
