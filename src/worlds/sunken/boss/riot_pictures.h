#pragma once
// The riot officer: a bun of double size in a steel vest, under the same small cap as everybody else.
#include "runtime/sprite.h"

class Canvas;
class objEntity;

extern const Sprite sprOfficerStand, sprOfficerStand_winded, sprOfficerRun_riotstand, sprOfficerRun_riotrun,
    sprOfficerThrow_1, sprOfficerThrow_2, sprOfficerGun, sprOfficerGun_shoot, sprOfficer_abseil, sprOfficer_Dead_2;
extern const Sprite sprGren, sprGunBull, sprGunBull_fade;

// He idles, walks and falls as all officers do, but looks like himself. Any other sprite comes back as it is.
const Sprite& in_riot_gear(const Sprite& sprite);
void draw_in_riot_gear(Canvas& canvas, const objEntity& officer);
