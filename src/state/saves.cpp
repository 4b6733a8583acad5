/*
 * Carries the run between the globals and save.ini. Reading goes in two steps: saved_game()
 * gathers the values without touching the running game, and take_up() then puts them into the
 * globals, all but the room, which is left to the caller.
 */
#include "state/saves.h"

#include <algorithm>

#include "runtime/files.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "state/save_files.h"

void save_game(std::string_view room) {
    // Held to the end of the function, so that the four values are written together.
    const IniFile at_once(saved::room.file);
    saved::kill_counter.set(global.kill_counter);
    saved::orb1.set(global.orb1);
    saved::orb2.set(global.orb2);
    saved::room.set(room);
}

bool save_has_failed() { return could_not_write(saved::room.file); }
bool has_saved_game() { return saved::room.is_there(); }

SavedGame saved_game() {
    return {
        .kill_counter = saved::kill_counter.get(),
        .orb1 = saved::orb1.get(),
        .orb2 = saved::orb2.get(),
        .room = saved_room(saved::room.get()),
    };
}

std::string_view saved_room(std::string_view name) {
    // The first room makes the controller, and one of them is enough.
    auto known = std::find(room_order().begin() + 1, room_order().end(), name);
    // The name comes from the room list, not from the argument, so saved_game() may pass a string
    // that is gone afterwards.
    return known == room_order().end() ? roomStartAdventure : *known;
}

void take_up(const SavedGame& saved) {
    global.kill_counter = saved.kill_counter;
    global.orb1 = saved.orb1;
    global.orb2 = saved.orb2;
}
