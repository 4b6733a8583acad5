// Another one made of tofu, out for a walk. He whistles, has no axe, and means no harm.
#include "worlds/picnic/green_walker.h"

#include "art/remains.h"
#include "cast/observer_pictures.h"
#include "enemies/observers.h"

class objSoul_fixed;

using namespace green_walker;

// constinit has this filled in before any start-up code runs, so sprites in other files can use it
// in whatever order they are set up.
constinit const Outfit green_walker::spinach{
    .skin = Leaf, .head = Leaf, .neck = Outfit::no_scarf, .tool = Outfit::no_tool, .has_bib = false};

// He strolls: hands low, nose up, and a note on the air now and then.
const Pose green_walker::stroll[] = {
    {.nod = -6, .near_foot = {-4, 0}, .far_foot = {4, 0}, .near_hand = {1, 6}, .far_hand = {2, 6}},
    {.hips = {0, -0.5}, .nod = -6, .near_foot = {-3, 1}, .far_foot = {2, 0}, .near_hand = {0, 5}, .far_hand = {3, 6}},
    {.hips = {0, 0.5}, .nod = -8, .near_foot = {1, 2}, .far_foot = {0, 0}, .near_hand = {-2, 6}, .far_hand = {5, 6}},
    {.nod = -8, .near_foot = {4, 0}, .far_foot = {-4, 0}, .near_hand = {-5, 6}, .far_hand = {7, 7}},
    {.hips = {0, -0.5}, .nod = -6, .near_foot = {2, 0}, .far_foot = {-3, 1}, .near_hand = {-4, 5}, .far_hand = {6, 6}},
    {.hips = {0, 0.5}, .nod = -6, .near_foot = {0, 0}, .far_foot = {1, 2}, .near_hand = {-2, 6}, .far_hand = {5, 6}},
};
// One pose for two uses: the picture of him being bumped into and the body he leaves behind.
static const Pose sorry[] = {{.lean = -14,
                              .nod = 10,
                              .near_foot = {-4, 0},
                              .far_foot = {4, 1},
                              .near_hand = {-6, 12},
                              .far_hand = {8, 13},
                              .ears = 20,
                              .eye = Pose::wide}};

// The outline is asked for before the early return, so that frames 4 and 5, which have no note,
// get it as well.
static void whistle(Figure& f, int frame) {
    f.outline();
    if (frame > 3) return;
    // The note climbs from y 10 to 4 in steps of 2. frame / 2 divides whole numbers, so it drifts
    // sideways just once: x is 20, 20, 21, 21.
    Point note{20.0 + frame / 2, 10.0 - 2 * frame};
    f.dot(note, Cream, 2, 2).dot({note.x + 1, note.y - 3}, Cream, 1, 3).dot({note.x + 2, note.y - 3}, Cream);
}

SPRITE(sprvunt_walk, shape(6), [](Figure& f, int frame) {
    // The frame number goes straight into stroll, so the six given to shape must not exceed the
    // poses there.
    f.group({.at = {11, 29}}, [&] { vuntari::draw(f, stroll[frame], spinach); });
    whistle(f, frame);
});
SPRITE(sprPlayer_fallgetup2_1, shape(1), [](Figure& f, int) {
    f.group({.at = {11, 29}}, [&] { vuntari::draw(f, sorry[0], spinach); });
});

SPRITE(sprGreenVuntariDead, {.width = 36, .height = 30, .origin = {18, 20}, .frames = 3, .body = {9, 15, 27, 29}},
       corpse([](Figure& f) { vuntari::draw(f, sorry[0], spinach); }));

class objGreenVuntari : public Observer {
public:
    bool fruitjuice = false;  // will burst into pieces

    objGreenVuntari() {
        looks.bump = &sprPlayer_fallgetup2_1;
        contact.lift = 1;
        chainsaw = kills;
        remains = {
            .corpse = &sprGreenVuntariDead, .sawn = &snd_headball, .bleeds_unhurt = true, .soul = &info<objSoul_fixed>};
    }

    void alarm0() override { act(swell(sprObserver_pop, sprObserver_pop2)); }  // with juice in him
    // The remains are changed first, so that the base class already finds them burst when its turn
    // comes. The arrow needs remains to hold something, which the constructor sees to.
    void destroyed() override {
        if (fruitjuice) remains->burst_into(sprObserverDead2);
        Observer::destroyed();
    }
};
OBJECT(objGreenVuntari, Observer).sprite(sprvunt_walk);
