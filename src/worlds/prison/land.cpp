#include "worlds/prison/land.h"

#include "levels/specks.h"

class objPrisonWall;
class objPrisonPipes;
SPECKS(PrisonDust, {.colour = 0xc8ccc0, .speed = {0.05, 0.04}, .opacity = 0.4});
const Land Prison = land("the prison", prison_look).behind<objPrisonWall, objPrisonPipes, PrisonDust>();
