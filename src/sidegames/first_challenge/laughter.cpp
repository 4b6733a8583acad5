// Whoever has finished the first challenge is laughed at, and may begin it again.
#include "cast/queen_head.h"
#include "levels/land.h"
#include "menus/stages.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/window.h"
#include "state/room_names.h"

class objoptionsbg_kaizo : public Staged {
public:
    void created() override {
        visible = false;
        alarm[0] = 1;
    }
    void alarm0() override { show_at(0.5, 1, 7); }
    void alarm1() override { show_at(1, 2, 7); }
    void alarm2() override { go_to(roomkaizo_1); }
    void draw(Canvas& canvas) override { canvas.fill(Ink, opacity); }
};
OBJECT(objoptionsbg_kaizo, Instance).no_sprite().depth(-9e25);

// Her laughing head at five times its size: magnified pixels have no teeth.
static constexpr double vast = 5;
SPRITE(sprVastLaugh, {.width = 230, .height = 250, .origin = {115, 122}}, [](Figure& f, int) {
    f.group({.at = {115, 122}, .scale = vast, .mirrored = true}, [&] {
        queen::draw_head(f, {.lid = 0.1, .anger = 34, .jaw = 1, .look = {-0.3, 0}}, 0);
    });
});

class objvunt_headskaizo : public Instance {
public:
    static constexpr double scale_speed = 0.5, max_scale = 300;
    static constexpr double teeth_below = 7;  // her middle, in pixels
    bool scaling = false;

    void created() override {
        sprVastLaugh.frame(0);  // takes a moment, which nobody notices in the dark
        act(laugh());
    }
    void step() override {
        if (!scaling) return;
        const double scale = std::min(stretch.x + scale_speed, max_scale);
        stretch = {scale, scale};
        y = start.y - teeth_below * (scale - 1);  // until there is nothing but them
    }
    void draw(Canvas& canvas) override {
        if (!scaling) return draw_self(canvas);
        canvas.sprite(sprVastLaugh, 0, x, y + 2 * wave(frame, 2),
                      {.xscale = stretch.x / vast, .yscale = stretch.y / vast});
    }

private:
    Script laugh() {
        animation_speed = 0.1;
        co_await after(20);
        show(passhead_middleclose3, 0.7);
        co_await after(50);
        show(passhead_middle, 0.5);
        play(snd_vuntgenolaugh);
        window.caption = "kaizo";
        scaling = true;
        co_await after(50);
        create<objoptionsbg_kaizo>(176, 113);
    }
};
OBJECT(objvunt_headskaizo, Instance).sprite(passhead_idle).depth(-100);

ROOM(Room127, Nowhere).place<objvunt_headskaizo>(176, 112);
