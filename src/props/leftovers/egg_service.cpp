// Breakfast from above: an egg cup on spoon wings serves soft-boiled eggs to a guest who has long stopped coming. The
// manager points to the side from which it is to enter.
#include "art/effect_pictures.h"
#include "art/figure.h"
#include "cast/observer_pictures.h"
#include "cast/vuntari.h"
#include "enemies/shots.h"
#include "player/form.h"
#include "runtime/game.h"

// A flying egg cup follows the guest along the top of the view and serves him eggs at intervals.
// obj_lakitu asks the first obj_levelmanager which side to enter from, then steers by the first
// objPlayer_4. Its alarm creates an obj_lakitu_ball, a swinging spoon that carries the aim in its
// direction. When the swing ends, the spoon replaces itself with a SoftBoiledEgg flying that way.
class obj_lakitu_ball;

constexpr int between_eggs = 150;  // frames
constexpr int eggs_at_once = 6;
constexpr double height = 34;  // below the top of the view

// ---- The guest

constexpr Looks flushed{&sprPlayerLedgeGrab_4, &sprPlayerClimb,  &sprPlayerSlide_4, &sprPlayerRun_4,
                        &sprPlayerRun_4_dash,  &sprPlayerIdle_4, &sprPlayerJump_4,  &sprPlayerJump_4_dash_jump};

class objPlayer_4 : public PlayerForm {
public:
    // Only the address is kept, so the table has to outlive the guest; flushed lasts as long as
    // the program.
    objPlayer_4() { looks = &flushed; }
};
OBJECT(objPlayer_4, PlayerForm).sprite(sprPlayerIdle_4);

// ---- The manager

static const ObserverLook in_charge{Pink, [](Figure& f) {
                                        f.ball({0, -3.5}, {6.5, 4.5}, Gold, 0).dot({-7, -4}, Gold[3], 14, 1);
                                        f.block({-5, 6}, {3, 3.5}, {Cream, Cream, Bone[2], Bone[3]}, 9);
                                        f.dot({-7, 4}, Steel[3], 4, 1).dot({-7, 6}, Ink, 3, 1).dot({-7, 8}, Ink, 2, 1);
                                    }};
constexpr Sprite::Shape manager_shape = observer::shape(4, {}, 14);
SPRITE(sprlevelmanager, manager_shape, [](Figure& f, int frame) {
    // This is a copy, so the changes below leave the shared table of waiting poses alone.
    ObserverPose pose = observer::waiting[frame];
    pose.points = 20;
    // He looks the way he points, except in frame 3, where he looks straight ahead.
    pose.gaze = {frame == 3 ? 0.0 : 1.0, 0};
    f.group({.at = manager_shape.origin + Point{0, 8}}, [&] { observer::draw(f, pose, in_charge); });
});

// He points to the right; rooms mirror him.
class obj_levelmanager : public Instance {
public:
    void created() override { animation_speed = 0.1; }
};
OBJECT(obj_levelmanager, Instance).sprite(sprlevelmanager);

// ---- The service

static void soft_boiled(Figure& f, Point middle) {
    f.ball(middle, {4.5, 5.5}, {White, Bone[1], Bone[2], Bone[3]});
    f.dot(middle + Point{-2, -1}, Ink, 1, 2)
        .dot(middle + Point{1, -1}, Ink, 1, 2)
        .dot(middle + Point{-1, 2}, Pink[3], 2, 1);
}

SPRITE(sprSoftBoiledEgg, {.width = 12, .height = 14, .origin = {6, 7}}, [](Figure& f, int) { soft_boiled(f, {6, 7}); });

class SoftBoiledEgg : public Shot {
public:
    SoftBoiledEgg() { burst = {&sprDustyellow}; }
};
OBJECT(SoftBoiledEgg, Shot).sprite(sprSoftBoiledEgg);

SPRITE(sprlakitu, {.width = 58, .height = 44, .origin = {29, 22}, .frames = 6}, [](Figure& f, int frame) {
    const double beat = wave(frame, 6);
    // The wings come first, so the egg and the cup cover the ends of their handles.
    for (double side : {-1, 1}) {
        const Point tip{29 + 22 * side, 19 - 8 * beat};
        f.limb({29 + 7 * side, 22}, tip, {1, 1.4}, Steel)
            .ball(tip, {5, 3.2}, Steel)
            .ball(tip + Point{0, -0.5}, {3, 1.6}, Steel[1]);
    }
    f.part([&] { f.ball({29, 17}, {9, 11}, {White, Bone[1], Bone[2], Bone[3]}); });
    f.group({.at = {29, 7}, .tilt = 8 * beat}, [&] {
        f.ball({0, -0.5}, {6.5, 4.5}, {White, Bone[1], Bone[2], Bone[3]}, 0).dot({-6, 0}, Gold[2], 12, 1);
    });
    f.part([&] {
        f.form({{19, 23, cusp}, {39, 23, cusp}, {35, 33}, {31, 35}, {35, 41, cusp}, {23, 41, cusp}, {27, 35}, {23, 33}},
               Sea);
    });
    f.dot({25, 14}, Ink, 2, 3).dot({32, 14}, Ink, 2, 3).dot({28, 19}, Ink, 3, 1);
    f.flat({{25, 23}, {25, 28}, {29, 25.5}}, Blood[2])
        .flat({{34, 23}, {34, 28}, {30, 25.5}}, Blood[2])
        .dot({29, 25}, Blood[3], 2, 2);
});

class obj_lakitu : public Instance {
public:
    void created() override {
        animation_speed = 0.3;
        alarm[0] = between_eggs;
        // A manager with positive stretch.x points right, and the cup starts one sprite width
        // beyond the right edge of the view; a mirrored one sends it to the left. Without a
        // manager x stays as it was.
        if (const Instance* manager = first(info<obj_levelmanager>))
            x = manager->stretch.x > 0 ? view.x + view.width + sprite->width : view.x - sprite->width;
    }
    void step() override {
        const Instance* guest = first(info<objPlayer_4>);
        if (!guest) return;
        // It closes 3 percent of the distance per step, but at most 2.5 pixels: 50 pixels away it
        // moves 1.5, and from about 83 pixels on it flies at full speed.
        x += std::clamp((guest->x - x) * 0.03, -2.5, 2.5);
        // Set from the view and not added up, so the cup keeps its height when the view scrolls up
        // or down.
        y = view.y + height + 3 * std::sin(age++ * 0.06);
    }
    void alarm0() override {
        // Set again before the early return, or one missed serving would end the service for good.
        alarm[0] = between_eggs;
        const Instance* guest = first(info<objPlayer_4>);
        // Only eggs in flight count here, not the one on the spoon. The spoon lets go long before
        // the next alarm, so a single cup does not exceed the limit.
        if (!guest || count<SoftBoiledEgg>() >= eggs_at_once) return;
        // The aim is taken now and is not corrected later. The slow 0.2 lets the spoon drift while
        // it swings, and also sets the direction that the egg inherits.
        create(info<obj_lakitu_ball>, x, y + 16).move_toward(guest->place(), 0.2);
    }

private:
    int age = 0;
};
OBJECT(obj_lakitu, Instance).sprite(sprlakitu).depth(-10);

// A spoon swings back with an egg in it, and lets go.
SPRITE(sprlakitu_ball, {.width = 44, .height = 40, .origin = {22, 12}, .frames = 8}, [](Figure& f, int frame) {
    // One angle for each of the 8 frames; a longer animation needs more entries here.
    constexpr double swing[] = {0, 20, 45, 60, 60, 20, -40, -70};
    f.group({.at = {22, 12}, .tilt = swing[frame]}, [&] {
        f.limb({0, -4}, {0, 12}, 1.1, Steel).ball({0, 15}, {5.5, 3.5}, Steel);
        soft_boiled(f, {0, 11});
    });
});

class obj_lakitu_ball : public Instance {
public:
    void created() override { animation_speed = 0.25; }
    // Eight frames at 0.25 take 32 steps. The egg leaves at speed 1, five times the drift of the
    // spoon, along the same direction.
    void animation_end() override {
        create<SoftBoiledEgg>(x, y + 12).move(1, direction);
        play(snd_hammer);
        destroy();
    }
};
OBJECT(obj_lakitu_ball, Instance).sprite(sprlakitu_ball).depth(-11);
