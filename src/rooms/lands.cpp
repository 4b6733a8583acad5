/*
 * Builds the Land constants that tell a room what the letters in its map create, how its ground is
 * painted and what stands behind it. The letters shared by the worlds are gathered in common;
 * land() includes them and attaches the painter for one WorldLook. Each constant then chains on
 * its own backdrops, and Reef its own letters too. Two lands may share a look and differ only in
 * name and backdrop.
 */
#include "rooms/lands.h"

#include "art/filters.h"
#include "art/ground.h"
#include "effects/chrome.h"
#include "framework/doors.h"

// Declarations are enough, since these classes serve here only as template arguments.
class objSolidBlock;
class objSemiSolidBlock;
class objDirtSlopeLeft;
class objDirtSlopeRight;
class objPlayerSpawnPoint;
class objLadder;
class objSpringUp;
class objPlatformReverse;
class objBox;
class objBigChest;
class obj_vunt_piece1;
class objSushi;
class objSoul_fixed;

// Who stands on the ground has his place in the middle of the tile, 8 pixels above the floor.
static const Land common = Land("every land")
                               .letter<objSolidBlock>('#')
                               .letter<objSemiSolidBlock>('=')
                               .letter<objDirtSlopeRight>('/')
                               .letter<objDirtSlopeLeft>('\\')
                               .letter<objPlayerSpawnPoint>('P', 8, 16)
                               .letter<objLadder>('L')
                               .letter<objSpringUp>('^', 8, 8)
                               .letter<objPlatformReverse>('%')
                               .letter<objBox>('B', 8, 8)
                               .letter<objBigChest>('C', 8, 8)
                               .letter<obj_vunt_piece1>('p', 8, 8)
                               .letter<objSushi>('S', 8, 8)
                               .letter<objSoul_fixed>('*', 8, 8);

// The look is a template argument, so paint<look> is an ordinary function that needs no captured
// state, one for each WorldLook. Such a reference can only bind to an object with static storage,
// not to a local one.
template <const WorldLook& look>
static void paint(Picture& into, const TileMap& map) {
    draw_ground(into, map, look);
    // Asked at each painting, not when the land is built. The ground is first drawn in full colour
    // and then the whole picture is converted.
    if (in_chrome()) into = monochrome(into);
}

template <const WorldLook& look>
static Land land(const char* name) {
    // Globals in one source file are initialised from top to bottom, so common has to stay above
    // every land made through this function.
    return Land(name).includes(common).ground(paint<look>, "Tiles_1");
}

// Made without land(), so it has neither the common letters nor a ground painter.
const Land Nowhere = Land("Nowhere");

class objSky_RR;
class objParallaxLayer_RRFar;
class objParallaxLayer_RRMiddle;
class objParallaxLayer_RRMain;
class objParallaxLayer_RRRClouds;
class objObserverRandomize;
class objSlime;
class objJoker;
class objBat;
class objGreenVuntari;
class objBigChestEnemy;
class objRunningSushi;
class objWaterSprinkler;
// The only land here with letters beside the common ones: an 's' or 'g' in a map of another land
// has no meaning from this file. 'D' also takes a fourth argument, which tells the door where it
// belongs.
const Land Reef = land<zadave_vazu>("Zadave Vazu")
                      .letter<obj_door>('D', 8, 8, exit_door(garden_gate))
                      .letter<objObserverRandomize>('o', 8, 8)
                      .letter<objSlime>('s', 8, 8)
                      .letter<objJoker>('j', 8, 8)
                      .letter<objBat>('b', 8, 8)  // under a ceiling
                      .letter<objGreenVuntari>('g', 8, 8)
                      .letter<objBigChestEnemy>('c', 8, 8)
                      .letter<objRunningSushi>('r', 8, 8)
                      .letter<objWaterSprinkler>('w', 8, 8)
                      .behind<objSky_RR, objParallaxLayer_RRRClouds, objParallaxLayer_RRFar, objParallaxLayer_RRMiddle,
                              objParallaxLayer_RRMain>();

class objSky_DD;
class objParallaxLayer_DD1;
class objParallaxLayer_DD2;
class objParallaxLayer_DD3;
class objParallaxLayer_DD4;
// The numbers do not give the order: layer 4 comes right after the sky, then 1, 2 and 3.
const Land Dunes =
    land<zevarure_dizovi>("Zevarure Dizovi")
        .behind<objSky_DD, objParallaxLayer_DD4, objParallaxLayer_DD1, objParallaxLayer_DD2, objParallaxLayer_DD3>();

class objCellar;
// Shares the look of Dunes, so a change to zevarure_dizovi alters the ground of both; objCellar
// takes the place of the sky and all the layers.
const Land Cellars = land<zevarure_dizovi>("the cellars").behind<objCellar>();

class objSky_Ice;
class objParallax_Ice_1;
class objParallax_Ice_2;
class objParallax_Ice_3;
class objParallax_Ice_4_miniice;
class objParallax_Ice_5_clouds;
class objParallax_Ice_5_clouds2;
class objParallax_Ice_5_clouds3;
const Land Frost =
    land<vuzezerid>("Vuzezerid")
        .behind<objSky_Ice, objParallax_Ice_5_clouds, objParallax_Ice_5_clouds2, objParallax_Ice_5_clouds3,
                objParallax_Ice_1, objParallax_Ice_2, objParallax_Ice_3, objParallax_Ice_4_miniice>();

class objTomb;
// Ground as in Frost, but nothing of its backdrop is taken over.
const Land Tombs = land<vuzezerid>("the tombs").behind<objTomb>();

class objSky_Water;
class objTown_far;
class objTown_near;
class objLightShafts;
// The light shafts are listed between the far and the near town.
const Land Sunken =
    land<water_world>("the water world").behind<objSky_Water, objTown_far, objLightShafts, objTown_near>();

class objSky_PP;
class objParallaxLayer_PP;
class objParallaxLayer_PP2;
class objParallaxLayer_PP3;
class objParallaxLayer_PP4;
const Land Sweets =
    land<ruzu_zadororo>("Ruzu Zadororo")
        .behind<objSky_PP, objParallaxLayer_PP4, objParallaxLayer_PP, objParallaxLayer_PP2, objParallaxLayer_PP3>();

class objParallaxLayer_PP_green;
class objParallaxLayer_PP2_green;
class objParallaxLayer_PP3_green;
class objParallaxLayer_PP4_green;
// Same look, sky and layer order as Sweets, with a green twin for each of the four layers. The
// lists are separate, so a layer added to one does not appear in the other.
const Land Turned = land<ruzu_zadororo>("Ruzu Zadororo, turned")
                        .behind<objSky_PP, objParallaxLayer_PP4_green, objParallaxLayer_PP_green,
                                objParallaxLayer_PP2_green, objParallaxLayer_PP3_green>();

class objSky_CTH;
class objParallaxLayer_CTH_MainBG;
class objParallaxLayer_CTH_Clouds1;
class objParallaxLayer_CTH_Clouds2;
class objParallaxLayer_CTH_Clouds4;
class objParallaxLayer_CTH_Botclouds;
// Again not in the order of the numbers: clouds 2, 4 and 1, then the main background and the
// bottom clouds.
const Land Clouds =
    land<vadiro_da_rovire>("Vadiro da Rovire")
        .behind<objSky_CTH, objParallaxLayer_CTH_Clouds2, objParallaxLayer_CTH_Clouds4, objParallaxLayer_CTH_Clouds1,
                objParallaxLayer_CTH_MainBG, objParallaxLayer_CTH_Botclouds>();

class objPrisonWall;
class objPrisonPipes;
const Land Prison = land<prison>("the prison").behind<objPrisonWall, objPrisonPipes>();

class objSky_Sub;
class objSubSea;
const Land Mind = land<zurodi_vozaz>("the Zurodi Vozaz").behind<objSky_Sub, objSubSea>();

class objSky_Trial;
class objLayer_redclouds;
class objLayer_demonstars;
class objParallaxLayer_demonmountain;
class objParallaxLayer_demonmountain2;
const Land Trials = land<trial>("the trials")
                        .behind<objSky_Trial, objLayer_demonstars, objLayer_redclouds, objParallaxLayer_demonmountain2,
                                objParallaxLayer_demonmountain>();

class objSky_Trial_blue;
class objLayer_redclouds_blue;
class objLayer_demonstars_blue;
// Has a look of its own, trial_yes, and blue twins of the sky, stars and clouds of Trials, but no
// mountains.
const Land Trials_blue = land<trial_yes>("the trials, in blue")
                             .behind<objSky_Trial_blue, objLayer_demonstars_blue, objLayer_redclouds_blue>();
