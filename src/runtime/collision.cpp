// Who overlaps whom.
#include "runtime/grid.h"
#include "runtime/world.h"

// ---- Shapes

// The nearest whole number; halves go up. Asked for millions of times a second, also from far outside the room.
static double pixel(double place) {
    // The cast below cuts towards zero, which is one too high for negative fractions: -2.7 gives
    // -2.2 here, is cut to -2, and the comparison takes off one more for -3. Beyond 1e9 the number
    // might not fit an int, so floor does the work.
    double above = place + 0.5;
    if (std::abs(above) > 1e9) return std::floor(above);
    int cut = static_cast<int>(above);
    return cut - (cut > above);
}

Box Instance::box_at(double at_x, double at_y) const {
    Box shape;
    // A mask wins over the type's own box, and that box wins over the sprite. covers_at and
    // has_fine_shape choose in the same order and must keep doing so.
    if (!mask && type.box) {
        shape = *type.box;
    } else {
        const Sprite* form = mask ? mask : sprite;
        if (!form) return Box{}.moved(at_x, at_y);
        shape = form->body.moved(-form->origin.x, -form->origin.y);
    }
    if (turn == 0 && stretch != Point{1, 1}) {
        // A negative stretch swaps the sides, so they are sorted again: 2 and 10 stretched by -1
        // become -10 and -2.
        auto [left, right] = std::minmax({std::round(shape.left * stretch.x), std::round(shape.right * stretch.x)});
        auto [top, bottom] = std::minmax({std::round(shape.top * stretch.y), std::round(shape.bottom * stretch.y)});
        shape = {left, top, right, bottom};
    } else if (turn != 0) {
        // Starts inside out, so that the first corner sets all four sides. The result is the
        // upright box around the turned one, larger than the shape itself unless the turn is a
        // multiple of 90.
        Box turned{1e9, 1e9, -1e9, -1e9};
        Point across = polar(stretch.x, turn), down = polar(stretch.y, turn - 90);
        for (double corner_x : {shape.left, shape.right})
            for (double corner_y : {shape.top, shape.bottom}) {
                double px = across.x * corner_x + down.x * corner_y, py = across.y * corner_x + down.y * corner_y;
                turned = {std::min(turned.left, px), std::min(turned.top, py), std::max(turned.right, px),
                          std::max(turned.bottom, py)};
            }
        shape = {std::round(turned.left), std::round(turned.top), std::round(turned.right), std::round(turned.bottom)};
    }
    // The place is rounded apart from the shape, so the box keeps its size while the instance
    // moves by fractions.
    return shape.moved(pixel(at_x), pixel(at_y));
}

namespace {

// Only these need more than their box.
bool has_fine_shape(const Instance& it) {
    const Sprite* form = it.mask ? it.mask : it.sprite;
    // A box turned by a quarter is still a box; at other angles its corners stick out. An exact
    // sprite matters only where it is not overruled by the type's box.
    return (it.turn != 0 && std::fmod(it.turn, 90) != 0) || (form && form->exact && (it.mask || !it.type.box));
}

bool covers_at(const Instance& it, double x, double y, Point point) {
    const Sprite* form = it.mask ? it.mask : it.sprite;
    // Goes the way of box_at backwards: takes off the rounded place, then the turn, then the
    // stretch. Unturned and stretched by 2, a point 6 to the right is looked up at 3.
    Point from{point.x - pixel(x), point.y - pixel(y)};
    Point across = it.turn == 0 ? Point{1, 0} : polar(1, it.turn), down{-across.y, across.x};
    // Stretched to nothing, it covers nothing; this also keeps the division below from zero.
    if (it.stretch.x == 0 || it.stretch.y == 0) return false;
    Point local{(from.x * across.x + from.y * across.y) / it.stretch.x,
                (from.x * down.x + from.y * down.y) / it.stretch.y};
    if (it.type.box && !it.mask) return it.type.box->contains(local);
    if (!form) return false;
    Point pixel = local + form->origin;
    if (!form->body.contains(pixel)) return false;
    if (!form->exact) return true;
    return form->frame(it.frame)
               .get(static_cast<int>(std::floor(pixel.x)), static_cast<int>(std::floor(pixel.y)))
               .opacity() > 127;
}

// Calls `hit` for the middle of each pixel that both boxes cover, until it says true.
template <class Hit>
bool any_pixel(const Box& a, const Box& b, Hit hit) {
    // Boxes from 3 to 8 and from 5 to 9 share the middles 5.5, 6.5 and 7.5.
    for (double y = std::floor(std::max(a.top, b.top)) + 0.5; y < std::min(a.bottom, b.bottom); y++)
        for (double x = std::floor(std::max(a.left, b.left)) + 0.5; x < std::min(a.right, b.right); x++)
            if (hit(Point{x, y})) return true;
    return false;
}

// Whether `a`, standing at (x, y) with that box, meets `b` with its one.
bool overlap(const Instance& a, double x, double y, const Box& box, bool fine, const Instance& b, const Box& other) {
    if (other.empty() || !box.meets(other)) return false;
    bool other_fine = has_fine_shape(b);
    if (!fine && !other_fine) return true;
    // Whoever has no fine shape needs no question here, since the pixels tried already lie in both
    // boxes.
    return any_pixel(box, other, [&](Point p) {
        return (!fine || covers_at(a, x, y, p)) && (!other_fine || covers_at(b, b.x, b.y, p));
    });
}

// Calls `use` with all of the kind whose box at least touches this one, until it says true. A wall can come twice.
template <class Use>
void each_near(const Type& kind, const Box& box, Use use) {
    // Touching edges count, so that an area without width or height, such as a point, still finds
    // what it lies in.
    auto near = [&](const Box& other) {
        return other.left <= box.right && other.right >= box.left && other.top <= box.bottom && other.bottom >= box.top;
    };
    for (std::size_t i = 0, n = kind.moving.size(); i < n; i++) {
        Instance& it = *kind.moving[i];
        if (!it.is_awake()) continue;
        Box other = it.box();
        if (near(other) && use(it, other)) break;
    }
    // A true answer ends only the list it came from: the squares are still searched after the
    // moving ones, and each stops for itself. oldest_near needs this, since a later list may hold
    // somebody older.
    if (kind.resting.empty()) return;
    grid.each_square(box, [&](auto& square) {
        for (std::size_t i = 0, n = square.size(); i < n; i++) {
            const Grid::Wall& wall = square[i];
            if (near(wall.box) && wall.instance->is_awake() && wall.instance->is(kind) && use(*wall.instance, wall.box))
                break;
        }
    });
}

template <class Meets>
Instance* oldest_near(const Type& kind, const Box& box, Meets meets) {
    Instance* oldest = nullptr;
    each_near(kind, box, [&](Instance& it, const Box& its_box) {
        // The id is compared before the costly test. With 7 found already, a 9 is passed over
        // untested, while a 4 is tested and may take its place. Stopping at a hit is right only
        // while each list is in order of id.
        if ((oldest && oldest->id <= it.id) || !meets(it, its_box)) return false;
        oldest = &it;
        return true;  // the others of its list are younger
    });
    return oldest;
}

template <class Meets>
std::vector<Instance*> all_near(const Type& kind, const Box& box, Meets meets) {
    std::vector<Instance*> found;
    each_near(kind, box, [&](Instance& it, const Box& its_box) {
        if (meets(it, its_box)) found.push_back(&it);
        return false;
    });
    if (!kind.resting.empty()) {
        // A wall found in several squares is in the list several times. Sorting brings its copies
        // together, as unique only removes neighbours.
        std::sort(found.begin(), found.end(), [](auto* a, auto* b) { return a->id < b->id; });
        found.erase(std::unique(found.begin(), found.end()), found.end());
    }
    return found;
}

bool nobody_of(const Type& kind) { return kind.moving.empty() && kind.resting.empty(); }

}

bool Instance::covers(Point point) const {
    return box().contains(point) && (!has_fine_shape(*this) || covers_at(*this, x, y, point));
}

bool Instance::overlaps_at(double at_x, double at_y, const Instance& other) const {
    Box box = box_at(at_x, at_y);
    // overlap checks only the other box for emptiness, so this one's is checked by its callers.
    return !box.empty() && overlap(*this, at_x, at_y, box, has_fine_shape(*this), other, other.box());
}

Instance* first_met(const Type& type, const Instance& by, double x, double y) {
    if (nobody_of(type)) return nullptr;
    Box box = by.box_at(x, y);
    if (box.empty()) return nullptr;
    bool fine = has_fine_shape(by);
    return oldest_near(type, box, [&](Instance& it, const Box& its_box) {
        // The one who asks may be of that kind itself and must not meet itself. It is tried at (x,
        // y) without being moved there.
        return &it != &by && overlap(by, x, y, box, fine, it, its_box);
    });
}

std::vector<Instance*> all_met(const Type& type, const Instance& by, double x, double y) {
    if (nobody_of(type)) return {};
    Box box = by.box_at(x, y);
    if (box.empty()) return {};
    bool fine = has_fine_shape(by);
    return all_near(type, box, [&](Instance& it, const Box& its_box) {
        return &it != &by && overlap(by, x, y, box, fine, it, its_box);
    });
}

// ---- Areas

Area Area::circle(Point middle, double radius) {
    Area area{Box{middle.x - radius, middle.y - radius, middle.x + radius, middle.y + radius}};
    area.shape = circle_shape;
    area.from = middle;
    area.radius = radius;
    return area;
}

Area Area::line(Point from, Point to) {
    Area area{Box{std::min(from.x, to.x), std::min(from.y, to.y), std::max(from.x, to.x), std::max(from.y, to.y)}};
    area.shape = line_shape;
    area.from = from;
    area.to = to;
    return area;
}

bool Area::reaches(const Box& box) const {
    switch (shape) {
        case point_shape: return box.contains({bounds.left, bounds.top});
        case box_shape: return bounds.meets(box);
        // Measures to the place in the box nearest to the middle. A circle of radius 5 does not
        // reach a box exactly 5 away.
        case circle_shape:
            return distance(from, {std::clamp(from.x, box.left, box.right), std::clamp(from.y, box.top, box.bottom)}) <
                   radius;
        case line_shape: break;
    }
    // The part of the line that lies within the box on both axes.
    double enters = 0, leaves = 1;
    // Both limits are fractions of the way. A line from 0 to 10 is within 4 to 6 from 0.4 to 0.6;
    // if the other axis allows only 0.7 to 0.9, it enters after it leaves and misses.
    auto cut = [&](double start, double way, double low, double high) {
        // Along this axis the line stands still, so it is between the sides for its whole length
        // or not at all.
        if (way == 0) return start >= low && start < high;
        double a = (low - start) / way, b = (high - start) / way;
        enters = std::max(enters, std::min(a, b));
        leaves = std::min(leaves, std::max(a, b));
        return true;
    };
    return cut(from.x, to.x - from.x, box.left, box.right) && cut(from.y, to.y - from.y, box.top, box.bottom) &&
           enters < leaves;
}

bool Area::meets(const Instance& instance) const {
    Box box = instance.box();
    if (box.empty() || !reaches(box)) return false;
    if (!by_pixels && !has_fine_shape(instance)) return true;
    if (shape == point_shape) return instance.covers({bounds.left, bounds.top});
    // A level or upright line has bounds without height or width, which hold no pixel middle;
    // growing them gives any_pixel something to try.
    return any_pixel(bounds.grown(shape == line_shape ? 1 : 0), box, [&](Point p) {
        return reaches({p.x - 0.5, p.y - 0.5, p.x + 0.5, p.y + 0.5}) && instance.covers(p);
    });
}

Instance* first_in(const Type& type, const Area& area, const Instance* except) {
    // The bounds only choose candidates; area.meets decides. Without an exception, null matches
    // nobody.
    return oldest_near(type, area.bounds, [&](Instance& it, const Box&) { return &it != except && area.meets(it); });
}

std::vector<Instance*> all_in(const Type& type, const Area& area, const Instance* except) {
    return all_near(type, area.bounds, [&](Instance& it, const Box&) { return &it != except && area.meets(it); });
}
