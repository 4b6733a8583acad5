// Nothing is left but what he stands on, and that for half a second.
#include "art/figure.h"
#include "art/soil.h"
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

// What is left on the plate: a biscuit, a cracked one, and one that has been thought better of.
SPRITE(sprLastBiscuit, {.width = 34, .height = 16, .origin = {1, 1}, .frames = 3, .body = {1, 1, 33, 15}},
       [](Figure& f, int state) {
           constexpr Ramp baked{0xffdc98, 0xe8ac60, 0xb87440, 0x7c4830};
           for (int dent = 0; dent < 8; dent++) f.ball({3 + 4 * dent + 0.0, 11.5}, {2.5, 3}, far(baked));
           f.block({17, 7}, {16, 6}, baked, 7).dot({3, 1}, baked[1], 28, 2);
           for (int row = 0; row < 2; row++)
               for (int hole = 0; hole < 5; hole++) f.dot({6.0 + 5 * hole + 2 * row, 5.0 + 4 * row}, baked[4], 1, 2);
           if (state > 0)
               f.stroke({{15, 1}, {17, 5}, {14, 8}, {18, 12}, {16, 15}}, Ink)
                   .stroke({{17, 5}, {23, 7}, {25, 11}}, baked[4]);
           if (state > 1)
               for (int bit = 0; bit < 14; bit++)
                   f.dot(Point(2 + among(30, bit, 0, 1), 1 + among(15, bit, 0, 2)), Colour{}, 2, 2);
       });

class BiscuitsForClouds : public Instance {
public:
    void room_start() override {
        for (Instance& cloud : all(info<object744>)) cloud.sprite = &sprLastBiscuit;
    }
};
OBJECT(BiscuitsForClouds, Instance).no_sprite();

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
    .place<BiscuitsForClouds>(0, 0)
    .like(begin_with_juice);
// clang-format on
