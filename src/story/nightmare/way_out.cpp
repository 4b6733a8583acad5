// The dark below the nightmare. She hangs in it under glass, like a cake, until somebody above rings for her; and there
// is a gate.
#include "art/brush.h"
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/mind/voices.h"

class objTransition_1;
class objorigintext_4;

SPRITE(sprpasshead_incased, {.width = 60, .height = 64, .origin = {30, 32}, .frames = 4}, [](Figure& f, int frame) {
    f.group({.at = {30, 34}}, [&] { queen::draw_head(f, {.lid = 0.9, .smile = -0.5, .pallor = 0.6}, frame); });
    f.outline();
    for (double x : {4, 56}) f.limb({x, 6}, {x, 58}, 1.5, Gold);
    for (double y : {5, 59}) f.limb({4, y}, {56, y}, 2, Gold);
    f.stroke({{12, 14}, {8, 24}}, White).stroke({{16, 12}, {11, 26}}, White);
});

class objpasshead_incased : public Instance {
public:
    void created() override { act(rise()); }
    void draw(Canvas& canvas) override {
        // Two threads from just above the view to the top of the case, drawn from her present
        // place, so they shorten as she is pulled up.
        for (double side : {-1, 1}) canvas.line({x + side, -1}, {x + side, y - 28}, Gold[side < 0 ? 2 : 4]);
        draw_self(canvas);
    }

private:
    Script rise() {
        animation_speed = 0.2;
        co_await after(100);
        // 200 pixels in the 100 frames that follow: from 152 she ends at -48, and the case, 32
        // below its middle, has left the view before the text appears.
        move(2, 90);
        co_await after(100);
        create<objorigintext_4>(176, 112);
        play(snd_redroom_enter);
    }
};
OBJECT(objpasshead_incased, Instance).sprite(sprpasshead_incased);

// He comes down where she has sent him, and goes up to the gate.
class FallingIntoTheDark : public Instance {
public:
    void created() override { act(find_the_way_out()); }

private:
    // Timed against the case: about 41 frames of falling, 70 on the ground, then he looks up soon
    // after she starts at 100. The run takes 43 frames and the path 19, so he is gone at about
    // 198, just before her text at 200.
    Script find_the_way_out() {
        show(sprPlayerJump_sub, 0);
        frame = 1;
        gravity = 0.25;
        while (y < ground) co_await after(1);
        gravity = 0;
        halt();
        // He arrives at some 10 pixels a frame and overshoots. He is put back on the ground before
        // the puff, which takes its place from y.
        y = ground;
        landing_puff(x, y);
        play(snd_boxhit2, {.gain = 0.6});
        show(sprPlayerSub_cover2, 0);
        co_await after(25);
        show(sprPlayerIdle_sub, 0.1);
        co_await after(45);
        show(sprPlayerSub_cover3, 0);  // there she goes
        co_await after(25);
        show(sprPlayerRun_sub, 0.2);
        move(1.5, 0);
        while (x < gate) co_await after(1);
        show(sprPlayerDoor_sub, 0.25);
        move(0.8, 90);  // up the path
        // 19 frames at 0.8 lift him 15 pixels, to about 189, close to where the painted ground
        // begins at 186.
        co_await after(19);
        halt();
        visible = false;
    }
    // The gate's x is also the middle of the light and of the two posts in sprOpenGate.
    static constexpr double ground = 204, gate = 176;
};
OBJECT(FallingIntoTheDark, Instance).sprite(sprPlayerJump_sub).depth(-10);

SPRITE(sprOpenGate, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour morning[] = {0x0a0816, 0x2c2048, 0x7c68a8, 0xffd8a0, 0xfff3c8};
    constexpr Point light{176, 132};
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const bool is_ground = y >= 186;
            const double out = std::hypot((x - light.x) / 1.1, y - light.y);
            // Below 1 on the path, whose half-width grows from 32 pixels at y 186 to 66 at the
            // bottom. The lower bound of 1.0 keeps the divisor above zero higher up, where the
            // value goes unused.
            const double way = std::abs(x - light.x) / std::max(1.0, (y - 150) * 0.9);
            const double shine = 1.1 * std::exp(-out / 62) + 0.1 * brush::lumps(x / 40.0, y / 14.0);
            picture.at(x, y) = brush::shade(morning, is_ground ? (way < 1 ? 0.7 : 0.28) * shine + 0.12 : shine, x, y);
        }
    {
        Figure f(picture);
        for (double side : {-1, 1}) {
            const double post = 176 + 54 * side;
            f.block({post, 140}, {8, 50}, far(Lilac), 8).ball({post, 86}, {9, 8}, far(Gold));
            for (int bar = 0; bar < 5; bar++) {  // each wing stands open, toward us
                // The bars go outward from the post, each one starting 2 pixels higher and ending
                // 3 lower than the last, so the wing seems to come nearer. The rails below slant
                // apart to match.
                const double x = post + side * (10 + 9 * bar);
                f.limb({x, 104.0 - 2 * bar}, {x, 190.0 + 3 * bar}, 1.6, far(Steel));
            }
            for (double y : {112, 176})
                f.limb({post, y}, {post + 48 * side, y + (y < 150 ? -8.0 : 12)}, 1.6, far(Steel));
        }
        f.outline({});
    }
    whole_picture = brush::with_margin(picture);
});
KIND(OpenGate, Instance, sprOpenGate, {}).depth(500);

// He starts at y -10, above the view, and so falls into it. She starts in the middle, over the
// gate.
ROOM(roomEscape_pass, Nowhere) {
    plan.entry([] { global.sub = true; })
        .place<objTransition_1>(0, 0)
        .place<OpenGate>(0, 0)
        .place<objpasshead_incased>(176, 152)
        .place<FallingIntoTheDark>(112, -10);
}
