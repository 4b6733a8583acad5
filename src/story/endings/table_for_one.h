#pragma once
// A beach at night, and the queen at the only table in the world.
#include "runtime/instance.h"

class TableForOne : public Instance {
public:
    enum Manner { gracious, welcoming, sly, grand, put_out, wistful, mesmerising, blowing, manners };

    void speak(Manner manner, int letters);
    bool night_falls = false;  // over all but the candle

    void end_step() override;
    void draw(Canvas& canvas) override;

private:
    Manner manner = wistful;
    int age = 0, since_she_began = 0, speaks_for = 0;
    double darkness = 0;
    bool candle_is_out = false;
};
