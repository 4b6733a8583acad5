#pragma once
// The light physics of all chases. Its bodies know only the terrain of terrain.h, and all they do is scaled by the
// speed of one controller.
#include <string_view>

#include "runtime/instance.h"
#include "runtime/picture.h"

// Lives on from the first chase until the game restarts; so does its key, R, which begins any room anew.
class objControl_run : public Instance {
public:
    double game_speed = 0, target_game_speed = 1;
    double game_speed_backup = 0;  // while a follower moves at a speed of his own

    void created() override;
    void end_step() override;
    void room_start() override;
};
objControl_run& runner_control();  // made when there is none, as after a continue

inline bool mobile = false;  // played by touch
constexpr Colour c_sky = rgb(124, 204, 240);

// The bare body: a speed, moved one pixel at a time.
class objObject_run : public Instance {
public:
    double vx = 0, vy = 0;  // pixels a frame
    double vx_max = 10, vy_max = 10;
    double cx = 0, cy = 0;  // the fractions of a pixel still to go
    double image_spd = 0;   // in place of animation_speed, which knows no slow motion
    double xscale = 1, yscale = 1;
    bool fallthrough = false;
    bool collide = true;  // false: flies through everything

    objObject_run() { animation_speed = 0; }
    void end_step() override;
    void report(Fields& fields) const override;

    bool check_collision_run(double dx, double dy) const;
    bool on_ground_run() const { return check_collision_run(0, 1); }
};

// A body that falls, runs, clings to walls and jumps as its intents say. Until told otherwise it runs to the right.
class objEntity_run : public objObject_run {
public:
    double grav = 0.25, grav_slide = 0.12;
    double ground_acc = 0.4, air_acc = 0.2, ground_frict = 0.4, air_frict = 0.08;
    double acc = 0, frict = 0;  // in force in this frame
    double jump_height = 5;
    int stick_time = 12, stuck_time = 0;  // frames of pushing away that a hold on a wall survives

    bool move_left = false, move_right = true, move_jump = false;

    bool cling_left = false, cling_right = false, ground = false;  // as the last move found them at its start
    int facing = 1;
    bool invincible = false;

    objEntity_run() { vx_max = 5; }
    void end_step() override;
    void draw(Canvas& canvas) override;
    Point drawn_scale() const override { return {xscale * facing, yscale}; }
};

// Plays its pictures once, at the speed of the chase.
class objEffect_run : public objObject_run {
public:
    objEffect_run() { collide = false; }
    void end_step() override;
};
objEffect_run& create_effect_run(double x, double y, const Sprite& sprite, double speed);

// ---- Small helpers

void animate_run(Instance& it, double image_spd);
constexpr bool check_mobile_run() { return false; }
inline double approach_run(double value, double target, double step) { return approach(value, target, step); }
inline double smooth_approach_run(double value, double target, double factor) {
    return smooth_approach(value, target, factor);
}
bool mouse_over_run(const Instance& it);  // its box, edges included
void draw_text_shadow_run(Canvas& canvas, double x, double y, std::string_view text, Colour colour);  // # breaks lines
