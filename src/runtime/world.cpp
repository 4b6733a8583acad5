/*
 * Keeps the game's instances from birth to deletion, and runs the alarms, touches and animations
 * of a frame over them. World::make enters an instance in the lists of its type and of every
 * parent type, and greet then runs created(). Resting instances go into the grid, while moving
 * ones join a list for each event they handle. Death only marks an instance; tidy later takes it
 * out of the lists and frees it, so lists and pointers hold while reactions run. Loops through
 * all() see only awake instances, each_member also the others.
 */
#include "runtime/world.h"

#include <cstdio>
#include <utility>

#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/grid.h"

// ---- Life and death

namespace {

const World::Birth* being_born = nullptr;  // read by Instance's constructor, so that x and y are right in every class
// Ids start at 1 and are not handed out again, while slots are.
unsigned last_id = 0;
// Slot 0 stays null for good, since free_slot hands out only slots appended after it or given back
// by a destructor.
std::vector<Instance*> slots{nullptr};
std::vector<unsigned> free_slots;
std::vector<Instance*> dead;
std::vector<const Type*> types_with_gaps;
unsigned events_with_gaps = 0;
std::vector<Instance*> new_walls;      // made in this frame
std::vector<Instance*> alarmed_walls;  // the few resting things that have an alarm set

bool is_dead(const Instance* instance) { return instance->is_dead(); }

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

// Reads being_born, which is null except during World::make, so an instance can be constructed
// only from there.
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

// The slot becomes free here and not at death, so a dead instance still occupies its slot until
// tidy deletes it.
Instance::~Instance() {
    slots[slot] = nullptr;
    free_slots.push_back(slot);
}

Instance& World::make(const Birth& birth) {
    resolve_types();
    if (!birth.type->make) fail("There is no object type " + std::string(birth.type->name) + ".");
    // A constructor may itself make another instance, so the outer birth is put back afterwards
    // instead of null.
    const Birth* outer = std::exchange(being_born, &birth);
    Instance& instance = *birth.type->make();
    being_born = outer;
    bool rests = birth.type->rests;
    // Entering the parents' lists too is what lets a search for a parent type find its
    // descendants. The lists of all of them are chosen by the rests of the instance's own type.
    for (const Type* type = birth.type; type; type = type->parent)
        (rests ? type->resting : type->moving).push_back(&instance);
    if (rests) {
        grid.add(instance);
        new_walls.push_back(&instance);
        return instance;
    }
    // Bit number event in handles stands for the list handling[event]. Resting instances have
    // returned already and so are in none of these lists.
    for (int event = 0; event < handled_event_count; event++)
        if (instance.handles >> event & 1) handling[event].push_back(&instance);
    return instance;
}

// Separate from make, so that the maker can still set fields before created() runs. The grid is
// brought up to date afterwards, as created() may have moved or stretched the instance.
void World::greet(Instance& instance) {
    instance.greeted = true;
    instance.created();
    if (instance.type.rests) grid.update(instance);
}

Instance& create(const Type& type, double x, double y) {
    Instance& instance = World::make({&type, x, y});
    World::greet(instance);
    return instance;
}

// The instance is marked dead before destroyed() runs, so a second destroy() from in there returns
// at once.
void Instance::destroy() {
    if (is_dead()) return;
    World::kill(*this);
    if (greeted) destroyed();  // who goes before created() has run was never there
}

// Like destroy(), but without the call to destroyed().
void Instance::remove() {
    if (!is_dead()) World::kill(*this);
}

// Only marks and notes; the lists stay as they are, so this may be called while looping over them.
// A type with gaps has parents with gaps as well, so the climb can stop at the first one already
// marked, and each type is noted once.
void World::kill(Instance& instance) {
    instance.state_of_being = Instance::dead;
    dead.push_back(&instance);
    events_with_gaps |= instance.handles;
    for (const Type* type = &instance.type; type && !type->has_gaps; type = type->parent) {
        type->has_gaps = true;
        types_with_gaps.push_back(type);
    }
}

// Must not run while anything loops over the instances: it shifts the lists and frees the dead.
// erase_if keeps the order of the survivors, on which the merging in Instances::settle depends.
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
    // Comes last, because the sweeps above still read the state of the dead through their
    // pointers.
    for (Instance* instance : std::exchange(dead, {})) delete instance;
}

// Goes through kill and not destroy(), so no destroyed() runs. Frozen instances and those put away
// are cleared too.
void World::clear(bool persistent_too) {
    for (auto* members : {&info<Instance>.moving, &info<Instance>.resting})
        for (Instance* instance : *members)
            if (!instance->is_dead() && (persistent_too || !instance->persistent)) kill(*instance);
    tidy();
}

void World::lay_out(double width, double height) {
    grid.lay_out(width, height);
    // Walls that are dead but not yet tidied go in as well; tidy takes them out of the grid again.
    for (Instance* wall : info<Instance>.resting) grid.add(*wall);
}

// ---- Finding

void Instances::settle() {
    // Both lists are in order of creation; the next one is the older of their heads.
    while (m < moving && !type.moving[m]->is_awake()) m++;
    while (r < resting && !type.resting[r]->is_awake()) r++;
    // With heads of ids 4 and 7 the one with 4 comes first. When both lists are used up, now
    // becomes null.
    Instance* a = m < moving ? type.moving[m] : nullptr;
    Instance* b = r < resting ? type.resting[r] : nullptr;
    now = !a ? b : !b ? a : a->id < b->id ? a : b;
}

// Steps on in the list that now came from. Positions are used instead of iterators because the
// vectors may grow when a reaction makes something.
void Instances::next() {
    (m < moving && now == type.moving[m] ? m : r)++;
    settle();
}

int count(const Type& type) {
    int count = 0;
    for ([[maybe_unused]] Instance& each : all(type)) count++;
    return count;
}

// Null when none is awake. At equal distances the older one stays, since only a smaller distance
// replaces it.
Instance* nearest(const Type& type, Point place) {
    Instance* nearest = nullptr;
    for (Instance& each : all(type))
        if (!nearest || distance(place, each.place()) < distance(place, nearest->place())) nearest = &each;
    return nearest;
}

// The id tells a stale reference from a new tenant: if slot 3 passes from id 10 to id 25, asking
// for slot 3 with id 10 gives null. The slot must be one that was handed out, as its range is not
// checked.
Instance* instance_in(unsigned slot, unsigned id) {
    Instance* instance = slots[slot];
    return instance && instance->id == id && !instance->is_dead() ? instance : nullptr;
}

// ---- Sleep

namespace {

template <class Do>
void each_member(const Type& type, Do act) {
    // The length is taken beforehand and the members are reached by index, so act may make new
    // instances; those are not visited.
    for (auto* members : {&type.moving, &type.resting})
        for (std::size_t i = 0, n = members->size(); i < n; i++) act(*(*members)[i]);
}

// Since dead is in none of the lists of states passed below, nothing here revives the dead.
void change(Instance& instance, std::initializer_list<Instance::State> from, Instance::State to) {
    if (std::find(from.begin(), from.end(), instance.state_of_being) != from.end()) instance.state_of_being = to;
}

}

void freeze(Instance& it) { change(it, {Instance::awake}, Instance::frozen); }
// Leaves alone what was put away; only bring_back fetches that.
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

void set_alarm(const Type& type, std::size_t number, int frames) {
    for (Instance& each : all(type)) each.alarm[number] = frames;
}

// Spares the frozen and those put away, as all() passes over them.
void destroy_all(const Type& type) {
    for (Instance& each : all(type)) each.destroy();
}

void freeze_outside(const Box& area, Kinds kinds) {
    for (const Type* kind : kinds)
        each_member(*kind, [&](Instance& it) {
            if (it.is_awake() && !lies_in(area, it)) freeze(it);
        });
}

// What was put away stays away, even inside the area.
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
        // The alarms of a sleeping instance stand still and go on from the same number when it
        // wakes.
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
    // Gathered before anything fires, so instances made by a reaction are not looked at in this
    // round.
    for (auto* list : {&alarmed_walls, &info<Instance>.moving})
        for (Instance* it : *list)
            if (it->alarm.any_due()) ringing.push_back(it);
    for (std::size_t number = 0; number <= scripts_alarm && !ringing.empty(); number++)
        for (Instance* it : ringing) {
            // Checked again because an earlier reaction may have changed the alarm or put its
            // owner to sleep. A sleeper's alarm stays at 0 and fires once it is awake.
            if (it->alarm[number] != 0 || !it->is_awake()) continue;
            // Cleared before the call, so that the reaction can set the same alarm anew.
            it->alarm[number] = -1;
            // The method runs only if ring_for_script returns false. Numbers beyond the twelve
            // methods have none to call.
            if (!ring_for_script(*it, static_cast<int>(number)) && number < std::size(fire)) (it->*fire[number])();
        }
}

// With one of its first so many reactions.
static bool reacts_to(const Instance& it, const Instance& other, std::size_t first_reactions = SIZE_MAX) {
    const auto& touches = it.type.touches;
    return std::ranges::any_of(touches.begin(), touches.begin() + std::min(first_reactions, touches.size()),
                               [&](const Type::Touch& touch) { return other.is(*touch.kind); });
}

void World::touch() {
    each(handles_touches, [](Instance& self) {
        auto& touches = self.type.touches;
        for (std::size_t t = 0; t < touches.size(); t++) {
            for (Instance* other : all_met(*touches[t].kind, self, self.x, self.y)) {
                if (!self.is_awake()) return;
                // Resting things are excepted from the skipping below, because they get no turn of
                // their own here.
                if (!other->is_awake() || !self.overlaps(*other)) continue;  // an earlier reaction changed that
                // The older of two that react to each other has settled the pair for both.
                if (other->id < self.id && !other->type.rests && reacts_to(*other, self)) continue;
                touches[t].react(self, *other);
                // If one of self's reactions before t also fits other, the other's answers were
                // already given then. Self may thus react several times to one partner, but is
                // answered only at the first.
                if (reacts_to(self, *other, t)) continue;
                for (auto& back : other->type.touches)
                    if (self.is(*back.kind)) back.react(*other, self);
            }
        }
    });
}

void World::animate() {
    auto& everybody = info<Instance>.moving;
    // Instances made by animation_end() lie beyond n and start to move with the next call.
    for (std::size_t i = 0, n = everybody.size(); i < n; i++) {
        Instance& it = *everybody[i];
        if (!it.sprite || !it.is_awake()) continue;
        // NaN as the instance's own speed means that of the sprite.
        double speed = std::isnan(it.animation_speed) ? it.sprite->animation_speed : it.animation_speed;
        if (speed == 0) continue;
        it.frame += speed;
        if (it.frame >= 0 && it.frame < it.sprite->frames) continue;
        // With 4 frames, 4.25 becomes 0.25, and -0.25 becomes 3.75 after the correction below.
        // Running backwards past the start therefore counts as an end too.
        it.frame = std::fmod(it.frame, it.sprite->frames);
        if (it.frame < 0) it.frame += it.sprite->frames;
        if (it.frame >= it.sprite->frames) it.frame = 0;  // a hair below 0 is rounded up to the end
        if (it.handles & handles_animation_end) it.animation_end();
    }
}

// The result lives in a static vector, which the next call overwrites.
const std::vector<World::Seen>& World::far_to_near() {
    // In order of creation they fall into runs of one depth, and only those need sorting: a burst has a thousand
    // sparks.
    struct Run {
        double depth;
        std::size_t from, to;
    };
    static std::vector<Seen> seen, order;
    static std::vector<Run> runs;
    seen.clear();
    order.clear();
    runs.clear();
    for (Instance& it : all(info<Instance>)) {
        if (!it.visible || !(it.sprite || (it.handles & (handles_draw | handles_draw_over)))) continue;
        if (runs.empty() || runs.back().depth != it.depth) runs.push_back({it.depth, seen.size(), seen.size()});
        seen.push_back({it.depth, &it});
        runs.back().to++;
    }
    // Depths 0, 0, 5, 0 make three runs, drawn as the 5, then the first two, then the last. The
    // tie on from keeps the order of creation within a depth, which this sort would not do by
    // itself.
    std::ranges::sort(
        runs, [](const Run& a, const Run& b) { return a.depth != b.depth ? a.depth > b.depth : a.from < b.from; });
    // The end is reached from the start of the run, since for the last run seen[run.to] would lie
    // outside the vector.
    for (const Run& run : runs) order.insert(order.end(), &seen[run.from], &seen[run.from] + (run.to - run.from));
    return order;
}

// ---- Looks

void Instance::draw_self(Canvas& canvas) const {
    if (sprite) canvas.sprite(*sprite, frame, x, y, {stretch.x, stretch.y, turn, opacity, tint});
}

// Starts over at frame 0 even if the same sprite is already shown, so calling it every frame would
// hold the animation at its beginning.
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

// Fields join up as in "x=1 y=2", with no space before the first.
Fields& Fields::operator()(std::string_view name, std::string_view value) {
    ((text += text.empty() ? "" : " ").append(name) += '=').append(value);
    return *this;
}
