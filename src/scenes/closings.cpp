#include "scenes/closings.h"

class obj_hhead_pass;
class obj_legboatintro;
class objboat_police;
class objboat_police_2;
class objCapture2;
class objChuckerSwitch;
class objdemoncorndogsit;
class objHead;
class objHead_intro;
class objHead_intro_genocide;
class objHead_pass;
class objObserver;
class objPrison_passending_tomconc;
class objsheriff_island;
class objTom_ending_escort;
class objvuntcorndogsit;
class objvuntorb1;
class objvuntorb2;
class objwaterbossini;
class playerfinalfate;
class prisonstandin;
class revedararuncred_1;
class vuntpolicebosskill;

const Closing spr_deactivate_head_intro{{
    cue<objHead_intro>(5, 30),                // the head goes on with its story
    cue<obj_legboatintro>(4, 1),              // the ride begins
    cue<objwaterbossini>(2, 1),               // the fight with the riot officer begins
    cue<vuntpolicebosskill>(0, 100),          // he walks on after it
    cue<prisonstandin>(1, 1),                 // the booking begins
    cue<objTom_ending_escort>(3, 250),        // off to the boat
    cue<objboat_police>(0, 1),                // which sails on
    cue<objboat_police_2>(0, 100),            // and arrives
    cue<objsheriff_island>(2, 50),            // the beam on the island
    cue<objPrison_passending_tomconc>(1, 1),  // out of the cell
    cue<revedararuncred_1>(2, 100),           // the credits go on
    cue<objCapture2>(5, 150),                 // the officer lands with the axe
    cue<playerfinalfate>(1, 1),               // control before the last door
}};

const Closing spr_deactivate_head_intro2{{cue<objHead_intro>(8, 30), cue<objPrison_passending_tomconc>(1, 200)}};
const Closing spr_deactivate_head_intro2_genocide{{cue<objHead_intro_genocide>(8, 30)}};

static void mark_the_way_out() { create<objChuckerSwitch>(319, 160); }
const Closing spr_deactivate_head{{
                                      cue<objHead_pass>(4, 1),        // the spared head leaves
                                      cue<obj_hhead_pass>(1, 1),      // and he may move again
                                      cue<objvuntorb1>(0, 100),       // with the first demon ball to the shore
                                      cue<objvuntorb2>(0, 100),       // with the second to the roof of the ice
                                      cue<objdemoncorndogsit>(1, 1),  // the devil has finished his corn dog
                                      cue<objvuntcorndogsit>(1, 1),   // and his guest gets up
                                  },
                                  mark_the_way_out};

void spr_head_phase2() {
    for (Instance& head : all(info<objHead>)) create<objObserver>(head.x, head.y);
}
