// The name of the world, for rooms that begin with it.
#include "art/lettering.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"

constexpr double jam_on_the_card = 79;  // kills

SPRITE(sprDesolateDemise, {.width = 340, .height = 52, .origin = {170, 26}, .frames = 2},
       [](Picture& picture, int jam) {
           draw_tofu_word(picture, "Zevarure Dizovi", {170, 26},
                          {.height = 24, .ramp = jam ? Blood : Gold, .slope = -2, .bitten = 3});
       });

class objDesolateDemise : public Instance {
public:
    // The two frames are a choice and not an animation, so the picture must not run; step() picks
    // one. After 250 steps alarm0() leaves the room.
    void created() override {
        animation_speed = 0;
        alarm[0] = 250;
    }
    // The comparison gives 0 or 1, the gold or the red lettering, and is made anew at each step.
    void step() override { frame = kill_counter_get() == jam_on_the_card; }
    void alarm0() override { go_to(roomLevel_2_FIXED); }
};
OBJECT(objDesolateDemise, Instance).sprite(sprDesolateDemise).depth(-100);
