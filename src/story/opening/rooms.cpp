// From the splash to the title: a card, the queen's daydream, two more cards, and the meadow.
#include "levels/decor.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "state/room_names.h"
#include "story/endings/ending_files.h"
#include "story/opening/sky_pictures.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/land.h"

// The plans use these as template arguments alone, so a declaration is enough here.
class CardTable;
class Daydream;
class Meadow;
class MeadowFront;
class Petals;
class objTransition;
class objBloodController;
class objControl_Year;
class objFlower_blue;
class objIntro1_new;
class objRRShine;
class objSkipIntro;
class objSolidBlock;
class objTwo_jumpintro;
class objorigintext_1;
class objorigintext_2;
class objorigintext_3;
class objvunt_background;
class objvunt_background3;
class objvunt_beam;
class objvunt_clouds;
class objvunt_clouds2;
class objvunt_demonmouth;
class objvunt_rest_origin;

// Only the sea is heard.
ROOM(roomBrandYear, Nowhere) { plan.place<CardTable>(0, 0).place<objControl_Year>(0, 0); }

ROOM(roomYear, Nowhere) {
    // An empty locked_out_in() lets the opening go on; otherwise the music just begun is stopped
    // again before the room changes. objSkipIntro is persistent, so placing it here once serves
    // the rooms that follow.
    plan.entry([] {
            loop(snd_storyintro);
            if (locked_out_in().empty()) return;
            stop(snd_storyintro);
            go_to(locked_out_in());
        })
        .place<objSkipIntro>(296, 212)
        .place<CardTable>(0, 0)
        .place<objorigintext_1>(176, 112);
}

static void picnic_for_two(RoomPlan& room) {
    decorate(room, {{sprDecorTree, 2.6},
                    {sprDecorBush, 4.4, 1},
                    {sprDecorLantern, 6},
                    {sprDecorLantern, 11},
                    {sprDecorTree, 20, 1},
                    {sprDecorChair, 13.4},
                    {sprDecorPicnic, 14.6, 1},
                    {sprDecorChair, 15.8, 2},
                    {sprDecorFence, 17.5},
                    {sprDecorFence, 18.5, 3}});
    hang(room, sprDecorLampString, 6.1, 7.6);
}

ROOM(roomFirstIntro, Picnic) {
    // At 16 pixels a cell, 22 columns and 14 rows fill the view of 352 by 224. The ten empty rows
    // count: they put the ground at 10 * 16 = 160, where objIntro1_new stands. Adding or dropping
    // one would part the two.
    plan.map(R"(










######################
######################
######################
######################
)")
        .like(picnic_for_two)
        .place<objBloodController>(0, 0)
        .place<objIntro1_new>(190, 160)
        .place<Daydream>(314, 196)
        .place<objTransition>(0, 0);
}

ROOM(roomOrigin_2, Nowhere) {
    plan.entry([] { play(snd_emeraldportal); }).place<CardTable>(0, 0).place<objorigintext_2>(176, 112);
}

ROOM(roomOrigin_3, Nowhere) { plan.place<CardTable>(0, 0).place<objorigintext_3>(176, 112); }

static void blue_flowers(RoomPlan& room) {
    for (Point foot :
         {Point{106, 172}, {118, 178}, {164, 175}, {213, 170}, {224, 177}, {236, 168}, {268, 174}, {312, 167}})
        room.place<objFlower_blue>(foot.x, foot.y);
}

ROOM(roomOrigin_4, Nowhere) {
    // The beam starts by itself; clouds, mouth, sky and shine wait for an alarm that another sets,
    // so they must already be in the room. objvunt_demonmouth2 and objvunt_background2 are left
    // out because they are created in the course of the scene. The block lies at 160, like the
    // ground in roomFirstIntro.
    plan.place<objSolidBlock>(0, 160)
        .stretched(22, 1)
        .place<objvunt_background3>(0, 0)
        .place<objvunt_background>(0, 0)
        .place<objvunt_clouds2>(0, 66)
        .place<objvunt_clouds>(0, -105)
        .place<objvunt_beam>(rift.x, 118)
        .place<objvunt_demonmouth>(rift.x, rift.y)
        .place<Meadow>(0, 0)
        .place<objRRShine>(0, 0)
        .place<objTwo_jumpintro>(76, 160)
        .place<objvunt_rest_origin>(142, 152)
        .like(blue_flowers)
        .place<Petals>(0, 0)
        .place<MeadowFront>(0, 0)
        .place<objTransition>(0, 0);
}
