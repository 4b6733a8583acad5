#pragma once
// What grows and stands about in the levels: pictures without a body, each on the ground of its column.
//
//   .like([](RoomPlan& room) { decorate(room, {{sprDecorTree, 12}, {sprDecorPicnic, 14.5, 3}}); })
#include <initializer_list>

#include "runtime/instance.h"
#include "runtime/room.h"

class Decor : public Instance {};

constexpr double behind_the_ground = 210, before_the_players = -60;

struct Growth {
    const Sprite& picture;
    double column;     // tiles from the left; the middle of its foot
    double frame = 0;  // which of its variants
    double under = 0;  // the row below which its ground is looked for: for what stands under a roof
    bool in_front = false;
    bool mirrored = false;
};

// The uppermost ground at x, in pixels; below the room when there is none.
inline double ground_at(const TileMap& map, double x, double under = 0) {
    int column = static_cast<int>(x) / tile_size, inside = static_cast<int>(x) % tile_size;
    for (int row = static_cast<int>(under); row < map.rows; row++) switch (map.at(column, row)) {
            case '#':
            case '=': return row * tile_size;
            case '/': return row * tile_size + tile_size - 1 - inside;
            case '\\': return row * tile_size + inside;
        }
    return map.rows * tile_size + 100;
}

inline void decorate(RoomPlan& room, std::initializer_list<Growth> growths) {
    for (const Growth& it : growths) {
        double x = it.column * tile_size;
        room.place<Decor>(x, ground_at(room.tiles, x, it.under), [it](Decor& decor) {
            decor.sprite = &it.picture;
            decor.frame = it.frame;
            decor.animation_speed = 0;
            decor.stretch.x = it.mirrored ? -1 : 1;
            decor.depth = it.in_front ? before_the_players : behind_the_ground;
        });
    }
}

// What hangs, by its left upper corner.
inline void hang(RoomPlan& room, const Sprite& picture, double column, double row, double frame = 0) {
    room.place<Decor>(column * tile_size, row * tile_size, [&picture, frame](Decor& decor) {
        decor.sprite = &picture;
        decor.frame = frame;
        decor.animation_speed = 0;
        decor.depth = behind_the_ground;
    });
}
