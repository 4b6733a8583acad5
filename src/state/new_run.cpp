// Clears what an earlier run in the same program left behind, and counts how often the game was opened.
#include "state/new_run.h"

#include "music/sounds.h"
#include "runtime/instance.h"
#include "state/kills.h"
#include "state/save_files.h"
#include "state/themes.h"

class objPlayer;

// Stays 0 until scr_init_opening_count() has run; opening_count() reads this copy and not the
// save.
static double openings = 0;

// Does its work once, as it is created. global.happysatan is not among the things it clears, so
// the pact stays as it was.
class object1588 : public Instance {
    void created() override {
        saved::forget(saved::new_run);
        // Both have to be there for the kill count noted at a room's entry to be kept. With only
        // one of them it is forgotten as well.
        bool far_in = saved::in_dunes.is_there() && saved::in_sweets.is_there();
        if (!far_in) saved::entry_kill_counter.forget();
        // Sets the value that a reset returns to as well, so kill_counter_reset() cannot bring
        // back the earlier run's kills.
        kill_counter_set(0);
        put_away<objPlayer>();
        for (const Sound* theme : {&snd_pinkparadise, &snd_rroverworld, &snd_running, &snd_runningcut,
                                   &snd_happydemonparty, &snd_happydemonpartycut, &snd_desolatedemise, &snd_genocide,
                                   &snd_kaizo2level, &snd_kaizo2intro, &snd_iceworld})
            stop(*theme);
        // Silencing the themes is not enough: a flag left true would still name a theme for the
        // restart after a death to take up.
        for (const Track& track : every_track) track.flag = false;
        for (Named<bool>* flag :
             {&global.storeless, &global.hawake, &global.para, &global.pinksprite, &global.genocide, &global.poppy,
              &global.poppy2, &global.chainsawsprite, &global.chainsawspritecostume1, &global.chainsawspritecostume2,
              &global.chainsawspritecostume3, &global.hungover, &global.vuntlow, &global.sub})
            *flag = false;
    }
};
OBJECT(object1588, Instance).no_sprite();

// Each call counts as one opening: with 4 in the save, both the save and the copy in memory become
// 5. A second call in the same program would make it 6.
void scr_init_opening_count() {
    openings = saved::openings.get() + 1;
    saved::openings.set(openings);
}

double opening_count() { return openings; }

// Both copies have to go to 0. With the save left alone, the next start would count on from the
// old number; this way it arrives at 1.
void greeted() {
    openings = 0;
    saved::openings.set(0);
}
