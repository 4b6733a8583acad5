// The ice boss's attacks.
#include "worlds/frost/boss/fight.h"

#include "art/figure.h"
#include "effects/effects.h"
#include "effects/shake.h"
#include "enemies/enemy.h"
#include "music/recipes.h"
#include "player/player1.h"
#include "worlds/frost/boss/fridge.h"

class FallingIcicle;
class objBlock;
class objIceboss_actor;
class objIceboss_defeat;
class objIceboss_snowball;
class objPlayer_actor;

namespace {

constexpr int inhale_frames = 32, stun_frames = 99;
constexpr int second_ball = -50, third_ball = -80, fourth_ball = -110;  // on the throw timer
constexpr double out_of_reach = 14;  // a wave that has got so far behind him can no longer touch him
constexpr double first_jump = 3, second_jump = 4.5, last_hop = 1.5;

}

EFFECT(snd_fridgeinhale, 520, normal, mix(whoosh(ms, 300, 2400), grains(ms, 9, 1800, 3600), 0, 0.3));

// ---- The waves of his slam

static void crest(Figure& f, int frame, bool to_the_left) {
    f.group({.at = {10, 16}, .mirrored = to_the_left}, [&] {
        // Three crests, taller toward the front: 6, 9.6 and 13.2 high before the sway. They are
        // drawn running right and mirrored for the other wave.
        for (int i = 0; i < 3; i++) {
            double foot = -6 + 4.5 * i, high = 6 + 3.6 * i + 1.4 * wave(frame, 4, i);
            Point tip{foot + 4, -high};
            f.flat({{foot - 3, 0}, tip, {foot + 4, 0}}, Sea[2]).flat({{foot - 3, 0}, tip, {foot + 1.5, 0}}, White);
        }
    });
}
constexpr Sprite::Shape wave_shape{.width = 20, .height = 16, .origin = {10, 16}, .frames = 4, .body = {5, 5, 15, 16}};
SPRITE(spriceblow, wave_shape, [](Figure& f, int frame) { crest(f, frame, true); });
SPRITE(spriceblow_right, wave_shape, [](Figure& f, int frame) { crest(f, frame, false); });

class IceWave : public objEntity {
public:
    double damage = 2, knockback = 3, heading = 0;

    void created() override {
        objEntity::created();
        hp = 2;
        feel_every_fall();
        stay_put();
        animation_speed = 0.2;
        alarm[0] = 300;
        move(2, heading);
        // past_him() is negative while he is still ahead. Of the two waves of a slam at most one
        // runs toward him, so a slam counts as dodged once at most; with no player both start out
        // false.
        is_after_him = past_him() < 0;
    }
    void alarm0() override { destroy(); }
    void step() override {
        // With the player at 150, a wave from 100 heading right begins at -50 and reports once it
        // reaches 164. A wave that is gone before that reports nothing.
        if (!is_after_him || past_him() < out_of_reach) return;
        is_after_him = false;
        if (auto* boss = first<objIceboss_chase_rewrite>()) boss->slam_was_dodged();
    }
    void touch(objPlayer& player) {
        contact_hit(*this, player, damage, knockback, {.lift = 1, .sound = &snd_damage, .breaks = true});
    }
    void destroyed() override { dust_burst(*this, sprDustred); }

private:
    bool is_after_him = false;

    double past_him() const {
        const objPlayer1* he = first<objPlayer1>();
        return he ? (x - he->x) * (heading == 0 ? 1 : -1) : 0;
    }
};
OBJECT(IceWave, objEntity).depth(-10).touches(&IceWave::touch);
KIND(objiceblow, IceWave, spriceblow, { heading = 180; });
KIND(objiceblow_right, IceWave, spriceblow_right, { heading = 0; });

void clear_the_hall() { destroy_all<IceWave, objIceboss_snowball, FallingIcicle>(); }

// ---- His round

OBJECT(objIceboss_chase_rewrite, IceBossTemper)
    .sprite(spr_idle)
    .depth(5)
    .touches<objIceboss_actor>(&objIceboss_chase_rewrite::hide);

void objIceboss_chase_rewrite::created() {
    IceBossTemper::created();
    sprindx_jump = &spr_jump_demon;
}

void objIceboss_chase_rewrite::think() {
    if (is_dead()) return;  // or he would throw and slam from the grave
    if (!has_target()) {
        state_current = BOSS_STATE::idle;
        return;
    }
    // Counts on in whatever state he is, since a volley reads it below 0. Without a target the
    // code does not get this far, so the round stands still.
    timer_throw_snow--;
    switch (state_current) {
        case BOSS_STATE::idle:
        case BOSS_STATE::chase:
            if (timer_throw_snow <= 0) begin_attack();
            break;
        case BOSS_STATE::throwing: throw_snowball(); break;
        case BOSS_STATE::volley: go_on_with_volley(); break;
        case BOSS_STATE::stunned: sit_out_stun(); break;
        case BOSS_STATE::jumping: jump(); break;
        case BOSS_STATE::slam: slam(); break;
        case BOSS_STATE::pacifist: hand_over(); break;
    }
}

// A breath announces a volley. The slam needs none: two jumps come before it.
bool objIceboss_chase_rewrite::gets_ready() {
    if (timer_throw_snow > inhale_frames || attack_mode == 2) return false;
    if (sprite != &sprIceboss_inhale) play(snd_fridgeinhale);
    face_player();
    wear(sprIceboss_inhale, 0.3);
    // The dust starts 26 pixels from his mouth at one of nine angles, 9 degrees apart and up to 36
    // to either side. Multiplying by 5 scatters them: timer 32, 31 and 30 give 27, -18 and 18.
    Point air = polar(26, (direction_last < 0 ? 180 : 0) + 9 * (timer_throw_snow * 5 % 9 - 4));
    Point mouth{x + 8 * direction_last, y - 8};
    create_effect(mouth.x + air.x, mouth.y + air.y, sprDust_dot, 0.4).move_toward(mouth, 2);
    return true;
}

void objIceboss_chase_rewrite::begin_attack() {
    state_current = attack_mode < 2 ? BOSS_STATE::throwing : BOSS_STATE::jumping;
    timer_throw_snow = jump_count = 0;
    // Moved on at the start, so from here it names the next attack. go_on_with_volley() relies on
    // that: 2 at the end of a volley means that the slam is due.
    attack_mode = (attack_mode + 1) % 3;
    if (!is_on_ground) sprite = sprindx_jump;
}

void objIceboss_chase_rewrite::throw_snowball() {
    direction_current = 0;
    face_player();
    create<objIceboss_snowball>(x, y);
    show(spr_shoot_demon, 0.25);
    state_current = BOSS_STATE::volley;
}

// Decides at the marks on the throw timer whether another ball follows. Above 19 health the volley
// ends at -50 with one ball; from 19 down there is a second and it ends at -80; from 14 down all
// four are thrown.
void objIceboss_chase_rewrite::go_on_with_volley() {
    direction_current = 0;
    frame = std::min<double>(frame, sprite->frames - 1);  // he spits once for each ball
    int now = timer_throw_snow;
    bool decides = now == second_ball || now == third_ball || now <= fourth_ball;
    if (!decides) return;
    // The mark at -110 needs no look at health, since the volley gets that far only after the
    // third ball.
    if (now == fourth_ball || (now == second_ball && health_current <= two_snowballs_at) ||
        (now == third_ball && health_current <= four_snowballs_at)) {
        state_current = BOSS_STATE::throwing;
        return;
    }
    timer_throw_snow = delay_throw_snow;
    state_current = BOSS_STATE::idle;
    if (attack_mode != 2) return;
    // With a delay of 200 this leaves 100 frames to the slam, 99 of them dizzy. Both timers run
    // down together, so he jumps almost as soon as he recovers.
    timer_throw_snow /= 2;
    timer_stunned = stun_frames;
    state_current = BOSS_STATE::stunned;
}

void objIceboss_chase_rewrite::sit_out_stun() {
    if (timer_stunned <= 0) {
        state_current = BOSS_STATE::idle;
        return;
    }
    timer_chase_hurt = delay_chase_hurt;
    timer_stunned--;
    wear(*sprindx_idle, 0.25);
    direction_current = 0;
}

// Runs on each think() until both jumps are done. In the air it just holds the last picture; on
// the ground jump_count picks the low jump, the high one, or the slam after the second landing.
void objIceboss_chase_rewrite::jump() {
    if (!is_on_ground) {
        if (frame >= sprite->frames - 1) animation_speed = 0;
        return;
    }
    velocity.x = direction_current = 0;
    if (jump_count == 2) {
        state_current = BOSS_STATE::slam;
        return;
    }
    if (jump_count == 1) hit_flash(*this);
    velocity.y = jump_count == 0 ? -first_jump : -second_jump;
    play(snd_jumplow);
    show(*sprindx_jump, 0.1);
    jump_count++;
}

void objIceboss_chase_rewrite::slam() {
    if (!is_on_ground) return;
    state_current = BOSS_STATE::idle;
    timer_throw_snow = delay_throw_snow;
    show(spr_idle, 0.25);
    for (const Type* kind : {&info<objiceblow>, &info<objiceblow_right>}) {
        // Starts at his feet, the part of the sprite below its origin. The idle sprite is put on
        // first, so it is the one measured.
        Instance& wave = create(*kind, x, y + sprite->height - sprite->origin.y);
        // Lets the wave down until it meets something to run along, at most 32 pixels, so a gap
        // below cannot keep the loop going.
        for (int i = 0; i < 32 && !wave.meets<objBlock>() && !wave.meets<objObject>(); i++) wave.y++;
    }
    play(snd_iceblow);
    dust_burst(*this);
    hit_flash(*this);
    screen_shake();
    velocity = {0, -last_hop};
}

void objIceboss_chase_rewrite::hand_over() {
    clear_the_hall();
    // think() has already returned if he had no target, so there is one to read here. The
    // objIceboss_actor made below appears at his own place, and touching it hides him.
    const Instance& player = *first(*target_current);
    create<objPlayer_actor>(player.x, player.y);
    create<objIceboss_actor>(x, y);
}

void objIceboss_chase_rewrite::destroyed() { create<objIceboss_defeat>(x, y); }

void objIceboss_chase_rewrite::report(Fields& fields) const {
    IceBossTemper::report(fields);
    fields("state", static_cast<int>(state_current))("timer", timer_throw_snow);
}
