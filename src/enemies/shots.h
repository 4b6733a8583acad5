#pragma once
// What enemies shoot, spit and throw: it hurts whoever is in the way, and breaks on him, on walls and at the room's
// end. One blow is enough for it, and nobody counts it.
//
//   class objPea : public Shot {
//   public:
//       objPea() { trail = {&sprDust, 0.1}; }
//       void created() override { Shot::created(), move(2, 180); }
//   };
#include "enemies/enemy.h"

class Sound;

class Shot : public objEntity {
public:
    double damage = 1, knockback = 3;
    Contact contact{.breaks = true};
    bool through_walls = false;
    struct Dust {
        const Sprite* sprite = nullptr;
        double share = 0.75;  // of its width: how many puffs
    } launch, trail, burst;

    Shot();
    void created() override;
    void step() override;
    void destroyed() override;
    void outside_room() override { destroy(); }
    virtual void touch(objPlayer& player) { contact_hit(*this, player, damage, knockback, contact); }
    virtual void hit_wall() {
        if (!through_walls) destroy();
    }

protected:
    void sound_off(const Sound& sound) const;  // only where one sees what it is: some residents shoot all day
};
