// The cube's trials: how each is lost, and what makes it fair. Their ways in tests/ways/ win them.
#include "player/player1.h"
#include "player/weapons.h"
#include "runtime/sound.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "state/saves.h"
#include "visit.h"

// Puts the player into one of the trial rooms, steers him by held keys or by setting his place,
// and plays frame after frame until the game asks for another room. That requested room is the
// verdict, and the frames it took are the measure of fairness. OnAir starts the room and leaves
// the game again when it goes out of scope, so a test that loops over cases gets a fresh room for
// each of them.
class objObserver_large;
class obj_demonblock;
class obj_demonblock_timer;
class obj_demoncube_door;
class obj_demoncube_timer;
class obj_observerlarge_intro;
class obj_runawaycam;
class objwall_1;

namespace {

struct OnAir : Visit {
    // One frame is played before the test touches anything, so the frames counted later start
    // after it.
    explicit OnAir(std::string_view trial) : Visit(trial) { play(); }
};

// Stops at whatever room is requested, so the caller must still check which one. The usual
// patience of 4000 lies just above the slowest loss, 3662 frames.
int frames_until_it_ends(int patience = 4000) {
    return frames_until([] { return !requested_room().empty(); }, patience);
}

void tap_and_wait(int key, int then_wait = 1) {
    hold(key, 1);
    play(then_wait);
}

}

TEST_CASE("every trial can be lost, and a loss leads to the waiting hall") {
    struct Loss {
        std::string_view trial;
        int held;
        int earliest, latest;  // frames
        double from = 0;       // if not from where he begins
        int after = 0;         // frames in which he stays there first
    };
    // At 60 frames a second, 1860 frames are 31 seconds and 3660 are 61.
    for (auto [trial, held, earliest, latest, from, after] : {
             Loss{roomIllusion_whisper, no_key, 1860, 1862},          // the clock
             Loss{roomIllusion_speed, no_key, 3660, 3662},            // the long one
             Loss{roomIllusion_hugthem, no_key, 1860, 1862},          // with no cube to take him
             Loss{roomIllusion_space, no_key, 900, 960},              // the cube drifts into the ice
             Loss{roomIllusion_catchtheball, no_key, 400, 460},       // ... or lands on it
             Loss{roomIllusion_runaway, no_key, 1400, 1650, 8, 150},  // behind him, until he has left
             Loss{roomIllusion_runaway, no_key, 250, 400},            // the giant
             Loss{roomIllusion_space, key_right, 100, 250},           // the fire
             Loss{roomIllusion_bubblebounce, key_right, 100, 600},
             Loss{roomIllusion_blocktimer, key_right, 70, 160, 180},
             Loss{roomIllusion_hugthem, no_key, 70, 130, 152},
         }) {
        CAPTURE(trial);
        OnAir show(trial);
        // The waiting comes before he is moved and before the count. In the row with 8 and 150 he
        // spends 150 frames where he began, is then put at x = 8, and has 1400 to 1650 frames from
        // there.
        play(after);
        if (from > 0) first<objPlayer1>()->x = from;
        if (held != no_key) input::key(held, true);
        int frames = frames_until_it_ends();
        CHECK(requested_room() == roomIllusion_retry);
        CHECK(frames >= earliest);
        CHECK(frames <= latest);
        CHECK(kill_counter_get() == 0);
    }
}

TEST_CASE("whoever goes home during the trials has the devil's rules behind him when he comes back") {
    const Saves saves;
    OnAir show(roomIllusion_whisper);
    CHECK(saved_game().room == roomIllusion_whisper);
}

TEST_CASE("a cube that is reached in the clock's last frame counts, and he keeps his health") {
    OnAir show(roomIllusion_hugthem);
    objPlayer1& player = *first<objPlayer1>();
    player.hp = 5;
    first(info<obj_demoncube_timer>)->alarm[0] = 2;
    // The cube is made 12 above his own place, so that he need not walk to it while the clock has
    // next to nothing left.
    create<obj_demoncube_door>(player.x, player.y - 12);
    play();
    CHECK(frames_until_it_ends() == 63);
    CHECK(requested_room() == roomIllusion_giftthegame);
    go_to(roomIllusion_whisper);
    play();
    // The player is looked up anew, as the room has changed since the reference was taken.
    CHECK(first<objPlayer1>()->hp == 5);
}

TEST_CASE("after five minutes the devil's cube comes to fetch whoever will not enter it") {
    OnAir show(roomDemonBoss_1);
    create<objPlayer1>(60, 176);
    create<obj_demoncube_door>(216, 125);
    // Five minutes are 5 * 60 * 60 = 18000 frames, far beyond the usual patience, hence the 20000.
    int frames = frames_until_it_ends(20000);
    CHECK(frames > 18000);
    CHECK(requested_room() == roomIllusion_whisper);
}

TEST_CASE("a jump from either end of a golden stretch clears its gap") {
    // How far ahead of him the ground is probed: with 150 he leaps long before the edge, with 10
    // at the last moment.
    for (double before_the_gap : {150, 10}) {
        CAPTURE(before_the_gap);
        OnAir show(roomIllusion_speed);
        input::key(key_right, true);
        // Starting at -100 allows a jump in frame 0 without holding the key before it. After a
        // jump in frame 50 the key is down until 69 and the next jump can come in 81 at the
        // earliest, so the key has been up in between.
        for (int frame = 0, jumped = -100; frame < 700 && requested_room().empty(); frame++) {
            objPlayer1* he = first<objPlayer1>();
            if (he && he->x < 5000 && he->on_ground() && !he->check_collision(before_the_gap, 1) && frame > jumped + 30)
                jumped = frame;
            input::key('Z', frame < jumped + 20);
            play();
        }
        CHECK(requested_room() == roomIllusion_bubblebounce);
    }
}

TEST_CASE("the bell makes the bridge for its whole time, even under the heaviest axe, and can be rung again") {
    OnAir show(roomIllusion_blocktimer);
    first<objAxe>()->damage = 666;
    first<objPlayer1>()->x = first(info<obj_demonblock_timer>)->x - 22;
    for (int ring = 0; ring < 2; ring++) {
        REQUIRE(!exists<obj_demonblock>());
        tap_and_wait('X');
        int frames = 0;
        // 420 frames leave 70 in which the bridge must be gone, so a bridge that stayed too long
        // would be counted too. The second round then needs it gone before it rings.
        for (int i = 0; i < 420; i++) {
            play();
            frames += exists<obj_demonblock>();
        }
        CHECK(frames == 350);
    }
}

TEST_CASE("under the pause the giant and the view stand still, and go on together") {
    OnAir show(roomIllusion_runaway);
    play(22);  // in the middle of a footfall
    // Measures the two against each other, so it shows if one of them went on during the 1500
    // frames of pause while the other stood.
    auto lead = [] { return first(info<obj_runawaycam>)->x - first(info<obj_observerlarge_intro>)->x; };
    double before = lead();
    tap_and_wait(key_enter, 1500);
    CHECK(!exists<obj_observerlarge_intro>());
    tap_and_wait('Z', 3);
    REQUIRE(exists<obj_observerlarge_intro>());
    CHECK(std::abs(lead() - before) < 3);
    first<objPlayer1>()->x = 300;
    first<objPlayer1>()->y = 100;
    play(200);
    CHECK(std::abs(view.middle().x - first(info<obj_runawaycam>)->x) < 8);
}

TEST_CASE("the giant is in the picture to the end, and the cube there before anybody") {
    OnAir show(roomIllusion_runaway);
    objPlayer1& he = *first<objPlayer1>();
    input::key(key_right, true);
    // There is no limit of frames here: the loop ends because he keeps running right, held in the
    // air by the place and speed set before each frame.
    while (he.x < 1250) {
        he.y = 40;  // over all roofs
        he.vsp = 0;
        play();
        CHECK(first(info<obj_observerlarge_intro>)->box().right > view.x + 32);
        CHECK(he.box().right < view.box().right);
        if (view.box().right > 1296) CHECK(exists<obj_demoncube_door>());
    }
}

TEST_CASE("whoever runs ahead waits for the picture, and no fire that he can't see ends his leap") {
    constexpr double fire = 608;
    const struct {
        double x, ahead;  // of him to the right side of the picture
        bool clears_it = false;
    } cases[] = {{fire - 16, 60, true}, {fire - 40, 44}, {fire - 60, 30}, {fire - 2, 14, true}};
    for (auto [x, ahead, clears_it] : cases) {
        CAPTURE(x);
        OnAir show(roomIllusion_runaway);
        destroy_all<objwall_1>();
        // Puts the right side of the picture at x + ahead. In the third case that is 548 + 30 =
        // 578, so the fire at 608 is still out of sight.
        first(info<obj_runawaycam>)->x = x + ahead - view.width / 2;
        objPlayer1& he = *first<objPlayer1>();
        he.x = x;
        input::key(key_right, true);
        input::key('Z', true);
        play(3);
        REQUIRE(!he.on_ground());
        while (!he.on_ground() && he.y < 190) play();
        CHECK(he.y < 190);
        CHECK((he.x > fire) == clears_it);
        const double before = view.box().right - he.x;
        play(10);
        // He still runs right, yet the picture must gain on him until he has some 79 pixels before
        // him. From 30 it must have grown; from 100, anything above 79 will do.
        CHECK(view.box().right - he.x > std::min(before, 79.0));
    }
}

TEST_CASE("whatever ends the giant's walk, he is there, and as deadly as before") {
    OnAir show(roomIllusion_runaway);
    play(100);
    Instance& walking = *first(info<obj_observerlarge_intro>);
    // Copied before the giant is destroyed, to compare with the place of the one that follows him.
    // No frame is played in between, so the change must happen within destroy itself.
    const Point place = walking.place();
    walking.destroy();
    REQUIRE(exists<objObserver_large>());
    CHECK(first(info<objObserver_large>)->place() == place);
    CHECK(requested_room().empty());
    first<objPlayer1>()->x = place.x + 60;
    CHECK(frames_until_it_ends() < 300);
    CHECK(requested_room() == roomIllusion_retry);
}
