// It rains rocks on the queen's table, in real time: slow frames do not thin it out. None of them wanted to come.
#include "worlds/mind/queen/meteors.h"

#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/pieces.h"
#include "physics/senses.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/game.h"
#include "runtime/room.h"

// Drops spinning rocks from above the table at random places and times. A spawner compares the
// clock with the time it has set for the next rock, creates a brown or green one at its own
// height, and sets a new time. The rock then looks after itself: it falls at a constant speed with
// a trail behind it, and either breaks into rubble or is removed once it is well outside the room.
class objShake_demon_1;
class objShake_step_mod;
class obj_spacerock_dq;
class obj_spacerockgreen_dq;

// ---- The rocks: sulking, and still hot

static auto sulking_rock(const Ramp& stone, Colour glow) {
    // Both are captured by value, because the sprite calls this painter after sulking_rock has
    // returned.
    return [stone, glow](Figure& f, int) {
        f.form({{14, 1, cusp},
                {18, 5},
                {23, 4, cusp},
                {23, 10},
                {27, 15, cusp},
                {23, 19},
                {22, 25, cusp},
                {14, 23},
                {8, 26, cusp},
                {6, 20},
                {1, 17, cusp},
                {5, 11},
                {4, 4, cusp},
                {10, 5}},
               stone);
        f.stroke({{6, 7}, {9, 10}, {7, 12}}, glow).stroke({{20, 7}, {22, 12}}, glow).stroke({{17, 22}, {22, 21}}, glow);
        for (double side : {-1, 1}) {
            f.dot({13 + 4 * side, 13}, White, 3, 3).dot({14 + 4 * side - (side < 0), 14}, Ink, 1, 2);
            f.stroke({{14 + 6 * side, 10}, {14 + 2 * side, 12}}, Ink);
        }
        // The corners lie at 20 and the middle at 18; since y grows downwards, the mouth turns
        // down.
        f.stroke({{10, 20}, {12, 18}, {16, 18}, {18, 20}}, Ink);
        f.outline(glow);
    };
}
// Without an outline, since it harms nobody.
static auto rubble(const Ramp& stone, Colour glow) {
    return [stone, glow](Figure& f, int frame) {
        f.outline({});
        f.group({.at = {4, 4}, .tilt = 50.0 * frame}, [&] {
            f.block({0, 0}, {2.6, 1.4 + frame % 2}, stone, 7);
            if (frame % 3 == 0) f.dot({0, 0}, glow);
        });
    };
}

// The body is a square of 16 round the origin, so the outer 6 pixels of the picture on each side
// lie beyond it.
constexpr Sprite::Shape rock{.width = 28, .height = 28, .origin = {14, 14}, .body = {6, 6, 22, 22}};
constexpr Sprite::Shape fragments{.width = 8, .height = 8, .origin = {4, 4}, .frames = 6};
SPRITE(spr_spacerock_dq, rock, sulking_rock(Earth, Ember[1]));
SPRITE(spr_spacerockgreen_dq, rock, sulking_rock(Leaf, Gold[1]));
SPRITE(sprDemonicMeteor_pieces_1, fragments, rubble(Earth, Ember[1]));
SPRITE(sprDemonicMeteor_pieces_2, fragments, rubble(Leaf, Gold[1]));

// Blind to terrain: it falls through the table too.
class QueensRock : public objEntity {
    static constexpr int trail_frames = 16;

public:
    double falls = 3, spin_speed = 5;
    const Sprite* pieces = &sprDemonicMeteor_pieces_1;
    Colour glow = Ember[1];

    QueensRock() {
        grav = 0;
        air_frict = ground_frict = 50;
    }
    // The speed is taken from falls just once, here, so a kind has to set falls before this runs.
    // A later change would alter only the margin in outside_room().
    void created() override {
        objEntity::created();
        move(falls, 270);
    }
    void step() override {
        turn += spin_speed * spin_direction;
        // One pose in two frames, so the 8 copies reach back over 16 frames.
        if (++age % 2 == 0) trail.follow(*this);
    }
    void touch(objPlayer& player) { contact_hit(*this, player, 2, 0, {.breaks = true}); }
    void outside_room() override {
        // The margin is the length of the trail, 3 * 16 = 48 for a brown rock and 4 * 16 = 64 for
        // a green one, so the trail does not vanish while still in sight.
        if (has_flown_off(*this, falls * trail_frames)) remove();
    }
    void destroyed() override {
        break_apart<objEnemyPiece>(*this, *pieces, 30);
        dust_puff(x, y);
        play(snd_iceblow);
    }
    void draw(Canvas& canvas) override {
        trail.draw(canvas, 0.7);
        // The two discs add up where they overlap, so the glow is stronger within 13 than at its
        // rim.
        for (double reach : {17, 13}) canvas.circle(place(), reach, glow, 0.22, Blend::add);  // still hot
        objEntity::draw(canvas);
    }

private:
    int spin_direction = choose({-1, 1}), age = 0;
    PoseTrail trail{trail_frames / 2};
};
OBJECT(QueensRock, objEntity).touches(&QueensRock::touch);
KIND(obj_spacerock_dq, QueensRock, spr_spacerock_dq, {});
KIND(obj_spacerockgreen_dq, QueensRock, spr_spacerockgreen_dq, {
    falls = 4;
    spin_speed = 6;
    pieces = &sprDemonicMeteor_pieces_2;
    glow = Leaf[1];
});

// ---- Where they come from: anywhere above, whoever sends them

class MeteorSpawner : public Instance {
public:
    double min_delay = 2 * game_speed, max_delay = 5 * game_speed;  // frames
    double green_chance = 0.1;

    void created() override { wait(); }
    void step() override {
        // At most one rock a step, and the next wait counts from now: after a long stall the
        // missed rocks do not come down all at once.
        if (milliseconds() < next_spawn_time) return;
        drop();
        wait();
    }
    // Takes every one in the room, whichever spawner is going.
    void destroyed() override { destroy_all<objShake_step_mod>(); }

protected:
    void drop() {
        // Reaches 64 beyond either side, so the edges of the table are hit as well and some rocks
        // fall past it.
        const int at = random_whole(-64, whole(room.width) + 64);
        create(random(1) < green_chance ? info<obj_spacerockgreen_dq> : info<obj_spacerock_dq>, at, y);
    }

private:
    double next_spawn_time = 0;

    void wait() {  // rather shortly
        const double delay = random_whole(whole(min_delay), whole(max_delay));
        // Only three quarters of the random extra counts. At a game_speed of 60 the longest draw,
        // 300 frames, becomes 120 + 0.75 * 180 = 255, so the waits run from 2 to 4.25 seconds.
        next_spawn_time = milliseconds() + std::lerp(min_delay, delay, 0.75) * 1000 / game_speed;
    }
};
OBJECT(MeteorSpawner, Instance).no_sprite();
VARIANT(objmeteorspawn_no, MeteorSpawner, {});

// The first of the row: begins at once, and shakes the table.
class objmeteorspawn : public MeteorSpawner {
public:
    void created() override {
        MeteorSpawner::created();
        // The base has only set the time for the next rock, at least 2 seconds off, so the first
        // is dropped by hand.
        drop();
    }
    void step() override {
        MeteorSpawner::step();
        create<objShake_demon_1>(x, y);
    }
};
OBJECT(objmeteorspawn, MeteorSpawner);
