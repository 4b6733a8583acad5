// White over the view, with rays from its middle.
#include "art/brush.h"
#include "art/figure.h"
#include "music/sounds.h"
#include "runtime/instance.h"
#include "runtime/room.h"
#include "state/room_names.h"

constexpr Sprite::Shape over_the_view{.width = 368, .height = 240, .origin = {184, 136}, .frames = 3};

SPRITE(sprsuperflash, over_the_view, [](Picture& picture, int frame) {
    constexpr int directions = 88;
    // Two more than the directions, repeating the first two, so that rays[left + 1] exists all the
    // way round. At an angle of exactly pi, round is 88, which reads entries 88 and 89.
    std::array<double, directions + 2> rays{};
    for (std::size_t i = 0; i < rays.size(); i++) rays[i] = brush::lumps(i % directions + 0.4, 0.5, 3 + frame);
    // The origin lies 16 below the middle of the picture; this is (184, 120).
    const Point middle = over_the_view.origin - Point{0, 16};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const Point off{x + 0.5 - middle.x, y + 0.5 - middle.y};
            const double out = std::hypot(off.x, off.y);
            const double round = (std::atan2(off.y, off.x) / std::numbers::pi + 1) / 2 * directions;
            const auto left = static_cast<std::size_t>(round);
            const double edge = std::lerp(rays[left], rays[left + 1], round - static_cast<double>(left));
            // With an edge of 0.5, white reaches 135 pixels out and cream 205; gold fills the
            // rest.
            picture.at(x, y) = out < 60 + 150 * edge ? White : out < 120 + 170 * edge ? Cream : Gold[1];
        }
});
// Copies the finished frames, so a sprite that uses it must have the shape and frame count of
// sprsuperflash.
static const auto the_same = [](Picture& picture, int frame) { picture = sprsuperflash.frame(frame); };
SPRITE(sprsuperflash2, over_the_view, the_same);
SPRITE(sprflash_head, over_the_view, the_same);

class superflash : public Instance {
public:
    void created() override {
        animation_speed = 0.25;
        if (room.name == roomShadowLevel_neutralfinalboss_Final) alarm[0] = 5;
    }
    void alarm0() override { destroy(); }  // elsewhere it stays for as long as whoever made it wants
};
OBJECT(superflash, Instance).sprite(sprsuperflash).depth(-5e4);

KIND(superflash2, Instance, sprsuperflash2, { animation_speed = 0.25; });

class objflash_head : public Instance {
public:
    void created() override {
        animation_speed = 0.25;
        play(room.is_one_of({roomPrison_cell, roomIllusion_space_pacboss}) ? snd_demonexplode : snd_lightning);
        // Set in whatever room it is, unlike the alarm of superflash, so this one ends itself
        // after ten frames.
        alarm[0] = 10;
    }
    void alarm0() override { destroy(); }
};
OBJECT(objflash_head, Instance).sprite(sprflash_head).depth(-5e4);
