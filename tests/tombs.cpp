// The way into the tombs of Vuzezerid, and what their machines may and may not do.
#include "enemies/enemy.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "visit.h"

// Sends the player through two rooms of the tombs with a given number of kills, and checks what
// the kill count changes and what must leave it unchanged.
class objBat_tomb;
class objVunt_Icetransfer;

TEST_CASE("the glacier swallows him, and only he who has spared nobody looks back") {
    // 196 and 197 lie on either side of the limit, and only 197 brings the other sprite.
    for (double kills : {0, 196, 197}) {
        CAPTURE(kills);
        Visit visit(roomTransfer_Ice, kills);
        play(135);
        CHECK((first(info<objVunt_Icetransfer>)->sprite == find_sprite("sprite1915_1")) == (kills == 197));
        play(50);
        CHECK(!exists<objVunt_Icetransfer>());
        play(75);
        CHECK(room.name != roomTransfer_Ice);
    }
}

TEST_CASE("a bat that he lures under a ram lives on") {
    Visit visit(roomFrostLevel_13, 203);
    play(5);
    objPlayer1& he = *first<objPlayer1>();
    Ref<objEnemy> bat = static_cast<objEnemy&>(*nearest(info<objBat_tomb>, {59 * tile_size, 8 * tile_size}));
    for (int frame = 0; frame < 400 && bat; frame++) {
        // Renewed each frame, so that he outlasts the whole watch.
        he.invincible = 10;
        // He stays near the bat for 30 frames and then waits further left, while the bat is held
        // at column 51.5.
        he.x = (frame < 30 ? 56 : 48) * tile_size;
        he.y = 12 * tile_size - 1;
        if (frame >= 30) {  // before the anvil
            bat->x = 51.5 * tile_size;
            bat->y = 9 * tile_size;
        }
        play();
    }
    CHECK(bat.get());
    // A bat killed by the machine and counted as his would show here.
    CHECK(kill_counter_get() == 203);
}
