// The playground once more, for a finger or the mouse: the touch controls lie over it.
#include "runtime/room.h"
#include "worlds/picnic/land.h"

class objLevel;
class objPlayerSpawnPoint;
class objSoul;
class obj_mobilecontrols;

ROOM(roomWorkshopTouch, Picnic) {
    plan.map(R"(





                      ====
              ===                ###
                         ###     ###
       ====              ###     ###
             /###\       ###
            /#####\      ###          ==
############################################
############################################
############################################
)")
        .place<objPlayerSpawnPoint>(40, 168)
        .place<objLevel>(0, 0)
        .place<objSoul>(252, 100)
        .place<objSoul>(376, 72)
        .entry([] {
            if (!exists<obj_mobilecontrols>()) create<obj_mobilecontrols>(0, 0);  // they go along into all rooms
        });
}
