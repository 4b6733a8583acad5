#pragma once
// What the devil says over his corn dog, and how the two of them sit meanwhile.
#include <span>
#include <string_view>

#include "runtime/sound.h"
#include "runtime/sprite.h"

struct SupperLine {
    const Sprite& devil;  // each time that he chews, a bite is gone
    std::string_view text;
    const Sprite* guest = nullptr;  // stays as he is unless told
    const Sound* sound = nullptr;
};
std::span<const SupperLine> supper_talk();

extern const Sprite sprVuntariSit, sprVuntariSit_sorry, sprVuntariCalls;
extern const Sound snd_crunch, snd_trombone;
extern const Sound snd_supper;  // the show's tune, after the show
