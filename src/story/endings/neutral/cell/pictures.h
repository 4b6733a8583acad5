#pragma once
// What is in his cell on the last night but him and the police: herself.
#include "runtime/sprite.h"

extern const Sprite passhead_idlefrown, passhead_pants;     // rests on the floor; is out of breath
extern const Sprite passhead_riseshot, passhead_riseshot2;  // hit; hit once more, and going out
extern const Sprite sprDemonorbHand, passhead_handgrip;     // reaches; has him by the ears
extern const Sprite sprHELPME;

// He, by his middle: asleep, a hiccup, another, up it comes, empty. And as the hand lets him fall.
extern const Sprite sprVuntariPas_end2, sprVuntariPas_end3, sprVuntariPas_end4, sprVuntariPas_end5, sprVuntariPas_end1,
    sprVuntariPas_dropped, sprPallet;
