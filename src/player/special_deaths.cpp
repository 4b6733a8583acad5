// Ends that are not a plain blow: drowned, poisoned, blown up, dropped by the demon's hand; and the soul that is left.
#include "art/pixels.h"
#include "cast/poses.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/death.h"
#include "player/pickups.h"
#include "player/player.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "state/themes.h"

class objBaked_dead;
class objdrowningtimer;
class objPlayer1;
class objPlayer_Dead_Poison;

// ---- Drowning: he holds his breath, loses it, reaches for the surface and falls asleep, paler each time.

namespace {

// Each of the four shades drifts towards its own target: the brightest to white, the second to the
// sea's tint, the two darker ones to steel. Dark parts therefore stay darker than light ones, and
// he turns cold without becoming a flat white shape.
constexpr Ramp paled(const Ramp& ramp, double share) {
    return {mix(ramp[1], White, share), mix(ramp[2], Sea[1], share), mix(ramp[3], Steel[2], share),
            mix(ramp[4], Steel[3], share)};
}
constexpr Outfit breathless(double share, void (*face)(Figure&, const Pose&) = nullptr) {
    return {.skin = paled(Lilac, share),
            .head = paled(Lilac, share),
            .bib = paled(Ember, share / 2),
            .tool = Outfit::no_tool,
            .droop = 70 * share,
            .on_head = face};
}
void full_cheek(Figure& f, const Pose&) { f.ball({4.5, -2}, {3, 2.4}, Pink); }
void open_mouth(Figure& f, const Pose&) { f.dot({3, -2}, Ink, 2, 2); }

// The shares must rise in the order in which drown() shows the stages, or he would regain his
// colour halfway. The last outfit, queasy, has no part in the drowning: poisoned() dresses him in
// it.
constexpr Outfit holding = breathless(0, full_cheek), gasping = breathless(0.15, open_mouth),
                 reaching = breathless(0.3, open_mouth), tiring = breathless(0.5), drifting = breathless(0.7),
                 asleep = breathless(0.85), queasy{.skin = Mint, .head = Mint, .tool = Outfit::no_tool, .droop = 50};

// Seen at a frame a step, so each pose is held for several.
const Pose gasp[] = {{.lean = -10,
                      .nod = -14,
                      .near_hand = {-8, 11},
                      .far_hand = {8, 12},
                      .perk = 2,
                      .scarf = {-8, 14},
                      .eye = Pose::wide},
                     {.hips = {0, 1},
                      .lean = -18,
                      .nod = -20,
                      .far_foot = {5, 3},
                      .near_hand = {-9, 15},
                      .far_hand = {9, 16},
                      .perk = 2,
                      .scarf = {-9, 17},
                      .eye = Pose::wide}};
// The two poses trade the raised hand and the lifted foot: near hand 19 and far hand 10, then 10
// and 21. Changing one pose alone would spoil the stroke.
const Pose paddle[] = {{.nod = -20,
                        .near_foot = {-4, 4},
                        .near_hand = {-8, 19},
                        .far_hand = {8, 10},
                        .scarf = {-8, 18},
                        .eye = Pose::wide},
                       {.nod = -20,
                        .far_foot = {5, 4},
                        .near_hand = {-8, 10},
                        .far_hand = {8, 21},
                        .scarf = {-10, 16},
                        .eye = Pose::wide}};
// Both poses are nearly the same on purpose. A pixel at the hips, two degrees of lean and the end
// of the scarf are enough to let him bob without seeming awake.
const Pose sleep_afloat[] = {{.hips = {0, -3},
                              .lean = 42,
                              .nod = 24,
                              .near_foot = {-8, 1},
                              .far_foot = {-4, 0},
                              .near_toe = -50,
                              .far_toe = -40,
                              .near_hand = {3, 2},
                              .far_hand = {8, 3},
                              .scarf = {-6, 19},
                              .eye = Pose::dead},
                             {.hips = {0, -2},
                              .lean = 44,
                              .nod = 24,
                              .near_foot = {-8, 2},
                              .far_foot = {-4, 1},
                              .near_toe = -50,
                              .far_toe = -40,
                              .near_hand = {3, 2},
                              .far_hand = {8, 3},
                              .scarf = {-9, 18},
                              .eye = Pose::dead}};

}

// This one is never asked for by drown(): the object starts with it as its own sprite, and it
// lasts for the first 50 steps.
POSES(sprVunt_drown, holding,
      {.nod = 6, .near_hand = {2, 13}, .far_hand = {7, 14}, .scarf = {-8, 12}, .eye = Pose::shut},
      {.hips = {0, -1},
       .nod = 9,
       .near_hand = {2, 13},
       .far_hand = {7, 14},
       .perk = 1,
       .scarf = {-9, 14},
       .eye = Pose::wide});
VUNTARI(sprVunt_drown2, gasp, gasping, vuntari::wide, 20);
VUNTARI(sprVunt_drown3, paddle, reaching, vuntari::wide, 10);
POSES(sprVunt_drown4, tiring, {.nod = -14, .far_hand = {8, 20}, .scarf = {-8, 17}, .eye = Pose::half},
      {.nod = -14, .far_hand = {9, 19}, .scarf = {-9, 17}, .eye = Pose::half},
      {.nod = -12, .far_hand = {9, 18}, .scarf = {-10, 16}, .eye = Pose::half},
      {.nod = -14, .far_hand = {9, 19}, .scarf = {-9, 17}, .eye = Pose::half});
POSES(sprVunt_drown5, drifting,
      {.hips = {0, -1}, .lean = 16, .nod = 16, .near_foot = {-5, 1}, .scarf = {-7, 19}, .eye = Pose::shut},
      {.hips = {0, -1}, .lean = 16, .nod = 16, .near_foot = {-5, 1}, .scarf = {-8, 19}, .eye = Pose::shut},
      {.hips = {0, -1}, .lean = 17, .nod = 16, .near_foot = {-5, 1}, .scarf = {-9, 18}, .eye = Pose::shut},
      {.hips = {0, -1}, .lean = 16, .nod = 16, .near_foot = {-5, 1}, .scarf = {-8, 19}, .eye = Pose::shut});
VUNTARI(sprVunt_drown6, sleep_afloat, asleep, vuntari::wide, 48);

// Takes over from the living player and plays his end as one script of 340 steps, at the end of
// which the room begins again.
class objVunt_drown : public objEntity {
public:
    void created() override {
        objEntity::created();
        // He would otherwise be seen twice, alive or dead beside his drowning self, and the timer
        // could go on counting for somebody who is already lost.
        destroy_all<objdrowningtimer, objPlayer1, obj_deadnew>();
        stop(snd_waterzone);
        grav = 0.1;
        fall_damage = 0;
        can_damage = false;  // nobody else would begin the room again
        animation_speed = 0.15;
        act(drown());
    }

private:
    // The waits add up: 50 with his breath held, 20 gasping, 30 paddling, 50 tiring, 50 drifting
    // and 140 asleep. A changed wait moves everything after it, the new beginning included. At 0.3
    // frames a step the tiring pictures advance by 15 in their 50 steps.
    Script drown() {
        co_await after(50);
        show(sprVunt_drown2, 1);
        dust_burst(*this, sprBubble);
        co_await after(20);
        show(sprVunt_drown3, 1);
        co_await after(30);
        show(sprVunt_drown4, 0.3);
        co_await after(50);
        show(sprVunt_drown5, 0.3);
        co_await after(50);
        show(sprVunt_drown6, 1);
        co_await after(140);
        // The themes come back after the call that begins the room again, so this script counts on
        // still running when begin_anew() returns.
        begin_anew(after_death);
        resume_themes();
    }
};
OBJECT(objVunt_drown, objEntity).sprite(sprVunt_drown).depth(-1);

// ---- Poison: green, on his back, one foot twitching.

static void poisoned(Figure& f, int frame) {
    // Odd frames push the far foot out from 7 to 10, even ones draw it back. With four frames that
    // makes two twitches a round.
    const double twitch = frame % 2 ? 3 : 0;
    const Pose pose{.near_foot = {4, 2},
                    .far_foot = {7 + twitch, 4},
                    .far_toe = 30,
                    .near_hand = {-3, 7},
                    .far_hand = {9, 11},
                    .scarf = {-4, 6},
                    .eye = Pose::dead};
    // He is posed as if standing, and the group's quarter turn lays him down. Heights in the pose
    // are therefore lengths along the ground here.
    f.group({.at = {28, 22}, .tilt = 90}, [&] { vuntari::draw(f, pose, queasy); });
    // The bubble climbs three pixels a frame, from 12.5 to 3.5 in the fourth, and then starts
    // again at the bottom.
    f.outline().ring({10.5 + wave(frame, 4), 12.5 - 3 * frame}, 1, Mint[1]);
}
constexpr Sprite::Shape laid_out{.width = 32, .height = 30, .origin = {16, 29}, .frames = 4, .body = {6, 17, 26, 29}};
SPRITE(sprPlayer_Dead_Poison, laid_out, [](Figure& f, int frame) { poisoned(f, frame); });

// While it lies there, the usual corpse and its notice keep out of sight.
class objPlayer_Dead_Poison : public Tumbler {
public:
    // The base comes first, so that the slow frames and the gravity set here are the ones that
    // hold. The script takes care of the rest, down to the music that replaces what is stopped
    // here.
    void created() override {
        Tumbler::created();
        stop(snd_pinkparadisecontinue);
        animation_speed = 0.1;
        grav = 0.2;
        act(give_up_the_ghost());
    }
    void step() override {}  // its frames are its twitching

private:
    // The other body is made one step late and at the place he has by then. Another 150 steps pass
    // before the room begins again, and the looped music starts after that call.
    Script give_up_the_ghost() {
        co_await after(1);
        create<objBaked_dead>(x, y);
        co_await after(150);
        begin_anew(after_death);
        loop(snd_pinkparadise);
    }
};
OBJECT(objPlayer_Dead_Poison, Tumbler).sprite(sprPlayer_Dead_Poison).depth(-9001);

// The same picture with a plainer end: no second body, no change of music, and an alarm after 120
// steps in place of the script's 151.
class objPlayer_Dead_Poison_2 : public Tumbler {
public:
    void created() override {
        Tumbler::created();
        animation_speed = 0.1;
        alarm[0] = 120;
    }
    void step() override {}
    void alarm0() override { begin_anew(after_death); }
};
OBJECT(objPlayer_Dead_Poison_2, Tumbler).sprite(sprPlayer_Dead_Poison);

// ---- Blown to pieces: nothing is left that could begin the room again, but this.

class crushtimer_vuntariexplo : public Instance {
public:
    void created() override {
        play(snd_damage);
        act(let_it_sink_in());
    }

private:
    // The first step gives a poisoned body made at the same moment time to exist; if there is one,
    // the notice is left out. The speed is set before the long wait, so that a slowed or hurried
    // game does not stretch or shorten it.
    Script let_it_sink_in() {
        co_await after(1);
        game_speed = 60;
        if (!exists<objPlayer_Dead_Poison>()) create<objImdonefor>(view.middle().x, view.middle().y);
        co_await after(150);
        leave();
    }
    // The one thing a variant has to replace: sound, notice and waiting stay the same, whatever
    // comes afterwards.
    virtual void leave() { begin_anew(after_death); }
};
OBJECT(crushtimer_vuntariexplo, Instance).no_sprite();

class crushtimer_vuntariexplo_passboss : public crushtimer_vuntariexplo {
    void leave() override { go_to(roomBossFail_passboss); }
};
OBJECT(crushtimer_vuntariexplo_passboss, crushtimer_vuntariexplo);

// ---- Dropped

void DroppedBody::created() {
    Tumbler::created();
    // No blow can wear this down. Near 1e21 neighbouring doubles lie 131072 apart, so taking the
    // axe's 2 away would leave the very same number.
    hp = 1e21;
    play(snd_damage);
}

// The tint is set anew each step, so a player_id handed over after creation still counts.
void DroppedBody::step() {
    Tumbler::step();
    if (player_id > 1) tint = fellow_players;
}

// Dust rises for everybody, but the timer belongs to player 1 alone. With several bodies falling
// there would otherwise be a timer for each.
void DroppedBody::destroyed() {
    dust_burst(*this);
    if (player_id == 1) create<crushdeathtimer>(0, 0);
}

OBJECT(DroppedBody, Tumbler).sprite(sprPlayerDead_New);
VARIANT(obj_deaddemonfall, DroppedBody, {});  // by the demon's hand; it lies in the cell until the scene moves on

// ---- His soul: a flame with his ears, which shows what he has made of it

static auto soul(const Ramp& flame, const char* face) {
    // The ramp is copied into the picture, but of the face only the pointer is. A face must
    // therefore live as long as the sprite, as a string literal does.
    return [=](Pixels& p, int frame) {
        p.draw(R"(
..#....#.. .#.....#.. ..#....#.. ..#.....#.
.#1#..#2#. #1#...#2#. .#1#..#2#. .#1#...#2#
.#1#..#2#. #11#..#2#. .#1#..#2#. .#1#..#22#
.#11##12#. .#11##12#. .#11##12#. .#11##12#.
#11111112# #11111112# #11111112# #11111112#
#11111112# #11111112# #11111112# #11111112#
#11111112# #11111112# #11111112# #11111112#
#11111122# #11111122# #11111122# #11111122#
.#211223#. .#211223#. .#211223#. .#211223#.
..#2233#.. ..#2233#.. ..#2233#.. ..#2233#..
...#33#... ..#33##... ...#33#... ...##33#..
....##.... ...##..... ....##.... .....##...
)",
               frame, flame);
        // The face keeps to frame 0 while the flame flickers through four, so his look stays
        // still. Six columns wide and set in by two, it sits in the middle of the ten.
        p.draw(face, 0, flame, {2, 4});
    };
}
constexpr Sprite::Shape soul_shape{.width = 10, .height = 12, .origin = {5, 6}, .frames = 4};
SPRITE(sprVuntariSoul, soul_shape, soul(Mint, "......\n...w#.\n...w#.\n"));
SPRITE(sprVuntariSoul_neu, soul_shape, soul(Bone, ".#..#.\n......\n.#..#.\n..##..\n"));
SPRITE(sprVuntariSoul_gen, soul_shape, soul(far(Blood), "#....#\nw#..#w\nww..ww\n"));

class objVuntarisSoul : public objPickup {
public:
    objVuntarisSoul() { unripe = 1; }  // nobody is left to take it
    void step() override {
        objPickup::step();
        const double kills = kill_counter_get();
        // Asked every step, so the soul changes as soon as the count does. No kills give the _neu
        // face, sunken_total or more the _gen face, and anything between the plain one. The upper
        // bound is tested first.
        sprite = kills >= sunken_total ? &sprVuntariSoul_gen : kills == 0 ? &sprVuntariSoul_neu : &sprVuntariSoul;
    }
    void taken() override { heal(1); }
    // The effect belongs to its vanishing, not to its being taken: it also shows when the soul
    // goes in some other way.
    void destroyed() override {
        objPickup::destroyed();
        create_effect(x, y, sprHitEffect, 0.5);
    }
};
OBJECT(objVuntarisSoul, objPickup).sprite(sprVuntariSoul);
