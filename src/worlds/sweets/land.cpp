/*
 * Builds the lands of this world from one shared alphabet. sweets_letters() ties map letters to
 * objects and stuffs; sweets_land() adds the look of a level's course and the pink backdrops,
 * while Turned calls the letters directly to hang green ones instead. Levels then call
 * sweets_level() for music, the common contents and the marker that holds the total of kills.
 */
#include "worlds/sweets/land.h"

#include "art/figure.h"
#include "framework/empty_world.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "player/doors.h"
#include "state/room_names.h"
#include "worlds/sweets/sky.h"

// The body is the inner 16 by 16 pixels; the picture goes one pixel beyond it on each side. Frame
// 0 is red, frame 1 green, and the map letters x and X rely on that.
SPRITE(sprBoiledSweet, {.width = 18, .height = 18, .origin = {1, 1}, .frames = 2, .body = {1, 1, 17, 17}},
       [](Figure& f, int flavour) {
           const Ramp& sugar = flavour ? Mint : Blood;
           f.block({9, 9}, 8, sugar, 7).dot({4, 4}, sugar[2], 10, 10);
           f.flat({{14, 6}, {14, 14}, {6, 14}}, mix(sugar[1], sugar[2], 0.5));  // the light falls through it
           f.dot({4, 4}, sugar[3], 10, 1).dot({4, 4}, sugar[3], 1, 10);
           f.dot({3, 2}, White, 5, 1).dot({2, 3}, White, 1, 2).dot({11, 11}, White, 2, 2);
       });

// A wall block that keeps the frame its map letter gave it.
class BoiledSweet : public objSolidBlock {
public:
    void alarm0() override {}  // other blocks take any of their frames; it keeps its flavour
};
OBJECT(BoiledSweet, objSolidBlock).sprite(sprBoiledSweet).depth(190).rests();

class objSpringUpPurple;
class objSpringUpPurple_RIGHT;
class objCircularPlatformPink;
class objBouncingCloud;
class objCrushingBrain;
class objObserverPurpleRandomize;
class objMrUpchuck_Purple;
class objMrUpchuck2_Purple;
class objLithium;
class objLithium2;
class objFetus;
class objMushruption;
class objBatPurple;

Land sweets_letters(const char* name, const WorldLook& look, std::vector<const Stuff*> own) {
    auto flavoured = [](int flavour) {
        return [flavour](Instance& sweet) {
            sweet.visible = true;
            sweet.frame = flavour;
        };
    };
    // These two must stay in front, in this order: they are digits 5 and 6, and whatever a level
    // brings along follows from 7. Putting another stuff here would shift the digits in every map.
    own.insert(own.begin(), {&chocolate_stuff, &peppermint_stuff});
    return land(name, look, std::move(own))
        .letter<BoiledSweet>('x', 0, 0, flavoured(0))
        .letter<BoiledSweet>('X', 0, 0, flavoured(1))
        .letter<obj_door>('D', 8, 8, exit_door(biscuit_arch))
        .letter<objSpringUpPurple>('^', 8, 8)
        .letter<objSpringUpPurple_RIGHT>('>', 8, 8)
        .letter<objCircularPlatformPink>('O', 8, 8)
        .letter<objBouncingCloud>('c')
        .letter<objCrushingBrain>('K')
        .letter<objObserverPurpleRandomize>('o', 8, 8)
        .letter<objMrUpchuck_Purple>('u', 8, 8)
        .letter<objMrUpchuck2_Purple>('U', 8, 8)
        .letter<objLithium>('l', 8, 8)
        .letter<objLithium2>('g', 8, 8)
        .letter<objFetus>('f', 8, 8)
        .letter<objMushruption>('m', 8, 8)
        .letter<objBatPurple>('b', 8, 8);
}

class objSky_PP;
class Sundaes;
class StripedDowns;
class objParallaxLayer_PP;
class objParallaxLayer_PP2;
class objParallaxLayer_PP3;
class objParallaxLayer_PP4;
SPECKS(SugarDust,
       {.colour = white, .shape = Drifting::flake, .count = 24, .speed = {0.08, 0.18}, .opacity = 1, .blinks = true});

Land sweets_land(std::string_view level, std::vector<const Stuff*> own) {
    return sweets_letters("Ruzu Zadororo", look_of_course(course_of(level)), std::move(own))
        .behind<objSky_PP, Sundaes, StripedDowns, objParallaxLayer_PP4, objParallaxLayer_PP, objParallaxLayer_PP2,
                objParallaxLayer_PP3, SugarDust>();
}

const Land Sweets = sweets_land(roomLevel_5_fixed);

class objParallaxLayer_PP_green;
class objParallaxLayer_PP2_green;
class objParallaxLayer_PP3_green;
class objParallaxLayer_PP4_green;
// This does not go through sweets_land(), as that would hang the pink layers too.
const Land Turned = sweets_letters("Ruzu Zadororo, turned", look_of_course(last_course))
                        .behind<objSky_PP, Sundaes, StripedDowns, objParallaxLayer_PP4_green, objParallaxLayer_PP_green,
                                objParallaxLayer_PP2_green, objParallaxLayer_PP3_green, SugarDust>();

// ---- What every level holds

VARIANT(objGeno_PP, GenocideMarker, { total = sweets_total, themes = {&snd_pinkparadise}; });

// The choice of music is made inside the callback, so it goes by the kills counted at the time
// that runs. Only a count exactly equal to sweets_total brings the other track; one short still
// plays the usual theme.
void sweets_theme(RoomPlan& room) {
    after_a_continue(room, [] {
        loop(kill_counter_get() == sweets_total ? snd_genocide : snd_pinkparadise);
        global.pinktrack = true;
        global.pinkparadiselocationdisplay = true;
    });
}

// The theme is part of this, so a room that uses it need not ask for sweets_theme() as well.
void sweets_level(RoomPlan& room) { room.like(sweets_theme).like(any_level).place<objGeno_PP>(0, 0); }
