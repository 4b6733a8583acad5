/*
 * Declares four constant Stuff objects that the including files share by name.
 */
#pragma once
#include "art/soil.h"

extern const Stuff papered_stuff, kitchen_stuff, shingle_stuff, velvet_stuff;
