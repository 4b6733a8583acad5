/*
 * Moves a body through the world one whole pixel at a time, so that it stops right at whatever it
 * hits and does not skip through thin things. Speeds gather in hsp and vsp during a step; end_step
 * then handles water, clamps them, saves them as the previous speeds and hands whole pixels to
 * move_down and then move_across. Those two stop at the first obstacle, tell a block it was hit,
 * and turn the speed into a bounce.
 */
#include "physics/body.h"

#include <utility>

#include "physics/terrain.h"
#include "runtime/canvas.h"

class objLiquid;
class objLiquidHotSpring;

OBJECT(objObject, Instance);

// Solids block from every side. Boards count only when he is not rising and touches one that he
// would clear a pixel higher, which means his feet are on its top.
bool terrain_at(const Instance& it, double dx, double dy, bool fallthrough, double vsp) {
    double x = it.x + dx, y = it.y + dy;
    if (it.meets<objSolid>(x, y)) return true;
    if (fallthrough || vsp < 0 || !it.meets<objSemiSolid>(x, y)) return false;
    // A board that he is passing, or that passes him, does not take away the one under his feet.
    return !it.meets<objSemiSolid>(x, y - 1) ||
           std::ranges::any_of(it.all_met<objSemiSolid>(x, y),
                               [&](objSemiSolid* board) { return !it.overlaps_at(x, y - 1, *board); });
}

void objObject::created() {
    velocity.set_polar(0, 0);
    gravity = friction = 0;
    if (std::isnan(animation_speed)) animation_speed = 0;  // still, unless its kind says otherwise
    stretch = {1, 1};
}

void objObject::limit_speed() {
    vsp = std::clamp(vsp, -vsp_max, vsp_max);
    hsp = std::clamp(hsp, -hsp_max, hsp_max);
}

void objObject::set_speed(double speed, double direction) {
    hsp = vsp = 0;
    add_speed(speed, direction);
}

void objObject::add_speed(double speed, double direction) {
    Point push = polar(speed, direction);
    hsp += push.x;
    vsp += push.y;
    limit_speed();
    halt();  // a push ends built-in motion
}

// Floating blocks sink under whoever lands on them.
void objObject::bump(double dx, double dy) {
    if (objBlock* block = meets<objBlock>(x + dx, y + dy)) {
        block->entity = this;
        block->bumped();
    }
}

// Water is met on the way in and on the way out, since only a change of state calls collide_water.
void objObject::end_step() {
    const bool was_in_water = std::exchange(in_water, meets<objLiquid>() != nullptr);
    if (in_water != was_in_water) collide_water(weight);
    const bool was_in_hotspring = std::exchange(in_hotspring, meets<objLiquidHotSpring>() != nullptr);
    if (in_hotspring != was_in_hotspring) collide_water(weight);

    limit_speed();
    previous_hsp = hsp;
    previous_vsp = vsp;
    if (!collide) {
        x += hsp;
        y += vsp;
        return;
    }

    collide_x = collide_y = false;
    cx += hsp;
    cy += vsp;
    // Rounding down keeps the leftover in cx between 0 and 1: -0.1 becomes a step of -1 with 0.9
    // left over.
    int across = static_cast<int>(std::floor(cx)), down = static_cast<int>(std::floor(cy));
    cx -= across;
    cy -= down;
    move_down(down);
    move_across(across);
}

static double bounced(double speed, double bounce) {
    speed = -speed * bounce;
    // Slow bounces die out: 0.5 at a bounce of 0.3 gives 0.15, which becomes 0.
    return std::abs(speed) < 0.2 ? 0 : speed;
}

void objObject::move_down(int pixels) {
    for (int s = sign(pixels); pixels != 0; pixels -= s) {
        if (check_collision(0, s)) {
            bump(0, s);
            vsp = bounced(vsp, y_bounce);
            collide_y = true;
            return;
        }
        y += s;
    }
}

void objObject::move_across(int pixels) {
    for (int s = sign(pixels); pixels != 0; pixels -= s) {
        if (slopes) {
            // A one-pixel step is climbed before the wall test below, which would otherwise stop
            // him.
            if (check_collision(s, 0) && !check_collision(s, -1)) {
                y -= 1;
                hsp *= 0.86;  // climbing costs speed
            }
            // Going downhill, a drop of one pixel is followed so that he stays on the ground.
            if (!check_collision(s, 0) && !check_collision(s, 1) && check_collision(s, 2)) y += 1;
        }
        if (check_collision(s, 0)) {
            bump(s, 0);
            hsp = bounced(hsp, x_bounce);
            collide_x = true;
            return;
        }
        x += s;
    }
}

void objObject::draw(Canvas& canvas) {
    if (sprite) canvas.sprite(*sprite, frame, x, y, {xscale, yscale, turn, opacity, tint});
}

void objObject::report(Fields& fields) const {
    fields("hsp", hsp)("vsp", vsp);
    Instance::report(fields);
}
