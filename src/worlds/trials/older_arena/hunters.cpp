// Two that are after the player and nobody else: somebody in a devil's costume, and the cube with its mouth open.
#include "art/remains.h"
#include "cast/devil.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "enemies/bats.h"
#include "enemies/enemy.h"
#include "music/sounds.h"
#include "physics/senses.h"
#include "player/death.h"
#include "player/doors.h"
#include "player/player.h"
#include "runtime/game.h"
#include "state/kills.h"
#include "worlds/trials/corn_dog/devil_pictures.h"
#include "worlds/trials/cube.h"

// Chases the player through the air with two enemies built on one pursuit. At the end of each
// frame a hunter steers toward its remembered target and then looks again, so a player once
// sighted stays the target when a wall comes between. The cube arrives as a slowly rising intro
// object that replaces itself with the real hunter. When that one dies it leaves a corpse, which
// slows the game, counts the kill and, on its own end, sets an alarm on the doors. The costumed
// one has no such chain and bursts into confetti.
class objChainHitBox;
class objConfetti;
class objLayer_demonstars_cube;
class objLayer_demonstars_cube2;
class objLayer_demonstars_cube3;
class objLayer_demonstars_cube4;
class objShake;
class obj_demonbreak;
class objcubedamage;
class objdemonboss_cubedefeat;
class objdemonboss_cubehover;

// It sets out after whoever it sees, and then no wall makes it forget him.
class Hunter : public objEnemy {
public:
    // Empty until the first sighting. Nothing in this class clears it, which is what lets the
    // chase go on blind.
    Ref<objPlayer> target;

    Hunter() {
        flutter(*this);
        damage = 2;
        contact.lift = 1;
        fallthrough = true;  // boards hide nobody
        animation_speed = 0.5;
        destroy_out_of_bounds = false;
    }
    void step() override { stay_in_room(*this); }
    void end_step() override {
        objEnemy::end_step();
        // Steering comes before the look, so a player sighted in this frame is first chased in the
        // next one.
        if (target) go_after(*this, *target);
        objPlayer* player = nearest<objPlayer>(x, y);
        // The sight line ends at the middle of his box, not at his x and y. When it fails, target
        // is left as it was; clearing it here would end the chase at the first wall.
        if (player && line_of_sight(place(), player->box().middle(), 4)) target = player;
    }
    void touch(objPlayer& player) override {
        // Contact with a player it has not sighted yet does nothing, since the base touch is
        // reached for the target alone.
        if (target.is(&player)) objEnemy::touch(player);
    }
};
OBJECT(Hunter, objEnemy);

// ---- A lantern bat that has always wanted to be somebody. Only the saw goes through the costume.

class objdemonboss_hover : public Hunter {
public:
    objdemonboss_hover() {
        hp = 10000;
        facing = 1;
        chainsaw = tallies;
        remains = {.corpse = &sprite1936, .blood = 10};
    }
    void touch(objPlayer& player) override {  // a running saw is faster than his claws
        if (!meets<objChainHitBox>()) Hunter::touch(player);
    }
    void destroyed() override {
        Hunter::destroyed();
        create<objConfetti>(x, y);
    }
};
OBJECT(objdemonboss_hover, Hunter).sprite(spr_demon_fly).box(-16, -12, 16, 16);

// ---- The cube is hungry. It yawns, and then it comes.

namespace {

std::vector<CubePose> snapping() {
    std::vector<CubePose> poses;
    for (double gape : {2, 5, 9, 12, 12, 9, 4, 0})
        poses.push_back({.half = 8 + gape / 24, .yaw = 12 + gape, .pupil = 0.6, .look = {0.4, 0.4}, .gape = gape});
    return poses;
}
// The lid changes in steps while the rest follows the gape smoothly: 1 at 0, 0.3 from 1 to 6 and
// again at 8, 0.9 at 10 and 13. At the widest, half is 6.5 + 13 / 8 = 8.125.
std::vector<CubePose> yawning() {
    std::vector<CubePose> poses;
    for (double gape : {0, 0, 0, 1, 3, 6, 10, 13, 13, 8})
        poses.push_back({.half = 6.5 + gape / 8,
                         .yaw = 14 + gape,
                         .lid = gape < 1   ? 1
                                : gape > 9 ? 0.9
                                           : 0.3,
                         .gape = gape});
    return poses;
}

}

const Sprite spr_demoncube_mouth_idle = cube::sprite("spr_demoncube_mouth_idle", snapping(), 40);
const Sprite spr_demoncube_mouth_wakes = cube::sprite("spr_demoncube_mouth_wakes", yawning(), 40);

class objdemonboss_cubehover_intro : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        act(wake_up());
    }

private:
    // Rises 0.2 a frame for 100 frames, about 20 pixels, and the hunter is created where that
    // ends. Ten poses at 0.1 a frame also take 100 frames, so the yawn runs through once; change
    // one of these numbers alone and the swap falls out of step with it.
    Script wake_up() {
        co_await after(1);
        move(0.2, 90);
        co_await after(100);
        create<objdemonboss_cubehover>(x, y);
        destroy();
    }
};
OBJECT(objdemonboss_cubehover_intro, Instance).sprite(spr_demoncube_mouth_wakes).depth(-10);

class objdemonboss_cubehover : public Hunter {
public:
    objdemonboss_cubehover() {
        move_speed = 2;
        facing = -1;
        chainsaw = removes;
    }
    void step() override {
        Hunter::step();
        // take_damage holds what is still to be taken off hp, so the deciding blow is known here
        // already, ahead of destroyed().
        if (take_damage >= hp) spare_the_winner();
    }
    void hurt() override { create<objcubedamage>(0, 0); }
    // Hands the death over to the corpse, whose created() does the sound, the shake and the kill
    // count.
    void destroyed() override { create<objdemonboss_cubedefeat>(x, y); }
};
OBJECT(objdemonboss_cubehover, Hunter).sprite(spr_demoncube_mouth_idle).depth(-10);

// ---- What it has had for breakfast breaks out of it, and the shell goes on falling for a while.

SPRITE(spr_demoncube_mouth_empty, {.width = 36, .height = 36, .origin = {18, 18}, .frames = 3, .body = {8, 16, 28, 36}},
       corpse([](Figure& f) {
           cube::draw(f, {0, 0}, {.half = 7, .yaw = 24, .lid = 1, .open = 75});
       }));

// Its own step() is what ends the slow motion, so it has to outlast slow_mo_duration: expiry is
// 180 against 120. At 30 frames a second those 120 frames take 4 seconds.
class objdemonboss_cubedefeat : public Corpse {
public:
    static constexpr double slow_speed = 30;  // frames a second
    int slow_mo_duration = 120;
    // Read while the object is being built, before created() lowers game_speed. Read any later, it
    // would take the slow speed for the usual one.
    const double usual_speed = game_speed;

    objdemonboss_cubedefeat() { expiry = 180; }
    void created() override {
        Corpse::created();
        create<objShake>(0, 0);
        play(snd_icebossdefeat);
        for (const Type* stars : {&info<objLayer_demonstars_cube>, &info<objLayer_demonstars_cube2>,
                                  &info<objLayer_demonstars_cube3>, &info<objLayer_demonstars_cube4>})
            set_alarm(*stars, 2, 1);
        kill_counter_increment();
        game_speed = slow_speed;
        create<obj_demonbreak>(x, y);
    }
    void step() override {
        stay_in_room(*this);
        // The test for exactly 0 makes this happen once. The count runs on below zero, and a speed
        // set later by somebody else is left alone.
        if (--slow_mo_duration == 0) game_speed = usual_speed;
    }
    void destroyed() override {
        bleed(place(), 30);
        Corpse::destroyed();
        play(snd_icebossvanish);
        // The doors get their alarm 2 from here, 50 frames after the shell is gone and not at the
        // cube's death.
        set_alarm<obj_door>(2, 50);
    }
};
OBJECT(objdemonboss_cubedefeat, Corpse).sprite(spr_demoncube_mouth_empty);
