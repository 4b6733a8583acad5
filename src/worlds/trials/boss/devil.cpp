/*
 * Sets the devil up, decides each frame which rules he lives by, and draws and ends him. think()
 * checks health for a new phase first, then lets him stand, rest or fight, and last reacts to hits
 * and releases a player he no longer holds. Each new phase first drops whatever attack was
 * running, for him and for his cube alike. The cube is created with him and destroyed with him.
 */
#include "worlds/trials/boss/devil.h"

#include "cast/devil.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"

class demonfightfinale_wait;
class obj_3d_floor_2;
class obj_demonbreak;

namespace {

constexpr double rematch_health = 10;
constexpr double phase2_health = 40, phase3_health = 20;
constexpr double haste = 1.2;

}

OBJECT(objYellowDevilBoss, parBoss).sprite(spr_demon_idle).depth(1);

void objYellowDevilBoss::created() {
    parBoss::created();
    // Starting at 10 puts him below the threshold of 40, so his first think() in this room enters
    // phase 2. Phase 3 is barred there by the room check in think().
    if (room.name == roomBossPrototype_finale) health_current = rematch_health;
    hp = max_health = health_current;
    speed_max = 2;
    timer_action = delay_idle;
    patrol_timer = patrol_delay_min;
    target_current = &info<objPlayer1>;
    my_cube = create<objYellowDevilBoss_cube>(x, y - objYellowDevilBoss_cube::float_height);
    // The cube picks the nearest devil when it is created; this makes sure that it serves this
    // one.
    my_cube->target = this;
    destroy_all<demonfightfinale_wait>();
    face_player();

    // He takes one who has spared nobody for the queen herself, and opens with his last resort.
    if (kill_counter_get() == frost_total) {
        if (room.name == roomBossPrototype)
            enter_phase3();
        else
            hurry();
    }
    play(battleroar);
}

// Scales the tuning fields in place, so it may run only once per devil: a second call would
// multiply again. It also needs my_cube to exist. Speeds grow as times shrink, so distances hold:
// a run of 4 pixels for 120 frames becomes 4.8 for 100, still 480 pixels.
void objYellowDevilBoss::hurry() {
    is_genocide = true;
    genocide_speed_mult = haste;
    genocide_timer_mult = 1 / haste;
    for (double* speed : {&speed_max, &fast_speed, &jump_v_speed, &jump_h_speed, &throw_h_speed, &throw_v_speed,
                          &image_speed_min, &image_speed_max, &my_cube->animation_speed})
        *speed *= genocide_speed_mult;
    for (double* time :
         {&delay_idle, &delay_pace, &backup_time, &charge_time, &shot_delay, &grab_duration,
          &intermission_patrol_duration, &hold_time, &demonic_patrol_time, &patrol_delay_max, &my_cube->blast_delay})
        *time *= genocide_timer_mult;
}

// ---- A frame of his mind

void objYellowDevilBoss::think() {
    ignore_player_knockback = is_demonic_charge;
    if (!phase2_active && !phase3_active && health_current <= phase2_health) enter_phase2();
    // One heavy hit, say from 41 to 19, enters both phases in the same frame. Phase 3 comes second
    // and clears the attack that phase 2 has just begun.
    if (!phase3_active && health_current <= phase3_health && room.name != roomBossPrototype_finale) enter_phase3();

    if (phase3_active) {
        state_current = stand;
        pose(spr_demon_hold, image_speed_min);
        velocity = {};
    } else if (is_fatigued) {
        rest();
    } else {
        fight();
    }

    react_to_hits();
    // Whatever takes him out of the grab, such as a change of phase in mid-bite, frees the player
    // in the same frame. Without this the player would stay hidden and unable to act.
    if (state_current != grab && free_whoever_is_held()) grab_timer = 0;
}

void objYellowDevilBoss::rest() {
    state_current = stand;
    pose(spr_demon_idle, image_speed_min);
    velocity.x = approach(velocity.x, 0, decel_fatigue);
    if (--fatigue_timer <= 0) is_fatigued = false;
}

void objYellowDevilBoss::react_to_hits() {
    // Compared for equality and not for white > 0, so that the blood and the cry do not repeat
    // while the flash fades.
    if (white == flash_frames) {
        wobble.start();
        bleed(place(), 2);
        play(*choose({&demonpain1, &demonpain2, &demonpain3, &battleroar}));
    }
    wobble.step(xscale, yscale);
}

// On the spot.
void objYellowDevilBoss::pose(const Sprite& picture, double speed) {
    // leaping() sets a direction again after calling this, so the order of those two lines
    // matters.
    direction_current = 0;
    sprite = &picture;
    animation_speed = speed;
}

void objYellowDevilBoss::face_player() {
    const objPlayer1* player = first<objPlayer1>();
    // When both share the same x he keeps his old facing, which is also the horizontal scale of
    // his picture.
    if (player && player->x != x) facing = sign(player->x - x);
}

// ---- Phases

void objYellowDevilBoss::drop_attacks() {
    is_charging = charge_started = is_attack2 = is_attack3 = is_demonic_charge = false;
    attack2_phase = undecided;
    demonic_phase = to_the_edge;
    whiteness = 0;
    pending_intermission_patrol = just_did_intermission_patrol = false;
    velocity = {};
    if (my_cube) my_cube->drop_orders();
}

void objYellowDevilBoss::enter_phase2() {
    phase2_active = true;
    // Must come before begin(), or it would cancel the edge charge that opens the phase.
    drop_attacks();
    stand_for(delay_idle / 2);
    pose(spr_demon_idle, image_speed_min);
    begin(edge_charge);
    if (!is_genocide) open_the_floor();
}

void objYellowDevilBoss::enter_phase3() {
    phase3_active = true;
    is_fatigued = false;
    fatigue_timer = fatigue_attack_count = 0;
    drop_attacks();
    stand_for(0);
    face_player();
    pose(spr_demon_hold, image_speed_min);
    // Comes after drop_attacks(), whose order to the cube switches attack_mode off; despair()
    // switches it on again.
    if (my_cube) my_cube->despair();
}

void objYellowDevilBoss::open_the_floor() {
    // The flag stops a second floor from this devil, and the search stops one where the room
    // already has it.
    if (created_3d_floor || exists<obj_3d_floor_2>()) return;
    create<obj_3d_floor_2>(-87, 42);
    created_3d_floor = true;
}

void objYellowDevilBoss::destroyed() {
    if (my_cube) my_cube->destroy();
    for (objPlayer1& player : all<objPlayer1>()) set_free(player);  // while he is awake: the break puts him away
    create(info<obj_demonbreak>, x, y).depth = layer("Instances_1");
}

void set_free(objPlayer1& player) {
    player.visible = player.can_move = player.can_attack = true;
    player.hsp = player.vsp = 0;
}

bool free_whoever_is_held() {
    bool found = false;
    for (objPlayer1& player : all<objPlayer1>()) {
        // Looks at visible and can_attack but not at can_move. A player whom the cube merely holds
        // still while sucking is therefore not set free by this.
        if (player.visible && player.can_attack) continue;
        set_free(player);
        found = true;
    }
    return found;
}

// ---- His looks

void objYellowDevilBoss::draw(Canvas& canvas) {
    const Sprite& picture = is_fatigued ? spr_demon_tired : *sprite;
    // The plain picture goes underneath, without the wobble. The second one on top takes the
    // stretch, the flash or the glow.
    canvas.sprite(picture, frame, x, y, {.xscale = 1.0 * facing});

    Look over{.xscale = drawn_scale().x, .yscale = drawn_scale().y, .silhouette = white > 0};
    // The glow gives way to the flash of a hit. At a whiteness of 0.5 the tint lies halfway
    // between grey and yellow.
    if (white == 0 && whiteness > 0) over.tint = mix(0xc0c0c0, 0xffff00, whiteness);
    canvas.sprite(picture, frame, x, y, over);
}

void objYellowDevilBoss::report(Fields& fields) const {
    parBoss::report(fields);
    fields("state", state_current)("timer", timer_action)("charge", is_charging)("shot", is_attack2);
    fields("blast", is_attack3)("demonic", is_demonic_charge)("tired", is_fatigued);
}

// ---- Where he waits for his cue. The fight removes them.

DEVIL(sprDevilAfraid,  //
      {.lift = -1,
       .tilt = -7,
       .near_hand = {-19, 11},
       .far_hand = {19, 12},
       .grin = 0,
       .lid = 0,
       .pupil = 0.3,
       .droop = 30},
      {.lift = -1,
       .tilt = -6,
       .near_hand = {-19, 12},
       .far_hand = {19, 11},
       .grin = 0,
       .lid = 0,
       .pupil = 0.3,
       .droop = 34});

class objYellowDevilBoss_intro : public Instance {
public:
    void created() override {
        animation_speed = 0.15;
        stretch.x = -1;
    }
    void draw(Canvas& canvas) override {
        // The picture is chosen at each drawing, so he looks afraid as soon as the kill count
        // reaches frost_total.
        canvas.sprite(kill_counter_get() == frost_total ? sprDevilAfraid : *sprite, frame, x, y, {.xscale = stretch.x});
    }
};
OBJECT(objYellowDevilBoss_intro, Instance).sprite(spr_demon_idle).depth(1);
// Its place marks where the devil of the second fight is created, and he removes it in his own
// created().
KIND(demonfightfinale_wait, Instance, spr_demon_tired, { animation_speed = 0.25, stretch.x = -1; }).depth(1);
