/*
 * Thorns rise out of the floor and run along it, and draw() cuts their picture off at floor_level
 * so that the part below stays hidden. ThornSpawner makes one on its first alarm and another after
 * each period. A thorn climbs first, then its own alarm turns it along way, and being destroyed
 * leaves the remnant. heave_ground() marks the place until the spawner exists or its time runs
 * out.
 */
#include "worlds/mind/thorns.h"

#include "music/sounds.h"
#include "player/player.h"
#include "runtime/canvas.h"

class objclay_hurtbox_handbullet;

constexpr double floor_level = 192, rise_speed = 2;

OBJECT(InTheFloor, Instance).no_sprite().depth(100);
OBJECT(ThornRemnant, InTheFloor);
OBJECT(Thorn, InTheFloor).touches<objPlayer>(&Thorn::touch);
OBJECT(ThornSpawner, Instance).no_sprite();

void InTheFloor::draw(Canvas& canvas) {
    // With the corner at 180, the top 12 rows are drawn and the rest lies under the floor.
    const Point corner = place() - sprite->origin;
    canvas.part(sprite->frame(frame), {0, 0, double(sprite->width), floor_level - corner.y}, corner.x, corner.y);
}

void Thorn::created() {
    move(rise_speed, 90);
    // A height of 20 at 2 a frame gives 10 frames; alarm0() then replaces the climb with the run.
    alarm[0] = whole(height / rise_speed);
    play(snd_outcast_throw);
}

void Thorn::touch() {
    create<objclay_hurtbox_handbullet>(x, y);
    destroy();
}

class HeavingGround : public Instance {
public:
    const Type* spawner = nullptr;
    void step() override {
        if (++age > heaves_for || first(*spawner)) destroy();
    }

private:
    int age = 0;
};
OBJECT(HeavingGround, Instance).no_sprite().depth(100);

void heave_ground(const Type& spawner, Point place) {
    auto& ground = create<HeavingGround>(place.x, place.y);
    ground.spawner = &spawner;
    ground.show(**spawner.sprite, (*spawner.sprite)->frames / double(heaves_for));
}

// Its picture, if it has one, shows the next thorn coming.
void ThornSpawner::created() {
    if (sprite) animation_speed = sprite->frames / double(period);
}

void ThornSpawner::alarm0() {
    create(*thorn, x, y);
    alarm[0] = period;
}
