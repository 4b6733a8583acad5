// What most attacks of the last fights leave where they touch him: the harm itself, unseen.
#include "enemies/enemy.h"
#include "player/player.h"

// Wide enough that nobody who was touched gets away from it before it counts.
constexpr int reach = 14;

class HurtBox : public objEntity {
public:
    double damage = 2, knockback = 0;
    HurtBox() {
        grav = 0;
        fall_damage = 0;
        collide = false;
    }
    void touch(objPlayer& player) { contact_hit(*this, player, damage, knockback, {.breaks = knockback == 0}); }
    void outside_room() override { destroy(); }
};
OBJECT(HurtBox, objEntity).no_sprite().box(-reach, -reach, reach, reach).touches(&HurtBox::touch);

VARIANT(objclay_hurtbox_handbullet, HurtBox, {});

// Stays, and pushes.
VARIANT(objclay_hurtbox_arms, HurtBox, {
    damage = 6;
    knockback = 2;
    hp = 1000;
    ground_frict = air_frict = 50;
    x_bounce = 0.3;
    y_bounce = 0.25;
});
