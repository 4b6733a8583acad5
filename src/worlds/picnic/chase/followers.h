#pragma once
// The police do not think. Each of them replays, some frames later, what the one before him did and where he was.
//
// Along a road, these change the chain:
//   objChangespeed_run, _run2, _run3   all run 1.03, 1.5 or 0.2 times as fast, and from then on replay only the keys
//   obj_desync_nojump                  whoever enters hears no more, and runs straight on
//   obj_desync                         the same, and a stone block within it throws him high
//   objslowdown_run, objSpikes_run     he gives up, or is gone
#include <deque>
#include <optional>

#include "worlds/picnic/chase/runner.h"

enum MimicCommand { mimic_activate, mimic_jump, mimic_release, mimic_down, mimic_not_down };

class objMimic_run : public Runner {
public:
    struct Record {
        double due;  // on the follower's clock
        int command;
        Point place;  // where the leader was
    };
    std::optional<Ref<Instance>> target;  // none once he knows that he has lost his leader
    double target_delay = 30;
    std::deque<Record> action_queue;
    double action_timer = 0;    // his clock
    double speed_modifier = 1;  // how fast it goes; only at 1 does he keep to the recorded places
    bool is_active = false;
    bool kJump = false, kJumpRelease = false, kDown = false;
    double game_speed_custom = 0;
    const Sprite *sprindx_victory = nullptr, *sprindx_run_charge = nullptr;

    void created() override;
    void alarm0() override;
    void die_on_spikes();
    bool follows(const Instance& leader) const { return target && target->is(&leader); }
    void mimic_calculate_command();
};

// An officer.
class objChest_run : public objMimic_run {
public:
    bool is_desynced = false;

    objChest_run();
    void step() override;
    void end_step() override;
    void dress_as_sheriff();
    void give_up();
    void vanish();
    void spurt();
};

objChest_run& mimic_spawn(Instance* target, double delay);
void mimic_spawn_chain(Instance* leader, double delay, int count);
objChest_run* mimic_get_id(int place);  // 0 runs right behind the player
bool mimic_queue_command(objMimic_run* follower, int command);
void mimic_trigger_commands(const Instance* source, const RunSignals& signals);
void mimic_multiply_speed(objMimic_run& follower, double factor);

class objslowdown_run : public Instance {};
