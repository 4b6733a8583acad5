// Whoever opens a parcel lets it out. It cares for nobody but the bait, and runs over whoever is in between.
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/terrain.h"
#include "player/player.h"
#include "sidegames/second_challenge/demon.h"

class objFastZone;

MARKER(objVunt_rundemon);  // the bait

class obj_demon : public DreamDemon {
public:
    // With this much hp ordinary hits hardly count; what ends it here is touching objFastZone.
    obj_demon() {
        hp = 3e24;
        fall_damage = 1;
        move_speed = 0;
        ground_frict = ground_acc = 0.09;
    }
    void created() override {
        DreamDemon::created();
        dust_burst(*this, sprHellFirePart);
        speed_x = -5;
        // For the first two frames it keeps its opening rush to the left. After that it may steer.
        alarm[0] = 2;
    }
    void alarm0() override { chargenow = true; }
    void step() override {
        const Box body = box();
        // The probe lies two frames of travel beyond the leading edge, one pixel above the feet.
        // With that edge at 100 and a speed of 3 it looks at 106, so it turns before it reaches
        // the wall.
        const double ahead = speed_x > 0 ? body.right + 2 * speed_x : body.left + 2 * speed_x;
        if (speed_x != 0 && first_in<objSolid>(Point{ahead, body.bottom - 1})) speed_x = -speed_x;
    }
    void end_step() override {
        DreamDemon::end_step();
        // A dead demon is no longer steered, and without bait a living one stands still.
        if (is_dead()) return;
        keep_in_room();
        const Instance* bait = first(info<objVunt_rundemon>);
        if (!bait)
            speed_x = 0;
        else if (chargenow)
            steer_toward(*bait, 1.5);
        animation_speed = speed / 4;
    }
    void run_over(objPlayer& player) { contact_hit(*this, player, 2, 3, {.recoils = false}); }
};
OBJECT(obj_demon, DreamDemon).touches(&obj_demon::run_over).touches<objFastZone>(&obj_demon::destroy);
