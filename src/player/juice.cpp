// Vuntari with a can in his hand. He is as he was, but each blow is a drink, and other doors open to him.
#include "art/figure.h"
#include "cast/vuntari.h"
#include "player/doors.h"
#include "player/form.h"
#include "player/player1.h"
#include "player/powers.h"
#include "state/globals.h"

class objLevel_juice;
class objPlayerSpawnPoint;

constexpr int first_gulp = 50;  // frames from the last of him on foot to the first of this

// Whoever swims beside him keeps a clear head.
static void diving_mask(Figure& f, const Pose& pose) {
    if (pose.turn == Pose::away) return;
    f.stroke({{-2, -4}, {-4, -9}, {-4, -14}}, Steel[1], 2).dot({-6, -6}, Blood[3], 6, 1);
    f.dot({0, -8}, Blood[2], 7, 1).dot({0, -3}, Blood[2], 7, 1).dot({6, -7}, Sea[1], 1, 4);
}
static constinit const Outfit diver{.on_head = diving_mask};
VUNTARI(sprPlayerIdle_water, vuntari::idle, diver);
VUNTARI(sprPlayerRun_water, vuntari::run, diver);
VUNTARI(sprPlayerJump_water, vuntari::jump, diver);
VUNTARI(sprPlayerSlide_water, vuntari::slide, diver);
VUNTARI(sprPlayerLedgeGrab_water, vuntari::ledge, diver);
constexpr Looks diving{&sprPlayerLedgeGrab_water, &sprPlayerClimb,      &sprPlayerSlide_water, &sprPlayerRun_water,
                       &sprPlayerRun_water,       &sprPlayerIdle_water, &sprPlayerJump_water,  &sprPlayerJump_water};

// Keeps his place while he drinks.
class objPlayer1_juice_spawn : public Instance {
public:
    void created() override {
        destroy_all<objPlayerSpawnPoint>();
        alarm[0] = first_gulp;
    }
    void alarm0() override {
        create<objPlayerSpawnPoint>(x, y);
        create<objLevel_juice>(0, 0);
    }
};
OBJECT(objPlayer1_juice_spawn, Instance).no_sprite();

class objPlayer1_juice : public PlayerForm {
public:
    objPlayer1_juice() {
        looks = &drunk;
        sprAxe = &sprDrink;
    }
    void created() override {
        const double speed = move_speed;
        const int side = facing;
        PlayerForm::created();
        move_speed = speed;  // the trials that hurry him or turn him round know him only on foot
        facing = side;
        destroy_all<objPlayer1_juice_spawn>();
    }
    void step() override {  // no illness reaches him
        pause_by_pad();
        grav = global.para && !global.genocide ? parachute_gravity : usual_gravity;
        arm_for_the_route();
        forget_contacts();
        watch_pad();
        if (global.chainsawsprite) move_speed = chainsaw_speed;
        dash(directions);
        switch_momentum();
    }

protected:
    void dress(objPlayer1& on_foot) const override {
        if (in_water) on_foot.wear(diving);
        PlayerForm::dress(on_foot);
    }
    void open_doors() override {
        for (obj_door_kaizo* door : all_met<obj_door_kaizo>(x, y)) {
            if (!door->visible) continue;
            go_in(*door, info<objDoorVuntari_juice>);
            return;
        }
    }
};
OBJECT(objPlayer1_juice, PlayerForm);
