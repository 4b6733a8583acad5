// Residents that only walk, and two loners.
#include "cast/observer_pictures.h"
#include "cast/officer_pictures.h"
#include "cast/outcast_pictures.h"
#include "enemies/enemy.h"
#include "physics/gaits.h"
#include "physics/pieces.h"
#include "player/player1.h"
#include "runtime/chance.h"

// Gathers enemies that mostly walk, and two that follow a plan of their own. The walkers are
// little more than settings on a shared base: kinds fill in pictures, remains and parachute before
// created() runs. The outcast goes through four states in a fixed circle, with begin() as the one
// way from state to state, clearing timer and movement each time. The moth keeps a velocity that
// each step first applies and then corrects, so a change of course shows one step later.
class objPara;
class objSkyPara;
class objBloodBlock_Sky;

// Came down under a parachute, which goes its own way from here.
class Landed : public Walker {
public:
    const Type* parachute = &info<objPara>;
    Landed() {
        contact.lift = 1;
        chainsaw = kills;
    }
    void created() override {
        Walker::created();
        // The kind may have chosen another parachute by now, which is why this is not done in the
        // constructor.
        if (!comes_back) create(*parachute, x, y);
    }
};
OBJECT(Landed, Walker);

// Stands next to something that is about to go off.
class Victim : public Walker {
public:
    Victim() {
        facing = choose({-1, 1});
        damage = 2;
        in_step = true;
        contact.lift = 1;
    }
};
OBJECT(Victim, Walker);

// clang-format off
KIND(obj642, Landed, sprObserverBlue, { remains = {.corpse = &sprObserverBlueDead, .blood = 0}; });
KIND(obj662, Landed, sprSkyObserver, {
    facing = 1; parachute = &info<objSkyPara>;
    remains = {.corpse = &sprSkyObserverDead, .blood_kind = &info<objBloodBlock_Sky>};
});
// Touching an objObject destroys it; the officer below declares no such reaction.
KIND(object454, Victim, sprObserver, {
    contact.sound = &snd_damage; remains = {.corpse = &sprite537, .sound = nullptr, .blood = 0, .soul = nullptr};
}).touches<objObject>(&object454::destroy);
KIND(object552, Victim, sprOfficerRun, {
    remains = {.corpse = &sprOfficer_Dead, .bleeds_unhurt = true, .soul = nullptr};
});
// clang-format on

// ---- An outcast that waits, throws, waits to see what came of it, and takes a walk

class Object2114 : public objEnemy {
    enum { idle, throwing, watching, patrolling } doing = idle;
    // Frames spent in the present state, not in total.
    int timer = 0, patrol_direction;
    bool axe_thrown = false;

    // Toward the player; a coin decides when he stands right here, and `otherwise` when there is none.
    int player_side(int otherwise) const {
        const objPlayer1* player = first<objPlayer1>();
        if (!player) return otherwise;
        return player->x == x ? choose({-1, 1}) : sign(player->x - x);
    }

    void begin(decltype(doing) next, const Sprite& picture) {
        doing = next;
        timer = 0;
        hsp = move_x = 0;
        show(picture, 0.2);
    }

public:
    Object2114() {
        facing = patrol_direction = choose({-1, 1});
        hp = 200;
        // Stands before the lines below so that their speed and acceleration have the last word.
        amble(*this);
        move_speed = 0.3;
        ground_acc = 0.2;
        animation_speed = 0.2;
    }

    void created() override {
        objEnemy::created();
        start_anywhere();
    }

    void end_step() override {
        objEnemy::end_step();
        timer++;
        switch (doing) {
            case idle:
                if (timer < 60) break;
                begin(throwing, sprOutcast_throw);
                facing = player_side(facing);
                axe_thrown = false;
                break;
            case throwing:
                // At 0.2 a frame this picture stays up for about five frames; without the flag
                // each of them would throw an axe.
                if (!axe_thrown && sprite->frame_number(frame) == 1) {
                    create<objPiece>(x + 16 * facing, y - 8).sprite = &sprOutcastAxe;
                    axe_thrown = true;
                }
                if (frame < sprite->frames - 1) break;
                // begin() restarts the throwing picture and sets it moving, so the last frame and
                // the halt must be set after it.
                begin(watching, sprOutcast_throw);
                frame = sprite->frames - 1;
                animation_speed = 0;
                break;
            case watching:
                if (timer < 90) break;
                begin(patrolling, sprOutcast);
                // Looks for the player afresh, as he may have changed sides during the watch.
                facing = patrol_direction = player_side(choose({-1, 1}));
                break;
            case patrolling:
                if (ground && collide_x) {
                    facing = patrol_direction = -patrol_direction;
                    hsp = 0;
                }
                // Must come before the check below: begin() clears move_x, and setting it
                // afterwards would send the outcast walking into its rest.
                move_x = ground ? patrol_direction : 0;
                if (timer >= 180) begin(idle, sprOutcast_Idle);
                break;
        }
        stretch.x = facing;
    }
};
OBJECT(Object2114, objEnemy).sprite(sprOutcast_Idle);

// ---- A moth that wants to be where he was: it rises, takes aim once, and flies there in a wide bow

SPRITE(sprMoth,
       {.width = 18, .height = 18, .origin = {9, 9}, .frames = 4, .body = {5, 5, 13, 13}, .animation_speed = 0.4},
       [](Figure& f, int frame) {
           double beat = 4 * wave(frame + 1, 4);
           f.limb({9, 9}, {14.5, 8 - beat}, {1.5, 2.2}, far(Lilac)).limb({9, 9}, {3.5, 8 - beat}, {1.5, 2.2}, Lilac);
           f.limb({9, 7}, {9, 12}, {1.8, 1.2}, Steel[4]).dot({8, 6}, Gold[1]).dot({10, 6}, Gold[1]);
       });

class Object2131 : public Instance {
    static constexpr double homing_speed = 1.5, turn_speed = 1, sinking = 0.02;
    // Starting at -0.5 and gaining 0.02 a step, it rises about 6.5 pixels in 25 steps, then sinks,
    // and ends the 60 steps some 5 pixels below where it began.
    Point flight{0, -0.5}, target;
    int upward_timer = 60;
    double heading = 0;

public:
    void step() override {
        x += flight.x;
        y += flight.y;
        if (upward_timer > 0) {
            flight.y += sinking;
            if (--upward_timer > 0) return;
            // Sets off sideways wherever the target is. At 1.5 pixels and at most 1 degree a step,
            // its tightest circle has a radius of about 86 pixels, which gives the bow.
            heading = choose({0, 180});
            const objPlayer1* player = first<objPlayer1>();
            // Without a player it aims at its own place, and is gone on the next step, being 1.5
            // pixels away.
            target = player ? player->place() : place();
        } else {
            heading += std::clamp(turn_between(heading, direction_to(place(), target)), -turn_speed, turn_speed);
            // The reach of 3 pixels is two steps long, so a moth flying straight at the target
            // cannot skip over it.
            if (distance(place(), target) < 2 * homing_speed) destroy();
        }
        flight = polar(homing_speed, heading);
    }
};
OBJECT(Object2131, Instance).sprite(sprMoth);
