/*
 * Draws textured triangles into a canvas by plain arithmetic. Each frame begin() fills the canvas
 * with the air's colour and empties the nearness buffer, and look() turns the eye into three axes.
 * draw() then takes each triangle from the room to the eye's axes, cuts it at the near distance,
 * projects it and hands it on as a fan to draw_triangle(). That fills it row by row, and the
 * nearness buffer, shared by all draws of a frame, decides which pixels show, so meshes may come
 * in any order.
 */
#include "runtime/space.h"

#include <algorithm>
#include <cmath>
#include <cstdint>

namespace {

Place3 operator-(Place3 a, Place3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
double dot(Place3 a, Place3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
Place3 cross(Place3 a, Place3 b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }
// The lower bound keeps a vector without length from dividing by zero: it stays zero.
Place3 unit(Place3 a) {
    const double length = std::max(std::sqrt(dot(a, a)), 1e-9);
    return {a.x / length, a.y / length, a.z / length};
}

// A place on a texture, whose whole width is all that the number can hold: so it repeats by itself.
std::uint32_t repeating(double share) {
    // The signed step lets negative places wrap: -0.25 becomes 3221225472, which is 0.75 of the
    // width.
    return static_cast<std::uint32_t>(static_cast<std::int64_t>(share * 4294967296.0));
}
int texel(std::uint32_t place, int size) { return static_cast<int>(std::uint64_t{place} * size >> 32); }

// Red and blue in one go, since there is room between them.
Colour toward(Colour from, Colour to, std::uint32_t of_256) {
    // The two weights add up to 256, so a channel never spills into its neighbour; of_256 must
    // therefore lie within 0 and 256.
    auto mixed = [&](std::uint32_t channels) {
        return ((from.argb & channels) * (256 - of_256) + (to.argb & channels) * of_256) >> 8 & channels;
    };
    return Colour(mixed(0xff00ff) | mixed(0xff00));
}

}

// Both triangles go round the same way as the four corners, so seeing only the outside works for
// the whole quad.
void add_quad(Mesh& mesh, const Corner (&corners)[4]) {
    for (int corner : {0, 1, 2, 0, 2, 3}) mesh.push_back(corners[corner]);
}

void Space::begin(Canvas& canvas, const Air& air) {
    this->air = air;
    canvas.clear(air.colour);
    // Nearness is 1 / distance, so 0 is endlessly far and anything drawn first wins.
    nearest.assign(canvas.target.pixels.size(), 0);
}

void Space::look(const Eye& eye) {
    this->eye = eye;
    forward = unit(eye.to - eye.from);
    // The eye's up need not be square to the view, since it is made anew below, but it must not
    // lie along it: right would then be zero and the picture collapse.
    right = unit(cross(forward, eye.up));
    up = cross(right, forward);
}

void Space::draw(Canvas& canvas, const Mesh& mesh, const Picture& texture, Sides seen_from, Place3 moved_by) {
    // The buffer has one entry for each pixel of the canvas given to begin(); with another size
    // its indices would not fit.
    if (nearest.size() != canvas.target.pixels.size()) return;
    const double width = canvas.target.width, height = canvas.target.height;
    // Pixels for one unit at distance 1, used for both axes: a field of 60 degrees on 240 rows
    // gives 120 / tan(30°), about 208.
    const double scale = height / 2 / std::tan(radians(eye.field / 2));
    // Moving the eye the other way moves the mesh without touching its corners.
    const Place3 origin = eye.from - moved_by;
    for (std::size_t first = 0; first + 2 < mesh.size(); first += 3) {
        // Light falls from above, and a little from the side.
        const Place3 a = mesh[first].at, faces = unit(cross(mesh[first + 1].at - a, mesh[first + 2].at - a));
        // A floor gets 1.0, a wall facing along x 0.7 and one facing along z 0.45; the absolute
        // values make the order of corners irrelevant.
        const double light = 0.45 + 0.55 * std::abs(faces.y) + 0.25 * std::abs(faces.x);
        if (seen_from == outside && dot(faces, a - origin) >= 0) continue;
        Seen seen[3];
        for (int corner = 0; corner < 3; corner++) {
            const Place3 to = mesh[first + corner].at - origin;
            seen[corner] = {dot(to, right), dot(to, up), dot(to, forward), mesh[first + corner].on_texture};
        }
        // What reaches behind the eye is cut off there, which leaves up to four corners.
        Pixel pixels[4];
        int corners = 0;
        auto add = [&](const Seen& it) {
            // Texture places do not run evenly over the screen, but divided by the distance they
            // do, as does 1 / distance. draw_triangle() divides them back.
            pixels[corners++] = {width / 2 + it.x / it.away * scale, height / 2 - it.y / it.away * scale, 1 / it.away,
                                 it.on_texture.x / it.away, it.on_texture.y / it.away};
        };
        for (int corner = 0; corner < 3; corner++) {
            const Seen &a = seen[corner], &b = seen[(corner + 1) % 3];
            if (a.away >= eye.near) add(a);
            if ((a.away >= eye.near) == (b.away >= eye.near)) continue;
            // The two corners lie on different sides, so the divisor is never zero. With near at 1
            // and corners at 3 and -1 the share is -2 / -4, halfway.
            const double share = (eye.near - a.away) / (b.away - a.away);
            add({std::lerp(a.x, b.x, share),
                 std::lerp(a.y, b.y, share),
                 eye.near,
                 {std::lerp(a.on_texture.x, b.on_texture.x, share), std::lerp(a.on_texture.y, b.on_texture.y, share)}});
        }
        for (int corner = 2; corner < corners; corner++)
            draw_triangle(canvas, {pixels[0], pixels[corner - 1], pixels[corner]}, texture, light);
    }
}

void Space::draw_triangle(Canvas& canvas, const Pixel (&corners)[3], const Picture& texture, double light) {
    const auto& [a, b, c] = corners;
    // Twice the area, signed by the direction of the corners. The planes divide by it, so either
    // direction works, but a sliver without area must go.
    const double area = (b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y);
    if (std::abs(area) < 1e-9) return;
    struct Plane {  // a value that runs evenly: at (0, 0), and its growth to the right and down
        double start, across, down;
        double at(double x, double y) const { return start + across * x + down * y; }
    };
    // Solves for the growth from the differences along two edges: corners (0, 0), (10, 0) and (0,
    // 10) with values 1, 2 and 1 give 0.1 across and 0 down.
    auto plane = [&](double Pixel::*value) {
        const double ab = b.*value - a.*value, ac = c.*value - a.*value;
        const double across = (ab * (c.y - a.y) - ac * (b.y - a.y)) / area;
        const double down = (ac * (b.x - a.x) - ab * (c.x - a.x)) / area;
        return Plane{a.*value - across * a.x - down * a.y, across, down};
    };
    const Plane nearness = plane(&Pixel::nearness), u = plane(&Pixel::u), v = plane(&Pixel::v);

    Picture& target = canvas.target;
    const auto [top, bottom] = std::minmax({a.y, b.y, c.y});
    // A row counts when its centre lies from top up to but not including bottom, so triangles that
    // share an edge neither overlap nor leave a gap. Columns follow the same rule.
    const int last_row = std::min<double>(target.height, std::ceil(bottom - 0.5));
    for (int row = std::max(0.0, std::ceil(top - 0.5)); row < last_row; row++) {
        const double y = row + 0.5;
        double from = 1e9, to = -1e9;
        for (int edge = 0; edge < 3; edge++) {
            const Pixel &p = corners[edge], &q = corners[(edge + 1) % 3];
            if ((p.y <= y) == (q.y <= y)) continue;
            const double x = p.x + (q.x - p.x) * (y - p.y) / (q.y - p.y);
            from = std::min(from, x);
            to = std::max(to, x);
        }
        const int end = std::min<double>(target.width, std::ceil(to - 0.5));
        // The texture is bent by the distance only every few pixels, which nobody sees.
        constexpr int stretch = 8;
        for (int column = std::max(0.0, std::ceil(from - 0.5)); column < end; column += stretch) {
            const std::size_t first = static_cast<std::size_t>(row) * target.width + column;
            const double x = column + 0.5, near_now = nearness.at(x, y), near_later = nearness.at(x + stretch, y);
            if (column + stretch <= end) {  // all of it may lie behind what is there
                // Nearness runs evenly, so its greater end bounds the whole stretch; the small
                // surplus keeps rounding from hiding a visible pixel.
                const float most = static_cast<float>(std::max(near_now, near_later) * 1.00001);
                int seen = 0;
                for (int pixel = 0; pixel < stretch; pixel++) seen += nearest[first + pixel] < most;
                if (seen == 0) continue;
            }
            const double away = 1 / near_now, later = 1 / near_later;
            const double u_now = u.at(x, y) * away, v_now = v.at(x, y) * away;
            std::uint32_t across = repeating(u_now), down = repeating(v_now);
            // A step to the left wraps to a large number, and adding it wraps back to the right
            // place.
            const std::uint32_t step_across = repeating((u.at(x + stretch, y) * later - u_now) / stretch);
            const std::uint32_t step_down = repeating((v.at(x + stretch, y) * later - v_now) / stretch);
            // Share of the texture against the air's colour, one for the stretch: light 1 and a
            // distance of a quarter of sight give 192 of 256. Light can slightly exceed 1, hence
            // the cap.
            const int clear = std::min(256, static_cast<int>(256 * light * std::max(0.0, 1 - away / air.sight)));
            float near = static_cast<float>(1 / away);
            for (int pixel = 0; pixel < std::min(stretch, end - column); pixel++) {
                // At equal nearness what was drawn first stays. The second test drops what lies
                // beyond the eye's far distance.
                if (near > nearest[first + pixel] && near * eye.far >= 1) {
                    const Colour colour = texture.at(texel(across, texture.width), texel(down, texture.height));
                    nearest[first + pixel] = near;
                    target.pixels[first + pixel] = toward(air.colour, colour, clear);
                }
                near += static_cast<float>(nearness.across);
                across += step_across;
                down += step_down;
            }
        }
    }
}
