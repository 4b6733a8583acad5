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

class objvunt_headskaizo : public Instance {
public:
    static constexpr double scale_speed = 0.5, max_scale = 300;
    static constexpr double teeth_below = 7;  // her middle, in pixels
    bool scaling = false;

    void created() override { act(laugh()); }
    void step() override {
        if (!scaling) return;
        const double scale = std::min(stretch.x + scale_speed, max_scale);
        stretch = {scale, scale};
        y = start.y - teeth_below * (scale - 1);  // until there is nothing but them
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
