// The palace gate, laid like a table. Its halls are too low to jump in, but for a bay here and there, and in each a
// dragoon comes to the boil: he walks toward the first and away from the second. Over the pits, rams are the only
// floor.
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/dunes/decor.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"
#include "worlds/frost/palace.h"
#include "worlds/frost/ram_rails.h"

// Lays a palace out of tableware, from its wall tiles to its towers. Fork, knife and spoon are
// each drawn once as a function around the foot of the handle, and the front, the garden and the
// columns reuse them at their own scale and tilt. The aurora is computed as a layer of the sky,
// and the Palace land puts it behind a map whose walls are china. The room then lays the rails for
// its rams, sets the curse and its trigger, opens or closes the background box by box, and hangs
// the pictures in place.
class objBigBlock;
class objParallax_Ice_3;
class objParallax_Ice_Palace;
class objcurse_ice_boss_idle;
class objcurse_ice_boss_trigger;

namespace {
constexpr Ramp silver{0xb0d4d8, 0x80a8c0, 0x587ca0, 0x38547c}, china{0xa8c0d8, 0x88a0c8, 0x6880b0, 0x485c94};
constexpr Ramp cobalt{0x6c8cd0, 0x4864b0, 0x344890, 0x243064}, gilt = frosted(Gold, 0.45);

const WorldLook aurora_look = frost_under({0x0c1430, 0x102c4c, 0x1c5468, 0x58a8a4});  // it has a greater one

// Tiles of china, each with its flower, and a gilt rim.
void weave_china(Grain& grain) {
    // Tiles of 16 pixels, measured from their middle at 8. Where across or down is 8 runs the line
    // between two tiles. Every other tile, as on a chessboard, has a flower: a diamond with its
    // diagonals left out, which makes four petals. At (25, 8) across is 1 and down 0, so it is
    // petal; at (25, 9) both are 1 and the plain glaze shows between two petals.
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            const int across = std::abs(x % 16 - 8), down = std::abs(y % 16 - 8);
            const bool flower = (x / 16 + y / 16) % 2 && across + down < 5 && across != down;
            grain.light(x, y, across == 8 || down == 8 ? 110 : flower || across + down > 12 ? 56 : 176);
        }
}
const Stuff china_stuff =
    masonry(weave_china, {0xdce4f8, 0xb4c4e8, 0x849cd0, 0x4860b0}, Ramp{Cream, Gold[1], Gold[2], Gold[3]});

// Each stands on the end of its handle, and is about 160 high at scale 1.
void handle(Figure& f) {
    // The foot is at the origin and up is negative, so whoever draws a piece gives the place of
    // its foot and can scale or tilt it about that point. The heads are drawn before the handle,
    // which then covers the join.
    f.form({{-3, -104, cusp}, {3, -104, cusp}, {4, -60}, {9, -16}, {0, 1}, {-9, -16}, {-4, -60}}, silver,
           {.root = {0, -104}});
    f.fold({{0, -70}, {0, -40}, {0, -22}}).ball({0, -14}, 3, gilt).limb({-4, -96}, {4, -96}, 1.5, gilt);
}
void draw_fork(Figure& f) {
    // The tines start at -126, below the upper edge of the head at -130, so the head drawn next
    // hides their roots. They lean slightly together: the outer ones go from 10.5 to just under
    // 10.
    for (double x : {-10.5, -3.5, 3.5, 10.5}) f.limb({x, -126}, {x * 0.95, -160}, {2.6, 1}, silver);
    f.form({{-13, -130, cusp}, {13, -130, cusp}, {11, -116}, {3, -102, cusp}, {-3, -102, cusp}, {-11, -116}}, silver,
           {.puff = 0.6, .lined = false});
    handle(f);
}
void draw_knife(Figure& f) {
    f.form({{-5, -100, cusp}, {-5, -162, cusp}, {6, -152}, {12, -126}, {10, -102, cusp}}, silver, {.puff = 0.4});
    f.line({{2, -152}, {8, -128}, {7, -106}}, silver[1]);
    handle(f);
}
void draw_spoon(Figure& f) {
    f.part([&] {
        // The inner bowl gets the silver in reverse, dark where the outer one is light. That makes
        // it look hollow rather than like a second bulge.
        f.ball({0, -130}, {18, 28}, silver).ball({1, -130}, {14, 23}, {silver[3], silver[2], silver[2], silver[1]});
    });
    handle(f);
}
}

// ---- The night

SKY(AuroraSky, aurora_look);
SPRITE(sprGreatAurora, whole_layer, [](Picture& p, int) {
    constexpr Colour glow[] = {0xc8ffd8, 0x78e8a8, 0x40b894, 0x2c8484, 0x385888, 0x3c3470};
    // The farther curtain, 1, is painted first so that the nearer one lies over it. It hangs 26
    // pixels lower and is 14 shorter.
    for (int curtain : {1, 0})
        for (int x = 0; x < p.width; x++) {
            // Both waves of the hem fit into 352 pixels, the second one four times, so the hem
            // meets itself again after that width.
            const double hem = 70 + 26 * curtain + 16 * wave(x, 352, 130 * curtain) + 7 * wave(x, 88, 30 * curtain);
            const double tall = 44 - 14 * curtain + 9 * wave(x, 44) + among(9, x / 2, curtain, 3);
            for (int y = std::max(0, whole(hem - tall)); y < hem; y++) {
                // up is 0 at the hem and 1 at the top. The root makes the colours change quickly
                // near the hem and slowly above: a quarter of the way up, the near curtain is
                // already at tone 2.5. With 4.99 rather than 5 the floor at the top is still 4,
                // and one step of dithering reaches the sixth colour, the last there is.
                const double up = (hem - y) / tall, tone = curtain + std::sqrt(up) * (4.99 - curtain);
                // The first dither thins the curtain out. Its level stays above 1 for a little
                // over half the height and then falls to 0 at the top, so the light frays away
                // instead of ending in an edge.
                if (dithers(x, y, 2.2 - 2.2 * up))
                    p.set(x, y, glow[whole(std::floor(tone)) + dithers(x, y, tone - std::floor(tone))]);
            }
        }
});
BACKDROP_LAYER(GreatAurora, sprGreatAurora, 0.8, 0, 0.06);
SPECKS(DiamondDust, {.colour = 0xc8ffd8, .shape = Drifting::flake, .count = 24, .speed = {0.05, 0.12}, .blinks = true});

// ---- The palace

// A plate, with the fork on the left as it should be.
SPRITE(sprPalaceFront, standing(200, 168, 1), [](Figure& f, int) {
    f.group({.at = {100, 168}}, [&] {
        // The spoon comes before the plate and is mostly hidden by it. Raised by 22 at scale 0.9,
        // it reaches about 164 up, while the plate ends at 118, so its bowl rises over the rim
        // like a tower.
        f.group({.at = {0, -22}, .scale = 0.9}, [&] { draw_spoon(f); });
        f.part([&] {
            f.ball({0, -56}, 62, china[2]).ball({-1, -57}, 60, gilt[2]).ball({-1, -57}, 58, china[1]);
            // Twenty-four strokes, 15 degrees apart and alternately thick and thin, each ending 5
            // degrees further round than it began, so the border seems to turn.
            for (int petal = 0; petal < 24; petal++) {
                const Point middle{-1, -57};
                f.limb(middle + polar(47, petal * 15), middle + polar(53, petal * 15 + 5), {1, petal % 2 ? 1.4 : 2.6},
                       cobalt[2]);
            }
            f.ball({-1, -57}, 42, china[3]).ball({1, -55}, 40, china[2]).ring({0, -56}, 34, cobalt[1]);
        });
        for (int petal = 0; petal < 8; petal++)  // no gate in it: everybody would wait for that to open
            f.limb(polar(9, 45 * petal) + Point{0, -56}, polar(24, 45 * petal) + Point{0, -56}, {2, 4.5}, cobalt[2]);
        f.ball({0, -56}, 5, gilt[2]);
        f.group({.at = {-82, 0}}, [&] { draw_fork(f); });
        f.group({.at = {80, 0}}, [&] { draw_knife(f); });
    });
    f.outline(Colour{});
});

// The spares stand in the garden, as the frost found them.
SPRITE(sprGardenCutlery, standing(160, 140, 1), [](Figure& f, int) {
    // The feet are set at 146, 160 and 150, below the 140 pixels of the picture, so the pieces
    // look stuck in the ground. The snow goes over them last.
    f.group({.at = {46, 146}, .tilt = 11, .scale = 0.8}, [&] { draw_fork(f); });
    f.group({.at = {82, 160}, .tilt = -2, .scale = 0.95}, [&] { draw_spoon(f); });
    f.group({.at = {112, 150}, .tilt = -13, .scale = 0.75}, [&] { draw_knife(f); });
    for (double x : {44, 114, 80}) f.ball({x, 141}, {24, 10}, frosted(old_snow, 0.4));
    f.outline(Colour{});
});

// Fork, knife and spoon as the columns of a hall four tiles high, and as its pinnacles.
SPRITE(sprCutleryColumn, standing(20, 66), [](Figure& f, int variant) {
    // At 0.4 a piece 160 high becomes 64, which fits from the foot at 65 to the top of a picture
    // 66 high. Change the scale and the height together.
    f.group({.at = {10, 65}, .scale = 0.4}, [&] {
        (variant == 0 ? draw_fork : variant == 1 ? draw_knife : draw_spoon)(f);
    });
    f.block({10, 64}, {7, 2.5}, china, 6).outline(Colour{});
});

SPRITE(sprTeacupDome, standing(76, 50, 1), [](Figure& f, int) {
    // The handle is drawn before the cup, which covers the ends where it joins.
    f.strand({{58, 20}, {70, 22}, {70, 34}, {60, 39}}, 2.2, gilt).limb({36, 10}, {36, 2}, {5, 0.8}, gilt);
    f.part([&] {
        f.form({{24, 10, cusp}, {48, 10, cusp}, {59, 22}, {63, 46, cusp}, {9, 46, cusp}, {13, 22}}, china);
        f.patch({{0, 36, cusp}, {76, 36, cusp}, {76, 41, cusp}, {0, 41, cusp}}, cobalt);
        for (double x : {21, 36, 51})
            for (int petal = 0; petal < 5; petal++) f.ball(Point{x, 26} + polar(3, 90 + 72 * petal), 1.5, cobalt[2]);
    });
    f.part([&] { f.limb({4, 47.5}, {68, 47.5}, 2.5, china); }).outline(Colour{});
});

// The origin is at the top in the middle, so the place given for it is the hook and the candles
// hang down from there.
SPRITE(sprPalaceCandles, {.width = 30, .height = 28, .origin = {15, 0}, .frames = 2}, [](Figure& f, int pose) {
    f.dot({14, 0}, gilt[3], 2, 19).line({{3, 17}, {9, 21}, {14.5, 18}, {20, 21}, {26, 17}}, gilt[2], 2);
    for (Point cup : {Point{3, 15}, {9, 18}, {20, 18}, {26, 15}}) {
        f.dot(cup - Point{1, 5}, china[1], 2, 5).dot(cup - Point{2, 0}, gilt[1], 4, 2);
        // The column of the cup decides which flames start tall. In pose 0 the two on the left, at
        // 3 and 9, are 3 and the two on the right are 2; in pose 1 they change over, so they never
        // all rise together.
        f.ball(cup - Point{0, 7.5}, {1.3, 2.0 + (pose + whole(cup.x)) % 2}, Mint[1]);
        f.dot(cup, gilt[2], 1, 4).dot(cup + Point{-1, 4}, silver[1], 2, 4).dot(cup + Point{0, 7}, silver[1], 1, 2);
    }
    f.outline(Colour{});
});
MOVES(sprPalaceCandles, {.poses = 2, .pace = 10, .flickers = true});

// The good plates, and the one that was dropped.
SPRITE(sprGoodPlate, {.width = 40, .height = 40, .origin = {20, 20}, .frames = 3}, [](Figure& f, int plate) {
    f.ball({20, 20}, 18.5, gilt[2]).ball({20, 20}, 17.5, china[1]).ball({20, 20}, 11, china[3]);
    f.ball({20.5, 20.5}, 10, china[2]);
    for (int petal = 0; petal < 12; petal++)
        f.ball(Point{20, 20} + polar(14.3, 30 * petal), petal % 2 ? 0.9 : 1.7, cobalt[2]);
    // Plate 1 has a fish in the middle and the other two a flower. Plate 2 is painted like plate
    // 0, and the jagged piece is taken out of its right side afterwards.
    if (plate == 1) {
        f.ball({18, 20}, {5, 3}, cobalt[2]).flat({{22, 20}, {27, 16}, {27, 24}}, cobalt[2]).dot({15, 19}, china[1]);
    } else {
        for (int petal = 0; petal < 5; petal++) f.ball(Point{20, 20} + polar(4.5, 72 * petal + 18), 2.4, cobalt[1]);
        f.ball({20, 20}, 1.6, gilt[1]);
    }
    if (plate == 2) f.flat({{22, 17}, {40, 8}, {40, 26}, {31, 21}, {27, 23}}, Colour{});
    f.outline(cobalt[4]);
});

// The floor is the row on which they stand. Each call starts again with a fork, so the five at row
// 9 are fork, knife, spoon, fork, knife, and a column called for alone is a fork.
static void columns(RoomPlan& room, double floor, std::initializer_list<double> places) {
    int variant = 0;
    for (double column : places) hang(room, sprCutleryColumn, column, floor, variant++ % 3);
}

static const Land Palace =
    frost_land("the palace gate", aurora_look, {&china_stuff})
        .letter<objBigBlock>('R')
        .behind<AuroraSky, GreatAurora, objParallax_Ice_Palace, objParallax_Ice_3, DiamondDust>();

ROOM(roomFrostLevel_7, Palace) {
    about(plan).residents = 5;
    plan.map(R"(
                                                                                                           77                                           777777
                                                                                                           77                                           777777
                                                                                                           77                                           777777
                                  7777777777777777777777777                                                77      % R   %    7 f  7   %  R   %    D    777777
                                       777   77   77     77                                                777L7777       7777777777777        777777777777777
                                       777   77   77     77                                                77 L777                                      777777
                                       777   77   77                                                       77 L777                                      777777
                         % R  %                                %  R  %       % R   %    p   777            77 L                                         777777
                    7777       777777                 g    7777       7777777       77777777777            77 L      7    7    7777               g     777777
                   #7777            777777777777777777777777777           77         7777777777            77777777777777777777    7777777777777777777L7777777
   P     ~        ##77777           777777777777777777777777777           77         7777777777                        77                 77          L 777777
####################77777           7777777777777777777777777777          77         7777777777                                                       L     77
####################777777          77777777777777777777777777777         77         7777777777        w          77          7  f 7           7      L* *CS77
####################77777777777777777777777777777777777777777777777777777777         7777777777777777777777777777777777777777777777777777777777777777777777777
)")
        .like(frost_level);
    keep_in_view(plan);
    // The R is the letter the land gave to the rams, and the map uses it too; the three have to
    // agree.
    lay_rails(plan, 'R');
    // Somebody is at home: his curse has come out to see who it is, and goes to tell him.
    plan.place<objcurse_ice_boss_trigger>(96, 0).stretched(1, 12).place<objcurse_ice_boss_idle>(324, 94);
    // The box holds the C and the S at the far end of row 12. The 7 passed along is the letter of
    // the walls around it.
    conceal(plan, {152, 11, 155, 12}, '7');
    // Columns 24 to 35 and 63 to 73 are exactly the two gaps between the walls, with both ends
    // counted. If a pit is moved in the map, its box has to move too.
    nothing_behind(plan, {24, 9, 35, 12});
    nothing_behind(plan, {63, 9, 73, 12});
    wall_behind(plan, {39, 4, 58, 8}, '6');
    wall_behind(plan, {109, 5, 151, 8}, '6');
    wall_behind(plan, {107, 10, 151, 12}, '6');
    landmark(plan, sprGardenCutlery, 10, 11);
    landmark(plan, sprPalaceFront, 101, 13);
    // From top to bottom at 2, 5.2 and 8.4: the flower, the fish and the broken one.
    for (int plate : {0, 1, 2}) on_the_wall(plan, sprGoodPlate, 155, 2 + 3.2 * plate, plate);
    for (double column : {41, 54}) hang(plan, sprTeacupDome, column, 3);
    // It stands halfway between the two teacups at 41 and 54.
    columns(plan, 3, {47.5});
    columns(plan, 9, {49, 56, 124.5, 133, 143.5});
    columns(plan, 4, {124, 144.5});
    for (Point hook :
         {Point{43, 4}, {48.5, 4}, {54.5, 4}, {128.5, 5}, {145, 5}, {111.5, 10}, {123, 10}, {135, 10}, {147, 10}})
        hang(plan, sprPalaceCandles, hook.x, hook.y);
    decorate(plan, {{sprIceCrystals, 1.2, 1}, {sprYoungFir, 6}, {sprSnowLantern, 18.5}, {sprPennant, 60.5, 1}});
}
