// White over the view, with rays from its middle. A light of this kind is laid behind whoever deals the blow.
#include "art/brush.h"
#include "art/figure.h"
#include "music/sounds.h"
#include "runtime/instance.h"
#include "runtime/room.h"
#include "state/room_names.h"

constexpr Sprite::Shape over_the_view{.width = 368, .height = 240, .origin = {184, 136}, .frames = 3};

static const auto flash = [](Picture& picture, int frame) {
    constexpr Colour light[] = {White, Cream, Gold[1]};
    const Point middle = over_the_view.origin - Point{0, 16};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const Point off{x + 0.5 - middle.x, y + 0.5 - middle.y};
            const double round = std::atan2(off.y, off.x) * 14, out = std::hypot(off.x, off.y);
            const double ray = brush::lumps(round, 0.5, 3 + frame);
            picture.at(x, y) = light[out > 60 + 150 * ray ? out > 120 + 170 * ray ? 2 : 1 : 0];
        }
};
SPRITE(sprsuperflash, over_the_view, flash);
SPRITE(sprsuperflash2, over_the_view, flash);
SPRITE(sprflash_head, over_the_view, flash);

class superflash : public Instance {
public:
    void created() override {
        animation_speed = 0.25;
        if (room.name == roomShadowLevel_neutralfinalboss_Final) alarm[0] = 5;
    }
    void alarm0() override { destroy(); }
};
OBJECT(superflash, Instance).sprite(sprsuperflash).depth(-5e4);

KIND(superflash2, Instance, sprsuperflash2, {});

class objflash_head : public Instance {
public:
    void created() override {
        play(room.is_one_of({roomPrison_cell, roomIllusion_space_pacboss}) ? snd_demonexplode : snd_lightning);
        alarm[0] = 10;
    }
    void alarm0() override { destroy(); }
};
OBJECT(objflash_head, Instance).sprite(sprflash_head).depth(-5e4);
