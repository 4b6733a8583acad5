// Rooms for trying things out; no door leads here.
#include "rooms/lands.h"
#include "runtime/room.h"

ROOM(empty, Reef)
    .map(R"(
######################
######################
)");
