// Vuntari with a can in his hand. He is as he was, but each blow is a drink, and other doors open to him.
#include "cast/vuntari.h"
#include "player/doors.h"
#include "player/form.h"
#include "player/player1.h"
#include "state/globals.h"

class objHUD;
class objLevel_juice;
class objPlayerSpawnPoint;

constexpr int first_gulp = 50;  // frames from the last of him on foot to the first of this

constexpr Looks refreshed{&sprPlayerLedgeGrab_poppy, &sprPlayerClimb,      &sprPlayerSlide_poppy, &sprPlayerRun_poppy,
                          &sprPlayerRun_poppy,       &sprPlayerIdle_poppy, &sprPlayerJump_poppy,  &sprPlayerJump_poppy};

// Keeps his place while he drinks.
class objPlayer1_juice_spawn : public Instance {
public:
    void created() override {
        destroy_all<objPlayerSpawnPoint>();
        alarm[0] = first_gulp;
    }
    void alarm0() override {
        destroy_all<objHUD>();  // his hearts stay until there are drops in their place
        create<objPlayerSpawnPoint>(x, y);
        create<objLevel_juice>(0, 0);
    }
};
OBJECT(objPlayer1_juice_spawn, Instance).no_sprite();

class objPlayer1_juice : public PlayerForm {
public:
    objPlayer1_juice() {
        looks = &refreshed;
        sprAxe = &sprDrink;
    }
    void created() override {
        PlayerForm::created();
        destroy_all<objPlayer1_juice_spawn>();
    }
    void step() override {  // no illness reaches him
        pause_by_pad();
        grav = global.para && !global.genocide ? parachute_gravity : usual_gravity;
        arm_for_the_route();
        forget_contacts();
        watch_pad();
        if (global.chainsawsprite) move_speed = chainsaw_speed;
        dash(stick_alone);
        switch_momentum();
    }

protected:
    void open_doors() override {
        for (obj_door_kaizo* door : all_met<obj_door_kaizo>(x, y)) {
            if (!door->visible) continue;
            go_in(*door, info<objDoorVuntari_juice>);
            return;
        }
    }
};
OBJECT(objPlayer1_juice, PlayerForm);
