// The barrier with which the police close a road, and the halves into which it breaks.
#include "worlds/frost/road_block.h"

#include "art/figure.h"
#include "enemies/corpse.h"
#include "physics/senses.h"
#include "props/props.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"

class objExplosionInvisible_iceboss2;
class objExplosionInvisible_iceboss3;
class objExplosionInvisible_iceboss4;

namespace {

constexpr Point where_the_officers_stand{267, 173};

// These three are measured from the ground under a trestle.
void trestle(Figure& f) {
    f.limb({1, -21}, {4, -1}, 1.1, far(Steel)).limb({0, -21}, {-3.5, -1}, 1.3, Steel);
    f.block({-3.5, -1}, {2.5, 1}, Steel[4], 9).block({4, -1}, {2, 1}, Steel[4], 9);
}

// The stripes start 3 left of the plank and lean right by its own height, which makes 45 degrees.
// From 1 to 47 they begin at -2, 8, 18, 28 and 38.
void striped_plank(Figure& f, double left, double right, double top, double height) {
    const double bottom = top + height;
    f.part([&] {
        f.form({{left, top, cusp}, {right, top, cusp}, {right, bottom, cusp}, {left, bottom, cusp}}, Bone,
               {.puff = 0.2});
        for (double x = left - 3; x < right; x += 10)
            f.patch({{x + height, top, cusp}, {x + height + 5, top, cusp}, {x + 5, bottom, cusp}, {x, bottom, cusp}},
                    far(Blood));
    });
}

void warning_lamp(Figure& f, bool lit) {
    f.block({0, -23}, {2, 1}, Steel[3], 9).ball({0, -26.5}, 3, lit ? Gold : far(far(Gold)));
    if (lit) f.dot({-1, -28}, White, 2, 2);
}

// side is -1 or 1: its sign turns the tilt round, and 1 also mirrors the drawing, so one recipe
// serves both halves. The outer group sits on the origin of half_shape, so the half turns about
// that point. The three tilts must match the three frames there.
auto half(double side) {
    return [side](Figure& f, int frame) {
        constexpr double tilts[] = {30, 62, 110};  // rising, lying, falling
        f.group({.at = {18, 20}, .tilt = -side * tilts[frame], .mirrored = side > 0}, [&] {
            f.group({.at = {-2, 13}}, [&] {
                trestle(f);
                warning_lamp(f, false);
                striped_plank(f, -7, 10, -21, 7);
                striped_plank(f, -5, 6, -11, 4);
                f.flat({{10, -21}, {15, -20}, {11, -18}, {14, -15}, {10, -14}}, Wood[1]);
            });
        });
    };
}
constexpr Sprite::Shape half_shape{
    .width = 36, .height = 38, .origin = {18, 20}, .frames = 3, .body = {10, 14, 26, 28}};

}

// Its two lamps take turns.
SPRITE(sprroadclosed,
       {.width = 48, .height = 32, .origin = {24, 23}, .frames = 2, .body = {2, 9, 46, 31}, .animation_speed = 0.04},
       [](Figure& f, int frame) {
           // Frame 0 lights the lamp at 9, frame 1 the one at 39.
           for (int side : {0, 1})
               f.group({.at = {9.0 + 30 * side, 31}}, [&] {
                   trestle(f);
                   warning_lamp(f, side == frame);
               });
           striped_plank(f, 1, 47, 10, 7);
           striped_plank(f, 4, 44, 20, 4);
           f.part([&] { f.ball({24, 14}, 7, Bone[1]).ball({24, 14}, 6, far(Blood)).dot({20, 13}, White, 8, 2); });
       });
SPRITE(sprroadclosed_piece1, half_shape, half(-1));
SPRITE(sprroadclosed_piece2, half_shape, half(1));

class BarrierHalf : public Corpse {
public:
    BarrierHalf() { can_damage = false; }
    // Corpse::step is not called from here, so staying in the room is all that a half does in its
    // step.
    void step() override { stay_in_room(*this); }

protected:
    // The blast goes off at a fixed point of the room, wherever the half itself lies.
    template <class Blast>
    void blow() {
        create<Blast>(where_the_officers_stand.x, where_the_officers_stand.y);
    }
};
OBJECT(BarrierHalf, Corpse);

// This half sets off two blasts and the other one the third, so both must be created for all three
// to happen.
class objroadclosed_piece1 : public BarrierHalf {
    void created() override {
        BarrierHalf::created();
        blow<objExplosionInvisible_iceboss2>();
        blow<objExplosionInvisible_iceboss4>();
    }
};
OBJECT(objroadclosed_piece1, BarrierHalf).sprite(sprroadclosed_piece1);

class objroadclosed_piece2 : public BarrierHalf {
    void created() override {
        BarrierHalf::created();
        blow<objExplosionInvisible_iceboss3>();
    }
};
OBJECT(objroadclosed_piece2, BarrierHalf).sprite(sprroadclosed_piece2);

class objroadclosed : public Prop {
public:
    void created() override {
        Prop::created();
        // A random first frame keeps barriers that stand together from blinking in step.
        frame = random_whole(0, sprite->frames - 1);
        feel_every_fall();
    }
    // The halves appear in these two rooms and nowhere else. Their places are fixed for each room
    // and do not follow the barrier, so moving it on the map means changing these numbers too.
    void destroyed() override {
        if (room.name == roomLevel_FBWB_end) break_in_two(250, 269);
        if (room.name == roomWater_6) break_in_two(61, 81);
    }

private:
    static void break_in_two(double left, double right) {
        create<objroadclosed_piece1>(left, 160);
        create<objroadclosed_piece2>(right, 155);
    }
};
OBJECT(objroadclosed, Prop).sprite(sprroadclosed).depth(20);
