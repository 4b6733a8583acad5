#pragma once
// Pictures that all chases share. Whoever runs has his origin between the soles.
#include "runtime/sprite.h"

// Vuntari: as he is; staring up at something; axe held high; at his end
extern const Sprite sprVuntariIdle, sprVuntariSlide;
extern const Sprite sprPlayerRun_6, sprPlayer3DLeft, sprPlayerSlide_5, sprPlayerJump_5;
extern const Sprite sprVuntariRun_axe, sprVuntariIdle_axe, sprVuntariSlide_axe, sprVuntariJump_axe;
extern const Sprite sprite678, sprPlayerDead2, sprChest_caught;

// The police
extern const Sprite sprOfficer_run, sprOfficer_idle, sprOfficer_slide, sprOfficer_jump, sprOfficer_victory,
    sprOfficer_run_charge, sprOfficer_tired;
extern const Sprite sprSheriff_run, sprSheriff_idle, sprSheriff_slide, sprSheriff_jump, sprSheriff_run_charge,
    sprSheriff_tired, sprSheriff_clue;
extern const Sprite sprScuffle_limbs, sprScuffle_dust, sprScuffle_hat;

// The road, and who is met on it
extern const Sprite sprBlockMask_run, sprStoneBlock_run, sprPlatform_run, sprSlopeLeft_run, sprSlopeRight_run,
    sprGrassBlock_run, sprGrassBlockFloat_run, sprDirtBlock_run, sprDirtBlockFloat_run, sprDirtBlockEyes_run;
extern const Sprite sprForks_run, sprCrab_run, sprWorker_wave, sprWorker_run;
