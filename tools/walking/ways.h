#pragma once
// Ways that were found lie in tests/ways/ROOM.ROUTE.keys; routes that kill alike share them. They hold the keys of
// those frames in which there is somebody to move, so a scene may become longer or shorter without spoiling them.
// Beside them, ROUTE.rooms holds the rooms that the route leads through.
#include "walking/search.h"

struct Way {
    Keys keys;
    bool is_new = false;
};

// A stored way that still works, whichever route found it; else a new one, if there is patience for that. Either has
// been confirmed by a plain replay. Fails with the reason if there is none.
constexpr int only_stored_ways = 0;
Way way_through(Pilot& pilot, int patience = usual_patience, bool anew = false);
void store(const Way& way, const Pilot& pilot, const std::string& variant = "");

struct StoredWay {
    std::string_view room;
    const Route& route;
    Keys keys;
};
std::vector<StoredWay> stored_ways();  // all of them, whether they still work or not

std::vector<std::string> stored_rooms(const Route& route);
void store_rooms(const Route& route, const std::vector<std::string_view>& rooms);
