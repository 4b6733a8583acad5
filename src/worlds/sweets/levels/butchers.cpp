// The butcher's, all in marzipan and pastel tiles. Brains do the tenderising. Where the goods are piled up to the
// ceiling there is no way through the shop, but a brain takes whoever has fooled it up to the roof; and on the pile he
// comes down again, cut by cut, in the very place where he could not pass.
#include "art/fonts.h"
#include "art/remains.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "physics/pieces.h"
#include "physics/platforms.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"

class objEnemyActivation_PP_3;

namespace {

constexpr Ramp marzipan{0xffd0d0, 0xf4a0b0, 0xd07898, 0x9c5480}, tin = sugared(Steel, 0.25), jam = sugared(Blood, 0.15);

constexpr Ramp wall_paint{0xfff0dc, 0xeccac8, 0xdcb2bc, 0x9c6ca0};

void weave_tiles(Grain& grain) { lay_bricks(grain, {8, 16, 16, 176, 10, 132, 30}); }
constexpr Stuff tile_stuff{.weave = weave_tiles,
                           .bright = 14,
                           .fade = 5,
                           .darkest = 30,
                           .rounding = 2,
                           .rough = 0,
                           .overhang = 1,
                           .built = true,
                           .soil = Ramp{0xe0fcf0, 0xa8e4d4, 0x78b8b8, 0x54849c}};

// Squares of 8 pixels alternate between 100 and 220, and each eighth row is 50 darker, as a seam.
// At (8, 0) that gives 220, at (8, 7) only 170. The pattern repeats every 16 pixels both ways.
void weave_chequers(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x)
            grain.light(x, y, ((x / 8 + y / 8) % 2 ? 220 : 100) - (y % 8 == 7 ? 50 : 0));
}
constexpr Stuff chequer_stuff{.weave = weave_chequers,
                              .bright = 10,
                              .fade = 8,
                              .darkest = 40,
                              .rounding = 1,
                              .rough = 0,
                              .overhang = 1,
                              .built = true,
                              .soil = Ramp{0xfff0d8, 0xe8bcb0, 0xc8709c, 0x884878}};

// The order matters: the tiles become digit 7 and the chequers digit 8 in the map below, and the
// '7' given to wall_behind() and conceal() means the same tiles.
const Land Butchers = sweets_land(roomLevel3_5_fixed, {&tile_stuff, &chequer_stuff});

// Drawn around its belly and then scaled. Unscaled it reaches 18.6 up to the ears, 12.6 down to
// the feet and 10 to each side, so at 1.35 it is some 42 pixels high. Ears, paws and feet come
// first, so that the body and head overlap them.
void draw_jelly_bear(Figure& f, Point belly, double size, const Ramp& jelly) {
    f.group({.at = belly, .scale = size}, [&] {
        for (double side : {-1, 1})
            f.ball({side * 5, -16}, 2.6, jelly).ball({side * 7, -3}, 3, jelly).ball({side * 5, 9}, 3.6, jelly);
        f.block({0, 1}, {7, 9}, jelly, 2.6).ball({0, -11}, {6.5, 5.5}, jelly);
    });
}

}

// Jelly bears go in, strawberry laces come out.
SPRITE(sprMincer, standing(190, 160, 1), [](Figure& f, int) {
    // Both bears are drawn before the hopper, whose rim at 28 then covers them from the waist
    // down. The second is turned by 160 degrees and goes in head first.
    draw_jelly_bear(f, {88, 24}, 1.1, flavours[2]);
    f.group({.at = {112, 22}, .tilt = 160}, [&] { draw_jelly_bear(f, {0, 0}, 1.1, flavours[0]); });
    f.form({{84, 96, cusp}, {114, 96, cusp}, {112, 132}, {136, 160, cusp}, {62, 160, cusp}, {86, 132}}, tin,
           {.puff = 0.7});
    f.limb({140, 84}, {164, 84}, 4, far(tin)).strand({{164, 84}, {170, 62}, {160, 44}, {166, 26}}, 3.5, tin);
    f.limb({168, 26}, {184, 26}, {4, 5}, sugared(Wood));
    f.form({{66, 28, cusp}, {132, 28, cusp}, {118, 48}, {114, 70, cusp}, {84, 70, cusp}, {80, 48}}, tin, {.puff = 0.7});
    f.limb({65, 28}, {133, 28}, 2.5, tin);
    f.form({{50, 64, cusp}, {132, 64}, {146, 84}, {132, 104}, {50, 104, cusp}}, tin, {.puff = 0.8});
    for (double x = 68; x < 130; x += 14) f.fold({{x + 6, 67}, {x + 5, 84}, {x - 2, 101}}, 3);
    // Higher holes throw further: the first lace leaves at 99 and lands at x 35, the last leaves
    // at 69 and lands at 8.6. All of them end at 146, below the rim of the bowl at 141, which is
    // drawn later and hides the ends.
    for (int lace = 0; lace < 7; lace++) {
        const double out = 10 + lace * 4.4, y = 99 - lace * 5;
        f.strand({{46, y}, {44 - out * 0.8, y + 8}, {42 - out, 122}, {45 - out + lace % 2 * 3, 146}}, 2,
                 lace % 2 ? jam : marzipan);
    }
    // The plate covers x 42 to 54, and so the cut beginnings of the laces at 46.
    f.block({48, 84}, {6, 25}, tin, 5);
    for (double y = 64; y < 106; y += 8) f.ball({49, y}, 1.6, far(tin));
    f.form({{1, 141, cusp}, {53, 141, cusp}, {44, 160, cusp}, {10, 160, cusp}}, flavours[1], {.puff = 0.6})
        .outline(Colour{});
});

// Over the door, in icing.
SPRITE(sprShopSign, {.width = 196, .height = 26, .origin = {98, 13}}, [](Picture& picture, int) {
    Figure f(picture);
    f.block({98, 13}, {97, 12}, jam, 12).block({98, 13}, {93, 9}, Ramp(jam[3]), 12);
    for (double x : {8, 188}) f.ball({x, 13}, 3, whipped_cream);
    // The outline is settled before the lettering goes on, so the letters are left as they are
    // written.
    f.outline({});
    // The shadow goes first and one pixel lower; the other way round it would lie over the cream
    // letters.
    for (int shadow : {1, 0})
        Canvas(picture).text("YOU ARE WHAT WE EAT", 98, 13 + shadow,
                             {.font = &font_dialogue, .colour = shadow ? jam[4] : Cream, .across = 0.5, .down = 0.5});
});

// Painted on the gable, some summers ago. No blade will do: the cuts below it give way to feet alone.
SPRITE(sprTroddenToOrder, {.width = 148, .height = 62, .origin = {74, 31}}, [](Picture& picture, int) {
    Figure f(picture);
    f.block({74, 31}, {73, 30}, wall_paint, 9).block({74, 31}, {69, 26}, Ramp(Cream), 9);
    f.group({.at = {26, 34}, .tilt = -8}, [&] { draw_jelly_bear(f, {0, 0}, 1.35, flavours[1]); });
    f.group({.at = {120, 36}, .tilt = 8}, [&] { draw_jelly_bear(f, {0, 0}, 1.35, flavours[2]); });
    // The group repeats the place and tilt of the first bear, so the cut runs square to its body.
    // Whoever moves that bear must move this too.
    f.group({.at = {26, 34}, .tilt = -8}, [&] { f.dot({-16, 3}, Cream, 32, 4); });  // one has been served
    f.flat({{67, 2}, {75, 2}, {75, 8}, {84, 10}, {84, 13}, {67, 13}}, sugared(Wood)[3])
        .dot({67, 13}, sugared(Wood)[4], 6, 3)
        .dot({75, 13}, sugared(Wood)[4], 9, 2);
    f.block({73, 19}, {17, 3.5}, marzipan, 3).dot({62, 19}, jam[2], 23, 2);
    f.outline(Colour{});
    for (auto [line, y] : {std::pair{"TRODDEN", 30}, {"TO ORDER", 43}})
        Canvas(picture).text(line, 73, y, {.font = &font_dialogue, .colour = jam[3], .across = 0.5, .down = 0.5});
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            Colour& paint = picture.at(x, y);
            // Flakes are kept out of x 38 to 108 and y 20 to 48, the box around both lines of
            // text. If the lettering moves, this box has to move with it.
            const bool written = std::abs(x - 73) < 36 && std::abs(y - 34) < 15;  // no letter has come off
            if (!written && swell(x, y, 16, 8, 4) + 0.5 * swell(x, y, 4, 4, 2) > 0.95) paint = {};
            // The wall shows through the paint, and more strongly in each eighth row, as if the
            // seams of the tiles came up. Pixels that have flaked off are skipped, or they would
            // be filled again with the colour of the wall.
            if (paint.opacity()) paint = mix(paint, (*tile_stuff.soil)[2], y % 8 == 7 ? 0.45 : 0.25);
        }
});

SPRITE(sprUpstairsWindow, {.width = 36, .height = 42, .origin = {18, 21}, .frames = 2}, [](Figure& f, int variant) {
    // Variant 1 has a bright pane and, further down, the darker curtains, so that they stand out
    // against the light; variant 0 has a dim pane and paler ones.
    f.block({18, 19}, {15, 18}, wall_paint, 9).dot({6, 4}, variant ? 0xffe8a8 : 0x8c6c98, 24, 29);
    for (double side : {-1, 1})
        f.flat({{18 + side * 12, 4}, {18 + side * 3, 4}, {18 + side * 9, 16}, {18 + side * 12, 30}},
               marzipan[2 + variant]);
    f.dot({17, 4}, wall_paint[1], 2, 29).dot({6, 17}, wall_paint[1], 24, 2).block({18, 37}, {17, 3}, marzipan, 6);
    for (double x : {6, 14, 22, 30}) f.ball({x, 33}, {3.5, 3}, flavours[2]).ball({x + 1, 31}, 1.6, jam);
    f.outline(Colour{});
});

// Where the best cuts are.
SPRITE(sprChartOfCuts, {.width = 44, .height = 56, .origin = {22, 0}}, [](Figure& f, int) {
    f.dot({2, 2}, 0xe8d0c0, 40, 52)
        .limb({1, 2}, {43, 2}, 1.4, sugared(Wood))
        .limb({1, 54}, {43, 54}, 1.4, sugared(Wood));
    draw_jelly_bear(f, {22, 33}, 1.35, jam);
    // Six dashes to a line, 4 pixels apart: three lines across the bear and one down its middle.
    for (double along = 0; along < 22; along += 4) {
        for (double y : {25, 34, 42}) f.dot({11 + along, y}, Cream, 2, 1);
        f.dot({22, 25 + along}, Cream, 1, 2);
    }
    f.outline(Colour{});
});

SPRITE(sprMarzipanMeat, {.width = 22, .height = 44, .origin = {11, 0}, .frames = 3}, [](Figure& f, int variant) {
    // All three kinds hang from this hook. It is centred on x 11, which is the origin, so changing
    // the variant does not shift the piece sideways.
    f.dot({10, 0}, tin[3], 1, 6).ring({11, 8}, 2.5, tin[2], 90, 380);
    if (variant == 0) {
        f.limb({11, 11}, {11, 18}, 1.8, whipped_cream)
            .form({{11, 16}, {16, 23}, {20, 34}, {11, 41}, {2, 34}, {6, 23}}, marzipan);
        f.ball({11, 37}, {7, 3.5}, Ramp(jam[2])).ball({11, 37}, {2, 1.4}, Ramp(Cream));
    } else if (variant == 1) {
        for (double y : {12, 23, 34}) f.limb({8, y + 1}, {7, y + 7}, 2.6, marzipan);
        for (double y : {12, 23}) f.limb({14, y + 1}, {15, y + 7}, 2.6, far(marzipan));
    } else {
        draw_twist(f, {{11, 15}, {11, 36}}, 4.5, jam);
    }
    f.outline(Colour{});
});
MOVES(sprMarzipanMeat, {.swings = 1.5});

SPRITE(sprChoppingBlock, standing(34, 38, 1), [](Figure& f, int) {
    constexpr Ramp wood = sugared(Wood);
    // The blade comes before the block, which then covers its lowest corner, so that it looks
    // stuck in the wood. The tops of the legs are hidden in the same way.
    f.flat({{9, 8}, {23, 3}, {27, 15}, {14, 22}}, tin[2])
        .stroke({{14, 20}, {26, 14}}, tin[1], 2)
        .dot({12, 10}, tin[4], 2, 2);
    f.limb({23, 4}, {31, 2}, 1.7, far(wood))
        .limb({7, 38}, {8, 28}, 2, far(wood))
        .limb({27, 38}, {26, 28}, 2, far(wood));
    f.block({17, 24}, {15, 6}, wood, 8).dot({12, 18}, jam[2], 12, 2).dot({20, 20}, jam[2], 2, 5).outline(Colour{});
});

SPRITE(sprButchersSign, {.width = 52, .height = 46, .origin = {52, 0}}, [](Figure& f, int) {
    // The beam ends at x 52, the origin, so the sign sticks out to the left of the wall it is hung
    // on. The shop's wall begins at column 20, where it is placed.
    f.limb({3, 4}, {52, 4}, 1.3, far(tin)).limb({38, 4}, {52, 16}, 1, far(tin)).ball({3, 4}, 2.5, flavours[2]);
    f.dot({13, 5}, tin[3], 1, 16).dot({31, 5}, tin[3], 1, 14);
    f.limb({15, 34}, {14, 42}, 2.6, far(marzipan))
        .limb({31, 34}, {32, 42}, 2.6, far(marzipan))
        .ring({41, 23}, 3, marzipan[3], 0, 270);
    f.ball({23, 28}, {16, 11}, marzipan)
        .block({6, 29}, {3.5, 4}, marzipan, 4)
        .flat({{10, 20}, {11, 13}, {17, 19}}, marzipan[3]);
    f.dot({22, 17}, flavours[0][2], 4, 22).outline(Colour{});  // a ribbon: it is meant as a present
});

// What the last brain hangs from.
SPRITE(sprHoist, {.width = 92, .height = 176, .origin = {24, 60}}, [](Figure& f, int) {
    // The foot of the post lies 116 pixels below the origin, or 7.25 tiles. Hung at row 5 it ends
    // a quarter of a tile under the floor at row 12, so no gap shows.
    draw_twist(f, {{84, 176}, {84, 6}}, 3.5, flavours[0]);
    draw_twist(f, {{84, 40}, {54, 8}}, 1.8, flavours[0]);
    draw_twist(f, {{88, 7}, {14, 7}}, 3, flavours[0]);
    for (double y = 18; y < 76; y += 4)
        f.dot({22, y}, Steel[4], 4, 3).dot({23, y}, Steel[2], 2, 2).dot({23, y + 3}, Steel[4], 2, 1);
    f.ball({24, 13}, 7, tin).ball({24, 13}, 2, far(far(tin))).outline(Colour{});
});

// Many a brain has come down here: a warning, and no narrower than the brain.
SPRITE(sprJamStain, {.width = 44, .height = 34, .origin = {22, 34}}, [](Figure& f, int) {
    // Some of the wall's colour is mixed in, so the jam looks dried rather than fresh.
    const Ramp stain(mix(jam[2], wall_paint[2], 0.35));
    f.block({22, 33}, {20, 5}, stain, 3);
    for (int i = 0; i < 8; i++) {
        // The drops fan out from 20 to 160 degrees. The remainder gives the distances 11, 16, 13,
        // 18, 15, 12, 17, 14, so neighbours are never equally far out; widening x by 1.25 makes
        // the fan flatter.
        const Point splash = polar(11 + i * 5 % 8, 20 + i * 20), drop{22 + 1.25 * splash.x, 33 + splash.y};
        f.block(drop, 1.5 + i % 3 * 0.7, stain, 2).dot(drop, stain[1], 1, 3 + i % 4);
    }
    f.outline(Colour{});
});

// In the niche of a brain that has no sky above it. Somebody has ridden it up there, ears first.
SPRITE(sprJamOverhead, {.width = 32, .height = 20, .origin = {16, 0}}, [](Figure& f, int) {
    const Ramp stain(jam[2]);
    f.dot({2, 0}, jam[2], 28, 4).block({16, 4}, {10, 4}, stain, 2);
    for (double ear : {-1, 1}) f.flat({{16 + ear * 2, 3}, {16 + ear * 14, 3}, {16 + ear * 12, 12}}, jam[2]);
    // Point serves here merely as a pair: the column of a drip and its length. The longest is 15,
    // and its bright tip still fits into the 20 rows.
    for (auto [x, length] : {Point{5, 11}, {10, 5}, {16, 15}, {22, 8}, {27, 13}})
        f.dot({x, 2}, jam[2], 2, length).dot({x, length + 1}, jam[1], 1, 2);
    f.outline(Colour{});
});

// One bay of a hall, from its floor up: plain or with a window, under a high roof or a low one.
SPRITE(sprTiledBay, {.width = 64, .height = 112, .origin = {0, 112}, .frames = 4}, [](Figure& f, int variant) {
    // Variants 0 and 1 are for high halls, 2 and 3 for low ones, and odd ones have a window. From
    // the floor at row 12, 112 pixels reach up to row 5 and 80 to row 7: in each hall one row into
    // its roof, so the upper edge meets no gap.
    const double top = variant < 2 ? 0 : 32;
    f.dot({0, top}, wall_paint[2], 64, 112).dot({0, top}, wall_paint[3], 64, 5).dot({0, 80}, 0xc088b4, 64, 32);
    for (double y = top + 7; y < 112; y += 8) f.dot({0, y}, y < 80 ? wall_paint[3] : Colour(0xa874a4), 64, 1);
    for (double x = 0; x < 64; x += 8) f.dot({x, top}, wall_paint[3], 1, 80).dot({x, 80}, 0xa874a4, 1, 32);
    f.dot({0, 76}, wall_paint[1], 64, 4).dot({0, 80}, wall_paint[4], 64, 1);
    if (variant % 2) {
        const Point middle{32, variant < 2 ? 42.0 : 57.0};
        // After the frame the empty colour cuts a real hole, and the bars are laid across it. The
        // backdrop is seen through it, which is why the tiles behind the halls are taken away.
        f.ball(middle, 18, sugared(Gold, 0.4)).block(middle, 15, Ramp(Colour{}), 2);
        f.dot(middle - Point{15, 1}, wall_paint[1], 30, 2).dot(middle - Point{1, 15}, wall_paint[1], 2, 30);
    }
    f.outline(Colour{});
});

// What the front of the shop is trimmed with: sausages in festoons.
SPRITE(sprFestoon, {.width = 64, .height = 34}, [](Figure& f, int) {
    f.dot({0, 0}, flavours[0][2], 64, 6).dot({0, 6}, flavours[0][3], 64, 1);
    for (double x = 2; x < 64; x += 8) f.dot({x, 2}, Cream, 3, 2);
    // Takes fractions of a link as well. Each sausage fills the stretch from 0.22 to 0.78 of its
    // link, which leaves the gaps where they are tied; the five links span x 2 to 62, nearly the
    // whole bay.
    auto along = [](double link) { return Point{2 + link * 12, 11 + 17 * wave(link, 10)}; };
    for (int link = 0; link < 5; link++) f.limb(along(link + 0.22), along(link + 0.78), 3, marzipan);
    f.outline(Colour{});
});

// ---- The cuts. They lie in piles as high as a room, and each gives way under whoever stands on it.

SPRITE(sprCutOfMarzipan, {.width = 34, .height = 18, .origin = {1, 1}, .frames = 3, .body = {1, 1, 33, 17}},
       [](Figure& f, int variant) {
           // Three cuts from two choices: variant 0 is red with a bone, 1 is pink, 2 is red
           // without a bone.
           const Ramp& meat = variant == 1 ? Pink : Blood;
           f.block({17, 9}, {16, 8}, Ramp{0xfff0e0, 0xffdcd0, 0xf0b4b4, 0xc08098}, 7);
           f.block({17, 9.5}, {13, 5}, Ramp{mix(meat[1], Cream, 0.4), mix(meat[2], Cream, 0.35), meat[3], meat[4]}, 4);
           if (variant == 0) f.ball({9, 9}, {3, 3}, whipped_cream).ball({9, 9}, {1, 1}, jam);
           f.line({{14, 8}, {19, 11}, {27, 8}}, Cream).dot({2, 1}, White, 30);
       });

SPRITE(sprCutPiece, fragment_shape, fragments([](Figure& f) { f.ball({0, 0}, {12, 8}, Blood); }, Pink));

// A crumbling platform two tiles wide and one high, going by the body of its picture. Its own part
// is the hit points, where the maximum and the present value are set together, and the pieces it
// leaves. Its destroyed() replaces the base's and does not call it.
class CutOfMarzipan : public CrumblingPlatform {
public:
    CutOfMarzipan() { max_hp = hp = 20; }
    void destroyed() override { scatter_pieces(*this, sprCutPiece); }
};
OBJECT(CutOfMarzipan, CrumblingPlatform).sprite(sprCutOfMarzipan);

// From the floor up to the ceiling.
static void pile_up(RoomPlan& room, int column) {
    // Four cuts fill rows 8 to 11, between the roof at row 7 and the floor at row 12, over the
    // given column and the next. Both piles stand under a gap two tiles wide in the roof, so from
    // above one lands on the top cut.
    for (int row = 8; row < 12; row++) room.place<CutOfMarzipan>(column * tile_size, row * tile_size);
    nothing_behind(room, {column, 6, column + 1, 11});
}

// Gives the halls their back wall. The top row gets real tiles and the rest is emptied, so that
// the pictures of the bays are seen there, and the backdrop through their windows. The halls are
// given by their inner tiles; a top below row 6 marks a low one, which gets neither windows nor
// festoons. Moving a wall in the map means changing these numbers too.
static void tile_the_halls(RoomPlan& room) {
    for (Tiles hall : {Tiles{20, 6, 47, 11}, {74, 8, 120, 11}, {130, 8, 173, 11}}) {
        const bool low = hall.top > 6;
        wall_behind(room, {hall.left, hall.top, hall.right, hall.top}, '7');
        nothing_behind(room, {hall.left, hall.top + 1, hall.right, hall.bottom});
        for (int bay = hall.left; bay < hall.right; bay += 4) {
            // Bays are four tiles wide. The hall from 74 to 120 has 47 columns: eleven bays reach
            // 117, and the last would start at 118, so it is drawn back to 117 and ends at 120.
            const int column = std::min(bay, hall.right - 3);  // the last one may overlap
            // One window in every three bays, beginning with the third: columns 28 and 40 in the
            // hall that starts at 20.
            const bool window = !low && (column - hall.left) % 12 == 8;
            landmark(room, sprTiledBay, column, 12, 2 * low + window);
            if (!low) on_the_wall(room, sprFestoon, column, 1.5);
        }
    }
}

// One counter runs through both loops, so the kinds keep taking turns: after the first five pieces
// the second loop begins with kind 2. In the low halls the hooks start at 7.7, a little inside the
// roof that ends at 8.
static void hang_the_meat(RoomPlan& room) {
    int variant = 0;
    for (double column : {23.5, 25.0, 37.0, 38.5, 44.5}) hang(room, sprMarzipanMeat, column, 6, variant++ % 3);
    for (double column :
         {79.5, 88.0, 93.0, 102.6, 114.3, 115.8, 118.5, 135.5, 137.0, 146.0, 147.5, 154.0, 160.6, 172.0})
        hang(room, sprMarzipanMeat, column, 7.7, variant++ % 3);
}

ROOM(roomLevel3_5_fixed, Butchers) {
    // This equals the number of o, u, U, f and m in the map below. The six brains K and the cloud
    // c are not in it, so adding or removing one of those five letters means changing it.
    about(plan).residents = 17;
    plan.entry([] { global.pinksprite = true; })
        .map(R"(
                    7777777777777777777777777777                          7777                                 7777777777         7777                                    7777
                    7777777777777777777777777777                          7777                                 7777777777         7777                                    7777
                    7777777777777777777777777777                          7777                                 7777777777         7777                                    7777
                    7777777777777777777777777777                          7777                                 7777777777         7777                                    7777
                    7777777777777777777777777777                          7                                    7777777777         7777                                    7777
                    7777777K 7777777777777777777                          7C S  *                     7  o  7  7777777777         7777 S                        7   m  7  7777
                    77                        77                          777777777777777777777777 K  7777777  7777777777         77777777777777777777777777 K  77777777  7777
                    77                        77                          77777777K 77777K 7777777    7777777  7777777777         777777777K 777777777777777    77777777  7777

                                                        c
                                       77        55           55                     77                                                        77                                     66
   P                            7   o  77  u     55  f  f     55  U   o  5           77               7  u         7  o  6 o   U 6             77    7  u 7      7         f f 7  m   66  o    D
####################8888888888888888888888888888##########################88888888888888888888888888888888888888888888888#########8888888888888888888888888888888888888888888888####################
####################8888888888888888888888888888##########################88888888888888888888888888888888888888888888888#########8888888888888888888888888888888888888888888888####################
)")
        .like(sweets_level)
        .place<objEnemyActivation_PP_3>(0, 0)
        .like(tile_the_halls)
        .like(hang_the_meat);
    keep_in_view(plan);
    // This has to come after tile_the_halls(), which has laid tiles along row 8; the piles and the
    // shafts clear part of that row again.
    for (int pile : {109, 168}) pile_up(plan, pile);
    for (int shaft : {98, 157})
        nothing_behind(plan, {shaft - 1, 6, shaft + 3, 8});  // where a brain goes up to the roof
    // Covers the C and the S in the small room on the roof with the look of the wall tiles. The *
    // at column 80 stays outside it.
    conceal(plan, {75, 4, 77, 5}, '7');
    put_board(plan, sprBoardStep, 95, 9);
    landmark(plan, sprMincer, 60, 12.1);
    hang(plan, sprButchersSign, 20, 4.5);
    on_the_wall(plan, sprShopSign, 38, 4.2);
    // The gable fills columns 111 to 120, so 116 is its middle. It stands directly behind the gap
    // over the first pile, where the words are needed.
    on_the_wall(plan, sprTroddenToOrder, 116, 4);
    on_the_wall(plan, sprUpstairsWindow, 23.7, 3.6);
    on_the_wall(plan, sprUpstairsWindow, 172, 3, 1);
    for (double column : {100.0, 158.0}) hang(plan, sprHoist, column, 5);
    for (Point at : {Point{34.5, 6.5}, {106, 8.2}, {164, 8.2}}) hang(plan, sprChartOfCuts, at.x, at.y);
    // Each column is that of a K plus one: a brain is two tiles wide and its letter marks the left
    // one, so this is its middle. If a brain moves in the map, its stain has to follow.
    for (double column : {28, 83, 90, 100, 140, 158}) hang(plan, sprJamStain, column, 12);
    // The same columns, but without 100 and 158: there the roof is open above the brain, and the
    // hoists stand in its place.
    for (Point niche : {Point{28, 5}, {83, 7}, {90, 7}, {140, 7}}) hang(plan, sprJamOverhead, niche.x, niche.y);
    // The third value is the variant. The sweets from decor.cpp have three, so there it may be 0
    // to 2.
    decorate(plan, {{sprSoftIce, 1.3, 1},
                    {sprLiquorice, 7.5},
                    {sprFlossTree, 11, 2},
                    {sprChoppingBlock, 16},
                    {sprChoppingBlock, 30.5, 0, 8},
                    {sprCandyCane, 48.5},
                    {sprSoftIce, 71.5, 2},
                    {sprSoftIce, 84, 1},
                    {sprGumdrops, 88},
                    {sprLollipop, 92, 1},
                    {sprBirthdayCandle, 95, 1},
                    {sprLollipop, 123, 2},
                    {sprFlossTree, 127.5, 1},
                    {sprCandyCane, 136, 1},
                    {sprGumdrops, 140, 2},
                    {sprSoftIce, 145, 2},
                    {sprLiquorice, 150, 2},
                    {sprChoppingBlock, 133.3, 0, 8},
                    {sprChoppingBlock, 152.2, 0, 8},
                    {sprLiquorice, 180, 1},
                    {sprBirthdayCandle, 189, 0},
                    {sprBirthdayCandle, 193, 1},
                    {sprSoftIce, 194.7}});
}
