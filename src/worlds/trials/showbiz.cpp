/*
 * Paints the fittings of a show stage, some as shapes on a canvas, others pixel by pixel into a
 * picture. The helpers keep no state: what changes with time comes in as an argument, and what is
 * painted later covers what was there. Chains of lights are built from single bulbs, and the
 * chairs from framed boards. One helper puts solid blocks round a room instead of painting. At the
 * end stands a table of small drawings, which become the frames of one sprite.
 */
#include "worlds/trials/showbiz.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "art/sky.h"

class objSolidBlock;

namespace showbiz {

void bulb(Canvas& canvas, Point at, bool lit) {
    const double x = whole(at.x), y = whole(at.y);
    canvas.box({x - 2, y - 1, x + 2, y + 1}, lit ? Gold[1] : Gold[4]);
    canvas.box({x - 1, y - 2, x + 1, y + 2}, lit ? Gold[1] : Gold[4]);
    canvas.box({x - 1, y - 1, x + lit, y + lit}, lit ? White : Gold[2]);
}

void running_lights(Canvas& canvas, Point from, Point to, int count, int time) {
    for (int i = 0; i < count; i++) {
        // along never gets to 1, so the bulb at the far end is left to the next side, and no
        // corner gets two. A count of 0 draws nothing.
        const double along = i / double(count);
        // Two bulbs of three burn. Every 9 units of time the sum grows by 2, which moves the dark
        // ones one place onwards: bulbs 0, 3 and 6 at time 0, then 1, 4 and 7 at time 9.
        bulb(canvas, {std::lerp(from.x, to.x, along), std::lerp(from.y, to.y, along)}, (i + 2 * (time / 9)) % 3 != 0);
    }
}

void running_lights(Canvas& canvas, const Box& round, int time) {
    const Point corners[] = {
        {round.left, round.top}, {round.right, round.top}, {round.right, round.bottom}, {round.left, round.bottom}};
    for (int side = 0; side < 4; side++) {
        // The corners go round in one direction, so the dark gaps run the same way on all four
        // sides. The spacing comes near 9 pixels: a side of 138 gets 15 bulbs, 9.2 apart.
        const Point from = corners[side], to = corners[(side + 1) % 4];
        running_lights(canvas, from, to, whole(distance(from, to) / 9), time);
    }
}

void board(Canvas& canvas, const Box& box, const Ramp& rim, Colour face, int thick) {
    // Each box leaves only an edge of the one before, so the order makes the frame: one shade at
    // the top left, another at the bottom right, then the rim and a lip round the face. With a
    // thick of 7 the plain rim is 5 pixels wide; with 2 the lip covers it wholly.
    canvas.box(box.grown(1), Ink);
    canvas.box(box, rim[4]);
    canvas.box({box.left, box.top, box.right - 1, box.bottom - 1}, rim[2]);
    canvas.box(box.grown(-1), rim[3]);
    canvas.box(box.grown(1 - thick), rim[4]);
    canvas.box(box.grown(-thick), face);
}

void velvet(Picture& picture, const Box& box, const Ramp& ramp, double tied_back) {
    const Colour shades[] = {ramp[1], ramp[2], ramp[3], ramp[4]};
    constexpr double sash = 0.66;  // how far down it is gathered
    for (int y = whole(box.top); y < box.bottom; y++) {
        const double down = (y - box.top) / box.height();
        // 0 at the top, 1 at the sash, then back to about 0.74 at the hem. A curtain 100 wide,
        // tied back by 0.6, is 100, then 40, then about 56 wide. A tied_back above 0 draws it to
        // the right, and its size has to stay below 1, since the folds are reckoned by dividing by
        // the width.
        const double gathered = down < sash ? std::pow(down / sash, 2.2) : 1 - 0.45 * std::sqrt(down - sash);
        const double width = box.width() * (1 - std::abs(tied_back) * gathered);
        const double left = tied_back > 0 ? box.right - width : box.left;
        const bool in_sash = tied_back != 0 && std::abs(down - sash) * box.height() < 2;
        for (int x = whole(left); x < left + width; x++) {
            // Stretched back to the full width of the box, so a narrow row holds as many folds as
            // a wide one, only closer together.
            const double across = (x - left) / width * box.width() / 2.1;
            const double fold = std::sin(across + 0.7 * std::sin(across * 0.37 + down));
            const Colour cloth = brush::shade(shades, 0.42 + 0.36 * fold + 0.35 * std::pow(1 - down, 4), x, y);
            picture.set(x, y, in_sash ? Gold[2 + (x + y) % 3 / 2] : cloth);
        }
    }
}

void planks(Picture& picture, int top, const Ramp& ramp) {
    constexpr int behind = 8, before = 8;  // boards that are seen round the line on which feet stand
    const int edge = top + before;
    for (int y = top - behind; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // Boards fan out towards the viewer: one is (y - top + 44) / 2.6 pixels wide, 13.8 in
            // the furthest row and 19.6 in the nearest. The divisor starts at 36, so it cannot be
            // 0. In a picture 352 wide the 100 keeps board above 0, so that int() and floor()
            // agree on its number.
            const double board = (x - picture.width / 2.0) / (y - top + 44) * 2.6 + 100;
            const bool joint = board - std::floor(board) < 0.07;
            const Colour grain = mix(ramp[2], ramp[3], 0.5 * brush::scatter(int(board), 3) + (y < top - 5 ? 0.4 : 0));
            const Colour apron = dithers(x, y, (y - edge) / 44.0) ? mix(ramp[4], Ink, 0.7) : ramp[4];
            // The first test that fits wins, so they have to stay in this order from top to
            // bottom: boards, one bright row, three rows of rim, two of ink, then the apron with a
            // seam every 22 pixels.
            picture.at(x, y) = y < edge                      ? (joint ? ramp[3] : grain)
                               : y == edge                   ? ramp[1]
                               : y < edge + 4                ? ramp[3]
                               : y < edge + 6 || x % 22 == 0 ? Ink
                                                             : apron;
        }
}

void spotlight(Picture& picture, Point lamp, Point pool, double half_width, Colour light) {
    constexpr double pool_depth = 6;
    for (int y = std::max(0, whole(lamp.y)); y < pool.y + pool_depth; y++) {
        // down is 0 at the lamp and 1 at the pool, so the lamp has to hang above the pool.
        const double down = (y - lamp.y) / (pool.y - lamp.y), middle = std::lerp(lamp.x, pool.x, down);
        const double reach = std::lerp(3, half_width, down);
        for (int x = whole(middle - reach - 4); x < middle + reach + 4; x++) {
            const bool in_pool = std::hypot((x - pool.x) / half_width, (y - pool.y) / pool_depth) < 1;
            const bool in_beam = y < pool.y && dithers(x, y, (reach - std::abs(x - middle)) / 4);
            // Rows and columns may run off the picture, so holds() is asked before a pixel is
            // touched. Where pool and beam overlap, the pool's 0.4 is used alone, not both.
            if (picture.holds(x, y) && (in_pool || in_beam))
                picture.at(x, y) = mix(picture.at(x, y), light, in_pool ? 0.4 : 0.17);
        }
    }
}

void empty_chairs(Canvas& canvas) {
    for (int chair = 0; chair < 9; chair++) {
        const double x = 4 + chair * 40, y = 198 + 3 * brush::scatter(chair, 2);
        for (double leg : {x + 1, x + 24}) canvas.box({leg, y + 6, leg + 3, 224}, Steel[4]);
        canvas.box({x - 1, y + 21, x + 29, y + 25}, Blood[4]);
        showbiz::board(canvas, {x, y, x + 28, y + 14}, far(Blood), mix(Blood[4], Ink, 0.3), 2);
        if (chair % 3 != 1) continue;
        canvas.box({x + 6, y + 2, x + 22, y + 11}, Bone[2]);
        canvas.text("VIP", x + 14, y + 7, {.font = &fontButtons, .colour = Ink, .across = 0.5, .down = 0.5});
    }
}

void stage_floor(RoomPlan& room) {
    // The blocks close the room in: floor at 176, ceiling at -16, and walls just outside the
    // picture. With 16 pixels to a block the walls of 15 end at 224, level with the floor's
    // underside.
    room.place<objSolidBlock>(0, 176).stretched(22, 3).place<objSolidBlock>(0, -16).stretched(22, 1);
    for (double x : {-16, 352}) room.place<objSolidBlock>(x, -16).stretched(1, 15);
}

}

namespace {

// Each stands on (0, 0).
void (*const wrong_orders[])(Figure&) = {
    [](Figure& f) {  // trombone
        f.limb({{-13, -9}, {12, -9}, {15, -6}, {12, -3}, {-6, -3}}, 1, Gold).limb({-3, -9}, {-3, -3}, 0.8, Gold);
        f.limb({{-8, -9}, {-14, -9}, {-16, -12}, {-14, -15}, {-2, -15}}, 1.1, Gold);
        f.form({{-3, -16.5, cusp}, {3, -18}, {7, -22, cusp}, {7, -8, cusp}, {3, -12}, {-3, -13.5, cusp}}, Gold);
        f.ball({7, -15}, {1.6, 6.5}, Gold[4]);
    },
    [](Figure& f) {  // anvil
        f.block({0, -2}, {9, 2}, far(Steel)).block({0, -7}, {4, 4}, far(Steel));
        f.form({{-16, -15, cusp}, {11, -15, cusp}, {11, -10, cusp}, {-6, -9}}, Steel, {.puff = 0.4});
    },
    [](Figure& f) {  // rubber duck
        f.limb({-5, -6}, {-10, -11}, {3, 1}, Gold).ball({0, -5}, {8, 5}, Gold).ball({4, -13}, 4.5, Gold);
        f.limb({8, -12}, {11, -12}, 1.3, Ember).dot({5, -15}, Ink).ring({-1, -6}, {4, 2.5}, Gold[3], 180, 350);
    },
    [](Figure& f) {  // umbrella
        f.limb({{0, -30}, {0, -3}, {2, -1}, {4, -3}}, 0.9, Wood).ball({0, -17}, {14, 11}, Mint, 0);
        for (double rib : {4.0, 9.0}) f.ring({0, -17}, {rib, 10.5}, Mint[4], 0, 180);
    },
    [](Figure& f) {  // traffic cone
        f.form({{-1.5, -22, cusp}, {1.5, -22, cusp}, {7, -2, cusp}, {-7, -2, cusp}}, Ember);
        f.patch({{-8, -14, cusp}, {8, -14, cusp}, {8, -9, cusp}, {-8, -9, cusp}}, Bone);
        f.block({0, -1.5}, {10, 1.5}, Ember);
    },
    [](Figure& f) {  // cactus
        f.limb({{-7, -22}, {-7, -16}, {0, -14}}, 2, Leaf).limb({{7, -25}, {7, -19}, {0, -17}}, 2, Leaf);
        f.limb({0, -8}, {0, -27}, 3.2, Leaf).block({0, -4}, {5, 4}, Earth).block({0, -8}, {6.5, 1.5}, Earth);
    },
    [](Figure& f) {  // grandfather clock
        f.block({0, -16}, {6, 15}, Wood, 9).block({0, -3}, {8, 3}, Wood, 9).block({0, -37}, {8, 8}, Wood, 4);
        f.ball({0, -37}, 5.5, Cream).stroke({{0, -41}, {0, -37}, {2, -36}}, Ink);
        f.dot({-3, -27}, Wood[4], 6, 18).stroke({{0, -27}, {1, -15}}, Gold[3]).ball({1, -13}, 2, Gold);
    },
    [](Figure& f) {  // boot
        f.form({{-8, -19, cusp}, {2, -19, cusp}, {2, -9}, {10, -6}, {11, -1, cusp}, {-8, -1, cusp}}, Blood);
        f.block({1.5, -1}, {10.5, 1.2}, far(Earth)).block({-3, -18}, {6, 1.6}, Bone);
    },
    [](Figure& f) {  // teapot
        f.limb({{-6, -11}, {-12, -11}, {-12, -6}, {-6, -3}}, 1, Sea).limb({6, -5}, {13, -13}, {2.4, 1.1}, Sea);
        f.ball({0, -7}, {8.5, 7}, Sea).ball({0, -13}, {4.5, 2}, Bone).ball({0, -16}, 1.5, Bone);
    },
    [](Figure& f) {  // half a piano
        f.form({{-14, -30, cusp},
                {10, -30, cusp},
                {14, -23, cusp},
                {9, -18, cusp},
                {15, -9, cusp},
                {10, 0, cusp},
                {-14, 0, cusp}},
               far(Lilac), {.puff = 0.2});
        f.dot({-15, -17}, Bone[1], 27, 6).dot({-15, -11}, Ink, 28, 1).dot({-4, -2}, Gold[2], 4, 1);
        for (int key = 0; key < 8; key++) f.dot({-13.0 + 3 * key, -17}, Ink, 1 + key % 3 % 2, 4);
    },
    [](Figure& f) {  // doormat, with a pair of soles on it
        f.form({{-12, -7, cusp}, {12, -7, cusp}, {17, -1, cusp}, {-17, -1, cusp}}, Wood, {.puff = 0.2});
        f.stroke({{-10, -6}, {10, -6}}, Ember[2]).stroke({{-13, -2}, {13, -2}}, Ember[2]);
        for (double x : {-4, 4}) f.ball({x, -4}, {2.5, 1.2}, Wood[4]);
    },
    [](Figure& f) {  // ear of corn
        f.limb({0, -6}, {0, -24}, {4.5, 2.6}, Gold);
        for (int row = 0; row < 6; row++)
            for (double x : {-2, 0, 2}) f.dot({x - row % 2, -22.0 + 3 * row}, Gold[row % 2 ? 3 : 1]);
        for (double side : {-1, 1})
            f.form({{0, -1, cusp}, {7 * side, -6}, {8 * side, -18, cusp}, {3.5 * side, -10}, {0, -6, cusp}}, Leaf);
    },
    [](Figure& f) {  // billiard cue, and its ball
        f.limb({-12, -1.5}, {13, -35}, {1.8, 0.8}, Wood).limb({-12, -1.5}, {-6, -9.5}, {1.8, 1.6}, far(Blood));
        f.limb({12.2, -34}, {13, -35}, 0.9, Sea[1]).ball({9, -4}, 3.5, Bone);
    },
    [](Figure& f) {  // bread roll
        f.ball({0, -5}, {10, 5.5}, Wood).ball({-1, -7}, {7, 3}, Gold[3]);
        for (double x : {-5, 0, 5}) f.stroke({{x - 1, -10}, {x + 2, -6}}, Cream);
    },
    [](Figure& f) {  // lighthouse
        f.form({{-4, -31, cusp}, {4, -31, cusp}, {7, -4, cusp}, {-7, -4, cusp}}, Bone);
        for (double y : {-26, -15}) f.patch({{-9, y, cusp}, {9, y, cusp}, {9, y + 5, cusp}, {-9, y + 5, cusp}}, Blood);
        f.block({0, -3}, {11, 3}, far(Steel)).block({0, -31}, {6, 1.5}, Steel).dot({-3, -38}, Gold[1], 6, 6);
        f.dot({-1, -37}, White, 2, 4).form({{-5, -38, cusp}, {0, -43}, {5, -38, cusp}}, Blood);
    },
    [](Figure& f) {  // ruler
        f.block({0, -17}, {3.5, 17}, Gold, 9);
        // Marks 0 and 5 start at -1 and are 4 long, the others start at 1 and are 2 long, so all
        // of them end at the same edge.
        for (int mark = 0; mark < 10; mark++) f.dot({mark % 5 ? 1.0 : -1.0, -32.0 + 3 * mark}, Ink, mark % 5 ? 2 : 4);
    },
    [](Figure& f) {  // white flag: a napkin
        f.limb({-9, 0}, {-9, -33}, 0.9, Wood);
        f.form({{-8, -32, cusp}, {1, -34}, {12, -30, cusp}, {11, -17, cusp}, {1, -20}, {-8, -18, cusp}}, Bone,
               {.puff = 0.3});
        f.fold({{0, -33}, {1, -27}, {0, -21}}, 1).fold({{6, -32}, {7, -26}, {6, -20}}, 1);
    },
};
// A drawing's place in the table is its frame number, and white_flag has to name the last. This
// catches a drawing too many or too few, but not two that have changed places.
static_assert(std::size(wrong_orders) == white_flag + 1);

}

SPRITE(sprWrongOrders, {.width = 38, .height = 48, .origin = {19, 35}, .frames = std::size(wrong_orders)},
       [](Figure& f, int frame) {
           // Moves (0, 0) of a drawing to the middle of the bottom row. The clock reaches up 45
           // from there, which leaves 2 of the 48 rows free above it.
           f.group({.at = {19, 47}}, [&] { wrong_orders[frame](f); });
       });
