#pragma once
// Vuntari's head from the front, 84 pixels wide, in all the states that a mushroom puts it in.
#include "art/figure.h"
#include "runtime/sprite.h"

struct CloseUp {
    enum Eyes { glum, startled, shining, spinning, asleep } eyes = glum;
    double droop = 0;  // of the ears, degrees
    double grin = 0;   // how far the mouth is open, 0 to 1
    bool tongue = false, melts = false;
};
void draw_close_up(Figure& f, const CloseUp& face);  // round (0, 0), with the scarf below it

// Seven stages, from glum to gone.
extern const Sprite sprRandoVunt;
