#include "runtime/world.h"

#include <cstdio>
#include <map>
#include <utility>

#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/path.h"
#include "runtime/timeline.h"

// ---- Types

OBJECT(Instance, Instance);

namespace {

std::map<std::string_view, Type*>& types() {
    static auto& types = *new std::map<std::string_view, Type*>;  // there until the very end
    return types;
}

}

Type& type_named(std::string_view name) {
    Type*& type = types()[name];
    if (!type) type = new Type(name);  // types live as long as the program
    return *type;
}

Type& new_type(std::string_view name) {
    Type& type = type_named(name);
    if (type.make) std::fprintf(stderr, "Two classes are called %.*s\n", int(name.size()), name.data());
    return type;
}

const Type* find_type(std::string_view name) {
    auto found = types().find(name);
    return found == types().end() ? nullptr : found->second;
}

std::vector<const Type*> all_types() {
    std::vector<const Type*> all;
    for (auto& [name, type] : types()) all.push_back(type);
    return all;
}

void World::resolve_types() {
    static std::size_t resolved = 0;
    if (resolved == types().size()) return;
    resolved = types().size();

    std::map<const Type*, bool> done;
    std::function<void(Type&)> resolve = [&](Type& type) {
        if (std::exchange(done[&type], true) || !type.parent) return;
        Type& parent = type_named(type.parent->name);
        resolve(parent);
        if (!type.sprite) type.sprite = parent.sprite;
        if (!type.box) type.box = parent.box;
        if (!type.depth) type.depth = parent.depth;
        if (!type.visible) type.visible = parent.visible;
        if (!type.persistent) type.persistent = parent.persistent;
        for (auto& touch : parent.touches) {
            bool replaced = std::any_of(type.touches.begin(), type.touches.end(),
                                        [&](auto& own) { return own.kind == touch.kind; });
            if (!replaced) type.touches.push_back(touch);
        }
    };
    for (auto& [name, type] : types()) resolve(*type);
    // Resting things do not look around: whoever they react to looks for them.
    auto looks_for = [](const Type& type, const Type& wall) {
        return std::ranges::any_of(type.touches, [&](auto& touch) { return touch.kind == &wall; });
    };
    for (auto& [name, wall] : types())
        for (std::size_t i = 0; wall->rests && i < wall->touches.size(); i++)
            for (auto& [other_name, type] : types())
                if (type->is(*wall->touches[i].kind) && !looks_for(*type, *wall))
                    type->touches.push_back({wall, [](Instance&, Instance&) {}});
    for (auto& [name, type] : types())
        if (!type->touches.empty()) type->handles |= handles_touches;
}

// ---- Life and death

namespace {

const World::Birth* being_born = nullptr;  // read by Instance's constructor, so that x and y are right in every class
unsigned last_id = 0;
std::vector<Instance*> slots{nullptr};
std::vector<unsigned> free_slots;
std::vector<Instance*> dead;
std::vector<const Type*> types_with_gaps;
unsigned events_with_gaps = 0;
std::vector<Instance*> new_walls;      // made in this frame
std::vector<Instance*> alarmed_walls;  // the few resting things that have an alarm set

bool is_dead(const Instance* instance) { return instance->is_dead(); }

// Resting things by place, in squares of 32 pixels. Whatever lies outside the room is kept in the squares at its edge.
class Grid {
public:
    struct Wall {
        Box box;
        Instance* instance;
    };
    void lay_out(double width, double height) {
        columns = static_cast<int>(width / size) + 1;
        rows = static_cast<int>(height / size) + 1;
        squares.assign(static_cast<std::size_t>(columns) * rows, {});
    }
    void add(Instance& wall) {
        Box box = wall.box();
        if (!box.empty()) each_square(box, [&](auto& square) { square.push_back({box, &wall}); });
    }
    // Its shape may have changed since.
    void update(Instance& wall) {
        Box box = wall.box();
        for (Wall& known : squares[index(row(box.top), column(box.left))])
            if (known.instance == &wall && known.box == box) return;
        remove_if([&](const Instance* instance) { return instance == &wall; });
        add(wall);
    }
    template <class Gone>
    void remove_if(Gone gone) {
        for (auto& square : squares) std::erase_if(square, [&](const Wall& wall) { return gone(wall.instance); });
    }
    template <class Use>
    void each_square(const Box& box, Use use) {
        // What only shares an edge with a square is not in it; a point is in one.
        constexpr double edge = 1.0 / 1024;
        int left = column(box.left), right = column(std::max(box.left, box.right - edge));
        int top = row(box.top), bottom = row(std::max(box.top, box.bottom - edge));
        for (int r = top; r <= bottom; r++)
            for (int c = left; c <= right; c++) use(squares[index(r, c)]);
    }

private:
    static constexpr double size = 32;
    // Compared as real numbers, since something may have flown farther than a whole number reaches.
    static int square_at(double place, int count) {
        return static_cast<int>(std::clamp(place / size, 0.0, static_cast<double>(count - 1)));
    }
    int column(double x) const { return square_at(x, columns); }
    int row(double y) const { return square_at(y, rows); }
    std::size_t index(int row, int column) const { return static_cast<std::size_t>(row) * columns + column; }
    int columns = 1, rows = 1;
    std::vector<std::vector<Wall>> squares{1};
} grid;

}

static unsigned free_slot() {
    if (free_slots.empty()) {
        slots.push_back(nullptr);
        return static_cast<unsigned>(slots.size() - 1);
    }
    unsigned slot = free_slots.back();
    free_slots.pop_back();
    return slot;
}

Instance::Instance()
    : type(*being_born->type),
      id(++last_id),
      slot(free_slot()),
      x(being_born->x),
      y(being_born->y),
      sprite(type.sprite.value_or(nullptr)),
      stretch(being_born->stretch),
      turn(being_born->turn),
      depth(type.depth.value_or(0)),
      visible(type.visible.value_or(true)),
      persistent(type.persistent.value_or(false)),
      velocity{},
      start{x, y},
      previous{x, y},
      handles(type.handles) {
    slots[slot] = this;
}

Instance::~Instance() {
    slots[slot] = nullptr;
    free_slots.push_back(slot);
}

Instance& World::make(const Birth& birth) {
    resolve_types();
    const Birth* outer = std::exchange(being_born, &birth);
    Instance& instance = *birth.type->make();
    being_born = outer;
    bool rests = birth.type->rests;
    for (const Type* type = birth.type; type; type = type->parent)
        (rests ? type->resting : type->moving).push_back(&instance);
    if (rests) {
        grid.add(instance);
        new_walls.push_back(&instance);
        return instance;
    }
    for (int event = 0; event < handled_event_count; event++)
        if (instance.handles >> event & 1) handling[event].push_back(&instance);
    return instance;
}

void World::greet(Instance& instance) {
    instance.greeted = true;
    instance.created();
    if (instance.type.rests) grid.update(instance);
}

// Stands for what cannot be made: setting its fields is harmless, and nobody ever meets it.
static Instance& nobody() {
    // Its maker takes it for a larger class and sets the fields of that one, too.
    alignas(std::max_align_t) static std::byte room_for_fields[1 << 16];
    static Instance* nobody = [] {
        World::Birth birth{&info<Instance>, 0, 0};
        const World::Birth* outer = std::exchange(being_born, &birth);
        auto* instance = new (room_for_fields) Instance;
        being_born = outer;
        instance->state_of_being = Instance::dead;
        return instance;
    }();
    return *nobody;
}

Instance& create(const Type& type, double x, double y) {
    if (!type.make) {
        say_once("There is no " + std::string(type.name) + " yet: nothing was made.");
        return nobody();
    }
    Instance& instance = World::make({&type, x, y});
    World::greet(instance);
    return instance;
}

void Instance::destroy() {
    if (is_dead()) return;
    World::kill(*this);
    if (greeted) destroyed();  // who goes before created() has run was never there
}

void Instance::remove() {
    if (!is_dead()) World::kill(*this);
}

void World::kill(Instance& instance) {
    instance.state_of_being = Instance::dead;
    dead.push_back(&instance);
    events_with_gaps |= instance.handles;
    for (const Type* type = &instance.type; type && !type->has_gaps; type = type->parent) {
        type->has_gaps = true;
        types_with_gaps.push_back(type);
    }
}

void World::tidy() {
    for (Instance* wall : std::exchange(new_walls, {})) {
        if (wall->is_dead()) continue;
        grid.update(*wall);  // its maker may have stretched it
        if (wall->alarm.in_use) alarmed_walls.push_back(wall);
    }
    if (dead.empty()) return;
    bool wall_gone = std::ranges::any_of(dead, [](Instance* instance) { return instance->type.rests; });
    for (const Type* type : std::exchange(types_with_gaps, {})) {
        type->has_gaps = false;
        std::erase_if(type->moving, is_dead);
        if (wall_gone) std::erase_if(type->resting, is_dead);
    }
    for (int event = 0; event < handled_event_count; event++)
        if (events_with_gaps >> event & 1) std::erase_if(handling[event], is_dead);
    events_with_gaps = 0;
    if (wall_gone) {
        std::erase_if(alarmed_walls, is_dead);
        grid.remove_if(is_dead);
    }
    for (Instance* instance : std::exchange(dead, {})) delete instance;
}

void World::clear(bool persistent_too) {
    for (auto* members : {&info<Instance>.moving, &info<Instance>.resting})
        for (Instance* instance : *members)
            if (!instance->is_dead() && (persistent_too || !instance->persistent)) kill(*instance);
    tidy();
}

void World::lay_out(double width, double height) {
    grid.lay_out(width, height);
    for (Instance* wall : info<Instance>.resting) grid.add(*wall);
}

// ---- Shapes

// The nearest whole number; halves go up. Asked for millions of times a second, also from far outside the room.
static double pixel(double place) {
    double above = place + 0.5;
    if (std::abs(above) > 1e9) return std::floor(above);
    int cut = static_cast<int>(above);
    return cut - (cut > above);
}

Box Instance::box_at(double at_x, double at_y) const {
    Box shape;
    if (!mask && type.box) {
        shape = *type.box;
    } else {
        const Sprite* form = mask ? mask : sprite;
        if (!form) return Box{}.moved(at_x, at_y);
        shape = form->body.moved(-form->origin.x, -form->origin.y);
    }
    if (stretch != Point{1, 1} || turn != 0) {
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
    return shape.moved(pixel(at_x), pixel(at_y));
}

namespace {

// Only these need more than their box.
bool has_fine_shape(const Instance& it) {
    const Sprite* form = it.mask ? it.mask : it.sprite;
    return (it.turn != 0 && std::fmod(it.turn, 90) != 0) || (form && form->exact && (it.mask || !it.type.box));
}

bool covers_at(const Instance& it, double x, double y, Point point) {
    const Sprite* form = it.mask ? it.mask : it.sprite;
    Point from{point.x - pixel(x), point.y - pixel(y)};
    Point across = polar(1, it.turn), down = polar(1, it.turn - 90);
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
    return any_pixel(box, other, [&](Point p) {
        return (!fine || covers_at(a, x, y, p)) && (!other_fine || covers_at(b, b.x, b.y, p));
    });
}

// Calls `use` with all of the kind whose box at least touches this one, until it says true. A wall can come twice.
template <class Use>
void each_near(const Type& kind, const Box& box, Use use) {
    auto near = [&](const Box& other) {
        return other.left <= box.right && other.right >= box.left && other.top <= box.bottom && other.bottom >= box.top;
    };
    for (std::size_t i = 0, n = kind.moving.size(); i < n; i++) {
        Instance& it = *kind.moving[i];
        if (!it.is_awake()) continue;
        Box other = it.box();
        if (near(other) && use(it, other)) break;
    }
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
    return !box.empty() && overlap(*this, at_x, at_y, box, has_fine_shape(*this), other, other.box());
}

Instance* first_met(const Type& type, const Instance& by, double x, double y) {
    if (nobody_of(type)) return nullptr;
    Box box = by.box_at(x, y);
    if (box.empty()) return nullptr;
    bool fine = has_fine_shape(by);
    return oldest_near(type, box, [&](Instance& it, const Box& its_box) {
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
        case circle_shape:
            return distance(from, {std::clamp(from.x, box.left, box.right), std::clamp(from.y, box.top, box.bottom)}) <
                   radius;
        case line_shape: break;
    }
    // The part of the line that lies within the box on both axes.
    double enters = 0, leaves = 1;
    auto cut = [&](double start, double way, double low, double high) {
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
    return any_pixel(bounds.grown(shape == line_shape ? 1 : 0), box, [&](Point p) {
        return reaches({p.x - 0.5, p.y - 0.5, p.x + 0.5, p.y + 0.5}) && instance.covers(p);
    });
}

Instance* first_in(const Type& type, const Area& area, const Instance* except) {
    return oldest_near(type, area.bounds, [&](Instance& it, const Box&) { return &it != except && area.meets(it); });
}

std::vector<Instance*> all_in(const Type& type, const Area& area, const Instance* except) {
    return all_near(type, area.bounds, [&](Instance& it, const Box&) { return &it != except && area.meets(it); });
}

// ---- Finding

void Instances::settle() {
    // Both lists are in order of creation; the next one is the older of their heads.
    while (m < moving && !type.moving[m]->is_awake()) m++;
    while (r < resting && !type.resting[r]->is_awake()) r++;
    Instance* a = m < moving ? type.moving[m] : nullptr;
    Instance* b = r < resting ? type.resting[r] : nullptr;
    now = !a ? b : !b ? a : a->id < b->id ? a : b;
}

void Instances::next() {
    (m < moving && now == type.moving[m] ? m : r)++;
    settle();
}

int count(const Type& type) {
    int count = 0;
    for ([[maybe_unused]] Instance& each : all(type)) count++;
    return count;
}

Instance* nearest(const Type& type, Point place) {
    Instance* nearest = nullptr;
    for (Instance& each : all(type))
        if (!nearest || distance(place, each.place()) < distance(place, nearest->place())) nearest = &each;
    return nearest;
}

Instance* instance_in(unsigned slot, unsigned id) {
    Instance* instance = slots[slot];
    return instance && instance->id == id && !instance->is_dead() ? instance : nullptr;
}

// ---- Sleep

namespace {

template <class Do>
void each_member(const Type& type, Do act) {
    for (auto* members : {&type.moving, &type.resting})
        for (std::size_t i = 0, n = members->size(); i < n; i++) act(*(*members)[i]);
}

void change(Instance& instance, std::initializer_list<Instance::State> from, Instance::State to) {
    if (std::find(from.begin(), from.end(), instance.state_of_being) != from.end()) instance.state_of_being = to;
}

}

void freeze(Instance& it) { change(it, {Instance::awake}, Instance::frozen); }
void wake(Instance& it) { change(it, {Instance::frozen}, Instance::awake); }
void put_away(Instance& it) { change(it, {Instance::awake, Instance::frozen}, Instance::away); }
void bring_back(Instance& it) { change(it, {Instance::frozen, Instance::away}, Instance::awake); }

void freeze(const Type& type) {
    each_member(type, [](Instance& it) { freeze(it); });
}
void wake(const Type& type) {
    each_member(type, [](Instance& it) { wake(it); });
}
void put_away(const Type& type) {
    each_member(type, [](Instance& it) { put_away(it); });
}
void bring_back(const Type& type) {
    each_member(type, [](Instance& it) { bring_back(it); });
}

// At least with a part of it. What has no shape lies where it stands.
bool lies_in(const Box& area, const Instance& it) {
    Box box = it.box();
    return box.empty() ? area.contains(it.place()) : area.meets(box);
}

void destroy_all(const Type& type) {
    for (Instance& each : all(type)) each.destroy();
}

void freeze_outside(const Box& area, Kinds kinds) {
    for (const Type* kind : kinds)
        each_member(*kind, [&](Instance& it) {
            if (it.is_awake() && !lies_in(area, it)) freeze(it);
        });
}

void wake_inside(const Box& area) {
    each_member(info<Instance>, [&](Instance& it) {
        if (it.state_of_being == Instance::frozen && lies_in(area, it)) wake(it);
    });
}

// ---- The events of a frame

void Alarms::count_down() {
    if (!in_use) return;
    in_use = false;
    for (int& left : frames) {
        left -= left > 0;
        in_use |= left >= 0;
    }
}

bool Alarms::any_due() const { return in_use && std::ranges::find(frames, 0) != frames.end(); }

void World::begin_frame() {
    for (Instance* it : info<Instance>.moving) {
        if (!it->is_awake()) continue;
        it->previous = {it->x, it->y};
        it->alarm.count_down();
    }
    for (Instance* wall : alarmed_walls)
        if (wall->is_awake()) wall->alarm.count_down();
}

void World::fire_alarms() {
    constexpr void (Instance::*fire[])() = {
        &Instance::alarm0, &Instance::alarm1, &Instance::alarm2,  &Instance::alarm3,
        &Instance::alarm4, &Instance::alarm5, &Instance::alarm6,  &Instance::alarm7,
        &Instance::alarm8, &Instance::alarm9, &Instance::alarm10, &Instance::alarm11,
    };
    // Few have one that is due, and twelve times through those costs nothing.
    static std::vector<Instance*> ringing;
    ringing.clear();
    for (auto* list : {&alarmed_walls, &info<Instance>.moving})
        for (Instance* it : *list)
            if (it->alarm.any_due()) ringing.push_back(it);
    for (std::size_t number = 0; number < std::size(fire) && !ringing.empty(); number++)
        for (Instance* it : ringing) {
            if (it->alarm[number] != 0 || !it->is_awake()) continue;
            it->alarm[number] = -1;
            (it->*fire[number])();
        }
}

void World::touch() {
    each(handles_touches, [](Instance& self) {
        auto& touches = self.type.touches;
        for (std::size_t t = 0; t < touches.size(); t++) {
            for (Instance* other : all_met(*touches[t].kind, self, self.x, self.y)) {
                if (!self.is_awake()) return;
                if (!other->is_awake() || !self.overlaps(*other)) continue;  // an earlier reaction changed that
                auto reacts_to = [](const Instance& a, const Instance& b, std::size_t up_to) {
                    auto& known = a.type.touches;
                    return std::any_of(known.begin(), known.begin() + static_cast<long>(std::min(up_to, known.size())),
                                       [&](auto& touch) { return b.is(*touch.kind); });
                };
                // The older of two that react to each other has settled the pair for both.
                if (other->id < self.id && !other->type.rests && reacts_to(*other, self, SIZE_MAX)) continue;
                touches[t].react(self, *other);
                if (reacts_to(self, *other, t)) continue;
                for (auto& back : other->type.touches)
                    if (self.is(*back.kind)) back.react(*other, self);
            }
        }
    });
}

void World::animate() {
    auto& everybody = info<Instance>.moving;
    for (std::size_t i = 0, n = everybody.size(); i < n; i++) {
        Instance& it = *everybody[i];
        if (!it.sprite || !it.is_awake()) continue;
        double speed = std::isnan(it.animation_speed) ? it.sprite->animation_speed : it.animation_speed;
        if (speed == 0) continue;
        it.frame += speed;
        if (it.frame >= 0 && it.frame < it.sprite->frames) continue;
        it.frame = std::fmod(it.frame, it.sprite->frames);
        if (it.frame < 0) it.frame += it.sprite->frames;
        if (it.frame >= it.sprite->frames) it.frame = 0;  // a hair below 0 is rounded up to the end
        if (it.handles & handles_animation_end) it.animation_end();
    }
}

const std::vector<World::Seen>& World::far_to_near() {
    static std::vector<Seen> order;
    order.clear();
    for (auto* members : {&info<Instance>.moving, &info<Instance>.resting})
        for (Instance* it : *members)
            if (it->visible && it->is_awake() && (it->sprite || (it->handles & (handles_draw | handles_draw_over))))
                order.push_back({it->depth, it->id, it});
    std::sort(order.begin(), order.end(),
              [](const Seen& a, const Seen& b) { return a.depth != b.depth ? a.depth > b.depth : a.id < b.id; });
    return order;
}

// ---- Motion, paths and timelines

struct Journey {
    Path path;
    double speed, along = 0;
    Point from;  // what the path's own coordinates are counted from
};

struct Performance {
    const Timeline* timeline = nullptr;
    int frame = 0;
    std::size_t next = 0;
    int takes = 0;  // how often it was started anew
};

void World::run_timelines() {
    auto& everybody = info<Instance>.moving;
    for (std::size_t i = 0, n = everybody.size(); i < n; i++) {
        Instance& it = *everybody[i];
        Performance* now = it.performance.get();
        if (!now || !now->timeline || !it.is_awake()) continue;
        int take = now->takes;
        while (it.is_awake() && now->takes == take && now->timeline && now->next < now->timeline->moments.size() &&
               now->timeline->moments[now->next].frame <= now->frame)
            now->timeline->moments[now->next++].act(it);
        if (now->takes != take || !now->timeline) continue;
        now->frame++;
        if (now->next == now->timeline->moments.size()) now->timeline = nullptr;
    }
}

void Instance::perform(const Timeline& timeline) {
    if (!performance) performance = std::make_unique<Performance>();
    *performance = {&timeline, 0, 0, performance->takes + 1};
}

void Instance::stop_timeline() {
    if (performance) performance->timeline = nullptr;
}

void Instance::follow(const Path& path, double speed) {
    double along = speed < 0 ? path.length : 0;  // backwards it begins at the end
    Point first = path.at(along);
    journey = std::make_unique<Journey>(Journey{path, speed, along, path.room_coordinates ? Point{} : place() - first});
    if (path.room_coordinates) x = first.x, y = first.y;
}

void Instance::leave_path() { journey.reset(); }

static void travel(Instance& it, std::unique_ptr<Journey>& journey) {
    Journey& way = *journey;
    double length = way.path.length;
    way.along += way.speed;
    double beyond = way.speed < 0 ? -way.along : way.along - length;
    bool over = beyond >= 0;
    if (over && way.path.end != Path::stop) {
        Point whole_way = way.path.at(length) - way.path.at(0);
        if (way.path.end == Path::go_on) way.from = way.speed < 0 ? way.from - whole_way : way.from + whole_way;
        if (way.path.end == Path::back) way.speed = -way.speed;
        double rest = length > 0 ? std::fmod(beyond, length) : 0;
        way.along = way.speed < 0 ? length - rest : rest;
    }
    Point place = way.from + way.path.at(way.along);
    it.x = place.x;
    it.y = place.y;
    if (over && way.path.end == Path::stop) journey.reset();
}

void World::move() {
    auto& everybody = info<Instance>.moving;
    for (std::size_t i = 0, n = everybody.size(); i < n; i++) {
        Instance& it = *everybody[i];
        if (!it.is_awake()) continue;
        if (it.friction != 0 && it.speed != 0) it.speed = approach(it.speed, 0, it.friction);
        if (it.gravity != 0) {
            Point pull = polar(it.gravity, it.gravity_direction);
            it.velocity.set(it.velocity.x + pull.x, it.velocity.y + pull.y);
        }
        it.x += it.velocity.x;
        it.y += it.velocity.y;
        if (it.journey) travel(it, it.journey);
    }
}

void Instance::move(double new_speed, double new_direction) { velocity.set_polar(new_speed, new_direction); }

void Instance::move_toward(Point target, double new_speed) {
    move(target == place() ? 0 : new_speed, direction_to(place(), target));
}

Path::Path(const char* name, std::vector<Point> way, bool closed) : name(name), points(std::move(way)) {
    if (closed && !points.empty()) points.push_back(points.front());
    for (std::size_t i = 0; i < points.size(); i++) {
        if (i > 0) length += distance(points[i - 1], points[i]);
        reached.push_back(length);
    }
}

Point Path::at(double along) const {
    if (points.empty()) return {};
    if (along <= 0) return points.front();
    if (along >= length) return points.back();
    std::size_t next =
        static_cast<std::size_t>(std::upper_bound(reached.begin(), reached.end(), along) - reached.begin());
    double share = (along - reached[next - 1]) / (reached[next] - reached[next - 1]);
    Point a = points[next - 1], b = points[next];
    return {a.x + (b.x - a.x) * share, a.y + (b.y - a.y) * share};
}

// ---- Looks

void Instance::draw_self(Canvas& canvas) const {
    if (sprite) canvas.sprite(*sprite, frame, x, y, {stretch.x, stretch.y, turn, opacity, tint});
}

void Instance::show(const Sprite& new_sprite, double speed) {
    sprite = &new_sprite;
    frame = 0;
    animation_speed = speed;
}

void Instance::report(Fields& fields) const { fields("sprite", sprite ? sprite->name : "none")("frame", frame); }

Fields& Fields::operator()(std::string_view name, double value) {
    char number[32];
    std::snprintf(number, sizeof number, "%.10g", value == 0 ? 0 : value);  // no "-0"
    return (*this)(name, number);
}

Fields& Fields::operator()(std::string_view name, std::string_view value) {
    ((text += text.empty() ? "" : " ").append(name) += '=').append(value);
    return *this;
}
