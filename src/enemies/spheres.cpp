// Marbles that look back.
#include "art/figure.h"
#include "enemies/enemy.h"
#include "player/player1.h"

// Its place is where it touches the ground: whoever rolls after a player stays on his floor.
SPRITE(spr_sphere_boss, {.width = 16, .height = 16, .origin = {8, 15}, .frames = 8, .body = {2, 2, 14, 15}},
       [](Figure& f, int frame) {
           double across = wave(frame, 8), near = wave(frame + 2, 8);
           f.ball({8, 8}, 6.5, Lilac);
           if (near > -0.1) {
               double half = 0.8 + 2.2 * near;
               f.ball({8 + 4.5 * across, 8}, {half, 3}, Gold).ball({8 + 4.8 * across, 8}, {half / 2.5, 2.5}, Ink);
           }
           f.dot({5, 4}, White, 2, 1).dot({4, 5}, White);
       });

class Sphere : public objEnemy {
public:
    Sphere() {
        hp = 2;
        animation_speed = 0.2;
    }
};
OBJECT(Sphere, objEnemy).sprite(spr_sphere_boss);

class objSphereBoss : public Sphere {  // knows only the first screen of a room
    void stay_in() {
        if (x < 0 || x > 352 || y < 0 || y > 224) destroy();
    }

public:
    void created() override {
        Sphere::created();
        stay_in();
    }
    void step() override { stay_in(); }
};
OBJECT(objSphereBoss, Sphere);

class objSphereCube : public Sphere {  // comes along, through everything
public:
    objSphereCube() { move_speed = 2; }
    void step() override {
        const objPlayer1* player = first<objPlayer1>();
        if (!player) return;
        move_toward(player->place(), move_speed);
        facing = player->x > x ? 1 : -1;
    }
};
OBJECT(objSphereCube, Sphere);
