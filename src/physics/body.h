#pragma once
// Whatever moves against terrain. objObject is the bare body: a speed, moved one whole pixel at a time. objEntity
// (character.cpp) runs, jumps, slides, climbs and hangs as its intents say, and is hurt.
//
// Sums are kept in the order in which they stand: at the top of a jump the sign of a rounding error decides.
#include "runtime/instance.h"

// Would terrain be in the way at (x + dx, y + dy)? Walls always are; one-way platforms only from above, for
// whoever neither rises nor falls through.
bool terrain_at(const Instance& it, double dx, double dy, bool fallthrough, double vsp);

class objObject : public Instance {
public:
    double hsp = 0, vsp = 0;  // pixels a frame
    double hsp_max = 10, vsp_max = 10;
    double previous_hsp = 0, previous_vsp = 0;  // of the last movement, before terrain stopped it
    double cx = 0, cy = 0;                      // the fractions of a pixel still to go
    double weight = 1;                          // how hard it strikes water and floating blocks
    double xscale = 1, yscale = 1;              // squash and stretch: drawn, never felt
    bool in_water = false, in_hotspring = false;
    bool slopes = true;
    bool fallthrough = false;
    bool collide = true;                        // false: flies through everything
    bool collide_x = false, collide_y = false;  // the last movement was stopped
    double x_bounce = 0, y_bounce = 0;

    void created() override;
    void end_step() override;
    void draw(Canvas& canvas) override;
    void report(Fields& fields) const override;
    Point drawn_scale() const override { return {xscale, yscale}; }

    bool check_collision(double dx, double dy) const { return terrain_at(*this, dx, dy, fallthrough, vsp); }
    bool on_ground() const { return check_collision(0, 1); }
    void set_speed(double speed, double direction);
    void add_speed(double speed, double direction);
    void collide_water(double weight);  // in liquid.cpp: it splashes

private:
    void limit_speed();
    void bump(double dx, double dy);
    void move_down(int pixels);
    void move_across(int pixels);
};

class objEntity : public objObject {
public:
    // Tuning
    double move_speed = 3;
    double grav = 0.25, grav_slide = 0.12, slide_speed = 2;
    double ground_acc = 0.4, air_acc = 0.2, ground_frict = 0.4, air_frict = 0.04;
    double jump_height = 5, djump_height = 3;
    int jumps_max = 1, jumps = 0;
    bool wall_jump = false, can_grab = false;
    double climb_up_speed = 1, climb_down_speed = 1;
    int stick_time = 12, ladder_stick = 10, ledge_stick = 10;  // frames of pushing away that a hold survives

    // What zones and liquids write each frame; worth one end step.
    double acc_factor = 1, frict_factor = 1, move_factor = 1, grav_factor = 1, jump_factor = 1;

    // Intents, set by input or a mind of its own
    double move_x = 0, move_y = 0;
    bool move_jump = false;  // stays until something comes of it
    bool climb_up = false, climb_down = false;
    bool can_move = true;

    // State
    enum : int { normal, wall_slide, ladder, ledge_grab };
    int state = normal;
    int facing = 1;  // mirrors the drawing
    bool ground = false;
    bool cling_left = false, cling_right = false;
    int stuck_time = 0, ladder_stuck = 0, ledge_stuck = 0;
    Ref<Instance> ledge_grab_block;
    double ledge_grab_x = 0, ledge_grab_y = 0;

    // Damage: a hitter adds to take_damage, names itself as damager and pushes; the sum counts once, in end_step.
    double hp = 1;  // with 1e21 and the like, nothing in the game can wear it down
    bool can_damage = true;
    double take_damage = 0;
    Ref<Instance> damager;
    bool is_attacked = false;  // a player has struck it
    double fall_damage = 5, fall_damage_min_speed = 5, fall_damage_max_speed = 10;
    int invincible = 0;
    bool invincible_when_hit = false;
    int white = 0;  // frames of flash left

    void created() override;
    void end_step() override;
    void draw(Canvas& canvas) override;
    void report(Fields& fields) const override;
    Point drawn_scale() const override { return {xscale * facing, yscale}; }
    virtual const class Sound& hurt_sound() const;
    virtual bool air_jumps_sound() const { return true; }

protected:
    bool can_push_off() const;

    // What many kinds have in common, to begin their tuning with.
    void slide_on();         // like something let go: it goes on for a while, and bounces a little
    void stay_put();         // weighs nothing, and takes any push at once
    void feel_every_fall();  // from a lower height than others, but not as badly

    virtual void leave_walls();  // for whoever must never be held in one

private:
    double acc = 0, frict = 0;
    void run(double& speed, double intent);
    void act_normal();
    void act_wall_slide();
    void act_ladder();
    void act_ledge_grab();
    void grab_ledge();
    void fall_hard();
    void take_hits();
};

class objLadder : public Instance {  // its box is climbable; climbers centre on its x
public:
    void created() override;
};
