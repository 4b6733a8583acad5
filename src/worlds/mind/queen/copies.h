#pragma once
// What the demon queen's puppet makes of herself: faint copies, and a head to throw.
#include "physics/body.h"

// Flies to its marker, and throws slow hands from the sides of the room for as long as it lasts.
class objDemonQueenCopy : public Instance {
public:
    Ref<Instance> target_inst;
    enum { flying, arrived } copy_phase = flying;
    bool fading = false;

    objDemonQueenCopy();
    void created() override;
    void step() override;
    void draw(Canvas& canvas) override;
    void destroyed() override;

private:
    double hover_phase = 0;
};

class objDemonQueenHead;  // whoever throws it gives it a speed to the side
