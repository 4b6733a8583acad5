// How he dines: in silence, to the last bite, which he sends back.
#include "effects/effects.h"
#include "music/sounds.h"
#include "worlds/trials/older_arena/brother.h"

class objExplosionGun;
class objOther_dead;
class objTransition_2;

class objDemonBoss_eat : public Instance {
public:
    void created() override { act(dine()); }
    void alarm4() override { act(think_it_over()); }  // set by whoever wants him to go on after that

private:
    Script dine() {
        show(sprDemonBoss_eat, 0.1);
        co_await after(90);
        animation_speed = 0;
        co_await after(50);
        stretch.x = -1;
        co_await after(50);
        show(sprDemonBoss_Thow, 0);
        create<objExplosionGun>(x, y);
        create<objOther_dead>(x, y);
    }
    Script think_it_over() {
        co_await after(50);
        animation_speed = 0;
        co_await after(40);
        animation_speed = 0.2;
        co_await after(15);
        create<objTransition_2>(0, 0);
    }
};
OBJECT(objDemonBoss_eat, Instance).sprite(sprDemonBoss_eat);

// Nobody has ever found the gun.
class objExplosionGun : public Instance {
public:
    void created() override {
        play(snd_gunshot);
        objEffect& flash = create_effect(x - 22, y - 12, sprExplosion, 0.8);
        flash.stretch = {0.6, 0.6};
        flash.depth = -200;
        destroy();
    }
};
OBJECT(objExplosionGun, Instance).no_sprite();
