/*
 * Holds what the guards have in common, the posts they wait at and the alarm. A Post destroys
 * itself when the player comes near, and its destroyed() then puts the officer in its place. The
 * alarm is a single objPrisonAlarm whose presence tells whether it is on: raise_alarm() makes it,
 * lower_alarm() clears it away, and each Beacon looks it up when drawn and takes its frame from
 * it.
 */
#include "worlds/prison/guards.h"

#include "art/figure.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "physics/pieces.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/pause.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/guard_pictures.h"

class objShake;

OBJECT(Guard, objEnemy).sprite(sprPrisonOfficer_Wait);

void Guard::shove(objPlayer& player, double lift) { push_apart(*this, player, knockback, {.lift = lift}); }

void Guard::give_up_the_ghost() {
    create<objShake>(x, y);
    create<objSoul>(x, y);
    play(snd_damage);
}

void Guard::fall_apart(int blood_a_piece, const Type& unless) {
    constexpr int pieces = 6;
    // While such a struggle exists nothing is made here. Otherwise 40 a piece comes to 240 of
    // blood, and the default of 0 to none.
    if (first(unless)) return;
    break_apart<objEnemyPiece>(*this, spr_officer_piece, pieces);
    bleed(place(), pieces * blood_a_piece);
    dust_puff(x, y, sprDustred);
}

// ---- Posts

OBJECT(Post, Instance).sprite(sprPrisonOfficer_Wait).depth(409);
STANDS_STILL(Post);

Post::Post() {
    animation_speed = 0;
    stretch.x = -1;  // trouble comes from the left
}

void Post::step() {
    if (player_is_within(sets_out)) destroy();
}

bool Post::player_is_within(double reach) const {
    const objPlayer* player = first<objPlayer>();
    // Without a player the answer is no, so a post goes on waiting.
    return player && gap(box(), player->box()) <= reach;
}

// ---- The alarm

constexpr int beacon_frames = 24;  // one turn of its mirror
// At 0.4 frames a step, one turn of 24 frames takes 60 steps.
constexpr double beacon_pace = 0.4;

static void draw_beacon(Figure& f, const Ramp& glass) {
    f.block({8, 8}, {5, 6}, glass, 2.6).block({8, 14}, {7, 2}, far(Steel), 6);
}

SPRITE(sprBeaconOff, {.width = 16, .height = 17, .origin = {8, 8}},
       [](Figure& f, int) { draw_beacon(f, dimmed(far(Blood))); });

SPRITE(sprPrisonAlarm, {.width = 16, .height = 17, .origin = {8, 8}, .frames = beacon_frames},
       [](Figure& f, int frame) {
           draw_beacon(f, Blood);
           f.ball({8 + 3 * wave(frame, beacon_frames), 7.5}, {1.5, 3},
                  wave(frame, beacon_frames, -6) > 0 ? White : Blood[1]);
       });

// The beam sweeps round, so from here it grows, shrinks, and flares as it passes us.
static void draw_lit_beacon(Canvas& canvas, Point at, double frame) {
    constexpr double reach = 130;
    if (!canvas.view().grown(reach).meets({at.x, at.y, at.x + 1, at.y + 1})) return;
    const double aside = wave(frame, beacon_frames), toward_us = std::max(0.0, wave(frame, beacon_frames, -6));
    // Three triangles inside each other, 130, 91 and 52 long at full sweep, so the beam is densest
    // near the lamp.
    for (double share : {1.0, 0.7, 0.4}) {
        const double far_end = reach * aside * share, half = 34 * share * (1.3 - 0.3 * share);
        canvas.triangle(at, at + Point{far_end, -half}, at + Point{far_end, half}, Blood[2], 0.14);
    }
    for (double share : {1.0, 0.55}) canvas.circle(at, (10 + 26 * toward_us * toward_us) * share, Blood[2], 0.2);
    canvas.sprite(sprPrisonAlarm, frame, at.x, at.y);
}

class objPrisonAlarm : public Instance {
public:
    objPrisonAlarm() { animation_speed = beacon_pace; }
    void draw(Canvas& canvas) override { draw_lit_beacon(canvas, place(), frame); }
};
OBJECT(objPrisonAlarm, Instance).sprite(sprPrisonAlarm).depth(-100);

// A lamp on the same wire.
class Beacon : public Instance {
public:
    void draw(Canvas& canvas) override {
        const Instance* alarm_light = first<objPrisonAlarm>();
        if (!alarm_light) return draw_self(canvas);
        // A beacon that shares its x with the alarm draws nothing, as the alarm paints its own
        // light. The others run ahead by one frame for each tile of x, so they keep one pace
        // without all pointing the same way.
        if (alarm_light->x != x) draw_lit_beacon(canvas, place(), alarm_light->frame + x / tile_size);
    }
};
OBJECT(Beacon, Instance).sprite(sprBeaconOff).depth(410).rests();

void raise_alarm(Siren siren, Point light) {
    // While an alarm is on, a later call changes neither place nor siren, so a silent one stays
    // silent until it is lowered.
    if (exists<objPrisonAlarm>()) return;
    if (siren == wailing) loop(hell);
    create<objPrisonAlarm>(light.x, light.y);
}

void lower_alarm() {
    destroy_all<objPrisonAlarm>();
    stop(hell);
}
