// What dresses the ground of Zadave Vazu. Nothing here can be touched; all stand on the origin.
// It is hazy and without outline, so nobody takes it for something to jump on.
#include "worlds/picnic/decor.h"
#include "art/figure.h"
#include "art/pixels.h"
#include "worlds/picnic/haze.h"

SPRITE(sprDecorFlower, standing(7, 9, 6), [](Pixels& p, int frame) {
    // One ramp for each of the six blocks of text below, picked by frame; a seventh flower needs a
    // seventh ramp here as well. The blocks are seven columns wide and nine rows high, as the
    // shape says, with a space between them.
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

SPRITE(sprDecorBush, standing(36, 20, 4), [](Figure& f, int frame) {
    // Three, four, five and again three lumps for frames 0 to 3.
    const int lumps = 3 + frame % 3;
    for (int i = 0; i < lumps; ++i) {
        // From 0 at the left lump to 1 at the right one: three lumps stand at x = 8, 18 and 28.
        double share = lumps == 1 ? 0.5 : static_cast<double>(i) / (lumps - 1);
        // The sine makes lumps between 3 and 8 in size, uneven but the same each time. Their
        // centres lie 0.8 of the size above 19.5, so the lower ends fall between 20.1 and 21.1, at
        // the foot of a picture of 20 rows, whatever the size.
        double size = 5.5 + 2.5 * std::sin(i * 2.1 + frame);
        f.ball({8 + 20 * share, 19.5 - size * 0.8}, {size + 1, size}, leaves);
    }
    // Berries on the odd frames. Since 7 and 5 share no factor, the five get five different rows:
    // 13, 15, 12, 14 and 16 in frame 1.
    if (frame % 2)
        for (int i = 0; i < 5; ++i) f.dot({9.0 + i * 4, 12.0 + (i * 7 + frame) % 5}, jam[1]);  // berries
    f.outline(Colour{});
});

// Broccoli, as tall as a house.
SPRITE(sprDecorTree, standing(72, 88, 3), [](Figure& f, int frame) {
    // For each frame six heads as x, y and radius, painted in this order, so a later head covers
    // an earlier one. The first index is the frame: a fourth tree needs a fourth row.
    static const double heads[3][6][3] = {
        {{22, 38, 14}, {50, 40, 14}, {36, 44, 13}, {28, 24, 13}, {45, 25, 14}, {36, 15, 11}},
        {{20, 44, 12}, {52, 34, 13}, {36, 42, 13}, {27, 29, 12}, {42, 21, 13}, {31, 17, 8}},
        {{24, 54, 11}, {48, 56, 11}, {36, 58, 11}, {30, 43, 11}, {43, 44, 11}, {36, 34, 9}}};
    const Ramp stalk = hazy({mix(Leaf[2], Leaf[3], 0.6), Leaf[3], Leaf[4], Leaf[4]}, 0.5);
    // The trunk starts at y = 92, under the 88 rows of the picture, so that it runs off the lower
    // edge instead of ending in sight.
    f.limb({35, 92}, {36, 50}, {7, 5}, stalk)
        .limb({36, 64}, {22, 44}, {4, 3}, stalk)
        .limb({37, 60}, {50, 42}, {4, 3}, stalk);
    for (const auto& h : heads[frame]) {
        f.ball({h[0], h[1]}, {h[2], h[2] * 0.85}, crown);
        for (int i = 0; i < 7; ++i) {  // florets
            // Seven florets, 51 degrees apart, go once round the head. Adding the head's x turns
            // the ring, so heads in different columns do not look stamped. Sideways a floret
            // reaches 0.62 + 0.3 = 0.92 of the radius and stays inside; upwards it reaches 0.88
            // against the head's 0.85 and makes a small bump.
            Point p = Point{h[0], h[1]} + polar(h[2] * 0.62, i * 51 + h[0]);
            f.ball(p, {h[2] * 0.3, h[2] * 0.26}, crown);
        }
    }
    f.outline(Colour{});
});

// Pieces to set side by side: whole, one picket gone, leaning, the end.
SPRITE(sprDecorFence, standing(16, 15, 4), [](Figure& f, int frame) {
    // The end piece has two pickets, so its rails stop at 11; the others run the full 16 and meet
    // those of the next piece.
    f.dot({0, 6}, wood[3], frame == 3 ? 11 : 16, 1)
        .dot({0, 7}, wood[4], frame == 3 ? 11 : 16, 1)
        .dot({0, 11}, wood[4], frame == 3 ? 11 : 16, 1);
    // Pickets stand at 1, 6.4 and 11.8. The next piece begins its own at 17, which is 5.2 further
    // on, so the joint hardly shows.
    for (int i = 0; i < (frame == 3 ? 2 : 3); ++i) {
        if (frame == 1 && i == 1) continue;
        // The lean is added to the upper points alone: the foot of the picket stays where it was.
        double x = 1 + i * 5.4, lean = frame == 2 && i == 1 ? 2 : 0;
        // Beside the gap in frame 1 the last picket is also broken shorter; elsewhere the tops
        // alternate between 2 and 3.
        double top = frame == 1 && i == 2 ? 5 : 2 + (i + frame) % 2;
        f.flat({{x + lean, top + 1}, {x + 1.5 + lean, top - 1}, {x + 3 + lean, top + 1}, {x + 3, 15}, {x, 15}},
               wood[2]);
        f.stroke({{x + lean, top + 1}, {x, 14}}, wood[1]);
    }
    f.outline(Colour{});
});

// A fork, an eye, an arrow, a mushroom: nobody here reads.
SPRITE(sprDecorSign, standing(15, 20, 4), [](Pixels& p, int frame) {
    // Four blocks of fifteen columns, one for each frame. The post is the same in all of them, so
    // signs of different frames stand alike.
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

// A street lamp with a pointed cap, on top of its post: nothing that hangs, so that nobody takes it for a bat. Plain,
// with a bow tied round it, gone out.
SPRITE(sprDecorLantern, standing(33, 56, 3 * 3), [](Picture& picture, int frame) {
    // Nine frames are three kinds times three flames: frame 7 is kind 1, with the bow, at flame 2.
    // Adding 3 to a frame changes the flame and keeps the kind. Kind 2 is out, and its three
    // frames are identical.
    const int kind = frame % 3, flame = frame / 3;
    const bool lit = kind < 2;
    // The glow goes on first, so that the lamp is painted over it. Its largest radius, 15.4 about
    // (16.5, 16), just fits the 33 columns and the top row; a larger one would be cut off.
    if (lit) Scenery(picture).glow({16.5, 16}, 13.4 + flame, Gold[1]);
    Figure f(picture);
    constexpr Ramp iron = hazy(Steel, 0.45);
    f.dot({15, 22}, iron[3], 1, 34)
        .dot({16, 22}, iron[4], 2, 34)
        .dot({14, 50}, iron[3], 2, 6)
        .dot({16, 50}, iron[4], 3, 6);
    f.dot({12, 28}, iron[3], 9, 1).dot({13, 21}, iron[4], 7, 2);
    f.flat({{12, 12}, {21, 12}, {19, 21}, {14, 21}}, lit ? Gold[flame == 1 ? 2 : 1] : mix(iron[4], haze, 0.5));
    // The flame's centre rises by as much as its radius grows, so its foot stays at y = 20: 17 + 3
    // at flame 0, 16.2 + 3.8 at flame 2.
    if (lit) f.ball({16.5, 17 - flame * 0.4}, {2.2, 3 + flame * 0.4}, Cream).dot({13, 20}, Gold[2], 7, 1);
    f.stroke({{11, 12}, {13, 20}}, iron[3]).stroke({{21, 12}, {19, 20}}, iron[4]);
    f.flat({{9, 12}, {16.5, 6}, {24, 12}}, iron[4]).stroke({{10, 11}, {15, 7}}, iron[2]).dot({16, 4}, iron[3], 1, 3);
    if (kind == 1)
        f.dot({13, 33}, jam[1], 7, 2).stroke({{15, 35}, {13, 39}}, jam[2]).stroke({{17, 35}, {19, 38}}, jam[2]);
    f.outline(Colour{});
});

// Six things that nobody tidied up: blanket with basket, cake, teapot, melon, bottle, hat.
SPRITE(sprDecorPicnic, standing(26, 14, 6), [](Figure& f, int frame) {
    if (frame == 0) {
        f.flat({{2, 14}, {5, 11}, {23, 11}, {25, 14}}, jam[2]);
        // Spots in a zigzag: the odd ones sit a row lower.
        for (int i = 0; i < 5; ++i) f.dot({5.0 + i * 4, 12.0 + i % 2}, cloth[1], 2, 1);
        f.block({14, 9}, {5.5, 3.5}, wood).ring({14, 6}, {4, 5}, wood[2], 0, 180).dot({9, 8}, wood[1], 10, 1);
    } else if (frame == 1) {
        // Chocolate, in tiers, on a stand, with a candle: nothing of a sushi.
        constexpr Ramp icing = hazy(Lilac, 0.1);
        f.dot({10, 13}, cloth[3], 7, 1).dot({12, 12}, cloth[3], 3, 1).dot({5, 11}, cloth[2], 17, 1);
        // Each tier is painted whole and then lighter at its left; the icing must come after both,
        // as it covers their top rows.
        f.dot({7, 7}, wood[3], 13, 4)
            .dot({7, 7}, wood[2], 4, 4)
            .dot({10, 4}, wood[3], 7, 3)
            .dot({10, 4}, wood[2], 2, 3);
        f.dot({7, 7}, icing[1], 13, 1).dot({10, 4}, icing[1], 7, 1);
        for (double x : {8, 11, 15, 18}) f.dot({x, 8}, icing[2]);
        f.dot({13, 2}, cloth[1], 1, 2).dot({13, 0}, Gold[1], 1, 2);
    } else if (frame == 2) {
        // The handle comes before the belly, which reaches to x = 17.5 and hides the inner side of
        // the ring.
        f.ring({18, 9}, {3, 3}, cloth[2])
            .ball({12, 9}, {5.5, 4.5}, cloth)
            .limb({7, 9}, {4, 6}, 1, cloth)
            .ball({12, 4}, 1.2, jam);
    } else if (frame == 3) {
        f.flat({{5, 8}, {21, 8}, {18, 12}, {13, 14}, {8, 12}}, leaves[1])
            .flat({{7, 8}, {19, 8}, {16, 11}, {13, 12}, {10, 11}}, jam[1]);
        // The outer two seeds sit a row higher than the three between them, so the row bends with
        // the slice.
        for (double x : {9, 11, 13, 15, 17})
            f.dot({x, x == 9 || x == 17 ? 8.0 : 9.0}, jam[4]);  // fewer would be a face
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
    // Mirroring turns about x = 0, so frame 2 draws the chair from -11 to -3 to have it land on 3
    // to 11, where frame 0 has it. Frame 1 is drawn upwards from its feet near the pivot and then
    // tilted by 90 degrees.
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
SPRITE(sprDecorLampString, {.width = 80, .height = 22, .frames = 2 * 3}, [](Picture& picture, int frame) {
    static const Ramp colours[] = {Gold, Ember, Pink, Mint};
    for (int x = 0; x < picture.width; ++x) {
        double share = (x + 0.5) / picture.width;
        // A parabola: 0 at both ends and the full sag in the middle, 13 on even frames and 7 on
        // odd ones. The ends stay at the top so that the string meets what it is tied to.
        int y = whole(4 * share * (1 - share) * (frame % 2 ? 7 : 13));
        picture.set(x, y, wood[4]);
        // Lamps hang at x = 5, 15 and so on to 75, eight in all.
        if (x % 10 != 5) continue;
        // Every third lamp is dimmed, and half the frame says which third. Colours repeat after
        // four lamps instead, so the dimming does not stay with one colour: in frame 0 lamps 0, 3
        // and 6 are dim, which are Gold, Mint and Pink.
        const bool dimmed = x / 10 % 3 == frame / 2;
        const Ramp c = dimmed ? far(colours[x / 10 % 4]) : colours[x / 10 % 4];
        // Row 1 is a single pixel of cord; rows 2 to 4 are the lamp, three wide, with its left
        // column lit and its last row shaded.
        for (int j = 1; j < 5; ++j)
            for (int i = -1; i < 2; ++i)
                if (j > 1 || !i) picture.set(x + i, y + j, j == 1 ? wood[4] : i < 0 ? c[1] : j == 4 ? c[3] : c[2]);
    }
});

// What is left of a tall broccoli: cut, cut with an axe still in it, cut a long time ago.
SPRITE(sprDecorStump, standing(34, 26), [](Figure& f, int frame) {
    constexpr Ramp stalk = hazy({mix(Leaf[2], Leaf[3], 0.6), Leaf[3], Leaf[4], Leaf[4]}, 0.45);
    constexpr Ramp heart = hazy({mix(Cream, Leaf[1], 0.4), Leaf[1], Leaf[2], Leaf[3]}, 0.3);
    f.limb({9, 25}, {5, 27}, 3, stalk).limb({22, 25}, {27, 27}, 3, stalk);
    // The trunk covers the inner ends of the roots, and the cut face is laid on its top
    // afterwards.
    f.block({15.5, 19}, {7.5, 9}, stalk, 6).ball({15.5, 11}, {7.5, 2.6}, heart).ring({15.5, 11}, {4, 1.2}, heart[4]);
    if (frame == 1) f.limb({20, 9}, {28, 2}, 1, hazy(Wood, 0.1)).block({18, 10}, {3, 3.5}, hazy(Steel, 0.1), 4);
    if (frame == 2)
        for (double x : {10.0, 15.0, 20.0}) f.limb({x, 10}, {x + 1, 6}, 0.7, stalk).ball({x + 1, 5}, {2.6, 2.2}, stalk);
    f.outline({});
});

// The flag tapers from 5 pixels at the mast to 1 at the tip, centred as it shrinks: with length
// 10, column 3 is 5 - 12 / 9 = 4 high. The ripple is multiplied by i / length, so the cloth is
// still at the mast and swings most at the tip. The length must be at least 2, since it is divided
// by length - 1.
void pennant(Figure& f, Point top, int length, const Ramp& cloth, int pose) {
    for (int i = 0; i < length; i++) {
        double ripple = wave(i / 2.0, 4, pose);
        int height = 5 - 4 * i / (length - 1);
        f.dot({top.x + i, top.y + whole((5 - height) / 2.0 + ripple * i / length * 1.4)}, cloth[ripple > 0 ? 2 : 1], 1,
              height);
    }
}

// The sill is the middle of the lower edge. With half 4, height 10 and the sill at y = 50, the
// round part is centred on 44 and tops out at 40, and the straight part fills 44 to 50. The height
// has to exceed half, or no straight part is left.
static void arch(Figure& f, Point sill, double half, double height, Colour colour) {
    f.ball({sill.x, sill.y - height + half}, half, colour, 0);
    f.dot({sill.x - half, sill.y - height + half}, colour, whole(2 * half), whole(height - half));
}

// Three arches on one sill, each painted over the one before, so what remains of the larger ones
// is the frame and a darker rim at the sides and top. Size is half the width, then the height;
// half the width must be more than 1 for the innermost arch. The crossbar goes on last.
void lit_window(Figure& f, Point sill, Radius size, Colour frame) {
    arch(f, sill, size.first + 1, size.second + 1, frame);
    arch(f, sill, size.first, size.second, brass[2]);
    arch(f, sill, size.first - 1, size.second - 2, brass[1]);
    f.dot({sill.x - size.first, sill.y - whole(size.second / 2)}, frame, whole(2 * size.first), 1);
}

// A mast to hang lamps from.
SPRITE(sprDecorMast, standing(24, 82, 4), [](Figure& f, int frame) {
    f.dot({11, 2}, wood[2], 1, 80).dot({12, 2}, wood[4], 1, 80);
    pennant(f, {13, 2}, 10, hazy(Pink, 0.2), frame);
    f.outline({});
});

// A striped tent, as fairs have them, buttoned up for the night.
SPRITE(sprDecorTent, standing(76, 72, 2 * 4), [](Figure& f, int frame) {
    constexpr Ramp cloth = hazy(Bone, 0.25);
    // The lowest bit of the frame picks the stripe and the rest the pennant's pose: frame 5 is Sea
    // in pose 2.
    const Ramp stripe = hazy(frame % 2 ? Sea : Ember, 0.25);
    constexpr int panels = 8;
    for (int i = 0; i < panels; i++) {
        const Ramp& c = i % 2 ? stripe : cloth;
        int tone = i < 3 ? 1 : i < 6 ? 2 : 3;
        // Neighbouring panels share their edges, so the roof has no gaps: eight of them fan out
        // from x = 34 to 42 at the peak to 6 to 70 at the eaves.
        double left = 6 + i * 8, right = left + 8, top_left = 34 + i, top_right = 35 + i;
        f.flat({{top_left, 10}, {top_right, 10}, {right, 34}, {left, 34}}, c[tone]);
        f.flat({{left + 1, 38}, {right + 1 - (i == panels - 1), 38}, {right, 72}, {left + (i == 0 ? 2 : 0), 72}},
               c[tone + 1]);
        // The scallops close the gap between the roof, which ends at y = 34, and the walls, which
        // begin at 38. At 8.4 wide they overlap on panels of 8.
        f.ball({left + 4, 35}, {4.2, 4.5}, c[tone]);
    }
    f.dot({38, 40}, cloth[4], 1, 32);
    for (double y : {48, 56, 64}) f.dot({37, y}, wood[4], 3, 2);
    f.dot({37, 1}, Wood[3], 1, 10);
    pennant(f, {38, 1}, 11, stripe, frame / 2);
    f.outline({});
});

// Striped cloth under a board, on two poles.
SPRITE(sprDecorAwning, {.width = 16, .height = 14}, [](Figure& f, int) {
    for (int x = 0; x < 16; x++) {
        const Ramp& cloth = x < 8 ? Blood : Bone;
        // Two tests add a pixel each, which rounds the hem: in a stripe the columns are 9, 10, 11,
        // 11, 11, 11, 10 and 9 long. Both stripes fit in the 16 columns, so pieces set side by
        // side carry the pattern on.
        int length = 9 + (x % 8 > 0 && x % 8 < 7) + (x % 8 > 1 && x % 8 < 6);
        f.dot({double(x), 0}, cloth[3], 1, 3).dot({double(x), 3}, cloth[x % 8 == 7 ? 3 : 2], 1, length - 3);
    }
    f.outline({});
});
SPRITE(sprDecorBench, {.width = 40, .height = 18, .origin = {20, 18}}, [](Figure& f, int) {
    // Posts first, as the planks have to cross in front of them.
    for (double x : {5, 32}) f.dot({x, 2}, Wood[4], 2, 16).dot({x, 2}, Wood[3], 1, 16);
    for (double y : {2, 6})
        f.dot({2, y}, Wood[1], 36, 1).dot({2, y + 1}, Wood[2], 36, 1).dot({2, y + 2}, Wood[4], 36, 1);
    f.dot({0, 11}, Wood[1], 40, 1).dot({0, 12}, Wood[2], 40, 1).dot({0, 13}, Wood[4], 40, 1);
});

// Before the pits: a red triangle, and an arrow down between two banks.
SPRITE(sprDecorWarning, standing(28, 38, 2), [](Figure& f, int frame) {
    // The cream triangle lies inside the red one and leaves it as a border; the signs in Ink come
    // after both.
    f.dot({13, 24}, wood[2], 2, 14)
        .flat({{14, 3}, {28, 27}, {0, 27}}, Blood[2])
        .flat({{14, 8}, {24, 25}, {4, 25}}, Cream);
    f.dot({7, 21}, Ink, 3, 4)
        .dot({18, 21}, Ink, 3, 4)
        .dot({13, 13}, Ink, 2, 7)
        .flat({{10.5, 19}, {17.5, 19}, {14, 24}}, Ink);
    f.ball({14, 3}, 2.6, frame ? Gold[1] : Gold[4]).outline({});
});
MOVES(sprDecorWarning, {.poses = 2, .pace = 24});

MOVES(sprDecorFlower, {.leans = 1.5});
MOVES(sprDecorBush, {.leans = 1.4});
MOVES(sprDecorTree, {.leans = 2.6});
// The poses must agree with how the sprite counts its frames: here 3 kinds times 3 poses make the
// 9 frames, for the string 2 times 3, for the tent 2 times 4.
MOVES(sprDecorLantern, {.poses = 3, .pace = 7, .flickers = true});
MOVES(sprDecorLampString, {.billows = 1.4, .poses = 3, .pace = 26});
MOVES(sprDecorMast, {.poses = 4});
MOVES(sprDecorTent, {.poses = 4});
MOVES(sprDecorAwning, {.swings = 1.2});

// The offset is where the string is tied, counted from the foot: 27 up a lamp of 56 rows is row
// 29, at the crossbar, and 73 up the mast is row 9. Being constinit, both exist before any
// start-up code runs, so other files may use them in any order.
constinit const Garland garden_lamps{sprDecorLantern, sprDecorLampString, {0, -27}};
constinit const Garland fair_masts{sprDecorMast, sprDecorLampString, {0, -73}};
