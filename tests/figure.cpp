/*
 * Draws small figures into a picture of 40 by 40 and compares single pixels with the palette shade
 * expected there. The points are picked so that one tells light from shadow, or a part from what
 * lies behind it.
 */
#include "art/figure.h"

#include "checks.h"

namespace {

Picture drawn(const std::function<void(Figure&)>& draw) {
    Picture picture(40, 40);
    Figure f(picture);
    draw(f);
    f.outline(Colour{});
    return picture;
}

// Its four points lie 16 from the centre at (20, 20), so it covers the same place when mirrored
// about x = 20.
const Figure::Curve round_one{{20, 4}, {36, 20}, {20, 36}, {4, 20}};

}

TEST_CASE("a form is lit from the upper left, whichever way round it is drawn") {
    for (bool mirrored : {false, true}) {
        Picture p = drawn([&](Figure& f) {
            f.group({.at = {mirrored ? 40.0 : 0.0, 0}, .mirrored = mirrored}, [&] { f.form(round_one, Sea); });
        });
        CHECK(p.at(13, 13) == Sea[1]);
        CHECK(p.at(29, 29) == Sea[4]);
        CHECK(p.at(5, 5) == Colour{});
    }
}

TEST_CASE("a part lays line and shadow on what is behind it, but not at its root nor on thin air") {
    auto over_wall = [](PartRelief relief) {
        return drawn([&](Figure& f) {
            // The wall spans x 0 to 20, the part x 5 to 35 and y 10 to 20. So rows 9 and 20 carry
            // its line and row 21 its shadow, while x = 30 has no wall behind it and stays empty.
            f.dot({0, 0}, Gold[1], 20, 40).part([&] { f.dot({5, 10}, Sea[1], 30, 10); }, relief);
        });
    };
    Picture p = over_wall({});
    CHECK(p.at(15, 9) == p.at(15, 20));
    CHECK(p.at(15, 9) != Gold[1]);
    CHECK(p.at(15, 8) == Gold[1]);
    CHECK(p.at(15, 21) == Gold[2]);
    CHECK(p.at(30, 20) == Colour{});
    CHECK(over_wall({.root = {15, 20}}).at(15, 20) == Gold[1]);
}

TEST_CASE("paint keeps the light of its part and stays on it, also when it reaches beyond the frame") {
    Picture p = drawn([](Figure& f) {
        f.dot({0, 0}, Leaf[2], 40, 40);
        f.part([&] { f.form(round_one, Sea).patch({{-50, -50}, {90, -50}, {90, 90}, {-50, 90}}, Ember); });
        f.fold({{-9, 38}, {50, 39}}).line({{38, -9}, {39, 50}}, Ink, 3);
    });
    // The patch is larger than the frame, yet takes the shades of the form beneath it.
    CHECK(p.at(13, 13) == Ember[1]);
    CHECK(p.at(29, 29) == Ember[4]);
    CHECK(p.at(2, 2) == Leaf[2]);
}
