// The bridge in the storm: what could leave a player stuck there, or his count short.
#include "enemies/enemy.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"

// Crossing puts the player on the bridge, and hold_at() pins him to a place for some frames while
// the ice, the sushi and the paraserver act around him. The tests then look at what moved,
// appeared or landed.
class obj642;
class objParaserver;
class objRunningSushi;
class RottenIce;

struct Crossing : Playground {
    Console console;
    objPlayer1* player;
    Crossing() : Playground({roomFrostLevel_5}) {
        while (!(player = first<objPlayer1>())) play();
    }
    // Place and speed are set anew before each frame, so neither falling nor wind adds up, and the
    // renewed invincibility keeps blows from ending the test.
    void hold_at(Point place, int frames) const {
        for (int frame = 0; frame < frames; frame++) {
            player->x = place.x;
            player->y = place.y;
            player->hsp = player->vsp = 0;
            player->invincible = 10;
            play();
        }
    }
};

TEST_CASE("rotten ice gives way, and grows again wherever it fell") {
    Crossing bridge;
    const Point bank = bridge.player->place();
    for (const Instance& slab : all(info<RottenIce>)) {
        CAPTURE(slab.start.x);
        bridge.hold_at(slab.start + Point{16, 0}, 40);
        CHECK(slab.y > slab.start.y);
        CHECK(slab.y < room.height);  // it takes him along
        bridge.hold_at(bank, 150);
        CHECK(slab.y == slab.start.y);
    }
}

TEST_CASE("the sushi does not start before he does") {
    Crossing bridge;
    bridge.hold_at({2376, 64}, 120);
    CHECK(!exists<objRunningSushi>());
    bridge.hold_at({2480, 96}, 40);
    CHECK(exists<objRunningSushi>());
}

TEST_CASE("a paraserver who is butted from below still lands") {
    Crossing bridge;
    bridge.hold_at({480, 80}, 60);
    // The Ref turns empty once the paraserver is gone, which ends the loop below early.
    Ref<Instance> sinking = first(info<objParaserver>);
    REQUIRE(sinking);
    for (int butt = 0; butt < 20 && sinking; butt++) {
        // He follows 28 below it, but no deeper than 112: at y = 80 he is held at 108, at y = 90
        // at 112.
        bridge.hold_at({sinking->x, std::min(sinking->y + 28, 112.0)}, 1);
        bridge.hold_at({480, 80}, 4);
    }
    bridge.hold_at({480, 80}, 400);
    CHECK(count<obj642>() == 1);
}
