/*
 * Fills small pictures with a banded sky and with land under a wavy edge, then mounts a finished
 * picture on a canvas in a golden frame. The sky writes every pixel of its view and so has to come
 * before the land; hanging comes last.
 */
#include "menus/framed_views.h"

#include "art/palette.h"
#include "runtime/canvas.h"

void paint_sky(Picture& view, brush::Shades shades, double horizon) {
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) view.at(x, y) = brush::shade(shades, y / horizon, x, y);
}

void paint_land(Picture& view, double top, double waves, Colour colour, Colour lip, int seed) {
    for (int x = 0; x < view.width; x++) {
        const int crest = whole(top - waves * brush::lumps(x / 13.0, 0, seed));
        for (int y = crest; y < view.height; y++) view.set(x, y, y == crest ? lip : colour);
    }
}

void hang(Canvas& wall, const Picture& view, Point corner) {
    const Box glass{corner.x, corner.y, corner.x + view.width, corner.y + view.height};
    // Each box covers the middle of the one before, leaving its rim: a 64 x 48 view at (5, 12)
    // gets a frame from (0, 7) to (74, 65).
    wall.box(glass.grown(frame_width), Ink);
    wall.box(glass.grown(4), Gold[3]);
    wall.box({glass.left - 4, glass.top - 4, glass.right + 4, glass.top - 3}, Gold[1]);
    wall.box({glass.left - 4, glass.top - 4, glass.left - 3, glass.bottom + 4}, Gold[2]);
    wall.box(glass.grown(2), Gold[4]);
    wall.box({glass.left - 2, glass.bottom + 1, glass.right + 2, glass.bottom + 2}, Gold[2]);
    wall.box(glass.grown(1), Ink);
    wall.picture(view, corner.x, corner.y);
}
