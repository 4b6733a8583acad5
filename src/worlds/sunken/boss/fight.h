/*
 * Holds what the officer must remember between frames: the state in hand, how long each attack has
 * waited, and the counters that time it. The public methods are overrides, and the private ones
 * are reached through them.
 */
#pragma once
// The riot officer. He takes turns between shield, grenades and pistol, by what he has neglected longest, and needs a
// breather after every eighth effort.
#include "effects/wobble.h"
#include "enemies/boss.h"

constexpr double platform_floor = 176;

class objPoliceBoss : public parBoss2 {
public:
    // The order counts: think() takes everything up to walk_right as walking and everything up to
    // shield_up as timed by timer_action, and draw() takes draw_gun and what follows as the
    // pistol.
    enum Doing { walk_left, walk_right, stand, shield_up, charge, pull_pin, toss, draw_gun, fire };
    Doing state_current = stand;
    bool is_fatigued = false;

    void created() override;
    void think() override;
    void draw(Canvas& canvas) override;
    void destroyed() override;
    void report(Fields& fields) const override;
    Point drawn_scale() const override { return {xscale * facing, yscale}; }

private:
    // Starts at 1 and indexes priority_atk, whose four places leave 0 idle; a further attack needs
    // a longer array and a line in most_neglected().
    enum Attack { shield_attack = 1, toss_attack, gun_attack };
    int priority_atk[4]{};
    int timer_action = 0;
    int actions_since_last_gun = 0, consecutive_toss_attacks = 0, fatigue_attack_count = 0, fatigue_timer = 0;
    bool charge_stop_at_middle = false;
    int afterimage_counter = 0;
    bool toss_1_complete = false;
    int hold_timer = 0, loop_count = 0;
    int gun_flash_count = 0, gun_shot_count = 0, gun_timer = 0;
    bool pending_intermission_patrol = false, just_did_intermission_patrol = false;
    Wobble wobble;

    void flinch();
    void rest();
    void decide();
    Attack most_neglected();
    void run_state();
    void walk(int side);
    void set_off();
    void run_charge();
    void wind_up_toss();
    void throw_grenades();
    void take_aim();
    void fire_volley();

    void wear(const Sprite& picture, double pace);
    void face(int side);
    void turn_to_player();
    void start_walk(int side, int frames);
    void end_attack();
    void count_action();
    double edge_margin() const;
    bool at_limit(int side) const;
    const char* sound_effect() const;
};
