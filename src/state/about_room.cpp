/*
 * Keeps one AboutRoom for each room that has asked for one, under the room's name. The writing
 * side, about(), makes an entry with the default values at the first request and hands it out to
 * be filled in. The reading side, about_room(), adds nothing: a room without an entry gets one
 * shared set of defaults.
 */
#include "state/about_room.h"

#include <map>

// The map is made at the first call, so a file may use it while statics are still being set up.
// Its keys are views and own no text, so the name in a RoomPlan has to outlive its entry.
static std::map<std::string_view, AboutRoom>& said() {
    static std::map<std::string_view, AboutRoom> rooms;
    return rooms;
}

AboutRoom& about(const RoomPlan& room) { return said()[room.name]; }

const AboutRoom& about_room(std::string_view name) {
    static const AboutRoom nothing;
    static const RoomPlan* last_plan = nullptr;
    static const AboutRoom* last = nullptr;
    // Names are compared by their text. The kept pointer stays good because a std::map does not
    // move its entries when others are added.
    if (last_plan && last_plan->name == name) return *last;  // many ask in each frame
    const RoomPlan* plan = find_room(name);                  // it speaks when it is described
    if (!plan) return nothing;
    // This search has to come after find_room(): a room described just now makes its entry during
    // that call, and an earlier search would miss it and keep the defaults as the answer.
    const auto found = said().find(name);
    last_plan = plan;
    last = found == said().end() ? &nothing : &found->second;
    return *last;
}
