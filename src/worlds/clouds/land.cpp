/*
 * Turns the letters and digits of a level's map into the things and grounds of heaven, and
 * supplies the music and the marker that its rooms share. cloud_letters sets up the alphabet for a
 * given look; cloud_land adds the look of the room's hour and the drifting backdrops. A room takes
 * such a Land for its map and then applies cloud_level, which builds on cloud_theme.
 */
#include "worlds/clouds/land.h"

#include "framework/empty_world.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "state/room_names.h"
#include "worlds/clouds/sky.h"

class objChuckerSwitch;
class objhaloitem;
class objFallingCloud;
class objFallingCloud_2;
class obj_CircularPlatformHeaven_2;
class objObserverSkyRandomize;
class object710;
class objMrUpchuck_Sky;
class objMrUpchuck_Sky2;
class objSkySlime;
class objSkyBat;
class objSkyBat2;
class objSkyBulb;
class objSkyBulb2;
class objSkyWingedObserver;
class objObserver_fall_sky;
class objFrostlingsky;
class objSkyChest;

Land cloud_letters(const char* name, const WorldLook& look, std::vector<const Stuff*> own) {
    // Position decides the digit: these two must stand first to be 5 and 6, which pushes the
    // caller's own stuffs to 7 and after. The list is a copy, so the caller's stays as it was.
    own.insert(own.begin(), {&marble_stuff, &thundercloud_stuff});
    return land(name, look, std::move(own))
        .letter<obj_door>('D', 8, 8, exit_door(lift_gate))
        .letter<objhaloitem>('H', 8, 8)
        .letter<objChuckerSwitch>('|')
        .letter<objFallingCloud_2>('c')
        .letter<objFallingCloud>('x')
        .letter<obj_CircularPlatformHeaven_2>('O', 8, 8)
        .letter<objObserverSkyRandomize>('o', 8, 8)
        .letter<object710>('q', 8, 8)
        .letter<objMrUpchuck_Sky>('u', 8, 8)
        .letter<objMrUpchuck_Sky2>('U', 8, 8)
        .letter<objSkySlime>('s', 8, 8)
        .letter<objSkyBat>('b', 8, 8)
        .letter<objSkyBat2>('A', 8, 8)
        .letter<objSkyBulb>('l', 8, 8)
        .letter<objSkyBulb2>('k', 8, 8)
        .letter<objSkyWingedObserver>('w', 8, 8)
        .letter<objObserver_fall_sky>('v', 8, 8)
        .letter<objFrostlingsky>('f', 8, 8)
        .letter<objSkyChest>('h', 8, 8);
}

class objSky_CTH;
class Thunderheads;
class objParallaxLayer_CTH_MainBG;
class objParallaxLayer_CTH_Clouds1;
class objParallaxLayer_CTH_Clouds2;
class objParallaxLayer_CTH_Clouds4;
class objParallaxLayer_CTH_Botclouds;
SPECKS(DriftingFeathers,
       {.colour = white, .shape = Drifting::feather, .count = 9, .speed = {-0.15, 0.2}, .wanders = 18, .opacity = 1});

Land cloud_land(std::string_view room, std::vector<const Stuff*> own) {
    return cloud_letters("Vadiro da Rovire", look_of_hour(hour_of(room)), std::move(own))
        .behind<objSky_CTH, Thunderheads, objParallaxLayer_CTH_Clouds2, objParallaxLayer_CTH_Clouds4,
                objParallaxLayer_CTH_MainBG, objParallaxLayer_CTH_Clouds1, objParallaxLayer_CTH_Botclouds,
                DriftingFeathers>();
}

const Land Clouds = cloud_land(roomCloudLevel_1);

// ---- What every level holds

VARIANT(objGeno_H, GenocideMarker, { total = everybody, themes = {&snd_pinkparadise, &cloudstrack}; });

// The song is chosen when the callback runs, not when the room is planned, so it goes by the kills
// of that moment.
void cloud_theme(RoomPlan& room) {
    after_a_continue(room, [] {
        loop(kill_counter_get() == everybody ? snd_genocide : cloudstrack);
        global.cloudstrack = true;
        global.world6locationdisplay = true;
    });
}

// Brings cloud_theme with it, so a room that takes this has the music already.
void cloud_level(RoomPlan& room) { room.like(cloud_theme).like(any_level).place<objGeno_H>(0, 0); }
