// The cell again, with a chair. She rises out of him; the police see to themselves; he calls his friends.
#include "cast/officer_pictures.h"
#include "cast/queen_head.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "story/endings/neutral/party.h"
#include "story/endings/neutral/station.h"
#include "story/endings/pacifist/chair.h"
#include "story/endings/pacifist/clay_remnant.h"
#include "story/endings/pacifist/speeches.h"
#include "story/endings/witnesses.h"
#include "worlds/picnic/escape/poses.h"
#include "worlds/prison/cell/cell.h"

class bossestextcontroller;
class ClayToCome;
class obj_pac_rainbow_sound_manager;
class objDemonRise;
class objOfficer_ending_runl;
class objOfficer_ending_runr;
class objorb1_TRUE;
class objorb2_TRUE;
class objShake;
class objShake_demon;

namespace {

constexpr Point chair{176, 192};
constexpr double floor_of_the_friends = 194;  // a little further forward
// Steps of the two timelines. She is created at 530 with her alarm set to rise, 345, so she bursts
// at about 530 + 345 = 875. His later poses and Tom's are reckoned from these names, so a longer
// rise moves all three together.
constexpr int lets_go = 450, comes_out = 530, rise = 345, bursts = comes_out + rise;

}

// ---- He

const Timeline PrisonPass_ending{"PrisonPass_ending",
                                 {pose(0, sprVuntarichair_2bounce_new, 0.2),
                                  pose(150, sprVuntarichair_3_new),
                                  pose(200, sprVuntarichair_4, 0.2),
                                  pose(270, sprVuntarichair_5),
                                  pose(320, sprVuntarichair_release, 0.1),
                                  pose(359, sprVuntarichair_releasewait),
                                  pose(400, sprVuntarichair_release2, 0.4),
                                  pose(lets_go, sprVuntarichair_releasenoblood, 0.4),
                                  pose(comes_out - 30, sprVuntarichair_release3, 0.4),
                                  {comes_out, [](Instance& he) { create<objDemonRise>(he.x, he.y); }},
                                  pose(bursts + 10, sprVuntarichair_restneut),
                                  pose(bursts + 40, sprVuntarichair_rest),
                                  pose(bursts + 90, sprVuntarichair_rest1, 0.3),
                                  pose(bursts + 136, sprVuntarichair_rest2),
                                  pose(bursts + 170, sprVuntarichair_rest3)}};

static const Closing scr_clayhead_pray_2{{cue<class objPrison_passending>(3, 50)}};

// He goes through three stages: the timeline begun in created(), then pray() from alarm 0, then
// call() from alarm 3, which is the alarm that the closing of his speech names. All three write to
// the same sprite, so they must not overlap.
class objPrison_passending : public Instance {
public:
    void created() override { perform(PrisonPass_ending); }
    // Set afresh at each step: letting go of the space bar brings 60 back at the next one, and
    // another value given to game_speed would not outlast a step while he is here.
    void step() override { game_speed = key_held(key_space) ? 1120 : 60; }
    void alarm0() override { act(pray()); }
    void alarm3() override { act(call()); }

private:
    Script pray() {
        // The last pose is due at 875 + 170 = 1045. A timeline still running would put its own
        // pictures over the two set here.
        stop_timeline();
        sprite = &sprVuntarichair_rest4;
        co_await after(100);
        play(snd_human_shot);
        sprite = &sprVuntarichair_rest5;
        co_await after(100);
        talk(his_call(friends_in_his_pocket()), scr_clayhead_pray_2);
    }
    Script call() {
        sprite = &sprVuntarichair_rest5;
        co_await after(100);
        create<obj_pac_rainbow_sound_manager>(x, y);
        // Two separate tests, so both orbs, one or none may come. The sound below goes by the same
        // two flags and is snd_error when neither is set.
        if (global.orb1) create<objorb1_TRUE>(x, y);
        if (global.orb2) create<objorb2_TRUE>(x, y);
        play(friends_in_his_pocket() == nobody ? snd_error : snd_orbcollect);
        create<bossestextcontroller>(x, y);
    }
};
OBJECT(objPrison_passending, Instance).sprite(sprVuntarichair_2bounce_new);

// ---- She, out of his mouth, and with every foot that she rises she is larger

SPRITE(sprDemonRise_swelling, {.width = 96, .height = 92, .origin = {48, 48}, .frames = 48}, [](Figure& f, int frame) {
    // The 48 frames are 12 sizes of four pictures: frame / 4, in whole numbers, gives the size,
    // frame % 4 the picture of the head. Frame 22 is size 5, scale 0.35 + 1.35 * 5 / 11 = 0.96,
    // picture 2. Towards the full 1.7 the lid falls to 0 and the jaw grows to 0.88.
    const double size = 0.35 + 1.35 * (frame / 4) / 11.0;
    f.group({.at = {48, 48}, .scale = size, .mirrored = true}, [&] {
        queen::draw_head(
            f, {.lid = 0.9 - 0.9 * size / 1.7, .anger = 30, .smile = -1, .jaw = 0.2 + 0.4 * size, .look = {0, 0}},
            frame % 4);
    });
});

// What burns below her: higher up it would hide her face.
SPRITE(sprDemonRise, {.width = 28, .height = 26, .origin = {14, -10}}, [](Figure&, int) {});

class objDemonRise : public Instance {
public:
    void created() override {
        move(0.4, 90);
        loop(snd_finalbosssplat);
        alarm[0] = rise;
    }
    void step() override {
        age++;
        bleed(place(), 1);
        if (box().bottom < start.y - mouth_height) dust_burst(*this, sprHellFirePart, 0.1);  // not in his lap
    }
    void alarm0() override {
        bleed(place(), 200);
        dust_burst(*this, sprGreenFire);
        create<objShake>(x, y);
        destroy();
        play(snd_icebossvanish);
    }
    // The body stands below ChairGuard because it names that class, while ChairGuard::step() in
    // turn asks for objDemonRise.
    void destroyed() override;
    void draw(Canvas& canvas) override {
        // The mouth is reckoned from start, so the roots stay fastened to him while she climbs.
        // She begins at his own place, lower than the mouth, and until she has passed it the head
        // is held 4 pixels above.
        const Point mouth{start.x + 3, start.y - mouth_height - 2}, head{x, std::min(y, mouth.y - 4)};
        for (int root = -2; root <= 2; root++) {
            const Point slack{(mouth.x + head.x) / 2 + 5 * root + 3 * wave(age + 15 * root, 50),
                              (mouth.y + head.y) / 2};
            canvas.line(mouth, slack, Blood[root % 2 ? 3 : 4], 1, 2);
            canvas.line(slack, head + Point{3.0 * root, 0}, Blood[root % 2 ? 3 : 4], 1, 2);
        }
        // Whole numbers again: age 210 gives 12 * 210 / 345 = 7, so the frame is 28 + 42 % 4 = 30,
        // and from size 7 on she trembles a pixel to either side. Age 345 would give 12, one past
        // the last size, hence the limit.
        const int size = std::min(11, 12 * age / rise);
        canvas.sprite(sprDemonRise_swelling, 4 * size + age / 5 % 4, head.x + (size > 6 ? 2 * (age % 2) - 1 : 0),
                      head.y);
    }

private:
    int age = 0;
};
OBJECT(objDemonRise, Instance).sprite(sprDemonRise).depth(-1);

// ---- The police

// They were to hold the chair.
class ChairGuard : public Witness {
public:
    const Sprite* alarmed = &sprite1515;
    void step() override {
        if (exists<objDemonRise>()) sprite = alarmed;
    }
};
OBJECT(ChairGuard, Witness).sprite(sprOfficerIdle).depth(4);

// What her end does to the cell. The guards are exchanged for two runners on the very same spots,
// 160 and 192 at height 184, so the room plan and these numbers must agree or the police will
// jump. The sound stopped last is the loop that her created() began.
void objDemonRise::destroyed() {
    loop(demonisland);
    gather_clay(place());
    create<objShake_demon>(x, y);
    destroy_all<ChairGuard>();
    create<objOfficer_ending_runl>(160, 184);
    create<objOfficer_ending_runr>(192, 184);
    stop(snd_finalbosssplat);
}

class objOfficer_ending_runl : public Witness {
public:
    void created() override { act(run()); }

private:
    Script run() {
        animation_speed = 0.2;
        move(1, 180);
        co_await after(30);
        halt();
        sprite = &sprWalk_standshocked2;
        co_await after(32);
        stretch.x = -1;
        sprite = &sprWalk3_edit;
        co_await after(100);
        stretch.x = 1;
        sprite = &sprWalk_standshocked2;
    }
};
OBJECT(objOfficer_ending_runl, Witness).sprite(sprOfficer_ending_runl);

class objOfficer_ending_runr : public Witness {
public:
    void created() override { act(run()); }

private:
    // He stands for 20 + 50 = 70 steps while the other has already run and halted at 30; then 25
    // steps at speed 1 take him from 192 to about 217.
    Script run() {
        stretch.x = -1;
        co_await after(20);
        sprite = &sprOfficerIdlesurprised8;
        co_await after(50);
        stretch.x = 1;
        animation_speed = 0.3;
        sprite = &sprOfficerRunsurprised;
        move(1, 0);
        co_await after(25);
        halt();
        stretch.x = -1;
        sprite = &sprOfficerIdlesurprised6;
        co_await after(10);
        animation_speed = 0;
        sprite = &sprOfficerIdlesurprised4;
        co_await after(100);
        sprite = &sprOfficerIdlesurprised6;
    }
};
OBJECT(objOfficer_ending_runr, Witness).sprite(sprOfficerIdlesurprised);

// Tom stands on the other side this time, so his pictures are mirrored when he looks at it.
static Moment tom_turns(int frame, bool mirrored, const Sprite& picture) {
    // Without a speed the picture changes and the animation speed stays as it was. The lambda
    // refers to the sprite and makes no copy, so picture has to be an object that outlives the
    // timeline, not a temporary.
    return {frame, [mirrored, &picture](Instance& tom) { tom.sprite = &picture, tom.stretch.x = mirrored ? -1 : 1; }};
}
static Moment tom_turns(int frame, bool mirrored, const Sprite& picture, double speed) {
    return {frame, [mirrored, &picture, speed](Instance& tom) {
                tom.show(picture, speed);
                tom.stretch.x = mirrored ? -1 : 1;
            }};
}
// Worked out, he turns at 460, 570, 871, 921, 945, 975 and 1035. The block comes 4 steps ahead of
// her bursting at 875, and at 945 the same picture returns with speed 0, which holds it still.
const Timeline PrisonPass_ending_tom{
    "PrisonPass_ending_tom",
    {tom_turns(lets_go + 10, true, sprFlashBackOff_3mouthopen),
     tom_turns(comes_out + 40, true, sprFlashBackOff_3lookup, 0.1), tom_turns(bursts - 4, false, sprTom_ending_block),
     tom_turns(bursts + 46, false, sprite1704), tom_turns(bursts + 70, false, sprite1704, 0),
     tom_turns(bursts + 100, false, sprite1704right, 0.1),
     tom_turns(bursts + 160, true, sprFlashBackOff_3lookup, 0.07)}};

class objPrison_passending_tom : public Witness {
public:
    void created() override { perform(PrisonPass_ending_tom); }
};
OBJECT(objPrison_passending_tom, Witness).sprite(sprTom_ending_watch);

ROOM(roomPrison_cell, Nowhere) {
    holding_cell_with_floor(plan, floor_of_the_friends);
    plan.entry([] {
            loop(snd_prisonamb);
            the_cell().mood = HoldingCell::lamplit;
            the_cell().show_old_dents();
        })
        .place<ClayToCome>(0, 0)
        .place<ChairGuard>(160, 184)
        .place<ChairGuard>(192, 184,
                           [](ChairGuard& guard) {
                               guard.sprite = &sprOfficerIdleLeftBlink;
                               guard.alarmed = &sprWalk_standshocked;
                           })
        .place<objPrison_passending>(chair.x, chair.y)
        .place<objPrison_passending_tom>(62, 184);
}
