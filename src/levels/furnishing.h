#pragma once
// What levels of all worlds are furnished with, after their map. Places are in tiles.
#include "levels/decor.h"

// A platform that goes up and down between the ground and a row, and one that goes from wall to wall or from % to %.
// Without a picture they are trays.
void lift(RoomPlan& room, double column, double highest, const Sprite* picture = nullptr);
void ferry(RoomPlan& room, double column, double row, const Sprite* picture = nullptr);

// Deadly from one column to another, standing or hanging. They are not seen: hang a picture over each tile.
void spikes(RoomPlan& room, int left, int right, int row, bool hanging = false);

// Posts in a row, and between them strings whose origin is their left end.
struct Garland {
    const Sprite &post, &string;
    Point hook;  // pixels from a post's foot
    double span = 5;
};
void lamps(RoomPlan& room, const Garland& garland, double column, int posts, double under = 0);

// Boards beside the way that show without words what a key does, or a pad's button.
extern const Sprite sprBoardJump, sprBoardStrike, sprBoardWall, sprBoardLedge, sprBoardDoor, sprBoardDash, sprBoardDrop,
    sprBoardStep, sprBoardWind;
void put_board(RoomPlan& room, const Sprite& lesson, double column, double under = 0);
