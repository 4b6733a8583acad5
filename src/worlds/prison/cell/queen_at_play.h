#pragma once
// While she flings him about, the queen leans out of the wall of his cell, and her face tells how he tastes.
#include "art/painted_ahead.h"
#include "runtime/instance.h"

class QueenAtPlay : public Instance {
public:
    enum Mood { unseen, amused, laughing, ravenous, tasting } mood = unseen;
    void created() override;
    void step() override;
    void draw(Canvas& canvas) override;

private:
    int time = 0;
    PaintedAhead ahead;
};

void the_queen_turns(QueenAtPlay::Mood mood);
