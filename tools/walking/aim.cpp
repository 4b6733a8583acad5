/*
 * Turns the state of the room into the one thing to head for next, with a distance that shrinks as
 * things go better and a leg number that changes when a new stretch begins. The constructor
 * watches the moving blocks first, since every later distance comes from the guide built on what
 * they did. After that, each call that picks an aim takes the previous one, because passed
 * waypoints and the leg of a pause carry over from it. Trials are played in the real game and then
 * rewound, so only what was learned remains.
 */
#include "walking/aim.h"

#include <bit>

#include "enemies/enemy.h"
#include "runtime/room.h"
#include "state/kills.h"

class objBlock;
class objChainHitBox;
class objPowerup;
class objSkyChest;

namespace {

constexpr std::string_view usual_ways_out[] = {"objorb1",     "objorb2",       "Door",
                                               "objTransfer", "objTransfer_2", "DemonCube"};
constexpr int longest_lift_ride = 1200;              // frames
constexpr double near_a_waypoint = 20;               // pixels
constexpr double near_enough = 32;                   // ... to somebody for a blow
// Subtracted for each frame survived, so a later moment counts as nearer: at frame 100 a pure wait
// measures -200.
constexpr double worth_of_a_frame = 2;               // ... while there is nothing to do but to last
constexpr double worth_of_a_frame_in_a_fight = 0.2;  // a foe who is out of reach now may come down later
constexpr double backward_bias = 0.7;                // those behind him come first, since some roads do not lead back

double health_of(const Instance& it) { return static_cast<const objEntity&>(it).hp; }

// No blow kills a sky chest.
const Instance* star_needed_for(const Instance& resident) {
    if (!resident.is<objSkyChest>() || exists<objChainHitBox>()) return nullptr;
    return nearest(info<objPowerup>, resident.place());
}

// He watches for a while, and takes that back.
std::pmr::vector<Box> where_lifts_go(Pilot& pilot, const Rewinder& rewinder) {
    // A block is noted every 8 frames while it is more than a pixel from its start, so one that
    // never moves adds nothing.
    std::pmr::vector<Box> boxes;
    Rewinder::Moment before = rewinder.now();
    for (int watched = 0; watched < longest_lift_ride && pilot.plays(); watched += 8) {
        pilot.press({hold({}, 8)});
        for (const Instance* block : info<objBlock>.moving)
            if (distance(block->place(), block->start) > 1) boxes.push_back(block->box());
    }
    rewinder.back_to(before);
    return boxes;
}

}

Aims::Aims(Pilot& pilot, const Rewinder& rewinder)
    : pilot(pilot), rewinder(rewinder), guide(where_lifts_go(pilot, rewinder)) {}

// Order matters, as each value is mixed into the result so far. Adding 0.0 turns -0.0 into 0.0,
// which has other bits though it compares equal; the 1 keeps a zero mixed into zero from staying
// zero.
std::uint64_t mixed(std::initializer_list<double> values, std::uint64_t with) {
    for (double value : values) {
        with = (with ^ std::bit_cast<std::uint64_t>(value + 0.0) ^ 1) * 0x9e3779b97f4a7c15;
        with = (with ^ with >> 32) * 0xbf58476d1ce4e5b9;
        with ^= with >> 29;
    }
    return with;
}

// A point slightly above the lower edge: 8 pixels up for a box 32 high, but 5 for one only 10
// high, so that it never rises above the middle.
Point feet_of(const Instance& it) {
    Box box = it.box();
    if (box.top < room.height && box.bottom > room.height + tile_size) return it.place();  // it grows out of the floor
    return box.empty() ? it.place() : Point{box.middle().x, box.bottom - std::min(8.0, box.height() / 2)};
}

std::vector<Instance*> even_asleep(const Type& kind) {
    std::vector<Instance*> found;
    for (const auto* list : {&kind.moving, &kind.resting})
        for (Instance* it : *list)
            if (it->is_awake() || it->state_of_being == Instance::frozen) found.push_back(it);
    return found;
}

std::string told(const Aim& aim) {
    return (aim.type ? std::string(aim.type->name) : "the waypoint") + " at column " +
           std::to_string(whole(aim.place.x) / tile_size) + ", row " + std::to_string(whole(aim.place.y) / tile_size);
}

// Nothing says whose death is counted, so he imagines it. One who leaves another behind counts through that one.
void Aims::learn_who_counts() {
    // Goes by index and asks for the size each round, as the trial death and the rewinding may
    // change the list under the loop.
    for (std::size_t i = 0; i < info<objEnemy>.moving.size(); i++) {
        auto& enemy = static_cast<objEnemy&>(*info<objEnemy>.moving[i]);
        const Type* type = &enemy.type;
        if (enemy.is_dead() || counted.contains(type)) continue;
        Rewinder::Moment before = rewinder.now();
        auto tally = [] { return std::pair(kill_counter_get(), even_asleep(info<objEnemy>).size()); };
        auto [kills, enemies] = tally();
        bool mortal = enemy.can_damage && enemy.hp < 1000;
        enemy.is_attacked = true;
        enemy.destroy();
        // The first living one decides for its whole type. With 3 enemies before and 3 after, it
        // left a successor and counts; with 2 after and no new kill, it does not.
        counted[type] = mortal && (tally().first > kills || tally().second >= enemies);
        rewinder.back_to(before);
    }
}

std::vector<Instance*> Aims::residents() {
    learn_who_counts();
    std::vector<Instance*> found = even_asleep(info<objEnemy>);
    std::erase_if(found, [&](Instance* it) { return !counted[&it->type]; });
    return found;
}

// The list must not be empty. A choice is remembered by starting position under the leg, so he
// does not waver between two residents while the same ones are left. Otherwise the lowest score
// wins: 300 to walk and 500 from there to the exit gives 300 - 350 = -50, which beats 100 and 200
// with 100 - 140 = -40.
Instance* Aims::next_resident(const std::vector<Instance*>& residents, std::uint64_t leg) {
    if (auto known = hunted.find(leg); known != hunted.end())
        for (Instance* it : residents)
            if (it->start.x == known->second.x && it->start.y == known->second.y) return it;
    Instance* next = nullptr;
    double best = 1e18;
    for (Instance* it : residents) {
        std::optional<Aim> out = way_out(feet_of(*it));
        double way = guide.way(feet_of(*hero()), feet_of(*it)) - (out ? backward_bias * out->way : 0);
        if (way >= best) continue;
        best = way;
        next = it;
    }
    hunted[leg] = next->start;
    return next;
}

Instance* Aims::foe() const {
    if (pilot.advice.beat.empty()) return nullptr;
    for (Instance& it : all(type_named(pilot.advice.beat)))
        if (it.is<objEntity>() && static_cast<objEntity&>(it).can_damage) return &it;
    return nullptr;
}

// He waits near the sender, strikes what comes, and waits again.
Aim Aims::return_to_sender(const Instance& sender) const {
    const auto* sent = static_cast<objEntity*>(first(type_named(pilot.advice.sent)));
    // What was sent has been struck already, so nothing remains but to last until it lands or is
    // gone.
    if (sent && sent->is_attacked) return {Aim::time};
    return {Aim::foe, feet_of(sent ? *sent : sender), &sender.type};
}

std::optional<Aim> Aims::way_out(Point from) {
    std::span<const std::string_view> names = usual_ways_out;
    if (!pilot.advice.toward.empty()) names = {&pilot.advice.toward, 1};
    std::optional<Aim> best;
    for (std::string_view name : names) {
        const Type* kind = find_type(name);
        if (!kind) continue;
        for (Instance* it : even_asleep(*kind)) {
            if (name == "Door" && !it->visible) continue;
            Box box = it->box();
            Point place = feet_of(*it);
            // A tall exit can be entered at many heights, so the one level with him is taken, at
            // least 8 pixels inside its edges.
            if (box.height() > 3 * tile_size) place.y = std::clamp(from.y, box.top + 8, box.bottom - 8);
            double way = guide.way(from, place);
            if (!best || way < best->way) best = Aim{Aim::way_out, place, kind, 0, way};
        }
        // The order of names outranks distance: a later kind is looked at only when no earlier one
        // is present.
        if (best) break;
    }
    return best;
}

Aim Aims::now(const Aim& before) {
    Point he = feet_of(*hero());
    const std::vector<Point>& via = pilot.advice.via;
    auto waypoint = [&](int i) { return Point{(via[i].x + 0.5) * tile_size, (via[i].y + 0.5) * tile_size}; };

    bool hunts = kill_counter_get() < pilot.kills_wanted;
    std::vector<Instance*> left = hunts ? residents() : std::vector<Instance*>();
    // Waypoints wait until few enough residents are left; when he hunts nobody, that is at once.
    const int due = std::ssize(left) <= pilot.advice.via_when_left ? std::ssize(via) : 0;
    int passed = before.waypoints_passed;
    while (passed < due && distance(he, waypoint(passed)) < near_a_waypoint) passed++;
    // Taken before the breakable props join the list, since those have to be struck but add no
    // kills.
    const double to_be_had = double(left.size());
    if (!pilot.advice.breaks.empty())
        for (Instance& prop : all(type_named(pilot.advice.breaks))) left.push_back(&prop);

    Aim aim;
    if (passed < due) {
        aim = {Aim::waypoint, waypoint(passed)};
    } else if (Instance* it = foe()) {
        aim = {Aim::foe, feet_of(*it), &it->type,
               mixed({pilot.advice.stage ? double(pilot.advice.stage()) : health_of(*it)},
                     std::hash<std::string_view>()(it->type.name))};
    } else if (!left.empty()) {
        std::uint64_t homes = 0;
        // A sum, so the order of the list does not matter, and of starting places, so that walking
        // about does not change it.
        for (Instance* each : left) homes += mixed({each->start.x, each->start.y});
        it = next_resident(left, homes);
        // Health goes into the leg, so a blow that hurts begins a new one, while the choice stays
        // filed under the homes alone.
        aim = {Aim::resident, feet_of(*it), &it->type, mixed({health_of(*it)}, homes)};
        if (it->type.name == pilot.advice.sender && it->is_awake()) aim = return_to_sender(*it);
        if (const Instance* star = star_needed_for(*it)) aim = {Aim::waypoint, feet_of(*star), &star->type, homes};
    } else if (std::optional<Aim> out = way_out(he)) {
        aim = *out;
    }
    if (aim.kind == Aim::time)
        aim.way = -worth_of_a_frame * pilot.run.frame;
    else if (aim.kind == Aim::foe)
        aim.way = std::max(distance(he, aim.place), near_enough) - worth_of_a_frame_in_a_fight * pilot.run.frame;
    else
        aim.way = std::max(guide.way(he, aim.place), aim.kind == Aim::resident ? near_enough : 0);

    // A fight has several pauses, and each is a leg of its own.
    aim.leg =
        mixed({double(aim.kind), double(passed), kill_counter_get()}, aim.kind == Aim::time ? before.leg : aim.leg);
    // Without this the previous leg would be mixed in again at each call, and one pause would look
    // like a new leg every time.
    if (aim.kind == Aim::time && before.kind == Aim::time) aim.leg = before.leg;
    aim.waypoints_passed = passed;
    // With 5 wanted and 2 done, 4 left give 5, and 1 left gives 3.
    aim.kills_in_reach = whole(std::min(pilot.kills_wanted, kill_counter_get() + to_be_had));
    return aim;
}
