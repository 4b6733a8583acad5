#pragma once
// What he is after at a moment of the search: the next waypoint, a foe, a resident, the way out, or just more time.
#include <cstdint>
#include <map>
#include <optional>
#include <string>

#include "walking/guide.h"
#include "walking/pilot.h"
#include "walking/rewind.h"

// One number for many, to tell situations apart.
std::uint64_t mixed(std::initializer_list<double> values, std::uint64_t with = 0);

Point feet_of(const Instance& it);
std::vector<Instance*> even_asleep(const Type& kind);  // those out of sight are frozen, but they are there

struct Aim {
    enum Kind { waypoint, foe, resident, way_out, time } kind = time;
    Point place{};
    const Type* type = nullptr;
    std::uint64_t leg = 0;  // changes whenever something has been achieved
    double way = 0;         // that is left of this leg
    int waypoints_passed = 0;
    int kills_in_reach = 0;  // made, and still to be had
    bool wants_blows() const { return kind == foe || kind == resident; }
};
std::string told(const Aim& aim);

class Aims {
public:
    Aims(Pilot& pilot, const Rewinder& rewinder);
    Aim now(const Aim& before);

private:
    const Pilot& pilot;
    const Rewinder& rewinder;
    Guide guide;
    std::pmr::map<const Type*, bool> counted;
    std::pmr::map<std::uint64_t, Point> hunted;  // for each leg, where its resident is at home

    void learn_who_counts();
    std::vector<Instance*> residents();
    Instance* next_resident(const std::vector<Instance*>& residents, std::uint64_t leg);
    Instance* foe() const;
    Aim return_to_sender(const Instance& sender) const;
    std::optional<Aim> way_out(Point from);
};
