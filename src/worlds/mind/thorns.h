#pragma once
// Thorns break out of a corner of the floor and plough through it to the other side. Whatever ends one leaves a
// remnant, which wilts and sinks.
#include "runtime/instance.h"

class InTheFloor : public Instance {  // seen only above it
public:
    void draw(Canvas& canvas) override;
    void outside_room() override { destroy(); }
};

class ThornRemnant : public InTheFloor {
public:
    ThornRemnant() { animation_speed = 0.1; }
    void created() override { alarm[0] = 10; }
    void alarm0() override { move(3, 270); }
};

class Thorn : public InTheFloor {
public:
    double way = 0;
    const Type* remnant = nullptr;

    static constexpr double height = 20;  // to which it rises

    Thorn() { animation_speed = 0.2; }
    void created() override;
    void alarm0() override { move(3, way); }
    virtual void touch();
    void destroyed() override { create(*remnant, x, y); }
};

// Before a spawner comes, the ground heaves at its place, and tells whoever stands there to go.
constexpr int heaves_for = 40;  // frames, or until it is there
void heave_ground(const Type& spawner, Point place);

// Until somebody destroys it.
class ThornSpawner : public Instance {
public:
    const Type* thorn = nullptr;
    int period = 32;  // frames

    ThornSpawner() { alarm[0] = 1; }
    void created() override;
    void alarm0() override;
};
