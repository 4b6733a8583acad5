// Vuntari on the leg boat: faster, a giant's jump, no axe, no dash and no doors.
#include "cast/foot.h"
#include "cast/vuntari.h"
#include "player/player1.h"
#include "player/weapons.h"
#include "state/globals.h"

constexpr double ride_speed = 2.5, leap = 5.6;
constexpr int stall_frames = 10;

constexpr Looks ridden{&sprlegboat_slide_vunt, &sprPlayerClimb, &sprlegboat_slide_vunt,
                       &sprlegboat_run_vunt,   nullptr,         &sprlegboat_idle_vunt,
                       &sprlegboat_jump_vunt,  nullptr};

class objPlayer1_boatleg : public objPlayer {
public:
    objPlayer1_boatleg() {
        move_speed = ride_speed;
        jump_height = leap;
        can_dash = false;
        stride = 0.2;
    }
    void step() override {
        pause_by_pad();
        grav = global.para && !global.genocide && !global.hungover ? parachute_gravity : usual_gravity;
        bear_the_story();
        forget_contacts();
        watch_pad();
        if (global.chainsawsprite) move_speed = chainsaw_speed;
        destroy_all<objAxe>();
    }
    // Thick ice has stopped it.
    void alarm0() override { alarm[1] = stall_frames; }
    void alarm1() override { move_speed = ride_speed; }

protected:
    bool too_ill_to_jump() const override { return false; }
    bool jump_shows() const override { return ground || on_ground() || jumps < jumps_max; }
    void choose_look() override {
        wear(ridden);
        for (objPlayer1& on_foot : all<objPlayer1>()) on_foot.dress_beside_a_form(in_water);
    }
};
// No taller than he is on foot, or the hop from a ledge would not get it over the edge.
OBJECT(objPlayer1_boatleg, objPlayer).sprite(sprlegboat_idle_vunt).box(-12, -24, 12, 0);
