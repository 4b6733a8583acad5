// Armoured pills with four hatches. They are afraid of everything, in all directions.
#include "art/filters.h"
#include "art/remains.h"
#include "effects/blood.h"
#include "effects/chrome.h"
#include "effects/effects.h"
#include "enemies/shots.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "worlds/sunken/anchored.h"

// Draws the mites and their spikes in code and runs the mites' endless round of fright. One
// drawing function turns a pose into a picture, and each sprite is a small rule from frame number
// to pose. The mite's script puts these sprites on in turn and lets go of four spikes at the
// height of it; from then on each spike flies by itself.
class objthought_hellfire;

namespace {

// The order of the fields matters: sprMite_hold2 fills them by position, without names.
struct MitePose {
    double plump = 0;  // pixels of held breath
    double spike = 0;  // how far they stick out
    bool open = false, flushed = false;
    enum { calm, blinking, staring, strained } eyes = calm;
    double shiver = 0;
};

void mite(Figure& f, const MitePose& pose) {
    const double size = 5.6 + pose.plump;
    const Ramp shell = pose.flushed ? Blood : Ramp{0xffc090, Ember[1], Ember[2], Ember[3]};
    f.group({.at = {pose.shiver, 0}}, [&] {
        f.ball({0, 0}, size, shell);
        for (double side : {0, 90, 180, 270}) {
            f.group({.tilt = side}, [&] {
                // Rounded so that the hatches sit on whole pixels while the body swells: calm, 5.6
                // gives a rim of 7, full of breath, 6.6 gives 8, and after the shot, 5.0 gives 6.
                const double rim = std::round(size) + 1;
                // At its longest the tip lies at 8 + 3 + 1 = 12, which is half the frame. A longer
                // spike would be cut off.
                if (pose.spike > 0) f.flat({{rim, -1.6}, {rim + pose.spike + 1, 0}, {rim, 1.6}}, White);
                // All four hatches are one drawing turned round, so the lighter steel for the top
                // and left ones has to be chosen by side.
                f.flat({{rim - 2, -2}, {rim, -2}, {rim, 2}, {rim - 2, 2}}, Steel[side == 90 || side == 180 ? 1 : 2]);
                f.flat({{rim - 1, -1}, {rim, -1}, {rim, 1}, {rim - 1, 1}}, pose.open ? Ink : Steel[3]);
            });
        }
        f.dot({-4, -2}, Ink, 8, 4).dot({-3, 2}, shell[4], 6, 1);  // the slit of its visor
        for (double eye : {-3, 1}) {
            if (pose.eyes == MitePose::calm) f.dot({eye, -1}, Gold[1], 2, 2);
            if (pose.eyes == MitePose::blinking) f.dot({eye, 0}, Gold[2], 2, 1);
            if (pose.eyes == MitePose::staring) f.dot({eye, -2}, White, 2, 3);
            // The extra pixel sits at the outer end of each eye, one higher, which pulls them into
            // a grimace.
            if (pose.eyes == MitePose::strained) f.dot({eye, 0}, White, 2, 1).dot({eye < 0 ? -3.0 : 2, -1}, White);
        }
    });
}

// The frames leave room for the spikes.
constexpr Sprite::Shape shape(int frames) {
    // The body box stays the same in all poses built on this, so neither held breath nor spikes
    // change it.
    return {.width = 24, .height = 24, .origin = {12, 12}, .frames = frames, .body = {6, 6, 18, 18}};
}
template <class Poses>
auto posed(Poses pose) {
    // The pose rule is captured by value, because the returned function outlives this call.
    return [pose](Figure& f, int frame) { f.group({.at = {12, 12}}, [&] { mite(f, pose(frame)); }); };
}

}

SPRITE(sprMite, shape(6), posed([](int i) { return MitePose{.eyes = i == 4 ? MitePose::blinking : MitePose::calm}; }));
SPRITE(sprMite_prep, shape(7),
       posed([](int i) { return MitePose{.open = i > 2, .eyes = i == 1 ? MitePose::blinking : MitePose::calm}; }));
SPRITE(sprMite_hold1, shape(5),
       posed([](int i) { return MitePose{.spike = i ? 2.0 : 1, .open = true, .eyes = MitePose::staring}; }));
SPRITE(sprMite_hold2, shape(2),
       posed([](int i) { return MitePose{1, 3, true, true, MitePose::strained, i ? -1.0 : 0}; }));
// The body is slack for two frames, and no spikes are drawn, as they have just left.
SPRITE(sprMite_shoot, shape(5),
       posed([](int i) { return MitePose{.plump = i < 2 ? -0.6 : 0, .open = true, .eyes = MitePose::strained}; }));
SPRITE(sprMite_return, shape(5),
       posed([](int i) { return MitePose{.open = i < 2, .eyes = i < 3 ? MitePose::blinking : MitePose::calm}; }));
SPRITE(sprMite_dead, {.width = 18, .height = 18, .origin = {9, 9}, .frames = 3},
       corpse([](Figure& f) { mite(f, {.open = true, .eyes = MitePose::blinking}); }));
MONOCHROME(sprMite_mono, sprMite);
MONOCHROME(sprMite_prep_mono, sprMite_prep);
MONOCHROME(sprMite_hold1_mono, sprMite_hold1);
MONOCHROME(sprMite_hold2_mono, sprMite_hold2);
MONOCHROME(sprMite_shoot_mono, sprMite_shoot);
MONOCHROME(sprMite_return_mono, sprMite_return);
MONOCHROME(sprMite_dead_mono, sprMite_dead);

// ---- Spikes

static auto spike_toward(double direction) {
    return [direction](Figure& f, int frame) {
        f.group({.at = {6, 6}, .tilt = direction}, [&] {
            f.flat({{-5, -3.4}, {6, 0}, {-5, 3.4}, {-3, 0}}, frame ? Blood[1] : Blood[2]);
            f.flat({{-1, -2.2}, {7, 0}, {-1, 2.2}}, White);
        });
    };
}
// The picture is turned but the body box is not, so upright and level spikes each need their own.
static constexpr Sprite::Shape upright{.width = 12, .height = 12, .origin = {6, 6}, .frames = 2, .body = {4, 2, 8, 10}},
    level{.width = 12, .height = 12, .origin = {6, 6}, .frames = 2, .body = {2, 4, 10, 8}};
SPRITE(sprMite_spike, upright, spike_toward(90));
SPRITE(sprMite_spikedown, upright, spike_toward(270));
SPRITE(sprMite_spikeleft, level, spike_toward(180));
SPRITE(sprMite_spikeright, level, spike_toward(0));
MONOCHROME(sprMite_spike_mono, sprMite_spike);
MONOCHROME(sprMite_spikedown_mono, sprMite_spikedown);
MONOCHROME(sprMite_spikeleft_mono, sprMite_spikeleft);
MONOCHROME(sprMite_spikeright_mono, sprMite_spikeright);

class MiteSpike : public Shot {
public:
    double heading = 90;

    MiteSpike() {
        hp = 2;
        animation_speed = 0.1;
        contact.lift = 1;
        trail = {&sprDust, 0.1};
        burst = {&sprDust};
    }
    // The heading must already be set here, since the flight starts at once. Only the upward spike
    // makes the sound, so a volley without it would be silent.
    void created() override {
        Shot::created();
        if (room.name == roomChromeStage_4) sprite = as_the_room_has_it(sprite);
        move(2, heading);
        if (heading == 90) sound_off(snd_budshot);  // for the whole volley
    }
};
OBJECT(MiteSpike, Shot);
KIND(objMite_spike, MiteSpike, sprMite_spike, {});
KIND(objMite_spikedown, MiteSpike, sprMite_spikedown, { heading = 270; });
KIND(objMite_spikeleft, MiteSpike, sprMite_spikeleft, { heading = 180; });
KIND(objMite_spikeright, MiteSpike, sprMite_spikeright, { heading = 0; });

// ---- The mites

class Mite : public Anchored {
public:
    Mite() { hp = 4; }
    void created() override {
        Anchored::created();
        act(keep_everybody_away());
    }

private:
    // The first volley comes at 30 + 30 + 20 + 20 = 100, and the others follow every 110, the sum
    // of the five waits in the loop. It never looks for a target.
    Script keep_everybody_away() {
        co_await after(30);
        while (true) {
            wear(sprMite_prep);
            co_await after(30);
            wear(sprMite_hold1);
            co_await after(20);
            wear(sprMite_hold2);
            co_await after(20);
            wear(sprMite_shoot);
            // All four start from the mite's own middle, and their kinds alone decide where they
            // go.
            create<objMite_spike>(x, y);
            create<objMite_spikeleft>(x, y);
            create<objMite_spikeright>(x, y);
            create<objMite_spikedown>(x, y);
            squash();
            co_await after(20);
            wear(sprMite_return);
            co_await after(20);
        }
    }
    void wince() override {
        play(snd_damage);
        squash();
        bleed(place(), 2);
    }
    void die() override {
        leave_corpse(*this, is_mono() ? sprMite_dead_mono : sprMite_dead);
        play(snd_damage);
        create<objSoul>(x, y);
    }
};
OBJECT(Mite, Anchored).sprite(sprMite).depth(undimmed_by_water);
VARIANT(objMite, Mite, {});
// Differs from objMite only in its thought; looks and timing are the same.
VARIANT(objMite_hellfire, Mite, { thought = &info<objthought_hellfire>; });
