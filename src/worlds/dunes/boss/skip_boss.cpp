// Whoever has heard the head's story once may go straight to the fight.
#include "art/interface_pictures.h"
#include "effects/fades.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"

// Shows a fading prompt on every visit after the first, and jumps to the boss room on enter or the
// pad's start button; on the first visit it just notes the visit and removes itself.
class objSkipBoss : public Instance {
public:
    void created() override {
        visible = false;
        animation_speed = 0;
        if (global.has_visited_roomLevel_Head_intro) return act(offer());
        global.has_visited_roomLevel_Head_intro = true;
        destroy();
    }
    void step() override {
        // The picture follows the controller: frame 1 with a pad connected, 0 without.
        frame = pad_connected(0);
        if (!key_held(key_enter) && !pad_held(0, pad_start)) return;
        go_to(roomLevel_Head_Boss);
        destroy();
    }

private:
    Script offer() {
        co_await after(50);
        fade_in(*this);
        co_await after(fade_frames + 150);
        fade_out(*this);
    }
};
OBJECT(objSkipBoss, Instance).sprite(sprSkipBoss).depth(-9e13);
