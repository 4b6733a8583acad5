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
class objDead_chesttitle;
class objDead_observertitle;
class objDead_punnititle;
class objPiece;
class objroadclosed;
class objroadclosed_piece1;
class objroadclosed_piece2;
class objpolice_ice_fall;

class Explosion : public Instance {
public:
    const Type* targets = &info<objEntity>;
    const Sprite* picture = &sprExplosionInvisible;
    double radius = 40, max_damage = 4, min_damage = 0, max_knockback = 8, min_knockback = 1;
    bool breaks_blocks = false, ring = false;
    int timer = 1;  // end steps to wait: its maker may still be in the way

    void created() override {
        const bool follows = is_right_behind_another();
        objEffect& blast = create_effect(x, y, *picture, 0.8);
        blast.depth = -200;
        if (follows) blast.frame = 5;  // the first without any white
    }
    void end_step() override {
        if (--timer >= 0) return;
        Area reach = Area::circle(place(), radius);
        if (breaks_blocks)
            for (objBlock* block : all_in<objBlock>(reach, this)) destroy_block(*block);
        for (Instance* target : all_in(*targets, reach, this))
            if (target->is<objObject>()) strike(static_cast<objObject&>(*target));
        if (ring) scatter_ring();
        destroy();
    }

private:
    // Of blasts that come thick and fast only the first begins with a white flash: so many harm the eye.
    bool is_right_behind_another() const {
        for (const objEffect& blast : all<objEffect>())
            if (blast.sprite == &sprExplosion && distance(blast.place(), place()) < 80) return true;
        return false;
    }

    // At full strength on all whose middle lies within the radius; weaker on those who only reach into it.
    void strike(objObject& target) {
        Point middle = target.box().middle();
        double share = std::min(1.0, radius / std::max(distance(place(), middle), 1e-9));
        target.add_speed(std::max(min_knockback, max_knockback * share), direction_to(place(), middle));
        target.vsp -= 1;
        if (!target.is<objEntity>()) return;
        auto& entity = static_cast<objEntity&>(target);
        if (entity.can_damage) entity.take_damage += std::max(min_damage, max_damage * share);
    }

    void scatter_ring() {
        for (int i = 0; i < 40; i++) {
            double out = random_whole(0, whole(radius * set_chance(70, 1.0, 1.5)));
            Point at = place() + polar(out, random_whole(0, 360));
            objEffect& puff = create_effect(at.x, at.y, percent_chance(80) ? sprDust : sprSparkle, random(0.1, 0.4));
            puff.opacity = random(0.5, 1);
            puff.depth = -220;
        }
    }
};
OBJECT(Explosion, Instance).no_sprite();

VARIANT(objExplosion, Explosion, { picture = &sprExplosion, breaks_blocks = ring = true; });
VARIANT(objExplosionInvisible, Explosion, { breaks_blocks = ring = true; });
VARIANT(objExplosionLesser, Explosion, { targets = &info<objPlayer1>, picture = &sprExplosion, ring = true; });
VARIANT(objExplosionLesserInvisible, Explosion, { ring = true; });
VARIANT(objExplosionLesserInvisibleNoPar, Explosion, { max_knockback = 2; });
VARIANT(objExplosionLesserInvisibleNoPar_1, Explosion, { targets = &info<objDead>, max_knockback = 2; });
VARIANT(blowupchest, Explosion, { targets = &info<objDead_chesttitle>, max_knockback = 2; });
VARIANT(blowupobserv, Explosion, { targets = &info<objDead_observertitle>, max_knockback = 2; });
VARIANT(blowuppunni, Explosion, { targets = &info<objDead_punnititle>, max_knockback = 2; });
VARIANT(objExplosionLesserInvisibleNoPar2, Explosion, { max_damage = 0, max_knockback = 2; });
VARIANT(objExplosionLesserInvisibleNoPar3, Explosion, { max_damage = 0, max_knockback = 5; });
VARIANT(objExplosionLesserInvisibleNoParOfficer, Explosion,
        { targets = &info<objDead>, radius = 50, max_damage = 0, max_knockback = 2; });
VARIANT(objExplosionInvisible_iceboss, Explosion, { targets = &info<objroadclosed>, timer = 0; });
VARIANT(objExplosionInvisible_iceboss2, Explosion,
        { targets = &info<objroadclosed_piece1>, radius = 20, max_knockback = 2, timer = 0; });
VARIANT(objExplosionInvisible_iceboss3, Explosion,
        { targets = &info<objroadclosed_piece2>, radius = 20, max_knockback = 2, timer = 0; });
VARIANT(objExplosionInvisible_iceboss4, Explosion,
        { targets = &info<objpolice_ice_fall>, radius = 30, max_knockback = 2, timer = 0; });
VARIANT(objExplosion_candle, Explosion, {
    targets = &info<objPlayer>;
    picture = &sprExplosion;
    ring = true;
    radius = 100;
    max_damage = 666;
    max_knockback = 1000;
});
VARIANT(objSlimeExplosionLesser, Explosion,
        { targets = &info<objPiece>, radius = 80, max_knockback = 200, ring = true; });

// ---- A microwave's end: only a picture and a bang

// A glow that swells, then the blast itself; it starts there.
constexpr int glow_frames = 8;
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
