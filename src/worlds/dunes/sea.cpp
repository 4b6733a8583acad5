/*
 * Paints the sea at dawn from far to near: sky and clouds, ice on the horizon, open water with its
 * glitter, then the shallows with their foam. No wave is stored; the water is worked out anew for
 * each drawing from `game::frames_played()` and the view, and `cold` takes both waters toward
 * night. `Shallows` copies finished pixels for its reflection, so whatever is to be mirrored must
 * be drawn before it. `beach_land` puts the far layers behind a land.
 */
#include "worlds/dunes/sea.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "effects/backdrops.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"

constexpr int horizon = sea_horizon;
constexpr Point sun{258, 104};
constexpr Colour foam = 0xfff8ec, night_sea = 0x1c3868;

const WorldLook dawn_look{.sky = {0x5c74b4, 0xa49cc8, 0xf8b8b0, 0xffe4b0},
                          .hills = {0xb898b8, 0x9480ac, 0x6c6498},
                          .lip = {0xfff0cc, 0xf8d09c, 0xd8a078, 0xa07468},
                          .soil = {0xe8b88c, 0xc8946c, 0x9c6c5c, 0x6c4c54},
                          .accent = 0x4aa8dc,
                          .stuff = dunes_look.stuff,
                          .body = {sun, 24, Cream},
                          .stars = 6};
SKY(DawnSky, dawn_look);

SPRITE(sprDawnClouds, {.width = 528, .height = 224}, [](Picture& picture, int) {
    constexpr Colour shades[] = {0xfff0d8, 0xffd4c4, 0xe8b0bc, 0xc09cc0};
    for (auto [x, y] : {Point{70, 44}, {250, 24}, {420, 62}}) {
        std::vector<brush::Puff> puffs;
        for (int i = 0; i < 9; i++)
            puffs.push_back({{x + (i - 4) * 11, y + 4 * brush::scatter(i, whole(x))}, 17 - 2.6 * std::abs(i - 4)});
        brush::heap(picture, puffs, {.shades = shades, .flat = 0.5, .light = {0.5, 0.8}});
    }
});
BACKDROP_LAYER(DawnClouds, sprDawnClouds, 0.92, 0, -0.04);

// Where he is going: the first ice, hull down.
SPRITE(sprFarIce, {.width = 704, .height = 224}, [](Scenery& s, int) {
    for (auto [x, high] : {Point{60, 9}, {82, 16}, {108, 7}, {372, 12}, {396, 6}, {560, 5}}) {
        s.flat({{x, horizon - high}, {x + 1.4 * high, horizon}, {x - 1.7 * high, horizon}}, dawn_look.hills[0]);
        s.flat({{x, horizon - high}, {x + 1.4 * high, horizon}, {x + 2, horizon}}, 0xfce4dc);
    }
});
BACKDROP_LAYER(FarIce, sprFarIce, 0.94, 0);

SPRITE(sprOpenSea, {.width = 352, .height = 224 - horizon}, [](Picture& picture, int) {
    constexpr Colour depths[] = {0xe0b8bc, 0x9c9cc4, 0x6494bc, 0x4888b0, 0x3874a0};
    // The root crowds the colours toward the horizon: a quarter of the way down, the ramp is
    // already half used up.
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++)
            picture.at(x, y) = brush::shade(depths, std::sqrt(y / double(picture.height)), x, y);
});

void OpenSea::draw(Canvas& canvas) {
    const Box seen = canvas.view();
    canvas.stretched(sprOpenSea.frame(0), {seen.left, seen.top + horizon, seen.right, seen.bottom});
    canvas.box({seen.left, seen.top + horizon, seen.right, seen.bottom}, night_sea, 0.85 * cold);
    const int time = game::frames_played();
    constexpr int waves = 130, around = 400;
    for (int i = 0; i < waves; i++) {
        // The power crowds the strokes toward the horizon too: stroke 65 of 130, the middle one,
        // lies only 31 percent of the way down.
        const double near = std::pow(double(i) / waves, 1.7), swell = wave(time + 37 * i, 150);
        const double along = around * brush::scatter(i, 1) - seen.left * (0.08 + 0.7 * near) - 0.08 * near * time;
        // Positions wrap within 400 pixels, beginning 24 left of the view. A stroke reaches at
        // most 13 to either side, so in a view 352 wide it wraps out of sight.
        const double x = along - around * std::floor(along / around) - 24, half = (2 + 11 * near) * (0.6 + 0.4 * swell);
        const double y = seen.top + horizon + 1 + near * (224 - horizon);
        const bool sunlit = std::abs(x - sun.x) < (20 + 40 * near) * (1 - 1.5 * cold);
        canvas.box({seen.left + x - half, y, seen.left + x + half, y + 1}, sunlit ? Cream : Colour(0xb8d4e8),
                   sunlit ? 1 : 0.6);
    }
    // The sun's road stays where it is.
    for (int row = 0; row < 16; row++) {
        // The rows move apart as they come nearer, from 1.6 pixels below the horizon for the
        // second to 50.6 for the last, while the road narrows from 19 to 4 either side of its
        // middle.
        const double y = seen.top + horizon + row * (1.5 + row / 8.0), half = 19 - row + 4 * wave(time + 29 * row, 110);
        const double middle = seen.left + sun.x + row / 2.0 * wave(time + 53 * row, 170);
        canvas.box({middle - half, y, middle + half, y + 1}, Cream, 0.9 - row / 24.0 - 1.4 * cold);
    }
}
OBJECT(OpenSea, Instance).no_sprite().depth(450);

// What has been drawn above the waterline, upside down below it: each row sways by itself, and the deeper the fainter.
static void mirror(Canvas& canvas, double waterline, int time) {
    constexpr int deepest = 34, bank = 6;  // the bank itself would only muddy the water
    Canvas screen(canvas.target);
    const int top = whole((waterline - canvas.top) * canvas.zoom);
    for (int down = 0; down < deepest && top + down < screen.target.height; down++) {
        // The source goes up two rows for each row down, so the reflection is squeezed to half its
        // height. It is always above the waterline and the target never is, so the copy does not
        // read its own output.
        const double above = top - bank - 2 * down, sway = whole((1 + down / 12.0) * wave(time + 23 * down, 120));
        // `above` only gets smaller, so once it leaves the screen no later row can be copied
        // either.
        if (above < 1) break;
        screen.part(screen.target, {0, above - 1, double(screen.target.width), above}, sway, top + down,
                    {.opacity = 0.36 * (deepest - down) / deepest});
    }
}

void Shallows::draw(Canvas& canvas) {
    const Box seen = canvas.view();
    const int time = game::frames_played();
    constexpr int step = 4;
    const double calm = y + 6;
    canvas.box({seen.left, calm, seen.right, seen.bottom}, mix(0x3c80ac, night_sea, cold), murk);
    mirror(canvas, calm, time);
    for (double x = std::floor(seen.left / step) * step; x < seen.right; x += step) {
        // Two swells run against each other over a slow tide. Together they move the crest by at
        // most 4, and `calm` lies 6 below `y`, so the strip between crest and calm water never
        // turns over.
        const double crest =
            whole(y + 1.6 * wave(x + time / 2.0, 70) + 1.4 * wave(x - time / 3.0, 43) + wave(time, 190));
        canvas.box({x, crest, x + step, calm}, mix(0x6cb4cc, 0x4a86b4, cold), murk);
        canvas.box({x, crest, x + step, crest + 1 + (wave(x + time / 2.0, 70) < 0)}, foam);
        if (wave(x - time / 4.0, 57) > 0.55) canvas.box({x, crest + 11, x + step, crest + 12}, 0x8cc4dc);
        if (wave(x + time / 5.0, 83) > 0.7) canvas.box({x, crest + 23, x + step, crest + 24}, 0x6cb4cc);
    }
}
OBJECT(Shallows, Instance).no_sprite().depth(-40);

SPRITE(sprSurfSplash, standing(28, 20, 7), [](Figure& f, int frame) {
    const double age = (frame + 1) / 7.0;
    f.outline(Colour{});
    for (int drop = -3; drop <= 3; drop++) {
        // Highest in the middle. `4 * age * (1 - age)` is 1 at half the time and 0 at the end, so
        // each drop falls back to where it started.
        const double high = 15 - 2.4 * std::abs(drop) - 4 * brush::scatter(drop + 3, 4);
        const int size = frame < 4 && drop % 2 ? 2 : 1;
        f.dot({13 + 3.8 * drop * age, 18 - 4 * high * age * (1 - age)}, drop % 3 ? foam : Sea[1], size, size);
    }
    if (frame > 2) return;
    for (double side : {-1, 1})
        f.line({{14 + 3 * side, 20}, {14 + 5 * side, 15.0 - frame}, {14 + (8 + frame) * side, 13.0 - frame}}, foam, 2);
});

// A larger splash is slower, louder and deeper: size 2 plays at 0.15 a frame with gain and pitch
// 0.8. `size` divides, so it must not be zero.
void splash(double x, double y, double size) {
    objEffect& spray = create_effect(x, y, sprSurfSplash, 0.3 / size);
    spray.stretch = {size, size};
    spray.depth = -39;
    play(snd_watersplash, {.gain = 0.2 * size * size, .pitch = 1.6 / size});
}

// A skein far out, on its way north.
class FarGulls : public Instance {
public:
    void draw(Canvas& canvas) override {
        const Box seen = canvas.view();
        const int time = game::frames_played();
        // `fmod` keeps the sign of its input, and the 6000 holds that above zero while the view
        // moves right. The leader runs from -20 to 440; the last gull is 37 behind, so the whole
        // skein is past a 352 wide view before it starts again.
        const double leader = std::fmod(6000 + 0.16 * time - 0.1 * seen.left, 460) - 20;
        for (int gull = 0; gull < 7; gull++) {
            const int rank = (gull + 1) / 2;
            const Point at{seen.left + leader - 11 * rank - gull % 2 * 4,
                           seen.top + 68 + rank * (gull % 2 ? 4 : -3) + 2 * wave(time + 40 * gull, 260)};
            const double beat = whole(1.4 * wave(time + 9 * gull, 44)) - 1;
            for (double side : {-2, 2}) canvas.line(at, at + Point{side, beat}, dawn_look.hills[2]);
        }
    }
};
OBJECT(FarGulls, Instance).no_sprite().depth(460);

Land beach_land(const char* name, std::vector<const Stuff*> own) {
    return land(name, dawn_look, std::move(own)).behind<DawnSky, DawnClouds, FarIce, OpenSea>();
}
const Land Beach = beach_land("the beach", {}).behind<FarGulls>();
