// Before the station. The road is closed, and Vuntari waits politely until a piece of Vuzezerid opens it.
#include "cast/poses.h"
#include "effects/effects.h"
#include "levels/decor.h"
#include "levels/level.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/chance.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/frost/road_block.h"
#include "worlds/sunken/boss/forecourt_pictures.h"
#include "worlds/sunken/land.h"

class objExplosionInvisible_iceboss;
class objNecroProtector;
class objroadclosed;
class objSemiSolidBlock;
class objShake;
class objTransfer_2;
class objTransition_1;
class objwaterlocation;

// ---- The ball of ice, and the fish that came down in it

namespace {

constexpr Ramp ice{White, Sea[1], 0x74c4e8, Sea[2]};
constexpr Sprite::Shape ball_shape{.width = 72, .height = 46, .origin = {36, 23}, .frames = 2, .body = {18, 3, 54, 43}};

// The tail is a triangle whose two rear points both move by flick, while body and eye stay put.
// The same drawing serves for the fish frozen in the ball, with flick 0 and pale scales, and for
// the thawed one in Ember.
void draw_fish(Figure& f, Point at, double flick, const Ramp& scales) {
    f.flat({at + Point{-4, 0}, at + Point{-11, -4 + flick}, at + Point{-11, 4 + flick}}, scales[3])
        .ball(at, {7, 4.5}, scales);
    f.dot(at + Point{2, -2}, White, 3, 3).dot(at + Point{3, -1}, Ink).dot(at + Point{-2, 1}, scales[3], 2, 1);
}

void draw_ball(Figure& f, int frame, bool cracked) {
    f.part([&] {
        f.form({{33, 1, cusp},
                {49, 5, cusp},
                {57, 19, cusp},
                {53, 36, cusp},
                {40, 44, cusp},
                {24, 41, cusp},
                {15, 27, cusp},
                {19, 9, cusp}},
               {Sea[1], Sea[1], ice[3], ice[4]});
        f.patch({{14, 14, cusp}, {18, 0, cusp}, {52, 0, cusp}, {46, 9}, {38, 8}, {30, 13}, {24, 11}}, White);
        f.shade({{49, 6, cusp}, {58, 20, cusp}, {53, 35, cusp}, {46, 22, cusp}})
            .shade({{24, 41, cusp}, {30, 33, cusp}, {53, 35, cusp}, {39, 46, cusp}});
        draw_fish(f, {38, 23}, 0, {0xe8c0b0, 0xd0a09c, 0xa88ca0, 0x8880a8});
        // This highlight is all that differs between the ball's frames: its lower end is at y 26
        // in frame 0 and at 25 in frame 1.
        f.stroke({{21, 26.0 - frame}, {24, 18}}, White, 2);
    });
    // The cracks come after the part above so that they lie over both the ice and the fish.
    if (!cracked) return;
    f.stroke({{37, 43}, {33, 33}, {39, 28}, {34, 15}, {38, 3}}, Sea[4])
        .stroke({{33, 33}, {22, 28}}, Sea[3])
        .stroke({{34, 15}, {47, 11}}, Sea[3]);
}

}

SPRITE(spriceball_fallcin, ball_shape, [](Figure& f, int frame) { draw_ball(f, frame, false); });
SPRITE(sprite1480, ball_shape, [](Figure& f, int frame) { draw_ball(f, frame, true); });
// One half is drawn and then mirrored about x 36, the middle of the 72-pixel picture. The shape
// still has two frames, but the frame number is ignored, so they look alike.
SPRITE(sprite1481, ball_shape, [](Figure& f, int) {  // open like an egg
    for (bool right : {false, true})
        f.group({.at = {36, 44}, .mirrored = right}, [&] {
            f.form({{-33, -21, cusp},
                    {-25, -16, cusp},
                    {-19, -20, cusp},
                    {-13, -11, cusp},
                    {-3, -9, cusp},
                    {-9, -1},
                    {-22, 0},
                    {-32, -8}},
                   ice);
            f.patch({{-33, -23, cusp}, {-2, -16, cusp}, {-4, -7, cusp}, {-19, -11}, {-31, -17, cusp}}, Sea[2]);
        });
});
SPRITE(sprThawedFish, {.width = 22, .height = 14, .origin = {13, 7}, .frames = 2}, [](Figure& f, int frame) {
    draw_fish(f, {13, 7}, frame ? 1.5 : -1.5, Ember);
});
SPRITE(sprIceSplinter, {.width = 14, .height = 16, .origin = {7, 14}, .frames = 3}, [](Figure& f, int frame) {
    // Each frame moves the tip 3 right and 3 down: (4, 1), (7, 4), (10, 7). The base stays where
    // it is, so the later splinters are shorter and lean the other way.
    const Point tip{4.0 + 3 * frame, 1.0 + 3 * frame};
    f.flat({{2, 15}, tip, {11, 15}}, ice[3]).flat({{2, 15}, tip, {6, 15}}, ice[2]).outline(Colour{});
});

// This ball also times the scene. Its script runs from creation, not from the landing: it cracks
// at 30, opens at 50 and changes the room at 220. Contact with the sign only adds the blast, the
// shake and the sound.
class objiceball_fallcin : public objEntity {
public:
    void created() override {
        objEntity::created();
        // The room change waits in this object's own script, so the hit points are set far beyond
        // ordinary damage.
        hp = 1e9;
        frame = random(sprite->frames);
        animation_speed = 0.1;
        feel_every_fall();
        act(come_apart());
    }
    void smash() {
        create<objExplosionInvisible_iceboss>(x, y);
        create<objShake>(x, y);
        play(snd_iceblow);
    }

private:
    Script come_apart() {
        co_await after(30);
        sprite = &sprite1480;
        co_await after(20);
        sprite = &sprite1481;
        co_await after(170);
        go_to(roomWater_Fight);
    }
};
OBJECT(objiceball_fallcin, objEntity)
    .sprite(spriceball_fallcin)
    .depth(15)
    .touches<objroadclosed>(&objiceball_fallcin::smash);

POSES(sprVuntariQueues, vuntari::plain, {.nod = -20, .ears = 8}, {.nod = -28, .perk = 2, .eye = Pose::wide});

class Pedestrian : public Instance {
public:
    void created() override { act(wait_and_walk()); }

private:
    // Turns a speed given as right and down into the length and direction that move() takes. For
    // example {-3.8, -4.4} has length 5.8 and points up and to the left. The start point is where
    // the room places the sign, so the two must be moved together.
    void fling(const Sprite& picture, Point speed) {
        objEffect& thing = create_effect(176, 160, picture, 0.06);
        thing.move(distance({}, speed), direction_to({}, speed));
        thing.gravity = 0.14;
    }
    Script wait_and_walk() {
        show(sprVuntariQueues, 0.04);
        // Waits for the sign to go, but for 49 turns at most, so the scene goes on even if it is
        // still standing.
        for (int waited = 0; waited < 49 && exists<objroadclosed>(); waited++) co_await after(1);
        show(sprPlayerDamage, 0);
        move(1.6, 180);
        // A speed of 1.6 losing 0.08 a step is used up in 20 steps, so he slides back a little and
        // stops by himself.
        friction = 0.08;
        fling(sprroadclosed_piece1, {-3.8, -4.4});
        fling(sprroadclosed_piece2, {3.8, -4});
        for (int i = 0; i < 8; i++) fling(sprIceSplinter, polar(random(2, 4), random(20, 160)));
        co_await after(12);
        objEffect& fish = create_effect(176, 158, sprThawedFish, 0.15);
        fish.hp = 20;
        fish.move(1, 60);
        fish.gravity = 0.008;
        // The pull is weak and points almost level to the right, so the fish drifts off that way
        // instead of dropping like the fragments.
        fish.gravity_direction = 10;
        co_await after(20);
        show(sprPlayerIdle, 0.1);
        co_await after(35);
        // Friction has to be cleared before the run, or it would eat up this speed as it did the
        // stumble.
        friction = 0;
        show(sprPlayerRun, 0.3);
        move(2, 0);
    }
};
OBJECT(Pedestrian, Instance).sprite(sprVuntariQueues);

ROOM(roomTransition_Water, Sunken) {
    plan.entry([] {
            for (const Sound* sound : {&snd_runningcut, &snd_running, &snd_genocide}) stop(*sound);
        })
        .map(R"(
.
.
.
.
.
.
.
.
.
.
  g  g         g    g
######################
######################
######################
)");
    decorate(plan, {{sprForecourtLamp, 3.5}, {sprForecourtLamp, 18.5}});

    // Sign and ball share x 176, which puts the ball straight above the sign, and he stands 50
    // pixels to the left of them.
    plan.place<objTransition_1>(0, 0)
        .place<objroadclosed>(176, 168)
        .place<objiceball_fallcin>(176, -32)
        .place<Pedestrian>(126, 176);
}

// ---- The forecourt. Its guardian may be fought on the square, or passed on the roof of the last tram.

ROOM(roomWater_Fight, Sunken) {
    plan.entry([] {
            destroy_all<objwaterlocation>();
            // False only when the kill count equals sunken_total; one kill fewer still gives
            // snd_underwatertrack. The choice is kept in global as well as used for the loop
            // below.
            global.underwatertrack = kill_counter_get() != sunken_total;
            loop(global.underwatertrack ? snd_underwatertrack : snd_genocide);
        })
        .map(R"(
.
.
.
.
.
.
.
.
.
.
   P     g                         S
############                    ############
############################################
############################################
)")
        .like(water_theme)
        .like(any_level);
    // The station stands on row 11 because the ground at both ends is one tile higher than the
    // square. Tram and shelters stand in the middle, on row 12.
    landmark(plan, sprStationFront, 39.6, 11);
    decorate(plan, {{sprForecourtLamp, 10.5},
                    {sprForecourtLamp, 27.2},
                    {sprIceSplinter, 1, 0},
                    {sprIceSplinter, 1.7, 2},
                    {sprIceSplinter, 5, 1},
                    {sprIceSplinter, 8.3, 2},
                    {sprIceSplinter, 13, 0}});
    landmark(plan, sprSunkenTram, 21.5, 12);
    // This block is the tram's roof. With 16-pixel tiles the tram's foot is at (344, 192), and the
    // roof in its picture starts 64 left of that and 64 above it: (280, 128). Move picture and
    // block together.
    plan.place<objSemiSolidBlock>(280, 128).stretched(8, 1);
    for (double column : {14.5, 29.5}) {
        landmark(plan, sprTramShelter, column, 12);
        // Half of the three-tile roof is 24 pixels, which centres the block on the shelter. The
        // picture is 42 high with its roof 2 from the top, so a foot at 192 puts the roof at 152.
        plan.place<objSemiSolidBlock>(column * tile_size - 24, 152).stretched(3, 1);
    }
    hang(plan, sprroadclosed_piece2, 6.6, 10.6, 1);

    plan.place<objNecroProtector>(340, 184).place<objTransfer_2>(668, 96).stretched(3, 5);
}
