// Who sleeps here until he is seen.
#include "enemies/activators.h"
#include "state/pause.h"

// clang-format off

class objActivation_RR : public Activator<
    class objBigChestEnemy, class objJoker, class objSlime, class objRunningSushi> {};

// clang-format on

OBJECT(objActivation_RR, Instance);
STANDS_STILL(objActivation_RR);
