// His name, with his head looking over it.
#include "art/figure.h"
#include "art/lettering.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "story/endings/panels.h"

namespace {

constexpr double frontmost = -1e9;

// The three sprites share size and origin, so Logo can swap them without a jump.
constexpr Sprite::Shape logo_shape(int frames) {
    return {.width = 220, .height = 90, .origin = {110, 45}, .frames = frames};
}

void paint_logo(Picture& picture, double lid, double look) {
    {
        // The head is finished before the word is drawn, which puts the letters in front of his
        // chin.
        Figure f(picture);
        f.form({{84, 4, cusp},
                {100, 19, cusp},
                {120, 19, cusp},
                {136, 4, cusp},
                {137, 30},
                {135, 52},
                {110, 60},
                {85, 52},
                {83, 30}},
               Lilac, {.puff = 0.5});
        f.eye({119, 36}, {8, 8}, {.skin = Lilac, .look = {look, 0}, .lid = lid});
        f.strand({{86, 53}, {110, 57}, {134, 53}}, 4, Gold);
    }
    draw_tofu_word(picture, "VUNTARI", {110, 70}, {.height = 26});
}

}

SPRITE(Sprite2199_still, logo_shape(1), [](Picture& p, int) { paint_logo(p, 0.1, 0.3); });
// Frames 0 to 26 take up half of a wave of 52. The lid is capped at 1, so the eye rests shut while
// the wave is above 0.75.
SPRITE(Sprite2199_blink, logo_shape(27),
       [](Picture& p, int frame) { paint_logo(p, std::min(1.0, 0.1 + 1.2 * wave(frame, 52)), 0.3); });
// The clamp holds the eye at either side for a while: a wave above 0.65 gives -1, and one below
// -0.35 gives 1.
SPRITE(Sprite2199_look, logo_shape(56),
       [](Picture& p, int frame) { paint_logo(p, 0.1, std::clamp(0.3 - 2 * wave(frame, 55), -1.0, 1.0)); });

class Logo : public Instance {
public:
    void alarm0() override { act(look_round()); }
    void alarm4() override { fade_in(*this); }
    void alarm6() override { act(leave()); }

private:
    Script look_round() {
        // The waits of 27 and 56 match the frame counts of the two moving sprites at speed 1, so
        // each plays through once. A round takes 403 frames.
        while (true) {
            show(Sprite2199_blink, 1);
            co_await after(27);
            show(Sprite2199_still, 1);
            co_await after(20);
            show(Sprite2199_look, 1);
            co_await after(56);
            show(Sprite2199_still, 1);
            co_await after(300);
        }
    }
    Script leave() {
        visible = false;
        co_await after(100);
        go_to(roomGenoVuntEnd);
    }
};
OBJECT(Logo, Instance).sprite(Sprite2199_still).depth(frontmost);

// Keeps still for 100 frames before alarm 0 starts the round. A key press only hides it; the
// script runs on, and the music stops when it is destroyed.
class vuntlogo : public Logo {
public:
    void created() override { alarm[0] = 100; }
    void step() override {
        if (anything_pressed()) visible = false;
    }
    void destroyed() override { stop(snd_storyintro); }
};
OBJECT(vuntlogo, Logo);

// Takes its place, and keeps still.
class vuntlogo_no : public Logo {
public:
    // Sets no alarm, so look_round is not started from here. The sound is stopped directly as
    // well, for when there is no vuntlogo to do it on its way out.
    void created() override {
        destroy_all<vuntlogo>();
        stop(snd_storyintro);
    }
};
OBJECT(vuntlogo_no, Logo);
