#pragma once
// Vaulted cellars where somebody keeps jars. One of them keeps an eye on you.
#include "art/scenery_kit.h"

struct Cellar {
    Colour night, wall, joint, edge, jar, lamp;  // from the dark in the niches to what the lanterns light
};
void cellar(Scenery& s, const Cellar& c);
