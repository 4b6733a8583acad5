#pragma once
// The night shift. All look to the right; those who wait for him are shown mirrored.
#include "runtime/sprite.h"

extern const Sprite sprPrisonOfficer_Wait, sprPrisonOfficer_Wait2, sprPrisonOfficer_run, sprPrisonOfficer_jump,
    sprPrisonOfficer_jump2, sprPrisonOfficer_run_baton, sprPrisonOfficer_attack;
extern const Sprite sprPrisonOfficer_Alarm;  // on the telephone; blowing his whistle
extern const Sprite sprPrisonOfficer_Hide, sprPrisonOfficer_Hide3;
// Aims, fires, stares at his pistol, runs away, cowers, flinches.
extern const Sprite sprPrisonOfficer_shoot, sprPrisonOfficer_shoot2, sprPrisonOfficer_shoot3, sprPrisonOfficer_shoot4,
    sprPrisonOfficer_shoot5, sprPrisonOfficer_shoot6;
extern const Sprite sprPrisonOfficer_shootback, sprPrisonOfficer_shootbackidle, sprPrisonOfficer_shootbacktouch;
extern const Sprite spr_officer_piece;
