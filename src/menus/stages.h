#pragma once
#include "runtime/instance.h"

// Comes and goes in stages, each an alarm of its own that others may set.
class Staged : public Instance {
protected:
    void show_at(double clear, std::size_t next_alarm, int frames) {
        visible = true;
        opacity = clear;
        alarm[next_alarm] = frames;
    }
};
