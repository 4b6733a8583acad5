// After the golden mushroom he walks by himself, another he feeds him from a cloud, and a mushroom takes him home.
// Whoever has killed is not seen at all: only what he treads on and what he eats.
#include "worlds/sweets/scenes/sleepwalk.h"

#include "effects/camera.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/gaits.h"
#include "physics/senses.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "worlds/sweets/scenes/confections.h"
#include "worlds/sweets/scenes/poses.h"

using namespace confections;

// Plays a scene without the player's help: a figure walks toward a marker, stops to be fed, walks
// on under a cloud that throws sweets, and is carried off. He is three instances in turn, each
// standing in for the last at the same spot, while the cloud is two. Touching a switch ends the
// first walk, fixed waits in two scripts time the feeding, and touching the platform ends the
// second walk and starts the ride. The kill count decides throughout whether he is drawn.
class objChuckerSwitch;
class objdestroysnowball;
class objMushPlatform;
class objOD_vuntari_auto;
class objOD_vuntari_auto2;
class objOD_vuntari_auto3;
class objShake;
class objSolid;

// From rest he needs 1.3 / 0.02 = 65 steps to reach full speed. The cloud above him uses the same
// top speed, so the two keep together.
constexpr double top_speed = 1.3, steering = 0.02;
constexpr Point cloud_enters{2480, -16};

MARKER(objFallingbrick_water);  // what he walks toward

static bool is_seen() { return kill_counter_get() == 0; }

// Finds whichever stage of him exists, or null when there is none, as during the ride. Callers
// must allow for that.
Instance* sleepwalker() {
    for (const Type* kind : {&info<objOD_vuntari_auto>, &info<objOD_vuntari_auto2>, &info<objOD_vuntari_auto3>})
        if (Instance* he = first(*kind)) return he;
    return nullptr;
}

// ---- The walkers

VARIANT(objCamera_autoh, objCamera_run_fixed, { target = info<objOD_vuntari_auto>; });

class objCamera_autoh2 : public Camera {
public:
    void look() override {
        if (Instance* he = sleepwalker())
            follow(*he);
        else if (Instance* ride = first(info<objMushPlatform>))
            follow(*ride);
    }
};
OBJECT(objCamera_autoh2, Camera);

class Sleepwalker : public objEntity {
public:
    int direct = -1;         // the way he is drawn
    bool chargenow = false;  // may steer
    double damage = 2, knockback = 3;

    void created() override {
        objEntity::created();
        facing = -1;
        hp = 3;
        fall_damage = 1;
        fall_damage_min_speed = 8;
        fall_damage_max_speed = 10;
        animation_speed = 0.25;
        lumber(*this);
        x_bounce = 0.5;
        visible = is_seen();
        // For the first 35 steps he gains no speed; alarm10() then lets him steer.
        alarm[10] = 35;
    }
    void alarm10() override { chargenow = visible = true; }
    void keys() override {
        if (key_pressed(key_left)) begin_anew();
    }
    void step() override {
        const Box body = box();
        // Looks two steps beyond the leading edge, along the lowest row of the body. Box edges on
        // the right and bottom lie just outside, hence the - 1: with the right edge at 100 and a
        // speed of 1.3 it tests 101.6.
        const double ahead = (speed_x > 0 ? body.right - 1 : body.left) + 2 * speed_x;
        // He turns back at full speed, but end_step() goes on steering toward the marker, so from
        // 1.3 he slows for about 65 steps and then comes at the wall again.
        if (speed_x != 0 && first_in<objSolid>(Point{ahead, body.bottom - 1})) speed_x = -speed_x;
        visible = is_seen();
    }
    void end_step() override {
        objEntity::end_step();
        stay_in_room(*this);
        const Instance* goal = first<objFallingbrick_water>();
        // Without a marker there is nothing to walk to, and he stands still.
        if (!goal) {
            speed_x = 0;
        } else if (chargenow) {
            direct = goal->x > x ? 1 : -1;
            speed_x = std::clamp(speed_x + steering * direct, -top_speed, top_speed);
        }
        animation_speed = speed / 4;
    }
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, frame, whole(x), y, {.xscale = double(direct)}); }
};
OBJECT(Sleepwalker, objEntity).sprite(sprPlayer_auto);

class objOD_vuntari_auto : public Sleepwalker {
public:
    void created() override {
        Sleepwalker::created();
        create<objCamera_autoh>(x, y);
    }
    // The switch only destroys him; this line is what puts the next stage in his place.
    void destroyed() override { create<objOD_vuntari_auto2>(x, y); }
};
OBJECT(objOD_vuntari_auto, Sleepwalker).touches<objChuckerSwitch>(&Instance::destroy);

class objOD_vuntari_auto3 : public Sleepwalker {
public:
    void created() override {
        Sleepwalker::created();
        create<objCamera_autoh2>(x, y);
    }
};
OBJECT(objOD_vuntari_auto3, Sleepwalker);

// ---- Sweets from above

static auto spinning(Ramp wrapper) {
    // Eight frames of 22.5 degrees make half a turn, so the loop is smooth only while a sweet
    // looks the same upside down. The wrapper is captured by value because the lambda outlives
    // this call.
    return [wrapper](Figure& f, int frame) { wrapped_sweet(f, {.at = {10, 10}, .tilt = frame * 22.5}, wrapper); };
}
static constexpr Sprite::Shape sweet{
    .width = 20, .height = 20, .origin = {10, 10}, .frames = 8, .body = {2, 5, 18, 15}};
SPRITE(sprFreakCandy, sweet, spinning(Gold));
SPRITE(sprFreakCandy_2, sweet, spinning(Blood));

// Thrown up toward the top of the room above its eater; its weight brings it down on him.
class FreakCandy : public objEnemy {
public:
    // Has to be set by the kind before created() runs, which looks it up at once.
    const Type* eater = nullptr;
    double thrown_at = 0;

    void created() override {
        objEnemy::created();
        facing = choose({-1, 1});
        hp = 1;
        animation_speed = 0.5;
        amble(*this);
        grav = 0.1;
        damage = 2;
        // Aims at height 1 straight above where he is now; the throw does not follow him
        // afterwards. If he is not there, the sweet removes itself.
        if (Instance* he = first(*eater))
            move_toward({he->x, 1}, thrown_at);
        else
            destroy();
    }
    void be_eaten() {
        play(snd_drink);
        destroy();
    }
    void destroyed() override {
        objEnemy::destroyed();
        dust_burst(*this);
        stop(snd_damage);
    }
};
OBJECT(FreakCandy, objEnemy);

KIND(objFreakCandy, FreakCandy, sprFreakCandy, { eater = &info<objOD_vuntari_auto2>, thrown_at = 2; })
    .touches<objOD_vuntari_auto2>(&FreakCandy::be_eaten)
    .touches<objdestroysnowball>(&Instance::destroy);
KIND(objFreakCandy_2, FreakCandy, sprFreakCandy_2, {
    eater = &info<objOD_vuntari_auto3>, thrown_at = 1;
}).touches<objOD_vuntari_auto3>(&FreakCandy::be_eaten);

class CloudRider : public Instance {
public:
    CloudRider() { animation_speed = 0.2; }
    // Runs for 20 steps, the time the throwing pose is held, and a script that awaits it waits
    // that long too.
    Script toss(const Type* candy) {
        create(*candy, x, y);
        sprite = &sprVuntari_cloud2;
        co_await after(20);
        sprite = &sprVuntari_cloud1;
    }
};
OBJECT(CloudRider, Instance).sprite(sprVuntari_cloud1).depth(5);

class objVuntari_cloud2 : public CloudRider {
public:
    void created() override { act(lure()); }
    Script lure() {
        move(0.3, 0);
        co_await after(50);
        // After 50 slow steps, 15 pixels in all, it takes on his walking speed. From then on a
        // sweet falls every 50 steps: 30 of waiting and 20 of throwing.
        move(top_speed, 0);
        while (true) {
            co_await after(30);
            co_await toss(&info<objFreakCandy_2>);
        }
    }
};
OBJECT(objVuntari_cloud2, CloudRider);

class objVuntari_cloud : public CloudRider {
public:
    void created() override { act(descend()); }
    Script descend() {
        // 50 steps at speed 2 bring it from -16 down to 84.
        move(2, 270);
        co_await after(50);
        halt();
        co_await after(30);
        co_await toss(&info<objFreakCandy>);
        co_await after(40);
        // The second cloud starts exactly where this one hangs, 50 + 30 + 20 + 40 = 140 steps
        // after it came.
        create<objVuntari_cloud2>(x, y);
        destroy();
    }
};
OBJECT(objVuntari_cloud, CloudRider);

// He stands and waits to be fed.
class objOD_vuntari_auto2 : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        visible = is_seen();
        act(gawp());
    }
    Script gawp() {
        co_await after(30);
        create<objVuntari_cloud>(cloud_enters.x, cloud_enters.y);
        // Nothing but these waits ties him to the cloud. It throws 80 steps after it appears,
        // which leaves the sweet 55 steps to reach him. He walks again at 165 and may steer at
        // 200, just after the second cloud has reached full speed at 190. Change one wait and the
        // others must follow.
        co_await after(135);
        sprite = &sprPlayer_auto3;
        co_await after(30);
        // Created before this one is destroyed, so sleepwalker() finds him at any moment of the
        // change.
        create<objOD_vuntari_auto3>(x, y);
        destroy();
    }
};
OBJECT(objOD_vuntari_auto2, Instance).sprite(sprPlayer_auto2);

// ---- The ride

static void ride(Figure& f, double breath, const LiddedEye& eye, double stride) {
    auto leg = [&](double hip, double reach, const Ramp& ramp) {
        // The farther the leg reaches, the higher its foot: at a reach of 7 it is lifted by 7 / 3.
        // The two legs get opposite strides, and the far one is drawn first, behind the stalk.
        f.limb({hip, 32}, {hip + reach, 38 - std::abs(reach) / 3}, 2.4, ramp);
        f.ball({hip + reach + 2, 39 - std::abs(reach) / 3}, {4.5, 2.2}, Blood);
    };
    leg(38, -stride, far(Stalk));
    f.part([&] { f.block({33, 29}, {11, 7}, Stalk, 3); });
    leg(28, stride, Stalk);
    f.part([&] {
        f.form({{2, 22}, {8, 9 - breath}, {22, 3 - breath}, {44, 3 - breath}, {58, 9 - breath}, {64, 22}, {33, 26}},
               Blood);
        for (Point spot : {Point{11, 16}, {23, 7}, {25, 20}, {59, 17}}) f.patch(oval(spot, {4.5, 3}), Stalk);
    });
    f.eye({43, 14}, {9, 7}, eye);
}
// Both pictures of the platform share size, origin and body, so changing from one to the other
// moves neither it nor what it touches.
static constexpr Sprite::Shape ride_shape(int frames) {
    return {.width = 66, .height = 42, .origin = {33, 33}, .frames = frames, .body = {8, 3, 58, 41}};
}
SPRITE(sprMushPlatform, ride_shape(24),
       [](Figure& f, int frame) { ride(f, wave(frame, 24), {.skin = Blood, .lid = 1}, 0); });

// It wakes, looks at what sits on it, looks at us, and runs.
constexpr int waking_frames = 35, running_frames = 4;
SPRITE(sprEye_ride_2, ride_shape(waking_frames + running_frames), [](Figure& f, int frame) {
    LiddedEye eye{.skin = Blood, .iris = Sea, .look = {0.9, 0}, .lid = 0.2, .slant = 14};
    // Up to frame 13 the eye opens, within three frames, and looks up at the rider. From 14 to 27
    // it looks out half shut and blinks once, at 21. After that it keeps the first setting,
    // looking ahead.
    if (frame < 14)
        eye = {.skin = Blood, .iris = Sea, .look = {-0.6, -0.9}, .pupil = 0.45, .lid = std::max(0.0, 1 - frame / 3.0)};
    if (frame >= 14 && frame < 28) eye = {.skin = Blood, .iris = Sea, .look = {0, 0.3}, .lid = frame == 21 ? 1 : 0.5};
    // The legs start at frame 28. Their stride repeats after 4 frames, the length of the running
    // loop, so going from the last frame back to 35 shows no jump.
    ride(f, 0, eye, frame < 28 ? 0 : 7 * wave(frame + 0.5, running_frames));
});

class objMushPlatform : public Instance {
public:
    bool has_rider = false;

    objMushPlatform() { animation_speed = 0.3; }
    void pick_up() { act(carry_off()); }
    Script carry_off() {
        show(sprEye_ride_2, 0.3);
        create<objShake>(x, y);
        play(snd_spring);
        // With the walker gone the touch cannot set this off again.
        destroy_all<objOD_vuntari_auto3>();
        has_rider = true;
        // 115 steps at 0.3 frames each are 34.5 frames, so it dashes off just as the waking frames
        // run out.
        co_await after(115);
        dust_burst(*this);
        play(snd_dash);
        move(5, 0);
        co_await after(90);
        go_to_next_room();
    }
    void step() override {
        if (speed > 0) dust_puff(x - 12, y + 4, sprDustPink);
    }
    void animation_end() override {
        // Goes back to the first running frame and not to 0, or it would fall asleep and wake
        // again in mid-run.
        if (has_rider) frame = waking_frames;
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        if (has_rider && is_seen()) canvas.sprite(sprPlayer_auto_riding, game::frames_played() / 10, x - 6, y - 28);
    }
};
OBJECT(objMushPlatform, Instance).sprite(sprMushPlatform).touches<objOD_vuntari_auto3>(&objMushPlatform::pick_up);
