#pragma once
// Small hands that drift through the last fights. Whoever wants them places a spawner, and destroys it to stop them.
#include "runtime/instance.h"
#include "runtime/sprite.h"

class HandBulletSpawner : public Instance {
public:
    const Type* bullet;
    int period;          // frames from one bullet to the next
    Ref<Instance> boss;  // it follows her, once it is told whom

    HandBulletSpawner();
    void alarm0() override;
    void step() override;
};

extern const Sprite sprHandBullet;

// The demon queen's own. Where one of them ends, all ownerless ones end too.
class QueensBulletSpawner : public HandBulletSpawner {
public:
    void destroyed() override;
};
class objhand_bullet_spawner_dq;
class objhand_bullet_spawner_dqSLOW;
class objhand_bullet_spawner_dqstar;
