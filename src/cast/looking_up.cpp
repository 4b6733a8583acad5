/*
 * Makes a four-frame loop from one pose function, holding each of two breaths for two frames.
 */
#include "cast/looking_up.h"

#include "cast/poses.h"

static Pose looking_up(double breath) {
    return {.hips = {0, -breath}, .lean = -7, .nod = -24, .ears = 10, .scarf = {-7, 4 + breath}, .axe = 52};
}
POSES(sprvunt_ice_lookup, vuntari::plain, looking_up(0), looking_up(0), looking_up(1), looking_up(1));
