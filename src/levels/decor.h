#pragma once
// What grows and stands about in the levels: pictures without a body, each on the ground of its column.
//
//   MOVES(sprDecorTree, {.leans = 2});
//   decorate(plan, {{sprDecorTree, 12}, {sprDecorPicnic, 14.5, 3}});
#include <initializer_list>

#include "runtime/instance.h"
#include "runtime/room.h"

constexpr double behind_the_back_walls = 300, behind_the_ground = 210, before_the_players = -60;

// How a picture moves wherever it is decor. The frame count drives it and its place gives its phase, so it takes
// nothing from chance and nothing happens out of view.
struct Stirring {
    double leans = 0;       // pixels at its top; the foot stands still
    double swings = 0;      // pixels at its lower end
    double billows = 0;     // pixels up and down, in a wave that runs between its two ends
    int poses = 1;          // drawn ones: its frames are all variants in the first pose, then all in the second ...
    int pace = 8;           // steps that a pose is shown
    bool flickers = false;  // in no order
};
bool set_stirring(const Sprite& picture, const Stirring& how);
#define MOVES(picture, ...) const bool picture##_moves = set_stirring(picture, Stirring __VA_ARGS__)

// For whoever draws decor himself. Pieces of one phase move as one.
void draw_decor(Canvas& canvas, const Sprite& picture, int variant, Point place, int phase, bool mirrored = false);
void draw_stirring(Canvas& canvas, const Picture& picture, Point origin, Point place, const Stirring& how, int phase,
                   bool mirrored = false);

class Decor : public Instance {
public:
    void created() override { animation_speed = 0; }
    void draw(Canvas& canvas) override;
    void settle(const TileMap& map);
};

// The uppermost ground at x from that row down, in pixels; below the room when there is none.
double ground_at(const TileMap& map, double x, double under = 0);

struct Growth {
    const Sprite& picture;
    double column;     // tiles from the left; the middle of its foot
    double frame = 0;  // which of its variants
    double under = 0;  // the row from which its ground is looked for: for what stands under a roof
    bool mirrored = false;
};

// What would hang over an edge or pierce a roof moves aside by up to two tiles; failing that it is left out, and the
// console says so.
void decorate(RoomPlan& room, std::initializer_list<Growth> growths);

// What hangs, by its origin.
void hang(RoomPlan& room, const Sprite& picture, double column, double row, double frame = 0);

// The same on the face of a wall.
void on_the_wall(RoomPlan& room, const Sprite& picture, double column, double row, double frame = 0);

// Something large by which a place is known, with its origin there, behind even the back walls.
void landmark(RoomPlan& room, const Sprite& picture, double column, double row, double frame = 0);
