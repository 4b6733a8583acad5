// The later levels of the desert: thorns and a pit stand near residents, and the balloon must not go astray.
#include "enemies/enemy.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "visit.h"

// Pushes the residents of desert levels about at random and checks that they survive it, then
// plays through two lives with the balloon. Each case opens its level through Outing, which lets
// five frames pass before anything is looked at. Residents are kept as Ref, so that one who is
// gone by the next look fails the check.
class objActivation_DD;
class objActivation_RR;

namespace {
struct Outing : Visit {
    explicit Outing(std::string_view level) : Visit(level) { play(5); }
};
}

TEST_CASE("however he is jostled, nobody in canyon or camp dies or lands among the thorns") {
    for (std::string_view level : {room176_FIXED, roomLevel4_2_FIXED}) {
        CAPTURE(level);
        Outing outing(level);
        destroy_all<objActivation_DD>();
        wake<objEnemy>();
        std::vector<Ref<objEnemy>> residents;
        for (objEnemy& it : all<objEnemy>()) residents.push_back(it);
        for (const Ref<objEnemy>& it : residents)
            for (int shove = 0; shove < 24; shove++) {
                REQUIRE(it);
                CAPTURE(it->start.x);
                // The first twelve shoves go within 45 degrees of 0, the other twelve within 45
                // degrees of 180, so he is driven out one way and back the other.
                it->add_speed(3, shove < 12 ? random(-45, 45) : random(135, 225));  // as a touch does
                first<objPlayer1>()->invincible = 100;
                play(20);
                REQUIRE(it);
                // y grows downwards: he may end up higher than he began, but not a whole tile
                // lower.
                CHECK(it->y < it->start.y + tile_size);
            }
    }
}

TEST_CASE("whoever is pushed off a deck, a roof or an awning survives it") {
    for (std::string_view level : {roomLevel4_1_fixed, roomLevel6_1_fixed, roomLevel_2_FIXED, room96_FIXED}) {
        CAPTURE(level);
        Outing outing(level);
        destroy_all<objActivation_DD>();
        destroy_all<objActivation_RR>();
        wake<objEnemy>();
        std::vector<Ref<objEnemy>> residents;
        for (objEnemy& it : all<objEnemy>()) residents.push_back(it);
        // Here everybody is shoved in the same frame, and the 20 frames after it are shared.
        for (int shove = 0; shove < 24; shove++) {
            for (const Ref<objEnemy>& it : residents) {
                REQUIRE(it);
                it->add_speed(3, shove < 12 ? random(-45, 45) : random(135, 225));
            }
            for (auto& player : all<objPlayer1>()) player.invincible = 100;
            play(20);
        }
        // Whoever is still in the air after the last shove gets time to come down.
        play(60);
        for (const Ref<objEnemy>& it : residents) CHECK(it);
    }
}

TEST_CASE("the balloon lies ready again after a death, and stays behind at the gate") {
    Outing outing(room176_FIXED);
    for (int life = 0; life < 2; life++) {
        CHECK(!global.para);
        objPlayer1* player = first<objPlayer1>();
        REQUIRE(player);
        for (int frame = 0; frame < 60; frame++) {
            player->x = std::min(player->x + 2, 110.0);
            play();
        }
        REQUIRE(global.para);
        if (life == 1) break;
        player->destroy();
        for (int frame = 0; frame < 900 && !exists<objPlayer1>(); frame++) play();
    }
    // He leaves with the balloon taken, so a cleared flag means that it stayed behind.
    go_to(room97_FIXED);
    play(2);
    CHECK(!global.para);
}
