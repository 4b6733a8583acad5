#pragma once
// The drawing kit for what lies behind the level: flat shapes in few near tones, no outline. Everything that leaves the
// picture on one side comes back on the other, so a layer can be repeated sideways without a seam.
#include <string_view>
#include <vector>

#include "art/palette.h"
#include "art/worlds.h"
#include "runtime/sprite.h"

// The colours of one layer: its own, the next nearer one's, a lit and a shaded tone, and a lamp seen from here.
struct Tones {
    Colour hill, nearer, lit, shade, lamp;
};
Tones tones(const WorldLook& look, int near);  // 0 far, 1 middle, 2 near

constexpr Sprite::Shape whole_layer{.width = 352, .height = 512};

// A figure that stands on the ground or on a hill.
constexpr Sprite::Shape standing(int width, int height, int frames = 3) {
    return {.width = width, .height = height, .origin = {width / 2.0, static_cast<double>(height)}, .frames = frames};
}

class Scenery {
public:
    explicit Scenery(Picture& picture) : picture(picture), crest(static_cast<std::size_t>(picture.width)) {}

    // A line of hills: one long wave, one half as high and twice as fast, and a ripple of a pixel.
    enum Form { soft, round, peaked };
    struct Hills {
        double top, swing;  // the highest and lowest crest lie `swing` above and below `top`
        int waves = 1;      // in one picture
        double phase = 0;   // in waves
        Form form = soft;
        double melt = 0.75;  // how far it melts away below; not all, or the next crest would not stand out
    };
    // Filled to the foot; the colour melts into the next nearer one within 40 pixels below the crest.
    Scenery& hills(const Hills& hills, Colour colour, Colour nearer);
    int ridge(int x) const { return crest[static_cast<std::size_t>(wrapped(x))]; }  // of the last line

    Scenery& ball(Point middle, double across, double down, Colour colour);  // half its width and height
    Scenery& flat(const std::vector<Point>& corners, Colour colour);
    struct Puff {
        Point middle;
        double size;
    };
    Scenery& cumulus(const std::vector<Puff>& puffs, const Tones& t);         // heaped up, and lit from the upper left
    Scenery& bank(double top, double size, const Tones& t, double seed = 0);  // a row of them, filled down to the foot
    Scenery& box(int x, int y, int width, int height, Colour colour);
    Scenery& speck(int x, int y, Colour colour) { return box(x, y, 1, 1, colour); }
    Scenery& glow(Point middle, double radius, Colour colour);                // light in the air and on what lies there
    Scenery& shine(int x, int y, Colour colour, double share);                // the same, on one pixel
    Scenery& cloud(Point middle, double across, double down, Colour colour);  // a rag with frayed ends
    // Rows of signs; a, b, c ... are the colours, a space or point leaves what is there. (x, y) is below the lowest
    // row's middle.
    Scenery& stamp(std::string_view rows, int x, int y, const std::vector<Colour>& colours);
    // The same, standing on the last line of hills.
    Scenery& stand(std::string_view rows, int x, const std::vector<Colour>& colours) {
        return stamp(rows, x, ridge(x) + 1, colours);
    }

    int foot = 300;  // below this row a layer is clear, or its repeat would show

    Picture& picture;

private:
    std::vector<int> crest;
    int wrapped(int x) const {
        if (x >= 0 && x < picture.width) return x;
        return (x % picture.width + picture.width) % picture.width;
    }
    void set(int x, int y, Colour colour) { picture.set(wrapped(x), y, colour); }
};
