// More of everything than any room of the game holds: resting walls, bodies that run and jump among them, effects.
#include "effects/effects.h"
#include "levels/land.h"
#include "physics/body.h"
#include "physics/terrain.h"
#include "runtime/chance.h"

constexpr int wall_count = 3000, body_count = 200, effect_count = 1000;
constexpr int effect_life = 20;

constexpr Sprite::Shape runner_shape{.width = 12, .height = 16, .origin = {6, 8}, .frames = 4, .animation_speed = 0.2};
SPRITE(sprCrowdRunner, runner_shape, [](Picture& picture, int frame) {
    for (int y = 0; y < 16; y++)
        for (int x = frame % 2; x < 12 - frame % 2; x++) picture.set(x, y, Colour(0x40a0c0 + 0x101010 * frame));
});
constexpr Sprite::Shape puff_shape{.width = 12, .height = 12, .origin = {6, 6}, .frames = 10};
SPRITE(sprCrowdPuff, puff_shape, [](Picture& picture, int frame) {
    for (int y = 0; y < 12; y++)
        for (int x = 0; x < 12; x++)
            if (std::hypot(x - 5.5, y - 5.5) < 6 - frame / 2) picture.set(x, y, 0xe8d8c0);
});

class objCrowdRunner : public objEntity {
public:
    void created() override {
        objEntity::created();
        sprite = &sprCrowdRunner;
        fall_damage = 0;
        move_x = choose({-1, 1});
        animation_speed = 0.2;
    }
    void step() override {
        if (collide_x) move_x = -move_x;
        if (ground && percent_chance(3)) move_jump = true;
    }
};
OBJECT(objCrowdRunner, objEntity).sprite(sprCrowdRunner);

// Keeps as many effects alive as there should be, all of them where the view sees them.
class objCrowdFountain : public Instance {
public:
    void step() override {
        for (int i = 0; i < effect_count / effect_life; i++) {
            objEffect& puff = create_effect(random(352), random(224), sprCrowdPuff, 10.0 / effect_life);
            puff.move(random(0.5, 2), random(360));
            puff.gravity = 0.1;
        }
    }
};
OBJECT(objCrowdFountain, Instance);

// Floors as wide as the room, one above the other, with gaps to fall through.
ROOM(crowd, Nowhere) {
    plan.size(3200, 448);
    int walls = 0;
    for (int floor = 0; walls < wall_count; floor++)
        for (int column = 0; column < 200 && walls < wall_count; column++)
            if (floor < 2 || (column + floor * 3) % 10 != 0) {
                plan.place<objSolidBlock>(column * 16,
                                          432 - (floor < 2 ? floor * 16 : (floor / 2) * 56 + floor % 2 * 16));
                walls++;
            }
    for (int i = 0; i < body_count; i++) plan.place<objCrowdRunner>(24 + i * 15.7, 40 + i % 3 * 8);
    plan.place<objCrowdFountain>(0, 0);
}
