/*
 * Runs the life of whoever can be killed, up to the counting of the death. Each frame end_step()
 * lets hurt() answer a blow before objEntity has its turn, then keeps the body between the sides
 * of the room and destroys what has fallen out. destroyed() reads `is_attacked` and `is_sawn` to
 * choose between a kill, a return through Vacancy and neither, and leaves the remains last; sawn()
 * therefore sets those flags before it destroys. The free functions deal with contact and
 * movement, and Walker adds pace() to the end of each step.
 */
#include "enemies/enemy.h"

#include "effects/chrome.h"
#include "effects/effects.h"
#include "framework/hud.h"
#include "physics/gaits.h"
#include "physics/pieces.h"
#include "physics/terrain.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/kills.h"
#include "state/pause.h"

class LadderTop;
class objChainHitBox;
class objLevel;
class objShake;

// These point to virtual members, so a class that overrides touch() or sawn() is reached without
// registering it again.
OBJECT(objEnemy, objEntity).touches(&objEnemy::touch).touches<objChainHitBox>(&objEnemy::sawn);
OBJECT(Walker, objEnemy);

static bool everybody_counts() { return about_this_room().residents > 0; }

// What is small lies below the picture before it has fallen that far, and in a level it would be frozen there for good.
static bool has_fallen_out(const Box& body) {
    if (about_this_room().is_deep) return body.bottom > 500;
    return body.bottom > 235 || (everybody_counts() && body.top >= room.height);
}

// ---- Its life

void objEnemy::created() {
    objEntity::created();
    if (gallery.in_front && about_this_room().is_gallery) depth = -1;
    if (is_mono()) hp = 9999999999;
    turn_grey({&sprite});
    if (remains) turn_grey({&remains->corpse, &remains->pieces});
}

bool objEnemy::is_mono() const { return is_grey_here(*this); }

void objEnemy::turn_grey(std::initializer_list<const Sprite**> looks) const {
    if (is_mono()) as_the_room_has_them(looks);
}

void objEnemy::end_step() {
    if (take_damage > 0) hurt();
    if (everybody_counts() || in_chrome()) leave_walls();  // in fights, fire and lightning stand in the ground
    objEntity::end_step();

    Box body = box();
    // A left edge at -3 moves him 3 to the right. `body` need not be measured again, since the
    // test for falling out reads only its top and bottom.
    if (body.left < 0) x -= body.left;
    if (body.right > room.width) x -= body.right - room.width;
    if (destroy_out_of_bounds && has_fallen_out(body)) destroy();
    wobble.step(xscale, yscale);
}

void objEnemy::draw(Canvas& canvas) {
    if (!plain) return objEntity::draw(canvas);
    if (sprite) canvas.sprite(*sprite, frame, x, y, {double(facing), 1, turn, opacity, tint});
}

void objEnemy::squash(int frames, double strength) {
    if (!plain) wobble.start(frames, strength);
}

void objEnemy::start_anywhere() {
    if (sprite) frame = random_whole(0, sprite->frames - 1);
}

// ---- Its death

static void leave(const objEnemy& it, const Remains& remains) {
    if (remains.corpse) leave_corpse(it, *remains.corpse, *remains.corpse_kind);
    if (remains.pieces) {
        break_apart<objEnemyPiece>(it, *remains.pieces, 6);
        dust_puff(it.x, it.y);
    }
    // It is enough that a chainsaw runs somewhere in the room. Without one, or without a `sawn`
    // sound, `sound` is played, and null there means silence.
    if (const Sound* sound = remains.sawn && exists<objChainHitBox>() ? remains.sawn : remains.sound) play(*sound);
    if (it.is_attacked || remains.bleeds_unhurt)
        for (int i = 0; i < remains.blood; i++) create(*remains.blood_kind, it.x, it.y);
    if (remains.soul) create(*remains.soul, it.x, it.y);
}

// Whoever falls out of a level or is crushed in it is nobody's kill, and the story could never count everybody. So he
// comes back to where he stood at first, as he was then, and nobody sees him come.
class Vacancy : public Instance {
    static constexpr double out_of_sight = 2 * tile_size;  // from his place to the picture

public:
    const Type* whose = nullptr;
    double fall_damage = 0;

    void step() override {
        if (view.box().grown(out_of_sight).contains(place())) return;
        // This must hold while create() runs, because created() may ask for it, as Skydiver does.
        // Left on, it would make everybody created later believe that he had been here before.
        objEnemy::comes_back = true;
        auto& he = static_cast<objEnemy&>(create(*whose, x, y));
        objEnemy::comes_back = false;
        he.fall_damage = fall_damage;
        remove();
    }
};
OBJECT(Vacancy, Instance).no_sprite();
STANDS_STILL(Vacancy);

void objEnemy::destroyed() {
    if (is_attacked) {
        dust_burst(*this, sprDustred);
        for (objHUD& hud : all<objHUD>()) hud.kill_count++;
        if (!in_chrome()) kill_counter_increment();
    } else if (!is_sawn && everybody_counts() && (has_fallen_out(box()) || meets<objSolid>())) {
        // It stands at his start, not where he died, and keeps his exact type. `whose` has to be
        // set before the first step(), which reads through it.
        auto& place = create<Vacancy>(start.x, start.y);
        place.whose = &type;
        place.fall_damage = fall_damage;
    }
    if (remains) leave(*this, *remains);
}

// With `kills` the victim counts as attacked, so destroyed() does the counting. With `tallies` an
// unhurt one is counted here, in hardcore by the hardcore counter, and destroyed() adds nothing;
// `tallies_ever` uses the ordinary counter in both modes. `is_sawn` must be set before destroy(),
// or a victim cut while stuck in a wall would leave a Vacancy and come back.
void objEnemy::sawn() {
    if (chainsaw == finishes && !is_attacked) return;
    if (chainsaw == kills) is_attacked = true;
    is_sawn = true;
    bool tallied = !is_attacked && (chainsaw == tallies || chainsaw == tallies_ever);
    if (global.hardcore && (chainsaw == finishes || (tallied && chainsaw == tallies)))
        kill_counter_increment_hc();
    else if (tallied)
        kill_counter_increment();
    destroy();
}

void objEnemy::released() {
    // The click does not set `is_attacked`, so popping somebody unhurt adds no kill.
    if (!gallery.pops || !about_this_room().is_gallery) return;
    play(snd_cannon);
    create<objShake>(x, y);
    destroy();
}

// ---- Touching a player

void push_apart(objEntity& it, objPlayer& player, double knockback, const Contact& how) {
    double away = direction_to(it.box().middle(), player.box().middle());
    player.add_speed(knockback, away);
    // Up is negative: a lift of 1 turns a vsp of 0 into -1.
    player.vsp -= how.lift;
    if (how.recoils) it.add_speed(-knockback, away);
}

void contact_hit(objEntity& it, objPlayer& player, double damage, double knockback, const Contact& how) {
    // Zero damage ends it before the push, the sound and the breaking. Whoever wants a push
    // without damage calls push_apart().
    if (damage == 0) return;
    player.take_damage += damage;
    push_apart(it, player, knockback, how);
    if (how.sound) play(*how.sound);
    if (how.breaks) it.destroy();
}

// ---- Watching and walking

int side_to_watch(const Instance& it, int otherwise) {
    const Instance* watched = first(info<objPlayer>);
    if (!watched) watched = first(info<objLevel>);
    // A player at exactly the same x gives `otherwise`; the level object is not asked then.
    return watched && watched->x != it.x ? sign(watched->x - it.x) : otherwise;
}

void flutter(objEntity& it) {
    it.facing = choose({-1, 1});
    it.move_speed = 1;
    it.grav = 0;
    it.ground_acc = it.air_acc = 0.05;
    it.ground_frict = it.air_frict = 0.08;
    it.x_bounce = it.y_bounce = 0.6;
}

void head_for(objEntity& it, const Instance& goal) {
    // The way has length 1, so going diagonally is no faster than going straight.
    Point way = polar(1, direction_to(it.place(), goal.box().middle()));
    it.move_x = way.x;
    it.move_y = way.y;
}

void go_after(objEntity& it, const Instance& prey) {
    head_for(it, prey);
    it.facing = prey.x > it.x ? 1 : -1;
}

void pace(objEntity& it) {
    if (!it.ground) return;
    // While he stands still this is 0, and the floor is looked for right under him.
    const double ahead = 10 * sign(it.hsp);
    auto only_a_ladder = [&](double x) {  // which is for those who climb, but whoever is on one gets off
        return first_met(info<LadderTop>, it, x, it.y + 1) && !it.meets<objSolid>(x, it.y + 1);
    };
    // A ladder top with nothing solid there is floor only to somebody who already stands on one.
    // Walking right at x = 100 on solid ground, he probes x = 110 and turns if only a ladder top
    // is there.
    const bool floor_ahead = it.check_collision(ahead, 1) && (!only_a_ladder(it.x + ahead) || only_a_ladder(it.x));
    if (!floor_ahead || it.collide_x) {
        it.facing = -it.facing;
        // Without this stop, hsp could still point over the edge in the next frame, and the same
        // test would turn him back again.
        it.hsp = 0;
    }
    it.move_x = it.facing;
}

Walker::Walker() {
    hp = 2;
    amble(*this);
    facing = -1;
}

void Walker::created() {
    objEnemy::created();
    if (!in_step) start_anywhere();
}

void Walker::end_step() {
    objEnemy::end_step();
    pace(*this);
}

// Bursts 40 frames after it begins, 20 for each picture. Both sprites are held by reference across
// the waits, so they must outlive the script, as global sprites do.
Script Walker::swell(const Sprite& swollen, const Sprite& about_to_burst) {
    move_speed = 0;
    show(swollen, 0.2);
    co_await after(20);
    show(about_to_burst, 0.2);
    co_await after(20);
    destroy();
}
