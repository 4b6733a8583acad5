// Zid drops in: out of nowhere, with sushi. She smiles, waves and is gone.
#include "props/chef.h"

#include "art/figure.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/kills.h"

class objPlayer1_boatleg;
class objPlayer1_juice;
class objSushi;
class objSushi2;
class objTwo_runintro_fade;

// ---- Her looks. Pixels right and up from the point between her soles.

namespace {

struct ZidPose {
    double lift = 0, lean = 0, hat = 0;  // the hat nods after her, degrees
    Point near_foot{-2, 0}, far_foot{2.5, 0};
    Point near_hand{-4.5, 7}, far_hand{5, 7};
    enum Eye { calm, smile } eye = calm;
};

constexpr Ramp face{Pink[1], Pink[1], Pink[1], Pink[2]};

void draw_zid(Figure& f, const ZidPose& pose) {
    auto leg = [&](double hip, Point sole, const Ramp& cloth) {
        f.limb({hip, -5 - pose.lift}, {sole.x, -2 - sole.y}, 1.3, cloth);
        f.limb({sole.x - 0.5, -0.9 - sole.y}, {sole.x + 1.5, -0.9 - sole.y}, 0.9, Wood);
    };
    auto arm = [&](double shoulder, Point hand, const Ramp& sleeve, const Ramp& skin) {
        f.limb({shoulder, -10.5}, {hand.x, -hand.y}, {1.5, 1.3}, sleeve).ball({hand.x, -hand.y}, 1.3, skin);
    };
    leg(1.5, pose.far_foot, far(Earth));
    f.group({.at = {0, -pose.lift}, .tilt = -pose.lean}, [&] { arm(3, pose.far_hand, far(Bone), Pink[2]); });
    leg(-1.5, pose.near_foot, Earth);
    f.group({.at = {0, -pose.lift}, .tilt = -pose.lean}, [&] {
        f.block({0, -8}, {4, 4}, Bone, 2.8).stroke({{1, -12}, {-1, -9}}, Bone[3]);
        f.dot({-4, -7}, Blood[3], 8, 1).dot({-4, -6}, Blood[4], 8, 1).dot({1, -7}, Blood[2], 2, 3);
        f.group({.at = {0, -16}, .tilt = -pose.hat}, [&] {
            f.block({0, -5}, {3.5, 5.5}, Bone, 4).ball({0, -10}, {5, 3.2}, Bone);
            for (double fold : {-2.0, 1.0}) f.dot({fold, -10}, Bone[2], 1, 3).dot({fold, -7}, Bone[3], 1, 5);
            f.dot({-4, -1}, Bone[1], 8, 1).dot({2, -1}, Bone[2], 2, 1);
        });
        arm(-3.5, pose.near_hand, Bone, face);
        f.ball({0.5, -12.5}, {5.5, 4.4}, face);
        for (double x : {-1.0, 3.0}) {
            if (pose.eye == ZidPose::smile)
                f.dot({x - 1, -13}, Ink).dot({x, -14}, Ink).dot({x + 1, -13}, Ink);
            else
                f.dot({x - 0.5, -14}, Pink[3], 2, 1).dot({x - 0.5, -13}, Ink, 2, 1);
        }
        f.dot({0, -10}, Pink[4], pose.eye == ZidPose::smile ? 3 : 2, 1);
        f.dot({-4, -11}, Pink[2], 2, 1).dot({4, -11}, Pink[2], 2, 1);
    });
}

constexpr Sprite::Shape zid_shape(int frames) {
    return {.width = 22, .height = 34, .origin = {11, 33}, .frames = frames, .body = {6, 9, 16, 33}};
}

template <std::size_t count>
Sprite zid(const char* name, const ZidPose (&poses)[count], int frames = count) {
    return {name, zid_shape(frames), [&poses, frames](Figure& f, int frame) {
                f.group({.at = zid_shape(1).origin}, [&] { draw_zid(f, poses[frame * int(count) / frames]); });
            }};
}

const ZidPose jump[] = {
    {.hat = -6, .near_foot = {-3, 2}, .far_foot = {3, 3}, .near_hand = {-6, 12}, .far_hand = {6, 13}},
    {.lift = -1, .near_foot = {-3, 0}, .far_foot = {3, 0}, .near_hand = {-5, 7}, .far_hand = {5, 7}},
    {},
};
const ZidPose idle[] = {{}, {.hat = 1}, {.lift = -1}, {.lift = -1, .hat = -1}};
const ZidPose smile[] = {{.hat = 3, .eye = ZidPose::smile},
                         {.hat = 5, .eye = ZidPose::smile},
                         {.lift = -1, .hat = 3, .eye = ZidPose::smile},
                         {.lift = -1, .hat = 1, .eye = ZidPose::smile}};
// One wave, unhurried, in sixty frames; then she is gone.
const ZidPose bye[] = {
    {.far_hand = {6, 13}, .eye = ZidPose::smile},
    {.lean = -3, .hat = 4, .far_hand = {7, 19}, .eye = ZidPose::smile},
    {.lean = 2, .hat = -3, .far_hand = {7, 17}, .eye = ZidPose::smile},
    {.lean = -3, .hat = 4, .far_hand = {6, 19}, .eye = ZidPose::smile},
    {.lean = 2, .hat = -3, .far_hand = {7, 17}, .eye = ZidPose::smile},
    {.lift = -1, .far_hand = {6, 12}, .eye = ZidPose::smile},
};
const ZidPose run[] = {
    {.lean = 12, .hat = -10, .near_foot = {5, 0}, .far_foot = {-5, 1}, .near_hand = {-6, 10}, .far_hand = {5, 10}},
    {.lift = -1,
     .lean = 13,
     .hat = -14,
     .near_foot = {0, 0},
     .far_foot = {-5, 3},
     .near_hand = {-4, 9},
     .far_hand = {4, 9}},
    {.lift = 1,
     .lean = 12,
     .hat = -8,
     .near_foot = {-5, 2},
     .far_foot = {4, 3},
     .near_hand = {0, 9},
     .far_hand = {1, 9}},
    {.lean = 12, .hat = -10, .near_foot = {-5, 1}, .far_foot = {5, 0}, .near_hand = {3, 10}, .far_hand = {-3, 9}},
    {.lift = -1,
     .lean = 13,
     .hat = -14,
     .near_foot = {-5, 3},
     .far_foot = {0, 0},
     .near_hand = {2, 9},
     .far_hand = {0, 9}},
    {.lift = 1,
     .lean = 12,
     .hat = -8,
     .near_foot = {4, 3},
     .far_foot = {-5, 2},
     .near_hand = {-3, 9},
     .far_hand = {4, 9}},
};

// She comes down the picture like a dropped pencil, hat first, sticks for a moment, and stands up as if nothing were.
constexpr int falls_from = 190, lands = 30, fall_frames = 56;
constexpr Sprite::Shape fall_shape{.width = 64,
                                   .height = falls_from,
                                   .origin = {32, falls_from - 1.0},
                                   .frames = fall_frames,
                                   .body = {27, falls_from - 25.0, 37, falls_from - 1.0}};
auto falling = [](Figure& f, int frame) {
    if (frame == 0) return;  // nobody there yet
    auto at = [&](double up, double tilt, const ZidPose& pose) {
        f.group({.at = {32, falls_from - 1 - up}, .tilt = tilt}, [&] { draw_zid(f, pose); });
    };
    ZidPose straight{.near_foot = {-1.5, 0}, .far_foot = {1.5, 0}, .near_hand = {-4, 7}, .far_hand = {4, 7}};
    if (frame < lands) {
        double way = double(frame) / lands;
        at(30 + (falls_from - 30) * (1 - way * way), 180, straight);
    } else if (frame < lands + 14) {
        double shiver = frame < lands + 8 ? (frame % 2 ? 5 : -5) * (1 - (frame - lands) / 8.0) : 0;
        at(26, 180 + shiver, straight);
    } else if (frame < lands + 20) {
        double turn = (frame - lands - 13) / 7.0;
        at(30 * (1 - turn) + 8 * std::sin(turn * std::numbers::pi), 180 * (1 - turn), jump[0]);
    } else {
        at(0, 0, frame < lands + 23 ? jump[1] : idle[0]);
    }
};

}

#define ZID(name, ...) const Sprite name = zid(#name, __VA_ARGS__)
ZID(sprTwo_jump, jump);
ZID(sprTwo_Idle, idle);
ZID(sprTwo_idlesmile, smile);
ZID(sprTwo_idlesmilefall, smile);
ZID(sprTwo_idlebye, bye, 60);
ZID(sprTwo_idlebyefall, bye, 60);
ZID(sprTwo_RUN, run, 24);
SPRITE(sprTwo_fall, fall_shape, falling);

// ---- She stands there, smiles, waves

class ZidIdle : public Instance {
public:
    const Sprite *smiling = &sprTwo_idlesmile, *waving = &sprTwo_idlebye;
    ZidIdle() { animation_speed = 0.1; }
    void created() override { act(take_leave()); }
    Script take_leave() {
        co_await after(30);
        show(*smiling, 0.1);
        co_await after(30);
        show(*waving, 1);
        co_await after(60);
        dust_puff(x, y - 12, sprDust, 8);
        destroy();
    }
};
OBJECT(ZidIdle, Instance).sprite(sprTwo_Idle);

VARIANT(objTwo_Idle, ZidIdle, { stretch.x = -1; });
VARIANT(objTwo_Idle_noscale, ZidIdle, {});
VARIANT(objTwo_fallidle, ZidIdle, { smiling = &sprTwo_idlesmilefall, waving = &sprTwo_idlebyefall; });
VARIANT(objTwo_fallidle_1, ZidIdle, { smiling = &sprTwo_idlesmilefall, waving = &sprTwo_idlebyefall, stretch.x = -1; });

// ---- Her visits

class ZidBody : public objEntity {
public:
    const Type* stays = &info<objTwo_Idle>;  // who stands there afterwards
    const Type* sushi = nullptr;
    Point served_at{};  // in the room
    ZidBody() {
        hp = 1e9;
        can_damage = false;
        fall_damage = fall_damage_min_speed = fall_damage_max_speed = 0;
    }

protected:
    void serve() const {
        if (!sushi) return;
        create(*sushi, served_at.x, served_at.y);
        hit_flash(served_at);
    }
};

class ZidJump : public ZidBody {
public:
    int waits = 50, stands = 40;  // frames before the jump and after it
    const Sound* sound = &snd_spring;
    std::string_view leaves_on;  // the layer; her own when not given
    void created() override {
        ZidBody::created();
        act(hop());
    }
    Script hop() {
        co_await after(waits);
        move(3, 90);  // against her own weight
        if (sound) play(*sound);
        co_await after(40);
        halt();
        co_await after(stands);
        destroy();
    }
    void step() override { frame = std::abs(vsp) > 1 ? 0 : 2; }
    void end_step() override {
        objEntity::end_step();
        if (collide_y && previous_vsp > 1) landing_puff(x, y);
    }
    void destroyed() override {
        create(*stays, x, y).depth = leaves_on.empty() ? depth : layer(leaves_on);
        serve();
    }
};
OBJECT(ZidJump, objEntity).sprite(sprTwo_jump).depth(301);

class ZidFall : public ZidBody {
public:
    void created() override {
        ZidBody::created();
        act(drop_in());
    }
    Script drop_in() {
        co_await after(50);
        animation_speed = 1;
        play(penfall);
        co_await after(37);
        serve();
    }
    void step() override {
        if (whole(frame) == lands) landing_puff(x, y);
    }
    void animation_end() override {
        animation_speed = 0;
        frame = 20;
        destroy();
    }
    void destroyed() override { create(*stays, x, y).depth = depth; }
};
OBJECT(ZidFall, objEntity).sprite(sprTwo_fall).depth(301);

// clang-format off
VARIANT(objTwo_jump, ZidJump, { sushi = &info<objSushi>, served_at = {2428, 72}; });
VARIANT(objTwo_jump2, ZidJump, { sushi = &info<objSushi>, served_at = {1958, 104}; });
VARIANT(objTwo_jump_4, ZidJump, { sushi = &info<objSushi>, served_at = {3449, 120}, sound = nullptr; }).depth(501);
VARIANT(objTwo_fallice, ZidFall, {
    stays = &info<objTwo_fallidle_1>; sushi = &info<objSushi2>; served_at = {1909, 152};
});
VARIANT(objTwo_fallwater, ZidFall, {
    stays = &info<objTwo_fallidle>; sushi = &info<objSushi2>; served_at = {2988, 136};
});

// When he is nearly beaten she comes at once, on the far side of the arena.
class ZidRescue : public ZidJump {
public:
    ZidRescue() { waits = 1; stands = 35; leaves_on = "Instances_1"; }
};
OBJECT(ZidRescue, ZidJump);
VARIANT(objTwo_jump_domoleft, ZidRescue, {
    stays = &info<objTwo_Idle_noscale>; sushi = &info<objSushi2>; served_at = {43, 168};
});
VARIANT(objTwo_jump_domoright, ZidRescue, { sushi = &info<objSushi>, served_at = {309, 168}; });
VARIANT(objTwo_jump_yellowleft, ZidRescue, {
    stays = &info<objTwo_Idle_noscale>; sushi = &info<objSushi2>; served_at = {43, 136};
});
VARIANT(objTwo_jump_yellowright, ZidRescue, { sushi = &info<objSushi>, served_at = {309, 136}; });
// clang-format on

static void jump_in(Instance& him, Named<bool>& has_come, const Type& from_left, const Type& from_right, double height,
                    std::string_view on_layer) {
    constexpr double weak = 2;
    if (!him.is<objPlayer1>() || !static_cast<objPlayer1&>(him).has_sunk_to(weak)) return;
    if (has_come || first(from_left) || first(from_right)) return;
    const bool he_is_right = him.x > room.width / 2;
    create(he_is_right ? from_left : from_right, he_is_right ? 32 : 320, height).depth = layer(on_layer);
    has_come = true;
}
void zid_helps_against_head(Instance& him) {
    jump_in(him, global.head_boss_helper_spawned, info<objTwo_jump_domoleft>, info<objTwo_jump_domoright>, 188,
            "Instances_1");
}
void zid_helps_against_devil(Instance& him) {
    jump_in(him, global.head_yellowboss_helper_spawned, info<objTwo_jump_yellowleft>, info<objTwo_jump_yellowright>,
            156, "Instances_7");
}

class objTwo_fall : public ZidFall {
public:
    objTwo_fall() { stays = &info<objTwo_fallidle>, sushi = &info<objSushi2>, served_at = {73, 56}; }
    void created() override {
        ZidFall::created();
        if (kill_counter_get() >= 104) destroy();  // still waves, but brings nothing
    }
};
OBJECT(objTwo_fall, ZidFall);

// ---- What calls her. The more he has killed, the fewer are left.

class ZidCall : public Instance {
public:
    double gone_at = 1e9;  // kills
    const Type* visitor = nullptr;
    Point comes_to{};
    void created() override {
        if (kill_counter_get() >= gone_at) remove();
    }
    void answer(Instance&) {
        create(*visitor, comes_to.x, comes_to.y).depth = 301;
        for (Instance& each : all(type)) each.destroy();
    }
};
OBJECT(ZidCall, Instance).box(0, 0, 16, 16);

// clang-format off
VARIANT(objTwoTrigger, ZidCall, { visitor = &info<objTwo_jump>, comes_to = {2439, 92}; })
    .touches<objPlayer1>(&objTwoTrigger::answer)
    .touches<objPlayer1_boatleg>(&objTwoTrigger::answer)
    .touches<objPlayer1_juice>(&objTwoTrigger::answer);
VARIANT(objTwoTrigger_2, ZidCall, { gone_at = 140, visitor = &info<objTwo_jump2>, comes_to = {1970, 124}; })
    .touches<objPlayer1>(&objTwoTrigger_2::answer)
    .touches<objPlayer1_boatleg>(&objTwoTrigger_2::answer)
    .touches<objPlayer1_juice>(&objTwoTrigger_2::answer);
VARIANT(objTwoTrigger_3, ZidCall, { gone_at = 168, visitor = &info<objTwo_fallice>, comes_to = {1920, -14}; })
    .touches<objPlayer1>(&objTwoTrigger_3::answer);
VARIANT(objTwoTrigger_4, ZidCall, { gone_at = 212; });  // she never came
VARIANT(objTwoTrigger_5, ZidCall, { gone_at = 242, visitor = &info<objTwo_fallwater>, comes_to = {3000, -20}; })
    .touches<objPlayer1>(&objTwoTrigger_5::answer);
VARIANT(objTwoTrigger_6, ZidCall, { gone_at = 282; });
// clang-format on

// ---- In the opening she leaves to the right, and takes the light along

class objTwo_runintro : public Instance {
public:
    void created() override { act(run_off()); }
    Script run_off() {
        animation_speed = 0.9;
        move(2, 0);
        dust_burst(*this);
        co_await after(250);
        create<objTwo_runintro_fade>(175, 112);
    }
};
OBJECT(objTwo_runintro, Instance).sprite(sprTwo_RUN).depth(-93);

class objTwo_jumpintro : public ZidJump {
public:
    objTwo_jumpintro() { waits = 1400; }
    void destroyed() override { create<objTwo_runintro>(x, y); }
};
OBJECT(objTwo_jumpintro, objEntity).sprite(sprTwo_jump);
