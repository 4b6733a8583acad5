// The end of the snowfield, and a cave in the glacier with icicles above and below. It is not a cave.
#include "art/brush.h"
#include "art/figure.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"

// Paints the whole view twice, dozing and hungry, and fades from one to the other while two eyes
// open above the cave. Every pixel is snow, glacier or sky, chosen by height against two outlines
// that don't depend on the mood, so both pictures match exactly and only the colours change in the
// fade. GlacierCave counts steps and derives the fade and the eyes from that count alone. The room
// puts it together with the snowfall and the rest.
class Snowfall;
class objTransition_1;
class objVunt_Icetransfer;

namespace {
// The middle of the 352 pixel view and the point that the cave, footprints, icicles and eyes are
// placed around. The 172 in cave() and the 176 in brink() are written out, so they don't follow if
// this moves.
constexpr Point threshold{176, 176};
// The values matter: they serve as frame numbers, as indices into the colour tables and as false
// and true.
enum Mood { dozing, hungry };

double brink(int x) {
    const double aside = std::abs(x - threshold.x);
    // The glacier's upper edge sinks from 26 in the middle to 100 at the sides. x / 19 stays the
    // same across a block of 19 pixels, which breaks the edge into steps, each level or tilted.
    // The last term raises a hump 92 pixels to either side, which has faded out about 27 pixels
    // from its peak.
    return 26 + std::pow(aside / 176, 2.4) * 74 + 16 * brush::scatter(x / 19, 4) + x % 19 * (x / 19 % 3 - 1) * 0.3 -
           std::max(0.0, 30 - 1.1 * std::abs(aside - 92));
}

// Below 1 inside the cave.
double cave(int x, int y) {
    // An ellipse 122 wide and 88 high to each side of its centre, its rim roughened by the lumps.
    // Before these, (176, 128) gives 44 / 88 = 0.5, half way to the rim.
    return std::hypot((x - threshold.x) / 122, (y - 172) / 88.0) + 0.05 * brush::lumps(x / 11.0, y / 11.0, 2);
}

Colour sky(int x, int y, Mood mood) {
    constexpr Colour air[] = {0x0c1230, 0x141c44, 0x24407c, 0x4a86b4};
    // curtain is the height above the aurora's wavy lower edge, which lies between 18 and 50. rays
    // depends on x alone, so the streaks stand upright.
    const double curtain = 34 + 16 * std::sin(x / 37.0) - y, rays = brush::lumps(x / 4.0, 0);
    const Colour night = brush::shade(air, y / 150.0, x, y);
    if (curtain < 0) return night;
    // The last tone is the night colour of this very pixel, so the aurora melts into the sky
    // without a seam.
    const Colour aurora[] = {mood ? Blood[2] : Mint[1], mood ? Blood[3] : Mint[2], mood ? Blood[4] : Mint[3], night};
    return brush::shade(aurora, 0.15 + curtain / (14 + 30 * rays), x, y);
}

Colour glacier(int x, int y, Mood mood) {
    constexpr Colour ice[2][6] = {{0xd4eef8, 0x8fbcdc, 0x5f8cb8, 0x3f6394, 0x28406c, 0x141c44},
                                  {0xd88c9c, 0x84608c, 0x54406c, 0x382c54, 0x24203e, 0x12102a}},
                     throat[2][4] = {{0x28406c, 0x1a2850, 0x101838, 0x080c20},
                                     {0x24142c, 0x1c0c20, 0x140818, 0x0a0410}};
    const double below = y - brink(x), out = cave(x, y);
    // The throat is cut into rings. Each grows a little lighter inwards, then the next one starts
    // with a jump into the dark. At out = 0.5 the product is 3.5, so the depth is 3 / 5 + 0.07 =
    // 0.67.
    if (out < 1)
        return brush::shade(throat[mood], std::floor((1 - out) * 7) / 5 + std::fmod((1 - out) * 7, 1) * -0.14 + 0.14, x,
                            y);
    // Expects y at or below the brink, as the caller makes sure; anything above would count as
    // this pale rim.
    if (below < 3 + 5 * brush::lumps(x / 5.0, 0, 1)) return ice[mood][below < 2 ? 0 : 1];
    const double column = x / 19.0 + 0.5 * brush::lumps(x / 40.0, y / 26.0), across = column - std::floor(column);
    double depth = 0.3 + y / 620.0 + 0.14 * brush::scatter(int(column), 1) + (across < 0.12 ? -0.14 : across * 0.16);
    // When hungry, the ice darkens towards the mouth, by up to 0.48 at its rim. When dozing, a
    // pale band replaces the shading there instead.
    if (mood == hungry)
        depth += std::max(0.0, 1.3 - out) * 1.6;
    else if (out < 1.13)
        depth = out < 1.03 ? 0.1 : 0.25 + (out - 1) * 1.2;
    return brush::shade(ice[mood], depth, x, y);
}

Colour snow(int x, int y, double below, Mood mood) {
    constexpr Colour drifts[2][5] = {{0xffffff, 0xd4eef8, 0x9cc8e4, 0x6a98c4, 0x3f6394},
                                     {0xffa0a0, 0xd86880, 0x904c78, 0x543c68, 0x2c2848}};
    const double aside = std::abs(x - threshold.x) / (240 + 6 * below);
    const double drift = y / 13.0 + 1.3 * brush::lumps(x / 60.0, y / 20.0, 3);
    // The top row is shaded by distance from the middle alone, which gives a clean bright crest.
    // Below it, the fraction of drift rises and drops back, making bands about 13 pixels deep.
    return brush::shade(drifts[mood], below < 1 ? aside : 0.08 + aside * 0.6 + below / 110 + 0.2 * std::fmod(drift, 1),
                        x, y);
}
}

SPRITE(sprGlacierCave, brush::whole_view(2), [](Picture& picture, int frame) {
    const Mood mood = Mood(frame);
    Picture view(352, 224);
    for (int x = 0; x < view.width; x++) {
        // The snow lies lowest in the middle, at about 170, and rises some 12 pixels towards the
        // sides.
        const double top = brink(x),
                     ground = threshold.y - 6 - std::pow((x - threshold.x) / 50, 2) + 1.5 * std::sin(x / 13.0);
        // Snow is tested first, so it covers the glacier's foot and the floor of the cave.
        for (int y = 0; y < view.height; y++)
            view.at(x, y) = y >= ground ? snow(x, y, y - ground, mood)
                            : y >= top  ? glacier(x, y, mood)
                                        : sky(x, y, mood);
    }
    // Prints grow and spread as they come nearer. The eighth lies at 176 + 8 * 5.4, about 219; a
    // ninth would fall below the view of 224.
    for (int print = 1; print < 9; print++) {
        const Point at =
            threshold + Point{print % 2 * (3.0 + print) - 0.9 * print * print - 4, print * (3 + 0.3 * print)};
        Canvas(view).box({at.x, at.y, at.x + 3 + print / 2, at.y + 1 + print / 4}, mood ? 0x543c68 : 0x6a98c4);
    }
    picture = brush::with_margin(view);
});

// Hung round the arch, and stood along its foot to either side of him.
SPRITE(sprCaveIcicles, {.width = 260, .height = 110, .origin = {130, 100}}, [](Figure& f, int) {
    constexpr Ramp ice{0xf0fcff, 0xb4dcf0, 0x7cacd4, 0x4a74a8};
    // The tip leans towards the middle of the arch. A negative length turns the icicle over, so
    // the same code makes those that stand.
    auto icicle = [&](Point root, double half, double length) {
        const Point tip = root + Point{(130 - root.x) / 30, length};
        f.flat({root - Point{half, 0}, root + Point{half, 0}, tip}, ice[4]);
        // Each triangle keeps the left edge and is narrower than the last, so the dark one stays
        // visible only on the right.
        f.flat({root - Point{half, 0}, root + Point{half * 0.5, 0}, tip}, ice[3]);
        f.flat({root - Point{half, 0}, root - Point{half * 0.1, 0}, tip}, ice[2]);
        f.stroke({root + Point{-half * 0.6, length * 0.1}, Point{tip.x - 1, root.y + length * 0.7}}, ice[1]);
        f.ball(root, {half + 1, 2.5}, ice[2]);
    };
    for (int i = -7; i <= 7; i++) {
        const double aside = 14.5 * i, fang = std::abs(i) == 4 ? 24 : 0;
        // The roots follow an ellipse that, with the sprite's origin on the threshold, has the
        // same centre as cave() and is one pixel smaller each way. aside must stay below 121, or
        // the root of a negative number spoils the point; the outermost is 101.5.
        icicle({130 + aside, 96 - 87 * std::sqrt(1 - std::pow(aside / 121, 2))}, 6 + fang / 10,
               16 + fang + 9 * brush::scatter(i + 9, 6));
        // The five middle places stay empty, which leaves the way in free.
        if (std::abs(i) > 2) icicle({130 + aside * 1.08, 104 - i * i * 0.22}, 6, -12 - 14 * brush::scatter(i + 9, 7));
    }
    f.outline(Colour{});
});

// The left one, from a crack in the ice to a stare.
SPRITE(sprCaveEye, {.width = 60, .height = 40, .origin = {30, 20}, .frames = 5}, [](Figure& f, int frame) {
    f.outline(Colour{}).group({.at = {30, 20}, .tilt = -14}, [&] {
        f.line({{-27, -3}, {-14, 2}, {0, 3}, {14, 3}, {27, 1}}, 0x141c44, 3);
        for (double x : {-17, -6, 7}) f.stroke({{x, 3}, {x - 2, 7}, {x - 1, 10}}, 0x28406c);
        // Frame 0 is the closed eye, just the crack; each later frame opens it further by 2.6.
        if (frame == 0) return;
        const double open = 2.6 * frame;
        f.part([&] {
            f.form({{-24, -2, cusp},
                    {-9, -open},
                    {10, 1 - open},
                    {24, 1, cusp},
                    {11, 3 + open * 0.6},
                    {-11, 2 + open * 0.6}},
                   {Cream, Cream, Gold[1], Gold[2]});
            f.patch({{5, -10}, {14, 1}, {5, 11}, {-4, 1}}, Blood[2])
                .patch({{5, -9, cusp}, {7.5, 1}, {5, 10, cusp}, {2.5, 1}}, Ink);
        });
    });
});

class GlacierCave : public Instance {
public:
    static constexpr int stirs_at = 62, wakes_in = 40, blinks_at = 182;
    int time = 0;
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        // 0 until step 62, 0.5 at 82 and 1 from 102 on.
        const double woken = std::clamp(double(time - stirs_at) / wakes_in, 0.0, 1.0);
        // The dozing view stays fully opaque underneath during the fade, so nothing behind shows
        // through. Once the hungry one is opaque, it and the icicles are no longer needed.
        if (woken < 1) {
            canvas.sprite(sprGlacierCave, dozing, 0, 0);
            canvas.sprite(sprCaveIcicles, 0, threshold.x, threshold.y);
        }
        if (woken > 0) canvas.sprite(sprGlacierCave, hungry, 0, 0, {.opacity = woken});
        // The eyes open along with the fade, shut for 30 steps from 182, then stay half open at
        // frame 2.
        const double stare = time < blinks_at ? 4 * woken : time < blinks_at + 30 ? 0 : 2;
        // Drawn after both views, so the fade never dims them. The sprite is the left eye, and the
        // right one is its mirror image.
        for (double side : {-1, 1}) canvas.sprite(sprCaveEye, stare, threshold.x + 62 * side, 62, {.xscale = -side});
    }
};
OBJECT(GlacierCave, Instance).no_sprite().depth(1000);

ROOM(roomTransfer_Ice, Nowhere) {
    plan.entry([] { stop(snd_iceworld); })  // or it would play on under what comes next
        .place<GlacierCave>(0, 0)
        .place<Snowfall>(0, 0)
        .place<objVunt_Icetransfer>(threshold.x, threshold.y)
        .place<objTransition_1>(0, 0);
}
