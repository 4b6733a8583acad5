// Eyes that hover at the top of the view, follow him and cry on him.
#include "art/figure.h"
#include "cast/tearing_eye.h"
#include "effects/blood.h"
#include "enemies/shots.h"
#include "runtime/game.h"
#include "runtime/room.h"

class objDead_Blood;
class objLevel;
class objPlayer1;
class objSolidBlock;

namespace {

constexpr int cries_every = 150, bobs_every = 10;  // frames
constexpr double gain = 0.05, top_speed = 1.5;     // pixels a frame
// Neighbours differ by 1, and so do the last and the first, so the round closes without a jerk.
// Eight values of ten frames make 80 frames.
constexpr double bob[] = {1, 0, -1, -2, -1, 0, 1, 2};

// Round its belly, the point upward.
void tear(Figure& f, double tilt) {
    // Turns about the same point that `tear_shape` names as its origin. Change one and the other
    // has to follow, or the tear wobbles off its place.
    f.group({.at = {6, 7}, .tilt = tilt}, [&] {
        f.limb({0, -4.5}, {0, 0.5}, {0.6, 3.3}, Ramp{Blood[1], Blood[1], Blood[2], Blood[3]})
            .dot({-2, -1}, White, 1, 2);
    });
}
constexpr Sprite::Shape tear_shape{.width = 12, .height = 12, .origin = {6, 7}, .frames = 3, .body = {3, 4, 9, 11}};

}

SPRITE(sprTearingEye_BloodFall, tear_shape, [](Figure& f, int frame) { tear(f, 8 * wave(frame, 3)); });
// Leans by -25, 0 and 25 degrees over the three frames, far more than the falling tear.
SPRITE(sprTearingEye_Tear, tear_shape, [](Figure& f, int frame) { tear(f, 25.0 * (frame - 1)); });

class objTearingEye_BloodFall : public Shot {
public:
    objTearingEye_BloodFall() {
        contact = {};
        air_frict = ground_frict = 0;
        x_bounce = 0.3;
        y_bounce = 0.25;
        animation_speed = 0.2;
    }
    // Set anew at every step, so a change from elsewhere doesn't last.
    void step() override { gravity = 0.2; }
    void outside_room() override {
        // Only the lower edge ends it. A tear that leaves by a side or the top lives on and can
        // fall back.
        if (y > room.height) remove();
    }
    void destroyed() override {
        leave_corpse(*this, sprTearingEye_Tear, info<objDead_Blood>);
        play(snd_damage);
        bleed(place(), 25);
    }
};
OBJECT(objTearingEye_BloodFall, Shot).sprite(sprTearingEye_BloodFall);

class objTearingEye : public objEnemy {
public:
    // A room may narrow these; left alone, they span the whole room that is current when the eye
    // is made.
    double xmin = 0, xmax = room.width;  // the stretch in which it hunts
    double offset = 0;
    std::size_t offsetnext = 0;
    Ref<Instance> follow;

    objTearingEye() {
        damage = 0;
        grav = air_frict = ground_frict = 0;
        x_bounce = y_bounce = 0.3;
        animation_speed = 1;
        remains = {.corpse = &sprTearingEye_Die, .blood = 30, .soul = nullptr};
    }
    void created() override {
        objEnemy::created();
        // The eye starts hidden, and alarm 10 shows it after two frames, once it has chosen a
        // side.
        alarm[10] = 2;
        alarm[0] = cries_every;
        alarm[1] = bobs_every;
    }
    void alarm10() override {
        const Instance* level = first(info<objLevel>);
        // Comes in from the side opposite the level's object: from the left if that lies right of
        // the middle, otherwise, or if there is none, from the right.
        x = level && level->x > middle() ? view.box().left - 64 : view.box().right + 64;
        visible = true;
    }
    void alarm1() override {
        offset = bob[offsetnext];
        // Wraps from the eighth value to the first. An alarm rings once, so each of these sets
        // itself again.
        offsetnext = (offsetnext + 1) % std::size(bob);
        alarm[1] = bobs_every;
    }
    void alarm0() override {
        const Instance* player = first(info<objPlayer1>);
        const bool is_in_a_roof = meets<objSolidBlock>();  // where it would only stain the tiles
        if (player && hunts(*player) && !is_in_a_roof) create<objTearingEye_BloodFall>(x, y);
        // The crying is shown and the alarm set again even when no tear falls, so the rhythm
        // doesn't depend on where he is.
        show(sprTearingEye_Cry, 1);
        alarm[0] = cries_every;
    }
    void animation_end() override { sprite = &sprTearingEye; }
    void step() override {
        const Box seen = view.box();
        // Looked up afresh at every step, as he may be gone or replaced; with nobody there the eye
        // stops.
        follow = first(info<objPlayer1>);
        if (!follow) {
            speed_x = 0;
        } else if (hunts(*follow)) {
            // Adds 0.05 a frame, so it takes 30 frames from rest to full speed, and it overshoots
            // before it turns. The clamp keeps it at the view's edge while it hunts.
            speed_x += gain * sign(follow->x - x);
            x = std::clamp(x, seen.left - 15, seen.right - 1);
        } else {
            // He has left its stretch, so it goes the other way: off to the left if he is right of
            // the middle, to the right if he is left of it.
            speed_x -= gain * sign(follow->x - middle());
        }
        speed_x = std::clamp<double>(speed_x, -top_speed, top_speed);
        // Reached only when it isn't hunting, since the clamp above stays inside both limits. Once
        // well out of view it waits just outside the room, at -32 or at the width + 16.
        if (x < seen.left - 32) x = -32;
        if (x > seen.right + 16) x = room.width + 16;
        // Tied to the view at every step, so it keeps its height on the screen whatever he climbs
        // or falls.
        y = seen.top + 16 + offset;
    }

private:
    double middle() const { return (xmax - xmin) / 2 + xmin; }
    // Both ends are excluded: a player exactly on `xmin` or `xmax` is not hunted.
    bool hunts(const Instance& player) const { return player.x > xmin && player.x < xmax; }
};
OBJECT(objTearingEye, objEnemy).sprite(sprTearingEye).depth(-230).hidden();

// Flings a second tear as it stops crying.
class objTearingEye_Blood : public objTearingEye {
public:
    void animation_end() override {
        // The resting picture comes to its end as well, and without this test each of its rounds
        // would fling a tear. It has to come before the base method, which swaps the sprite it
        // looks at.
        if (sprite != &sprTearingEye_Cry) return;
        objTearingEye::animation_end();
        Instance& flung = create<objTearingEye_BloodFall>(x, y);
        flung.sprite = &sprTearingEye_Tear;
        // Flung the way the eye is drifting; one that stands still flings to the left.
        flung.speed_x = speed_x > 0 ? 1 : -1;
    }
};
OBJECT(objTearingEye_Blood, objTearingEye);
