// What was in the lantern all along.
#include "art/figure.h"
#include "effects/chrome.h"
#include "runtime/instance.h"
#include "runtime/room.h"

// Ten frames last for all its life: a pop, and then every paper takes its own way down.
SPRITE(sprConfetti, {.width = 24, .height = 24, .origin = {12, 10}, .frames = 10}, [](Figure& f, int frame) {
    constexpr Colour papers[] = {Gold[1], Pink[2], Mint[1], Ember[1], Sea[1]};
    f.outline(Colour{});
    for (int i = 0; i < 14; i++) {
        if (frame > 5 && (i * 5) % 14 < 3 * (frame - 5)) continue;
        double out = 1 - std::pow(0.6, frame + 1.5);
        Point at = Point{12, 10} + polar((5 + i * 7 % 5) * out, i * 360 / 14.0);
        at.x += wave(frame + i, 4);
        at.y += 0.7 * frame;
        bool edge_on = (frame + i) % 3 == 0;
        f.dot(at, papers[i % 5], edge_on ? 1 : 2, edge_on || i % 2 ? 2 : 1);
    }
});

class objConfetti : public Instance {
public:
    void created() override {
        if (is_grey_here(*this)) as_the_room_has_them({&sprite});
        animation_speed = 0.1;
        speed_y = 0.1;
        alarm[0] = 100;
    }
    void alarm0() override { destroy(); }
};
OBJECT(objConfetti, Instance).sprite(sprConfetti);
