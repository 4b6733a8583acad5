// The ground that builds itself, and what stands and grows on it.
#include "art/ground.h"

#include "levels/decor.h"
#include "levels/grass.h"
#include "runtime/chance.h"
#include "samples.h"
#include "worlds/picnic/land.h"

// Checks how ground is planned and painted, and how decor and grass find their places on it. The
// map here is read by the first two cases, as a plan and as pixels. The later ones use a picture
// made of pieces and two small rooms with known columns, so that every expected place can be
// worked out from the map. Tiles are 16 pixels wide.
static const TileMap hillside(R"(

                    ####

   /#######  ===         11
  /##                    11 222
 /###
############  ####  ############
############  ####  ############
)");

TEST_CASE("ground painted in pieces has no seams") {
    for (const WorldLook* look : {&picnic_look, &frost_look, &clouds_look, &prison_look})
        for (auto draw : {draw_terrain, draw_behind_terrain}) {
            const GroundPlan plan(hillside, *look);
            // The map is 32 by 8 tiles, or 512 by 128 pixels. Starting at -24 with 48 more each
            // way leaves a margin of 24 on every side, so seams outside the room are seen too.
            Picture at_once(560, 176);
            draw(at_once, -24, -24, plan);
            PiecedPicture pieces([&](Picture& piece, int left, int top) { draw(piece, left, top, plan); });
            int different = 0;
            for (int y = 0; y < at_once.height; y++)
                for (int x = 0; x < at_once.width; x++) different += at_once.at(x, y) != pieces.get(x - 24, y - 24);
            CHECK(different == 0);
        }
}

TEST_CASE("ground knows its hollows, its pits and what needs holding up, and goes on beyond the room") {
    const GroundPlan plan(hillside, picnic_look);
    // Column 7 of row 5 is empty but lies under the overhang of row 3, while row 2 is open sky
    // above it. Column 12 of row 6 belongs to the first of the two gaps in the floor.
    CHECK(plan.back_wall(7, 5));
    CHECK_FALSE(plan.back_wall(7, 2));
    CHECK_FALSE(plan.back_wall(12, 6));  // a pit must not look like a dip
    CHECK(plan.pits.size() == 2);
    for (auto [left, right] : {std::pair{13, 16}, {20, 24}, {25, 27}, {28, 31}})
        CHECK(std::ranges::any_of(plan.supports,
                                  [=](const Support& it) { return tile_at(it.x) >= left && tile_at(it.x) < right; }));

    Picture beyond(8, 8);
    draw_terrain(beyond, -8, 8 * tile_size, plan);
    CHECK(std::ranges::all_of(beyond.pixels, &Colour::opacity));
}

TEST_CASE("of a long way only a few screens are kept, and what was changed") {
    PiecedPicture picture([](Picture& piece, int, int) { piece = Picture(piece.width, piece.height, white); });
    // The painter only knows white, so black can be read back at the end only if the changed piece
    // was kept through the whole journey.
    picture.set(5, 5, black);
    Picture screen(352, 224);
    for (int left = 0; left < 9000; left += 100) {
        Canvas canvas(screen, left, left % 200);
        picture.draw(canvas);
        REQUIRE(picture.pieces_kept() <= 128);
    }
    CHECK(picture.get(5, 5) == black);
}

SPRITE(sprTestShed, {.width = 24, .height = 40, .origin = {12, 40}},
       [](Picture& p, int) { p = Picture(24, 40, white); });
MOVES(sprTestShed, {.leans = 3});
ROOM(shed_yard, Picnic) {
    plan.bare().map(R"(
            ##########

####    ##############
)");
    // The shed reaches 12 pixels to each side of its origin. At column 3.9 it would hang over the
    // edge at 64, so it moves to 52. At 11.9 the roof that begins at 192 pushes it to 180. Column
    // 18 is deep under that roof.
    decorate(plan, {{sprTestShed, 3.9}, {sprTestShed, 11.9, 0, 12}, {sprTestShed, 18, 0, 12}});
}

TEST_CASE("decor steps back from edges and roofs, or is left out aloud; it moves without taking from chance") {
    Console console;
    game::start("shed_yard");
    std::vector<double> places;
    for (Decor& shed : all<Decor>()) places.push_back(shed.x);
    CHECK(places == std::vector<double>{4 * 16 - 12, 12 * 16 - 12});
    CHECK(console.shown().find("sprTestShed near column 18") != std::string::npos);

    play(2);  // walls choose their frames
    seed_chance(1);
    const double first_chance = random(0, 1);
    // Seeded again, so that the next draw would repeat first_chance. If anything in the hundred
    // frames below drew a number, the last check would see a different one.
    seed_chance(1);
    const Picture before = game::draw_frame();
    bool moved = false;
    for (int i = 0; i < 10; i++) {
        play(10);
        // One differing sample is enough, since a swaying thing may be back in its first pose at
        // another.
        moved |= game::draw_frame().pixels != before.pixels;
    }
    CHECK(moved);
    CHECK(random(0, 1) == first_chance);
    game::end();
}

ROOM(sown_yard, Picnic) {
    plan.map(R"(
     S     S     S
########################################
)");
}

TEST_CASE("grass keeps off pickups") {
    game::start("sown_yard");
    int sprigs = 0;
    for (SownGrass& grass : all<SownGrass>())
        for (const SownGrass::Sprig& sprig : grass.sprigs) {
            sprigs++;
            // The columns are those of the three S in the map. The first is centred on 88, so no
            // sprig may stand between 56 and 120.
            for (int column : {5, 11, 17}) CHECK(std::abs(sprig.place.x - (column * 16 + 8)) >= 32);
        }
    CHECK(sprigs > 10);
    game::end();
}
