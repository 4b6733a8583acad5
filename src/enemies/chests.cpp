// Royal Blood. It waits on the guests, until one of them comes too near the silver.
#include "enemies/chests.h"

#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/charger.h"
#include "physics/pieces.h"
#include "runtime/chance.h"

class objBigChestOpen;
class objBloodBit;
class objBloodBit_2;

struct ChestPose {
    double open = 0;    // degrees of the lid
    double stride = 0;  // of the near foot forward, pixels
    double lift = 0;    // of all above the feet
};

// A butler's: bowler hat for a lid, bow tie round the lock. From the middle between his spats.
static void draw_chest(Figure& f, const ChestPose& pose) {
    // The hip rises with the lift while the foot stays down, so the leg stretches.
    auto leg = [&](double hip, double foot, const Ramp& shoe, const Ramp& spat) {
        f.limb({hip, -4 - pose.lift}, {foot, -2.5}, 1.3, spat).ball({foot + 0.8, -1}, {2.4, 1.1}, shoe);
    };
    // The far leg comes first, to be covered, and strides the other way: with a stride of 4 both
    // feet meet at 0.
    leg(4, 4 - pose.stride, far(Earth), far(Bone));
    leg(-4, -4 + pose.stride, Earth, Bone);
    f.group({.at = {0, -3 - pose.lift}}, [&] {
        bool open = pose.open > 0;
        if (open) {  // what it has for a mouth
            f.flat({{-7, -8}, {-6, -12}, Point{-7, -8} + polar(13, pose.open + 8), {8, -8}}, Blood[4]);
            // The upper teeth follow the lid's angle, 5, 7.7, 10.4 and 13.1 pixels out from beside
            // the hinge, and so swing with it.
            for (int tooth = 0; tooth < 4; tooth++)
                f.dot(Point{-7, -8} + polar(5 + 2.7 * tooth, pose.open), White, 1, 2);
        }
        f.block({0, -4}, {8, 4}, Wood, 7);
        f.dot({-8, -8}, Gold[2], 2, 2)
            .dot({6, -8}, Gold[3], 2, 2)
            .dot({-8, -2}, Gold[3], 2, 2)
            .dot({6, -2}, Gold[4], 2, 2);
        if (open)
            for (int tooth = 0; tooth < 5; tooth++) f.dot({-5.0 + 3 * tooth, -9}, White, 1, 2);
        f.dot({1, -5}, Gold[1], 2, 3);
        f.flat({{-3, -6}, {1, -4}, {-3, -1}}, Blood[2]).flat({{3, -4}, {7, -6}, {7, -1}}, Blood[3]);
        f.group({.at = {-8, -8}, .tilt = pose.open}, [&] {
            f.ball({8, 0}, {7, 6.5}, far(far(Steel)), 0);
            f.limb({0, -0.5}, {17, -0.5}, 0.9, far(Steel));
            f.stroke({{2, -2}, {13, -2}}, Blood[3]);
        });
        // Only a shut chest has eyes; drawn last, they lie over the brim.
        if (!open) f.dot({-1, -8}, White, 2, 2).dot({4, -8}, White, 2, 2).dot({0, -7}, Ink).dot({5, -7}, Ink);
    });
}

static constexpr Sprite::Shape shape(int frames) {
    return {.width = 24, .height = 27, .origin = {11, 18}, .frames = frames, .body = {3, 12, 19, 26}};
}

// Full speed takes the lid off.
SPRITE(sprBigChestEnemy, shape(6), [](Figure& f, int frame) {
    double clap = wave(frame, 3);
    f.group({.at = {11, 26}}, [&] {
        // A clap of -1 leaves the lid at 10 degrees and one of 1 lifts it to 38, both above 0, so
        // the mouth shows. The body hops on frames 1 and 4.
        draw_chest(f, {.open = 24 + 14 * clap, .stride = 4 * wave(frame + 1, 6), .lift = frame % 3 == 1 ? 1.0 : 0.0});
    });
});
SPRITE(sprBigChestEnemy_idle, shape(4), [](Figure& f, int frame) {
    // A negative lift sinks the body by a pixel on frames 1 and 2 while the feet stay put.
    f.group({.at = {11, 26}}, [&] { draw_chest(f, {.lift = frame == 1 || frame == 2 ? -1.0 : 0.0}); });
});

void leave_open_chest(const objEntity& it) {
    for (int i = random_whole(4, 8); i > 0; i--) {
        // Chosen anew for each bit, so one spray can mix both kinds. Whatever is listed must be an
        // objPiece, because the cast below does not check.
        const Type& bit = *choose({&info<objBloodBit>, &info<objBloodBit_2>});
        fling(static_cast<objPiece&>(create(bit, it.x, it.y)), it);
    }
    chest_puff(it.x, it.y);
    auto& open = static_cast<objEntity&>(create(info<objBigChestOpen>, it.x, it.y));
    // The open chest takes over speed and facing, so the dying one must still hold them when this
    // is called.
    open.hsp = it.hsp;
    open.vsp = it.vsp;
    open.facing = it.facing;
}

class objBigChestEnemy : public Charger {
public:
    objBigChestEnemy() {
        hp = 3;
        chainsaw = kills;
        gallery = {.in_front = true, .pops = true};
        remains = {.sawn = &snd_headball, .blood = 0};
    }

    void destroyed() override {
        Charger::destroyed();
        // One that goes without having been attacked leaves no open chest here, and no spray.
        if (is_attacked) leave_open_chest(*this);
    }
};
OBJECT(objBigChestEnemy, Charger).sprite(sprBigChestEnemy);
VARIANT(objBigChestEnemy_enemynames, objBigChestEnemy, { damage = 2; }).sprite(sprBigChestEnemy_idle);
