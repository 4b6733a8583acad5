/*
 * Reduces finished pictures to eight greys chosen by luminance, while each pixel keeps its
 * opacity; a whole picture is changed as a copy, a twin sprite whenever one of its frames is
 * painted.
 */
#include "art/filters.h"

#include <array>

// In 256ths of a level.
static constexpr int luminance(Colour c) { return 77 * c.red() + 150 * c.green() + 29 * c.blue(); }

static Colour nearest_chrome(Colour c) {
    static constexpr Colour chrome[] = {0x16161c, 0x2c2c36, 0x4a4a56, 0x6c6c78, 0x90909a, 0xb2b2ba, 0xd6d6dc, 0xffffff};
    // Where each grey gives way to the next; with a little more contrast, since the colours are gone.
    static constexpr auto borders = [] {
        constexpr double middle = 128 * 256, contrast = 1.15;
        std::array<int, std::size(chrome) - 1> all{};
        // Each border is the midpoint of two greys, drawn toward the middle. The first moves from
        // level 34 to about 46, so more of the dark colours become the darkest grey.
        for (std::size_t i = 0; i < all.size(); i++)
            all[i] = int(middle + ((luminance(chrome[i]) + luminance(chrome[i + 1])) / 2.0 - middle) / contrast);
        return all;
    }();
    const int light = luminance(c);
    int grey = 0;
    for (int border : borders) grey += light > border;
    return Colour::with_opacity(chrome[grey].argb, c.opacity());
}

// Backdrops are large, and mostly runs of one colour.
static void take_colour_from(Picture& picture) {
    // `last` keeps the colour from before the change, as `c` is overwritten.
    Colour last{}, grey{};
    for (Colour& c : picture.pixels) {
        if (c.argb != last.argb) {
            last = c;
            grey = c.opacity() > 0 ? nearest_chrome(c) : c;
        }
        c = grey;
    }
}

Picture monochrome(const Picture& picture) {
    Picture grey = picture;
    take_colour_from(grey);
    return grey;
}

Sprite monochrome_twin(const char* name, const Sprite& original) {
    Sprite::Shape shape{original.width, original.height,          original.origin, original.frames,
                        original.body,  original.animation_speed, original.exact};
    // The original is held by reference, so it must live as long as the twin can still paint.
    std::function<void(Picture&, int)> paint = [&original](Picture& picture, int frame) {
        picture = original.frame(frame);
        take_colour_from(picture);
    };
    return {name, shape, paint};
}
