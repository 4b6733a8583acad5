#pragma once
// The holding cell, in which all three stories come to a head.
//
//   ROOM(roomPrison_cell, Nowhere) { plan.like(holding_cell).entry([] { the_cell().mood = HoldingCell::lamplit; }); }
#include <vector>

#include "runtime/instance.h"
#include "runtime/room.h"

class HoldingCell : public Instance {
public:
    static constexpr double floor = 192, ceiling = 20, wall = 16, bars = 288;  // beyond the bars lies the corridor
    static constexpr Point lamp_hook{206, 14}, door_to_the_stairs{322, 186};

    enum Mood { moonlit, lamplit, stormy, blood_moon } mood = moonlit;
    bool haunted = false;  // the queen's shadow stands on the wall; lightning shows it in any case
    bool lamp_broken = false;

    void lightning();
    void struck(Point place);  // leaves a crack, and sets the lamp swinging
    void show_old_dents();     // of the night when he was flung about in it

    void created() override;
    void step() override;
    void draw(Canvas& canvas) override;

private:
    int time = 0, flash = 0, last_word = -60;
    double shadow = 0, swing = 0;
    std::vector<Point> cracks;
    void draw_rain(Canvas& canvas) const;
    void draw_dust(Canvas& canvas) const;
    void draw_lamp(Canvas& canvas) const;
};

// The set, its floor and the room's two ends. The bars stop nobody.
void holding_cell(RoomPlan& room);
void holding_cell_with_floor(RoomPlan& room, double floor);  // it is painted deep enough to stand further forward
inline HoldingCell& the_cell() { return *first<HoldingCell>(); }
