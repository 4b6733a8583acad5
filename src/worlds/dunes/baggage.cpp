/*
 * Draws four sets of solid props, three variants to a set, and sets them out wherever a room's map
 * has an X. The pictures share one shape and one top height, so a room can use whichever set suits
 * it without any change to its map. The variant number chooses what is drawn, and baggage deals
 * those numbers out in map order.
 */
#include "worlds/dunes/baggage.h"

#include "art/scenery_kit.h"
#include "worlds/dunes/decor.h"

// Each fills its tile and has a flat top and an outline: he can stand on it.
namespace {
// The origin is the middle of the bottom edge. From top, at 5, down to 21 there are 16 pixels, the
// height of a tile; the picture's remaining rows and columns leave room for an outline.
constexpr Sprite::Shape one_tile{.width = 20, .height = 22, .origin = {10, 21}, .frames = 3};
constexpr double top = 5;  // of the tile, in the picture
constexpr Ramp sacking{0xf0d4a0, 0xd4ac78, 0xa88060, 0x78544c};
constexpr Ramp marble{0xf0e4d0, 0xd0c0b0, 0xa89498, 0x786878}, glass{0x8cc8b4, 0x4c8c88, 0x346470, 0x284458};

// The ship's cargo and the cellar both use this one, so a change here shows in both.
void keg(Figure& f) {
    f.flat({{3, top}, {17, top}, {19, 10}, {19, 16}, {17, 21}, {3, 21}, {1, 16}, {1, 10}}, Wood[2]);
    f.dot({5, 6}, Wood[1], 2, 14).dot({15, 6}, Wood[3], 2, 15).dot({17, 9}, Wood[3], 2, 8);
    for (double stave : {4, 8, 12}) f.dot({stave, 6}, Wood[3], 1, 15);
    for (double hoop : {8, 16}) f.dot({2, hoop}, Steel[3], 16, 2).dot({4, hoop}, Steel[1], 4, 1);
    f.dot({3, top}, Wood[1], 14, 1).dot({9, 12}, Wood[4], 2, 2);
}

// The bottles go in before the slats, which must cross them. The lowest slat starts at 18 and is 3
// high, so it ends on the tile's bottom at 21.
void slatted_case(Figure& f, const Ramp& bottles) {
    f.dot({2, top}, Wood[4], 16, 16);
    for (double x : {4, 9, 14}) f.dot({x, 7}, bottles[2], 3, 12).dot({x, 7}, bottles[1], 1, 12);
    for (double slat : {top, 11.5, 18.0}) f.dot({2, slat}, Wood[2], 16, 3).dot({2, slat}, Wood[1], 16, 1);
    for (double nail : {3, 16}) f.dot({nail, 6}, Steel[3]).dot({nail, 19}, Steel[3]);
}

// The inset comes off both sides: 0 gives a width of 18 from x = 1, and 1 gives 16 from x = 2. The
// straps stay at 4 and 14 whatever the inset, so those of stacked cases line up.
void suitcase(Figure& f, double y, double inset, const Ramp& leather) {
    const int wide = whole(18 - 2 * inset);
    f.dot({1 + inset, y}, leather[2], wide, 8).dot({1 + inset, y}, leather[1], wide, 1);
    f.dot({1 + inset, y + 7}, leather[4], wide, 1).dot({1 + inset, y + 2}, leather[3], wide, 1);
    for (double strap : {4, 14}) f.dot({strap, y}, Wood[3], 2, 8).dot({strap, y + 2}, Gold[1], 2, 2);
    f.dot({8, y + 4}, leather[4], 4, 1);
}
}

// An ice box, two suitcases, towels for a fortnight.
SPRITE(sprBeachBaggage, one_tile, [](Figure& f, int variant) {
    if (variant == 0) {
        f.dot({2, 9}, Sea[2], 16, 12)
            .dot({15, 9}, Sea[3], 3, 12)
            .dot({2, 9}, Sea[4], 16, 1)
            .dot({2, 19}, Sea[3], 16, 2);
        f.dot({1, top}, Bone[1], 18, 3).dot({1, 8}, Bone[3], 18, 1).dot({9, 7}, Steel[3], 2, 4);
        f.stroke({{4, 11}, {4, 15}, {15, 15}, {15, 11}}, Bone[1]);
    }
    // Each case is 8 high: the lower fills 13 to 21 and the upper 5 to 13, so the pile reaches the
    // flat top exactly.
    if (variant == 1) {
        suitcase(f, 13, 0, Ember);
        suitcase(f, top, 1, Mint);
    }
    if (variant < 2) return;
    // Four towels of 4 pixels start at 5, 9, 13 and 17 and end at 21. The remainder shifts them by
    // turns to x = 2, 1, 2, 1, which makes the pile look folded by hand; a fifth towel would not
    // fit.
    double y = top;
    for (const Ramp& towel : {Pink, Gold, Sea, Ember}) {
        const double x = 1 + whole(y / 4) % 2;
        f.dot({x + 1, y}, towel[1], 15, 1).dot({x, y + 1}, towel[2], 17, 2).dot({x + 1, y + 3}, towel[3], 15, 1);
        f.dot({x + 3, y}, Bone[1], 2, 3).dot({x + 9, y + 2}, towel[4], 8, 1);
        y += 4;
    }
});

// A drum of a column, its capital, and the Bather's soap.
SPRITE(sprFallenStones, one_tile, [](Figure& f, int variant) {
    // The drum and the capital share this shaft, and what tells them apart is laid over it below.
    if (variant < 2) {
        f.dot({3, top}, marble[2], 14, 16).dot({4, top}, marble[1], 3, 16).dot({14, top}, marble[3], 3, 16);
        // Of the four flutes, the one at 14 passes 12 and takes the darkest tone, on the shaded
        // side.
        for (double flute : {5, 8, 11, 14}) f.dot({flute, 7}, marble[flute > 12 ? 4 : 3], 1, 14);
        f.dot({2, top}, marble[1], 16, 2);
    }
    if (variant == 0)
        f.dot({1, 18}, marble[2], 18, 3).dot({1, 18}, marble[1], 18, 1).stroke({{12, 5}, {10, 9}, {12, 12}}, marble[4]);
    if (variant == 1) {
        f.dot({2, 7}, marble[2], 16, 3).dot({4, 10}, marble[4], 12, 1);
        for (double scroll : {4.5, 15.5}) f.ball({scroll, 9.5}, 3.6, marble).ring({scroll, 9.5}, 1.6, marble[4]);
    }
    if (variant == 2)
        f.block({10, 13}, {9, 8}, marble, 5).ring({10, 13}, {5.5, 3.5}, marble[3]).dot({8, 13}, marble[4], 4, 1);
});

// Powder, a bale, and round shot.
SPRITE(sprShipsCargo, one_tile, [](Figure& f, int variant) {
    if (variant == 0) keg(f);
    if (variant == 1) {
        f.block({10, 13}, {9, 8}, sacking, 5).dot({2, 12}, Wood[3], 16, 1);
        f.dot({9, top}, Wood[3], 2, 16).ball({10, 12.5}, 2, Wood).stroke({{10, 13}, {13, 17}}, Wood[3]);
    }
    if (variant < 2) return;
    f.dot({1, 17}, Wood[3], 18, 4)
        .dot({1, top}, Wood[3], 2, 12)
        .dot({17, top}, Wood[4], 2, 12)
        .dot({3, 7}, Wood[4], 14, 10);
    for (Point shot : {Point{6.5, 14.5}, {13.5, 14.5}, {6.5, 9}, {13.5, 9}}) f.ball(shot, 3.4, far(Steel));
    // The rails come after the shot, so that they hold it in from the front.
    f.dot({1, top}, Wood[1], 18, 1).dot({1, 6}, Wood[2], 18, 1).dot({1, 17}, Wood[2], 18, 1);
});

SPRITE(sprCellarStock, one_tile, [](Figure& f, int variant) {
    if (variant == 1) return keg(f);
    slatted_case(f, variant == 0 ? glass : Sea);
});

// Reads the map row by row. The counter wraps at the number of frames, so with three variants the
// fourth X gets variant 0 again, and it starts afresh with each call.
void baggage(RoomPlan& room, const Sprite& picture) {
    int placed = 0;
    for (int row = 0; row < room.tiles.rows; row++)
        for (int column = 0; column < room.tiles.columns; column++)
            if (room.tiles.at(column, row) == 'X')
                on_the_wall(room, picture, column + 0.5, row + 1, placed++ % picture.frames);
}
