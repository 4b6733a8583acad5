// Vuntari on the leg boat: faster, a giant's jump, no axe, no dash and no doors.
#include "cast/foot.h"
#include "cast/vuntari.h"
#include "player/form.h"
#include "player/weapons.h"

constexpr double ride_speed = 2.5, leap = 5.6;
constexpr int stall_frames = 10;

constexpr Looks ridden{&sprlegboat_slide_vunt, &sprPlayerClimb, &sprlegboat_slide_vunt,
                       &sprlegboat_run_vunt,   nullptr,         &sprlegboat_idle_vunt,
                       &sprlegboat_jump_vunt,  nullptr};

class objPlayer1_boatleg : public PlayerForm {
public:
    objPlayer1_boatleg() {
        move_speed = ride_speed;
        jump_height = leap;
        can_dash = false;
        stride = 0.2;
        looks = &ridden;
    }
    void step() override {
        PlayerForm::step();
        destroy_all<objAxe>();
    }
    // Thick ice has stopped it.
    void alarm0() override { alarm[1] = stall_frames; }
    void alarm1() override { move_speed = ride_speed; }
};
// No taller than he is on foot, or the hop from a ledge would not get it over the edge.
OBJECT(objPlayer1_boatleg, PlayerForm).sprite(sprlegboat_idle_vunt).box(-12, -24, 12, 0);
