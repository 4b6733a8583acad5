/*
 * Paints the prison's doors, furniture, lamps and windows from code, one recipe per sprite, with
 * the frame number choosing the variant. The recipes paint from back to front, so the order of
 * calls decides what hides what, and an outline closes most of them. Small helpers for plates and
 * bars give metal, wood and paper the same light from the upper left. A cell door goes one step
 * further: its draw() picks the sprite by frame and place, and paints moving eyes over the
 * finished picture when somebody is watching.
 */
#include "worlds/prison/decor.h"

#include "art/scenery_kit.h"
#include "art/soil.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "worlds/prison/land.h"

// The name is enough here, since info<> finds him and he is then handled as a plain Instance.
class objPlayer;

// Three rectangles, one inside the other: the dark one shows as a line on the right and at the
// bottom, the light one at the top and on the left. A plate of 5 x 7 keeps a face of 3 x 5, so
// below 3 pixels either way no face is left.
void draw_plate(Figure& f, double x, double y, int width, int height, const Ramp& ramp) {
    f.dot({x, y}, ramp[4], width, height).dot({x, y}, ramp[1], width - 1, height - 1);
    f.dot({x + 1, y + 1}, ramp[2], width - 2, height - 2);
}

namespace {
// Ramps run from light at 1 to dark at 4, which draw_plate() relies on. Paint and stone name a
// smaller share than the usual 0.4 and so keep more of their own colour.
constexpr Ramp iron = dimmed(Steel), paint = dimmed({0x6c9c94, 0x4a7478, 0x30525e, 0x1c3444}, 0.15),
               stone = dimmed({0x9a9e9c, 0x70747c, 0x4c505e, 0x2c2e3c}, 0.25), wool = dimmed(Earth),
               paper = dimmed(Bone), brass = dimmed(Gold), wood = dimmed(Wood);
constexpr Colour dark = 0x0e0e18;

void bar(Figure& f, double x, double top, int length) {
    f.dot({x, top}, iron[2], 1, length).dot({x + 1, top}, iron[4], 1, length);
}

// The dark stroke is wider and must come first; the light one on top leaves it showing as a
// shadow.
void bent_bar(Figure& f, const std::vector<Point>& way) { f.stroke(way, iron[4], 2).stroke(way, iron[2]); }

// ---- Cell doors

void draw_leaf(Figure& f) {
    draw_plate(f, 5, 6, 26, 42, paint);
    f.dot({6, 22}, paint[3], 24, 1).dot({6, 23}, paint[1], 24, 1).dot({6, 42}, paint[3], 24, 5);
    for (double y : {9, 19, 26, 39}) f.dot({7, y}, paint[1]).dot({28, y}, paint[1]).dot({7, y + 1}, paint[4]);
    // The dark slot covers rows 12 to 17 of a door 48 high. CellDoor::draw() counts on that when
    // it puts the eyes between y - 36 and y - 30, so the two have to move together.
    f.dot({9, 11}, paint[4], 18, 8).dot({10, 12}, dark, 16, 6).dot({9, 19}, paint[1], 18, 1);
    f.dot({11, 32}, paint[4], 12, 5).dot({11, 32}, paint[3], 11, 4).dot({15, 33}, iron[2], 4, 1);
    draw_plate(f, 24, 26, 5, 7, iron);
    f.dot({26, 28}, dark, 1, 3).dot({4, 12}, iron[3], 3, 5).dot({4, 36}, iron[3], 3, 5);
}

// Only the metal is painted, with nothing between the bars, so whatever is to be seen behind them
// must be there already.
void draw_grille(Figure& f) {
    for (double x = 7; x < 30; x += 5) bar(f, x, 6, 42);
    for (double y : {9, 27, 44}) f.dot({5, y}, iron[2], 26, 1).dot({5, y + 1}, iron[4], 26, 1);
    draw_plate(f, 24, 24, 6, 8, iron);
    f.dot({26, 27}, dark, 1, 3);
}

void draw_torn(Figure& f) {
    // The two halves leave a ragged gap, and the cell has to be painted before them to show
    // through it.
    f.flat({{5, 6}, {19, 6}, {15, 11}, {16, 15}, {10, 17}, {11, 24}, {7, 29}, {10, 37}, {8, 48}, {5, 48}}, paint[2]);
    f.flat({{31, 6}, {24, 6}, {27, 13}, {25, 19}, {29, 26}, {25, 35}, {27, 41}, {22, 48}, {31, 48}}, paint[3]);
    f.flat({{16, 15}, {10, 17}, {11, 24}, {3, 20}, {1, 13}}, iron[2]).stroke({{1, 13}, {15, 15}}, iron[1]);
    f.flat({{29, 26}, {25, 35}, {27, 41}, {35, 37}, {34, 29}}, iron[3]).stroke({{29, 26}, {34, 29}}, iron[1]);
    f.stroke({{19, 6}, {15, 11}}, paint[1]).stroke({{7, 29}, {10, 37}, {8, 47}}, paint[1]);
    f.stroke({{24, 7}, {27, 13}, {25, 19}}, paint[1]).flat({{12, 48}, {15, 44}, {21, 46}, {20, 48}}, paint[2]);
}

// What is seen of an emptied cell: its window, and the moon on its bunk.
void draw_inside(Figure& f) {
    // Fills the whole opening of 26 x 42, and therefore covers anything painted there earlier.
    // Leaves and bars come after it.
    constexpr Colour wall = 0x1a1824, moonlit = 0x242432;
    f.dot({5, 6}, wall, 26, 42).dot({5, 6}, dark, 26, 3).dot({5, 6}, dark, 2, 42);
    f.flat({{14, 22}, {23, 22}, {30, 43}, {17, 43}}, moonlit)
        .dot({14, 16}, Steel[4], 9, 6)
        .dot({15, 17}, Steel[2], 2, 2);
    f.dot({17, 14}, dark, 1, 8).dot({20, 14}, dark, 1, 8).dot({7, 43}, dimmed(wall)[1], 24, 5);
    f.dot({7, 36}, wool[3], 13, 3).dot({7, 34}, paper[3], 5, 2).dot({7, 39}, dark, 13, 1).dot({18, 39}, dark, 1, 5);
}

void draw_door(Figure& f, int kind) {
    draw_plate(f, 1, 2, 34, 47, stone);
    // The opening is filled before any leaf or grille; behind the bars of a lit cell this filling
    // is the light itself.
    f.dot({4, 5}, stone[4], 28, 43).dot({5, 6}, kind == CellDoor::lit ? brass[3] : dark, 26, 42);
    for (double y : {16, 32}) f.dot({1, y}, stone[4], 3, 1).dot({32, y}, stone[4], 3, 1);
    f.dot({13, 1}, paper[2], 10, 4)
        .dot({15, 2}, stone[4], 1, 2)
        .dot({17, 2}, stone[4], 2, 2)
        .dot({20, 2}, stone[4], 1, 2);
    // Kinds that return here are finished. Those that reach the default get the plain leaf and
    // then whatever is added below the switch.
    switch (kind) {
        // The bunk goes first and falls through to the grille, so that the bars stand in front of
        // it.
        case CellDoor::bunk: f.dot({6, 36}, wool[3], 20, 4).dot({6, 34}, paper[3], 6, 2); [[fallthrough]];
        case CellDoor::barred:
        case CellDoor::lit: return draw_grille(f);
        case CellDoor::open: return draw_plate(f, 4, 5, 5, 43, paint);
        case CellDoor::torn: draw_inside(f); return draw_torn(f);
        default: draw_leaf(f);
    }
    if (kind == CellDoor::ajar) f.dot({24, 6}, dark, 7, 42).dot({23, 6}, paint[1], 1, 42);
    if (kind == CellDoor::supper) f.dot({11, 32}, dark, 12, 4).dot({9, 36}, iron[1], 16, 1).ball({17, 35}, 2, paper);
    if (kind == CellDoor::dented) f.ball({17, 29}, {6, 5}, paint).ring({17, 29}, {7, 6}, paint[4], 200, 380);
    if (kind != CellDoor::chained) return;
    // Two chains of ten links run in opposite slopes. They cross where 20 + 0.6a = 36 - 0.6a, at
    // about x = 17 and y = 28, and the lock of 6 x 6 at (15, 27) sits over that point.
    for (double along = 0; along < 28; along += 3)
        f.dot({4 + along, 20 + along * 0.6}, iron[1], 2, 2).dot({4 + along, 36 - along * 0.6}, iron[2], 2, 2);
    draw_plate(f, 15, 27, 6, 6, brass);
}
}

// The 11 frames answer to the 11 values of CellDoor::Kind in their order; a new kind needs another
// frame here.
SPRITE(sprCellDoor, standing(36, 48, 11), [](Figure& f, int kind) {
    draw_door(f, kind);
    f.outline({});
});

// No two doors in a row have given way alike.
SPRITE(sprCellDoorTorn, standing(44, 48, 3), [](Figure& f, int way) {
    // The door is 36 wide on a picture of 44. The shift by 4 centres it and leaves room on both
    // sides for metal that sticks out.
    f.group({.at = {4, 0}}, [&] {
        draw_door(f, way == 0 ? CellDoor::torn : CellDoor::open);
        if (way > 0) draw_inside(f);
        if (way == 1) {  // it hangs by its lower hinge
            // Measured from the hinge at (9, 47), with heights going up as negative numbers, so
            // that the tilt turns the leaf about that hinge.
            f.group({.at = {9, 47}, .tilt = -14}, [&] {
                f.flat({{0, 0}, {0, -38}, {9, -39}, {12, -31}, {17, -33}, {21, -25}, {22, 0}}, paint[2]);
                f.stroke({{0, -1}, {0, -38}, {9, -39}}, paint[1]).flat({{0, -5}, {22, -5}, {22, 0}, {0, 0}}, paint[3]);
                for (double x : {5, 9, 13}) f.stroke({{x + 4, -27}, {x + 2, -18}, {x - 1, -11}}, dark);
            });
        }
        if (way == 2) {
            f.dot({5, 9}, iron[2], 26, 1).dot({5, 44}, iron[2], 26, 1);
            // The points are used as pairs of a bar's place and its push. The bar at 12 with -7
            // passes 5 in row 26 and 6.4 in row 35, and is back at 12 in row 44: both ends stay
            // fixed.
            for (auto [x, push] : {Point{7, -6}, {12, -7}, {22, 7}, {27, 7}})
                bent_bar(f, {{x, 6}, {x, 14}, {x + push, 26}, {x + push * 0.8, 35}, {x, 44}, {x, 47}});
            bent_bar(f, {{17, 6}, {17, 13}, {20, 17}});
        }
    });
    f.outline({});
});

void CellDoor::draw(Canvas& canvas) {
    constexpr double too_near = 30;
    const int column = whole(x) / tile_size;
    // The damage follows from the place, so a door looks the same in each frame without storing
    // anything. Column 10 at y = 200 gives (10 + 6) % 3 = 1, the leaf on its lower hinge.
    if (whole(frame) == torn)
        return draw_decor(canvas, sprCellDoorTorn, (column + whole(y) / 32) % 3, place(), 0, column % 8 < 4);
    draw_decor(canvas, sprCellDoor, whole(frame), place(), 0);
    if (whole(frame) != watching) return;
    const Instance* player = first(info<objPlayer>);
    // Without a player the eyes turn to the middle of the view.
    const Point him = player ? player->place() : view.middle();
    const int own = among(200, whole(x), whole(y), 2), apart = 3;
    // Each watcher blinks for 6 frames in a rhythm of his own, so that a row of doors does not
    // blink together. With own = 40 the round is 200 frames, and the eyes are shut in frames 120
    // to 125.
    if ((game::frames_played() + own * 7) % (160 + own) < 6) return;
    // Nobody wants to be the one he looks back at: they sink behind the slot as he comes by.
    const double sunk = std::clamp((too_near - distance(him, place())) / 4, 0.0, 3.0);
    // From 30 pixels away down to 18 the eyes sink by up to 3 rows. Their foot stops at y - 30,
    // the lower rim of the slot, so at 3 rows down only 3 of the 5 rows are left.
    const double top = y - 36 + whole(sunk), foot = std::min(top + 5, y - 30);
    const int aside = whole(std::clamp((him.x - x) / 24, -1.0, 1.0));
    for (int side : {-1, 1}) {
        // The eye shifts by `aside` and the pupil by the same again. With the door at 100 and the
        // player at 140, the right eye is centred on 104 and its pupil is at 105.
        const double middle = x + side * apart + aside;
        const Colour white_of_it = own % 3 ? Cream : Gold[1];
        // A narrow tall box and a wide low one together make an eye with its corners cut off. Both
        // end at `foot`, so neither spills over the slot.
        canvas.box({middle - 1, top, middle + 2, foot}, white_of_it);
        canvas.box({middle - 2, top + 1, middle + 3, std::min(top + 4, foot)}, white_of_it);
        canvas.box({middle + aside, top + 2, middle + aside + 1, std::min(top + 4, foot)}, Ink);
    }
}
OBJECT(CellDoor, Instance).sprite(sprCellDoor).depth(prison_decor_depth + 5).rests();

// ---- What stands

SPRITE(sprBars, standing(32, 64), [](Figure& f, int variant) {
    for (double x = 3; x < 32; x += 8) {
        // Only the two inner bars give way, from 11 to 6 and from 19 to 24, which widens the gap
        // from 8 to 18. The outer ones stay straight so that they still match the neighbouring
        // piece.
        const double push = variant == 2 && x > 8 && x < 24 ? (x < 16 ? -5 : 5) : 0;
        bent_bar(f, {{x, 0}, {x, 22}, {x + push, 34}, {x + push, 44}, {x, 58}, {x, 63}});
    }
    // The rails run the full 32 pixels and the bars stand 8 apart from 3 on, so pieces side by
    // side join without a seam.
    for (double y : {0, 14, 60})
        f.dot({0, y}, iron[2], 32, 1).dot({0, y + 1}, iron[3], 32, 1).dot({0, y + 2}, iron[4], 32, 1);
    if (variant == 1) {
        draw_plate(f, 10, 34, 12, 11, iron);
        f.dot({15, 37}, dark, 2, 2).dot({15, 39}, dark, 1, 3);
    }
    f.outline({});
});

SPRITE(sprBunk, standing(44, 40), [](Figure& f, int variant) {
    for (double x : {1, 41}) bar(f, x, variant ? 2 : 22, 38);
    // The lower bed comes first, because a single bunk leaves the loop after it.
    for (double y : {31, 11}) {
        f.dot({1, y}, iron[3], 42, 2).block({22, y - 2}, {19, 2}, paper, 6).ball({9, y - 5}, {5, 2.2}, paper);
        // Only the upper bed is in disorder: its blanket hangs down in two points instead of lying
        // flat.
        if (variant == 2 && y == 11)
            f.form({{20, 6}, {38, 6}, {37, 22, cusp}, {31, 18}, {25, 25, cusp}}, wool, {.puff = 0.4});
        else
            f.block({28, y - 2.5}, {12.5, 3}, wool, 5).dot({19, y - 5}, paper[2], 1, 5);
        if (variant == 0) break;
    }
    f.outline(gloom_line);
});

SPRITE(sprCellThings, standing(22, 32, 5), [](Figure& f, int thing) {
    if (thing == 0 || thing == 3) {
        // The mop's handle goes before the bucket, whose front then hides the lower end.
        if (thing == 3) f.stroke({{11, 24}, {18, 2}}, wood[2], 2);
        f.flat({{5, 22}, {17, 22}, {15, 32}, {7, 32}}, iron[3])
            .dot({7, 23}, iron[2], 2, 8)
            .dot({4, 21}, iron[1], 14, 2);
        f.ring({11, 23}, {6, 5}, iron[4], 180, 360);
    }
    if (thing == 1) {
        f.limb({11, 22}, {11, 31}, 2, paper).block({11, 19}, {8, 3}, paper, 3).dot({4, 16}, paper[1], 14, 1);
        f.stroke({{15, 15}, {15, 11}, {11, 11}, {11, 12}}, iron[2]);
    }
    if (thing == 2)
        f.stroke({{7, 23}, {5, 31}}, wood[3], 2)
            .stroke({{13, 23}, {15, 31}}, wood[3], 2)
            .block({11, 22}, {7, 1.5}, wood);
    if (thing == 4) {
        // The darker hind leg is painted first, so the front board overlaps it.
        f.flat({{12, 15}, {15, 15}, {20, 32}, {17, 32}}, brass[3])
            .flat({{6, 14}, {14, 14}, {15, 32}, {3, 32}}, brass[1]);
        f.dot({9, 18}, dark, 2, 6).dot({9, 26}, dark, 2, 2);
    }
    f.outline(gloom_line);
});

SPRITE(sprOfficeThings, standing(46, 42, 6), [](Figure& f, int thing) {
    // Stacks sheets 3 pixels high from the foot upwards, so 4 of them on 26 have their tops at 23,
    // 20, 17 and 14. The sideways shift depends on the sheet and the pile, which makes the heap
    // uneven but the same whenever it is painted.
    auto files = [&](double x, double foot, int sheets) {
        for (int i = 0; i < sheets; i++)
            draw_plate(f, x + among(3, i, whole(x), 1), foot - 3 * i - 3, 11, 3, i % 3 == 1 ? brass : paper);
    };
    switch (thing) {
        case 0:
            draw_plate(f, 4, 28, 14, 14, far(wood));
            draw_plate(f, 38, 28, 3, 14, far(wood));
            draw_plate(f, 2, 26, 42, 3, wood);
            f.dot({9, 31}, brass[2], 4, 1).dot({5, 34}, wood[4], 12, 1).dot({9, 37}, brass[2], 4, 1);
            files(5, 26, 4);
            f.dot({23, 22}, paper[1], 4, 4)
                .dot({27, 23}, paper[2], 1, 2)
                .stroke({{38, 25}, {40, 18}, {36, 15}}, iron[2]);
            f.ball({34, 16}, {4, 3}, dimmed(Mint), 0).dot({32, 16}, Cream, 4, 1);
            break;
        case 1:
            for (double y : {12, 22, 32}) {
                draw_plate(f, 14, y, 18, 10, paint);
                f.dot({20, y + 2}, paper[2], 6, 2).dot({20, y + 6}, paint[4], 6, 1);
            }
            files(16, 12, 2);
            break;
        case 2:
            for (double x : {5, 17, 29}) {
                draw_plate(f, x, 4, 12, 38, far(dimmed(Sea, 0.55)));
                for (double y : {8, 10, 12}) f.dot({x + 3, y}, dark, 6, 1);
                f.dot({x + 8, 22}, iron[1], 1, 4);
            }
            break;
        case 3:
            f.block({23, 17}, {5, 7}, dimmed(Sea), 3);
            draw_plate(f, 17, 23, 12, 19, paper);
            f.dot({20, 27}, paper[4], 6, 5).dot({21, 27}, Sea[2], 1, 2).dot({24, 27}, Ember[2], 1, 2);
            break;
        case 4:
            for (double x : {7, 37}) bar(f, x, 24, 18);
            for (double y : {24, 28, 34}) draw_plate(f, 3, y, 40, 3, wood);
            break;
        // The tallest pile has 9 sheets and reaches up to row 15; more than 14 would not fit the
        // 42 rows of the picture.
        default:
            files(5, 42, 5);
            files(17, 42, 9);
            files(29, 42, 3);
    }
    f.outline(gloom_line);
});

// ---- Lamps and windows

SPRITE(sprPrisonLamp, {.width = 24, .height = 26, .origin = {12, 0}, .frames = 3}, [](Figure& f, int variant) {
    // One ramp for each of the three frames: lit, out and red.
    constexpr Ramp bulbs[] = {{White, Cream, Cream, Gold[1]}, far(iron), Blood};
    f.dot({11, 0}, iron[4], 2, 14).dot({9, 0}, iron[3], 6, 2).ball({12, 21}, 3, bulbs[variant]);
    // The rim takes the colour of the bulb, which makes the shade seem to glow; only the lamp that
    // is out shows paint there.
    f.ball({12, 20}, {10, 6.5}, paint, 0)
        .dot({10, 12}, iron[3], 4, 2)
        .dot({2, 20}, variant == 1 ? paint[3] : bulbs[variant][2], 20, 1);
    f.outline({});
});
MOVES(sprPrisonLamp, {.swings = 1});

SPRITE(sprPrisonTube, {.width = 32, .height = 8, .origin = {16, 4}, .frames = 2}, [](Figure& f, int out) {
    draw_plate(f, 0, 0, 32, 4, far(iron));
    f.dot({2, 4}, out ? iron[3] : Cream, 28, 2).dot({4, 6}, out ? iron[4] : brass[1], 24, 1);
    f.dot({1, 3}, iron[3], 2, 3).dot({29, 3}, iron[3], 2, 3).outline({});
});

SPRITE(sprPrisonWindow, {.width = 48, .height = 42, .origin = {24, 21}, .frames = 3}, [](Figure& f, int weather) {
    constexpr Colour night[] = {0x141c44, 0x1c2858, 0x24407c, 0x34548c};
    const Colour* sky = weather == 0 ? picnic_look.sky : night;
    f.dot({1, 0}, stone[4], 46, 39).dot({44, 3}, stone[2], 3, 36);
    for (int y = 0; y < 34; y++)
        for (int x = 0; x < 40; x++) {
            // Every second pixel counts as two rows lower, which frays the border between two
            // bands: in row 6 the even pixels are still band 0, the odd ones already band 1. The
            // limit of 3 is needed for the last rows, which would otherwise read past the four
            // colours.
            Colour seen = sky[std::min((y + (x + y) % 2 * 2) / 8, 3)];
            if (weather == 1 && (among(70, x, y, 1) == 0 || distance({x + 0.0, y + 0.0}, {27, 9}) < 4)) seen = Cream;
            // The slant comes from adding half of y to x, and y / 5 breaks the rain into short
            // streaks of up to five rows.
            if (weather == 2 && among(12, x + y / 2, y / 5, 2) == 0) seen = Sea[3];
            // The hills come last of these tests, so that stars, moon and rain stay behind them.
            // Their edge swings between rows 25 and 29.
            if (y > 27 + 2 * std::sin(x * 0.3)) seen = mix(sky[0], picnic_look.hills[1], 0.4);
            f.dot({x + 4.0, y + 3.0}, seen);
        }
    // The bars wait until the view is complete, as the loop above fills the whole pane of 40 x 34.
    for (double x = 11; x < 42; x += 8) f.dot({x, 3}, iron[3], 1, 34).dot({x + 1, 3}, dark, 1, 34);
    draw_plate(f, 0, 37, 48, 4, stone);
    f.outline({});
});
