#pragma once
// Vuntari and the mushrooms: before, while and after he eats.
#include "runtime/sprite.h"

// On the beach
extern const Sprite sprVunt_hungover_fall_pre, sprSadRun, sprite611, sprSadPause, sprite612, sprMushThrow, sprOpenm,
    sprClosedm, sprHappy, sprHappy_2, sprHappy_3, sprHappy_4, sprBaked, sprBaked_dead;
// One too many
extern const Sprite sprOD_pause3, sprOD_pause, sprite1169, sprOD_mushthrow, sprOD_openm, sprOD_closem, sprOD_happy,
    sprVunt_TRIP;
// Walking in his sleep, and the other him on the cloud
extern const Sprite sprPlayer_auto, sprPlayer_auto2, sprPlayer_auto3, sprPlayer_auto_riding, sprVuntari_cloud1,
    sprVuntari_cloud2;
extern const Sprite sprMushSleep, sprgoldenmushsleep;
