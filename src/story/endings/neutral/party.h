#pragma once
// Tom, his two men and Vuntari on their last outing.
#include "runtime/chance.h"
#include "runtime/instance.h"
#include "scenes/actors.h"

// Tom: at ease; dumbstruck, and looking up; before the boat (these and all that run are drawn looking left)
extern const Sprite sprSheriffIdleBlink, sprFlashBackOff_3mouthopen_island, sprFlashBackOff_3mouthopen_island_2,
    sprFlashBackOff_3mouthopen_island_3, sprFlashBackOff_3mouthopen_island_5, sprFlashBackOff_running_island,
    sprFlashBackOff_running_island_1;
// His men
extern const Sprite sprOfficer_ending_runl, sprWalk_142303, sprWalk3_edit, sprite1516, sprOfficerIdlesurprised2;
// Vuntari: let go, and startled
extern const Sprite sprVuntariPas_sitwalk, sprite1629;

extern const Closing spr_islandflee_1;

class Excursionist : public Instance {
protected:
    void fall_out_of_step() { frame = random_whole(0, std::max(0, sprite->frames - 5)); }
    void wear(const Sprite& pose, double pace) {
        sprite = &pose;
        animation_speed = pace;
    }
    void set_out() {
        fall_out_of_step();
        animation_speed = 0.2;
        move(1, 0);
    }
    void run_for_the_boat(const Sprite& pose) {
        fall_out_of_step();
        wear(pose, 0.3);
        move(2, 180);
    }
};

void sway(Instance& afloat);  // each frame: of boats, and of what hangs in the air

Line tom_says(std::string_view text);
Line zid_says(std::string_view text);
