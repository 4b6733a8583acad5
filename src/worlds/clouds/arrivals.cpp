// Ways of coming to heaven other than by cannon, and of going higher still.
#include "cast/poses.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "physics/gaits.h"
#include "runtime/path.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "worlds/clouds/decor.h"

class objhungovershock5;

// ---- As a falling star

SPRITE(sprFallingStar_vunt, {.width = 48, .height = 48, .origin = {24, 24}}, [](Figure& f, int) {
    // The larger star goes down first and the smaller one on top, which leaves a rim. Ten corners,
    // 36 degrees apart, alternate between full and half reach: 22 at 90 degrees, 11 at 126, and so
    // on round.
    for (auto [reach, colour] : {std::pair{22.0, Gold[2]}, {18.0, Gold[1]}}) {
        std::vector<Point> corners;
        for (int i = 0; i < 10; i++) corners.push_back(Point{24, 24} + polar(i % 2 ? reach / 2 : reach, 90 + i * 36));
        f.flat(corners, colour);
    }
    const Pose spread{.near_foot = {-7, 1},
                      .far_foot = {7, 1},
                      .near_hand = {-11, 14},
                      .far_hand = {11, 14},
                      .eye = Pose::wide,
                      .slung = true};
    f.group({.at = {24, 36}}, [&] { vuntari::draw(f, spread, vuntari::plain); });
});

// Keeps the appointment even if the star goes out on its way.
class StarsArrival : public Instance {
public:
    void alarm0() override { go_to(roomCloudLevel_1); }
};
OBJECT(StarsArrival, Instance).no_sprite();

class objFallingStar_vunt : public Instance {
public:
    double rotate_speed = 1;
    void created() override {
        // 225 points down and to the left. In the 450 steps until the room changes, the star would
        // get about 318 pixels each way.
        move(1, 225);
        create<StarsArrival>(0, 0).alarm[0] = 450;
    }
    void step() override {
        turn += rotate_speed;
        dust_trail(*this);
    }
};
OBJECT(objFallingStar_vunt, Instance)
    .sprite(sprFallingStar_vunt)
    .touches<objhungovershock5>(&objFallingStar_vunt::destroy);

// ---- By a long, slow fall

static Pose adrift(double sway) {
    // sway runs from -1 to 1 and moves near and far limbs against each other: at 1 the hands are
    // at 15 and 17, at -1 they are at 13 and 19.
    return {.lean = -32,
            .nod = -10,
            .near_foot = {2, 3 + sway},
            .far_foot = {8, 5 - sway},
            .near_hand = {-10, 14 + sway},
            .far_hand = {4, 18 - sway},
            .ears = -20 + 8 * sway,
            .scarf = {-9 + 2 * sway, 24},
            .eye = Pose::shut,
            .slung = true};
}
// The middle pose comes twice, so that the swing passes through it both ways and the loop closes
// without a jump.
POSES(sprVuntari_falling_end, vuntari::plain, adrift(0), adrift(1), adrift(0), adrift(-1));

class objVuntari_falling_end : public Instance {
public:
    void created() override { act(fall()); }
    // One coroutine tells the whole scene, and each co_await hands control back until its time is
    // up. He sinks at 0.4 for 250, which makes 100 pixels, hangs still for 2100, sinks another
    // 180, and then the room changes. The waits add up to 2870.
    Script fall() {
        animation_speed = 0.1;
        co_await after(70);
        move(0.4, 270);
        co_await after(250);
        halt();
        co_await after(2100);
        move(0.4, 270);
        co_await after(450);
        go_to_next_room();
    }
};
OBJECT(objVuntari_falling_end, Instance).sprite(sprVuntari_falling_end);

SPRITE(sprLateHalo, {.width = 18, .height = 9, .origin = {9, 4}}, [](Figure& f, int) {
    f.ring({9, 5}, {7, 2.6}, Gold[2]).ring({9, 4}, {7, 2.6}, Gold[1]).dot({5, 2}, White, 3, 1).outline(Gold[4]);
});

class objHalo : public Instance {
public:
    void created() override { fade_in(*this, 100); }
};
OBJECT(objHalo, Instance).sprite(sprLateHalo);

// ---- One who has waited long enough, and flies on ahead

// A fried tofu, so that nobody takes him for the player. His wings have grown while he waited, and beat with his arms.
static void draw_grown_wings(Figure& f, const Pose& pose) {
    // The wings take their angle from the near hand, so that arms and wings keep time. flapping
    // puts that hand at x = -10 and so fails this test; its y of 11 + 6 * beat then gives a lift
    // of 36 * beat, between 36 and -36. A hand further in counts as rest and gets a fixed 24.
    const bool at_rest = pose.near_hand.x > -10;
    const double lift = at_rest ? 24 : (pose.near_hand.y - 11) * 6;
    for (bool left : {false, true}) draw_wing(f, {.at = {0, -7}, .tilt = lift, .scale = 0.95, .mirrored = left}, Bone);
}
static const Outfit fledged{.skin = Gold,
                            .head = Gold,
                            .bib = Sea,
                            .neck = Outfit::no_scarf,
                            .tool = Outfit::no_tool,
                            .behind = draw_grown_wings,
                            .on_head = vuntari::halo.on_head};

// A crouch of 3 lowers the hips by 3 and leans him by 9; -1 stretches him instead, as in the
// second picture of spr_heaven_sflap2.
static Pose flapping(double beat, double crouch) {
    return {.hips = {0, -crouch},
            .lean = 3 * crouch,
            .nod = -26,
            .near_hand = {-10, 11 + 6 * beat},
            .far_hand = {10, 11 + 6 * beat},
            .ears = 12 * beat,
            .perk = 2,
            .scarf = {-9, 7 - 3 * beat}};
}
POSES(spr_heaven_wait, fledged, {.eye = Pose::half});
POSES(spr_heaven_lookup, fledged, {.lean = -8, .nod = -34, .perk = 2, .eye = Pose::wide});
POSES(spr_heaven_sflap1, fledged, flapping(1, 0), flapping(0, 0), flapping(-1, 1), flapping(0, 0));
POSES(spr_heaven_sflap2, fledged, flapping(1, 3), flapping(-1, -1));

// From where he stands, a run-up along the floor and out at the top.
static const Path pathfly{"pathfly",
                          {{200, 176}, {234, 170}, {268, 150}, {294, 114}, {310, 64}, {318, -6}, {320, -96}}};

class WaitingFlyer : public SceneActor {
public:
    double damage = 2, knockback = 3;

    WaitingFlyer() { amble(*this); }
    void flap(const Sprite& wings, double pace) {
        show(wings, pace);
        dust_burst(*this);
    }
    void take_off() {
        dust_burst(*this);
        grav = vsp = 0;  // or he would come down again where the path ends
        collide = false;
        follow(pathfly.in_room(), 9);
    }
};
OBJECT(WaitingFlyer, SceneActor);

static const Timeline timeline58_mod{"timeline58_mod",
                                     {{0, [](WaitingFlyer& it) { it.show(spr_heaven_wait, 1); }},
                                      {60, [](WaitingFlyer& it) { it.show(spr_heaven_lookup, 1); }},
                                      {100, [](WaitingFlyer& it) { it.flap(spr_heaven_sflap1, 0.2); }},
                                      {140, [](WaitingFlyer& it) { it.flap(spr_heaven_sflap2, 0.1); }},
                                      {170, [](WaitingFlyer& it) { it.take_off(); }}}};

// Takes the list by value, so the moment at 240 joins a copy and timeline58_mod stays without it.
// take_off comes at 170. Measured straight from point to point, pathfly is about 331 long, some 37
// steps at 9, so the flight is over before the room changes.
static std::vector<Moment> then_next_room(std::vector<Moment> moments) {
    moments.emplace_back(240, [](WaitingFlyer&) { go_to_next_room(); });
    return moments;
}
// Must stay below timeline58_mod: within one file such objects are initialised in the order they
// are defined, and this one copies the other's moments.
static const Timeline timeline58{"timeline58", then_next_room(timeline58_mod.moments)};

class obj_heaven_wait : public WaitingFlyer {
public:
    void created() override {
        WaitingFlyer::created();
        perform(timeline58);
    }
};
// The same performance without the last moment: he flies off, and the room stays.
class obj_heaven_wait_mod : public WaitingFlyer {
public:
    void created() override {
        WaitingFlyer::created();
        perform(timeline58_mod);
    }
};
OBJECT(obj_heaven_wait, WaitingFlyer).sprite(spr_heaven_wait);
OBJECT(obj_heaven_wait_mod, WaitingFlyer).sprite(spr_heaven_wait);
