/*
 * Builds the talking heads: each portrait is a 32 by 32 sprite of two frames, the first with the
 * mouth at rest and the second with it open. PORTRAIT hands a drawing function to portrait(),
 * which runs it on a Figure with the open flag and then fills what stayed clear with one flat
 * colour. Busts and heads used more than once are functions of their own, and the portraits add
 * mouths and props over them. The queen goes straight to SPRITE instead and keeps a clear
 * background. Later strokes cover earlier ones throughout, so the order of the calls matters.
 */
#include "cast/portraits.h"

#include "art/figure.h"

static constexpr Sprite::Shape portrait_shape{.width = 32, .height = 32, .frames = 2};

// Head and shoulders before one flat colour.
template <class Draw>
static Sprite portrait(const char* name, Colour behind, Draw draw) {
    // Colour and drawing function are captured by value, because the sprite draws long after
    // portrait() has returned.
    return {name, portrait_shape, [=](Picture& picture, int frame) {
                {
                    // The inner braces end the Figure's life before the loop below reads the
                    // pixels. The fill has to come last, since it can only tell the background by
                    // what the drawing left clear; a pixel with any opacity keeps its colour.
                    Figure f(picture);
                    draw(f, frame == 1);
                }
                for (Colour& pixel : picture.pixels)
                    if (pixel.opacity() == 0) pixel = behind;
            }};
}
// The variable's own name becomes the sprite's name. The macro takes variable arguments because
// commas inside the lambda's braces would otherwise split it.
#define PORTRAIT(name, ...) const Sprite name = portrait(#name, __VA_ARGS__)

// ---- Vuntari

static void vuntari_bust(Figure& f, double tilt) {
    f.limb({10, 30}, {19, 30}, 5, Lilac).ball({17, 33}, {5, 5}, Ember);
    // The head turns about the neck, so the ears swing furthest: at 8 degrees their tips, 23
    // pixels up, move about 3. The faces are drawn by the portraits outside this group and do not
    // turn, so each tilt needs eyes and mouth placed to suit it.
    f.group({.at = {14, 26}, .tilt = tilt}, [&] {
        f.limb({-7, -14}, {-10, -23}, {3.5, 1}, Lilac).limb({6, -15}, {9, -23}, {3.5, 1}, Lilac);
        f.block({0, -9}, {10.5, 9}, Lilac, 2.4);
    });
    // After the head, to cover the seam at the neck.
    f.limb({6, 27}, {21, 27}, 2, Gold).limb({6, 27}, {1, 30}, {2, 2.4}, Gold);
}

PORTRAIT(wo, Lilac[4], [](Figure& f, bool open) {
    vuntari_bust(f, open ? 8 : 0);
    if (open) {
        // Eyes two pixels higher than in the silent frame, to go with the head thrown back.
        f.stroke({{13, 13}, {15, 11}, {17, 12}}, Ink, 1).dot({20, 12}, Ink).dot({21, 11}, Ink).dot({22, 12}, Ink);
        f.ball({18, 19.5}, {3, 4}, Ink).ball({18, 22}, {2, 1.5}, Blood[2]);
        f.dot({27, 4}, Cream, 1, 6).dot({28, 5}, Cream, 2, 1).dot({25, 9}, Cream, 2, 2);  // la
    } else {
        f.stroke({{14, 15}, {16, 13}, {18, 15}}, Ink).dot({21, 14}, Ink).dot({22, 13}, Ink).dot({23, 14}, Ink);
        f.dot({18, 20}, Ink).dot({19, 21}, Ink, 2, 1).dot({21, 20}, Ink);
    }
    f.dot({9, 18}, Pink[2], 3, 2);
});

PORTRAIT(wo_7, Lilac[4], [](Figure& f, bool open) {
    vuntari_bust(f, open ? -2 : -5);
    f.dot({15, 15}, Ink, 5, 1)
        .dot({14, 14}, Ink)
        .dot({21, 15}, Ink, 2, 1)
        .dot({15, open ? 11.0 : 12.0}, Lilac[3], 4, 1);
    // The hand is painted twice, first a pixel larger in the darkest lilac. Without that rim it
    // would vanish against a face of the same colour.
    f.ball({20, 24}, {4.4, 3.4}, Lilac[4]).limb({24, 34}, {22, 27}, 3.4, Lilac[4]);  // hand at his chin
    f.ball({20, 24}, {3.4, 2.4}, Lilac).limb({24, 34}, {22, 27}, 2.4, Lilac);
    f.outline().dot({27, 9}, Cream);
    if (open) f.dot({28, 3}, Cream, 3, 3);
});

// ---- The police are buns

namespace {

// Callers name the fields they change, and must do so in the order given here.
struct Bun {
    Ramp dough = Bone;
    enum Cap { on, askew, off } cap = on;
    enum Eyes { tired, fierce, lost, sick } eyes = tired;
    bool hurried = false;  // leans forward
};

constexpr Ramp uniform{Sea[3], Sea[3], Sea[4], Sea[4]};

// x and y are the top left corner of the white. A negative side means the left eye, any other the
// right, and mirrors whatever is not symmetrical.
void eye(Figure& f, double x, double y, const Bun& bun, int side) {
    Colour lid = bun.dough[3];
    switch (bun.eyes) {
        case Bun::tired:
            // The lid covers the upper two of five white rows, and the last dot is the bag below.
            f.dot({x, y}, White, 4, 5).dot({x + 2, y + 2}, Ink, 2, 3).dot({x, y}, lid, 4, 2).dot({x, y + 5}, lid, 4, 1);
            break;
        case Bun::fierce:
            f.dot({x, y}, White, 4, 5).dot({x + (side < 0 ? 2 : 1), y + 2}, Ink, 2, 2);
            // The brows fall towards the nose. With the eyes at x -1 and 6 and y -11, the left one
            // runs from (-2, -13) to (3, -10) and the right one from (6, -10) to (11, -13).
            f.stroke(
                {{x - (side < 0 ? 1 : 0), y - (side < 0 ? 2 : -1)}, {x + (side < 0 ? 4 : 5), y + (side < 0 ? 1 : -2)}},
                Ink);
            break;
        case Bun::lost:
            // The pupils drift apart, one to the left and high, the other to the right and low.
            f.dot({x, y}, White, 4, 5).dot({x + (side < 0 ? 0 : 3), y + (side < 0 ? 1 : 3)}, Ink, 1, 2);
            f.stroke({{x, y - (side < 0 ? 2 : 3)}, {x + 3, y - (side < 0 ? 3 : 2)}}, bun.dough[4]);
            break;
        case Bun::sick:
            // Lids from above and below leave two rows open. They are Mint whatever the dough is,
            // so this look suits green dough only.
            f.dot({x, y + 1}, White, 4, 3)
                .dot({x + 1, y + 2}, Ink, 2, 2)
                .dot({x, y}, Mint[3], 4, 2)
                .dot({x, y + 4}, Mint[3], 4, 1);
            break;
    }
}

void cap(Figure& f) {  // from the middle of its band
    f.block({0, -4}, {11, 4.5}, uniform, 3).limb({-9, 0}, {9, 0}, 1.6, Sea[4]).limb({7, 1.5}, {13, 2}, {1.6, 1}, Ink);
    f.ball({3, -4}, {2.2, 2.4}, Gold).dot({2, -5}, White);
}

// Draws everything but the mouth, which each portrait adds afterwards in picture coordinates. A
// mouth therefore does not lean along when hurried tilts the head.
void officer_bust(Figure& f, const Bun& bun) {
    f.block({14, 33}, {13, 6}, uniform, 3).flat({{13, 27}, {21, 27}, {17, 32}}, Bone[1]).dot({16, 29}, Ink, 2, 3);
    f.dot({5, 29}, Gold[1], 3, 2);
    f.group({.at = {15, 27}, .tilt = bun.hurried ? -6.0 : 0.0}, [&] {
        f.ball({0, -8}, {12, 9.5}, bun.dough);
        if (bun.cap == Bun::off) {
            f.ball({0, -17}, {3.5, 3}, bun.dough)
                .stroke({{-4, -14}, {-2, -16}}, bun.dough[3])
                .stroke({{3, -14}, {1, -16}}, bun.dough[3]);
        }
        // Set to the right of the middle, so that the face looks that way. The eyes precede the
        // cap, which may cover the tops of the brows.
        eye(f, -1, -11, bun, -1);
        eye(f, 6, -11, bun, 1);
        if (bun.cap != Bun::off) f.group({.at = {0, -15}, .tilt = bun.cap == Bun::askew ? 16.0 : 0.0}, [&] { cap(f); });
    });
}

}

PORTRAIT(wo_1, Sea[4], [](Figure& f, bool open) {
    officer_bust(f, {});
    if (open)
        f.ball({20, 24}, {2.5, 2}, Ink);
    else
        f.dot({18, 24}, Bone[4], 5, 1);
});
PORTRAIT(wo_2, Blood[4], [](Figure& f, bool open) {
    // He leans forward only while he shouts.
    officer_bust(f, {.eyes = Bun::fierce, .hurried = open});
    f.dot({7, 20}, Ember[1], 4, 2);
    if (open) {
        f.ball({20, 23.5}, {5, 3.8}, Ink).dot({17, 20}, White, 7, 1).ball({20, 26}, {3, 1.3}, Blood[2]);
        f.dot({29, 19}, White, 2, 1).dot({29, 23}, White, 3, 1).dot({29, 27}, White, 2, 1);
    } else {
        // Clenched teeth: the white is inset by one pixel all round, and two grey columns part it.
        f.dot({16, 22}, Ink, 8, 4).dot({17, 23}, White, 6, 2).dot({19, 23}, Bone[3], 1, 2).dot({21, 23}, Bone[3], 1, 2);
    }
});
PORTRAIT(wo_4, Steel[4], [](Figure& f, bool open) {
    officer_bust(f, {.cap = Bun::askew, .eyes = Bun::lost});
    if (open)
        f.ball({20, 24}, {1.7, 2.2}, Ink);
    else
        f.stroke({{17, 24}, {18, 23}, {20, 24}, {22, 23}}, Ink);
    f.dot({4, 17}, Sea[1], 2, 3).dot({4, 16}, Sea[1]);  // sweat
});
PORTRAIT(wo_5, Sea[4], [](Figure& f, bool open) {
    // The same four colours are repeated for the swollen mouth below; change both together, or the
    // bulge no longer looks like part of the face.
    officer_bust(f, {.dough = {Mint[1], Leaf[1], Mint[2], Mint[3]}, .cap = Bun::askew, .eyes = Bun::sick});
    if (open)
        f.ball({20, 23.5}, {3, 2.2}, Ink).dot({19, 25}, Pink[2], 3, 3).dot({20, 25}, Pink[3], 1, 2);
    else
        f.ball({21, 22.5}, {4, 3}, {Mint[1], Leaf[1], Mint[2], Mint[3]}).dot({20, 23}, Mint[4], 5, 1);  // holds it back
});
PORTRAIT(wo_8, Steel[4], [](Figure& f, bool open) {
    officer_bust(f, {.cap = Bun::off, .eyes = Bun::fierce});
    // Lies over the shoulders, with two dark folds.
    f.limb({2, 30}, {27, 30}, 3, Steel).dot({8, 29}, Steel[4], 1, 3).dot({22, 29}, Steel[4], 1, 3);
    f.dot({6, 20}, Pink[1], 5, 2).dot({8, 19}, Pink[1], 1, 4);  // a plaster
    // The two lower puffs rise a pixel when he speaks while the top one stays, so the steam seems
    // to move.
    f.dot({15, open ? 3.0 : 4.0}, Bone[2], 1, 2)
        .dot({16, open ? 1.0 : 2.0}, Bone[2], 1, 2)
        .dot({15, 0}, Bone[3]);  // steam
    if (open)
        f.dot({17, 22}, Ink, 7, 4).dot({18, 22}, White, 5, 1);
    else
        f.stroke({{17, 24}, {22, 23}}, Ink);
});
PORTRAIT(sprite1755, Sea[4], [](Figure& f, bool open) {
    // No mouth is drawn, as the horn covers the place. The eyes alone show whether he is shouting.
    officer_bust(f, {.eyes = open ? Bun::fierce : Bun::tired});
    // A dark shape first and the horn inside it, about a pixel smaller, which leaves an outline.
    f.flat({{16, 21}, {29, 14}, {29, 32}, {16, 27}}, Ink).flat({{17, 22}, {28, 16}, {28, 31}, {17, 26}}, Ember[1]);
    f.flat({{17, 24}, {28, 24}, {28, 31}, {17, 26}}, Ember[2]).flat({{20, 20}, {23, 19}, {23, 28}, {20, 27}}, Bone[1]);
    f.ball({28, 23.5}, {2, 8}, Ember[3]).limb({18, 27}, {17, 31}, 1.8, Bone);
    // Marks in the last column of the picture, in front of the horn's opening.
    if (open) f.dot({31, 14}, White).dot({31, 18}, White, 1, 2).dot({31, 24}, White, 1, 2).dot({31, 31}, White);
});

PORTRAIT(wo_3, Earth[4], [](Figure& f, bool open) {
    f.block({14, 34}, {15, 7}, {Earth[2], Earth[2], Earth[3], Earth[4]}, 3)
        .flat({{11, 27}, {21, 27}, {17, 32}}, Bone[2]);
    // One triangle points up and the other down; together they make a six-pointed star.
    f.flat({{4, 31}, {6, 27}, {8, 31}}, Gold[1]).flat({{3, 28}, {9, 28}, {6, 32}}, Gold[2]);
    f.ball({15, 19}, {11, 9}, Bone);
    for (double x : {13.0, 20.0}) {
        // White, pupil, then the heavy lid over the upper two rows, and a bag under the eye.
        f.dot({x, 15}, White, 4, 4)
            .dot({x + 2, 17}, Ink, 2, 2)
            .dot({x, 15}, Bone[3], 4, 2)
            .dot({x - 1, 19}, Bone[3], 5, 1);
        f.dot({x - 1, 13}, Steel[1], 5, 1);
    }
    if (open) f.ball({19, 26}, {3, 2}, Ink);
    // The moustache lifts by one pixel when he speaks. It is painted after the mouth and would
    // otherwise hide more of it.
    double up = open ? 1 : 0;
    f.limb({18, 22 - up}, {11, 25 - up}, {2, 1}, Steel).limb({19, 22 - up}, {26, 25 - up}, {2, 1}, Steel);
    f.ball({15, 8}, {8, 6.5}, Wood).dot({7, 9}, Wood[4], 16, 2).limb({1, 12}, {29, 12}, {1.6, 1.6}, Wood);
});

// ---- Zid

PORTRAIT(pink1, Pink[4], [](Figure& f, bool open) {
    f.block({15, 34}, {12, 7}, Bone, 3).stroke({{20, 28}, {14, 32}}, Bone[3]).stroke({{11, 28}, {14, 31}}, Bone[3]);
    // The hat starts above the picture's upper edge and is cut off there.
    f.block({15, 3}, {8.5, 9}, {Bone[1], Bone[1], Bone[1], Bone[2]}, 5).dot({21, 0}, Bone[2], 2, 9);
    for (double fold : {10.0, 14.0, 18.0}) f.dot({fold, 0}, Bone[2], 1, 8);
    f.dot({7, 9}, Bone[1], 17, 1).dot({7, 10}, Bone[2], 17, 1);
    // Painted after the hat, so the forehead overlaps the lower edge of its band.
    f.ball({15.5, 18.5}, {11.5, 9.5}, {Pink[1], Pink[1], Pink[1], Pink[2]});
    for (double x : {11.0, 19.0}) {
        // Nearly closed eyes: a lid, a long dark row and a shorter one below it, with one white
        // pixel at its left end as a glint.
        f.dot({x, 14}, Pink[2], 5, 2).dot({x, 16}, Ink, 5, 1).dot({x + 1, 17}, Ink, 3, 1).dot({x + 1, 17}, White);
    }
    f.dot({7, 21}, Pink[2], 4, 2).dot({22, 21}, Pink[2], 4, 2);
    if (open)
        f.ball({17.5, 23.5}, {1.8, 1.6}, Pink[4]);
    else
        f.dot({15, 23}, Pink[4]).dot({16, 24}, Pink[4], 3, 1);
});

// ---- The devil and the steward

namespace {

// Horns come first, so that the face covers their roots. All is measured from the middle of the
// face, which lets the same head serve alone and, scaled down, beside the steward.
void devil_head(Figure& f, bool open) {  // from the middle of his face
    f.limb({-9, -8}, {-12, -14}, {3, 0.8}, Bone)
        .limb({8, -9}, {11, -15}, {3, 0.8}, Bone)
        .ball({0, 0}, {13, 11.5}, Gold);
    for (double x : {0.0, 7.0}) f.dot({x, -6}, White, 4, 5).dot({x + 2, -4}, Ink, 2, 3);
    // The jaw opens both ways from y 3: its half height goes from 2.5 to 4.5, so its lower edge
    // drops from 5.5 to 7.5. The teeth stay where they are, and the tongue, which reaches 7.5,
    // fits only the open jaw.
    double jaw = open ? 4.5 : 2.5;
    f.ball({3, 3}, {8, jaw}, Ember[4], 1)
        .dot({-3, 1}, White, 2, 2)
        .dot({1, 1}, White, 2, 2)
        .dot({5, 1}, White, 2, 2)
        .dot({8, 1}, White, 1, 2);
    if (open) f.ball({3, 6}, {4, 1.5}, Blood[2]);
}

void steward_head(Figure& f, bool open) {
    f.limb({-7, -8}, {-13, -3}, {5, 1.5}, Blood).limb({6, -9}, {13, -5}, {5, 1.5}, Gold).ball({0, -9}, {9, 4.5}, Blood);
    // Gold over the right half of a red cap makes it two-coloured. The face is painted later and
    // trims the lower edge.
    f.flat({{0, -14}, {9, -12}, {9, -6}, {0, -6}}, Gold[2]);
    f.ball({-13, -1}, 2, Gold).ball({13, -3}, 2, Gold).dot({-13, -1}, Ink).dot({13, -3}, Ink);
    f.block({0, 1}, {8, 10}, {Mint[1], Mint[1], Mint[2], Mint[3]}, 2.4);
    for (double x : {-2.0, 4.0})
        f.dot({x, -3}, White, 4, 3).dot({x + 2, -1}, Ink, 1, 1).dot({x, -4}, Mint[3], 4, 2).dot({x, -2}, Ink, 4, 1);
    f.dot({2, 0}, Mint[3], 2, 2);
    f.stroke({{2, 3}, {-2, 4}, {-4, 3}}, Ink).dot({4, 3}, Ink, 2, 1).dot({6, 4}, Ink);
    if (open)
        f.ball({3, 7}, {2.5, 2}, Ink);
    else
        f.dot({1, 7}, Mint[4], 4, 1);
}

}

PORTRAIT(spryellowdevilport, Ember[4], [](Figure& f, bool open) {
    f.limb({3, 34}, {8, 28}, 4, Gold).limb({27, 34}, {24, 28}, 4, Gold);
    // The head bobs up one pixel when he speaks.
    f.group({.at = {15, open ? 18.0 : 19.0}}, [&] { devil_head(f, open); });
});
PORTRAIT(sprmajordomoport, Mint[4], [](Figure& f, bool open) {
    // The ruff goes under the head, so the chin rests on it.
    for (double x : {5.0, 11.0, 17.0, 23.0}) f.ball({x + 1, 29}, {4, 3.5}, Bone);
    f.group({.at = {15, 17}, .tilt = open ? 4.0 : 0.0}, [&] { steward_head(f, open); });
});
PORTRAIT(sprbothdemonsport, Ember[4], [](Figure& f, bool open) {
    // The steward is painted first and stands behind. The opposite tilts lean the two heads
    // towards each other, and one flag opens both mouths at once.
    f.group({.at = {23, 19}, .tilt = 10, .scale = 0.75}, [&] { steward_head(f, open); });
    f.group({.at = {9, 20}, .tilt = -10, .scale = 0.75}, [&] { devil_head(f, open); });
});

// ---- What should not talk

PORTRAIT(sprdrinkme, Leaf[4], [](Figure& f, bool open) {
    // Everything is in the tilted group, face included, so the whole thing rocks from 4 to 8
    // degrees as it speaks.
    f.group({.at = {16, 17}, .tilt = open ? -8.0 : -4.0}, [&] {
        f.block({0, 0}, {9, 13}, Ember[2], 7).dot({-8, -12}, Steel[1], 16, 2).dot({-8, 10}, Steel[2], 16, 2);
        f.dot({6, -9}, Ember[3], 2, 18).dot({0, -9}, Gold[1], 1, 3).dot({-1, -8}, Gold[1], 3, 1);
        f.limb({1, -14}, {4, -14}, 1, Steel).dot({-7, -8}, White, 1, 8);
        f.dot({-4, -5}, White, 4, 6).dot({-2, -3}, Ink, 2, 3);
        f.stroke({{3, -2}, {5, -3}, {7, -2}}, Ink);  // the wink
        if (open)
            f.ball({2, 5}, {3.5, 2.5}, Ink).ball({2, 6.5}, {2, 1}, Pink[2]);
        else
            f.dot({-1, 4}, Ink).dot({0, 5}, Ink, 4, 1).dot({4, 4}, Ink);
    });
});

PORTRAIT(sprfoottalk, Earth[4], [](Figure& f, bool open) {
    constexpr Ramp skin{Earth[1], Earth[1], Earth[2], Earth[3]};
    f.limb({12, -2}, {12, 14}, {7, 8}, skin).limb({12, 20}, {27, 25}, {9, 5}, skin);
    // Each toe lies 2.5 further right and down and is 0.4 smaller: centres run from (24, 21) to
    // (29, 26), radii from 3 to 2.2. The nails keep the same distance from their toes.
    for (int toe = 0; toe < 3; toe++)
        f.ball({24.0 + 2.5 * toe, 21.0 + 2.5 * toe}, 3.0 - 0.4 * toe, skin)
            .dot({25.0 + 2.5 * toe, 19.0 + 2.5 * toe}, Pink[1], 2, 1);
    // A tattooed anchor: shank, crossbar, curved arms and the ring on top.
    f.dot({12, 3}, Sea[4], 1, 7)
        .dot({10, 5}, Sea[4], 5, 1)
        .stroke({{9, 7}, {10, 9}, {12, 10}, {14, 9}, {15, 7}}, Sea[4])
        .dot({12, 1}, Sea[4]);
    if (open)
        f.ball({11, 22}, {6, 4}, Ink)
            .dot({8, 19}, White, 2, 2)
            .dot({12, 19}, White, 2, 2)
            .ball({11, 25}, {3, 1.4}, Blood[2]);
    else
        f.stroke({{5, 21}, {8, 23}, {13, 23}, {17, 21}}, Ink).dot({7, 25}, Earth[3], 8, 1);
});

// ---- The queen. No colour behind her: she also flies about like this.

static auto queen(bool angry) {
    // angry is captured by value, since queen() has returned by the time the sprite draws.
    return [angry](Figure& f, int frame) {
        bool open = frame == 1;
        for (int lick = 0; lick < 7; lick++) {  // hair of flames
            // Seven licks, 37 degrees apart, from 200 down to -22, every other one a pixel longer.
            // Their roots at radius 9 vanish under the face, and the tips swing by 6 degrees in
            // the open frame, so the flames flicker.
            Point from = polar(9, 200 - 37.0 * lick), to = polar(14.5 + lick % 2, 205 - 37.0 * lick + (open ? 6 : 0));
            f.limb({16 + from.x, 16 + from.y}, {16 + to.x, 15 + to.y}, {4, 0.8},
                   {Ember[1], Ember[2], Blood[3], Blood[4]});
        }
        for (int horn = -2; horn <= 2; horn++)
            f.limb({16.0 + 4 * horn, 8.0 + std::abs(horn)}, {16.0 + 5 * horn, 3.5 + 1.5 * std::abs(horn)}, {1.5, 0.6},
                   Bone);
        f.ball({16, 17}, {10.5, 10.5}, {Blood[2], Blood[2], Blood[3], Blood[4]});
        for (double x : {11.0, 19.0}) {
            f.dot({x, 14}, White, 5, 3)
                .dot({x + 2, 14}, Ink, 2, 3)
                .dot({x, 12}, Gold[1], 5, 1)
                .dot({x, 13}, Gold[2], 5, 1);
        }
        // Both brows fall towards the middle.
        if (angry) f.stroke({{10, 9}, {16, 12}}, Ink).stroke({{24, 9}, {18, 12}}, Ink);
        if (open)
            f.ball({18, 22}, {angry ? 6.0 : 3.5, angry ? 4.0 : 2.5}, Ink)
                .dot({15, 20}, White, 1, 2)
                .dot({20, 20}, White, 1, 2);
        else if (angry)
            f.stroke({{13, 23}, {15, 21}, {20, 21}, {22, 23}}, Ink, 2);
        else
            f.dot({14, 22}, Ink, 6, 2).dot({20, 21}, Ink, 2, 1).dot({22, 20}, Ink);  // smiles on one side
    };
}
// The origin is the centre of the picture, as she is placed in the world and not only shown beside
// a text.
SPRITE(passhead_right, {.width = 32, .height = 32, .origin = {16, 16}, .frames = 2}, queen(false));
SPRITE(passhead_pissed, {.width = 32, .height = 32, .origin = {16, 16}, .frames = 2}, queen(true));
