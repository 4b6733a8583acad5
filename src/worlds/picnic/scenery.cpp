// Zadave Vazu: a picnic that goes on too late. Hills like loaves, trees like broccoli, lamps on strings.
#include "art/figure.h"
#include "art/filters.h"
#include "art/scenery_kit.h"
#include "effects/backdrops.h"
#include "effects/moving_backdrops.h"
#include "runtime/room.h"
#include "state/room_names.h"

namespace {
const WorldLook& look = picnic_look;
// Three depths of the same look: index 0 is the farthest band of hills and 2 the nearest. Each set
// of tones goes with one layer, and the sea of cloud uses all three, from the back to the front.
const Tones far_away = tones(look, 0), midway = tones(look, 1), close_by = tones(look, 2);

// A stem that ends in a head of round tufts.
void broccoli(Scenery& s, int x, double size, const Tones& d) {
    // The foot goes two pixels below the ridge, so that no gap shows under the stem where the hill
    // slopes. A tree of size 10 has its head 15 pixels above its foot.
    double foot = s.ridge(x) + 2, head = foot - size * 1.5;
    // The stem is a third of the size wide. Without the lower limit of 1, a small tree would lose
    // its stem to rounding.
    s.box(x - whole(size / 6), whole(head), std::max(1, whole(size / 3)), whole(foot - head), d.shade);
    const Point tufts[] = {{-0.62, 0.1}, {0.62, 0.15}, {0, 0.2}, {-0.3, -0.38}, {0.32, -0.34}};
    // All the dark tufts come before the light ones. In one loop, each new tuft would paint over
    // the light on its neighbour.
    for (Point t : tufts) s.ball({x + t.x * size, head + t.y * size}, size * 0.48, size * 0.42, d.hill);
    for (Point t : tufts) s.ball({x + (t.x - 0.1) * size, head + (t.y - 0.14) * size}, size * 0.24, size * 0.17, d.lit);
}

// The size of each bush comes from the sine of its x, between 2.2 and 4.2, so the hedge looks
// uneven yet is the same at every drawing. The column given as the end is not planted.
void hedge(Scenery& s, int from, int to, const Tones& d) {
    for (int x = from; x < to; x += 5) {
        double size = 3.2 + std::sin(x * 1.7);
        s.ball({x + 0.0, s.ridge(x) + 1.0}, size + 0.8, size, d.hill);
        s.ball({x - 1.0, s.ridge(x) - size / 2}, size / 2, size / 3, d.lit);
    }
}

// Lamps on a string that sags between two poles.
void lamp_string(Scenery& s, int from, int to, int height, const Tones& d) {
    // Both ends are measured from the ridge under their own pole, so on a slope the string runs
    // aslant. The two poles must not share a column: the share below divides by the distance
    // between them.
    int left = s.ridge(from) - height, right = s.ridge(to) - height;
    for (int x : {from, to}) s.box(x, s.ridge(x) - height, 1, height + 2, d.shade);
    for (int x = from; x <= to; ++x) {
        double share = static_cast<double>(x - from) / (to - from);
        // The straight line between the pole tops, plus a curve that is 0 at either pole and 1
        // halfway. With a height of 18 the middle sags by 8.1 pixels, 45 percent of the pole.
        int y = whole(std::lerp(left, right, share) + 4 * share * (1 - share) * height * 0.45);
        s.box(x, y, 1, 1, d.shade);
        // A lamp every seven pixels, the first four from the left pole. From 42 to 74 that gives
        // 46, 53, 60, 67 and 74, the last one right at the pole.
        if ((x - from) % 7 == 4) s.box(x, y + 1, 1, 2, d.lamp);
    }
}

// Small pictures in letters, one row to a line: a, b and c take the first, second and third colour
// handed to stand, and a dot leaves the background. The chairs use only a, so they are given a
// single colour.
constexpr const char* chair = "a...\na...\naaaa\na..a";
constexpr const char* fallen_chair = "..a...\naaa.a.\n..aaaa";
constexpr const char* table = ".c..b.\nbbbbbb\nb.bb.b\n.a..a.\n.a..a.";
constexpr const char* parasol = "...a...\n..bab..\n.babab.\nbababab\n...c...\n...c...\n...c...\n...c...";
constexpr const char* cottage = "....b...\n.aa.b...\naaaaaa..\naaaaaaaa\n.bbbbbb.\n.bbccbb.\n.bbccbb.";
constexpr const char* windmill =
    "a.....a\n.a...a.\n..a.a..\n...b...\n..aba..\n.abbba.\na.bbb.a\n..bcb..\n..bbb..\n.bbbbb.";
}

// The mill has tones of its own, because the grey version must set it apart from the hills.
static void draw_far_hills(Scenery& s, const Tones& d, const Tones& mill) {
    s.hills({.top = 126, .swing = 17, .waves = 2, .phase = 0.1, .form = Scenery::round}, d.hill, d.nearer);
    for (int x : {22, 27, 33, 150, 196, 202, 305}) broccoli(s, x, 3, d);
    s.stand(windmill, 262, {mill.lit, mill.shade, mill.lamp});
}
SPRITE(background133_far, whole_layer, [](Scenery& s, int) { draw_far_hills(s, far_away, far_away); });
// As greys, those hills and the sky behind them would be one, and the mill would float.
SPRITE(background133_far_mono, whole_layer, [](Scenery& s, int) {
    // A copy, since look is shared by everything here. Its far hills go halfway to the sky colour,
    // the mill takes the darker midway tones, and the picture turns grey only once everything is
    // drawn.
    WorldLook pale = look;
    pale.hills[0] = mix(look.hills[0], look.sky[3], 0.5);
    draw_far_hills(s, tones(pale, 0), midway);
    s.picture = monochrome(s.picture);
});

SPRITE(background133_middle, whole_layer, [](Scenery& s, int) {
    const Tones& d = midway;
    // The hills come first: trees and lamp poles ask for the ridge to find their footing.
    s.hills({.top = 146, .swing = 13, .waves = 3, .phase = 0.45, .form = Scenery::round}, d.hill, d.nearer);
    // The size follows from the column: 12 gives 4, 31 gives 5 and 20 gives 6.
    for (int x : {12, 20, 31, 118, 126, 228, 240, 247, 330}) broccoli(s, x, 4 + x % 3, d);
    s.stand(cottage, 62, {d.shade, d.lit, d.lamp}).stand(cottage, 185, {d.shade, d.lit, d.lamp});
    lamp_string(s, 276, 312, 9, d);
});

SPRITE(background133, whole_layer, [](Scenery& s, int) {
    const Tones& d = close_by;
    s.hills({.top = 165, .swing = 8, .waves = 2, .phase = 0.2, .form = Scenery::round, .melt = 1}, d.hill, d.nearer);
    // A lit edge one pixel high along the whole ridge, laid before the hedges and trees so that
    // they stand in front of it.
    for (int x = 0; x < whole_layer.width; ++x) s.box(x, s.ridge(x), 1, 1, d.lit);
    hedge(s, 2, 30, d);
    hedge(s, 196, 226, d);
    for (int x : {14, 132, 147, 186, 290, 306}) broccoli(s, x, 7 + x % 4, d);
    lamp_string(s, 42, 74, 18, d);
    // Begins at 74, where the string before it ended, so the two share a pole.
    lamp_string(s, 74, 106, 18, d);
    s.stand(table, 62, {d.shade, d.hill, d.lamp}).stand(chair, 53, {d.hill}).stand(fallen_chair, 84, {d.hill});
    s.stand(parasol, 238, {d.hill, d.shade, d.shade})
        .stand(chair, 246, {d.hill})
        .stand(table, 256, {d.shade, d.hill, d.lamp});
});

SPRITE(background281, whole_layer, [](Scenery& s, int) {
    // Mixes a band of the sky with the one below it, so the lower clouds take on the colours lower
    // down. The band must have a successor: 2 is the highest used here, and it reaches sky[3].
    auto between = [](int band, double share) { return mix(look.sky[band], look.sky[band + 1], share); };
    s.cloud({70, 26}, 62, 3.5, look.sky[1]).cloud({104, 31}, 40, 3, look.sky[1]);
    s.cloud({268, 44}, 50, 3, between(1, 0.5)).cloud({236, 48}, 28, 2.5, between(1, 0.5));
    s.cloud({20, 76}, 46, 3, between(2, 0.4)).cloud({164, 88}, 36, 2.5, between(2, 0.5));
});

// A sea of cloud, for roads high above it. Its layers begin below the screen: what shows is the foot of the copy above.
SPRITE(background282, whole_layer, [](Scenery& s, int) {
    s.foot = s.picture.height;
    // From the farthest bank to the nearest, so that each one covers the foot of the one behind.
    s.bank(370, 13, far_away, 1);
    s.bank(392, 17, midway, 2);
    s.bank(420, 22, close_by, 3);
});

// Hills like loaves, cut across the top before they were baked.
static void loaf(Figure& f, int width, int height, int cuts, double lean) {
    const Ramp crust{mix(look.hills[0], look.sky[3], 0.25), look.hills[0], mix(look.hills[0], look.hills[1], 0.55),
                     look.hills[1]};
    // The lean shifts the middle, and the next line takes the same amount off the half width, so
    // the loaf stays inside its picture. Width 128 with a lean of -5 gives a middle of 59 and a
    // half width of 58, from 1 to 117.
    const double middle = width / 2.0 + lean;
    f.block({middle, height + 2.0}, {width / 2.0 - std::abs(lean) - 1, height + 1.0}, crust, 2.4);
    for (int i = 0; i < cuts; ++i) {
        // Spreads the cuts evenly around the middle: two cuts on a width of 128 lie 20 to either
        // side, a single one lies right on it.
        double x = middle + (i - (cuts - 1) / 2.0) * width / (cuts + 1.2);
        // Cuts farther from the middle start lower, by the square of the distance, to follow the
        // rounded crust.
        double top = height * (0.1 + 0.5 * std::pow((x - middle) / (width / 2.0), 2)) + 2, deep = height * 0.34;
        f.flat({{x + 4, top}, {x + 2, top + deep * 0.6}, {x - 5, top + deep}, {x - 4, top + deep * 0.4}}, crust[3]);
        // The same cut again, lighter and moved to the right, so that a dark edge remains on the
        // left.
        f.flat({{x + 5, top + 1}, {x + 3, top + deep * 0.6}, {x - 4, top + deep}, {x - 2, top + deep * 0.5}}, crust[2]);
    }
    f.outline(Colour{});
}

SPRITE(sprHill_pale, standing(128, 66),
       [](Figure& f, int frame) { loaf(f, 128, 66 - 6 * frame, 2 + frame, 5.0 * frame - 5); });
SPRITE(sprHillLong_pale, standing(224, 58),
       [](Figure& f, int frame) { loaf(f, 224, 58 - 7 * frame, 4 + frame, 9.0 - 9 * frame); });
SPRITE(sprSmallHill_pale, standing(72, 34),
       [](Figure& f, int frame) { loaf(f, 72, 34 - 3 * frame, 1 + frame, 2.0 * frame); });
SPRITE(sprSmallHill_pale2, standing(56, 38),
       [](Figure& f, int frame) { loaf(f, 56, 38 - 4 * frame, 1, 3.0 - 3 * frame); });
SPRITE(sprSmallHill_pale3, standing(96, 28), [](Figure& f, int frame) { loaf(f, 96, 28 - 3 * frame, 3, 3.0 * frame); });

// Loaves that rise and sink as if asleep.
static void sleeper(Figure& f, int width, int height, int cuts, int frame) {
    // The height passes through one full wave in 8 steps, matching the 8 frames of the sprites
    // below, so the breathing loops without a jump. Those pictures are 2 pixels taller than the
    // height given here.
    loaf(f, width, height - 2 + whole(2 * wave(frame, 8)), cuts, 0);
}
SPRITE(sprHill_paleanim, standing(128, 66, 8), [](Figure& f, int frame) { sleeper(f, 128, 64, 3, frame); });
SPRITE(sprSmallHill_paleanim, standing(72, 36, 8), [](Figure& f, int frame) { sleeper(f, 72, 34, 2, frame); });
SPRITE(sprSmallHill_pale2anim, standing(56, 40, 8), [](Figure& f, int frame) { sleeper(f, 56, 38, 1, frame); });
SPRITE(sprHills_bg, standing(176, 84, 8), [](Figure& f, int frame) { sleeper(f, 176, 82, 4, frame); });
SPRITE(sprHills_bg2, standing(128, 60, 8), [](Figure& f, int frame) { sleeper(f, 128, 58, 3, frame); });
SPRITE(sprHillsbg_3, standing(88, 44, 8), [](Figure& f, int frame) { sleeper(f, 88, 42, 2, frame); });

// The far layer is not in this list because it has its own grey version above, with paler hills.
MONOCHROME(background133_mono, background133);
MONOCHROME(sprHill_pale_mono, sprHill_pale);
MONOCHROME(sprHillLong_pale_mono, sprHillLong_pale);
MONOCHROME(sprSmallHill_pale_mono, sprSmallHill_pale);
MONOCHROME(sprSmallHill_pale2_mono, sprSmallHill_pale2);
MONOCHROME(sprSmallHill_pale3_mono, sprSmallHill_pale3);

// ---- How far away each stands

// In Zadave Vazu it gets later from room to room. Elsewhere its moon stands where everybody remembers it.
static double hour() {
    // The order of this table is the clock. With ten names each room is a ninth later than the one
    // before: the first gives 0, roomCheckPoint_1 gives 7/9, the last 1. Another name anywhere in
    // it changes the hour of the others.
    constexpr std::string_view evening[] = {
        roomLevel_1_fixed,  roomLevel2_1_fixed, roomLevel3_1_fixed, roomLevel4_1_fixed,  roomLevel5_1_fixed,
        roomLevel6_1_fixed, roomLevel7_1_fixed, roomCheckPoint_1,   roomLevel10_1_fixed, roomRichesReef_run};
    auto now = std::find(std::begin(evening), std::end(evening), room.name);
    return now == std::end(evening) ? 0.75 : double(now - evening) / double(std::size(evening) - 1);
}

SKY(objSky_RR, picnic_look_at(hour()));

BACKDROP_LAYER(objParallaxLayer_RRFar, background133_far, 0.5, 0);
BACKDROP_LAYER(objParallaxLayer_RRMiddle, background133_middle, 0.3, 0);
BACKDROP_LAYER(objParallaxLayer_RRMain, background133, 0.1, 0);
BACKDROP_LAYER(objParallaxLayer_RRRClouds, background281, 0.1, 5);
// The same picture as the next layer, but at 310 instead of 250. The two swaps further down trade
// one for the other.
BACKDROP_LAYER(objParallaxLayer_RRRClouds2, background282, 0.1, 310);
BACKDROP_LAYER(objParallaxLayer_RRRClouds3, background282, 0.1, 250);

BACKDROP_FIGURE(objHill_pale, sprHill_pale, 0.1);
BACKDROP_FIGURE(objHillLong_pale, sprHillLong_pale, 0.1);
BACKDROP_FIGURE(objSmallHill_pale, sprSmallHill_pale, 0.1);
BACKDROP_FIGURE(objSmallHill_pale2, sprSmallHill_pale2, 0.1);
BACKDROP_FIGURE(objSmallHill_pale3, sprSmallHill_pale3, 0.1);
BACKDROP_FIGURE(objHills_bg, sprHills_bg, 0.3, 0.1, 0.3);
BACKDROP_FIGURE(objHills_bg2, sprHills_bg2, 0.3, 0.2, 0.3);
BACKDROP_FIGURE(objHillsbg_3, sprHillsbg_3, 0.3, 0.3, 0.3);

// Where the road of the chase climbs or falls, the sea of cloud sinks or rises.
class objVuntari_run;
template <class Old, class New>
class CloudSwap : public Instance {
public:
    // Clears the old layer, puts the new one in, and removes itself last, so that it works only
    // once.
    void swap() {
        destroy_all<Old>();
        create<New>(-16, 16);
        destroy();
    }
};
// From the layer at 250 to the one at 310, so the clouds sink by 60. The second class goes the
// other way.
class objParallaxChangeRR : public CloudSwap<objParallaxLayer_RRRClouds3, objParallaxLayer_RRRClouds2> {};
class objParallaxChangeRR_2 : public CloudSwap<objParallaxLayer_RRRClouds2, objParallaxLayer_RRRClouds3> {};
OBJECT(objParallaxChangeRR, Instance).box(0, 0, 16, 16).touches<objVuntari_run>(&objParallaxChangeRR::swap);
OBJECT(objParallaxChangeRR_2, Instance).box(0, 0, 16, 16).touches<objVuntari_run>(&objParallaxChangeRR_2::swap);

class objParallaxLayer_run : public Instance {};  // the chase has nothing there to show
OBJECT(objParallaxLayer_run, Instance).no_sprite();

// ---- Hills that drift by

KIND(objHill_paleanim, DriftingBy, sprHill_paleanim, {});
KIND(objSmallHill_paleanim, DriftingBy, sprSmallHill_paleanim, { pace = 1.5; });  // farther away
KIND(objSmallHill_pale2anim, DriftingBy, sprSmallHill_pale2anim, { pace = 1; }).depth(15);

VARIANT(objHillAnim_spawn, DriftSource, { sends = &info<objHill_paleanim>, period = 100, on_layer = "Instances_2"; });
VARIANT(objHillAnim_spawn2, DriftSource, { sends = &info<objSmallHill_paleanim>, on_layer = "Instances_2"; });
// Names no layer, unlike the two above. The kind it sends sets a depth of 15 instead.
VARIANT(objHillAnim_spawn3, DriftSource, { sends = &info<objSmallHill_pale2anim>; });
