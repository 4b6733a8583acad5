#pragma once
// Residents who are only there to enjoy themselves. They touch nobody.
#include "levels/decor.h"
#include "story/endings/pacifist/everybody.h"

struct Fun {
    double hop = 0;     // pixels
    double pace = 0.1;  // frames of its picture a step
    bool mirrored = false;
};
class Guest : public Instance {
public:
    Fun fun;
    void created() override { animation_speed = 0; }
    void step() override;
    void draw(Canvas& canvas) override;

private:
    int time = 0;
};

// Its soles on `floor`, whatever its origin.
void invite(RoomPlan& room, const Sprite& picture, double x, double floor, const Fun& fun = {});
template <class Kind>
void invite(RoomPlan& room, double x, double floor, const Fun& fun = {}) {
    room.place<Guest>(x, floor, [fun](Guest& guest) {
        guest.sprite = &picture_of(info<Kind>);
        guest.fun = fun;
    });
}
