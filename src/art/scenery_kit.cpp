#include "art/scenery_kit.h"

#include "art/sky.h"

static double wave(double turns, Scenery::Form form) {
    double s = std::sin(turns * 2 * std::numbers::pi);
    if (form == Scenery::soft) return s;
    double half = 2 * std::abs(std::sin(turns * std::numbers::pi)) - 1;  // round heads, sharp valleys
    return form == Scenery::round ? half : -half;
}

Scenery& Scenery::hills(const Hills& h, Colour colour, Colour nearer) {
    for (int x = 0; x < picture.width; ++x) {
        double turns = static_cast<double>(x) / picture.width * h.waves + h.phase;
        double height = (wave(turns, h.form) + 0.5 * wave(2 * turns + 0.3, h.form)) / 1.5;
        double ripple = std::sin(x * 2 * std::numbers::pi / picture.width * 23) * 0.7;
        int top = whole(h.top - h.swing * height + ripple);
        crest[static_cast<std::size_t>(x)] = top;
        for (int y = std::max(top, 0); y < std::min(foot, picture.height); ++y)
            set(x, y, dithers(x, y, std::min((y - top - 4) / 36.0, h.melt)) ? nearer : colour);
    }
    return *this;
}

Scenery& Scenery::ball(Point middle, double across, double down, Colour colour) {
    for (int y = whole(middle.y - down); y <= middle.y + down; ++y)
        for (int x = whole(middle.x - across); x <= middle.x + across; ++x)
            if (std::hypot((x + 0.5 - middle.x) / across, (y + 0.5 - middle.y) / down) < 1) set(x, y, colour);
    return *this;
}

Scenery& Scenery::box(int x, int y, int width, int height, Colour colour) {
    for (int j = y; j < y + height; ++j)
        for (int i = x; i < x + width; ++i) set(i, j, colour);
    return *this;
}

Scenery& Scenery::cloud(Point middle, double across, double down, Colour colour) {
    for (int y = whole(middle.y - down); y <= middle.y + down; ++y)
        for (int x = whole(middle.x - across); x <= middle.x + across; ++x) {
            double lumps = 0.16 * std::sin(x * 0.21 + middle.y) + 0.1 * std::sin(x * 0.47 + y * 0.5);
            double from_middle = std::hypot((x + 0.5 - middle.x) / across, (y + 0.5 - middle.y) / down) + lumps;
            if (dithers(x, y, (1 - from_middle) * 3)) set(x, y, colour);
        }
    return *this;
}

Scenery& Scenery::stamp(std::string_view rows, int x, int y, const std::vector<Colour>& colours) {
    int width = static_cast<int>(rows.find('\n')), height = static_cast<int>(std::count(rows.begin(), rows.end(), '\n')) + 1;
    if (height == 1) width = static_cast<int>(rows.size());
    int left = x - width / 2, i = left, j = y - height;
    for (char sign : rows) {
        if (sign == '\n') i = left, ++j;
        else {
            if (sign >= 'a') set(i, j, colours[static_cast<std::size_t>(sign - 'a')]);
            ++i;
        }
    }
    return *this;
}
