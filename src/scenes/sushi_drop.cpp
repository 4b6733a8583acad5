#include "runtime/room.h"
#include "state/room_names.h"

// Where a walk out of the picture ends. Whoever sets its alarm 1 has finished the second challenge.
class beginsushidrop : public Instance {
public:
    void alarm1() override { go_to(roomLevel_Illusionfinish); }
};
OBJECT(beginsushidrop, Instance).no_sprite().box(0, 0, 16, 16);
