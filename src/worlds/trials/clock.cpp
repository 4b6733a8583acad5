// What hangs over a trial: its title, its clock, and a way to pause where there is no player to do it.
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/panels.h"
#include "effects/fades.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/pause.h"
#include "state/room_names.h"
#include "worlds/trials/cube.h"

class obj_demoncube_door;
class obj_demoncube_idlecrane;
class obj_pausewindow_2;

// Time is counted in steps, 60 to the second, so the hurry starts below 600.
constexpr int second = 60, hurry_below = 10 * second;
constexpr double overhead_depth = -9500;

// ---- The clock

SPRITE(spr_demoncube_timer, {.width = 30, .height = 30, .origin = {15, 17}}, [](Figure& f, int) {
    f.limb({8, 9}, {4, 2}, {2.5, 0.8}, Bone).limb({22, 9}, {26, 2}, {2.5, 0.8}, Bone).block({15, 4}, {2.5, 2}, Gold);
    f.ball({15, 17}, 12, Gold).ball({15, 17}, 9.5, Ink);
});

// The alarm is itself the clock: created sets it, draw reads what is left of it, and alarm0 ends
// the trial. A limit of 0 means the room has no time limit, so no alarm is set and nothing is
// drawn.
class obj_demoncube_timer : public Instance {
public:
    int limit = 0;
    void created() override {
        if (room.is_one_of(
                {roomIllusion_whisper, roomIllusion_cranegame, roomIllusion_catchtheball, roomIllusion_hugthem}))
            limit = 30 * second;
        if (room.is_one_of({roomIllusion_speed, roomIllusion_bubblebounce, roomIllusion_blocktimer}))
            limit = 60 * second;
        if (limit > 0) alarm[0] = limit;
    }
    void alarm0() override {
        fail_trial();
        snatch_player(*this);
        destroy_all<obj_demoncube_door, obj_demoncube_idlecrane>();
    }
    void draw(Canvas& canvas) override {
        if (limit == 0) return;
        // Held at 0, so that an alarm below zero can't give a negative figure.
        int left = std::max(0, alarm[0]);
        // Shakes for 15 steps in each of the last ten seconds, just after the figure has changed.
        // At 540 steps it turns to 9, and from 539 to 525 the remainder lies between 59 and 45.
        bool ringing = left < hurry_below && left % second > second - 16;
        Point at{canvas.view().right - 20 + (ringing ? wave(left, 4) : 0), canvas.view().top + 21};
        canvas.sprite(*sprite, 0, at.x, at.y);
        // A full clock has 30 pips, 12 degrees apart. Multiplying both sides avoids a division
        // that would round: with 900 of 1800 steps left, pips 0 to 14 pass, and even a single step
        // left still shows one.
        for (int pip = 0; pip * limit < 30 * left; pip++) {
            Point place = at + polar(8.4, 90 + 12 * pip);
            canvas.point(place.x - 0.5, place.y - 0.5, Blood[2]);
        }
        // Rounded up, so the last second reads 1 and 0 appears only when the time is gone.
        canvas.text(
            std::to_string((left + second - 1) / second), at.x, at.y,
            {.font = &fnt_options, .colour = left < hurry_below ? Blood[1] : Cream, .across = 0.5, .down = 0.5});
    }
};
OBJECT(obj_demoncube_timer, Instance).sprite(spr_demoncube_timer).depth(overhead_depth);
STANDS_STILL(obj_demoncube_timer);

class obj_demonpause : public Instance {
public:
    void keys() override {
        const bool pressed = key_pressed(key_enter) || pad_pressed(0, pad_start);
        // The check for an open window keeps a second press from stacking another on top of it.
        if (pressed && !global.cantpause && !exists<obj_pausewindow_2>())
            create<obj_pausewindow_2>(view.middle().x, view.middle().y);
    }
};
OBJECT(obj_demonpause, Instance).no_sprite();

// ---- Titles

// A banner with chasing bulbs, and a tag under it.
static void banner(Picture& picture, int frame, int number, std::string_view title, std::string_view hint) {
    std::string tag = std::to_string(number) + "/9  " + std::string(hint);
    Letters small{.font = &fnt_options, .colour = Cream, .across = 0.5, .down = 0.5};
    // Measured with the same letters that draw the tag later, then rounded up and given 6 pixels
    // of room, so the dark tag grows with its hint.
    double tag_half = std::ceil(text_size(tag, small).width / 2) + 6;
    {
        Figure f(picture);
        for (bool mirrored : {false, true})
            f.group({.at = {100, 0}, .mirrored = mirrored}, [&] {
                f.flat({{80, 6}, {99, 6}, {93, 15}, {99, 24}, {80, 24}}, Blood[3]);
                f.flat({{0, 24}, {tag_half, 24}, {tag_half - 3, 39}, {0, 39}}, Ink);
            });
        f.block({100, 14}, {87, 13}, Gold, 40).dot({17, 5}, Blood[4], 166, 18);
        // Every third bulb is lit, and each frame moves the light one bulb to the left. The
        // pattern repeats after three frames, the number TITLE_BAR gives the sprite, so the loop
        // has no jump.
        for (int i = 0; i < 28; i++)
            for (double y : {2, 24}) f.dot({18.0 + 6 * i, y}, (i + frame) % 3 == 0 ? White : Gold[4], 2, 2);
    }
    draw_tofu_word(picture, title, {100, 14}, {.height = 12, .ramp = Gold});
    Canvas(picture).text(tag, 100, 33, small);
}

class TitleBar : public Instance {
public:
    // Time at full strength, without the fades. It has to be set before announce reaches its wait.
    int stays = 0;  // frames
    void created() override {
        animation_speed = 0.2;
        act(announce());
    }
    Script announce() {
        fade_in(*this, 1);
        // Counted from the start of the fade in, so the length of that fade is added; otherwise it
        // would eat into the reading time.
        co_await after(1 + fade_frames + stays);
        fade_out(*this);
    }
    void draw(Canvas& canvas) override {
        // Here y is a distance from the top of the view, not a place in the room, so the bar stays
        // put when the view moves.
        const Point at{canvas.view().middle().x, canvas.view().top + y};
        // The sprite's rectangle where it is really drawn, with the origin taken off, for
        // comparison with the player's place.
        const Box bar = Box{0, 0, double(sprite->width), double(sprite->height)}.moved(at.x - sprite->origin.x,
                                                                                       at.y - sprite->origin.y);
        const double clear = opacity_before_him(bar, 32);  // squared: what flies at him shows through, too
        canvas.sprite(*sprite, frame, at.x, at.y, {.opacity = opacity * clear * clear});
    }
};
OBJECT(TitleBar, Instance).depth(overhead_depth).hidden();
STANDS_STILL(TitleBar);

// Makes a sprite and an object from one line. Further arguments run after the reading time has
// been worked out, so they can replace it: RING AND RUN! stays 70 frames however long its words
// are.
#define TITLE_BAR(trial, number, title, hint, ...)                                               \
    SPRITE(spr_demonbar_##trial, {.width = 200, .height = 41, .origin = {100, 14}, .frames = 3}, \
           [](Picture& picture, int frame) { banner(picture, frame, number, title, hint); });    \
    KIND(obj_demonbar_##trial, TitleBar, spr_demonbar_##trial, {                                 \
        stays = reading_time(words_in(title) + words_in(hint));                                  \
        __VA_ARGS__;                                                                             \
    })

TITLE_BAR(whisper, 1, "PSST!", "The cube is that way.");
TITLE_BAR(cranegame, 2, "GRAB IT!", "One claw. One go.");
TITLE_BAR(space, 3, "SPACE!", "Jump to swim to the cube.");
TITLE_BAR(gofast, 4, "GO FAST!", "We took out the brakes.");
TITLE_BAR(bubblebounce, 5, "BOUNCE!", "Each bubble works once.");
TITLE_BAR(catch, 6, "CATCH!", "Before it lands.");
TITLE_BAR(runaway, 7, "RUN AWAY!", "He has seen you.");
TITLE_BAR(blocktimer, 8, "RING AND RUN!", "Hit the bell.", stays = 70);
TITLE_BAR(hugthem, 9, "HUG THEM!", "Yes. Really.");
