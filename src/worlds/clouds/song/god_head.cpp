// The song wakes the god. He comes to complain, and does not survive the last note.
#include "worlds/clouds/song/god_head.h"

#include "art/figure.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "worlds/clouds/god.h"

class objShake;
class object1043;

// These are frame numbers of sprGodhead: its painter receives them as state, and objGodhead
// assigns them to frame.
enum { dozing, staring, cracked };

SPRITE(sprGodhead, {.width = 200, .height = 160, .origin = {100, 60}, .frames = 3, .animation_speed = 0},
       [](Figure& f, int state) {
           const Figure::Place ring{.at = {100, 24}, .tilt = state == dozing ? -8.0 : 0.0, .scale = 1.2};
           // One half of the ring goes down before the head and the other after it, so that it
           // passes round him. Nothing is drawn between 296 and 310 degrees, which leaves a notch.
           // Once he is cracked the ring is left out, because object1043 shows its pieces instead.
           if (state != cracked) f.group(ring, [&] { god::draw_ring(f, 0, 180); });
           f.group({.at = {100, 84}, .scale = 1.25}, [&] {
               god::draw_head(f, state != dozing, 0);
               if (state != cracked) return;
               f.stroke({{0, -47}, {-4, -38}, {3, -31}, {-3, -22}, {2, -14}, {0, -6}}, Ink, 2);
               f.stroke({{-4, -38}, {-14, -34}, {-18, -26}}, Ink).stroke({{3, -31}, {13, -28}, {16, -22}}, Ink);
           });
           if (state != cracked)
               f.group(ring, [&] {
                   god::draw_ring(f, 180, 296);
                   god::draw_ring(f, 310, 360);
               });
       });

class objGodhead : public Instance {
public:
    void created() override { act(rise()); }
    Script rise() {
        opacity = 0;
        // 210 frames at 0.4 lift him by 84 pixels, from 192, where the timeline creates him, to
        // 108.
        move(0.4, 90);
        co_await after(210);
        halt();
        co_await after(90);  // "and I'll knock"
        frame = staring;
    }
    void step() override {
        opacity = std::min(1.0, opacity + 0.025);
        // He looks for the burst himself, so the timeline only has to create object1043.
        if (exists<object1043>()) frame = cracked;
    }
};
OBJECT(objGodhead, Instance).sprite(sprGodhead).depth(500);

// His ring flies apart in a star of light, which fills the stage.
SPRITE(sprite1043, {.width = 48, .height = 48, .origin = {24, 24}, .frames = 6}, [](Figure& f, int frame) {
    for (auto [size, colour] : {std::pair{22.0, Gold[2]}, {17.0, Gold[1]}, {11.0, White}}) {
        std::vector<Point> star;
        // Sixteen points 22.5 degrees apart, by turns far and near, make eight rays, one every 45
        // degrees. Six frames of 7.5 degrees turn the star by exactly one ray, so the animation
        // loops without a jump.
        for (int i = 0; i < 16; i++)
            star.push_back(Point{24, 24} + polar(i % 2 ? size / 2.2 : size, 22.5 * i + 7.5 * frame));
        f.flat(star, colour);
    }
    f.outline(Colour{});
});
SPRITE(sprRingShard, {.width = 18, .height = 18, .origin = {9, 9}, .frames = 8}, [](Figure& f, int frame) {
    f.group({.at = {9, 9}, .tilt = 45.0 * frame}, [&] { f.limb({{-5, 1.5}, {0, -1}, {5, 1.5}}, 2.2, Gold); });
});

class object1043 : public Instance {
public:
    void created() override {
        animation_speed = 1;
        play(snd_origindemonbust);
    }
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        // Everything is worked out afresh from age: ten beams, 36 degrees apart, turn by 0.6
        // degrees a step and grow 20 pixels longer.
        for (int ray = 0; ray < 360; ray += 36) {
            const double angle = ray + age * 0.6, width = 1 + age * 0.2;
            canvas.triangle(place(), place() + polar(age * 20, angle - width), place() + polar(age * 20, angle + width),
                            Cream, 0.55);
            // The shards set off midway between the beams. ray % 5 runs from 0 to 4, which gives
            // them speeds of 2 to 4 pixels a step, and the age * age term below makes them fall.
            const Point shard = place() + polar(20 + age * (2 + ray % 5 * 0.5), ray + 18);
            canvas.sprite(sprRingShard, ray + age / 2.0, shard.x, shard.y + age * age * 0.04);
        }
        draw_self(canvas);
        // Drawn last, over beams and star. At age 44, about when the timeline leaves the room, its
        // radius is 20 * 13 = 260 pixels.
        if (age > 24) canvas.circle(place(), (age - 24) * 13, White);
    }

private:
    int age = 0;
};
OBJECT(object1043, Instance).sprite(sprite1043).depth(-100);

SPRITE(
    sprGodHead_dead, {.width = 200, .height = 160, .origin = {100, 150}, .frames = 2, .animation_speed = 0},
    [](Figure& f, int struck) {
        // The blow tips him 6 degrees further and sinks him by 4 pixels.
        f.group({.at = {96, 90.0 + 4 * struck}, .tilt = 72.0 + 6 * struck, .scale = 1.2}, [&] {
            god::draw_head(f, false, struck);
            for (double x : {-19, 19}) {
                // The marble covers what draw_head has put there, so that the crosses stand on
                // plain ground.
                f.ball({x, -1}, {12.5, 9}, god::marble);
                f.line({{x - 7, -7}, {x + 7, 5}}, god::groove, 3.5).line({{x - 7, 5}, {x + 7, -7}}, god::groove, 3.5);
            }
            f.stroke({{0, -47}, {-4, -38}, {3, -31}, {-3, -22}, {2, -14}}, god::groove, 2);
            if (!struck) return;
            f.stroke({{44, -12}, {36, -16}, {33, -24}, {24, -27}}, god::groove, 2);
            f.ball({0, 37}, {9, 6.5}, Ink);
            f.form({{4, 36, cusp}, {-8, 33}, {-21, 35}, {-25, 42}, {-19, 48}, {-6, 45}, {3, 41, cusp}}, Pink,
                   {.puff = 0.5})
                .fold({{-1, 39}, {-10, 40}, {-19, 42}}, 1.5);
        });
    });

class objGodHead_dead : public Instance {
public:
    void created() override {
        create<objShake>(x, y);
        act(watch_him_fall());
    }

private:
    Script watch_him_fall() {
        // This class does not set alarm 0 itself. Until something else does, he stays in frame 0
        // and the room does not change.
        co_await on_alarm(0);  // he has landed
        frame = 1;
        co_await after(500);
        go_to(roomTakeIn2);
    }
};
OBJECT(objGodHead_dead, Instance).sprite(sprGodHead_dead).depth(-5);
