// Chillies: hot peppers who moved to the wrong climate. They walk to keep warm, or sleep through it.
#include "art/filters.h"
#include "art/remains.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/pieces.h"
#include "physics/senses.h"
#include "physics/terrain.h"

class objZzzSpawn;
class objZzzSpawn2;
class objZzzSpawn3;

// ---- A pod on two feet, its tip curled behind it and its stalk for a cap

namespace {

// shake and sunk are pixels by which the body moves; stride is a factor that swings the feet
// against each other.
struct Shiver {
    double stride = 0, shake = 0, sunk = 0;
    enum { awake, blindfold, gone } eyes = awake;
};

// From the point between the soles.
void chilly(Figure& f, const Ramp& skin, const Shiver& pose, const Ramp& scarf = Ember) {
    // The far foot comes first and the near one last, both outside the group, so the body shakes
    // and sinks without dragging them along. At stride 1 they stand at x 0 and 1.5, at stride -1
    // at 4 and -2.5.
    f.ball({2 - 2 * pose.stride, -1}, {2, 1.2}, far(far(skin)));
    f.group({.at = {pose.shake, pose.sunk}}, [&] {
        f.limb({0, -5}, {-4, -3}, {3, 1.5}, skin).limb({-4, -3}, {-6.5, -6}, {1.5, 0.6}, skin);
        f.limb({1, -10.5}, {0.5, -5.5}, {4.6, 3.4}, {skin[1], skin[1], skin[2], skin[3]}).dot({-3, -11}, White, 1, 3);
        f.limb({{1, -15}, {0.5, -17}, {-2, -18}}, 0.9, Mint).ball({1, -13.5}, {4.4, 2.4}, Mint, 0);
        f.dot({-3, -14}, Mint[3], 2, 2).dot({1, -14}, Mint[3], 1, 2).dot({-1, -16}, White, 3, 1);
        if (pose.eyes == Shiver::awake) {
            f.dot({0, -12}, Ink, 1, 2).dot({3, -12}, Ink, 1, 2).dot({0, -7}, Ink, 3, 2);
            f.dot({1, pose.shake > 0 ? -7.0 : -6.0}, White, 2, 1);  // its teeth chatter
        }
        if (pose.eyes == Shiver::gone) f.dot({0, -11}, Ink, 2, 1).dot({3, -11}, Ink, 2, 1).dot({2, -7}, Ink, 2, 2);
        if (pose.eyes == Shiver::blindfold) {
            // As the body sinks by 1, the tail of the scarf lifts by as much against it and the
            // mouth grows from 1 to 2 pixels: one breath.
            f.limb({-3, -11}, {5, -11}, 1.5, scarf).limb({-4, -11}, {-6, -9 - pose.sunk}, 1, scarf);
            f.dot({2, -6}, Ink, 1 + whole(pose.sunk), 1);
        }
        f.ball({4.5, -8.5}, 1.6, Blood);
    });
    // A shake of 1 lifts this foot to -2; the maximum keeps a negative shake from pressing it into
    // the ground.
    f.ball({-0.5 + 2 * pose.stride, -1 - std::max(0.0, pose.shake)}, {2, 1.2}, far(skin));
}

// chilly() is placed at {9, 20} in these frames, so the soles meet the lower edge of the body box
// at 20.
constexpr Sprite::Shape upright(int frames) {
    return {.width = 18, .height = 21, .origin = {9, 12}, .frames = frames, .body = {4, 5, 14, 20}};
}
constexpr Sprite::Shape lying{.width = 22, .height = 22, .origin = {11, 13}, .frames = 3, .body = {6, 13, 16, 21}};

// The ramp is caught by copy, because the drawing function outlives this call.
auto walking(Ramp skin) {
    return [skin](Figure& f, int frame) {
        f.group({.at = {9, 20}}, [&] { chilly(f, skin, {.stride = wave(frame, 4, -1), .shake = frame % 2 * 1.0}); });
    };
}
auto sleeping(Ramp scarf) {
    return [scarf](Figure& f, int frame) {
        f.group({.at = {9, 20}}, [&] { chilly(f, Sea, {.sunk = frame * 1.0, .eyes = Shiver::blindfold}, scarf); });
    };
}
Model limp(Ramp skin) {
    return [skin](Figure& f) { chilly(f, skin, {.eyes = Shiver::gone}); };
}

}

SPRITE(sprChilly, upright(4), walking(Sea));
SPRITE(sprChilly_tomb, upright(4), walking(Gold));
SPRITE(sprChilly_sleep, upright(2), sleeping(Ember));
SPRITE(sprChilly_sleep_2, upright(2), sleeping(Gold));
SPRITE(sprChilly_sleep_3, upright(2), sleeping(Pink));
SPRITE(sprChillyDead, lying, corpse(limp(Sea)));
SPRITE(sprChillyDead_tomb, lying, corpse(limp(Gold)));
SPRITE(sprChillyPiece, fragment_shape, fragments(limp(Sea), ice));
SPRITE(sprChillyPiece_yellow, fragment_shape, fragments(limp(Gold), ice));
MONOCHROME(sprChilly_mono, sprChilly);
MONOCHROME(sprChillyDead_mono, sprChillyDead);
MONOCHROME(sprChillyPiece_mono, sprChillyPiece);

// ---- Frozen through: it leaves splinters as well as its body

class Chilly : public Walker {
public:
    // A pointer, so that objChilly_tomb can change it for yellow pieces. created() passes its
    // address to turn_grey(), which can thus exchange it, and destroyed() breaks into whatever it
    // points at by then.
    const Sprite* splinters = &sprChillyPiece;

    Chilly() {
        ground_frict = 0.4;
        in_step = true;
        contact.lift = 1;
        chainsaw = kills;
        remains = {.corpse = &sprChillyDead, .blood = 30, .bleeds_unhurt = true};
    }
    void created() override {
        turn_grey({&splinters});
        Walker::created();
    }
    void destroyed() override {
        Walker::destroyed();
        break_apart(*this, *splinters, 5);
        dust_puff(x, y);
    }
};
OBJECT(Chilly, Walker);

class SleepingChilly : public Chilly {
public:
    // Has to be set before created() runs, which makes an instance of this type without a test;
    // the three sleeping kinds set it in their bodies.
    const Type* snore = nullptr;

    SleepingChilly() {
        move_speed = 0;
        // One frame in about 60 steps, so a breath of two frames takes about 120.
        animation_speed = 0.0167;
        facing = 1;
    }
    void created() override {
        Chilly::created();
        snores = create(*snore, x, y);
    }
    // The snore is moved after Chilly::end_step(), and it may be gone before the sleeper is, hence
    // the test.
    void end_step() override {
        Chilly::end_step();
        if (!snores) return;
        snores->x = x;  // a push doesn't wake him
        snores->y = y;
    }
    void destroyed() override {
        Chilly::destroyed();
        // Clears away all instances of this snore type, not just his own. Each sleeping kind has a
        // type to itself, so the other kinds snore on.
        destroy_all(*snore);
    }

private:
    Ref<Instance> snores;
};
OBJECT(SleepingChilly, Chilly);

// clang-format off
KIND(objChilly, Chilly, sprChilly, { remains->sawn = &snd_headball; });
KIND(objChilly_tomb, Chilly, sprChilly_tomb, {
    remains->corpse = &sprChillyDead_tomb; splinters = &sprChillyPiece_yellow; chainsaw = finishes;
});
KIND(objChilly_sleep, SleepingChilly, sprChilly_sleep, { snore = &info<objZzzSpawn>; });
KIND(objChilly_sleep_2, SleepingChilly, sprChilly_sleep_2, { snore = &info<objZzzSpawn2>; });
KIND(objChilly_sleep_3, SleepingChilly, sprChilly_sleep_3, { snore = &info<objZzzSpawn3>; });
// clang-format on

// A loose splinter, which breaks on any body.
class objChillyPiece : public objPieceTrail {
public:
    // Replaces the inherited step and does not call it.
    void step() override { stay_in_room(*this); }
};
OBJECT(objChillyPiece, objPieceTrail).sprite(sprChillyPiece).touches<objObject>(&objChillyPiece::destroy);
