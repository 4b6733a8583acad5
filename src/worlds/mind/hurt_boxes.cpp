// What most attacks of the last fights leave where they touch him: the harm itself, unseen.
#include "enemies/enemy.h"
#include "player/player.h"

class HurtBox : public objEntity {
public:
    double damage = 2, knockback = 0;
    HurtBox() { grav = 0; }
    void touch(objPlayer& player) { contact_hit(*this, player, damage, knockback, {.breaks = knockback == 0}); }
    void outside_room() override { destroy(); }
};
OBJECT(HurtBox, objEntity).no_sprite().touches(&HurtBox::touch);

// It finds him a frame after the touch, in the middle of what touched him. So it is wide enough for the largest of
// those, and for a player who runs: one that missed him would lie in wait for good.
VARIANT(objclay_hurtbox_handbullet, HurtBox, {}).box(-24, -24, 24, 24);

VARIANT(objclay_hurtbox_rainbowball, objclay_hurtbox_handbullet, {});  // as much for a pinwheel as for a hand

// Stays, and pushes.
VARIANT(objclay_hurtbox_arms, HurtBox, {
    damage = 6;
    knockback = 2;
    hp = 1000;
    ground_frict = air_frict = 50;
    x_bounce = 0.3;
    y_bounce = 0.25;
}).box(-14, -14, 14, 14);
