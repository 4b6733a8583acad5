#include "worlds/trials/land.h"

#include "levels/specks.h"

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
