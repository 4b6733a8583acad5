#include "art/filters.h"

#include <cmath>

static double luminance(Colour c) { return (77 * c.red() + 150 * c.green() + 29 * c.blue()) / 256.0; }

static Colour nearest_chrome(Colour c) {
    constexpr Colour chrome[] = {0x16161c, 0x2c2c36, 0x4a4a56, 0x6c6c78, 0x90909a, 0xb2b2ba, 0xd6d6dc, 0xffffff};
    double wanted = 128 + (luminance(c) - 128) * 1.15;  // a little more contrast, since the colours are gone
    Colour best = chrome[0];
    for (Colour grey : chrome) {
        if (std::abs(luminance(grey) - wanted) < std::abs(luminance(best) - wanted)) best = grey;
    }
    return Colour::with_opacity(best.argb, c.opacity());
}

Picture monochrome(const Picture& picture) {
    Picture grey = picture;
    for (Colour& c : grey.pixels) {
        if (c.opacity() > 0) c = nearest_chrome(c);
    }
    return grey;
}

Sprite monochrome_twin(const char* name, const Sprite& original) {
    Sprite::Shape shape{original.width, original.height,          original.origin, original.frames,
                        original.body,  original.animation_speed, original.exact};
    std::function<void(Picture&, int)> paint = [&original](Picture& picture, int frame) {
        picture = monochrome(original.frame(frame));
    };
    return {name, shape, paint};
}
