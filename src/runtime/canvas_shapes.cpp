// Lines, boxes, triangles and circles on a canvas.
#include "runtime/coverage.h"
#include "runtime/ink.h"

using namespace painting;

namespace {

// Everything drawn in this file ends here, so the clipping is done here too: callers may pass rows
// off the target, or a reach whose end lies before its start, which paints nothing.
void row(Picture& target, int y, int from, int to, const Ink& ink) {
    from = std::max(from, 0);
    to = std::min(to, target.width);
    if (y < 0 || y >= target.height || from >= to) return;
    // An opaque colour hides what is below, so there is nothing to mix.
    if (ink.tint.opacity() == 255 && ink.blend == Blend::normal)
        return std::fill(target.row(y) + from, target.row(y) + to, ink.tint);
    // wash returns how many pixels it has dealt with; the loop below takes what is left, if
    // anything.
    if (ink.blend == Blend::normal) from += wash(target.row(y) + from, to - from, ink.tint);
    constexpr int piece = 64;
    thread_local Colour prepared[piece];
    // Filled once for all pieces, as no later piece is longer than the first: 150 pixels go as 64,
    // 64 and 22. This relies on compose not changing its source.
    std::fill_n(prepared, std::min(to - from, piece), ink.tint);
    for (; from < to; from += piece) compose(target.row(y) + from, prepared, std::min(to - from, piece), ink.blend);
}

void area(Picture& target, Area area, const Ink& ink) {
    area = area.within(all_of(target));
    for (int y = area.top; y < area.bottom; ++y) row(target, y, area.left, area.right, ink);
}

void shape(Picture& target, std::span<const Point> corners, const Ink& ink) {
    // The outline gives one reach for each row, so a shape has to be a single run across every
    // row.
    Outline outline(corners);
    Area seen = outline.around.within(all_of(target));
    for (int y = seen.top; y < seen.bottom; ++y) {
        auto [from, to] = outline.at(y);
        row(target, y, from, to, ink);
    }
}

// How many pixels of the target one pixel of the world covers, where something must stay visible.
int thickness(const Canvas& canvas) { return std::max(edge(canvas.zoom), 1); }

// A circle fills a square of whole pixels, so that it is even on all sides.
struct Round {
    int left, top, size;

    Round(const Canvas& canvas, Point middle, double radius) {
        Point at = placed(canvas, middle);
        size = edge(2 * radius * canvas.zoom);
        // Halving a whole number drops the remainder, so a circle of size 5 starts 2 pixels before
        // the middle.
        left = edge(at.x) - size / 2;
        top = edge(at.y) - size / 2;
    }
    Reach at(int y) const {
        // Half the chord through the middle of the row, by Pythagoras. In the top row of a circle
        // of size 5 the distance is 2, the half chord 1.5 and the gap 1, which leaves three
        // pixels.
        double from_middle = y + 0.5 - top - size / 2.0, half = size / 2.0;
        // The reversed reach is more than a sign of emptiness: row skips it, and in ring it forces
        // the hole shut where a neighbouring row lies outside.
        if (std::abs(from_middle) >= half) return {left + size, left};  // no row at all
        int gap = edge(half - std::sqrt(half * half - from_middle * from_middle));
        return {left + gap, left + size - gap};
    }
};

}

void Canvas::fill(Colour colour, double opacity, Blend blend) {
    area(target, all_of(target), Ink(colour, opacity, blend));
}

void Canvas::point(double x, double y, Colour colour, double opacity) {
    Point at = placed(*this, {x, y});
    // At zoom 3 the point is a square of 3 by 3 target pixels; below zoom 1 it still covers one.
    int left = edge(at.x), top = edge(at.y), size = thickness(*this);
    area(target, {left, top, left + size, top + size}, Ink(colour, opacity, Blend::normal));
}

void Canvas::line(Point from, Point to, Colour colour, double opacity, double width) {
    // Turns away a NaN as well as zero and negative widths.
    if (!(width > 0)) return;
    Ink ink(colour, opacity * std::min(width, 1.0), Blend::normal);  // below one pixel it grows paler, not thinner
    double thick = std::max(std::max(width, 1.0) * zoom, 1.0);
    Point a = placed(*this, from), b = placed(*this, to);
    if (thick > 1) {
        // Through the middles of the end pixels, and half a pixel beyond.
        double half = thick / 2, turn = direction_to(a, b), pixel = zoom / 2;
        Point along = polar(pixel, turn), aside = polar(half, turn + 90);
        // Moves from the corner of the end pixel to its middle, then outwards. At zoom 1 and width
        // 3, a line from (2, 5) to (6, 5) covers x from 2 to 7 and y from 4 to 7.
        a = a + Point{pixel, pixel} - along;
        b = b + Point{pixel, pixel} + along;
        const Point corners[] = {a + aside, b + aside, b - aside, a - aside};
        return shape(target, corners, ink);
    }
    // The loop walks along the longer axis, one pixel to a step, so a steep line has no gaps. The
    // axes are swapped here and swapped back when the pixel is painted.
    bool steep = std::abs(b.y - a.y) > std::abs(b.x - a.x);
    if (steep) {
        std::swap(a.x, a.y);
        std::swap(b.x, b.y);
    }
    if (a.x > b.x) std::swap(a, b);
    // A line that starts and ends in the same place has no slope to work out.
    double slope = b.x > a.x ? (b.y - a.y) / (b.x - a.x) : 0;
    int end = std::min(edge(b.x), (steep ? target.height : target.width) - 1);
    // Steps off the target are skipped, yet the height is still reckoned from the true start, so
    // clipping does not bend the line.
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
    // The four strips never overlap, or a translucent frame would be darker at its corners. In a
    // box one pixel high, upper and lower both land on the bottom, and just the first strip is
    // painted.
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
        // The hole is where this row and the rows one thickness above and below are all inside the
        // circle. At the top and bottom there is no hole, and the row is painted whole.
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
