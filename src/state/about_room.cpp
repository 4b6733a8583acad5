#include "state/about_room.h"

#include <map>

static std::map<std::string_view, AboutRoom>& said() {
    static std::map<std::string_view, AboutRoom> rooms;
    return rooms;
}

AboutRoom& about(const RoomPlan& room) { return said()[room.name]; }

const AboutRoom& about_room(std::string_view name) {
    static const AboutRoom nothing;
    static std::string_view last_name;
    static const AboutRoom* last = &nothing;
    if (name.data() == last_name.data() && name == last_name) return *last;  // many ask in each frame
    find_room(name);                                                         // it speaks when it is described
    const auto found = said().find(name);
    last_name = name;
    last = found == said().end() ? &nothing : &found->second;
    return *last;
}
