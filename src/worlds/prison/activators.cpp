// Who sleeps here until he is seen.
#include "enemies/activators.h"

// clang-format off

class objEnemyActivation_PrisonPoliceOfficer : public EarlyActivator<
    class objPrisonOfficer_Alarm, class objPrisonOfficer_Hide, class objPrisonOfficer_Wait, class genoblockstop> {};
MARKER(objDrAcerbic);  // the doctor is out
class objEnemyActivation_Warlocks : public EarlyActivator<objDrAcerbic> {};

// clang-format on

OBJECT(objEnemyActivation_PrisonPoliceOfficer, Instance);
OBJECT(objEnemyActivation_Warlocks, Instance);
