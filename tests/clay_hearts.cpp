// Inside the clay head: the heart's round, what breaks it, and how the hand takes him on to the next phase.
#include "player/player1.h"
#include "runtime/files.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"

// Plays the rooms frame by frame and checks what follows from a blow, a touch or a death. Every
// case builds a Head, which opens a room and plays two frames, then reaches the living objects
// through him() and heart(); both dereference at once, so the object must exist. Damage goes in
// through strike(), and time is measured by the frame count that frames_until() returns. Where the
// story goes next is read from requested_room(), and leaves() turns true as soon as that is
// filled.
class objBoss_blade_7slow;
class objGunFire_Spawnerslow;
class objHandGrab;
class objMouth_bullet2;
class objMouthbulletspawn;
class objSolid;
class objSushi_gold;
class objclay_heart;
class objclay_heartblue2;
class objclay_heartspit;
class objinside_bullet;
class objinside_bullet_spawn1;
class objsub_clayend;

namespace {

constexpr std::string_view inside[] = {roomPasFinale_phase1_inside_new, roomPasFinale_phase2_inside_new,
                                       roomPasFinale_phase3_inside_new, roomPasFinale_phase4_inside_new,
                                       roomPasFinale_phase5_inside_new};

// The destructor removes "temp", because the hand writes his health there and the file would
// otherwise outlast the case.
struct Head : Playground {
    explicit Head(std::string_view room) : Playground({room, roomPasFinale_phase2, roomShadowLevel_4}) { play(2); }
    ~Head() { delete_file("temp"); }
};

objPlayer1& him() { return *first<objPlayer1>(); }
// Heart is merely declared here, so the search goes by info<Heart> and the result is cast down.
// That holds only for kinds that derive from objEntity.
template <class Heart>
objEntity& heart() {
    return static_cast<objEntity&>(*first(info<Heart>));
}

// Looks the heart up anew for every blow, so it has to survive all of them but the last.
template <class Heart>
void strike(int times) {
    for (int i = 0; i < times; i++) {
        heart<Heart>().take_damage += 2;
        play(2);
    }
}

bool leaves() { return !requested_room().empty(); }

}

TEST_CASE("the heart comes back to where it began, in each room sooner than before, and never leaves the view") {
    int last_round = 1000;
    for (std::string_view room_name : inside) {
        INFO(room_name);
        Head head(room_name);
        const Point began = heart<objclay_heart>().start;
        auto is_back = [&] { return distance(heart<objclay_heart>().place(), began) < 5.1; };
        // Waits until the heart has left its start; otherwise is_back would hold at once and no
        // round would be measured.
        frames_until([&] { return !is_back(); });
        const int round = frames_until([&] {
            CHECK(Box{0, 0, 352, 224}.contains(heart<objclay_heart>().place()));
            return is_back();
        });
        CHECK(round < last_round);
        last_round = round;
    }
    CHECK(last_round > 60);
}

TEST_CASE("the fifth blow breaks the heart: it leaves a meal, and takes mouths and pins along") {
    Head head(roomPasFinale_phase3_inside_new);
    create<objMouth_bullet2>(300, 60);
    // Four blows add up to 8 damage and leave it standing; the fifth brings 10 and breaks it.
    strike<objclay_heart>(4);
    REQUIRE(exists<objclay_heart>());
    REQUIRE(exists<objMouthbulletspawn>());
    strike<objclay_heart>(1);
    CHECK(!exists<objclay_heart>());
    CHECK(!exists<objMouthbulletspawn>());
    CHECK(!exists<objMouth_bullet2>());
    CHECK(kill_counter_get() == 0);

    him().hp = 1;
    const Instance& meal = *first(info<objSushi_gold>);
    for (int frame = 0; frame < 90; frame++) {  // longer than from one pin to the next
        play();
        CHECK(!exists<objinside_bullet>());
    }
    him().x = meal.x;
    him().y = meal.y;
    play(2);
    CHECK(him().hp == 12);
}

TEST_CASE("a heart that is broken in the middle of the ground leaves its meal on top") {
    Head head(roomPasFinale_phase3_inside_new);
    Instance& buried = heart<objclay_heart>();
    // Waits until there is ground 12 pixels above the heart as well, so that a meal left exactly
    // there could be stuck.
    frames_until([&] { return buried.meets<objSolid>(buried.x, buried.y - 12); });
    buried.destroy();
    const Instance& meal = *first(info<objSushi_gold>);
    CHECK(!meal.meets<objSolid>());
}

TEST_CASE("the hand takes him wherever he is, with his health, and sets him down in the next room") {
    Head head(inside[0]);
    him().hp = 5;
    heart<objclay_heart>().destroy();
    const int hand_comes = frames_until([] { return exists<objHandGrab>(); });
    CHECK(!first(info<objHandGrab>)->visible);
    // Moved after the hand has come but while it is still unseen: it must take him from here, not
    // from where he stood before.
    him().x = 250;
    const int hand_closes = frames_until([] { return !exists<objPlayer1>(); });
    // Counted from the end of the heart, he vanishes after 307 frames, however the two waits share
    // them.
    CHECK(hand_comes + hand_closes == 200 + 107);
    CHECK(IniFile("temp").number("player", "hp", 0) == 5);
    CHECK(frames_until(leaves) == 87);
    CHECK(requested_room() == roomPasFinale_phase2);
}

TEST_CASE("whoever dies under the hand is not carried on by it") {
    // 306 is one frame short of the 307 after which the hand has him in the case above.
    for (int dies_after : {0, 150, 201, 290, 306}) {
        INFO("after ", dies_after);
        Head head(inside[1]);
        heart<objclay_heart>().destroy();
        play(dies_after);
        him().destroy();
        frames_until(leaves);
        CHECK(requested_room() == roomShadowLevel_4);
    }
}

TEST_CASE("the heart that she has spat out can be struck once it goes its round, and with it ends the fight") {
    Head head(roomPasFinale_phase6);
    him().can_damage = false;
    create<objclay_heartspit>(266, 99);
    him().x = 244;
    play(25);
    input::key('X', true);
    play(30);
    input::release_all();
    // The blow with X must have cost nothing. Once can_damage holds, nine strikes take 18 of the
    // 20 and the tenth takes the rest.
    CHECK(heart<objclay_heartspit>().hp == 20);
    frames_until([] { return heart<objclay_heartspit>().can_damage; });
    strike<objclay_heartspit>(9);
    REQUIRE(exists<objclay_heartspit>());
    strike<objclay_heartspit>(1);
    REQUIRE(exists<objclay_heartblue2>());

    // Both are made after the heart has broken, and one frame must be enough to clear them away.
    create<objBoss_blade_7slow>(100, 100);
    create<objGunFire_Spawnerslow>(100, 100);
    play(1);
    CHECK(!exists<objBoss_blade_7slow>());
    CHECK(!exists<objGunFire_Spawnerslow>());

    SUBCASE("he looks on while it bursts") {
        play(100);
        CHECK(exists<objsub_clayend>());
        CHECK(!exists<objPlayer1>());
        play(200);
        CHECK(!exists<objclay_heartblue2>());
    }
    SUBCASE("he has died together with it") {
        him().destroy();
        play(99);
        CHECK(!exists<objsub_clayend>());
        frames_until(leaves);
        CHECK(requested_room() == roomShadowLevel_4);
    }
    // Runs after either subcase, since files and globals would carry over into later cases.
    for (const char* file : {"postpacifist.ini", "failedpacifist.ini", "keycostume1.ini"}) delete_file(file);
    global.postpacifist = global.failedpacifist = false;
}

TEST_CASE("pins come one by one, prick once, and end in the clay") {
    Head head(inside[0]);
    create<objinside_bullet_spawn1>(52, 56);
    play(1);
    CHECK(count<objinside_bullet>() == 1);
    // The first pin comes on frame 1 and the second on frame 82, so the pace is 81 frames.
    play(80);
    CHECK(count<objinside_bullet>() == 1);
    play(1);
    CHECK(count<objinside_bullet>() == 2);
    him().hp = 12;
    him().x = 330;
    // By frame 282 a fourth pin has been due, on frame 244, so at most 3 means that earlier ones
    // have ended.
    play(200);
    CHECK(count<objinside_bullet>() <= 3);
    create(info<objinside_bullet>, him().x, him().y - 12);
    play(3);
    CHECK(him().hp == 10);
}
