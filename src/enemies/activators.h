#pragma once
// An activator lets the residents of its world act only where the player can see them.
#include "runtime/game.h"
#include "runtime/instance.h"

template <class... Kinds>
void act_in_view() {
    freeze_outside(view.box(), {&info<Kinds>...});
    wake_inside(view.box());
}

template <class... Kinds>
class Activator : public Instance {
public:
    void end_step() override { act_in_view<Kinds...>(); }
};

template <class... Kinds>
class EarlyActivator : public Instance {
public:
    void step() override { act_in_view<Kinds...>(); }
};
