// Clears what an earlier run in the same program left behind, and counts how often the game was opened.
#include "state/new_run.h"

#include "music/sounds.h"
#include "runtime/files.h"
#include "runtime/instance.h"
#include "state/kills.h"
#include "state/themes.h"

class objPlayer;

static double openings = 0;

class object1588 : public Instance {
    void created() override {
        bool far_in = file_exists("ddsaveworlddisplay.ini") && file_exists("pinksaveworlddisplay.ini");
        if (!far_in) delete_file("savepregamekill.ini");
        for (const char* file : {"temp", "savedata.ini", "postgenocide.ini", "postsuicide.ini"}) delete_file(file);
        kill_counter_set(0);
        put_away<objPlayer>();
        for (const Sound* theme : {&snd_pinkparadise, &snd_rroverworld, &snd_running, &snd_runningcut,
                                   &snd_happydemonparty, &snd_happydemonpartycut, &snd_desolatedemise, &snd_genocide,
                                   &snd_kaizo2level, &snd_kaizo2intro, &snd_iceworld})
            stop(*theme);
        for (const Track& track : every_track) track.flag = false;
        for (Named<bool>* flag :
             {&global.storeless, &global.hawake, &global.para, &global.pinksprite, &global.genocide, &global.poppy,
              &global.poppy2, &global.chainsawsprite, &global.chainsawspritecostume1, &global.chainsawspritecostume2,
              &global.chainsawspritecostume3, &global.hungover, &global.vuntlow, &global.sub})
            *flag = false;
    }
};
OBJECT(object1588, Instance).no_sprite();

void scr_init_opening_count() {
    openings = std::floor(IniFile("game_data.ini").number("GameData", "OpeningCount", 0, 0, 1e9)) + 1;
    IniFile("game_data.ini").set("GameData", "OpeningCount", openings);
}

double opening_count() { return openings; }

void greeted() {
    openings = 0;
    IniFile("game_data.ini").set("GameData", "OpeningCount", 0.0);
}
