// He comes back for the sushi: up through her blast, down out of the clouds, and once straight through her.
#include "worlds/mind/queen/super_form.h"

#include "art/figure.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "runtime/timeline.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/mind/queen/loss.h"

class objBlast;
class objDemonQueenCopy_final;
class objShake_step_mod;
class Heights;
class supervuntari;
class supervuntari2;

// A lower depth is drawn nearer, so this puts him before the rest of the scene.
constexpr double in_front = -1e5;

// ---- What is said, and for how long; no key turns these pages

static const Lines a_hostess_at_a_loss = {{"But I had put the LID o-", nullptr, &so_demonqueenchat}};
static const Lines a_question = {{"What is this?#Who ORDERED this?", nullptr, &so_demonqueenchat}};
static const Lines a_complaint = {{"THIS IS NOT A GAME!#STOP PLAYING WITH YOUR FOOD!", nullptr, &so_vuntarichat}};

static constexpr auto close_the_box = [](Instance&) { textbox_put_away(); };
// Hands control from the queen's timeline to him: alarm 0 starts his rise 100 steps later.
static constexpr auto let_him_look_up = [](Instance&) { set_alarm<supervuntari>(0, 100); };
static constexpr auto let_him_dive_on = [](Instance&) { set_alarm<supervuntari2>(1, 1); };

// Moments are steps from the call of perform. The first line stands from 1 to 110, the second from
// 130 to 270, with a breath between. Closing the box shares a moment with the cue and is listed
// before it.
const Timeline timeline_demonqueendefeat{"timeline_demonqueendefeat",
                                         {{1, [](Instance&) { talk(a_hostess_at_a_loss); }},
                                          {110, close_the_box},
                                          {130, [](Instance&) { talk(a_question); }},
                                          {270, close_the_box},
                                          {270, let_him_look_up}}};

// The same pattern for his own line, from 20 to 190; its last entry sets alarm 1, which starts
// dive_on.
const Timeline timeline_supervuntari{
    "timeline_supervuntari",
    {{20, [](Instance&) { talk(a_complaint); }}, {190, close_the_box}, {190, let_him_dive_on}}};

class obj_automated_message : public Instance {
public:
    void created() override { perform(timeline_demonqueendefeat); }
};
OBJECT(obj_automated_message, Instance).no_sprite();

// ---- What he leaves behind

SPRITE(sprFallenFeather, {.width = 18, .height = 18, .origin = {9, 9}, .frames = 8}, [](Figure& f, int frame) {
    f.group({.at = {9, 9}, .tilt = 35 * wave(frame, 8)}, [&] {
        f.form({{-8, 0, cusp}, {-3, -2.5}, {4, -2.5}, {8, 0.5, cusp}, {3, 2}, {-4, 1.5}},
               {White, White, Cream, Gold[1]}, {.puff = 0.4});
        f.patch({{4.5, -4, cusp}, {9, -4, cusp}, {9, 4, cusp}, {3.5, 4, cusp}}, Gold[2])
            .line({{-8, 0}, {3, 0}}, Gold[1]);
    });
    f.outline(Gold[4]);
});

class FallenFeather : public Instance {
public:
    void created() override {
        // One random phase sets both the picture and the swing, and both take 60 steps to come
        // round, so tilt and sideways drift stay matched. A phase of 30 starts at frame 4 of 8.
        phase = random(60);
        frame = phase / 60 * sprite->frames;
        animation_speed = sprite->frames / 60.0;
    }
    void step() override {
        age++;
        // The fall adds up step by step, while x is worked out afresh from start, so the feather
        // swings about one line and cannot stray. The fall quickens and slows twice in a swing.
        y += 0.65 + 0.3 * wave(age + phase, 30);
        x = start.x + 14 * wave(age + phase, 60);
    }

private:
    int age = 0;
    double phase = 0;
};
OBJECT(FallenFeather, Instance).sprite(sprFallenFeather).depth(-30);

// ---- Before her

class supervuntari : public Instance {
public:
    void created() override {
        animation_speed = 0.15;
        create<objShake_step_mod>(x, y);
        play(supervuntaritheme);
        play(supervuntaribreak);
        // Starts the queen's side of the scene: her alarm 3 runs lose_the_thread, whose timeline
        // in the end sets this object's alarm 0.
        set_alarm<objDemonQueenCopy_final>(3, 150);
        global.textbox_input_disabled = true;
    }
    void step() override {
        age++;
        dust_burst(*this, sprSparkle_gold_1, 0.75, scattered);
    }
    void draw(Canvas& canvas) override {
        // His light goes out as he leaves by the top: full at y 0, half at -150, none from -300
        // upwards.
        const double seen = std::clamp(1 + y / 300, 0.0, 1.0);
        // Twice as strong when he appears, 1.37 times after 24 steps, and then settling to 1.
        draw_radiance(canvas, place(), seen * (1 + std::exp(-age / 24.0)), age);
        draw_scarf_of_light(canvas, place() + Point{0, -8}, speed > 0 ? Point{8, 120} : Point{84, 18}, 6, age);
        draw_self(canvas);
    }
    void alarm0() override { act(rise()); }

private:
    int age = 0;
    // The blast is called up as he takes off, with its picture replaced by sprRedStroke. Her alarm
    // 5 gives her the startled picture a step later.
    Script rise() {
        show(sprVuntarisuper_lookup, 0.2);
        co_await after(100);
        show(sprVuntarisuper_lookup_wingdown, 0.3);
        create(info<objBlast>, 272, 112).sprite = &sprRedStroke;
        move(7, 90);
        set_alarm<objDemonQueenCopy_final>(5, 1);
        // They start above the top edge at y -48, -22 and -36, so that they drift in one after
        // another.
        for (double off : {-34, -8, 22}) create<FallenFeather>(x + off, -14 - std::abs(off));
        co_await after(150);
        go_to(roomShadowLevel_neutralfinalboss_Final2);
    }
};
OBJECT(supervuntari, Instance).sprite(sprVuntarisuper).depth(in_front);

// ---- Out of the clouds

class supervuntari2 : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        move(5, 225);
        act(dive());
    }
    void step() override {
        age++;
        sparkle_trail(*this);
    }
    void draw(Canvas& canvas) override {
        // The close pictures show him 30 below his place, so the light has to be moved down with
        // them.
        const Point him = place() + close_by;
        draw_radiance(canvas, him, 1.5, age);
        draw_scarf_of_light(canvas, him + Point{0, -10}, speed > 0 ? Point{140, -140} : Point{130, 24}, 9, age);
        draw_self(canvas);
    }
    void alarm1() override { act(dive_on()); }

private:
    int age = 0;
    // After 150 steps he stops to shout. The timeline closes the box at 190 and then sets alarm 1,
    // which carries on the dive along the same line.
    Script dive() {
        co_await after(150);
        halt();
        show(sprVuntarisuper_shout, 0.2);
        perform(timeline_supervuntari);
        create<objShake_step_mod>(x, y);
    }
    Script dive_on() {
        textbox_put_away();
        show(sprVuntarisuper_dive, 0.2);
        move(5, 225);
        co_await after(100);
        go_to(roomShadowLevel_neutralfinalboss_Final3);
    }
};
OBJECT(supervuntari2, Instance).sprite(sprVuntarisuper_dive).depth(in_front);

// From here 150 steps at 5 along the diagonal take him 530 left and 530 down, which halts him at
// about (176, 112), the spot where the queen stands in the next room.
ROOM(roomShadowLevel_neutralfinalboss_Final2, Nowhere) { plan.place<Heights>(0, 0).place<supervuntari2>(706, -418); }
