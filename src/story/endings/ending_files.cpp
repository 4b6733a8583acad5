/*
 * Keeps two endings both in the running globals and in the save; a start asks locked_out_in(),
 * where the first flag that is set decides the room, until start_over() forgets the entries and
 * restarts.
 */
#include "story/endings/ending_files.h"

#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/save_files.h"

void remember_genocide() {
    global.postgenocide = true;
    saved::postgenocide.set(true);
}

void remember_suicide() {
    global.postsuicide = true;
    saved::postsuicide.set(true);
}

void unlock_third_costume() { saved::costume3.set(true); }

std::string_view locked_out_in() {
    if (global.failedpacifist) return roomCredits_Space;
    if (global.postsuicide) return roomCredits_Grave;
    if (global.postgenocide) return roomGenoEmpty;
    return {};
}

void start_over() {
    saved::forget(saved::starts_over);
    restart_game();
}
