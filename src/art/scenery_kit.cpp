/*
 * Paints the flat shapes of a background layer and keeps, for each column, the row where the last
 * line of hills or clouds begins. Hills and cloud banks write those crests, and figures placed on
 * the ground read them, so the ground has to be drawn first. Shapes cover one another in the order
 * of the calls and go through one setter that wraps x round the picture; light mixes with what is
 * there already.
 */
#include "art/scenery_kit.h"

#include "art/sky.h"

Tones tones(const WorldLook& look, int near) {
    // The nearest hills have no nearer colour to borrow and go towards ink; the farthest take
    // sky[3] as what lies behind them.
    const Colour hill = look.hills[near], nearer = near < 2 ? look.hills[near + 1] : mix(hill, Ink, 0.35);
    const Colour farther = near > 0 ? look.hills[near - 1] : look.sky[3];
    constexpr double glow[] = {0.5, 0.75, 0.85};
    return {hill, nearer, mix(hill, farther, 0.35 + 0.1 * near), mix(hill, nearer, 0.5),
            mix(hill, look.accent, glow[near])};
}

static double wave(double turns, Scenery::Form form) {
    double s = std::sin(turns * 2 * std::numbers::pi);
    if (form == Scenery::soft) return s;
    // Half a sine turn per wave, made positive: whole turns give -1 and 0.5 gives 1, so a wave is
    // as long as in the soft form.
    double half = 2 * std::abs(std::sin(turns * std::numbers::pi)) - 1;  // round heads, sharp valleys
    return form == Scenery::round ? half : -half;
}

// From one colour to another over two tones between them, which dither more calmly than the two would alone.
class Melting {
public:
    Melting(Colour from, Colour to) : tones{from, mix(from, to, 1.0 / 3), mix(from, to, 2.0 / 3), to} {}
    Colour at(int x, int y, double share) const {
        double step = std::clamp(share, 0.0, 1.0) * 3;
        int tone = static_cast<int>(step);
        // A share of 0.5 is step 1.5, so tones 1 and 2 are dithered at 0.5; at share 1, step >
        // tone is false and tone 3 is the last one read.
        return tones[tone + (step > tone && dithers(x, y, step - tone))];
    }

private:
    Colour tones[4];
};

Scenery& Scenery::hills(const Hills& h, Colour colour, Colour nearer) {
    const Melting melting(colour, nearer);
    for (int x = 0; x < picture.width; ++x) {
        double turns = static_cast<double>(x) / picture.width * h.waves + h.phase;
        // The divisor 1.5 is the sum of both waves' heights and keeps the crest within swing.
        double height = (wave(turns, h.form) + 0.5 * wave(2 * turns + 0.3, h.form)) / 1.5;
        double ripple = std::sin(x * 2 * std::numbers::pi / picture.width * 23) * 0.7;
        int top = whole(h.top - h.swing * height + ripple);
        crest[static_cast<std::size_t>(x)] = top;
        // The melting starts 4 rows below the crest; with melt at 0.75 it goes no further after 4
        // + 27 = 31 rows.
        for (int y = std::max(top, 0); y < std::min(foot, picture.height); ++y)
            set(x, y, melting.at(x, y, std::min((y - top - 4) / 36.0, h.melt)));
    }
    return *this;
}

Scenery& Scenery::ball(Point middle, double across, double down, Colour colour) {
    for (int y = whole(middle.y - down); y <= middle.y + down; ++y)
        for (int x = whole(middle.x - across); x <= middle.x + across; ++x)
            if (std::hypot((x + 0.5 - middle.x) / across, (y + 0.5 - middle.y) / down) < 1) set(x, y, colour);
    return *this;
}

Scenery& Scenery::flat(const std::vector<Point>& corners, Colour colour) {
    Box around{1e9, 1e9, -1e9, -1e9};
    for (Point c : corners)
        around = {std::min(around.left, c.x), std::min(around.top, c.y), std::max(around.right, c.x),
                  std::max(around.bottom, c.y)};
    for (int y = whole(around.top); y < around.bottom; ++y)
        for (int x = whole(around.left); x < around.right; ++x) {
            bool inside = false;
            for (std::size_t i = 0, j = corners.size() - 1; i < corners.size(); j = i++) {
                Point a = corners[i], b = corners[j], p{x + 0.5, y + 0.5};
                // Each edge crossed to the right of the point flips inside. The first test also
                // rules out level edges, so the division never meets zero.
                if ((a.y > p.y) != (b.y > p.y) && p.x < (b.x - a.x) * (p.y - a.y) / (b.y - a.y) + a.x) inside = !inside;
            }
            if (inside) set(x, y, colour);
        }
    return *this;
}

Scenery& Scenery::cumulus(const std::vector<Puff>& puffs, const Tones& t) {
    // Three times the same heap, each time a little smaller and nearer to the light.
    const struct {
        Colour colour;
        double size, left, up;
    } coats[] = {{t.shade, 1, 0, 0}, {t.hill, 0.9, 0.06, 0.1}, {t.lit, 0.74, 0.15, 0.24}};
    // Coat by coat, not puff by puff, or one puff's shade would cover its neighbour's light.
    for (auto& coat : coats)
        for (auto& p : puffs) {
            Point middle = p.middle - Point{p.size * coat.left, p.size * coat.up};
            ball(middle, p.size * coat.size, p.size * coat.size, coat.colour);
        }
    return *this;
}

Scenery& Scenery::bank(double top, double size, const Tones& t, double seed) {
    const int count = whole(picture.width / size);
    std::vector<Puff> puffs;
    for (int i = 0; i < count; ++i) {
        double reach = size * (1 + 0.28 * std::sin(i * 1.7 + 2 * seed));
        puffs.push_back({{i * static_cast<double>(picture.width) / count,
                          top + size * 1.75 + 0.45 * size * std::sin(i * 2.4 + seed)},
                         reach});
    }
    cumulus(puffs, t);
    const Melting melting(t.hill, t.nearer);
    for (int x = 0; x < picture.width; ++x)
        for (int y = whole(top + size * 1.75); y < foot; ++y)
            if (dithers(x, y, (y - top - size * 1.75) / 6))
                set(x, y, melting.at(x, y, std::min((y - top - size * 2.3) / 36, 0.75)));
    // The crest of a bank is read back from the picture: the first row from top down that is not
    // clear, or foot if there is none.
    for (int x = 0; x < picture.width; ++x)
        for (int& y = crest[static_cast<std::size_t>(x)] = std::max(whole(top), 0);
             y < foot && !picture.at(x, y).opacity();)
            ++y;
    return *this;
}

Scenery& Scenery::box(int x, int y, int width, int height, Colour colour) {
    for (int j = y; j < y + height; ++j)
        for (int i = x; i < x + width; ++i) set(i, j, colour);
    return *this;
}

Scenery& Scenery::shine(int x, int y, Colour colour, double share) {
    const Colour there = picture.get(wrapped(x), y);
    if (there.opacity())
        set(x, y, mix(there, colour, share));
    else
        set(x, y, Colour::with_opacity(colour.argb, whole(255 * share)));
    return *this;
}

Scenery& Scenery::glow(Point middle, double radius, Colour colour) {
    for (int y = whole(middle.y - radius); y <= middle.y + radius; ++y)
        for (int x = whole(middle.x - radius); x <= middle.x + radius; ++x) {
            double away = distance({x + 0.5, y + 0.5}, middle) / radius;
            if (away < 1) shine(x, y, colour, away < 0.55 ? 0.24 : 0.1);
        }
    return *this;
}

Scenery& Scenery::cloud(Point middle, double across, double down, Colour colour) {
    for (int y = whole(middle.y - down); y <= middle.y + down; ++y)
        for (int x = whole(middle.x - across); x <= middle.x + across; ++x) {
            double lumps = 0.16 * std::sin(x * 0.21 + middle.y) + 0.1 * std::sin(x * 0.47 + y * 0.5);
            double from_middle = std::hypot((x + 0.5 - middle.x) / across, (y + 0.5 - middle.y) / down) + lumps;
            // Solid up to two thirds of the way out, then thinning to nothing; the lumps shift
            // that edge by up to 0.26.
            if (dithers(x, y, (1 - from_middle) * 3)) set(x, y, colour);
        }
    return *this;
}

Scenery& Scenery::stamp(std::string_view rows, int x, int y, const std::vector<Colour>& colours) {
    int width = static_cast<int>(rows.find('\n')),
        height = static_cast<int>(std::count(rows.begin(), rows.end(), '\n')) + 1;
    // Without a line break find gives npos, which is no width. Otherwise the first row alone sets
    // it, so that row must be as long as the longest for the figure to stand in the middle.
    if (height == 1) width = static_cast<int>(rows.size());
    int left = x - width / 2, i = left, j = y - height;
    for (char sign : rows) {
        if (sign == '\n') {
            i = left;
            ++j;
        } else {
            if (sign >= 'a') set(i, j, colours[static_cast<std::size_t>(sign - 'a')]);
            ++i;
        }
    }
    return *this;
}
