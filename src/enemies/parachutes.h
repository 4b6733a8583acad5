#pragma once
#include "runtime/sprite.h"

// Heaven's own: sinking, landed, dead, and the para alone.
extern const Sprite sprParaserverDrop_sky, sprSkyParaserverDrop, sprSkyParaserverDead, sprSkyPara;
