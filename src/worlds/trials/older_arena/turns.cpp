// His turns, and who is next.
#include "art/palette.h"
#include "effects/effects.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "worlds/trials/older_arena/brother.h"
#include "worlds/trials/older_arena/fight.h"

// Decides what the boss does next and runs two of his states, on foot and diving from the air. A
// state ends by destroying its object and creating another, often by lot, so the objects that
// exist are the state of the fight. Brother::hurt() turns a blow into a bead and then lets
// struck() change the state. A flight is limited by a separate timer that runs on through
// landings, so a flight that ends by a blow has to remove it.
class objDemonBoss;
class objDemonBossHealthpool;
class objDemonBoss_Fly;
class objDemonBoss_Shootwait;
class objDemonBoss_dropfire_wait;
class objDemonBoss_fly_timer;
class objHellFire_Left;
class objSolidBlock;

namespace {

constexpr int runs_for = 80, flies_for = 500, dives_after = 20;  // frames
constexpr double on_his_feet = 160;                              // where a blow puts him who flew

}

// A null lot lets a Brother drop out, so several can dwindle to one. When no Brother is left, null
// is not accepted and the draw repeats, which needs at least one real type among the lots or it
// would not end. An Absence is no Brother and does not count, and a caller who is one must destroy
// himself first.
void draw_lots(std::initializer_list<const Type*> lots, Point at) {
    const Type* next = choose(lots);
    while (!next && !exists<Brother>()) next = choose(lots);
    if (next) create(*next, at.x, at.y);
}

// share goes from 0 to 1 as the moment comes near. The ring closes from 26 through 17 at one half
// to 8 and grows stronger, from 0.3 to 0.9, while the disc swells from 2 to 7 and from unseen to
// half opaque.
void draw_appointment(Canvas& canvas, Point place, double share) {
    for (int line = 0; line < 2; line++) canvas.ring(place, 26 - 18 * share + line, Pink[2], 0.3 + 0.6 * share);
    canvas.circle(place, 2 + 5 * share, Lilac[2], 0.5 * share);
}

EFFECT(snd_nibready, 260, normal, whoosh(ms, 900, 4200));

// ---- What all of them do

OBJECT(Brother, Charger).sprite(sprDemonboss_fly).depth(0);

Brother::Brother() {
    hp = 200;
    damage = 2;
    fall_damage = 0;
    grav = 0.18;
    x_bounce = 0;
    y_bounce = 0.25;
    animation_speed = 0.1;
    destroy_out_of_bounds = false;
    contact.recoils = false;  // a push would end his flight
}

void Brother::step() {
    const objPlayer* player = first<objPlayer>();
    if (!player) return destroy();
    // Left alone when both have the same x. sign(0) would give 0, and draw() uses direct as the
    // horizontal scale, so he would be squeezed to nothing.
    if (player->x != x) direct = sign(player->x - x);
}

// A blow of whatever size makes one bead, and hp gets back what it lost. struck() stands last
// because a kind may destroy itself in it.
void Brother::hurt() {
    hp += take_damage;  // the abacus counts, not he
    create<objDemonBossHealthpool>(x, y);
    struck();
}

// He does not strike twice for the same sum, or the second push would throw the player under the ceiling.
void Brother::touch(objPlayer& player) {
    if (player.invincible <= 0) Charger::touch(player);
}

void Brother::destroyed() { dust_burst(*this, sprHellFirePart); }

void Brother::draw(Canvas& canvas) {
    canvas.sprite(*sprite, frame, whole(x), y, {.xscale = double(direct), .silhouette = white > 0});
}

// ---- On foot

class OnFoot : public Brother {
public:
    OnFoot() {
        hp = 30;
        grav = 0.22;
        ground_frict = 0.6;
        ground_acc = 0.5;
        x_bounce = 0.5;
        y_bounce = 0;
        climbs = false;
        contact.recoils = true;
    }
    // His 80 frames on foot are counted from alarm 10, not from his creation.
    void alarm10() override {
        Charger::alarm10();
        alarm[0] = runs_for;
    }
    // Goes past Brother::step(), which would destroy him when the player is gone. He has to stay
    // for the pose that end_step() gives him then.
    void step() override { Charger::step(); }
    void end_step() override {
        Charger::end_step();
        // Holds him between 0 and the height of the room wherever he was created: a blow during
        // the volley puts him on foot right where he hung.
        y = std::clamp(y, 0.0, room.height);
        const bool is_done = !exists<objPlayer>();
        sprite = is_done ? &sprDemonboss_attack : &sprDemonBoss;
        if (is_done) animation_speed = 0.1;
    }

protected:
    // destroy() goes first. Otherwise a lone one would still count as a Brother, could draw
    // nobody, and would leave the arena empty.
    void give_way(std::initializer_list<const Type*> lots) {
        destroy();
        draw_lots(lots, place());
    }
};
OBJECT(OnFoot, Brother).sprite(sprDemonBoss);

class objDemonBoss_Start : public OnFoot {
public:
    // Three lots of four are nobody, so of several starters some can drop out. The last one is
    // redrawn until it gets Shootwait, the one real type here.
    void alarm0() override { give_way({nobody, nobody, &info<objDemonBoss_Shootwait>, nobody}); }
    void destroyed() override {
        play(snd_demonbosslaugh);  // a formality
        OnFoot::destroyed();
    }
};
class objDemonBoss : public OnFoot {
public:
    void alarm0() override {
        // With a single blank in four he can still drop out beside others, but a lone one ends up
        // with one of the three attacks.
        give_way({&info<objDemonBoss_Fly>, &info<objDemonBoss_dropfire_wait>, &info<objDemonBoss_Shootwait>, nobody});
    }
};
OBJECT(objDemonBoss_Start, OnFoot);
OBJECT(objDemonBoss, OnFoot);

// ---- In the air: up, a look, and down on him

class objDemonBoss_Fly : public Brother {
public:
    void created() override {
        Brother::created();
        // One timer for the whole flight. Its 500 frames run on through the landings and the new
        // dives.
        create<objDemonBoss_fly_timer>(0, 0);
        act(attack(10));
    }
    // The landing sprite is also the flag for being down. attack() replaces it after its delay,
    // and until then further contact does nothing; without this, lasting contact would light fire
    // after fire and keep starting the attack over.
    void land() {
        if (sprite == &sprDemonbossfly_xy) return;
        x = previous.x;  // out of the wall again
        y = previous.y;
        halt();
        show(sprDemonbossfly_xy, 0.1);
        create<objHellFire_Left>(whole(x - 1), y + 10);
        play(snd_bluedemonland);
        act(attack(5));
    }
    void draw(Canvas& canvas) override {
        if (const objPlayer* player = first<objPlayer>(); player && aims)
            for (double along = 0.15; along < 1; along += 0.12)
                canvas.point(std::lerp(x, player->x, along), std::lerp(y, player->y - 10, along), Ember[1]);
        Brother::draw(canvas);
    }

protected:
    void struck() override {
        create<objDemonBoss>(x, on_his_feet);
        // What is left of the 500 frames would otherwise count against his next flight.
        destroy_all<objDemonBoss_fly_timer>();
        destroy();
    }

private:
    bool aims = false;

    // One round: wait, rise for 30 frames, hang for 20 with the dotted line showing, dive. The
    // dive has no end here; land() halts it and begins the next round with a delay of 5, so a
    // later round is 55 frames and the dive.
    Script attack(int delay) {
        aims = false;
        co_await after(delay);
        show(sprDemonboss_fly, 0.3);
        grav = 0;
        play(snd_bluedemonfly);
        move(flying_speed, 90);
        co_await after(30);
        halt();
        aims = true;
        play(snd_nibready);
        co_await after(dives_after);
        aims = false;
        sprite = &sprDemonboss_charge;
        // The course is fixed at this moment, from where the player is after the warning, and is
        // not corrected on the way down.
        if (const objPlayer* player = first<objPlayer>()) move_toward(player->place(), flying_speed);
    }
};
OBJECT(objDemonBoss_Fly, Brother).touches<objSolidBlock>(&objDemonBoss_Fly::land);

OBJECT(Absence, Instance).no_sprite();
void Absence::step() {
    // Whoever waits as an Absence does not get the check in Brother::step(), so it has one of its
    // own.
    if (!prey.even_asleep()) destroy();  // a pause is no escape
}

class objDemonBoss_fly_timer : public Absence {
public:
    void created() override { alarm[0] = flies_for; }
    void alarm0() override {
        if (const Instance* he = first(info<objDemonBoss_Fly>)) {
            // Copied first, because he is not to be read after destroy_all(). The fliers go before
            // the draw so that draw_lots() does not count them.
            const Point at = he->place();
            destroy_all<objDemonBoss_Fly>();
            draw_lots({&info<objDemonBoss_Shootwait>, &info<objDemonBoss_dropfire_wait>, nobody, nobody}, at);
        }
        destroy();
    }
};
OBJECT(objDemonBoss_fly_timer, Absence);
