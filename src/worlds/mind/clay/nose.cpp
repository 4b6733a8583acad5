// Her nose. While it is there she breathes him beams of rainbow; then she weeps them.
#include "art/rainbow.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/mind/clay/attacks.h"
#include "worlds/mind/clay/hand_pictures.h"
#include "worlds/mind/clay/pieces.h"
#include "worlds/mind/thorns.h"

// Runs one long attack as a single script, started by the nose's alarm[0]. First come two beams
// from the nose, then, with the nose hidden, two from higher up, then thorns from the left end,
// thorns from the right end, and knives. A BeamWarning stands at the x of each beam for 60 frames
// before it. The kinds of nose differ in which head they freeze, in hush() and falls_off(), and in
// what destroyed() sets off.
class objRainbowBlast;
class objRainbowBlast2;
class objRainbowBlastnose;
class objRainbowBlastnose2;
class objclay_head2;
class objclay_head4;
class objfleshthornspawn;
class objfleshthornspawn_l;
class objhand_bullet_spawner;
class objmeteorchain;

// Nobody survives her beams. So a shaft of light, as wide as one, falls where it will come down, and the floor there
// glows in all its colours.
class BeamWarning : public Instance {
public:
    static constexpr int lasts = 60;  // frames
    void step() override {
        if (++age == lasts) destroy();
    }
    void draw(Canvas& canvas) override {
        // Begins at 0.3 and is at full strength from age 28.
        const double near = std::min(1.0, 0.3 + age / 40.0);
        canvas.box({x - half_width, y, x + half_width, floor_level}, White, 0.3 * near);
        // The dashes slide down a pixel a frame and start again every 6 frames, when each takes
        // the next colour.
        for (int dash = 0; y + 6 * dash < floor_level - 6; dash++)
            for (double edge : {x - half_width, x + half_width - 2}) {
                const double down = y + 6 * dash + age % 6;
                canvas.box({edge, down, edge + 2, down + 4}, rainbow_colours[(dash + age / 6) % 6], near);
            }
        // With half_width 9, reach is 15 and stripe 5, so six stripes fill the 30 pixels around x.
        const double reach = half_width + 6, stripe = reach / 3;
        canvas.box({x - reach - 1, floor_level - 3, x + reach + 1, floor_level + 6}, Ink, near);
        for (int i = 0; i < 6; i++) {
            const double left = x - reach + stripe * i;
            canvas.box({left, floor_level - 2, left + stripe, floor_level + 5},
                       age / 5 % 2 ? White : rainbow_colours[i], near);
        }
    }

private:
    static constexpr double half_width = 9;
    int age = 0;
};
OBJECT(BeamWarning, Instance).no_sprite().depth(-100);

class ClayNose : public Instance {
public:
    // Each kind sets this in its constructor; attack() dereferences it without a check.
    const Type* head;

    ClayNose() { animation_speed = 2; }
    void step() override {
        // The alarm passes 60 once on its way down, so the warning comes once. An alarm set to
        // less would bring the beams without one.
        if (alarm[0] == BeamWarning::lasts) create_two<BeamWarning>({161, 90}, {190, 90});
    }
    void alarm0() override { act(attack()); }

protected:
    virtual void hush() {}                            // some of her beams end in silence
    virtual bool falls_off() const { return false; }  // after she has wept

private:
    // Waits are shortened by what a warning needs, so that beams and thorns keep their beat: 70 -
    // 60 = 10 before the warning, then its own 60. The sums with heaves_for need it to lie between
    // 10 and 160.
    Script attack() {
        create<objRainbowBlastnose>(161, 132);
        create<objRainbowBlastnose2>(190, 132);
        stop(snd_bloodclot);
        co_await after(150);
        destroy_all<objRainbowBlastnose, objRainbowBlastnose2>();
        visible = false;
        for (Instance& face : all(*head)) {
            face.animation_speed = 0;
            face.frame = 0;
        }
        hush();
        co_await after(40);
        loop(snd_bloodclot);
        global.eyefire = true;
        co_await after(70 - BeamWarning::lasts);
        create_two<BeamWarning>({232, 46}, {115, 46});
        co_await after(BeamWarning::lasts);
        stop(snd_bloodclot);
        create<objRainbowBlast>(232, 80);
        create<objRainbowBlast2>(115, 80);
        co_await after(160 - heaves_for);
        if (!falls_off()) heave_ground(info<objfleshthornspawn>, left_end);
        // This wait and the 10 frames below make up heaves_for, so the left thorns rise just as
        // the heaving has run its time.
        co_await after(heaves_for - 10);
        // In that room the nose ends here. The beams and eyefire are still put out below, before
        // the next wait.
        if (falls_off()) {
            destroy();
            destroy_all<objfleshthornspawn>();
        }
        destroy_all<objRainbowBlast, objRainbowBlast2, objhand_bullet_spawner>();
        global.eyefire = false;
        hush();
        co_await after(10);
        create<objfleshthornspawn>(left_end.x, left_end.y);
        co_await after(300 - heaves_for);
        heave_ground(info<objfleshthornspawn_l>, right_end);
        co_await after(heaves_for);
        destroy_all<objfleshthornspawn>();
        create<objfleshthornspawn_l>(right_end.x, right_end.y);
        global.eyefire = true;
        co_await after(300);
        destroy_all<objfleshthornspawn_l>();
        co_await throw_knives(150);
        global.eyefire = false;
        co_await after(50);
        destroy();
    }
};
OBJECT(ClayNose, Instance).sprite(sprclaynose).hidden().depth(290);

class objclaynose : public ClayNose {
public:
    objclaynose() { head = &info<objclay_head2>; }
    // Comes from destroyed(), so the rain begins however the nose goes, not just at the script's
    // end.
    void destroyed() override { create<objmeteorchain>(0, 0); }

protected:
    void hush() override { stop(snd_bloodclot); }
};
OBJECT(objclaynose, ClayNose);

class objclaynose_4 : public ClayNose {
public:
    objclaynose_4() { head = &info<objclay_head4>; }
    void destroyed() override { set_alarm<objclay_head4>(2, 1); }

protected:
    bool falls_off() const override { return room.name == roomPasFinale_phase4; }
};
OBJECT(objclaynose_4, ClayNose).sprite(sprclaynose_4);
