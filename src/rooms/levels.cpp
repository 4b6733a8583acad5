#include "rooms/levels.h"

#include "framework/globals.h"
#include "music/sounds.h"

class objLevel;
class objGameSaved;
class objBloodController;
class objTransition_1;
class objActivation_RR;
class objGeno_RR;

// Whoever continues a saved game in the middle of a world comes into silence. (The first level is entered with music.)
class ReefMusic : public Instance {
    void created() override {
        if (global.just_loaded && !playing(snd_rroverworld)) {
            loop(snd_rroverworld);
            global.richestrack = global.richesreeflocationdisplay = true;
        }
        destroy();
    }
};
OBJECT(ReefMusic, Instance).no_sprite();

static void any_level(RoomPlan& room) {
    room.place<objLevel>(0, 0).place<objGameSaved>(0, 0).place<objBloodController>(0, 0).place<objTransition_1>(0, 0);
}

void reef_level(RoomPlan& room) {
    room.place<ReefMusic>(0, 0);  // before the save point, which forgets that the game was loaded
    any_level(room);
    room.place<objActivation_RR>(0, 0).place<objGeno_RR>(0, 0);
}
