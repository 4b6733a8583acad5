// Parade day. One straight street to the door: over circling macaroons, then from float to float beside the great
// eyeballs. Wherever he lands somebody is on parade already, and from a stand gold balls are thrown at those who ride
// past: whom one hits walks along in costume. Who falls between two floats gets up again where he came from.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/room_names.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"
#include "worlds/sweets/macaroons.h"

// Draws a street parade and lays it out as a room. The sprites come first, then the balloons as
// objects that move by themselves, then a plan whose map shows where the floats and canopies are
// solid. A few spans repeat those places as numbers, and loops work out the poles, wheels and
// flags from them, leaving out whatever would cover the den. The balloons get their look and their
// place in the row when they are put down, and from then on follow the view. Map, spans and den
// have to be changed together.
class objEnemyActivation_PP;
class objEnemyActivation_PP_2;

namespace {
constexpr Ramp cream{0xfff4ec, 0xf4dcdc, 0xd8b4cc, 0xb08cb8}, violet{0xd0b4ec, 0xb090d8, 0x9070bc, 0x7458a0};
constexpr Ramp tin{0xf0ecf8, 0xc8c0e0, 0xa094c4, 0x7c70a8}, cherry{0xffb0b4, 0xec8094, 0xc85c84, 0x9c4878};
constexpr Ramp lemon{0xfff4b4, 0xf4d484, 0xdca870, 0xb48068}, duck_egg{0xc0f0dc, 0x90d4c4, 0x6cacb0, 0x588498};

// Sandwiches of fondant and liquorice, and here and there a coconut wheel.
void weave_allsorts(Grain& grain) {
    constexpr int coconut = 250, fondant = 134, sheen = 80, liquorice = 5;
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            // One sweet fills a cell of 16 by 16, and its kind is chosen per cell, so every pixel
            // of a cell agrees on it. Kinds 0 and 1 are round wheels, 2 and 3 lie in level layers,
            // and 4 has its layers upright. Odd kinds have coconut outside, even ones fondant.
            const int kind = among(5, x / 16, y / 16, 5), across = x % 16, down = y % 16;
            const double right = std::abs(across - 7.5), below = std::abs(down - 7.5), out = std::hypot(right, below);
            const int layer = (kind == 4 ? across : down) - 1, outer = kind % 2 ? coconut : fondant;
            // Counted inwards from the border, the layers are 3 outer, 3 sheen, 2 middle, 3 sheen
            // and 3 outer, which fills the 14 pixels between the edges. The middle takes whichever
            // of the two light values the outside has not: 250 + 134 - 134 gives 250.
            int light = layer % 11 < 3 ? outer : layer == 6 || layer == 7 ? coconut + fondant - outer : sheen;
            if (kind < 2) light = out > 7.3 ? liquorice : out > 3 ? outer : across + down < 14 ? sheen : liquorice;
            // The dark outline goes over every kind. The first test catches the outermost rows and
            // columns; the second rounds the corners by one more pixel, since at (1, 1) the
            // distances add up to 13 but at (1, 2) only to 12.
            grain.lump(x, y, 1, 1, std::max(right, below) > 7 || right + below > 12.5 ? liquorice : light);
        }
}
const Stuff allsorts_stuff{.weave = weave_allsorts,
                           .bright = 0,
                           .fade = 0,
                           .darkest = 0,
                           .rounding = 3,
                           .rough = 0,
                           .overhang = 1,
                           .built = true,
                           .tallest_hollow = 4,
                           .soil = Ramp{0xe8bc88, 0xc86c98, 0x50345c, 0x342444},
                           .lip = Ramp{0xfffce0, 0xffe890, 0xe8b860, 0xb87c50}};
}

// The two kinds drift to opposite sides as they fall, so the confetti does not move as one sheet.
SPECKS(GoldConfetti, {.colour = Gold[1], .shape = Drifting::feather, .count = 9, .speed = {-0.2, 0.3}, .opacity = 1});
SPECKS(MintConfetti, {.colour = Mint[2], .shape = Drifting::flake, .count = 13, .speed = {0.15, 0.4}, .wanders = 11});
static const Land Parade = sweets_land(roomLevel4_5_fixed, {&allsorts_stuff}).behind<GoldConfetti, MintConfetti>();

// It whips the hills. Somebody has to.
SPRITE(sprEggBeater, standing(132, 190, 4), [](Figure& f, int pose) {
    f.group({.at = {62, 160}, .tilt = -9}, [&] {
        for (double side : {-15, 15}) {
            for (int hoop : {0, 1}) {
                // Half the width of a wire hoop as it turns, seen from the side. Two hoops sit a
                // quarter turn apart, and one pose turns them by a sixteenth. After four poses the
                // first hoop stands where the second began, and the second, half a turn on, looks
                // as the first did, so the loop has no jump. Another number of poses would break
                // that.
                const double out = 15 * std::abs(wave(hoop * 4 + pose + 0.5, 16));
                for (double wire : {-out, out})
                    f.strand({{side / 2, -78},
                              {side * 0.8 + wire * 0.35, -62},
                              {side + wire, -40},
                              {side + wire * 0.8, -22},
                              {side, -12}},
                             1.4, tin, {.shadow = 0});
            }
        }
        f.part([&] { f.limb({0, -76}, {0, -132}, 3.5, tin).block({0, -76}, {14, 4}, tin); });
        f.strand({{0, -130}, {-14, -136}, {-15, -151}}, 2.5, tin).strand({{0, -130}, {14, -136}, {15, -151}}, 2.5, tin);
        f.part([&] { f.block({0, -151}, {19, 5}, cherry, 3); });
        f.part([&] {
            const Point hub{0, -103};
            // Teeth are 20 degrees apart and move 5 a pose; the holes below are 60 apart and move
            // 15. Both have gone exactly one place further after four poses, which closes the
            // loop, though the holes turn three times as fast.
            for (int tooth = 0; tooth < 18; tooth++) f.ball(hub + polar(23, tooth * 20 + pose * 5), 2.5, tin[4]);
            f.ball(hub, 22, cherry).ring(hub, 18, cherry[4]).ring(hub, 17, cherry[1], 200, 380);
            for (int hole = 0; hole < 6; hole++) f.ball(hub + polar(11.5, hole * 60 + pose * 15), 3.5, cherry[4]);
            f.ball(hub, 4.5, tin);
        });
    });
    f.form({{12, 150, cusp},
            {18, 136},
            {32, 134},
            {27, 122, cusp},
            {46, 132},
            {62, 139},
            {82, 134},
            {101, 119, cusp},
            {100, 133},
            {114, 138},
            {120, 150, cusp}},
           cream, {.puff = 0.6});
    f.fold({{26, 142}, {44, 141}, {60, 146}}).fold({{72, 144}, {88, 140}, {97, 130}});
    // The bowl comes after the cream, and the cream after the beater, so each hides the lower end
    // of what stands in it.
    f.part([&] {
        f.form({{6, 150, cusp}, {126, 150, cusp}, {116, 174}, {94, 192, cusp}, {38, 192, cusp}, {16, 174}}, duck_egg);
        f.patch({{0, 160, cusp}, {132, 160, cusp}, {132, 166, cusp}, {0, 166, cusp}}, cream);
    });
    f.part([&] { f.limb({5, 150}, {127, 150}, 3, duck_egg); });
    f.strand({{30, 147}, {30, 158}, {31, 168}}, {5, 2.5}, cream).strand({{41, 147}, {41, 156}}, {4, 2}, cream);
    for (int i = 0; i < 4; i++) {
        // Each splash is one pose ahead of the one before, so at any pose one is just leaving. Its
        // height above the start goes 0, 7, 10, 9, a throw that has begun to fall, while it moves
        // outwards and shrinks from 3 to 1.5.
        const double flown = (pose + i) % 4;
        f.ball({66 + (i % 2 ? 1 : -1) * (40 + flown * 6), 116 - flown * (9 - 2 * flown) - i * 3}, 3 - flown / 2, cream);
    }
    f.outline(Colour{});
});
MOVES(sprEggBeater, {.poses = 4, .pace = 6});

// Balloons of the guests of honour, who are everybody. The last has a slow puncture.
SPRITE(sprParadeBalloon, standing(92, 112), [](Figure& f, int variant) {
    const bool tired = variant == 2;
    for (double side : {-1, 1}) f.line({{46 + 24 * side, 50}, {46 + 22 * side, 84}, {46 + 12 * side, 112}}, cream[3]);
    // The tired one hangs 8 pixels lower and tips to -20 degrees; the others lean by 10 and -4.
    // Its crown is also 10 pixels lower, and a slack fold and a crossed plaster are added further
    // down.
    f.group({.at = {46, tired ? 46.0 : 38.0}, .tilt = tired ? -20 : 10.0 - 14 * variant}, [&] {
        f.strand({{8, 30}, {20, 40}, {17, 52}}, {6, 5}, far(violet))
            .form({{10, 50}, {22, 49}, {20, 58}, {6, 58}}, far(violet));
        f.form({{-17, 16}, {17, 16}, {14, 36}, {0, 40}, {-14, 36}}, violet);
        f.strand({{-7, 33}, {-18, 40}, {-20, 50}}, {6.5, 5}, violet, {.root = {-7, 33}});
        f.form({{-28, 47}, {-16, 48}, {-17, 56}, {-33, 55}}, violet);
        for (double side : {-1, 1}) f.form({{22 * side, 8}, {40 * side, 18, cusp}, {20 * side, 20}}, tin);
        const double top = tired ? -20 : -30;
        f.part([&] {
            f.form({{0, top}, {22, -21}, {30, 0}, {21, 20}, {0, 27}, {-21, 20}, {-30, 0}, {-22, -21}}, cream);
            f.fold({{4, top}, {17, -12}, {19, 6}, {8, 26}}, 1).fold({{8, top}, {25, -12}, {26, 8}}, 1);
            f.ball({-8, 0}, {13, 14}, variant == 1 ? cherry : duck_egg).ball({-10, 0}, {6, 7}, violet[4]);
            f.ball({-14, -6}, 3, cream[1]);
            if (tired) f.patch({{-34, -2, cusp}, {-8, 2}, {14, -4, cusp}, {0, -30}, {-30, -24}}, violet);
        });
        if (tired) f.limb({12, 2}, {22, 12}, 2.2, lemon).limb({22, 2}, {12, 12}, 2.2, lemon);
        for (int petal = 0; petal < 5; petal++) f.ball(Point{17, -24} + polar(6, petal * 72), 4.2, cherry);
        f.ball({17, -24}, 3.5, lemon);
    });
    f.outline(Colour{});
});
MOVES(sprParadeBalloon, {.leans = 3});

// They march along with him, and when he stops to look, so do they.
class MarchingBalloon : public Instance {
    static constexpr double pace = 1.7, bounce = 3, stride = 64;                  // pixels
    static constexpr double behind_him = 12 * tile_size, goal = 165 * tile_size;  // for the first of them

public:
    int variant = 0;
    double slot = 0;  // pixels from the first of them

    void step() override {
        // The goal is applied before the slot, so they come to rest with their spacing kept.
        // Clamping at 0 means they wait when the view goes back, and at pace that they fall behind
        // a quick runner and catch up later. The first starts at column 62, so it moves once the
        // middle of the view passes 74; with the slots added, the others set off at the same
        // moment.
        const double wanted = std::min(view.middle().x - behind_him, goal) + slot;
        x += std::clamp(wanted - x, 0.0, pace);
    }
    void draw(Canvas& canvas) override {
        // The hop depends on x and not on time, one every half stride of 32 pixels, so it stops
        // when the marching does. The object's own y stays as it was placed.
        draw_decor(canvas, *sprite, variant, {x, y - bounce * std::abs(wave(x, stride))}, variant);
    }
};
OBJECT(MarchingBalloon, Instance).sprite(sprParadeBalloon).depth(behind_the_back_walls);

SPRITE(sprBuntingPole, standing(9, 52, 1), [](Figure& f, int) {
    // The whole-number division by 4 makes the stripes: 8 and 10 are cherry, 12 and 14 cream.
    // Without whole the fraction would remain and there would be no bands.
    for (double y = 6; y < 52; y += 2) f.dot({3, y}, whole(y) / 4 % 2 ? cream[1] : cherry[3], 3, 2);
    f.ball({4.5, 4}, 3.5, lemon).outline(Colour{});
});
SPRITE(sprBunting, {.width = 80, .height = 22, .frames = 2}, [](Figure& f, int variant) {
    const Ramp cloths[] = {cherry, lemon, duck_egg, violet};
    for (int i = 0; i < 8; i++) {
        // The sag is half a wave over the 80 pixels, nothing at either end and 9 in the middle, so
        // neighbouring strips meet at the same height. The lowest tip comes to about 19 of the 22
        // pixels.
        const double x = 1 + i * 10, left = 9 * wave(x, 160), right = 9 * wave(x + 8, 160);
        f.flat({{x, left}, {x + 8, right}, {x + 4, (left + right) / 2 + 10}}, cloths[(i + variant) % 4][3]);
    }
    f.line({{0, 0}, {20, 6}, {40, 9}, {60, 6}, {79, 0}}, violet[4]).outline(Colour{});
});
MOVES(sprBunting, {.billows = 1.5});
static const Garland bunting{sprBuntingPole, sprBunting, {0, -45}};

// The floats roll on biscuits.
SPRITE(sprFloatWheel, {.width = 34, .height = 34, .origin = {17, 17}}, [](Figure& f, int) {
    f.ball({17, 17}, 16, lemon).ball({17, 17}, 12, cream).ball({17, 17}, 5, cherry);
    // Spokes run from just outside the hub to the inner edge of the rim.
    for (int spoke = 0; spoke < 8; spoke++)
        f.limb(Point{17, 17} + polar(6, spoke * 45), Point{17, 17} + polar(12, spoke * 45), 1, lemon);
    f.outline(Colour{});
});

// Gummy bears, who have been standing here since it was dark.
SPRITE(sprCrowd, standing(80, 34, 2), [](Figure& f, int pose) {
    // The odd ones stand 8 pixels higher and are painted first, so the even ones form a front row
    // before them.
    for (int i : {1, 3, 5, 0, 2, 4, 6}) {
        const Ramp gum = sugared(far(flavours[i * 3 % 5]), 0.3);
        // Halving i makes neighbours cheer in pairs, and adding the pose swaps which pairs do. A
        // cheer lifts the bear by one pixel and swings its hands from below the shoulders to above
        // them.
        const double cheer = (i / 2 + pose) % 2;
        f.group({.at = {9 + i * 10.3, 34 - i % 2 * 8 - cheer}}, [&] {
            f.part(
                [&] {
                    f.block({0, -3}, {5.5, 11}, gum, 3).ball({0, -17}, {5, 4.5}, gum);
                    for (double side : {-1, 1})
                        f.ball({4 * side, -21}, 2, gum).limb({4 * side, -11}, {7 * side, -9 - 7 * cheer}, 1.7, gum);
                },
                {.shadow = 1});
        });
    }
    f.outline(Colour{});
});
MOVES(sprCrowd, {.poses = 2, .pace = 22});

// What the band has put down: the big drum, a horn of brandy snap, a bunch of balloons.
SPRITE(sprBandThings, standing(30, 44), [](Figure& f, int variant) {
    if (variant == 0) {
        f.block({15, 35}, {12, 9}, cherry, 7);
        f.stroke({{4, 29}, {9, 41}, {15, 29}, {20, 41}, {26, 29}}, cream[1]);
        f.limb({3, 27}, {27, 27}, 1.6, lemon).limb({3, 42.5}, {27, 42.5}, 1.6, lemon);
        f.limb({12, 25}, {25, 16}, 0.7, cream).ball({25, 16}, 2.5, cream);
    } else if (variant == 1) {
        f.strand({{21, 28}, {22, 39}, {15, 42}, {9, 37}, {11, 24}}, {1.5, 3.5}, lemon);
        f.form({{8, 27, cusp}, {7, 20}, {1, 15, cusp}, {23, 15, cusp}, {16, 20}, {14, 27, cusp}}, lemon);
        f.ball({12, 15}, {11, 2.5}, lemon[4]).ball({12, 13}, {6, 4}, cream).ball({12, 8}, 2, cherry);
    } else {
        for (auto [at, colour] : {std::pair{Point{8, 15}, violet}, {{22, 13}, duck_egg}, {{14, 7}, cherry}})
            f.line({{at.x, at.y}, {15, 40}}, cream[3]).ball(at, {5.5, 6.5}, colour);
        f.block({15, 42}, {3, 2.5}, violet);
    }
    f.outline(Colour{});
});

namespace {
constexpr int street = 10, deck = 9, roof = 5;  // rows on which one stands
constexpr double axle = 12.4;                   // ... and on which the floats roll
constexpr double wheels_apart = 9;
constexpr int poles_apart = 8;
constexpr int balloons = 4, first_balloon = 62, balloons_apart = 8;

// Columns of the map with both ends included: 87 to 94 is a canopy of eight tiles. Hence the + 1
// wherever a right edge is needed.
struct Span {
    int left, right;
};
constexpr Span floats[] = {{64, 76}, {81, 96}, {113, 123}, {137, 147}, {160, 198}};
constexpr Tiles den{85, 11, 90, 12};  // under the second
constexpr Span canopies[] = {{87, 94}, {142, 147}, {167, 184}};
}

ROOM(roomLevel4_5_fixed, Parade) {
    about(plan).residents = 8;
    plan.map(R"(
                                                                                                                                                                       77
                                                                                                                                                                       77
                                                                                                                                                                       77
                                                                                                                                                                       77
                                                                                              g                                                                        77
                                                                                       77777777                                               777777                   777777777777777777

                                                                                   ==
                                                                7   o  7    7    7     o  7     7                  U                     7     o   7  c                  7  o   7   g  7        D
   P                                        77            U 7   7777777777777    7777777777777777                77777777777  c          77777777777       c    777777777777777777777777777777777777777
####################        ########        77##############7       777777777        777777777777                   77777777                77777777               777777777777777777777777777777777777
####################        ########        77##############7       777777777              777777                   77777777                77777777               777777777777777777777777777777777777
####################        ########        77##############7  p    777777777 *  *     *SC*777777             p^    77777777          ^     77777777          ^    777777777777777777777777777777777777
####################################        77##############7#######777777777########777777777777###################77777777################77777777###############777777777777777777777777777777777777
)")
        .like(sweets_level)
        .place<objEnemyActivation_PP>(0, 0)
        .place<objEnemyActivation_PP_2>(0, 0);  // they set out when he comes
    keep_in_view(plan);
    macaroon(plan, 24, deck);
    macaroon(plan, 40, deck);
    macaroon(plan, 101, deck);
    macaroon(plan, 108.5, deck, 180);
    macaroon(plan, 133, deck, 180);
    conceal(plan, den, '7');
    for (const Span& canopy : canopies) {
        nothing_behind(plan, {canopy.left, roof + 1, canopy.right, deck - 1});
        // Counts the gaps, not the poles, and is at least 1, so the division below is sound. The
        // canopy from 87 to 94 gets one gap and two poles, at 87.7 and 94.3; the one from 167 to
        // 184 gets three gaps and four poles.
        const int poles = 1 + (canopy.right - canopy.left) / poles_apart;
        for (int i = 0; i <= poles; i++)
            hang(plan, sprBuntingPole, std::lerp(canopy.left + 0.7, canopy.right + 0.3, double(i) / poles), deck);
    }
    landmark(plan, sprEggBeater, 53, 10.9);
    for (int i = 0; i < balloons; i++)
        plan.place<MarchingBalloon>((first_balloon + i * balloons_apart) * tile_size, 7 * tile_size,
                                    [i](MarchingBalloon& it) {
                                        it.variant = (i + 1) % sprParadeBalloon.frames;
                                        // Must match the spacing used for placing them above, or
                                        // they would shift against each other once they start.
                                        it.slot = i * balloons_apart * tile_size;
                                    });
    landmark(plan, sprCrowd, 9, street);
    for (double column : {71.0, 119.0, 143.0, 195.0}) landmark(plan, sprCrowd, column, deck);
    for (double column : {90.0, 144.5, 171.0, 176.0, 181.0}) landmark(plan, sprCrowd, column, roof);
    lamps(plan, bunting, 1.5, 4);
    // Two wheels are missing, and somebody has moved in behind them.
    for (const Span& it : floats) {
        // Again the number of gaps. The last float, 160 to 198, gives 38 / 9, so four gaps and
        // five wheels at 165, 173, 181, 189 and 197. A float has to be wide enough for at least
        // one gap, because the count is the divisor below.
        const int wheels = whole((it.right - it.left) / wheels_apart);
        for (int i = 0; i <= wheels; i++) {
            const double column = std::lerp(it.left + 5, it.right - 1, double(i) / wheels);
            // Keeps a wheel only if it clears the den by its own half width, taken as one column.
            // On the second float the wheel at 86 is dropped, while the one at 95 stays, as 94 is
            // past the den's edge at 91.
            if (column - 1 > den.right + 1 || column + 1 < den.left) on_the_wall(plan, sprFloatWheel, column, axle);
        }
        // Only whole strips are hung: one that would reach past the float's right edge is left
        // off, so a float may end with a bare stretch.
        for (double column = it.left + 0.8; column + bunting.span <= it.right + 1; column += bunting.span)
            if (column > den.right || column + bunting.span < den.left)  // what hides it would cut off the flags
                on_the_wall(plan, sprBunting, column, deck + 1, whole(column) % 2);
    }
    decorate(plan, {{sprBandThings, 13.5, 2}, {sprLiquorice, 17}, {sprBandThings, 31, 1}, {sprBandThings, 74, 2}});
}
