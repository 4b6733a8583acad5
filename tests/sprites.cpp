// Pictures are kept while they are wanted, and no longer.
#include "samples.h"

// Counts how often a painter runs to show when a sprite's picture is kept, dropped and painted
// again. Walking through rooms of one world ages the pictures, and a repainted one has to survive
// that.
static int paintings;
static void count_painting(Picture& picture, int) {
    paintings++;
    picture.set(0, 0, white);
}
static const Sprite sprCounted{"sprCounted", {.width = 64, .height = 64}, std::function(count_painting)};
static const Sprite sprPaintedOver{"sprPaintedOver", {.width = 1, .height = 1}, std::function(count_painting)};

static const Land Bare("bare");
ROOM(sprites_a, Bare) {}
ROOM(sprites_b, Bare) {}

static void pass_through(std::initializer_list<const char*> rooms) {
    for (const char* name : rooms) {
        go_to(name);
        play();
    }
}

TEST_CASE("a picture outlasts deaths and a scene between two levels, but not its world") {
    Playground ground({"sprites_a"});
    sprCounted.frame(0);
    sprPaintedOver.repaint(Picture(1, 1, black));
    paintings = 0;
    // One visit to sprites_b and back is too short an absence to drop the picture.
    pass_through({"sprites_a", "sprites_a", "sprites_a", "sprites_a", "sprites_b", "sprites_a"});
    sprCounted.frame(0);
    CHECK(paintings == 0);

    std::size_t before = SpriteStore::bytes();
    pass_through({"sprites_b", "sprites_a", "sprites_b"});
    // Other pictures may be dropped as well, so this is an upper bound.
    CHECK(SpriteStore::bytes() <= before - 64 * 64 * sizeof(Colour));
    CHECK(sprCounted.frame(0).at(0, 0) == white);
    CHECK(sprPaintedOver.frame(0).at(0, 0) == black);
    CHECK(paintings == 1);
}
