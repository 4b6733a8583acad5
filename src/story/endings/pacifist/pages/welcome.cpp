// Page 1. Everybody in Zadave Vazu has come out, even those who otherwise hang from ceilings.
#include "cast/observer_pictures.h"
#include "music/sounds.h"
#include "state/room_names.h"
#include "story/endings/pacifist/figure_pictures.h"
#include "story/endings/pacifist/pages/crowd.h"
#include "story/endings/pacifist/pages/hours.h"
#include "story/endings/pacifist/pages/page.h"
#include "worlds/picnic/decor.h"

// Opens the credits with a crowd at sunrise and starts their music on entry. The guests stand
// along the floor in two loosely mirrored halves, with a big wheel and a mill behind them. The
// three named ones in the middle are instances of their own kinds, not guests, and the short extra
// row in the map is a step for them.
class objJoker;
class objSlime;
class objTransition;
class objdoctorcred1;
class objhappycred1;
class objvuntaricred1;

const Sprite sprcreditpac_1 =
    lettering("sprcreditpac_1", {"STARRING", "VUNTARI", "who only wanted his lunch", Lilac, 26});
KIND(objcreditpac_1, CreditPage, sprcreditpac_1, { leads_to = roomPACCREDIT_2; });

static void welcome(RoomPlan& room) {
    constexpr double floor = 192;
    landmark(room, sprDecorBigWheel, 1.6, 12.1);
    landmark(room, sprDecorMill, 20.4, 12.1);
    // Those right of 176, the middle of the page, are mirrored, so both halves turn towards the
    // centre. At 104 one stays as drawn; at 252 one is flipped.
    for (double x : {22, 62, 104, 252, 296, 330})
        invite(room, sprObserver_cheers, x, floor, {.hop = 5, .pace = 0.12, .mirrored = x > 176});
    invite(room, sprGreenVuntari_waves, 84, floor);
    invite(room, sprGreenVuntari_waves, 274, floor, {.mirrored = true});
    invite<objJoker>(room, 42, floor, {.hop = 12});
    invite<objJoker>(room, 314, floor, {.hop = 12, .mirrored = true});
    invite<objSlime>(room, 122, floor, {.hop = 3});
    invite<objSlime>(room, 232, floor, {.hop = 3, .mirrored = true});
}

// The three stand at 150, 176 and 204, over the step; the nearest guests, at 122 and 232, are kept
// clear of it because they stand on the lower floor.
ROOM(roomPACCREDIT_1, SunrisePicnic) {
    plan.entry([] { play(theend); })
        .map(R"(











        ######
######################
######################
)")
        .like(welcome)
        .place<objhappycred1>(150, 168)
        .place<objdoctorcred1>(204, 168)
        .place<objvuntaricred1>(176, 176)
        .place<objcreditpac_1>(176, 12)
        .place<objTransition>(0, 0);
}
