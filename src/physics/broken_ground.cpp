// Where a painted tile was blown away, the ground's picture gets a ragged hole.
#include "art/palette.h"
#include "physics/terrain.h"
#include "runtime/chance.h"
#include "runtime/room.h"

class objGroundHole : public Instance {
public:
    void created() override {
        if (room.plan->tiles.at(whole(x) / tile_size, whole(y) / tile_size) == ' ')
            return;  // under a picture of its own
        Box tile{x, y, x + tile_size, y + tile_size};
        constexpr int last = tile_size - 1;
        bite({0, last}, {1, 0}, {0, -1}, tile_size);
        bite({0, 0}, {1, 0}, {0, 1}, tile_size);
        bite({last, 0}, {0, 1}, {-1, 0}, tile_size);
        bite({0, 0}, {0, 1}, {1, 0}, tile_size);
        clear_overhangs(tile);
    }

private:
    // Lips, roots and filled corners reach into the air round a tile, and would be left hanging there.
    static void clear_overhangs(const Box& tile) {
        for (Point side : {Point{-1, 0}, Point{1, 0}, Point{0, 1}, Point{0, -1}}) {
            Box beside = tile.moved(side.x * tile_size, side.y * tile_size);
            if (first_in<objBlock>(beside.grown(-2))) continue;
            Box reach = tile.grown(tile_size / 2);
            for (double y = beside.top; y < beside.bottom; y++)
                for (double x = beside.left; x < beside.right; x++)
                    if (reach.contains({x, y})) paint({x, y}, [](Colour) { return Colour{}; });
        }
    }

    // Row by row through the tile, and some pixels into what lies behind it, whose edge darkens.
    void bite(Point from, Point along, Point into, int depth) {
        int more = 0;
        for (int i = 0; i < tile_size; i++) {
            if (i % 2 == 0) more = random_whole(0, 2);
            auto pixel = [&](int j) {
                return Point{x + from.x + along.x * i + into.x * j, y + from.y + along.y * i + into.y * j};
            };
            for (int j = 0; j < depth + more; j++) paint(pixel(j), [](Colour) { return Colour{}; });
            paint(pixel(depth + more), [](Colour old) { return mix(old, Ink, 0.7); });
        }
    }
    static void paint(Point at, Colour (*change)(Colour)) {
        int px = whole(at.x), py = whole(at.y);
        Colour old = room.ground.get(px, py);
        if (old.opacity() > 0) room.ground.set(px, py, change(old));
    }
};
OBJECT(objGroundHole, Instance).no_sprite().rests();
