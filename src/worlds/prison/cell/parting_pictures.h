#pragma once
// Who is seen in the cell on the night he is brought there.
#include "runtime/sprite.h"

// He and the officer who brings him are one picture, with its origin between his soles: they come in and stand.
extern const Sprite sprite636, sprite644_stand, sprite645_stand_2;

// He twitches and jeers, is pulled up and let fall; the officer catches him, fans him and runs for the doctor.
extern const Sprite sprWalk_2, sprite1595, sprite1596, sprWalk_5, sprWalk_4, sprite1597wait, sprWalk_6, sprWalk_7,
    sprWalk_8, sprWalk_9, sprWalk_10, sprWalk_11, sprWalk_12, sprWalk_13, sprWalk_14;
// What she has pulled out of him, by its middle; and what is left of that.
extern const Sprite sprRaising_1, sprRaising_3, sprite1599, sprite1601, sprite1602, sprThrow_1, sprThrow_2, sprThrow_3,
    sprThrow_4_laugh, sprThrow_5, sprThrow_6, sprThrow_7, sprThrow_8, sprfloat_h;

// He turns round, turns red and strikes; looks at his fist, fetches the gun, bows his head and floats.
extern const Sprite sprite644_turn, sprite646_punch, sprite647_punch_2, sprite649_punch_3, sprite648_punch_4, sprite653,
    sprite654, sprite1603, sprite1604, sprite1606, sprite1608, sprite1768, sprite1769, sprite1772, sprgun;
