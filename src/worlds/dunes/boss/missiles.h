#pragma once
// What the head hurls. The yellow devil went to the same school.
#include "effects/effects.h"
#include "enemies/shots.h"
#include "worlds/dunes/boss/head.h"

// Thrown at the top of the room above the player, and comes down on him.
class Lobbed : public Shot {
public:
    Lobbed();
    void created() override;
    void end_step() override;
    void destroyed() override;
};

// Fire from above, for as long as its animation lasts.
class Pillar : public Floating {
public:
    Pillar();
    void hurt() override { ring_off(*this); }
    void animation_end() override { destroy(); }
};

class objBlast : public Pillar {  // the one of a wave that is heard
public:
    void created() override;
};
