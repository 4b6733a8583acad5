#pragma once
// What the engine knows of a game object's class: its parent, how it stands in a room, what it reacts to.
//
//   class objSpringUp : public Instance { ... };
//   OBJECT(objSpringUp, Instance).sprite(sprSpring).depth(5).touches(&objSpringUp::throw_up);
//
//   VARIANT(objSpringWeak, objSpringUp, { bounce = 3; });            // one more of a family: only some fields differ
//   KIND(objSpringRed, objSpringUp, sprSpringRed, { angle = 45; });  // ... and its picture
//   MARKER(objChuckerSwitch);                                        // no behaviour: a place that others react to
//
// A type is found by its name, so other files need only `class objSpringUp;` to create or look for it. A test finds
// the names that nobody has built, so a misspelt one cannot hide.
#include <functional>
#include <optional>
#include <string_view>
#include <type_traits>
#include <vector>

#include "runtime/geometry.h"

class Instance;
class Sprite;

class Type {
public:
    explicit Type(std::string_view name) : name(name) {}
    Type(const Type&) = delete;

    std::string_view name;
    const Type* parent = nullptr;
    Instance* (*make)() = nullptr;
    unsigned handles = 0;  // the events that its class or a parent's overrides

    // What a class does not say is as its parent has it.
    std::optional<const Sprite*> sprite;
    std::optional<Box> box;  // touches with this, whatever the sprite
    std::optional<double> depth;
    std::optional<bool> visible, persistent;
    bool rests = false;

    struct Touch {
        const Type* kind;
        std::function<void(Instance& self, Instance& other)> react;
    };
    std::vector<Touch> touches;  // the parents' included, once the game runs

    bool is(const Type& kind) const {
        for (const Type* type = this; type; type = type->parent)
            if (type == &kind) return true;
        return false;
    }

    // Its instances and those of its children, in order of creation, sleepers included.
    mutable std::vector<Instance*> moving, resting;
    mutable bool has_gaps = false;
};

Type& type_named(std::string_view name);       // made when first named
const Type* find_type(std::string_view name);  // null when nobody names it
std::vector<const Type*> all_types();          // by name

template <class T>
constexpr std::string_view name_of() {
    std::string_view text = __PRETTY_FUNCTION__;  // "... [with T = objCrate; ...]" or "... [T = objCrate]"
    text.remove_prefix(text.find("T = ") + 4);
    return text.substr(0, text.find_first_of(";]"));
}

// Usable as soon as main() runs; while the program's constants are still being made, type_named() is.
template <class T>
inline Type& info = type_named(name_of<T>());

enum Handles : unsigned {
    handles_begin_step = 1,
    handles_keys = 2,
    handles_mouse = 4,
    handles_step = 8,
    handles_outside_room = 16,
    handles_outside_view = 32,
    handles_end_step = 64,
    handles_animation_end = 128,
    handles_draw_begin = 256,
    handles_draw = 512,
    handles_draw_over = 1024,
    handles_touches = 2048,
};
constexpr int handled_event_count = 12;

template <class T, class Root = Instance>
constexpr unsigned handled_events() {
    unsigned events = 0;
    // A member that nobody overrides has the type "member of Instance", also when named through T.
#define HANDLES(event, bit) \
    if (!std::is_same_v<decltype(&T::event), decltype(&Root::event)>) events |= bit
    HANDLES(begin_step, handles_begin_step);
    HANDLES(keys, handles_keys);
    HANDLES(clicked, handles_mouse);
    HANDLES(released, handles_mouse);
    HANDLES(step, handles_step);
    HANDLES(outside_room, handles_outside_room);
    HANDLES(outside_view, handles_outside_view);
    HANDLES(end_step, handles_end_step);
    HANDLES(animation_end, handles_animation_end);
    HANDLES(draw_begin, handles_draw_begin);
    HANDLES(draw, handles_draw);
    HANDLES(draw_over, handles_draw_over);
#undef HANDLES
    return events;
}

// Whoever knows a type only by its name takes an instance's address for that of its Instance.
template <class T>
extern const T unmade;
template <class T, class Root = Instance>
constexpr bool begins_with_its_instance() {
    return static_cast<const void*>(&unmade<T>) == &static_cast<const Root&>(unmade<T>);
}

// Collects what an OBJECT line says.
class Description {
public:
    template <class T, class Parent>
    static Description of() {
        static_assert(std::is_base_of_v<Parent, T>, "OBJECT names another parent than the class");
        static_assert(begins_with_its_instance<T>(), "the game object must be the first base of its class");
        Type& type = type_named(name_of<T>());
        type.parent = std::is_same_v<T, Parent> ? nullptr : &type_named(name_of<Parent>());
        type.handles = handled_events<T>();
        type.make = [] { return static_cast<Instance*>(new T); };
        return Description(type);
    }

    Description& sprite(const Sprite& sprite) {
        type.sprite = &sprite;
        return *this;
    }
    Description& no_sprite() {
        type.sprite = nullptr;
        return *this;
    }
    Description& box(double left, double top, double right, double bottom) {  // from its place
        type.box = Box{left, top, right, bottom};
        return *this;
    }
    Description& depth(double depth) {
        type.depth = depth;
        return *this;
    }
    Description& hidden() {
        type.visible = false;
        return *this;
    }
    Description& shown() {
        type.visible = true;
        return *this;
    }
    Description& persistent() {
        type.persistent = true;
        return *this;
    }

    // Never moves, acts or changes: no events but created(), destroyed() and the alarms that it has set by the end
    // of its first frame. Thousands of them cost nothing.
    Description& rests() {
        type.rests = true;
        return *this;
    }

    // Runs in each frame in which the two overlap.
    template <class Self, class Other>
    Description& touches(void (Self::*react)(Other&)) {
        return touch<Other>([react](Instance& self, Instance& other) {
            (static_cast<Self&>(self).*react)(static_cast<Other&>(other));
        });
    }
    template <class Other, class Self>
    Description& touches(void (Self::*react)()) {
        return touch<Other>([react](Instance& self, Instance&) { (static_cast<Self&>(self).*react)(); });
    }
    template <class Other, class Self>
    Description& touches(void (Self::*react)(Instance&)) {  // for kinds whose class this file need not know
        return touch<Other>([react](Instance& self, Instance& other) { (static_cast<Self&>(self).*react)(other); });
    }

private:
    explicit Description(Type& type) : type(type) {}
    template <class Other>
    Description& touch(std::function<void(Instance&, Instance&)> react) {
        type.touches.push_back({&type_named(name_of<Other>()), std::move(react)});
        return *this;
    }
    Type& type;
};

// Seen by the linker on purpose: of two classes of one name, one would silently take the other's place.
#define OBJECT(name, parent) Description describes_##name = Description::of<name, parent>()

#define MARKER(name) VARIANT(name, Instance, {}).box(0, 0, 16, 16)

// The last argument is the constructor's body, after its initialisers if it needs any.
#define VARIANT(name, family, ...) \
    class name : public family {   \
    public:                        \
        name() __VA_ARGS__         \
    };                             \
    OBJECT(name, family)
#define KIND(name, family, picture, ...) VARIANT(name, family, __VA_ARGS__).sprite(picture)
