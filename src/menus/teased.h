#pragma once
#include "effects/sideways_shake.h"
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
        shake.start(it);
    }
    void jiggle(Instance& it) { shake.step(it); }  // in each step

private:
    SidewaysShake shake;
};
