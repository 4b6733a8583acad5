/*
 * Builds the two frost lands and the functions that furnish their rooms. A land is a chain of
 * letters, each tying a map character to an object with an offset and, where needed, a tweak;
 * frost_land lays down the common chain, and tomb_land starts from it and ties some of the letters
 * anew. Frost and Tombs are such chains with backdrops added. frost_level and tomb_level work on a
 * room plan instead: first the music, then the objects that both kinds of level share, and in a
 * tomb also the darkness, its lights and its back walls.
 */
#include "worlds/frost/land.h"

#include "art/soil.h"
#include "effects/darkness.h"
#include "enemies/enemy.h"
#include "framework/empty_world.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "physics/ice.h"
#include "player/doors.h"
#include "worlds/frost/tombs/furniture.h"

// ---- Above ground

class objicepatch1;
class objicepatch2;
class objChuckerSwitch;
class objObserverBlueRandomize;
class objChilly;
class objChilly_sleep;
class objChilly_sleep_2;
class objChilly_sleep_3;
class objMrUpchuck_Blue;
class objBat_Ice;
class objWingedObserver;
class objObserver_fall;
class objParaserver;
class objIceChucker;
class objicedude_1;
class objFrostling;
class objIceDragoon;

Land frost_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own) {
    // Only the picture goes; the block is still placed. This is all that sets a '6' apart from an
    // 'I', as both are objIceBlock_2.
    auto painted_with_the_ground = [](Instance& block) { block.visible = false; };
    auto any_cube = [](Instance& cube) {
        // The pick comes from the cube's position. Picks 1 to 5 show the frame of that number and
        // everything else shows frame 0, so of the values 0 to 15 eleven lead to the plain cube.
        int pick = among(16, whole(cube.x), whole(cube.y), 3);
        cube.frame = pick < 6 ? pick : 0;
        cube.animation_speed = 0;
    };
    // The common stuffs must stand in front: they take the digits 5 and 6, and a place's own
    // stuffs follow from 7 on.
    own.insert(own.begin(), {&glare_ice_stuff, &ice_masonry_stuff});
    return land(name, look, std::move(own))
        .letter<objIceBlock_2_1>('5', 0, 0, painted_with_the_ground)
        .letter<objIceBlock_2>('6', 0, 0, painted_with_the_ground)
        .letter<objIceBlock_2>('I', 0, 0, any_cube)
        .letter<objicepatch1>('~', -16, 0)
        .letter<objicepatch2>('+', -16, 0)
        .letter<objChuckerSwitch>('|')
        .letter<obj_door>('D', 8, 8, exit_door(igloo))
        .letter<objObserverBlueRandomize>('o', 8, 8)
        .letter<objChilly>('c', 8, 8)
        .letter<objChilly_sleep>('x', 8, 8)
        .letter<objChilly_sleep_2>('y', 8, 8)
        .letter<objChilly_sleep_3>('z', 8, 8)
        .letter<objMrUpchuck_Blue>('u', 8, 8)
        .letter<objBat_Ice>('b', 8, 8)
        .letter<objWingedObserver>('w', 8, 8)
        .letter<objObserver_fall>('v', 8, 8)
        .letter<objParaserver>('V', 8, 8)
        .letter<objIceChucker>('k', 8, 8)
        .letter<objicedude_1>('d', 8, 8)
        .letter<objFrostling>('f', 8, 8)
        .letter<objIceDragoon>('g', 8, 8);
}

class objSky_Ice;
class HighPeaks;
class objParallax_Ice_1;
class objParallax_Ice_2;
class objParallax_Ice_3;
class objParallax_Ice_4_miniice;
class objParallax_Ice_5_clouds;
class objParallax_Ice_5_clouds2;
class objParallax_Ice_5_clouds3;
SPECKS(Snowfall, {.colour = white, .shape = Drifting::flake, .count = 40, .speed = {-0.2, 0.45}, .opacity = 1});

WorldLook frost_under(const Ramp& sky, int stars, const SkyBody& body) {
    WorldLook look = frost_look;
    // A Ramp is counted from 1 here and look.sky from 0, so sky[1] goes to band 0 and sky[4] to
    // band 3.
    for (int band = 0; band < 4; band++) look.sky[band] = sky[band + 1];
    look.body = body;
    look.stars = stars;
    look.aurora = false;
    return look;
}

Land before_the_peaks(Land land) {
    return land
        .behind<objSky_Ice, objParallax_Ice_5_clouds, objParallax_Ice_5_clouds2, objParallax_Ice_5_clouds3, HighPeaks,
                objParallax_Ice_1, objParallax_Ice_2, objParallax_Ice_3, objParallax_Ice_4_miniice, Snowfall>();
}

const Land Frost = before_the_peaks(frost_land("Vuzezerid", frost_look));

// ---- Within the ice

class objObserverBlueRandomize_tomb;
class objChilly_tomb;
class objMrUpchuckBlue_tomb;
class objBat_tomb;

Land tomb_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own) {
    // Makes a tweak that sets one frame. The number is captured by value because the tweak
    // outlives this call.
    auto showing = [](int frame) { return [frame](Instance& it) { it.frame = frame; }; };
    // o, c, u and b are already tied by frost_land and are tied again below to their tomb kinds,
    // so the common chain has to come first.
    return frost_land(name, look, std::move(own))
        .letter<objObserverBlueRandomize_tomb>('o', 8, 8)
        .letter<objChilly_tomb>('c', 8, 8)
        .letter<objMrUpchuckBlue_tomb>('u', 8, 8)
        .letter<objBat_tomb>('b', 8, 8)
        .letter<TombLamp>('E', 8, 8, showing(TombLamp::out))
        .letter<TombLamp>('F', 8, 8, showing(TombLamp::warm))
        .letter<TombLamp>('R', 8, 8, showing(TombLamp::red))
        .letter<TombNiche>('n', 8, 16, showing(TombNiche::vacant))
        .letter<TombNiche>('N', 8, 16, showing(TombNiche::taken));
}

class GlacierHeart;
class objTomb;
SPECKS(Rime, {.colour = 0xd4eef8, .shape = Drifting::flake, .speed = {0, 0.08}, .opacity = 0.7, .blinks = true});
const WorldLook& tombs_look() {
    // A static inside the function is built at the first call, so a land in another source file
    // can ask for this look during start-up, whichever file is initialised first. Only the stuff,
    // the soil and the lip differ from frost_look.
    static const WorldLook look = [] {
        WorldLook look = frost_look.made_of(tombstone_stuff);
        std::ranges::copy(std::array<Colour, 4>{0x8c94bc, 0x646c9c, 0x444874, 0x282a4c}, look.soil);
        std::ranges::copy(std::array<Colour, 4>{0xf0fff8, 0xb8e8e0, 0x78b4c4, 0x4c7098}, look.lip);
        return look;
    }();
    return look;
}
const Land Tombs = tomb_land("the tombs", tombs_look()).behind<GlacierHeart, objTomb, Rime>();

// ---- What every level holds

class objTwoTrigger;
class objTwo_jump;
VARIANT(objGeno_Frost, GenocideMarker, {
    total = frost_total;
    themes = {&snd_storyintro};
    visits = {&info<objTwoTrigger>, &info<objTwo_jump>};
});

// The two track flags are opposites and tell the place, not the tune: when the kill counter equals
// frost_total, snd_genocide plays above and below ground alike, while the flags still say where he
// is.
static void take_up(bool underground) {
    const Sound& theme = underground ? snd_storyintro : snd_iceworld;
    loop(kill_counter_get() == frost_total ? snd_genocide : theme);
    global.icetrack = !underground;
    global.undergroundtrack = underground;
    global.frostbitelocationdisplay = true;
}

void frost_theme(RoomPlan& room) {
    after_a_continue(room, [] { take_up(false); });
}

void tomb_theme(RoomPlan& room) {
    after_a_continue(room, [] { take_up(true); });
}

class objActivation_FBWB;
static void watched(RoomPlan& room) { room.like(any_level).place<objActivation_FBWB>(0, 0).place<objGeno_Frost>(0, 0); }
void frost_level(RoomPlan& room) { room.like(frost_theme).like(watched); }

class obj_lightcontrol;
class objPlayer;
class objPickup;
class Shot;
void tomb_level(RoomPlan& room) {
    room.like(tomb_theme).like(watched).place<obj_lightcontrol>(0, 0);
    // The signs are read from the plan's tiles at this moment, so the map must be laid before
    // tomb_level is applied.
    for (int row = 0; row < room.tiles.rows; row++)
        for (int column = 0; column < room.tiles.columns; column++) {
            const char sign = room.tiles.at(column, row);
            // The light hangs in the middle of the tile below the sign: a lamp at column 4, row 2
            // shines from 4.5, 3.5 in tiles. An 'E' is out and gets none.
            if (sign == 'F' || sign == 'R')
                glimmer(room, {(column + 0.5) * tile_size, (row + 1.5) * tile_size}, {5, 1});
            // Five columns over the full height of the room: a niche at column 10 gets a wall from
            // column 8 to 12.
            if (sign == 'N' || sign == 'n') wall_behind(room, {column - 2, 0, column + 2, room.tiles.rows - 1});
        }
    glimmer(room, info<objPlayer>, {14, 0.3});  // the ice passes a little light on
    glimmer(room, info<objPlayer>, {2.4, 0.5});
    glimmer(room, info<objEnemy>, {1.3, 0.55});
    glimmer(room, info<objPickup>, {1, 0.6});
    glimmer(room, info<Shot>, {2.8, 0.85});
}
