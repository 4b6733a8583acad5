#pragma once
// Who is seen on the road outside the park.
#include "runtime/sprite.h"

// Vuntari. He runs with empty hands, so the axe on his back is a picture of its own.
extern const Sprite sprPlayerRunIntro_old, sprSlungAxe, sprHIdle, sprHIdleLeft, sprHIdleLeftS, sprPlayerScare_geno_blue;

// Tom
extern const Sprite sprSheriffIdle, sprSheriffIdleLeft, sprSheriffAlarm, sprSheriffAlarm_2, sprSheriffHold,
    sprSheriffIdle_genoscared, sprSheriffIdle_genoscared_1;

// His men, each frightened in his own way; the alarm; the baby bun
extern const Sprite sprOfficerIdlesurprised3, sprOfficerIdlesurprised4, sprOfficerIdlesurprised7,
    sprOfficerIdlesurprised8, sprOfficerIdlesurprised6, sprite833, sprOfficerIdlesurprised, sprOfficer_Dead_geno,
    sprAlarmRun, sprOfficer_caprr;

// The queen is too large to be painted between two frames: this does it beforehand, a picture a step.
void paint_giant_head(int step);
