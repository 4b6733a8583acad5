// Two friends answer. Each has half a rainbow: it takes both to shift her.
#include <numbers>

#include "art/rainbow.h"
#include "cast/devil.h"
#include "cast/steward.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"

class objclay_head_prisonroom;
class objShake_demon;
class rainbowbeam_devil;
class rainbowbeam_devil_f;
class rainbowbeam_doom;
class rainbowbeam_doom_f;
class yellowdevil_pac;

constexpr double behind_him = 8;

// The balls open behind his chair, which would hide their faces. So each is seen to step aside, past the officer who
// ducks there, while his place stays where the ball was.
constexpr double steward_aside = -53, devil_aside = 46;

// ---- Zarerariz Vizovudi

class doomsday_pac : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        dust_burst(*this, sprSparkle_gold);
    }
    void step() override { aside = approach(aside, steward_aside, 1.2); }
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, frame, x + aside, y); }
    void alarm0() override { act(cast()); }

private:
    Script cast() {
        show(sprHead_cast, 0.3);
        co_await after(15);
        create<rainbowbeam_doom>(155, 156);
    }
    double aside = 0;
};
OBJECT(doomsday_pac, Instance).sprite(sprdoomsday_pac).depth(behind_him);

// ---- The Yawning Lord Yellow Devil

// He winds up like a pitcher, and lets it out through all ten fingers.
static std::vector<DevilPose> casting() {
    std::vector<DevilPose> poses;
    for (int frame = 0; frame < 18; frame++) {
        const double back = std::sin(std::min(frame / 9.0, 1.0) * std::numbers::pi),
                     up = std::clamp((frame - 6) / 7.0, 0.0, 1.0);
        poses.push_back({.lift = 2 * up - 4 * back,
                         .tilt = -8 * up + 12 * back,
                         .near_foot = {-7 - 3 * up, 0},
                         .far_foot = {7 + 3 * up, 5 * back},
                         .near_hand = {-22 - 2 * back, 13 + 29 * up - 8 * back},
                         .far_hand = {22 - 4 * up, 14 + 30 * up - 6 * back},
                         .lid = 0.2 - 0.2 * up,
                         .pupil = 0.55 - 0.15 * up});
    }
    return poses;
}
const Sprite spr_demon_wave_mod = devil::sprite("spr_demon_wave_mod", casting());

class yellowdevil_pac : public objEntity {
public:
    yellowdevil_pac() { slide_on(); }
    void created() override {
        objEntity::created();
        animation_speed = 0.2;
        dust_burst(*this, sprSparkle_gold);
    }
    void alarm0() override { act(cast()); }
    void step() override {
        if (sprite == &spr_demon_wave_mod && frame >= sprite->frames - 1) animation_speed = 0;
        aside = approach(aside, devil_aside, 1);
    }
    void draw(Canvas& canvas) override {
        const bool walks = aside < devil_aside;
        canvas.sprite(walks ? spr_demon_run_mod : *sprite, frame, x + aside, y, {.xscale = walks ? 1 : stretch.x});
        stretch.x = -1;  // he has seen who called
    }

private:
    Script cast() {
        show(spr_demon_wave_mod, 1);
        co_await after(15);
        create<rainbowbeam_devil>(199, 171);
    }
    double aside = 0;
};
OBJECT(yellowdevil_pac, objEntity).sprite(spr_demon_idle).depth(behind_him);

// ---- The rainbow

namespace {

constexpr double band_count = std::size(rainbow_colours);

Point her_place() {
    const Instance* she = first(info<objclay_head_prisonroom>);
    return she ? she->place() : Point{176, 54};
}

// Grows wider on its way, and ripples.
void ribbon(Canvas& canvas, Point from, Point to, double reach, int time) {
    constexpr int pieces = 14;
    const double way = direction_to(from, to);
    auto edge = [&](int piece, double band) {
        const double along = reach * piece / pieces;
        const double off = (band - band_count / 2) * (1.3 + 3.2 * along) + 3 * along * wave(time - 3 * piece, 24);
        return from + polar(distance(from, to) * along, way) + polar(off, way - 90);
    };
    for (int piece = 0; piece < pieces; piece++)
        for (int band = 0; band < band_count; band++) {
            const Point a = edge(piece, band), b = edge(piece, band + 1), c = edge(piece + 1, band + 1),
                        d = edge(piece + 1, band);
            canvas.triangle(a, b, c, rainbow_colours[band], 0.9);
            canvas.triangle(a, c, d, rainbow_colours[band], 0.9);
        }
}

// Half of the sky behind her, to the left or to the right.
void half_a_sky(Canvas& canvas, Point middle, bool left, double light, int time) {
    constexpr int rays = 12;
    for (int ray = 0; ray < rays; ray++) {
        const double from = (left ? 90 : -90) + 180.0 * ray / rays;
        const Colour colour = rainbow_colours[(ray + time / 6) % std::size(rainbow_colours)];
        canvas.triangle(middle, middle + polar(300, from), middle + polar(300, from + 180.0 / rays), colour, light);
    }
}

}

// It lasts for as long as she does.
class LastingBeam : public Instance {
public:
    bool is_left = true;
    int age = 0;
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        half_a_sky(canvas, her_place(), is_left, std::min(age / 40.0, 1.0) * (0.3 + 0.08 * wave(age, 40)), age);
        ribbon(canvas, place() + Point{is_left ? steward_aside : devil_aside, 0}, her_place(), 1, age);
    }
};
OBJECT(LastingBeam, Instance).no_sprite().depth(101);

VARIANT(rainbowbeam_doom_f, LastingBeam, {});
class rainbowbeam_devil_f : public LastingBeam {
public:
    rainbowbeam_devil_f() { is_left = false; }
    void created() override { create<objShake_demon>(x, y); }
};
OBJECT(rainbowbeam_devil_f, LastingBeam);

// On its way up. Only the length of its animation matters: it is drawn anew each time.
SPRITE(sprrainbowbeam, {.width = 1, .height = 1, .frames = 450}, [](Picture&, int) {});

class CastBeam : public Instance {
public:
    const Type* lasting = &info<rainbowbeam_doom_f>;
    double aside = steward_aside;
    CastBeam() { animation_speed = 9; }
    void animation_end() override { destroy(); }
    void destroyed() override { create(*lasting, x, y); }
    void draw(Canvas& canvas) override {
        ribbon(canvas, place() + Point{aside, 0}, her_place(), frame / sprite->frames,
               static_cast<int>(frame / animation_speed));
    }
};
OBJECT(CastBeam, Instance).sprite(sprrainbowbeam).depth(101);

VARIANT(rainbowbeam_doom, CastBeam, {});
VARIANT(rainbowbeam_devil, CastBeam, {
    lasting = &info<rainbowbeam_devil_f>;
    aside = devil_aside;
});

// ---- Two friends, or two beams, are one sound.

class obj_pac_rainbow_sound_manager : public Instance {
public:
    bool pacify_played = false, rainbow_played = false;
    void step() override {
        if (!pacify_played && (exists<doomsday_pac>() || exists<yellowdevil_pac>())) {
            pacify_played = true;
            play(snd_pacify);
        }
        if (!rainbow_played && (exists<rainbowbeam_doom>() || exists<rainbowbeam_devil>())) {
            rainbow_played = true;
            play(snd_teamrainbow);
        }
    }
};
OBJECT(obj_pac_rainbow_sound_manager, Instance).no_sprite();
