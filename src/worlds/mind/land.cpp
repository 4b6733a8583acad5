#include "worlds/mind/land.h"

class objSky_Sub;
class objSubSea;
const Land Mind = land("the Zurodi Vozaz", mind_look).behind<objSky_Sub, objSubSea>();
