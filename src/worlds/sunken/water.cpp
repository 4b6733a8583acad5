/*
 * Fills a rectangle of tiles with water. flood() stretches one objWaterInvis over all of it for
 * the tint, then lays a WaterSurface on each run of open tiles in the top row, so that crests
 * appear only under air. Both take their look from colours() in their set-up callbacks.
 */
#include "worlds/sunken/water.h"

#include "art/ground_plan.h"
#include "effects/chrome.h"
#include "runtime/canvas.h"
#include "worlds/sunken/animated_tiles.h"

class objWaterInvis;

namespace {
constexpr int below_the_lip = 4, above_the_view = 48;

struct Colours {
    Colour body;
    const Sprite& net;
};
Colours colours() {
    if (in_chrome()) return {0xd6d6dc, Water1_mono};  // only drops show this colour
    return {0x1890c0, Water1};
}
}

// The crests of one stretch, and the light that falls through them.
class WaterSurface : public Instance {
public:
    const Sprite* net = &Water1;
    const Sprite* crests = as_the_room_has_it(&TopWaterBlock1_2);

    void draw(Canvas& canvas) override {
        const double left = std::max(x, std::floor(canvas.view().left));
        const double right = std::min(box().right, std::ceil(canvas.view().right));
        for (const Sprite* band : {net, crests}) {
            const double high = std::min<double>(band->height, box().height());
            // Bands are counted from the room's left edge, not the stretch's, so neighbouring
            // stretches join without a step. With a band 32 wide and left at 40, at starts at 32
            // and the first piece is cut from 8.
            for (double at = std::floor(left / band->width) * band->width; at < right; at += band->width) {
                const double from = std::max(at, left), to = std::min(at + band->width, right);
                if (from < to) canvas.part(band->frame(0), {from - at, 0, to - at, high}, from, y - band->origin.y);
            }
        }
    }
};
OBJECT(WaterSurface, Instance).box(0, 0, 16, 16).depth(-51);

void flood(RoomPlan& room, const Tiles& tiles, Water water) {
    const double left = tiles.left * tile_size, wide = tiles.right - tiles.left + 1;
    const double top = tiles.top > 0 ? tiles.top * tile_size + below_the_lip : -above_the_view;
    const double deep = tiles.bottom + 1 - top / tile_size;
    room.place<objWaterInvis>(left, top).stretched(wide, deep).set_up([water](Instance& it) {
        it.tint = colours().body;
        it.visible = water != Water::unseen;
    });
    if (tiles.top <= 0) return;

    // Only where there is air above it.
    for (int from = tiles.left; from <= tiles.right; from++) {
        int open = 0;
        while (from + open <= tiles.right && !is_wall(room.tiles.at(from + open, tiles.top))) open++;
        if (open == 0) continue;
        // net is a reference, so this is the address of the sprite itself and outlives the
        // temporary Colours.
        room.place<WaterSurface>(from * tile_size, top, [](WaterSurface& it) { it.net = &colours().net; });
        room.stretched(open, deep);
        // The loop's own step then skips the wall that ended the run: three open tiles from 2 lead
        // to 5, and on to 6.
        from += open;
    }
}
