// The joker: a ball of jelly in a cap with two bells. It hops on the spot with all its heart, and takes no bow.
#include "worlds/picnic/joker.h"

#include "art/figure.h"
#include "art/remains.h"
#include "enemies/enemy.h"

namespace {

struct Cheer {
    double sag = 0;    // wider and lower, pixels
    double bells = 0;  // how far they swing up
    enum Face { glad, eager, startled, limp } face = glad;
};

// From the middle of its underside.
void joker(Figure& f, const Cheer& cheer) {
    // What sag takes from the height it adds to the width, and top follows, so the underside stays
    // at 0. The eyes are rounded to whole pixels to stay crisp: sag 1 gives wide 7, high 4.5, top
    // -9 and eyes at -6.
    double wide = 6 + cheer.sag, high = 5.5 - cheer.sag, top = -2 * high, eyes = std::round(-high) - 1;
    auto horn = [&](int side, const Ramp& cloth) {
        Point bell{side * 7.0, top - 1 - cheer.bells};
        f.limb({{side * 2.0, top}, {side * 4.5, top - 2.5 - cheer.bells / 2}, bell}, {1.9, 0.9}, cloth);
        f.ball({bell.x, bell.y + 1}, 1.4, Gold);
    };
    // This horn goes behind the body and the other one in front of it; with the face set right of
    // the middle, the joker looks turned to the right.
    horn(1, Sea);
    f.block({0, -high}, {wide, high}, Pink, 2.5);
    horn(-1, Lilac);
    f.limb({-4, top + 1}, {0, top + 0.5}, 1.5, Lilac).limb({0, top + 0.5}, {4, top + 1}, 1.5, Sea);
    switch (cheer.face) {
        case Cheer::glad:
            f.dot({-1, eyes}, Ink, 1, 2).dot({4, eyes}, Ink, 1, 2);
            f.dot({0, eyes + 2}, Ink).dot({1, eyes + 3}, Ink, 2, 1).dot({3, eyes + 2}, Ink);
            break;
        case Cheer::eager:
            f.dot({-1, eyes}, Ink, 1, 2).dot({4, eyes}, Ink, 1, 2).dot({0, eyes + 2}, Ink, 4, 2);
            f.dot({1, eyes + 3}, Blood[2], 2, 1);
            break;
        case Cheer::startled:
            f.dot({-2, eyes}, White, 3, 3).dot({3, eyes}, White, 3, 3).dot({-1, eyes + 1}, Ink).dot({4, eyes + 1}, Ink);
            f.dot({1, eyes + 3}, Ink, 1, 2);
            break;
        case Cheer::limp: f.dot({-2, eyes + 1}, Ink, 2, 1).dot({3, eyes + 1}, Ink, 2, 1); break;
    }
}

constexpr Sprite::Shape shape(int frames) {
    return {.width = 20, .height = 21, .origin = {10, 12}, .frames = frames, .body = {4, 8, 16, 20}};
}

template <std::size_t count>
auto show(const Cheer (&poses)[count]) {
    // The poses are held by reference and read long after show has returned, so they must be
    // arrays that live as long as the program, not locals.
    return [&poses](Figure& f, int frame) { f.group({.at = {10, 20}}, [&] { joker(f, poses[frame]); }); };
}

// These double as frame numbers of sprJoker, so their order must match the table below: hop is 0
// and picks the first entry.
enum Pose { hop, land, touched, wait };
constexpr Cheer poses[] = {{-1, -3, Cheer::eager}, {-0.5, 1.5, Cheer::eager}, {1, 1.5, Cheer::startled}, {0.5, -1}};
constexpr Cheer breathing[] = {{0, 0}, {0.3, -1}, {0.6, -1}, {0.3, 0}};
constexpr Cheer wobbling[] = {{1, -1}, {0, -1}, {-0.7, -2}, {-0.7, 1}, {0, 1}, {0.7, 1}};

}

SPRITE(sprJoker, shape(4), show(poses));
SPRITE(sprPuniPuni_idle, shape(4), show(breathing));
SPRITE(sprPuniPuni_walk, shape(6), show(wobbling));

static const Sprite::Shape lying{.width = 22, .height = 18, .origin = {11, 9}, .frames = 3, .body = {6, 6, 16, 17}};
static void limp(Figure& f) { joker(f, {0, -1, Cheer::limp}); }
SPRITE(sprPuniPuniDead, lying, corpse(limp));
SPRITE(sprPuniPuniDead_clean, lying, corpse(limp));

// Alarms carry the dance: 0 jumps, 1 lands 23 steps later, 2 waits after another 20, and 20 more
// bring the next jump, 63 steps a round. The landing goes by this clock and not by the ground.
class objJoker : public objEnemy {
public:
    objJoker() {
        hp = 2;
        fall_damage = 0;
        air_frict = 10;
        ground_frict = 50;  // never slides
        x_bounce = 0.3;
        y_bounce = 0.25;
        animation_speed = 0;
        plain = true;
        remains = {.corpse = &sprPuniPuniDead};
    }
    void created() override {
        objEnemy::created();
        alarm[0] = 1;
    }

    void alarm0() override {
        frame = hop;
        vsp = -5;
        alarm[1] = 23;
    }
    void alarm1() override {
        frame = land;
        depth = -1;
        alarm[2] = 20;
    }
    void alarm2() override {
        frame = wait;
        alarm[0] = 20;
    }
    void alarm3() override {  // has bumped into somebody: the joke is over for a moment
        frame = touched;
        vsp = 0;
        depth = -1;
        // Calls off a landing or wait still to come. Otherwise alarm 1 would change the startled
        // face too early, and alarm 2 would cut the 50 steps below to 20.
        alarm[1] = alarm[2] = -1;
        alarm[0] = 50;
    }

    void step() override {
        if (take_damage > 0) alarm[2] = 50;
        facing = side_to_watch(*this, facing);
    }
    void touch(objPlayer& player) override {
        objEnemy::touch(player);
        alarm[3] = 1;
    }
};
OBJECT(objJoker, objEnemy).sprite(sprJoker);

// Only breathes, until somebody bumps into it.
class objJoker_cast : public objJoker {
public:
    objJoker_cast() {
        damage = 2;
        animation_speed = 0.1;
        gallery.pops = true;
    }
    // Passes over objJoker's own created, which would set alarm 0 and start the hopping.
    void created() override { objEnemy::created(); }
    void step() override {}
    void touch(objPlayer& player) override {
        // The alarms set frame by the names in Pose, which fit the pictures of sprJoker and not
        // those of the idle sprite. After the touch it hops on like any other joker.
        show(sprJoker, 0);
        objJoker::touch(player);
    }
};
OBJECT(objJoker_cast, objJoker).sprite(sprPuniPuni_idle);
