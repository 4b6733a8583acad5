/*
 * Draws and drives three ghosts that start hidden, each with its own reason to show itself.
 * Object2074 compares the computer's clock with last_minute in every step, turns a change of
 * minute into a fade_state, and then turns fade_timer into opacity; that order lets a fade begin
 * in the very step that starts it. objGhostSpawn goes by the player and the view instead, and
 * objtinyghost leaves its timing to twinkle.
 */
#include "props/apparition.h"

#include "art/figure.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "runtime/clock.h"
#include "runtime/game.h"

class objPlayer1;

SPRITE(sprApparition, {.width = 24, .height = 30, .origin = {12, 15}, .frames = 4, .animation_speed = 0.1},
       [](Figure& f, int frame) {
           // The right cusp moves up and down with flap and the left one against it, while the
           // middle one sways sideways.
           const double flap = wave(frame, 4);
           f.limb({8, 8}, {7, 2}, {2, 0.6}, Bone).limb({15, 8}, {16.5, 2}, {2, 0.6}, Bone);
           f.form({{12, 5},
                   {18, 9},
                   {19, 17},
                   {22, 23 + flap, cusp},
                   {16, 22},
                   {12 + flap, 28, cusp},
                   {8, 22},
                   {2, 24 - flap, cusp},
                   {5, 16},
                   {6, 9}},
                  Bone, {.puff = 0.5});
           f.line({{4, 20}, {8, 19}, {12, 23}, {16, 19}, {20, 20}}, Blood[1])
               .dot({9, 10}, Ink, 2, 3)
               .dot({14, 10}, Ink, 2, 3);
       });

OBJECT(Object2074, Instance).sprite(sprApparition).hidden();

int Object2074::minute_of_the_day() {
    const TimeOfDay now = time_of_day();
    return now.hour * 60 + now.minute;
}

void Object2074::created() { opacity = 0; }

void Object2074::step() {
    constexpr double clearest = 0.5;
    constexpr int three_at_night = 3 * 60;
    const int minute = minute_of_the_day();
    // last_minute starts as the minute of creation, so one created during the minute of three has
    // missed it: coming needs a change to 180, as from 179, and the change to 181 sends it off.
    if (minute != last_minute && (minute == three_at_night || minute == three_at_night + 1)) {
        fade_state = minute == three_at_night ? coming : going;
        fade_timer = 0;
    }
    last_minute = minute;

    if (fade_state == coming) {
        visible = true;
        opacity = clearest * ++fade_timer / fade_duration;
        if (fade_timer >= fade_duration) fade_state = there;
    } else if (fade_state == going) {
        // Going starts from 0.5, where coming ended. It does not set visible, so one that missed
        // the coming stays unseen.
        opacity = clearest * (1 - ++fade_timer / fade_duration);
        if (fade_timer >= fade_duration) fade_state = absent;
    }
    if (fade_state == absent) visible = false;

    hover(*this, start, bob_timer += bob_speed, bob_amplitude);
}

// ---- Its kin

// Waits until he has gone by and cannot see it; whoever turns back glimpses it for five frames.
class objGhostSpawn : public Instance {
public:
    bool activated = false, fading = false;
    double fade_speed = 0.2;

    void created() override {
        stretch.x = -1;
        animation_speed = 0;
    }
    void step() override {
        const Instance* he = first(info<objPlayer1>);
        if (!he) return;
        if (!activated && he->x > x && !view.box().grown(64).contains(place())) activated = visible = true;
        // Latched: once it has been in view, the fade runs on even if the view turns away again.
        fading |= activated && view.box().contains(place());
        if (!fading) return;
        opacity -= fade_speed;
        // Five steps of 0.2 down from 1 leave a tiny remainder instead of 0, hence the tolerance.
        if (opacity < 1e-9) destroy();
    }
};
OBJECT(objGhostSpawn, Instance).sprite(sprApparition).hidden();

SPRITE(sprtinyghost, {.width = 11, .height = 13, .origin = {5.5, 6}, .frames = 4}, [](Figure& f, int frame) {
    const double flap = wave(frame, 4);
    f.dot({3, 1}, Bone[1], 1, 3).dot({7, 1}, Bone[1], 1, 3).ball({5.5, 6}, 3.5, Bone);
    f.flat({{2, 6}, {9, 6}, {10, 11 + flap}, {7, 9}, {5.5, 12}, {4, 9}, {1, 11 - flap}}, Bone[2]);
    f.dot({4, 5}, Ink, 1, 2).dot({6, 5}, Ink, 1, 2);
});

// Comes out for whoever waits half a minute.
class objtinyghost : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        twinkle(*this, 1750, 700);
    }
};
OBJECT(objtinyghost, Instance).sprite(sprtinyghost).hidden();
