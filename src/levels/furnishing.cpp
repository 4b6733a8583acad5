#include "levels/furnishing.h"

#include "physics/terrain.h"

class Ferry;
class objMovingPlatform;
class objPlatformReverse;
class objSpikes_water;
class objSpikesbottom_water;

template <class Platform>
static void platform(RoomPlan& room, Point place, const Sprite* picture, Point speed) {
    room.place<Platform>(place.x, place.y).set_up([=](Instance& it) {
        objBlock& block = static_cast<objBlock&>(it);
        if (picture) block.sprite = picture;
        block.hsp = speed.x;
        block.vsp = speed.y;
    });
}

// It begins on the ground: nothing is dug out below it.
void lift(RoomPlan& room, double column, double highest, const Sprite* picture) {
    double x = column * tile_size;
    platform<objMovingPlatform>(room, {x, ground_at(room.tiles, x, highest) - 8}, picture, {0, -1});
    room.place<objPlatformReverse>(x, (highest - 1) * tile_size);
}

void ferry(RoomPlan& room, double column, double row, const Sprite* picture) {
    platform<Ferry>(room, {column * tile_size, row * tile_size}, picture, {1, 0});
}

// One body for the whole row: each would have to be moved and slowed by itself.
void spikes(RoomPlan& room, int left, int right, int row, bool hanging) {
    constexpr double spike_width = 12, margins = 4;
    const double wide = (right + 1 - left) * tile_size, x = left * tile_size + wide / 2, y = row * tile_size + 8;
    if (hanging)
        room.place<objSpikesbottom_water>(x, y);
    else
        room.place<objSpikes_water>(x, y);
    room.set_up([wide](Instance& it) {
        it.stretch.x = (wide - margins) / spike_width;  // a body forgets the stretch that it was placed with
        it.visible = false;
    });
}

// The posts are put where they are asked for, and not moved aside: the strings must reach them.
void lamps(RoomPlan& room, const Garland& garland, double column, int posts, double under) {
    for (int i = 0; i < posts; i++, column += garland.span) {
        double row = ground_at(room.tiles, column * tile_size, under) / tile_size;
        hang(room, garland.post, column, row);
        if (i + 1 < posts)
            hang(room, garland.string, column + garland.hook.x / tile_size, row + garland.hook.y / tile_size, i % 2);
    }
}
