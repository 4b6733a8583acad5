/*
 * Runs a frame of the fight: think() takes in blows, advances the present state, settles her looks
 * and then judges a flank that has ended. In glide and hold she follows the phase, whose steps
 * begin the attacks; the other states carry these out. She moves by writing x and y on the way to
 * a marker, while the bob and the squash live in hovers_at() and stretch and leave x and y alone.
 * The calls in think() overwrite or compare what earlier ones set, so their order counts.
 */
#include "worlds/mind/queen/queen.h"

#include <utility>

#include "effects/blood.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "worlds/mind/queen/puppet.h"

class objSushi_gold;
class SnappedThread;
class obj_deadnew;

namespace {

constexpr double base_move_speed = 2, slowest = 1, accel_rate = 0.1;  // of her glide, in pixels a frame
constexpr double decel_distance = 50;
constexpr int back_off_time = 15, squash_time = 15;
constexpr double squash_strength = 0.2;
constexpr double hover_amplitude = 3, hover_rate = 0.08;
constexpr std::size_t trail_max = 15;
// A shade every 3 frames, 15 at most: the trail reaches back about 45 frames.
constexpr int trail_delay = 3;
constexpr Colour shadow = 0x8a2050;  // what she leaves behind is darker than she is, or fifteen of them would hide her

}

MARKER(gravity1);
MARKER(gravity2);
MARKER(gravity3mid);
MARKER(flank1);
MARKER(flank2);
MARKER(gravitybeam1);
MARKER(gravitybeam2);
MARKER(gravity3midfinal);

OBJECT(objdemonqueenboss, parBoss_demonqueen).sprite(demonqueen_idle_faceforward);

void objdemonqueenboss::created() {
    parBoss_demonqueen::created();
    show(demonqueen_idle_faceforward);
    health_previous = health_current;
    target_current = &info<objPlayer1>;
    current_move_speed = base_move_speed;
    gravity1_inst = first<gravity1>();
    gravity2_inst = first<gravity2>();
    gravity3mid_inst = first<gravity3mid>();
    flank1_inst = first<flank1>();
    flank2_inst = first<flank2>();
    gravitybeam1_inst = first<gravitybeam1>();
    gravitybeam2_inst = first<gravitybeam2>();
    gravity3midfinal_inst = first<gravity3midfinal>();
    // Without both ends she stays in glide with no target: float_to_and_fro() leaves her where she
    // is, but the steps of the phase still run.
    if (gravity1_inst && gravity2_inst) glide_off();
}

// ---- A frame of her mind

void objdemonqueenboss::think() {
    react_to_hits();
    if (exists<obj_deadnew>())
        wait_over_the_dead();
    else
        do_what_she_is_at();
    // wobble() writes both parts of stretch, then face_player() sets x anew. The other way round,
    // a squash would turn her to the right even with him on her left.
    wobble();
    face_player();
    leave_trail();
    // A full bob takes 2π / 0.08, about 79 frames.
    hover_phase += hover_rate;
    hover_offset_y = hover_amplitude * std::sin(hover_phase);
    // Has to run before last_state is stored, for it looks for the one frame on which she has just
    // come back. Stored first, the two states would always match, no flank would be judged, and
    // the phase, out of steps, would stand still.
    judge_the_flank();
    last_state = state_current;
}

// No axe ends this fight: her last pixel of health stays.
void objdemonqueenboss::react_to_hits() {
    const bool is_hit = health_current < health_previous;
    // Both are set on every frame, so a blow taken while she is immune is not counted later. With
    // 3 left, a blow of 10 gives -7, which counts as a hit and is raised to 1.
    health_previous = health_current = std::max(health_current, 1.0);
    if (!is_hit || immune_to_damage) return;

    bleed(place(), 2);
    create<objSushi_gold>(x, y);
    play(snd_poofaloofdead);
    if (state_current != flank) return;
    // exchange() returns the old value, so only the first blow of a flank cuts a thread. Later
    // ones still make her bleed and, while her head is on, back off.
    if (!std::exchange(damage_during_flank, true)) {
        // During a flank the phase number is also the number of the next thread to go. Picture,
        // frame and stretch are read before squash() and the new sprite below, so the piece starts
        // where the thread was tied.
        const Point cut = puppet::knot(phase_current, *sprite, frame, hovers_at(), stretch);
        create(info<SnappedThread>, cut.x, cut.y);
    }
    if (attack.head != Attack::whole) return;
    squash();
    sprite = &demonqueen_idle;
    attack.move_away_timer = back_off_time;
}

void objdemonqueenboss::wait_over_the_dead() {
    disable_autonomous = true;
    current_gravity_target = gravity3mid_inst;
    sprite = ease_to_target() ? &demonqueen_idle_faceforward : &demonqueen_idle;
}

void objdemonqueenboss::do_what_she_is_at() {
    switch (state_current) {
        case glide:
            float_to_and_fro();
            // From the third phase on the glide is only passed through; judge_the_flank() waits
            // for hold there.
            if (phase_current < 2)
                follow_the_phase();
            else
                state_current = hold;
            return;
        case hold:
            if (current_gravity_target) current_gravity_target = gravity3mid_inst;
            ease_to_target();
            // The wink must stay on, because wait_for_the_wink() reads its frame to know when it
            // is over.
            if (sprite != &demonqueen_idle_faceforward_wink) sprite = &demonqueen_idle_faceforward;
            return follow_the_phase();
        case go_to_marker:
            // Once she is there, crossing() or pulling() runs on each frame until the state
            // changes.
            if (!ease_to_target()) return;
            return attack.errand == Attack::cross_attack  ? crossing()
                   : attack.errand == Attack::pull_attack ? pulling()
                                                          : glide_off();
        case flank: return flanking();
        case cast_hands: return casting_hands();
        case cast_beam: return casting_beam();
        case triple: return tripling();
        case thorns_left:
        case thorns_right:
        case meteor_rain:
        case mouths_to_the_middle: return conjuring();
        case last_attack: return ending();
    }
}

// ---- How she floats: never by the body's own velocity, and through everything

void objdemonqueenboss::end_step() {
    halt();
    hurt_by_touch();
}

// True when she is there; she goes on easing. Without a marker she stays where she is.
bool objdemonqueenboss::ease_to_target() {
    // A missing marker counts as reached, so go_to_marker does not wait for ever.
    return !current_gravity_target || ease_toward(*this, current_gravity_target->place());
}

void objdemonqueenboss::float_to_and_fro() {
    if (!current_gravity_target) return;
    const Point end = current_gravity_target->place();
    const double left = distance(place(), end), way = direction_to(place(), end);
    // She slows in proportion: 2 a frame at 50 pixels, 1 at 25, and no less than 1 from there, or
    // she would creep and hardly arrive.
    if (left < decel_distance)
        current_move_speed = std::max(base_move_speed * left / decel_distance, slowest);
    else
        current_move_speed = approach(current_move_speed, base_move_speed, accel_rate);
    const Point moved = place() + polar(current_move_speed, way);
    x = moved.x;
    y = moved.y;
    // left was measured before the step, so this step has reached or passed the end, and she turns
    // round.
    if (left >= current_move_speed) return;
    current_gravity_target = current_gravity_target == gravity1_inst ? gravity2_inst : gravity1_inst;
    current_move_speed = slowest;
}

void objdemonqueenboss::glide_off() { begin(glide, choose({gravity1_inst, gravity2_inst})); }

bool objdemonqueenboss::is_left() const { return x < room.width / 2; }

Instance* objdemonqueenboss::end_on_her_side() const { return (is_left() ? gravity1_inst : gravity2_inst).get(); }

// ---- Her looks

void objdemonqueenboss::squash() {
    jiggle_time = squash_time;
    jiggle_progress = 0;
}

void objdemonqueenboss::wobble() {
    if (jiggle_time == 0) return;
    const double amount = squash_strength * wave(++jiggle_progress, 4);
    stretch = {1 + amount, 1 - amount};
    // After 15 frames the shape is set back to exactly 1, wherever the wave stood.
    if (jiggle_progress < jiggle_time) return;
    stretch = {1, 1};
    jiggle_time = 0;
}

void objdemonqueenboss::face_player() {
    const bool looks_aside =
        sprite == &demonqueen_idle || sprite == &demonqueen_idle_split || sprite == &demonqueen_idle_returnsplit;
    const objPlayer1* player = first<objPlayer1>();
    // The side pictures look right, so -1 mirrors them. When he is exactly level in x there is no
    // side to choose, and stretch.x is left alone.
    if (looks_aside && player && player->x != x) stretch.x = sign(player->x - x);
}

void objdemonqueenboss::leave_trail() {
    if (++trail_timer < trail_delay) return;
    trail_timer = 0;
    trail_list.insert(trail_list.begin(), {hovers_at(), frame, stretch.x});
    if (trail_list.size() > trail_max) trail_list.pop_back();
}

void objdemonqueenboss::draw(Canvas& canvas) {
    const Point drawn = hovers_at();
    puppet::draw_threads(canvas, *sprite, frame, drawn, stretch, opacity, threads());
    // The newest shade gets 0.6 and the last of fifteen 0.04. Shades keep their frame but not
    // their sprite, so a change of picture changes the whole trail.
    const double shades = static_cast<double>(trail_list.size());
    for (std::size_t i = 0; i < trail_list.size(); i++)
        canvas.sprite(*sprite, trail_list[i].frame, trail_list[i].place.x, trail_list[i].place.y,
                      {.xscale = trail_list[i].facing, .opacity = 0.6 * (shades - i) / shades, .tint = shadow});
    canvas.sprite(*sprite, frame, drawn.x, drawn.y,
                  {.xscale = stretch.x, .yscale = stretch.y, .opacity = opacity, .tint = flash_tint()});
}

void objdemonqueenboss::report(Fields& fields) const {
    parBoss_demonqueen::report(fields);
    fields("state", state_current)("phase", phase_current)("step", sequence_step)("wait", phase_timer);
    fields("last_test", thefinaltest);
}
