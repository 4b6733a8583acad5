#include "worlds/prison/land.h"

class objPrisonWall;
class objPrisonPipes;
const Land Prison = land("the prison", prison_look).behind<objPrisonWall, objPrisonPipes>();
