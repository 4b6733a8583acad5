/*
 * Paints what stands and hangs in the trench: the far wall, the angler, the divers, the ferry with
 * its furniture, and the plug. The wall is computed pixel by pixel, from how much water, stone or
 * heat there is at a place. Nearly all the rest is built from Figure shapes, back to front, so
 * that a later shape hides the roots and joints of an earlier one. Two signs need lettering as
 * well, and for that they open a Canvas on the same picture once the shapes are outlined.
 */
#include "worlds/sunken/levels/trench_pictures.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "levels/decor.h"
#include "runtime/canvas.h"

namespace {
// Lightest first, counted from 1 to 4 in the code below. They are private to this place; the
// market hall has a linen of its own, in other colours.
constexpr Ramp hide{0x54648c, 0x38446c, 0x262c50, 0x181c38}, fang{0xd0dce0, 0x98acc0, 0x64749c, 0x404870},
    old_brass{0xc8a860, 0x987844, 0x684c38, 0x3c302c}, shine{0xe0fff0, Mint[1], Mint[2], Mint[3]},
    velvet{0xc87068, 0x984c54, 0x683848, 0x402838}, mahogany{0xa87058, 0x784c44, 0x503438, 0x34242c},
    linen{0xd8d8d0, 0xa0acb4, 0x707c94, 0x4c5474};
}

// The other side of the trench. Its chimneys smoke, and something lives on that.
SPRITE(sprTrenchWall, view_sized(), [](Picture& picture, int) {
    // These run from dark to bright, the opposite way to a Ramp.
    constexpr Colour water[] = {0x0a1024, 0x0e1c38, 0x14304c, 0x1c4860}, rock[] = {0x0c142c, 0x14203c, 0x1c2c4c},
                     embers[] = {0x24283c, 0x4c3448, 0x8c4c4c};
    struct Chimney {
        double x, top, half;
    };
    constexpr Chimney chimneys[] = {{40, 120, 9}, {58, 146, 7}, {168, 98, 12}, {190, 134, 8}, {286, 132, 10}};
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // Three waves, repeating every 176, 88 and 22 pixels, all of which divide the width of
            // 352, so the ridge meets itself at the edges. The whole-number divisions of x cut it
            // into little steps.
            const double crag = 150 + 20 * wave(x, 176) + 9 * wave(x / 4, 22) + 4 * wave(x / 2, 11);
            // A stone of -1 means open water, and that is what remains if neither crag nor chimney
            // claims the pixel.
            double light = y / 165.0, stone = -1, heat = 0;
            // The first two rows are 0.25 lighter, which gives the ridge a rim. Below that it
            // darkens with depth.
            if (y > crag) stone = 0.3 + (y - crag) / 90 - 0.25 * (y - crag < 2);
            for (const Chimney& it : chimneys) {
                // The chimney leans to and fro by 2 pixels, and its half width grows by one for
                // every nine rows down.
                const double off = x - it.x - 2 * wave(y, 30), half = it.half + (y - it.top) / 9;
                if (y > it.top && std::abs(off) < half + 1.5 * wave(y / 3, 5)) {
                    // Light on the left edge, dark on the right, so it looks round. This replaces
                    // whatever the crag had put there.
                    stone = 0.5 + 0.5 * off / half;
                    // Only the mouth glows. With the top at 120, the middle has 0.86 at row 122,
                    // and by row 132 it is under the 0.15 that counts as embers.
                    heat = std::max(heat, 1 - (y - it.top) / 14 - std::abs(off) / half);
                }
                // The smoke moves right by a quarter of a pixel for each row it rises, and sways
                // by 7.
                const double drift = x - it.x - (it.top - y) * 0.25 - 7 * wave(y, 46);
                // It widens and fades on the way up. Forty rows above a top of 120 it reaches 13
                // to either side and adds at most 0.37; at the surface, nothing.
                if (y <= it.top)
                    light += 0.55 * std::max(0.0, 1 - std::abs(drift) / (5 + (it.top - y) * 0.2)) * y / it.top;
            }
            // Heat beats stone, and stone beats water, whose light already includes the smoke.
            // Stone is turned round, since a high value there means shadow.
            picture.set(x, y,
                        heat > 0.15  ? brush::shade(embers, heat, x, y)
                        : stone >= 0 ? brush::shade(rock, 1 - stone, x, y)
                                     : brush::shade(water, light, x, y));
        }
});

// She looks to the left, and holds her lamp over the door.
SPRITE(sprAngler, standing(236, 176, 1), [](Figure& f, int) {
    // Angles in degrees, counted upwards from the right. Nine points make the edge, and the odd
    // ones are 8 shorter, which leaves notches between the spines. The folds on rays 2, 4 and 6
    // stop just short of the tips.
    auto fin = [&](Point root, double from, double to, double length) {
        Figure::Curve edge{{root, cusp}};
        for (int ray = 0; ray <= 8; ray++)
            edge.push_back({root + polar(length - ray % 2 * 8, from + (to - from) * ray / 8), cusp});
        f.form(edge, hide, {.puff = 0.3});
        for (int ray = 2; ray < 8; ray += 2) f.fold({root, root + polar(length - 2, from + (to - from) * ray / 8)});
    };
    // Spreads the teeth evenly from end to end; it divides by count - 1, so it needs at least two.
    // They shrink along the row, and odd ones lose 7 more: of seven, the first is 25 long, the
    // second 16, the last 13. The middle is turned by 8 degrees to make them curve.
    auto teeth = [&](Point from, Point to, int count, double way) {
        for (int tooth = 0; tooth < count; tooth++) {
            const Point root = from + polar(distance(from, to) * tooth / (count - 1), direction_to(from, to));
            const double length = 25 - 14.0 * tooth / count - 7 * (tooth % 2);
            f.strand({root, root + polar(length / 2, way + 8), root + polar(length, way)}, {2.8, 0.5}, fang,
                     {.shadow = 0});
        }
    };
    fin({196, 112}, -48, 48, 40);
    fin({158, 70}, 20, 100, 40);
    // The dark inside of the mouth, which the head and the jaw will leave open between them.
    f.form({{70, 78}, {120, 84}, {140, 128}, {110, 156}, {58, 138}}, Colour{0x2c1430});
    teeth({68, 80}, {122, 108}, 7, 255);
    // Has to follow the upper teeth, because it covers their roots.
    f.form({{60, 76, cusp},
            {84, 52},
            {126, 44},
            {172, 64},
            {204, 104},
            {202, 124},
            {172, 156},
            {124, 170},
            {118, 150},
            {134, 120, cusp},
            {100, 92}},
           hide);
    for (int wart = 0; wart < 9; wart++) f.ball({140.0 + 7 * wart, 92 + 2.2 * wart + 3 * wave(wart, 5)}, 1.5, shine[3]);
    f.fold({{148, 100}, {154, 120}, {147, 142}}, 3).fold({{92, 56}, {112, 56}, {128, 68}}, 3);
    teeth({50, 134}, {120, 132}, 8, 82);
    // The lower jaw does the same for the lower teeth.
    f.form({{42, 128, cusp}, {80, 136}, {116, 131}, {138, 118, cusp}, {142, 146}, {120, 171}, {70, 164}}, hide,
           {.root = {140, 140}, .joint = 20});
    f.fold({{54, 140}, {84, 146}, {122, 140}}, 3);
    fin({160, 134}, -70, -5, 32);
    f.eye({110, 73}, {11, 9}, {.skin = hide, .iris = Mint, .look = {-0.8, 0.4}, .pupil = 0.45, .lid = 0.4});
    // The rod bends over from the brow and ends at 16, 38, exactly where the top of the lamp is.
    f.strand({{92, 52}, {78, 18}, {46, 5}, {22, 16}, {16, 38}}, {3.5, 1.2}, hide, {.root = {92, 52}});
    f.ball({16, 48}, {9, 10}, Ramp{White, Cream, Gold[1], Gold[1]}).ball({16, 42}, {7, 5}, hide, 0).outline({});
});

// He had forty seconds too.
SPRITE(sprOldDiver, standing(50, 40, 1), [](Figure& f, int) {
    f.line({{12, 10}, {4, 16}, {5, 30}, {1, 39}}, hide[1], 2);
    f.form({{9, 20}, {24, 19}, {27, 38}, {9, 40}}, far(fang))
        .strand({{18, 35}, {31, 30}, {41, 36}}, {5, 3.5}, far(fang));
    f.form({{38, 33, cusp}, {42, 32}, {43, 26}, {47, 26}, {47, 40, cusp}, {38, 40, cusp}}, hide)
        .strand({{15, 23}, {20, 31}, {30, 26}}, 3, far(fang));
    f.part([&] { f.block({17, 20}, {9, 2.5}, old_brass).ball({19, 11}, 9, old_brass); });
    // A pane with two bars crossed over it. The second gives only a width, and is one pixel high.
    f.ball({22, 12}, 5.5, old_brass[1])
        .ball({22, 12}, 4, hide[4])
        .dot({22, 8}, old_brass[2], 1, 8)
        .dot({18, 12}, old_brass[2], 8);
    f.outline({});
});

SPRITE(sprSeaLanterns, standing(24, 32), [](Figure& f, int variant) {
    for (int stem = 0; stem < 3; stem++) {
        // Heights of 5, 12 and 19, handed round by the variant: 0 has the tallest stem on the
        // left, 1 on the right, 2 in the middle.
        const Point top{5.0 + 7 * stem, 5.0 + 7 * ((stem + variant) % 3)};
        f.line({{9.0 + 3 * stem, 32}, {top.x + 1, (top.y + 32) / 2}, top}, shine[4]).ball(top, {2.6, 3.4}, shine);
    }
    f.outline({});
});
MOVES(sprSeaLanterns, {.leans = 2});

// ---- The ferry. Her bow stands in the way, with all that she had to say for herself.

SPRITE(sprBowPlate, {.width = 64, .height = 124, .origin = {32, 62}}, [](Picture& picture, int) {
    Figure f(picture);
    // Nine links, 5 apart. The odd ones are narrow, as if seen from the side.
    for (int link = 0; link < 9; link++)
        f.ring({42 + 2 * wave(link, 9), 52.0 + 5 * link}, {link % 2 ? 1.0 : 2.5, 3.5}, old_brass[2 + link % 2]);
    f.strand({{28, 102}, {32, 113}, {42, 117}, {52, 113}, {56, 102}}, {1.5, 3.5}, old_brass)
        .limb({42, 96}, {42, 116}, 2.5, old_brass)
        .limb({34, 99}, {50, 99}, 1.8, old_brass);
    // Drawn over the chain, so that its first link disappears into the hole.
    f.part([&] { f.ball({42, 47}, 8, old_brass); }).ball({42, 47}, 5, hide[4]);
    // A dark plate with a lighter one laid on it, a pixel smaller on all sides, which leaves a
    // border.
    f.flat({{3, 6}, {61, 6}, {61, 30}, {3, 30}}, old_brass[4])
        .flat({{4, 7}, {60, 7}, {60, 29}, {4, 29}}, mahogany[4])
        .outline({});
    // After the outline, which would otherwise run round the letters too. The halves centre the
    // words on 32, the middle of the plate.
    for (auto [line, y] : {std::pair{"GOOD", 13}, {"ENOUGH", 23}})
        Canvas(picture).text(line, 32, y, {.font = &fontButtons, .colour = linen[1], .across = 0.5, .down = 0.5});
});

SPRITE(sprFerryFunnel, standing(84, 62, 1), [](Figure& f, int) {
    // Drawn upright and tilted as a whole. The base lies below the bottom of the picture, deep
    // enough that the corner lifted by the tilt does not come into view.
    f.group({.at = {40, 64}, .tilt = -9}, [&] {
        f.form({{-22, -60, cusp}, {22, -60, cusp}, {24, 2, cusp}, {-24, 2, cusp}}, velvet, {.puff = 1.3});
        // The bands go out to 26, past the sides at 22 to 24, so that they reach both edges in
        // spite of the taper.
        f.patch({{-26, -62, cusp}, {26, -62, cusp}, {26, -46, cusp}, {-26, -46, cusp}}, hide)
            .patch({{-26, -38, cusp}, {26, -38, cusp}, {26, -20, cusp}, {-26, -20, cusp}}, linen);
        f.line({{-12, -32}, {-6, -27}, {0, -32}, {6, -27}, {12, -32}}, hide[2], 2);  // the company sails on waves
        for (double x : {-16, -5, 6, 17}) f.dot({x, -43}, hide[3], 1, 2).dot({x, -16}, velvet[4], 1, 2);
        f.strand({{26, -4}, {29, -30}, {27, -52}}, 1.8, old_brass).ball({27, -54}, {4, 3}, old_brass);
    });
    f.outline({});
});

SPRITE(sprFerryWindow, {.width = 24, .height = 24, .origin = {12, 12}, .frames = 2}, [](Figure& f, int lit) {
    f.ball({12, 12}, 10.5, old_brass).ball({12, 12}, 7.5, lit ? Colour(Gold[1]) : hide[4]);
    // Lit, there is a glow with something golden along the bottom; dark, only a reflection on the
    // glass.
    if (lit)
        f.ball({11, 10}, 4, Cream).flat({{5, 16}, {19, 16}, {17, 19}, {7, 19}}, Gold[3]);
    else
        f.line({{8, 10}, {10, 8}, {13, 7}}, hide[2]);
    // Six bolts between the glass at 7.5 and the rim at 10.5. A dot is placed by its corner, so
    // half a pixel less centres it.
    for (int bolt = 0; bolt < 6; bolt++) f.dot(Point{11.5, 11.5} + polar(9, 60 * bolt), old_brass[4]);
    f.outline({});
});

// Second sitting.
SPRITE(sprSaloonTable, standing(66, 36, 1), [](Figure& f, int) {
    // One chair, mirrored about the table at 33: the side turns the back outwards and the seat
    // inwards.
    for (double side : {-1, 1}) {
        const double x = 33 + side * 24;
        f.limb({x + side * 4, 8}, {x + side * 3, 25}, 1.5, mahogany)
            .limb({x + side * 3, 35}, {x + side * 2, 25}, 1.2, mahogany);
        f.limb({x - side * 6, 35}, {x - side * 5, 25}, 1.2, far(mahogany)).block({x - side, 24}, {6, 2}, velvet, 5);
        f.block({x + side * 4, 12}, {2.5, 5}, velvet, 4);
    }
    f.limb({33, 20}, {33, 35}, 2, mahogany).block({33, 35}, {8, 1.5}, mahogany, 5);
    // The lower edge goes up and down between 25 and 28, for the folds of the cloth.
    f.form({{15, 17, cusp}, {51, 17, cusp}, {53, 28}, {47, 25}, {41, 28}, {33, 25}, {25, 28}, {19, 25}, {13, 28}},
           linen, {.puff = 0.4});
    for (double x : {23, 43}) f.block({x, 16}, {4.5, 1}, Bone, 5).ball({x, 14.5}, {3, 1.5}, old_brass, 0);
    f.limb({33, 15}, {33, 9}, 1, old_brass).dot({32, 4}, linen[1], 2, 5).dot({32, 2}, Gold[1], 2, 2).outline({});
});

SPRITE(sprLuggage, standing(52, 34, 2), [](Figure& f, int variant) {
    // x is the middle and y the bottom, so trunks can be stacked by the numbers. The straps keep
    // to 0.28 of the width either side of the middle, whatever the size.
    auto trunk = [&](double x, double y, double wide, double high, const Ramp& leather) {
        f.part([&] { f.block({x, y - high / 2}, {wide / 2, high / 2}, leather, 9); });
        for (double strap : {-0.28, 0.28})
            f.dot({x + strap * wide - 1, y - high + 1}, old_brass[3], 2, whole(high) - 2);
        f.dot({x - 2, y - high + 3}, old_brass[1], 4, 2);
    };
    // Two trunks side by side with a box on the larger one, or else two in a pile. The pile fits
    // because the lower trunk is 15 high on 33, and so the upper one stands on 18.
    if (variant) {
        trunk(18, 33, 30, 14, mahogany);
        trunk(41, 33, 16, 11, velvet);
        f.part([&] {
             f.block({16, 13}, {9, 6}, linen, 4);
         })
            .dot({7, 11}, velvet[2], 18, 2)
            .line({{12, 7}, {16, 2}, {20, 7}}, linen[2]);
    } else {
        trunk(27, 33, 42, 15, velvet);
        trunk(21, 18, 26, 11, mahogany);
        f.dot({36, 24}, linen[1], 8, 5).dot({37, 26}, Sea[3], 5).dot({12, 11}, linen[2], 6, 4);
    }
    f.outline({});
});

SPRITE(sprSaloonLight, {.width = 52, .height = 34, .origin = {26, 0}}, [](Figure& f, int) {
    // Everything hangs from the top middle and is tilted together, so the candles lean with the
    // arms.
    f.group({.at = {26, 0}, .tilt = 11}, [&] {
        f.limb({0, 0}, {0, 18}, 1, old_brass).ball({0, 17}, {4, 5}, old_brass);
        for (double side : {-1, 1})
            for (double reach : {20, 11}) {
                // Four arms, long and short to each side. The candle and the drops are placed by
                // the same reach, and follow if it changes.
                f.strand({{0, 20}, {side * reach * 0.6, 25}, {side * reach, 17}}, 1.2, old_brass, {.shadow = 0});
                f.ball({side * reach, 16}, {3, 1.5}, old_brass).dot({side * reach - 1, 10}, linen[1], 2, 5);
                for (double drop : {0.4, 0.75}) f.dot({side * reach * drop, 26}, Sea[1], 1, 2);
            }
        f.limb({0, 22}, {0, 27}, {2, 0.6}, Sea);
    });
    f.outline({});
});
MOVES(sprSaloonLight, {.swings = 2});

// The other one found the air, and has been about to drink his tea ever since.
SPRITE(sprDiversParlour, standing(104, 62, 1), [](Figure& f, int) {
    for (int day = 0; day < 19; day++)
        day % 5 == 4 ? f.stroke({{30.0 + day / 5 * 12, 12}, {40.0 + day / 5 * 12, 5}}, hide[1])
                     : f.dot({32.0 + day / 5 * 12 + day % 5 * 2, 5}, hide[1], 1, 8);
    f.limb({10, 61}, {10, 20}, 1.2, old_brass).block({10, 61}, {6, 1.5}, old_brass, 4);
    f.flat({{5, 9}, {15, 9}, {20, 22}, {0, 22}}, Gold[1]).flat({{7, 9}, {12, 9}, {14, 22}, {5, 22}}, Cream);
    // The chair goes first, then the far leg, the body and the near leg, so that he sits in it.
    // The armrest comes later, and covers his side.
    f.form({{27, 26}, {36, 20}, {49, 24}, {52, 44}, {54, 60, cusp}, {24, 60, cusp}, {23, 42}}, velvet, {.puff = 0.6});
    f.fold({{30, 30}, {33, 44}, {31, 56}});
    f.strand({{44, 50}, {62, 48}, {66, 58}}, {5, 4}, far(linen));
    f.form({{34, 34}, {50, 33}, {54, 44}, {52, 54, cusp}, {36, 54, cusp}}, linen);
    f.strand({{44, 51}, {64, 45}, {70, 57}}, {5.5, 4.5}, linen, {.root = {44, 51}});
    f.form({{64, 61, cusp}, {65, 55}, {72, 54}, {80, 58}, {80, 61, cusp}}, hide);
    f.part([&] { f.block({29, 48}, {5, 3.5}, velvet, 4).block({29, 55}, {3.5, 6}, velvet, 5); });
    f.part([&] { f.block({43, 34}, {10, 2.5}, old_brass).ball({44, 24}, 10, old_brass); });
    f.ball({48, 24}, 6.5, old_brass[1])
        .ball({48, 24}, 5, hide[4])
        .dot({48, 19}, old_brass[2], 1, 10)
        .dot({43, 24}, old_brass[2], 10);
    // The arm ends under the cup: the hand reaches up to 28, and the cup comes down to 28.5.
    f.strand({{39, 40}, {49, 46}, {58, 33}}, {4, 3.5}, linen, {.root = {39, 40}}).ball({59, 31}, 3, linen);
    f.block({59, 25}, {4, 3.5}, Bone, 4).ring({64, 25}, 2, Bone[2]);
    f.limb({91, 44}, {91, 60}, 1.5, mahogany)
        .block({91, 60}, {6, 1.5}, mahogany, 4)
        .block({91, 43}, {12, 1.5}, mahogany, 7);
    f.part([&] {
         f.ball({92, 36}, {7, 6}, velvet);
     })
        .ring({92, 30}, {4, 5}, hide[1], 0, 180)
        .limb({98, 36}, {102, 32}, {2, 1}, velvet);
    f.outline({});
});

// ---- What the whole sea hangs on

SPRITE(sprSeaPlug, standing(120, 208, 1), [](Picture& picture, int) {
    constexpr Ramp rubber{0x6c7498, 0x484c74, 0x303256, 0x20203c};
    Figure f(picture);
    // Fifteen beads, 12 apart, from 170 up to 2, so the chain runs to the top of the picture.
    for (int bead = 0; bead < 15; bead++) f.ball({62 + 5 * wave(bead, 17), 170.0 - 12 * bead}, 5.5, fang);
    f.part([&] { f.block({60, 202}, {56, 8}, old_brass, 4); });
    f.form({{18, 196}, {34, 184}, {60, 181}, {86, 184}, {102, 196}, {98, 202, cusp}, {22, 202, cusp}}, rubber);
    // The ring in the plug reaches up to 170, and meets the lowest bead.
    f.fold({{30, 192}, {60, 187}, {90, 192}}).ring({60, 178}, {6, 8}, fang[2]).ring({60, 178}, {5, 7}, fang[3]);
    // The post ends at 150, behind the board, which goes down to 152.
    f.limb({98, 206}, {98, 150}, 1.5, mahogany).flat({{77, 126}, {119, 126}, {119, 152}, {77, 152}}, mahogany[4]);
    f.flat({{78, 127}, {118, 127}, {118, 151}, {78, 151}}, linen[1]).outline({});
    // Centred on 98, the middle of the board, and again written after the outline.
    for (auto [line, y] : {std::pair{"PLEASE", 134}, {"DON'T", 144}})
        Canvas(picture).text(line, 98, y, {.font = &fontButtons, .colour = hide[4], .across = 0.5, .down = 0.5});
});
