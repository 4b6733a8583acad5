/*
 * Draws a cloud of drifting specks from nothing but their numbers, the frame count and the view.
 * Each has a nearness that sets its pace, its shift against the camera, its sprite row and, unless
 * it blinks, its light. Leaving the field on one side brings it back on the other, so the count in
 * view stays the same.
 */
#include "levels/specks.h"

#include "art/figure.h"
#include "art/pixels.h"
#include "art/soil.h"
#include "effects/chrome.h"
#include "runtime/canvas.h"
#include "runtime/game.h"

// A row for the near ones and one for the far ones, in the order of the shapes.
SPRITE(sprSpeck, {.width = 5, .height = 5, .origin = {2, 2}, .frames = 12}, [](Pixels& p, int frame) {
    constexpr Ramp thinning{White, Colour::with_opacity(0xffffff, 150), Colour::with_opacity(0xffffff, 60), Colour{}};
    p.draw(
        "..... ..... .333. ..... .222. ....2\n"
        "..... ..2.. 33233 ..... 21..2 ...12\n"
        "..12. .212. 32123 32211 2...2 .111.\n"
        "..22. ..2.. 33233 ..... 2...2 112..\n"
        "..... ..... .333. ..... .222. .....\n"
        "\n"
        "..... ..... ..... ..... ..... .....\n"
        "..... ..... ..3.. ..... ..2.. ...2.\n"
        "..1.. ..1.. .313. .321. .2.2. .11..\n"
        "..... ..... ..3.. ..... ..2.. .....\n"
        "..... ..... ..... ..... ..... .....\n",
        frame, thinning);
});

void Specks::draw(Canvas& canvas) {
    // The margin of 4 is wider than half a speck, so the jump from one edge to the other happens
    // out of sight.
    const Box field = canvas.view().grown(4);
    const double time = game::frames_played();
    const Colour colour = as_the_room_has_it(kind.colour);
    // Rounding down keeps negative places inside too: -5 in a field of 100 becomes 95, where a
    // plain remainder would stay at -5.
    auto wrapped = [](double place, double size) { return place - size * std::floor(place / size); };
    for (int i = 0; i < kind.count; i++) {
        auto own = [i](int what) { return among(1000, i, what, 61) / 1000.0; };
        const double near = 0.55 + 0.45 * own(0), swing = 240 + 200 * own(1), late = 1000 * own(2);
        double x = field.width() * (i + own(3)) / kind.count + near * (kind.speed.x * time - field.left);
        // The golden ratio spreads them evenly without forming rows.
        double y = field.height() * i * std::numbers::phi + near * (kind.speed.y * time - field.top);
        x = field.left + wrapped(x + kind.wanders * wave(time, swing, late), field.width());
        y = field.top + wrapped(y + kind.wanders / 2 * wave(time, swing * 0.61, late), field.height());
        double light = kind.blinks ? std::clamp(0.5 + wave(time, swing / 2, late), 0.0, 1.0) : near;
        // Specks fade in over the 24 pixels below the highest line: 12 below it they have half
        // their light, above it none.
        light *= std::clamp((y - kind.highest) / 24, 0.0, 1.0);
        if (light == 0) continue;
        canvas.sprite(sprSpeck, kind.shape + (near > 0.8 ? 0 : 6), x, y,
                      {.opacity = kind.opacity * light, .tint = colour});
    }
}
