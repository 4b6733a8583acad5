// The canvas, and how it shows pictures. Shapes and text have files of their own.
#include "runtime/canvas.h"

#include "runtime/coverage.h"
#include "runtime/ink.h"
#include "runtime/sprite.h"
#include "runtime/wide_rows.h"

using namespace painting;

namespace {

// Scratch space for one run of source colours, shared by stretch and warp and separate for each
// thread. It holds chunk pixels, which is why both work in pieces no longer than that. The order
// is fixed: fill it, let the ink prepare it in place, then compose it onto the target.
thread_local Colour prepared[chunk];

// The nearest place inside a cut-out; also when it is no number at all.
double inside(double place, int from, int to) { return std::max<double>(from, std::min<double>(place, to - 1)); }

// The colour between four pixels, whole numbers being their middles.
Colour between(const Picture& source, const Area& cut, double u, double v) {
    // The clamp comes before the casts below, which need a finite number in range. A NaN passes
    // through min and is then dropped by max, which returns its first argument; with the arguments
    // of inside swapped it would get through.
    u = inside(u, cut.left, cut.right);
    v = inside(v, cut.top, cut.bottom);
    // On the last column or row of the cut-out the neighbour is the pixel itself, so nothing from
    // beyond the cut-out bleeds in and no read goes past it.
    int x = static_cast<int>(u), y = static_cast<int>(v), next = x + 1 < cut.right ? x + 1 : x;
    const Colour *upper = source.row(y), *lower = y + 1 < cut.bottom ? upper + source.width : upper;
    const Colour corners[] = {upper[x], upper[next], lower[x], lower[next]};
    // Even surfaces need no mixing, and their colour comes back exactly.
    if (corners[0] == corners[1] && corners[0] == corners[2] && corners[0] == corners[3]) return corners[0];
    // Fractions in steps of 1/256, so the four weights add up to 65536. A quarter to the right and
    // half down gives 64 and 128, and weights of 24576, 8192, 24576 and 8192.
    int right = static_cast<int>((u - x) * 256), down = static_cast<int>((v - y) * 256);
    int weights[] = {(256 - right) * (256 - down), right * (256 - down), (256 - right) * down, right * down};
    float red = 0, green = 0, blue = 0, opacity = 0;
    for (int i = 0; i < 4; ++i) {
        // Colours count by their opacity too, or the hidden colour of transparent pixels would
        // show at edges. Halfway between opaque white and transparent black the result is still
        // white, with opacity 128.
        float weight = static_cast<float>(weights[i]) * static_cast<float>(corners[i].opacity());
        red += weight * static_cast<float>(corners[i].red());
        green += weight * static_cast<float>(corners[i].green());
        blue += weight * static_cast<float>(corners[i].blue());
        opacity += weight;
    }
    // Four transparent pixels leave nothing to divide by.
    if (opacity == 0) return {};
    auto channel = [opacity](float sum) { return static_cast<int>(sum / opacity + 0.5f); };
    return Colour::with_opacity(rgb(channel(red), channel(green), channel(blue)).argb,
                                static_cast<int>(opacity / 65536 + 0.5f));
}

// The cut-out of a picture, stretched into an area of the target.
void stretch(Picture& target, const Picture& source, const Area& cut, const Area& into, bool mirrored, bool flipped,
             const Ink& ink, bool smooth) {
    Area seen = into.within(all_of(target));
    // Past this line the cut-out and the area both have a width and a height, so the divisions
    // below cannot meet a zero.
    if (seen.empty() || cut.empty() || ink.nothing()) return;
    int width = cut.right - cut.left, height = cut.bottom - cut.top;
    bool unscaled = into.right - into.left == width && into.bottom - into.top == height;
    // Same size and same way round: whole rows go straight across, without the scratch space.
    if (unscaled && !mirrored && !flipped) {
        const bool wide = wide_rows::available && ink.plain() && ink.blend == Blend::normal;
        const int count = seen.right - seen.left;
        for (int y = seen.top; y < seen.bottom; ++y) {
            // What was clipped off on the target is skipped in the source as well. With into.left
            // at -3 and cut.left at 10, the first pixel read is column 13.
            const Colour* from = source.row(y - into.top + cut.top) + (seen.left - into.left + cut.left);
            Colour* to = target.row(y) + seen.left;
            // The wide version reports how many pixels it has done, and the ink lays the rest of
            // the row.
            const int done = wide ? wide_rows::lay(to, from, count) : 0;
            if (done < count) ink.lay(to + done, from + done, count - done);
        }
        return;
    }
    double across = double(width) / (into.right - into.left), down = double(height) / (into.bottom - into.top);
    auto source_x = [&](int x) {
        // Measured at the pixel's middle, which keeps the place strictly inside the cut-out,
        // mirrored or not, so the nearest-pixel path needs no clamp. Four pixels stretched to
        // eight: the first target pixel reads 0.25, the last 3.75, and mirroring swaps the two.
        double u = (x + 0.5 - into.left) * across;
        return cut.left + (mirrored ? width - u : u);
    };
    auto source_y = [&](int y) {
        double v = (y + 0.5 - into.top) * down;
        return cut.top + (flipped ? height - v : v);
    };
    int columns[chunk];
    // The target is done in upright strips of at most chunk pixels, so the source columns are
    // worked out once for a strip and serve all its rows.
    for (int left = seen.left; left < seen.right; left += chunk) {
        // No source row has the number -1, so the first row of each strip is fetched afresh; the
        // scratch space still holds the strip before.
        int count = std::min(seen.right - left, chunk), kept = -1;
        for (int i = 0; i < count; ++i) columns[i] = static_cast<int>(source_x(left + i));
        for (int y = seen.top; y < seen.bottom; ++y) {
            int row = static_cast<int>(source_y(y));
            // A picture that is merely mirrored meets its source pixels exactly, so smoothing is
            // left out there. The halves taken off below turn pixel edges into the pixel middles
            // that between counts from.
            if (smooth && !unscaled) {
                for (int i = 0; i < count; ++i)
                    prepared[i] = between(source, cut, source_x(left + i) - 0.5, source_y(y) - 0.5);
                ink.prepare(prepared, count);
            } else if (row != kept) {  // enlarged, many rows show the same one
                const Colour* from = source.row(row);
                for (int i = 0; i < count; ++i) prepared[i] = from[columns[i]];
                // Inside the branch on purpose: preparing a kept row again would apply the ink
                // twice. Keeping it also relies on compose leaving the prepared colours as they
                // are.
                ink.prepare(prepared, count);
                kept = row;
            }
            compose(target.row(y) + left, prepared, count, ink.blend);
        }
    }
}

// The cut-out of a picture with its corners at any four places: turned, slanted, or going off into the distance.
void warp(Picture& target, const Picture& source, const Area& cut, const Point (&corners)[4], const Ink& ink,
          bool smooth) {
    Outline outline(corners);
    Area seen = outline.around.within(all_of(target));
    if (seen.empty() || cut.empty() || ink.nothing()) return;

    // (u, v) from 0 to 1 in the picture stands at (a u + b v + c, d u + e v + f) / (g u + h v + 1) on the target.
    const auto& [p, q, r, s] = corners;
    // The corner at (1, 1) gives two equations, g * right + h * down = bend, solved below by
    // Cramer's rule. For a parallelogram bend is zero, and so are g and h.
    Point right = q - r, down = s - r, bend = p - q + r - s;
    bool flat = std::abs(bend.x) + std::abs(bend.y) < 1e-6;  // nothing is farther away than the rest
    if (flat) bend = {};
    double area = right.x * down.y - down.x * right.y;
    // With q, r and s on one line the equations have no single solution, and nothing is painted.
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
        // These are the rows of the inverse matrix, without its determinant, which cancels when u
        // and v are divided by the depth. For a square from (0, 0) to (10, 10), u_step is 10 and
        // the depth 100, so x = 2.5 gives u = 0.25.
        double u_start = (c * h - b) * row + b * f - c * e, u_step = e - f * h;
        double v_start = (a - c * g) * row + c * d - a * f, v_step = f * g - d;
        double depth_start = (b * g - a * h) * row + a * e - b * d, depth_step = d * h - e * g;
        // Without perspective depth_step is zero, so one division serves the whole row.
        const double nearness = 1 / depth_start;
        for (int left = from; left < to; left += chunk) {
            int count = std::min(to - left, chunk);
            double us[chunk], vs[chunk];  // first all places, then all colours: so several are worked out at once
            for (int i = 0; i < count; ++i) {
                double x = left + i + 0.5;
                double near = flat ? nearness : 1 / (depth_step * x + depth_start);
                us[i] = (u_step * x + u_start) * near * width + cut.left;
                vs[i] = (v_step * x + v_start) * near * height + cut.top;
            }
            // Places at a slanted edge can fall just outside the cut-out. The smooth path clamps
            // within between, the other has to do it here.
            for (int i = 0; i < count; ++i)
                prepared[i] = smooth ? between(source, cut, us[i] - 0.5, vs[i] - 0.5)
                                     : source.at(static_cast<int>(inside(us[i], cut.left, cut.right)),
                                                 static_cast<int>(inside(vs[i], cut.top, cut.bottom)));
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
    // Measured from the origin, and reversed when the scale is negative: 32 pixels with origin 8
    // and xscale -1 run from 8 to -24. The unturned path sorts the two ends and hands the
    // mirroring on as a flag.
    double left = -origin.x * across, right = left + (cut.right - cut.left) * across;
    double top = -origin.y * down, bottom = top + (cut.bottom - cut.top) * down;
    // Whole turns such as 720 or -360 count as none and take the path that keeps pixels exact.
    if (look.turn == 0 || std::fmod(look.turn, 360) == 0) {
        Area into{edge(at.x + std::min(left, right)), edge(at.y + std::min(top, bottom)),
                  edge(at.x + std::max(left, right)), edge(at.y + std::max(top, bottom))};
        return stretch(canvas.target, source, cut, into, across < 0, down < 0, Ink(look), look.smooth);
    }
    Point axis = polar(1, look.turn);
    auto turned = [&](double px, double py) {
        return at + Point{px * axis.x - py * axis.y, px * axis.y + py * axis.x};
    };
    // Mirroring needs no flag here, since a negative scale has already exchanged the corners.
    warp(canvas.target, source, cut,
         {turned(left, top), turned(right, top), turned(right, bottom), turned(left, bottom)}, Ink(look), look.smooth);
}

}

Box Canvas::view() const { return {left, top, left + target.width / zoom, top + target.height / zoom}; }

void Canvas::clear(Colour colour) {
    // Without a first row there is nothing to fill or to copy from.
    if (target.height == 0) return;
    std::fill_n(target.row(0), target.width, colour);
    for (int y = 1; y < target.height; y++)
        std::copy_n(target.row(0), target.width, target.row(y));  // quicker than filling
}

void Canvas::sprite(const Sprite& sprite, double frame, double x, double y, const Look& look) {
    // However it is turned, it reaches no farther than this; what is out of view need not even be painted.
    double reach = (std::abs(sprite.origin.x) + sprite.width) * std::abs(look.xscale) +
                   (std::abs(sprite.origin.y) + sprite.height) * std::abs(look.yscale);
    // The place is tested, not the picture's outline, with one unit to spare. A 16 by 16 sprite
    // with origin (8, 8) at scale 1 has a reach of 48, so it is skipped once it is more than 49
    // outside the view.
    if (!view().grown(reach + 1).contains({x, y})) return;
    picture(sprite.frame(frame), x, y, look, sprite.origin);
}

void Canvas::picture(const Picture& picture, double x, double y, const Look& look, Point origin) {
    show(*this, picture, all_of(picture), origin, x, y, look);
}

void Canvas::part(const Picture& picture, const Box& source, double x, double y, const Look& look) {
    Area wanted{edge(source.left), edge(source.top), edge(source.right), edge(source.bottom)};
    Area cut = wanted.within(all_of(picture));
    // When the wish begins outside the picture, the origin moves by what was cut off, so the rest
    // stays where it would have been. Wanted from -3, the cut-out starts at 0 and is shown 3
    // source pixels further along.
    if (!cut.empty()) show(*this, picture, cut, Point(wanted.left - cut.left, wanted.top - cut.top), x, y, look);
}

void Canvas::stretched(const Picture& picture, const Box& into, const Look& look) {
    stretch(target, picture, all_of(picture), pixels(*this, into), false, false, Ink(look), look.smooth);
}

void Canvas::tiled(const Picture& picture, double x, double y, const Look& look, bool down_too) {
    Point first = placed(*this, {x, y});
    double width = picture.width * std::abs(look.xscale) * zoom, height = picture.height * std::abs(look.yscale) * zoom;
    // Copies smaller than a pixel would make the loops below endless or nearly so; written this
    // way round, the test also turns away a NaN.
    if (!(width >= 1 && height >= 1)) return;
    // Counted from the view's edge, since backdrops drift on for ever.
    double left = first.x - std::ceil(first.x / width) * width;
    // The first copy starts at or just before the edge: at 70 with copies 32 wide, ceil gives 3
    // and the start is -26. Without down_too the height stays as asked, and the loop stops after
    // one row.
    double upper = down_too ? first.y - std::ceil(first.y / height) * height : first.y;
    Ink ink(look);
    for (int row = 0; upper + row * height < target.height && (down_too || row == 0); ++row) {
        // Both edges are rounded from the same formula that the next copy uses, so neighbours meet
        // without gap or overlap even when the size is a fraction; a copy may then be a pixel
        // larger than the next.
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
