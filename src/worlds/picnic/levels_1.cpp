// The first half of Zadave Vazu, from the first step to the first temptation.
#include "levels/furnishing.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "state/globals.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/land.h"

class objJoker;
class objObserver;
class objPowerup;
class objTalkingbutterfly_blue;
class objTalkingbutterfly_blue_shock;
class objTalkingbutterfly_red_hello;
class objTalkingbutterfly_red_hi;
class objgenoblock;
class objgenoblock3_1;
class objrichesreeflocation_norm;

// ---- First steps. Those who live here show how it is done.

ROOM(roomLevel_1_fixed, Picnic)
    .entry([] { global.richesreeflocationdisplay = true; })
    .map(R"(




                                                *
                                           S   ===                                                      ===
                                ======   ====                                                      ===      ===
                                                                       ##   o #
                  ####\     ^                                          ######## ======  ======  ##   o   o   o #\
                  #####\   ===                                 ##   o ##                        #################\                 D
   P          ##########\                C                     #########                      ########################  ==  == #########
#################################   ##########      o   ################ C S  #     o    o    ########################         #########
################################# ^ ##################################################################################    s   ##########
########################################################################################################################################
)")
    .like(picnic_level)
    .like([](RoomPlan& room) {
        put_board(room, sprBoardJump, 12);
        put_board(room, sprBoardStrike, 39);
        put_board(room, sprBoardDoor, 129);
        decorate(room, {{sprDecorTree, 1.5, 0},        {sprDecorPicnic, 5.5, 0},      {sprDecorChair, 7, 0},
                        {sprDecorBush, 9, 1},          {sprDecorFence, 14.6, 0},      {sprDecorFence, 15.6, 1},
                        {sprDecorFence, 16.6, 3},      {sprDecorTree, 19.6, 1},       {sprDecorBush, 25.8, 0, 9},
                        {sprDecorPicnic, 30.5, 3, 10}, {sprDecorLantern, 36.6, 0, 9}, {sprDecorBush, 44.4, 2, 9},
                        {sprDecorTree, 49, 2, 9},      {sprDecorBush, 53.5, 3, 9},    {sprDecorPicnic, 58.6, 2},
                        {sprDecorChair, 57, 0},        {sprDecorChair, 60, 2},        {sprDecorLantern, 61.6, 0},
                        {sprDecorBush, 66.2, 1},       {sprDecorFence, 63.6, 0},      {sprDecorFence, 64.4, 3},
                        {sprDecorChair, 76.4, 1, 9},   {sprDecorTree, 82.5, 0, 9},    {sprDecorTree, 90.5, 2, 9},
                        {sprDecorBush, 86.5, 0, 9},    {sprDecorLantern, 96.6, 0},    {sprDecorTree, 102.4, 1, 7},
                        {sprDecorFence, 105, 0, 7},    {sprDecorFence, 106, 2, 7},    {sprDecorFence, 107, 3, 7},
                        {sprDecorBush, 109.3, 1, 7},   {sprDecorPicnic, 115.5, 4},    {sprDecorChair, 116.8, 1},
                        {sprDecorBush, 122.5, 2, 11},  {sprDecorTree, 133.8, 0},      {sprDecorBush, 127.7, 0}});
        hang(room, sprDecorLampString, 80.4, 8.4);
        hang(room, sprDecorLampString, 88.4, 8.4, 1);
    })
    .place<objrichesreeflocation_norm>(0, 0)
    .place<objTalkingbutterfly_blue>(150, 146)
    .place<objTalkingbutterfly_red_hi>(950, 146)
    .like([](RoomPlan& room) {
        // He has found out what the mushrooms are for, and will never stop.
        room.place<objObserver>(28 * 16 + 8, 100).placements.back().setup = [](Instance& it) {
            static_cast<objEntity&>(it).fall_damage = 0;
        };
    });

// ---- Hands. Walls are there to be climbed; puddings wait for those who let go.

ROOM(roomLevel2_1_fixed, Picnic)
    .map(R"(
                      ##                   ##
                      ##                   ##
                      ##                   ##        ====
                      ##                   ##                    #  o   o  #   ##   #######\
                      ##                   ##    ##   o  o #   ##############  ##   ########\
                      ##   ##   o  #\      ##    ###########   ##############  ##   #########\
                      ##   ##########\           ###########   ######     ###  ##   ##########\
          ####\            ###########\          ###########   ######   SC###  ##   ###########\
          #####\           ############\         ###########   ######  ######  ##   ############\
   P      ######\          #################     #######                            #############\
############################################     #######                            ##############\        D
############################################     #######             ==             ############################
############################################   s ####### *        s             s   ############################
################################################################################################################
)")
    .like(picnic_level)
    .like([](RoomPlan& room) {
        put_board(room, sprBoardWall, 24.7);
        decorate(room, {{sprDecorTree, 1.6, 1},        {sprDecorBush, 5.8, 2},     {sprDecorSign, 8.4, 2},
                        {sprDecorBush, 11.8, 0},       {sprDecorPicnic, 18.4, 5},  {sprDecorLantern, 20.4, 0},
                        {sprDecorTree, 31.6, 2},       {sprDecorBush, 34, 1},      {sprDecorLantern, 41, 1, 7},
                        {sprDecorBush, 46.3, 3, 9},    {sprDecorTree, 55.4, 0, 3}, {sprDecorFence, 57, 2, 3},
                        {sprDecorFence, 58, 3, 3},     {sprDecorBush, 70.5, 1},    {sprDecorPicnic, 73.6, 2},
                        {sprDecorLantern, 86, 0},      {sprDecorPicnic, 87.6, 4},  {sprDecorChair, 89, 2},
                        {sprDecorTree, 102.6, 0},      {sprDecorBush, 105, 1},     {sprDecorTree, 110.5, 2},
                        {sprDecorLantern, 82.4, 1, 9}, {sprDecorBush, 78, 2, 9}});
    })
    .place<objTalkingbutterfly_red_hello>(300, 130);

// ---- The jokers' stairs: whoever keeps time walks through

ROOM(roomLevel3_1_fixed, Picnic)
    .map(R"(




                                                                                                 j    o
                                                                                         #################
                             j                                                         ==#################
                          #######\                                                   ==      b       b
                        j ########\              *           ####  ####  ####  ######                        #####\
                     ##############\       ===  ====                           ######                        ######\
   P          j      ####################                  ###                #######       ====   ====    ==#######\          D
####################################                   #######   ## o  ##  o ########      o            o    #######################
####################################C S   #  o     o   #############################################################################
####################################################################################################################################
)")
    .like(picnic_level)
    .like([](RoomPlan& room) {
        decorate(room, {{sprDecorTent, 8.5, 0},      {sprDecorFence, 12.2, 0},    {sprDecorFence, 13.2, 1},
                        {sprDecorFence, 14.2, 0},    {sprDecorFence, 15.2, 3},    {sprDecorTent, 19, 1},
                        {sprDecorLantern, 22.3, 0},  {sprDecorLantern, 31.6, 0},  {sprDecorTree, 38.6, 2},
                        {sprDecorTent, 46.4, 0, 11}, {sprDecorPicnic, 53, 1, 11}, {sprDecorLantern, 56.6, 0},
                        {sprDecorTent, 81.6, 1},     {sprDecorLantern, 79.6, 0},  {sprDecorBush, 97, 0, 11},
                        {sprDecorTree, 88, 2, 11},   {sprDecorLantern, 111.6, 0}, {sprDecorTent, 121.6, 0},
                        {sprDecorPicnic, 125, 0},    {sprDecorLantern, 118, 0},   {sprDecorTree, 130.4, 1}});
        lamps(room, fair_masts, 6, 3);
        lamps(room, fair_masts, 118.5, 3);
        for (double column : {89.5, 94.5, 99.5}) hang(room, sprDecorLampString, column, 7, int(column) % 2);
        // The six beds round the gate
        decorate(room, {{sprDecorFlower, 122.8},
                        {sprDecorFlower, 123.6},
                        {sprDecorFlower, 124.4},
                        {sprDecorFlower, 129},
                        {sprDecorFlower, 129.8},
                        {sprDecorFlower, 130.6}});
    })
    .place<objJoker>(66 * 16, 168)
    .place<objJoker>(72 * 16, 168);

// ---- The temptation: a saw below, and a way over everybody's heads

ROOM(roomLevel4_1_fixed, Picnic)
    .map(R"(


                                                                                            C
                                                                                           ===
                                                                 *
                                 ======   =====               ======   ====              =====
                                                  ====                       ==   ====           ====    ====
                            ====                         ===
                                               ==                                                      #   o  #\
                        ####                                              #####                        #########\
   P         #    g     ####                       ####                  ######                     #############\             D
############################     #  BBB    o  o    ####   o     o    g   ######    o     o     o    ################################
####################################################################################################################################
####################################################################################################################################
)")
    .like(picnic_level)
    .like([](RoomPlan& room) {
        decorate(room, {{sprDecorStump, 1.6, 0},
                        {sprDecorTree, 6, 2},
                        {sprDecorStump, 9.6, 2},
                        {sprDecorStump, 16, 0},
                        {sprDecorStump, 21.3, 1},
                        {sprDecorSign, 25.5, 2},
                        {sprDecorStump, 44, 2, 9},
                        {sprDecorStump, 49, 0, 9},
                        {sprDecorLantern, 52.5, 2, 8},
                        {sprDecorStump, 60.5, 0, 9},
                        {sprDecorStump, 67, 2, 9},
                        {sprDecorStump, 76, 1, 8},
                        {sprDecorStump, 85.4, 0, 9},
                        {sprDecorStump, 92.6, 2, 9},
                        {sprDecorTree, 107, 2, 7},
                        {sprDecorTree, 117, 0},
                        {sprDecorTree, 123.4, 1},
                        {sprDecorTree, 130.3, 0},
                        {sprDecorLantern, 125.3, 0}});
        // The upper way is lit; below, the last lamp has gone out.
        for (double column : {33.5, 42.0, 62.5, 89.0}) hang(room, sprDecorLampString, column, 5.4, int(column) % 2);
    })
    .place<objPowerup>(33 * 16 + 8, 168)
    .place<objTalkingbutterfly_blue_shock>(40 * 16, 130)
    .place<objgenoblock>(0, -100)
    .place<objgenoblock3_1>(29 * 16, 3 * 16)
    .stretched(2, 4);
