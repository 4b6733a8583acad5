// Rooms to which no way leads. Whoever gets into one all the same can get out again.
#include "levels/level.h"
#include "music/sounds.h"
#include "runtime/window.h"
#include "state/room_names.h"
#include "worlds/picnic/land.h"

class obj_return;
class objLevel;
class EndOfDemo;
class TheWelcomeTY;
class TheWelcomeTY_2;
class TheWelcomeTY_3;
class TheWelcomeTY_Vunt10;

ROOM(room209, Picnic)
    .map(R"(
  P                D
######################
######################
)")
    .like(any_level);

ROOM(room219, Picnic)
    .map(R"(
######################
######################
)")
    .entry([] { global.is_room_reset = false; })
    .place<obj_return>(140, 100);

ROOM(roomBossFail, Nowhere).entry([] { stop(snd_mainmenu); }).place<obj_return>(140, 100);

ROOM(roomcat, Nowhere).entry([] { window.caption = "salutations feline"; }).place<obj_return>(140, 190);

// One of each piece of terrain.
ROOM(TEST_ROOM_BUILD, Picnic)
    .map(R"(
#                L234#
#          ---   L   #
#    ===         L   #
#                L   #
# P    /#1\   ^  L   #
######################
######################
)")
    .entry([] { global.sub = true; })
    .place<objLevel>(0, 0)
    .place<obj_return>(140, 40);

// How a trial version would end.
ROOM(roomEndOfDemo, Nowhere)
    .place<EndOfDemo>(176, 112)
    .place<TheWelcomeTY>(0, 0)
    .place<TheWelcomeTY_2>(0, 0)
    .place<TheWelcomeTY_3>(0, 0)
    .place<TheWelcomeTY_Vunt10>(0, 0);
