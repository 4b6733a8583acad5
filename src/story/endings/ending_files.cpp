#include "story/endings/ending_files.h"

#include "runtime/files.h"
#include "runtime/room.h"
#include "state/globals.h"

void remember_genocide() {
    global.postgenocide = true;
    IniFile("welcometohell.ini").set("flags", "postgenocide", 1.0);
}

void remember_suicide() {
    global.postsuicide = true;
    IniFile("welcometothegrave.ini").set("flags", "postsuicide", 1.0);
}

void unlock_third_costume() { IniFile("keycostume3.ini").set("Unlock", "Costume", 1.0); }

void start_over() {
    for (const char* file : {"sushi_clicker_save.ini", "game_data.ini", "kaizomenuintro.ini", "savepregamekill.ini",
                             "save.ini", "temp", "kaizo1win.ini", "welcometohell.ini", "welcometothegrave.ini",
                             "savedata.ini", "savegamekill.ini", "failedpacifist.ini"})
        delete_file(file);
    restart_game();
}
