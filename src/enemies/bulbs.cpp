// Bulbs: onions in nightcaps. They sting whoever touches them, even in their sleep, and once woken do nothing but fume.
#include "art/figure.h"
#include "art/remains.h"
#include "enemies/enemy.h"
#include "physics/pieces.h"
#include "physics/senses.h"
#include "runtime/chance.h"

class objBloodIceBlock_2;
class objPlayer1;
class objSlimePiece;

// ---- The onion, from the middle of its underside

static void onion(Figure& f, double swell = 0) {
    for (double side : {-1, 1}) f.limb({side * 2, -1.5}, {side * 6, -0.8}, {1, 0.4}, Bone);  // roots
    f.limb({0, -8}, {0, -13}, {3.5, 1}, Gold).ball({0, -5.5}, {6.5 + swell, 5.5}, Gold);
    f.stroke({{-3, -9}, {-5, -6}, {-4, -3}}, Gold[2]).stroke({{2, -9}, {4, -6}, {3, -2}}, Gold[3]);
}

// From the middle of its brim.
static void nightcap(Figure& f, double flop = 0) {
    // A positive flop lowers the tip, and the bobble below adds the same flop to stay attached.
    f.limb({{0, -1}, {-2, -4.5}, {-6, -4 + flop}}, {3.6, 1}, Sea);
    f.dot({-2, -3}, White, 3, 1).dot({-4, -6}, White, 1, 2);
    f.ball({-7.5, -2 + flop}, 1.6, Blood).limb({-4, 0.5}, {4, 0.5}, 1.1, Bone);
}

// The body ends at row 27, where the living pictures also place the onion's underside, so it
// stands where it touches.
static constexpr Sprite::Shape shape(int frames) {
    return {.width = 22, .height = 28, .origin = {11, 19}, .frames = frames, .body = {5, 13, 17, 27}};
}

SPRITE(sprSkyBulb_Sleep, shape(1), [](Figure& f, int) {
    f.group({.at = {11, 27}}, [&] {
        onion(f);
        f.group({.at = {0, -11}}, [&] { nightcap(f, 1); });
        f.dot({-4, -6}, Ink, 3, 1).dot({1, -6}, Ink, 3, 1).dot({-1, -4}, Ink, 2, 2);
    });
});

// Its shoots stand on end, and the cap dances on top of them.
SPRITE(sprSkyBulb, shape(6), [](Figure& f, int frame) {
    double boil = wave(frame, 6);
    f.group({.at = {11, 27}}, [&] {
        // Drawn before the onion, which hides their lower ends; the upright one comes last and
        // lies over its neighbours.
        for (double way : {30, 150, 60, 120, 90})
            f.limb({0, -10}, Point{0, -10} + polar(8.5 + boil, way), {1.6, 0.3}, Leaf);
        onion(f, 0.5 * boil);
        f.group({.at = {0, -19 - wave(frame, 6, 1) / 2}, .tilt = 10 * boil, .scale = 0.8}, [&] { nightcap(f, boil); });
        f.dot({-4, -7}, White, 3, 2).dot({1, -7}, White, 3, 2).dot({-2, -7}, Ink, 1, 2).dot({1, -7}, Ink, 1, 2);
        f.stroke({{-4, -9}, {-2, -8}}, Ink).stroke({{3, -9}, {1, -8}}, Ink).dot({-2, -4}, Ink, 4, 2);
        f.dot({-1, -4}, White, 2, 1);
        // The drops sit at -6, -5 and -4 and start over, so they fall twice in the six frames.
        for (double side : {-6, 5}) f.dot({side, -6.0 + frame % 3}, Sea[1], 1, 2);  // it makes even itself cry
    });
});

// It falls into rings.
SPRITE(sprSkyBulb_Dead, {.width = 40, .height = 34, .origin = {20, 22}, .frames = 8}, [](Figure& f, int frame) {
    f.group({.at = {20, 30}}, [&] {
        if (frame < 2) onion(f, 1 + frame);
        // From frame 2 the onion is three rings that part and shrink. At frame 4 their middles lie
        // at (-8, -4), (0, -10) and (8, -4), with a size of 4.25.
        for (int ring = 0; frame >= 2 && ring < 3; ring++) {
            Point middle{(ring - 1) * 2.0 * frame, -4.0 - (ring % 2) * 1.5 * frame};
            double size = (9 - frame) * 0.85;
            f.ball(middle, {size, 0.7 * size}, Gold).ball(middle, {size - 2.2, 0.7 * size - 1.8}, Colour{});
        }
        if (frame < 6) f.group({.at = {0, -13.0 - 1.8 * frame}, .tilt = 25.0 * frame}, [&] { nightcap(f); });
    });
});

SPRITE(sprSkySlimePiece, fragment_shape, fragments([](Figure& f) { onion(f); }, Bone));
KIND(objSkySlimePiece, objPiece, sprSkySlimePiece, {});

// ---- How they live

class Bulb : public objEnemy {
    static constexpr double sight_distance = 17;
    bool sleeping = true;

    // Without a player there is nothing to see, and it sleeps on.
    bool sees_player() const {
        const Instance* player = nearest(info<objPlayer1>, place());
        return player && sees(*this, *player, sight_distance);
    }

public:
    const Type* shred = &info<objSlimePiece>;

    Bulb() {
        hp = 4;
        damage = 2;
        contact.lift = 1;
        x_bounce = y_bounce = 0.6;
        facing = -1;
        animation_speed = 0;
        remains = {.blood = 30, .soul = nullptr};
    }

    void hurt() override {
        // Harm that names no damager does not wake it.
        if (damager) sleeping = false;
    }

    // Sleep ends here or in hurt(), and nothing in this class brings it back. The picture is
    // chosen before the look for the player, so waking by sight shows one frame later, while a
    // blow that lands before this step shows at once.
    void end_step() override {
        objEnemy::end_step();
        sprite = sleeping ? &sprSkyBulb_Sleep : &sprSkyBulb;
        animation_speed = sleeping ? 0 : 0.5;
        if (!sleeping) return;
        // Cleared after the base step, so that a sleeper carries no speed into the next frame.
        hsp = vsp = 0;
        sleeping = !sees_player();
    }

    void draw(Canvas& canvas) override { draw_self(canvas); }

    void destroyed() override {
        objEnemy::destroyed();
        burst_open(*this, sprSkyBulb_Dead, *shred, random_whole(6, 8));
    }
};
OBJECT(Bulb, objEnemy);

KIND(objSkyBulb, Bulb, sprSkyBulb_Sleep, { chainsaw = kills; });
// Both settings replace what Bulb has set: the arrow changes one field of remains and keeps its
// blood at 30.
KIND(objSkyBulb2, Bulb, sprSkyBulb_Sleep,
     { shred = &info<objSkySlimePiece>, remains->blood_kind = &info<objBloodIceBlock_2>; });
