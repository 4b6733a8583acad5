#include "worlds/mind/land.h"

#include "levels/specks.h"

class objSky_Sub;
class objSubSea;
SPECKS(FallingAsh, {.colour = 0xc8b4f0, .count = 20, .speed = {-0.06, 0.14}, .wanders = 10, .opacity = 0.6});
const Land Mind = land("the Zurodi Vozaz", mind_look).behind<objSky_Sub, objSubSea, FallingAsh>();
