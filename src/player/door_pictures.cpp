/*
 * Paints the thirteen frames of sprDoor in code, each 24 by 32 pixels. For each frame the sprite's
 * painter wraps the Picture in a Figure, calls the function that looks holds at that index and
 * then outlines the result. Later calls paint over earlier ones, so a drawing runs from back to
 * front and its lines can't be reordered freely. plank() and arch() are parts that several doors
 * share. The order of looks is tied to DoorLook, whose values exit_door() uses as frame numbers.
 */
#include "player/door_pictures.h"

#include "art/figure.h"
#include "art/pixels.h"
#include "physics/terrain.h"
#include "player/doors.h"

namespace {

constexpr Ramp snow = ice;

// A plank, a bar, a stone: lit on its left, in shade on its right.
void plank(Figure& f, double x, double y, int width, int height, const Ramp& ramp) {
    // Ramps are indexed from 1, the lightest, to 4, the darkest. A plank of width 3 at x 1 has its
    // light in column 1, its middle tone in 2 and its shade in 3; one of width 2 gets no shade, or
    // no middle tone would be left.
    f.dot({x, y}, ramp[2], width, height).dot({x, y}, ramp[1], 1, height);
    if (width > 2) f.dot({x + width - 1, y}, ramp[3], 1, height);
}

// A round-topped opening or slab that stands on the ground.
void arch(Figure& f, double middle, double half, double top, Colour colour) {
    // The ball makes the round top and the rectangle carries its widest row down to the ground.
    // With middle 12, half 7 and top 11 the ball's centre is (12, 18), and the rectangle starts at
    // (5, 18), 14 wide and 13 high. It ends on row 30, which leaves row 31 free.
    f.ball({middle, top + half}, half, colour);
    f.dot({middle - half, top + half}, colour, whole(2 * half), whole(31 - top - half));
}

// Someone grew a lawn on the lintel, and it thrives. Between the pickets, the end of the evening.
void draw_garden_gate(Figure& f) {
    f.dot({4, 9}, Lilac[4], 16, 22).dot({6, 12}, Lilac[3], 12, 19);
    f.dot({10, 12}, Gold[2], 4, 4).dot({11, 12}, Cream, 2, 3);
    // Each picket is 31 - top high, so they differ at the top and end level on row 30. Two wide
    // and three apart, they leave one column between them for the lilac behind. The first pair
    // must name its type, as the list's type is deduced from it.
    for (auto [x, top] : {std::pair{5, 18}, {8, 17}, {11, 16}, {14, 17}, {17, 18}}) plank(f, x, top, 2, 31 - top, Wood);
    for (double y : {21, 27}) f.dot({5, y}, Wood[3], 14, 2).dot({5, y}, Wood[1], 14);
    f.dot({17, 23}, Gold[1], 2, 2).dot({18, 24}, Gold[3]);  // latch
    plank(f, 1, 8, 3, 23, Wood);
    plank(f, 20, 8, 3, 23, Wood);
    f.block({12, 7.5}, {11, 2.5}, Earth, 4).ball({12, 5.5}, {11, 3.5}, Leaf, 0.2);
    // Blades hang from row 6 over the lintel's front. The pairs hold ints, and braces refuse to
    // narrow an int variable to double, hence the casts here and below.
    for (auto [x, length] : {std::pair{2, 2}, {5, 3}, {9, 2}, {14, 3}, {17, 1}, {21, 3}})
        f.dot({double(x), 6}, Leaf[2], 1, length);
    for (auto [x, y] : {std::pair{4, 2}, {8, 1}, {13, 1}, {19, 2}}) f.dot({double(x), double(y)}, Leaf[1], 1, 2);
    f.dot({15, 1}, Pink[1], 3).dot({16, 0}, Pink[1], 1, 3).dot({16, 1}, Gold[2]);
}

// A changing tent; one flap is thrown back, and sand has blown in.
void draw_beach_tent(Figure& f) {
    constexpr Point top{12, 4};
    for (int stripe = 0; stripe < 7; stripe++) {
        // Seven stripes share 22 columns, about 3.14 each, so the first runs from 1 to 4.14 and
        // the last ends at 23. Dividing by 7.0 keeps the fraction; whole numbers would leave the
        // last columns bare.
        double eaves = 1 + stripe * 22 / 7.0, next = eaves + 22 / 7.0;
        const Ramp& cloth = stripe % 2 ? Bone : Sea;
        // Light falls from the left: stripes 0 to 2 take tone 1, 3 and 4 take tone 2, 5 and 6 take
        // tone 3.
        int tone = stripe < 3 ? 1 : stripe < 5 ? 2 : 3;
        f.flat({top, {next, 12}, {next, 31}, {eaves, 31}, {eaves, 12}}, cloth[tone]);
        // The hem is one tone darker than its stripe. Tone is at most 3, so the index stays within
        // 4.
        f.dot({std::floor(eaves) + 1, 13}, cloth[tone]).dot({std::floor(eaves), 12}, cloth[std::min(tone + 1, 4)], 3);
    }
    f.flat({{12, 12}, {17, 17}, {17, 31}, {7, 31}, {7, 17}}, Sea[4])
        .flat({{12, 16}, {15, 20}, {15, 31}, {9, 31}, {9, 20}}, Ink);
    // Painted after the opening, because the flap lies across its right edge.
    f.flat({{12, 12}, {18, 16}, {20, 27}, {17, 24}, {16, 18}}, Ember[1])
        .stroke({{12, 12}, {16, 17}, {17, 24}}, Ember[2]);
    // The centre sits on row 31, the picture's last, so just the upper half of the heap shows.
    f.ball({12, 31}, {6, 2}, {Gold[1], Gold[1], Gold[2], Gold[2]}, -0.1);
    f.dot({11, 1}, Wood[2], 1, 4).dot({12, 1}, Blood[2], 5).dot({12, 2}, Blood[2], 4).dot({12, 3}, Blood[3], 2);
}

// Blocks of snow, and a fur that keeps the draught out. Mostly.
void draw_igloo(Figure& f) {
    // The dome is widest at row 17; from there down the rectangles square it off into straight
    // walls, lit on the left and shaded on the right.
    f.ball({12, 17}, {11, 14}, snow)
        .dot({1, 17}, snow[2], 22, 14)
        .dot({1, 17}, snow[1], 6, 14)
        .dot({20, 17}, snow[3], 3, 14);
    for (double y : {10, 17, 24}) f.stroke({{2, y}, {21, y}}, snow[3]);
    // Upright joints, six rows high, fill the gaps between the level ones: rows 4 to 9, 11 to 16,
    // 18 to 23 and 25 to 30. Their columns shift from course to course, as in real masonry.
    for (auto [x, y] : {std::pair{8, 4}, {16, 4}, {5, 11}, {19, 11}, {3, 18}, {20, 18}, {4, 25}, {19, 25}})
        f.dot({double(x), double(y)}, snow[3], 1, 6);
    // Three arches, one inside the other. The second is half a pixel to the right, so the light of
    // the first is left along the top and in column 5, but not on the right.
    arch(f, 12, 7, 11, snow[1]);
    arch(f, 12.5, 6.5, 12, snow[4]);
    arch(f, 12, 5, 14, Sea[4]);
    f.flat({{8, 15}, {16, 15}, {16, 27}, {14, 29}, {12, 26}, {10, 30}, {8, 27}}, Wood[2]);  // the flap
    f.flat({{8, 15}, {11, 15}, {10, 30}, {8, 27}}, Wood[1]).dot({12, 17}, Wood[3], 1, 3).dot({14, 21}, Wood[3], 1, 3);
    f.dot({10, 20}, Wood[3], 1, 3).dot({9, 14}, snow[1], 7, 2);
    f.dot({6, 2}, snow[1], 4, 2);  // fresh snow on the roof
}

// Two wafers, a bridge of biscuit, icing that had no time to set.
void draw_biscuit_arch(Figure& f) {
    constexpr Ramp biscuit{0xf0c08a, 0xcc8e60, 0x9a6050, 0x684050};
    f.block({12, 17}, {11, 15}, biscuit, 5).dot({1, 20}, biscuit[2], 22, 11).dot({1, 20}, biscuit[1], 2, 11);
    f.dot({21, 20}, biscuit[3], 2, 11);
    for (auto [x, y] : {std::pair{3, 17}, {3, 22}, {3, 27}, {20, 17}, {20, 22}, {20, 27}})
        f.dot({double(x), double(y)}, biscuit[4]);
    arch(f, 12, 7, 11, biscuit[4]);
    arch(f, 12, 6, 12, Pink[4]);
    arch(f, 12, 3, 17, Pink[3]);
    f.ball({12, 6}, {11, 4.5}, Pink, 0.3);
    // Each drip is two wide, and its light is one row shorter. The drip at x 2 with length 5 fills
    // rows 7 to 11, lit down to row 10, which leaves its tip darker.
    for (auto [x, length] : {std::pair{2, 5}, {6, 3}, {11, 4}, {16, 2}, {20, 6}})
        f.dot({double(x), 7}, Pink[2], 2, length).dot({double(x), 7}, Pink[1], 1, length - 1);
    constexpr Colour sprinkles[] = {Mint[2], Gold[1], Blood[2], Sea[2], White};
    // Sprinkles fall at x 4, 8, 12, 16 and 20, on rows 5 and 3 by turns. The bound repeats the
    // number of colours above, so change both together.
    for (int i = 0; i < 5; i++) f.dot({4.0 + 4 * i, i % 2 ? 3.0 : 5.0}, sprinkles[i], 2);
    f.ball({12, 2.5}, 2.5, Blood).dot({11, 1}, White);
}

// Going up. A number is being served.
void draw_lift_gate(Figure& f) {
    f.block({12, 17}, {11, 14}, Gold, 9)
        .dot({3, 9}, Gold[4], 18, 22)
        .dot({4, 10}, Cream, 16, 21)
        .dot({4, 10}, Gold[1], 16, 3);
    for (double y : {10, 17, 24}) {  // the folding grille
        // Two mirrored zigzags cross to make one diamond, seven rows high, so the three at 10, 17
        // and 24 join into a chain down to row 30. The next line mirrors it on the right: column 4
        // answers to 19, and 7 to 16.
        f.stroke({{4, y}, {7, y + 3}, {4, y + 6}}, Gold[3]).stroke({{7, y}, {4, y + 3}, {7, y + 6}}, Gold[3]);
        f.stroke({{16, y}, {19, y + 3}, {16, y + 6}}, Gold[3]).stroke({{19, y}, {16, y + 3}, {19, y + 6}}, Gold[3]);
    }
    f.dot({8, 10}, Gold[2], 1, 21).dot({15, 10}, Gold[2], 1, 21).dot({3, 30}, Gold[3], 18);
    f.ball({12, 6}, {7, 5}, Gold, 0.3)
        .ball({12, 6}, {4.5, 3.5}, Bone, 0.1)
        .stroke({{11, 5}, {14, 3}}, Blood[3]);  // which floor
    f.dot({21, 18}, White, 1, 2).dot({21, 21}, Blood[2]);
}

// The grille has been drawn up to its spikes, and steps lead out.
void draw_cellar_grille(Figure& f) {
    constexpr Ramp stone{0x84888c, 0x62666e, 0x464a56, 0x2c2e3c};
    arch(f, 12, 11, 1, stone[2]);
    // Six joints, at 20, 48, 76, 104, 132 and 160 degrees. They run from radius 7.5 to 11, between
    // the opening's edge at 7 and the slab's at 11.
    for (double turn = 20; turn < 180; turn += 28) {  // wedge stones
        Point from = polar(7.5, turn), to = polar(11, turn);
        f.stroke({{11.5 + from.x, 12 + from.y}, {11.5 + to.x, 12 + to.y}}, stone[4]);
    }
    for (double y : {14, 20, 26}) f.dot({1, y}, stone[4], 22).dot({1, y + 1}, stone[1], 3);
    f.ring({12, 12}, 10.5, stone[1], 75, 170);
    arch(f, 12, 7, 5, Ink);
    for (int step = 0; step < 4; step++) {
        // Each step is three rows higher and a column narrower on both sides: 14 wide at (5, 28),
        // then 12 at (6, 25), 10 at (7, 22) and 8 at (8, 19).
        const Point corner{5.0 + step, 28.0 - 3 * step};
        f.dot(corner, stone[3], 14 - 2 * step, 3).dot(corner, stone[1], 14 - 2 * step);
    }
    for (Point spike : {Point{8, 7}, {11, 6}, {14, 7}})
        f.dot(spike, Steel[2], 1, 3).dot(spike + Point{1, 0}, Steel[4], 1, 2);
}

// A round hatch for a town that forgot to surface.
void draw_round_hatch(Figure& f) {
    f.dot({3, 24}, Steel[3], 18, 7)
        .dot({3, 24}, Steel[2], 18)
        .dot({3, 24}, Steel[2], 2, 7)
        .dot({19, 25}, Steel[4], 2, 6);
    // The third ball is half a pixel off centre, so its brighter mint shows past the last one as a
    // rim at the right and below.
    f.ball({12, 17}, {11, 13}, Steel)
        .ball({12, 17}, {8, 10}, Steel[4])
        .ball({12.5, 17.5}, {7.5, 9.5}, Mint)
        .ball({12, 17}, {7, 9}, far(Mint));
    for (double turn = 15; turn < 360; turn += 45) {
        // Eight rivets, 45 degrees apart. A unit circle is stretched by 9.6 across and 11.6 down
        // to keep them on the steel ring, which lies between radii 8 and 11 across, 10 and 13
        // down. Past 180 degrees they take the darker tone.
        Point rivet = polar(1, turn);
        f.dot({std::floor(12 + rivet.x * 9.6), std::floor(17 + rivet.y * 11.6)}, Steel[turn > 180 ? 4 : 3]);
    }
    f.stroke({{11, 11}, {12, 22}}, Blood[3]).stroke({{7, 17}, {16, 17}}, Blood[3]).ring({12, 17}, {4.5, 5.5}, Blood[2]);
    f.ring({12, 17}, {4.5, 5.5}, Blood[1], 90, 180).ball({12, 17}, 2, Gold).dot({11, 16}, White);
    f.dot({2, 28}, Leaf[3], 1, 3).dot({4, 26}, Leaf[2], 1, 5).dot({20, 27}, Leaf[3], 1, 4);
}

// The plate has a slot for trays. The tray is empty.
void draw_cell_door(Figure& f) {
    f.block({12, 17}, {11, 15}, Steel, 12)
        .dot({3, 4}, Steel[4], 18, 27)
        .dot({4, 5}, Steel[3], 16, 26)
        .dot({4, 5}, Steel[2], 1, 26);
    f.dot({7, 8}, Ink, 10, 6);
    // The bars are as high as the slot, rows 8 to 13, and so cross it without running onto the
    // plate.
    for (double x : {8, 11, 14}) f.dot({x, 8}, Steel[2], 1, 6);
    f.dot({7, 19}, Ink, 10, 2).dot({7, 21}, Steel[1], 10).dot({17, 16}, Gold[1], 2, 2).dot({18, 17}, Gold[3]);
    for (double y : {6, 28}) f.dot({5, y}, Steel[1]).dot({18, y}, Steel[1]);
}

// It shows everyone but him.
void draw_lilac_mirror(Figure& f) {
    // The dark ellipse is half a pixel larger than the glass, which leaves a thin line inside the
    // gold.
    f.ball({12, 15.5}, {11, 14.5}, Gold).ball({12, 15.5}, {8.5, 12}, Lilac[4]).ball({12, 15.5}, {8, 11.5}, Lilac[2]);
    f.flat({{6, 15}, {13, 5}, {16, 6}, {6, 21}}, Lilac[1]).flat({{9, 25}, {19, 11}, {19, 14}, {11, 26}}, Lilac[1]);
    f.limb({6, 29.5}, {18, 29.5}, 1.5, Gold).ball({12, 2.5}, 2, Lilac);
}

// One side of a cube that sleeps.
void draw_red_cube(Figure& f) {
    // The whole outline goes down in the darkest tone first. The top and the front then cover
    // their parts, and what stays dark is the cube's right side.
    f.flat({{1, 9}, {5, 4}, {23, 4}, {23, 25}, {19, 31}, {1, 31}}, Blood[4])
        .flat({{1, 9}, {5, 4}, {23, 4}, {19, 9}}, Blood[1]);
    f.dot({1, 9}, Blood[3], 18, 22).dot({2, 10}, Blood[2], 16, 20).dot({4, 12}, Blood[3], 12, 16);
    f.stroke({{6, 20}, {8, 22}, {11, 22}, {13, 20}}, Ink).dot({2, 10}, White, 3).dot({2, 10}, White, 1, 4);
    for (double x : {6, 9, 13}) f.dot({x, 23}, Ink);
}

// Beds, soup, no questions.
void draw_inn_door(Figure& f) {
    f.block({12, 17}, {11, 15}, Earth, 7).dot({1, 22}, Earth[2], 22, 9).dot({1, 22}, Earth[1], 1, 9);
    arch(f, 10, 7, 7, Earth[4]);
    arch(f, 10, 6, 8, Wood[2]);
    for (double x : {6, 9, 12}) f.dot({x, 11}, Wood[3], 1, 20);
    f.dot({4, 14}, Wood[1], 1, 17).ball({10, 14}, 2.5, Gold).dot({10, 12}, Wood[3], 1, 5).dot({8, 14}, Wood[3], 5);
    f.dot({13, 22}, Gold[1], 2, 2).dot({4, 19}, Steel[3], 5).dot({4, 27}, Steel[3], 5);
    f.dot({19, 9}, Steel[4], 4)
        .dot({20, 10}, Steel[4], 1, 2)
        .block({20.5, 14}, {2, 2.5}, {Cream, Gold[1], Gold[2], Gold[3]}, 4);
    f.dot({19, 17}, Steel[4], 3);
    for (double x : {3, 16, 20}) f.dot({x, 28}, Earth[3], 3);
}

// The lamp is lit and the door thrown back. Nobody is about.
void draw_frozen_shop(Figure& f) {
    f.dot({1, 5}, Sea[3], 22, 26).dot({1, 5}, Sea[2], 2, 26).dot({21, 5}, Sea[4], 2, 26);
    f.dot({4, 13}, Wood[4], 16, 18).dot({8, 14}, Gold[4], 11, 17);
    f.dot({13, 14}, Wood[4], 1, 3).ball({13.5, 19}, {2.5, 2.5}, {Cream, Cream, Gold[1], Gold[2]});
    f.flat({{8, 27}, {19, 27}, {19, 31}, {6, 31}}, Gold[2]).flat({{11, 27}, {16, 27}, {17, 31}, {9, 31}}, Gold[1]);
    f.flat({{4, 13}, {8, 15}, {8, 29}, {4, 31}}, Sea[2]).dot({5, 17}, Sea[1], 2, 6).dot({7, 23}, Gold[1], 1, 2);
    for (int stripe = 0; stripe < 6; stripe++) {  // the awning
        // Whole-number division gives left edges of 1, 4, 8, 12, 15 and 19, so the stripes are 3
        // or 4 wide. Right uses the same formula for the next stripe, so neighbours meet without a
        // gap and the last ends at 23.
        int left = 1 + stripe * 22 / 6, right = 1 + (stripe + 1) * 22 / 6;
        f.dot({double(left), 12}, stripe % 2 ? Bone[1] : Blood[2], right - left)
            .dot({double(left), 13}, stripe % 2 ? Bone[2] : Blood[3], right - left);
    }
    for (auto [x, length] : {std::pair{1, 4}, {3, 2}, {19, 2}, {21, 5}}) f.dot({double(x), 14}, snow[1], 1, length);
    // Snow comes last, to lie over the roof and the foot of the walls.
    f.ball({12, 3}, {11, 2.5}, snow, 0.2).ball({2, 31}, {3, 3}, snow, -0.1).ball({22, 31}, {3, 4}, snow, -0.1);
}

// Nobody built it. It is not locked.
void draw_night_door(Figure& f) {
    arch(f, 12, 11, 1, Lilac[4]);
    // One pixel smaller than the arch before it, which leaves a lilac rim.
    arch(f, 12, 10, 2, Ink);
    f.ball({12, 31}, {10, 9}, Lilac[4], -0.1).ball({12, 31}, {7, 5}, Lilac[3], -0.1);
    f.dot({14, 8}, White, 1, 5).dot({12, 10}, White, 5).dot({14, 10}, Cream);
}

// Indexed by frame, in DoorLook's order. The mirror and the cube, 8 and 9, have no name there,
// which is why inn_door is set to 10; taking either out would shift the doors after it.
constexpr void (*looks[])(Figure&) = {
    draw_garden_gate,   draw_beach_tent,  draw_igloo,      draw_biscuit_arch, draw_lift_gate,
    draw_cellar_grille, draw_round_hatch, draw_cell_door,  draw_lilac_mirror, draw_red_cube,
    draw_inn_door,      draw_frozen_shop, draw_night_door,
};

}

// The frame count has to match the entries in looks, since the painter uses the frame as an index
// unchecked.
SPRITE(sprDoor, {.width = 24, .height = 32, .origin = {12, 24}, .frames = 13, .body = {0, 8, 24, 32}},
       [](Picture& picture, int frame) {
           Figure f(picture);
           looks[frame](f);
           f.outline();
           if (frame != frozen_shop) return;
           // Drawn after outline(), so the sign gets no outline of its own. Its nine rows start at
           // row 3 and end at 11, right above the awning on row 12.
           Pixels(picture).draw(
               "########################\n"
               "#1111111111111111111111#\n"
               "111##11###11####1#11#111\n"
               "11#11#1#11#1#1111##1#111\n"
               "11#11#1###11###11#1##112\n"
               "11#11#1#1111#1111#11#122\n"
               "111##11#1111####1#11#222\n"
               "#1222222222222222222222#\n"
               "########################\n",
               0, {Ramp{Cream, Wood[1], Wood[2], Wood[3]}}, {0, 3});
       });
