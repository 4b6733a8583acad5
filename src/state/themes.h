#pragma once
// Which world's music plays: rooms set a flag, and whoever interrupts the music takes it up again by the flags.
#include <initializer_list>

#include "runtime/sound.h"
#include "state/globals.h"

struct Track {
    Named<bool>& flag;
    const Sound& theme;
};

// In this order: pink, desolate, riches, underground, kaizo2, underwater, ice, clouds.
extern const Track every_track[8];

// Themes whose flag is set sound on, unless nobody is left to hear them; the others fall silent.
void resume_themes();
void resume_themes(std::initializer_list<const Named<bool>*> of_these);
