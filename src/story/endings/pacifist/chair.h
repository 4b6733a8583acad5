#pragma once
// He has been given a chair. It is too big for him, and it is the one that is left when all is over.
#include "runtime/sprite.h"

// Content; looks at his belly, which rumbles; is sorry about it
extern const Sprite sprVuntarichair_2bounce_new, sprVuntarichair_3_new, sprVuntarichair_4, sprVuntarichair_5;
// Something swells; he holds it in; it shakes him; light comes out, and then jam
extern const Sprite sprVuntarichair_release, sprVuntarichair_releasewait, sprVuntarichair_release2,
    sprVuntarichair_releasenoblood, sprVuntarichair_release3;
// Empty; asleep; wakes, looks up, makes himself small; prays; calls
extern const Sprite sprVuntarichair_restneut, sprVuntarichair_rest, sprVuntarichair_rest1, sprVuntarichair_rest2,
    sprVuntarichair_rest3, sprVuntarichair_rest4, sprVuntarichair_rest5;
extern const Sprite sprEmptyChair;

constexpr double mouth_height = 29;  // above the floor, when he sits in it
