// Who sleeps here until he is seen.
#include "enemies/activators.h"
#include "state/pause.h"

// clang-format off

class objEnemyActivation_PrisonPoliceOfficer : public EarlyActivator<
    class objPrisonOfficer_Alarm, class objPrisonOfficer_Hide, class objPrisonOfficer_Wait, class genoblockstop> {};
MARKER(objDrAcerbic);  // the doctor is out
class objEnemyActivation_Warlocks : public EarlyActivator<objDrAcerbic> {};

// clang-format on

OBJECT(objEnemyActivation_PrisonPoliceOfficer, Instance);
STANDS_STILL(objEnemyActivation_PrisonPoliceOfficer);
OBJECT(objEnemyActivation_Warlocks, Instance);
STANDS_STILL(objEnemyActivation_Warlocks);
