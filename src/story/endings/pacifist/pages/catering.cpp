// What the cube has for lunch. For once nobody minds that it got the order wrong.
#include "cast/devil.h"
#include "effects/effects.h"
#include "enemies/shots.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "story/endings/props.h"
#include "worlds/trials/cube.h"

// Runs lunch as a chain of alarms and timers. Object2013_sushispawn waits, changes its picture and
// sets off the cube's alarm 0; the cube wobbles, then throws pieces at a steady beat and wakes
// three others through their alarm 1. A piece takes its aim once, at birth, from wherever
// sushispawnertarget has wandered to. They find one another by type and keep no pointers, so the
// room has to hold them.
class objHead_ball_cube_sushi;
class objdemoncubecred;
class objofficercred1;
class objofficercred1_1;
class objvuntaricred4;

// ---- Who asks for it

class Object2013_sushispawn : public Instance {
public:
    void created() override { act(serve()); }

private:
    Script serve() {
        animation_speed = 0.2;
        co_await after(100);
        sprite = &spr_demon_hold;
        // Alarm 0 of the cube, one step from now, which starts come_to_life.
        set_alarm<objdemoncubecred>(0, 1);
        co_await after(100);
        sprite = &spr_demon_idle;
    }
};
OBJECT(Object2013_sushispawn, Instance).sprite(spr_demon_idle);

// ---- The cube

class objdemoncubecred : public Instance {
public:
    int jiggle_time = 15, jiggle_progress = 0;
    enum { idle, jiggle } state = idle;
    bool produce = false;
    int produce_delay = 20, produce_timer = 0;

    void created() override { animation_speed = 0.2; }
    void alarm0() override { act(come_to_life()); }
    void step() override {
        if (state == jiggle) wobble();
        if (!produce) return;
        // The timer begins at 0, so the first piece comes on the first step that finds produce
        // set. After that 20 steps return here while it runs down from 20, and the next one
        // throws: a piece every 21 steps.
        if (produce_timer-- > 0) return;
        create(info<objHead_ball_cube_sushi>, x, y).depth = layer("Instances_2");
        produce_timer = produce_delay;
    }

private:
    Script come_to_life() {
        state = jiggle;
        dust_burst(*this, sprDustblue);
        co_await after(50);
        produce = true;
        for (const Type* kind : {&info<objofficercred1_1>, &info<objofficercred1>}) set_alarm(*kind, 1, 1);
        set_alarm<objvuntaricred4>(1, 50);
    }
    void wobble() {
        // Counted from 1, the sine gives 1, 0, -1, 0, so the width goes 1.2, 1, 0.8, 1 and the
        // height does the opposite. Step 15 would end on 0.8, hence the reset to 1 below.
        const double amount = 0.2 * std::sin(++jiggle_progress * std::numbers::pi / 2);
        stretch = {1 + amount, 1 - amount};
        if (jiggle_progress < jiggle_time) return;
        stretch = {1, 1};
        jiggle_progress = 0;
        state = idle;
    }
};
OBJECT(objdemoncubecred, Instance).sprite(spr_demoncube_idle_blue);

// ---- Where it throws

class sushispawnertarget : public Instance {
public:
    double original_x = x;
    int state = 0, wait_timer = 0;

    void step() override {
        constexpr double reach = 50, pace = 3;
        // Even states walk to goals[state / 2], odd ones wait there. From x 176 the stops are 126,
        // 176, 226 and 176, and state 7 wraps to 0.
        constexpr double goals[] = {-reach, 0, reach, 0};
        if (state % 2 == 1) {
            if (--wait_timer <= 0) state = (state + 1) % 8;
            return;
        }
        const double goal = original_x + goals[state / 2];
        x = approach(x, goal, pace);
        if (x != goal) return;
        wait_timer = whole(game_speed / 2);
        state++;
    }
};
OBJECT(sushispawnertarget, Instance).no_sprite();

// ---- What it throws

constexpr const Ramp* fishes[] = {&Ember, &Blood, &Pink, &Gold};
SPRITE(sprHead_ball_cube_sushi, {.width = 20, .height = 20, .origin = {10, 10}, .frames = 4, .body = {4, 6, 16, 14}},
       [](Figure& f, int frame) {
           f.group({.at = {10, 15}, .scale = 0.55}, [&] { draw_nigiri(f, *fishes[frame]); });
       });

class objHead_ball_cube_sushi : public Shot {
public:
    double spin_speed_dps = 160;  // degrees a second

    objHead_ball_cube_sushi() {
        hp = 1000;
        move_speed = 0.5;
        grav = 0.09;
        air_acc = 0;
        ground_frict = ground_acc = 0.09;
        y_bounce = 0.25;
        damage = 2;
        animation_speed = 0;
        launch = {&sprDustGold};
    }
    void created() override {
        Shot::created();
        facing = choose({-1, 1});
        frame = random_whole(0, sprite->frames - 1);
        const auto* target = first<sushispawnertarget>();
        if (!target) return destroy();
        // Only x comes from the target; the height aimed at is fixed near the top of the room.
        // Where the target goes later makes no difference to this piece.
        move_toward({target->x, 2}, 2);
    }
    void step() override {
        Shot::step();
        // Whichever fish it was born as, a hit turns it into frame 1, the Blood one.
        if (take_damage != 0) frame = 1;
        turn += spin_speed_dps / game_speed;
    }
    void outside_room() override {
        if (y > 0) remove();  // from above it comes back
    }
};
OBJECT(objHead_ball_cube_sushi, Shot).sprite(sprHead_ball_cube_sushi);
