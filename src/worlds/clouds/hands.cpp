// Marble hands that rise out of the clouds and point their way across a level. All they want is to have pointed at him.
#include "art/figure.h"
#include "runtime/instance.h"
#include "state/pause.h"

class objPlayer1;

namespace {
constexpr double rising = 6, sweeping = 4;  // pixels a frame
constexpr int beat = 30;                    // frames of rising, of waiting and of sinking

constexpr Ramp marble{0xf8f4ec, 0xd8d0e0, 0xa49cc4, 0x68649c};
// Both pictures share measures, origin and body, so that changing from one to the other in mid-air
// moves nothing.
constexpr Sprite::Shape hand_shape(int frames) {
    return {.width = 48, .height = 56, .origin = {24, 28}, .frames = frames, .body = {6, 12, 42, 38}};
}

// (0, 0) is the wrist, and the hand points right.
void draw_cuff(Figure& f) {
    f.block({-4, 0}, {4, 9}, Sea, 5).block({0, 0}, {2, 10}, Gold, 5).ball({-4, 4}, 1.6, Gold);
    // The middle puff comes last and overlaps its neighbours.
    for (double y : {-7, 7, 0}) f.ball({-8 + std::abs(y) * 0.1, y}, {3.5, 5}, marble);
}

auto rising_hand(bool mirrored) {
    return [=](Figure& f, int) {
        f.group({.at = {24, 42}, .mirrored = mirrored}, [&] {
            f.hand({.at = {0, 0}, .tilt = 90, .scale = 3.1}, marble, Figure::spread_hand);
            f.stroke({{3, -6}, {1, -10}, {4, -13}}, marble[4]);
            f.group({.tilt = 90}, [&] { draw_cuff(f); });
        });
    };
}

auto pointing_hand(bool mirrored) {
    return [=](Figure& f, int frame) {
        f.group({.at = {24, 24}, .mirrored = mirrored}, [&] {
            for (auto [x, late] : {std::pair{-4.0, 0}, {4.0, 5}, {9.0, 2}}) {
                // Eight frames make one round of the drip, and late sets the three apart: in frame
                // 4 the one with 5 is at 9 % 8 = 1, drawn out 2.4. The thread stops growing at 8,
                // so from the fourth step, at 9.6, the drop falls free of it.
                const double drawn_out = (frame + late) % 8 * 2.4;
                f.limb({x, 4}, {x, 9 + std::min(drawn_out, 8.0)}, {2, 0.8}, Gold)
                    .ball({x, 11 + drawn_out}, {1.7, 2.3}, Gold);
            }
            f.hand({.at = {-11, 0}, .scale = 2.6}, marble, Figure::pointing);
            f.patch({{-9, 5}, {-3, 3}, {2, 6}, {8, 4}, {13, 12}, {-9, 13}}, Gold);
            f.group({.at = {-11, 0}}, [&] { draw_cuff(f); });
        });
    };
}
}

SPRITE(sprHand_dripper_rise, hand_shape(1), rising_hand(false));
SPRITE(sprHand_dripper_riseright, hand_shape(1), rising_hand(true));
SPRITE(sprHand_dripper, hand_shape(8), pointing_hand(false));
SPRITE(sprHand_dripperright, hand_shape(8), pointing_hand(true));

// What a SweepingHand leaves behind once it has reached the player: it waits a beat where it is,
// sinks 180 pixels in the next and is gone.
class SinkingHand : public Instance {
public:
    void created() override { act(sink()); }
    Script sink() {
        animation_speed = 0.6;
        co_await after(beat);
        move(rising, 270);
        co_await after(beat);
        destroy();
    }
};
class objhand_crusher_leftdown : public SinkingHand {};
class objhand_crusher_rightdown : public SinkingHand {};
OBJECT(SinkingHand, Instance);
STANDS_STILL(SinkingHand);
OBJECT(objhand_crusher_leftdown, SinkingHand).sprite(sprHand_dripper).depth(-100);
OBJECT(objhand_crusher_rightdown, SinkingHand).sprite(sprHand_dripperright).depth(-100);

// Climbs 180 pixels, holds still for a beat while it points, then sweeps. Contact is tested in
// end_step, apart from the script, so it turns the hand into a sinking one in whichever phase it
// happens.
class SweepingHand : public Instance {
public:
    // Picture and type are kept as references, so both must outlive the hand. way is in degrees, 0
    // to the right and 180 to the left.
    SweepingHand(const Sprite& pointing, double way, const Type& spent) : pointing(pointing), way(way), spent(spent) {}
    void created() override { act(sweep()); }
    Script sweep() {
        co_await after(1);
        move(rising, 90);
        co_await after(beat);
        halt();
        show(pointing, 0.6);
        co_await after(beat);
        // The script ends here, but the motion goes on.
        move(sweeping, way);
    }
    void end_step() override {
        const Instance* player = first(info<objPlayer1>);
        if (!player || gap(box(), player->box()) > 1) return;
        create(spent, x, y);
        destroy();
    }

private:
    const Sprite& pointing;
    const double way;
    const Type& spent;
};

// Despite the left in its name it travels at 0 degrees, to the right; its counterpart goes the
// other way.
class objhand_crusher_left : public SweepingHand {
public:
    objhand_crusher_left() : SweepingHand(sprHand_dripper, 0, info<objhand_crusher_leftdown>) {}
};
class objhand_crusher_right : public SweepingHand {
public:
    objhand_crusher_right() : SweepingHand(sprHand_dripperright, 180, info<objhand_crusher_rightdown>) {}
};
OBJECT(objhand_crusher_left, Instance).sprite(sprHand_dripper_rise).depth(-100);
STANDS_STILL(objhand_crusher_left);
OBJECT(objhand_crusher_right, Instance).sprite(sprHand_dripper_riseright).depth(-100);
STANDS_STILL(objhand_crusher_right);
