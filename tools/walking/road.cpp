/*
 * Holds the table of routes and the advice rows, and works out from the order of rooms and their
 * residents how many kills a route has made before a room and makes in it. gather_up_to() uses the
 * same sums to set up the game for a start in the middle of the story.
 */
#include "walking/road.h"
#include "state/about_room.h"

#include "framework/hud.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "state/saves.h"

namespace {

constexpr Route routes[] = {
    {pacifist, "pacifist", 0, roomPrison_cell_outside, "postpacifist.ini", roomMainMenu_clean},
    {failed_pacifist, "failed-pacifist", 0, roomGOODNIGHT, "failedpacifist.ini", roomCredits_Space},
    {neutral, "neutral", 1, roomPrison_boatride_4, nullptr, roomMainMenu_clean},
    {lost_neutral, "lost-neutral", 1, roomPrison_cell_pass_fail, nullptr, roomMainMenu_clean},
    {genocide, "genocide", everybody, roomGenoVuntEnd_wait, "welcometohell.ini", roomGenoEmpty},
    {suicide, "suicide", everybody, room189, "welcometothegrave.ini", roomCredits_Grave},
};

// Made on the first call, so advise() can add rows while other files' variables are still being
// initialised, in whatever order.
std::vector<Advice>& all_advice() {
    static std::vector<Advice> rows;
    return rows;
}

double counted_in(std::string_view room, const Route& route) {
    return about_room(room).residents - advice_for(room, route).uncounted;
}

// A room that is not in the order has none before it.
std::span<const std::string_view> rooms_before(std::string_view room) {
    auto here = std::ranges::find(room_order(), room);
    return {room_order().begin(), here == room_order().end() ? room_order().begin() : here};
}

}

std::span<const Route> all_routes() { return routes; }

const Route& route_named(std::string_view name) {
    std::string names;
    for (const Route& route : routes) {
        if (route.name == name) return route;
        names += std::string(" ") + route.name;
    }
    fail("There is no ending " + std::string(name) + ", only" + names + ".");
}

bool advise(std::vector<Advice> rows) {
    all_advice().insert(all_advice().end(), rows.begin(), rows.end());
    return true;
}

// Rows are tried in the order they were added; without a fitting one the advice holds the room's
// name and defaults.
Advice advice_for(std::string_view room, const Route& route) {
    for (const Advice& row : all_advice())
        if (row.room == room && row.on & route.is) return row;
    return {room};
}

double kills_before(std::string_view room, const Route& route) {
    double kills = 0;
    for (std::string_view earlier : rooms_before(room)) kills += counted_in(earlier, route);
    return std::min(kills, route.most_kills);
}

// With a limit of 1, a first room of 3 residents gives min(3, 1 - 0) = 1, and a later one of 2
// gives min(2, 1 - 1) = 0.
double kills_in(std::string_view room, const Route& route) {
    return std::min(counted_in(room, route), route.most_kills - kills_before(room, route));
}

void gather_up_to(std::string_view room, const Route& route) {
    kill_counter_set(kills_before(room, route));
    for (std::string_view earlier : rooms_before(room)) {
        if (earlier == roomPrisonLevel_cap4) global.happysatan = true;
        unsigned orb = advice_for(earlier, route).orb;
        if (orb > 0) (orb == 1 ? global.orb1 : global.orb2) = true;
    }
    // Unlike the orbs, this includes the row of the room itself. It runs after the count and orbs
    // are set and before the game is saved, so the save holds its changes too.
    for (const Advice& row : all_advice()) {
        bool is_reached = row.room == room || std::ranges::count(rooms_before(room), row.room) > 0;
        if (row.by_now && row.on & route.is && is_reached) row.by_now();
    }
    choose_route();
    write_level_entry();
    save_game(room);
}
