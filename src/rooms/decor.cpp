/*
 * Registers Decor under Instance, marked as resting, without a sprite.
 */
#include "rooms/decor.h"

OBJECT(Decor, Instance).rests();
