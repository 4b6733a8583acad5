#pragma once
// A game object is a class derived from Instance. The order of a frame stands in game.h.
#include <array>
#include <initializer_list>
#include <limits>
#include <memory>
#include <string>
#include <vector>

#include "runtime/motion.h"
#include "runtime/picture.h"
#include "runtime/script.h"
#include "runtime/sprite.h"
#include "runtime/type.h"

class Canvas;
class Path;
class Timeline;
class Fields;
struct Acting;
struct Journey;
struct Performance;

constexpr double sprites_own = std::numeric_limits<double>::quiet_NaN();

// Twelve counters, and one for scripts: one that is set to N fires N frames later. Off while below 0.
class Alarms {
public:
    Alarms() { frames.fill(-1); }
    int& operator[](std::size_t number) {
        in_use = true;
        return frames[number];
    }
    int operator[](std::size_t number) const { return frames[number]; }

private:
    friend class World;
    std::array<int, scripts_alarm + 1> frames;
    bool in_use = false;  // false when all are off, as they are for most instances
    void count_down();
    bool any_due() const;
};

class Instance {
public:
    Instance();
    virtual ~Instance();
    Instance(const Instance&) = delete;
    Instance& operator=(const Instance&) = delete;

    const Type& type;
    const unsigned id;    // rises with every instance made
    const unsigned slot;  // where a Ref finds it; used again after its end
    double x, y;

    // How it looks. `stretch` and `turn` also shape what it touches.
    const Sprite* sprite;
    double frame = 0;
    double animation_speed = sprites_own;  // frames a step
    Point stretch{1, 1};
    double turn = 0;  // degrees
    double opacity = 1;
    Colour tint = white;
    double depth;  // the higher the farther
    bool visible;  // hidden things go on in all but drawing
    bool persistent;
    const Sprite* mask = nullptr;  // touches with this sprite's shape instead of its own

    // Built-in motion: blind to terrain.
    union {
        Velocity velocity;
        VelocityPart<View_of::x> speed_x;
        VelocityPart<View_of::y> speed_y;
        VelocityPart<View_of::length> speed;
        VelocityPart<View_of::angle> direction;
    };
    double friction = 0, gravity = 0, gravity_direction = 270;
    Point start, previous;  // where it was made, and where it stood when the frame began

    Alarms alarm;

    // ---- Events. A child calls Parent::step() where it wants it; what it does not override runs as the parent's.
    virtual void created() {}
    virtual void destroyed() {}  // not when the room ends: what must happen then belongs into the destructor
    virtual void begin_step() {}
    virtual void alarm0() {}
    virtual void alarm1() {}
    virtual void alarm2() {}
    virtual void alarm3() {}
    virtual void alarm4() {}
    virtual void alarm5() {}
    virtual void alarm6() {}
    virtual void alarm7() {}
    virtual void alarm8() {}
    virtual void alarm9() {}
    virtual void alarm10() {}
    virtual void alarm11() {}
    virtual void keys() {}      // before every step(): the place to ask for keys that act at once
    virtual void clicked() {}   // the left button was pressed over its shape
    virtual void released() {}  // ... or let go
    virtual void step() {}
    virtual void outside_room() {}  // in each frame in which it lies wholly outside
    virtual void outside_view() {}
    virtual void end_step() {}
    virtual void animation_end() {}
    virtual void draw_begin(Canvas&) {}  // before anything of the room is drawn
    virtual void draw(Canvas& canvas) { draw_self(canvas); }
    virtual void draw_over(Canvas&) {}  // on the screen layer
    virtual void room_start() {}
    virtual void room_end() {}
    virtual void game_start() {}
    virtual void game_end() {}
    virtual void report(Fields& fields) const;             // what the stage shows of it
    virtual Point drawn_scale() const { return stretch; }  // bodies are mirrored and squashed by fields of their own

    // ---- What it can do
    void destroy();  // destroyed() runs now, the handler that called goes on; a second time nothing happens
    void remove();   // gone without destroyed()
    void draw_self(Canvas& canvas) const;
    void show(const Sprite& sprite, double animation_speed = sprites_own);  // from its first frame
    void move(double speed, double direction);
    void move_toward(Point target, double speed);
    void halt() { velocity.set_polar(0, velocity.angle()); }
    void follow(const Path& path, double speed);  // see path.h for its ends; backwards it begins at the last point
    void leave_path();
    void perform(const Timeline& timeline);  // see timeline.h
    void stop_timeline();
    void act(Script script);  // see script.h; runs at once up to its first wait, and breaks off the one before
    void stop_acting();

    // ---- Where it is. Boxes stand on whole pixels, whatever the fractions of x and y.
    Box box() const { return box_at(x, y); }
    Box box_at(double x, double y) const;  // empty when it has no shape
    bool covers(Point point) const;        // with its exact shape
    bool overlaps(const Instance& other) const { return overlaps_at(x, y, other); }
    bool overlaps_at(double x, double y, const Instance& other) const;
    Point place() const { return {x, y}; }

    // The first of that kind which it would meet if it stood at (x, y); it never meets itself.
    template <class T>
    T* meets(double x, double y) const;
    template <class T>
    T* meets() const {
        return meets<T>(x, y);
    }
    template <class T>
    std::vector<T*> all_met(double x, double y) const;

    // ---- Active, frozen, put away
    enum State : unsigned char { awake, frozen, away, dead };
    State state_of_being = awake;
    bool is_awake() const { return state_of_being == awake; }
    bool is_dead() const { return state_of_being == dead; }
    bool is(const Type& kind) const { return type.is(kind); }
    template <class T>
    bool is() const {
        return type.is(info<T>);
    }

private:
    friend class World;
    unsigned handles;
    bool greeted = false;  // created() has run, or runs
    std::unique_ptr<Acting> acting;
    std::unique_ptr<Journey> journey;
    std::unique_ptr<Performance> performance;
};

// ---- Making

Instance& create(const Type& type, double x, double y);

// created() has run when it returns.
template <class T>
T& create(double x, double y) {
    return reinterpret_cast<T&>(create(info<T>, x, y));  // T may be only declared here
}

// ---- Finding. "Of a kind" means the type or a child of it, awake, in order of creation.

class Instances {  // stays right while the loop creates, destroys and freezes; newcomers wait for the next loop
public:
    explicit Instances(const Type& type) : type(type), moving(type.moving.size()), resting(type.resting.size()) {
        settle();
    }
    Instance* current() const { return now; }
    void next();

private:
    void settle();
    const Type& type;
    std::size_t moving, resting, m = 0, r = 0;
    Instance* now = nullptr;
};

template <class T>
class All {
public:
    explicit All(const Type& type) : type(type) {}
    struct Iterator {
        Instances at;
        T& operator*() const { return reinterpret_cast<T&>(*at.current()); }
        void operator++() { at.next(); }
        bool operator!=(std::nullptr_t) const { return at.current() != nullptr; }
    };
    Iterator begin() const { return {Instances(type)}; }
    std::nullptr_t end() const { return nullptr; }

private:
    const Type& type;
};

template <class T>
All<T> all() {
    return All<T>(info<T>);
}
inline All<Instance> all(const Type& type) { return All<Instance>(type); }

template <class T>
T* first() {
    return reinterpret_cast<T*>(Instances(info<T>).current());
}
inline Instance* first(const Type& type) { return Instances(type).current(); }

template <class T>
bool exists() {
    return first<T>() != nullptr;
}

int count(const Type& type);
template <class T>
int count() {
    return count(info<T>);
}

Instance* nearest(const Type& type, Point place);  // by its x and y
template <class T>
T* nearest(double x, double y) {
    return reinterpret_cast<T*>(nearest(info<T>, {x, y}));
}

// An area to look in: a point, a box, a circle or a line.
class Area {
public:
    Area(Point point) : bounds{point.x, point.y, point.x, point.y}, shape(point_shape) {}
    Area(const Box& box) : bounds(box), shape(box_shape) {}
    static Area circle(Point middle, double radius);
    static Area line(Point from, Point to);
    Area exact() const {  // asks the pixels, not the boxes
        Area area = *this;
        area.by_pixels = true;
        return area;
    }

    bool meets(const Instance& instance) const;
    Box bounds;

private:
    enum Shape { point_shape, box_shape, circle_shape, line_shape } shape;
    bool by_pixels = false;
    Point from{}, to{};
    double radius = 0;
    bool reaches(const Box& box) const;
};

Instance* first_in(const Type& type, const Area& area, const Instance* except = nullptr);
std::vector<Instance*> all_in(const Type& type, const Area& area, const Instance* except = nullptr);
Instance* first_met(const Type& type, const Instance& by, double x, double y);
std::vector<Instance*> all_met(const Type& type, const Instance& by, double x, double y);

template <class T>
T* first_in(const Area& area, const Instance* except = nullptr) {
    return reinterpret_cast<T*>(first_in(info<T>, area, except));
}
template <class T>
std::vector<T*> typed(const std::vector<Instance*>& found) {
    std::vector<T*> result;
    for (Instance* instance : found) result.push_back(reinterpret_cast<T*>(instance));
    return result;
}
template <class T>
std::vector<T*> all_in(const Area& area, const Instance* except = nullptr) {
    return typed<T>(all_in(info<T>, area, except));
}
template <class T>
T* Instance::meets(double x, double y) const {
    return reinterpret_cast<T*>(first_met(info<T>, *this, x, y));
}
template <class T>
std::vector<T*> Instance::all_met(double x, double y) const {
    return typed<T>(::all_met(info<T>, *this, x, y));
}

// ---- Remembering an instance that may go: empty while it is gone, frozen or put away.

Instance* instance_in(unsigned slot, unsigned id);  // null once it has gone

template <class T>
class Ref {
public:
    Ref() = default;
    Ref(T* instance) {
        if (instance) remember(reinterpret_cast<Instance&>(*instance));
    }
    Ref(T& instance) { remember(reinterpret_cast<Instance&>(instance)); }
    T* get() const {
        Instance* instance = even_asleep_instance();
        return instance && instance->is_awake() ? reinterpret_cast<T*>(instance) : nullptr;
    }
    T* even_asleep() const { return reinterpret_cast<T*>(even_asleep_instance()); }
    explicit operator bool() const { return get(); }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    bool operator==(const Ref& other) const { return id == other.id; }
    bool is(const T* instance) const { return instance && get() == instance; }

private:
    void remember(const Instance& instance) {
        slot = instance.slot;
        id = instance.id;
    }
    Instance* even_asleep_instance() const { return id ? instance_in(slot, id) : nullptr; }
    unsigned slot = 0, id = 0;
};

// ---- Sleep. Frozen: woken by whoever wakes its place or its kind. Put away: woken only by bring_back().
// Both run nothing, are not seen, touched, counted or drawn, and go on where they stood.

using Kinds = std::initializer_list<const Type*>;

void freeze(Instance& instance);
void freeze(const Type& type);
void freeze_outside(const Box& area, Kinds kinds);
void wake(Instance& instance);
void wake(const Type& type);
void wake_inside(const Box& area);  // of any kind
void put_away(Instance& instance);
void put_away(const Type& type);
void bring_back(Instance& instance);
void bring_back(const Type& type);
template <class T>
void freeze() {
    freeze(info<T>);
}
template <class T>
void wake() {
    wake(info<T>);
}
template <class T>
void put_away() {
    put_away(info<T>);
}
template <class T>
void bring_back() {
    bring_back(info<T>);
}
void destroy_all(const Type& type);
template <class... T>
void destroy_all() {
    (destroy_all(info<T>), ...);
}

// Each awake one of a kind gets the same alarm.
void set_alarm(const Type& type, std::size_t number, int frames);
template <class T>
void set_alarm(std::size_t number, int frames) {
    set_alarm(info<T>, number, frames);
}

// ---- For the stage: "name=value" of an instance's fields.
class Fields {
public:
    std::string text;
    Fields& operator()(std::string_view name, double value);
    Fields& operator()(std::string_view name, std::string_view value);
};
