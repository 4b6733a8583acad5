// Fish with his ears. They keep to their line, and to the water: dry ground is their end.
#include "art/figure.h"
#include "art/filters.h"
#include "art/remains.h"
#include "enemies/enemy.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"

// Draws the eared fish in four colours and a monochrome pair, and gives it its behaviour. On
// creation it picks a living sprite with its matching corpse and remembers its height as the line
// to keep. An alarm sets it moving towards the player, and from then on step() bobs it, draws it
// back to its line, turns it at walls and ends it on dry ground.
class objSolidBlock;
class objWaterInvis;

namespace {

constexpr double swim_speed = 0.5;                        // pixels a frame
constexpr double pull_of_its_line = 0.1;                  // of the way, each frame
constexpr double amplitude_slow = 3, amplitude_fast = 1;  // pixels of bobbing
constexpr double speed_slow = 0.05, speed_fast = 0.15;    // radians a frame

// Round the middle of its body. The ears follow the tail by a frame.
void fish(Figure& f, const Ramp& scales, int frame, bool dead) {
    // The wave's period is 4, the number of swimming frames, so the last leads back into the
    // first.
    const double tail = dead ? 0 : wave(frame, 4), ears = dead ? -2 : wave(frame, 4, 1);
    f.limb({3, -3}, {2 + ears * 0.7, -7.5}, {1.5, 0.9}, far(scales));
    f.flat({{-4, 0}, {-9 + std::abs(tail), -4.5 + tail}, {-7.5, tail}, {-9 + std::abs(tail), 4.5 + tail}}, scales[2]);
    f.block({0.5, 0}, {6, 4.2}, scales, 2.4).ball({0.5, 3}, {3.5, 1.2}, scales[1]);
    f.limb({-0.5, -3}, {-2.5 + ears * 0.7, -7.5}, {1.6, 0.9}, scales);
    f.flat({{0, 0}, {-3.5, 0.5 - tail}, {-2, 3.5 - tail}}, scales[3]);
    if (dead)
        f.stroke({{2, -2}, {4, 0}}, Ink).stroke({{4, -2}, {2, 0}}, Ink);
    else
        f.dot({2, -2}, White, 3, 3).dot({3, -1}, Ink, 2, 2).dot({5, 2}, scales[4], 1 + frame / 2);
}

constexpr Sprite::Shape swimming{.width = 18, .height = 16, .origin = {10, 10}, .frames = 4, .body = {4, 6, 16, 14}},
    belly_up{.width = 20, .height = 20, .origin = {10, 11}, .frames = 3};

auto alive(const Ramp& scales) {
    // The ramp is captured by value because this function outlives the parameter it came from.
    return [scales](Figure& f, int frame) { f.group({.at = {10, 10}}, [&] { fish(f, scales, frame, false); }); };
}
Frames dead(const Ramp& scales) {
    return corpse([scales](Figure& f) { f.group({.tilt = 90}, [&] { fish(f, scales, 0, true); }); });
}

}

SPRITE(sprVuntri_water, swimming, alive(Sea));
SPRITE(sprVuntri_water_green, swimming, alive(Leaf));
SPRITE(sprVuntri_water_red, swimming, alive(Blood));
SPRITE(sprVuntri_water_gold, swimming, alive(Gold));
SPRITE(sprVuntri_waterdead, belly_up, dead(Sea));
SPRITE(sprVuntri_waterdeadgreen, belly_up, dead(Leaf));
SPRITE(sprVuntri_waterdeadred, belly_up, dead(Blood));
SPRITE(sprVuntri_waterdeadgold, belly_up, dead(Gold));
MONOCHROME(sprVuntri_water_mono, sprVuntri_water);
MONOCHROME(sprVuntri_waterdead_mono, sprVuntri_waterdead);

class objVuntri_water : public objEnemy {
public:
    int direct = -1;  // the side it looks to
    // Random starting angles keep a shoal from bobbing in step.
    double bob_angle_slow = random(2 * std::numbers::pi), bob_angle_fast = random(2 * std::numbers::pi);
    // swimspot is the height of its line. offset is added in draw() alone, so the bobbing never
    // moves what collides.
    double swimspot = 0, offset = 0;

    objVuntri_water() {
        hp = 2;
        grav = 0;
        air_frict = 0.02;
        contact.lift = 1;
        animation_speed = 0.18;
    }
    void created() override {
        using Looks = std::pair<const Sprite*, const Sprite*>;
        // Sprite and corpse are chosen as a pair, so a fish keeps its colour in death.
        Looks looks = choose<Looks>({{&sprVuntri_water, &sprVuntri_waterdead},
                                     {&sprVuntri_water_green, &sprVuntri_waterdeadgreen},
                                     {&sprVuntri_water_red, &sprVuntri_waterdeadred},
                                     {&sprVuntri_water_gold, &sprVuntri_waterdeadgold}});
        if (room.name == roomChromeStage_4) looks = {&sprVuntri_water_mono, &sprVuntri_waterdead_mono};
        sprite = looks.first;
        remains = {.corpse = looks.second, .blood = 20};
        objEnemy::created();
        swimspot = y;
        alarm[10] = 2;
    }
    void alarm10() override {
        // Only a fish at rest is sent off, so a later alarm can't turn one that is already
        // swimming. With no player in the room it goes left.
        if (speed_x != 0) return;
        const Instance* player = first(info<objPlayer>);
        speed_x = !player || player->x < x ? -swim_speed : swim_speed;
    }
    void step() override {
        bob_angle_slow += speed_slow;
        bob_angle_fast += speed_fast;
        offset = std::sin(bob_angle_slow) * amplitude_slow + std::sin(bob_angle_fast) * amplitude_fast;
        const bool swims = meets<objWaterInvis>();
        if (swims) {
            // Closes a tenth of the distance each frame: 10 pixels off becomes 9, then 8.1. Out of
            // the water nothing pulls it back.
            y += (swimspot - y) * pull_of_its_line;
            // Tests the place it would reach next, so it turns before it enters the block.
            if (meets<objSolidBlock>(x + speed_x, y)) speed_x = -speed_x;
        }
        // Comes after the turn, so the fish looks the new way in the same frame. At speed 0 it
        // keeps the side it had.
        if (speed_x != 0) direct = speed_x > 0 ? 1 : -1;
        if (!swims && on_ground()) destroy();
    }
    void touch(objPlayer& player) override {
        objEnemy::touch(player);
        // If the touch has brought it to a stop, the alarm starts it towards the player again.
        alarm[10] = 1;
    }
    void draw(Canvas& canvas) override {
        // The picture faces right, so a direct of -1 mirrors it to the left.
        canvas.sprite(*sprite, frame, whole(x), y + offset, {.xscale = double(direct)});
    }
};
OBJECT(objVuntri_water, objEnemy).sprite(sprVuntri_water);
