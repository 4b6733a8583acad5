// Who sleeps here until he is seen.
#include "enemies/activators.h"
#include "state/pause.h"

// clang-format off

class objEnemyActivation_PP : public Activator<
    class objFetus, class objMrUpchuck_Purple, class objMrUpchuck2_Purple, class objLithium, class objLithium2> {};
// Each name is declared right where it is listed, so the enemies' own headers are not needed here.
class objEnemyActivation_PP_2 : public Activator<
    class objFetus, class objMrUpchuck_Purple, class objMrUpchuck2_Purple, class objLithium, class objLithium_kaizo,
    class objLithium2, class objObserverPurple, class objObserver2Purple> {};
// Not simply the list above with more added: objLithium_kaizo and objLithium2 are absent, so this
// one does not suit a room that relies on them being listed.
class objEnemyActivation_PP_3 : public Activator<
    class objFetus, class objMrUpchuck_Purple, class objMrUpchuck2_Purple, class objLithium, class objObserverPurple,
    class objObserver2Purple, class objMushruption, class objRunningSushi, class objCrushingBrain> {};

// clang-format on

OBJECT(objEnemyActivation_PP, Instance);
STANDS_STILL(objEnemyActivation_PP);
OBJECT(objEnemyActivation_PP_2, Instance);
STANDS_STILL(objEnemyActivation_PP_2);
OBJECT(objEnemyActivation_PP_3, Instance);
STANDS_STILL(objEnemyActivation_PP_3);
