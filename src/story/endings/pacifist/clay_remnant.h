#pragma once
#include "runtime/geometry.h"

void gather_clay(Point place);  // makes what is left of the clay head, and her two hands
