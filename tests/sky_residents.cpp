// Those who live in heaven, and the star that reaches the last of them.
#include "enemies/enemy.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "visit.h"

class obj662;
class object696;
class object697;
class object699;
class object744;
class object746;
class object747;
class object748;
class object749;
class object750;
class object1533;
class objChainHitBox;
class objcrusty;
class objcrustycat;
class objEnemyActivation_CTH_2_obsevers;
class objPlatforminvis;
class objPowerup;
class objSkyBulb;
class objSkyBulb2;
class objSkyChest;
class objSkyParaserver;
class objSkyParasever_check;
class objSpikeBall_sky;

static const Land Terrace = Land("a terrace").letter<objSolidBlock>('#');
// The outer walls close both ends, and a third one, just as high, parts the room in two; the floor
// runs on beneath all three.
ROOM(terrace, Terrace) {
    plan.map(R"(
##        ##        ##
##        ##        ##
##        ##        ##
######################
######################
)");
}

namespace {
struct OnTheTerrace : Playground {
    // The base sets up the room before the count is written, and each terrace writes its own, so
    // no case starts with the kills of the one before.
    explicit OnTheTerrace(double kills = 0) : Playground({"terrace"}) { kill_counter_set(kills); }
};
// The cast is unchecked, so the kind has to be derived from objEnemy.
objEnemy& settle(const Type& kind, double x, double y = 184) { return static_cast<objEnemy&>(create(kind, x, y)); }
}

TEST_CASE("a bulb stings in its sleep, and wakes for whoever comes close") {
    // At 18 away nothing happens, at 15 the bulb wakes but does not sting yet, and at 9 it does
    // both. A sting costs 2, and three frames of touching must not cost more.
    for (auto [away, wakes, stings] : {std::tuple{18.0, false, false}, {15.0, true, false}, {9.0, true, true}}) {
        CAPTURE(away);
        OnTheTerrace terrace;
        const objEnemy& bulb = settle(info<objSkyBulb>, 100);
        const objPlayer1& player = create<objPlayer1>(100 - away, 192);
        const double health = player.hp;
        play(3);
        CHECK((bulb.animation_speed > 0) == wakes);
        CHECK(health - player.hp == (stings ? 2 : 0));
    }
}

TEST_CASE("what the axe and the star do to each, and what of it is counted") {
    enum Fate { lives, counted, uncounted };
    struct Case {
        const Type& kind;
        Fate by_axe, by_star, by_star_after_a_blow;
    };
    for (const Case& c :
         {Case{info<objSkyBulb>, counted, counted, counted}, Case{info<objSkyBulb2>, counted, lives, counted},
          Case{info<objSkyChest>, lives, counted, counted}, Case{info<object699>, counted, lives, counted},
          Case{info<objSpikeBall_sky>, uncounted, lives, counted},
          Case{info<objSkyParaserver>, counted, counted, counted},
          Case{info<objSkyParasever_check>, lives, counted, counted},
          Case{info<object697>, uncounted, lives, counted}}) {
        CAPTURE(c.kind.name);
        auto fate = [&](double blow, bool star) {
            // With one kill to start from, a counted death shows as 2 and an uncounted one as 1.
            // None would not do: the inspector does not stay for one without kills, and would pass
            // for dead here.
            OnTheTerrace terrace(1);
            objEnemy& it = settle(c.kind, 100);
            it.is_attacked = blow > 0;
            it.take_damage = blow;
            if (star) it.sawn();
            play(3);
            // A death that is counted twice would show as 3.
            REQUIRE(kill_counter_get() <= 2);
            return first(c.kind) ? lives : kill_counter_get() == 2 ? counted : uncounted;
        };
        CHECK(fate(20, false) == c.by_axe);
        CHECK(fate(0, true) == c.by_star);
        // Four of these survive the star alone, yet die of it after a blow of 0.5, and then even
        // the two that the axe kills uncounted are counted.
        CHECK(fate(0.5, true) == c.by_star_after_a_blow);
    }
}

TEST_CASE("a wall keeps the ghost from him, but not the trunk") {
    OnTheTerrace terrace;
    create<objPlayer1>(300, 192).can_damage = false;
    // Both set out from the same spot with him far to the right, so only the wall between can part
    // them.
    const objEnemy &ghost = settle(info<objSkyChest>, 60), &trunk = settle(info<object699>, 60);
    // The ghost may turn back, so its greatest x is kept; the trunk is judged by where it ends.
    double furthest = 0;
    for (int frame = 0; frame < 400; frame++) {
        play();
        furthest = std::max(furthest, ghost.x);
    }
    CHECK((furthest > 125 && furthest < 140));
    CHECK(trunk.x > 192);
}

TEST_CASE("a paraserver lands as one walker, and nobody has died of it") {
    struct Case {
        const Type &arrival, &mark, &walker;
        // Stays null where nothing but the walker is expected.
        const Type* para = nullptr;
    };
    for (const Case& c : {Case{info<objSkyParaserver>, info<objPlatforminvis>, info<obj662>},
                          Case{info<objSkyParasever_check>, info<objPlatforminvis>, info<obj662>},
                          Case{info<object696>, info<objPlatforminvis>, info<obj662>},
                          Case{info<object746>, info<object744>, info<object747>, &info<object1533>},
                          Case{info<object748>, info<object744>, info<object749>, &info<object750>}}) {
        CAPTURE(c.arrival.name);
        OnTheTerrace terrace(1);
        create(c.mark, 92, 176);
        create(c.arrival, 100, 150);
        play(70);
        // The arrival itself must be gone by now, with its walker as the one enemy left.
        CHECK(count<objEnemy>() == 1);
        CHECK(first(c.walker));
        // Turning into a walker is no death, so the count stays at the 1 it began with.
        CHECK(kill_counter_get() == 1);
        if (!c.para) continue;
        CHECK(first(*c.para));
        // What was still there after 70 frames has to be gone after 470.
        play(400);
        CHECK(!first(*c.para));
    }
}

TEST_CASE("the inspector never comes for one who has killed nobody") {
    OnTheTerrace terrace;
    create<objPlatforminvis>(92, 176);
    create<objSkyParasever_check>(100, 150);
    // With one kill the same set-up gives a walker in the test above, so only the missing kill
    // accounts for the empty terrace.
    play(70);
    CHECK(!exists<objEnemy>());
}

TEST_CASE("out of sight a paraserver waits, but the inspector comes all the same") {
    OnTheTerrace terrace(1);
    create<objEnemyActivation_CTH_2_obsevers>(0, 0);
    Ref<Instance> guest = settle(info<objSkyParaserver>, 100, 20),
                  inspector = settle(info<objSkyParasever_check>, 60, 20);
    view.x = 1000;
    play(20);
    CHECK(!guest);
    REQUIRE(inspector.get());
    // From 20 to 30 in 20 frames: it kept coming down while out of view.
    CHECK(inspector->y == 30);
}

TEST_CASE("whoever touches the cat is toast") {
    OnTheTerrace terrace;
    create<objcrustycat>(100, 184);
    create<objPlayer1>(100, 192);
    play(20);
    CHECK(!exists<objPlayer1>());
    REQUIRE(count<objcrusty>() == 1);
    CHECK(std::abs(first(info<objcrusty>)->x - 150) <= 5);
}

// Else both could be spent, with the ghosts still alive.
TEST_CASE("the first star is over before he can reach the other, which comes back when it is spent") {
    Visit visit(roomCloudLevel_6);
    destroy_all<objEnemy>();
    play(40);
    std::vector<Point> stars;
    // The places are copied, because they are needed after a star has been taken.
    for (const Instance& star : all(info<objPowerup>)) stars.push_back(star.place());
    REQUIRE(stars.size() == 2);
    std::ranges::sort(stars, {}, &Point::x);
    objPlayer1& player = *first<objPlayer1>();
    for (const Point& star : stars) {
        player.x = star.x;
        player.y = star.y;
        play(3);
        REQUIRE(exists<objChainHitBox>());
        // This is the time he needs from one star to the other at his own speed; the hit box must
        // not last that long.
        play(whole(std::abs(stars[0].x - stars[1].x) / player.move_speed));
        CHECK(!exists<objChainHitBox>());
        // Both rounds expect the right-hand star: after the first it is the one not yet touched,
        // after the second it has come back, while the left one stays spent.
        REQUIRE(count<objPowerup>() == 1);
        CHECK(distance(first(info<objPowerup>)->place(), stars[1]) < 16);
    }
}
