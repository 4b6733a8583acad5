// Zid drops in: out of nowhere, with sushi. She smiles, waves and is gone.
#include "art/figure.h"
#include "effects/effects.h"
#include "framework/kills.h"
#include "framework/room_names.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"

// Draws a small figure in a tall hat from tables of poses and runs her visits. A ZidCall box
// touched by a player creates a visitor, which either hops on the spot (ZidJump) or drops in
// upside down (ZidFall). When the visitor is destroyed it leaves a ZidIdle standing there, which
// smiles, waves and destroys itself, and the sushi is served along the way. Alarms that set the
// next alarm carry the timing, so changing one delay shifts what follows it. The macros turn a
// name, a place and a timing into a registered class.
class objPlayer1;
class objPlayer1_boatleg;
class objPlayer1_juice;
class objSushi;
class objSushi2;
class objTwo_runintro_fade;

// ---- Her looks. Pixels right and up from the point between her soles.

namespace {

// Heights count upwards in a pose and are negated when drawn. The defaults are the plain standing
// pose, so the tables below name only what differs from it.
struct ZidPose {
    double lift = 0, lean = 0, hat = 0;  // the hat nods after her, degrees
    Point near_foot{-2, 0}, far_foot{2.5, 0};
    Point near_hand{-4.5, 7}, far_hand{5, 7};
    enum Eye { calm, smile } eye = calm;
};

// Three equal tones and one darker keep the shading of so small a face nearly flat.
constexpr Ramp face{Pink[1], Pink[1], Pink[1], Pink[2]};

void draw_zid(Figure& f, const ZidPose& pose) {
    // Lift moves the hip but not the sole, so the legs stretch or bend while the feet stay put:
    // with lift -1 the hip is 4 above the ground instead of 5.
    auto leg = [&](double hip, Point sole, const Ramp& cloth) {
        f.limb({hip, -5 - pose.lift}, {sole.x, -2 - sole.y}, 1.3, cloth);
        f.limb({sole.x - 0.5, -0.9 - sole.y}, {sole.x + 1.5, -0.9 - sole.y}, 0.9, Wood);
    };
    auto arm = [&](double shoulder, Point hand, const Ramp& sleeve, const Ramp& skin) {
        f.limb({shoulder, -10.5}, {hand.x, -hand.y}, {1.5, 1.3}, sleeve).ball({hand.x, -hand.y}, 1.3, skin);
    };
    // What is drawn later covers what came before, so the order runs from the far leg and far arm
    // through the near leg and body to the near arm and face.
    leg(1.5, pose.far_foot, far(Earth));
    // The far arm needs the same shift and tilt as the body group below, or it would come off the
    // shoulder when she leans. The legs are outside both groups, so leaning leaves the feet
    // planted.
    f.group({.at = {0, -pose.lift}, .tilt = -pose.lean}, [&] { arm(3, pose.far_hand, far(Bone), Pink[2]); });
    leg(-1.5, pose.near_foot, Earth);
    f.group({.at = {0, -pose.lift}, .tilt = -pose.lean}, [&] {
        f.block({0, -8}, {4, 4}, Bone, 2.8).stroke({{1, -12}, {-1, -9}}, Bone[3]);
        f.dot({-4, -7}, Blood[3], 8, 1).dot({-4, -6}, Blood[4], 8, 1).dot({1, -7}, Blood[2], 2, 3);
        // The hat turns about its own foot at (0, -16) inside the leaning group, so its angle adds
        // to the lean of the body.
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

// Spreads the poses evenly over the frames: with 6 poses and 60 frames, frames 0 to 9 give pose 0
// and frames 50 to 59 give pose 5. Without a frame count each pose is one frame.
template <std::size_t count>
Sprite zid(const char* name, const ZidPose (&poses)[count], int frames = count) {
    // The table is captured by reference and read whenever a frame is drawn, so it has to outlive
    // the sprite. The arrays at namespace scope do.
    return {name, zid_shape(frames), [&poses, frames](Figure& f, int frame) {
                f.group({.at = zid_shape(1).origin}, [&] { draw_zid(f, poses[frame * int(count) / frames]); });
            }};
}

// ZidJump::step() picks picture 0 for the air and picture 2 for the ground by number, and the fall
// below borrows poses 0 and 1, so the order must stay.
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
// The second three poses repeat the stride of the first three with near and far foot changing
// places, and lift goes 0, -1, 1 in both halves.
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
// The picture is as tall as the whole fall, with its origin at the bottom where she lands. The
// body box stays there in every frame, 10 wide and 24 high, however high up she is drawn.
constexpr Sprite::Shape fall_shape{.width = 64,
                                   .height = falls_from,
                                   .origin = {32, falls_from - 1.0},
                                   .frames = fall_frames,
                                   .body = {27, falls_from - 25.0, 37, falls_from - 1.0}};
auto falling = [](Figure& f, int frame) {
    if (frame == 0) return;  // nobody there yet
    // Puts her soles the given number of pixels above the landing point. At a tilt of 180 her hat
    // hangs below them, so upside down she needs about her own height of room.
    auto at = [&](double up, double tilt, const ZidPose& pose) {
        f.group({.at = {32, falls_from - 1 - up}, .tilt = tilt}, [&] { draw_zid(f, pose); });
    };
    ZidPose straight{.near_foot = {-1.5, 0}, .far_foot = {1.5, 0}, .near_hand = {-4, 7}, .far_hand = {4, 7}};
    if (frame < lands) {
        // The squared share of the way makes her speed up as she falls. At frame 15 the way is
        // 0.5, so her soles are 30 + 160 * 0.75 = 150 above the ground.
        double way = double(frame) / lands;
        at(30 + (falls_from - 30) * (1 - way * way), 180, straight);
    } else if (frame < lands + 14) {
        // She sticks at 26, 4 lower than where the fall was heading, and quivers. The sign changes
        // with each frame while the swing shrinks over 8 frames: -5 at frame 30, about 4.4 at 31,
        // 0 from 38 on.
        double shiver = frame < lands + 8 ? (frame % 2 ? 5 : -5) * (1 - (frame - lands) / 8.0) : 0;
        at(26, 180 + shiver, straight);
    } else if (frame < lands + 20) {
        // Frames 44 to 49 give turns of 1/7 to 6/7. The tilt goes from 180 towards 0 and the
        // height from 30 towards 0, with the sine adding a hop of up to 8 in between.
        double turn = (frame - lands - 13) / 7.0;
        at(30 * (1 - turn) + 8 * std::sin(turn * std::numbers::pi), 180 * (1 - turn), jump[0]);
    } else {
        // Frames 50 to 52 crouch and 53 to 55 stand. The last pose is the first one of
        // sprTwo_Idle, so the change to the idle object doesn't show.
        at(0, 0, frame < lands + 23 ? jump[1] : idle[0]);
    }
};

}

// The variable's own name also becomes the sprite's name, so the two can't drift apart.
#define ZID(name, ...) const Sprite name = zid(#name, __VA_ARGS__)
ZID(sprTwo_jump, jump);
ZID(sprTwo_Idle, idle);
ZID(sprTwo_idlesmile, smile);
ZID(sprTwo_idlesmilefall, smile);
ZID(sprTwo_idlebye, bye, 60);
ZID(sprTwo_idlebyefall, bye, 60);
// Six poses over 24 frames hold each pose for 4 frames.
ZID(sprTwo_RUN, run, 24);
SPRITE(sprTwo_fall, fall_shape, falling);

// ---- She stands there, smiles, waves

class ZidIdle : public Instance {
public:
    // The two sprites are kept as references, so only sprites that outlive the instance may be
    // passed in, such as the global ones here.
    ZidIdle(double side, const Sprite& smile = sprTwo_idlesmile, const Sprite& bye = sprTwo_idlebye)
        : side(side), smile(smile), bye(bye) {}
    void created() override {
        animation_speed = 0.1;
        // A side of -1 mirrors the figure and 1 leaves it as drawn.
        stretch.x = side;
        alarm[0] = 30;
    }
    void alarm0() override {
        show(smile, 0.1);
        alarm[1] = 30;
    }
    void alarm1() override {
        // At speed 1 the 60 frames of the wave last just as long as the alarm of 60. Change one
        // and the wave is cut short or begins again.
        show(bye, 1);
        alarm[2] = 60;
    }
    void alarm2() override {
        // The puff is raised 12 pixels because y is at her soles.
        dust_puff(x, y - 12, sprDust, 8);
        destroy();
    }

private:
    double side;
    const Sprite &smile, &bye;
};

#define ZID_IDLE(name, ...)              \
    class name : public ZidIdle {        \
    public:                              \
        name() : ZidIdle(__VA_ARGS__) {} \
    };                                   \
    OBJECT(name, Instance).sprite(sprTwo_Idle)
ZID_IDLE(objTwo_Idle, -1);
ZID_IDLE(objTwo_Idle_noscale, 1);
ZID_IDLE(objTwo_fallidle, 1, sprTwo_idlesmilefall, sprTwo_idlebyefall);
ZID_IDLE(objTwo_fallidle_1, -1, sprTwo_idlesmilefall, sprTwo_idlebyefall);

// ---- Her visits

struct Visit {
    const Type& stays;  // who stands there afterwards
    const Type* sushi = nullptr;
    Point at{};  // the sushi, in the room
};

class ZidBody : public objEntity {
public:
    // Held by value, since the macros pass a visit that is gone once the constructor returns.
    const Visit visit;
    explicit ZidBody(const Visit& visit) : visit(visit) {
        // Huge hit points, no damage and no fall damage keep her alive until her own timers end
        // the visit.
        hp = 1e9;
        can_damage = false;
        fall_damage = fall_damage_min_speed = fall_damage_max_speed = 0;
    }

protected:
    void serve() const {
        // A visit without a sushi type is allowed and serves nothing.
        if (!visit.sushi) return;
        create(*visit.sushi, visit.at.x, visit.at.y);
        hit_flash(visit.at);
    }
};

struct Timing {
    int wait = 50, stands = 40;  // frames before the jump and after it
    const Sound* sound = &snd_spring;
    std::string_view leaves_on{};  // the layer; her own when not given
};

// Waits, hops, stands and is destroyed: by default 50 + 40 + 40 = 130 frames. The handover happens
// in destroyed(), so the idle object and the sushi also come if she is destroyed earlier.
class ZidJump : public ZidBody {
public:
    ZidJump(const Visit& visit, const Timing& timing = {}) : ZidBody(visit), timing(timing) {}
    void created() override {
        ZidBody::created();
        alarm[0] = timing.wait;
    }
    void alarm0() override {
        move(3, 90);  // against her own weight: she hops
        // A timing may set the sound to nullptr for a silent jump, as objTwo_jump_4 does.
        if (timing.sound) play(*timing.sound);
        alarm[1] = 40;
    }
    void alarm1() override {
        halt();
        alarm[2] = timing.stands;
    }
    void alarm2() override { destroy(); }
    // The picture follows the vertical speed and not the animation: above 1 either way she is in
    // the air, otherwise she stands.
    void step() override { frame = std::abs(vsp) > 1 ? 0 : 2; }
    void end_step() override {
        objEntity::end_step();
        // Only a landing faster than 1 raises dust, so resting on the floor doesn't.
        if (collide_y && previous_vsp > 1) landing_puff(x, y);
    }
    void destroyed() override {
        // The idle object takes over her depth unless the timing names a layer.
        create(visit.stays, x, y).depth = timing.leaves_on.empty() ? depth : layer(timing.leaves_on);
        serve();
    }

private:
    const Timing timing;
};

// Unlike the jump, it serves from alarm1 and not from destroyed(). If it is destroyed before that
// alarm, the idle object still appears but no sushi does.
class ZidFall : public ZidBody {
public:
    using ZidBody::ZidBody;
    void created() override {
        ZidBody::created();
        alarm[0] = 50;
    }
    void alarm0() override {
        animation_speed = 1;
        play(penfall);
        // At one picture a frame this serves the sushi around picture 37, about 7 after she hits
        // the ground and well before the 56 pictures are over.
        alarm[1] = 37;
    }
    void alarm1() override { serve(); }
    void step() override {
        // This relies on an animation speed of 1, where picture 30 lasts a single step. At a
        // slower speed the puff would repeat.
        if (whole(frame) == lands) landing_puff(x, y);
    }
    void animation_end() override {
        animation_speed = 0;
        frame = 20;
        destroy();
    }
    void destroyed() override { create(visit.stays, x, y).depth = depth; }
};

// The x and y are the sushi's place in the room, not hers. Timing is optional, and __VA_OPT__ adds
// its comma only when it is given. No semicolon ends the macro, so calls such as depth(501) can be
// chained on.
#define ZID_JUMP(name, idle, sushi, x, y, ...)       \
    class name : public ZidJump {                    \
    public:                                          \
        name()                                       \
            : ZidJump({                              \
                  info<idle>, &info<sushi>, { x, y } \
              } __VA_OPT__(, ) __VA_ARGS__) {}       \
    };                                               \
    OBJECT(name, objEntity).sprite(sprTwo_jump).depth(301)
#define ZID_FALL(name, idle, sushi, x, y)                       \
    class name : public ZidFall {                               \
    public:                                                     \
        name() : ZidFall({info<idle>, &info<sushi>, {x, y}}) {} \
    };                                                          \
    OBJECT(name, objEntity).sprite(sprTwo_fall).depth(301)

// The trigger below creates her at (2439, 92), so the sushi appears 11 to the left of that point
// and 20 above it.
ZID_JUMP(objTwo_jump, objTwo_Idle, objSushi, 2428, 72);
ZID_JUMP(objTwo_jump2, objTwo_Idle, objSushi, 1958, 104);
ZID_JUMP(objTwo_jump_4, objTwo_Idle, objSushi, 3449, 120, {.sound = nullptr}).depth(501);
ZID_FALL(objTwo_fallice, objTwo_fallidle_1, objSushi2, 1909, 152);
ZID_FALL(objTwo_fallwater, objTwo_fallidle, objSushi2, 2988, 136);

// When he is nearly beaten she comes at once, on the far side of the arena.
static constexpr Timing at_once{.wait = 1, .stands = 35, .leaves_on = "Instances_1"};
ZID_JUMP(objTwo_jump_domoleft, objTwo_Idle_noscale, objSushi2, 43, 168, at_once);
ZID_JUMP(objTwo_jump_domoright, objTwo_Idle, objSushi, 309, 168, at_once);
ZID_JUMP(objTwo_jump_yellowleft, objTwo_Idle_noscale, objSushi2, 43, 136, at_once);
ZID_JUMP(objTwo_jump_yellowright, objTwo_Idle, objSushi, 309, 136, at_once);

class objTwo_fall : public ZidFall {
public:
    objTwo_fall() : ZidFall({info<objTwo_fallidle>, &info<objSushi2>, {73, 56}}) {}
    void created() override {
        ZidFall::created();
        // Destroying her here runs destroyed() before alarm1 can ever fire, which is why the idle
        // object comes without the sushi.
        if (kill_counter_get() >= 104) destroy();  // still waves, but brings nothing
    }
};
OBJECT(objTwo_fall, objEntity).sprite(sprTwo_fall).depth(301);

// ---- What calls her. The more he has killed, the fewer are left.

struct Call {
    double gone_at = 1e9;  // kills
    const Type* visitor = nullptr;
    Point at{};
};

class ZidCall : public Instance {
public:
    explicit ZidCall(const Call& call = {}) : call(call) {}
    void created() override {
        // The count is read once, when the box is created, so kills made later in the room don't
        // remove it.
        if (kill_counter_get() >= call.gone_at) remove();
    }
    // Takes the visitor as given, so a kind without one must not be wired to a touch.
    // objTwoTrigger_4 and objTwoTrigger_6 have neither.
    void answer(Instance&) {
        create(*call.visitor, call.at.x, call.at.y).depth = 301;
        // Several boxes of one kind may stand in a room. They go together, so the same visitor
        // isn't called twice.
        for (Instance& each : all(type)) each.destroy();
    }

private:
    const Call call;
};
OBJECT(ZidCall, Instance).box(0, 0, 16, 16);

#define ZID_CALL(name, ...)                \
    class name : public ZidCall {          \
    public:                                \
        name() : ZidCall({__VA_ARGS__}) {} \
    };                                     \
    OBJECT(name, ZidCall)
ZID_CALL(objTwoTrigger, 1e9, &info<objTwo_jump>, {2439, 92})
    .touches<objPlayer1>(&objTwoTrigger::answer)
    .touches<objPlayer1_boatleg>(&objTwoTrigger::answer)
    .touches<objPlayer1_juice>(&objTwoTrigger::answer);
// Gone at 140 kills or more; at 139 she still comes.
ZID_CALL(objTwoTrigger_2, 140, &info<objTwo_jump2>, {1970, 124})
    .touches<objPlayer1>(&objTwoTrigger_2::answer)
    .touches<objPlayer1_boatleg>(&objTwoTrigger_2::answer)
    .touches<objPlayer1_juice>(&objTwoTrigger_2::answer);
ZID_CALL(objTwoTrigger_3, 168, &info<objTwo_fallice>, {1920, -14}).touches<objPlayer1>(&objTwoTrigger_3::answer);
ZID_CALL(objTwoTrigger_4, 212);  // she never came
ZID_CALL(objTwoTrigger_5, 242, &info<objTwo_fallwater>, {3000, -20}).touches<objPlayer1>(&objTwoTrigger_5::answer);
ZID_CALL(objTwoTrigger_6, 282);

// ---- In the opening she leaves to the right, and takes the light along

class objTwo_runintro : public Instance {
public:
    void created() override {
        animation_speed = 0.9;
        move(2, 0);
        dust_burst(*this);
        alarm[0] = 250;
    }
    // At a speed of 2 she has covered about 500 pixels when the fade begins.
    void alarm0() override { create<objTwo_runintro_fade>(175, 112); }
};
OBJECT(objTwo_runintro, Instance).sprite(sprTwo_RUN).depth(-93);

class objTwo_jumpintro : public ZidJump {
public:
    // The visit has no sushi, and she jumps only after 1400 frames.
    objTwo_jumpintro() : ZidJump({info<objTwo_runintro>}, {.wait = 1400}) {}
    // Replaces the handover of ZidJump, so the runner keeps its registered depth of -93 and isn't
    // given that of the jumper.
    void destroyed() override { create<objTwo_runintro>(x, y); }
};
OBJECT(objTwo_jumpintro, objEntity).sprite(sprTwo_jump);
