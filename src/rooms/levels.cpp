#include "rooms/levels.h"

class objLevel;
class objGameSaved;
class objBloodController;
class objTransition_1;
class objActivation_RR;
class objGeno_RR;

static void any_level(RoomPlan& room) {
    room.place<objLevel>(0, 0).place<objGameSaved>(0, 0).place<objBloodController>(0, 0).place<objTransition_1>(0, 0);
}

void reef_level(RoomPlan& room) {
    any_level(room);
    room.place<objActivation_RR>(0, 0).place<objGeno_RR>(0, 0);
}
