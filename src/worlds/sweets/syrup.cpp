/*
 * Builds ponds of syrup, and the lily pads and sugar crystals that go with them. For each pond,
 * pond() places an unseen body of water, a Syrup that paints the depths behind the swimmer, and a
 * SyrupSkin in front for each open stretch of surface. It looks at the room's tiles to do so, so
 * the walls must be in place before it is called. A pond with no wall beneath it hangs in the air,
 * and then bulges at its sides and drips.
 */
#include "worlds/sweets/syrup.h"

#include "art/figure.h"
#include "art/ground_plan.h"
#include "art/sky.h"
#include "art/soil.h"
#include "levels/furnishing.h"
#include "runtime/canvas.h"
#include "runtime/game.h"

class objSemiSolidBlock;
class objWaterInvis;

namespace {
// Syrup cuts its whole height out of the painted depths, so deepest is the greatest height there
// is paint for: seven tiles of 16.
constexpr int below_the_lip = 4, deepest = 112;
constexpr Ramp raspberry{0xffa8c8, 0xec6ca4, 0xc4488c, 0x8c3074};
}

// Ever darker, with slanting light near the top and the rings of somebody's stirring.
SPRITE(sprSyrupDepths, {.width = 128, .height = deepest}, [](Picture& picture, int) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // The periods 64 and 25.6 both divide the width of 128, so copies laid side by side
            // show no seam. Adding y / 2 slants the light.
            const double shaft = std::max(0.0, wave(x + y / 2, 64) * 0.6 + wave(x + y / 2, 128 / 5.0) * 0.4);
            const double deep =
                std::clamp(0.5 + y / 30.0 - shaft * 0.7 + 0.12 * wave(y + 5 * wave(x, 64), 14), 0.0, 2.99);
            // The whole part picks the colour and the fraction dithers towards the next: at y = 30
            // without shaft or ring, deep is 1.5, an even mix of colours 2 and 3. The limit of
            // 2.99 keeps the index from passing 4.
            picture.set(x, y, raspberry[1 + int(deep) + dithers(x, y, 2 * (deep - int(deep)) - 0.5)]);
        }
});

// The pond as it is seen behind the swimmer. Opaque, since pink on pink would not be seen at all.
class Syrup : public Instance {
public:
    // Set by pond() when there is no wall under the pond's first column.
    bool hangs = false;

    void draw(Canvas& canvas) override {
        const Box body = box(), seen = canvas.view();
        // Grown by a tile because the bulging sides and the drips reach outside the box.
        if (!body.grown(tile_size).meets(seen)) return;
        const int tile = sprSyrupDepths.width;
        for (double at = body.left; at < body.right; at += tile)
            canvas.part(sprSyrupDepths.frame(0), {0, 0, std::min<double>(tile, body.right - at), body.height()}, at, y);
        const int time = game::frames_played();
        for (int at = whole(x) + 8; at < std::min(body.right, seen.right + 8); at += tile_size) {
            if (at < seen.left - 8) continue;
            const int age = time + among(600, at, 0, 1);
            // A bubble climbs one pixel in five frames. The 90 added to the height, during which
            // nothing is drawn, is the pause before the next.
            const double risen = age / 5 % whole(body.height() + 90);
            if (risen < body.height() - 8)
                canvas.ring({at + 2 * wave(age, 130), body.bottom - 4 - risen}, 1 + at / 16 % 2, raspberry[1]);
            if (hangs) drip(canvas, {double(at), body.bottom}, age);
        }
        // The sides need no work if both lie out of view.
        if (!hangs || (body.left < seen.left && body.right > seen.right)) return;
        for (double row = 0; row < body.height(); row++) {
            // Half a period over the whole height makes the bulge nothing at the top, widest
            // halfway at 5 to 9 pixels, and nothing again at the bottom. The wave must not turn
            // negative here, as its root is taken.
            const double out =
                std::round((7 + 2 * wave(row + time / 3.0, 40)) * std::sqrt(wave(row, 2 * body.height())));
            for (double from : {body.left - out, body.right})
                canvas.part(sprSyrupDepths.frame(0), {0, row, out, row + 1}, from, y + row);
            for (double rim : {body.left - out - 1, body.right + out}) canvas.point(rim, y + row, raspberry[1]);
        }
    }

private:
    // It never quite lets go.
    static void drip(Canvas& canvas, Point from, int age) {
        const double length = std::round(5 + 4 * wave(age, 260));
        canvas.circle(from + Point{0, -7}, 10, raspberry[4]);
        canvas.box({from.x - 1, from.y, from.x + 2, from.y + length}, raspberry[4]);
        canvas.circle(from + Point{0.5, length}, 2.5, raspberry[3]);
        canvas.point(from.x - 1, from.y + length - 1, raspberry[1]);
    }
};
OBJECT(Syrup, Instance).box(0, 0, 16, 16).depth(240);

// Its skin rises and sinks in no hurry, and is so thick that it shines.
SPRITE(sprSyrupSkin, {.width = 128, .height = 14, .origin = {0, 5}, .frames = 32}, [](Picture& picture, int frame) {
    for (int x = 0; x < picture.width; x++) {
        // Two swells run against each other. Over 32 frames each shifts by 128 pixels, a whole
        // number of its periods, so the loop closes.
        const double swell = 1.6 * wave(x - 4 * frame, 128) + 1.2 * wave(x + 4 * frame, 64);
        const int top = whole(4 - swell), gleam = (x + 2 * frame) % 64;
        for (int y = top; y < picture.height; y++) {
            const int deep = y - top;
            const Colour sweet = deep == 0 ? Colour(0xffe0ec) : raspberry[deep < 4 ? 1 : 2];
            if (deep < 6 || dithers(x, y, (picture.height - y) / 7.0)) picture.set(x, y, sweet);
        }
        if ((gleam > 8 && gleam < 24) || gleam == 27) picture.set(x, top + 2, White);
    }
});

class SyrupSkin : public Instance {
public:
    void draw(Canvas& canvas) override {
        const double right = std::min(box().right, std::ceil(canvas.view().right));
        const int wide = sprSyrupSkin.width, frame = game::frames_played() / 6 % sprSyrupSkin.frames;
        for (double at = std::max(x, std::floor(canvas.view().left)); at < right;) {
            // The picture is aligned to the room and not to this piece, so neighbouring stretches
            // share one swell. From 200, for example, it starts at column 72 and runs 56 pixels,
            // to 256.
            const double from = whole(at) % wide, run = std::min(right - at, wide - from);
            canvas.part(sprSyrupSkin.frame(frame), {from, 0, from + run, 14}, at, y - sprSyrupSkin.origin.y);
            at += run;
        }
    }
};
OBJECT(SyrupSkin, Instance).box(0, 0, 16, 16).depth(-51);

void pond(RoomPlan& room, const Tiles& tiles) {
    const double left = tiles.left * tile_size, top = tiles.top * tile_size + below_the_lip;
    // The right and bottom tiles are included. With tiles of 16, rows 5 to 7 give a top of 84 and
    // a depth of 8 - 5.25 = 2.75 tiles, so the lip is taken off the top and the bed stays put.
    const double wide = tiles.right - tiles.left + 1, deep = tiles.bottom + 1 - top / tile_size;
    const bool hangs = !is_wall(room.tiles.at(tiles.left, tiles.bottom + 1));
    room.place<objWaterInvis>(left, top).stretched(wide, deep).set_up([](Instance& it) { it.tint = raspberry[2]; });

    // With a bed, it reaches behind the round corners of its banks.
    const double beyond = hangs ? 0 : 0.5;
    room.place<Syrup>(left - beyond * tile_size, top, [hangs](Syrup& it) { it.hangs = hangs; });
    room.stretched(wide + 2 * beyond, deep + beyond);

    // One skin for each unbroken run of open tiles in the top row. With columns 3 to 9 and a wall
    // at 6, that is 3 to 5 and 7 to 9; the loop's own step passes over the wall.
    for (int from = tiles.left; from <= tiles.right; from++) {
        int open = 0;
        while (from + open <= tiles.right && !is_wall(room.tiles.at(from + open, tiles.top))) open++;
        if (open > 0) room.place<SyrupSkin>(from * tile_size, top).stretched(open, 1);
        from += open;
    }
}

// Marzipan, with a turned-up rim; some are in flower.
SPRITE(sprLilyPad, {.width = 36, .height = 22, .origin = {18, 11}, .frames = 2}, [](Figure& f, int variant) {
    // From the outside in, so that the middle petal lies on top.
    for (int petal : {-2, 2, -1, 1, 0})
        if (variant)
            f.limb({26, 10}, {26 + petal * 2.8, 3 + std::abs(petal) * 2.0}, {1.8, 0.7}, petal % 2 ? Pink : Bone);
    f.form({{3, 13, cusp}, {33, 13, cusp}, {25, 18}, {18, 21}, {11, 18}}, far(Mint), {.puff = 0.4});
    for (double rib : {7, 13, 23, 29}) f.line({{rib, 15}, {18, 20}}, Mint[4]);
    f.block({18, 13}, {17, 2.5}, Mint, 6).dot({2, 11}, Mint[1], 32, 2).dot({4, 11}, White, 5);
});
SPRITE(sprLilyStem, {.width = 16, .height = 200, .origin = {8, -8}}, [](Picture& picture, int) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < 3; x++)
            picture.set(whole(6.5 + 3 * wave(y, 70)) + x, y, mix(Mint[2 + x / 2], Pink[3], 0.25));
});

void lily_pad(RoomPlan& room, int column, int row) {
    for (int half : {0, 1}) room.place<objSemiSolidBlock>((column + half) * tile_size, row * tile_size);
    // The stem is hung before the pad, at the seam between the two blocks that carry it.
    hang(room, sprLilyStem, column + 1, row);
    hang(room, sprLilyPad, column + 1, row, column % 3 == 0);
}

SPRITE(sprSugarCrystals, {.width = 18, .height = 16, .origin = {9, 8}}, [](Figure& f, int) {
    // The upright crystal comes last and stands in front. Each foot is set a little against its
    // lean, so the three spread from one root.
    for (auto [lean, high] : {Point{26, 12}, {-26, 11}, {0, 15}})
        f.group({.at = {9 - lean / 12, 16}, .tilt = lean}, [&, high = high] {
            f.flat({{-2.5, 1}, {-2.5, 5 - high}, {0, -high}, {2.5, 5 - high}, {2.5, 1}}, Sea[2]);
            f.flat({{-2.5, 1}, {-2.5, 5 - high}, {0, -high}, {0, 1}}, Sea[1]).dot({-1, 3 - high}, White, 1, 3);
        });
});

// The spikes come from spikes(); the crystals are hung over them, one to a column, with both ends
// included.
void crystals(RoomPlan& room, int left, int right, int row) {
    spikes(room, left, right, row);
    for (int column = left; column <= right; column++) hang(room, sprSugarCrystals, column + 0.5, row + 0.5);
}
