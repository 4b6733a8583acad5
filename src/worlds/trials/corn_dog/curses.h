#pragma once
// The queen's curses: torn paper charms with one eye.
#include "worlds/trials/dropped_actor.h"

extern const Sprite sprCurse;
extern const Sprite sprCurse_baffled;  // looks to both sides for what was there a moment ago

// Somebody round whom they circle.
class CurseRing : public DroppedActor {
public:
    int number_of_curses = 12;
    double radius = 40, rotation_speed = 2, rotation_angle = 0;
};

// Whatever comes out of nowhere does so in the middle of a column of tiles.
void snap_to_the_grid(Instance& it);

// Calls up something near its targets, again and again. A kind says what, and sets the first alarm.
class CurseSpawner : public Instance {
public:
    double xmin = 0, xmax = 0;
    int ready = 1;  // the band of the view whose turn it is: 1 the right one, -1 the left

    void created() override;

protected:
    void call_up(const Type& kind, const Type& target);  // the sides take turns even if nobody is there
};
