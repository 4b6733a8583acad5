/*
 * Drives a chain of runners by recording what a leader does and replaying it on the one behind
 * after a delay. Keys and places go into the follower's action_queue, stamped on his own clock; at
 * the end of his frame he takes out what is due, passes his keys on to whoever follows him, and
 * then moves. Markers on the road rescale the numbers of this motion, and enough contact with the
 * player ends in a capture.
 */
#include "worlds/picnic/chase/followers.h"

#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/game.h"
#include "worlds/picnic/chase/pictures.h"

class objShake;
class objStoneBlock_run;
class objOfficer_dead_run;
class objsheriffattack_run;
class objsheriffattack2_run;
class objsheriffattack3_run;

constexpr double speed_ease = 0.05;  // of a follower's own game speed, a frame
// As v² = 50 × grav × jump_height, the rise v² / (2 × grav) is 25 × jump_height: about 125 pixels
// for a jump_height of 5, whatever the gravity.
constexpr double launch = 50;        // the square of the speed from a stone, in gravities times jumps
constexpr int never_again = 1000 * 60;

MARKER(obj_desync);
MARKER(obj_desync_nojump);
OBJECT(objslowdown_run, Instance).box(0, 0, 16, 16);
KIND(objSpikes_run, Instance, sprForks_run, { animation_speed = 0.2; });
KIND(objOfficer_tired, Instance, sprOfficer_tired, { animation_speed = 0.15; }).depth(10);

// ---- Recording

objChest_run& mimic_spawn(Instance* target, double delay) {
    if (!target || !target->is_awake()) fail("MIMIC: Cannot create mimic if target does not exist!");
    objChest_run& follower = create<objChest_run>(target->x, target->y);
    follower.target = target;
    follower.target_delay = delay;
    // Needs target and target_delay set first. His clock stands at 0, so the record falls due at
    // delay, and until then he stands idle.
    mimic_queue_command(&follower, mimic_activate);
    return follower;
}

void mimic_spawn_chain(Instance* leader, double delay, int count) {
    for (int i = 0; i < count; i++) {
        objChest_run& follower = mimic_spawn(leader, delay);
        // Comes after the activation was queued with due = delay, so setting the clock back
        // lengthens the wait: with a delay of 30, three followers start at 0, -30 and -60 and wake
        // after 30, 60 and 90 ticks.
        follower.action_timer = -delay * i;
        leader = &follower;
    }
}

objChest_run* mimic_get_id(int place) {
    for (objChest_run& follower : all<objChest_run>())
        if (place-- == 0) return &follower;
    return nullptr;
}

bool mimic_queue_command(objMimic_run* follower, int command) {
    if (!follower || !follower->target || !*follower->target) return false;
    const Point place = follower->target->get()->place();
    follower->action_queue.push_back({follower->target_delay + follower->action_timer, command, place});
    return true;
}

void mimic_trigger_commands(const Instance* source, const RunSignals& signals) {
    if (!source) return;
    for (objMimic_run& follower : all<objMimic_run>()) {
        if (&follower == source || !follower.follows(*source)) continue;
        if (signals.jump) mimic_queue_command(&follower, mimic_jump);
        if (signals.release) mimic_queue_command(&follower, mimic_release);
        // Sent whether the key is down or not, so each call leaves a record with the leader's
        // place, even when he presses nothing.
        mimic_queue_command(&follower, signals.down ? mimic_down : mimic_not_down);
    }
}

// ---- Replaying

// Only their boots count, which leaves a runner who slides up a wall some frames more for his kick.
OBJECT(objMimic_run, Runner).box(-5, -6, 5, 0).depth(10).touches<objSpikes_run>(&objMimic_run::die_on_spikes);

void objMimic_run::created() { game_speed_custom = runner_control().game_speed; }

void objMimic_run::mimic_calculate_command() {
    if (!target) return;
    if (!*target) {
        target.reset();
        is_active = false;
        alarm[0] = 1;
        return;
    }
    // Looking at the front alone makes the activation a gate: in a chain, records queued behind it
    // may be due sooner, yet they wait and are then drained in one frame, the last place winning.
    while (!action_queue.empty() && action_queue.front().due <= action_timer) {
        const Record record = action_queue.front();
        action_queue.pop_front();
        switch (record.command) {
            case mimic_activate: is_active = true; break;
            case mimic_jump: kJump = true; break;
            case mimic_release: kJumpRelease = true; break;
            case mimic_down: kDown = true; break;
            case mimic_not_down: kDown = false; break;
            default: fail("MIMIC COMMAND: Invalid command!");
        }
        if (speed_modifier != 1) continue;
        x = record.place.x;
        y = record.place.y;
    }
}

// The news that the leader is lost travels down the chain, one follower a frame.
void objMimic_run::alarm0() {
    // An empty Ref inside a present target sends the one behind through the lost-leader branch of
    // mimic_calculate_command, which resets his target and sets his own alarm.
    for (objMimic_run& behind : all<objMimic_run>())
        if (behind.follows(*this)) behind.target = Ref<Instance>();
}

void objMimic_run::die_on_spikes() {
    create<objOfficer_dead_run>(x, y);
    destroy();
}

// ---- Officers

class objChangespeed_run;
OBJECT(objChest_run, objMimic_run)
    .sprite(sprOfficer_idle)
    .touches<objslowdown_run>(&objChest_run::give_up)
    .touches<objSpikes_run>(&objChest_run::vanish)
    .touches<objChangespeed_run>(&objChest_run::spurt);

objChest_run::objChest_run() {
    sprindx_run = &sprOfficer_run;
    sprindx_idle = &sprOfficer_idle;
    sprindx_slide = &sprOfficer_slide;
    sprindx_jump = &sprOfficer_jump;
    sprindx_victory = &sprOfficer_victory;
    sprindx_run_charge = &sprOfficer_run_charge;
}

void objChest_run::dress_as_sheriff() {
    sprindx_run = &sprSheriff_run;
    sprindx_idle = &sprSheriff_idle;
    sprindx_slide = &sprSheriff_slide;
    sprindx_jump = &sprSheriff_jump;
    sprindx_run_charge = &sprSheriff_run_charge;
}

void objChest_run::step() {
    const bool springy = meets<obj_desync>();
    if (springy && meets<objStoneBlock_run>(x, y + 1)) vy = -std::sqrt(launch * grav * jump_height);
    // Once set, end_step skips both calls that deal with records, so those behind him get no
    // further ones from him either.
    if (springy || meets<obj_desync_nojump>()) is_desynced = true;
}

void objChest_run::end_step() {
    objControl_run& control = runner_control();
    // The physics reads the controller's speed, so his own stands in for it until the last line. A
    // return in between would leave his pace to the other bodies.
    control.game_speed_backup = std::exchange(control.game_speed, game_speed_custom);

    if (!is_desynced) {
        mimic_calculate_command();
        mimic_trigger_commands(this, {kJump, kJumpRelease, kDown});
    }
    // Runs while he is idle too, or the activation would never fall due. At a speed_modifier of
    // 1.5, a delay of 30 passes in 20 frames.
    action_timer += speed_modifier;

    obey({kJump, kJumpRelease, kDown});
    if (is_active && target) {
        objEntity_run::end_step();
        game_speed_custom = approach(game_speed_custom, control.target_game_speed, speed_ease);
    }
    if (is_active) pose();
    unsquash();
    kJump = kJumpRelease = false;

    control.game_speed = control.game_speed_backup;
}

void objChest_run::give_up() {
    Instance& tired = create<objOfficer_tired>(x, y);
    if (sprindx_idle == &sprSheriff_idle) tired.sprite = &sprSheriff_tired;
    destroy();
}

void objChest_run::vanish() {
    create<objShake>(x, y);
    destroy();
}

void objChest_run::spurt() {
    dust_burst(*this, sprDustblue);
    play(snd_dash);
}

// ---- Changes of pace

void mimic_multiply_speed(objMimic_run& it, double factor) {
    // Factors compound: 1.5 and then 0.2 give 0.3. Since jump_height and grav grow alike, a jump
    // lasts as many frames as before, but at a factor of 1.5 it rises 1.5 times as high.
    for (double* value :
         {&it.vx, &it.vy, &it.vx_max, &it.vy_max, &it.acc, &it.frict, &it.ground_acc, &it.air_acc, &it.ground_frict,
          &it.air_frict, &it.jump_height, &it.grav, &it.grav_slide, &it.speed_modifier})
        *value *= factor;
}

class SpeedMarker : public Instance {
public:
    double factor = 1;
    bool modify_all = true;  // false: only whoever touches it
    bool charges = false;    // batons out
    std::optional<double> then_grav;

    void change(objMimic_run& toucher) {
        for (objMimic_run& follower : all<objMimic_run>())
            if (modify_all || &follower == &toucher) mimic_multiply_speed(follower, factor);
        for (objChest_run& officer : all<objChest_run>()) {
            if (charges) officer.sprindx_run = &sprOfficer_run_charge;
            // Must follow the multiplication, which it overrides: a grav of 0.25 times 0.2 would
            // be 0.05, and then_grav makes it 0.4.
            if (then_grav) officer.grav = *then_grav;
        }
        if (charges) toucher.sprindx_run = toucher.sprindx_run_charge;
        destroy();
    }
};
OBJECT(SpeedMarker, Instance).box(0, 0, 16, 16).touches(&SpeedMarker::change);
VARIANT(objChangespeed_run, SpeedMarker, { factor = 1.03, charges = true; });
VARIANT(objChangespeed_run2, SpeedMarker, { factor = 1.5; });
VARIANT(objChangespeed_run3, SpeedMarker, { factor = 0.2, then_grav = 0.4; });

// ---- Capture

OBJECT(objPlayer_run, Runner);

static void cheer_behind(const Instance& leader) {
    for (objMimic_run& follower : all<objMimic_run>()) {
        if (!follower.follows(leader)) continue;
        follower.is_active = false;
        follower.sprite = follower.sprindx_victory;
        cheer_behind(follower);
    }
}

void objPlayer_run::step() {
    objMimic_run* captor = meets<objMimic_run>();
    if (!captor || !captor->is_active) {
        // Time apart takes contact back frame by frame, so short brushes with long gaps do not add
        // up to a capture.
        timer_caught = std::max(0, timer_caught - 1);
        return;
    }
    if (++timer_caught < delay_caught) return;
    timer_caught = 0;
    delay_caught = never_again;
    // Must come before the captor is destroyed, as the walk finds those behind him through him.
    cheer_behind(*this);
    for (const Type* attack : {&info<objsheriffattack_run>, &info<objsheriffattack2_run>, &info<objsheriffattack3_run>})
        create(*attack, captor->x, captor->y).depth = 20;
    captor->destroy();
}
