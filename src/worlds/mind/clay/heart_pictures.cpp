/*
 * Shapes the heart in clay and paints its beating, struck and calm pictures, its fragment and the
 * glow laid over it. One function draws the heart for a mood and a size, and the three heart
 * sprites differ only in the mood and in how the frame number becomes a size. The beating and the
 * calm heart take that size from heart_swollen, which the light inside the head also reads, so
 * picture and light swell together.
 */
#include "worlds/mind/clay/heart_pictures.h"

#include "art/figure.h"
#include "art/remains.h"
#include "art/sculpture.h"
#include "art/sky.h"

// Its two blows fall together with those that are heard.
double heart_swollen(double frame) {
    // Gives 0 to 1 by the frames since a blow: a straight rise over 4 frames, then a fading.
    // Adding heartbeat before fmod keeps the remainder from going negative, so a blow late in the
    // round fades on into the next. At frame 26 the first blow is 2 frames old and gives 0.5; at
    // 28 it gives 1.
    auto blow = [frame](int at) {
        const double since = std::fmod(frame - at + heartbeat, heartbeat);
        return since < 4 ? since / 4 : std::exp(-(since - 4) / 4);
    };
    return std::min(1.0, blow(24) + 0.6 * blow(40));
}

namespace {

constexpr Sprite::Shape heart_shape{
    .width = 38, .height = 36, .origin = {19, 18}, .frames = heartbeat, .body = {6, 5, 32, 32}};

enum Mood { afraid, struck, calmed };

Picture heart(Mood mood, double size) {
    static constexpr ClayColour red{{Blood[1], mix(Blood[1], Blood[2], 0.6), Blood[2], 0xdc304a, Blood[3], Blood[4]}};
    static constexpr ClayColour blue{{Sea[1], mix(Sea[1], Sea[2], 0.6), Sea[2], 0x3c8cc8, Sea[3], Sea[4]}};
    static constexpr ClayColour inside_red = clay_of({Blood[4], Blood[4], 0x4c0c24, Ink}),
                                inside_blue = clay_of(Sea[4]);
    const ClayColour &clay = mood == calmed ? blue : red, &inside = mood == calmed ? inside_blue : inside_red;
    // The drawing is laid out around (19, 19) and scaled from there, so the heart swells about its
    // middle.
    auto at = [size](double x, double y) { return Point{19 + size * x, 19 + size * y}; };
    auto big = [size](double across, double down) { return Radius{size * across, size * down}; };

    Sculpture s(heart_shape.width, heart_shape.height);
    for (auto [foot, end] : {std::pair{at(-5, -8), at(-8, -14)}, {at(2, -8), at(3, -15)}, {at(7, -8), at(12, -13)}})
        s.horn({foot, end}, 2.6, 0, clay).press_on(end, 1.7, inside, -1);
    s.horn({at(-4, -1), at(0, 11)}, big(9, 2.4), 2, clay).horn({at(4, -1), at(0, 11)}, big(9, 2.4), 2, clay);
    s.mass(at(-7, -4), big(7.5, 7.5), 12, clay).mass(at(7, -4), big(7.5, 7.5), 12, clay);
    s.cut({at(0, -12), at(0, -6)}, {3, 1}, 5).thumb(at(9, -5), 4 * size, 30);
    Picture picture = s.fired();

    Figure f(picture);
    f.outline({});
    if (mood == calmed) {
        for (double x : {-6, 4}) f.line({at(x - 2, -1), at(x, 0.6), at(x + 2, -1)}, Ink);
        f.line({at(-2, 4), at(0, 5), at(2, 4)}, Ink);
    } else {
        const bool wide = mood == struck;
        for (double x : {-7, 3}) {
            // Rounded down to whole pixels at any size: at size 1.09 the left eye falls on 11.37
            // and is drawn at 11.
            const Point eye{std::floor(at(x, 0).x), std::floor(at(0, -4).y)};
            f.dot(eye, White, 4, wide ? 5 : 4).dot(eye + Point{1, wide ? 2.0 : 1}, Ink, wide ? 1 : 2, wide ? 1 : 2);
        }
        const Point mouth{std::floor(at(-2, 0).x), std::floor(at(0, 4).y)};
        if (wide)
            f.dot(mouth, Ink, 4, 3);
        else
            f.dot(mouth + Point{1, 0}, Ink, 2).dot(mouth + Point{0, 1}, Ink).dot(mouth + Point{3, 1}, Ink);
    }
    return picture;
}

}

SPRITE(sprHeadHeart_temp, heart_shape,
       [](Picture& p, int frame) { p = heart(afraid, 1 + 0.09 * heart_swollen(frame)); });
SPRITE(sprHeadHearthurt_temp, heart_shape,
       [](Picture& p, int frame) { p = heart(struck, 1 + 0.06 * (frame / 2 % 2)); });
SPRITE(sprclay_heartblue, heart_shape,
       [](Picture& p, int frame) { p = heart(calmed, 0.97 + 0.05 * heart_swollen(frame)); });
SPRITE(sprHeartpiece, fragment_shape, fragments([](Figure& f) { f.ball({0, 0}, {12, 11}, Sea); }, Sea));

SPRITE(sprHeartGlow, {.width = 160, .height = 160, .origin = {80, 80}}, [](Picture& picture, int) {
    for (int y = 0; y < 160; y++)
        for (int x = 0; x < 160; x++) {
            const double away = std::hypot(x - 79.5, y - 79.5), near = 1 - away / 80;
            const double light = away > 15 ? 4.5 * near * near : 0.8;  // it does not dazzle itself
            const int band = static_cast<int>(light) + dithers(x, y, light - std::floor(light));
            // Past 80 pixels near is negative, but its square is not: in the corners it would
            // still give a light of about 0.74, so the test on near keeps them empty.
            if (near > 0 && band > 0) picture.at(x, y) = Colour::with_opacity(0xffffff, 22 * band);
        }
});
