#pragma once
// The wardrobe from outside and from within.
#include "runtime/sprite.h"

extern const Sprite sprWardrobe;      // its door opens a little more with each frame
extern const Sprite sprWardrobeHint;  // frame 0 for the keyboard, 1 for the pad

extern const Sprite sprDressingRoom, sprCostumeDrawer;
extern const Sprite sprNiche, sprNicheLocked;  // a frame a costume; and the darkness over any of them
constexpr Point niche(int number) { return {80.0 + 96 * number, 72}; }
constexpr Point before_the_mirror{50, 211};

// Twice as large as in play, with the origin in the middle.
extern const Sprite sprPlayerIdle_pac_mid, sprPlayerRun_pac_mid, sprObserver_Idle_cos_mid, sprObserver_run_cos_mid,
    sprPlayerIdle_geno_mid, sprPlayerRun_geno_mid;
