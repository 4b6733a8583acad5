/*
 * Draws a striped lollipop that turns in time with the platform circling it, and places the two as
 * a pair. The platform does the moving; the lollipop reads its angle and position at the end of
 * each step and draws the disc and the crank from them. They find each other only by their common
 * starting point, so both have to be placed on the same spot.
 */
#include "worlds/sweets/macaroons.h"

#include "art/figure.h"
#include "physics/platforms.h"
#include "runtime/canvas.h"

class objCircularPlatformPink;

namespace {
constexpr int poses = 24;  // in a third of a turn, after which its three stripes look the same again
constexpr Ramp sugar{0xfff4f0, 0xf8dce0, 0xdcb4cc, 0xb48cb4}, peppermint{0xa8e8d0, 0x80ccbc, 0x60a8ac, 0x50849c};
constexpr Ramp old_sugar{0xd0d4a0, 0xb0b888, 0x8c9874, 0x687860}, mould{0x8c9c70, 0x748460, 0x5c6c58, 0x485450};

auto swirl(const Ramp& ground, const Ramp& stripe) {
    return [=](Picture& picture, int pose) {
        for (int y = 0; y < picture.height; y++)
            for (int x = 0; x < picture.width; x++) {
                const Point at{x - 25.5, y - 25.5};
                const double out = distance({}, at), lit = -0.6 * at.x - 0.8 * at.y;
                if (out > 26) continue;
                // Counts in thirds of a turn, so the fraction passes through 0 to 1 three times
                // round the disc, and its halves become ground and stripe. Adding the distance
                // from the middle bends the stripes into a spiral. Each pose takes off 1/24, which
                // is 5 degrees.
                const double twist = direction_to({}, at) / 120 + out / 17 - double(pose) / poses;
                const int tone = out > 24.5              ? (lit > 0 ? 2 : 4)
                                 : out > 20 && lit < -10 ? 3
                                 : lit > 4 && out > 12   ? 1
                                                         : 2;
                picture.set(x, y, (twist - std::floor(twist) < 0.5 ? ground : stripe)[tone]);
            }
    };
}
constexpr Sprite::Shape disc{.width = 52, .height = 52, .origin = {26, 26}, .frames = poses};
}

SPRITE(sprCrankLollipop, disc, swirl(sugar, peppermint));
SPRITE(sprCrankLollipop_stale, disc, swirl(old_sugar, mould));

SPRITE(sprStaleMacaroon, {.width = 26, .height = 20, .origin = {13, 8}, .body = {1, 1, 25, 13}}, [](Figure& f, int) {
    f.block({13, 13}, {11, 5}, Pink, 4).block({13, 9.5}, {10, 2.5}, Leaf, 4).block({13, 5}, {12, 4}, Pink, 5);
    f.dot({3, 1}, Pink[1], 20, 2).ball({6, 6}, {2.5, 1.5}, Mint).ball({15, 15}, {3, 2}, Mint).dot({18, 4}, Mint[2], 2);
    f.ball({25, 9}, 3.5, Colour{}).ball({24, 14}, 3.5, Colour{});
});

class CrankLollipop : public Instance {
public:
    Ramp stick = sugar;

    void created() override { crank = place(); }
    // Remembered, since the pause hides the macaroon and not its lollipop.
    void end_step() override {
        // With no match, as while the platform is hidden, pose and crank keep their last values.
        for (const CirclingPlatform& it : all<CirclingPlatform>())
            if (distance(it.start, place()) < 1) {
                // At 5 degrees a pose, an angle of 90 gives 18.
                pose = std::floor(it.angle / 120 * poses);
                crank = it.place();
            }
    }
    void draw(Canvas& canvas) override {
        // The crank reaches beyond the disc, so the box is widened before the test; otherwise the
        // arm would vanish while still in view.
        if (!box().grown(40).meets(canvas.view())) return;
        canvas.box({x - 2, y, x + 1, room.height + 16}, stick[2]);
        canvas.box({x + 1, y, x + 3, room.height + 16}, stick[4]);
        canvas.sprite(*sprite, pose, x, y);
        canvas.line(place(), crank, Pink[4], 1, 4);
        canvas.line(place() + Point{0, -1}, crank + Point{0, -1}, Pink[3], 1, 1);
        canvas.circle(place(), 4, Pink[4]);
        canvas.circle(place() + Point{-1, -1}, 2, Pink[2]);
    }

private:
    double pose = 0;
    Point crank;
};
OBJECT(CrankLollipop, Instance).sprite(sprCrankLollipop).depth(245);

void macaroon(RoomPlan& room, double column, double row, double begins_at) {
    room.place<CrankLollipop>(column * tile_size, row * tile_size);
    room.place<objCircularPlatformPink>(column * tile_size, row * tile_size).set_up(circles_from(begins_at));
}

void stale_macaroon(RoomPlan& room, double column, double row) {
    room.place<CrankLollipop>(column * tile_size, row * tile_size, [](CrankLollipop& it) {
        it.sprite = &sprCrankLollipop_stale;
        it.stick = old_sugar;
    });
    // Without circles_from, the platform keeps its own starting angle.
    room.place<objCircularPlatformPink>(column * tile_size, row * tile_size).set_up([](Instance& it) {
        it.sprite = &sprStaleMacaroon;
    });
}
