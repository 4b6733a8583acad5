/*
 * Turns the buttons raised by an owner into timed swings, and the swings into blows. A weapon
 * answers its flags at the end of the frame, counts the swing, poses its owner by that count and
 * calls strike() once on the way. The axe's strike leaves a hit box that follows the owner by
 * itself and passes each new target to deal_blow(); the drink only spills. Damage is noted on the
 * target here and not taken from its health.
 */
#include "player/weapons.h"

#include <utility>

#include "effects/effects.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "state/globals.h"
#include "state/pause.h"

class objPlayer1_juice;
class objFruitSplat;
class objEnemyActivation_PP;
class objParaback;
class objTalkingbutterfly_yellow_fly;

namespace {

// The blow falls halfway through the swing. The hit box then lives for 8 frames, so it is gone
// before the swing ends.
constexpr int swing_time = 34, blow_falls = 17;  // frames
constexpr double axe_damage = 2, axe_knockback = 3;
constexpr double blow_ahead = 15, blow_above = 7, blow_reach = 10;  // pixels from the owner, and to each side
constexpr int blow_lasts = 8, whoosh_leads = 6;

constexpr int drink_time = 20, drink_spills = 12;

}

OBJECT(objWeapon, Instance).no_sprite();
OBJECT(objAxe, objWeapon);
STANDS_STILL(objAxe);
OBJECT(objWhip, objWeapon);
STANDS_STILL(objWhip);
OBJECT(objHitBox, Instance).no_sprite();
OBJECT(Bodiless, Instance);

// Each flag is cleared before it is answered, so one raise gets one answer. A tap within a single
// frame still runs in order: pressed, held, let go.
void objWeapon::end_step() {
    if (std::exchange(press, false)) pressed();
    if (std::exchange(hold, false)) held();
    if (std::exchange(release, false)) let_go();
}

// ---- Axe and drink

void Swung::pressed() {
    if (attacking || !parent) return;
    attacking = active = true;
    attack = 0;
    facing = parent->facing;
}

void Swung::end_step() {
    // Buttons come first, so a press already counts as frame 1 of its swing. An owner who sleeps
    // keeps his weapon; it goes when neither parent nor bearer is left.
    objWeapon::end_step();
    if (!parent.even_asleep() && !bearer.even_asleep()) return destroy();
    if (!attacking || !parent || !parent->is<objPlayer>()) return;
    objPlayer& owner = static_cast<objPlayer&>(*parent);
    owner.facing = facing;
    if (++attack == blow) strike(owner);
    if (attack < attack_time) {
        owner.sprite = &pose(owner);
        // The swing is spread over however many frames the sprite has: at 17 of 34, a sprite of
        // five frames stands at 2.
        owner.frame = static_cast<double>(attack) / attack_time * (owner.sprite->frames - 1);
        owner.animation_speed = 0;
    } else {
        attacking = active = false;
        attack = 0;
        swung();
    }
}

objAxe::objAxe() {
    attack_time = swing_time;
    blow = blow_falls;
    damage = axe_damage;
    knockback = axe_knockback;
}

// Without the lock on his momentum he stands still while he swings.
void objAxe::pressed() {
    Swung::pressed();
    if (attacking && parent && !global.keepMomentum) parent->can_move = false;
}

void objAxe::end_step() {
    // The setting may change in mid-swing, and he is then freed at once.
    if (attacking && global.keepMomentum && parent) parent->can_move = true;
    if (attacking && parent && attack == blow_falls - whoosh_leads) play(snd_outcast_throw, {.gain = 0.6});
    Swung::end_step();
}

// Out of the can at his lips: at his soles the ground would swallow it all.
static void spill(const Type& drinker) {
    if (const Instance* him = first(drinker)) create<objFruitSplat>(him->x, him->box().top + 8);
}

void objAxe::strike(objPlayer& owner) {
    objHitBox& box = create<objHitBox>(owner.x + blow_ahead * owner.facing, owner.y - blow_above);
    box.width = box.height = blow_reach;
    box.x_offset = blow_ahead;
    box.y_offset = -blow_above;
    box.life = blow_lasts;
    box.parent = box.stick_to = owner;
    box.damage = damage;
    box.knockback = knockback;
    spill(info<objPlayer1_juice>);
}

// Swung::end_step() has checked the parent before it calls this, so it is used here without a
// test.
void objAxe::swung() {
    if (exists<objEnemyActivation_PP>()) global.pinksprite = true;
    if (!exists<objParaback>() && exists<objTalkingbutterfly_yellow_fly>()) global.para = true;
    parent->can_move = true;
}

const Sprite& objAxe::pose(const objPlayer& owner) const { return *owner.sprAxe; }

objWhip::objWhip() {
    attack_time = drink_time;
    blow = drink_spills;
    damage = 1;
    knockback = 2;
}

void objWhip::strike(objPlayer&) { spill(info<objPlayer1>); }

const Sprite& objWhip::pose(const objPlayer& owner) const { return *owner.sprWhip; }

// ---- What hurts

void deal_blow(objEntity& target, objEntity* by, double damage, double knockback, Point from) {
    target.take_damage += damage;
    target.damager = by;
    target.add_speed(knockback, direction_to(from, target.box().middle()));
    // The lift is capped at 1: a knockback of 3 lifts by 1, one of 0.5 by 0.5.
    target.vsp -= std::min(1.0, knockback);
}

void objHitBox::end_step() {
    if (!stick_to) return;  // waits for his return
    x = stick_to->x + x_offset * stick_to->facing;
    y = stick_to->y + y_offset;
    area = {x - width, y - height, x + width, y + height};
    auto is_new = [this](Instance* it) { return std::ranges::find(collided, Ref(it)) == collided.end(); };
    for (objEntity* target : all_in<objEntity>(area))
        if (!parent.is(target) && is_new(target)) hit(*target);
    // These are no objEntity, so the search above cannot find them. They share its list, and each
    // rings once a box.
    for (Bodiless& target : all<Bodiless>())
        if (area.meets(target.box()) && target.rings() && is_new(&target)) {
            collided.push_back(target);
            ring_off(target, place());
        }
    if (--life <= 0) destroy();
}

void objHitBox::hit(objEntity& target) {
    // Noted even if it cannot be hurt now, so this box will not try it again.
    collided.push_back(target);
    if (!target.can_damage) return;
    bool by_player = parent && parent->is<objPlayer>();
    if (by_player) target.is_attacked = true;
    bool fellow = by_player && &target.type == &parent->type;
    // Undoing the offset gives the owner's own place, so the push leads away from him and not from
    // the box's middle. A fellow player is pushed but loses nothing.
    Point owner{x - x_offset * stick_to->facing, y - y_offset};
    deal_blow(target, parent.get(), fellow ? 0 : damage, knockback, owner);
}
