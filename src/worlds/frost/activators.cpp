// Who sleeps here until he is seen.
#include "enemies/activators.h"
#include "state/pause.h"

// clang-format off

class objActivation_FBWB : public Activator<
    class objMrUpchuck_Blue, class objMrUpchuck_Blue_2, class objObserver_fall, class objIceChucker,
    class objWingedObserver, class objRunningSushi, class objIceDragoon, class objMrUpchuckBlue_tomb,
    class objMrUpchuckBlue_tomb2, class objFrostling, class objicedude_1> {};
// Five of these six kinds also stand in the list above; objParaserver is the one that does not.
// Neither list builds on the other, so a kind meant for both has to be changed in both.
class objActivation_FBWB2 : public Activator<
    class objParaserver, class objIceChucker, class objWingedObserver, class objMrUpchuck_Blue,
    class objMrUpchuck_Blue_2, class objicedude_1> {};

// clang-format on

OBJECT(objActivation_FBWB, Instance);
STANDS_STILL(objActivation_FBWB);
OBJECT(objActivation_FBWB2, Instance);
STANDS_STILL(objActivation_FBWB2);
