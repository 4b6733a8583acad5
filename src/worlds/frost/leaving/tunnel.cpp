// In the tunnel. Tom runs out of breath here and lets two younger men go ahead, which is why he is still alive.
#include "art/sky.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/pictures.h"

class next;

constexpr Point lit_spot{176, 144};

SPRITE(sprCrackOfLight, {.width = 176, .height = 156, .origin = {88, 144}}, [](Picture& picture, int) {
    constexpr Colour tones[] = {0x000000, 0x0c1430, 0x182450, 0x304878, 0x5c80b0};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double shaft = y > 144 ? 0 : 1 - std::abs(x - 44 - y * 0.3) / (5 + y * 0.28);
            const double pool = y < 141 ? 0 : 1 - std::hypot((x - 88) / 86.0, (y - 145) / 8.0);
            const double bright = std::clamp(std::max(std::min(3.5 * shaft, 2.0), 5 * pool), 0.0, 3.99);
            picture.at(x, y) = tones[static_cast<int>(bright) + dithers(x, y, bright - std::floor(bright))];
        }
});
KIND(CrackOfLight, Instance, sprCrackOfLight, {}).depth(100);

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
    .place<CrackOfLight>(lit_spot.x, lit_spot.y)
    .place<Footsteps>(30, lit_spot.y, [](Footsteps& him) { him.sprite = &sprPlayerRun_dash; })
    .place<Footsteps>(-50, lit_spot.y,
                      [](Footsteps& tom) {
                          tom.sprite = &sprSheriff_run;
                          tom.gives_up_at = lit_spot.x - 8;
                      })
    .place<Footsteps>(-130, lit_spot.y)
    .place<Footsteps>(-175, lit_spot.y);
