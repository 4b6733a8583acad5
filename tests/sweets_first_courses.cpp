// The levels of Ruzu Zadororo, before it turns.
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/sound.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "visit.h"

// Loads single levels through InTheSweets, which lets them run for five frames, and then either
// looks at what the map has placed or puts the player on a chosen spot and sees where he ends up.
// Positions are worked out in tiles and turned into pixels with tile_size.
class BoiledSweet;
class Syrup;
class objWaterInvis;

namespace {
struct InTheSweets : Visit {
    explicit InTheSweets(std::string_view level = roomLevel2_5_fixed) : Visit(level) { play(5); }
};
}

TEST_CASE("boiled sweets keep the flavour that the map gave them") {
    InTheSweets level;
    int green = 0;
    // The comparison adds 1 for each sweet that shows frame 1, so green is a count.
    for (Instance& sweet : all(info<BoiledSweet>)) green += sweet.frame == 1;
    CHECK(green == 40);
}

TEST_CASE("the springs that shoot him through the shop carry him over every gap, even if he lets go of all keys") {
    for (Point spring : {Point{37, 4}, {81, 4}, {123, 9}}) {
        CAPTURE(spring.x);
        InTheSweets level;
        objPlayer1& he = *first<objPlayer1>();
        // The middle of the spring's tile and the lower edge of its row: {37, 4} puts him at 37.5
        // and 5 tiles. Sixty frames later he must be past tile 46.
        he.x = (spring.x + 0.5) * tile_size;
        he.y = (spring.y + 1) * tile_size;
        play(60);
        REQUIRE(exists<objPlayer1>());
        CHECK(he.x > (spring.x + 9) * tile_size);
        CHECK(he.y <= 192);
    }
}

TEST_CASE("sugar crystals are sharp from the first to the last") {
    for (double column : {88.6, 91.0, 93.4}) {
        CAPTURE(column);
        InTheSweets level(roomLevel5_5_fixed);
        objPlayer1& he = *first<objPlayer1>();
        he.x = column * tile_size;
        he.y = 13 * tile_size - 2;
        play(10);
        CHECK(!exists<objPlayer1>());
    }
}

TEST_CASE("wherever he swims there is syrup to be seen") {
    for (std::string_view where : {roomLevel5_5_fixed, roomLevel6_5_fixed}) {
        InTheSweets level(where);
        // Without any water the loop below would pass and have looked at nothing.
        REQUIRE(first(info<objWaterInvis>));
        for (const Instance& water : all(info<objWaterInvis>)) {
            CAPTURE(water);
            const Box area = water.box();
            // The picture is as large as the water and the canvas starts at its corner, so a pixel
            // that no syrup covers stays see-through and fails the check.
            Picture seen(whole(area.width()), whole(area.height()));
            Canvas canvas(seen, area.left, area.top);
            for (Instance& syrup : all(info<Syrup>)) syrup.draw(canvas);
            CHECK(std::ranges::all_of(seen.pixels, [](Colour it) { return it.opacity() == 255; }));
        }
    }
}
