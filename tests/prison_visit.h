#pragma once
// A room of the prison, entered with the pact made and nobody left alive.
#include "runtime/clock.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/kills.h"
#include "state/saves.h"

class PrisonVisit {
public:
    explicit PrisonVisit(std::string_view name) {
        seed_chance(1);
        game::start(name);
        global.happysatan = true;
        kill_counter_set(everybody);
        write_level_entry();
        play(2);
    }
    ~PrisonVisit() {
        drive_clock(-1);
        input::release_all();
        input::pad(0, false);
        game::end();
        global.reset_for_new_game();
        stop_all_sounds();
    }

private:
    Console console;
};
