/*
 * Paints the six worlds seen through the hoops, and the two pictures that wait behind the last
 * one. The worlds are sprites made by one recipe, glimpse(), varied only by a palette and a
 * landmark function; glimpses() lists them in the order in which the tunnel shows them.
 * supper_gate() and looming_host() compose a picture anew at each call: a still glow, rays turning
 * round `glare`, then sprites placed by `time` and `risen`. They keep nothing between calls, so
 * those two numbers decide what is seen.
 */
#include "worlds/trials/question/dimensions.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "runtime/canvas.h"

namespace {

// What grows or stands in a world, `high` pixels above its foot.
using Landmark = void (*)(Scenery& s, Point foot, double high, const Tones& t);

void pole(Scenery& s, Point foot, double high, double thick, Colour colour) {
    s.box(whole(foot.x - thick / 2), whole(foot.y - high), whole(thick), whole(high), colour);
}

// The big puff sits at 0.7 of the height with a radius of 0.3, so the tree ends at `high`. For 60
// the trunk reaches 36 and the puff spans 24 to 60, which hides the trunk's end.
void tree(Scenery& s, Point foot, double high, const Tones& t) {
    pole(s, foot, high * 0.6, high / 9, t.shade);
    const Point crown = foot - Point{0, high * 0.7};
    s.cumulus({{crown, high * 0.3},
               {crown + Point{-high / 4, high / 8}, high / 5},
               {crown + Point{high / 4, high / 7}, high / 5}},
              t);
}

void peak(Scenery& s, Point foot, double high, double half, const Tones& t) {
    const Point top = foot - Point{0, high};
    s.flat({top, foot + Point{half, 0}, foot - Point{half, 0}}, t.lit);
    // Goes over the lit face, so it must come second: with `half` at 30 the shadow's base runs
    // from 6 to 30 right of the foot.
    s.flat({top, foot + Point{half, 0}, foot + Point{half / 5, 0}}, t.shade);
}

void pyramid(Scenery& s, Point foot, double high, const Tones& t) { peak(s, foot, high * 0.65, high * 0.7, t); }

void ice_teeth(Scenery& s, Point foot, double high, const Tones& t) {
    for (double aside : {-0.25, 0.2, 0.0})
        peak(s, foot + Point{aside * high, 0}, high * (1 - 2 * std::abs(aside)), high / 6, t);
}

void drowned_house(Scenery& s, Point foot, double high, const Tones& t) {
    pole(s, foot, high * 0.7, high * 0.4, t.hill);
    peak(s, foot - Point{0, high * 0.7}, high * 0.3, high * 0.28, t);
    for (double up : {0.3, 0.55}) s.ball(foot - Point{0, high * up}, high / 16, high / 14, Ember[1]);
    for (double up : {1.1, 1.3, 1.6}) s.ball(foot - Point{5 * std::sin(up * 9), high * up}, 1.5, 1.5, t.lit);
}

void lollipop(Scenery& s, Point foot, double high, const Tones& t) {
    pole(s, foot, high * 0.6, 2, Cream);
    // From the largest disc to the smallest, or the big ones would cover the rings inside them.
    for (int ring = 4; ring > 0; ring--)
        s.ball(foot - Point{0, high * 0.75}, high * ring / 16, high * ring / 16, ring % 2 ? Pink[1] : t.shade);
}

void column(Scenery& s, Point foot, double high, const Tones& t) {
    pole(s, foot, high, high / 5, Bone[1]);
    pole(s, foot + Point{high / 14, 0}, high, high / 14, t.lit);
    pole(s, foot - Point{0, high}, 3, high / 3, Gold[2]);
    s.cumulus({{foot - Point{high / 5, 4}, high / 5}, {foot + Point{high / 6, -3}, high / 4}}, t);
}

void glimpse(Picture& picture, const WorldLook& look, Landmark landmark) {
    picture = draw_sky(look);
    Scenery s(picture);
    s.foot = picture.height;
    for (int near = 0; near < 3; near++) {
        const Tones t = tones(look, near);
        const Scenery::Hills hills{.top = 124.0 + 30 * near, .swing = 7, .waves = 2 + near % 2, .phase = 0.3 * near};
        // Eight, six and four landmarks from the farthest range to the nearest, with a base height
        // of 26, 46, then 66 pixels. Their feet stand as low as hills.top + hills.swing, and the
        // hills are painted after them, so the ground hides where they end.
        for (int i = 0, count = 8 - 2 * near; i < count; i++)
            landmark(s, {(i + 0.6 * brush::scatter(i, near)) * 352 / count, hills.top + hills.swing},
                     (26 + 20 * near) * (0.8 + 0.5 * brush::scatter(i, 5 + near)), t);
        s.hills(hills, t.hill, t.nearer);
    }
    s.hills({.top = 206, .swing = 3, .waves = 4}, look.lip[1], look.lip[3]);
}

constexpr Point glare{176, 150};

// Runs from the lip colour at `glare` out to sky[0]. The farthest corner of a 352 by 224 view is
// about 231 pixels away, so dividing by 240 keeps the scale below 1.
void glow(Picture& picture, const WorldLook& look) {
    const Colour shades[] = {look.lip[1], look.sky[3], look.sky[2], look.sky[1], look.sky[0]};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++)
            picture.at(x, y) = brush::shade(shades, distance(glare, {x + 0.0, y + 0.0}) / 240, x, y);
}

// Wedges of 8 degrees, one every 24. At 250 pixels they reach past the corners of the view, so
// their outer ends stay unseen.
void rays(Canvas& canvas, double turn, Colour colour) {
    for (double aim = turn; aim < turn + 360; aim += 24)
        canvas.triangle(glare, glare + polar(250, aim), glare + polar(250, aim + 8), colour, 0.2);
}

}

// GLIMPSE(dunes, ...) makes sprDimension_dunes from dunes_look. A new world is flown through only
// once it is listed in glimpses() too.
#define GLIMPSE(world, landmark) \
    SPRITE(sprDimension_##world, view_sized(), [](Picture& picture, int) { glimpse(picture, world##_look, landmark); })

GLIMPSE(picnic, tree);
GLIMPSE(dunes, pyramid);
GLIMPSE(frost, ice_teeth);
GLIMPSE(sunken, drowned_house);
GLIMPSE(sweets, lollipop);
GLIMPSE(clouds, column);

std::span<const Sprite* const> glimpses() {
    // Static, since the span that goes out only points at it.
    static const Sprite* const all[] = {&sprDimension_picnic, &sprDimension_dunes,  &sprDimension_frost,
                                        &sprDimension_sunken, &sprDimension_sweets, &sprDimension_clouds};
    return all;
}

// ---- After YES: a gate of two corn dogs, standing in cloud

SPRITE(sprSupperGlow, view_sized(), [](Picture& picture, int) { glow(picture, trials_yes_look); });

SPRITE(sprSupperPillar, {.width = 38, .height = 156, .origin = {19, 125}}, [](Figure& f, int) {
    f.group({.at = {19, 125}}, [&] {
        f.limb({0, 26}, {0, -50}, 3, {Cream, Bone[2], Wood[1], Wood[2]});
        f.part([&] { f.limb({0, -48}, {0, -106}, 17, {Gold[2], Gold[3], Wood[2], Wood[3]}); });
        f.strand({{-3, -114}, {8, -104}, {-8, -91}, {8, -78}, {-8, -65}, {7, -53}, {-2, -42}}, 2.6, Gold);
    });
});

// Twelve pixels wider than the view on either side, because supper_gate() lets it drift by 10 each
// way.
SPRITE(sprSupperCloud, {.width = 376, .height = 70, .origin = {12, 66}}, [](Picture& picture, int) {
    constexpr Colour cloud[] = {0xe4f6fc, Sea[1], Sea[2], Sea[3], Sea[4]};
    std::vector<brush::Puff> puffs;
    for (int row = 0; row < 2; row++)
        for (int i = 0; i < 19; i++) {
            // The second row stands half a step aside and fills the gaps of the first. The bank
            // hangs lowest at x = 188 and climbs about 21 pixels towards its ends.
            const double x = i * 21 + row * 10, y = 48 + row * 20 - std::abs(x - 188) / 9 + 8 * brush::scatter(i, row);
            puffs.push_back({{x, y}, 17 + 9 * brush::scatter(i, 4 + row)});
        }
    brush::heap(picture, puffs, {.shades = cloud, .rough = 0.14});
});

Picture supper_gate(int time, double risen) {
    Picture picture = sprSupperGlow.frame(0);
    Canvas canvas(picture);
    rays(canvas, time * 0.06, Sea[1]);
    // The two lean as mirror images: the turn goes from 14 degrees through upright, at a `risen`
    // of 0.35, to 26 the other way. `side` in the bob makes one sink while the other lifts.
    for (int side : {-1, 1})
        canvas.sprite(sprSupperPillar, 0, 176 + side * 62, 190 + 2 * side * wave(time, 170),
                      {.turn = side * (14 - 40 * risen)});
    canvas.sprite(sprSupperCloud, 0, 10 * wave(time, 600), 224);
    return picture;
}

// ---- After NO: he has taken it badly

SPRITE(sprHostGlow, view_sized(), [](Picture& picture, int) { glow(picture, trials_look); });

// He rolls out the red carpet. His mouth opens from frame to frame.
constexpr int widest = 5;

// The arm comes first, then fingers 3 down to 0, so that each lies over the one before, and each
// nail over its own finger.
static void clutch(Figure& f, double x, bool mirrored) {
    f.group({.at = {x, 152}, .mirrored = mirrored}, [&] {
        f.strand({{34, 90}, {22, 62}, {16, 24}}, {14, 12}, far(Gold));
        for (int finger = 3; finger >= 0; finger--) {
            const Point knuckle{-10.0 + 11 * finger, 4.0 - 5 * (finger % 3 > 0)},
                tip = knuckle + Point{-13 + 3.0 * finger, 40};
            f.strand({{6.0 + 5 * finger, 22}, knuckle, knuckle + Point{-9, 16}, tip}, {8, 5.5}, Gold,
                     {.root = {6.0 + 5 * finger, 24}, .joint = 10});
            f.form({tip + Point{-5, -3}, tip + Point{4, -3}, {tip + Point{-2, 13}, cusp}}, Bone,
                   {.puff = 0.5, .shadow = 0});
        }
    });
}

SPRITE(
    sprLoomingHost, {.width = 352, .height = 224, .origin = {176, 224}, .frames = widest + 1},
    [](Figure& f, int frame) {
        // `chin` sinks from 178 to 210 as the mouth opens. The lower lip, the top of the carpet
        // and the lower teeth are measured from it and so move together, while the upper teeth
        // keep their place.
        const double open = double(frame) / widest, chin = 178 + 32 * open;
        for (bool right : {false, true})
            f.group({.at = {176, 0}, .mirrored = right}, [&] {
                f.strand({{-66, 76}, {-100, 58}, {-112, 30}, {-98, 4}}, {21, 2}, Bone, {.root = {-66, 76}});
                for (Point ridge : {Point{-84, 58}, {-97, 46}, {-104, 32}})
                    f.fold({ridge + Point{-12, 8}, ridge, ridge + Point{11, -4}}, 3);
            });
        f.part([&] {
            f.ball({176, 148}, {110, 112}, Gold);
            f.fold({{168, 66}, {176, 78}, {172, 92}}, 4).fold({{186, 70}, {182, 80}, {186, 92}}, 4);
            for (double side : {-1, 1}) {
                const double x = 176 + side * 47;
                f.shade({{x - 38, 96}, {x, 78}, {x + 38, 96}, {x + 34, 124}, {x, 132}, {x - 34, 124}});
                f.eye({x, 108}, {28, 19},
                      {.skin = Gold,
                       .iris = Ember,
                       .look = {-side * 0.35, 0.45},
                       .pupil = 0.34,
                       .lid = 0.22,
                       .lower_lid = 0.12,
                       .slant = -side * 20});
            }
            f.patch({{84, 142, cusp},
                     {128, 150},
                     {176, 146},
                     {224, 150},
                     {268, 142, cusp},
                     {258, chin - 12},
                     {222, chin + 4},
                     {176, chin + 9},
                     {130, chin + 4},
                     {94, chin - 12}},
                    Blood[4]);
            f.patch({{112, 156}, {176, 154}, {240, 156}, {226, chin - 8}, {176, chin}, {126, chin - 8}}, Ink);
        });
        for (double side : {-1, 1})  // brows like a pair of curtains
            f.group({.at = {176, 0}, .mirrored = side > 0}, [&] {
                f.form({{-88, 84, cusp}, {-62, 68}, {-30, 82}, {-10, 104, cusp}, {-24, 101}, {-52, 87}, {-78, 92}},
                       far(far(Gold)));
            });
        // Painted over the lower lip, so the carpet rolls out of the mouth. It ends at 226, below
        // the sprite's 224 rows, and so shows no lower edge.
        f.form({{158, chin - 22 * open - 4},
                {194, chin - 22 * open - 4},
                {206, chin + 2},
                {222, 226, cusp},
                {130, 226, cusp},
                {146, chin + 2}},
               Blood, {.puff = 0.3});
        for (double side : {-1, 1})
            f.line({{176 + side * 15, chin - 22 * open}, {176 + side * 26, chin + 4}, {176 + side * 40, 224}}, Gold[1],
                   3);
        for (int tooth = 0; tooth < 11; tooth++) {
            const double x = 94 + 16.4 * tooth, sag = 4 * std::abs(wave(x - 84, 184)),
                         long_one = tooth % 4 == 1 ? 9 : 0;
            f.form({{x - 8, 144 + sag, cusp},
                    {x + 8, 144 + sag, cusp},
                    {x + 4, 154 + sag + long_one},
                    {x, 162 + sag + long_one, cusp},
                    {x - 4, 154 + sag + long_one}},
                   Bone, {.puff = 0.4, .shadow = 1});
            // Below, only teeth 1, 2, 8 and 9 remain, 49 or 66 pixels from the middle; the gap
            // between them leaves room for the carpet.
            if (std::abs(x - 176) < 34 || std::abs(x - 176) > 70) continue;
            const double gum = chin + 8 - std::abs(x - 176) / 9;
            f.form({{x - 8, gum, cusp}, {x + 8, gum, cusp}, {x + 1, gum - 17, cusp}}, Bone, {.puff = 0.4, .shadow = 0});
        }
        clutch(f, 54, false);
        clutch(f, 298, true);
    });

Picture looming_host(int time, double risen) {
    constexpr Colour fire[] = {Gold[1], Ember[1], Blood[2], Blood[3], Blood[4]};
    Picture picture = sprHostGlow.frame(0);
    Canvas canvas(picture);
    rays(canvas, time * -0.4, Blood[2]);
    // The host climbs from 76 pixels below the view to 4 below it while the mouth opens. The
    // trembling is 1.5 pixels at most, less than those 4, so his lower edge stays out of sight.
    canvas.sprite(sprLoomingHost, widest * risen, 176, 300 - 72 * risen + 1.5 * wave(time, 14) * risen);
    for (int x = 0; x < picture.width; x++) {
        const double flicker = std::pow(brush::lumps(x / 7.0, time / 11.0, 4), 2);
        // Low in the middle, tall at the sides: at least 4.2 pixels at x = 176 and 30.6 at x = 0.
        // The square keeps `flicker` from going negative, so `tongue` is never 0 in the division
        // below.
        const double tongue = (7 + std::abs(x - 176) / 4.0) * (0.6 + 1.1 * flicker);
        for (int y = whole(224 - tongue); y < 224; y++) picture.set(x, y, brush::shade(fire, (224 - y) / tongue, x, y));
    }
    return picture;
}
