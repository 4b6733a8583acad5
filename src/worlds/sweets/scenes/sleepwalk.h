#pragma once
#include "runtime/instance.h"

// Whichever of the three walkers is about, seen or unseen; none once the ride has him.
Instance* sleepwalker();
