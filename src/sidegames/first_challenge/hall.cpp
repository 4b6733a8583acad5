// What stands behind the courses: a dining hall by candlelight, and over its roofs the evening.
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "effects/backdrops.h"
#include "levels/specks.h"

namespace {

// Each layer is as high as the house: above this line it is seen from the roofs, below it from inside.
constexpr int eaves = 212;

constexpr Colour wall = 0x2c0a1c, panel = 0x240818, shade = 0x1a0612, beam = 0x3a1026, gilt = 0x5c2a28,
                 glass = 0x7a1c34, evening = 0xa82c3c;

// Paints a window centred on x, pixel by pixel. The first 20 rows form a half circle: at the top
// row the arch is 0 wide to each side, ten rows down about 17, and from there on it keeps the full
// 20.
void window(Scenery& s, int x, int top, int foot) {
    const int half = 20;
    for (int y = top; y < foot; y++) {
        const double arch =
            y < top + half ? std::sqrt(std::max(0.0, half * half - std::pow(top + half - y, 2.0))) : half;
        // One at the top, near zero at the foot. It drives the glass: the amount given to the
        // dither runs from below zero at the foot to 1.1 at the top, so the dark gathers above and
        // the lowest fifth has the evening colour.
        const double up = double(foot - y) / (foot - top);
        // The loop goes a few pixels beyond the arch on both sides, and those become the frame.
        // Bars are the middle column, every thirtieth row and the last two rows.
        for (int across = whole(-arch) - 3; across <= arch + 2; across++) {
            const bool frame =
                across < -arch || across > arch - 1 || across == 0 || (y - top) % 30 == 29 || y > foot - 3;
            s.speck(x + across, y,
                    frame                                    ? beam
                    : dithers(x + across, y, up * 1.3 - 0.2) ? 0x4c1026
                    : up < 0.2                               ? evening
                                                             : glass);
        }
    }
    // A horned mountain looks in.
    for (int side : {-1, 1})
        for (int up = 0; up < 16; up++)
            s.box(x + side * (6 + up / 4) - (16 - up) / 6, foot - 4 - up, (16 - up) / 3 + 1, 1, 0x2c0a1c);
    s.box(x - half - 5, foot, 2 * half + 10, 3, gilt).box(x - half - 3, foot + 3, 2 * half + 6, 2, shade);
}

// x is the outer edge and side, 1 or -1, the direction in which the cloth spreads. The square
// makes it gather quickly: 18 pixels wide at the top, 8 halfway down, 5 at the foot.
void curtain(Scenery& s, int x, int side, int top, int foot) {
    for (int y = top; y < foot; y++) {
        const double drawn = std::pow(double(foot - y) / (foot - top), 2);
        const int wide = 5 + whole(13 * drawn);
        for (int fold = 0; fold < wide; fold++)
            s.speck(x + side * fold, y, fold % 5 == 0 ? 0x3a0c20 : fold % 5 < 3 ? 0x641430 : 0x501028);
    }
    // The tie is seven pixels wide and, like the cloth, begins at x. For side -1 it therefore
    // starts six pixels to the left.
    s.box(x + (side < 0 ? -6 : 0), foot - 12, 7, 2, gilt);
}

// The chain starts at the eaves, so y must lie below them or no link is drawn. Five candles stand
// 12 pixels apart, and each glow is laid on after its own candle.
void chandelier(Scenery& s, int x, int y) {
    for (int link = eaves; link < y; link += 4) s.box(x, link, 1, 2, gilt);
    s.ball({x + 0.5, y + 9.0}, 26, 4, beam).ball({x + 0.5, y + 8.0}, 22, 2, wall).box(x - 1, y, 3, 16, gilt);
    for (int arm = -24; arm <= 24; arm += 12) {
        s.box(x + arm - 1, y, 3, 7, 0xa08478).speck(x + arm, y - 2, 0xffd49a).box(x + arm, y - 4, 1, 2, 0xf28a5e);
        s.glow({x + arm + 0.5, y - 3.0}, 13, 0xa82c3c);
    }
}

// They have been waiting for a while.
void guest(Scenery& s, int x, int foot, int who) {
    // Everything about a guest follows from who, so the same number gives the same guest: height
    // 24, 28 or 32 by the remainder of three, colour by odd or even, one eye instead of two where
    // the remainder of four is 1.
    const int high = 24 + who % 3 * 4;
    const Colour body = who % 2 ? 0x3a1026 : 0x441230;
    s.ball({x + 0.5, foot - high + 0.0}, 7, 6 + who % 2, body).ball({x + 0.5, double(foot)}, 10, high - 6, body);
    for (int side : {-1, 1})
        for (int up = 0; up < 9; up++)
            s.box(x + side * (5 + up / 3), foot - high - 3 - up, up < 5 ? 2 : 1, 1, 0x6b3a44);
    const Colour eye = 0xb87a18;
    if (who % 4 == 1)
        s.box(x - 1, foot - high - 1, 3, 3, eye).speck(x, foot - high, shade);
    else
        s.box(x - 3, foot - high - 1, 2, 2, eye).box(x + 3, foot - high - 1, 2, 2, eye);
    s.box(x - 2, foot - high + 6, 5, 9, 0x6b4450);  // a napkin
}

}

SPRITE(sprBanquetHall, whole_layer, [](Scenery& s, int) {
    s.box(0, eaves, 352, 300, wall);
    // Seams, windows and beams run down as they like. The floor is drawn after them and covers
    // what hangs below row 366.
    for (int x = 0; x < 352; x += 8) s.box(x, eaves, 1, 190, panel);
    for (int i = 0; i < 4; i++) {
        const int x = 44 + 88 * i;
        window(s, x, 246, 352);
        // Both curtains spread inwards from 27 pixels beside the middle. They overlap the window's
        // edges, so they must come after it.
        curtain(s, x - 27, 1, 240, 356);
        curtain(s, x + 27, -1, 240, 356);
        s.box(x - 33, 236, 67, 3, gilt)
            .box(x + 41, eaves, 7, 190, beam)
            .box(x + 42, eaves, 1, 190, gilt)
            .box(x + 39, 362, 11, 4, gilt);
    }
    s.box(0, 366, 352, 3, gilt).box(0, 369, 352, 143, shade);
    for (int x = 0; x < 352; x += 22) s.box(x + 3, 374, 16, 40, 0x220816).box(x + 3, 374, 16, 1, beam);
});

SPRITE(sprBanquetGuests, whole_layer, [](Scenery& s, int) {
    // The feet are at 398, below the table's top at 390, and the table drawn later hides them. The
    // numbers i * 7 % 10 run 0, 7, 4, 1, 8 and so on, so odd and even take turns and neighbours
    // differ in colour.
    for (int i = 0; i < 11; i++) guest(s, 16 + 32 * i, 398, i * 7 % 10);
    for (int x : {72, 160, 250, 330})  // what they will get
        s.ball({x + 0.5, 390}, 9, 8, 0x6b5460).box(x - 1, 380, 3, 2, 0xb87a18).box(x - 5, 385, 1, 3, 0x9d8a94);
    s.box(0, 390, 352, 4, 0x8c4450).box(0, 394, 352, 118, 0x4c1026);
    for (int x = 0; x < 352; x++) {
        // A scalloped hem: six pixels deep where x % 12 is 0, three where it is 6. The folds begin
        // at row 402, just below its deepest point.
        s.box(x, 394, 1, 3 + std::abs(x % 12 - 6) / 2, 0x6b2a3c);
        if (x % 18 < 3) s.box(x, 402, 1, 110, 0x3a0c20);
    }
    for (int x : {32, 112, 208, 288}) {
        s.box(x, 376, 1, 14, gilt).box(x - 5, 380, 11, 1, gilt).box(x - 3, 389, 7, 1, gilt);
        for (int arm : {-5, 0, 5}) s.box(x + arm, 373, 1, 6, 0xa08478).speck(x + arm, 371, 0xffd49a);
        s.glow({x + 0.5, 370}, 22, 0xa82c3c);
    }
    chandelier(s, 88, 262);
    chandelier(s, 264, 254);
});

// ---- Over the roofs

static WorldLook evening_look() {
    // Works on a copy, so the look that other places share stays as it is.
    WorldLook look = trials_look;
    look.body = {{246, 66}, 34, 0xf04858};
    look.stars = 40;
    return look;
}
SKY(BanquetSky, evening_look());

SPRITE(sprBanquetRoofs, whole_layer, [](Scenery& s, int) {
    s.foot = eaves;
    s.hills({.top = 120, .swing = 12, .waves = 2, .form = Scenery::peaked}, 0x4c1026, 0x2c0a1c);
    const int towers[][3] = {{20, 92, 26}, {70, 112, 40}, {128, 84, 18}, {180, 106, 46}, {246, 96, 22}, {300, 116, 44}};
    for (auto& [x, top, wide] : towers) {
        s.box(x, top, wide, eaves - top, 0x2a0a1c);
        // A roof that overhangs its tower by three pixels on each side and narrows to a tip. For a
        // tower 26 wide the lowest row is 32 wide and the row 18 higher is 2. Multiplying before
        // the whole-number division keeps the slope even, and the max keeps each row at least one
        // pixel wide.
        for (int up = 0; up < wide / 2 + 6; up++)
            s.box(x - 3 + up * (wide + 6) / (wide + 12), top - up,
                  std::max(1, wide + 6 - 2 * up * (wide + 6) / (wide + 12)), 1, 0x3a1026);
        // Which windows are missing and which are lit is worked out from their places, so the
        // picture comes out the same each time.
        for (int y = top + 8; y < top + 60; y += 14)
            for (int at = x + 5; at < x + wide - 5; at += 10)
                if ((at + y) % 3 != 0) s.box(at, y, 3, 5, (at * y) % 5 == 0 ? 0xe8b32c : 0x7a1c34);
    }
});

BACKDROP_LAYER(BanquetRoofs, sprBanquetRoofs, 0.5, 0);
BACKDROP_LAYER(BanquetHall, sprBanquetHall, 0.4, 0);
BACKDROP_LAYER(BanquetGuests, sprBanquetGuests, 0.2, 0);
SPECKS(BanquetSparks, {.colour = 0xf28a5e, .shape = Drifting::glow, .count = 12, .speed = {0.1, -0.3}, .blinks = true});
