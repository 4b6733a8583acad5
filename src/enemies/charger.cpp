/*
 * Drives a runner by speed_x: step() turns it round before a wall, then end_step() lifts it on
 * slopes and pushes it toward the first instance of wants. The pushing waits for chargenow, which
 * alarm 10 sets shortly after creation.
 */
#include "enemies/charger.h"

#include "physics/gaits.h"
#include "physics/terrain.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"

OBJECT(Charger, objEnemy);

// Top speed takes 30 frames from rest and a full reversal 60, which is what carries it past its
// prize.
constexpr double gain = 0.05, top_speed = 1.5;  // pixels a frame
constexpr double knee = 5;                      // what is lower is a slope, and climbed

Charger::Charger() {
    facing = choose({-1, 1});
    fall_damage = 1;
    fall_damage_min_speed = 8;
    lumber(*this);
    x_bounce = y_bounce = 0.3;
    animation_speed = 0.25;
}

void Charger::created() {
    objEnemy::created();
    alarm[10] = 2;
}

// Built-in motion is blind to terrain, so it looks two steps ahead.
void Charger::step() {
    if (speed_x == 0) return;
    Box body = box();
    double ahead = 2 * speed_x + (speed_x > 0 ? body.right : body.left);
    // A climber feels from its top down to 5 pixels above its bottom; the other kind feels one
    // point just above its bottom.
    const Area feeler =
        climbs ? Area::line({ahead, body.top}, {ahead, body.bottom - knee}) : Area(Point{ahead, body.bottom - 1});
    if (first_in<objSolid>(feeler.exact())) speed_x = -speed_x;
}

void Charger::end_step() {
    for (int i = 0; i < 2 && climbs && meets<objSolid>(); i++) y--;
    objEnemy::end_step();
    const Instance* prize = first(*wants);
    if (!prize) {
        if (!runs_on_for || !first(*runs_on_for)) speed_x = 0;
    } else if (chargenow) {
        direct = prize->x > x ? 1 : -1;
        speed_x = std::clamp(speed_x + direct * gain, -top_speed, top_speed);
    }
    animation_speed = speed / 4;
}

void Charger::draw(Canvas& canvas) { canvas.sprite(*sprite, frame, whole(x), y, {.xscale = double(direct)}); }
