#pragma once
#include "music/sounds.h"
#include "runtime/instance.h"

// What lives on the title counts how often it is poked, and jiggles each time.
class Teased {
public:
    int click_count = 0;

protected:
    void poke(const Instance& it) {
        click_count++;
        play(snd_stone_shoot);
        if (jiggle_step >= 0) return;
        jiggle_step = 0;
        jiggle_start_x = it.x;
    }
    void jiggle(Instance& it) {  // in each step
        constexpr double jiggle_amount = 2;
        if (jiggle_step < 0) return;
        jiggle_step++;
        if (jiggle_step == 2) it.x = jiggle_start_x - jiggle_amount;
        if (jiggle_step == 4) it.x = jiggle_start_x + jiggle_amount;
        if (jiggle_step == 6) it.x = jiggle_start_x;
        if (jiggle_step == 8) jiggle_step = -1;
    }

private:
    int jiggle_step = -1;  // below 0 it is at rest
    double jiggle_start_x = 0;
};
