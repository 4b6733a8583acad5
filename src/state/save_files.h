#pragma once
// All that is saved: every file, when it is forgotten, and each value with its place, its default and its range.
//
//   if (saved::kill_counter.get() > 0) saved::orb1.set(true);
//
//   IniFile at_once(saved::room.file);  // until it goes, nothing that is set in this file is written; then all is
//
// Players have these files, so no name in them ever changes.
#include <algorithm>
#include <string>
#include <string_view>

namespace saved {

// ---- Files

enum Occasion {
    never = 0,
    game_starts = 1,    // the program, or the game once more
    game_ends = 2,      // the program
    he_quits = 4,       // ... by holding Escape
    new_run = 8,        // the title is entered
    data_deleted = 16,  // "yes, kill me."
    bomb_bursts = 32,   // ... and what that leaves, a moment later
    starts_over = 64,   // YES, after an ending that has left nothing to go on with
};

struct File {
    std::string_view name;
    int forgotten;  // on these occasions
};

// clang-format off
inline constexpr File files[] = {
    // Settings
    {"saveoptions.ini",             never},
    {"touchconfig.ini",             never},  // its keys stand in touch_layout.cpp
    // The run
    {"save.ini",                    data_deleted | starts_over},
    {"savepregamekill.ini",         game_ends | he_quits | data_deleted | starts_over},  // and by some new runs
    {"savepregameorb1.ini",         data_deleted},
    {"savepregameorb2.ini",         data_deleted},
    {"temp",                        game_starts | game_ends | he_quits | new_run | data_deleted | starts_over},
    // The world beside the older continue menu. The world's end forgets it, too.
    {"rrsaveworlddisplay.ini",      bomb_bursts},
    {"ddsaveworlddisplay.ini",      bomb_bursts},
    {"fbsaveworlddisplay.ini",      bomb_bursts},
    {"unknownsaveworlddisplay.ini", bomb_bursts},
    {"pinksaveworlddisplay.ini",    bomb_bursts},
    {"cloudssaveworlddisplay.ini",  bomb_bursts},
    {"prisonsaveworlddisplay.ini",  bomb_bursts},
    {"shadowsaveworlddisplay.ini",  bomb_bursts},
    // Endings, and what they unlock
    {"welcometohell.ini",           data_deleted | starts_over},
    {"welcometothegrave.ini",       data_deleted | starts_over},
    {"failedpacifist.ini",          starts_over},  // deleted data leave the player locked out, where he is asked again
    {"postpacifist.ini",            data_deleted},
    {"postsuicide.ini",             game_ends | he_quits | new_run},
    {"keycostume1.ini",             data_deleted},
    {"keycostume2.ini",             data_deleted},
    {"keycostume3.ini",             data_deleted},
    // The title and the side games
    {"game_data.ini",               data_deleted | starts_over},
    {"kaizomenuintro.ini",          data_deleted | starts_over},
    {"sushi_clicker_save.ini",      data_deleted | starts_over},
    // For developers
    {"count.ini",                   never},
    {"grids.ini",                   never},
    // Nothing writes these. They go all the same.
    {"savedata.ini",                he_quits | new_run | data_deleted | bomb_bursts | starts_over},
    {"savegamekill.ini",            data_deleted | bomb_bursts | starts_over},
    {"kaizo1win.ini",               data_deleted | starts_over},
    {"postgenocide.ini",            game_ends | he_quits | new_run},
};
// clang-format on

void forget(Occasion occasion);

// ---- Values. Whatever a file says, they are what they may be, and the default where nothing can be read.

struct Place {
    const char *file, *section, *key;

    constexpr Place(const char* file, const char* section, const char* key) : file(file), section(section), key(key) {
        if (std::ranges::none_of(files, [=](const File& known) { return known.name == file; }))
            throw "the file needs a row above, which says when it is forgotten";
    }
    bool is_there() const;  // the file, whatever stands in it
    void forget() const;    // the whole file
};

struct Flag : Place {  // only a clear yes counts
    bool get() const;
    void set(bool value) const;
};

struct Number : Place {
    double otherwise, least, most;
    double get() const { return get(otherwise); }
    double get(double otherwise) const;
    void set(double value) const;
};

struct Count : Place {  // whole
    double least = 0;   // and the default
    double get() const;
    void set(double value) const;
};

struct Text : Place {
    std::string get() const;
    void set(std::string_view value) const;
};

inline constexpr double any_count = 1e9;

inline constexpr Number volume{{"saveoptions.ini", "Options", "Volume"}, 100, 0, 100};
inline constexpr Flag full_screen{{"saveoptions.ini", "Options", "Fullscreen"}};

// The run as it stood at the save point, and as it stood when the level was entered
inline constexpr Count kill_counter{{"save.ini", "SaveData", "kill_counter"}};
inline constexpr Flag orb1{{"save.ini", "SaveData", "orb_count1"}};
inline constexpr Flag orb2{{"save.ini", "SaveData", "orb_count2"}};
inline constexpr Text room{{"save.ini", "SaveData", "current_room"}};
inline constexpr Count entry_kill_counter{{"savepregamekill.ini", "savepregamekill", "currentpregamekill"}};
inline constexpr Flag entry_orb1{{"savepregameorb1.ini", "savepregameorb1", "currentpregameorb1"}};
inline constexpr Flag entry_orb2{{"savepregameorb2.ini", "savepregameorb2", "currentpregameorb2"}};
inline constexpr Number hp{{"temp", "player", "hp"}, 1, 1, any_count};  // on the way into the next room

inline constexpr Flag in_picnic{{"rrsaveworlddisplay.ini", "rrsaveworlddisplay", "rrcurrentworlddisplay"}};
inline constexpr Flag in_dunes{{"ddsaveworlddisplay.ini", "ddsaveworlddisplay", "ddcurrentworlddisplay"}};
inline constexpr Flag in_frost{{"fbsaveworlddisplay.ini", "fbsaveworlddisplay", "fbcurrentworlddisplay"}};
inline constexpr Flag in_sunken{
    {"unknownsaveworlddisplay.ini", "unknownsaveworlddisplay", "unknowncurrentworlddisplay"}};
inline constexpr Flag in_sweets{{"pinksaveworlddisplay.ini", "pinksaveworlddisplay", "pinkcurrentworlddisplay"}};
inline constexpr Flag in_clouds{{"cloudssaveworlddisplay.ini", "cloudssaveworlddisplay", "cloudscurrentworlddisplay"}};
inline constexpr Flag in_prison{{"prisonsaveworlddisplay.ini", "prisonsaveworlddisplay", "prisoncurrentworlddisplay"}};
inline constexpr Flag in_mind{{"shadowsaveworlddisplay.ini", "shadowsaveworlddisplay", "shadowcurrentworlddisplay"}};

inline constexpr Flag postgenocide{{"welcometohell.ini", "flags", "postgenocide"}};
inline constexpr Flag postsuicide{{"welcometothegrave.ini", "flags", "postsuicide"}};
inline constexpr Flag failedpacifist{{"failedpacifist.ini", "savefailedpacifist", "currentfailedpacifist"}};
inline constexpr Flag postpacifist{{"postpacifist.ini", "savepostpacifist", "currentpostpacifist"}};
inline constexpr Flag suicide_panel_seen{{"postsuicide.ini", "savepostsuicide", "currentpostsuicide"}};
inline constexpr Flag costume1{{"keycostume1.ini", "Unlock", "Costume"}};  // may be worn
inline constexpr Flag costume2{{"keycostume2.ini", "Unlock", "Costume"}};
inline constexpr Flag costume3{{"keycostume3.ini", "Unlock", "Costume"}};

inline constexpr Count openings{{"game_data.ini", "GameData", "OpeningCount"}};
inline constexpr Flag kaizomainmenu{{"kaizomenuintro.ini", "KaizoMenuGame", "KaizoCount"}};
inline constexpr Count sushi{{"sushi_clicker_save.ini", "SushiGame", "SushiCount"}};
inline constexpr Count sushi_per_click{{"sushi_clicker_save.ini", "SushiGame", "SushiPerClick"}, 1};
inline constexpr Count sushi_per_second{{"sushi_clicker_save.ini", "SushiGame", "SushiPerSecond"}};

inline constexpr Count developers_kill_counter{{"count.ini", "killcount", "kill"}};
inline constexpr Count grids{{"grids.ini", "grids", "total"}};  // beside them, the grids themselves
inline constexpr Text older_room{{"savedata.ini", "saveroom", "currentroom"}};
inline constexpr Count older_kill_counter{{"savedata.ini", "savekill", "currentkill"}};

}
