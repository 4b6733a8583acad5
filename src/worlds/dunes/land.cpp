/*
 * Builds the lands of the dunes and their cellars, which give map letters their meaning, and the
 * plans that their rooms take in with like(). Both kinds of land start from the same residents;
 * then each adds its door, and the cellars their own creatures. The level plans add music,
 * watchers and, below ground, lights. The music is chosen by one function, which also records in
 * the globals whether he is above or below.
 */
#include "worlds/dunes/land.h"

#include "effects/darkness.h"
#include "enemies/enemy.h"
#include "framework/empty_world.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "player/doors.h"

class objObserverSandRandomize;
class objObserverPirateRandomize;
class objOutcast_rewrite;
class objLithium_1;
class objChuckerSwitch;
class objMrUpchuck_Green;
class objMrUpchuck_red;
class objMrhappy_pirate;
class objMrSquid;
class objbudbusta;
class objSlime_Green;
class objBat_Sand;
class objStone;
class objSolidBlock;
static Land with_residents(Land land) {
    return land.letter<objObserverSandRandomize>('o', 8, 8)
        .letter<objObserverPirateRandomize>('a', 8, 8)
        .letter<objOutcast_rewrite>('k', 8, 8)
        .letter<objLithium_1>('l', 8, 8)
        .letter<objChuckerSwitch>('|')
        .letter<objSolidBlock>('X')
        .letter<objMrUpchuck_Green>('u', 8, 8)
        .letter<objMrUpchuck_red>('r', 8, 8)
        .letter<objMrhappy_pirate>('h', 8, 8)
        .letter<objMrSquid>('q', 8, 8)
        .letter<objbudbusta>('t', 8, 8)
        .letter<objSlime_Green>('s', 8, 8)
        .letter<objBat_Sand>('b', 8, 8)
        .letter<objStone>('T', 8, 8);
}

// ---- Above ground

class objSky_DD;
class FarMesas;
class HighDunes;
class objParallaxLayer_DD1;
class objParallaxLayer_DD2;
class objParallaxLayer_DD3;
class objParallaxLayer_DD4;
SPECKS(BlownSand, {.colour = 0xffe9a8, .shape = Drifting::streak, .count = 20, .speed = {-1.5, 0.08}});

Land dunes_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own) {
    return with_residents(land(name, look, std::move(own)))
        .letter<obj_door>('D', 8, 8, exit_door(beach_tent))
        .behind<objSky_DD, FarMesas, HighDunes, objParallaxLayer_DD4, objParallaxLayer_DD1, objParallaxLayer_DD2,
                objParallaxLayer_DD3, BlownSand>();
}

// Works on a copy, so dunes_look keeps its colours. It has to stand above EveningDunes: constants
// in one file are filled in from top to bottom.
static const WorldLook evening_look = [] {
    WorldLook look = dunes_look;
    for (Colour& tone : look.lip) tone = mix(tone, 0xf08060, 0.22);
    for (Colour& tone : look.soil) tone = mix(tone, 0x7c3858, 0.25);
    return look;
}();
const Land Dunes = dunes_land("Zevarure Dizovi", dunes_look, {&sandstone_stuff});
const Land EveningDunes = dunes_land("Zevarure Dizovi in the evening", evening_look, {&sandstone_stuff});

// ---- Below

class objObserver_underground;
class objObserver2_underground;
class objBat_Reality;
class objMrUpchuck_Green_redroom;
class objMrUpchuck_red_redroom;
class objBGFire;

Land cellar_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own) {
    // with_residents() has already given 'o' and 'b' a meaning. The cellars' own observer and bat
    // come after it and have to replace those, so keep this order.
    return with_residents(land(name, look, std::move(own)))
        .letter<obj_door>('D', 8, 8, exit_door(cellar_grille))
        .letter<objObserver_underground>('o', 8, 8)
        .letter<objObserver2_underground>('O', 8, 8)
        .letter<objBat_Reality>('b', 8, 8)
        .letter<objMrUpchuck_Green_redroom>('G', 8, 8)
        .letter<objMrUpchuck_red_redroom>('R', 8, 8)
        .letter<objBGFire>('F', 8, 8);
}

class objCellar;
class CellarVaults;
SPECKS(CellarDust, {.colour = 0xf0c068, .speed = {0.03, 0.06}, .opacity = 0.5, .blinks = true});

static const WorldLook cellars_look = dunes_look.made_of(sandstone_stuff);
// The look itself is made of sandstone here, so the list of further stuffs is empty, where the
// lands above ground have to name it.
const Land Cellars = cellar_land("the cellars", cellars_look, {}).behind<objCellar, CellarVaults, CellarDust>();

// ---- What every level holds

class objTwo_fall;
class objTwo_jump2;
class objTwoTrigger_2;
VARIANT(objGeno_DD, GenocideMarker, {
    total = dunes_total;
    themes = {&snd_desolatedemise, &snd_storyintro};
    visits = {&info<objTwo_fall>, &info<objTwo_jump2>, &info<objTwoTrigger_2>};
});

// A kill count of exactly dunes_total replaces either theme with snd_genocide. The two track flags
// still tell the place and not the tune: below ground, undergroundtrack is true and desolatetrack
// false, whichever of them plays.
static void take_up(bool underground) {
    const Sound& theme = underground ? snd_storyintro : snd_desolatedemise;
    loop(kill_counter_get() == dunes_total ? snd_genocide : theme);
    global.desolatetrack = !underground;
    global.undergroundtrack = underground;
    global.desolatedemiselocationdisplay = true;
}

void dunes_theme(RoomPlan& room) {
    after_a_continue(room, [] { take_up(false); });
}

void cellar_theme(RoomPlan& room) {
    after_a_continue(room, [] { take_up(true); });
}

class objActivation_DD;
class obj_lightcontrol;
static void watched(RoomPlan& room) { room.like(any_level).place<objActivation_DD>(0, 0).place<objGeno_DD>(0, 0); }
// The theme is a plan of its own, so that a room can have the music without the watchers or the
// rule about the view.
void dunes_level(RoomPlan& room) {
    room.like(dunes_theme).like(watched);
    keep_in_view(room, 8);  // Zid drops in before that
}

class objPlayer;
class objPickup;
class Shot;
// Unlike dunes_level() it doesn't call keep_in_view(); instead it places the light control and
// gives player, enemies, pickups and shots a glimmer each, with numbers of their own.
void cellar_level(RoomPlan& room) {
    room.like(cellar_theme).like(watched).place<obj_lightcontrol>(0, 0);
    glimmer(room, info<objPlayer>, {2.4, 0.6});
    glimmer(room, info<objEnemy>, {1.3, 0.55});
    glimmer(room, info<objPickup>, {1, 0.6});
    glimmer(room, info<Shot>, {2.8, 0.85});
}
