// Jellyfish who have moved into the town's lampshades, and kept the wiring.
#include "art/filters.h"
#include "art/remains.h"
#include "effects/chrome.h"
#include "effects/effects.h"
#include "player/contacts.h"
#include "runtime/canvas.h"
#include "runtime/tilemap.h"
#include "worlds/sunken/anchored.h"

// Draws a jellyfish in a lampshade from one routine, in upright, tilted and dead poses, and
// defines the living and dying objects that wear them. For the upright one the frame number drives
// the swim, the lit tips and the halo together, so they stay in step. A killed jelly leaves a
// corpse and a burst of short-lived flickers. The fallen one keeps all of that and adds a single
// timed thought.
class obj_awake;
class objthoughtintro;

namespace {

constexpr Ramp glassy{White, Sea[1], Sea[1], Sea[2]};
constexpr int beat = 8;  // frames of one pulse; it is lit in the second half

// Round the middle of its bell.
void jelly(Figure& f, double time, bool lit, bool awake = true) {
    const double pulse = wave(time, beat);
    for (int arm = 0; arm < 4; arm++) {
        const double root = -4.5 + 2.7 * arm, length = arm % 3 ? 10 : 8;
        // Arms 0 and 3, the outer pair, are the short ones. The sway below is scaled by down / 9,
        // about 0.2 at the first point and 1.1 at ten pixels, so an arm keeps still at the bell
        // and swings at its tip.
        std::vector<Point> curl;
        for (double down = 2; down <= length; down += 2)
            curl.push_back({root + down / 9 * wave(time - down * 0.7 + arm * 0.6, beat), down});
        f.stroke(curl, arm % 3 ? Sea[1] : Sea[2]).dot(curl.back(), lit ? Gold[1] : Pink[2]);
    }
    f.block({0, 0}, {5.6 + 0.6 * pulse, 3.6}, glassy, 2.6);
    for (double eye : {-3, 2}) f.dot({eye, awake ? -1.0 : 0}, Ink, awake ? 1 : 2, awake ? 2 : 1);
    f.dot({-5, 1}, Pink[1]).dot({4, 1}, Pink[1]);

    const Ramp shade = lit ? Ramp{White, Cream, Gold[1], Gold[2]} : Pink;
    f.group({.at = {0, pulse < -0.5 ? -4.0 : -3}}, [&] {
        constexpr double half[] = {4, 4, 4, 5, 5, 6, 7};  // row by row
        for (int row = 0; row < 7; row++) {
            for (double x = -half[row]; x < half[row]; x++) {
                // Each row is cut in six, whatever its width. Parity picks light or mid, and pleat
                // / 4 adds a step on the right: pleats 0 and 1 take entries 1 and 2, pleats 4 and
                // 5 take 2 and 3.
                const int pleat = whole((x + 0.5 + half[row]) / half[row] * 3);
                f.dot({x, row - 7.0}, row == 0 || row == 6 ? Pink[3] : shade[1 + pleat % 2 + pleat / 4]);
            }
        }
        for (double bobble : {-7, -5, -3, -1, 2, 4, 6}) f.dot({bobble, 0}, Gold[2]);
    });
}

bool is_lit(int frame) { return frame >= beat / 2; }

}

SPRITE(sprJelly, {.width = 16, .height = 24, .origin = {8, 12}, .frames = beat, .body = {3, 3, 13, 20}},
       [](Figure& f, int frame) {
           f.group({.at = {8, 12}}, [&] { jelly(f, frame, is_lit(frame)); });
       });
// It has a loose contact.
SPRITE(sprJelly_fallendown, {.width = 24, .height = 18, .origin = {12, 10}, .frames = beat, .body = {3, 5, 19, 18}},
       [](Figure& f, int frame) {
           f.group({.at = {12, 10}, .tilt = 90}, [&] { jelly(f, frame, frame == 2 || frame == 4); });
       });
SPRITE(sprJelly_dead, {.width = 24, .height = 24, .origin = {12, 12}, .frames = 3},
       corpse([](Figure& f) { jelly(f, 0, false, false); }));
MONOCHROME(sprJelly_mono, sprJelly);
MONOCHROME(sprJelly_dead_mono, sprJelly_dead);

// Its last flicker.
class objJelly_dead : public Instance {
public:
    void created() override {
        show(*as_the_room_has_it(sprite), 1);
        alarm[0] = 10;
    }
    void alarm0() override { destroy(); }
};
OBJECT(objJelly_dead, Instance).sprite(sprJelly_dead);

class objJelly : public Anchored {
public:
    objJelly() {
        hp = 2;
        damage = 4;
    }
    void created() override {
        Anchored::created();
        frame = whole(x / tile_size) % beat;  // so that a string of them twinkles
    }
    void draw(Canvas& canvas) override {
        // The fallen sprite flickers on frames of its own, which is_lit does not know, so it gets
        // no halo. The circles come before the body so as to lie behind it.
        if (sprite == &sprJelly && is_lit(sprite->frame_number(frame)))
            for (double reach : {17, 12}) canvas.circle({x, y - 4}, reach, Gold[1], 0.1);
        Anchored::draw(canvas);
    }

private:
    void die() override {
        leave_corpse(*this, *as_the_room_has_it(&sprJelly_dead));
        play(snd_damage);
        for (int i = burst_count(*this, 0.75); i > 0; i--) create<objJelly_dead>(x, y);
        dust_burst(*this);
        create<objSoul>(x, y);
    }
};
OBJECT(objJelly, Anchored).sprite(sprJelly).depth(undimmed_by_water);
HE_MEETS(objJelly, him_or_leg, is_caught<class player1electric, 4, 30>);

// Lies beside the sleeper, and wonders.
class objJelly_fallendown : public objJelly {
public:
    void created() override {
        // Chosen before the base class sets up, so that its setup already finds this sprite.
        if (is_mono()) sprite = &sprJelly;
        objJelly::created();
        alarm[0] = 50;
    }
    void alarm0() override {
        // The alarm is not set again here: with no obj_awake at frame 50, the thought does not
        // come.
        if (exists<obj_awake>()) think(info<objthoughtintro>);
    }
};
OBJECT(objJelly_fallendown, objJelly).sprite(sprJelly_fallendown);
