/*
 * Packs a colour into 32 bits and keeps a picture as one vector of them, row after row, with pixel
 * (x, y) at y * width + x. A default Colour is fully see-through, and a new picture is filled with
 * it unless another is given. get and set check the edges through holds; at and row do not, so
 * their callers must stay inside.
 */
#pragma once
// Colours, and pictures of them.
#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

constexpr int screen_width = 352, screen_height = 224;  // in the game's own pixels, however large a window is

// 0xRRGGBB with its opacity in the highest byte.
struct Colour {
    std::uint32_t argb = 0;

    constexpr Colour() = default;  // nothing at all
    // Not explicit, so a plain 0x123456 can stand for a colour; it becomes the opaque 0xff123456.
    constexpr Colour(std::uint32_t rgb) : argb(0xff000000u | rgb) {}
    static constexpr Colour with_opacity(std::uint32_t rgb, int opacity) {
        Colour c;
        // opacity must lie in 0 to 255, or its higher bits are lost in the shift.
        c.argb = static_cast<std::uint32_t>(opacity) << 24 | (rgb & 0xffffff);
        return c;
    }
    constexpr int opacity() const { return static_cast<int>(argb >> 24); }
    constexpr int red() const { return argb >> 16 & 255; }
    constexpr int green() const { return argb >> 8 & 255; }
    constexpr int blue() const { return argb & 255; }
    constexpr bool operator==(const Colour&) const = default;
};

constexpr Colour white = 0xffffff, black = 0x000000;

constexpr Colour rgb(int red, int green, int blue) {
    return Colour(static_cast<std::uint32_t>(red << 16 | green << 8 | blue));
}

// share 0 is a, share 1 is b.
constexpr Colour mix(Colour a, Colour b, double share) {
    // Adding 0.5 rounds to the nearest: from 0 to 255 at share 0.5 gives 127.5 + 0.5 = 128. A
    // share outside 0 to 1 can push a channel past its 8 bits and into its neighbour.
    auto between = [share](int from, int to) { return static_cast<int>(from + (to - from) * share + 0.5); };
    return Colour::with_opacity(
        static_cast<std::uint32_t>(between(a.red(), b.red()) << 16 | between(a.green(), b.green()) << 8 |
                                   between(a.blue(), b.blue())),
        between(a.opacity(), b.opacity()));
}

class Picture {
public:
    int width = 0, height = 0;
    std::vector<Colour> pixels;

    Picture() = default;
    Picture(int width, int height, Colour fill = {})
        : width(width), height(height), pixels(static_cast<std::size_t>(width) * height, fill) {}

    bool holds(int x, int y) const { return x >= 0 && y >= 0 && x < width && y < height; }
    Colour& at(int x, int y) { return pixels[static_cast<std::size_t>(y) * width + x]; }
    Colour at(int x, int y) const { return pixels[static_cast<std::size_t>(y) * width + x]; }
    Colour get(int x, int y) const { return holds(x, y) ? at(x, y) : Colour{}; }  // nothing beyond the edges
    void set(int x, int y, Colour c) {                                            // harmless beyond the edges
        if (holds(x, y)) at(x, y) = c;
    }
    const Colour* row(int y) const { return pixels.data() + static_cast<std::size_t>(y) * width; }
    Colour* row(int y) { return pixels.data() + static_cast<std::size_t>(y) * width; }
};

bool save_png(const Picture& picture, const std::string& file);  // false when the file cannot be written
