#include "scenes/closings.h"

class obj_hhead_pass;
class objChuckerSwitch;
class objdemoncorndogsit;
class objHead;
class objHead_pass;
class objObserver;
class objvuntcorndogsit;
class objvuntorb1;
class objvuntorb2;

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
