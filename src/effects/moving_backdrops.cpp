/*
 * Registers the drifting things and their source, whose behaviour is in the header, and adds a
 * plain sheet of one colour that flashes by a script.
 */
#include "effects/moving_backdrops.h"

#include "art/palette.h"

OBJECT(DriftingBy, Instance);
OBJECT(DriftSource, Instance).no_sprite();

// Lightning without thunder.
SPRITE(sprsolidbg1718, {.width = 368, .height = 240, .origin = {8, 8}},
       [](Picture& picture, int) { std::fill(picture.pixels.begin(), picture.pixels.end(), Blood[4]); });

class objsolidbg1718 : public Instance {
public:
    void created() override { act(blink()); }

private:
    // After one hidden frame, a cycle of 25: shown for 5, hidden for 20. The loop has no end of
    // its own.
    Script blink() {
        visible = false;
        co_await after(1);
        for (;;) {
            visible = true;
            co_await after(5);
            visible = false;
            co_await after(20);
        }
    }
};
OBJECT(objsolidbg1718, Instance).sprite(sprsolidbg1718).depth(900);
