/*
 * Builds the picnic's two lands and the plans that its rooms share. Both lands begin in
 * zadave_vazu, which ties map letters to objects, and differ in their backdrop: the coast has
 * EveningSea in place of the far, middle and main layers. picnic_level takes in picnic_theme, so a
 * level gets its music along with its markers. The music and the kill marker both go by
 * picnic_total.
 */
#include "worlds/picnic/land.h"

#include "framework/empty_world.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "state/kills.h"

class objSky_RR;
class objParallaxLayer_RRFar;
class objParallaxLayer_RRMiddle;
class objParallaxLayer_RRMain;
class objParallaxLayer_RRRClouds;
class EveningSea;
class objObserverRandomize;
class objSlime;
class objJoker;
class objBat;
class objGreenVuntari;
class objBigChestEnemy;
class objRunningSushi;
class objWaterSprinkler;
SPECKS(Fireflies, {.colour = 0xfff08a,
                   .shape = Drifting::glow,
                   .count = 22,
                   .speed = {0.04, -0.02},
                   .wanders = 16,
                   .opacity = 1,
                   .blinks = true,
                   .highest = 70});

static Land zadave_vazu(std::vector<const Stuff*> own) {
    return land("Zadave Vazu", picnic_look, std::move(own))
        .letter<obj_door>('D', 8, 8, exit_door(garden_gate))
        .letter<objObserverRandomize>('o', 8, 8)
        .letter<objSlime>('s', 8, 8)
        .letter<objJoker>('j', 8, 8)
        .letter<objBat>('b', 8, 8)  // under a ceiling
        .letter<objGreenVuntari>('g', 8, 8)
        .letter<objBigChestEnemy>('c', 8, 8)
        .letter<objRunningSushi>('r', 8, 8)
        .letter<objWaterSprinkler>('w', 8, 8);
}
Land picnic_land(std::vector<const Stuff*> own) {
    return zadave_vazu(std::move(own))
        .behind<objSky_RR, objParallaxLayer_RRRClouds, objParallaxLayer_RRFar, objParallaxLayer_RRMiddle,
                objParallaxLayer_RRMain, Fireflies>();
}
// Has to stand above Picnic and PicnicCoast: within a file such objects are set up from top to
// bottom, and both lands copy from this list.
static const std::vector<const Stuff*> usual{&straw_stuff, &crag_stuff, &canvas_stuff, &log_stuff, &wicker_stuff};
const Land Picnic = picnic_land(usual);
const Land PicnicCoast = zadave_vazu(usual).behind<objSky_RR, objParallaxLayer_RRRClouds, EveningSea, Fireflies>();

class objTwoTrigger;
class objTwo_jump;
VARIANT(objGeno_RR, GenocideMarker, {
    total = picnic_total;
    themes = {&snd_rroverworld};
    visits = {&info<objTwoTrigger>, &info<objTwo_jump>};
});

void picnic_theme(RoomPlan& room) {
    after_a_continue(room, [] {
        const Sound& theme = kill_counter_get() == picnic_total ? snd_genocide : snd_rroverworld;
        // A theme that is already sounding is left alone, so it does not begin again from room to
        // room.
        if (!playing(theme)) loop(theme);
        global.richestrack = global.richesreeflocationdisplay = true;
    });
}

class objActivation_RR;
void picnic_level(RoomPlan& room) {
    room.like(picnic_theme).like(any_level).place<objActivation_RR>(0, 0).place<objGeno_RR>(0, 0);
    keep_in_view(room);
}
