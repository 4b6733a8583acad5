#pragma once
// While the steward tells his story, the gas light remembers it with him.
#include "runtime/instance.h"

extern const Sprite sprOldDays;

class OldDays : public Instance {
public:
    static constexpr int nothing = -1;
    int picture = nothing;  // one for each line of his story

    void created() override { opacity = animation_speed = 0; }
    void step() override;
    void draw(Canvas& canvas) override;

private:
    int age = 0;
};
