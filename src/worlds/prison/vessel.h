#pragma once
// What is left of Vuntari once she has him, as an actor. While one stands in for him there is no way back into play
// but through it.
#include "physics/body.h"

class Vessel : public objEntity {
public:
    Vessel();
    void created() override;
    void draw(Canvas& canvas) override { draw_self(canvas); }
    void back_away();  // to the left, and alarm 0 comes 20 frames after the last call

protected:
    void hand_back();  // a player begins where it stands
};

// One who walks out of whatever he was made in. Alarm 0 begins his scene, anew after each bump.
class WalledVessel : public Vessel {
public:
    WalledVessel() { animation_speed = 0.1; }
    void leave_the_wall();
};

extern const Sprite sprPlayerLook_geno, sprPlayerLookUp_geno;

// A closing line: whoever stood still for a voice in his head goes on.
void scr_vuntgenoreject();
