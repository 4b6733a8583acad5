// Those who are only there to be looked at, for as long as somebody looks.
#include "samples.h"

// Watches figures that take no part in a fight, over enough frames for drift, copies or a lost
// position to show.
class objBlueEye;
class objRestingObserverLord;
class objRestingObserverLord_grey;
class objShadowbutterflyred;

TEST_CASE("a shadow butterfly keeps to its bit of air") {
    Playground playground;
    Instance& butterfly = create(info<objShadowbutterflyred>, 100, 50);
    double left = 100, right = 100;
    // 19000 frames let even a small drift in each round add up beyond the bounds of 94 and 121.
    for (int frame = 0; frame < 380 * 50; frame++) {
        play();
        left = std::min(left, butterfly.x);
        right = std::max(right, butterfly.x);
    }
    CHECK(left == doctest::Approx(94));
    CHECK(right == doctest::Approx(121));
}

TEST_CASE("an eye that blinks is always one eye") {
    Playground playground;
    create<objBlueEye>(100, 50);
    play(191 * 5 + 10);
    // After 965 frames there must still be one eye, on its first frame and in its old place.
    CHECK(count(info<objBlueEye>) == 1);
    CHECK(first(info<objBlueEye>)->frame == 0);
    CHECK(first(info<objBlueEye>)->place() == Point{100, 50});
}

TEST_CASE("lords float at a height of their own, and the grey one comes to rest where it was") {
    Playground playground;
    Instance& lord = create(info<objRestingObserverLord>, 100, 3);
    Instance& grey = create(info<objRestingObserverLord_grey>, 200, 200);
    play();
    // The heights 3 and 200 given at creation must not matter.
    CHECK(lord.y == doctest::Approx(90));
    CHECK(grey.y == doctest::Approx(40));
    std::string places;
    grey.clicked();
    for (int frame = 0; frame < 12; frame++) {
        // The second click falls into the shaking, which must still end at 0.
        if (frame == 3) grey.clicked();
        play();
        places += std::to_string(whole(grey.x - 200)) + ' ';
    }
    CHECK(places == "0 -2 -2 2 2 0 0 0 0 0 0 0 ");
}
