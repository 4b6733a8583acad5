#pragma once
#include "runtime/instance.h"

// Comes and goes in stages: co_await show_at(0.5, 7);
class Staged : public Instance {
protected:
    [[nodiscard]] Wait show_at(double clear, int frames) {
        visible = true;
        opacity = clear;
        return after(frames);
    }
};
