// What she does in each state: how it begins, and a frame of it.
#include <utility>

#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/room.h"
#include "worlds/mind/hand_bullets.h"
#include "worlds/mind/queen/copies.h"
#include "worlds/mind/queen/puppet.h"
#include "worlds/mind/queen/queen.h"
#include "worlds/mind/thorns.h"

// An attack here is a pair: a short method that starts it through begin(), and another that runs
// it one frame at a time. The second usually eases her to the marker chosen at the start, casts
// once, then waits on a frame count or on what she has created. Both work on the record in attack,
// which begin() wipes, so whatever sets an attack apart is written after that call. When it is
// over she goes back to gliding or holding, except after the last one, which destroys her.
class objBlast_queen_left;
class objBlast_queen_right;
class objCrossBulletControl;
class objDemonQueen_Cross;
class objDemonQueen_Cross_2;
class objMouth_dq_LEFT_TO_MID;
class objMouth_dq_LEFT_TO_RIGHT_sequence;
class objMouth_dq_RIGHT_TO_LEFT_sequence;
class objMouth_dq_RIGHT_TO_MID;
class objfleshthornspawn_dq;
class objfleshthornspawn_l_dq;
class objmeteorspawn;
class objmeteorspawn_no;
class queenballspawn;

namespace {

// Frames
constexpr int hands_last = 420;
constexpr int crosses_pose = 30;
constexpr int before_the_pull = 60, pull_pose = 58;
constexpr int sneaks_up = 120;
constexpr int before_the_copies = 120, copies_stay = 600;
constexpr int mouth_pose = 60;
constexpr int thorns_last = 600, meteors_last = 1200;
constexpr int smile_lasts = 60;

constexpr double back_off_speed = 0.4, head_speed = 5;
// The heaving ground and the thorns share these points, so the swelling shows where the thorns
// will come out.
constexpr Point left_gum{5, 192}, right_gum{346, 192};
constexpr double split_speed = 0.4;  // frames of the picture a frame

}

// Wipes the count, the flags and the references of the last attack in one go. Objects still alive
// are not destroyed here, so an attack clears up its own first.
void objdemonqueenboss::begin(State state, const Ref<Instance>& target) {
    attack = {};
    state_current = state;
    current_gravity_target = target;
}

void objdemonqueenboss::cast(const Sprite& pose) {
    squash();
    sprite = &pose;
    play(snd_riotshield);
}

// ---- Small hands, from where she is

void objdemonqueenboss::hands() {
    begin(cast_hands, current_gravity_target);
    cast(demonqueen_idle_faceforward_cast);
    for (const Type* kind : {&info<objhand_bullet_spawner_dq>, &info<objhand_bullet_spawner_dq>,
                             &info<objhand_bullet_spawner_dq>, &info<objhand_bullet_spawner_dqstar>})
        throw_hands(*kind, place());
}

// The kind has to derive from HandBulletSpawner, as the cast is unchecked. The spawner learns
// whose it is, which casting_hands() relies on.
void objdemonqueenboss::throw_hands(const Type& spawner, Point from) {
    static_cast<HandBulletSpawner&>(create(spawner, from.x, from.y)).boss = this;
}

void objdemonqueenboss::casting_hands() {
    if (++attack.timer < hands_last) return;
    // Her beams create spawners of the first kind too, so the owner is compared before one is
    // destroyed.
    for (const Type* kind : {&info<objhand_bullet_spawner_dq>, &info<objhand_bullet_spawner_dqstar>})
        for (Instance& spawner : all(*kind))
            if (static_cast<HandBulletSpawner&>(spawner).boss.is(this)) spawner.destroy();
    sprite = &demonqueen_idle_faceforward;
    state_current = glide;
}

// ---- Crosses

void objdemonqueenboss::crosses() {
    begin(go_to_marker, gravity3mid_inst);
    // Tells which attack follows at the marker, since crosses() and pull() share one state. Set
    // before begin(), it would be wiped.
    attack.errand = Attack::cross_attack;
}

// The count is tested before it is raised, so she casts while it is still zero. It then ends only
// the pose, after 30 frames; she herself stays until the control object is gone.
void objdemonqueenboss::crossing() {
    if (attack.timer++ == 0) {
        cast(demonqueen_idle_faceforward_cast);
        create(info<objCrossBulletControl>, x, y);
    }
    if (attack.timer > crosses_pose) sprite = &demonqueen_idle_faceforward;
    if (!exists<objCrossBulletControl>()) glide_off();
}

void objdemonqueenboss::pull() {
    begin(go_to_marker, gravity3mid_inst);
    attack.errand = Attack::pull_attack;
}

// On the 60th frame she casts and two crosses appear, 48 to either side of x = 176. She leaves at
// 60 + 58 = 118, whether or not they are still there.
void objdemonqueenboss::pulling() {
    if (++attack.timer == before_the_pull) {
        cast(demonqueen_idle_faceforward_cast);
        create(info<objDemonQueen_Cross>, 128, 64);
        create(info<objDemonQueen_Cross_2>, 224, 64);
    }
    if (attack.timer < before_the_pull + pull_pose) return;
    sprite = &demonqueen_idle_faceforward;
    glide_off();
}

// ---- The flank: she steals up on the side where he is not, and if he lets her, throws her head at him

void objdemonqueenboss::flank_him() {
    const objPlayer1* player = first<objPlayer1>();
    begin(flank, player && player->x < room.width / 2 ? flank2_inst : flank1_inst);
    sprite = &demonqueen_idle;
    play(demonqueenflank2);
    damage_during_flank = false;
    in_flank_phase = true;
}

// The head is looked at first: once it starts to come off, neither his absence nor move_away_timer
// can interrupt the split. The 120 frames already run while she is on her way.
void objdemonqueenboss::flanking() {
    if (attack.head != Attack::whole) return split();
    const objPlayer1* player = first<objPlayer1>();
    if (!player) return;
    if (attack.move_away_timer > 0) return back_off(*player);
    ease_to_target();
    if (++attack.timer < sneaks_up) return;
    attack.head = Attack::coming_off;
    show(demonqueen_idle_split, split_speed);
    play(snd_demonoriginspawn);
    immune_to_damage = true;
}

// The sign points away from him: at x = 200, with him at 150, she drifts right by 0.4 a frame.
// When the timer runs out, begin() discards what the flank had counted.
void objdemonqueenboss::back_off(const Instance& player) {
    x += back_off_speed * sign(x - player.x);
    if (--attack.move_away_timer == 0) begin(go_to_marker, end_on_her_side());
}

void objdemonqueenboss::split() {
    const bool is_over = frame >= sprite->frames - 1;
    if (attack.head == Attack::coming_off) {
        if (!is_over) return;
        throw_head();
        show(demonqueen_idle_returnsplit, 1);
        attack.head = Attack::growing;
    } else if (attack.head == Attack::growing) {
        if (!is_over) return;
        // Holds the last frame while she travels back, where the picture would otherwise run on.
        animation_speed = 0;
        current_gravity_target = end_on_her_side();
        attack.head = Attack::back;
    } else if (ease_to_target()) {
        show(demonqueen_idle_faceforward);
        play(demonqueenflank2);
        immune_to_damage = false;
        glide_off();
    }
}

void objdemonqueenboss::throw_head() {
    const objPlayer1* player = first<objPlayer1>();
    const bool to_the_right = player ? player->x > x : is_left();
    create(info<objDemonQueenHead>, x, y).speed_x = to_the_right ? head_speed : -head_speed;
}

// ---- A beam, or a mouth that brings one

void objdemonqueenboss::beam() {
    const objPlayer1* player = first<objPlayer1>();
    // The side is settled once, here. casting_beam() reads it back from the target, so he can
    // cross the middle meanwhile without changing it. With no player, gravitybeam1 is taken.
    begin(cast_beam, player && player->x <= room.width / 2 ? gravitybeam2_inst : gravitybeam1_inst);
    sprite = &demonqueen_idle;
}

void objdemonqueenboss::mouth() {
    beam();
    // Has to follow beam(), whose begin() wipes the record.
    attack.beam_type = Attack::mouth;
}

void objdemonqueenboss::casting_beam() {
    const bool is_there = ease_to_target();
    if (!attack.has_cast) {
        if (!is_there) return;
        attack.has_cast = true;
        const bool from_the_right = current_gravity_target == gravitybeam1_inst;
        cast(from_the_right ? demonqueen_idle_faceforward_cast_right : demonqueen_idle_faceforward_cast_left);
        if (attack.beam_type == Attack::beam)
            attack.spawned_object =
                create(from_the_right ? info<objBlast_queen_right> : info<objBlast_queen_left>, x, y);
        else if (from_the_right)
            create(info<objMouth_dq_RIGHT_TO_LEFT_sequence>, 336, -16);
        else
            create(info<objMouth_dq_LEFT_TO_RIGHT_sequence>, 16, -16);
        return;
    }
    // A beam keeps her until its object is gone and the reference is empty. A mouth keeps her for
    // 60 frames, and the count is raised in that case alone.
    if (attack.beam_type == Attack::beam ? bool(attack.spawned_object) : ++attack.timer < mouth_pose) return;
    sprite = &demonqueen_idle_faceforward;
    glide_off();
}

// ---- Three of her

void objdemonqueenboss::copies() {
    begin(triple, gravity3mid_inst);
    sprite = &demonqueen_idle_faceforward;
}

// The count and the steps below stand still while she is off her marker. Once the copies are sent,
// losing both ends the attack at whatever step it has reached; the hands wait until neither is
// flying.
void objdemonqueenboss::tripling() {
    if (!ease_to_target()) return;
    attack.timer++;
    if (!attack.has_cast) {
        if (attack.timer < before_the_copies) return;
        attack.has_cast = true;
        cast(demonqueen_idle_faceforward_cast);
        attack.copy1 = send_copy(gravity1_inst);
        attack.copy2 = send_copy(gravity2_inst);
    } else if (!attack.copy1 && !attack.copy2) {
        sprite = &demonqueen_idle_faceforward;
        glide_off();
    } else if (!attack.throws_hands) {
        for (const auto& copy : {attack.copy1, attack.copy2})
            if (copy && copy->copy_phase == copy->flying) return;
        attack.throws_hands = true;
        attack.timer = 0;
        for (double from : {32, 176, 320}) throw_hands(info<objhand_bullet_spawner_dqSLOW>, {from, 64});
    } else if (attack.timer == copies_stay) {
        // The count was set to zero when the hands were thrown, so this comes 600 frames later,
        // and once. The branch above then waits for both references to empty.
        for (const auto& copy : {attack.copy1, attack.copy2})
            if (copy) copy->fading = true;
    }
}

objDemonQueenCopy& objdemonqueenboss::send_copy(const Ref<Instance>& marker) {
    auto& copy = create<objDemonQueenCopy>(x, y);
    copy.target_inst = marker;
    return copy;
}

// ---- Thorns, meteors, mouths: cast in the middle, and then left to themselves for a while

void objdemonqueenboss::thorns_from_the_left() {
    begin(thorns_left, gravity3mid_inst);
    swell(thorns_left);
}
void objdemonqueenboss::thorns_from_the_right() {
    begin(thorns_right, gravity3mid_inst);
    swell(thorns_right);
}
void objdemonqueenboss::meteors() { begin(meteor_rain, gravity3mid_inst); }
void objdemonqueenboss::mouths() { begin(mouths_to_the_middle, gravity3mid_inst); }

void objdemonqueenboss::conjuring() {
    const bool is_there = ease_to_target();
    if (!attack.has_cast) {
        if (is_there) conjure();
        attack.has_cast = is_there;
        return;
    }
    const int lasts = state_current == meteor_rain            ? meteors_last
                      : state_current == mouths_to_the_middle ? mouth_pose
                                                              : thorns_last;
    // The next attack is asked for before this one ends, so that its ground can heave in advance.
    // Unless thorns follow, swell() does nothing.
    if (++attack.timer == lasts - heaves_for) swell(what_follows());
    if (attack.timer < lasts) return;
    // Set by thorns alone. Meteors are cleared by kind below, and mouths are left to themselves.
    if (attack.spawned_object) attack.spawned_object->destroy();
    if (state_current == meteor_rain) {
        destroy_all<objmeteorspawn, objmeteorspawn_no>();
        stop(snd_rumblebeta);
    }
    sprite = &demonqueen_idle_faceforward;
    state_current = hold;
}

// A corner of the table, if thorns are going to come out of it.
void objdemonqueenboss::swell(State next) {
    if (next == thorns_left) heave_ground(info<objfleshthornspawn_dq>, left_gum);
    if (next == thorns_right) heave_ground(info<objfleshthornspawn_l_dq>, right_gum);
}

void objdemonqueenboss::conjure() {
    auto thorns_at = [this](const Type& spawner, Point gum) {
        Instance& root = create(spawner, gum.x, gum.y);
        root.depth = layer("Instances_2");
        attack.spawned_object = root;
    };
    switch (state_current) {
        case thorns_left:
            cast(demonqueen_idle_faceforward_cast_left);
            thorns_at(info<objfleshthornspawn_dq>, left_gum);
            return;
        case thorns_right:
            cast(demonqueen_idle_faceforward_cast_right);
            thorns_at(info<objfleshthornspawn_l_dq>, right_gum);
            return;
        // Does without cast(), which would play its own sound. The rumble loops until conjuring()
        // stops it.
        case meteor_rain:
            squash();
            sprite = &demonqueen_idle_faceforward_cast_air;
            play(callmeteor);
            loop(snd_rumblebeta);
            create(info<objmeteorspawn>, 0, -18);
            for (int x = 32; x <= 352; x += 32) create(info<objmeteorspawn_no>, x, -18);
            return;
        default:
            cast(demonqueen_idle_faceforward_cast);
            create(info<objMouth_dq_LEFT_TO_MID>, 16, -16);
            create(info<objMouth_dq_RIGHT_TO_MID>, 336, -16);
    }
}

// ---- The end: she smiles, flees out of sight, and rains balls until he is dead

void objdemonqueenboss::end() {
    begin(last_attack, gravity3mid_inst);
    sprite = &demonqueen_idle;
}

void objdemonqueenboss::ending() {
    const bool is_there = ease_to_target();
    switch (attack.final_phase) {
        case Attack::comes:
            if (!is_there) return;
            squash();
            sprite = &demonqueen_idle_faceforward_smile;
            play(snd_redroom_enter);
            attack.final_phase = Attack::smiles;
            return;
        case Attack::smiles:
            if (++attack.timer < smile_lasts) return;
            // is_there still speaks of the old marker in this frame. Fleeing therefore waits for
            // the next one, or the balls could start before she has moved.
            current_gravity_target = gravity3midfinal_inst;
            play(demonqueenflee);
            attack.final_phase = Attack::flees;
            return;
        case Attack::flees:
            if (!is_there) return;
            // exchange() returns the old flag and sets it: the first frame at the marker creates
            // the spawner, later ones wait for it to go. That happens once obj_deadnew exists, and
            // she goes with it.
            if (!std::exchange(attack.has_cast, true))
                create(info<queenballspawn>, x, y);
            else if (!exists<queenballspawn>())
                destroy();
    }
}
