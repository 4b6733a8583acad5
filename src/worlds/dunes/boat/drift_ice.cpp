// Ice that hangs in the leg boat's way, to be run through.
#include "art/figure.h"
#include "music/sounds.h"
#include "physics/senses.h"
#include "physics/terrain.h"
#include "props/props.h"
#include "runtime/chance.h"
#include "worlds/dunes/sea.h"

// Makes the two kinds of floating ice that the leg boat breaks by running into them. DriftIce
// holds what they share: it hangs without gravity, breaks at the touch of the boat's leg box and
// shakes the picture. The thin kind adds nothing to that, while the thick kind also stops the boat
// and makes a sound as it is destroyed.
class objChainHitBox_legs;
class objPlayer1_boatleg;
class objShake;

constexpr Ramp thick_ice{Sea[1], Sea[2], Sea[3], Sea[4]};

static void ice_cube(Figure& f, const Ramp& tones, int frame) {
    f.dot({1, 1}, tones[3], 14, 14)
        .dot({1, 1}, tones[2], 12, 12)
        .dot({1, 1}, tones[1], 13, 2)
        .dot({1, 1}, tones[1], 2, 12);
    f.dot({2, 14}, tones[4], 13, 1)
        .dot({14, 2}, tones[4], 1, 13)
        .stroke({{11, 4}, {8, 8}, {10, 11}, {8, 13}}, tones[4]);
    // The glint crosses in frames 0 to 7, and the other 12 frames are still. At 0.3 frames a step,
    // it returns about every 67 steps.
    if (frame < 8) f.stroke({{3.0 + frame, 7}, {6.0 + frame, 4}}, White);
}
constexpr Sprite::Shape cube_shape{.width = 16, .height = 16, .origin = {8, 8}, .frames = 20};
SPRITE(spriceblockbreak, cube_shape, [](Figure& f, int frame) { ice_cube(f, ice, frame); });
SPRITE(spriceblockbreak_2, cube_shape, [](Figure& f, int frame) { ice_cube(f, thick_ice, frame); });
SPRITE(spriceblockpieces, {.width = 9, .height = 9, .origin = {4.5, 4.5}, .frames = 6}, [](Figure& f, int frame) {
    // Steps of 61 degrees turn the six shards to 0, 61 and so on up to 305, so no two lie alike.
    const Point middle{4.5, 4.5}, tip = middle + polar(3.8, 61 * frame), back = middle + polar(3, 61 * frame + 190);
    f.flat({tip, middle + polar(3, 61 * frame + 100), back}, ice[1])
        .flat({tip, back, middle + polar(2.6, 61 * frame + 280)}, ice[3]);
    f.outline(Colour{});
});

class DriftIce : public Prop {
public:
    DriftIce() {
        animation_speed = 0.3;
        fall_damage = fall_damage_min_speed = 4;
        fall_damage_max_speed = 7;
        grav = 0;
        fallthrough = knocks = true;
        pieces = &spriceblockpieces;
    }
    void step() override {
        Prop::step();
        if (has_sunk(*this)) destroy();
    }
    void be_run_down() {
        destroy();
        create<objShake>(x, y);
    }
};
OBJECT(DriftIce, Prop).depth(1).touches<objChainHitBox_legs>(&DriftIce::be_run_down);

KIND(objiceblockbreak, DriftIce, spriceblockbreak, {});

// The thick kind.
class objiceblockbreak_2 : public DriftIce {
public:
    void destroyed() override {
        DriftIce::destroyed();
        // The boat loses its speed at once, and its own alarm 0 follows a step later.
        for (Instance& boat : all(info<objPlayer1_boatleg>)) {
            static_cast<objEntity&>(boat).move_speed = 0;
            boat.alarm[0] = 1;
        }
        // All thick blocks share this pointer. A stack broken in one go therefore makes one sound,
        // and a new one is chosen when the last has ended. It is null until the first break.
        static const Sound* last_ice_break_sound = nullptr;
        if (last_ice_break_sound && playing(*last_ice_break_sound)) return;
        last_ice_break_sound = choose({&snd_boxhit1, &snd_boxhit2});
        play(*last_ice_break_sound);
    }
};
OBJECT(objiceblockbreak_2, DriftIce).sprite(spriceblockbreak_2);
