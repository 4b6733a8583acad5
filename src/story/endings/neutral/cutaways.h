#pragma once
// From close by: what Tom and his man are talking about.
#include "runtime/sprite.h"

namespace cutaway {

enum Cutaway {
    as_before,
    nothing,
    // The tip, and what a court would make of it
    note,
    suspect,
    tenant,
    washing,
    line_up,
    twin,
    judge,
    judge_doubts,
    forms,
    cup,
    // What they have got
    axe,
    photograph,
    witness,
    confession,
    bullet,
    feet,
    file,
    fish,
    files,
    match,
    // How it began, as Zid tells it
    island,
    hosts,
    calling,
    nap,
    witness_in_the_reeds,
    kept_fresh,
    end,
    first_subject = note
};

}

extern const Sprite sprCutaways;  // two frames for each, from the first subject on; they alternate
