#pragma once
// Everybody on the way home, and at the picnic after it.
#include "runtime/sprite.h"

extern const Sprite sprTom_ending_walk_mo, sprSheriffIdle_1;  // Tom walks; listens, hat in hand
extern const Sprite sprOfficer_ending_runr_1, sprite831;      // an officer walks; listens, over his cup
// They look up: at an empty sky, and at what falls out of it. Then Vuntari does.
extern const Sprite sprSheriffIdleLookup_1, sprSheriffIdleLookup_2, sprite1514_lookup1, sprite1514_lookup2,
    vuntaricred1;
// Welcome home: Vuntari, the doctor, and a gourd that feels better. Then those who wave back.
extern const Sprite sprvuntaricred1, sprdoctorcred1, sprhappycred1, sprObserver_cheers, sprGreenVuntari_waves;
extern const Sprite spr_demon_earnest, spr_demon_tin;  // the devil when he means it; with his neighbours' cake tin
