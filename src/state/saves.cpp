#include "state/saves.h"

#include <algorithm>

#include "runtime/files.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"

namespace {

constexpr double any_count = 1e9;

// A file with a single value in it.
struct Entry {
    const char *file, *section, *key;
    void write(double value) const { IniFile(file).set(section, key, value); }
    double read(double most) const { return std::floor(IniFile(file).number(section, key, 0, 0, most)); }
};
constexpr Entry entry_kills{"savepregamekill.ini", "savepregamekill", "currentpregamekill"};
constexpr Entry entry_orb1{"savepregameorb1.ini", "savepregameorb1", "currentpregameorb1"};
constexpr Entry entry_orb2{"savepregameorb2.ini", "savepregameorb2", "currentpregameorb2"};

}

void write_level_entry() {
    entry_kills.write(global.kill_counter);
    entry_orb1.write(global.orb1);
    entry_orb2.write(global.orb2);
}

void restore_level_entry() {
    global.kill_counter = entry_kills.read(any_count);
    global.orb1 = entry_orb1.read(1) == 1;
    global.orb2 = entry_orb2.read(1) == 1;
}

void start_room_over() {
    restore_level_entry();
    restart_room();
}

void save_game(std::string_view room) {
    IniFile file("save.ini");
    file.set("SaveData", "kill_counter", global.kill_counter);
    file.set("SaveData", "orb_count1", global.orb1);
    file.set("SaveData", "orb_count2", global.orb2);
    file.set("SaveData", "current_room", room);
}

bool save_has_failed() { return could_not_write("save.ini"); }

SavedGame saved_game() {
    IniFile file("save.ini");
    return {
        .kill_counter = std::floor(file.number("SaveData", "kill_counter", 0, 0, any_count)),
        .orb1 = file.number("SaveData", "orb_count1", 0, 0, 1) == 1,
        .orb2 = file.number("SaveData", "orb_count2", 0, 0, 1) == 1,
        .room = saved_room(file.text("SaveData", "current_room", roomStartAdventure)),
    };
}

std::string_view saved_room(std::string_view name) {
    // The first room makes the controller, and one of them is enough.
    auto known = std::find(room_order().begin() + 1, room_order().end(), name);
    return known == room_order().end() ? roomStartAdventure : *known;
}

void take_up(const SavedGame& saved) {
    global.kill_counter = saved.kill_counter;
    global.orb1 = saved.orb1;
    global.orb2 = saved.orb2;
}

void carry_hp(double hp) { IniFile("temp").set("player", "hp", hp); }

double carried_hp(double otherwise) {
    if (!file_exists("temp")) return otherwise;
    double hp = IniFile("temp").number("player", "hp", otherwise, 1, any_count);
    delete_file("temp");
    return hp;
}
