#pragma once
// The way out of a level. Whoever wants to go in takes the player away and arms alarm 0.
#include "runtime/instance.h"

class objDoorVuntari : public Instance {  // he goes in
public:
    void created() override;
    void alarm0() override;
};
class objDoorVuntari_juice : public objDoorVuntari {};

class Door : public Instance {
public:
    enum : int { to_next = -1, to_previous = -2 };
    int myroom = 0;  // anything else leads off the world's edge, so every placed door says where
    Ref<objDoorVuntari> doorVuntari;

    void created() override { animation_speed = 0; }
    void alarm0() override;  // 55 frames after he went in
    void animation_end() override;
};

class obj_door_kaizo : public Door {};  // opens only to the juice in him

class obj_door : public Door {
public:
    double bob_timer = 0, bob_speed = 0.05, bob_amplitude = 5, start_y = y;

    void step() override;
    void alarm1() override;  // appears
    void alarm2() override;  // rises

private:
    Script rise();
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
inline auto exit_door(DoorLook look) {
    return [look](Door& door) {
        door.myroom = Door::to_next;
        door.frame = look;
        door.animation_speed = 0;
    };
}
