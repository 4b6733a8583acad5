// Zid drops in: out of nowhere, with sushi. She smiles, waves and is gone.
#include "props/chef.h"

#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "player/player1.h"
#include "props/chef_pictures.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/kills.h"

// Bare declarations are enough, since these classes serve here only as template arguments.
class objPlayer1_boatleg;
class objPlayer1_juice;
class objSushi;
class objSushi2;
class objTwo_runintro_fade;

// ---- She stands there, smiles, waves

class ZidIdle : public Instance {
public:
    const Sprite *smiling = &sprTwo_idlesmile, *waving = &sprTwo_idlebye;
    ZidIdle() { animation_speed = 0.1; }
    void created() override { act(take_leave()); }
    // Her stay lasts 120 frames: 30 idle, 30 smiling, 60 waving. The wave runs at one picture a
    // frame, and its sprite has 60 of them, so the last wait and the sprite's length must change
    // together.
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

// The picture is drawn facing right; a stretch of -1 turns her to the left.
VARIANT(objTwo_Idle, ZidIdle, { stretch.x = -1; });
VARIANT(objTwo_Idle_noscale, ZidIdle, {});
VARIANT(objTwo_fallidle, ZidIdle, { smiling = &sprTwo_idlesmilefall, waving = &sprTwo_idlebyefall; });
VARIANT(objTwo_fallidle_1, ZidIdle, { smiling = &sprTwo_idlesmilefall, waving = &sprTwo_idlebyefall, stretch.x = -1; });

// ---- Her visits

class ZidBody : public objEntity {
public:
    const Type* stays = &info<objTwo_Idle>;  // who stands there afterwards
    // When null, serve() does nothing, neither food nor flash.
    const Type* sushi = nullptr;
    Point served_at{};  // in the room
    ZidBody() {
        hp = 1e9;
        can_damage = false;
        fall_damage = fall_damage_min_speed = fall_damage_max_speed = 0;
    }

protected:
    // The place is absolute, so moving her starting point does not move the food. Whoever changes
    // one has to change the other.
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
    // This is a view and owns no text, so give it a literal or something else that outlives her.
    std::string_view leaves_on;  // the layer; her own when not given
    void created() override {
        ZidBody::created();
        act(hop());
    }
    // By default she is there for 50 + 40 + 40 = 130 frames. The closing destroy() matters as much
    // as the jump, because destroyed() is what leaves her standing figure and the food.
    Script hop() {
        co_await after(waits);
        move(3, 90);  // against her own weight
        if (sound) play(*sound);
        co_await after(40);
        halt();
        co_await after(stands);
        destroy();
    }
    // Slow movement counts as standing, so a vsp of -0.5 near the top of the hop shows frame 2 as
    // well.
    void step() override { frame = std::abs(vsp) > 1 ? 0 : 2; }
    void end_step() override {
        objEntity::end_step();
        // Down is positive, so a bump against a ceiling raises no dust. The limit of 1 also keeps
        // her from puffing while she merely stands.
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
    // The food comes 37 frames after the animation is set going, about seven pictures past
    // zid_lands, while she is still stuck on her head.
    Script drop_in() {
        co_await after(50);
        animation_speed = 1;
        play(penfall);
        co_await after(37);
        serve();
    }
    void step() override {
        // This gives one puff because the animation moves by one picture a step. At half the speed
        // the same whole number would come up twice, and at a higher one it could be skipped.
        if (whole(frame) == zid_lands) landing_puff(x, y);
    }
    void animation_end() override {
        animation_speed = 0;
        frame = 20;
        destroy();
    }
    // She is lowered pixel by pixel until there is ground, and the room's height ends the search
    // over a pit. The food is not served here, since drop_in() does that; if she goes before it
    // gets that far, there is none.
    void destroyed() override {
        while (!on_ground() && y < room.height) y++;  // she may be gone in mid-air
        create(*stays, x, y).depth = depth;
    }
};
OBJECT(ZidFall, objEntity).sprite(sprTwo_fall).depth(301);

// clang-format off
VARIANT(objTwo_jump, ZidJump, { sushi = &info<objSushi>, served_at = {2428, 72}; });
// Her trigger puts her at 1970, 124, so the food appears 12 pixels to the left and 20 above.
VARIANT(objTwo_jump2, ZidJump, { sushi = &info<objSushi>, served_at = {1958, 104}; });
// The null sound makes this a silent hop; hop() checks for it before playing.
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
    // Her whole visit takes 1 + 40 + 35 = 76 frames. The figure she leaves goes to Instances_1
    // whatever layer she herself was put on, which differs in the fight that uses Instances_7.
    ZidRescue() { waits = 1; stands = 35; leaves_on = "Instances_1"; }
};
OBJECT(ZidRescue, ZidJump);
// From the left she needs the figure that is not mirrored, so that she looks into the arena. The
// right-hand variants keep the mirrored default.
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
    // The type test must stay in front of the cast, which is valid for an objPlayer1 alone. Other
    // instances are passed over.
    if (!him.is<objPlayer1>() || !static_cast<objPlayer1&>(him).has_sunk_to(weak)) return;
    // This can be called again and again: a set flag, or a visitor of either kind still in the
    // room, stops a second visit.
    if (has_come || first(from_left) || first(from_right)) return;
    // Exactly in the middle counts as left, so she then comes in at 320. Both entry points are
    // fixed, while the middle follows the width of the room.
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
        // At 104 kills she ends before drop_in() has waited its first 50 frames, so serve() is not
        // reached. destroyed() still brings her down to the ground and leaves objTwo_fallidle
        // there.
        if (kill_counter_get() >= 104) destroy();  // still waves, but brings nothing
    }
};
OBJECT(objTwo_fall, ZidFall);

// ---- What calls her. The more he has killed, the fewer are left.

class ZidCall : public Instance {
public:
    double gone_at = 1e9;  // kills
    // answer() follows this without a check, so a variant that reacts to touches has to set it.
    const Type* visitor = nullptr;
    Point comes_to{};
    void created() override {
        // The limit itself counts: with gone_at = 140, the call is already gone at 140 kills.
        if (kill_counter_get() >= gone_at) remove();
    }
    void answer(Instance&) {
        create(*visitor, comes_to.x, comes_to.y).depth = 301;
        // Triggers of the same type go together, so a row of them brings her once. The other types
        // stay as they are.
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
// A negative y has her start above the top edge of the room.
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
    // At 2 pixels a frame she has covered about 500 pixels when the fade begins.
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
    // The wait makes it 1400 + 40 + 40 = 1480 frames before she turns into the runner.
    objTwo_jumpintro() { waits = 1400; }
    // This replaces the usual ending, so neither a standing figure nor food is left, just the
    // runner in the same spot.
    void destroyed() override { create<objTwo_runintro>(x, y); }
};
OBJECT(objTwo_jumpintro, objEntity).sprite(sprTwo_jump);
