#pragma once
// The way out of a level. Whoever wants to go in takes the player away and arms alarm 0.
#include "runtime/instance.h"

class objDoorVuntari : public Instance {  // he goes in
public:
    void created() override;
    void alarm0() override;
};
class objDoorVuntari_juice : public objDoorVuntari {};

class obj_door : public Instance {
public:
    enum : int { to_next = -1, to_previous = -2 };
    int myroom = 0;  // anything else leads off the world's edge, so every placed door says where
    Ref<objDoorVuntari> doorVuntari;
    double bob_timer = 0, bob_speed = 0.05, bob_amplitude = 5, start_y = y;

    void created() override;
    void step() override;
    void alarm0() override;  // 55 frames after he went in
    void alarm1() override;  // appears
    void alarm2() override;  // rises
    void alarm3() override;  // ... and stands
    void animation_end() override;
};

// One look a world; its frames.
enum DoorLook {
    garden_gate,
    beach_tent,
    igloo,
    biscuit_arch,
    lift_gate,
    cellar_grille,
    round_hatch,
    cell_door,
    inn_door = 10,
    frozen_shop,
    night_door
};

// For a placed exit: leads to the next room and looks like this.
inline auto exit_door(int look) {
    return [look](obj_door& door) {
        door.myroom = obj_door::to_next;
        door.frame = look;
        door.animation_speed = 0;
    };
}
