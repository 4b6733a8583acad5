#pragma once
// The prison doctor: a tall bun with a head mirror, whose hands have shaken since midnight.
#include "cast/officer_pictures.h"

namespace doctor {
void draw(Figure& f, const OfficerPose& pose);  // (0, 0) lies between the soles
}

// These look to the left, where the patient is: he brings the flask, holds it, throws it, waits, and runs.
extern const Sprite sprPrisonDoctorRun, sprPrisonDoctorCinema, sprPrisonDoctor_WaitThrow, sprPrisonDoctor_Wait,
    sprPrisonDoctor_WaitRun;
extern const Sprite sprDoctorDeath, sprDoctorDeathRed;
extern const Sprite sprDeathPotion, sprPoisonCloud;
