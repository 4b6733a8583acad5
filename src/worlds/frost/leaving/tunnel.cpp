// In the tunnel. Tom runs out of breath here and lets two younger men go ahead, which is why he is still alive.
#include "art/sky.h"
#include "art/soil.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/pictures.h"

class next;

constexpr Point lit_spot{176, 144};

// Rough stone and ice, as far as the light from a crack in the roof reaches.
SPRITE(sprTunnel, {.width = 352, .height = 224}, [](Picture& picture, int) {
    constexpr Colour tones[] = {0x000000, 0x0a1024, 0x142040, 0x243c64, 0x406890, 0x7cb0cc};
    constexpr int sleeper = 22, floor = 144;
    for (int x = 0; x < picture.width; x++) {
        const double tooth = std::abs(x % 26 - 13) / 13.0;  // icicles, each of its own length
        const double roof = 42 + 8 * swell(x, 0, 64, 1, 3) + 22 * std::max(0.0, 0.5 - tooth) * (2 + x / 26 % 3);
        for (int y = 0; y < picture.height; y++) {
            const double near = std::clamp(1.15 - std::hypot((x - lit_spot.x) / 150, (y - 112) / 92.0), 0.0, 1.0);
            const double shaft = y > floor ? 0 : 1 - std::abs(x - lit_spot.x + 44 - y * 0.3) / (5 + y * 0.28);
            const double pool = 1 - std::hypot((x - lit_spot.x) / 86, (y - floor - 1) / 8.0);
            double bright = near * (1.2 + 0.6 * swell(x, y, 24, 12, 5));
            if (y < roof) bright = near * (roof - y < 2 ? 3.6 : 0.5);
            if (y >= floor) bright = near * (y < floor + 2 ? 3 : x % sleeper < 15 && y < floor + 6 ? 1.6 : 0.7);
            if (y >= roof) bright += std::max(std::clamp(3 * shaft, 0.0, 1.8), y < floor - 3 ? 0 : 4 * pool);
            bright = std::clamp(bright, 0.0, 4.99);
            picture.at(x, y) = tones[static_cast<int>(bright) + dithers(x, y, bright - std::floor(bright))];
        }
    }
});
KIND(Tunnel, Instance, sprTunnel, {}).depth(100);

// Heard all the way, and seen only where the light falls.
class Footsteps : public Instance {
public:
    double gives_up_at = 1e9;
    int time = 0;

    void created() override {
        move(5, 0);
        animation_speed = 0.35;
    }
    void step() override {
        if (speed == 0) return;
        if (++time % 9 == 0 && x > 0 && x < room.width) play(snd_walk, {.pitch = 1.2 + start.x / 400});
        if (x < gives_up_at) return;
        halt();
        show(sprSheriff_tired, 0.15);
        depth = 10;
    }
    void draw(Canvas& canvas) override {
        const double light = std::clamp(1.2 - std::abs(x - lit_spot.x) / 110, 0.0, 1.0);
        canvas.sprite(*sprite, frame, x, y, {.tint = mix(black, Sea[1], light)});
    }
};
OBJECT(Footsteps, Instance).sprite(sprOfficer_run);

ROOM(roomwater_black, Nowhere)
    .place<next>(0, 0)
    .place<Tunnel>(0, 0)
    .place<Footsteps>(30, lit_spot.y, [](Footsteps& him) { him.sprite = &sprPlayerRun_dash; })
    .place<Footsteps>(-50, lit_spot.y,
                      [](Footsteps& tom) {
                          tom.sprite = &sprSheriff_run;
                          tom.gives_up_at = lit_spot.x - 8;
                      })
    .place<Footsteps>(-130, lit_spot.y)
    .place<Footsteps>(-175, lit_spot.y);
