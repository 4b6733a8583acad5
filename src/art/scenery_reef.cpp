// Zadave Vazu: a picnic that goes on too late. Hills like loaves, trees like broccoli, lamps on strings.
#include "art/palette.h"
#include "art/scenery.h"
#include "art/scenery_kit.h"

namespace {
const WorldLook& look = zadave_vazu;
constexpr Sprite::Shape layer{.width = 352, .height = 512};

// The tones of a layer: its own, one lit by the moon, one in shade, and a lamp seen from there.
struct Distance {
    Colour hill, nearer, lit, shade, lamp;
};
// Light takes the colour of what lies behind: sky for the far hills, the next hills back for the
// others.
const Distance far_away{look.hills[0], look.hills[1], mix(look.hills[0], look.sky[3], 0.35),
                        mix(look.hills[0], look.hills[1], 0.5), mix(look.hills[0], look.accent, 0.5)};
const Distance midway{look.hills[1], look.hills[2], mix(look.hills[1], look.hills[0], 0.45),
                      mix(look.hills[1], look.hills[2], 0.55), mix(look.hills[1], look.accent, 0.75)};
// With no nearer hills left, nearer and shade are darkened with ink, and the lamp is gold instead
// of the world's accent.
const Distance close_by{look.hills[2], mix(look.hills[2], Ink, 0.35), mix(look.hills[2], look.hills[1], 0.6),
                        mix(look.hills[2], Ink, 0.25), mix(look.hills[2], Gold[1], 0.85)};

// A stem that ends in a head of round tufts.
void broccoli(Scenery& s, int x, double size, const Distance& d) {
    // The foot goes two rows below the crest, so the stem is rooted in the hill; the hills must be
    // drawn before. At size 4 the head sits 6 rows above the foot.
    double foot = s.ridge(x) + 2, head = foot - size * 1.5;
    s.box(x - whole(size / 6), whole(head), std::max(1, whole(size / 3)), whole(foot - head), d.shade);
    const Point tufts[] = {{-0.62, 0.1}, {0.62, 0.15}, {0, 0.2}, {-0.3, -0.38}, {0.32, -0.34}};
    for (Point t : tufts) s.ball({x + t.x * size, head + t.y * size}, size * 0.48, size * 0.42, d.hill);
    for (Point t : tufts) s.ball({x + (t.x - 0.1) * size, head + (t.y - 0.14) * size}, size * 0.24, size * 0.17, d.lit);
}

void hedge(Scenery& s, int from, int to, const Distance& d) {
    // Every bush is at least 2 * (2.2 + 0.8) = 6 pixels wide and the step is 5, so the hedge has
    // no gaps. The sine varies the sizes, the same on every run.
    for (int x = from; x < to; x += 5) {
        double size = 3.2 + std::sin(x * 1.7);
        s.ball({x + 0.0, s.ridge(x) + 1.0}, size + 0.8, size, d.hill);
        s.ball({x - 1.0, s.ridge(x) - size / 2}, size / 2, size / 3, d.lit);
    }
}

// Lamps on a string that sags between two poles.
void lamp_string(Scenery& s, int from, int to, int height, const Distance& d) {
    int left = s.ridge(from) - height, right = s.ridge(to) - height;
    for (int x : {from, to}) s.box(x, s.ridge(x) - height, 1, height + 2, d.shade);
    for (int x = from; x <= to; ++x) {
        double share = static_cast<double>(x - from) / (to - from);
        // 4 * share * (1 - share) is 0 at the poles and 1 halfway, so at a height of 18 the string
        // sags 8.1 pixels.
        int y = whole(std::lerp(left, right, share) + 4 * share * (1 - share) * height * 0.45);
        s.box(x, y, 1, 1, d.shade);
        if ((x - from) % 7 == 4) s.box(x, y + 1, 1, 2, d.lamp);
    }
}

// The letters pick from the colours handed to stand, so each layer can tint the same figure its
// own way. Rows are padded with points to equal length, because stamp centres by the first.
constexpr const char* chair = "a...\na...\naaaa\na..a";
constexpr const char* fallen_chair = "..a...\naaa.a.\n..aaaa";
constexpr const char* table = ".c..b.\nbbbbbb\nb.bb.b\n.a..a.\n.a..a.";
constexpr const char* parasol = "...a...\n..bab..\n.babab.\nbababab\n...c...\n...c...\n...c...\n...c...";
constexpr const char* cottage = "....b...\n.aa.b...\naaaaaa..\naaaaaaaa\n.bbbbbb.\n.bbccbb.\n.bbccbb.";
constexpr const char* windmill = "a.....a\n.a...a.\n..a.a..\n...b...\n..aba..\n.abbba.\na.bbb.a\n..bcb..\n..bbb..\n.bbbbb.";
}  // namespace

SPRITE(background133_far, layer, [](Scenery& s, int) {
    const Distance& d = far_away;
    s.hills({.top = 126, .swing = 17, .waves = 2, .phase = 0.1, .form = Scenery::round}, d.hill, d.nearer);
    for (int x : {22, 27, 33, 150, 196, 202, 305}) broccoli(s, x, 3, d);
    s.stand(windmill, 262, {d.lit, d.shade, d.lamp});
});

SPRITE(background133_middle, layer, [](Scenery& s, int) {
    const Distance& d = midway;
    s.hills({.top = 146, .swing = 13, .waves = 3, .phase = 0.45, .form = Scenery::round}, d.hill, d.nearer);
    // Sizes run from 4 to 6 and come from x itself: 12 gives 4, 20 gives 6.
    for (int x : {12, 20, 31, 118, 126, 228, 240, 247, 330}) broccoli(s, x, 4 + x % 3, d);
    s.stand(cottage, 62, {d.shade, d.lit, d.lamp}).stand(cottage, 185, {d.shade, d.lit, d.lamp});
    lamp_string(s, 276, 312, 9, d);
});

SPRITE(background133, layer, [](Scenery& s, int) {
    const Distance& d = close_by;
    // The nearest line may melt fully, since no other crest has to stand out against it.
    s.hills({.top = 165, .swing = 8, .waves = 2, .phase = 0.2, .form = Scenery::round, .melt = 1}, d.hill, d.nearer);
    // The lit rim comes before the plants, which then cover it.
    for (int x = 0; x < layer.width; ++x) s.box(x, s.ridge(x), 1, 1, d.lit);
    hedge(s, 2, 30, d);
    hedge(s, 196, 226, d);
    for (int x : {14, 132, 147, 186, 290, 306}) broccoli(s, x, 7 + x % 4, d);
    lamp_string(s, 42, 74, 18, d);
    // Starts on the last pole of the string before; the same height makes the ends meet.
    lamp_string(s, 74, 106, 18, d);
    s.stand(table, 62, {d.shade, d.hill, d.lamp}).stand(chair, 53, {d.hill}).stand(fallen_chair, 84, {d.hill});
    s.stand(parasol, 238, {d.hill, d.shade, d.shade}).stand(chair, 246, {d.hill}).stand(table, 256, {d.shade, d.hill, d.lamp});
});

SPRITE(background281, layer, [](Scenery& s, int) {
    s.cloud({70, 26}, 62, 3.5, look.sky[1]).cloud({104, 31}, 40, 3, look.sky[1]);
    s.cloud({268, 44}, 50, 3, mix(look.sky[1], look.sky[2], 0.5)).cloud({236, 48}, 28, 2.5, mix(look.sky[1], look.sky[2], 0.5));
    // The first cloud reaches 26 pixels past the left edge and comes back on the right, from 326
    // on.
    s.cloud({20, 76}, 46, 3, mix(look.sky[2], look.sky[3], 0.4)).cloud({164, 88}, 36, 2.5, mix(look.sky[2], look.sky[3], 0.5));
});

// A sea of cloud, for roads high above it.
SPRITE(background282, layer, [](Scenery& s, int) {
    const Colour tones[] = {mix(look.hills[0], look.sky[3], 0.5), look.hills[0], mix(look.hills[0], look.hills[1], 0.6), look.hills[1]};
    for (int i = 0; i < 4; ++i)
        s.hills({.top = 10.0 + 16 * i, .swing = 6, .waves = 7 - i, .phase = 0.37 * i, .form = Scenery::round}, tones[i], tones[std::min(i + 1, 3)]);
});
