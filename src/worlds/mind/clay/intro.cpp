// He stands at the edge of a table, and she comes up behind it.
#include "cast/vuntari.h"
#include "effects/fades.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "worlds/mind/clay/head_pictures.h"

// Plays the scene in which she rises, as a chain where each part starts the next. objsub_clayintro
// queues the text, the callback on its last entry sets alarm 0 of object1406, and that alarm runs
// the script that moves her. The script makes the rays and the letters, steers the rays through
// their animation speed and then leaves the room.
class object1406;
class objIloveyoualways;
class objclay_bgflash;

// ---- What he hears

static void scr_deactivate_clay(int, bool) {
    textbox_put_away();
    set_alarm<object1406>(0, 30);
}

class objsub_clayintro : public Instance {
public:
    void created() override {
        animation_speed = 0;
        act(listen());
    }

private:
    Script listen() {
        // With global.finalfateobject set, the wait is 1 frame instead of 50 and the spoken text
        // is left out. The empty entry is queued either way, since its callback sets the rest
        // going.
        co_await after(global.finalfateobject ? 1 : 50);
        textbox_set_alignment(0, -1);
        if (!global.finalfateobject)
            textbox_queue_dialog("(All you can do is survive.#If she shows you her heart, break it.)", nullptr, {},
                                 &so_generic);
        textbox_queue_dialog("", nullptr, scr_deactivate_clay, &snd_head);
    }
};
OBJECT(objsub_clayintro, Instance).sprite(sprPlayerIdle_back);

// ---- She rises

class object1406 : public Instance {
public:
    void created() override { animation_speed = 0; }
    void alarm0() override { act(rise()); }
    void draw(Canvas& canvas) override {
        // The eyes go first so that the head, drawn last, lies over their edges. The factor 0.93
        // pulls each iris toward the middle: for an eye 50 px to the side it sits at 46.5.
        for (Point eye : {left_eye, right_eye}) {
            canvas.sprite(sprclay_eyeL, 0, x + eye.x, y + eye.y);
            canvas.sprite(sprClayIris, 0, x + eye.x * 0.93, y + eye.y + 7);
        }
        draw_self(canvas);
    }

private:
    Script rise() {
        // At 0.3 px a frame, 740 frames carry her 222 px.
        move(0.3, 90);
        create<objclay_bgflash>(175, 112);
        loop(demonqueenfight);
        co_await after(740);
        halt();
        create<objIloveyoualways>(176, 128);
        animation_speed = 0.5;
        // The rays stand still for 80 frames, creep for 70 at a third of their first speed, then
        // stand for 150: the room ends 300 frames after the letters appear.
        turn_the_rays(0);
        co_await after(80);
        turn_the_rays(0.1);
        co_await after(70);
        turn_the_rays(0);
        co_await after(150);
        go_to_next_room();
    }
    static void turn_the_rays(double speed) {
        for (Instance& flash : all(info<objclay_bgflash>)) flash.animation_speed = speed;
    }
};
OBJECT(object1406, Instance).sprite(sprclay_head).depth(300);

// Rays turn behind her, a twelfth of the way with each frame.
constexpr int rays = 11;
SPRITE(sprclay_bgflash, {.width = 1, .height = 1, .frames = 12, .animation_speed = 0.3},
       [](Picture& p, int) { p.at(0, 0) = Ember[1]; });

class objclay_bgflash : public Instance {
public:
    void draw(Canvas& canvas) override {
        for (int ray = 0; ray < rays; ray++) {
            // A full run of the 12 frames turns the rays by one gap, 360 / 11 or about 32.7
            // degrees. When the frame jumps back to 0, each ray therefore lands where its
            // neighbour was, and no jerk shows.
            const double at = (ray + frame / sprite->frames) * 360.0 / rays;
            canvas.triangle(place(), place() + polar(260, at - 8), place() + polar(260, at + 8), Blood[3], 0.3);
            canvas.triangle(place(), place() + polar(260, at - 3), place() + polar(260, at + 3), Ember[2], 0.3);
        }
    }
};
OBJECT(objclay_bgflash, Instance).sprite(sprclay_bgflash).depth(500);

// ---- What she wants, in letters that somebody has rolled

static void letter(Sculpture& s, char sign, Point at, double tilt) {
    struct Strokes {
        char sign;
        std::vector<Sculpture::Curve> lines;
    };
    static const Strokes alphabet[] = {{'S', {{{14, 4}, {7, 1}, {2, 6}, {8, 11}, {14, 16}, {8, 22}, {1, 19}}}},
                                       {'T', {{{0, 2}, {15, 2}}, {{8, 3}, {7, 22}}}},
                                       {'A', {{{0, 22}, {7, 1}, {15, 22}}, {{4, 14}, {12, 14}}}},
                                       {'Y', {{{0, 1}, {7, 11}}, {{15, 1}, {7, 12}, {6, 22}}}},
                                       {'F', {{{14, 2}, {2, 2}, {2, 22}}, {{2, 11}, {11, 11}}}},
                                       {'O', {{{8, 1}, {1, 8}, {2, 18}, {8, 22}, {14, 17}, {14, 7}, {8, 1}}}},
                                       {'R', {{{2, 22}, {2, 2}, {12, 3}, {12, 10}, {3, 12}}, {{6, 12}, {14, 22}}}},
                                       {'D', {{{2, 22}, {2, 2}, {13, 6}, {14, 16}, {2, 22}}}},
                                       {'I', {{{7, 2}, {7, 22}}}},
                                       {'N', {{{1, 22}, {2, 2}}, {{2, 3}, {13, 21}}, {{14, 22}, {14, 2}}}},
                                       {'E', {{{14, 2}, {2, 2}, {2, 22}, {14, 22}}, {{2, 12}, {11, 12}}}}};
    for (const Strokes& strokes : alphabet) {
        if (strokes.sign != sign) continue;
        // Taken by copy, since the points are turned in place and the alphabet must stay as it is
        // for the next letter.
        for (Sculpture::Curve line : strokes.lines) {
            for (Point& p : line) {
                const Point right = polar(1, tilt);
                // Turns the point about the letter's top left corner, then shifts it to `at`. With
                // a tilt of 0, `right` is (1, 0) and only the shift remains.
                p = at + Point{p.x * right.x - p.y * right.y, p.x * right.y + p.y * right.x};
            }
            s.horn(line, 3.2, 2, bone_clay);
        }
    }
}

SPRITE(sprIloveyoualways, {.width = 216, .height = 72, .origin = {108, 36}}, [](Picture& p, int) {
    Sculpture s(216, 72);
    const struct {
        std::string_view word;
        Point at;
    } rows[] = {{"STAY", {62, 6}}, {"FOR", {14, 40}}, {"DINNER", {86, 40}}};
    // Every second letter sits 2 px lower. In STAY the S stands at (62, 6) with a tilt of -3, the
    // T at (82.5, 8) with 5.
    for (const auto& row : rows)
        for (std::size_t i = 0; i < row.word.size(); i++)
            letter(s, row.word[i], row.at + Point{20.5 * i, 2.0 * (i % 2)}, i % 3 == 1 ? 5 : -3);
    p = s.unevenness(1.5, 7, 2).fired();
});

class objIloveyoualways : public Instance {
public:
    void created() override { twinkle(*this, 1, 150); }
};
OBJECT(objIloveyoualways, Instance).sprite(sprIloveyoualways).depth(-300);
