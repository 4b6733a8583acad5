/*
 * Paints the furnishings of a dark red house, all as pictures with no behaviour of their own. The
 * three ramps below are shared by nearly every piece and hold the set together. Clock and organ
 * come in two steps: a still case is painted once, then copied into each pose, with only the
 * moving parts drawn over it. Within a picture the order is back to front.
 */
#include "worlds/dunes/red_furniture.h"

#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/decor.h"

namespace {
// Each ramp runs from light to dark, so a higher number is a darker shade.
constexpr Ramp ebony{0x54405c, 0x30223c, 0x20162c, 0x140e1e}, gilt{0xd8a458, 0xa87038, 0x7c4830, 0x50282a},
    linen{0xd8b8b4, 0xb08c94, 0x84606c, 0x583c50};

// Foot is the middle of the holder, and wax and flame rise 12 pixels above it. The flame's tip
// leans -1, 0 or 1 as flicker goes round in threes. Callers add an offset to pose to set candles
// out of step; it must not be negative, or the remainder would lean the tip too far.
void candle(Figure& f, Point foot, int flicker) {
    f.dot(foot + Point{-1, -7}, linen[1], 2, 7).dot(foot + Point{-2, 0}, gilt[2], 4, 2);
    f.limb(foot + Point{0, -9}, foot + Point{flicker % 3 - 1.0, -12}, {1.4, 0.5}, Gold[1]);
}
}

// Striped damask over panelling, and drapes where there are no windows.
SPRITE(sprRedWallpaper, whole_layer, [](Scenery& s, int) {
    constexpr Colour lit = 0x82182e, red = 0x681228, deep = 0x540f24, dark = 0x400c20, night = 0x300a1e;
    constexpr int dado = 164;
    // The wall repeats every 44 pixels, with one strip of damask and one panel to each.
    for (int x = 0; x < s.picture.width; x += 44) {
        s.box(x, 0, 44, dado, red).box(x, 0, 10, dado, deep).box(x + 2, 0, 1, dado, lit).box(x + 7, 0, 1, dado, lit);
        // Every other column starts 18 lower, half the distance of 36 between motifs: the first
        // has them at 44, 80, 116 and 152, the second at 62, 98 and 134.
        for (int y = 44 + x / 44 % 2 * 18; y < dado; y += 36)
            s.stamp(
                "      a      \n     aaa     \n    aabaa    \n    aabaa    \n aa  aaa  aa \naaaa aaa aaaa\n"
                "a  aa a aa  a\n    aaaaa    \n   bbbbbbb   \n    aaaaa    \n  aa  a  aa  \n  a  aaa  a  \n      a     "
                " ",
                x + 27, y, {lit, deep});
        // Comes after the damask, so a motif that hangs below 164 is covered.
        s.box(x, dado, 44, s.foot - dado, dark).box(x, dado, 44, 2, lit).box(x, dado + 4, 44, 1, night);
        // Three boxes, each a little smaller and further in. What remains visible of the first is
        // a dark line at the top and left, and of the second a thin frame, which makes the panel
        // look sunken.
        s.box(x + 5, dado + 10, 34, 28, night).box(x + 6, dado + 11, 33, 27, deep).box(x + 7, dado + 12, 31, 25, dark);
    }
    constexpr Colour folds[] = {dark, deep, red, lit, deep, night};
    for (int x = 0; x < s.picture.width; x++) {
        // Each swag is 88 wide, two strips of the wall. It hangs 26 deep at its ends and 42 in the
        // middle, at x 44.
        const double hem = 26 + 16 * std::sin(x % 88 * std::numbers::pi / 88);
        // Counts folds as a share of the depth, 18 from top to hem, so they curve along with it.
        // The six colours pass three times.
        for (int y = 0; y < hem; y++) s.speck(x, y, folds[int(y / hem * 18) % 6]);
        // A fringe whose threads are 2 and 3 pixels long by turns.
        s.box(x, int(hem), 1, 2 + x % 2, x % 2 ? gilt[3] : night);
    }
});
BACKDROP_LAYER(RedWallpaper, sprRedWallpaper, 0.1, 0);

// The head of the household staff, painted from life. It has never hung straight.
SPRITE(sprButlersPortrait, {.width = 96, .height = 124, .origin = {48, 0}}, [](Figure& f, int) {
    // The cord and its nail stay outside the tilted group, so that only the frame hangs askew.
    f.stroke({{24, 18}, {48, 1}, {72, 14}}, gilt[3]).ball({48, 2}, 2, gilt);
    f.group({.at = {48, 66}, .tilt = 3}, [&] {
        f.part([&] { f.block({0, 0}, {42, 52}, gilt, 14); });
        for (double x : {-38, 0, 38})
            for (double y : {-48, 48}) f.part([&] { f.ball({x, y}, {x ? 6.0 : 10.0, 5.5}, gilt); });
        f.part([&] {
            f.block({0, 0}, {34, 43}, Colour{0x2c4c50}, 30).ball({-2, -16}, {22, 23}, Colour{0x3c6460});
            f.form({{-8, -6}, {8, -6}, {23, 2}, {28, 42, cusp}, {-28, 42, cusp}, {-23, 2}}, ebony);
            f.patch({{-9, -6, cusp}, {9, -6, cusp}, {0, 30, cusp}}, linen).fold({{-17, 12}, {-18, 28}, {-16, 41}});
            // The collar's dark inside ends at about -14 and the hat's crown begins at -20.
            // Nothing is painted between them but the background, so the head is missing on
            // purpose and the gap must stay free.
            f.block({0, -9}, {8, 4}, linen).ball({0, -12}, {6.5, 2}, ebony[4]);
            f.flat({{-7, -5}, {7, 1}, {7, -5}, {-7, 1}}, Blood[3]);
            for (double y : {6, 12, 18}) f.dot({-1, y}, ebony[4], 2, 2);
            f.strand({{21, 6}, {24, 26}, {10, 28}}, 4.5, ebony)
                .hand({.at = {8, 28}, .scale = 0.9, .mirrored = true}, linen);
            // Drawn last so that the brim lies over the crown.
            f.ball({-1, -30}, {11, 10}, ebony, 0).limb({-16, -29}, {14, -31}, 1.5, ebony);  // the hat has stayed on
        });
    });
    f.outline(Colour{});
});
MOVES(sprButlersPortrait, {.swings = 2});

// Its pendulum is a headsman's blade.
SPRITE(sprClockCase, standing(84, 190, 1), [](Figure& f, int) {
    // Still parts only. The pendulum and the long hand are left to sprLongClock, which draws them
    // on a copy of this.
    f.part([&] { f.block({42, 116}, {31, 62}, ebony, 14).block({42, 118}, {25, 50}, Colour{0x400c22}, 8); });
    for (Point weight : {Point{25, 96}, {59, 110}})
        f.dot({weight.x, 70}, gilt[3], 1, whole(weight.y) - 70).block(weight, {3, 8}, gilt);
    f.part([&] { f.block({42, 182}, {38, 10}, ebony, 12).dot({8, 176}, gilt[3], 68); });
    f.form({{42, 7}, {62, 14}, {79, 12, cusp}, {76, 68, cusp}, {8, 68, cusp}, {5, 12, cusp}, {22, 14}}, ebony,
           {.puff = 0.3});
    for (Point knob : {Point{7, 9}, {42, 4}, {77, 9}}) f.ball(knob, 3.5, gilt);
    const Point hub{42, 40};
    f.part([&] { f.ball(hub, 24, gilt).ball(hub, 21, linen[2]).ball(hub - Point{1, 1}, 19, linen[1]); });
    // Twelve marks 30 degrees apart, from 15 to 18 out, just inside the face's radius of 19.
    for (int hour = 0; hour < 12; hour++) f.stroke({hub + polar(15, 30 * hour), hub + polar(18, 30 * hour)}, ebony[2]);
    f.limb(hub, hub + polar(11, 0), {1.6, 0.6}, ebony).outline(Colour{});
});
SPRITE(sprLongClock, standing(84, 190, 16), [](Picture& picture, int pose) {
    // Copies the finished case, so each pose starts clean and carries no trace of the last
    // pendulum.
    picture = sprClockCase.frame(0);
    Figure f(picture);
    // The group's origin is the pivot, so tilting it swings the rod and the blade as one. The 16
    // poses make one full swing of up to 8 degrees to each side and lead back to the first.
    f.group({.at = {42, 66}, .tilt = 8 * wave(pose, 16)}, [&] {
        f.limb({0, 5}, {0, 80}, 1.2, gilt);
        f.flat({{-14, 76}, {0, 80}, {14, 76}, {10, 88}, {0, 92}, {-10, 88}}, Steel[2]);
        // A smaller blade in a darker shade over the first leaves a bright edge all round.
        f.flat({{-13, 78}, {0, 83}, {13, 78}, {8, 86}, {0, 89}, {-8, 86}}, Steel[3]);
    });
    const Point hub{42, 40};
    // The hand ticks forward by 6 degrees, one minute, in the second half of the swing and back
    // again when the poses start over, so the clock never gets on.
    f.limb(hub, hub + polar(17, pose < 8 ? 96 : 102), {1.3, 0.5}, ebony).outline(Colour{});
});
MOVES(sprLongClock, {.poses = 16, .pace = 7});

static Point pipe_top(int i) {
    // Tops fall from 12 in the middle to 64 at the fourth pipe, then climb again from 59 at the
    // fifth to 37 at the seventh. Case and organ both ask here, which keeps the lids on their
    // pipes. Meant for i from -7 to 7, as x then runs from 12 to 152.
    return Point(82 + 10 * i, std::abs(i) < 5 ? 12 + 13 * std::abs(i) : 114 - 11 * std::abs(i));
}

SPRITE(sprOrganCase, standing(164, 168, 1), [](Figure& f, int) {
    constexpr Ramp tin{0xa07884, 0x6c4860, 0x482c48, 0x2c1a30};
    f.form({{4, 70, cusp}, {44, 84}, {82, 50, cusp}, {120, 84}, {160, 70, cusp}, {160, 170, cusp}, {4, 170, cusp}},
           ebony, {.puff = 0.2});
    for (int i = -7; i <= 7; i++) {
        const double x = pipe_top(i).x, top = pipe_top(i).y;
        f.part(
            [&] {
                // The block takes a middle and half sizes. For the centre pipe, top 12 gives a
                // middle of 62 and a half height of 50, so it reaches from 12 to 112, the common
                // foot of all pipes.
                f.block({x, (top + 112) / 2}, {4.5, (112 - top) / 2}, tin, 9).limb({x, 110}, {x, 120}, {4, 1}, tin);
            },
            {.shadow = 0});
        // The gleam begins 3 below the top and ends at 97 on each pipe, just above its mouth.
        f.dot({x - 3, top + 3}, tin[1], 1, whole(94 - top))
            .dot({x - 2, 102}, ebony[4], 4, 3)
            .dot({x - 2, 101}, gilt[1], 4);
    }
    f.part([&] { f.block({82, 124}, {80, 4}, ebony, 12).dot({6, 123}, gilt[2], 152); });
    f.part([&] { f.block({82, 143}, {48, 10}, ebony, 12); }).outline(Colour{});
});

// It plays by itself, and its pipes lift their lids.
SPRITE(sprOrgan, standing(164, 168, 6), [](Picture& picture, int pose) {
    picture = sprOrganCase.frame(0);
    Figure f(picture);
    for (int i = -7; i <= 7; i++) {
        // The hinge sits at the pipe's left edge, and the lid of 8 nearly spans its width of 9.
        const Point hinge = pipe_top(i) - Point{4, 0};
        f.limb(hinge, hinge + polar(8, among(3, i, pose, 1) ? 0 : 50), 1, gilt);
    }
    // Three octaves of seven white keys, 4 apart and 3 wide, so a dark gap is left between them.
    // Keys that sound are lighter.
    for (int key = 0; key < 21; key++) {
        f.dot({40.0 + 4 * key, 139}, linen[among(6, key, pose, 2) ? 1 : 3], 3, 7);
        // No black key follows the third and the seventh white one of an octave, as on a real
        // keyboard. The others fill the gap and the last pixel of the key before it.
        if (key % 7 != 2 && key % 7 != 6) f.dot({42.0 + 4 * key, 139}, ebony[4], 2, 4);
    }
    for (double x : {18, 146}) candle(f, {x, 146}, pose);
    f.outline(Colour{});
});
MOVES(sprOrgan, {.poses = 6, .pace = 14});

SPRITE(sprChandelier, {.width = 76, .height = 68, .origin = {38, 0}, .frames = 3}, [](Figure& f, int pose) {
    for (double y = 2; y < 28; y += 4) f.ring({38, y}, {1.5, 2.5}, ebony[4]);
    // Widest arms first, so the inner ones lie in front.
    for (double reach : {-32, 32, -20, 20, -9, 9}) {
        // The outer cups hang higher: 39.6 for a reach of 32, 44.2 for one of 9.
        const Point cup{38 + reach, 46 - std::abs(reach) / 5};
        f.strand({{38, 48}, {38 + reach * 0.55, 57}, {38 + reach * 0.95, 52}, cup}, 1.3, ebony, {.shadow = 0});
        f.limb({38 + reach * 0.7, 59}, {38 + reach * 0.7, 63}, {0.5, 1.4}, linen);
        // In pose 0 the four outer flames lean right and the inner two left. The absolute value
        // keeps flicker from going negative.
        candle(f, cup, pose + whole(std::abs(reach + 3)));
    }
    // Painted after the arms, to cover the place where they meet.
    f.limb({38, 28}, {38, 62}, 1.8, ebony).ball({38, 34}, 3.5, gilt).ball({38, 52}, {6, 5}, ebony).outline(Colour{});
});
MOVES(sprChandelier, {.swings = 4, .poses = 3, .flickers = true});

// A wing chair, a couch, a gramophone, a hat stand.
SPRITE(sprBlackFurniture, standing(56, 44, 4), [](Figure& f, int variant) {
    // Half is the distance of each leg from the middle at 28. Called before the seat is painted,
    // so that the seat hides the tops of the legs.
    auto legs = [&](double half, double top) {
        for (double side : {-1, 1})
            f.strand({{28 + side * half, top}, {28 + side * (half + 2), top + 4}, {28 + side * half, 43}}, {2, 1},
                     ebony);
    };
    if (variant == 0) {
        legs(10, 34);
        f.form({{28, 4}, {40, 7}, {38, 20}, {39, 34}, {17, 34}, {18, 20}, {16, 7}}, ebony);
        for (Point button : {Point{23, 12}, {32, 12}, {27, 17}, {23, 22}, {32, 22}}) f.dot(button, gilt[2]);
        f.part([&] { f.block({28, 33}, {12, 4}, ebony); });
        for (double x : {15, 41}) f.part([&] { f.limb({x, 26}, {x, 34}, {3.5, 2.5}, ebony); });
    } else if (variant == 1) {
        legs(20, 35);
        f.form({{5, 17}, {16, 14}, {30, 23}, {46, 26}, {50, 35}, {7, 35}}, ebony);
        f.part([&] { f.block({29, 34}, {24, 4}, ebony).dot({8, 36}, gilt[3], 42); });
        f.part([&] { f.ball({7, 26}, 5, ebony).ring({7, 26}, 2, gilt[2]); });
    } else if (variant == 2) {
        legs(8, 32);
        f.part([&] { f.block({28, 29}, {11, 4}, ebony, 9); });
        // The strand widens from 1 to 5 and so becomes the horn, whose mouth is the two balls
        // after it.
        f.strand({{21, 25}, {19, 19}, {25, 13}, {33, 10}}, {1, 5}, gilt)
            .ball({36, 10}, {5, 9}, gilt)
            .ball({37, 10}, {3, 6}, gilt[4]);
    } else {
        legs(5, 38);
        f.limb({28, 4}, {28, 39}, 1.3, ebony).limb({23, 38}, {33, 38}, 1.3, ebony);
        // Each hook starts 6 below its hat's middle, and the hat is drawn over its end.
        for (Point hat : {Point{19, 9}, {37, 13}, {20, 22}})
            f.line({{28, hat.y + 6}, {hat.x, hat.y + 4}, hat}, ebony[3])
                .ball(hat, {4.5, 6}, ebony, 0)
                .limb(hat - Point{6, 0}, hat + Point{6, 0}, 0.9, ebony);
    }
    f.outline(Colour{});
});

// One dish is the size of a head.
SPRITE(sprLaidTable, standing(104, 44, 3), [](Figure& f, int pose) {
    for (double x : {4, 100})
        f.limb({x, 10}, {x, 43}, 1.5, ebony)
            .ball({x, 9}, 2.5, ebony)
            .limb({x, 34}, {x < 50 ? 13.0 : 91.0, 34}, 1.5, ebony);
    for (double x : {22, 82}) f.limb({x, 30}, {x, 43}, {3, 1.5}, ebony);
    f.part([&] { f.block({52, 29}, {38, 4}, ebony, 12); });
    f.ball({52, 24}, {11, 13}, far(Steel), 0).ball({52, 10}, 2, gilt).dot({39, 24}, Steel[3], 26);
    // The holder is painted while the arguments are worked out, so the candle stands over it. The
    // offsets 26 and 78 leave 2 and 0 when divided by 3, which keeps the two flames out of step.
    for (double x : {26, 78}) candle(f.dot({x - 1, 19}, gilt[3], 2, 6), {x, 18}, pose + whole(x));
    f.outline(Colour{});
});
MOVES(sprLaidTable, {.poses = 3, .flickers = true});

// The rest of the staff, up to the collar.
SPRITE(sprCameo, {.width = 24, .height = 30, .origin = {12, 15}, .frames = 3}, [](Figure& f, int variant) {
    f.ball({12, 15}, {11, 14}, gilt);
    f.part([&] {
        f.ball({12, 15}, {8.5, 11.5}, linen[3])
            .patch({{12, 16}, {19.0 + variant, 21}, {12, 32}, {5.0 - variant, 21}}, ebony[3]);
        f.dot({10, 15}, linen[1], 4, 2);
        // One mark for each: a square hat, a red bow without a hat, a round hat. The space above
        // the collar stays empty as in the large portrait.
        if (variant == 0) f.dot({9, 6}, ebony[3], 6, 5).dot({7, 11}, ebony[3], 10);
        if (variant == 1) f.dot({11, 18}, linen[1], 2, 7).dot({9, 17}, Blood[3], 6, 2);
        if (variant == 2) f.ball({12, 10}, {4, 4}, ebony[3], 0).dot({7, 10}, ebony[3], 10);
    });
    f.outline(Colour{});
});
