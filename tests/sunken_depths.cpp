// The priest and his skull, eyes that take two deaths, faces, fish and the last breath.
#include "enemies/enemy.h"
#include "framework/hud.h"
#include "player/player1.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"

// Sets single creatures into an empty room with the player and checks when they act, where they
// stop and whether their deaths count as kills. Depths prepares the room, body() creates a
// creature, strike() wounds it and frames_until_there_is() measures the time until something
// appears. Damage is noted first and takes effect when a frame is played. Frame counts are exact,
// so a change in timing shows up here.
class objDemonicEye;
class objDemonicEye_death_left;
class objDemonicEye_idle;
class objDemonicEye_long_left;
class objDemonicEye_long_right;
class objDemonicPortal_eye;
class objNecro;
class objNecroMask;
class objNecroOverseer;
class objNecroProtector;
class objNecroShatterSkull;
class objSolidBlock;
class objTearingEye;
class objTearingEye_Blood;
class objTearingEye_BloodFall;
class objTouchofDeath;
class objVunt_drown;
class objVuntri_water;
class objWatchfulEye;
class objWaterInvis;
class objdrowningtimer;
class objface_fire_mute;
class objfaceshooter;
class objfaceshooter_mute;
class objfaceshooter_right;

namespace {

constexpr double floor_line = 192;

// An empty room, with him in it and nobody killed yet.
struct Depths {
    // Members are built in this order, and he can be created only once the room exists.
    Playground ground{{"empty"}};
    Console console;
    objPlayer1& he = create<objPlayer1>(60, floor_line - 1);

    Depths() { kill_counter_set(0); }
};

// The kinds are merely declared here, so the object is made through its type information. The cast
// holds only for kinds that derive from objEntity.
template <class T>
objEntity& body(double x, double y) {
    return static_cast<objEntity&>(create(info<T>, x, y));
}

// Marks the creature as struck, which is what tells a blow from other damage, and adds to whatever
// damage is still waiting. A frame must be played before it shows.
void strike(objEntity& it, double damage = 2) {
    it.is_attacked = true;
    it.take_damage += damage;
}

int frames_until_there_is(const Type& kind) {
    return frames_until([&] { return first(kind) != nullptr; });
}

}

TEST_CASE("the priest dies of his own skull, but only of one that was struck") {
    Depths depths;
    objHUD& hud = create<objHUD>(0, 0);
    body<objNecro>(200, floor_line - 25);
    CHECK(frames_until_there_is(info<objNecroShatterSkull>) == 110);
    const double health = depths.he.hp;

    // This skull is sent down into the floor without having been struck: it has to burst, and the
    // priest has to live.
    Instance& unstruck = *first(info<objNecroShatterSkull>);
    unstruck.move(1, 270);
    play(30);
    CHECK(!exists<objNecroShatterSkull>());
    CHECK(exists<objNecro>());

    frames_until_there_is(info<objNecroShatterSkull>);
    // Left alone for 200 frames the second skull is still there, and no further one has joined it.
    play(200);
    REQUIRE(count<objNecroShatterSkull>() == 1);
    strike(static_cast<objEntity&>(*first(info<objNecroShatterSkull>)));
    play(200);
    CHECK(!exists<objNecro>());
    CHECK(count<objNecroMask>() == 1);
    CHECK(kill_counter_get() == 1);
    // The counter has risen to 1, but the HUD keeps a figure of its own, which this death leaves
    // at 0.
    CHECK(hud.kill_count == 0);
    CHECK(depths.he.hp == health);
}

TEST_CASE("a skull that meets no wall bursts at the room's edge") {
    Depths depths;
    // Sent upwards from y = 20 at speed 1, it would be at the upper edge after 20 frames, so 30
    // are enough.
    body<objNecroShatterSkull>(170, 20).move(1, 90);
    play(30);
    CHECK(!exists<objNecroShatterSkull>());
}

TEST_CASE("the protector charges once, casts, and is nobody's kill") {
    Depths depths;
    objEntity& protector = body<objNecroProtector>(300, floor_line - 8);
    CHECK(frames_until_there_is(info<objNecroShatterSkull>) == 102);
    // It has come more than 100 to the left of its start at 300, and from here on it must not
    // move.
    const double stands = protector.x;
    CHECK(stands < 200);
    play(100);
    CHECK(protector.x == stands);
    strike(protector, 6);
    play();
    CHECK(!exists<objNecroProtector>());
    CHECK(kill_counter_get() == 0);
}

TEST_CASE("the priest's servants turn at a kerb, and do not climb it") {
    Depths depths;
    // The kerb rises just 3 above the floor, low enough to be climbed by something that takes
    // small steps up.
    create(info<objSolidBlock>, 160, floor_line - 3);
    const objEntity& overseer = body<objNecroOverseer>(220, floor_line - 12);
    double leftmost = overseer.x;
    for (int frame = 0; frame < 300; frame++) {
        play();
        leftmost = std::min(leftmost, overseer.box().left);
    }
    // The block is 16 wide and ends at 160 + 16 = 176. The overseer's left edge may come within 6
    // of that, but not past it.
    CHECK(leftmost >= 176);
    CHECK(leftmost < 182);
}

TEST_CASE("an eye in the floor counts once, when what came up of it dies") {
    Depths depths;
    strike(body<objDemonicEye>(200, floor_line - 8));
    play(60);
    REQUIRE(exists<objDemonicEye_long_left>());
    auto& tall = static_cast<objEntity&>(*first(info<objDemonicEye_long_left>));
    CHECK(tall.box().bottom == floor_line);
    room.name = roomWater_5_fixed;
    // The block covers 192 to 208 across and 176 to 192 down, so the eye at x = 200 is inside it
    // and would be pushed aside if it were treated like the rest.
    create<objSolidBlock>(192, floor_line - 16);
    play(2);
    CHECK(tall.x == 200);  // it stands in the floor, which puts all others out
    CHECK(kill_counter_get() == 0);
    strike(tall, 6);
    play();
    CHECK(kill_counter_get() == 1);
    CHECK(exists<objDemonicEye_death_left>());
    play(301);
    CHECK(!exists<objDemonicEye_death_left>());

    // Set right under him, an idle eye rises without being struck, and that adds no kill.
    body<objDemonicEye_idle>(depths.he.x, floor_line - 8);
    play(2);
    CHECK(exists<objDemonicEye_long_right>());
    CHECK(kill_counter_get() == 1);
}

TEST_CASE("a crying eye follows him, and one kind flings a second tear") {
    for (const Type* kind : {&info<objTearingEye>, &info<objTearingEye_Blood>}) {
        Depths depths;
        const Instance& eye = create(*kind, 300, 40);
        CHECK(frames_until_there_is(info<objTearingEye_BloodFall>) == 150);
        CHECK(eye.x < 200);
        // The first tear is cleared away, so whatever is found 40 frames later is a second one.
        destroy_all<objTearingEye_BloodFall>();
        play(40);
        CHECK(exists<objTearingEye_BloodFall>() == (kind == &info<objTearingEye_Blood>));
    }
}

TEST_CASE("faces spit on time, and to their own side") {
    struct Case {
        const Type& face;
        int first_shot, side;
    };
    for (const Case& c : {Case{info<objfaceshooter>, 70, -1}, Case{info<objfaceshooter_right>, 80, 1},
                          Case{info<objfaceshooter_mute>, 70, -1}}) {
        Depths depths;
        create(c.face, 170, 60);
        CHECK(frames_until_there_is(info<objface_fire_mute>) == c.first_shot);
        // Side is -1 for left and 1 for right, so the shot flies at -2 or 2.
        CHECK(first(info<objface_fire_mute>)->speed_x == 2 * c.side);
        // Without this the next wait would end at once on the old shot. The 120 frames are thus
        // the pause between two shots.
        destroy_all<objface_fire_mute>();
        CHECK(frames_until_there_is(info<objface_fire_mute>) == 120);
    }
}

TEST_CASE("a fish comes back to its line, and dry ground is nobody's kill") {
    Depths depths;
    create(info<objWaterInvis>, 160, 96).stretch = {10, 4};
    objEntity& swimmer = body<objVuntri_water>(280, 128);
    objEntity& stranded = body<objVuntri_water>(120, floor_line - 4);
    // The stranded fish is removed during the test; unlike a plain reference, a Ref can still be
    // asked about it afterwards.
    const Ref<objEntity> still_there = stranded;
    swimmer.y -= 20;
    play(80);
    // The tolerance is relative: 0.01 * (1 + 128) is about 1.3, far less than the 20 by which it
    // was moved.
    CHECK(swimmer.y == doctest::Approx(128).epsilon(0.01));
    CHECK(swimmer.x < 250);
    CHECK(!still_there);
    CHECK(kill_counter_get() == 0);
}

TEST_CASE("a watchful eye opens one portal in its life") {
    Depths depths;
    body<objWatchfulEye>(200, floor_line - 12);
    play(10);
    CHECK(!exists<objDemonicPortal_eye>());
    // He comes from 140 away to 30 away, and that opens the portal.
    depths.he.x = 170;
    play(100);
    CHECK(count<objDemonicPortal_eye>() == 1);
}

TEST_CASE("his air lasts forty seconds, and he drowns once") {
    Depths depths;
    create<objdrowningtimer>(0, 0);
    // Forty seconds of 60 frames are 2400, and he drowns in the frame after them.
    CHECK(frames_until_there_is(info<objVunt_drown>) == 2401);
    play(5);
    CHECK(count<objVunt_drown>() == 1);
    CHECK(!exists<objdrowningtimer>());
}

TEST_CASE("the touch of death waits to be touched, and then cannot be dropped") {
    Depths depths;
    const Instance& touch = create(info<objTouchofDeath>, 200, floor_line);
    play(5);
    CHECK(touch.x == 200);
    depths.he.x = 200;
    play();
    // Once touched it goes where he goes, even over a jump of 100 in one frame, and it vanishes
    // with him.
    depths.he.x = 100;
    play();
    CHECK(touch.x == 100);
    depths.he.remove();
    play();
    CHECK(!exists<objTouchofDeath>());
}
