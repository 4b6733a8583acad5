// The queen's own head comes in person, swells with importance, and goes up in the world.
#include "cast/queen_head.h"
#include "runtime/instance.h"
#include "runtime/path.h"

class objVuntVoice4;

// Draws the head anew at each size, so 1.7 gives a picture of 85 pixels. The face is copied into
// the painter, which is why the callers may pass temporaries.
static Sprite swollen(const char* name, double size, const QueenFace& face) {
    const int width = whole(50 * size), height = whole(50 * size);
    return {name,
            {.width = width, .height = height, .origin = {width / 2.0, height * 0.52}, .frames = 4},
            [=](Figure& f, int frame) {
                // The same point as the origin, so she swells around one spot when the sprites are
                // swapped.
                f.group({.at = {width / 2.0, height * 0.52}, .scale = size}, [&] { queen::draw_head(f, face, frame); });
            }};
}
static const Sprite passhead_idleTransform =
    swollen("passhead_idleTransform", 1, {.lid = 0, .jaw = 0.5, .look = {0, -1}, .rush = 0.5, .pallor = 0.4});
static const Sprite BOSSPLACEHOLDER1 =
    swollen("BOSSPLACEHOLDER1", 1.7, {.lid = 0.1, .anger = 30, .jaw = 0.3, .pallor = 0.7});
static const Sprite BOSSPLACEHOLDER2 = swollen("BOSSPLACEHOLDER2", 2.4, {.lid = 0.3, .anger = 34, .jaw = 1});

// A bow to each side of the house.
static const Path finalemotion{
    "finalemotion", {{0, 0}, {-40, 22}, {-80, 30}, {-112, 14}, {-138, -14}, {-170, -22}, {-204, -8}, {-232, 0}}};

class obj_finalehead_intro : public Instance {
public:
    void created() override {
        stretch.x = -1;
        animation_speed = 0.6;
        follow(finalemotion, 0.6);
        act(swell());
    }

private:
    Script swell() {
        // Tied to the path: its straight pieces add up to about 259, which at 0.6 a step takes
        // some 432 steps. Change the speed and this wait together.
        co_await after(430);
        show(passhead_idleTransform, 0.6);
        co_await after(100);
        sprite = &BOSSPLACEHOLDER1;
        co_await after(50);
        sprite = &BOSSPLACEHOLDER2;
        co_await after(50);
        // Starts 630 frames in, at her largest, and is halted 110 frames later.
        move(1, 0);
        co_await after(110);
        halt();
    }
};
OBJECT(obj_finalehead_intro, Instance).sprite(passhead_idle);

// Whoever sets its alarm sends her up, and the voice that waits for it follows.
class obj_finalehead_rise : public Instance {
public:
    void alarm0() override { act(rise()); }

private:
    Script rise() {
        show(passhead_rise, 0.7);
        co_await after(50);
        // She leaves only after 50 frames of the rising picture, and the voice's alarm is set in
        // the same step.
        move(9, 90);
        set_alarm<objVuntVoice4>(1, 1);
    }
};
OBJECT(obj_finalehead_rise, Instance).sprite(passhead_idle);
