#pragma once
// What stands about and can be smashed. A new one is its picture and a line:
//
//   KIND(objTeapot, Prop, sprTeapot, { hp = 2, pieces = &sprTeapotPiece, crash = {&snd_glassbreak}; });
//
// What lies inside comes out in destroyed(), before Prop::destroyed() scatters the rest.
#include <vector>

#include "physics/body.h"

class Sound;

class Prop : public objEntity {
public:
    const Sprite* pieces = nullptr;  // it falls apart into so many of them
    int piece_count = 8;
    double dust_reach = 8;  // pixels
    std::vector<const Sound*> crash;
    bool knocks = false;  // a blow is heard

    Prop();
    void step() override;
    void destroyed() override;
};

// Throws a drop of that kind nearly straight up.
void spurt(const Instance& from, const Type& drop);

// Does so every few frames, for as long as it is asked in each.
class Fountain {
public:
    int proc = 11, proc_timer = 11;
    void run(const Instance& from, const Type& drop);
};
