/*
 * Declares three tunes so that ending rooms can start them.
 */
#pragma once
#include "runtime/sound.h"

extern const Sound snd_lastdance, snd_nothome, snd_leftovers;
