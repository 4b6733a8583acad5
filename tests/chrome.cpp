// The chrome stages are memories: nothing in them counts, and nothing but he has a colour.
#include "enemies/enemy.h"
#include "framework/hud.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "visit.h"

class objSoul_fixed;
class objGameSaved;
class objPara;

namespace {

class Memory : public Visit {
public:
    using Visit::Visit;

    // Carries him along the whole stage, so that everybody wakes.
    void tour(const std::function<void()>& each_frame) {
        // Two pixels a frame: a room 352 wide would take 156 frames. Height, speed and
        // invincibility are set anew each time, so that neither a fall nor a hit can end the tour
        // early.
        for (double x = 40; x < room.width; x += 2) {
            objPlayer1* player = first<objPlayer1>();
            REQUIRE(player);
            player->x = x;
            player->y = 40;
            player->hsp = player->vsp = 0;
            player->invincible = 10;
            play();
            each_frame();
        }
    }

private:
    Console console;
};

}

TEST_CASE("whoever is struck or pushed into a pit in a chrome stage, the count stays") {
    for (std::string_view stage : {roomChromeStage_1, roomChromeStage_2, roomChromeStage_3, roomChromeStage_4,
                                   roomChromeStage_5, roomChromeStage_6})
        for (int kills : {0, 7}) {
            CAPTURE(stage);
            Memory memory(stage, kills);
            int struck = 0;
            memory.tour([&] {
                for (objEnemy& it : all<objEnemy>()) {
                    it.is_attacked = true;
                    // From a count of 0 each blow takes all the health there is; from 7 it takes
                    // 2, and the enemy is also dropped to y 400.
                    it.take_damage = kills == 0 ? it.hp : 2;
                    if (kills > 0) it.y = 400;
                    struck++;
                }
            });
            // Without this the test would also pass in a stage where no enemy was ever met.
            CHECK(struck > 0);
            CHECK(kill_counter_get() == kills);
        }
}

TEST_CASE("he is the only colour in a chrome stage") {
    for (std::string_view stage : {roomChromeStage_1, roomChromeStage_2, roomChromeStage_3}) {
        CAPTURE(stage);
        Memory memory(stage, 1);
        for (const Type* exempt : {&info<objSoul_fixed>, &info<objGameSaved>})
            for (Instance& it : all(*exempt)) it.remove();
        memory.tour([&] {
            // Done on each frame and not once before the tour, so that one which appears on the
            // way is caught too.
            for (Instance& parachute : all(info<objPara>)) parachute.remove();  // it keeps its red
            // Looking at each pixel is slow, so one frame in sixty is drawn and searched.
            if (game::frames_played() % 60 != 0) return;
            const Point he = first<objPlayer1>()->place();
            CAPTURE(he.x);
            first<objHUD>()->visible = false;
            const Picture& seen = game::draw_frame();
            int coloured = 0;
            for (int y = 0; y < seen.height; y++)
                for (int x = 0; x < seen.width; x++) {
                    const Colour it = seen.at(x, y);
                    // The picture counts from the view's corner and he from the room's, so the
                    // view is added before the distance is taken. The circle of 48 pixels leaves
                    // out his own colours.
                    if (distance({view.x + x, view.y + y}, he) < 48) continue;
                    // Grey has equal channels and gives 0. A slight tint passes: 200, 190, 180
                    // gives 20, while 200, 170, 150 gives 50 and counts.
                    coloured += std::abs(it.red() - it.green()) + std::abs(it.green() - it.blue()) > 40;
                }
            CHECK(coloured == 0);
        });
    }
}

TEST_CASE("each chrome stage takes over from the theme before it") {
    Memory memory(roomShadowLevel_1, 0);
    const Sound* before = &snd_seawaves;
    for (const Sound* theme : {&snd_rroverworld, &snd_desolatedemise, &snd_iceworld}) {
        REQUIRE(playing(*before));
        go_to_next_room();
        play(2);
        CHECK(!playing(*before));
        CHECK(playing(*theme));
        // The theme just heard is the one that must fall silent after the next change of room.
        before = theme;
    }
}
