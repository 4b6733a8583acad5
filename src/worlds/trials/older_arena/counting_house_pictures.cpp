/*
 * Paints the room and the loose parts that CountingHouseSet moves about in it. The still part is
 * built up on a plain view of 352 by 224 in overlapping layers, then darkened, and only then given
 * its margin; what can be stood on is a second picture without the darkening. Door, gold and wheel
 * are separate sprites with their origin in the middle, so they can be shifted, narrowed and
 * turned. Whatever looks random comes from brush::scatter on a running number. The abacus takes
 * its measures from the same frame as the beads.
 */
#include "art/brush.h"
#include "art/figure.h"
#include "runtime/canvas.h"
#include "worlds/trials/older_arena/counting_house.h"

namespace {

// All of it is dim: he is blue, and what he throws is gold and green.
constexpr Colour night = 0x12060e;
// Wine, brass and iron run from light to dark, and the code below picks by position, so a new tone
// must keep the order. The bindings have no order.
constexpr Colour wine[] = {0x8c2c40, 0x6c2036, 0x52182c, 0x3a1026, 0x260a1a};
constexpr Colour brass[] = {0xd8a448, 0x9c6c30, 0x684024, 0x40241c};
constexpr Colour iron[] = {0x7c7484, 0x5a5064, 0x40384c, 0x2a2434, 0x1a1424};
constexpr Colour bindings[] = {0x6c2036, 0x5c3424, 0x3c3450, 0x2c4444, 0x52182c, 0x74502c};
// The same point as the middle in draw_vault; the hole painted here and the door drawn there meet
// only while both agree.
constexpr Point vault{176, 114};
constexpr double vault_size = 46;
constexpr double beam = 58, pan = 144;  // of the scales

// Thirty years a shelf.
void bookcase(Canvas& canvas, double left, double right, int seed) {
    canvas.box({left, 0, right, desk_top}, night);
    // The number runs on from shelf to shelf, so no two places in a case share one, and the seed
    // starts the second case elsewhere.
    int book = 100 * seed;
    for (double shelf = 20; shelf < desk_top + 10; shelf += 22) {
        for (double x = left + 2; x < right - 5; book++) {
            // A scatter of 0.5 makes a book 5 wide and 15 high. Shelves are 22 apart with boards 3
            // thick, which leaves 19 for the tallest.
            const double wide = 3 + std::floor(4 * brush::scatter(book, 1)),
                         high = 12 + std::floor(6 * brush::scatter(book, 2));
            // From 0 to 1 the value runs from -0.45 to 5.45, so that rounding it gives one of the
            // six indices 0 to 5.
            const Colour binding = bindings[whole(5.9 * brush::scatter(book, 3) - 0.45)];
            // A book that is left out still takes up its width below, and the dark back of the
            // case shows in the gap.
            if (brush::scatter(book, 4) > 0.07) {
                canvas.box({x, shelf - high, x + wide, shelf}, binding);
                canvas.box({x, shelf - high, x + 1, shelf}, mix(binding, brass[1], 0.35));
                canvas.box({x, shelf - high + 3, x + wide, shelf - high + 4}, brass[2]);
                canvas.box({x + wide - 1, shelf - high, x + wide, shelf}, mix(binding, night, 0.5));
            }
            x += wide;
        }
        canvas.box({left, shelf, right, shelf + 3}, 0x4c2c28);
        canvas.box({left, shelf, right, shelf + 1}, 0x7c4c34);
    }
}

void pillar(Canvas& canvas, double x) {
    // Each column of pixels has its own tone; the indices climb from 0 to 4 in small waves, which
    // gives both the flutes and the roundness of the whole.
    for (int flute = 0; flute < 12; flute++)
        canvas.box({x + flute, 0, x + flute + 1, desk_top},
                   wine[std::array{1, 0, 1, 2, 1, 2, 3, 2, 3, 4, 3, 4}[static_cast<std::size_t>(flute)]]);
    for (double y : {6.0, desk_top - 12}) {
        canvas.box({x - 2, y, x + 14, y + 7}, brass[2]);
        canvas.box({x - 2, y, x + 14, y + 2}, brass[1]);
    }
}

void wall_round_the_vault(Picture& picture) {
    for (int y = 0; y < desk_top; y++)
        for (int x = 0; x < picture.width; x++) {
            const double out = std::hypot(x + 0.5 - vault.x, y + 0.5 - vault.y);
            // Both are distances from the middle of a tile 16 wide and 22 high, so they are 0
            // there and 8 and 11 at its edges. Added up as shares of these, less than 0.8 makes a
            // diamond.
            const double across = std::abs(std::fmod(x + 0.5, 16) - 8), down = std::abs(std::fmod(y + 8.5, 22) - 11);
            Colour& pixel = picture.at(x, y);
            if (out < vault_size)
                pixel = night;
            else if (out < vault_size + 8)
                pixel = iron[std::abs(out - vault_size - 4) > 3 ? 3 : x + y < vault.x + vault.y ? 1 : 2];
            else if (std::abs(x - vault.x) < 62)
                pixel = brush::shade(wine, 0.45 + (across / 8 + down / 11 < 0.8 ? 0.18 : 0) + out / 400, x, y);
        }
}

// Light falls from the vault; the corners have none.
void dim(Picture& picture) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // Far is 0 at the vault, which darkens by 0.1. In the top left corner it is about
            // 1.28, which would give just over 0.8 and is held there.
            const double far = std::hypot((x - vault.x) / 190, (y - vault.y) / 130);
            picture.at(x, y) = mix(picture.at(x, y), night, std::clamp(0.1 + 0.55 * far, 0.0, 0.8));
        }
}

void cabinet(Canvas& canvas, double x) {
    canvas.box({x, 0, x + 16, desk_top}, iron[3]);
    // Eight drawers of 22 fill the 176 pixels down to the desk exactly; another desk height would
    // cut the last one.
    for (double y = 0; y < desk_top; y += 22) {
        canvas.frame({x + 1, y + 1, x + 15, y + 21}, iron[1]);
        canvas.box({x + 2, y + 2, x + 14, y + 20}, iron[2]);
        canvas.box({x + 4, y + 5, x + 12, y + 10}, Bone[3]);
        canvas.box({x + 5, y + 7, x + 10, y + 8}, iron[3]);
        canvas.box({x + 5, y + 14, x + 11, y + 16}, brass[1]);
    }
}

void desk(Canvas& canvas) {
    canvas.box({0, desk_top, 352, 208}, 0x4a2420);
    canvas.box({0, desk_top, 352, desk_top + 1}, 0xf4d488);
    canvas.box({0, desk_top + 1, 352, desk_top + 3}, brass[0]);
    canvas.box({0, desk_top + 3, 352, desk_top + 5}, brass[2]);
    canvas.box({0, desk_top + 5, 352, desk_top + 6}, night);
    // Eight panels at steps of 44 make up the 352 of the view, with 2 pixels of desk left on
    // either side of each.
    for (double x = 2; x < 352; x += 44) {
        canvas.box({x, desk_top + 9, x + 40, 204}, 0x60302a);
        canvas.frame({x, desk_top + 9, x + 40, 204}, 0x2e1418);
        canvas.box({x + 1, desk_top + 10, x + 39, desk_top + 11}, 0x84483a);
        canvas.box({x + 15, desk_top + 17, x + 25, desk_top + 20}, brass[1]);
        canvas.box({x + 15, desk_top + 19, x + 25, desk_top + 20}, brass[3]);
    }
    canvas.box({0, 206, 352, 208}, 0x2e1418);
    canvas.box({0, 208, 352, 224}, night);
    for (double x : {20, 166, 312}) {
        canvas.box({x, 208, x + 20, 224}, 0x3a1c1c);
        canvas.box({x, 208, x + 2, 224}, 0x60302a);
    }
}

void scales(Canvas& canvas) {
    // Both pans lie 80 pixels from the middle of the room and are 64 wide, just as wide as the
    // four semi-solid letters under each in the map.
    for (double middle : {96.0, 256.0}) {
        for (double side : {-30, 30}) canvas.line({middle, beam}, {middle + side, pan}, brass[2]);
        canvas.box({middle - 32, pan, middle + 32, pan + 1}, 0xf4d488);
        canvas.box({middle - 32, pan + 1, middle + 32, pan + 3}, brass[0]);
        // The bowl narrows by the square of the depth: half its width is 29, 27, 21 and then 11 in
        // the first four rows, which rounds it off.
        for (int deep = 0; deep < 5; deep++)
            canvas.box({middle - 29 + 2 * deep * deep, pan + 3 + deep, middle + 29 - 2 * deep * deep, pan + 4 + deep},
                       brass[deep < 3 ? 1 : 2]);
        canvas.circle({middle, beam}, 3, brass[1]);
    }
    canvas.box({96, beam - 2, 256, beam + 1}, brass[1]);
    canvas.box({96, beam + 1, 256, beam + 2}, brass[3]);
    // The post starts at 46, the lower edge of the abacus frame, so that the scales seem to hang
    // from it.
    canvas.box({174, 46, 178, beam}, brass[1]);
    canvas.circle({176, beam}, 5, brass[0]);
    canvas.circle({176, beam}, 3, brass[2]);
}

}

SPRITE(sprCountingHouse, brush::whole_view(), [](Picture& picture, int) {
    Picture view(352, 224, night);
    Canvas canvas(view);
    wall_round_the_vault(view);
    bookcase(canvas, 14, 104, 1);
    bookcase(canvas, 248, 338, 2);
    // The pillars come after the bookcases because they cover the 2 pixels by which each case runs
    // under its pillar, and any last book that is too wide.
    for (double x : {102, 238}) pillar(canvas, x);
    // It darkens what is already there, so anything painted after this call would stay at full
    // brightness.
    dim(view);
    picture = brush::with_margin(view);
});

SPRITE(sprCountingDesk, brush::whole_view(), [](Picture& picture, int) {
    // No fill colour is given here, unlike in the picture above: this one lies in front and must
    // not hide the vault.
    Picture view(352, 224);
    Canvas canvas(view);
    scales(canvas);
    for (double x : {0, 336}) cabinet(canvas, x);
    desk(canvas);
    picture = brush::with_margin(view);
});

// ---- The vault

SPRITE(sprVaultDoor, {.width = 92, .height = 92, .origin = {46, 46}}, [](Picture& picture, int) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const Point out{x + 0.5 - 46, y + 0.5 - 46};
            // Lit goes by the diagonal, from negative at the upper left to positive at the lower
            // right. At 20 right and 20 down, far is about 28 and lit 0.44, so the middle ring
            // gets 0.45 + 0.3 * 0.44, about 0.58.
            const double far = std::hypot(out.x, out.y), lit = (out.x + out.y) / 90;
            if (far > vault_size) continue;
            const bool groove = std::abs(far - 38) < 1 || std::abs(far - 22) < 1;
            picture.at(x, y) = groove ? iron[4]
                                      : brush::shade(iron,
                                                     0.45 + (far > 38   ? 0.5
                                                             : far > 22 ? 0.3
                                                                        : 0.45) *
                                                                lit,
                                                     x, y);
        }
    for (int rivet = 0; rivet < 12; rivet++) {
        // A radius of 42 is halfway between the outer groove at 38 and the edge at 46.
        const Point at = Point{46, 46} + polar(42, 30 * rivet + 15);
        Canvas(picture).box({whole(at.x) - 1.0, whole(at.y) - 1.0, whole(at.x) + 1.0, whole(at.y) + 1.0}, brass[1]);
    }
});

// What the two of them live on. The younger one has never asked.
SPRITE(sprVaultGold, {.width = 92, .height = 92, .origin = {46, 46}}, [](Picture& picture, int) {
    {
        Figure f(picture);
        f.outline({}).ball({46, 46}, 46, {Gold[3], Gold[4], Gold[4], brass[3]});
        for (int coin = 0; coin < 260; coin++) {
            // The heap widens on its way down: the first coin lies at 30 within 12 pixels of the
            // middle, number 130 at 60 within 39. Lower coins come later and overlap those above.
            const double down = 30 + 60 * coin / 260.0, half = 12 + (down - 30) * 0.9;
            f.ball({46 + half * (2 * brush::scatter(coin, 1) - 1), down + 5 * brush::scatter(coin, 2)}, {4, 2}, Gold);
        }
        for (int gleam = 0; gleam < 9; gleam++)
            f.dot({24 + 44 * brush::scatter(gleam, 3), 44 + 40 * brush::scatter(gleam, 4)}, White, 2, 1);
    }
    // The lower coins reach past the round opening, so everything outside is cleared. This waits
    // until the Figure has ended with its block, and nothing it draws can follow.
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++)
            if (std::hypot(x + 0.5 - 46, y + 0.5 - 46) > vault_size) picture.at(x, y) = {};
});

SPRITE(sprVaultWheel, {.width = 40, .height = 40, .origin = {20, 20}}, [](Figure& f, int) {
    constexpr Ramp metal{brass[0], brass[1], brass[2], brass[3]};
    // Six spokes end at 17 and their knobs add 2, which leaves one pixel for the outline inside
    // the 40.
    for (int spoke = 0; spoke < 360; spoke += 60)
        f.limb({20, 20}, Point{20, 20} + polar(17, spoke), 1, metal).ball(Point{20, 20} + polar(17, spoke), 2, metal);
    f.ring({20, 20}, 12, metal[2]).ring({20, 20}, 11, metal[3]).ball({20, 20}, 4, metal).outline(iron[4]);
});

// ---- The abacus

Point abacus::bead(int number, bool counted) {
    const int wire = number / beads % wires, along = number % beads;
    // Bead 23 is on the third wire with three before it: waiting it hangs at x 163, counted at
    // 207, both at y 31. The waiting ones are numbered from the gap outwards, so the next to go
    // always has a free way to the right.
    return {counted ? frame.right - 8 - 6 * along : frame.left + 8 + 6 * (beads - 1 - along),
            frame.top + 7 + 7.0 * wire};
}

SPRITE(sprAbacus, {.width = 120, .height = 50, .origin = {3, 12}}, [](Figure& f, int) {
    constexpr Ramp wood{0xa8683c, 0x7c4630, 0x56302a, 0x341a1c};
    const double right = 3 + abacus::frame.width(), foot = 12 + abacus::frame.height();
    for (double x : {20.0, 100.0}) f.dot({x, 0}, brass[2], 1, 13);
    // With 12 rows above the frame, 19 and steps of 7 are the heights that bead works out; change
    // one and the beads leave their wires. The wires come before the frame, which covers their
    // ends.
    for (int wire = 0; wire < abacus::wires; wire++) f.dot({5, 19.0 + 7 * wire}, iron[1], whole(right) - 7, 1);
    for (double y : {13.5, foot - 1.5}) f.limb({4, y}, {right - 1, y}, 2, wood);
    for (double x : {4.5, right - 1.5}) f.limb({x, 13}, {x, foot - 1}, 2, wood);
    f.outline();
});

SPRITE(sprAbacusBead, {.width = 8, .height = 8, .origin = {4, 4}, .frames = 2}, [](Figure& f, int frame) {
    f.ball({4, 4}, {2.8, 3}, frame ? Ramp{0x6c5040, 0x50383c, 0x3a2830, 0x2a1c28} : Sea);
    if (!frame) f.dot({3, 2}, White);
    f.outline();
});
