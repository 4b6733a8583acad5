/*
 * Paints the still backdrops of the endings and the moving things drawn over them. EndingSet
 * counts its age in end_step, and its draw puts down the sprite, calls life with that age, and
 * lays ink over both as opacity falls. The still painters write into a Picture, later ones over
 * earlier ones, so callers work from far to near. The moving ones keep no state: each place
 * follows from age and a repeatable scatter, so a scene can start at any age.
 */
#include "story/endings/sets.h"

using brush::lumps;
using brush::scatter;

// A negative dusk means that the set stays lit. Otherwise the fade begins on the first frame whose
// age is past dusk.
void EndingSet::end_step() {
    age++;
    if (dusk >= 0 && age > dusk) opacity = approach(opacity, 0, 0.01);
}

void EndingSet::draw(Canvas& canvas) {
    canvas.sprite(*sprite, frame, x, y);
    if (life) life(canvas, age);
    if (opacity < 1) canvas.fill(Ink, 1 - opacity);
}
OBJECT(EndingSet, Instance).depth(1000);

namespace ending {

// Each pixel gets a share that picks its shade: its height, moved by clouds and glow. Below the
// horizon the height stays at 1 and the clouds stop.
void sky(Picture& picture, const Sky& sky) {
    for (int y = 0; y < picture.height; y++) {
        const double low = std::min(1.0, double(y) / sky.horizon);
        for (int x = 0; x < picture.width; x++) {
            double share = low;
            if (y < sky.horizon && sky.clouds != 0) {
                // Streaks lie closer together toward the horizon.
                const double row = y / 15.0 + low * low * 9 + lumps(x / 13.0, y / 6.0, 3) * 0.45;
                share += sky.clouds * std::clamp((lumps(x / 84.0, row) - 0.5) * 6, -1.0, 1.0);
            }
            if (sky.glow != 0) {
                const double across = (x - sky.light.x) / 130, down = (y - sky.light.y) / 100;
                // The glow adds its full strength at the light and a quarter of it 130 pixels to
                // the side or 100 above or below: 0.42 falls to 0.105.
                share += sky.glow / (1 + 3 * (across * across + down * down));
            }
            picture.at(x, y) = brush::shade(sky.shades, share, x, y);
        }
    }
}

void sea(Picture& picture, brush::Shades shades, int horizon) {
    for (int y = horizon; y < picture.height; y++) {
        // One stands for 48 pixels below the horizon. The swell is stretched by the same measure,
        // so waves are short and thin far off and long close by.
        const double near = (y - horizon) / 48.0;
        for (int x = 0; x < picture.width; x++) {
            const double swell = lumps(x / (9 + 26 * near), y / (0.8 + near), 5);
            picture.at(x, y) = brush::shade(shades, near + (swell > 0.72 ? -0.25 : swell < 0.25 ? 0.15 : 0), x, y);
        }
    }
}

// The milky way, and most of the stars in it.
void space(Picture& p) {
    constexpr Colour dark[] = {0x070716, 0x0c0c24, 0x161434, 0x241c4c, 0x3c2a68, 0x64448c, 0x9c70b0};
    // Distance from the middle line of the milky way, which slants through (176, 96); 1 is about
    // 62 pixels. The painting and the stars share it, so both keep to the same band.
    auto along_the_way = [](double x, double y) { return std::abs(0.55 * (x - 176) + 0.84 * (y - 96)) / 62; };
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            const double off = along_the_way(x, y),
                         smoke = lumps(x / 38.0, y / 26.0, 1) + 0.5 * lumps(x / 13.0, y / 11.0, 2);
            // A much narrower falloff than that of the band itself, taken away from its light to
            // leave a dark lane along the middle.
            const double lane = std::exp(-off * off * 14) * std::max(0.0, lumps(x / 24.0, y / 18.0, 6) - 0.35);
            p.at(x, y) = brush::shade(dark, 0.1 + std::exp(-off * off) * (smoke - 0.42) * 0.75 - 0.5 * lane, x, y);
        }
    for (int star = 0; star < 900; star++) {  // most of them stand in the milky way
        const int x = whole(351 * scatter(star, 1)), y = whole(223 * scatter(star, 2));
        // Places are spread evenly and then thinned: the limit is 0.86 on the middle line and
        // sinks toward 0.16 far from it.
        if (scatter(star, 3) > 0.16 + 0.7 * std::exp(-std::pow(along_the_way(x, y), 2))) continue;
        p.at(x, y) = star % 23 == 0 ? White : star % 7 == 0 ? Lilac[1] : star % 3 ? Lilac[3] : Steel[3];
        // As 92 is four times 23, a star with rays is also one of the white ones.
        if (star % 92 == 0)
            for (Point ray : {Point{-1, 0}, {1, 0}, {0, -1}, {0, 1}})
                p.set(x + whole(ray.x), y + whole(ray.y), Lilac[1]);
    }
}

// Needs at least two heights. Seven of them over 352 pixels make six spans of about 59; x stays
// below the width, so left + 1 is still a valid index in the last span.
void slope(Picture& picture, const Slope& slope) {
    for (int x = 0; x < picture.width; x++) {
        const double along = x * (slope.heights.size() - 1.0) / picture.width;
        const auto left = static_cast<std::size_t>(along);
        // The cosine levels the line at each height, so neighbouring spans meet without a corner.
        const double eased = (1 - std::cos((along - left) * std::numbers::pi)) / 2;
        const double crest = std::lerp(slope.heights[left], slope.heights[left + 1], eased);
        const double blade = slope.tufts * scatter(x, 2) * lumps(x / 9.0, crest / 9, 4);
        for (int y = std::max(0, whole(crest - blade)); y < picture.height; y++) {
            const double low = (y - crest) / slope.deep;
            const double rough = low > 1.3 ? 0 : (lumps(x / 17.0, y / 3.0, 6) - 0.5) * 0.3;
            const double stalks = slope.tufts > 0 && lumps(x / 1.2 + y * 0.3, y / 3.5, 8) > 0.8 ? -0.22 : 0;
            // Whatever rises above the crest takes the first shade, so the grass belongs to the
            // lit edge.
            picture.at(x, y) = brush::shade(slope.shades, y < crest + 1 ? 0 : low + rough + stalks + 0.12, x, y);
        }
    }
}

// The figure is drawn on a scratch picture of the box's size, shifted so that draw can use the big
// picture's coordinates. For a box from (160, 150) to (276, 182) that is 116 x 32, and (218, 165)
// lands on (58, 15). The inner block ends the Figure before its picture is copied.
void lay(Picture& picture, const Box& within, const std::function<void(Figure&)>& draw, Colour tint) {
    Picture figure(whole(within.width()), whole(within.height()));
    {
        Figure f(figure);
        f.group({.at = {-within.left, -within.top}}, [&] { draw(f); });
    }
    Canvas(picture).picture(figure, within.left, within.top, {.tint = tint});
}

void close_view(Picture& picture, brush::Shades behind, const std::function<void(Figure&)>& draw) {
    sky(picture, {.shades = behind, .horizon = picture.height, .clouds = 0.1});
    lay(picture, {0, 0, 112, 64}, draw);
    Canvas canvas(picture);
    // The frames come last, so they cover whatever reaches the border.
    canvas.frame({0, 0, 112, 64}, Ink);
    canvas.frame({1, 1, 111, 63}, Cream);
    canvas.frame({2, 2, 110, 62}, Ink);
}

void recolour(Picture& picture, brush::Shades shades) {
    for (Colour& pixel : picture.pixels) {
        // Clear pixels stay clear, and those already in one of the shades are kept.
        if (pixel.opacity() == 0 || std::ranges::count(shades, pixel) > 0) continue;
        // The weights add up to 256, so white gives 65280, just under 65536, and the index stays
        // below the number of shades: with four, white gets 3.
        const auto light = static_cast<std::size_t>(77 * pixel.red() + 150 * pixel.green() + 29 * pixel.blue());
        pixel = shades[light * shades.size() / 65536];
    }
}

void glow(Canvas& canvas, Point middle, double radius, Colour colour) {
    // The circles overlap, so the middle is covered three times, to about 0.27, and the rim once.
    for (double share : {1.0, 0.68, 0.4}) canvas.circle(middle, radius * share, colour, 0.1);
}

void drift(Canvas& canvas, int age, const Drift& drift) {
    // Taking the floor also brings negative places back in: -3 on a width of 352 becomes 349.
    auto wrapped = [](double place, double size) { return place - size * std::floor(place / size); };
    for (int speck = 0; speck < drift.count; speck++) {
        // One number sets pace, size and colour, so the slow specks are also the small, dim ones
        // and seem farther away.
        const double near = 0.35 + 0.65 * scatter(speck, 1), sway = 5 * std::sin(age * 0.021 + speck);
        const double x = wrapped(352 * scatter(speck, 2) + drift.speed.x * near * age + sway, 352);
        const double y = wrapped(224 * scatter(speck, 3) + drift.speed.y * near * age + sway * 0.6, 224);
        const double wide = near > 0.75 ? 2 : 1, high = near > 0.75 && (age / 14 + speck) % 3 ? 2 : 1;
        canvas.box(Box{0, 0, wide, high}.moved(whole(x), whole(y)), near > 0.6 ? drift.bright : drift.dim);
    }
}

void grass(Canvas& canvas, int age, brush::Shades shades, double height) {
    int coat = 0;
    for (Colour colour : shades) {
        coat++;
        for (int blade = 0; blade < 56; blade++) {
            const double x = blade * 6.5 - 10 + 6 * scatter(blade, coat);
            // Zero in the middle and 1 at the sides, where it adds 0.6 of the height.
            const double edge = std::pow((x - 176) / 176, 2);  // the middle stays open
            const double high = height * (0.3 + 0.45 * scatter(blade, coat + 9) + 0.6 * edge) * (1.1 - 0.15 * coat);
            // Even at the sine's lowest the factor stays above 0.05, so no blade tips over to the
            // left. The term in x sends each gust across from left to right.
            const double lean = high * (0.2 + 0.3 * scatter(blade, 5) + 0.14 * std::sin(age * 0.045 - x * 0.025));
            const Point knee{x + lean * 0.3, 224 - high * 0.55};
            canvas.triangle({x - 2, 224}, {x + 2, 224}, knee + Point{1.2, 0}, colour);
            canvas.triangle({x - 2, 224}, knee + Point{1.2, 0}, knee - Point{1.2, 0}, colour);
            canvas.triangle(knee - Point{1.2, 0}, knee + Point{1.2, 0}, {x + lean, 224 - high}, colour);
        }
    }
}

void glints(Canvas& canvas, int age, const Box& water, Colour colour, int count) {
    for (int glint = 0; glint < count; glint++) {
        const double near = scatter(glint, 4), half = (1.5 + 3.5 * near) * std::sin(age * 0.03 + glint * 2.1);
        const double x = water.left + water.width() * scatter(glint, 6), y = whole(water.top + water.height() * near);
        // The sine is negative for half of its round, and the glint is out for that time.
        if (half > 0.5) canvas.box({x - half, y, x + half, y + 1}, colour);
    }
}

// The wave runs out from the knot, and grows on its way.
constexpr int flutter = 12;
// The swing grows with x / 11, so it is nothing at the knot and about 4 pixels at x = 46. The
// darker end is drawn first, and the knot last, over the place where both begin.
SPRITE(sprLeftScarf, {.width = 56, .height = 40, .origin = {5, 14}, .frames = flutter}, [](Figure& f, int frame) {
    auto blown = [frame](double x, double y, bool is_cusp = false) {
        return CurvePoint{5 + x, 14 + y + x / 11 * wave(frame, flutter, x / 3.5), is_cusp};
    };
    f.form({blown(0, 0), blown(9, 3), blown(18, 7), blown(29, 10, cusp), blown(26, 13, cusp), blown(27, 17, cusp),
            blown(16, 13), blown(7, 9), blown(0, 4)},
           far(Gold), {.puff = 0.5});
    f.part([&] {
        f.form({blown(0, -2), blown(9, -3), blown(18, -4), blown(27, -4), blown(36, -4), blown(46, -5, cusp),
                blown(42, -1, cusp), blown(46, 3, cusp), blown(36, 4), blown(27, 4), blown(18, 4), blown(9, 3),
                blown(0, 2)},
               Gold, {.puff = 0.5});
        f.patch({blown(35, -9, cusp), blown(38, -9, cusp), blown(38, 9, cusp), blown(35, 9, cusp)}, Ember);
        f.fold({blown(4, 0), blown(13, 0), blown(23, 1)}, 1);
    });
    f.ball({5, 15}, {3.5, 4}, Gold);
});

// Each picture stands for 6 frames, so one round of the twelve takes 72.
void scarf(Canvas& canvas, int age, Point knot) { canvas.sprite(sprLeftScarf, age / 6, knot.x, knot.y); }

}
