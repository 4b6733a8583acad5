// Small things that dress the ground of Zadave Vazu. Nothing here can be touched; all stand on the origin.
// What stands behind the level is hazy, what grows in front of it is dark, and neither has an outline, so nobody
// takes them for something to jump on.
#include "worlds/picnic/decor.h"
#include "art/figure.h"
#include "art/pixels.h"
#include "art/scenery_kit.h"

namespace {
constexpr Colour haze = 0x4e4c8c;  // the hills behind

constexpr Ramp hazy(const Ramp& r, double share) {
    return {mix(r[1], haze, share), mix(r[2], haze, share), mix(r[3], haze, share), mix(r[4], haze, share)};
}
constexpr Ramp leaves = hazy({mix(Leaf[2], Leaf[3], 0.5), Leaf[3], Leaf[4], mix(Leaf[4], Ink, 0.3)}, 0.15);
constexpr Ramp crown = hazy({Leaf[3], mix(Leaf[3], Leaf[4], 0.5), Leaf[4], mix(Leaf[4], Ink, 0.2)}, 0.3);
constexpr Ramp wood = hazy(Wood, 0.2), cloth = hazy(Bone, 0.15), jam = hazy(Ember, 0.1), brass = hazy(Gold, 0.1);
constexpr Ramp dark{Leaf[4], mix(Leaf[4], Ink, 0.25), mix(Leaf[4], Ink, 0.45), mix(Leaf[4], Ink, 0.6)};
}

SPRITE(sprDecorFlower, standing(7, 9, 6), [](Pixels& p, int frame) {
    static const Ramp petals[] = {Bone, Gold, Pink, Ember, Lilac, Sea};
    p.draw(
        "....... ....... ....... ....... ....... .......\n"
        "....... ....... ....... ..b.... ...a... .......\n"
        "...a... ....... ..a.a.. ..ab... ..aba.. .......\n"
        "..a5a.. ..aba.. ..aba.. ..bb... ..bab.. ..ab...\n"
        "...a... ..bab.. ...b... ...3... ...b... ..ba...\n"
        "...3... ...3... ...3... ...3... ...3... ...3.a.\n"
        "...3... ...3... .2.3... ...3.2. ..23... ...33b.\n"
        "..23.2. .2.32.. ..233.. .2.33.. ...32.. .2.3...\n"
        "...33.. ..333.. ...3... ..233.. ..333.. ..333..\n",
        frame, {Leaf, Gold, petals[frame]});
});

SPRITE(sprDecorTuft, standing(13, 8, 4), [](Pixels& p, int frame) {
    p.draw(
        "............. ............. .....1....... .............\n"
        "....1........ .........1... .....2...1... .............\n"
        "....2...1.... ..1......2... ..1..2...2... .......1.....\n"
        ".1..2..2..... ..2..1..2.... ..2..2..2..1. ...1...2.....\n"
        ".2..2..2..1.. ...2.2..2..1. ...2.23.2.2.. ...2..2..1...\n"
        "..2.23.2.2... ...2.23.2.2.. ...2323.232.. ....2.2.2....\n"
        "..2323232.... ...3232323... ..232323232.. ...232323....\n"
        "..333333333.. ..333333333.. .33333333333. ..333333333..\n",
        frame, Leaf);
});

// Grows before everything else and covers the feet of who walks there.
SPRITE(sprDecorGrassFront, standing(40, 14, 4), [](Figure& f, int frame) {
    for (int i = 0; i < 17; ++i) {
        double x = 3 + i * 2.1, height = 5 + 4 * std::abs(std::sin(i * 2.3 + frame)) + 3 * std::sin(i * 0.19),
               lean = 2.2 * std::sin(i * 1.7 + frame * 2);
        f.stroke({{x, 14}, {x + lean * 0.3, 14 - height * 0.6}, {x + lean, 14 - height}}, dark[1 + (i + frame) % 3]);
    }
    f.outline(Colour{});
});

SPRITE(sprDecorBush, standing(36, 20, 4), [](Figure& f, int frame) {
    const int lumps = 3 + frame % 3;
    for (int i = 0; i < lumps; ++i) {
        double share = lumps == 1 ? 0.5 : static_cast<double>(i) / (lumps - 1);
        double size = 5.5 + 2.5 * std::sin(i * 2.1 + frame);
        f.ball({8 + 20 * share, 19.5 - size * 0.8}, {size + 1, size}, leaves);
    }
    if (frame % 2)
        for (int i = 0; i < 5; ++i) f.dot({9.0 + i * 4, 12.0 + (i * 7 + frame) % 5}, jam[1]);  // berries
    f.outline(Colour{});
});

// Broccoli, as tall as a house.
SPRITE(sprDecorTree, standing(72, 88, 3), [](Figure& f, int frame) {
    static const double heads[3][6][3] = {
        {{22, 38, 14}, {50, 40, 14}, {36, 44, 13}, {28, 24, 13}, {45, 25, 14}, {36, 15, 11}},
        {{20, 44, 12}, {52, 34, 13}, {36, 42, 13}, {27, 29, 12}, {42, 21, 13}, {31, 17, 8}},
        {{24, 54, 11}, {48, 56, 11}, {36, 58, 11}, {30, 43, 11}, {43, 44, 11}, {36, 34, 9}}};
    const Ramp stalk = hazy({mix(Leaf[2], Leaf[3], 0.6), Leaf[3], Leaf[4], Leaf[4]}, 0.5);
    f.limb({35, 92}, {36, 50}, {7, 5}, stalk)
        .limb({36, 64}, {22, 44}, {4, 3}, stalk)
        .limb({37, 60}, {50, 42}, {4, 3}, stalk);
    for (const auto& h : heads[frame]) {
        f.ball({h[0], h[1]}, {h[2], h[2] * 0.85}, crown);
        for (int i = 0; i < 7; ++i) {  // florets
            Point p = Point{h[0], h[1]} + polar(h[2] * 0.62, i * 51 + h[0]);
            f.ball(p, {h[2] * 0.3, h[2] * 0.26}, crown);
        }
    }
    f.outline(Colour{});
});

// Pieces to set side by side: whole, one picket gone, leaning, the end.
SPRITE(sprDecorFence, standing(16, 15, 4), [](Figure& f, int frame) {
    f.dot({0, 6}, wood[3], frame == 3 ? 11 : 16, 1)
        .dot({0, 7}, wood[4], frame == 3 ? 11 : 16, 1)
        .dot({0, 11}, wood[4], frame == 3 ? 11 : 16, 1);
    for (int i = 0; i < (frame == 3 ? 2 : 3); ++i) {
        if (frame == 1 && i == 1) continue;
        double x = 1 + i * 5.4, lean = frame == 2 && i == 1 ? 2 : 0;
        double top = frame == 1 && i == 2 ? 5 : 2 + (i + frame) % 2;
        f.flat({{x + lean, top + 1}, {x + 1.5 + lean, top - 1}, {x + 3 + lean, top + 1}, {x + 3, 15}, {x, 15}},
               wood[2]);
        f.stroke({{x + lean, top + 1}, {x, 14}}, wood[1]);
    }
    f.outline(Colour{});
});

// A fork, an eye, an arrow, a mushroom: nobody here reads.
SPRITE(sprDecorSign, standing(15, 20, 4), [](Pixels& p, int frame) {
    p.draw(
        "............... ............... ............... ...............\n"
        ".222222222222.. ..22222222222.. .2222222222.... .2222222222222.\n"
        ".21111111111133 .2111111111113. .21111111112... .2111111111113.\n"
        ".2111c1c1c1113. .2111ccccc1113. .211111c11112.. .21111ccc11113.\n"
        ".2111c1c1c1113. .211cc#d#cc113. .211111cc11112. .2111cdccc1113.\n"
        ".2111ccccc1113. .21cc##d##c113. .21cccccccc1113 .211cccccdc113.\n"
        ".211111c111113. .211cc###cc113. .211111cc11113. .211ccdcccc113.\n"
        ".211111c111113. .2111ccccc1113. .211111c11113.. .211111d111113.\n"
        ".211111c111113. .2111111111113. .21111111113... .211111d111113.\n"
        ".333333333333.. .3333333333333. .3333333333.... .3333333333333.\n"
        "......23....... ......23....... ......23....... ......23.......\n"
        "......23....... ......23....... ......23....... ......23.......\n"
        "......23....... ......23....... ......23....... ......23.......\n"
        "......23....... ......23....... ......23....... ......23.......\n"
        "......23....... ......23....... ......23....... ......23.......\n"
        "......23....... ......23....... ......23....... ......23.......\n"
        "......23....... ......23....... ......23....... ......23.......\n"
        "......23....... ......23....... ......23....... ......23.......\n"
        ".....2233...... .....2233...... .....2233...... .....2233......\n"
        ".....3334...... .....3334...... .....3334...... .....3334......\n",
        frame, {wood, wood, Ramp{wood[4], wood[3], wood[4], wood[4]}});
});

// On a pole with a crook; the last one has gone out.
SPRITE(sprDecorLantern, standing(33, 44, 3), [](Picture& picture, int frame) {
    if (frame < 2) Scenery(picture).glow({22.5, 17}, 10.4, Gold[1]);
    Figure f(picture);
    double lean = frame == 1 ? 2 : 0;
    f.stroke({{12, 43}, {12 + lean, 9}, {14 + lean, 6}, {19, 6}, {22, 9}, {22, 11}}, wood[4]);
    f.stroke({{13, 43}, {13 + lean, 9}}, wood[3]);
    const Colour glass = frame < 2 ? Gold[1] : wood[3];
    f.dot({20, 12}, wood[4], 5, 1).dot({19, 13}, wood[4], 7, 1);
    f.dot({20, 14}, glass, 5, 6)
        .dot({21, 15}, frame < 2 ? Cream : wood[2], 2, 4)
        .dot({20, 18}, frame < 2 ? Gold[2] : wood[4], 5, 2);
    f.dot({19, 20}, wood[4], 7, 1).dot({22, 14}, wood[4], 1, 6).outline(Colour{});
});

// Six things that nobody tidied up: blanket with basket, cake, teapot, melon, bottle, hat.
SPRITE(sprDecorPicnic, standing(26, 14, 6), [](Figure& f, int frame) {
    if (frame == 0) {
        f.flat({{2, 14}, {5, 11}, {23, 11}, {25, 14}}, jam[2]);
        for (int i = 0; i < 5; ++i) f.dot({5.0 + i * 4, 12.0 + i % 2}, cloth[1], 2, 1);
        f.block({14, 9}, {5.5, 3.5}, wood).ring({14, 6}, {4, 5}, wood[2], 0, 180).dot({9, 8}, wood[1], 10, 1);
    } else if (frame == 1) {
        f.ball({13, 13}, {8, 1.5}, cloth)
            .block({13, 9.5}, {6, 3.5}, jam)
            .dot({7, 7}, cloth[1], 12, 2)
            .dot({9, 9}, cloth[1], 1, 2);
        f.dot({14, 9}, cloth[1], 1, 3).dot({13, 5}, jam[1], 2, 2);
    } else if (frame == 2) {
        f.ring({18, 9}, {3, 3}, cloth[2])
            .ball({12, 9}, {5.5, 4.5}, cloth)
            .limb({7, 9}, {4, 6}, 1, cloth)
            .ball({12, 4}, 1.2, jam);
    } else if (frame == 3) {
        f.flat({{5, 8}, {21, 8}, {18, 12}, {13, 14}, {8, 12}}, leaves[1])
            .flat({{7, 8}, {19, 8}, {16, 11}, {13, 12}, {10, 11}}, jam[1]);
        f.dot({10, 9}, Ink).dot({13, 10}, Ink).dot({16, 9}, Ink);
    } else if (frame == 4) {
        f.limb({6, 11.5}, {14, 11.5}, 2.5, leaves)
            .limb({14, 11.5}, {20, 11.5}, 1, leaves)
            .dot({8, 10}, cloth[1], 4, 3)
            .dot({20, 11}, wood[1], 2, 2);
    } else {
        f.ball({13, 12.5}, {9, 1.8}, brass).ball({13, 10}, {5, 3.5}, brass).dot({8, 11}, jam[2], 10, 1);
    }
    f.outline(Colour{});
});

// Seats for small guests: one waits, one has fallen over, one has been forgotten facing the sunset.
SPRITE(sprDecorChair, standing(14, 16, 3), [](Figure& f, int frame) {
    f.group({.at = frame == 1 ? Point{13, 15} : Point{}, .tilt = frame == 1 ? 90.0 : 0, .mirrored = frame == 2}, [&] {
        const double x = frame == 2 ? -11 : frame == 1 ? 0 : 3, y = frame == 1 ? -12 : 2;
        f.dot({x, y}, wood[2], 2, 13)
            .dot({x, y + 7}, wood[1], 8, 2)
            .dot({x + 6, y + 9}, wood[3], 2, 5)
            .dot({x, y + 3}, wood[3], 2, 1);
    });
    f.outline(Colour{});
});

// Lamps on a string, to hang between two ledges: the origin is its left end.
SPRITE(sprDecorLampString, {.width = 80, .height = 22, .frames = 2}, [](Picture& picture, int frame) {
    static const Ramp colours[] = {Gold, Ember, Pink, Mint};
    for (int x = 0; x < picture.width; ++x) {
        double share = (x + 0.5) / picture.width;
        int y = whole(4 * share * (1 - share) * (frame ? 7 : 13));
        picture.set(x, y, wood[4]);
        if (x % 10 != 5) continue;
        const Ramp& c = colours[x / 10 % 4];
        for (int j = 1; j < 5; ++j)
            for (int i = -1; i < 2; ++i)
                if (j > 1 || !i) picture.set(x + i, y + j, j == 1 ? wood[4] : i < 0 ? c[1] : j == 4 ? c[3] : c[2]);
    }
});
