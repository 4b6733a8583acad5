// Pranks, frights and things left in corners: whom they send where, and when.
#include "framework/dialogue.h"
#include "player/player1.h"
#include "runtime/clock.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"

// Sets up one prank at a time in a small playground, lets frames go by and counts how many pass
// until a room is asked for, a text box opens or the game ends. The counting goes through
// pass_until, which runs pass, and pass moves the clock on before it plays a frame. A wish for
// another room can be read between two frames; the room itself changes in the frame after. Where a
// test needs the player, he_enters brings him in by way of a spawn point and a level.
class SoftBoiledEgg;
class o_deadhead;
class objDemonicHand;
class objDemonicHandGrab;
class objDevReject;
class objDevReject1807;
class objDevReject_drinkme;
class objLevel;
class objPlayerSpawnPoint;
class objPlayer_4;
class objPowerup2;
class objVuntEndScare;
class objcrustycat_room;
class objdance_1;
class objdance_6;
class objdrinkme;
class objexplode;
class objguardianoftuvek;
class objguardianoftuvek_1;
class objguardianoftuvek_2;
class objjumpscare;
class objnose;
class objsub_actor;
class objvuntstab;
class obj_lakitu;

namespace {

struct Corner : Playground {
    Corner() : Playground({"empty", roomcat, TEST_ROOM_HOLD}) {}
};

void pass(int frames = 1) {
    for (int i = 0; i < frames; i++) {
        drive_clock(milliseconds() + 1000.0 / 60);  // lines are typed by the clock
        play();
    }
}

// The condition is asked before each frame, so 0 means that it held at once. If it never holds,
// at_most comes back, and a test can use that to show that nothing happened.
int pass_until(const std::function<bool()>& done, int at_most = 2000) {
    int frames = 0;
    for (; frames < at_most && !done(); frames++) pass();
    return frames;
}

int frames_to_the_end() { return pass_until(game::ended) - 1; }  // the wish is heard in the next frame

bool is_leaving() { return !requested_room().empty(); }

// Two frames have to pass before he is there. Callers then put him elsewhere by setting x. The
// reference is good only while he exists, so tests that lose him look him up again.
objPlayer1& he_enters(double x) {
    create<objPlayerSpawnPoint>(x, 184);
    create<objLevel>(0, 0);
    pass(2);
    return *first<objPlayer1>();
}

// The key is also let go for a frame, so that the next call is a new press.
void read_on() {
    input::key('Z', true);
    pass();
    input::key('Z', false);
    pass();
}

}

TEST_CASE("some things close the program, each in its own time") {
    const std::pair<const Type&, int> cases[] = {
        {info<objjumpscare>, 100},
        {info<objVuntEndScare>, 200},
        {info<objexplode>, 110},
        {info<objguardianoftuvek_2>, 50},  // though its line is still on
    };
    for (auto& [kind, frames] : cases) {
        CAPTURE(kind.name);
        Corner corner;
        create(kind, 100, 100);
        // For objjumpscare pass_until counts 101 frames, and the one taken off leaves the 100 of
        // the table.
        CHECK(frames_to_the_end() == frames);
    }
}

TEST_CASE("whoever is poked with a fork begins again from the start") {
    Corner corner;
    Console quiet;
    // The test goes elsewhere first, since the start is "empty" and going back there could not be
    // told from staying.
    go_to(TEST_ROOM_HOLD);
    pass(2);
    Instance& plate = create(info<objvuntstab>, 100, 100);
    pass(150);
    CHECK(!plate.visible);
    // With the 150 frames above, that makes 191 from the plate's arrival to the new room.
    CHECK(pass_until([] { return room.name != TEST_ROOM_HOLD; }) == 41);  // the room changes a frame after the wish
    CHECK(room.name == "empty");
}

TEST_CASE("a marker shows him out to the left and gives him back, healthy and on foot") {
    struct Case {
        const Type &marker, &actor;
        int lines;
    };
    const Case cases[] = {{info<objguardianoftuvek>, info<objDevReject>, 4},
                          {info<objdrinkme>, info<objDevReject_drinkme>, 1}};
    for (const Case& c : cases) {
        CAPTURE(c.marker.name);
        Corner corner;
        he_enters(100).hp = 3;
        // A can has to lie about, because objdrinkme goes as soon as no objPowerup2 is left, and
        // he would find no marker.
        create<objPowerup2>(20, 184);
        create(c.marker, 160, 176);
        input::key(key_right, true);
        pass_until([&] { return first(c.actor) != nullptr; });
        input::key(key_right, false);
        CHECK(!exists<objPlayer1>());

        CHECK(pass_until(is_textbox_active) < 60);
        int lines = 0;
        for (; lines < 9 && !exists<objPlayer1>(); lines++) {
            // The 300 frames let a line be typed out before Z is pressed. One round is one press,
            // so lines says how many it takes until he is back; nine rounds at most keep a scene
            // without end from holding up the test.
            pass(300);
            read_on();
        }
        CHECK(lines == c.lines);
        REQUIRE(count<objPlayer1>() == 1);
        const objPlayer1& he = *first<objPlayer1>();
        CHECK(he.hp == he.max_hp);
        CHECK(he.x < 160);
        CHECK(!first(c.actor));
        pass(200);
        CHECK(exists<objPlayer1>());  // no death was under way
    }
}

TEST_CASE("who comes on too early starts the whole game over") {
    Corner corner;
    Console quiet;
    go_to(TEST_ROOM_HOLD);
    pass(2);
    create<objDevReject1807>(100, 100);
    CHECK(pass_until(is_textbox_active) == 50);
    pass(300);
    read_on();
    // The wish must be carried out as well, for here the room itself is looked at and not
    // requested_room.
    pass();
    CHECK(room.name == "empty");
}

TEST_CASE("the rope goes once he has his juice, or has got past it") {
    Corner corner;
    Instance& can = create(info<objPowerup2>, 20, 184);
    Instance& rope = create(info<objdrinkme>, 100, 176);
    objPlayer1& he = he_enters(60);
    // The border itself does not count as past: with him exactly there the rope stays, and one
    // pixel more takes it away. doctest runs the test anew for each subcase, so both begin with
    // rope and can in place.
    const double past = 100 + rope.sprite->width + 20;
    he.x = past;
    pass();
    CHECK(exists<objdrinkme>());
    SUBCASE("past it") { he.x = past + 1; }
    SUBCASE("with the juice") { can.remove(); }
    pass();
    CHECK(!exists<objdrinkme>());
}

TEST_CASE("a look behind the scenery ends the show, and no death with it") {
    Corner corner;
    Instance& trap = create(info<objguardianoftuvek_1>, 100, 184);
    objPlayer1& he = he_enters(60);
    he.x = 100 + trap.sprite->width + 21;
    pass();
    CHECK(!exists<objPlayer1>());
    CHECK(is_textbox_active());
    // No key is pressed here, so the end does not wait for the line to be read.
    CHECK(frames_to_the_end() == 50);
}

TEST_CASE("a head that was touched rises, and throws him out half a second after the last touch") {
    Corner corner;
    Instance& head = create(info<o_deadhead>, 100, 184);
    he_enters(60).x = 100;
    pass(2);
    CHECK(head.y < 184);
    // Taking him away makes this the last touch, and the 30 frames count from here: half a second
    // at 60 frames a second.
    first<objPlayer1>()->x = 300;
    CHECK(pass_until(is_leaving) == 30);
    CHECK(requested_room() == roomDenied);
}

TEST_CASE("the cat comes and goes until the nose is there") {
    Corner corner;
    go_to(roomcat);
    pass(2);
    const Instance& cat = *first(info<objcrustycat_room>);
    double smallest = 1, largest = 1;
    for (int frame = 0; frame < 120; frame++, pass()) {
        smallest = std::min(smallest, cat.stretch.x);
        largest = std::max(largest, cat.stretch.x);
    }
    CHECK(smallest == doctest::Approx(0.5).epsilon(0.5));
    // doctest multiplies epsilon by one plus the larger value, so this allows about 0.3 on either
    // side of 5.
    CHECK(largest == doctest::Approx(5).epsilon(0.05));
    pass_until([] { return exists<objexplode>(); });
    CHECK(!exists<objcrustycat_room>());
    CHECK(exists<objnose>());
    CHECK(frames_to_the_end() == 110);
}

TEST_CASE("one hand takes his soul home, the other takes him and lets the room begin again") {
    Corner corner;
    SUBCASE("") {
        create<objsub_actor>(100, 184);
        const Instance& hand = create(info<objDemonicHand>, 100, 184);
        // The hand is 27 pixels higher, at 157, when objsub_actor is gone after 29 frames. In the
        // next 70 it sinks by 60 to 217, and only then is the room asked for.
        CHECK(pass_until([] { return !exists<objsub_actor>(); }) == 29);
        CHECK(hand.y == 184 - 27);
        CHECK(pass_until(is_leaving) == 70);
        CHECK(hand.y == 184 - 27 + 60);
        CHECK(requested_room() == TEST_ROOM_HOLD);
    }
    SUBCASE("") {
        Instance& hand = create(info<objDemonicHandGrab>, 100, 184);
        he_enters(60).x = 100;
        pass(3);
        CHECK(!exists<objPlayer1>());
        hand.remove();
        pass_until(is_leaving);
        CHECK(requested_room() == "empty");
    }
}

TEST_CASE("a dance goes on in the next room, unless he begins it again with the kills that he came with") {
    Corner corner;
    kill_counter_set(2);
    write_level_entry();
    SUBCASE("") {
        create<objdance_1>(20, 20);
        CHECK(pass_until(is_leaving) == 110);
        CHECK(requested_room() == roomcat);
    }
    SUBCASE("") {
        create<objdance_6>(20, 20);
        // The entry above was written with 2 kills, so these 5 are what beginning again has to
        // throw away.
        kill_counter_set(5);
        // A result equal to the limit means that no room was asked for in all 300 frames.
        CHECK(pass_until(is_leaving, 300) == 300);
        input::key(key_left, true);
        pass();
        CHECK(requested_room() == "empty");
        CHECK(kill_counter_get() == 2);
    }
}

TEST_CASE("eggs are served to a guest alone, and never more than six at a time") {
    Corner corner;
    create<obj_lakitu>(100, 30);
    pass(400);
    CHECK(!exists<SoftBoiledEgg>());
    create<objPlayer_4>(100, 184);
    // Eggs that cannot land pile up, so the highest number seen in 3000 frames shows where the
    // serving stops.
    int most = 0;
    for (int frame = 0; frame < 3000; frame++, pass()) {
        for (Instance& egg : all(info<SoftBoiledEgg>)) egg.y = std::min(egg.y, 90.0);  // none of them ever lands
        most = std::max(most, count<SoftBoiledEgg>());
    }
    CHECK(most == 6);
}
