/*
 * Paints the furniture of the tombs and hangs or places the two pieces that have a state, the lamp
 * and the niche. For these the frame is a setting and not an animation, so both stop the animation
 * when created. The sprites are built from shared helpers for sleepers, snowflakes and icicles,
 * which draw into whatever figure they are given; the backdrop of the tombs uses them too. Their
 * variety comes from fixed draws on position and size, so a picture comes out the same each time.
 */
#include "worlds/frost/tombs/furniture.h"

#include "art/ground_plan.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "runtime/canvas.h"

void draw_snowflake(Figure& f, Point middle, double size, Colour colour) {
    // Six arms, from 30 to 330 degrees in steps of 60.
    for (int arm = 30; arm < 360; arm += 60) {
        const Point fork = middle + polar(size * 0.6, arm);
        f.stroke({middle, middle + polar(size, arm)}, colour);
        // Small flakes get bare arms: at size 3.5, as on the headstones, a barb would be little
        // more than a pixel long.
        if (size > 5)
            f.stroke({fork + polar(size * 0.35, arm - 55), fork, fork + polar(size * 0.35, arm + 55)}, colour);
    }
}

void draw_icicles(Figure& f, Point from, int length, int longest, const Ramp& ramp) {
    // An icicle starts only where its three-pixel root still fits, so a length below 3 draws
    // nothing. The draws depend on along and length, so two rows of equal length and equal longest
    // look alike; callers vary the length a little to avoid that.
    for (int along = 0; along + 3 <= length; along += 3 + among(4, along, length, 1)) {
        const int reach = 2 + among(longest, along, length, 2);
        const Point root = from + Point(along, 0);
        // The root is three pixels wide for half the reach, and the middle column alone goes on to
        // the tip. With a reach of 5, the root takes 2 rows and the tip ends at 5.
        f.dot(root, ramp[3], 3, reach / 2).dot(root, ramp[1], 1, reach / 2).dot(root + Point{1, 0}, ramp[2], 1, reach);
    }
}

void draw_sleeper(Figure& f, int kind, double cold) {
    auto tone = [&](const Ramp& ramp) { return chilled(ramp, cold); };
    // The order gives the kind numbers, and kinds_of_sleepers must match the count. A kind beyond
    // them would get a bed with nobody in it.
    enum { fish, peas, carrot, lolly, drumstick };
    f.block({-12, -2}, {6, 2.5}, tone(Bone), 3);
    switch (kind) {
        case fish:
            f.flat({{8, -4}, {17, -13}, {15, -6}, {18, -2}}, tone(Steel)[2]).ball({-5, -7}, {11, 5}, tone(Steel));
            f.dot({-12, -8}, tone(Steel)[4], 3).dot({-8, -10}, tone(Steel)[3], 1, 5);
            break;
        case peas:
            for (double x : {-13, -7, -1}) f.ball({x, -8}, 3.5, tone(Leaf));
            f.limb({{-17, -6}, {-10, -3}, {12, -3}, {17, -8}}, {1.5, 2}, tone(far(Leaf)));
            break;
        case carrot:
            for (double y : {-14, -10, -6}) f.limb({-11, -8}, {-17, y}, 1.1, tone(Leaf));
            f.limb({-8, -7}, {17, -4}, {4.5, 1}, tone({0xffb070, Ember[1], Ember[2], Ember[3]}));
            break;
        case lolly:
            f.limb({8, -5}, {17, -5}, 1.5, tone(Wood)).block({-4, -7}, {12, 4.5}, tone(Pink), 3);
            f.dot({-12, -8}, tone(Pink)[3], 10);
            break;
        case drumstick:
            f.limb({0, -6}, {15, -6}, 1.6, tone(Bone)).ball({16, -8}, 2, tone(Bone)).ball({16, -4}, 2, tone(Bone));
            f.ball({-7, -8}, {8.5, 5.5}, tone(Wood));
    }
    // Odd kinds, the peas and the lolly, sleep under lilac, the others under faded red. The
    // blanket comes last because it has to cover the middle of the sleeper.
    const Ramp blanket = tone(kind % 2 ? Lilac : far(Blood));
    f.block({4, -4}, {7.5, 6}, blanket, 4).dot({-4, -10}, tone(Bone)[1], 2, 10);
    for (double x : {1, 6}) f.dot({x, -9}, blanket[1], 1, 9);
}

// ---- Lamps

SPRITE(sprTombLamp, {.width = 30, .height = 30, .origin = {15, 15}, .frames = 3}, [](Figure& f, int burning) {
    // In the order of TombLamp::Burning, since the frame is the index.
    constexpr Ramp glass[] = {
        far(grave_ice), {Cream, Gold[1], Gold[2], Gold[3]}, {Cream, Blood[1], Blood[2], Blood[3]}};
    const Ramp& light = glass[burning];
    // Five rays, at 200, 235, 270, 305 and 340 degrees. The test of burning sits in the loop's
    // condition, so a lamp that is out has none.
    for (int ray = 200; burning && ray <= 340; ray += 35)
        f.stroke({Point{14.5, 16} + polar(9, ray), Point{14.5, 16} + polar(11, ray)}, light[4]);
    f.limb({15, 11}, {15, 17}, {2.5, 5}, light).dot({14, 15}, burning ? White : light[4], 2, 3);
    f.ball({15, 12}, {9, 6}, grave_stone, 0).dot({13, 3}, grave_stone[2], 4, 4).dot({9, 7}, hoar[2], 7);
    f.dot({6, 12}, light[3], 18).dot({6, 13}, hoar[2], 1, 4).dot({23, 13}, hoar[2], 1, 2);
    f.outline(Colour{});
});

void TombLamp::created() {
    animation_speed = 0;
    // Climbs from the lamp's own tile until a wall is right above or the top row is reached. It
    // runs once, so the tiles must be in the plan by now, and later changes to them leave the flex
    // as it is.
    int row = whole(y) / tile_size;
    while (row > 0 && !is_wall(room.plan->tiles.at(whole(x) / tile_size, row - 1))) row--;
    // Four pixels up into the wall, so no gap shows: with a wall in row 2 the climb ends at row 3,
    // and the flex starts at 3 * tile_size - 4.
    roof = row * tile_size - 4;
}

void TombLamp::draw(Canvas& canvas) {
    if (!box().grown(8).meets(canvas.view())) return;
    // The flex is a light and a dark column side by side. It ends at y - 10, within the lamp's
    // cap, which spans y - 12 to y - 8 and is drawn over it.
    canvas.box({x - 1, roof, x, y - 10}, grave_stone[1]);
    canvas.box({x, roof, x + 1, y - 10}, grave_stone[4]);
    draw_self(canvas);
}
OBJECT(TombLamp, Instance).sprite(sprTombLamp).depth(behind_the_ground);

// ---- Niches

// The last one has been slept in.
SPRITE(sprTombNiche, standing(48, 32, kinds_of_sleepers + 1), [](Figure& f, int kind) {
    f.block({24, 22}, {23, 21}, grave_stone, 3)
        .block({24, 23}, {20, 19}, Colour(0x141a34), 3)
        .dot({0, 27}, Colour{}, 48, 5);
    f.dot({21, 0}, grave_stone[1], 6, 5).dot({26, 0}, grave_stone[3], 1, 5);
    // Kinds 0 to 4 show a sleeper; the extra last picture has only the pillow and the blanket
    // pushed aside.
    if (kind < kinds_of_sleepers)
        f.group({.at = {24, 24}}, [&] { draw_sleeper(f, kind, 0.3); });
    else
        f.block({12, 22}, {6, 2.5}, chilled(Bone), 3).block({35, 21}, {6, 3.5}, chilled(Lilac), 3);
    f.dot({0, 24}, grave_stone[2], 48, 3).dot({0, 24}, grave_stone[1], 48).dot({20, 25}, chilled(Gold)[2], 8, 2);
    // These hang in the five rows that were wiped under the shelf, so the wiping has to come
    // first.
    draw_icicles(f, {1, 27}, 46, 4, far(hoar));
    f.outline(Colour{});
});

void TombNiche::draw(Canvas& canvas) {
    // The frame has two values but the sprite six pictures, so the picture is worked out here. The
    // tile decides who sleeps in a taken bed: column 7, row 4 gives 11 % 5 = 1, the peas. It needs
    // no stored state, but relies on positions that aren't negative.
    const int kind =
        whole(frame) == taken ? whole(x / tile_size + y / tile_size) % kinds_of_sleepers : kinds_of_sleepers;
    canvas.sprite(sprTombNiche, kind, x, y);
}
OBJECT(TombNiche, Instance).sprite(sprTombNiche).depth(behind_the_ground + 5);

// ---- Decor

// A plain one, a twin, and one that somebody has had a bite of.
SPRITE(sprLollyHeadstone, standing(26, 34), [](Figure& f, int variant) {
    const Ramp flavour = chilled(variant == 0 ? Pink : variant == 1 ? Mint : Gold, 0.5);
    // half is both the radius of the rounded end and half the width. Starting at 2 + half puts the
    // top at height 2 for any size: 10 - 8 for the single lolly, 7 - 5 for the twins.
    auto lolly = [&](double x, double half) {
        f.dot({x - 1.5, 24}, chilled(Wood)[1], 3, 10).dot({x + 0.5, 24}, chilled(Wood)[3], 1, 10);
        f.limb({x, 2 + half}, {x, 20}, half, flavour).block({x, 21}, {half, 5}, flavour, 8);
    };
    f.group({.at = {variant == 0 ? -2.0 : 0, 1}, .tilt = variant == 0 ? 5.0 : 0}, [&] {
        if (variant == 1) {
            lolly(8, 5);
            lolly(18, 5);
        } else {
            lolly(13, 8);
        }
        draw_snowflake(f, {12.5, 11}, 3.5, flavour[4]);
        f.dot({9, 18}, flavour[4], 8).dot({10, 21}, flavour[4], 6);
    });
    // The bite is wiped out of the finished lolly, so it must come after the group, and before the
    // heap of snow at the foot.
    if (variant == 2) f.ball({17, 3}, 3.5, Colour{}).ball({21, 8}, 3.5, Colour{});
    f.ball({13, 34}, {11, 3}, far(hoar)).outline(Colour{});
});

// Coffins that keep their freshness: shut, stacked, ajar.
SPRITE(sprLeftoverTub, standing(42, 30), [](Figure& f, int variant) {
    auto tub = [&](Point foot, double half, const Ramp& lid, double ajar) {
        f.group({.at = foot}, [&] {
            f.flat({{-half, -12}, {half, -12}, {half - 3, 0}, {3 - half, 0}}, grave_ice[3]);
            f.ball({-3, -4}, {half - 7, 4}, grave_ice[4]).stroke({{2 - half, -10}, {4 - half, -2}}, grave_ice[1], 2);
            f.dot({1, -8}, chilled(Bone)[1], 9, 5).dot({2, -7}, grave_stone[3], 6).dot({2, -5}, grave_stone[3], 4);
            // The group's origin is the upper left corner of the tub, so a tilted lid turns about
            // that corner like a hinge.
            f.group({.at = {-half, -13}, .tilt = ajar}, [&] { f.block({half, 0}, {half + 2, 2}, chilled(lid, 0.5)); });
        });
    };
    tub({21, 30}, 18, variant == 1 ? Leaf : Ember, variant == 2 ? 18 : 0);
    // The lid below covers heights 15 to 19, so a foot at 16 stands on it.
    if (variant == 1) tub({19, 16}, 13, Gold, 0);
    f.outline(Colour{});
});

// An urn of one, two or three scoops.
SPRITE(sprConeUrn, standing(18, 46), [](Figure& f, int variant) {
    constexpr Ramp wafer = chilled(Wood, 0.4), scoops[] = {chilled(Bone, 0.45), chilled(Pink, 0.5), chilled(Mint, 0.5)};
    f.flat({{3, 22}, {15, 22}, {9, 40}}, wafer[2]).flat({{3, 22}, {8, 22}, {9, 40}}, wafer[1]);
    // The cone's left edge moves one pixel in for every three down, and y / 3 follows it, so each
    // line starts just inside the wafer.
    for (double y : {24, 28, 32}) f.stroke({{y / 3 - 3, y}, {10, y + 3}}, wafer[3]);
    // Scoops sit at heights 19, 12 and 5, each narrower than the one below. The third reaches the
    // top of the picture, so a fourth would need a taller one.
    for (int i = 0; i <= variant; i++)
        f.ball({9.0 + i % 2, 19.0 - 7 * i}, {6.5 - i * 0.7, 5}, scoops[(i + variant) % 3]);
    f.block({9, 39}, {5, 2}, grave_stone).block({9, 44}, {8, 3}, grave_stone, 9).outline(Colour{});
});

SPRITE(sprRimeCrystals, standing(30, 28), [](Figure& f, int variant) {
    // The outer crystals come first, so that the tallest, in the middle, overlaps them.
    for (int i : {-2, 2, -1, 1, 0}) {
        const double tall = 24 - 5 * std::abs(i) - among(8, i + 2, variant, 3);
        f.group({.at = {15.0 + 3 * i, 30}, .tilt = -17.0 * i + 5 * (variant - 1)}, [&] {
            f.flat({{-3, 0}, {-3, 4 - tall}, {0, -tall}, {3, 4 - tall}, {3, 0}}, grave_ice[3]);
            f.flat({{-3, 0}, {-3, 4 - tall}, {0, -tall}, {0, 0}}, grave_ice[i % 2 ? 2 : 1]);
        });
    }
    f.outline(Colour{});
});

// Best before: long ago.
SPRITE(sprDateTag, {.width = 14, .height = 38, .origin = {7, 0}, .frames = 3}, [](Figure& f, int variant) {
    constexpr Ramp card = chilled({Cream, Bone[2], Bone[3], Bone[4]}, 0.45);
    // The cards hang at 6, 13 or 20 and are 16 long, so the lowest ends at 36 in a picture of 38.
    // The string is drawn 4 pixels into the card.
    const double top = 6 + 7 * variant;
    f.flat({{7, top}, {12, top + 4}, {12, top + 16}, {2, top + 16}, {2, top + 4}}, card[1]);
    f.dot({11, top + 4}, card[3], 1, 12).dot({7, 0}, card[3], 1, whole(top) + 4);
    f.dot({4, top + 7}, card[4], 6).dot({4, top + 10}, card[4], 4).dot({4, top + 13}, chilled(Blood)[3], 5);
    f.outline(Colour{});
});
MOVES(sprDateTag, {.swings = 2});
