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
        bool open_above = !first_in<objBlock>(tile.moved(0, -tile_size).grown(-2));
        constexpr int last = tile_size - 1;
        bite({0, last}, {1, 0}, {0, -1}, tile_size + (open_above ? 6 : 0));  // and what grew on it
        bite({0, 0}, {1, 0}, {0, 1}, tile_size);
        bite({last, 0}, {0, 1}, {-1, 0}, tile_size);
        bite({0, 0}, {0, 1}, {1, 0}, tile_size);
    }
    ~objGroundHole() override { room.ground = {}; }  // so that the room is painted anew when it begins again

private:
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
