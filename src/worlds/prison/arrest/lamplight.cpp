/*
 * Paints stone walls and floors pixel by pixel: each pixel is traced to its block or slab, whose
 * scattered tone, shifted at the joints and along the top row, picks a shade of stone.
 */
#include "worlds/prison/arrest/lamplight.h"

#include "art/brush.h"

using namespace brush;

constexpr Colour stone[] = {0xe0dcd0, 0xc4c0b8, 0xa8a4a4, 0x8c8890, 0x6c6878, 0x4c485c};

void masonry(Picture& picture, const Box& area, int long_side, int high) {
    for (int y = whole(area.top); y < area.bottom; y++)
        for (int x = whole(area.left); x < area.right; x++) {
            // Courses count from the picture's edge, not the area's, so separate areas share one
            // pattern. Odd courses shift by half a block, 12 px for a long_side of 24.
            const int course = y / high, along = x + course % 2 * long_side / 2;
            const int across = along % long_side, down = y % high;
            const double own = 0.2 + 0.25 * scatter(along / long_side, course) + 0.25 * lumps(x / 5.0, y / 26.0, 3);
            const bool joint = across == long_side - 1 || down == high - 1;
            picture.set(x, y, shade(stone, joint ? own + 0.4 : down == 0 ? own - 0.2 : own, x, y));
        }
}

void flagstones(Picture& picture, int top) {
    for (int row = 0, y = top; y < picture.height; row++)
        for (int down = 0; down < 4 + 2 * row && y < picture.height; down++, y++)
            for (int x = 0; x < picture.width; x++) {
                // Slabs widen with each line down. The 40 keeps the value positive, so the cast
                // below rounds down: 352 px wide, the first line starts at about 27.4.
                const double along = (x - picture.width / 2.0) / (14 + (y - top) * 0.4) + row * 0.5 + 40;
                const double own = 0.3 + 0.3 * scatter(static_cast<int>(along), row);
                const bool joint = along - std::floor(along) < 0.06 || down == 3 + 2 * row;
                picture.at(x, y) = shade(stone, joint ? own + 0.4 : down == 0 ? own - 0.2 : own, x, y);
            }
}
