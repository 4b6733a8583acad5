#include "levels/decor.h"

OBJECT(Decor, Instance).rests();
