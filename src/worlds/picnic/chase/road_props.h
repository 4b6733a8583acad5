#pragma once
// What the road out of Zadave Vazu is furnished with; later chases borrow some of it.
// The classes that a room need not set up stand in road_props.cpp.
#include "runtime/room.h"
#include "runtime/sound.h"

class Hamper;
class LoosePlank;
class FallingPlank;
class CloudUnderfoot;
class EndOfBreath;
class ChaseHorizon;
class Sirens;

// Passes at its own share of the road's speed: below 1 far off, above 1 in front. Its y is one of the screen.
class PassingSight : public Instance {
public:
    double pace = 1;
    void draw(Canvas& canvas) override;
};

// One picture, repeated from its x to `end`.
class Frieze : public Instance {
public:
    double end = 0;
    void draw(Canvas& canvas) override;
};

void break_off(Instance& plank, const Sound& crack);

// Evidence. The detective has to look at it, and then to hurry.
class Clue : public Instance {
public:
    Clue() { animation_speed = 0; }
    void begin_step() override;

private:
    static constexpr int study = 90, hurry = 4 * study;  // frames
    int time = 0;                                        // since he found it
};

// Shows a move, and the key or the button for it.
class ChaseSign : public Instance {
public:
    ChaseSign() { animation_speed = 0; }
    void step() override;
};

// A long road is written down piece by piece.
struct RoadStretch {
    int first;        // column
    const char* map;  // stands on the room's floor
    double x(double column) const { return (first + column) * tile_size; }
};
void lay_stretches(RoomPlan& room, int columns, int rows, std::initializer_list<RoadStretch> stretches);

void along(RoomPlan& room, const Sprite& picture, double from, double to, double y, double depth);  // a frieze
void signpost(RoomPlan& room, const Sprite& picture, double x, int row);
