#pragma once
// The sprigs of a land's stuff, sown on its lips. Every land has two of these behind its rooms' other things.
#include "art/soil.h"
#include "runtime/instance.h"

class SownGrass : public Instance {
public:
    static constexpr int tallest_in_front = 5;  // pixels
    struct Sprig {
        Point place;
        int kind;
    };
    std::vector<Sprig> sprigs;  // from left to right
    const Stuff* stuff = nullptr;
    bool in_front = false;

    void room_start() override;
    void draw(Canvas& canvas) override;

private:
    const Sprite* picture = nullptr;
};
