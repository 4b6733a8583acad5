// Page 4. Lunch at last.
#include "state/room_names.h"
#include "story/endings/pacifist/pages/crowd.h"
#include "story/endings/pacifist/pages/hours.h"
#include "story/endings/pacifist/pages/page.h"
#include "worlds/picnic/decor.h"

// Lays out the lunch table for the catering cast. The spawner stands at x 176 with the cube above
// it and the target at the top of the same column, so the throwing starts straight up and then
// sways.
class Object2013_sushispawn;
class objTransition;
class objdemoncred;
class objdemoncubecred;
class objofficercred1;
class objofficercred1_1;
class objvuntaricred4;
class revedararuncred;
class sushispawnertarget;

const Sprite sprcreditpac_4 =
    lettering("sprcreditpac_4", {"CATERING", "ZID AND THE CUBE", "Nobody ordered it. Nobody complained.", Pink, 18});
KIND(objcreditpac_4, CreditPage, sprcreditpac_4, { leads_to = roomPACCREDIT_5; });

static void lunch(RoomPlan& room) {
    decorate(room, {{sprDecorTree, 1.2, 1}, {sprDecorPicnic, 8.6, 2}, {sprDecorPicnic, 13, 5}, {sprDecorBench, 20}});
}

// The first piece flies after about 150 steps, 100 of the spawner's waiting and 50 of the cube's,
// which leaves some 300 before the fade, or about 14 pieces. Without the target here, each piece
// would destroy itself at birth.
ROOM(roomPACCREDIT_4, LunchtimePicnic) {
    plan.map(R"(











######################
######################
)")
        .like(lunch)
        .place<objofficercred1>(92, 184)
        .place<objvuntaricred4>(134, 192)
        .place<Object2013_sushispawn>(176, 170)
        .place<objofficercred1_1>(226, 184)
        .stretched(-1, 1)
        .place<objdemoncred>(276, 166)
        .stretched(-1, 1)
        .place<objdemoncubecred>(176, 92)
        .place<sushispawnertarget>(176, 2)
        .place<revedararuncred>(-560, 192)  // she has more in the kitchen
        .place<objcreditpac_4>(176, 12)
        .place<objTransition>(0, 0);
}
