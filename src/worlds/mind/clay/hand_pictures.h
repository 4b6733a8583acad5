#pragma once
// Her mittens, by the phase of the fight, and her nose.
#include "runtime/sprite.h"

struct HandPictures {
    const Sprite &rest, &shoot, &recoil;
};
HandPictures hand_pictures(int side, int phase);  // side: -1 is the left one, 1 the right one

extern const Sprite sprclay_armleft, sprclay_armright, sprclay_armleft_6, sprclay_armright_6, sprclaynose,
    sprclaynose_4;
extern const Sprite sprColdLeftHand, sprColdRightHand;  // with no fire in their cracks
