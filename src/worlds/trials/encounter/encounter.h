#pragma once
// The first meeting with the yellow devil: what he says, and the closing line that his cube borrows later.
#include <vector>

#include "scenes/actors.h"
#include "worlds/trials/showbiz.h"

extern const Closing scr_firstencounter;

struct Patter {
    enum Manner { grand, accusing, sly, quiet, shocked } manner;
    std::string_view text;
    WrongOrder fetched = no_order;  // by his cube, which listens for words and not for sense
};
using Speech = std::vector<Patter>;

Lines complaint();  // another one each time
Speech welcome_speech();
Speech speech_to_the_queen();

void fetch(WrongOrder order);
