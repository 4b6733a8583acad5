// What quicksand looks like. The sinking is the liquid's business.
#include "worlds/dunes/quicksand.h"

#include "art/figure.h"
#include "art/filters.h"
#include "art/ground_plan.h"
#include "art/sky.h"
#include "art/soil.h"
#include "effects/chrome.h"
#include "levels/decor.h"
#include "runtime/canvas.h"

// Paints quicksand and lays a lake of it into a room. One routine makes both the bed behind
// everything and the veil in front, at different opacities. A lake is then one objQuickSand_1 over
// its whole area, one bed that draws all rows itself, and a veil tile for each cell that is not
// wall. Bed and veil cut their pieces by the same rule, position across and row down, so their
// patterns line up.
class objQuickSand_1;

// A stretch of lake, as wide as its currents are until they begin again. Each tile shows its own piece of it.
constexpr int deepest = 80, currents = 8;
constexpr Sprite::Shape stretch_of_lake{
    .width = Grain::size, .height = deepest, .frames = currents, .body = {0, 0, tile_size, tile_size}};
constexpr Ramp sand{0xffe8a0, 0xf6c468, 0xd89a50, 0xa06848};

// Most of the sand lies behind whoever is in it, and only a thin veil before him, or he could not be made out.
constexpr int bed_opacity = 153, veil_opacity = 77;

// Layers that sink without end, the deeper the darker.
static void ooze(Picture& picture, int frame, int opacity) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // The layers sink 2 rows a frame, so 8 frames make 16, one full period, and the loop
            // closes without a jump. A change to the number of frames or the speed must keep that
            // product a multiple of 16.
            const double layer = wave(y - 2.0 * frame + 7 * swell(x, y, 32, 32, 4) + 2 * swell(x, y, 8, 8, 5), 16);
            const double depth = 2.4 * y / deepest;
            const int band = std::min(int(depth), 2);  // each melts into the next
            // At y 20 the depth is 0.6, so the colour is a dithered mix of 2 and 3. From y 67 on
            // the band is 2 and dithering could ask for 5, hence the cap at 4.
            Colour colour = sand[std::min(2 + band + dithers(x, y, depth - band), 4)];
            // The swell breaks the light and dark lines into patches, so that they do not run the
            // whole width as plain stripes.
            if (layer > 0.8 && swell(x, y, 32, 16, 9) > -0.1) colour = mix(colour, sand[1], 0.4);
            if (layer < -0.7 && swell(x, y, 32, 16, 9) < 0.3) colour = mix(colour, Ink, 0.1);
            picture.at(x, y) = Colour::with_opacity(colour.argb, opacity);
        }
}
SPRITE(spr_quicksand2, stretch_of_lake, [](Picture& picture, int frame) { ooze(picture, frame, veil_opacity); });
SPRITE(sprQuicksandBed, stretch_of_lake, [](Picture& picture, int frame) { ooze(picture, frame, bed_opacity); });

// On top, a skin of dry sand that never lies still.
SPRITE(spr_quicksand, stretch_of_lake, [](Picture& picture, int frame) {
    // The ooze fills the whole picture first, then the skin overwrites its top rows.
    ooze(picture, frame, veil_opacity);
    for (int x = 0; x < picture.width; x++) {
        // Two waves run against each other. Over 8 frames each shifts by 32, which is one period
        // of the first and two of the second, so this loop closes as well.
        const int foot = whole(3.5 + wave(x + 4 * frame, 32) + 0.6 * wave(x - 4 * frame, 16));
        for (int y = 0; y <= foot; y++) picture.at(x, y) = dunes_look.lip[y == 0 ? 0 : y < foot ? 1 : 2];
    }
});
MONOCHROME(spr_quicksand_mono, spr_quicksand);
MONOCHROME(spr_quicksand2_mono, spr_quicksand2);
MONOCHROME(sprQuicksandBed_mono, sprQuicksandBed);

// Rows below the picture's depth repeat its lowest tile, so a deep lake stays dark instead of
// reading past the end.
static int depth_of_row(int row) { return std::min(row * tile_size, deepest - tile_size); }

class obj_quicksand : public Instance {
public:
    int row = 0;  // below the surface

    void created() override {
        // Looks for a neighbour in the cell above. The lake is placed from the top row down, so
        // that neighbour comes first.
        const bool inner = first_in<obj_quicksand>(place() + Point{8, -8});
        show(*as_the_room_has_it(inner ? &spr_quicksand2 : &spr_quicksand), 0.15);
    }
    void draw(Canvas& canvas) override {
        // Stays inside the picture only if x lies on the tile grid and the picture is a whole
        // number of tiles wide.
        const double left = std::fmod(x, sprite->width), top = depth_of_row(row);
        canvas.part(sprite->frame(frame), {left, top, left + tile_size, top + tile_size}, x, y);
    }
};
OBJECT(obj_quicksand, Instance).sprite(spr_quicksand).depth(-49);

class QuicksandBed : public Instance {
public:
    int columns = 0, rows = 0;

    void created() override { show(*as_the_room_has_it(&sprQuicksandBed), 0.15); }
    void draw(Canvas& canvas) override {
        const Picture& sand = sprite->frame(frame);
        const Box seen = canvas.view();
        const double end = std::min(x + columns * tile_size, seen.right);
        // Draws only the columns in view, in runs that end where the picture repeats. Were it 64
        // wide, a run from 100 would start at 36 in the picture and stop at 128, and the next
        // would start at 0.
        for (double from = std::max(x, std::floor(seen.left)), to; from < end; from = to) {
            const double left = std::fmod(from, sand.width);
            to = std::min(from + sand.width - left, end);
            for (int row = 0; row < rows; row++) {
                const double top = depth_of_row(row);
                canvas.part(sand, {left, top, left + to - from, top + tile_size}, from, y + row * tile_size);
            }
        }
    }
};
// Lies behind the ground, so walls inside the lake cover the bed, which is drawn under them too.
OBJECT(QuicksandBed, Instance).sprite(sprQuicksandBed).depth(behind_the_ground - 5);

void quicksand(RoomPlan& room, const Tiles& lake) {
    const int left = lake.left * tile_size, top = lake.top * tile_size;
    // The lake's right and bottom tiles belong to it, hence the 1.
    const int columns = lake.right - lake.left + 1, rows = lake.bottom - lake.top + 1;
    room.place<objQuickSand_1>(left, top).stretched(columns, rows);
    room.place<QuicksandBed>(left, top, [=](auto& bed) {
        bed.columns = columns;
        bed.rows = rows;
    });
    // Reads the room's tiles to leave out walls, so the map must already be there.
    for (int row = lake.top; row <= lake.bottom; row++)
        for (int column = lake.left; column <= lake.right; column++)
            if (!is_wall(room.tiles.at(column, row)))
                room.place<obj_quicksand>(column * tile_size, row * tile_size,
                                          [=](auto& tile) { tile.row = row - lake.top; });
    wall_behind(room, lake);
    nothing_behind(room, {lake.left, lake.top - 1, lake.right, lake.top - 1});
}
