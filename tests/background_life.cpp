// What moves in the background neither dies out nor piles up.
#include "samples.h"

class objIdleBird;
class objIdleBirdFly;
class objPlane;
class objPlayer1;
class objSquare_opt;
class objSquare_opt_illusion;
class obj_alt_2;
class obj_light_spawner2;

TEST_CASE("squares that meet are back three seconds later, as many as they were") {
    for (const Type* kind : {&info<objSquare_opt>, &info<objSquare_opt_illusion>}) {
        Playground playground;
        room.width = room.height = 5000;  // the new ones must not meet again by chance
        for (int i = 0; i < 3; i++) {
            Instance& square = create(*kind, 0, 0);
            square.x = square.y = 100;
        }
        play();
        // How many outlive the meeting is left open, none or one. That number must hold through
        // 180 frames and stand at three one frame later, so the wait is pinned down to the frame.
        const int left = count(*kind);
        CHECK(left < 2);
        play(180);
        CHECK(count(*kind) == left);
        play();
        CHECK(count(*kind) == 3);
    }
}

TEST_CASE("whoever is lost in space has a face, and no square in its place") {
    Playground playground;
    const Sprite* square = create(info<objSquare_opt>, 0, 0).sprite;
    for (int i = 0; i < 100; i++) CHECK(create(info<objSquare_opt_illusion>, 0, 0).sprite != square);
}

TEST_CASE("a stream keeps its beat, comes in from outside, and ends beyond the room") {
    Playground playground;
    create<obj_light_spawner2>(room.width + 40, 50);
    create<objPlane>(room.width + 40, 50);
    play(31);
    CHECK(count<obj_alt_2>() == 1);
    play();
    CHECK(count<obj_alt_2>() == 2);
    CHECK(exists<objPlane>());
    play(2000);
    // Were they not taken away beyond the room, their number could only grow through these 2000
    // frames.
    CHECK(count<obj_alt_2>() < 9);
    CHECK(!exists<objPlane>());
}

TEST_CASE("a bird sits until he is nearer than 25 pixels, and flies out of sight") {
    Playground playground;
    Instance& bird = create(info<objIdleBird>, 200, 100);
    Instance& player = create(info<objPlayer1>, 100, 100);
    // Shifts him until exactly 25 pixels lie between his right edge and the bird's left one: a gap
    // of 80 would move him by 55. One more pixel leaves 24, which must startle the bird.
    player.x += bird.box().left - player.box().right - 25;
    play();
    CHECK(exists<objIdleBird>());
    player.x += 1;
    play();
    CHECK(!exists<objIdleBird>());
    player.remove();
    play(300);
    REQUIRE(exists<objIdleBirdFly>());
    // With its lower edge above the top of the room, no part of it is left to see.
    CHECK(first(info<objIdleBirdFly>)->box().bottom < 0);
}
