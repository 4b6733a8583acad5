#pragma once
// It is one of those mornings on which the clouds look like something.
#include "runtime/sprite.h"

enum SkyTale {
    same_sky,
    clear_sky,
    two_mortals,
    the_queen,
    the_neighbours,
    an_egg,
    a_yellow_one,
    a_hat,
    just_him,
    on_strings,
    his_sushi,
    she_got_big,
    two_friends,
    strong_mushroom,
    like_a_cork,
    nobody_knows,
    a_long_table,
    sky_tales
};

class CloudGazing;  // stands in the middle of the tale
void tell_the_sky(SkyTale tale);
