#pragma once
// Everybody's pictures on the night of the arrest. The way to the prison leads left, and who goes there looks that way.
#include "runtime/sprite.h"

// Vuntari sways, lands on a knee, waits for the island to stop turning, and gets up.
extern const Sprite sprVunt_hungover, sprPlayerFall_hungover1, sprPlayerFall_hungover2, sprPlayerFall_hungover3;
// He tips over, hits the ground, and sleeps.
extern const Sprite sprPlayerPass_1, sprPlayerPass_2, sprPlayerPass_3, spraxeprop;
// Without scarf and axe.
extern const Sprite sprPlayerIdle_low, sprPlayerRun_low, sprPlayerDoor_low;

// An officer looks back, calls the others, lifts the sleeper, carries him; and carries him without his scarf.
extern const Sprite sprofficer_turn, sprofficer_turn2, sprofficer_prepick, sprofficer_prewalk, sprofficer_prewalk_2;
// Another bends over the axe, labels it, holds it up, turns round, takes it away.
extern const Sprite sprSheriffPick_Intro, sprSheriffPick_Intro_2, sprOfficerAxe_Right, sprOfficerAxe_Left,
    sprOfficerAxe_Take;
extern const Sprite sprite1187;  // leads the way with a lantern
extern const Sprite sprOfficerEscort, sprOfficerDoor;
extern const Sprite sprLedAway;  // Vuntari, and the officer who steers him

// Tom with his coffee; going for the scarf; bringing it in.
extern const Sprite sprSheriff_Intro, sprSheriff_Intro1Re, sprSheriff_Intro1;
