// The title's world: a meadow by the sea, all that he will walk through on the horizon.
#include "art/figure.h"
#include "art/pixels.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "menus/menu_pictures.h"
#include "runtime/canvas.h"

namespace {

// ---- Sky

constexpr int horizon = 136;

// Takes picnic_look as the base and replaces its four sky colours, from top to bottom, and its
// stars. The body is emptied, as the sun and the moon are sprites of their own.
WorldLook sky_of(Colour top, Colour upper, Colour lower, Colour bottom, int stars) {
    WorldLook look = picnic_look;
    const Colour bands[] = {top, upper, lower, bottom};
    std::copy(bands, bands + 4, look.sky);
    look.body = {};
    look.stars = stars;
    return look;
}

// night runs from 0 for day to 1 for dark and sets both colours and stars: 0.5 mixes the bands
// half and half and asks for 35 stars.
Picture painted_sky(double night) {
    const Colour day[] = {0x5cb4e4, 0x7cccf0, 0xb8e4f4, 0xfff0d8}, dark[] = {0x1a1a42, 0x2b2a5e, 0x54418a, 0xb0649c};
    Colour now[4];
    for (int i = 0; i < 4; i++) now[i] = mix(day[i], dark[i], night);
    // The sky goes 12 rows past the horizon, and the rest of the view has the colour of its lowest
    // band, so that the two join without a seam.
    Picture sky = draw_sky(sky_of(now[0], now[1], now[2], now[3], whole(night * 70)), 352, horizon + 12);
    Picture all(352, 224, now[3]);
    Canvas(all).picture(sky, 0, 0);
    return all;
}

// The number of the last frame, so each sprite that uses it has one more: 0 to 10 makes eleven,
// with full day and full dark both included.
constexpr int last_turn = 10;

}

SPRITE(background274, view_sized(), [](Picture& p, int) { p = painted_sky(0); });
SPRITE(background274_dark, view_sized(), [](Picture& p, int) { p = painted_sky(1); });
SPRITE(background274_middark, view_sized(last_turn + 1),
       [](Picture& p, int frame) { p = painted_sky(frame / double(last_turn)); });
SPRITE(background274_midday, view_sized(last_turn + 1),
       [](Picture& p, int frame) { p = painted_sky(1 - frame / double(last_turn)); });

// Both pass high enough to look over the logo's shoulders.
SPRITE(sprSunTitle, {.width = 56, .height = 56, .origin = {28, 9}}, [](Picture& p, int) {
    // The glow goes first so that the disc covers its middle. A radius of 27 around 28 just fits
    // the 56 pixels.
    Scenery(p).glow({28, 28}, 27, Gold[1]);
    Figure f(p);
    f.ball({28, 28}, 17, Ramp{Cream, Gold[1], mix(Gold[1], Gold[2], 0.5), Gold[2]});
    f.stroke({{19, 27}, {20, 28}, {23, 28}, {24, 27}}, Gold[3])
        .stroke({{32, 27}, {33, 28}, {36, 28}, {37, 27}}, Gold[3]);
    f.stroke({{25, 34}, {27, 35}, {30, 35}, {32, 34}}, Gold[3]).outline(Colour{});
});
SPRITE(sprMoonTitle, {.width = 56, .height = 56, .origin = {28, 9}}, [](Picture& p, int) {
    Scenery(p).glow({28, 28}, 27, Cream);
    Figure f(p);
    const Colour shade = mix(Cream, Lilac[1], 0.45);
    f.ball({28, 28}, 17, Ramp{Cream, Cream, mix(Cream, Lilac[1], 0.2), shade});
    f.ball({20, 20}, {3, 2.5}, shade).ball({37, 36}, {3, 2.5}, shade).ball({35, 18}, {1.6, 1.4}, shade);
    f.stroke({{20, 28}, {21, 29}, {24, 29}, {25, 28}}, Lilac[3])
        .stroke({{32, 28}, {33, 29}, {36, 29}, {37, 28}}, Lilac[3]);
    f.dot({28, 35}, Lilac[3], 2, 1).outline(Colour{});
});

SPRITE(sprvunt_headtitle, {.width = 40, .height = 44, .origin = {20, 22}, .frames = 2}, [](Figure& f, int frame) {
    constexpr Ramp pale{Mint[1], Mint[2], Mint[3], Mint[3]};
    f.limb({11, 16}, {6, 3}, {5, 1.5}, pale).limb({29, 16}, {34, 3}, {5, 1.5}, pale).ball({20, 26}, {17, 15}, pale);
    f.ball({14, 24}, {3, 4}, Ink)
        .ball({26, 24}, {3, 4}, Ink)
        .dot({14.0 + frame, 24}, White)
        .dot({26.0 + frame, 24}, White);
    f.stroke({{13, 34}, {17, 36}, {23, 36}, {27, 34}}, Ink);
});

// ---- Sea and shore

namespace {

// The colours for one time of day, so that day and night share every shape. Both sets below are
// filled by position, so a new or moved field must be changed in both. sky repeats the lowest band
// in painted_sky and has to change with it.
struct Light {
    Colour sky, sea[3], land, deep, meadow[3], lamp, ice, sweet;
};
constexpr Light by_day{
    0xfff0d8, {0x8cd4e0, 0x5cb4dc, 0x3c8cc8}, 0xa8c4dc, 0x86a6cc, {0x9cc89c, 0x6cb48c, 0x3f9478}, 0xfff3c8, 0xf4fbff,
    0xffc8dc};
constexpr Light by_night{
    0xb0649c, {0x8a5096, 0x543c80, 0x302c60}, 0x6e4a8e, 0x54407e, {0x4e4c8c, 0x3c4079, 0x2a3264}, 0xfff08a, 0x9c86c4,
    0xa4609c};

// Everything that he will walk through, from left to right, and so far away.
void worlds_on_the_horizon(Scenery& s, const Light& l) {
    const double sea = horizon;
    // Dunes, a pyramid with a towel on it
    s.foot = horizon;
    s.ball({16, sea + 4}, 26, 9, l.land).flat({{4, sea}, {18, sea - 17}, {32, sea}}, l.land);
    s.flat({{18, sea - 17}, {32, sea}, {22, sea}}, l.deep).stamp("aa\naa", 13, horizon - 8, {l.sweet});
    // Ice
    s.flat({{48, sea}, {57, sea - 20}, {63, sea - 8}, {69, sea - 14}, {78, sea}}, l.land);
    s.flat({{57, sea - 20}, {60, sea - 13}, {57, sea - 11}, {54, sea - 13}}, l.ice);
    s.flat({{69, sea - 14}, {71, sea - 9}, {67, sea - 9}}, l.ice);
    // What the sea left of a town
    s.stamp("...a...\n..aaa..\n.aaaaa.\naaaaaaa\n.aaabb.\n.aaabb.", 98, horizon, {l.land, l.lamp});
    s.stamp("bb\nbb\na.\na.\na.\na.\na.", 109, horizon, {l.deep, l.lamp});
    // Whipped peaks, and a lollipop
    s.cumulus({{{128, sea - 2}, 9}, {{140, sea - 5}, 11}, {{139, sea - 15}, 6}, {{152, sea - 1}, 8}},
              {l.land, l.deep, mix(l.land, l.sweet, 0.6), l.deep, l.lamp});
    s.ball({139, sea - 22}, 2, 2, l.sweet);
    // A palace in the clouds
    s.stamp("...ccccc...\n...........\n.....a.....\n....aaa....\n.a.aaaaa.a.\naaaaabaaaaa\naaaaabaaaaa\naaaaabaaaaa",
            190, horizon - 18, {l.land, l.deep, l.lamp});
    s.cloud({190, sea - 17}, 18, 4, l.ice);
    // And where the lights are never out
    s.stamp("...aa....\n...ab....\n...aa....\naaaaaaaaa\nabababaaa\naaaaaaaaa\nabababaaa\naaaaaaaaa", 224, horizon,
            {l.deep, l.lamp});
}

void sea_and_shore(Scenery& s, const Light& l) {
    // From far to near, since each layer covers the last: the sea cuts off whatever reaches below
    // the horizon, such as the lower half of the dunes, and the headlands lie on the sea.
    worlds_on_the_horizon(s, l);
    for (int y = horizon; y < s.picture.height; y++) {
        // Each 20 rows lead from one sea colour to the next. Row 166 gives place 1.5, so colours 1
        // and 2 are dithered with a strength of (0.5 - 0.3) * 1.4 = 0.28. From row 176 both
        // indices stay at 2, the end of the array.
        double place = (y - horizon) / 20.0;
        int upper = std::min(static_cast<int>(place), 2), lower = std::min(upper + 1, 2);
        for (int x = 0; x < s.picture.width; x++)
            s.picture.at(x, y) = l.sea[dithers(x, y, (place - upper - 0.3) * 1.4) ? lower : upper];
    }
    s.box(0, horizon, 352, 1, mix(l.sea[0], l.sky, 0.5));
    // Two headlands with what is left of the picnic
    auto headland = [&](double x, double y, double across, double down, int tone) {
        s.ball({x, y}, across, down, l.meadow[tone]);
        s.ball({x - across * 0.1, y - down * 0.12}, across * 0.8, down * 0.8, mix(l.meadow[tone], l.meadow[0], 0.35));
    };
    headland(-6, 178, 74, 27, 1);
    headland(64, 184, 52, 18, 2);
    headland(360, 182, 84, 26, 2);
    s.stamp("...a...\n..bab..\n.babab.\nbababab\n...c...\n...c...\n...c...\n...c...", 30, 158,
            {l.ice, l.sweet, l.meadow[2]});
    s.stamp("a...\na...\naaaa\na..a", 42, 160, {l.meadow[2]});
    s.stamp("a...\na...\naaaa\na..a", 20, 157, {l.meadow[2]});
    for (int x = 46; x <= 96; x++) {  // lamps between two poles
        double share = (x - 46) / 50.0;
        // A straight line from pole top to pole top, plus a sag that is 0 at both ends and 7 in
        // the middle: x 71 gives 149 + 7 = 156.
        int y = whole(std::lerp(146.0, 152.0, share) + 4 * share * (1 - share) * 7);
        s.box(x, y, 1, 1, l.meadow[2]);
        if (x % 8 == 4) s.box(x, y + 1, 2, 2, l.lamp);
    }
    s.box(46, 146, 1, 18, l.meadow[2]).box(96, 152, 1, 20, l.meadow[2]);
}

// From the edge that everybody walks on down to our own nose.
void meadow(Scenery& s, double dusk) {
    // The parade in strollers.cpp sets out at y 176 too, so the two belong together.
    constexpr int edge = 176;
    auto shade = [dusk](Colour c) { return mix(c, 0x2b2a5e, dusk); };
    const Colour grass[] = {shade(mix(Leaf[1], Leaf[2], 0.6)), shade(Leaf[2]), shade(mix(Leaf[2], Leaf[3], 0.6)),
                            shade(Leaf[3]), shade(mix(Leaf[3], Leaf[4], 0.6))};
    for (int x = 0; x < s.picture.width; x++) {
        s.box(x, edge, 1, 1, shade(Leaf[1]));
        // Arithmetic in place of chance, so the blades stand in the same columns by day and by
        // night. Odd columns get two pixels, even ones one, both ending just above the edge.
        if ((x * 7 + x / 5) % 11 < 3) s.box(x, edge - 1 - x % 2, 1, 1 + x % 2, shade(Leaf[1]));
        for (int y = edge + 1; y < s.picture.height; y++) {
            // Two slow sines shift the bands by up to 5 pixels. Near the edge that can make the
            // sum negative, and max keeps the index from falling below 0.
            double roll = 3 * std::sin(x * 0.031) + 2 * std::sin(x * 0.012 + 2),
                   place = std::max(0.0, (y - edge + roll) / 9);
            int upper = std::min(static_cast<int>(place), 4);
            s.box(x, y, 1, 1, grass[std::min(upper + dithers(x, y, (place - upper - 0.5) * 2), 4)]);
        }
    }
    // The remainders scatter the tufts the same way each time. A square leaves at most 25 when
    // divided by 30, so the blades are 2 to 4 pixels high.
    for (int i = 0; i < 150; i++) {  // tufts, the nearer the larger
        int row = i * i % 30, x = i * 83 % 352, y = edge + 6 + row, high = 2 + row / 9;
        Colour tone = grass[std::clamp(row / 9 + (i % 2 ? 2 : -1), 0, 4)];
        s.box(x, y - high, 1, high, tone)
            .box(x + 2, y - high + 1, 1, high - 1, tone)
            .box(x - 2, y - high + 2, 1, high - 2, tone);
        if (i % 9 == 0) s.box(x + 5, y - 2, 2, 2, shade(i % 2 ? Cream : Pink[1]));
    }
}

}

SPRITE(sprTitleShore, view_sized(2), [](Scenery& s, int frame) {
    // Frame 0 is day and 1 is night. The meadow comes second because it covers everything from row
    // 176 down.
    sea_and_shore(s, frame ? by_night : by_day);
    meadow(s, frame ? 0.55 : 0);
});

// ---- In front

// Blades as long as his feet, moved by a slow wind, and a few flowers that got away.
SPRITE(sprTitleGrass, {.width = 352, .height = 44, .origin = {0, 44}, .frames = 12}, [](Figure& f, int frame) {
    constexpr Colour tones[] = {mix(Leaf[4], Ink, 0.55), mix(Leaf[4], Ink, 0.3), Leaf[4], mix(Leaf[3], Leaf[4], 0.6)};
    // Twelve frames of pi / 6 make one full wave, so the last frame leads into the first. The x
    // term delays the gust further right, so it travels across.
    auto wind = [frame](double x) { return 1.6 * std::sin(frame * std::numbers::pi / 6 - x * 0.02); };
    // Back to front: coat 3 has the greatest base height, coat 0 is the shortest and darkest and
    // is drawn last.
    for (int coat = 3; coat >= 0; coat--)
        for (int i = 0; i < 64; i++) {
            double x = i * 5.6 + coat * 1.7 - 2 + 2 * std::sin(i * 3.1 + coat);
            // 0 at x 150 and 1 at x 350, which adds 16 pixels there; x 0 gets 0.56, so 9.
            double edge = std::pow(std::abs(x - 150) / 200, 2);  // the middle stays open
            double height = 6 + coat * 3 + 5 * std::abs(std::sin(i * 1.9 + coat * 2.2)) + 16 * edge;
            double lean = 3.5 * std::sin(i * 2.7 + coat) + wind(x) * height / 14;
            f.flat({{x - 1.8, 44},
                    {x + lean * 0.4 - 1, 44 - height * 0.6},
                    {x + lean, 44 - height},
                    {x + lean * 0.4 + 1.4, 44 - height * 0.55},
                    {x + 2, 44}},
                   tones[coat]);
        }
    // The ramp is held by reference, since the flower's middle is picked by comparing addresses
    // with Gold below; a copied ramp would never match.
    const struct {
        double x, height;
        const Ramp& petals;
    } flowers[] = {{12, 34, Pink}, {30, 25, Bone}, {222, 22, Gold}, {338, 35, Bone}, {346, 24, Pink}};
    for (auto& flower : flowers) {
        Point head{flower.x + 1.2 * wind(flower.x), 44 - flower.height};
        f.stroke({{flower.x, 44}, {flower.x, 44 - flower.height * 0.5}, head}, tones[2], 2);
        for (int petal = 0; petal < 5; petal++) f.ball(head + polar(3.4, petal * 72 + 18), {2.4, 2.2}, flower.petals);
        f.ball(head, 1.9, &flower.petals == &Gold ? Ember : Gold);
    }
    f.outline(Colour{});
});
