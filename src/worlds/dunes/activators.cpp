// Who sleeps here until he is seen.
#include "enemies/activators.h"
#include "state/pause.h"

// clang-format off

class objActivation_DD : public EarlyActivator<
    class objMrUpchuck_red, class objMrUpchuck_Green, class objMrUpchuck_Green_2, class objOutcast_rewrite,
    class objSlime_Green, class objMrSquid, class objbudbusta, class objMrhappy_pirate, class objMrhappy_pirate2,
    class objStone, class objMrUpchuck_Green_redroom, class objMrUpchuck_red_redroom, class objLithium_1> {};

// clang-format on

OBJECT(objActivation_DD, Instance);
STANDS_STILL(objActivation_DD);
