// What quicksand looks like. The sinking is the liquid's business.
#include "worlds/dunes/quicksand.h"

#include "art/figure.h"
#include "art/filters.h"
#include "art/ground_plan.h"
#include "effects/chrome.h"

class objQuickSand_1;

constexpr Sprite::Shape tile_shape{.width = 16, .height = 16, .frames = 8};

// Streaks that sink without end. Whoever is in it is still made out.
static void ooze(Picture& picture, int frame) {
    for (int y = 0; y < 16; y++)
        for (int x = 0; x < 16; x++) {
            const int streak = (y - frame + 16 + whole(1.6 * wave(x, 16) + wave(y, 16))) % 8;
            picture.at(x, y) = Colour::with_opacity(mix(dunes_look.lip[streak < 2 ? 0 : 1], Gold[2], 0.4).argb, 168);
        }
}
SPRITE(spr_quicksand2, tile_shape, [](Picture& picture, int frame) { ooze(picture, frame); });

// On top, rings close in on the place where somebody stood.
SPRITE(spr_quicksand, tile_shape, [](Picture& picture, int frame) {
    ooze(picture, frame);
    for (int x = 0; x < 16; x++) {
        const double swell = wave(std::abs(x - 7.5) + frame, 8);
        for (int y = 0; y < 4 + swell; y++) picture.at(x, y) = dunes_look.lip[y > 1.5 + swell ? 2 : 1];
    }
});
MONOCHROME(spr_quicksand_mono, spr_quicksand);
MONOCHROME(spr_quicksand2_mono, spr_quicksand2);

class obj_quicksand : public Instance {
public:
    void created() override {
        const bool inner = first_in<obj_quicksand>(place() + Point{8, -8});
        show(*as_the_room_has_it(inner ? &spr_quicksand2 : &spr_quicksand), 0.15);
    }
};
OBJECT(obj_quicksand, Instance).sprite(spr_quicksand).depth(-49);

void quicksand(RoomPlan& room, const Tiles& lake) {
    room.place<objQuickSand_1>(lake.left * tile_size, lake.top * tile_size)
        .stretched(lake.right - lake.left + 1, lake.bottom - lake.top + 1);
    for (int row = lake.top; row <= lake.bottom; row++)
        for (int column = lake.left; column <= lake.right; column++)
            if (!is_wall(room.tiles.at(column, row))) room.place<obj_quicksand>(column * tile_size, row * tile_size);
    wall_behind(room, lake);
    nothing_behind(room, {lake.left, lake.top - 1, lake.right, lake.top - 1});
}
