// The way into Vuzezerid, and two of the families that he meets there.
#include "enemies/enemy.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"

// Steps rooms frame by frame and checks which instances, sounds and positions are there after a
// fixed number of frames. The first test plays roomFrostLevel_1; the other two use frozen_pond, a
// small room of solid blocks built here, and fill it through resident(). Frame counts add up
// within a test, so an extra play() shifts the checks after it.
class objBoat_InLevel;
class objChilly;
class objChilly_sleep;
class objChilly_sleep_2;
class objChilly_tomb;
class objSkyWingedObserver2;
class objWingedObserver;
class objZzzSpawn;
class objZzzSpawn2;
class object698;

static const Land Pond = Land("a pond").letter<objSolidBlock>('#');
ROOM(frozen_pond, Pond) {
    plan.map(R"(
######################
######################
)");
}
constexpr double on_its_floor = 184;

static objEnemy& resident(const Type& kind, double x) { return static_cast<objEnemy&>(create(kind, x, on_its_floor)); }

TEST_CASE("the boat sets him down, and only then the harbour's floes, its theme and the level are there") {
    Console console;
    Playground game({roomFrostLevel_1});
    // Started by hand, so that the silence checked later means a sound that was stopped, not one
    // that never played.
    loop(snd_happydemonparty);
    play(266);
    CHECK(!exists<objPlayer1>());
    CHECK(!first(info<objBoat_InLevel>)->visible);
    CHECK(!playing(snd_happydemonparty));
    play(1);
    REQUIRE(exists<objPlayer1>());
    CHECK(first(info<objBoat_InLevel>)->visible);
    CHECK(playing(snd_iceworld));
    play(60);
    CHECK(first<objPlayer1>()->place() == Point{24, 192});
}

TEST_CASE("a winged observer bobs until he is pushed, and only the tireless take off again") {
    for (auto [kind, flies_on] :
         {std::pair{&info<objWingedObserver>, false}, {&info<objSkyWingedObserver2>, true}, {&info<object698>, true}}) {
        CAPTURE(kind->name);
        Playground game({"frozen_pond"});
        objEnemy& it = resident(*kind, 330);
        // Height is taken from on_its_floor, not from where the call begins, and y shrinks
        // upwards: a y of 119 counts as 65. Starting at 0 hides a dip below that line.
        auto highest_within = [&](int frames) {
            double highest = 0;
            for (int i = 0; i < frames; i++) {
                play();
                highest = std::max(highest, on_its_floor - it.y);
            }
            return highest;
        };
        CHECK(highest_within(49) == 0);
        CHECK(highest_within(300) == doctest::Approx(65).epsilon(0.05));
        CHECK(it.x < 200);
        it.add_speed(1, 0);
        // These frames let the flight under way run out, so that its height is not taken for a new
        // take-off.
        play(100);
        CHECK((highest_within(200) > 40) == flies_on);
    }
}

TEST_CASE("the chainsaw gets every chilly but the tombs' own, and a sleeper takes only its own snore along") {
    Playground game({"frozen_pond"});
    kill_counter_set(0);
    for (const Type* kind : {&info<objChilly>, &info<objChilly_tomb>, &info<objChilly_sleep>})
        resident(*kind, 100).sawn();
    resident(info<objChilly_sleep_2>, 200);
    // Three were sawn; the tomb's own, still there below, is the one that does not count.
    CHECK(kill_counter_get() == 2);
    CHECK(exists<objChilly_tomb>());
    CHECK(!exists<objZzzSpawn>());
    CHECK(exists<objZzzSpawn2>());
}
