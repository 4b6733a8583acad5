#pragma once
// What stands behind the levels, world by world. Layers repeat sideways; single figures have a few variants.
#include "runtime/sprite.h"

// Zadave Vazu. The three lines of hills stand at y 0; the farther two want a larger share of the view's way.
extern const Sprite background133_far, background133_middle, background133, background281, background282, sprHill_pale,
    sprHillLong_pale, sprSmallHill_pale, sprSmallHill_pale2, sprSmallHill_pale3, sprHill_paleanim,
    sprSmallHill_paleanim, sprSmallHill_pale2anim, sprHills_bg, sprHills_bg2, sprHillsbg_3, background133_mono,
    sprHill_pale_mono, sprHillLong_pale_mono, sprSmallHill_pale_mono, sprSmallHill_pale2_mono, sprSmallHill_pale3_mono;

// What dresses its ground: behind the level, but for the last three, which grow in front.
extern const Sprite sprDecorBush, sprDecorTree, sprDecorFence, sprDecorSign, sprDecorLantern, sprDecorPicnic,
    sprDecorChair, sprDecorLampString, sprDecorFlower, sprDecorTuft, sprDecorGrassFront;

// Zevarure Dizovi, and the theatre below it.
extern const Sprite background169, background170, background171, backgrounddiscloud, sprDDSun, sprPyramids3,
    sprLayer_DDSpike, sprLayer_DDSpike_body, sprDDCloud2, sprDDCloud3, sprDDDotCloud, background155, cloudblock1,
    cloudblock2, cloudblock3, cloudblock4, cloudblock5, cloudblock6, background169_mono, background170_mono,
    background171_mono, backgrounddiscloud_mono, sprPyramids3_mono;

// Cellars below the sand and within the ice.
extern const Sprite sprCellar, sprTomb;

// Vuzezerid.
extern const Sprite background173, background177, background174, background178, background179, background180,
    background182, background183, background186, background130, sprIcePillar, sprIcePillar2, sprIcePillar4,
    sprIcePillar5, sprLayer_FPillar5_red, sprIceHill, sprIceHill_red, sprIceMountain_red, background173_mono,
    background174_mono, background177_mono, background178_mono, background179_mono, background180_mono,
    background182_mono, sprIcePillar_mono, sprIcePillar2_mono, sprIcePillar4_mono, sprIcePillar5_mono;

// The water world.
extern const Sprite sprTown_far, sprTown_near, sprHouse_1, sprHouse_2, sprHouse_3, sprLightShafts, sprWaterWeed,
    bg_bubble1, bg_bubble2, bg_bubble3, sprHouse_1_mono, sprHouse_2_mono, sprHouse_3_mono;

// Ruzu Zadororo, and the same when the sugar has turned.
extern const Sprite backpp1_white, backpp2_white, backpp3_white, backpp4_white, backpp_green1, backpp_green2,
    backpp_green3, backpp_green4, sprPinkMountain, sprMountVuntarimore_connect, sprLily_1, sprLily_2, sprPuffCloud_1,
    sprPuffCloud_4, sprPPCloud, sprWaterSquare_1, sprWaterSquare_2, sprStonersun, backtrip_stars, backtrip_stars2,
    sprLily_1_mono, sprLily_2_mono, sprMountVuntarimore_connect_mono, sprPinkMountain_mono, sprPuffCloud_1_mono,
    sprPuffCloud_4_mono, sprWaterSquare_1_mono, sprWaterSquare_2_mono, sprStonersun_mono;

// Vadiro da Rovire.
extern const Sprite cloudtest, background316, background319, background321, background323, background326, background328,
    background324, background329, background317, sprDome_blue, sprDome_blue_middle, sprPillarBG, sprPillarBGMUSH,
    sprSkyTri, sprDome_blue_mono, sprDome_blue_middle_mono, sprPillarBG_mono;

// The prison, and the beach in his head.
extern const Sprite sprPrisonWall, sprPrisonPipes, sprPrisonDecor, sprSubSea;

// The trials and the devil's fights.
extern const Sprite background143, background144, background144_blue, background145, background145_blue,
    background145_cube, background145_cube2, background145_cube3, background145_cube4, bg_star1, bg_star2, bg_star3,
    sprIceStar, sprIceStar2, sprIceStar3, spr_demonmountain, spr_demonmountain2, background270, background272,
    background271, background273;

// Title screens and the finale.
extern const Sprite backgroundtitle, backgroundtitle_kaizo, backgroundtitle_kaizo2, sprwindowcloud, background1332391,
    Sprite2215, sprIceClouds10, background331_top, sprrichesreef_para_floor, sprice_para_floor, sprrichesreef_para_2;
