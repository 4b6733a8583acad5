// Who sleeps here until he is seen.
#include "enemies/activators.h"
#include "state/pause.h"

// clang-format off

class objEnemyActivation_CTH_normal : public Activator<
    class objObserver_fall_sky, class objSkyChest, class objMrUpchuck_Sky2, class objSkySlime,
    class objSkyWingedObserver, class objMrUpchuck_Sky, class objcrustycat, class objSkyBat, class objFrostlingsky> {};
// Writing "class" before each name declares it on the spot, so the list needs no enemy's header; a
// misspelt name would simply declare another class. This is the only list here with
// objSkyWingedObserver2, and the only one without objMrUpchuck_Sky.
class objEnemyActivation_CTH_2_obsevers : public Activator<
    class objSkyParaserver, class objSkyWingedObserver2, class objSkyChest, class objMrUpchuck_Sky2, class objSkyBulb,
    class objSkySlime, class objSkyWingedObserver, class objcrustycat, class objSkyObserver_2, class objSkyObserver2_2,
    class objSkyObserver, class objSkyObserver2, class objSkyBat> {};
// The three numbered objects stand here and in SkyWorldGlobal, not in the two lists above.
// objcrustycat is in those two but not in this one.
class objEnemyActivation_CTH_3_ice : public Activator<
    class objSkyParaserver, class objSkyChest, class objMrUpchuck_Sky2, class objSkyBulb, class objSkySlime,
    class objSkyWingedObserver, class objMrUpchuck_Sky, class object696, class object698, class object699,
    class objSkyObserver, class objSkyObserver2, class objSkyBat> {};
// Not the sum of the other lists: objSkyBat, objSkyBulb and objcrustycat, for example, are not in
// it. A new enemy has to be entered in each list that is to cover it.
class SkyWorldGlobal : public Activator<
    class objSkySlime, class objSkyWingedObserver, class objSkyParaserver, class object696, class object698,
    class object699, class objSkyChest, class objSkyObserver, class objSkyObserver2, class objMrUpchuck_Sky,
    class objMrUpchuck_Sky2, class objSkyObserver_2, class objSkyObserver2_2> {};

// clang-format on

OBJECT(objEnemyActivation_CTH_normal, Instance);
STANDS_STILL(objEnemyActivation_CTH_normal);
OBJECT(objEnemyActivation_CTH_2_obsevers, Instance);
STANDS_STILL(objEnemyActivation_CTH_2_obsevers);
OBJECT(objEnemyActivation_CTH_3_ice, Instance);
STANDS_STILL(objEnemyActivation_CTH_3_ice);
OBJECT(SkyWorldGlobal, Instance);
STANDS_STILL(SkyWorldGlobal);
