// Fires on the walls. They hurt nobody, and flicker in dark rooms.
#include "art/figure.h"
#include "effects/darkness.h"
#include "effects/effects.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"

namespace {

// The three burning sheets take this many frames, and flame() gives wave() the same number as its
// period, so that the last picture leads back into the first.
constexpr int flame_frames = 8;
constexpr Ramp Warm{Cream, Gold[1], Ember[1], Ember[2]}, Green{Cream, Mint[1], Mint[2], Mint[3]},
    Hellish{Gold[1], Ember[1], Blood[2], Blood[3]};

// Tongues within tongues, the hottest innermost. A ripple runs up them, and a spark leaves the tip.
void flame(Figure& f, Point foot, double half_width, double height, const Ramp& heat, int frame) {
    // From the outermost in, so that the hotter tongues cover the cooler: tone 4 has size 1, tone
    // 1 only 0.325. `heat` is read at 1 to 4, hottest first.
    for (int tone = 4; tone >= 1; tone--) {
        double size = 0.1 + 0.225 * tone, tall = height * size * (1 + 0.1 * wave(2 * frame, flame_frames, tone));
        for (int up = 0; up < tall; up++) {
            double share = up / tall, ripple = wave(frame, flame_frames, share * 7);
            // The outline of the tongue, as a share of its half width: about 0.7 at the foot, 1 a
            // little over a fifth of the way up, and nearing 0 at the tip. The 0.08 keeps the foot
            // from starting as a point.
            double half = half_width * size * std::sin(std::numbers::pi * std::pow(0.08 + 0.92 * share, 0.55));
            // Both this swelling and the sway below are multiplied by `share`, which is 0 in the
            // lowest row: the foot stays put while the tip moves most.
            half *= 1 + 0.25 * share * wave(2 * frame, flame_frames, share * 14);
            double middle = foot.x + ripple * share * half_width * 0.45;
            int left = whole(middle - half);
            // Near the tip the width can round to 0; one dot is drawn even then, so the tongue has
            // no gaps.
            f.dot(Point(left, foot.y - 1 - up), heat[tone], std::max(whole(middle + half) - left, 1));
        }
    }
    // It climbs a pixel a frame and cools as it goes: heat[2] in frames 0 to 2, heat[3] in 3 to 5,
    // heat[4] in 6 and 7. A ninth frame would still stay within the ramp, a thirteenth would not.
    f.dot({foot.x + 2 * wave(frame, flame_frames, 2), foot.y - height * 0.8 - frame}, heat[2 + frame / 3]);
}

void torch(Figure& f, int frame, bool burns) {
    f.outline({}).block({8, 33}, {3, 4}, far(Steel)).limb({8, 26}, {8, 38}, {2, 1}, far(Wood));
    // Before the bowl, whose rim then covers the lowest row of the flame.
    if (burns) flame(f, {8, 25}, 5.5, 17, Warm, frame);
    f.flat({{3, 24}, {13, 24}, {10.5, 29}, {5.5, 29}}, Steel[4]).dot({3, 24}, Steel[3], 10).dot({4, 24}, Gold[2], 6);
    f.dot({3, 22}, Steel[4], 1, 2).dot({12, 22}, Steel[4], 1, 2).dot({6, 33}, Steel[3], 4);
}
SPRITE(sprBGFire, {.width = 16, .height = 40, .origin = {8, 24}, .frames = flame_frames},
       [](Figure& f, int frame) { torch(f, frame, true); });

SPRITE(sprBGFire_boss, {.width = 20, .height = 40, .origin = {10, 28}, .frames = flame_frames},
       [](Figure& f, int frame) {
           f.outline({});
           flame(f, {10, 30}, 7, 22, Green, frame);
           f.flat({{1, 28}, {19, 28}, {17, 32}, {12, 35}, {8, 35}, {3, 32}}, Gold[4]).dot({1, 28}, Gold[3], 18);
           f.dot({4, 28}, Mint[2], 11).dot({9, 35}, Gold[4], 2, 3).dot({6, 38}, Gold[4], 8, 2).dot({6, 38}, Gold[3], 5);
           for (double x : {5, 8, 11}) f.dot({x, 30}, Gold[3], 1, 2);
       });

// The origin is the same point that both sheets hand to flame() as the foot, at the lower edge:
// the fire stands on its place with no bowl under it.
constexpr Sprite::Shape bare{.width = 20, .height = 30, .origin = {10, 30}, .frames = flame_frames};
SPRITE(sprBGFire_boss_1, bare, [](Figure& f, int frame) { flame(f.outline({}), {10, 30}, 8, 24, Hellish, frame); });
SPRITE(sprBGGreenFire, bare, [](Figure& f, int frame) { flame(f.outline({}), {10, 30}, 8, 24, Green, frame); });

}

// torch() reads its frame for the flame alone, so the 0 has no effect here.
SPRITE(sprColdTorch, {.width = 16, .height = 40, .origin = {8, 24}}, [](Figure& f, int) { torch(f, 0, false); });

class BackdropFire : public Instance, public Light {
public:
    // Subclasses with a created() of their own call this one first; without it they would miss the
    // starting light and the random frame.
    void created() override {
        lightSize = smallest;
        frame = random(flame_frames);  // neighbours do not burn in step
    }
    // A random walk in steps of 0.1. The clamp stops it at both ends, so a step down from
    // `smallest` changes nothing.
    void step() override { lightSize = std::clamp(lightSize + choose({0.1, -0.1, 0.0}), smallest, largest); }

protected:
    void burst() { dust_burst(*this, sprHellFirePart); }
};
OBJECT(BackdropFire, Instance).depth(70);

// Eight frames at 0.2 last 40 frames of the game; the green one below takes 80.
KIND(objBGFire, BackdropFire, sprBGFire, { animation_speed = 0.2; });
KIND(objBGGreenFire, BackdropFire, sprBGGreenFire, { animation_speed = 0.1; });

class objBGFire_boss : public BackdropFire {
public:
    void created() override {
        BackdropFire::created();
        animation_speed = 0.2;
        if (room.name == roomLevel_Head_Boss) burst();
    }
    void destroyed() override {
        // One room more than in created(): in roomkaizo_dungeon_4 it comes quietly and goes with a
        // burst.
        if (room.is_one_of({roomLevel_Head_Boss, roomkaizo_dungeon_4})) burst();
    }
};
OBJECT(objBGFire_boss, BackdropFire).sprite(sprBGFire_boss);

// Unlike the one above, it asks for no room: it bursts on coming and on going, wherever it is.
class objBGFire_boss_1 : public BackdropFire {
public:
    void created() override {
        BackdropFire::created();
        animation_speed = 0.1;
        burst();
    }
    void destroyed() override { burst(); }
};
OBJECT(objBGFire_boss_1, BackdropFire).sprite(sprBGFire_boss_1);
