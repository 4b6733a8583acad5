/*
 * Holds the table of everyone met on the road, grouped by neighbourhood and split into rows, and
 * supplies the two helpers needed to show them. Most residents are named by their class: met asks
 * picture_of for the picture that class has, and pairs it with a caption. The rest name a picture
 * directly. The table is built on the first call of neighbourhoods and afterwards only read, so
 * callers share one copy. draw_standing then sets a picture of whatever height on a common floor.
 */
#include "story/endings/pacifist/everybody.h"

#include "cast/devil.h"
#include "cast/foot.h"
#include "cast/queen_head.h"
#include "cast/steward.h"
#include "runtime/canvas.h"
#include "runtime/type.h"
#include "story/endings/pacifist/figure_pictures.h"
#include "worlds/frost/boss/fridge.h"
#include "worlds/mind/queen/puppet.h"
#include "worlds/picnic/escape/poses.h"
#include "worlds/sunken/boss/riot_pictures.h"
#include "worlds/trials/cube.h"

// These classes serve here only as template arguments to met, so a bare declaration is enough and
// their headers stay out. A new resident needs its class declared here, unless an include above
// already brings it in.
class objBat;
class objBatPurple;
class objBat_Ice;
class objBat_Reality;
class objBat_Sand;
class objBigChestEnemy;
class objChair_ob;
class objChilly;
class objChilly_sleep;
class objChilly_tomb;
class objCrab_run;
class objCrushingBrain;
class objDemonicEye;
class objFetus;
class objFreakCandy;
class objFrostling;
class objFrostlingsky;
class objGreenVuntari;
class objIceChucker;
class objIceDragoon;
class objJelly;
class objJoker;
class objLithium;
class objLithium2;
class objMite;
class objMrSquid;
class objMrUpchuckBlue_tomb;
class objMrUpchuck_Blue;
class objMrUpchuck_Green;
class objMrUpchuck_Green_redroom;
class objMrUpchuck_Purple;
class objMrUpchuck_Sky;
class objMrUpchuck_red;
class objMrUpchuck_red_redroom;
class objMrhappy_pirate;
class objMushruption;
class objNecro;
class objNecroOverseer;
class objNecroProtector;
class objObserver;
class objObserverBlue;
class objObserverBlue_tomb;
class objObserverPurple;
class objObserver_Pirate;
class objObserver_Sand;
class objObserver_fall;
class objObserver_fall_sky;
class objObserver_fast;
class objObserver_large;
class objObserver_underground;
class objOfficer_caprr;
class objOutcast_rewrite;
class objPoliceOfficerGenocide;
class objPoof;
class objPoofaloof;
class objPotatoBird_attack;
class objPrisonDoctorCinema;
class objPrisonOfficer;
class objPurpleSpikeBall;
class objRunningSushi;
class objSkullRide_idle;
class objSkyBat;
class objSkyBulb;
class objSkyDemon_intro;
class objSkyObserver;
class objSkySlime;
class objSkyWingedObserver;
class objSlime;
class objSlimeBlue;
class objSlime_Green;
class objSpikeBall_sky;
class objStone;
class objTalkingbutterfly_blue;
class objTearingEye;
class objVoidRunner;
class objVuntri_water;
class objWatchfulEye;
class objWingedObserver;
class obj_observerhugme1;
class objbudbusta;
class objcrustycat;
class object699;
class objfaceshooter;
class objhuman_shoot;
class objsaddoodad;

// Climbs from the type towards its ancestors and stops at the first that has a sprite entry. A
// type with its own entry gives that one at once; a child without one takes its nearest
// ancestor's. Some type in the chain must have an entry, because the climb also ends at the root
// and the result is not tested.
const Sprite& picture_of(const Type& kind) {
    const Type* like = &kind;
    while (like->parent && !like->sprite) like = like->parent;
    // The first star reaches what the type holds, the second the picture itself. The loop tests
    // only the first of these.
    return **like->sprite;
}

// Nothing is copied: the Resident refers to the picture and keeps the bare pointer to the caption.
// Captions must therefore outlive the table, as string literals do.
template <class Kind>
static Resident met(const char* known_as) {
    return {picture_of(info<Kind>), known_as};
}

// The array is static, so the span stays valid after the return. Types are read when the first
// call builds the table, not at program start, so their sprites must be in place by then.
std::span<const Neighbourhood> neighbourhoods() {
    // Each entry gives a name, a look and then its rows, where every inner pair of braces is one
    // row. The first entry has three rows, of six, four and three residents. Rows may differ in
    // length, and so may the number of rows, so whoever lays them out must ask for the sizes.
    static const Neighbourhood all[] = {
        {"Zadave Vazu",
         picnic_look,
         {{met<objObserver>("Saw it all"), met<objSlime>("Still hopeful"), met<objJoker>("Tries so hard"),
           met<objBat>("Night light"), met<objGreenVuntari>("Not Vuntari"), met<objObserver_fast>("Saw it first")},
          {met<objBigChestEnemy>("The butler"), met<objRunningSushi>("Fast food"), met<objCrab_run>("Table for two"),
           met<objTalkingbutterfly_blue>("Gossips")},
          {met<objObserver_large>("Goes on above"), met<objPotatoBird_attack>("Half-baked"),
           met<objOfficer_caprr>("Bun, junior")}}},
        {"Zevarure Dizovi",
         dunes_look,
         {{met<objObserver_Sand>("On holiday"), met<objMrUpchuck_Green>("Ate something"),
           met<objSlime_Green>("Also hopeful"), met<objBat_Sand>("Sun lamp"), met<objOutcast_rewrite>("Rather shy"),
           met<objbudbusta>("Hay fever")},
          {met<objObserver_Pirate>("Aye"), met<objMrhappy_pirate>("Fixed smile"), met<objMrSquid>("Borrowed head"),
           met<objPurpleSpikeBall>("Soft inside"), met<objStone>("Hard feelings"), met<objChair_ob>("Very busy")},
          {met<objObserver_underground>("Lost his way"), met<objMrUpchuck_red>("Ate it again"),
           met<objBat_Reality>("Energy saver"), met<objMrUpchuck_Green_redroom>("Blushes"),
           met<objMrUpchuck_red_redroom>("Blushes more"), met<objsaddoodad>("Cheer up")},
          {{sprlegboat, "The foot"}, {sprdoomsday_pac, "Zarerariz Vizovudi"}}}},
        {"Vuzezerid",
         frost_look,
         {{met<objObserverBlue>("Mum's scarf"), met<objChilly>("Mild"), met<objMrUpchuck_Blue>("Ate the snow"),
           met<objSlimeBlue>("Cold, hopeful"), met<objFrostling>("Threw first")},
          {met<objIceChucker>("Warm inside"), met<objObserver_fall>("Dropped in"),
           met<objWingedObserver>("Hates flying"), met<objBat_Ice>("Sleeps in"), met<objIceDragoon>("Two sugars")},
          {met<objChilly_sleep>("Five minutes"), met<objObserverBlue_tomb>("Well wrapped"),
           met<objMrUpchuckBlue_tomb>("Never better"), met<objChilly_tomb>("Medium"),
           met<obj_observerhugme1>("Free hugs")},
          {{sprIceboss_calm, "The refrigerator"},
           {spr_demon_idle, "The yellow devil"},
           {spr_demoncube_idle_blue, "His cube"}}}},
        {"the water world",
         sunken_look,
         {{met<objPoofaloof>("Deep breath"), met<objPoof>("Small breath"), met<objVuntri_water>("No relation"),
           met<objJelly>("Table lamp"), met<objMite>("Ticklish")},
          {met<objDemonicEye>("Looking up"), met<objfaceshooter>("A good drain"), met<objVoidRunner>("Hole, running"),
           met<objWatchfulEye>("Tank is full"), met<objTearingEye>("A good cry")},
          {met<objNecro>("The late vicar"),
           met<objNecroProtector>("The curate"),
           met<objNecroOverseer>("Nobody at all"),
           {sprOfficerStand, "Bang!"}}}},
        {"Ruzu Zadororo",
         sweets_look,
         {{met<objObserverPurple>("In bloom"), met<objMrUpchuck_Purple>("Ate the world"),
           met<objLithium>("Chews it over"), met<objLithium2>("Left-handed"), met<objBatPurple>("Mood lighting")},
          {met<objMushruption>("Bless you"), met<objFetus>("Early riser"), met<objFreakCandy>("Help yourself"),
           met<objCrushingBrain>("Heavy thoughts"), met<objSkullRide_idle>("Takes two")}}},
        {"Vadiro da Rovire",
         clouds_look,
         {{met<objSkyObserver>("Has a badge"), met<objMrUpchuck_Sky>("Kept it down"), met<objSkyBulb>("Don't cry"),
           met<objSkySlime>("High hopes"), met<objObserver_fall_sky>("Landed well"), met<objSkyBat>("Halogen")},
          {met<objSkyWingedObserver>("Middle manager"), met<objFrostlingsky>("Threw last"),
           met<object699>("Heaven's butler"), met<objSpikeBall_sky>("Also soft"), met<objcrustycat>("Loaf"),
           met<objSkyDemon_intro>("Your host")}}},
        {"the prison",
         prison_look,
         {{{sprite831, "Night shift"},
           met<objPrisonOfficer>("Late shift"),
           met<objPoliceOfficerGenocide>("Early shift"),
           met<objPrisonDoctorCinema>("Steady now"),
           {sprSheriffIdle, "Sheriff Tom"}}}},
        {"the Zurodi Vozaz",
         mind_look,
         {{met<objhuman_shoot>("Needs a hem"),
           {passhead_middleclose3, "The Demon Queen Deity"},
           {demonqueen_idle_faceforward_smile, "Her best dress"}}}},
    };
    // The span takes its length from the array, so a new neighbourhood needs no count changed
    // here.
    return all;
}

void draw_standing(Canvas& canvas, const Sprite& picture, double frame, double x, double floor, bool mirrored) {
    // The picture's origin goes to the given point, so the height is worked back from the bottom
    // row. With height 44, origin 35 and floor 100, y is 100 + 1 - 44 + 35 = 92; the top row is
    // then 57 and the last row 100. Without the 1 it would stand a pixel too high. Empty rows at
    // the bottom of a picture count too, and would leave it floating.
    canvas.sprite(picture, frame, x, floor + 1 - picture.height + picture.origin.y, {.xscale = mirrored ? -1.0 : 1.0});
}
