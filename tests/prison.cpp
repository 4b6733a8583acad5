// The way out of the prison: the struggle, the alarm, and the barrier.
#include "enemies/enemy.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "prison_visit.h"
#include "state/room_names.h"
#include "worlds/prison/land.h"

// Most cases bring officers within reach of the player and wait for a Struggle, which stands in
// the room in his place until he is freed or loses. Five separate blows free him, and too few lead
// to a new beginning. Around this the cases check the kill count, the siren named hell, and the
// blocks that open or stay shut. A PrisonVisit is built first in each round, and because he is
// absent during a struggle, the cases wait for him to come back before they use him again.
class Struggle;
class objChainHitBox;
class objEnemyPiece;
class objPoliceOfficerGenocide;
class objPrisonAlarm;
class objPrisonOfficer;
class objPrisonOfficer_4;
class objPrisonOfficer_Hide2;
class objPrisonOfficer_Hide3;
class objPrisonOfficerAlarm;
class objPrisonOfficer_4_fast;
class objPrisonOfficerGunStand;
class objPrisonOfficerTEST;
class objVuntgenreject;
class objVuntgenscare;
class objgenoblock2_1;
class genoblockstop;
class obj_light_2;

// The floor breaks off after eight tiles and goes on after nine empty ones. With tiles 16 wide the
// gap runs from x 128 to 272, and its middle is 200, where a later case puts him.
ROOM(brink, Cells) {
    plan.map(R"(
 P
########         ########
########         ########
)")
        .like(prison_level);
}

namespace {
template <class T>
bool comes(int frames) {
    for (; frames > 0 && !exists<T>(); frames--) play();
    return exists<T>();
}

// Even turns press and odd turns release, four frames each, so one tap takes 8 frames and five
// take 40. The release is what makes the next press a new blow. With zero times nothing is
// pressed.
void tap(int key, int times) {
    for (int i = 0; i < 2 * times; i++) {
        input::key(key, i % 2 == 0);
        play(4);
    }
}
}

TEST_CASE("the fifth blow frees him of whoever holds him, and leaves one corpse and no pieces") {
    for (const Type* kind : {&info<objPrisonOfficer>, &info<objPrisonOfficer_4>, &info<objPrisonOfficerTEST>,
                             &info<objPrisonOfficer_Hide2>, &info<objPrisonOfficerGunStand>}) {
        CAPTURE(kind->name);
        PrisonVisit prison(room_prisonbasement);
        Instance& officer = create(*kind, 160, 88);
        // He is carried to the officer anew in each frame, since either may move before the hold
        // begins. The loop ends when the Struggle has taken his place, or after 30 frames.
        for (int frame = 0; frame < 30 && exists<objPlayer1>(); frame++) {
            first<objPlayer1>()->x = officer.x - 4;
            first<objPlayer1>()->y = officer.y + 7;  // eye to eye, or the shoves would lift one of them
            play();
        }
        REQUIRE(exists<Struggle>());
        // Four blows must leave him held, so that the fifth, and not an earlier one, is shown to
        // free him.
        tap('X', 4);
        CHECK(!exists<objPlayer1>());
        tap('X', 1);
        CHECK(count<objPlayer1>() == 1);
        CHECK(!first(*kind));
        CHECK(!exists<objEnemyPiece>());
        // The officer killed in the struggle adds nothing to the count.
        CHECK(kill_counter_get() == everybody);
    }
}

TEST_CASE("the pad's attack button breaks either kind of hold") {
    for (const Type* kind : {&info<objPrisonOfficer>, &info<objPrisonOfficerTEST>}) {
        PrisonVisit prison(room_prisonbasement);
        input::pad(0, true);
        create(*kind, 100, 88);
        REQUIRE(comes<Struggle>(100));
        for (int i = 0; i < 10; i++) {
            input::pad_button(0, pad_left_face, i % 2 == 0);
            play(4);
        }
        CHECK(exists<objPlayer1>());
    }
}

TEST_CASE("the chainsaw's work is counted only for officers who stand their ground") {
    const struct {
        const Type& kind;
        bool dies;
        int counts;
    } cases[] = {{info<objPrisonOfficer>, false, 0},
                 {info<objPoliceOfficerGenocide>, true, 0},
                 {info<objPrisonOfficer_Hide2>, true, 1},
                 {info<objPrisonOfficerGunStand>, true, 1}};
    for (const auto& [kind, dies, counts] : cases) {
        CAPTURE(kind.name);
        PrisonVisit prison(room_prisonbasement);
        const Point him = first<objPlayer1>()->place();
        create(kind, him.x + 14, him.y - 8);
        // The hit box is created by itself, without a saw or its look, so one frame of contact
        // decides who dies and who is counted.
        create<objChainHitBox>(him.x, him.y);
        play();
        CHECK(!first(kind) == dies);
        CHECK(kill_counter_get() == everybody + counts);
    }
}

TEST_CASE("two who catch him at once do not make two of him") {
    PrisonVisit prison(room_prisonbasement);
    const Point him = first<objPlayer1>()->place();
    // One stands on each side, a step away, so both can catch him at the same moment. Ten taps
    // follow, twice what one hold needs, and would bring out a second player if there were a
    // second hold.
    for (int side : {-1, 1}) create<objPrisonOfficer>(him.x + side, him.y - 8);
    REQUIRE(comes<Struggle>(5));
    CHECK(count<Struggle>() == 1);
    tap('X', 10);
    CHECK(count<objPlayer1>() == 1);
}

TEST_CASE("whoever catches him from a ledge falls with him, and whoever stood beside them is seen again") {
    PrisonVisit prison("brink");
    const Point ledge{first<objPlayer1>()->x + 48, first<objPlayer1>()->y - 48};
    create<objSolidBlock>(ledge.x, ledge.y);
    // Both officers are near enough to catch him, but one hold takes one of them. After the five
    // blows that one is dead, and the other must be left and visible again.
    for (double x : {ledge.x - 3, ledge.x - 2}) create(info<objPrisonOfficer>, x, ledge.y - 8);
    first<objPlayer1>()->x = ledge.x - 8;
    first<objPlayer1>()->y = ledge.y;
    REQUIRE(comes<Struggle>(5));
    play(30);
    CHECK(first(info<Struggle>)->y > ledge.y + 30);
    tap('X', 5);
    CHECK(exists<objPlayer1>());
    REQUIRE(count<objPrisonOfficer>() == 1);
    CHECK(first(info<objPrisonOfficer>)->visible);
}

TEST_CASE("an officer who arrests nobody is not drawn into the struggle beside him") {
    PrisonVisit prison(room_prisonbasement);
    const Point him = first<objPlayer1>()->place();
    const Instance& bystander = create(info<objPrisonOfficer_Hide3>, him.x - 2, him.y - 8);
    create(info<objPrisonOfficer>, him.x + 8, him.y - 8);
    REQUIRE(comes<Struggle>(5));
    // Read once the struggle has begun, so that only a shift during the 30 frames of the hold can
    // make the difference. The officer who did arrest him must meanwhile share the struggle's x.
    const double stood = bystander.x;
    play(30);
    CHECK(bystander.x == stood);
    CHECK(first(info<objPrisonOfficer>)->x == first(info<Struggle>)->x);
}

TEST_CASE("a struggle that is lost puts out lamps and siren, and he begins again in the first block") {
    PrisonVisit prison(roomPrisonLevel_cap8);
    const Point him = first<objPlayer1>()->place();
    // Created and destroyed at once, far from the player: this death is what sets off the siren
    // before the real arrest.
    create(info<objPrisonOfficer_Hide2>, him.x + 160, him.y - 8).destroy();
    CHECK(playing(hell));
    create<objPrisonOfficer>(him.x + 60, him.y - 8);
    REQUIRE(comes<Struggle>(100));
    input::key('X', true);  // holding it is one blow
    // The struggle still stands after 300 frames and is lost in the next. Since the held key
    // counts once, it falls short of the five blows.
    play(300);
    CHECK(exists<Struggle>());
    play();
    CHECK(!exists<objPlayer1>());
    CHECK(!exists<obj_light_2>());
    CHECK(!exists<objPrisonAlarm>());
    CHECK(!playing(hell));
    REQUIRE(comes<objPlayer1>(200));
    // He was caught in another room, so this shows that he is sent back, not merely restarted
    // where he lost.
    CHECK(room.name == roomPrisonLevel_cap6);
    CHECK(bool(global.genocide));
}

TEST_CASE("the officer with the whistle follows him upstairs, and the barrier stands until he is dead") {
    PrisonVisit prison(roomPrisonLevel_cap6);
    destroy_all<objPrisonOfficer>();
    first<objPlayer1>()->x = 300;
    REQUIRE(comes<objPrisonOfficerAlarm>(200));
    CHECK(!exists<objgenoblock2_1>());
    first<objPlayer1>()->x = 700;
    first<objPlayer1>()->y = 128;
    Instance& officer = *first(info<objPrisonOfficerAlarm>);
    // The officer has to come up after him by himself, and gets up to 600 frames to reach x 640.
    for (int frame = 0; frame < 600 && officer.x < 640; frame++) play();
    REQUIRE(officer.x >= 640);

    officer.speed_x = 0;
    first<objPlayer1>()->x = 1000;
    first<objPlayer1>()->y = 192;
    input::key(key_right, true);
    REQUIRE(comes<objVuntgenreject>(60));
    input::release_all();
    // He is away while the scene talks. Each turn moves the clock on by 1000 and taps both keys,
    // until he is back or a hundred turns are over.
    for (int line = 0; line < 100 && !exists<objPlayer1>(); line++) {
        drive_clock(1000.0 * (line + 1));
        tap('X', 1);
        tap('Z', 1);
    }
    REQUIRE(exists<objPlayer1>());
    // He set out from 1000 and must be given back on the near side of the barrier.
    CHECK(first<objPlayer1>()->x < 1010);

    officer.destroy();
    destroy_all<objPrisonOfficer_4_fast>();
    play(2);
    CHECK(!exists<genoblockstop>());
    CHECK(playing(hell));
}

TEST_CASE("who is caught in the middle of a jump is not left hanging over the gap") {
    // With no blows the struggle is lost, and the first wait already finds him begun again. With
    // five he is freed above the gap, and the 300 frames let him fall and be replaced. Either way
    // he ends near the start, not at 200.
    for (int blows : {0, 5}) {
        CAPTURE(blows);
        PrisonVisit prison("brink");
        const Point over_the_gap{200, 176};
        first<objPlayer1>()->x = over_the_gap.x;
        first<objPlayer1>()->y = over_the_gap.y;
        create<objPrisonOfficer>(over_the_gap.x, over_the_gap.y - 8);
        REQUIRE(comes<Struggle>(5));
        tap('X', blows);
        REQUIRE(comes<objPlayer1>(600));
        play(300);
        REQUIRE(comes<objPlayer1>(600));
        CHECK(first<objPlayer1>()->x < 64);  // he has begun again
    }
}

TEST_CASE("he comes up through the drain, laughs, and is given back where he stood") {
    PrisonVisit prison(roomPrisonLevel_cap7);
    REQUIRE(comes<objVuntgenscare>(125));
    REQUIRE(comes<objPlayer1>(251));
    CHECK(first<objPlayer1>()->x == 64);
    CHECK(first<objPlayer1>()->y == 192);
}

TEST_CASE("a continue in the prison remembers the pact, but makes none") {
    // One kill short of everybody is enough to leave global.genocide unset after the continue.
    for (double kills : {everybody, everybody - 1}) {
        PrisonVisit prison(roomPrisonLevel_cap6);
        global.happysatan = false;
        global.just_loaded = true;
        // The count and the loaded flag are set before go_to, so that the room finds them when it
        // begins.
        kill_counter_set(kills);
        go_to(room_prisonbasement);
        play(3);
        CHECK(bool(global.genocide) == (kills == everybody));
        CHECK(playing(snd_prisonamb));
    }
}

TEST_CASE("who continues beyond the cell block hears its siren again") {
    for (auto [where, wails] : {std::pair{roomPrisonLevel_cap6, false},
                                {room_prisonbasement, true},
                                {roomPrisonLevel_cap7, true},
                                {roomPrisonLevel_cap10, true}}) {
        CAPTURE(where);
        for (bool continued : {false, true}) {
            PrisonVisit prison(roomPrisonLevel_cap5);
            global.just_loaded = continued;
            go_to(where);
            play(3);
            // The siren needs both: a continue, and a room beyond the block. Walking into the same
            // room without one leaves it silent, and the first room stays silent even after a
            // continue.
            CHECK(playing(hell) == (continued && wails));
        }
    }
}

TEST_CASE("the gate does not take a paused officer for a dead one") {
    PrisonVisit prison(roomPrisonLevel_cap6);
    play(10);
    tap(key_enter, 1);
    // Under the pause exists no longer finds the officers, just as if they were dead. The block
    // must stand nevertheless, or a pause would open the way.
    REQUIRE(!exists<objPrisonOfficer>());
    CHECK(exists<objgenoblock2_1>());
}
