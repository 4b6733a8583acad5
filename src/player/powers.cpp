// The chainsaw and the juice: how they begin, how they end, and what is left lying about.
#include "player/powers.h"

#include "art/remains.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/tumbler.h"
#include "player/death.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/pause.h"
#include "state/room_names.h"
#include "state/themes.h"

class objPlayer1_boatleg;
class objCamera;
class objChainHitBox;
class objExplosion_candle;
class objLevel;
class objPlayer1_juice;
class objPlayer1_juice_spawn;
class objPlayer_PowerupOver;
class objPlayer_PowerupStart;
class objPlayer_PowerdrinkStart;
class objWhip;
class objgenoblock;
class objgenoblock3_1;
class obj_dead_chainsaw;

constinit const Looks drunk{&sprPlayerLedgeGrab_poppy, &sprPlayerClimb,     &sprPlayerSlide_poppy,
                            &sprPlayerRun_poppy,       &sprPlayerRun_poppy, &sprPlayerIdle_poppy,
                            &sprPlayerJump_poppy,      &sprPlayerJump_poppy};

namespace {

constexpr int power_lasts = 700;                     // frames
constexpr int power_splutters = 150;                 // ... before its end
constexpr int power_lingers = 10, power_fades = 20;  // ... and after its end, until nothing is left of it

constexpr double drunk_speed = 3, drunk_jump = 5.5;
constexpr int drunk_jumps = 2;

// What the drink leaves him with for the rest of the room, over whatever else he wears. Neither knows a dash.
constexpr Looks plain{&sprPlayerLedgeGrab, &sprPlayerClimb, &sprPlayerSlide, &sprPlayerRun,
                      &sprPlayerRun,       &sprPlayerIdle,  &sprPlayerJump,  &sprPlayerJump};
constexpr Looks pink{&sprPlayerLedgeGrab, &sprPlayerClimb,  &sprPlayerSlide,  &sprPlayerRun_4,
                     &sprPlayerRun_4,     &sprPlayerIdle_4, &sprPlayerJump_4, &sprPlayerJump_4};

void dress_him(const Looks& looks) {
    for (objPlayer1& player : all<objPlayer1>())
        if (!player.weapon_active()) player.wear(looks, 0.25);
}

}

// ---- The chainsaw

void take_chainsaw(objPlayer& him) {
    destroy_all<objPlayer_PowerupOver>();  // an earlier one's end would take this one's looks, speed and reach
    set_alarm<objPlayer1>(1, -1);
    create<objPlayer_PowerupStart>(him.x, him.y);
    if (!exists<objChainHitBox>()) create<objChainHitBox>(him.x, him.y);
    Named<bool>& look = !him.is<objPlayer1>() ? global.chainsawsprite
                        : global.costume1     ? global.chainsawspritecostume1
                        : global.costume2     ? global.chainsawspritecostume2
                        : global.costume3     ? global.chainsawspritecostume3
                                              : global.chainsawsprite;
    look = true;

    for (const Sound* theme : {&snd_rroverworld, &snd_desolatedemise, &snd_pinkparadise, &snd_chainsawpower})
        stop(*theme);
    if (!him.is<objPlayer1_boatleg>() && !him.is<objPlayer1_juice>())
        for (const Sound* theme : {&snd_iceworld, &cloudstrack}) stop(*theme);
    play(snd_extraheart);
    if (about_this_room().saw_tune)
        loop(*about_this_room().saw_tune);
    else if (!playing(snd_genocide) && !playing(hell))  // an emptied world and an alarmed prison keep their own tune
        play(snd_chainsawpower);
    destroy_all<objgenoblock3_1>();  // the way without it is closed
}

void lose_chainsaw() {
    if (!has_chainsaw_look()) return;
    drop_chainsaw_look();
    stop(snd_chainsawpower);
    resume_themes();
}

class objPlayer_PowerupStart : public Instance {
public:
    void created() override {
        for (objPlayer1& player : all<objPlayer1>()) dust_burst(player, sprSparkle_gold, 1, glorious);
        alarm[0] = 1;
    }
    void alarm0() override {
        for (objPlayer1& player : all<objPlayer1>()) {
            player.move_speed = chainsaw_speed;
            player.alarm[0] = power_lasts;
        }
    }
    void room_end() override { lose_chainsaw(); }
    void end_step() override { age++; }
    void draw(Canvas& canvas) override;

private:
    int age = 0;
};
OBJECT(objPlayer_PowerupStart, Instance).no_sprite().depth(201);

// The sky bursts into rays behind him, and a ring runs out from them.
void objPlayer_PowerupStart::draw(Canvas& canvas) {
    constexpr int shines = 56, rays = 16;
    if (age >= shines) return;
    double left = 1 - double(age) / shines, ring = 260 * (1 - left * left);
    Point middle{x, y - 20};
    if (age < 3) canvas.fill(Cream, 0.6);
    for (int ray = 0; ray < rays; ray++) {
        double way = 360.0 * ray / rays + age * 0.8, half = 6 * std::sqrt(left);
        canvas.triangle(middle, middle + polar(400, way - half), middle + polar(400, way + half),
                        ray % 2 ? Gold[1] : Gold[2], 0.75 * left);
    }
    canvas.circle(middle, 34 * left, Cream, 0.8 * left);
    for (int line = 0; line < 3; line++) canvas.ring(middle, ring + line, Cream, left);
}

class objPlayer_PowerupOver : public Instance {
public:
    void created() override {
        alarm[0] = power_lingers;
        create<obj_dead_chainsaw>(x, y);
    }
    void alarm0() override {
        if (exists<objPlayer1>())
            set_alarm<objPlayer1>(1, power_fades);
        else
            alarm[0] = 1;  // a pause has him, and the saw's reach with him
    }
};
OBJECT(objPlayer_PowerupOver, Instance).no_sprite();

// Its reach goes with its owner; what it does to whom it touches, they know themselves.
class Aura : public Instance {
public:
    explicit Aura(const Type& owner) : owner(owner) {}
    bool collision = false;  // it has touched him and follows
    void attach() { collision = true; }
    void step() override {
        if (!collision) return;
        Instance* it = first(owner);
        if (!it) return go_with_him();
        him = it;
        x = it->x;
        y = it->y;
    }
    void end_step() override {
        if (!first(owner)) go_with_him();
    }

private:
    const Type& owner;
    Ref<Instance> him;

    // Whom a scene has taken comes back without the saw. After a death the room's end sees to that.
    void go_with_him() {
        destroy();
        if (!collision || he_is_dead()) return;
        if (Instance* he = him.even_asleep()) he->alarm[0] = -1;
        lose_chainsaw();
    }
};

static void sparkle(const Instance& aura) { dust_burst(aura, sprSparkle_gold, 0.1); }

class objChainHitBox : public Aura {
public:
    objChainHitBox() : Aura(info<objPlayer1>) {}
    void step() override {
        Aura::step();
        sparkle(*this);
        const objPlayer1* he = exists<objgenoblock>() ? first<objPlayer1>() : nullptr;  // elsewhere it never ends
        if (he && he->alarm[0] > 0 && he->alarm[0] < power_splutters) splash_puff(x, y - 10, sprDust_grey, 80);
    }
};
class objChainHitBox_1 : public Aura {  // sparkles where it was put
public:
    objChainHitBox_1() : Aura(info<objPlayer1>) {}
    void step() override { sparkle(*this); }
};
class objChainHitBox_legs : public Aura {
public:
    objChainHitBox_legs() : Aura(info<objPlayer1_boatleg>) {}
};

// As large as he is with the saw held out to both sides. Sparkles are counted from the frame's width, so the
// frame is narrower than the reach: one a step leaves him to be seen.
SPRITE(sprChainHitBox, {.width = 10, .height = 28, .origin = {5, 26}, .body = {-17, 0, 27, 28}}, [](Picture&, int) {});
OBJECT(objChainHitBox, Instance).sprite(sprChainHitBox).hidden().touches<objPlayer1>(&Aura::attach);
STANDS_STILL(objChainHitBox);
OBJECT(objChainHitBox_1, Instance).sprite(sprChainHitBox).hidden();
OBJECT(objChainHitBox_legs, Instance)
    .sprite(sprChainHitBox)
    .box(-26, -52, 26, 2)
    .hidden()
    .touches<objPlayer1_boatleg>(&Aura::attach);
STANDS_STILL(objChainHitBox_legs);

// ---- The juice turns him into another form of himself, which begins where he drank it

void drink_juice(objPlayer& him) {
    if (him.is<objPlayer1_juice>()) {
        create<objPlayer_PowerdrinkStart>(him.x, him.y);
        global.poppy = true;
        dust_burst(him, sprPurpleDust);
    } else {
        dust_burst(him, sprDustyellow);
        put_away(him);
        destroy_all<objLevel, objCamera>();
        create<objPlayer1_juice_spawn>(him.x, him.y);
    }
}

// Whoever plays beside the drinker gets his share.
class objPlayer_PowerdrinkStart : public Instance {
public:
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        for (objPlayer1& player : all<objPlayer1>()) {
            player.move_speed = drunk_speed;
            player.jump_height = drunk_jump;
            player.jumps_max = drunk_jumps;
            player.melee_weapon = &info<objWhip>;
            player.alarm[6] = power_lasts;
        }
    }
    void end_step() override { dress_him(drunk); }
};
class objPlayer_PowerdrinkOver : public Instance {
public:
    void created() override { alarm[0] = power_lingers; }
    void alarm0() override { set_alarm<objPlayer1>(7, power_fades); }
    void end_step() override { dress_him(room.name == roomLevel3_5_fixed ? pink : plain); }
};
OBJECT(objPlayer_PowerdrinkStart, Instance).no_sprite();
OBJECT(objPlayer_PowerdrinkOver, Instance).no_sprite();

// ---- What he drops

class Dropped : public Felled {
public:
    void created() override {
        Felled::created();
        hp = 1e21;
    }
    void destroyed() override { dust_burst(*this); }
};
OBJECT(Dropped, Tumbler).depth(-50);

// Begins at his feet, so it stands on its place.
static constexpr Sprite::Shape dropped(int width, int height) {
    double middle = width / 2.0, foot = height;
    return {.width = width,
            .height = height,
            .origin = {middle, foot},
            .frames = 3,
            .body = {middle - 5, foot - 8, middle + 5, foot}};
}
static auto lying(void (*thing)(Figure&)) {  // corpses are drawn as they stood
    return corpse([thing](Figure& f) { f.group({.tilt = 90}, [&] { thing(f); }); });
}
SPRITE(spr_dead_balloon, dropped(24, 20), lying([](Figure& f) {
           f.stroke({{5, 0}, {7, 1}, {8, 3}, {10, 2}, {11, 0}}, Bone[2]);
           f.ball({-2, 0}, {6.5, 4.4}, Blood).flat({{3, 0}, {6, -2}, {6, 3}}, Blood[3]).dot({1, 1}, White, 1, 2);
       }));
SPRITE(spr_dead_popcan, dropped(16, 16), lying([](Figure& f) {
           f.limb({-3, 0.5}, {0, -1}, 2.6, Ember).limb({0, -1}, {3, 0.5}, 2.6, Ember);
           f.dot({-6, -2}, Steel[1], 1, 5).dot({5, -2}, Steel[3], 1, 5).dot({0, -3}, Ember[4], 1, 4);
       }));
SPRITE(spr_dead_chainsaw, dropped(26, 24), lying([](Figure& f) {
           f.limb({{0, 0}, {6, 1}, {10, -4}}, {1.8, 1.4}, Steel).block({-4, 0}, {4.5, 3.4}, Gold);  // bent for good
           f.limb({-8, -4}, {-4, -4}, 0.8, Blood).dot({-6, -1}, Ink, 2, 1).dot({-3, -1}, Ink, 2, 1);
           f.dot({3, 3}, Ink).dot({6, 3}, Ink).dot({5, -2}, Ink);
       }));

class obj_dead_balloon : public Dropped {};
class obj_dead_popcan : public Dropped {};

// A blow is a warning, and the next one blows it up.
class obj_dead_chainsaw : public Dropped {
public:
    void created() override {
        Dropped::created();
        hp = 4;
        fall_damage = 0;
        lose_chainsaw();
        if (about_this_room().has_star_saws) show(sprPowerupedit_star, 0.3);
        leave_walls();  // the star is wider than he is, and would hang in the one he slid down
    }
    void step() override {
        if (sprite != &sprPowerupedit_star) Dropped::step();
        if (take_damage <= 0.5) return;
        play(snd_error);
        dust_burst(*this);
    }
    void end_step() override {
        Dropped::end_step();
        splash_puff(x, y - 6, sprDust_grey);
    }
    void destroyed() override {
        Dropped::destroyed();
        create<objExplosion_candle>(x, y);
        play(snd_chainsawbreak);
    }
};
OBJECT(obj_dead_balloon, Dropped).sprite(spr_dead_balloon);
OBJECT(obj_dead_popcan, Dropped).sprite(spr_dead_popcan);
OBJECT(obj_dead_chainsaw, Dropped).sprite(spr_dead_chainsaw);
