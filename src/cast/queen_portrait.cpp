// The queen's head. No colour behind her: she also flies about like this.
#include "art/figure.h"
#include "art/pixels.h"
#include "cast/portraits.h"

namespace {

// Four pictures side by side, each 18 by 15: two calm, two angry, and in each pair the mouth is
// shut first and then open. queen() picks by position, so their order matters.
constexpr const char* faces = R"(
..###.........###. ..###.........###. ##...............# ##...............#
.#...#.......#.... .#...#.......#.... .###...........### .###...........###
..5555......5555.. ..5555......5555.. ..5###..3.3..###5. ..5###..3.3..###5.
.566666....566666. .566666....566666. .5666##.3...##666. .5666##.3...##666.
########...####### ########...####### ########...####### ########...#######
.#ww##w3...3w##w#. .#ww##w3...3w##w#. .#www#w3...3w#ww#. .#www#w3...3w#ww#.
..3w##3.....3##3.. ..3w##3.....3##3.. ..3wwww.....www3.. ..3wwww.....www3..
..........3....... ..........3....... ...333....3.333... ...333....3.333...
.11......33....#.. .11......33....#.. .........33....... .........33.......
.............##... .......#######.... .................. .....#########....
.......#######.... .......#wwww#..... .......#####...... ....#w#wwwww#w#...
........4444...... .......#4444#..... .....##wwwww##.... ....#w#######w#...
........###....... ........####...... ....##w#####w##... ....###44444###...
.................. .................. ....#...11....#... .....#w43334w#....
.................. .................. .................. ......#######.....
)";

// Tongues of fire, each burning down to the colour of old embers. They lean the other way in the second frame.
void hair(Figure& f, double flicker, bool angry) {
    // Anger puts Gold outermost and moves Ember[1] in by one; the two inner coats are the same in
    // both moods.
    const Colour coats[] = {angry ? Gold[1] : Ember[1], angry ? Ember[1] : Ember[2], Blood[4], mix(Blood[4], Ink, 0.5)};
    // Flicker is the frame number, 0 or 1. The tips along the top take it with alternating signs,
    // so neighbours sway against each other while the base stays put.
    const Figure::Curve fire{{12, 30},
                             {5, 27},
                             {1, 19, cusp},
                             {4, 21, cusp},
                             {1.5, 14},
                             {2 + flicker, 7, cusp},
                             {5, 11, cusp},
                             {5, 6},
                             {8 - flicker, 0.5, cusp},
                             {11, 5, cusp},
                             {14, 2},
                             {18 + flicker, 0.5, cusp},
                             {20, 5, cusp},
                             {26 - flicker, 0.5, cusp},
                             {26, 8, cusp},
                             {30.5, 4 + flicker, cusp},
                             {31, 12},
                             {29, 19, cusp},
                             {31.5, 17, cusp},
                             {29, 26},
                             {23, 30}};
    f.form(fire, coats[0]);
    for (int coat = 1; coat < 4; coat++) {
        // Each coat starts afresh from the outermost curve, so the shrinking does not pile up.
        Figure::Curve inner = fire;
        // Shrinks toward (17, 30) in the base, so all coats share the bottom edge. In the third, a
        // tip at (8, 0.5) comes to about (10, 6.7).
        for (CurvePoint& point : inner)
            point.at = {17 + (point.at.x - 17) * (1 - 0.075 * coat), 30 + (point.at.y - 30) * (1 - 0.07 * coat)};
        f.patch(inner, coats[coat]);
    }
}

constexpr const char* head_and_crown = R"(
..........w..........
.....w....wb....w....
.....wb..awb...ab....
.....wb..aabc..abc...
w....aab.aabc.aabc..a
ab...aab.abbc.abc..ab
aab..abc..bc..bc..abc
.abc...3333333....bc.
..c.33222222222333...
...3221112222222233..
..322222222222222233.
..322222222222222233.
.3222222222222222233.
.3222222222222222233.
.3222222222222222233.
.3222222222222222233.
.3222222222222222233.
.3322222222222222233.
..322222222222222233.
..33222222222222233..
...3322222222222233..
....33222222222233...
.....332222222233....
......3322222233.....
........3322333......
..........333........
)";

auto queen(bool angry) {
    return [angry](Pixels& p, int frame) {
        // Works on the picture that p holds, so the order of calls is the order of layers: hair,
        // roots, head with crown, face.
        Figure f(p.picture);
        hair(f, frame, angry);
        for (double x : {10.0, 14.0, 22.0}) f.dot({x, 29}, Blood[4], 1, 2);  // roots
        // The head is 21 wide from x = 7 and the face 18 wide from x = 8; move one and the other
        // must follow.
        f.part([&] { p.draw(head_and_crown, 0, {Blood, Gold, Bone}, {7, 4}); }, {.shadow = 0, .lined = false});
        // Calm gives pictures 0 and 1, angry 2 and 3. With a third frame the calm queen would show
        // an angry face.
        p.draw(faces, 2 * angry + frame, {Blood, Gold}, {8, 13});
    };
}

constexpr Sprite::Shape shape{.width = 32, .height = 32, .origin = {16, 16}, .frames = 2};

}

SPRITE(passhead_right, shape, queen(false));
SPRITE(passhead_pissed, shape, queen(true));
