// They dance while the picture closes in on them. The first one dances on into the next room.
#include "cast/observer_pictures.h"
#include "cast/poses.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_entry.h"

class objzoom_leftscreen;

// The ears go from 8 to -8 and back while the hips dip and rise, so they seem to flap behind the
// movement. The fifth pose is a leap with both feet 5 pixels up, and the last one lands with bent
// knees.
POSES(sprdance_1, vuntari::unarmed,
      {.lean = -8,
       .near_foot = {-4, 0},
       .far_foot = {4, 0},
       .near_hand = {-8, 4},
       .far_hand = {10, 20},
       .ears = 8,
       .eye = Pose::smile},
      {.hips = {1, -2},
       .lean = 2,
       .near_foot = {-4, 0},
       .far_foot = {4, 0},
       .near_hand = {-4, 5},
       .far_hand = {8, 10},
       .ears = -8,
       .eye = Pose::smile},
      {.hips = {1, 0},
       .lean = 10,
       .near_foot = {-4, 0},
       .far_foot = {5, 3},
       .far_toe = 20,
       .near_hand = {-9, 18},
       .far_hand = {8, 5},
       .ears = 8,
       .scarf = {-9, 8},
       .eye = Pose::shut},
      {.hips = {0, -2},
       .near_foot = {-4, 0},
       .far_foot = {4, 0},
       .near_hand = {-6, 9},
       .far_hand = {7, 9},
       .ears = -8,
       .eye = Pose::smile},
      {.hips = {0, 4},
       .near_foot = {-7, 5},
       .far_foot = {7, 5},
       .near_toe = -30,
       .far_toe = 30,
       .near_hand = {-9, 18},
       .far_hand = {9, 18},
       .perk = 2,
       .scarf = {-8, 16},
       .eye = Pose::smile},
      {.hips = {0, -3},
       .near_foot = {-5, 0},
       .far_foot = {5, 0},
       .near_hand = {-7, 4},
       .far_hand = {7, 4},
       .ears = -14,
       .eye = Pose::shut});

// In the fifth pose she is off the ground, with the lift and both feet at 3; the sixth catches the
// landing with a lift of -2.
static constexpr ObserverPose twirl[] = {
    {.tilt = -14, .near_foot = {-3, 0}, .far_foot = {4, 0}, .points = 60, .gaze = {-1, -1}},
    {.lift = -1, .near_foot = {-3, 0}, .far_foot = {3, 0}, .points = 0},
    {.tilt = 14, .near_foot = {-4, 0}, .far_foot = {4, 3}, .points = 60, .gaze = {1, -1}},
    {.lift = -1, .near_foot = {-3, 0}, .far_foot = {3, 0}, .points = -40, .eye = ObserverPose::shut},
    {.lift = 3, .near_foot = {-5, 3}, .far_foot = {6, 3}, .points = 85},
    {.lift = -2, .near_foot = {-4, 0}, .far_foot = {4, 0}, .points = -60, .eye = ObserverPose::shut},
};
// The 6 is the number of frames and must match the length of twirl, which is indexed by the frame
// without a check.
static constexpr Sprite::Shape dance_floor = observer::shape(6, {}, 15);
SPRITE(sprdance_6, dance_floor, [](Figure& f, int frame) {
    f.group({.at = dance_floor.origin + Point{0, 8}}, [&] { observer::draw(f, twirl[frame], observer::picnic); });
});

// What the dancers share: the pace, the closing picture and the way back. At 0.2 a pose stays for
// five frames, so the six of twirl take 30.
class Dancer : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        // The closing picture starts at the dancer's own place, so a subclass that overrides
        // created() has to call this one to get it.
        create<objzoom_leftscreen>(x, y);
    }
    void keys() override {
        if (key_pressed(key_left)) begin_anew();
    }
};
OBJECT(Dancer, Instance);

class objdance_1 : public Dancer {
public:
    void created() override {
        Dancer::created();
        // 110 frames at 0.2 are 22 pictures, after which the next room follows without a key.
        alarm[0] = 110;
    }
    void alarm0() override { go_to_next_room(); }
};
OBJECT(objdance_1, Dancer).sprite(sprdance_1);
// It sets no alarm, so the dance goes round and round, and the left key is the one way on that
// Dancer gives it.
KIND(objdance_6, Dancer, sprdance_6, {});
