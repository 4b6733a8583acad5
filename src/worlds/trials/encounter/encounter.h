#pragma once
// The first meeting with the yellow devil: what he says, and the closing line that his cube borrows later.
#include <vector>

#include "scenes/actors.h"

extern const Closing scr_firstencounter;

struct Patter {
    enum Manner { grand, accusing, sly, quiet, shocked } manner;
    std::string_view text;
};
using Speech = std::vector<Patter>;

Lines complaint();  // another one each time
Speech welcome_speech();
Speech speech_to_the_queen();
