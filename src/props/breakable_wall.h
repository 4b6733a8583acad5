#pragma once
// A piece of wall that hangs where it is put, until something large walks through it.
#include "physics/body.h"

class Sound;

class BreakableWall : public objEntity {
public:
    const Sprite* pieces = nullptr;
    const Sound* crash = nullptr;  // without one, either of two knocks

    BreakableWall();
    void step() override;
    void destroyed() override;
};
