// A red flash over the whole view, wherever it is made.
#include "art/palette.h"
#include "runtime/canvas.h"
#include "runtime/instance.h"

SPRITE(sprclay_red, {.width = 1, .height = 1, .frames = 10}, [](Picture& picture, int frame) {
    // One pixel is enough, as draw() stretches it over the view. The mask removes the old opacity
    // before the new one goes in, from 230 down to 32.
    picture.at(0, 0) = Colour::with_opacity(mix(Blood[2], Blood[4], frame / 9.0).argb & 0xffffff, 230 - 22 * frame);
});

class objclay_red : public Instance {
public:
    void created() override {
        animation_speed = 0.9;
        // Ten frames at 0.9 advance nine pictures, so it ends before the first returns.
        alarm[0] = 10;
    }
    void alarm0() override { destroy(); }
    void draw(Canvas& canvas) override { canvas.stretched(sprite->frame(frame), canvas.view()); }
};
OBJECT(objclay_red, Instance).sprite(sprclay_red).depth(-500);
