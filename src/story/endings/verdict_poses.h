#pragma once
// The two who are left when the prison has fallen.
#include "cast/vuntari.h"

extern const Outfit ashen;  // what there is of him under her red

extern const Sprite sprFlashBack_19, sprFlashBack_20, sprite1624;  // stands, runs, lifts his head
extern const Sprite sprgenovunt_drained, sprgenovunt_gun1, sprgenovunt_gunshoot, sprDroppedGun;
void draw_gun(Figure& f);  // from the grip

// Tom looks left.
extern const Sprite sprSheriff_lastwatch, sprFlashBackOff_2, sprsheriffgunshot1;

// From close by, in panels: waiting, and as each answer would find them.
enum Leaning { undecided, to_kill, to_leave };
extern const Sprite sprVuntari_closeup, sprTom_closeup;
