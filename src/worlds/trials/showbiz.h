#pragma once
// What the devil's sets are built from: he owns a great many light bulbs, and some velvet.
#include "art/palette.h"
#include "runtime/canvas.h"
#include "runtime/room.h"

namespace showbiz {

void bulb(Canvas& canvas, Point at, bool lit);
void running_lights(Canvas& canvas, Point from, Point to, int count, int time);  // `to` itself gets none
void running_lights(Canvas& canvas, const Box& round, int time);

void board(Canvas& canvas, const Box& box, const Ramp& rim, Colour face, int thick = 4);
void velvet(Picture& picture, const Box& box, const Ramp& ramp, double tied_back = 0);  // below 0: to the left
void planks(Picture& picture, int top, const Ramp& ramp);                               // a stage, seen from the stalls
void spotlight(Picture& picture, Point lamp, Point pool, double half_width, Colour light);

void empty_chairs(Canvas& canvas);  // the front row, from behind
void stage_floor(RoomPlan& room);   // one screen with its floor at y 176, closed all round

}

extern const Sprite sprWrongOrders;  // what the cube has fetched instead, one a frame
enum WrongOrder {
    no_order = -1,
    trombone,
    anvil,
    rubber_duck,
    umbrella,
    traffic_cone,
    cactus,
    tall_clock,
    left_boot,
    teapot,
    half_a_piano,
    doormat,
    ear_of_corn,
    billiard_cue,
    bread_roll,
    lighthouse,
    ruler,
    white_flag
};
