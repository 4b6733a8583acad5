// What the table is laid with.
#include "sidegames/first_challenge/table.h"

#include "art/figure.h"
#include "levels/furnishing.h"

// Drawn round the middle of a 16 by 16 picture, so a turn of 180 puts the tines at the bottom
// without moving the fork out of its cell.
static void fork(Figure& f, double turned) {
    f.group({.at = {8, 8}, .tilt = turned}, [&] {
        // Each of the four tines is a light column with a dark one to its right that starts a
        // pixel lower. White goes on last, over the tip.
        for (double x : {-5.0, -2.0, 1.0, 4.0})
            f.dot({x, -2}, Steel[1], 1, 6).dot({x + 1, -1}, Steel[3], 1, 5).dot({x, -2}, White, 1, 2);
        f.dot({-5, 4}, Steel[1], 10, 2)
            .dot({-4, 6}, Steel[2], 8, 1)
            .dot({-1, 6}, Steel[2], 2, 2)
            .dot({1, 6}, Steel[4], 1, 2);
    });
}
// The origin is the middle, the same point fork() turns about, so both sprites sit alike on their
// place.
static constexpr Sprite::Shape fork_shape{.width = 16, .height = 16, .origin = {8, 8}};
SPRITE(sprFork, fork_shape, [](Figure& f, int) { fork(f, 0); });
SPRITE(sprHangingFork, fork_shape, [](Figure& f, int) { fork(f, 180); });

class Fork : public Instance {};
class HangingFork : public Instance {};
OBJECT(Fork, Instance).sprite(sprFork).depth(10).rests();
OBJECT(HangingFork, Instance).sprite(sprHangingFork).depth(10).rests();

// Walks the map row by row and gives each unbroken run of one letter to spikes() in a single call.
// For "vvv" in columns 4 to 6 that call gets 4, 6, the row and false.
void sharpen(RoomPlan& room) {
    for (int row = 0; row < room.tiles.rows; row++)
        for (int column = 0; column < room.tiles.columns; column++) {
            const char fork = room.tiles.at(column, row);
            if (fork != 'v' && fork != 'n') continue;
            // The inner loop moves the outer loop's own column to the end of the run, so no letter
            // is handed over twice. A change of letter ends a run too: "vvn" gives two calls.
            const int left = column;
            while (room.tiles.at(column + 1, row) == fork) column++;
            spikes(room, left, column, row, fork == 'n');
        }
}

// ---- Menu cards: what comes, without a word

namespace {

// The sole is the row just below him: his last pixels lie at sole.y - 1. The lean shifts horns,
// face and eye but leaves the body where it is, so he tips from the neck.
void guest_of_honour(Figure& f, Point sole, double lean = 0) {  // six pixels of him
    f.dot({sole.x - 1 + lean, sole.y - 6}, Lilac[3], 1, 2).dot({sole.x + 2 + lean, sole.y - 6}, Lilac[3], 1, 2);
    f.dot({sole.x - 1 + lean, sole.y - 5}, Lilac[2], 4, 3).dot({sole.x - 1, sole.y - 2}, Lilac[3], 4, 2);
    f.dot({sole.x + 1 + lean, sole.y - 4}, White);
}
// The right bound limits where a fork may start, not where it ends. From 8 to 29 there are six, at
// 8, 12, 16, 20, 24 and 28, and the last reaches column 30.
void small_forks(Figure& f, double left, double right, double foot) {
    for (double x = left; x < right; x += 4)
        f.dot({x, foot - 4}, Steel[3], 1, 4).dot({x + 2, foot - 4}, Steel[3], 1, 4).dot({x, foot - 1}, Steel[3], 3);
}
// A way of 1 points down, -1 up. The shaft is seven pixels long and runs away from the tip, and
// the barbs step back along it by one and two pixels on both sides.
void arrow(Figure& f, Point tip, int way) {  // up or down
    f.dot({tip.x, way < 0 ? tip.y : tip.y - 6}, Ink, 1, 7);
    for (int barb : {1, 2}) f.dot({tip.x - barb, tip.y - way * barb}, Ink).dot({tip.x + barb, tip.y - way * barb}, Ink);
}

}

SPRITE(sprMenuCard, {.width = 38, .height = 48, .origin = {19, 47}, .frames = 5}, [](Figure& f, int course) {
    // The legs come first, because the card covers rows 3 to 36 and hides their upper ends.
    f.limb({10, 46}, {13, 30}, 1, Gold).limb({28, 46}, {25, 30}, 1, Gold);
    // Board, then its lit top and left edges, then paper inset by two pixels, which leaves a
    // golden rim all round.
    f.dot({3, 3}, Gold[3], 32, 34).dot({3, 3}, Gold[1], 32, 1).dot({3, 3}, Gold[1], 1, 34);
    f.dot({5, 5}, Cream, 28, 30).dot({5, 33}, Bone[2], 28, 2);
    // Row by course, then the offset of each bar from column 18. Short rows are filled up with
    // zeros, which are not read, since the loop stops at the course's own number.
    constexpr int strokes[][3] = {{0}, {-2, 2}, {-4, 0, 4}};  // of the numeral, V apart
    if (course < 3) {
        for (int i = 0; i <= course; i++) f.dot({18.0 + strokes[course][i], 7}, Blood[3], 2, 6);
    } else {
        // The fourth course has a bar at 15 and its V from 20 to 24. The fifth has the V alone,
        // moved left to 17 so that it stays in the middle.
        const double x = course == 3 ? 20 : 17;
        if (course == 3) f.dot({15, 7}, Blood[3], 2, 6);
        f.stroke({{x, 7}, {x + 2, 12}, {x + 4, 7}}, Blood[3], 2);
    }
    switch (course) {
        case 0:
            guest_of_honour(f, {17, 26});
            // The thread covers rows 17 to 20 and the guest's face begins at row 21, so he hangs
            // right below the ball.
            f.dot({18, 17}, Ink, 1, 4).ball({18.5, 16.5}, 2.6, Blood);
            small_forks(f, 8, 29, 32);
            break;
        case 1:
            guest_of_honour(f, {9, 32});
            f.ring({20, 26}, {8, 9}, Bone[3], 15, 165)
                .ball({13, 23}, 2.2, Gold)
                .dot({27, 23}, Pink[2], 4, 9)
                .dot({27, 20}, Gold[3], 4, 3);
            break;
        case 2:
            // He stands on the lower ball: its centre at 27 less its radius of 3 is the 24 given
            // as his sole. The two arrows show the halves moving opposite ways, with a line
            // between them.
            f.ball({13, 18}, {5, 3}, Pink).ball({26, 27}, {5, 3}, Pink);
            arrow(f, {13, 29}, 1);
            guest_of_honour(f, {25, 24});
            f.dot({19, 15}, Bone[3], 1, 18);
            arrow(f, {31, 15}, -1);
            break;
        case 3:
            f.limb({8, 22}, {29, 16}, 1, Wood).ring({19, 19}, {10, 6}, Ink, 20, 70).dot({28, 14}, Ink, 2, 2);
            // The only guest who leans, by one pixel. His sole is the row of the ground line drawn
            // next.
            guest_of_honour(f, {18, 32}, 1);
            f.dot({6, 32}, Ink, 26, 1);
            break;
        // With five frames, only course 4 arrives here.
        default:
            f.dot({7, 24}, Blood[3], 12, 8).dot({7, 24}, White, 12, 2).dot({7, 28}, White, 12, 1);
            f.block({25, 27}, {4, 3}, Gold, 5).dot({13, 26}, Steel[2], 9, 3);
            for (double tooth = 13; tooth < 22; tooth += 2) f.dot({tooth, 25}, Ink);
    }
});

// ---- What else stands about

SPRITE(sprCandelabrum, {.width = 30, .height = 46, .origin = {15, 45}, .frames = 3}, [](Figure& f, int pose) {
    f.ball({15, 43}, {6, 2}, Gold).limb({15, 42}, {15, 18}, {1.5, 1}, Gold).ball({15, 30}, 2.2, Gold);
    f.limb({{5, 17}, {6, 24}, {15, 27}, {24, 24}, {25, 17}}, 1, Gold);
    for (double arm : {5.0, 15.0, 25.0}) {
        // The middle candle stands two pixels higher. Each arm passes its own offset to wave(), so
        // the three flames do not sway in step, and the factor keeps the movement below a pixel or
        // so.
        const double top = arm == 15 ? 12 : 14, sway = wave(pose, 3, arm / 7) * 0.6;
        f.dot({arm - 1, top}, Bone[1], 3, 5)
            .dot({arm + 1, top}, Bone[3], 1, 5)
            .ball({arm + 0.5 + sway, top - 4}, {1.6, 3.2}, {Cream, Gold[1], Gold[2], Ember[1]});
    }
});
MOVES(sprCandelabrum, {.poses = 3, .pace = 7});

SPRITE(sprCloche, {.width = 40, .height = 26, .origin = {20, 25}}, [](Figure& f, int) {
    // Plate, dome, knob: each covers part of the one before, and the gleam is drawn over all of
    // them.
    f.ball({20, 23}, {17, 2}, Steel).ball({20, 22}, {14, 16}, Steel, 0).ball({20, 5}, 2, Gold);
    f.stroke({{11, 18}, {13, 12}, {16, 9}}, White);
});

// Hat pins on threads, for whoever comes by balloon. Two have.
SPRITE(sprNeedles, {.width = 34, .height = 98, .origin = {17, 0}}, [](Figure& f, int) {
    for (double thread : {9.0, 17.0, 25.0}) f.dot({thread, 0}, Bone[3], 1, 96);
    // The remainder by three picks the thread while the height grows with every pin, which makes a
    // slanting stair. Pin 4 hangs on the middle thread at 17 and 29.8, and the last one ends at
    // 91.8, still on threads 96 long.
    for (int pin = 0; pin < 15; pin++) {
        const double x = 9 + 8 * (pin % 3), y = 5 + 6.2 * pin;
        // The head sits right of the thread and the point left of it. As three is odd, red and
        // gold alternate down each single thread as well.
        f.limb({x + 7, y - 1}, {x - 6, y + 2}, {0.7, 0.4}, Steel).ball({x + 7, y - 1}, 1.6, pin % 2 ? Gold : Blood);
    }
    // What is left of two balloons, told apart by height: the upper one is red, the lower one
    // takes the sea colours.
    for (Point skin : {Point{6, 30}, Point{15, 71}})
        f.limb({skin, skin + Point{1, 4}, skin + Point{-1, 8}}, {2.4, 1}, skin.y < 50 ? Blood : Sea);
});

// The street below the roofs, since somebody large goes for walks there.
SPRITE(sprTroddenLamp, {.width = 46, .height = 58, .origin = {14, 57}, .frames = 2}, [](Figure& f, int flat) {
    // Only knee and head move between the frames. The foot stays at 14, 54, so the lamp seems to
    // be bent where it stands when the frame changes.
    const Point knee = flat ? Point{16, 50} : Point{13, 24}, head = flat ? Point{38, 53} : Point{32, 20};
    f.block({14, 55}, {4, 2}, far(Steel)).limb({{14, 54}, knee, head}, {1.6, 1.2}, far(Steel));
    // Standing, it burns in flame colours; flat, it gets plain steel down to ink and is out.
    f.ball(head + Point{3, 3}, {4, 3.5},
           flat ? Ramp{Steel[3], Steel[4], Steel[4], Ink} : Ramp{Cream, Gold[1], Gold[2], Ember[1]});
});

// Kitchen: somebody keeps what the guests did not use.
SPRITE(sprBrainJar, {.width = 20, .height = 26, .origin = {10, 25}, .frames = 2}, [](Figure& f, int kind) {
    // The frame chooses the colour of the filling only. Filling, brain and then lid and gleam are
    // laid in that order, so the brain floats inside the glass.
    f.block({10, 15}, {7, 9}, kind ? Ramp{Mint[3], Mint[4], Mint[4], Ink} : Ramp{Sea[3], Sea[4], Sea[4], Ink}, 5);
    f.ball({10, 16}, {4.5, 3.5}, far(Pink)).stroke({{7, 16}, {9, 14}, {11, 16}, {13, 14}}, Pink[4]);
    f.dot({3, 4}, Wood[2], 14, 3).dot({3, 4}, Wood[1], 14).dot({5, 9}, Steel[2], 1, 8).dot({4, 23}, Steel[4], 12, 1);
});
// Laid where a brain will be served, also below those that hang too high to be seen.
SPRITE(sprPlatter, {.width = 46, .height = 12, .origin = {23, 11}}, [](Figure& f, int) {
    // The brain comes first, so that the rim of the platter covers its lower edge.
    f.ball({19, 6}, {9, 3.5}, Pink).ball({29, 6.5}, {6, 2.5}, Pink).stroke({{13, 5}, {18, 4}, {22, 6}}, Pink[4]);
    f.form({{2, 5, cusp}, {23, 8}, {44, 5, cusp}, {36, 10}, {23, 11}, {10, 10}}, Steel, {.puff = 0.4});
});
// The origin is on the top row, since pans hang from their place and do not stand on it.
SPRITE(sprPans, {.width = 58, .height = 34, .origin = {29, 0}}, [](Figure& f, int) {
    f.dot({2, 2}, Wood[3], 54, 2);
    // Column and radius of each pan. The centre lies at 15 plus the radius, so every pan begins at
    // row 15, where its handle ends, whatever its size.
    const double pans[][2] = {{9, 6}, {26, 8}, {45, 7}};
    for (auto& [x, size] : pans)
        f.limb({x, 4}, {x, 14}, 0.9, Wood)
            .ball({x, 15 + size}, size, far(Steel))
            .ball({x, 15 + size}, size - 2, Steel[4])
            .dot({x - size / 2, 13 + size}, Steel[2], 1, 3);
});

// Cellar: barrels, and the good years.
SPRITE(sprBarrel, {.width = 34, .height = 30, .origin = {17, 29}, .frames = 2}, [](Figure& f, int lying) {
    if (lying) {
        f.ball({17, 16}, 13, far(Wood))
            .ball({17, 16}, 10, Wood[3])
            .ring({17, 16}, 12, Steel[4])
            .dot({15, 15}, Wood[1], 4, 3);
        for (double x : {11.0, 17.0, 23.0}) f.dot({x, 7}, Wood[4], 1, 18);
        // The comma with void() drops the result of dot(), so this branch returns nothing, as the
        // rest of the lambda does, and the standing barrel is not drawn over the lying one.
        return f.dot({16, 18}, Gold[3], 2, 4), void();
    }
    f.block({17, 16}, {12, 13}, Wood, 3.5);
    for (double y : {7.0, 15.0, 23.0}) f.dot({5, y}, Steel[4], 24, 2);
    for (double x : {11.0, 17.0, 23.0}) f.dot({x, 4}, Wood[4], 1, 25);
});
SPRITE(sprBottles, {.width = 30, .height = 24, .origin = {15, 23}, .frames = 2}, [](Figure& f, int drunk) {
    for (double x : {7.0, 15.0, 23.0}) {
        // The second frame lays the middle bottle on its side. Comparing doubles for equality
        // works here because the values are whole numbers taken straight from the list.
        if (drunk && x == 15) {
            f.limb({12, 21}, {18, 21}, 2, far(Leaf)).limb({19, 21}, {22, 21}, 0.9, far(Leaf));
            continue;
        }
        // Only the left bottle has red glass. Its neck is green like the others.
        f.limb({x, 20}, {x, 12}, 2.6, x == 7 ? far(Blood) : far(Leaf))
            .limb({x, 10}, {x, 4}, 0.9, far(Leaf))
            .dot({x - 2, 14}, Bone[2], 4, 4);
    }
});

// Dessert
SPRITE(sprCherry, {.width = 18, .height = 22, .origin = {9, 21}}, [](Figure& f, int) {
    f.ball({9, 19}, {7, 3}, Bone)
        .ball({9, 14}, 5, Blood)
        .dot({7, 11}, White, 2, 2)
        .stroke({{9, 9}, {11, 5}, {14, 2}}, Leaf[4]);
});
SPRITE(sprCakeCandle, {.width = 12, .height = 34, .origin = {6, 33}, .frames = 6}, [](Figure& f, int frame) {
    // Even frames are gold and odd ones lilac. Half the frame number is the pose, so frame 5 is
    // lilac in its third pose, and one kind keeps its colour by going two frames at a time.
    const Ramp& wax = frame % 2 ? Lilac : Gold;  // two kinds, in three poses each
    f.dot({4, 12}, wax[1], 4, 21).dot({7, 12}, wax[3], 1, 21);
    // Three slanted stripes, starting at rows 14, 20 and 26.
    for (double y = 14; y < 32; y += 6) f.stroke({{4, y + 3}, {7, y}}, White);
    f.ball({6 + 0.6 * wave(frame / 2, 3), 7}, {2, 4}, {Cream, Gold[1], Gold[2], Ember[1]});
});
// Three poses, not six: the other factor of two is the kind of candle.
MOVES(sprCakeCandle, {.poses = 3, .pace = 7});

// ---- By these each course is known from far away

constexpr Colour candlelight = 0x3a1026;

// Sunk into the haze of the hall, so that nobody takes it for ground.
static auto far_off(void (*draw)(Figure&), double haze) {
    // The painter and the haze are captured by value, because far_off() has long returned when the
    // picture is painted. The frame number is ignored, as a landmark has only one.
    return [draw, haze](Picture& picture, int) {
        {
            // The inner block ends the Figure's life before the loop below goes over the pixels.
            Figure f(picture);
            draw(f);
        }
        // Empty pixels are left as they are. Tinted too, they would turn the outline into a
        // coloured rectangle.
        for (Colour& pixel : picture.pixels)
            if (pixel.opacity() > 0) pixel = mix(pixel, candlelight, haze);
    };
}

// Built from the foot up: bowl, handles, lid, knob and ladle, each overlapping the last so that no
// seam shows.
static void tureen(Figure& f) {
    f.form({{60, 118, cusp}, {70, 104}, {120, 104}, {130, 118, cusp}}, Bone);
    f.form({{18, 62, cusp}, {95, 70}, {172, 62, cusp}, {164, 92}, {128, 110}, {62, 110}, {26, 92}}, Bone)
        .fold({{40, 96}, {70, 104}, {110, 105}})
        .line({{22, 74}, {95, 83}, {168, 74}}, Gold[3], 2);
    // Both handles come from one list of points, mirrored about column 95, the middle of the
    // picture. The same trick gives the cask its two wedges.
    for (double side : {-1.0, 1.0})
        f.strand({{95 + side * 74, 70}, {95 + side * 92, 64}, {95 + side * 88, 82}, {95 + side * 68, 86}}, {5, 4},
                 Bone);
    f.form({{24, 62, cusp}, {40, 40}, {95, 26}, {150, 40}, {166, 62, cusp}, {95, 70}}, Bone)
        .fold({{44, 50}, {66, 38}, {90, 34}});
    f.ball({95, 20}, 8, Gold).strand({{140, 44}, {158, 20}, {176, 6}}, {4, 3}, Steel);
    // Five flowers from column 50 to 138, lifted and lowered by up to four pixels so that they do
    // not stand in a straight row.
    for (int flower = 0; flower < 5; flower++) f.ball({50 + 22.0 * flower, 92 + 4 * std::sin(flower * 1.6)}, 4, Blood);
}
SPRITE(sprTureen, {.width = 190, .height = 122, .origin = {95, 121}}, far_off(tureen, 0.62));

static void gum_machine(Figure& f) {
    f.form({{20, 150, cusp}, {26, 120}, {70, 120}, {76, 150, cusp}}, Blood)
        .form({{30, 122}, {34, 96}, {62, 96}, {66, 122}}, Blood);
    f.dot({40, 104}, Gold[3], 16, 12).dot({43, 107}, Ink, 10, 6);
    f.ball({48, 58}, 42, Steel);
    // Gold is listed twice, so two balls in five are gold.
    const Ramp* flavours[] = {&Pink, &Gold, &Bone, &Sea, &Gold};
    for (int ball = 0; ball < 46; ball++) {
        // Nine balls to a row, counted from the bottom, with every second row moved four pixels
        // right. Ball 10 is the second of row 1 and lies at 26.6, 84.5. The divisions are
        // whole-number ones, and must come before the multiplications.
        const Point at{14 + ball % 9 * 8.6 + ball / 9 % 2 * 4, 92 - ball / 9 * 7.5};
        // Keeps the heap round: ball 0 at 14, 92 is some 48 from the centre and left out. The
        // limit of 36 plus a ball's radius of 4.6 stays within the globe's 42. Steps of 7 modulo 5
        // go through all the flavours before one returns.
        if (distance(at, {48, 58}) < 36) f.ball(at, 4.6, *flavours[ball * 7 % 5]);
    }
    // Gleam, cap and knob come after the balls, or the gum would lie over them.
    f.line({{18, 44}, {26, 28}, {40, 20}}, White, 3)
        .form({{22, 24}, {48, 8}, {74, 24}, {48, 30}}, Blood)
        .ball({48, 8}, 5, Gold);
}
SPRITE(sprGumMachine, {.width = 96, .height = 152, .origin = {48, 151}}, far_off(gum_machine, 0.6));

static void chefs_tower(Figure& f) {
    // The shaft is drawn before the hat, whose lower edge then hides its top.
    f.form({{32, 200, cusp}, {36, 74, cusp}, {104, 74, cusp}, {108, 200, cusp}}, Bone, {.puff = 0.4});
    for (double x : {48.0, 62.0, 78.0, 92.0}) f.fold({{x, 80}, {x - 1, 130}, {x, 198}});
    f.form({{30, 78},
            {8, 58},
            {18, 28},
            {44, 26},
            {60, 6},
            {88, 10},
            {100, 28},
            {126, 32},
            {132, 58},
            {110, 78},
            {70, 84}},
           Bone)
        .fold({{44, 30}, {50, 50}, {46, 70}})
        .fold({{98, 32}, {92, 52}, {96, 70}});
    // Two storeys of two windows, each ten wide with a two-pixel bar in the middle.
    for (double storey : {100.0, 140.0})
        for (double x : {58.0, 74.0}) f.dot({x, storey}, Gold[2], 10, 16).dot({x + 4, storey}, Ink, 2, 16);
}
// The thickest haze of the five landmarks. The cake has the thinnest, at 0.5.
SPRITE(sprChefsTower, {.width = 140, .height = 202, .origin = {70, 201}}, far_off(chefs_tower, 0.78));

// The house's own, in casks that were built before the cellar.
static void cask(Figure& f) {
    // Three ovals, each smaller than the last: the outer rim, a dark groove, and the lid set into
    // it.
    f.ball({45, 28}, {44, 26}, Wood).ball({45, 28}, {38, 21}, Wood[4]).ball({45, 28}, {36, 19}, Wood);
    for (double x = 15; x < 80; x += 10) f.fold({{x, 11}, {x, 45}}, 1);
    f.ring({45, 28}, {41, 23}, Steel[3]).ring({45, 28}, {40, 22}, Steel[2]);
    f.block({45, 24}, {13, 3}, Gold, 8).limb({45, 38}, {45, 43}, 1.6, Gold).limb({41, 38}, {49, 38}, 1.2, Gold);
    for (double side : {-1.0, 1.0})
        f.flat({{45 + side * 36, 56}, {45 + side * 33, 45}, {45 + side * 22, 51}, {45 + side * 20, 56}}, Wood[4]);
}
SPRITE(sprCask, {.width = 90, .height = 57, .origin = {45, 56}}, far_off(cask, 0.68));

static void tall_cake(Figure& f) {
    // Half width, foot and height of each tier, the widest first. Each foot lies two pixels below
    // the shoulder of the tier under it: 150 - 44 is 106, and the next foot is 108. So the tiers
    // overlap without a gap.
    const double tiers[][3] = {{74, 150, 44}, {56, 108, 38}, {38, 72, 32}};
    for (auto& [half, foot, high] : tiers) {
        f.form({{80 - half, foot, cusp},
                {80 - half, foot - high, cusp},
                {80, foot - high - 6},
                {80 + half, foot - high, cusp},
                {80 + half, foot, cusp},
                {80, foot + 6}},
               Blood, {.puff = 0.6});
        // The cosine is 1 in the middle and about 0.54 at the edges, so the icing hangs about a
        // pixel lower in front and the tier looks round. The row at the foot does the same, twice
        // as strongly.
        for (double x = -half + 5; x < half; x += 10)
            f.ball({80 + x, foot - high + 3 + 2 * std::cos(x / half)}, {5.5, 6}, Bone);
        for (double x = -half + 4; x < half; x += 8) f.ball({80 + x, foot - 1 + 4 * std::cos(x / half)}, 3.5, Bone);
    }
    // The top tier rises to 72 - 32 - 6, which is 34. The cherry reaches down to 35 and so rests
    // on it.
    f.ball({80, 26}, 9, Blood).strand({{81, 20}, {86, 10}, {94, 5}}, {1.5, 1}, Leaf);
}
SPRITE(sprTallCake, {.width = 160, .height = 160, .origin = {80, 158}}, far_off(tall_cake, 0.5));
