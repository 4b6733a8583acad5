// Flashes over the whole view, wherever they are made.
#include "art/palette.h"
#include "runtime/canvas.h"
#include "runtime/instance.h"

class ColouredFlash : public Instance {
public:
    ColouredFlash() { animation_speed = 0.9; }
    void draw(Canvas& canvas) override { canvas.stretched(sprite->frame(frame), canvas.view()); }
};
OBJECT(ColouredFlash, Instance).depth(-500);

// Paints one pixel for each frame. The mask drops the mixed colour's own opacity for one that
// falls from 230: frame 5 of 10 gets 115. The share stays below 1, so no frame is quite clear.
static auto fading(Colour from, Colour to, int frames) {
    return [=](Picture& picture, int frame) {
        const double share = 1.0 * frame / frames;
        picture.at(0, 0) = Colour::with_opacity(mix(from, to, share).argb & 0xffffff, whole(230 * (1 - share)));
    };
}

SPRITE(sprclay_red, {.width = 1, .height = 1, .frames = 10}, fading(Blood[2], Blood[4], 10));
class objclay_red : public ColouredFlash {
public:
    // At 0.9 pictures a frame, ten last about 11 frames; ending after 10 keeps the flash from
    // starting over.
    void created() override { alarm[0] = 10; }
    void alarm0() override { destroy(); }
};
OBJECT(objclay_red, ColouredFlash).sprite(sprclay_red);

SPRITE(sprclay_yellow, {.width = 1, .height = 1, .frames = 18}, fading(Gold[1], Ember[2], 18));
class objclay_yellow : public ColouredFlash {
public:
    // 18 pictures at 0.9 last 20 frames. After that it is only hidden, and the instance remains.
    void created() override { alarm[0] = 20; }
    void alarm0() override { visible = false; }
};
OBJECT(objclay_yellow, ColouredFlash).sprite(sprclay_yellow);
