#pragma once
// What drifts by, as hills do when seen from a boat, and what sends it on its way.
#include "runtime/room.h"

class DriftingBy : public Instance {
public:
    double pace = 2, plays = 0.1;  // pixels a frame; frames of its picture
    void created() override {
        animation_speed = plays;
        move(pace, 180);
    }
    void outside_room() override {
        if (x < 0) remove();  // it starts outside too, on the other side
    }
};

class DriftSource : public Instance {
public:
    const Type* sends = &info<DriftingBy>;
    int period = 101;
    std::string_view on_layer;  // its own depth when not given
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        Instance& next = create(*sends, x, y);
        if (!on_layer.empty()) next.depth = layer(on_layer);
        alarm[0] = period;
    }
};
