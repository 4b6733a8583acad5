// Nothing is left but what he stands on, and that for half a second.
#include "effects/backdrops.h"
#include "levels/specks.h"
#include "sidegames/second_challenge/dream.h"
#include "sidegames/second_challenge/start.h"
#include "state/room_names.h"

class object744;

constinit const DreamHour after_tea{{0xece4f4, 0xdccfea, 0xcab6dc, 0xb49ccc}, {}, {{250, 150}, 34, 0xfff8f0}};
static const WorldLook after_look = dream_look(after_tea);
SKY(EmptySky, after_look);
SPECKS(LastCrumbs,
       {.colour = 0x8c74b0, .shape = Drifting::dot, .count = 24, .speed = {0, 0.5}, .wanders = 3, .opacity = 0.5});

static const Land Nothing =
    dream_land("nothing at all", after_look).letter<object744>('c').behind<EmptySky, LastCrumbs>();

// clang-format off
ROOM(roomLevel_Illusion4, Nothing)
    .map(R"(






                        c
                  c           c                             D
                                   c                       ###
            c                           c            c     ###
                                              c            ###
 P    c                                                    ###
###                                                        ###
###                                                        ###
)")
    .like(begin_with_juice);
// clang-format on
