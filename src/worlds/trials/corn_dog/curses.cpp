// They appear, stare, throw one slow bolt at where their victim stands, and crumble.
#include "worlds/trials/corn_dog/curses.h"

#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/corpse.h"
#include "enemies/enemy.h"
#include "music/sounds.h"
#include "player/player.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/pause.h"

class objChainHitBox;
class objDead_Curse;
class objPlayer1;
class objPlayer1_corndog;
class objcorndogescape_end;

// The first wait is armed by the spawners' constructors, the second again by each alarm0().
constexpr int first_wave = 200, between_waves = 400;  // frames
// A caster lives about 115 frames: 60 + 5 + 25, then five fade steps of 5. That is well under
// between_waves, so one wave is gone before the next is called.
constexpr int stare = 60, wind_up = 5, linger = 25;
constexpr int fade_steps = 5, frames_a_fade_step = 5;
constexpr double bolt_speed = 1;

// ---- Pictures

static void charm(Figure& f, double flutter, double look, double open = 1) {
    // All points are relative to the middle of the upper edge. Flutter tilts the paper and swings
    // its hem, look shifts the pupil sideways, and open scales the height of eye and pupil
    // together.
    f.group({.at = {8, 2}, .tilt = 4 * flutter}, [&] {
        const double hem = 1.2 * flutter;
        f.flat(
            {{-4, 0}, {4, 0}, {6, 2}, {6 + hem, 17}, {3 + hem, 14}, {hem, 18}, {hem - 3, 14}, {hem - 6, 16}, {-6, 2}},
            Cream);
        f.flat({{4, 0}, {6, 2}, {6 + hem, 17}, {4 + hem, 15}}, Bone[2]);
        f.dot({-3, 1}, Blood[3], 6, 1).stroke({{-3, 11}, {2, 11}, {-1, 13}, {hem, 15}}, Blood[3]);
        f.ball({0, 6}, {4.8, 3.6 * open}, Ink).ball({0, 6}, {3.8, 2.6 * open}, Mint[1]);
        f.dot({look - 1, 6 - 2 * open}, Ink, 2, whole(4 * open));
    });
}
static constexpr Sprite::Shape charm_shape(int frames) {
    // Shared origin and body keep a charm in place when one of these sprites replaces another;
    // only the number of frames differs.
    return {.width = 17, .height = 22, .origin = {8, 10}, .frames = frames, .body = {2, 2, 14, 18}};
}
SPRITE(sprCurse, charm_shape(24), [](Figure& f, int frame) { charm(f, wave(frame, 24), -1); });
SPRITE(sprCurse_baffled, charm_shape(6), [](Figure& f, int frame) {
    // Left, middle, right, middle, one entry for each of the six frames. The last one also narrows
    // the eye to a blink.
    constexpr double looks[] = {-2, -2, 0, 2, 2, 0};
    charm(f, wave(frame, 6), looks[frame], frame == 5 ? 0.3 : 1);
});
SPRITE(sprCurseVanish, charm_shape(3), [](Figure& f, int frame) {
    // The scraps move one pixel further apart with each frame, starting from 0.
    const double apart = frame;
    f.flat({{2, 4 - apart}, {8, 5}, {6, 10}, {2, 11 - apart}}, Bone[2]).dot({4, 7 - apart / 2}, Ink, 2, 1);
    f.flat({{10, 6 + apart}, {15, 5 + apart}, {14, 13}, {9, 11 + apart}}, Bone[3]);
    f.flat({{4, 14 + apart}, {10, 15}, {7, 18 + apart}}, Bone[2]).dot({6, 15 + apart / 2}, Blood[3], 2, 1);
});

// A star that spins: green on every backdrop of this world, and all corners.
SPRITE(sprCurseMagic, {.width = 16, .height = 16, .origin = {8, 8}, .frames = 12, .body = {5, 5, 11, 11}},
       [](Figure& f, int frame) {
           // Twelve frames of 7.5 degrees make a quarter turn. With four equal points that looks
           // like the start again, so the spin has no jump.
           f.group({.at = {8, 8}, .tilt = frame * 7.5}, [&] {
               for (double way : {0, 90, 180, 270})
                   f.flat({polar(3.4, way - 50), polar(7.2, way), polar(3.4, way + 50), {0, 0}}, Mint[2]);
           });
           f.ball({8, 8}, 3, Mint[1]).dot({7, 7}, White, 2, 2);
       });

// ---- Bolts

class CurseBolt : public objEntity {
public:
    double damage = 1, knockback = 3;
    // Read once, in created(), so a variant has to set it before then; a later change no longer
    // turns the bolt.
    const Type* target = &info<objPlayer1>;

    CurseBolt() {
        y_bounce = 0.25;
        grav = 0;
        animation_speed = 1;
    }
    void created() override {
        objEntity::created();
        dust_burst(*this);
        // The aim is taken once, at where the victim stands now, and is not corrected in flight.
        // With no victim there is no direction, and the bolt goes at once.
        if (Instance* victim = first(*target))
            move_toward(victim->place(), bolt_speed);
        else
            destroy();
    }
    void touch(objPlayer& player) { contact_hit(*this, player, damage, knockback, {.lift = 1, .breaks = true}); }
    void outside_room() override { destroy(); }
    void destroyed() override { dust_burst(*this); }
};
OBJECT(CurseBolt, objEntity)
    .sprite(sprCurseMagic)
    .depth(-70)
    .touches(&CurseBolt::touch)
    .touches<objChainHitBox>(&CurseBolt::destroy);

VARIANT(objCurseMagic, CurseBolt, {});
VARIANT(objCurseMagic_1, CurseBolt, { target = &info<objPlayer1_corndog>; });

// A bolt that can take a place in a ring.
class objCurseMagic_blank : public CurseBolt {
public:
    int my_orbit_index = 0;
    Ref<CurseRing> my_orbit_parent;
    double radius = 40, angle_offset = 0;

    objCurseMagic_blank() { target = &info<objcorndogescape_end>; }
    void step() override {
        // Without a ring the position is left alone.
        if (!my_orbit_parent) return;
        // Shares the circle out evenly: with 12 curses, index 3 sits at 90 degrees. It is worked
        // out anew each step, so a changed number respaces the ring, but that number is a divisor
        // and must not be 0.
        angle_offset = 360.0 / my_orbit_parent->number_of_curses * my_orbit_index;
        const Point out = polar(my_orbit_parent->radius, my_orbit_parent->rotation_angle + angle_offset);
        // Position is set outright from the ring's, so the bolts follow it wherever it moves,
        // whatever course created() gave them.
        x = my_orbit_parent->x + out.x;
        y = my_orbit_parent->y - out.y;
    }
};
OBJECT(objCurseMagic_blank, CurseBolt);

OBJECT(CurseRing, DroppedActor);

// ---- Casters

void snap_to_the_grid(Instance& it) {
    // With tiles of 16, the point (100, 100) becomes (104, 96): the middle of its column, the top
    // of its row.
    it.x = whole(it.x / tile_size) * tile_size + tile_size / 2;
    it.y = whole(it.y / tile_size) * tile_size;
}

class Caster : public objEntity {
public:
    const Type* bolt = &info<objCurseMagic>;

    Caster() {
        hp = 2;
        grav = air_frict = 0;
        animation_speed = 1;
        // Starts unseen; alarm10() brings it up by a fifth at a time.
        opacity = 0;
    }
    void created() override {
        objEntity::created();
        // Comes first, so that the dust and later the bolt start from the snapped place.
        snap_to_the_grid(*this);
        dust_burst(*this);
        play(snd_reddust);  // it may well stand where he is not looking
        alarm[10] = 2;
        act(cast());
    }
    void alarm10() override {
        // Not arming the alarm again ends the fade-in. It is over after some 27 frames, long
        // before cast() starts to lower the opacity at about 90; with a much shorter stare the two
        // would pull against each other.
        if (opacity >= 1) return;
        opacity = std::min(1.0, opacity + 1.0 / fade_steps);
        alarm[10] = frames_a_fade_step;
    }
    void draw(Canvas& canvas) override { draw_self(canvas); }
    void destroyed() override {
        // Both ends come through here, the script's own and a blow from the chain, so either
        // leaves the scraps.
        leave_corpse(*this, sprCurseVanish, info<objDead_Curse>);
        dust_burst(*this);
    }

private:
    Script cast() {
        co_await after(stare);
        // The green tint warns for the wind_up frames before the bolt.
        tint = Mint[1];
        co_await after(wind_up);
        // The bolt aims as it is created, so the victim has had the whole stare to move.
        create(*bolt, x - 8, y + 16);
        play(snd_budshot);
        tint = White;
        co_await after(linger);
        // Runs from 4 down to 0, giving 0.8, 0.6, 0.4, 0.2 and 0. The cast keeps the division from
        // being done in whole numbers.
        for (int left = fade_steps - 1; left >= 0; left--) {
            dust_burst(*this);
            opacity = static_cast<double>(left) / fade_steps;
            co_await after(frames_a_fade_step);
        }
        dust_burst(*this);
        destroy();
    }
};
OBJECT(Caster, objEntity).sprite(sprCurse).depth(-65).touches<objChainHitBox>(&Caster::destroy);

VARIANT(objCurse_2, Caster, {});
VARIANT(objCurse_3, Caster, { bolt = &info<objCurseMagic_1>; });

// ---- Who calls them

void CurseSpawner::created() { xmax = room.width; }

void CurseSpawner::call_up(const Type& kind, const Type& target) {
    // A victim on either limit does not count. created() sets xmax to the room's width, so a
    // narrower limit has to be set after it.
    const Instance* victim = first(target);
    // With ready at 1 the band starts 192 from the view's left edge, with -1 it starts at 8; each
    // is 88 wide. The caster then snaps to the grid.
    if (victim && victim->x > xmin && victim->x < xmax)
        create(kind, view.x + 100 + 92 * ready + random(88), view.y + random(208));
    ready = -ready;
}
OBJECT(CurseSpawner, Instance).no_sprite();
STANDS_STILL(CurseSpawner);

class objCurse : public CurseSpawner {
public:
    objCurse() { alarm[0] = first_wave; }
    void alarm0() override {
        // Two calls a wave turn ready twice, so it is back where it began: the corn dog's curse
        // comes in the right band each time, the other in the left.
        call_up(info<objCurse_3>, info<objPlayer1_corndog>);
        call_up(info<objCurse_2>, info<objPlayer1>);
        alarm[0] = between_waves;
    }
};
OBJECT(objCurse, CurseSpawner);

class objCurse_esc : public CurseSpawner {  // knows nothing of corn dogs
public:
    objCurse_esc() { alarm[0] = first_wave; }
    void alarm0() override {
        // One call a wave, so here the sides do alternate from wave to wave.
        call_up(info<objCurse_2>, info<objPlayer1>);
        alarm[0] = between_waves;
    }
};
OBJECT(objCurse_esc, CurseSpawner);
