#include "levels/secrets.h"

#include "runtime/canvas.h"

class objPlayer;

// Pixels beyond the hollow. The near ones cover its lips and rough edges, and all that lies in it; the far ones the
// light that it lets into the ground around, but nothing that hangs there.
constexpr int near_rim = 12, far_rim = 40;
constexpr double clears_by = 0.08;

// The ground as it would be painted if the hollow were not there.
class FalseGround : public Instance {
public:
    Tiles hollow{};
    char stuff = '#';
    int rim = near_rim;

    void step() override { opacity = std::clamp(opacity + (meets<objPlayer>() ? -clears_by : clears_by), 0.0, 1.0); }
    void draw(Canvas& canvas) override {
        if (cover.pixels.empty()) paint();
        canvas.picture(cover, x - rim, y - rim, {.opacity = opacity});
    }

private:
    Picture cover;

    void paint() {
        RoomPlan filled = *room.plan;
        for (int row = hollow.top; row <= hollow.bottom; row++)
            for (int column = hollow.left; column <= hollow.right; column++) filled.tiles.set(column, row, stuff);
        PiecedPicture ground = filled.land->paint_ground(filled).terrain;
        cover = Picture(whole(stretch.x * tile_size) + 2 * rim, whole(stretch.y * tile_size) + 2 * rim);
        for (int down = 0; down < cover.height; down++)
            for (int across = 0; across < cover.width; across++)
                cover.at(across, down) = ground.get(whole(x) - rim + across, whole(y) - rim + down);
    }
};
OBJECT(FalseGround, Instance).box(0, 0, tile_size, tile_size).depth(-49);  // under water, like the true one

void conceal(RoomPlan& room, const Tiles& hollow, char stuff) {
    for (int rim : {near_rim, far_rim})
        room.place<FalseGround>(hollow.left * tile_size, hollow.top * tile_size,
                                [=](FalseGround& it) {
                                    it.hollow = hollow;
                                    it.stuff = stuff;
                                    it.rim = rim;
                                    if (rim == far_rim) it.depth = layer("Tiles_1") - 0.5;
                                })
            .stretched(hollow.right - hollow.left + 1, hollow.bottom - hollow.top + 1);
}
