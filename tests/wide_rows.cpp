/*
 * Draws a row of mixed opacities and a veil over it in one go, then the same pixel by pixel, and
 * asks for identical results across several widths.
 */
#include "checks.h"
#include "runtime/canvas.h"

// Single pixels are too short for the quick ways, so they tell what these must come to.
TEST_CASE("a row drawn at once has the colours of its pixels drawn one by one") {
    const Colour veil = Colour::with_opacity(0x20c0f0, 77);
    for (int width : {7, 8, 13, 32, 45, 150})
        for (int run : {1, 5, 40})
            for (int hole : {-1, width / 2}) {
                CAPTURE(width);
                CAPTURE(run);
                CAPTURE(hole);
                constexpr int opacities[] = {255, 0, 255, 130, 0, 1, 254};
                Picture row(width, 1), at_once(width, 1, 0x804020);
                // Opacities change every run pixels: with 5, pixels 0 to 4 are opaque and 5 to 9
                // clear.
                for (int x = 0; x < width; x++)
                    row.at(x, 0) = Colour::with_opacity(0x010305 * x, opacities[x / run % 7]);
                at_once.set(hole, 0, Colour::with_opacity(0x804020, 100));
                // Copied after the half-clear pixel is set, so both ways start from the same
                // ground.
                Picture one_by_one = at_once;
                Canvas quick(at_once), slow(one_by_one);
                quick.picture(row, 0, 0);
                quick.fill(veil);
                for (int x = 0; x < width; x++) {
                    slow.part(row, Box(x, 0, x + 1, 1), x, 0);
                    slow.point(x, 0, veil);
                }
                CHECK((at_once.pixels == one_by_one.pixels));
            }
}
