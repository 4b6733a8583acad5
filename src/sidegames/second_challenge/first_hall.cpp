// The first hall: one-tile steps over spikes, out below and back above. The door stands over his head from the start.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/decor.h"
#include "sidegames/second_challenge/dungeon.h"
#include "sidegames/second_challenge/start.h"
#include "state/room_names.h"

// They have queued for some thousand years, each with his coin.
SPRITE(sprPilgrims, standing(210, 78, 1), [](Figure& f, int) {
    f.part([&] { f.block({105, 39}, {103, 37}, far(relief), 20); });
    f.part([&] {
         f.block({184, 40}, {17, 32}, relief, 14);
     })
        .dot({176, 30}, relief[4], 16, 3)
        .dot({180, 46}, relief[4], 9, 14);
    // Eight figures, 19 pixels apart, from x 16 to x 149. The last one's coin is centred on 161
    // and ends at 163.5, just short of the block that begins at 167, so a ninth figure or a wider
    // gap would run into it.
    for (int i = 0; i < 8; i++) {
        const double x = 16 + 19 * i, tall = 30 + among(9, i, 0, 3), foot = 70;
        f.part([&] {
            f.form({{x - 6, foot, cusp},
                    {x - 5, foot - tall * 0.6},
                    {x, foot - tall * 0.75},
                    {x + 5, foot - tall * 0.6},
                    {x + 6, foot, cusp}},
                   relief);
        });
        f.part([&] { f.ball({x, foot - tall * 0.85}, 5, relief); });
        // Subtracting i lifts the arm and the coin one pixel more with each figure, so the eighth
        // holds his seven pixels higher than his height alone would put it.
        f.limb({x + 3, foot - tall * 0.55}, {x + 10, foot - tall * 0.5 - i}, 1.4, relief)
            .ball({x + 12, foot - tall * 0.5 - i - 2}, 2.5, brass[3]);
    }
    f.outline(Colour{});
});

static const Land FirstHall = dungeon_land("the tomb's first hall");

ROOM(roomkaizo_dungeon, FirstHall) {
    // The lower passage runs right from P, and the gap at its far end leads up to the passage that
    // runs back to D, in P's own column and seven rows above. The first three gaps in the lower
    // floor hold no spikes, only a drop of one row onto the solid row beneath.
    plan.map(R"(
####################################################################################################################
#                              ##  ##                         55                                                   #
#                              vv  vv                         b                                                    #
#                                                                                                                  #
#   D                    o                                                        o              o                 #
########xxxx#xxx#xxx#####xxx##xx##xx##xxx#xxxx####xxxx#xxxx#######xxx#xxx###########xxx#xxx#xxx#####xxxx#xx#x##    #
##############################################################################################################    ##
#                                                         vvvvv       vvvvvv                     55                #
#                                                                                                b                 #
#                                                                                                              #   #
#                                                     #####       ####                                             #
#   P                                               ####### #   ######             o              o               ##
############  #  #   #####xx#xx#xxx#xxx#xxxx#################x#x######xx#xx###xxx#####xxx#xxx#######xxxx#xxx########
####################################################################################################################
)")
        .like(begin_on_foot);
    // Corners in tiles: rows 7 to 11 are the lower passage, and column 114 is the last before the
    // right wall. A change to the size of the map has to be carried over here.
    nothing_behind(plan, {0, 7, 114, 11});
    // Rows 12 and 5 are the floor rows of the two passages.
    landmark(plan, sprPilgrims, 12, 12);
    landmark(plan, sprPilgrims, 90, 12);
    landmark(plan, sprPilgrims, 62, 5);
}
