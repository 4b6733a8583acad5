/*
 * Moves the chase's bodies at a pace set by one shared controller, whose game_speed eases from 0
 * toward its target. An entity first turns its intents into vx and vy, then hands over to the bare
 * body, which advances its pictures and moves step by step against the terrain. Effects use the
 * same path without collision and destroy themselves after one showing.
 */
#include "worlds/picnic/chase/physics.h"

#include "art/fonts.h"
#include "player/death.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_entry.h"

class objSolid_run;
class objSemiSolid_run;

constexpr double speed_ease = 0.05;   // of the game speed, a frame
constexpr double slope_cost = 0.14;   // of a body's speed, for each pixel that it climbs
constexpr double up_the_wall = 0.48;  // of a jump, sideways, for whoever pushes toward the wall

// ---- The controller

OBJECT(objControl_run, Instance).no_sprite().persistent();

static bool in_a_start_room() { return room.name.starts_with("roomStart_run"); }

objControl_run& runner_control() {
    objControl_run* control = first<objControl_run>();
    return control ? *control : create<objControl_run>(0, 0);
}

void objControl_run::created() {
    seed_chance(static_cast<std::uint64_t>(milliseconds()));
    mobile = check_mobile_run();
    // A start room is only a passage: room_start there puts a new controller in place of the old,
    // and the new one, its game_speed back at 0, moves on from here.
    if (in_a_start_room()) go_to_next_room();
}

void objControl_run::end_step() {
    game_speed = approach(game_speed, target_game_speed, speed_ease);
    if (mobile && key_pressed(key_backspace)) end_game();
    if (!key_pressed('R')) return;
    if (!he_is_dead())
        for (Instance* he : info<objPlayer>.moving)  // a pause or a scene may have put him to sleep
            static_cast<objPlayer*>(he)->carry_health();
    begin_anew();
}

// Each chase gets a fresh one, and so begins in slow motion.
void objControl_run::room_start() {
    if (!in_a_start_room()) return;
    destroy();
    create<objControl_run>(x, y);
}

// ---- The body

OBJECT(objObject_run, Instance);

bool objObject_run::check_collision_run(double dx, double dy) const {
    if (meets<objSolid_run>(x + dx, y + dy)) return true;
    if (fallthrough || vy < 0) return false;
    // A board holds a body only from above: one that would still overlap it a pixel higher is
    // inside it or coming from below, and passes.
    return std::ranges::any_of(::all_met(info<objSemiSolid_run>, *this, x + dx, y + dy),
                               [&](const Instance* board) { return !overlaps_at(x + dx, y + dy - 1, *board); });
}

void objObject_run::end_step() {
    const double s = runner_control().game_speed;
    animate_run(*this, image_spd);
    if (!collide) {
        x += vx * s;
        y += vy * s;
        return;
    }

    cx += vx;
    cy += vy;
    // Rounding down keeps the remainder between 0 and 1 in both directions. A vx of 2.6 gives 2
    // steps and keeps 0.6, then 3 steps and keeps 0.2; -0.3 gives one step back and keeps 0.7.
    int across = static_cast<int>(std::floor(cx)), down = static_cast<int>(std::floor(cy));
    cx -= across;
    cy -= down;

    for (int d = sign(down); down != 0; down -= d) {
        if (check_collision_run(0, d)) {
            vy = 0;
            break;
        }
        // Slow motion shortens the steps, not their number: at 0.5, three steps cover 1.5 pixels,
        // while the check still looks a full pixel ahead.
        y += d * s;
    }

    for (int d = sign(across); across != 0; across -= d) {
        auto wall = [&](int lower) { return meets<objSolid_run>(x + d, y + lower) != nullptr; };
        // A rise of one pixel is climbed, not hit. At full speed each one leaves 0.86 of vx, so 5
        // becomes 4.3. The later checks then use the raised y.
        if (wall(0) && !wall(-1)) {
            y -= 1;
            vx *= 1 - slope_cost * s;
        }
        // Ground that falls away by a single pixel is followed down, or he would leave the ground
        // on a downward slope.
        if (!wall(0) && !wall(1) && wall(2)) y += 1;
        if (wall(0)) {
            vx = 0;
            break;
        }
        x += d * s;
    }
}

void objObject_run::report(Fields& fields) const {
    fields("vx", vx)("vy", vy);
    Instance::report(fields);
}

// ---- The entity

OBJECT(objEntity_run, objObject_run);

void objEntity_run::end_step() {
    halt();
    gravity = animation_speed = 0;
    vx = std::clamp(vx, -vx_max, vx_max);
    vy = std::clamp(vy, -vy_max, vy_max);

    const double s = runner_control().game_speed;
    cling_left = meets<objSolid_run>(x - 1, y);
    cling_right = meets<objSolid_run>(x + 1, y);
    ground = on_ground_run();
    acc = (ground ? ground_acc : air_acc) * s;
    frict = (ground ? ground_frict : air_frict) * s;

    // Falling, and holding on
    const bool on_a_wall = (cling_left || cling_right) && !ground;
    if (!ground) vy += (on_a_wall && vy >= 0 ? grav_slide : grav) * s;
    // The hold is set up by a frame on the wall with neither direction pressed. Whoever arrives
    // already pushing goes from 0 to -1 and is not held.
    if (!on_a_wall)
        stuck_time = 0;
    else
        stuck_time = move_left || move_right ? stuck_time - 1 : stick_time;

    // Running
    if (const int way = move_right - move_left; way != 0 && stuck_time <= 0) {
        // Turning round uses friction and acceleration in the same frame: on the ground at full
        // speed, -5 becomes -4.6 and then -4.2.
        if (vx * way < 0) vx = approach(vx, 0, frict);
        vx = approach(vx, way * vx_max, acc);
    }
    // With both directions pressed, neither this nor the run above applies, and he keeps his
    // speed.
    if (!move_left && !move_right) vx = approach(vx, 0, frict);

    // Jumping
    if (std::exchange(move_jump, false)) {
        vy = -jump_height;
        ground = false;
        // Uses the contacts from before the jump. With a jump_height of 5, pushing toward the wall
        // gives 2.4 away from it; otherwise he leaves at vx_max. Between two walls the left one
        // counts.
        if (on_a_wall && cling_left)
            vx = move_left ? up_the_wall * jump_height : vx_max;
        else if (on_a_wall)
            vx = move_right ? -up_the_wall * jump_height : -vx_max;
    }

    objObject_run::end_step();
}

void objEntity_run::draw(Canvas& canvas) {
    if (sprite) canvas.sprite(*sprite, frame, x, y, {xscale * facing, yscale, turn, opacity, tint});
}

// ---- Effects

OBJECT(objEffect_run, objObject_run);

void objEffect_run::end_step() {
    // Worked out before the move, because animate_run wraps the frame round and the end would go
    // unseen. Without a sprite the effect goes after its first frame.
    const bool played = !sprite || frame + image_spd * runner_control().game_speed >= sprite->frames;
    objObject_run::end_step();
    if (played) destroy();
}

objEffect_run& create_effect_run(double x, double y, const Sprite& sprite, double speed) {
    objEffect_run& effect = create<objEffect_run>(x, y);
    effect.sprite = &sprite;
    effect.image_spd = speed;
    return effect;
}

// ---- Small helpers

void animate_run(Instance& it, double image_spd) {
    it.frame += image_spd * runner_control().game_speed;
    if (it.sprite && it.frame > it.sprite->frames) it.frame -= it.sprite->frames;
}

bool mouse_over_run(const Instance& it) {
    const Box box = it.box();
    const Point mouse = mouse_in_room();
    return mouse.x >= box.left && mouse.x <= box.right && mouse.y >= box.top && mouse.y <= box.bottom;
}

void draw_text_shadow_run(Canvas& canvas, double x, double y, std::string_view text, Colour colour) {
    std::string lines(text);
    std::ranges::replace(lines, '#', '\n');
    // The shadow goes first and one pixel lower, so the text covers all but its lower edge.
    canvas.text(lines, x, y + 1, {.font = &fnt_options, .colour = black, .opacity = 0.5, .across = 0.5, .down = 0.5});
    canvas.text(lines, x, y, {.font = &fnt_options, .colour = colour, .across = 0.5, .down = 0.5});
}
