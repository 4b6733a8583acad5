// What a body becomes when it has a will: it runs, jumps, slides down walls, climbs, hangs from ledges, and is hurt.
#include <utility>

#include "art/pixels.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/pause.h"

OBJECT(objEntity, objObject);
STANDS_STILL(objEntity);

constexpr int ledge_gap = 2;  // between an edge and whoever hangs from it; a ferry that lands may close it

// The same character with its own voice: silent in the air, other sounds when hurt.
class objEntity_1 : public objEntity {
    const Sound& hurt_sound() const override { return snd_damage; }
    bool air_jumps_sound() const override { return false; }
};
OBJECT(objEntity_1, objEntity);

static constexpr const char* rungs = R"(
13..........13
13..........13
13..........13
13..........13
11111111111111
13333333333313
13..........13
13..........13
13..........13
13..........13
13..........13
13..........13
11111111111111
13333333333313
13..........13
13..........13
)";
SPRITE(sprLadder, {.width = 14, .height = 16, .origin = {7, 0}}, [](Pixels& p, int) { p.draw(rungs, 0, Wood); });
SPRITE(sprLadderTop, {.width = 16, .height = 16, .origin = {8, 0}, .body = {1, 0, 15, 16}}, [](Pixels& p, int) {
    p.draw(rungs, 0, Wood, {1, 0});
    p.draw(R"(
1111111111111111
2222222222222222
3333333333333333
)",
           0, Wood);
});
OBJECT(objLadder, Instance).sprite(sprLadder).depth(50).rests();

// Whoever has climbed it stands on its last rung. Those who pace up and down turn there, as at any hole.
class LadderTop : public objSemiSolidBlock {
public:
    LadderTop() { breakable = false; }
};
OBJECT(LadderTop, objSemiSolidBlock);

void objLadder::created() {
    if (meets<objLadder>(x, y - 1) || meets<objSemiSolid>()) return;
    sprite = &sprLadderTop;
    create<LadderTop>(x - 8, y);
}

const Sound& objEntity::hurt_sound() const { return vuntaridamage; }

void objEntity::created() {
    objObject::created();
    ground = on_ground();
}

void objEntity::slide_on() {
    air_frict = 0.02;
    ground_frict = 0.1;
    grav = 0.2;
    x_bounce = y_bounce = 0.3;
}

void objEntity::stay_put() {
    air_frict = ground_frict = 50;
    grav = 0;
    x_bounce = 0.3;
    y_bounce = 0.25;
}

void objEntity::feel_every_fall() {
    fall_damage = 1;
    fall_damage_min_speed = 2;
    fall_damage_max_speed = 5;
}

// Whoever has just run off an edge still stands, for about four frames.
bool objEntity::can_push_off() const { return on_ground() || check_collision(-4 * hsp, 1); }

void objEntity::end_step() {
    const std::pair<double&, double> scaled[] = {
        {ground_acc, acc_factor},  {air_acc, acc_factor},      {ground_frict, frict_factor},
        {air_frict, frict_factor}, {move_speed, move_factor},  {grav, grav_factor},
        {grav_slide, grav_factor}, {jump_height, jump_factor}, {djump_height, jump_factor}};
    for (auto& [value, factor] : scaled) value *= factor;

    ground = can_push_off();
    switch (state) {
        case normal: act_normal(); break;
        case wall_slide: act_wall_slide(); break;
        case ladder: act_ladder(); break;
        case ledge_grab: act_ledge_grab(); break;
    }
    if (state == normal || state == wall_slide) grab_ledge();

    for (auto& [value, factor] : scaled) value /= factor;
    acc_factor = frict_factor = move_factor = grav_factor = jump_factor = 1;

    fall_hard();
    if (white > 0) white--;
    if (invincible > 0) invincible--;
    take_hits();
    objObject::end_step();
}

// Toward the wanted speed by accelerating; above it, after a push or a dash, friction brings it back.
void objEntity::run(double& speed, double intent) {
    if (intent == 0) return;
    bool within = intent < 0 ? speed >= -move_speed : speed <= move_speed;
    speed = approach(speed, move_speed * intent, within ? acc : frict);
}

void objEntity::act_normal() {
    acc = ground ? ground_acc : air_acc;
    frict = ground ? ground_frict : air_frict;
    if (!ground) vsp += grav;
    run(hsp, move_x);
    run(vsp, move_y);

    cling_left = cling_right = false;
    if (wall_jump && !ground) {
        cling_left = meets<objSolid>(x - 1, y);
        cling_right = meets<objSolid>(x + 1, y);
        if (cling_left || cling_right) {
            state = wall_slide;
            return;
        }
    }
    if (move_x == 0) hsp = approach(hsp, 0, frict);
    if (move_y == 0 && grav == 0) vsp = approach(vsp, 0, frict);

    if (ground) jumps = 1;
    if (std::exchange(move_jump, false)) {
        if (ground) {
            vsp = -jump_height;
            ground = false;
            jumps = 1;
        } else if (jumps++ < jumps_max || in_water) {
            vsp = -djump_height;
            if (air_jumps_sound()) play(snd_waterjump);
        }
    }

    // From its top he climbs down also where half of him stands beside the hole.
    if (climb_down && ground && meets<objSolid>(x, y + 1))
        if (const Instance* below = first_met(info<objLadder>, *this, x, y + 1);
            below && !meets<objSolid>(below->x, y + 1))
            x = approach(x, below->x, 1);

    auto leads_on = [&](int step) { return meets<objLadder>(x, y + step) && !meets<objSolid>(x, y + step); };
    if ((climb_up && leads_on(-1)) || (climb_down && leads_on(1))) state = ladder;
}

void objEntity::act_wall_slide() {
    int away = cling_left ? 1 : -1;  // from the wall; the left one counts when both sides touch
    facing = away;
    if (ground || !meets<objSolid>(x - away, y)) {
        state = normal;
        cling_left = cling_right = false;
    }
    bool clings = cling_left || cling_right;
    if (!ground) {
        vsp = vsp >= 0 ? approach(vsp, slide_speed, grav_slide) : vsp + grav;
        if (clings && move_x * away > 0) {
            if (stuck_time++ >= stick_time) state = normal;
        } else {
            stuck_time = 0;
        }
    }
    // A jump pressed in the frame in which the wall ends waits for the next state.
    if (clings && std::exchange(move_jump, false)) {
        play(snd_jump);
        vsp = -jump_height;
        hsp = away * (move_x * away < 0 ? jump_height * 0.45 : move_speed);  // up along the wall, or off it
        jumps = 1;
        state = normal;
    }
}

void objEntity::act_ladder() {
    acc = 0;
    frict = 1;
    if (move_x != 0 && !climb_up && !climb_down) {
        if (++ladder_stuck >= ladder_stick || ground) state = normal;
    } else {
        ladder_stuck = 0;
    }
    if (move_x == 0) hsp = approach(hsp, 0, 1);
    if (move_y == 0) vsp = approach(vsp, 0, 1);
    if (std::exchange(move_jump, false)) {
        vsp = -djump_height;
        state = normal;
        jumps = 1;
        return;
    }
    if (climb_up) {
        if (!meets<objLadder>(x, y - climb_up_speed)) state = normal;
        if (!meets<objSolid>(x, y - climb_up_speed)) y -= climb_up_speed;
    }
    if (climb_down) {
        bool blocked = meets<objSolid>(x, y + climb_down_speed);
        if (blocked || !meets<objLadder>(x, y + climb_down_speed)) state = normal;
        if (!blocked) y += climb_down_speed;
    }
    if (const Instance* held = first_met(info<objLadder>, *this, x, y))
        x = approach(x, held->x, 0.5);
    else
        state = normal;
}

void objEntity::act_ledge_grab() {
    const auto* block = static_cast<const objBlock*>(ledge_grab_block.get());
    if (move_x * facing < 0) {
        if (++ledge_stuck > ledge_stick) state = normal;
    } else {
        ledge_stuck = 0;
        move_x = 0;
    }
    if (std::exchange(move_jump, false)) {
        vsp = -djump_height / std::min(1.0, jump_factor);  // a liquid's hold on him would end it below the edge
        // So would an edge that rises as fast as he does. No edge flings him, though.
        if (block) vsp += std::clamp(block->vsp, -1.0, 0.0);
        state = normal;
        return;
    }
    if (fallthrough) state = normal;
    if (!block) {
        state = normal;
        return;
    }
    Box column = box();
    column.top -= 1;
    column.bottom += 1;
    const bool blocked = first_in<objSolid>(Area(column).exact(), this);
    if (!blocked) facing = block->x < x ? -1 : 1;
    const Point hold = blocked ? previous : Point{block->x + ledge_grab_x, block->y + ledge_grab_y};
    if (!meets<objSolid>(hold.x, hold.y)) {
        x = hold.x;
        y = hold.y;
    }
    if (blocked || distance(place(), hold) > ledge_gap) state = normal;
}

void objEntity::grab_ledge() {
    if (!can_grab || vsp <= 0 || fallthrough || move_x == 0) return;
    objSolid* edge = nullptr;
    for (objSolid* tile : all_met<objSolid>(x + hsp + move_x, y - 2))
        if (!edge || tile->box().top < edge->box().top) edge = tile;  // a wall is grabbed by its topmost tile
    if (!edge || edge->is<objDirtSlopeLeft>() || edge->is<objDirtSlopeRight>()) return;
    Box block = edge->box(), body = box();
    bool outside = block.right < 0 || block.left > room.width || block.bottom < 0 || block.top > room.height;
    if (outside || edge->meets<objSolid>(edge->x, edge->y - 1)) return;  // or its top is covered

    double hand_x = x + move_x * 8, hand_y = body.top + 4;
    double corner_x = move_x < 0 ? block.right : block.left;
    if (std::abs(block.top - hand_y) >= 3 || std::abs(corner_x - hand_x) > 8 || meets<objSemiSolid>()) return;

    const int reach = whole(body.width() / 2) + ledge_gap;
    const Point hold{move_x < 0 ? block.right + reach : block.left - reach, block.top + body.height() - 2};
    // From an edge that rests below the picture nobody could see him hang; a floe that has dipped comes up again.
    const double in_calm = hold.y + edge->start.y - edge->y;
    if (in_calm > room.height || meets<objSolid>(hold.x, hold.y)) return;

    state = ledge_grab;
    x = hold.x;
    y = hold.y;
    facing = move_x < 0 ? -1 : 1;
    hsp = vsp = move_x = move_y = 0;
    cling_left = cling_right = false;
    ledge_grab_x = x - edge->x;
    ledge_grab_y = y - edge->y;
    ledge_grab_block = static_cast<Instance*>(edge);
}

// Something has moved to where he stands, or was put there: he goes to the nearest place where he has room.
void objEntity::leave_walls() {
    constexpr int farthest = 64;
    constexpr Point ways[] = {{0, -1}, {-1, 0}, {1, 0}, {0, 1}};
    if (!collide || speed != 0) return;  // what flies may pass through on purpose
    const objSolid* wall = meets<objSolid>();
    if (!wall || (wall->spares && is(*wall->spares))) return;
    for (int away = 1; away <= farthest; away++)
        for (Point way : ways) {
            const Point there{x + away * way.x, y + away * way.y};
            const Box body = box_at(there.x, there.y);
            if (body.top < 0 || body.bottom > room.height || meets<objSolid>(there.x, there.y)) continue;
            x = there.x;
            y = there.y;
            return;
        }
}

void objEntity::fall_hard() {
    if (fall_damage <= 0) return;
    double across = std::abs(previous_hsp), down = std::abs(previous_vsp);
    bool hard = (collide_x && across > fall_damage_min_speed) || (collide_y && down > fall_damage_min_speed);
    if (hard) take_damage += std::max(1, whole(std::max(across, down) / fall_damage_max_speed * fall_damage));
}

void objEntity::take_hits() {
    if (!can_damage || take_damage <= 0) return;
    if (invincible > 0) {
        take_damage = 0;
    } else if (invincible_when_hit) {
        play(hurt_sound());
        invincible = whole(1.5 * game_speed);
    }
    hit_flash(*this);
    hp -= std::exchange(take_damage, 0);
    if (hp <= 0) destroy();
    white = 8;
}

void objEntity::draw(Canvas& canvas) {
    if (!sprite || (invincible > 0 && invincible / 5 % 3 == 0)) return;
    Look look{xscale * facing, yscale, turn, opacity, tint};
    if (white > 0) {
        look.tint = ::white;
        look.silhouette = true;
    }
    canvas.sprite(*sprite, frame, x, y, look);
}

void objEntity::report(Fields& fields) const {
    objObject::report(fields);
    fields("hp", hp)("state", state)("facing", facing)("ground", ground);
}
