// The chargers of heaven: frostlings who are dead already and cannot be killed again, and the lost property.
#include "art/figure.h"
#include "art/remains.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "enemies/charger.h"
#include "physics/pieces.h"
#include "physics/senses.h"
#include "props/props.h"
#include "runtime/chance.h"
#include "worlds/frost/frostlings.h"

class objDead_Chuckers;
class objIceBlock_2;
class objPlayer1;
class objSolidBlock;

// They feel for certain kinds of wall at a few points, and run through all others.
class SkyCharger : public Charger {
public:
    SkyCharger() {
        wants = &info<objPlayer1>;
        hp = 3;
        contact.lift = 1;
        climbs = false;
    }
    void end_step() override {
        Charger::end_step();
        stay_in_room(*this);
    }

protected:
    // Probes three heights, a quarter of the sprite apart, at `reach` from the middle plus two
    // frames of travel. With a reach of 6 and a speed of 3 to the right, that is 12 pixels ahead.
    void turn_before(const Type& wall, double reach) {
        // Standing still he has no side to look ahead to, and turning a speed of 0 would change
        // nothing.
        if (speed_x == 0) return;
        const double ahead = x + (speed_x > 0 ? reach : -reach) + 2 * speed_x, quarter = sprite->height / 4.0;
        for (double height : {y - quarter, y, y + quarter})
            if (first_in(wall, Point{ahead, height})) {
                speed_x = -speed_x;
                // One hit is enough: a second one at another height would turn him back towards
                // the wall.
                return;
            }
    }
};
OBJECT(SkyCharger, Charger);

// ---- The ghost. The axe only rattles him; it takes the star.

class objSkyChest : public SkyCharger {
public:
    objSkyChest() {
        damage = 2;
        chainsaw = kills;
        remains = {.corpse = &sprFrostlingdead_dead_1, .sound = &snd_boxbreak, .corpse_kind = &info<objDead_Chuckers>};
    }
    void created() override {
        SkyCharger::created();
        if (is_mono()) remains->corpse = &sprFrostling_dead_mono;
    }
    void step() override {
        // If this call turns him, the next one already looks in the new direction.
        turn_before(info<objSolidBlock>, sprite->width);
        turn_before(info<objIceBlock_2>, sprite->width);
        // He faces the player whichever way he is running, and keeps his last facing when there is
        // none.
        if (const Instance* player = first(*wants)) facing = player->x > x ? 1 : -1;
    }
    void hurt() override {
        play(*choose({&snd_boxhit1, &snd_boxhit2}));
        squash();
        bleed(place(), 2);
        // This uses up the blow. Hp is left alone and the base is not called, so noise, squash and
        // blood are all that comes of it.
        take_damage = 0;
    }
    void draw(Canvas& canvas) override { objEnemy::draw(canvas); }
    void destroyed() override {
        SkyCharger::destroyed();
        if (is_attacked) dust_burst(*this, sprDustred);
    }
};
OBJECT(objSkyChest, SkyCharger).sprite(sprFrostlingdead_run_1);

// ---- A trunk that nobody has claimed, with a cloud for a lid

// From the middle of its underside. `open` is in degrees.
static void trunk(Figure& f, double open, bool alive) {
    constexpr Point hinge{-9, -8};
    // The gap is filled first, so that box, teeth and lid are drawn over its edges. A closed trunk
    // has no gap.
    if (open > 0) {
        f.flat({hinge + Point{1, 0}, hinge + polar(16, open + 4), {9, -8}}, alive ? Blood[4] : Gold[1]);
        if (alive) f.limb({{-1, -8.5}, {6, -9.5}, {11, -6}}, {1.6, 2}, Pink);
    }
    f.block({0, -4}, {9.5, 4}, Sea, 6).dot({-7, -8}, Gold[2], 2, 8).dot({6, -8}, Gold[3], 2, 8);
    f.dot({-9, -8}, Gold[1], 18, 1).dot({-2, -6}, Cream, 5, 4).dot({-1, -5}, Blood[2], 3, 1);  // its label
    for (int tooth = 0; alive && tooth < 4; tooth++)
        f.flat({{-7.0 + 4 * tooth, -8}, {-5.5 + 4 * tooth, -11}, {-4.0 + 4 * tooth, -8}}, White);
    // Inside the group everything is measured from the hinge and turns about it. With `open` at 0
    // the golden rim ends at -9 + 18.5 = 9.5, flush with the right side of the box.
    f.group({.at = hinge, .tilt = open}, [&] {
        for (int tooth = 0; alive && tooth < 4; tooth++) f.dot({4.0 + 4 * tooth, 0}, White, 2, 2);
        f.ball({3, -3.5}, 4, Bone).ball({15.5, -3}, 3.5, Bone).ball({9.5, -5}, {6, 5}, Bone);
        f.limb({0.5, -0.5}, {18.5, -0.5}, 1, Gold);
        if (alive)
            for (double eye : {8, 13}) f.dot({eye, -7}, White, 3, 4).dot({eye + 1.0, -6}, Ink, 2, 3);
    });
}

static constexpr Sprite::Shape shape(int frames) {
    return {.width = 30, .height = 30, .origin = {15, 21}, .frames = frames, .body = {9, 15, 21, 29}};
}
SPRITE(sprBigChestSky, shape(6), [](Figure& f, int frame) {
    // The legs swing by the same stride in opposite directions, once in six frames. Lid and body
    // repeat every three, so he bobs and snaps at each step.
    const double stride = 4 * wave(frame + 1, 6);
    f.group({.at = {15, 29}}, [&] {
        f.limb({4, -4}, {4 - stride, -1.5}, 1.5, far(Gold)).limb({-4, -4}, {-4 + stride, -1.5}, 1.5, Gold);
        f.group({.at = {0, frame % 3 == 1 ? -4.0 : -3.0}}, [&] { trunk(f, 24 + 14 * wave(frame, 3), true); });
    });
});
SPRITE(sprBigChestSkyOpen, shape(1), [](Figure& f, int) { f.group({.at = {16, 29}}, [&] { trunk(f, 50, false); }); });
SPRITE(sprTrunkSplinters, fragment_shape, fragments([](Figure& f) { trunk(f, 0, false); }, Gold));
SPRITE(sprTrunkFluff, fragment_shape, fragments([](Figure& f) { f.ball({0, 0}, {9, 7}, Bone); }, Bone));

KIND(object700, objPiece, sprTrunkSplinters, {});
KIND(object701, objPiece, sprTrunkFluff, {});

class objBigChestSkyOpen : public Prop {
public:
    objBigChestSkyOpen() {
        hp = 200;
        alarm[0] = 100;
    }
    void step() override { splash_puff(x, y, sprSparkle, 35); }
    void alarm0() override { destroy(); }
    // The puff belongs to the destruction and not to the alarm, so it also shows if the chest is
    // destroyed before its time is up.
    void destroyed() override { chest_puff(x, y); }
};
OBJECT(objBigChestSkyOpen, Prop).sprite(sprBigChestSkyOpen);

class object699 : public SkyCharger {
public:
    object699() {
        x_bounce = 0.5;
        y_bounce = 0;
        remains = {.blood = 0};
    }
    // He looks a little further ahead to the right than to the left: a sprite 30 wide gives 6 and
    // 5.
    void step() override { turn_before(info<objIceBlock_2>, sprite->width / (speed_x > 0 ? 5.0 : 6.0)); }
    void destroyed() override {
        SkyCharger::destroyed();
        // Bits and open chest appear only after an attack, not when he is destroyed in some other
        // way.
        if (!is_attacked) return;
        // Counting down draws the number once; in the loop condition it would be drawn again every
        // round.
        for (int i = random_whole(4, 8); i > 0; i--) {
            const Type& bit = *choose({&info<object700>, &info<object701>});
            // The cast holds because both kinds are built on objPiece, and a further kind in the
            // choice must be too.
            fling(static_cast<objPiece&>(create(bit, x, y)), *this);
        }
        chest_puff(x, y);
        auto& open = create<objBigChestSkyOpen>(x, y);
        // The open chest takes over his motion and facing, so that it seems to be the same trunk,
        // still sliding along.
        open.hsp = hsp;
        open.vsp = vsp;
        open.facing = facing;
    }
};
OBJECT(object699, SkyCharger).sprite(sprBigChestSky);
