#include "runtime/room.h"
#include "state/room_names.h"

constexpr int usual_wait = 100;  // frames

class SushiDropExit : public Instance {
public:
    void alarm1() override { go_to(roomLevel_Illusionfinish); }
};
OBJECT(SushiDropExit, Instance).no_sprite();

// Where a walk out of the picture ends. Whoever sets its alarm 1 has finished the second challenge.
class beginsushidrop : public SushiDropExit {
public:
    // A player who runs into it removes it, and must not take the way on with it.
    void destroyed() override { create<SushiDropExit>(x, y).alarm[1] = alarm[1] > 0 ? alarm[1] : usual_wait; }
};
OBJECT(beginsushidrop, SushiDropExit).box(0, 0, 16, 16);
