// The half of the figure kit that large figures need: curves, forms, parts that overlap, hands and eyes.
#include <cstring>
#include <utility>

#include "art/cushion.h"
#include "art/figure.h"

namespace {

using Path = std::vector<Point>;

Point times(Point p, double factor) { return {p.x * factor, p.y * factor}; }

// Calls `visit` for each pixel of the picture whose middle lies inside.
template <class Visit>
void each_inside(const Picture& picture, const Path& path, Visit visit) {
    std::vector<double> crossings;
    if (path.empty()) return;
    auto [top, bottom] = std::ranges::minmax(path, {}, &Point::y);
    for (int y = std::max(0, whole(top.y) - 1); y < picture.height && y < bottom.y; y++) {
        crossings.clear();
        for (std::size_t i = 0, j = path.size() - 1; i < path.size(); j = i++) {
            Point a = path[i], b = path[j];
            // An edge counts when exactly one of its ends lies below the middle of the row, so a
            // corner on that middle is counted once, and a level edge never reaches the division.
            // From (0, 0) to (4, 4), row 1 has its middle at 1.5 and is crossed at x = 1.5.
            if ((a.y > y + 0.5) != (b.y > y + 0.5))
                crossings.push_back(std::lerp(a.x, b.x, (y + 0.5 - a.y) / (b.y - a.y)));
        }
        std::ranges::sort(crossings);
        // A closed path crosses a row an even number of times, and the inside lies between the
        // first and second crossing, the third and fourth, and so on. Where a contour overlaps
        // itself, the doubled area therefore stays empty.
        for (std::size_t i = 1; i < crossings.size(); i += 2) {
            int end = std::min(whole(crossings[i]), picture.width);
            for (int x = std::max(whole(crossings[i - 1]), 0); x < end; x++) visit(x, y);
        }
    }
}

// Only what is painted already. `change` is asked once for each run of a colour.
template <class Change>
void recolour(Picture& picture, const Path& path, Change change) {
    // The answer for one colour is reused until the colour changes, so `change` may depend on the
    // colour alone, not on the place. The empty starting value matches no painted pixel, which
    // makes the first one ask.
    Colour from, to;
    each_inside(picture, path, [&](int x, int y) {
        Colour& pixel = picture.at(x, y);
        if (pixel.opacity() == 0) return;
        if (pixel != from) to = change(from = pixel);
        pixel = to;
    });
}

// Positive when the path runs clockwise as seen on the picture, where y grows downward: right,
// down, left, up round a unit square gives 1. `form` needs the sign, since contours may be drawn
// either way round and a mirrored group reverses them.
double signed_area(const Path& path) {
    double twice = 0;
    for (std::size_t i = 0, j = path.size() - 1; i < path.size(); j = i++) {
        twice += path[j].x * path[i].y - path[i].x * path[j].y;
    }
    return twice / 2;
}

// The pixels of a line one pixel wide, without the doubled corners that make a curve look knotted.
Path thin_line(const Path& path) {
    Path pixels;
    for (std::size_t i = 0; i < path.size(); i++) {
        Point from = path[i > 0 ? i - 1 : 0], way = path[i] - from;
        // Samples lie less than a third of a pixel apart, so that no pixel on the way is skipped.
        // The 1 also keeps the division below valid for the first point, which is measured from
        // itself, and for points that coincide.
        int steps = 1 + whole(3 * distance(from, path[i]));
        for (int step = 0; step <= steps; step++) {
            Point p = from + times(way, static_cast<double>(step) / steps);
            Point pixel{std::floor(p.x), std::floor(p.y)};
            if (!pixels.empty() && pixels.back() == pixel) continue;
            // If the pixel before the last one already touches the new one, even diagonally
            // (1.41), the last is a needless corner. After (0, 0), (1, 0) comes (1, 1): the middle
            // one goes and a diagonal step remains. On a straight run the distance is 2 and
            // nothing is dropped.
            if (pixels.size() > 1 && distance(pixels[pixels.size() - 2], pixel) < 1.5) pixels.pop_back();
            pixels.push_back(pixel);
        }
    }
    return pixels;
}

// The contour of a brush stroke along the path: pointed at both ends.
Path brush_stroke(const Path& path, double width) {
    // One bank is filled from the front and the other from the back, so that the points run once
    // round the stroke in order.
    Path contour(2 * path.size());
    for (std::size_t i = 0, last = path.size() - 1; i <= last; i++) {
        double heading = direction_to(path[i > 0 ? i - 1 : 0], path[std::min(i + 1, last)]);
        // Half a step is added so that the ends keep a little width: three points at width 2 get
        // half widths of 0.5, 1 and 0.5.
        Point aside = polar(width / 2 * std::sin(std::numbers::pi * (i + 0.5) / (last + 1)), heading + 90);
        contour[i] = path[i] + aside;
        contour[2 * last + 1 - i] = path[i] - aside;
    }
    return contour;
}

// Calls `visit` once for each pixel of the picture under such a stroke.
template <class Visit>
void each_along(const Picture& picture, const Path& path, double width, Visit visit) {
    // The thin line is included even in a wide stroke, because the pointed ends can be too narrow
    // to hold the middle of a pixel.
    Path pixels = thin_line(path);
    if (width > 1) {
        each_inside(picture, brush_stroke(path, width), [&](int x, int y) { pixels.push_back({1.0 * x, 1.0 * y}); });
    }
    // Sorting brings equal pixels together for `unique`. A pixel visited twice would be lightened
    // by two tones in `fold`.
    std::ranges::sort(pixels, {}, [](Point p) { return std::pair(p.y, p.x); });
    pixels.erase(std::unique(pixels.begin(), pixels.end()), pixels.end());
    for (Point p : pixels) {
        if (picture.holds(whole(p.x), whole(p.y))) visit(whole(p.x), whole(p.y));
    }
}

Box painted_area(const Picture& picture) {
    // Starts inside out, left at the full width and right at 0, so that the first painted row sets
    // all four sides. A picture without paint returns it like that.
    Box area{1.0 * picture.width, 1.0 * picture.height, 0, 0};
    for (int y = 0; y < picture.height; y++) {
        const Colour* row = picture.row(y);
        // Comparing the row with itself shifted by one pixel is equal only when the whole row has
        // one colour, which dismisses empty rows quickly.
        if (std::memcmp(row, row + 1, (picture.width - 1) * sizeof *row) == 0 && row->opacity() == 0) continue;
        int left = 0, right = picture.width;
        while (left < right && row[left].opacity() == 0) left++;
        while (right > left && row[right - 1].opacity() == 0) right--;
        if (left == right) continue;
        area = {std::min<double>(area.left, left), std::min<double>(area.top, y), std::max<double>(area.right, right),
                y + 1.0};
    }
    return area;
}

// The last tone that is this colour; 0 when none is.
int tone_in(const Ramp& ramp, Colour colour) {
    int tone = 4;
    while (tone > 0 && ramp[tone] != colour) tone--;
    return tone;
}

}

// ---- Tones

void Figure::remember(const Ramp& ramp) {
    auto same = [&](const Ramp& other) { return std::ranges::equal(ramp.tone, other.tone); };
    // A ramp of a single tone is not kept: `ramp_of` would find it, and `deeper` would then get
    // the same colour back instead of a mixed darker one.
    if (ramp[1] != ramp[4] && std::ranges::none_of(ramps, same)) ramps.push_back(ramp);
}

// The named ramps come first, then those used in this figure, so a colour that occurs in several
// takes its neighbours from the earliest. An unknown colour gets a ramp mixed toward ink, with
// itself as the lightest tone, so there is always a deeper one to go to.
Ramp Figure::ramp_of(Colour colour) const {
    for (const Ramp& ramp : {Bone, Lilac, Gold, Ember, Blood, Pink, Wood, Earth, Leaf, Mint, Steel, Sea}) {
        if (tone_in(ramp, colour) > 0) return ramp;
    }
    for (const Ramp& ramp : ramps) {
        if (tone_in(ramp, colour) > 0) return ramp;
    }
    if (colour == White) return {White, Bone[2], Bone[3], Bone[4]};
    return {colour, mix(colour, Ink, 0.25), mix(colour, Ink, 0.5), mix(colour, Ink, 0.7)};
}

// Stops at both ends of the ramp: tone 3 deepened by 2 stays at 4, and tone 1 lightened stays at
// 1. Empty and half transparent colours come back unchanged, so a ridge or shade never paints on
// nothing.
Colour Figure::deeper(Colour colour, int tones) const {
    if (colour.opacity() < 255) return colour;
    Ramp ramp = ramp_of(colour);
    return ramp[std::clamp(tone_in(ramp, colour) + tones, 1, 4)];
}

// ---- Curves

Path Figure::traced(const Curve& curve, bool closed) const {
    // Beyond its ends a closed curve goes round, while an open one repeats its end point. No
    // points at all give an empty path.
    int count = static_cast<int>(curve.size());
    auto at = [&](int i) -> const CurvePoint& {
        return curve[closed ? (i + count) % count : std::clamp(i, 0, count - 1)];
    };
    auto place = [&](int i) { return onto_picture(at(i).at); };
    Path path;
    for (int i = 0; i < (closed ? count : count - 1); i++) {
        Point from = place(i), to = place(i + 1);
        double length = distance(from, to);
        // Handles are measured by their own stretch, so that a short one beside a long one makes no loop.
        auto handle = [&](int k) {
            if (at(k).is_cusp) return times(to - from, 1.0 / 3);
            // At the end of an open curve one neighbour is the point itself and has no direction,
            // so it counts with length 0 and the other stretch alone decides.
            Point in = polar(k > 0 || closed ? 1 : 0, direction_to(place(k - 1), place(k)));
            Point out = polar(k < count - 1 || closed ? 1 : 0, direction_to(place(k), place(k + 1)));
            // The handle points midway between the way in and the way out. At (10, 0) between (0,
            // 0) and (10, 10) that is diagonal, and 3.6 long on either side.
            return polar(length * 0.36, direction_to({}, in + out));
        };
        Point leaving = from + handle(i), arriving = to - handle(i + 1);
        // A cusp has no direction of its own, so its handle lies halfway to the opposite one.
        // Between two cusps 9 px apart the handles end up at 3 and 6, which is a straight line.
        if (at(i).is_cusp) leaving = times(from + arriving, 0.5);
        if (at(i + 1).is_cusp) arriving = times(leaving + to, 0.5);
        // A stretch of 9 px gives five points, at t = 0 to 0.8. Its end is left out because the
        // next stretch starts there; only the last point of an open curve has to be added
        // afterwards.
        int steps = 2 + whole(length / 3);
        for (int step = 0; step < steps; step++) {
            double t = static_cast<double>(step) / steps, u = 1 - t;
            path.push_back(times(from, u * u * u) + times(leaving, 3 * u * u * t) + times(arriving, 3 * u * t * t) +
                           times(to, t * t * t));
        }
    }
    if (!closed && count > 0) path.push_back(place(count - 1));
    return path;
}

Figure& Figure::line(const Curve& curve, Colour colour, double width) {
    // Wide lines grow with the group, but a width of 1 stays one pixel at any scale.
    double across = width > 1 ? width * std::hypot(right.x, right.y) : 1;
    each_along(picture, traced(curve, false), across, [&](int x, int y) { picture.at(x, y) = colour; });
    return *this;
}

// ---- Parts

Figure& Figure::part(const std::function<void()>& draw, const PartRelief& relief) {
    // The picture is swapped for an empty one while `draw` runs, so paint such as `patch` or
    // `fold` finds only this part. Parts may be nested, since each call holds its own picture from
    // behind.
    Picture behind = std::exchange(picture, Picture(picture.width, picture.height));
    draw();
    Picture front = std::exchange(picture, std::move(behind));
    Point root = onto_picture(relief.root);
    auto covered = [&](int x, int y) { return front.get(x, y).opacity() == 255; };
    auto under_edge = [&](int x, int y, Colour colour) {
        for (auto [dx, dy] : {std::pair{0, -1}, {-1, 0}, {1, 0}, {0, 1}}) {
            if (relief.lined && covered(x + dx, y + dy)) return mix(deeper(front.at(x + dx, y + dy), 3), Ink, 0.4);
        }
        // The ink line takes the first pixel, so the search goes one further when there is one.
        // Below a part that ends in row 10, with a shadow of 2, row 11 is line and rows 12 and 13
        // are shadow, moved one pixel to the right.
        for (int reach = 1; relief.shadow > 0 && reach <= relief.shadow + relief.lined; reach++) {
            if (covered(x - reach / 2, y - reach)) return deeper(colour, 1);
        }
        return colour;
    };
    const Box painted = painted_area(front), near = painted.grown(relief.shadow + 1);
    for (int y = std::max(0, whole(near.top)); y < picture.height && y < near.bottom; y++) {
        for (int x = std::max(0, whole(near.left)); x < picture.width && x < near.right; x++) {
            Colour &pixel = picture.at(x, y), over = front.at(x, y);
            if (over.opacity() > 0) {
                pixel = over;
            } else if (pixel.opacity() == 255) {
                // Coverage is read from `front` alone, so pixels already darkened here do not
                // affect their neighbours. Empty pixels behind are left alone, for the outline to
                // fill at the end.
                Colour darkened = under_edge(x, y, pixel);
                if (darkened != pixel && distance({x + 0.5, y + 0.5}, root) > relief.joint) pixel = darkened;
            }
        }
    }
    return *this;
}

Figure& Figure::form(const Curve& contour, const Ramp& ramp, const PartRelief& relief) {
    remember(ramp);
    const Path path = traced(contour, true);
    double area = signed_area(path), dither = std::abs(area) > 600 ? 0.35 : 0;
    Cushion cushion(path);
    auto swell = [&](int x, int y) {
        Point fall = times(cushion.fall_at(x, y), sign(area));
        // The lower bound keeps the division below valid on the flat top, where the fall is 0.
        double steepness = std::clamp(std::sqrt(fall.x * fall.x + fall.y * fall.y), 1e-6, 1.0);
        // A smaller puff raises the exponent, which flattens the middle and leaves the bend to the
        // rim: at steepness 0.5 the slope is 0.28 for puff 1, but 0.09 for 0.5. It stays at 0.92
        // or less, so the root below is real.
        double slope = 0.92 * std::pow(float(steepness), float(1.7 / relief.puff));
        fall = times(fall, slope / steepness);
        picture.at(x, y) = lit(ramp, {fall.x, fall.y, std::sqrt(1 - slope * slope)}, x, y, dither);
    };
    return part([&] { each_inside(picture, path, swell); }, relief);
}

Figure& Figure::strand(const Curve& spine, Radius radius, const Ramp& ramp, const PartRelief& relief) {
    Path joints = traced(spine, false);
    // `traced` gives points on the picture, but `limb` places its joints by the group again, so
    // they go back first.
    for (Point& joint : joints) joint = into_group(joint);
    return part([&] { limb(joints, radius, ramp); }, relief);
}

// ---- Paint

Figure& Figure::patch(const Curve& contour, const Ramp& ramp) {
    remember(ramp);
    // Each pixel keeps the number of its tone and only changes ramps, which is how the light of
    // the form below shows through the new material.
    recolour(picture, traced(contour, true), [&](Colour old) { return ramp[tone_in(ramp_of(old), old)]; });
    return *this;
}

Figure& Figure::shade(const Curve& contour, int tones) {
    recolour(picture, traced(contour, true), [&](Colour old) { return deeper(old, tones); });
    return *this;
}

Figure& Figure::fold(const Curve& crease, double width) {
    const Path path = traced(crease, false);
    double across = width * std::hypot(right.x, right.y);
    Point way = path.empty() ? Point{} : path.back() - path.front();
    // A crease that is wider than it is high has its ridge one pixel below, any other one pixel to
    // the right.
    int lies = std::abs(way.x) > std::abs(way.y);  // the far bank of a crease is the one that faces the light
    // The groove's colours are taken before the ridge is lightened and written after it. A wide
    // crease overlaps its own ridge, and there the groove has to win.
    std::vector<std::pair<Colour*, Colour>> groove;
    each_along(picture, path, across, [&](int x, int y) {
        groove.push_back({&picture.at(x, y), deeper(picture.at(x, y), 1)});
    });
    each_along(picture, path, across, [&](int x, int y) {
        picture.set(x + 1 - lies, y + lies, deeper(picture.get(x + 1 - lies, y + lies), -1));
    });
    for (auto [pixel, colour] : groove) *pixel = colour;
    return *this;
}

// ---- Hands and eyes

Figure& Figure::hand(const Place& wrist, const Ramp& ramp, Gesture gesture) {
    constexpr double lengths[] = {5.6, 6.2, 5.6, 4.4};  // from the forefinger down
    // A joint is measured in pixels of the picture, so it must be enlarged by hand. `right` still
    // belongs to the surrounding group here, hence the wrist's own scale as well.
    const PartRelief beside{.shadow = 0, .root = {2, 0}, .joint = 3.9 * wrist.scale * std::hypot(right.x, right.y)};
    bool closed = gesture == clenched || gesture == pointing;
    auto finger = [&](int number) {
        Point knuckle{4.6, -2.7 + 1.9 * number};
        // Gives 13.5, 4.5, -4.5 and -13.5 degrees for the open hand, and 33, 11, -11 and -33 with
        // the wider spread.
        double fan = (1.5 - number) * (gesture == open_hand ? 9 : 22), length = lengths[number];
        if (gesture == pointing && number == 0) {
            strand({knuckle, knuckle + Point{7, -0.4}}, {1.2, 1}, ramp, beside);
        } else if (closed) {
            strand({knuckle, knuckle + Point{2.4 - 0.3 * std::abs(number - 1), 0.2}}, 1.3, ramp, beside);
        } else if (gesture == clawing) {
            Point bend = knuckle + polar(length * 0.7, fan + 12);
            strand({knuckle, bend, bend + polar(length * 0.5, fan - 55)}, {1.2, 0.7}, ramp, beside);
        } else {
            strand({knuckle, knuckle + polar(length, fan)}, {1.2, 0.95}, ramp, beside);
        }
    };
    auto whole_hand = [&] {
        // Palm, fingers, thumb: each is a part laid over the ones before it, so this order decides
        // what covers what.
        form({{-0.8, -2}, {2, -3.3}, {5.6, -3.4}, {6.2, 0}, {5.4, 3.9}, {2, 3.5}, {-0.8, 2}}, ramp, {.puff = 0.7});
        for (int number = 0; number < 4; number++) finger(number);
        Curve thumb = closed ? Curve{{1.5, -2}, {3.6, -3.4}, {5, -1.6}} : Curve{{1.5, -1.8}, {2.6, -4.4}, {4.4, -6.4}};
        strand(thumb, {1.5, 1.05}, ramp, {.shadow = 0, .root = {1, -1}, .joint = beside.joint * 0.7});
    };
    // The outer part gives the finished hand one line and shadow against the figure, while the
    // inner ones separate only the fingers.
    return group(wrist, [&] { part(whole_hand, {.shadow = 1}); });
}

Figure& Figure::eye(Point middle, Radius radius, const LiddedEye& eye) {
    auto [rx, ry] = radius;
    // `pixel` is the size of one picture pixel in the group's measure; it keeps lashes and glints
    // whole pixels wide at any scale.
    double pixel = 1 / std::hypot(right.x, right.y), fall = std::tan(radians(eye.slant));
    double lash = pixel * (ry / pixel >= 6 ? 2 : 1), iris = eye.pupil * std::min(rx, ry * 1.3);
    Point gaze{eye.look.x * (rx - iris * 0.8), eye.look.y * (ry - iris * 0.8)};
    bool shut = eye.lid >= 1;
    // Decides from top to bottom: upper lid, lash, lower lid, white, glint, then pupil and iris.
    // `p` is measured from the middle of the eye.
    auto colour_at = [&](Point p) -> Colour {
        // Negative in the middle and positive at the corners (-0.12 to 0.18 of the height), so an
        // open lid arches upward. The shut one subtracts it and sags instead.
        double arch = ry * 0.3 * (p.x * p.x / (rx * rx) - 0.4);
        double below_lid =
            p.y - (shut ? ry * 0.35 - 1.5 * arch : ry * (2 * eye.lid - 1) + fall * p.x + arch * (1 - eye.lid));
        if (below_lid < -lash / 2) return eye.skin[std::hypot(p.x / rx + 0.35, p.y / ry + 0.25) > 1 ? 2 : 1];
        if (below_lid < lash / 2) return Ink;
        // Without a lower lid the added `ry` moves its edge below the eye, where it is never met.
        // At 0.3 the edge lies at about 0.4 of the half height.
        if (shut || p.y > ry * (1 - 2 * eye.lower_lid) + arch + (eye.lower_lid > 0 ? 0 : ry)) return eye.skin[2];
        Point off{(p.x - gaze.x) / iris, (p.y - gaze.y) / (iris * 1.2)};
        double out = std::hypot(off.x, off.y);
        if (out > 1) return below_lid < lash * 1.5 && ry / pixel >= 4 ? Bone[2] : White;
        if (iris / pixel >= 1.8 && distance(off, {-0.35, -0.3}) < std::max(0.28, 0.6 * pixel / iris)) return White;
        return out < 0.55 ? Ink : eye.iris[off.y > 0.35 ? 2 : off.y > -0.2 ? 3 : 4];
    };
    auto eyeball = [&] {
        Curve rim;
        for (int step = 0; step < 8; step++) {
            Point p = polar(1, 45 * step);
            rim.push_back(middle + Point{p.x * rx, p.y * ry});
        }
        each_inside(picture, traced(rim, true), [&](int x, int y) {
            picture.at(x, y) = colour_at(into_group({x + 0.5, y + 0.5}) - middle);
        });
    };
    // Drawn first and one pixel larger, so that only a rim of it shows round the eyeball. Small or
    // shut eyes go without.
    if (!shut && ry / pixel >= 3) ball(middle, {rx + pixel, ry + pixel}, eye.skin[3]);  // its socket
    part(eyeball, {.shadow = 0, .lined = false});
    if (eye.brow.opacity() == 0) return *this;
    Point top = middle - Point{0, ry + eye.brow_lift};
    return line({top + Point{-rx, ry * 0.25 - fall * rx}, top, top + Point{rx, ry * 0.25 + fall * rx}}, eye.brow,
                1 + ry * 0.22);
}
