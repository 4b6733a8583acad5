#include "effects/moving_backdrops.h"

#include "art/palette.h"

OBJECT(DriftingBy, Instance);
OBJECT(DriftSource, Instance).no_sprite();

// Lightning without thunder.
SPRITE(sprsolidbg1718, {.width = 368, .height = 240, .origin = {8, 8}},
       [](Picture& picture, int) { std::fill(picture.pixels.begin(), picture.pixels.end(), Blood[4]); });

class objsolidbg1718 : public Instance {
public:
    void created() override {
        visible = false;
        alarm[0] = 1;
    }
    void alarm0() override {
        visible = true;
        alarm[1] = 5;
    }
    void alarm1() override {
        visible = false;
        alarm[0] = 20;
    }
};
OBJECT(objsolidbg1718, Instance).sprite(sprsolidbg1718).depth(900);
