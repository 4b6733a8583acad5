// The two who guard the road block, what falls on them, and how long it takes until anybody is fit for a chase.
#include "worlds/frost/leaving/road_watch.h"

#include "art/lettering.h"
#include "art/remains.h"
#include "cast/officer_pictures.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "physics/senses.h"
#include "physics/tumbler.h"
#include "runtime/canvas.h"
#include "runtime/timeline.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/frost/decor.h"
#include "worlds/picnic/escape/poses.h"

class objExplosionInvisible_iceboss;
class objShake;
class objroadclosed;

// ---- The watch

namespace {

constexpr OfficerLook tom{.rank = OfficerLook::tom};
// Both timelines use it, so the two go down together. It is 29 frames after obj_falldown2 starts
// to drop, if all of them are created at once.
constexpr int bowled_over = 439;  // the frame: just before the barrier breaks, so that its blast finds them down

// They look up: a little, further, and at last straight.
Sprite looking_up(const char* name, int stage, OfficerLook look) {
    // Stage 0 is the idle loop, four poses of 12 frames each. Stage 3 shivers over 6 frames, and
    // the two between are still pictures.
    const int frames = stage == 0 ? 48 : stage == 3 ? 6 : 1;
    return {name, {.width = 40, .height = 38, .origin = {20, 29}, .frames = frames}, [=](Figure& f, int frame) {
                // Whole-number division: 0 for frames 0 to 2 and 1 for 3 to 5, which moves foot
                // and hand by one pixel. Only the last pose uses it.
                const double shiver = frame / 3;
                // All four poses are built for every frame, whatever the stage, so frame / 12 has
                // to be a valid idle index in the other stages too. Their frames stay below 6,
                // which gives 0.
                const OfficerPose poses[] = {officer::idle[frame / 12],
                                             {.tilt = -3, .nod = -16},
                                             {.tilt = -9, .nod = -26, .near_hand = {-8, 24}},
                                             {.lift = -1,
                                              .tilt = -12,
                                              .nod = -42,
                                              .near_foot = {-4 - shiver, 0},
                                              .near_hand = {-8, 13 + shiver},
                                              .far_hand = {9, 14},
                                              .eye = OfficerPose::wide,
                                              .mouth_open = true}};
                // Mirrored, because they look left. The group stands at the feet, 8 pixels below
                // the origin of the sprite.
                f.group({.at = {20, 37}, .mirrored = true}, [&] { officer::draw(f, poses[stage], look); });
            }};
}

// Thrown with its origin at the ground.
constexpr Sprite::Shape knocked{.width = 38, .height = 32, .origin = {19, 30}, .frames = 3, .body = {11, 19, 27, 31}};
Frames knocked_out(OfficerLook look) {
    // look is captured by value, as the painter may run long after this function has returned.
    return corpse([look](Figure& f) {
        officer::draw(f, {.near_hand = {-7, 12}, .far_hand = {8, 15}, .eye = OfficerPose::shut, .mouth_open = true},
                      look);
    });
}

}

const Sprite sprOfficerIdleLeft = looking_up("sprOfficerIdleLeft", 0, {});
const Sprite sprOfficeridle_lookupl = looking_up("sprOfficeridle_lookupl", 1, {});
const Sprite sprOfficeridle_lookupl2 = looking_up("sprOfficeridle_lookupl2", 2, {});
const Sprite sprOfficeridle_lookupl3 = looking_up("sprOfficeridle_lookupl3", 3, {});
// The sheriff has no stage 0 here; obj_icesheriff_intro::draw takes sprSheriffIdleLeft for that.
// tom is constexpr, so it is ready before these are built.
const Sprite sprSheriffidle_lookupl = looking_up("sprSheriffidle_lookupl", 1, tom);
const Sprite sprSheriffidle_lookupl2 = looking_up("sprSheriffidle_lookupl2", 2, tom);
const Sprite sprSheriffidle_lookupl3 = looking_up("sprSheriffidle_lookupl3", 3, tom);
SPRITE(sprpolice_ice_fall, knocked, knocked_out({}));
SPRITE(sprsheriff_ice_fall, knocked, knocked_out(tom));

// Moves Tumbler's step to the end of the frame, behind its end_step; the ordinary step only keeps
// the body in the room. Calling Tumbler::step there as well would run it twice a frame.
class objpolice_ice_fall : public Tumbler {
public:
    objpolice_ice_fall() { can_damage = false; }
    void step() override { stay_in_room(*this); }
    void end_step() override {
        Tumbler::end_step();
        Tumbler::step();
    }
};
OBJECT(objpolice_ice_fall, Tumbler).sprite(sprpolice_ice_fall);

// clang-format off
const Timeline timeline93_police{"timeline93_police", {
    {140, [](Instance& a) { a.show(sprOfficeridle_lookupl, 1); }},
    {270, [](Instance& a) { a.show(sprOfficeridle_lookupl2, 1); }},
    {372, [](Instance& a) { a.show(sprOfficeridle_lookupl3, 1), play(snd_lockopen); }},
    {bowled_over, [](Instance& a) { create<objpolice_ice_fall>(285, 167).facing = -1, a.destroy(); }},
}};
// Shows the officer's sprites all the same; draw() swaps them for the sheriff's. A pose added here
// needs a pair there too, or he falls back to sprSheriffIdle. He looks straight up at 404, six
// frames before the ball moves.
const Timeline timeline93_sheriff{"timeline93_sheriff", {
    {175, [](Instance& a) { a.show(sprOfficerIdleLeft, 1); }},
    {225, [](Instance& a) { a.show(sprOfficeridle_lookupl, 1); }},
    {320, [](Instance& a) { a.show(sprOfficeridle_lookupl2, 1); }},
    {404, [](Instance& a) { a.show(sprOfficeridle_lookupl3, 1); }},
    {bowled_over, [](Instance& a) { create<objpolice_ice_fall>(238, 175).sprite = &sprsheriff_ice_fall, a.destroy(); }},
}};
// clang-format on

class obj_icepolice_intro : public Instance {
    void created() override { perform(timeline93_police); }
};
OBJECT(obj_icepolice_intro, Instance).sprite(sprOfficerIdleLeft);

// Goes through an officer's motions, in his own hat and coat.
class obj_icesheriff_intro : public Instance {
public:
    void created() override {
        animation_speed = 0.08;
        perform(timeline93_sheriff);
    }
    void draw(Canvas& canvas) override {
        // Worn as long as sprite is none of the poses below, that is, until the timeline first
        // turns him left at 175.
        const Sprite* worn = &sprSheriffIdle;
        for (auto [pose, his] : {std::pair{&sprOfficerIdleLeft, &sprSheriffIdleLeft},
                                 {&sprOfficeridle_lookupl, &sprSheriffidle_lookupl},
                                 {&sprOfficeridle_lookupl2, &sprSheriffidle_lookupl2},
                                 {&sprOfficeridle_lookupl3, &sprSheriffidle_lookupl3}})
            if (sprite == pose) worn = his;
        // The two strips may differ in length, so the frame is scaled: frame 24 of the 48 in
        // sprOfficerIdleLeft becomes the middle of his own strip. With equal lengths it stays as
        // it is.
        canvas.sprite(*worn, frame * worn->frames / sprite->frames, x, y);
    }
};
OBJECT(obj_icesheriff_intro, Instance).sprite(sprOfficerIdle);

// ---- What falls

// Vuntari, with all the snow that the pipe had in it. (0, 0) is the middle of the ball.
static void draw_snowball(Figure& f, bool awake) {
    for (int side : {-1, 1}) f.limb({side * 5.0, -12}, {side * 7.0, -21}, {3.4, 0.7}, Lilac);
    f.group({.at = {12, -4}, .tilt = 50}, [&] {
        f.limb({-3, 0}, {12, 0}, 0.8, Wood).flat({{7, -2}, {10, -2}, {10, 1.5}, {13.5, 6}, {4, 6}, {7, 1.5}}, Steel[2]);
        f.flat({{13, 5}, {13.5, 6}, {9, 7.4}, {4, 6}, {4.5, 5}}, White);
    });
    f.limb({{-12, 2}, {-17, -2}, {-18, -8}, {-21, -11}}, 1.4, Gold);
    f.part([&] {
        constexpr Ramp snow{White, old_snow[1], old_snow[2], old_snow[3]};
        // Nine lumps, 40 degrees apart. They reach 10.5 + 4.6 = 15.1 from the middle, so they
        // stand out 1.6 beyond the ball that is drawn over them.
        for (int lump = 0; lump < 9; lump++) f.ball(polar(10.5, 40 * lump + 10), 4.6, snow);
        f.ball({0, 0}, 13.5, snow);
    });
    f.ball({0, -3}, {7, 5}, old_snow[4]).ball({0, -2.5}, {6, 4}, Lilac[2]);
    for (double x : {-4, 1}) {
        if (awake)
            f.dot({x, -5}, White, 3, 4).dot({x + 1, -3}, Ink, 1, 2);
        else
            f.dot({x, -3}, Ink, 3, 1);
    }
    for (double x : {-6, 6}) f.ball({x, 12}, {3.4, 2.4}, Wood);
}
// Frame 0 is asleep and frame 1 awake. The body box is about the size of the ball alone, so the
// parts that stick out touch nothing.
SPRITE(spr_falldown2, {.width = 52, .height = 42, .origin = {25, 24}, .frames = 2, .body = {13, 12, 37, 38}},
       [](Figure& f, int frame) {
           f.group({.at = {25, 24}}, [&] { draw_snowball(f, frame == 1); });
       });

// Ends the fall: touching it runs obj_falldown2::land.
MARKER(objdestroysnowball);

class obj_falldown2 : public Instance {
public:
    // Height grows downwards, so the ball is invisible until it has passed this line.
    static constexpr double out_of_the_pipe = 78;

    void created() override {
        // Awake, and held there by the zero speed; otherwise the strip would run on into the
        // sleeping frame.
        frame = 1;
        animation_speed = 0;
        act(fall());
    }
    void draw(Canvas& canvas) override {
        if (y > out_of_the_pipe) draw_self(canvas);
    }
    void land() {
        // Asked before halt(), since the touch can be reported again while the ball lies there.
        // Only the first one finds it moving and raises dust.
        if (speed != 0) dust_burst(*this, sprDust, 0.75, scattered);
        halt();
    }
    // Leaves the speed alone, so the ball goes on through the road block until land() stops it.
    void smash() {
        create<objExplosionInvisible_iceboss>(x, y);
        create<objShake>(x, y);
        play(snd_iceblow);
    }

private:
    // Falls 10 a frame for 10 frames, about 100 pixels, then 5 a frame. The marker must lie beyond
    // those 100, for the second move would set a landed ball going again. The room changes after
    // 410 + 10 + 150 = 570 frames, 131 after the watch is bowled over.
    Script fall() {
        co_await after(410);
        move(10, 270);
        co_await after(10);
        move(5, 270);
        co_await after(150);
        go_to(roomLevel_FBWB_end_wait);
    }
};
OBJECT(obj_falldown2, Instance)
    .sprite(spr_falldown2)
    .depth(-5)
    .touches<objdestroysnowball>(&obj_falldown2::land)
    .touches<objroadclosed>(&obj_falldown2::smash);

// ---- The card

// An egg timer runs out, and he thaws.
SPRITE(spr5min, {.width = 260, .height = 130, .origin = {130, 65}, .frames = 6, .animation_speed = 0.058},
       [](Picture& picture, int frame) {
           draw_tofu_word(picture, "Five minutes later", {130, 112}, {.height = 15, .ramp = Sea});
           Figure f(picture);
           // From 0 on the first frame to 1 on the last of the six.
           const double run = frame / 5.0;
           f.group({.at = {100, 50}}, [&] {
               f.part([&] {
                   f.form({{-14, -32, cusp},
                           {14, -32, cusp},
                           {13, -15},
                           {2.5, 0},
                           {13, 15},
                           {14, 32, cusp},
                           {-14, 32, cusp},
                           {-13, 15},
                           {-2.5, 0},
                           {-13, -15}},
                          far(Sea));
                   // The upper sand sinks from -20 by 16 * run, to -7.2 on the fifth frame, and is
                   // gone on the last. The heap below rises by the same 16, from 26 to 10.
                   if (run < 1)
                       f.patch({{-16, -20 + 16 * run, cusp}, {16, -20 + 16 * run, cusp}, {0, 6, cusp}}, Gold[2]);
                   f.patch({{-22, 34, cusp}, {0, 26 - 16 * run}, {22, 34, cusp}}, Gold[2]);
               });
               if (run < 1) f.dot({0, 0}, Gold[1], 1, 28);
               f.line({{-10, -28}, {-10, -19}, {-7, -13}}, Sea[1]);
               for (int side : {-1, 1}) f.limb({side * 19.0, -33}, {side * 19.0, 33}, 1.8, Wood);
               for (int side : {-1, 1}) f.block({0, side * 35.0}, {24, 3}, Wood, 6);
           });
           // The puddle spreads from 16 to 30 to each side as he thaws; he opens his eyes on the
           // fifth frame.
           f.ball({162, 86}, {16 + 14 * run, 3}, Sea[3]);
           f.group({.at = {162, 71}}, [&] { draw_snowball(f, frame >= 4); });
           // The three drops are a phase apart: each falls 5 pixels a frame and starts again at
           // the top after three.
           for (int drop = 0; drop < 3; drop++) f.dot({147.0 + 14 * drop, 72.0 + (frame + drop) % 3 * 5}, Sea[2], 1, 2);
           f.outline(Colour{});
       });

// Only a neutral run sees it. The harmless are off at once, and for the worst there is a silence.
class obj5min : public Instance {
public:
    void created() override {
        const double kills = kill_counter_get();
        visible = kills != 0 && kills != frost_total;
        // At 0.058 a frame the card reaches its last picture after about 87 frames and would start
        // over after about 104, so 100 shows the timer run out and leaves before it turns back.
        // Change the two together.
        alarm[0] = kills == 0 ? 1 : 100;
    }
    void alarm0() override { go_to(roomLevel_FBWB_end4); }
};
OBJECT(obj5min, Instance).sprite(spr5min);

// Reached from the script of obj_falldown2 and left by the alarm of obj5min. Bodies of the watch
// that came along into this room are removed, so that none lies across the card.
ROOM(roomLevel_FBWB_end_wait, Nowhere) {
    plan.place<obj5min>(176, 112).entry([] {
        loop(snd_kaizo2level);
        stop(snd_windblow);
        destroy_all<objpolice_ice_fall>();
    });
}
