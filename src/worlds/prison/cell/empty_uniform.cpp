// What the queen has to talk to, once the officer has gone up in steam.
#include "cast/officer_pictures.h"
#include "runtime/instance.h"
#include "worlds/prison/cell/sets.h"

class objDead;
class object552;

// The collar is still steaming.
SPRITE(sprEmptyUniform, {.width = 46, .height = 30, .origin = {23, 29}, .frames = 8}, [](Figure& f, int frame) {
    f.limb({27, 24}, {37, 23}, 1.8, far(Sea)).block({40, 21}, {2, 4}, far(Earth));
    f.limb({27, 26.5}, {35, 27}, 1.8, far(Sea)).block({38.5, 26.5}, {4, 2}, far(Earth));
    f.limb({19, 22}, {24, 19.5}, 1.4, far(Sea)).block({22, 25}, {7.5, 3.5}, far(Sea), 3);
    f.dot({27, 22}, Earth[4], 2, 6)
        .dot({20, 23}, Gold[1], 2, 2)
        .dot({23, 25}, Gold[2])
        .ball({15.5, 25}, {1.5, 2.5}, Ink);
    f.group({.at = {7.5, 27}, .tilt = 8}, [&] { officer::draw_cap(f); });
    // Before the steam, which would otherwise get an outline too.
    f.outline();
    for (double height = 0; height < 17; height++)
        if (whole(height + 8 - frame) % 8 < 6)
            f.dot({15 + height / 6 * wave(height - frame, 8), 20 - height}, Bone[height < 9 ? 1 : 2]);
});

class EmptyUniform : public Instance {
public:
    EmptyUniform() { animation_speed = 0.12; }
    void draw(Canvas& canvas) override {
        // Asked at each drawing, so the uniform is hidden, not removed, while either of them
        // exists.
        if (!exists<object552>() && !exists<objDead>()) draw_self(canvas);
    }
};
OBJECT(EmptyUniform, Instance).sprite(sprEmptyUniform).depth(sets::depth - 1);
