// One beam of light, one golden mushroom, and every warning that anybody could think of.
#include "art/sky.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "levels/specks.h"
#include "music/recipes.h"
#include "player/pickups.h"
#include "player/player1.h"
#include "player/weapons.h"
#include "runtime/game.h"
#include "scenes/led_vuntari.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/sweets/scenes/confections.h"
#include "worlds/sweets/scenes/poses.h"

using namespace confections;

class objBow;
class objLevel;
class objPlayerSpawnPoint;
class objSolidBlock;
class objTransition_1;
class objVunt_TRIP;

namespace {

constexpr int floor_top = 192, trip_frames = 100;
constexpr Point golden{248, 184};
constexpr Colour gloom[] = {0x24163c, 0x3b2a5c, 0x5c3474, 0x8c4888};

// Three layers from far to near, each nearer one larger and less hazy. The nearest two caps reach
// past the left and right edges and frame the glade. All the stalks run below floor_top, so moss()
// has to come afterwards to bury their ends.
void wood(Picture& picture) {
    wash(picture, 0, floor_top, gloom);
    lay_on(picture, [](Figure& f) {
        for (int i = 0; i < 11; i++) {
            const double x = 8 + i * 34, top = 96 + 56 * brush::scatter(i, 3), reach = 15 + 12 * brush::scatter(i, 4);
            const Colour far_off = mix(gloom[1], gloom[2], 0.55);
            f.limb({x, 192}, {x + 4, top}, {4, 2.5}, far_off).ball({x + 4, top}, {reach, reach * 0.7}, far_off, 0.1);
        }
    });
    lay_on(picture, [](Figure& f) {
        constexpr Ramp stalk{0x7c64a8, 0x645090, 0x4c3c78, 0x342858};
        toadstool(
            f, {{128, 194}, {136, 92}, 42, -8, hazy(far(Mint), gloom[1], 0.3), stalk, 0.15, hazy(Mint, Mint[1], 0.4)});
        toadstool(f,
                  {{296, 194}, {300, 122}, 28, 10, hazy(far(Sea), gloom[1], 0.3), stalk, 0.16, hazy(Sea, Sea[1], 0.4)});
    });
    lay_on(picture, [](Figure& f) {
        constexpr Ramp stalk{0xa87cb0, 0x7c5494, 0x543870, 0x301e48}, cap{0xb0488c, 0x8c3478, 0x642460, 0x3c1844};
        toadstool(f, {{10, 198}, {40, 44}, 92, -10, cap, stalk, 0.16, Pink});
        toadstool(f, {{352, 198}, {338, 40}, 74, 14, cap, stalk, 0.2, Pink});
    });
}

void moss(Picture& picture) {
    static constexpr Colour greens[] = {0x3c8c80, 0x245c64, 0x24344c, 0x1c1830};
    wash(picture, floor_top - 5, picture.height, greens);
    // Each column gets a tuft of its own height, growing up from row 186, just above the wash.
    // Where the height comes to nothing the edge stays bare.
    for (int x = 0; x < picture.width; x++)
        for (int up = whole(5 * brush::scatter(x, 1) * brush::lumps(x / 9.0, 0)); up > 0; up--)
            picture.at(x, floor_top - 5 - up) = greens[x % 2];
}

// Where it falls everything is gilded, in four dithered steps.
void beam(Picture& picture) {
    // Both tables are read with the same index, 0 to 4. Step 0 has a share of 0 and so leaves the
    // pixel as it was.
    constexpr Colour gilding[] = {Pink[3], Pink[3], Ember[1], 0xffd090, Cream};
    constexpr double shares[] = {0, 0.3, 0.5, 0.62, 0.78};
    for (int y = 0; y < floor_top + 12; y++) {
        // The beam slants and widens on its way down: its middle goes from about x 202 at the top
        // to golden.x at floor_top, and its half width from 12 to about 37.
        const double middle = golden.x - (floor_top - y) * 0.24, half = 12 + y * 0.13;
        // Below floor_top the light closes into the lower half of an ellipse. The last row, 11 of
        // 12 down, still has a pool of about 0.4; one row further it would be 0, and the next line
        // divides by it.
        const double pool = y > floor_top ? std::sqrt(1 - std::pow((y - floor_top) / 12.0, 2)) : 1;
        // Light ends at 1.35 half widths, and the margin of 16 covers that even at the foot. The
        // loop does not clip x: with golden.x at 248 it stays between about 174 and 305.
        for (int x = whole(middle - half - 16); x < middle + half + 16; x++) {
            const double off = (x - middle) / (half * pool), streak = 0.35 * wave(off, 0.6);
            // The ceiling of 3.99 keeps the whole part at 3 or less, so that with the one that the
            // dither may add the index stays within the five entries.
            const double light = std::clamp((1.35 - std::abs(off)) * 5, 0.0, std::min(3.99, 3.9 - y / 240.0 + streak));
            const int steps = static_cast<int>(light) + dithers(x, y, light - std::floor(light));
            picture.at(x, y) = mix(picture.at(x, y), gilding[steps], shares[steps]);
        }
    }
}

enum Warning { no_forks, dizzy, skull };
// The post stands in a tilted group, and the board in a second one at its upper end. So the tilt
// moves both, while size changes only the board. The board is drawn after the post and hides its
// tip.
void warning(Figure& f, double x, double height, double tilt, double size, Warning what) {
    f.group({.at = {x, floor_top - 3}, .tilt = tilt}, [&] {
        f.limb({0, 0}, {0, -height}, 1.3, far(Wood));
        f.group({.at = {0, -height}, .scale = size}, [&] {
            if (what == no_forks) {
                f.ball({0, 0}, 9, Blood[3]).ball({0, 0}, 7, Stalk[2]).limb({0, 5}, {0, -1}, 0.8, Ink);
                f.limb({{-2.5, -5}, {-2.5, -1}, {2.5, -1}, {2.5, -5}}, 0.55, Ink).limb({0, 0}, {0, -5}, 0.55, Ink);
                // The bar comes last, so that it crosses the fork out.
                f.limb({-5, 5}, {5, -5}, 0.8, Blood[3]);
            } else if (what == dizzy) {
                f.flat({{0, -11}, {12, 8}, {-12, 8}}, Gold[3]).flat({{0, -8}, {9.5, 6.5}, {-9.5, 6.5}}, Gold[2]);
                spiral(f, {0, 1.5}, 4.5, 0, Ink, 1.7);
            } else {  // it has his ears
                f.block({0, 0}, {11, 10}, far(Wood), 9)
                    .ball({0, 0}, {6, 5}, Stalk[1])
                    .block({0, 5}, {3.5, 2}, Stalk[1]);
                for (double side : {-1, 1})
                    f.limb({side * 3.5, -3}, {side * 5, -7.5}, {1.8, 0.6}, Stalk[1]).ball({side * 2.6, 0.5}, 1.7, Ink);
                f.dot({-2, 5}, Ink, 1, 2).dot({1, 5}, Ink, 1, 2);
            }
        });
    });
}

}

// The beam mixes its gold into the pixels that it finds, so it needs wood and moss in place first.
// Signs and small toadstools come after it and therefore keep their own colours, even where they
// stand in the light.
SPRITE(sprGlade, view_sized(), [](Picture& picture, int) {
    wood(picture);
    moss(picture);
    beam(picture);
    lay_on(
        picture,
        [](Figure& f) {
            warning(f, 84, 26, 4, 1, no_forks);
            warning(f, 152, 44, 6, 1.1, dizzy);
            warning(f, 168, 22, -8, 1, no_forks);
            warning(f, 192, 54, 5, 1.35, skull);
            warning(f, 202, 18, -12, 0.9, dizzy);
        },
        gloom[0]);
    lay_on(picture, [](Figure& f) {
        for (auto [x, reach] : {std::pair{50.0, 6.0}, {60, 4}, {112, 5}, {312, 7}, {323, 4}})
            toadstool(f, {{x, 189}, {x + 1, 187 - reach * 1.3}, reach, -8, Mint, hazy(Stalk, Mint[2], 0.5)});
        constexpr Ramp near{gloom[2], gloom[1], gloom[0], Ink};
        for (auto [x, reach] : {std::pair{12.0, 19.0}, {40, 11}, {130, 10}, {312, 13}, {340, 20}})
            toadstool(
                f, {{x, 230}, {x + 2, 227 - reach * 0.8}, reach, x < 176 ? -10.0 : 10.0, near, near, 0.2, far(Pink)});
    });
});
KIND(Glade, Instance, sprGlade, {}).depth(1000);
SPECKS(GladeSpores, {.colour = Gold[1], .shape = Drifting::glow, .count = 18, .speed = {0.02, -0.1}, .blinks = true});

SIGNAL(snd_goldentrip, 1600, normal, mix(times(3, 130, splat(110, 0.7)), swell(1200, {"A3", "E4", "C#5"}, 1.5), 400));

// The glade swims away. It also leads on, so that nothing which happens to him can lose the way out.
class Swoon : public Instance {
public:
    // At an animation speed of 0.2 picture 8 of sprVunt_TRIP, the first one off the ground, is due
    // at step 40. The swimming starts just before that.
    static constexpr int begins = 38;
    int time = 0;

    void created() override {
        play(snd_goldentrip);
        alarm[0] = trip_frames;
    }
    void alarm0() override { go_to(roomLevel7_7); }
    void step() override {
        time++;
        // Only the height follows him. If he is gone, y keeps its last value and the rings stay
        // there.
        if (Instance* he = first(info<objVunt_TRIP>)) y = he->y;
    }
    // This works on whatever is already in the canvas when its turn comes; things drawn later are
    // not bent. The depth given below decides which those are.
    void draw(Canvas& canvas) override {
        if (time < begins) return;
        const double since = time - begins;
        Picture& seen = canvas.target;
        for (int row = 0; row < seen.height; row++) {
            // The swing grows with time, to about 12 pixels when the alarm ends the scene. Adding
            // the width turns a negative shift into a valid one: on a row of 352, -3 becomes 349,
            // which is three pixels the other way round.
            const int shift = whole(since / 5 * wave(row + time * 2, 70));
            std::rotate(seen.row(row), seen.row(row) + (shift + seen.width) % seen.width, seen.row(row) + seen.width);
        }
        // The rings climb with him: his pictures rise 2.3 pixels each, and at 0.2 pictures a step
        // that makes 0.46. Change one of the three numbers and the others have to follow.
        rings_of_joy(canvas, {x, y - 12 - since * 0.46}, 14 + since * since / 50, time);
    }
};
OBJECT(Swoon, Instance).no_sprite().depth(30);

class objVunt_TRIP : public LedVuntari {
public:
    void created() override {
        LedVuntari::created();
        // Set after LedVuntari::created(), so that these values have the last word.
        move_speed = 2;
        animation_speed = 0.2;
        for (const Type* weapon : {&info<objAxe>, &info<objBow>})
            static_cast<objWeapon&>(create(*weapon, x, y)).parent = this;
        put_away<objPlayer1>();
        create<Swoon>(x, y);
    }
};
OBJECT(objVunt_TRIP, objEntity).sprite(sprVunt_TRIP).touches<objObject>(&Instance::destroy);

// The trip starts from destroyed(), not from taken(), which only heals. It puts objVunt_TRIP where
// the player is, and that one puts the player away and starts the Swoon. Without a player there is
// just the effect.
class objgoldmushsleep : public objPickup {
public:
    void taken() override { heal(2); }
    void destroyed() override {
        objPickup::destroyed();
        create_effect(x, y, sprHitEffect, 0.5);
        if (auto* player = first<objPlayer1>()) create<objVunt_TRIP>(player->x, player->y);
    }
    void draw(Canvas& canvas) override {
        objPickup::draw(canvas);
        const int time = game::frames_played();
        // Five stars stand on an arc from 10 to 170 degrees, each 29 frames out of step with the
        // next, so they do not twinkle together. At the peak the reach is 3, just enough for the
        // solid core of star().
        for (int i = 0; i < 5; i++)
            star(canvas, place() + polar(17, 10 + i * 40), whole(0.5 + 2.5 * wave(time + i * 29, 70)), White);
    }
};
OBJECT(objgoldmushsleep, objPickup).sprite(sprgoldenmushsleep);

// One block starts a whole tile left of the room and the row goes on to its right edge, so the
// floor has no gap at either side.
static void clearing(RoomPlan& room) {
    for (int x = -tile_size; x <= room.width; x += tile_size) room.place<objSolidBlock>(x, floor_top);
}

// The mushroom stands on the same constant that beam() aims at, so moving golden moves both.
ROOM(roomLevel7_6, Nowhere) {
    plan.entry([] { global.pinksprite = true; })
        .like(clearing)
        .place<Glade>(0, 0)
        .place<GladeSpores>(0, 0)
        .place<objPlayerSpawnPoint>(46, floor_top)
        .place<objLevel>(0, 0)
        .place<objgoldmushsleep>(golden.x, golden.y)
        .place<objTransition_1>(0, 0);
}
