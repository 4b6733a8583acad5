#pragma once
// The steward says thank you, and for once the house is full: whoever dozed off in it long ago wakes up to listen.
#include <array>

#include "art/painted_ahead.h"
#include "runtime/instance.h"

extern const Sprite sprHead_thanks;

// How he holds himself at the moment.
struct Bearing {
    int pose = -1;  // of sprHead_thanks, as soon as he speaks
    Point moved{};
    double turn = 0;
};

class Listeners : public Instance {
public:
    Bearing bearing;

    void created() override;
    void hear(int line);                                // of his thanks; -1 when he has gone
    void act_out(const Instance& head, double facing);  // each frame, for as long as he is there
    void step() override;
    void draw(Canvas& canvas) override;

private:
    static constexpr int seats = 10;
    std::array<double, seats> awake{};  // 0 to 1
    PaintedAhead ahead;
    int line = -1, time = 0, since_line = 0;
    double spotlight = 0, darkness = 0, dread = 0, spoon = 0;
    Point spoon_at{};

    void draw_patron(Canvas& canvas, int seat) const;
    void draw_spoon(Canvas& canvas) const;
};
