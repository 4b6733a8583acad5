// Placed dangers and launchers: spikes, springs and the turning bar.
#include "art/figure.h"
#include "art/filters.h"
#include "effects/chrome.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/pause.h"
#include "state/room_names.h"

class objPlayer;
class obj_deadnew;

// ---- Spikes. Named after where they point; the plain ones stand on the ground.

static auto spikes(double turned) {
    // Nothing here moves, so the frame number is ignored. The spikes are drawn pointing up and
    // then turned about (8, 8), the middle of the 16 by 16 picture, so that one drawing serves all
    // four directions.
    return [turned](Figure& f, int) {
        f.group({.at = {8, 8}, .tilt = turned}, [&] {
            for (double x : {-4.5, 4.5, 0.0}) {
                f.limb({x, 5.5}, {x, x == 0 ? -1.5 : 0.5}, {2.6, 0.6}, Steel)
                    .dot({x - 0.5, x == 0 ? -1.0 : 1.0}, White, 1, 2);
            }
            f.block({0, 6}, {7, 1.4}, Steel[4], 9);
            for (double x : {-6, 3}) f.dot({x, 4}, Mint[2], 2, 2).dot({x, 4}, Mint[1]);  // barnacles
        });
    };
}
static constexpr Sprite::Shape spike(const Box& body) {
    return {.width = 16, .height = 16, .origin = {8, 8}, .body = body};
}
// The touch box is written out for each direction, as turning the drawing does not turn it. It
// covers the half of the picture at the foot of the spikes: here y 8 to 16, and for those that
// point down y 0 to 8.
SPRITE(sprSpikes_water, spike({2, 8, 14, 16}), spikes(0));
SPRITE(sprSpikesbottom_water, spike({2, 0, 14, 8}), spikes(180));
SPRITE(sprSpikesleft_water, spike({8, 2, 16, 14}), spikes(90));
SPRITE(sprSpikesright_water, spike({0, 2, 8, 14}), spikes(270));
MONOCHROME(sprSpikes_water_mono, sprSpikes_water);

class Spikes : public objEntity {
public:
    double damage = 200, knockback = 3;

    Spikes() {
        // So large that an ordinary blow does not wear it down: a double holds about 16 digits, so
        // 1e58 - 200 is still 1e58.
        hp = 1e58;
        feel_every_fall();
        stay_put();
    }
    void strike(Instance& touched);
};

// The cast is unchecked, so this may only be registered for classes derived from objEntity. Both
// sides are pushed along the line between the middles of their boxes, the victim away and the
// spikes back.
void Spikes::strike(Instance& touched) {
    objEntity& victim = static_cast<objEntity&>(touched);
    double away = direction_to(box().middle(), victim.box().middle());
    // Added, not set: two strikes before it is used up ask for 400.
    victim.take_damage += damage;
    victim.add_speed(knockback, away);
    // y grows downward, so this lifts. A victim straight above gains 3 + 1 = 4 upward, one at the
    // same height 3 sideways and 1 upward.
    victim.vsp -= 1;
    add_speed(-knockback, away);
    play(snd_damage);
}

class objSpikes_water : public Spikes {
public:
    void created() override {
        Spikes::created();
        // Of the spikes here, the plain ones alone have a monochrome twin, so they alone ask for
        // the room's picture.
        sprite = as_the_room_has_it(sprite);
        if (room.name.starts_with("roomPasFinale_phase")) visible = false;  // felt all the same
    }
};
class objSpikesbottom_water : public Spikes {};
class objSpikesleft_water : public Spikes {};
class objSpikesright_water : public Spikes {};
class objSpikes_water_1 : public Spikes {};  // for show

OBJECT(Spikes, objEntity).sprite(sprSpikes_water);
OBJECT(objSpikes_water, Spikes).touches<objPlayer>(&Spikes::strike).touches<obj_deadnew>(&Spikes::strike);
STAYS_IN_SIGHT(objSpikes_water);
OBJECT(objSpikesbottom_water, Spikes).sprite(sprSpikesbottom_water).touches<objPlayer>(&Spikes::strike);
STAYS_IN_SIGHT(objSpikesbottom_water);
OBJECT(objSpikesleft_water, Spikes)
    .sprite(sprSpikesleft_water)
    .touches<objPlayer>(&Spikes::strike)
    .touches<obj_deadnew>(&Spikes::strike);
STAYS_IN_SIGHT(objSpikesleft_water);
OBJECT(objSpikesright_water, Spikes)
    .sprite(sprSpikesright_water)
    .touches<objPlayer>(&Spikes::strike)
    .touches<obj_deadnew>(&Spikes::strike);
STAYS_IN_SIGHT(objSpikesright_water);
// Neither this class nor Spikes registers a handler for touches, so strike() is not called for
// these.
OBJECT(objSpikes_water_1, Spikes);

// ---- Springs: mushrooms that throw whoever touches them, once for each wobble

static auto mushroom(const Ramp& cap, const Ramp& dots, double turned = 0) {
    // The ramps come in as references but are captured by value, so the painter has its own copies
    // and may outlive the arguments.
    return [=](Figure& f, int frame) {
        // Pressed down, then up and over, then calmer.
        constexpr double heights[] = {0, -3, 5, 6, 3, -2, -1, 2, 1, -1, 0, 1};
        // The cap gets narrower as it rises and wider as it is pressed. Frame 3 has up = 6, so
        // wide is 8 - 2.1 = 5.9; frame 1 has up = -3, so wide is 9.05. The table needs an entry
        // for each of the shape's 12 frames.
        double up = heights[frame], wide = 8 - up * 0.35;
        f.group({.at = {12, 16}, .tilt = turned}, [&] {
            f.limb({0, 6}, {0, 0 - up}, {3, 2.5}, Bone);
            f.ball({0, 1 - up}, {wide, 5 + up * 0.2}, cap, 0.15);
            f.ball({-3.5, -1.5 - up}, {1.6, 1.3}, dots).ball({2.5, -2 - up}, {2, 1.5}, dots);
            f.dot({-2, 4 - up / 3}, Ink, 1, frame ? 2 : 1).dot({1, 4 - up / 3}, Ink, 1, frame ? 2 : 1);
        });
    };
}
// The cap alone throws: so a contact is over in a frame or two.
static constexpr Sprite::Shape spring{
    .width = 24, .height = 24, .origin = {12, 16}, .frames = 12, .body = {5, 13, 19, 18}};
// The turned mushroom needs a box of its own: 5 wide and 14 high, where the upright one has 14 by
// 5.
static constexpr Sprite::Shape spring_right{
    .width = 24, .height = 24, .origin = {12, 16}, .frames = 12, .body = {11, 9, 16, 23}};
SPRITE(sprSpringUp, spring, mushroom(Pink, Lilac));
SPRITE(sprSpringOther, spring, mushroom(Lilac, Pink));
SPRITE(sprSpringUpPurple, spring, mushroom(Lilac, Bone));
SPRITE(sprSpringUpPurple_RIGHT, spring_right, mushroom(Lilac, Bone, 270));
SPRITE(sprSpringUpPurpleHIGH, spring, mushroom(Lilac, Gold));

class Spring : public Instance {
public:
    // The angle is in degrees: 90 throws up, 0 to the right. bounce is the speed of the throw.
    double angle = 90, bounce = 7;
    bool active = true;

    void created() override { animation_speed = 0; }
    // A throw clears active and starts the wobble, and animation_end() sets it again. Without the
    // flag, a body still in touch would be thrown anew in the next frame.
    void throw_off(objEntity& body) {
        if (active) {
            // Replaces the body's speed, so a long fall before the touch neither weakens nor
            // strengthens the throw.
            body.set_speed(bounce, angle);
            animation_speed = 1;
            active = false;
        }
        if (view.box().meets(box())) sound();  // some residents hop on one all day
    }
    void animation_end() override {
        active = true;
        // Back to the resting picture, and held there until the next throw starts the animation.
        animation_speed = frame = 0;
    }
    virtual void sound() {}
};
class objSpringUp : public Spring {
    void sound() override { play(snd_tosssnowball); }
};
class objSpringOther : public Spring {};
class objSpringUpPurple : public Spring {};
class objSpringUpPurple_RIGHT : public Spring {
public:
    objSpringUpPurple_RIGHT() { angle = 0, bounce = 9; }
};
class objSpringUpPurpleHIGH : public Spring {  // as fast as the body can
public:
    objSpringUpPurpleHIGH() { bounce = 1000; }
    void sound() override {
        if (room.name == roomCloudLevel_7) play(snd_spring);
    }
};

// The springs below add only their pictures; the throw is registered here, on their base.
OBJECT(Spring, Instance).touches(&Spring::throw_off);
OBJECT(objSpringUp, Spring).sprite(sprSpringUp);
OBJECT(objSpringOther, Spring).sprite(sprSpringOther);
OBJECT(objSpringUpPurple, Spring).sprite(sprSpringUpPurple);
OBJECT(objSpringUpPurple_RIGHT, Spring).sprite(sprSpringUpPurple_RIGHT);
OBJECT(objSpringUpPurpleHIGH, Spring).sprite(sprSpringUpPurpleHIGH);

// ---- The turning bar: whoever touches it sees to his own death

SPRITE(sprCrossbar, {.width = 82, .height = 18, .origin = {41, 9}, .exact = true}, [](Figure& f, int) {
    f.block({41, 9}, {39, 3}, Wood, 9).dot({3, 7}, Wood[1], 76);
    for (int i = 0; i < 8; i++) {  // nails, points outward
        // From the fifth nail on, 6 more pixels leave room for the hub at 41: the fourth stands at
        // 33, the fifth at 48 instead of 42.
        double x = 6 + i * 9 + (i > 3 ? 6 : 0);
        f.flat({{x - 1, 6}, {x + 0.5, 2}, {x + 2, 6}}, Steel[1])
            .flat({{x + 2, 12}, {x + 3.5, 16}, {x + 5, 12}}, Steel[2]);
        f.dot({x, 3}, White);
    }
    f.ball({41, 9}, 6, Steel).ball({41, 9}, 2, Ember);
});
class objCrossbar : public Instance {
public:
    void step() override { turn += 1; }
};
OBJECT(objCrossbar, Instance).sprite(sprCrossbar);
STANDS_STILL(objCrossbar);
