#pragma once
// A limp body: thrown once, it bounces about and shows whether it rises or falls. It never vanishes by itself.
#include "physics/body.h"

class Tumbler : public objEntity {
public:
    double knockback = 13;

    void created() override;
    void step() override;
    void tumble();  // the push that a fall gives it: a small hop to the left
};

// Just struck down, or dropped: there is a knock, and a frame later the hop.
class Felled : public Tumbler {
public:
    void created() override;
    void alarm0() override { tumble(); }
};
