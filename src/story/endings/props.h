#pragma once
// Things that several of the last pictures show from close by. Each stands on (0, 0).
#include "art/figure.h"

void draw_nigiri(Figure& f, const Ramp& fish = Ember);         // 30 x 17
void draw_picnic_chair(Figure& f, const Ramp& ramp);           // 18 x 34, seen from the side
void draw_flower(Figure& f, double size, const Ramp& petals);  // only the head, round (0, 0)
void draw_stalk(Figure& f, Colour colour);                     // of a tree whose crown has been eaten; 40 x 46
void draw_his_head(Figure& f, const Ramp& skin = Lilac);  // Vuntari's, from in front and close by: 78 x 66, no face
