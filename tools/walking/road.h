#pragma once
// What the tools know of the story: its six routes, and advice for the rooms that need any.
//
// Most need none. Lines are confirmed; whoever can be moved makes for the door, the way out or the orb, and where
// there is none of these he stays alive until something happens. He strikes whom his route wants dead, and nobody else.
#include <span>
#include <string_view>
#include <vector>

#include "runtime/geometry.h"

enum Routes : unsigned {
    pacifist = 1,
    failed_pacifist = 2,
    neutral = 4,
    lost_neutral = 8,
    genocide = 16,
    suicide = 32,
    killers = neutral | lost_neutral | genocide | suicide,
    every_route = 63,
};

struct Route {
    Routes is;
    const char* name;
    double most_kills;
    std::string_view ends_in;     // a room that tells this ending from the others
    const char* leaves;           // the file that remembers it, if one does
    std::string_view comes_back;  // where the next start leads instead of the title
};
std::span<const Route> all_routes();
const Route& route_named(std::string_view name);

struct Advice {
    std::string_view room;
    unsigned on = every_route;   // of several rows for a room the first that fits counts
    const char* keys = "";       // pressed first, whatever happens: for menus
    std::vector<Point> via;      // column and row of tiles to pass, in this order, before all else
    int via_when_left = 1000;    // ... or, on a hunt, only when no more residents are left than these
    std::string_view beat;       // the kind to strike for as long as there is one
    int (*stage)() = nullptr;    // how far its fight has come, where its health does not tell
    std::string_view breaks;     // a prop that holds the road shut
    std::string_view hammers;    // a type that wants the jump button, again and again, for as long as it is there
    std::string_view sender;     // a resident who dies only of ...
    std::string_view sent;       // ... what he sends, when that is struck
    std::string_view toward;     // the type that leads out, if it is not a usual one
    std::string_view to;         // the room that must come next, if there is a choice
    int uncounted = 0;           // residents that only the HUD counts
    double total = 0;            // the count with which those who spare nobody arrive
    unsigned orb = 0;            // the one that he leaves with
    void (*by_now)() = nullptr;  // what the story has done before, for a start in this room or a later one
};
bool advise(std::vector<Advice> rows);  // each file in worlds/ does so once
Advice advice_for(std::string_view room, const Route& route);

double kills_in(std::string_view room, const Route& route);
double kills_before(std::string_view room, const Route& route);
void gather_up_to(std::string_view room, const Route& route);  // as if he had come all the way
