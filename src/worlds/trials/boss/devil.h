#pragma once
// The yellow devil and his cube. He is fought twice: the first time the cube swallows the player before the end, the
// second time there is little left of him.
//
//   devil.cpp      his phases, his end and his looks
//   attacks.cpp    what he chooses to do, how he gets about, and his shot
//   charges.cpp    how he runs the player down
//   his_cube.cpp   what the cube does for him
#include <array>
#include <vector>

#include "enemies/boss.h"
#include "worlds/trials/cube.h"

class objPlayer1;
class objYellowDevilBoss;

class objYellowDevilBoss_cube : public Instance {
public:
    static constexpr double float_height = 32;  // above the devil
    static constexpr double usual_spin = 0.2;
    double blast_delay = 30;  // frames over the player before the blast

    Ref<objYellowDevilBoss> target;  // whom it serves
    bool attack_mode = false;        // false while it only hovers
    enum { approach, blast, go_back, swallow } attack_phase = approach;
    const Type* attack_target = nullptr;
    double attack_target_x = 0, attack_target_y = 0;  // an x of 0: the blast has yet to take aim
    bool is_above_player = false;                     // it has reached that point
    bool is_demonic = false, desperate_mode = false;
    Jiggle jiggle;

    void created() override;
    void step() override;
    void draw(Canvas& canvas) override;
    void report(Fields& fields) const override;

    // His orders
    void drop_orders();
    void blast_the_player();
    void hang_high();
    void come_back();
    void despair();

    bool takes_aim() const { return attack_mode && attack_phase == approach && !is_demonic && !desperate_mode; }

private:
    struct Mote {
        Point at, speed;
        double life, frame, turn;
        int age = 0;
    };

    bool ease_to(Point point);  // true when it is as good as there
    Point hover_point() const;
    void fly_high();
    void knock_off();
    void rise();
    void aim();
    void return_to_him();
    void suck();
    void draw_in_a_mote();

    double blast_delay_timer = 0;
    bool did_shake = false, did_contact = false;
    int desperate_timer = 0;
    std::vector<Mote> motes;
};

class objYellowDevilBoss : public parBoss {
public:
    // Tuning, in pixels and frames. Against one who has spared nobody he is a fifth faster.
    static constexpr double stroll = 0.8, stride = 2;
    double fast_speed = 4;
    double jump_distance = 32;     // a charge turns into a leap
    double backup_distance = 150;  // he wants this much of a run-up
    double jump_v_speed = 2, jump_h_speed = 2;
    double delay_idle = 20, delay_pace = 60, backup_time = 50;
    double charge_time = 40, shot_delay = 8;
    int shot_max = 1;
    double image_speed_min = 0.25, image_speed_max = 1;
    double grab_duration = 60;
    double throw_h_speed = 5, throw_v_speed = 3;
    double player_grab_offset_x = 5, player_grab_offset_y = -18;
    double patrol_delay_max = 3, patrol_delay_min = 0;
    double intermission_patrol_chance = 0.1, intermission_patrol_duration = 20;
    double decel_fatigue = 0.1;
    double hold_time = 15, demonic_patrol_time = 120;

    double max_health = 0;
    bool is_genocide = false;
    double genocide_speed_mult = 1, genocide_timer_mult = 1;

    enum { move_left, move_right, stand, leap, grab, taunt } state_current = stand;
    double timer_action = 0, patrol_timer = 0;
    bool phase2_active = false, phase3_active = false;
    bool is_fatigued = false;
    Ref<objYellowDevilBoss_cube> my_cube;

    // The attack that runs; the fourth, is_demonic_charge, is known to his body
    bool is_charging = false, is_attack2 = false, is_attack3 = false;

    void created() override;
    void think() override;
    void destroyed() override;
    void draw(Canvas& canvas) override;
    void report(Fields& fields) const override;
    Point drawn_scale() const override { return {facing * xscale, yscale}; }

    void cube_is_back();  // from a blast

private:
    // devil.cpp
    void hurry();
    void drop_attacks();
    void enter_phase2();
    void enter_phase3();
    void open_the_floor();
    void rest();
    void react_to_hits();
    void pose(const Sprite& picture, double speed);
    void face_player();

    // attacks.cpp
    enum Attack { taunt_and_charge, charged_shot, cube_blast, edge_charge };
    bool attacks() const { return is_charging || is_attack2 || is_attack3 || is_demonic_charge; }
    void fight();
    Attack choose_attack();
    void begin(Attack attack);
    void count_action();
    void finish_attack();
    void draw_patrol();
    void stand_for(double frames);
    void walk(int side, double frames, double speed);
    bool back_away();
    static constexpr double left_edge = 30;
    double right_edge() const;
    bool at_edge(int side) const;
    bool has_room(int side, double more = 0) const;
    void walking();
    void standing();
    void move_on();
    void begin_wind_up();
    void wind_up();
    void fire();

    // charges.cpp
    void taunting();
    void turn_to_charge();
    void leap_at(const objPlayer1& player);
    void leaping();
    void grabbing();
    void wait_in_demonic_charge();
    void reach_demonic_edge();
    void drop_bolt();

    std::array<int, 4> priority_atk{};
    int actions_since_last_demonic = 0, fatigue_attack_count = 0, consecutive_cube_attacks = 0;
    int fatigue_timer = 0;
    bool pending_intermission_patrol = false, just_did_intermission_patrol = false;
    bool created_3d_floor = false;

    bool is_pre_charge_backup = false, charge_started = false, was_charge_attack = false;
    Ref<objPlayer1> mouthful;
    double grab_timer = 0;
    bool just_landed_in_grab = false, created_blood = false;

    enum { undecided, backing_away, winding_up, firing } attack2_phase = undecided;
    double charge_timer = 0, recover_timer = 0, shot_timer = 0;
    int shots_fired = 0;

    enum { to_the_edge, waiting, first_run, turning, second_run } demonic_phase = to_the_edge;

    double whiteness = 0;  // the glow of a wind-up, 0 to 1
    Wobble wobble;
};

void set_free(objPlayer1& player);  // seen, in control and at rest
bool free_whoever_is_held();        // true if somebody was
