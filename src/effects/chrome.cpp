/*
 * Exchanges sprites and colours for grey ones in rooms whose name begins with roomChromeStage, and
 * hands them back unchanged elsewhere.
 */
#include "effects/chrome.h"

#include <map>

#include "art/filters.h"
#include "runtime/instance.h"
#include "runtime/room.h"
#include "state/about_room.h"

bool in_chrome() { return room.name.starts_with("roomChromeStage"); }

bool is_grey_here(const Instance& it) {
    return std::ranges::any_of(about_this_room().grey, [&](const Type* kind) { return it.type.is(*kind); });
}

const Sprite* as_the_room_has_it(const Sprite* sprite) {
    if (!sprite || !in_chrome()) return sprite;
    // A twin passes through as it is, so asking twice does no harm.
    if (std::string_view(sprite->name).ends_with("_mono")) return sprite;
    std::string name = std::string(sprite->name) + "_mono";
    if (const Sprite* twin = find_sprite(name)) return twin;
    static std::map<std::string, std::unique_ptr<Sprite>> made;  // the name lives here, too
    // A map never moves its entries, so the pointer from kept_name.c_str() stays good as others
    // are added.
    auto& [kept_name, twin] = *made.emplace(name, nullptr).first;
    twin.reset(new Sprite(monochrome_twin(kept_name.c_str(), *sprite)));
    return twin.get();
}

// One pixel goes through the filter for whole pictures.
Colour as_the_room_has_it(Colour colour) { return in_chrome() ? monochrome(Picture(1, 1, colour)).at(0, 0) : colour; }

void as_the_room_has_them(std::initializer_list<const Sprite**> looks) {
    for (const Sprite** look : looks) *look = as_the_room_has_it(*look);
}
