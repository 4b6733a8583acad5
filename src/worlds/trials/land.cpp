#include "worlds/trials/land.h"

class objSky_Trial;
class objLayer_redclouds;
class objLayer_demonstars;
class objParallaxLayer_demonmountain;
class objParallaxLayer_demonmountain2;
const Land Trials = land("the trials", trials_look)
                        .behind<objSky_Trial, objLayer_demonstars, objLayer_redclouds, objParallaxLayer_demonmountain2,
                                objParallaxLayer_demonmountain>();

class objSky_Trial_blue;
class objLayer_redclouds_blue;
class objLayer_demonstars_blue;
const Land Trials_blue = land("the trials, in blue", trials_yes_look)
                             .behind<objSky_Trial_blue, objLayer_demonstars_blue, objLayer_redclouds_blue>();
