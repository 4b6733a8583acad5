/*
 * Sets up what the places of the water world share: the map letters, the usual backdrops, and the
 * music and markers of a level. The land helpers hand back a land that can be extended, so a place
 * may add letters of its own before it chooses its backdrops. The room helpers nest in the same
 * way, with water_level building on water_theme.
 */
#include "worlds/sunken/land.h"

#include "framework/empty_world.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "player/doors.h"

class objGrass_water;
class objJelly;
class objJelly_fallendown;
class objMite;
class objMite_hellfire;
class objPoof;
class objPoofaloof;
class objPoofaloof_right;
class objPoofaloof_thirsty;
class objVuntri_water;

Land sunken_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own) {
    return land(name, look, std::move(own))
        .letter<obj_door>('D', 8, 8, exit_door(round_hatch))
        .letter<objGrass_water>('g', 8, 16)
        .letter<objJelly>('j', 8, 8)
        .letter<objJelly_fallendown>('J', 8, 8)
        .letter<objMite>('m', 8, 8)
        .letter<objMite_hellfire>('M', 8, 8)
        .letter<objPoof>('o', 8, 8)
        .letter<objPoofaloof>('<', 8, 4)
        .letter<objPoofaloof_right>('>', 8, 4)
        .letter<objPoofaloof_thirsty>('t', 8, 4)
        .letter<objVuntri_water>('f', 8, 8);
}

class objSky_Water;
class objTown_far;
class objTown_near;
class objLightShafts;
// Kept out of any unnamed namespace, because the chapel names this class too, among its own
// backdrops.
SPECKS(RisingBubbles, {.colour = 0xa4e6f4, .shape = Drifting::ring, .speed = {0, -0.35}, .wanders = 4});

Land before_the_town(Land land) {
    return land.behind<objSky_Water, objTown_far, objLightShafts, objTown_near, RisingBubbles>();
}

const Land Sunken = before_the_town(sunken_land("the water world", sunken_look));

// ---- What every level holds

class objTwoTrigger;
class objTwo_jump;
VARIANT(objGeno_Water, GenocideMarker, {
    total = sunken_total;
    themes = {&snd_underwatertrack};
    visits = {&info<objTwoTrigger>, &info<objTwo_jump>};
});

void water_theme(RoomPlan& room) {
    after_a_continue(room, [] {
        // The test is for equality with the total that objGeno_Water is given, so one kill short
        // still plays the ordinary track. Both flags are set whichever tune loops.
        loop(kill_counter_get() == sunken_total ? snd_genocide : snd_underwatertrack);
        global.underwatertrack = true;
        global.world4locationdisplay = true;
    });
}

class objActivation_Water;
class obj_tile_animator;
void water_level(RoomPlan& room) {
    room.like(water_theme).like(any_level);
    room.place<objActivation_Water>(0, 0).place<objGeno_Water>(0, 0).place<obj_tile_animator>(0, 0);
}
