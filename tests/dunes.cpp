// Outcasts, the stone, the guest in the deck chair, and levels in which a nudge kills nobody.
#include "enemies/enemy.h"
#include "framework/hud.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"

// The tests place an enemy in a small street of their own, or enter a level, and then watch it for
// a number of frames or strike it. births() notes when shots appear, while strike() delivers a hit
// without any weapon. Kills are kept in two places, the HUD's count for the room and the lasting
// counter, and the last test tells them apart.
class objChair_ob;
class objChairblank_ob;
class objChairdrink_ob;
class objChuckerSwitch;
class objOutcast_rewrite;
class objOutcastAxe;
class objOutcastMask;
class objSad_ob;
class objShade_ob;
class objStone;
class objstone_fire;

static const Land Street = Land("a street").letter<objSolidBlock>('#').letter<objChuckerSwitch>('|');
ROOM(alley, Street) {
    // With cells of 16 pixels the two markers stand at 8 * 16 = 128 and 13 * 16 = 208. The left
    // one ends at 144, so an outcast between them keeps to 144 to 208.
    plan.map(R"(
   #    |    |
######################
######################
)");
}

// The cast is unchecked, so the type must be one derived from objEntity.
static objEntity& made(const Type& type, double x, double y) { return static_cast<objEntity&>(create(type, x, y)); }

static void strike(Instance* it) {
    REQUIRE(it);
    static_cast<objEntity*>(it)->is_attacked = true;
    static_cast<objEntity*>(it)->take_damage = 4;
    play(3);
}

// The frames at which a new one appears.
static std::vector<int> births(const Type& shot, int frames) {
    std::vector<int> when;
    for (int frame = 1; frame <= frames; frame++) {
        play();
        if (first(shot)) when.push_back(frame);
        // Each shot is destroyed as soon as it is noted. Otherwise it would be found again in the
        // next frame, or might reach the player.
        destroy_all(shot);
    }
    return when;
}

TEST_CASE("an outcast throws at whoever keeps his distance, and a stone at nobody") {
    Playground ground({"alley"});
    SUBCASE("far") {
        create<objPlayer1>(320, 192);
        made(info<objOutcast_rewrite>, 170, 184);
        // The throws lie 112 frames apart, so a fourth would come at 366, well after the 260
        // watched here.
        CHECK(births(info<objOutcastAxe>, 260) == std::vector{30, 142, 254});
    }
    SUBCASE("near") {
        create<objPlayer1>(202, 192);
        made(info<objOutcast_rewrite>, 170, 184);
        CHECK(births(info<objOutcastAxe>, 260).empty());
    }
    SUBCASE("the stone") {
        create(info<objStone>, 300, 184);
        CHECK(births(info<objstone_fire>, 340) == std::vector{51, 191, 331});
    }
}

TEST_CASE("an outcast keeps between his markers, on whichever side the player turns up") {
    Playground ground({"alley"});
    auto& player = create<objPlayer1>(320, 192);
    objEntity& outcast = made(info<objOutcast_rewrite>, 190, 184);
    for (int frame = 0; frame < 900; frame++) {
        // He stands on the left for 22 frames out of every 112.
        player.x = frame % 112 >= 90 ? 20 : 320;  // changes sides while he walks
        player.invincible = 10;
        play();
        REQUIRE((outcast.x > 144 && outcast.x < 208));
    }
    kill_counter_set(0);
    strike(&outcast);
    strike(first(info<objOutcastMask>));
    // The outcast and his mask are struck separately but make one kill together.
    CHECK(kill_counter_get() == 1);
}

struct Holiday : Playground {
    Console console;
    explicit Holiday(std::string_view level) : Playground({level}) {
        kill_counter_set(0);
        while (!exists<objPlayer1>()) play();
        play();
    }
};

TEST_CASE("the guest gets up without shade and drink, and his death counts in the room alone") {
    Holiday town(room96_FIXED);
    const Type* guest = &info<objChair_ob>;
    // doctest runs the whole test anew for each subcase, so the town is fresh and guest points at
    // the chair again.
    SUBCASE("seated") {}
    SUBCASE("standing") {
        strike(first(info<objShade_ob>));
        CHECK(!exists<objSad_ob>());
        strike(first(info<objChairdrink_ob>));
        play(60);
        CHECK((!exists<objChair_ob>() && exists<objChairblank_ob>()));
        CHECK(first<objHUD>()->kill_count == 0);
        guest = &info<objSad_ob>;
    }
    strike(first(*guest));
    CHECK((!exists<objSad_ob>() && !exists<objChair_ob>()));
    CHECK(first<objHUD>()->kill_count == 1);
    CHECK(kill_counter_get() == 0);
}
