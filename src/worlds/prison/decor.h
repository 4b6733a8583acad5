#pragma once
// What the prison is furnished with. What stands has its origin at its foot, what hangs at its hook.
#include "art/figure.h"
#include "levels/decor.h"
#include "levels/land.h"

// A figure's colours as the night shift sees them, so that decor stays behind those who play before it.
constexpr Ramp dimmed(const Ramp& ramp, double share = 0.4) {
    constexpr Colour gloom = 0x1e2230;
    return {mix(ramp[1], gloom, share), mix(ramp[2], gloom, share), mix(ramp[3], gloom, share),
            mix(ramp[4], gloom, share)};
}
constexpr Colour gloom_line = 0x14141f;                                                   // in place of ink
void draw_plate(Figure& f, double x, double y, int width, int height, const Ramp& ramp);  // flat, with a lit edge

// 36 x 48 with its frame. Whoever is behind one that is `watching` follows the player with his eyes.
class CellDoor : public Instance {
public:
    enum Kind { shut, barred, bunk, open, ajar, supper, chained, watching, lit, dented, torn };
    CellDoor() { animation_speed = 0; }
    void draw(Canvas& canvas) override;
};
extern const Sprite sprCellDoor;

extern const Sprite sprBars;          // 32 x 64, side by side a cell's front: whole, with a lock, bent apart
extern const Sprite sprBunk;          // 44 x 40: a single one, a double one, a double one in disorder
extern const Sprite sprCellThings;    // bucket, washstand, stool, mop, wet floor
extern const Sprite sprOfficeThings;  // desk, filing cabinet, lockers, water cooler, bench, heap of files
extern const Sprite sprPrisonLamp;    // hangs and swings: lit, out, red
extern const Sprite sprPrisonTube;    // on the wall, by its middle: lit, out
extern const Sprite sprPrisonWindow;  // 48 x 42, by its middle: sunset, night, rain
extern const Sprite sprPrisonDecor;   // by its middle: bars, pipe, fan, poster, clock, lamp, phone, plant, coffee ring,
                                      // calendar, crack

// Places are in tiles.
void lamp(RoomPlan& room, double column, double row, double floor_row);  // a lit one, with its cone down to the floor
void tube(RoomPlan& room, double column, double row, double floor_row);  // harsher, for a room that knows no night
void pipe(RoomPlan& room, std::vector<Point> corners, const Ramp& paint = Steel, int thick = 6);    // level and upright
void notice(RoomPlan& room, const char* text, double column, double row, const Ramp& plate = Sea);  // by its middle

// A wall close behind, where the backdrop is far.
extern const Sprite sprPaintedWall;
void close_wall(RoomPlan& room, const Tiles& tiles, const Sprite& wall = sprPaintedWall);

// Darkness, but for a glow round him and for lamps and other lights, which all go out when a struggle is lost.
void night(RoomPlan& room, double left_of_the_day);
void light(RoomPlan& room, double column, double row, double size, double strength = 1);  // size 1 is 48 pixels across
