#pragma once
// The dead fly off with their last speed, bounce, lie still for a moment and go up in dust.
#include "physics/body.h"

class Corpse : public objEntity {
public:
    int expiry = 80;  // frames for which it lies there at least
    const Sprite* dust = nullptr;

    Corpse();
    void end_step() override;
    void destroyed() override;
};

class objDead : public Corpse {
public:
    void outside_room() override { destroy(); }
};

// A dead sprite has three frames: rising, level, falling.
Corpse& leave_corpse(const objEntity& of, const Sprite& dead, const Type& kind = info<objDead>);

// What bursts where it was, and so leaves no corpse: `remains` plays once, and the pieces fly.
void burst_open(const objEntity& it, const Sprite& remains, const Type& piece, int count);

// What comes off somebody falls like a corpse from the start.
class LoosePart : public objEntity {
public:
    void created() override;
};
