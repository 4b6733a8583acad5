// Blasts. Creating one where it goes off is enough: it pushes and hurts the kind it is meant for, and is gone. Whoever
// makes it plays the sound. It names no attacker, so whom it kills does not count as the player's.
#include "art/palette.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"

class objPlayer;
class objPlayer1;
class objDead;
class objPiece;
class objroadclosed;
class objroadclosed_piece1;
class objroadclosed_piece2;
class objpolice_ice_fall;

struct Blast {
    const Type& targets;
    const Sprite& picture = sprExplosionInvisible;
    double radius = 40, max_damage = 4, max_knockback = 8;
    bool breaks_blocks = false, ring = false;
    int timer = 1;  // end steps to wait: its maker may still be in the way
};

class Explosion : public Instance {
public:
    double radius, max_damage, min_damage = 0, max_knockback, min_knockback = 1;
    int timer;

    // Copies the numbers into public fields, which can still be changed until the blast goes off;
    // the other settings stay in the const member. In the initialisers `blast` means the
    // parameter, so it does no harm that the member of that name is initialised last.
    explicit Explosion(const Blast& blast = {info<objEntity>})
        : radius(blast.radius),
          max_damage(blast.max_damage),
          max_knockback(blast.max_knockback),
          timer(blast.timer),
          blast(blast) {}
    void created() override { create_effect(x, y, blast.picture, 0.8).depth = -200; }
    void end_step() override {
        // With timer 1 the first end step makes 0 and waits, the second makes -1 and goes off;
        // with timer 0 the first one does. The picture has been playing since created().
        if (--timer >= 0) return;
        Area reach = Area::circle(place(), radius);
        if (blast.breaks_blocks)
            for (objBlock* block : all_in<objBlock>(reach, this)) destroy_block(*block);
        // The kind of the targets is a run-time setting, so the test has to come before the cast.
        for (Instance* target : all_in(blast.targets, reach, this))
            if (target->is<objObject>()) strike(static_cast<objObject&>(*target));
        if (blast.ring) scatter_ring();
        destroy();
    }

private:
    const Blast blast;

    // At full strength on all whose middle lies within the radius; weaker on those who only reach into it.
    void strike(objObject& target) {
        Point middle = target.box().middle();
        // Radius 40 and a middle 80 away give 0.5: damage 2 and knockback 4 by default. The 1e-9
        // avoids a division by zero when the blast sits exactly on the middle.
        double share = std::min(1.0, radius / std::max(distance(place(), middle), 1e-9));
        target.add_speed(std::max(min_knockback, max_knockback * share), direction_to(place(), middle));
        // A little lift on top of the push, as y grows downward.
        target.vsp -= 1;
        if (!target.is<objEntity>()) return;
        auto& entity = static_cast<objEntity&>(target);
        // Added, not set, so that blasts in one frame sum up. An entity that cannot be damaged has
        // still been pushed.
        if (entity.can_damage) entity.take_damage += std::max(min_damage, max_damage * share);
    }

    void scatter_ring() {
        for (int i = 0; i < 40; i++) {
            // Distances are drawn evenly, not areas, so the puffs lie denser toward the middle.
            double out = random_whole(0, whole(radius * set_chance(70, 1.0, 1.5)));
            Point at = place() + polar(out, random_whole(0, 360));
            objEffect& puff = create_effect(at.x, at.y, percent_chance(80) ? sprDust : sprSparkle, random(0.1, 0.4));
            puff.opacity = random(0.5, 1);
            puff.depth = -220;
        }
    }
};
OBJECT(Explosion, Instance).no_sprite();

// The settings are designated initialisers: they must come in the order of Blast's fields, picture
// first and timer last. A row names only what differs from the defaults.
#define EXPLOSION(name, target, ...)                                  \
    class name : public Explosion {                                   \
    public:                                                           \
        name() : Explosion({.targets = info<target>, __VA_ARGS__}) {} \
    };                                                                \
    OBJECT(name, Explosion)

EXPLOSION(objExplosion, objEntity, .picture = sprExplosion, .breaks_blocks = true, .ring = true);
EXPLOSION(objExplosionInvisible, objEntity, .breaks_blocks = true, .ring = true);
EXPLOSION(objExplosionLesser, objPlayer1, .picture = sprExplosion, .ring = true);
EXPLOSION(objExplosionLesserInvisible, objEntity, .ring = true);
EXPLOSION(objExplosionLesserInvisibleNoPar, objEntity, .max_knockback = 2);
EXPLOSION(objExplosionLesserInvisibleNoPar_1, objDead, .max_knockback = 2);
EXPLOSION(objExplosionLesserInvisibleNoPar2, objEntity, .max_damage = 0, .max_knockback = 2);
EXPLOSION(objExplosionLesserInvisibleNoPar3, objEntity, .max_damage = 0, .max_knockback = 5);
EXPLOSION(objExplosionLesserInvisibleNoParOfficer, objDead, .radius = 50, .max_damage = 0, .max_knockback = 2);
// With timer 0 these four go off at their first end step instead of waiting for the second.
EXPLOSION(objExplosionInvisible_iceboss, objroadclosed, .timer = 0);
EXPLOSION(objExplosionInvisible_iceboss2, objroadclosed_piece1, .radius = 20, .max_knockback = 2, .timer = 0);
EXPLOSION(objExplosionInvisible_iceboss3, objroadclosed_piece2, .radius = 20, .max_knockback = 2, .timer = 0);
EXPLOSION(objExplosionInvisible_iceboss4, objpolice_ice_fall, .radius = 30, .max_knockback = 2, .timer = 0);
// The strength falls slowly outside the radius: a large target whose middle is 125 away still has
// a share of 0.8, so a knockback of 800.
EXPLOSION(objExplosion_candle, objPlayer, .picture = sprExplosion, .radius = 100, .max_damage = 666,
          .max_knockback = 1000, .ring = true);
EXPLOSION(objSlimeExplosionLesser, objPiece, .radius = 80, .max_knockback = 200, .ring = true);

// ---- A microwave's end: only a picture and a bang

// A glow that swells, then the blast itself; it starts there.
constexpr int glow_frames = 8;
// After 8 frames of glow, with radius 4 to 18, come frames 0 to 15 of sprExplosion. Changing
// .frames or glow_frames changes how far into that sprite this one reaches.
SPRITE(sprexplode_micro, {.width = 64, .height = 64, .origin = {32, 32}, .frames = 24},
       [](Picture& picture, int frame) {
           if (frame < glow_frames)
               Canvas(picture).circle({32, 32}, 4 + 2 * frame, Cream);
           else
               picture = sprExplosion.frame(frame - glow_frames);
       });

class objexplode_micro : public Instance {
public:
    void created() override {
        frame = glow_frames;
        animation_speed = 0.9;
        play(snd_chainsawbreak);
    }
    void animation_end() override { destroy(); }
};
OBJECT(objexplode_micro, Instance).sprite(sprexplode_micro).depth(-200);
