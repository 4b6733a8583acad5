#pragma once
// Officers whom the queen has looked at: their dough rises, reddens, holds for a moment and bursts.
#include "cast/corruption.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/body.h"

class CorruptedOfficer : public objEntity {
public:
    int delay = 20;  // frames until it shows
    const Sprite *lilac = &sprOfficerDeath, *red = &sprOfficerDeathRed, *dust = &sprDustred;
    const Sound* burst = &snd_boxbreak;
    bool flashes = false;
    double damage = 4, knockback = 3;

    CorruptedOfficer();
    void created() override;
    void destroyed() override;

private:
    Script rise();
};
