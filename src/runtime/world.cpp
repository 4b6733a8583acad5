#include "runtime/world.h"

#include <map>
#include <utility>

#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/path.h"
#include "runtime/timeline.h"

// ---- Types

OBJECT(Instance, Instance);

namespace {

constexpr unsigned handles_touches = 1u << 30;

std::map<std::string_view, Type*>& types() {
    static std::map<std::string_view, Type*> types;
    return types;
}

}

Type& type_named(std::string_view name) {
    Type*& type = types()[name];
    if (!type) type = new Type(name);  // types live as long as the program
    return *type;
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
        if (!type.touches.empty()) type.handles |= handles_touches;
    };
    for (auto& [name, type] : types()) resolve(*type);
}

// ---- Life and death

namespace {

const World::Birth* being_born = nullptr;  // read by Instance's constructor, so that x and y are right in every class
unsigned last_id = 0;
std::vector<Instance*> slots{nullptr};
std::vector<unsigned> free_slots;
std::vector<Instance*> dead;
std::vector<const Type*> types_with_gaps;

// Resting things by place, in squares of 32 pixels. Whatever lies outside the room is kept in the squares at its edge.
class Grid {
public:
    void lay_out(double width, double height) {
        columns = static_cast<int>(width / size) + 1;
        rows = static_cast<int>(height / size) + 1;
        squares.assign(static_cast<std::size_t>(columns) * rows, {});
    }
    template <class Use>
    void each_square(const Box& box, Use use) {
        int left = column(box.left), right = column(box.right), top = row(box.top), bottom = row(box.bottom);
        for (int r = top; r <= bottom; r++)
            for (int c = left; c <= right; c++) use(squares[static_cast<std::size_t>(r) * columns + c]);
    }

private:
    static constexpr double size = 32;
    int column(double x) const { return std::clamp(static_cast<int>(std::floor(x / size)), 0, columns - 1); }
    int row(double y) const { return std::clamp(static_cast<int>(std::floor(y / size)), 0, rows - 1); }
    int columns = 1, rows = 1;
    std::vector<std::vector<Instance*>> squares{1};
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
    alarm.fill(-1);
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
    if (rests) grid.each_square(instance.box(), [&](auto& square) { square.push_back(&instance); });
    return instance;
}

// Stands for what cannot be made: setting its fields is harmless, and nobody ever meets it.
static Instance& nobody() {
    static Instance* nobody = [] {
        World::Birth birth{&info<Instance>, 0, 0};
        being_born = &birth;
        auto* instance = new Instance;
        being_born = nullptr;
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
    instance.created();
    return instance;
}

void Instance::destroy() {
    if (is_dead()) return;
    World::kill(*this);
    destroyed();
}

void Instance::remove() {
    if (!is_dead()) World::kill(*this);
}

void World::kill(Instance& instance) {
    instance.state_of_being = Instance::dead;
    dead.push_back(&instance);
    for (const Type* type = &instance.type; type && !type->has_gaps; type = type->parent) {
        type->has_gaps = true;
        types_with_gaps.push_back(type);
    }
}

void World::bury() {
    if (dead.empty()) return;
    auto is_dead = [](const Instance* instance) { return instance->is_dead(); };
    bool wall_gone = false;
    for (Instance* instance : dead) wall_gone |= instance->type.rests;
    for (const Type* type : std::exchange(types_with_gaps, {})) {
        type->has_gaps = false;
        std::erase_if(type->moving, is_dead);
        if (wall_gone) std::erase_if(type->resting, is_dead);
    }
    if (wall_gone) grid.each_square({-1e9, -1e9, 1e9, 1e9}, [&](auto& square) { std::erase_if(square, is_dead); });
    for (Instance* instance : std::exchange(dead, {})) delete instance;
}

void World::clear(bool persistent_too) {
    for (auto* members : {&info<Instance>.moving, &info<Instance>.resting})
        for (Instance* instance : *members)
            if (!instance->is_dead() && (persistent_too || !instance->persistent)) kill(*instance);
    bury();
}

void World::lay_out(double width, double height) { grid.lay_out(width, height); }

// ---- Shapes

Box Instance::box_at(double at_x, double at_y) const {
    Box shape;
    if (!mask && type.box) {
        shape = *type.box;
    } else {
        const Sprite* form = mask ? mask : sprite;
        if (!form) return {};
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
    return shape.moved(whole(at_x), whole(at_y));
}

namespace {

// Only these need more than their box.
bool has_fine_shape(const Instance& it) {
    const Sprite* form = it.mask ? it.mask : it.sprite;
    return std::fmod(it.turn, 90) != 0 || (form && form->exact && (it.mask || !it.type.box));
}

bool covers_at(const Instance& it, double x, double y, Point point) {
    const Sprite* form = it.mask ? it.mask : it.sprite;
    Point from{point.x - whole(x), point.y - whole(y)};
    Point across = polar(1, it.turn), down = polar(1, it.turn - 90);
    if (it.stretch.x == 0 || it.stretch.y == 0) return false;
    Point local{(from.x * across.x + from.y * across.y) / it.stretch.x, (from.x * down.x + from.y * down.y) / it.stretch.y};
    if (it.type.box && !it.mask) return it.type.box->contains(local);
    if (!form) return false;
    Point pixel = local + form->origin;
    if (!form->body.contains(pixel)) return false;
    if (!form->exact) return true;
    return form->frame(it.frame).get(static_cast<int>(std::floor(pixel.x)), static_cast<int>(std::floor(pixel.y))).opacity() > 127;
}

// Calls `hit` for the middle of each pixel that both boxes cover, until it says true.
template <class Hit>
bool any_pixel(const Box& a, const Box& b, Hit hit) {
    for (double y = std::floor(std::max(a.top, b.top)) + 0.5; y < std::min(a.bottom, b.bottom); y++)
        for (double x = std::floor(std::max(a.left, b.left)) + 0.5; x < std::min(a.right, b.right); x++)
            if (hit(Point{x, y})) return true;
    return false;
}

bool overlap(const Instance& a, double x, double y, const Box& box, bool fine, const Instance& b) {
    Box other = b.box();
    if (other.empty() || !box.meets(other)) return false;
    bool other_fine = has_fine_shape(b);
    if (!fine && !other_fine) return true;
    return any_pixel(box, other, [&](Point p) {
        return (!fine || covers_at(a, x, y, p)) && (!other_fine || covers_at(b, b.x, b.y, p));
    });
}

// Calls `use` for all of the kind that may be near the box, until it says true.
template <class Use>
void each_near(const Type& kind, const Box& box, Use use) {
    for (std::size_t i = 0, n = kind.moving.size(); i < n; i++)
        if (kind.moving[i]->is_awake() && use(*kind.moving[i])) break;
    if (kind.resting.empty()) return;
    grid.each_square(box, [&](auto& square) {
        for (std::size_t i = 0, n = square.size(); i < n; i++)
            if (square[i]->is_awake() && square[i]->is(kind) && use(*square[i])) break;
    });
}

template <class Meets>
Instance* oldest_near(const Type& kind, const Box& box, Meets meets) {
    Instance* oldest = nullptr;
    each_near(kind, box, [&](Instance& it) {
        if ((oldest && oldest->id < it.id) || !meets(it)) return false;
        oldest = &it;
        return true;  // the others of its list are younger
    });
    return oldest;
}

template <class Meets>
std::vector<Instance*> all_near(const Type& kind, const Box& box, Meets meets) {
    std::vector<Instance*> found;
    each_near(kind, box, [&](Instance& it) {
        if (meets(it)) found.push_back(&it);
        return false;
    });
    if (!kind.resting.empty()) {  // a wall can lie in several squares
        std::sort(found.begin(), found.end(), [](auto* a, auto* b) { return a->id < b->id; });
        found.erase(std::unique(found.begin(), found.end()), found.end());
    }
    return found;
}

}

bool Instance::covers(Point point) const {
    return box().contains(point) && (!has_fine_shape(*this) || covers_at(*this, x, y, point));
}

bool Instance::overlaps_at(double at_x, double at_y, const Instance& other) const {
    Box box = box_at(at_x, at_y);
    return !box.empty() && overlap(*this, at_x, at_y, box, has_fine_shape(*this), other);
}

Instance* first_met(const Type& type, const Instance& by, double x, double y) {
    Box box = by.box_at(x, y);
    if (box.empty()) return nullptr;
    bool fine = has_fine_shape(by);
    return oldest_near(type, box, [&](Instance& it) { return &it != &by && overlap(by, x, y, box, fine, it); });
}

std::vector<Instance*> all_met(const Type& type, const Instance& by, double x, double y) {
    Box box = by.box_at(x, y);
    if (box.empty()) return {};
    bool fine = has_fine_shape(by);
    return all_near(type, box, [&](Instance& it) { return &it != &by && overlap(by, x, y, box, fine, it); });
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
        case circle_shape: return distance(from, {std::clamp(from.x, box.left, box.right), std::clamp(from.y, box.top, box.bottom)}) < radius;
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
    return cut(from.x, to.x - from.x, box.left, box.right) && cut(from.y, to.y - from.y, box.top, box.bottom) && enters < leaves;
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
    return oldest_near(type, area.bounds, [&](Instance& it) { return &it != except && area.meets(it); });
}

std::vector<Instance*> all_in(const Type& type, const Area& area, const Instance* except) {
    return all_near(type, area.bounds, [&](Instance& it) { return &it != except && area.meets(it); });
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

void freeze(const Type& type) { each_member(type, [](Instance& it) { freeze(it); }); }
void wake(const Type& type) { each_member(type, [](Instance& it) { wake(it); }); }
void put_away(const Type& type) { each_member(type, [](Instance& it) { put_away(it); }); }
void bring_back(const Type& type) { each_member(type, [](Instance& it) { bring_back(it); }); }

void freeze_outside(const Box& area, Kinds kinds) {
    for (const Type* kind : kinds)
        each_member(*kind, [&](Instance& it) {
            if (it.is_awake() && !area.meets(it.box())) freeze(it);
        });
}

void wake_inside(const Box& area) {
    each_member(info<Instance>, [&](Instance& it) {
        if (it.state_of_being == Instance::frozen && area.meets(it.box())) wake(it);
    });
}

// ---- The events of a frame

void World::begin_frame() {
    for (Instance* it : info<Instance>.moving) {
        if (!it->is_awake()) continue;
        it->previous = {it->x, it->y};
        for (int& alarm : it->alarm) alarm -= alarm > 0;
    }
}

void World::fire_alarms() {
    constexpr void (Instance::*fire[])() = {
        &Instance::alarm0, &Instance::alarm1, &Instance::alarm2, &Instance::alarm3, &Instance::alarm4,  &Instance::alarm5,
        &Instance::alarm6, &Instance::alarm7, &Instance::alarm8, &Instance::alarm9, &Instance::alarm10, &Instance::alarm11,
    };
    auto& everybody = info<Instance>.moving;
    std::size_t n = everybody.size();
    // The lowest number, from this one on, that somebody's alarm stands at 0 with.
    auto next_due = [&](std::size_t from) {
        std::size_t lowest = std::size(fire);
        for (std::size_t i = 0; i < n; i++)
            for (std::size_t number = from; number < lowest; number++)
                if (everybody[i]->alarm[number] == 0 && everybody[i]->is_awake()) lowest = number;
        return lowest;
    };
    for (std::size_t number = next_due(0); number < std::size(fire); number = next_due(number + 1))
        for (std::size_t i = 0; i < n; i++) {
            Instance& it = *everybody[i];
            if (it.alarm[number] != 0 || !it.is_awake()) continue;
            it.alarm[number] = -1;
            (it.*fire[number])();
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
                if (other->id < self.id && reacts_to(*other, self, SIZE_MAX)) continue;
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
        if (it.handles & handles_animation_end) it.animation_end();
    }
}

const std::vector<Instance*>& World::far_to_near() {
    static std::vector<Instance*> order;
    order.clear();
    for (auto* members : {&info<Instance>.moving, &info<Instance>.resting})
        for (Instance* it : *members)
            if (it->visible && it->is_awake() && (it->sprite || (it->handles & (handles_draw | handles_draw_over))))
                order.push_back(it);
    std::sort(order.begin(), order.end(),
              [](auto* a, auto* b) { return a->depth != b->depth ? a->depth > b->depth : a->id < b->id; });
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
    Point first = path.at(0);
    journey = std::make_unique<Journey>(Journey{path, speed, 0, path.room_coordinates ? Point{} : place() - first});
    if (path.room_coordinates) x = first.x, y = first.y;
}

void Instance::leave_path() { journey.reset(); }

static void travel(Instance& it, std::unique_ptr<Journey>& journey) {
    Journey& way = *journey;
    way.along += way.speed;
    bool over = way.speed < 0 ? way.along <= 0 : way.along >= way.path.length;
    double rest = way.speed < 0 ? way.along : way.along - way.path.length;
    if (over && way.path.end == Path::again) way.along = way.speed < 0 ? way.path.length + rest : rest;
    if (over && way.path.end == Path::go_on) {
        way.from = way.from + (way.speed < 0 ? way.path.at(0) - way.path.at(way.path.length) : way.path.at(way.path.length) - way.path.at(0));
        way.along = way.speed < 0 ? way.path.length + rest : rest;
    }
    if (over && way.path.end == Path::back) {
        way.along = way.speed < 0 ? -rest : way.path.length - rest;
        way.speed = -way.speed;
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
    std::size_t next = static_cast<std::size_t>(std::upper_bound(reached.begin(), reached.end(), along) - reached.begin());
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

void Instance::report(Fields& fields) const {
    fields("sprite", sprite ? sprite->name : "none")("frame", frame);
}

Fields& Fields::operator()(std::string_view name, double value) {
    char number[32];
    std::snprintf(number, sizeof number, "%.10g", value == 0 ? 0 : value);  // no "-0"
    return (*this)(name, number);
}

Fields& Fields::operator()(std::string_view name, std::string_view value) {
    ((text += text.empty() ? "" : " ").append(name) += '=').append(value);
    return *this;
}
