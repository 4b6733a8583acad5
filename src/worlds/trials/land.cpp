/*
 * Sets up two lands, each with backdrop classes of its own, and the fittings that rooms in them
 * share. trial places the level and the clock and then takes in all of covers through like, so a
 * room plan needs one of the two functions, not both.
 */
#include "worlds/trials/land.h"

#include "levels/specks.h"
#include "worlds/trials/cube.h"

class objSky_Trial;
class objLayer_redclouds;
class objLayer_demonstars;
class objParallaxLayer_demonmountain;
class objParallaxLayer_demonmountain2;
SPECKS(RisingEmbers, {.colour = 0xf28a5e, .shape = Drifting::glow, .speed = {0.1, -0.45}, .blinks = true});
const Land Trials = land("the trials", trials_look)
                        .behind<objSky_Trial, objLayer_demonstars, objLayer_redclouds, objParallaxLayer_demonmountain2,
                                objParallaxLayer_demonmountain, RisingEmbers>();

class objSky_Trial_blue;
class objLayer_redclouds_blue;
class objLayer_demonstars_blue;
SPECKS(RisingEmbers_blue, {.colour = 0xa4e6f4, .shape = Drifting::glow, .speed = {0.1, -0.45}, .blinks = true});
const Land Trials_blue =
    land("the trials, in blue", trials_yes_look)
        .behind<objSky_Trial_blue, objLayer_demonstars_blue, objLayer_redclouds_blue, RisingEmbers_blue>();

class CurtainUp;
class objLevel;
class obj_demoncube_timer;
class obj_demontrans;
class obj_demontrans_fail;

void covers(RoomPlan& room) {
    // The left cover is left out where cover_made_at gives anything but 0, while the right one and
    // the curtain are placed regardless. Both covers start 378 pixels from the middle of the view
    // at 176.
    if (cover_made_at(room.name) == 0) room.place<obj_demontrans>(-202, 112);
    room.place<obj_demontrans_fail>(554, 112).place<CurtainUp>(0, 0);
}

void trial(RoomPlan& room) { room.place<objLevel>(0, 0).place<obj_demoncube_timer>(0, 0).like(covers); }
