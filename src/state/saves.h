#pragma once
// The run, as it was saved at the last save point. The files are described in save_files.h.
#include <string_view>

struct SavedGame {
    double kill_counter = 0;
    bool orb1 = false, orb2 = false;
    std::string_view room;
};
void save_game(std::string_view room);
bool save_has_failed();  // known a few frames after save_game()
bool has_saved_game();
SavedGame saved_game();                              // a new game's values where the file has none
std::string_view saved_room(std::string_view name);  // where a new game begins, if no game can go on in that one
void take_up(const SavedGame& saved);
