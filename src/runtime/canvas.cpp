#include "runtime/canvas.h"

#include <cstring>
#include <span>

#include "runtime/font.h"
#include "runtime/sprite.h"
#include "runtime/wide_rows.h"

namespace {

using std::uint32_t;

// ---- One row of colours over another, four pixels at a time

using Four = uint32_t __attribute__((vector_size(16)));
using Signed = std::int32_t __attribute__((vector_size(16)));
using Channels = std::uint16_t __attribute__((vector_size(16)));  // two of each of the four pixels

Four load(const Colour* from) {
    Four four;
    std::memcpy(&four, from, sizeof four);
    return four;
}
void store(Colour* to, Four four) { std::memcpy(static_cast<void*>(to), &four, sizeof four); }

bool any(Four four) {
    std::uint64_t halves[2];
    std::memcpy(halves, &four, sizeof four);
    return halves[0] | halves[1];
}

Channels over_255(Channels product) {
    product += 128;
    return (product + (product >> 8)) >> 8;
}

// Channel by channel; 0 to 255 stand for 0 to 1.
Four times(Four a, Four b) {
    auto product = [](Four a, Four b) { return Four(over_255(Channels(a & 0xff00ff) * Channels(b & 0xff00ff))); };
    return product(a, b) | product(a >> 8, b >> 8) << 8;
}

Four between(Four a, Four b, Four share) {
    share &= 0xff00ff;
    Channels rest = Channels(share ^ 0xff00ff), taken = Channels(share);
    auto mixed = [&](Four a, Four b) {
        return Four(over_255(Channels(a & 0xff00ff) * rest + Channels(b & 0xff00ff) * taken));
    };
    return mixed(a, b) | mixed(a >> 8, b >> 8) << 8;
}

Four sum(Four a, Four b) {
    auto part = [](Four a, Four b) {
        Channels whole = Channels(a & 0xff00ff) + Channels(b & 0xff00ff);
        return Four(whole | Channels(whole > 255)) & 0xff00ff;
    };
    return part(a, b) | part(a >> 8, b >> 8) << 8;
}

Four opacity_everywhere(Four four) {
    four >>= 24;
    four |= four << 8;
    return four | four << 16;
}

constexpr uint32_t opaque = 0xff000000;

// Two colours that lie over or shine through each other, on ground that is itself see-through.
Colour joined(Colour a, int weight_a, Colour b, int weight_b, int opacity) {
    if (opacity == 0) return {};
    auto channel = [&](int from_a, int from_b) {
        return std::min((from_a * weight_a + from_b * weight_b + opacity / 2) / opacity, 255);
    };
    return Colour::with_opacity(
        rgb(channel(a.red(), b.red()), channel(a.green(), b.green()), channel(a.blue(), b.blue())).argb, opacity);
}

Colour over(Colour below, Colour above) {
    int rest = (below.opacity() * (255 - above.opacity()) + 127) / 255;
    return joined(above, above.opacity(), below, rest, above.opacity() + rest);
}

Colour added(Colour below, Colour above) {
    return joined(above, above.opacity(), below, below.opacity(), std::min(above.opacity() + below.opacity(), 255));
}

[[gnu::always_inline]] inline Four subtracted(Four below, Four above) {
    return times(below, ~times(above | opaque, opacity_everywhere(above)));
}

void blend_four(Colour* to, const Colour* from, Blend blend) {
    Four above = load(from), below = load(to);
    bool on_opaque = !any(~below & opaque);
    if (blend == Blend::subtract) {
        store(to, subtracted(below, above));
    } else if (blend == Blend::inside) {
        store(to, times(above, below | 0xffffff));
    } else if (on_opaque && blend == Blend::add) {
        store(to, sum(below, times(above, opacity_everywhere(above))));
    } else if (on_opaque) {
        store(to, between(below, above, opacity_everywhere(above)) | opaque);
    } else {
        for (int i = 0; i < 4; ++i) to[i] = blend == Blend::add ? added(to[i], from[i]) : over(to[i], from[i]);
    }
}

// Fewer than four pixels.
void blend_rest(Colour* to, const Colour* from, int count, Blend blend) {
    Colour below[4] = {black, black, black, black}, above[4];
    std::copy_n(to, count, below);
    std::copy_n(from, count, above);
    blend_four(below, above, blend);
    std::copy_n(below, count, to);
}

inline void compose(Colour* below, const Colour* above, int count, Blend blend) {
    int i = blend == Blend::normal && wide_rows::available ? wide_rows::lay(below, above, count) : 0;
    while (i + 4 <= count) {
        // Nearly all that is drawn consists of pixels that are either opaque or not there, and of long runs of both.
        for (; blend == Blend::normal && i + 16 <= count; i += 16) {
            Four run[4] = {load(above + i), load(above + i + 4), load(above + i + 8), load(above + i + 12)};
            if (!any(run[0] | run[1] | run[2] | run[3])) continue;
            if (any((run[0] & run[1] & run[2] & run[3] & opaque) ^ opaque)) break;
            for (int four = 0; four < 4; ++four) store(below + i + 4 * four, run[four]);
        }
        bool shines = blend != Blend::normal;
        for (int mixed = std::min(i + 16, count); !shines && i + 4 <= mixed; i += 4) {
            Four colours = load(above + i), there = Four(Signed(colours) < 0);
            shines = any((colours + 0x01000000) & 0xfe000000);
            if (shines) break;
            store(below + i, (colours & there) | (load(below + i) & ~there));
        }
        for (; shines && blend == Blend::normal && i + 4 <= count; i += 4) {  // a veil over opaque ground
            Four veil = load(above + i), ground = load(below + i);
            if (any(~ground & opaque)) break;
            shines = any((veil + 0x01000000) & 0xfe000000);
            store(below + i, between(ground, veil, opacity_everywhere(veil)) | opaque);
        }
        for (; blend == Blend::subtract && i + 4 <= count; i += 4)
            store(below + i, subtracted(load(below + i), load(above + i)));
        if (shines && i + 4 <= count) {
            blend_four(below + i, above + i, blend);
            i += 4;
        }
    }
    for (; i < count && blend == Blend::normal && above[i].opacity() % 255 == 0; ++i)
        if (above[i].opacity()) below[i] = above[i];
    if (i < count) blend_rest(below + i, above + i, count - i, blend);
}

// One see-through colour over opaque ground, as water lies over the whole view. Tells how far it got.
int wash(Colour* below, int count, Colour veil) {
    if (wide_rows::available) return wide_rows::wash(below, count, veil);
    const auto share = static_cast<std::uint16_t>(veil.opacity()), rest = static_cast<std::uint16_t>(255 - share);
    const Four above = Four{} + (veil.argb | opaque);
    const Channels even = Channels(above & 0xff00ff) * share + 128, odd = (Channels(above) >> 8) * share + 128;
    int i = 0;
    for (; i + 16 <= count; i += 16) {
        const Four run[4] = {load(below + i), load(below + i + 4), load(below + i + 8), load(below + i + 12)};
        if (any(~(run[0] & run[1] & run[2] & run[3]) & opaque)) break;
        for (int four = 0; four < 4; ++four) {
            const Channels low = (Channels(run[four]) & 255) * rest + even,
                           high = (Channels(run[four]) >> 8) * rest + odd;
            store(below + i + 4 * four, Four((low + (low >> 8)) >> 8 | ((high + (high >> 8)) & 0xff00)));
        }
    }
    return i;
}

// ---- How a picture's colours reach the target

struct Ink {
    Colour tint;  // its opacity is that of the whole
    bool silhouette;
    Blend blend;

    Ink(Colour colour, double opacity, Blend blend, bool silhouette = false)
        : tint(Colour::with_opacity(colour.argb, whole(colour.opacity() * share(opacity)))),
          silhouette(silhouette),
          blend(blend) {}
    explicit Ink(const Look& look) : Ink(look.tint, look.opacity, look.blend, look.silhouette) {}

    static double share(double opacity) { return opacity > 0 ? std::min(opacity, 1.0) : 0; }
    bool plain() const { return tint == white && !silhouette; }
    bool nothing() const { return tint.opacity() == 0 && blend != Blend::inside; }

    // Room for whole fours must follow the last colour.
    void prepare(Colour* colours, int count) const {
        if (plain()) return;
        uint32_t bleach = silhouette ? 0xffffff : 0;
        Four factor = Four{} + tint.argb;
        for (int i = 0; i < count; i += 4) store(colours + i, times(load(colours + i) | bleach, factor));
    }
};

// ---- Places

// The nearest edge between two pixels of the target. What is far away stays far away.
int edge(double place) {
    constexpr double far = 1 << 29;
    return whole(place > -far ? std::min(place, far) : -far);
}

// Where a place of the world stands on the target. Unzoomed it is rounded at once, so that a scaled thing keeps its
// shape while it moves by fractions.
Point placed(const Canvas& canvas, Point p) {
    Point on{(p.x - canvas.left) * canvas.zoom, (p.y - canvas.top) * canvas.zoom};
    if (canvas.zoom != 1) return on;
    return {std::floor(on.x + 0.5), std::floor(on.y + 0.5)};
}

struct Area {
    int left, top, right, bottom;
    Area within(const Area& other) const {
        return {std::max(left, other.left), std::max(top, other.top), std::min(right, other.right),
                std::min(bottom, other.bottom)};
    }
    bool empty() const { return right <= left || bottom <= top; }
};

Area all_of(const Picture& picture) { return {0, 0, picture.width, picture.height}; }

// ---- Pictures

constexpr int chunk = 512;  // the longest piece of a row that is prepared at once
thread_local Colour prepared[chunk];

// The nearest place inside a cut-out; also when it is no number at all.
double inside(double place, int from, int to) { return std::max<double>(from, std::min<double>(place, to - 1)); }

// The colour between four pixels, whole numbers being their middles.
Colour between(const Picture& source, const Area& cut, double u, double v) {
    u = inside(u, cut.left, cut.right);
    v = inside(v, cut.top, cut.bottom);
    int x = static_cast<int>(u), y = static_cast<int>(v), next = x + 1 < cut.right ? x + 1 : x;
    const Colour *upper = source.row(y), *lower = y + 1 < cut.bottom ? upper + source.width : upper;
    const Colour corners[] = {upper[x], upper[next], lower[x], lower[next]};
    if (corners[0] == corners[1] && corners[0] == corners[2] && corners[0] == corners[3]) return corners[0];
    int right = static_cast<int>((u - x) * 256), down = static_cast<int>((v - y) * 256);
    int weights[] = {(256 - right) * (256 - down), right * (256 - down), (256 - right) * down, right * down};
    float red = 0, green = 0, blue = 0, opacity = 0;
    for (int i = 0; i < 4; ++i) {
        float weight = static_cast<float>(weights[i]) * static_cast<float>(corners[i].opacity());
        red += weight * static_cast<float>(corners[i].red());
        green += weight * static_cast<float>(corners[i].green());
        blue += weight * static_cast<float>(corners[i].blue());
        opacity += weight;
    }
    if (opacity == 0) return {};
    auto channel = [opacity](float sum) { return static_cast<int>(sum / opacity + 0.5f); };
    return Colour::with_opacity(rgb(channel(red), channel(green), channel(blue)).argb,
                                static_cast<int>(opacity / 65536 + 0.5f));
}

void put(Colour* below, const Colour* above, int count, const Ink& ink) {
    if (ink.plain()) return compose(below, above, count, ink.blend);
    if (ink.blend != Blend::inside) {  // veils of fog and bubbles are mostly nothing, and nothing needs no tint
        auto is_clear = [](const Colour* at) { return !any(load(at) | load(at + 4) | load(at + 8) | load(at + 12)); };
        for (; count >= 16 && is_clear(above); count -= 16) {
            above += 16;
            below += 16;
        }
        while (count >= 16 && is_clear(above + count - 16)) count -= 16;
    }
    for (; count > 0; below += chunk, above += chunk, count -= chunk) {
        int now = std::min(count, chunk);
        std::copy_n(above, now, prepared);
        ink.prepare(prepared, now);
        compose(below, prepared, now, ink.blend);
    }
}

// The cut-out of a picture, stretched into an area of the target.
void stretch(Picture& target, const Picture& source, const Area& cut, const Area& into, bool mirrored, bool flipped,
             const Ink& ink, bool smooth) {
    Area seen = into.within(all_of(target));
    if (seen.empty() || cut.empty() || ink.nothing()) return;
    int width = cut.right - cut.left, height = cut.bottom - cut.top;
    bool unscaled = into.right - into.left == width && into.bottom - into.top == height;
    if (unscaled && !mirrored && !flipped) {
        const bool wide = wide_rows::available && ink.plain() && ink.blend == Blend::normal;
        const int count = seen.right - seen.left;
        for (int y = seen.top; y < seen.bottom; ++y) {
            const Colour* from = source.row(y - into.top + cut.top) + (seen.left - into.left + cut.left);
            Colour* to = target.row(y) + seen.left;
            const int done = wide ? wide_rows::lay(to, from, count) : 0;
            if (done < count) put(to + done, from + done, count - done, ink);
        }
        return;
    }
    double across = double(width) / (into.right - into.left), down = double(height) / (into.bottom - into.top);
    auto source_x = [&](int x) {
        double u = (x + 0.5 - into.left) * across;
        return cut.left + (mirrored ? width - u : u);
    };
    auto source_y = [&](int y) {
        double v = (y + 0.5 - into.top) * down;
        return cut.top + (flipped ? height - v : v);
    };
    int columns[chunk];
    for (int left = seen.left; left < seen.right; left += chunk) {
        int count = std::min(seen.right - left, chunk), kept = -1;
        for (int i = 0; i < count; ++i) columns[i] = static_cast<int>(source_x(left + i));
        for (int y = seen.top; y < seen.bottom; ++y) {
            int row = static_cast<int>(source_y(y));
            if (smooth && !unscaled) {
                for (int i = 0; i < count; ++i)
                    prepared[i] = between(source, cut, source_x(left + i) - 0.5, source_y(y) - 0.5);
                ink.prepare(prepared, count);
            } else if (row != kept) {  // enlarged, many rows show the same one
                const Colour* from = source.row(row);
                for (int i = 0; i < count; ++i) prepared[i] = from[columns[i]];
                ink.prepare(prepared, count);
                kept = row;
            }
            compose(target.row(y) + left, prepared, count, ink.blend);
        }
    }
}

// From where to where something covers a row.
struct Reach {
    int from, to;
};

// A shape without dents, of up to four corners.
class Outline {
public:
    Area around;

    explicit Outline(std::span<const Point> corners) {
        auto [left, right] = std::ranges::minmax(corners, {}, &Point::x);
        auto [top, bottom] = std::ranges::minmax(corners, {}, &Point::y);
        around = {edge(left.x), edge(top.y), edge(right.x), edge(bottom.y)};
        for (std::size_t i = 0; i < corners.size(); ++i) {
            Point upper = corners[i], lower = corners[(i + 1) % corners.size()];
            if (upper.y > lower.y) std::swap(upper, lower);  // so that neighbours share their edge to the last digit
            if (upper.y < lower.y) sides[count++] = {upper, lower.y, (lower.x - upper.x) / (lower.y - upper.y)};
        }
    }

    Reach at(int y) const {
        double from = INFINITY, to = -INFINITY, middle = y + 0.5;
        for (int i = 0; i < count; ++i) {
            const Side& side = sides[i];
            if (middle <= side.upper.y || middle > side.bottom) continue;
            double x = side.upper.x + (middle - side.upper.y) * side.slope;
            from = std::min(from, x);
            to = std::max(to, x);
        }
        return {edge(from), edge(to)};
    }

private:
    struct Side {
        Point upper;
        double bottom, slope;
    };
    Side sides[4];
    int count = 0;
};

// The cut-out of a picture with its corners at any four places: turned, slanted, or going off into the distance.
void warp(Picture& target, const Picture& source, const Area& cut, const Point (&corners)[4], const Ink& ink,
          bool smooth) {
    Outline outline(corners);
    Area seen = outline.around.within(all_of(target));
    if (seen.empty() || cut.empty() || ink.nothing()) return;

    // (u, v) from 0 to 1 in the picture stands at (a u + b v + c, d u + e v + f) / (g u + h v + 1) on the target.
    const auto& [p, q, r, s] = corners;
    Point right = q - r, down = s - r, bend = p - q + r - s;
    bool flat = std::abs(bend.x) + std::abs(bend.y) < 1e-6;  // nothing is farther away than the rest
    if (flat) bend = {};
    double area = right.x * down.y - down.x * right.y;
    if (area == 0) return;
    double g = (bend.x * down.y - bend.y * down.x) / area, h = (right.x * bend.y - right.y * bend.x) / area;
    double a = q.x - p.x + g * q.x, b = s.x - p.x + h * s.x, c = p.x;
    double d = q.y - p.y + g * q.y, e = s.y - p.y + h * s.y, f = p.y;

    // The way back, from a pixel of the target to the picture.
    double width = cut.right - cut.left, height = cut.bottom - cut.top;
    for (int y = seen.top; y < seen.bottom; ++y) {
        auto [from, to] = outline.at(y);
        from = std::max(from, seen.left);
        to = std::min(to, seen.right);
        double row = y + 0.5;
        double u_start = (c * h - b) * row + b * f - c * e, u_step = e - f * h;
        double v_start = (a - c * g) * row + c * d - a * f, v_step = f * g - d;
        double depth_start = (b * g - a * h) * row + a * e - b * d, depth_step = d * h - e * g;
        double nearness = 1 / depth_start;
        for (int left = from; left < to; left += chunk) {
            int count = std::min(to - left, chunk);
            for (int i = 0; i < count; ++i) {
                double x = left + i + 0.5;
                if (!flat) nearness = 1 / (depth_step * x + depth_start);
                double u = (u_step * x + u_start) * nearness * width + cut.left;
                double v = (v_step * x + v_start) * nearness * height + cut.top;
                prepared[i] = smooth ? between(source, cut, u - 0.5, v - 0.5)
                                     : source.at(static_cast<int>(inside(u, cut.left, cut.right)),
                                                 static_cast<int>(inside(v, cut.top, cut.bottom)));
            }
            ink.prepare(prepared, count);
            compose(target.row(y) + left, prepared, count, ink.blend);
        }
    }
}

// The cut-out of a picture as its look has it, with its origin at a place of the world.
void show(const Canvas& canvas, const Picture& source, const Area& cut, Point origin, double x, double y,
          const Look& look) {
    Point at = placed(canvas, {x, y});
    double across = look.xscale * canvas.zoom, down = look.yscale * canvas.zoom;
    double left = -origin.x * across, right = left + (cut.right - cut.left) * across;
    double top = -origin.y * down, bottom = top + (cut.bottom - cut.top) * down;
    if (look.turn == 0 || std::fmod(look.turn, 360) == 0) {
        Area into{edge(at.x + std::min(left, right)), edge(at.y + std::min(top, bottom)),
                  edge(at.x + std::max(left, right)), edge(at.y + std::max(top, bottom))};
        return stretch(canvas.target, source, cut, into, across < 0, down < 0, Ink(look), look.smooth);
    }
    Point axis = polar(1, look.turn);
    auto turned = [&](double px, double py) {
        return at + Point{px * axis.x - py * axis.y, px * axis.y + py * axis.x};
    };
    warp(canvas.target, source, cut,
         {turned(left, top), turned(right, top), turned(right, bottom), turned(left, bottom)}, Ink(look), look.smooth);
}

// ---- Shapes

void row(Picture& target, int y, int from, int to, const Ink& ink) {
    from = std::max(from, 0);
    to = std::min(to, target.width);
    if (y < 0 || y >= target.height || from >= to) return;
    if (ink.tint.opacity() == 255 && ink.blend == Blend::normal)
        return std::fill(target.row(y) + from, target.row(y) + to, ink.tint);
    if (ink.blend == Blend::normal) from += wash(target.row(y) + from, to - from, ink.tint);
    constexpr int piece = 64;
    std::fill_n(prepared, std::min(to - from, piece), ink.tint);
    for (; from < to; from += piece) compose(target.row(y) + from, prepared, std::min(to - from, piece), ink.blend);
}

void area(Picture& target, Area area, const Ink& ink) {
    area = area.within(all_of(target));
    for (int y = area.top; y < area.bottom; ++y) row(target, y, area.left, area.right, ink);
}

void shape(Picture& target, std::span<const Point> corners, const Ink& ink) {
    Outline outline(corners);
    Area seen = outline.around.within(all_of(target));
    for (int y = seen.top; y < seen.bottom; ++y) {
        auto [from, to] = outline.at(y);
        row(target, y, from, to, ink);
    }
}

Area pixels(const Canvas& canvas, const Box& box) {
    Point from = placed(canvas, {box.left, box.top}), to = placed(canvas, {box.right, box.bottom});
    return {edge(from.x), edge(from.y), edge(to.x), edge(to.y)};
}

// How many pixels of the target one pixel of the world covers, where something must stay visible.
int thickness(const Canvas& canvas) { return std::max(edge(canvas.zoom), 1); }

// A circle fills a square of whole pixels, so that it is even on all sides.
struct Round {
    int left, top, size;

    Round(const Canvas& canvas, Point middle, double radius) {
        Point at = placed(canvas, middle);
        size = edge(2 * radius * canvas.zoom);
        left = edge(at.x) - size / 2;
        top = edge(at.y) - size / 2;
    }
    Reach at(int y) const {
        double from_middle = y + 0.5 - top - size / 2.0, half = size / 2.0;
        if (std::abs(from_middle) >= half) return {left + size, left};  // no row at all
        int gap = edge(half - std::sqrt(half * half - from_middle * from_middle));
        return {left + gap, left + size - gap};
    }
};

// ---- Text

// The first letter of a text, which it takes off. A torn or unknown one comes out as a question mark.
char32_t next_letter(std::string_view& text) {
    auto byte = [&](std::size_t i) { return static_cast<unsigned char>(text[i]); };
    char32_t letter = byte(0);
    std::size_t length = letter < 0x80 ? 1 : letter >> 5 == 6 ? 2 : letter >> 4 == 14 ? 3 : letter >> 3 == 30 ? 4 : 0;
    if (length > 1) letter &= 0x7f >> length;
    for (std::size_t i = 1; i < length; ++i) {
        if (i >= text.size() || byte(i) >> 6 != 2)
            length = 0;
        else
            letter = letter << 6 | (byte(i) & 63);
    }
    text.remove_prefix(std::max<std::size_t>(length, 1));
    return length ? letter : U'?';
}

// Calls visit(glyph, pen) for each letter of a line; returns how far the last one's ink reaches.
template <class Visit>
double each_letter(std::string_view line, const Font& font, Visit visit) {
    double pen = 0, end = 0;
    while (!line.empty()) {
        const Font::Glyph& glyph = font.glyph(next_letter(line));
        visit(glyph, pen);
        end = std::max<double>(end, pen + (glyph.shape.width ? glyph.shape.width : glyph.advance));
        pen += glyph.advance;
    }
    return end;
}

template <class Visit>
void each_line(std::string_view text, Visit visit) {
    for (int number = 0;; ++number) {
        std::size_t end = text.find('\n');
        visit(text.substr(0, end), number);
        if (end == text.npos) return;
        text.remove_prefix(end + 1);
    }
}

double line_width(std::string_view line, const Letters& letters) {
    return each_letter(line, *letters.font, [](auto&, double) {}) * letters.scale;
}

double line_step(const Letters& letters) { return (letters.line ? letters.line : letters.font->line) * letters.scale; }

}

Box Canvas::view() const { return {left, top, left + target.width / zoom, top + target.height / zoom}; }

void Canvas::clear(Colour colour) {
    if (target.height == 0) return;
    std::fill_n(target.row(0), target.width, colour);
    for (int y = 1; y < target.height; y++)
        std::copy_n(target.row(0), target.width, target.row(y));  // quicker than filling
}

void Canvas::fill(Colour colour, double opacity, Blend blend) {
    area(target, all_of(target), Ink(colour, opacity, blend));
}

void Canvas::sprite(const Sprite& sprite, double frame, double x, double y, const Look& look) {
    // However it is turned, it reaches no farther than this; what is out of view need not even be painted.
    double reach = (std::abs(sprite.origin.x) + sprite.width) * std::abs(look.xscale) +
                   (std::abs(sprite.origin.y) + sprite.height) * std::abs(look.yscale);
    if (!view().grown(reach + 1).contains({x, y})) return;
    picture(sprite.frame(frame), x, y, look, sprite.origin);
}

void Canvas::picture(const Picture& picture, double x, double y, const Look& look, Point origin) {
    show(*this, picture, all_of(picture), origin, x, y, look);
}

void Canvas::part(const Picture& picture, const Box& source, double x, double y, const Look& look) {
    Area wanted{edge(source.left), edge(source.top), edge(source.right), edge(source.bottom)};
    Area cut = wanted.within(all_of(picture));
    if (!cut.empty()) show(*this, picture, cut, Point(wanted.left - cut.left, wanted.top - cut.top), x, y, look);
}

void Canvas::stretched(const Picture& picture, const Box& into, const Look& look) {
    stretch(target, picture, all_of(picture), pixels(*this, into), false, false, Ink(look), look.smooth);
}

void Canvas::tiled(const Picture& picture, double x, double y, const Look& look, bool down_too) {
    Point first = placed(*this, {x, y});
    double width = picture.width * std::abs(look.xscale) * zoom, height = picture.height * std::abs(look.yscale) * zoom;
    if (!(width >= 1 && height >= 1)) return;
    // Counted from the view's edge, since backdrops drift on for ever.
    double left = first.x - std::ceil(first.x / width) * width;
    double upper = down_too ? first.y - std::ceil(first.y / height) * height : first.y;
    Ink ink(look);
    for (int row = 0; upper + row * height < target.height && (down_too || row == 0); ++row) {
        int top = edge(upper + row * height), bottom = edge(upper + (row + 1) * height);
        for (int column = 0; left + column * width < target.width; ++column) {
            Area into{edge(left + column * width), top, edge(left + (column + 1) * width), bottom};
            stretch(target, picture, all_of(picture), into, look.xscale < 0, look.yscale < 0, ink, look.smooth);
        }
    }
}

void Canvas::quad(const Picture& picture, const Point (&corners)[4], const Look& look) {
    warp(target, picture, all_of(picture),
         {placed(*this, corners[0]), placed(*this, corners[1]), placed(*this, corners[2]), placed(*this, corners[3])},
         Ink(look), look.smooth);
}

void Canvas::point(double x, double y, Colour colour, double opacity) {
    Point at = placed(*this, {x, y});
    int left = edge(at.x), top = edge(at.y), size = thickness(*this);
    area(target, {left, top, left + size, top + size}, Ink(colour, opacity, Blend::normal));
}

void Canvas::line(Point from, Point to, Colour colour, double opacity, double width) {
    if (!(width > 0)) return;
    Ink ink(colour, opacity * std::min(width, 1.0), Blend::normal);  // below one pixel it grows paler, not thinner
    double thick = std::max(std::max(width, 1.0) * zoom, 1.0);
    Point a = placed(*this, from), b = placed(*this, to);
    if (thick > 1) {
        // Through the middles of the end pixels, and half a pixel beyond.
        double half = thick / 2, turn = direction_to(a, b), pixel = zoom / 2;
        Point along = polar(pixel, turn), aside = polar(half, turn + 90);
        a = a + Point{pixel, pixel} - along;
        b = b + Point{pixel, pixel} + along;
        const Point corners[] = {a + aside, b + aside, b - aside, a - aside};
        return shape(target, corners, ink);
    }
    bool steep = std::abs(b.y - a.y) > std::abs(b.x - a.x);
    if (steep) {
        std::swap(a.x, a.y);
        std::swap(b.x, b.y);
    }
    if (a.x > b.x) std::swap(a, b);
    double slope = b.x > a.x ? (b.y - a.y) / (b.x - a.x) : 0;
    int end = std::min(edge(b.x), (steep ? target.height : target.width) - 1);
    for (int x = std::max(edge(a.x), 0); x <= end; ++x) {
        int y = edge(a.y + (x - a.x) * slope);
        steep ? row(target, x, y, y + 1, ink) : row(target, y, x, x + 1, ink);
    }
}

void Canvas::box(const Box& box, Colour colour, double opacity, Blend blend) {
    area(target, pixels(*this, box), Ink(colour, opacity, blend));
}

void Canvas::frame(const Box& box, Colour colour, double opacity) {
    auto [left, top, right, bottom] = pixels(*this, box);
    Ink ink(colour, opacity, Blend::normal);
    int size = thickness(*this), upper = std::min(top + size, bottom), lower = std::max(bottom - size, upper);
    int inner = std::min(left + size, right);
    area(target, {left, top, right, upper}, ink);
    area(target, {left, lower, right, bottom}, ink);
    area(target, {left, upper, inner, lower}, ink);
    area(target, {std::max(right - size, inner), upper, right, lower}, ink);
}

void Canvas::triangle(Point a, Point b, Point c, Colour colour, double opacity) {
    const Point corners[] = {placed(*this, a), placed(*this, b), placed(*this, c)};
    shape(target, corners, Ink(colour, opacity, Blend::normal));
}

void Canvas::circle(Point middle, double radius, Colour colour, double opacity, Blend blend) {
    Round round(*this, middle, radius);
    Ink ink(colour, opacity, blend);
    for (int y = std::max(round.top, 0); y < std::min(round.top + round.size, target.height); ++y)
        row(target, y, round.at(y).from, round.at(y).to, ink);
}

void Canvas::ring(Point middle, double radius, Colour colour, double opacity) {
    Round round(*this, middle, radius);
    Ink ink(colour, opacity, Blend::normal);
    int size = thickness(*this);
    for (int y = std::max(round.top, 0); y < std::min(round.top + round.size, target.height); ++y) {
        // The edge is what has a neighbour outside.
        Reach outer = round.at(y), above = round.at(y - size), below = round.at(y + size);
        int from = std::max({outer.from + size, above.from, below.from});
        int to = std::min({outer.to - size, above.to, below.to});
        if (from >= to) {
            row(target, y, outer.from, outer.to, ink);
        } else {
            row(target, y, outer.from, from, ink);
            row(target, y, to, outer.to, ink);
        }
    }
}

void Canvas::text(std::string_view text, double x, double y, const Letters& letters) {
    if (!letters.font) return;
    Size size = text_size(text, letters);
    if (letters.outline.opacity() && letters.opacity < 1) {
        // Letters and outline overlap, so they fade as one picture.
        Point corner = placed(*this, {x - letters.across * size.width, y - letters.down * size.height});
        double margin = (letters.font->line * letters.scale + 2) * zoom;
        Area place = Area{edge(corner.x - margin), edge(corner.y - margin), edge(corner.x + size.width * zoom + margin),
                          edge(corner.y + size.height * zoom + margin)}
                         .within(all_of(target));
        if (place.empty()) return;
        Picture apart(place.right - place.left, place.bottom - place.top);
        Letters solid = letters;
        solid.opacity = 1;
        Canvas(apart, left + place.left / zoom, top + place.top / zoom, zoom).text(text, x, y, solid);
        return Canvas(target).picture(apart, place.left, place.top, {.opacity = letters.opacity});
    }
    auto write = [&](double dx, double dy, Colour colour) {
        Look look{.xscale = letters.scale, .yscale = letters.scale, .opacity = letters.opacity, .tint = colour};
        each_line(text, [&](std::string_view line, int number) {
            double start = x + dx - letters.across * line_width(line, letters);
            double height = y + dy - letters.down * size.height + number * line_step(letters);
            each_letter(line, *letters.font, [&](const Font::Glyph& glyph, double pen) {
                picture(glyph.shape, start, height, look, Point(-pen, -glyph.rise));
            });
        });
    };
    if (letters.outline.opacity())
        for (int dy : {-1, 0, 1})
            for (int dx : {-1, 0, 1})
                if (dx || dy) write(dx, dy, letters.outline);
    write(0, 0, letters.colour);
}

Size text_size(std::string_view text, const Letters& letters) {
    Size size;
    if (!letters.font || text.empty()) return size;
    each_line(text, [&](std::string_view line, int number) {
        size.width = std::max(size.width, line_width(line, letters));
        size.height = number * line_step(letters) + letters.font->line * letters.scale;
    });
    return size;
}
