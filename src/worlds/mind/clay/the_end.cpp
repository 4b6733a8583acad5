// Her heart is broken, and he has nobody's death on his hands. What comes of it is written down at once.
#include "art/palette.h"
#include "cast/vuntari.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/save_files.h"
#include "worlds/mind/clay/set_pictures.h"

class LastShot;
class objBoss_blade_2slow;
class objBoss_blade_4slow;
class objBoss_blade_6slow;
class objBoss_blade_7slow;
class objGunFire_Spawnerslow;
class objclay_heartblue2;

static void record_the_outcome() {
    if (global.pacifist && global.orb1 && global.orb2) {
        global.postpacifist = true;
        saved::postpacifist.set(true);
    } else if (global.pacifist) {
        global.failedpacifist = true;
        saved::failedpacifist.set(true);
    }
    saved::costume1.set(true);
}

class objsub_clayend : public objEntity {
public:
    objsub_clayend() {
        hp = 100;  // whoever was in the air falls hard, and the story needs him
        x_bounce = y_bounce = 0.5;
        grav = 0.2;
        animation_speed = 0;
    }
    void created() override {
        objEntity::created();
        record_the_outcome();
        act(look_on());
    }
    void step() override {
        destroy_all<objGunFire_Spawnerslow, objBoss_blade_2slow, objBoss_blade_4slow, objBoss_blade_6slow,
                    objBoss_blade_7slow>();
        const Instance* heart = first(info<objclay_heartblue2>);
        facing = (heart ? heart->x : sun.x) < x ? -1 : 1;
        if (alarm[1] > 0) night = std::max(0.0, 1 - alarm[1] / night_falls);
    }
    void draw_over(Canvas& canvas) override { canvas.fill(Ink, night); }
    void alarm1() override { go_to(roomPrison_cell); }

private:
    static constexpr double night_falls = 30;  // frames; his cell is dark
    double night = 0;

    Script look_on() {
        co_await after(350);
        talk({{"?!...!!", nullptr, &so_demonqueenchat}}, Closing{{cue<objsub_clayend>(1, 100), cue<LastShot>(0, 1)}});
    }
};
OBJECT(objsub_clayend, objEntity).sprite(sprPlayerIdle_sub);
