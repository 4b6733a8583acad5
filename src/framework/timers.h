#pragma once
// Rooms that move on by themselves after a while.
#include "runtime/room.h"

class RoomTimer : public Instance {
public:
    int frames = 0;
    std::string_view leads_to;  // the next room when empty

    void created() override { alarm[0] = frames; }
    void alarm0() override {
        if (leads_to.empty())
            go_to_next_room();
        else
            go_to(leads_to);
    }
};
