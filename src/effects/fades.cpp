/*
 * Fades single actors in and out, lays a clearing colour over the view, and closes covers over a
 * scene, some of which then change the room. An actor's fade is a helper instance that counts
 * frames by its own alarm and sets the actor's opacity and visibility. Covers share one base,
 * which waits on alarm[0] and then grows opaque; the derived ones use further alarms for what
 * follows. Those that override created() or step() call the base version first, or the cover would
 * not close.
 */
#include "effects/fades.h"

#include <utility>

#include "art/brush.h"
#include "art/palette.h"
#include "art/sky.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/pause.h"
#include "state/room_names.h"

class objPlayer1;

// ---- Actors

class ActorFade : public Instance {
public:
    // `in` shows the actor by half, then fully; `out` by half, then hides it; `away` by half, then
    // destroys it.
    enum Kind { in, out, away } kind = in;
    Ref<Instance> actor;
    int delay = 0;
    double half = 0.5;
    int stays = 0;  // frames until it leaves again; 0 is for good

    void begin() {
        // A new fade takes over from an older one of the same actor; two would set its opacity
        // against each other. This needs the actor, so begin() runs only after fade() has filled
        // in the fields.
        for (ActorFade& other : all<ActorFade>())
            if (&other != this && other.actor == actor) other.remove();
        if (kind == in) actor->visible = false;
        if (delay <= 0) show_half();
        alarm[0] = 1;
    }
    void alarm0() override {
        alarm[0] = 1;
        // A fade whose actor is gone goes too. While the actor only sleeps, the alarm runs on but
        // the delay stands still.
        if (!actor.even_asleep()) return remove();
        if (!actor) return;
        // A delay of 10 shows the half on the tenth tick, and finish() comes fade_frames ticks
        // later.
        delay--;
        if (delay == 0) show_half();
        if (delay == -fade_frames) finish();
    }

private:
    void show_half() {
        delay = 0;
        actor->visible = true;
        actor->opacity = half;
    }
    void finish() {
        if (kind == in) actor->opacity = 1;
        // A twinkle first comes here as `in`, turns into `away` and waits again. Zeroing stays
        // lets the second finish() through to destroy().
        if (stays > 0) {
            kind = away;
            delay = std::exchange(stays, 0);
            return;
        }
        if (kind == out) actor->visible = false;
        if (kind == away) actor->destroy();
        remove();
    }
};
OBJECT(ActorFade, Instance).no_sprite();

static void fade(Instance& actor, ActorFade::Kind kind, int delay, double half = 0.5, int stays = 0) {
    if (actor.is_dead()) return;
    ActorFade& fade = create<ActorFade>(0, 0);
    fade.actor = actor;
    fade.kind = kind;
    fade.delay = delay;
    fade.half = half;
    fade.stays = stays;
    fade.begin();
}
void fade_in(Instance& actor, int delay, double half) { fade(actor, ActorFade::in, delay, half); }
void fade_out(Instance& actor, int delay) { fade(actor, ActorFade::out, delay); }
void fade_away(Instance& actor, int delay) { fade(actor, ActorFade::away, delay); }

void twinkle(Instance& actor, int delay, int frames) { fade(actor, ActorFade::in, delay, 0.5, frames); }

void Glory::step(Instance& it) {
    constexpr int brightest = 20, first_blink = 2 * brightest + 60;
    constexpr double fade_speed = 0.05, blink_speed = 0.07;
    age++;
    // Rises and falls in a straight line: 0.5 at age 10, 1 at 20, and 0 from 40 on.
    white = std::max(0.0, 1 - std::abs(age - brightest) * fade_speed);
    if (age == brightest) dust_burst(it, sprSparkle_gold, 1, glorious);
    if (age <= first_blink) return;
    phase += blink_speed;
    it.opacity = (std::sin(phase) + 1) / 2;
}

// ---- A colour over the view that clears: scenes begin with dark ones, and flash with white ones

class ViewFade : public Instance {
public:
    Colour colour = Ink;
    double alpha = 1, fade = 0.075;  // lost a frame
    void created() override {
        // Bright flashes in a row hurt some eyes: beyond three a second they are faint.
        constexpr int most = 3;
        static int last[most], next = 0;
        if (colour != White) return;
        int now = game::frames_played();
        // The array is shared by all fades, and next points at the oldest of the last three full
        // flashes. After flashes at 100, 110 and 120, one at 150 is only 50 from the oldest and
        // turns faint. It is not recorded, so at 160 a full one may come. A 0 marks an unused
        // slot.
        if (last[next] > 0 && now - last[next] < 60) {
            strength = 0.2;
            return;
        }
        last[next] = now;
        next = (next + 1) % most;
    }
    void end_step() override {
        // At 0.075 the colour is gone on the 14th step, at the 0.003 of the credits on about the
        // 334th.
        alpha = approach(alpha, 0, fade);
        if (alpha == 0) destroy();
    }
    void draw(Canvas& canvas) override { canvas.fill(colour, alpha * strength); }

private:
    double strength = 1;
};
OBJECT(ViewFade, Instance).no_sprite().depth(-100000);

VARIANT(objTransition, ViewFade, {});
VARIANT(objTransition_1, ViewFade, {});
VARIANT(objTransition_2, ViewFade, { colour = White; });
VARIANT(objTransition_3, ViewFade, { colour = White; });
VARIANT(objTransition_credits, ViewFade, { fade = 0.003; });

// ---- Covers: after a while they close over the scene

// A little larger than the view, so that a shake shows no gap.
static auto plain(Colour colour) {
    return [colour](Picture& picture, int) { std::fill(picture.pixels.begin(), picture.pixels.end(), colour); };
}
// With Cover's position of (176, 110) this spans -8 to 360 and -8 to 232, eight pixels beyond the
// view on each side.
constexpr Sprite::Shape cover_shape{.width = 368, .height = 240, .origin = {184, 118}};
SPRITE(sprtransblack, cover_shape, plain(Ink));
SPRITE(sprtranswhite, cover_shape, plain(White));

class Cover : public Instance {
public:
    bool fade_out = false;
    explicit Cover(int delay = 1) : delay(delay) {}
    void created() override {
        x = 176;
        y = 110;
        opacity = 0;
        alarm[0] = delay;
    }
    void alarm0() override { fade_out = true; }
    void step() override {
        if (fade_out) opacity = std::min(opacity + 0.01, 1.0);
    }

private:
    int delay;
};
OBJECT(Cover, Instance).sprite(sprtransblack).depth(-100000);

class objtransblack : public Cover {
public:
    objtransblack() : Cover(70) {}
    void created() override {
        Cover::created();
        // The cover is full at about 70 + 100 = 170, so the room changes after some 50 frames of
        // plain black.
        alarm[1] = 220;
    }
    void alarm1() override {
        put_away<objPlayer1>();
        go_to_next_room();
    }
};
OBJECT(objtransblack, Cover);

class objtransblack2 : public Cover {
public:
    void created() override {
        Cover::created();
        // Closed by about 101; the player is put away behind it at 200, and the cover stays.
        alarm[1] = 200;
    }
    void alarm1() override { put_away<objPlayer1>(); }
};
OBJECT(objtransblack2, Cover);

class objtransblack3 : public Cover {
public:
    bool fast_fade = false;
    objtransblack3() : Cover(70) {}
    void alarm3() override { fast_fade = true; }  // set by whoever has finished behind it
    void step() override {
        Cover::step();
        if (!fast_fade) return;
        // The base step still adds 0.01, so a full cover clears by about 0.09 a step.
        opacity = std::max(opacity - 0.1, 0.0);
        if (opacity == 0) destroy();
    }
};
OBJECT(objtransblack3, Cover);
STANDS_STILL(objtransblack3);

class objtranswhite : public Cover {
public:
    objtranswhite() : Cover(450) {}
    void created() override {
        Cover::created();
        alarm[2] = 700;
    }
    void alarm2() override { go_to(roomTakeIn2); }
};
OBJECT(objtranswhite, Cover).sprite(sprtranswhite);

class obj_fade_passend : public Cover {  // from the cell into his mind
public:
    obj_fade_passend() : Cover(40) {}
    void created() override {
        Cover::created();
        alarm[1] = 250;
    }
    void alarm1() override { go_to(roomShadowLevel_1); }
};
OBJECT(obj_fade_passend, Cover);

// Night falls, wherever the view is. Rooms put it away until the moon calls for it.
static WorldLook starry_night() {
    WorldLook look = mind_look;
    constexpr Colour night[] = {0x0c0a24, 0x17153c, 0x2b2a5e, 0x54418a};
    std::copy(std::begin(night), std::end(night), look.sky);
    look.stars = 70;
    look.body = {};
    return look;
}
SPRITE(sprSky_pass, cover_shape, [](Picture& picture, int) {
    picture = draw_sky(starry_night(), picture.width, picture.height);
    // A band 100 rows high that climbs one row in two columns, its middle at 140 - x / 2. max()
    // cuts it off at the top of the picture; its lower end, at most 190, stays inside the 240
    // rows.
    for (int x = 0; x < picture.width; x++)  // the Milky Way
        for (int y = std::max(0, 90 - x / 2); y < 190 - x / 2; y++) {
            const double thick =
                (1 - std::abs(y - 140 + x / 2.0) / 50) * (0.45 + 0.7 * brush::lumps(x / 17.0, (y + x / 2.0) / 9, 7));
            // Whole levels with dithered steps between them: 2.3 gives 2, and 3 at some pixels.
            // Squared over 40, that mixes in 0.1 or 0.225.
            const double haze = std::floor(thick * 4) + dithers(x, y, thick * 4 - std::floor(thick * 4));
            picture.at(x, y) =
                mix(picture.at(x, y), Lilac[2], brush::scatter(x, y) < thick / 24 ? 1 : haze * haze / 40);
        }
});

class objSky_pass : public Cover {
public:
    objSky_pass() : Cover(70) {}
    // Adding canvas.left keeps it with the view as that moves sideways.
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, 0, canvas.left + x, y, {.opacity = opacity}); }
};
OBJECT(objSky_pass, Cover).sprite(sprSky_pass).depth(150);

// ---- Slow ones over the whole room

class witefade : public Instance {
public:
    double fade_alpha = 0, fade_speed = 0.008;
    int hold_time = whole(game_speed);
    bool holding = false;
    void created() override { play(snd_demonhaze); }
    void step() override {
        if (holding) return;
        fade_alpha += fade_speed;
        // The sum of 125 steps of 0.008 may miss 1 by a hair, so half a step is allowed. After
        // that, holding keeps later steps from setting the alarm anew, which would put off the
        // change of room for ever.
        if (fade_alpha < 1 - fade_speed / 2) return;
        fade_alpha = 1;
        holding = true;
        alarm[0] = hold_time;
    }
    void alarm0() override {
        stop(snd_kaizo2level);
        go_to(roomTransition_Waterhc2);
    }
    void draw(Canvas& canvas) override { canvas.fill(White, fade_alpha); }
};
OBJECT(witefade, Instance).no_sprite().depth(-9999);

class level10fade : public Instance {
public:
    double esc_fade_alpha = 0, fade_duration = 2;  // seconds
    void step() override { esc_fade_alpha = std::min(esc_fade_alpha + 1 / (game_speed * fade_duration), 1.0); }
    void draw(Canvas& canvas) override { canvas.fill(Ink, esc_fade_alpha); }
};
OBJECT(level10fade, Instance).no_sprite().depth(-9e12);

class objTwo_runintro_fade : public level10fade {  // the end of the prologue
public:
    void step() override {
        level10fade::step();
        // The added fractions may end just short of 1, hence the small allowance.
        if (esc_fade_alpha < 1 - 1e-9) return;
        destroy();
        go_to(roomMainMenu_clean);
    }
};
OBJECT(objTwo_runintro_fade, level10fade);
