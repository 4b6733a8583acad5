/*
 * Paints the sky of the origin scene pixel by pixel, from fair morning through the tear and what
 * lies behind it to evening, with the clouds, face, beam and sunshine that go with it. fair_sky()
 * makes a whole sky for an hour, and torn() burns a hole in a copy of it, using distances from the
 * rift that are worked out once. The backgrounds build on finished frames of themselves and each
 * other, so the frames they start from must not ask for later ones. The rift is the common centre
 * of tear and whirl.
 */
#include "story/opening/sky_pictures.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/sky.h"
#include "runtime/canvas.h"

using namespace brush;

namespace {

constexpr int horizon = 124;

// ---- Fair weather

struct Hour {
    Colour air[8];  // from the top to the horizon
    Colour cloud[5];
    Point sun;
    double sun_size;
};
constexpr Hour morning{{0x4a92dc, 0x5aa6e6, 0x70baee, 0x8ccdf2, 0xaadef2, 0xcbebee, 0xeaf2e0, 0xfff2d0},
                       {0xfffdf2, 0xfff2e0, 0xf0dfe4, 0xc8cdea, 0xaac0e8},
                       {150, 26},
                       10},
    evening{{0x2b2a5e, 0x3f3574, 0x54418a, 0x774d93, 0x9b5a9c, 0xc47294, 0xe8948a, 0xfcc08c},
            {0xffd8a8, 0xf0a090, 0xc07498, 0x8c5896, 0x6c4a90},
            {214, 114},
            21};

// A tower of cloud on a flat foot.
void cumulus(Picture& sky, Point foot, double across, double high, int seed, const Hour& hour) {
    std::vector<Puff> puffs;
    constexpr int count = 26;
    for (int i = 0; i < count; i++) {
        // Puffs run from the top (i = 0, up = 1) to the foot (i = 25, up = 0). They may stray 0.2
        // of `across` at the top and 1.05 at the foot, which gives the tower its shape. Squaring
        // `up` below crowds them low: halfway, they are at a quarter of the height.
        const double up = 1 - i / (count - 1.0), aside = (scatter(i, seed) * 2 - 1) * (1.05 - up * 0.85);
        puffs.push_back(
            {{foot.x + aside * across, foot.y - up * up * high}, across * (0.17 + 0.13 * scatter(i, seed + 1))});
    }
    // The picture ends 2 rows below the foot, which cuts the round undersides off flat.
    Picture cloud(sky.width, whole(foot.y) + 2);
    heap(cloud, puffs, {.shades = hour.cloud, .grain = 5, .rough = 0.13});
    Canvas(sky).picture(cloud, 0, 0);
}

Picture fair_sky(const Hour& hour) {
    Picture sky(352, 224, hour.air[7]);
    for (int y = 0; y < horizon; y++)
        for (int x = 0; x < sky.width; x++) {
            // Negative inside the sun's disc. Outside, the glow falls from 0.85 at the rim to
            // about 0.31 at 17 pixels, and pushes the shade towards the colours of the horizon.
            const double from_sun = distance({x + 0.5, y + 0.5}, hour.sun) - hour.sun_size;
            const double wisps = std::max(0.0, lumps(x / 46.0, (y + x / 9.0) / 4.0, 3) - 0.68) * 0.6;
            sky.at(x, y) = from_sun < 0
                               ? Cream
                               : shade(hour.air, 0.92 * y / horizon + 0.85 * std::exp(-from_sun / 17) + wisps, x, y);
        }
    cumulus(sky, {322, horizon}, 56, 70, 4, hour);
    cumulus(sky, {112, horizon}, 44, 36, 9, hour);
    cumulus(sky, {232, 46}, 24, 9, 14, hour);
    cumulus(sky, {176, 78}, 15, 5, 21, hour);
    return with_margin(sky);
}

// ---- The tear

// How far a pixel lies from it, 0 to 1, along a ragged edge.
const std::vector<double>& way_from_the_rift() {
    static const std::vector<double> ways = [] {
        std::vector<double> all;
        // These bounds must match the margin that with_margin() adds, and the order its rows,
        // because torn() pairs distances and pixels by index alone.
        for (int y = -8; y < 232; y++)
            for (int x = -8; x < 360; x++) {
                const double ragged = 0.8 + 0.3 * lumps(x / 34.0, y / 12.0, 5) + 0.1 * lumps(x / 7.0, y / 3.0, 6);
                all.push_back(std::hypot(x - rift.x, (y - rift.y + 20) * 1.3) * ragged / 330);
            }
        return all;
    }();
    return ways;
}

// It burns away like paper.
Picture torn(Picture sky, double open) {
    const std::vector<double>& ways = way_from_the_rift();
    // At 0 the sky must stay whole, though pixels close to the rift would already count as
    // scorched.
    for (std::size_t i = 0; open > 0 && i < ways.size(); i++) {
        // With `open` at 0.5, a way of 0.49 is a hole, 0.505 the cream edge, 0.515 the ember, 0.54
        // scorched sky, and 0.56 is untouched.
        const double left = ways[i] - open;
        Colour& pixel = sky.pixels[i];
        if (left < 0.05)
            pixel = left < 0 ? Colour{} : left < 0.008 ? Cream : left < 0.02 ? Ember[1] : mix(pixel, Blood[4], 0.6);
    }
    return sky;
}

// ---- What is behind it

constexpr Colour abyss[] = {0x160a20, 0x280c28, 0x42102e, 0x621434, 0x8c1c3a, 0xb82c40, 0xe0524a, 0xf28a5e};
constexpr Colour storm[] = {0xb8344a, 0x6c1c3c, 0x3c142e, 0x261028, 0x1a0c22};

// ---- Her face in it, round (0, 0)

void lips(Figure& f, double open, int frame) {
    // `open` lowers just the bottom points; corners and upper lip stay. The outer form below uses
    // the same factors, 0.7, 1 and 0.6, so the lower lip keeps its thickness.
    const Figure::Curve mouth{
        {-40, -3, cusp},      {-20, 0}, {0, 1}, {22, -3}, {43, -13, cusp}, {26, 3 + open * 0.7}, {0, 4 + open},
        {-22, 2 + open * 0.6}};
    const Ramp lipstick{abyss[2], Ink, Ink, Ink};
    f.form({{-43, -4, cusp},
            {-22, -6},
            {-8, -10},
            {0, -7, cusp},
            {8, -11},
            {24, -10},
            {46, -16, cusp},
            {30, 8 + open * 0.7},
            {0, 13 + open},
            {-25, 8 + open * 0.6}},
           lipstick);
    f.part(
        [&] {
            f.form(mouth,
                   open > 0 ? Ramp{Blood[4], Blood[4], Blood[3], frame % 4 < 2 ? Ember[2] : Blood[2]} : Ramp{Blood[2]});
            for (int tooth = -5; open > 0 && tooth <= 5; tooth++) {
                const double x = tooth * 6.4, gum = -0.006 * (x + 8) * (x + 8), fang = std::abs(tooth) == 3 ? 11 : 6;
                const double jaw = 5 + open - 0.0135 * (x + 3) * (x + 3);
                f.patch({{x - 3, gum - 3, cusp},
                         {x + 3, gum - 3, cusp},
                         {x + 2.5, gum + 2, cusp},
                         {x, gum + fang, cusp},
                         {x - 2.5, gum + 2, cusp}},
                        Cream);
                f.patch({{x, jaw + 2, cusp}, {x + 6, jaw + 2, cusp}, {x + 3, jaw - 6, cusp}}, Bone[2]);
            }
        },
        {.shadow = 0});
    f.line({{-14, 8 + open}, {-4, 10 + open}, {6, 9.5 + open}}, Pink[3]);
}

void eyes(Figure& f, int frame) {
    for (double side : {-1, 1})
        f.group({.at = {side * 31, -38}, .mirrored = side < 0}, [&] {
            f.form({{-19, 5, cusp}, {-8, -8}, {9, -12}, {25, -9, cusp}, {8, 2}}, Gold, {.puff = 0.6});
            f.part([&] {
                f.form({{-19, 5, cusp}, {-5, -1}, {10, -4}, {23, -7, cusp}, {14, 5}, {0, 9}}, Cream);
                // The left eye is mirrored, so its pupil needs the other sign: -5 on the right,
                // and 7 on the left, which mirroring turns into -7. Both end up left of the
                // middle.
                const double x = -6 * side + 1;  // both look at him
                f.patch({{x, -6}, {x + 7, 2}, {x, 9}, {x - 7, 2}}, frame % 4 < 2 ? Blood[2] : Ember[2]);
                f.patch({{x, -5, cusp}, {x + 2, 2}, {x, 8, cusp}, {x - 2, 2}}, Ink);
            });
            f.line({{-21, 6}, {-5, -1}, {10, -4}, {29, -11}}, Ink, 3)
                .line({{-20, -5}, {-4, -16}, {12, -21}, {27, -18}}, Ink, 4);
        });
}

// Shared by both mouths, so that teeth and eyes fall in place over the lips when both stand at the
// rift.
constexpr Sprite::Shape face_shape{.width = 132, .height = 104, .origin = {66, 66}, .frames = 8};

}

SPRITE(sprvunt_background, whole_view(18), [](Picture& sky, int frame) {
    // Later frames tear frame 0 afresh, not the frame before. The power makes a slow start: 0.007
    // at frame 1, about 0.35 at frame 9, and 1.1 at frame 17.
    sky = frame == 0 ? fair_sky(morning) : torn(sprvunt_background.frame(0), std::pow(frame / 17.0, 1.8) * 1.1);
});
SPRITE(sprvunt_background2, whole_view(14), [](Picture& sky, int frame) {
    // The last frame comes first here because the others are made from it; without the return it
    // would ask for itself. They run the tear backwards: `open` is 1 at frame 0 and 0.08 at frame
    // 12.
    if (frame == 13) {
        sky = fair_sky(evening);
        return;
    }
    sky = sprvunt_background3.frame(0);
    Canvas(sky).picture(torn(sprvunt_background2.frame(13), 1 - frame / 13.0), 0, 0);
});

// A whirl round the rift, and a glare along the sea.
SPRITE(sprvunt_background3, whole_view(), [](Picture& picture, int) {
    Picture sky(352, 224, abyss[7]);
    for (int y = 0; y < horizon; y++)
        for (int x = 0; x < sky.width; x++) {
            const double across = x - rift.x, down = (y - rift.y + 14) * 1.35, out = std::hypot(across, down);
            // Three arms: a whole number of turns, so no seam shows where atan2 jumps. The
            // logarithm winds them up, and the 12 keeps it finite at the centre.
            const double arms =
                std::sin(3 * std::atan2(down, across) + 9 * std::log(out + 12) + 3 * lumps(x / 22.0, y / 9.0));
            const double glare = 0.62 * std::exp((y - horizon) / 24.0);
            sky.at(x, y) =
                shade(abyss, 0.08 + 0.8 * std::exp(-out / 105) + 0.08 * arms * std::min(out / 70, 1.0) + glare, x, y);
        }
    picture = with_margin(sky);
});

// They hang from the top of the view, lit from below, and are long enough to drift for the whole scene.
SPRITE(sprvunt_clouds, {.width = 540, .height = 96, .origin = {8, 40}}, [](Picture& picture, int) {
    std::vector<Puff> puffs;
    for (int row = 2; row >= 0; row--)
        for (int i = 0; i < 26; i++) {
            // The rows hang deepest at the left, 25 apart, and close up to 5 from x = 320 on.
            const double x = i * 21 + 12 * scatter(i, row), hangs = std::max(5.0, 25 - x / 16);
            puffs.push_back({{x, 30 + row * hangs + 7 * scatter(i, row + 3)}, 13 + 9 * scatter(i, row + 6)});
        }
    Canvas(picture).box({0, 0, 540, 34}, storm[4]);
    heap(picture, puffs, {.shades = storm, .flat = 0.6, .grain = 7, .rough = 0.16, .light = {0.4, 0.85}});
});
SPRITE(sprvunt_clouds2, {.width = 480, .height = 60, .origin = {8, 0}}, [](Picture& picture, int) {
    std::vector<Puff> rags;
    for (int i = 0; i < 40; i++) {
        const int rag = i / 5;
        rags.push_back(
            {{rag * 62 + 44 * scatter(i, 1), 10 + 36 * scatter(rag, 2) + 6 * scatter(i, 3)}, 10 + 14 * scatter(i, 4)});
    }
    heap(picture, rags, {.shades = Shades(storm).first(4), .flat = 0.17, .grain = 12, .light = {0.2, 0.9}});
});

SPRITE(sprvunt_demonmouth, face_shape, [](Figure& f, int frame) {
    f.group({.at = face_shape.origin}, [&] { lips(f, 0, frame); });
    f.outline(Blood[2]);
});
SPRITE(sprvunt_demonmouth2, face_shape, [](Figure& f, int frame) {
    f.group({.at = face_shape.origin}, [&] {
        lips(f, 15 + 0.8 * wave(frame, 8), frame);
        eyes(f, frame);
    });
    f.outline(Ember[1]);
});

// A green thread from something on the far cape; it stands on its foot. Where it meets the sky, that cracks.
SPRITE(sprvunt_beam, {.width = 180, .height = 120, .origin = {90, 116}, .frames = 99}, [](Canvas& c, int frame) {
    if (frame == 0) return;
    // The beam reaches its full 34 at frame 49, and the cracks start at frame 50. With its foot at
    // 118 in roomOrigin_4 the top comes to 84, just below the rift.
    const double grown = frame / 98.0, top = 116 - 34 * std::min(1.0, 2 * grown);
    for (double half : {7.5, 4.5, 2.5}) c.box({90.5 - half, top, 90.5 + half, 116}, Mint[1], 0.2);
    for (double glow : {4, 7, 11}) c.circle({90.5, 113}, glow * grown, Mint[1], 0.25);
    c.box({89, top, 92, 116}, Mint[1]);
    c.box({90, top, 91, 116}, White);
    for (int crack : {8, 26, 158, 176, 196, 344}) {
        Point from{90, top};
        for (int leg = 0; leg < 26 * grown - 13; leg++) {
            // The bend depends on leg and crack but not on the frame, so a crack grows longer
            // without changing its path.
            const Point to = from + polar(6, crack + 110 * (scatter(leg, crack) - 0.5));
            c.line(from, to, leg < 6 ? White : Mint[1], 1 - leg / 16.0);
            from = to;
        }
    }
});

// Shafts of sun, from behind the tree down onto the sleeper.
SPRITE(sprRRShine, {.width = 352, .height = 200}, [](Picture& picture, int) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double out = distance({x + 0.0, y + 0.0}, morning.sun),
                         round = direction_to(morning.sun, {x + 0.0, y + 0.0});
            const double shaft =
                std::clamp((lumps(round / 6.5, 0, 8) - 0.48) * 7, 0.0, 1.0) * (round > 205 && round < 335);
            // Nothing at the sun itself, full strength from 40 pixels, nothing again from 175. A
            // full shaft at 40 gives about 3.09, so dithering picks between 3 and 4 steps of
            // opacity, 66 or 88.
            const double light = shaft * std::clamp(1 - out / 175, 0.0, 1.0) * std::min(out / 40, 1.0) * 4;
            picture.at(x, y) = Colour::with_opacity(
                Cream.argb, 22 * (static_cast<int>(light) + dithers(x, y, light - std::floor(light))));
        }
});
