// The clearing: the temptation. A saw and a crowded street below, and a narrow way over everybody's heads.
#include "levels/secrets.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/haze.h"
#include "worlds/picnic/land.h"

class objPowerup;
class objTalkingbutterfly_blue_shock;
class objgenoblock;
class objgenoblock3_1;

// The last of the old broccoli. It has a notch already, and somebody still lives in it.
SPRITE(sprDecorOldBroccoli, standing(176, 184, 1), [](Figure& f, int) {
    constexpr Ramp stalk = hazy(Leaf, 0.55), heart = hazy({Cream, Leaf[1], Leaf[2], Leaf[3]}, 0.3);
    f.strand({{84, 130}, {62, 98}, {36, 76}}, {11, 6}, stalk).strand({{92, 126}, {118, 96}, {142, 78}}, {11, 6}, stalk);
    f.form({{52, 186, cusp},
            {69, 166},
            {73, 120},
            {74, 60, cusp},
            {102, 60, cusp},
            {103, 120},
            {108, 166},
            {126, 186, cusp}},
           stalk, {.root = {88, 116}, .joint = 24})
        .fold({{80, 140}, {78, 164}, {70, 182}})
        .fold({{96, 84}, {95, 104}, {97, 124}});
    f.flat({{108, 146}, {90, 157}, {109, 164}}, heart[3]).flat({{90, 157}, {108, 158}, {109, 164}}, heart[1]);
    lit_window(f, {87, 128}, {5, 14}, wood[4]);
    static const Point heads[] = {{88, 26}, {56, 36}, {120, 36}, {28, 62}, {148, 62}, {66, 62}, {110, 62}};
    for (Point head : heads)
        f.part([&] {
            f.ball(head, {24, 19}, crown);
            for (int i = 0; i < 22; i++)
                f.ball(head + polar(20 - i * 0.8, i * 137.5 + head.x), {6, 5}, i % 4 ? crown : leaves);
        });
    for (int i = 0; i < 12; i++) f.dot({16.0 + i * 13, 44.0 + among(30, i, 0, 1)}, brass[1], 2, 3);
    f.outline({});
});
MOVES(sprDecorOldBroccoli, {.leans = 3.5});

SPRITE(sprDecorSwing, {.width = 22, .height = 66, .origin = {11, 0}}, [](Figure& f, int) {
    f.dot({3, 0}, cloth[3], 1, 62)
        .dot({18, 0}, cloth[3], 1, 62)
        .dot({1, 62}, wood[1], 20, 1)
        .dot({1, 63}, wood[3], 20, 2)
        .outline({});
});
MOVES(sprDecorSwing, {.swings = 8});

ROOM(roomLevel4_1_fixed, Picnic)
    .map(R"(
                                                                                             88888888888888888
                                                                                            888          88
                                                                                                         88
                                                                                                         88
                                                                                                         88
                                 ------   ----                *             ----           --888888888---88
                                                 ---   /8888888888888\  --          -----                88
                            ----                       888888888888888                                   88
                                               --                                                   *    88
                        8888                                              888888           8888---888888888
   P        8   g  8    8888                      --888                   8                888
########################8888     8   BBB   o  o     888   o   o   o   g  88 C S  *  o  o 88888                    o    8       D
########################8888##############################################888888#############8               #######################
########################8888#################################################################8888888888888888#######################
)")
    .like(picnic_level)
    .like([](RoomPlan& room) {
        landmark(room, sprDecorSwing, 44.6, 5);
        landmark(room, sprDecorOldBroccoli, 41.5, 12.1);
        wall_behind(room, {56, 8, 68, 11}, '3');
        wall_behind(room, {94, 1, 106, 12}, '3');
        conceal(room, {75, 10, 79, 11}, '8');
        put_board(room, sprBoardDash, 60, 4);
        put_board(room, sprBoardDrop, 96.5, 8);
        decorate(room, {{sprDecorStump, 1.6},         {sprDecorTree, 6.5, 2},     {sprDecorStump, 9.6, 2},
                        {sprDecorStump, 15},          {sprDecorStump, 21.8, 1},   {sprDecorSign, 25.5, 2},
                        {sprDecorStump, 30, 0, 9},    {sprDecorStump, 48, 2, 11}, {sprDecorLantern, 53.5, 2, 9},
                        {sprDecorStump, 71, 1, 9},    {sprDecorStump, 83, 0, 9},  {sprDecorStump, 86.6, 2, 9},
                        {sprDecorChair, 99, 1, 3},    {sprDecorPicnic, 97, 2, 3}, {sprDecorSign, 103, 2, 7, true},
                        {sprDecorStump, 111.5, 2, 9}, {sprDecorTree, 117},        {sprDecorTree, 122.6, 1},
                        {sprDecorTree, 130.3},        {sprDecorLantern, 125.3}});
        // The upper way is lit; below, the last lamp has gone out.
        lamps(room, garden_lamps, 62.5, 2);
        hang(room, sprDecorLampString, 33.5, 5.4);
        hang(room, sprDecorLampString, 84, 6.4, 1);
        for (double column : {95.0, 100.0}) hang(room, sprDecorLampString, column, 1);
    })
    .place<objPowerup>(33 * 16 + 8, 168)
    .place<objTalkingbutterfly_blue_shock>(40 * 16, 130)
    .place<objgenoblock>(0, -100)
    .place<objgenoblock3_1>(29 * 16, 3 * 16)
    .stretched(2, 4);
