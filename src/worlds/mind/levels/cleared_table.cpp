// Zadave Vazu, remembered: the picnic has been turned over, and nobody makes room. The guests fill each hollow,
// and he has to pass over them: down through the tiers of a cake stand, and then like a needle in and out through the
// table, each time a little back to where the cloth lets him up. He passes below the door before he gets to it.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "worlds/mind/decor.h"
#include "worlds/mind/land.h"
#include "worlds/picnic/decor.h"

class objGreenVuntari;
class objObserver;
class objObserver2;
class objObserver_insta;
class objParallaxLayer_RRFar;
class objParallaxLayer_RRMain;
class objParallaxLayer_RRMiddle;
class objSky_RR;
class objSmallHill_pale;
class objSmallHill_pale2;
class objSmallHill_pale3;

REMEMBERED(sprHangingMill, sprDecorMill, 132, 164, 180);
REMEMBERED(sprHangingTree, sprDecorTree, 96, 112, 180);
REMEMBERED(sprRunawayWheel, sprDecorBigWheel, 200, 200, 38);

// The cutlery has come up like trees.
SPRITE(sprGrownCutlery, standing(40, 132), [](Figure& f, int variant) {
    constexpr Ramp silver{0xd0d0d0, 0x989898, 0x707070, 0x4c4c4c};
    // The handle starts at 134, two pixels below the picture, so it seems to come out of the
    // ground. The tilt turns about that point: 3 for variant 0, none for 1 and -3 for 2.
    f.group({.at = {20, 134}, .tilt = 3.0 * (1 - variant)}, [&] {
        // All three variants share this handle, which ends at -84. The heads begin lower, at -80
        // or -72, so no gap shows between handle and head.
        f.strand({{0, 0}, {0, -40}, {0, -84}}, {5, 2.5}, silver).fold({{0, -8}, {0, -30}, {0, -52}});
        if (variant == 1) {
            f.form({{0, -80}, {13, -100}, {9, -124}, {0, -131}, {-9, -124}, {-13, -100}}, silver);
            f.shade({{-1, -88}, {-9, -102}, {-5, -123}, {4, -122}, {-2, -106}}, 2);
        } else if (variant == 2) {
            f.form({{-3, -72, cusp}, {10, -78}, {10, -108}, {-3, -131, cusp}}, silver, {.puff = 0.3});
        } else {
            // A variant other than 1 or 2 becomes the fork. Its tines start at -100, and the head,
            // drawn after them, reaches up to -104 and covers their lower ends.
            for (double x : {-9, -3, 3, 9}) f.strand({{x, -100}, {x * 1.1, -116}, {x, -130}}, {2, 1}, silver);
            f.form({{0, -80}, {10, -92}, {11, -104, cusp}, {-11, -104, cusp}, {-10, -92}}, silver, {.lined = false});
        }
    });
    f.outline({});
});

// Its dusk is dark in grey, so here it is the ground that is pale.
static const WorldLook bleached_picnic = [] {
    // chromed gives a white lip on dark soil. Only the soil is painted again, so the lip stays as
    // it is in the other memories. This has to stand above ClearedTable, which is built from it.
    WorldLook look = chromed(picnic_look);
    std::ranges::copy(std::array<Colour, 4>{0xe0e0e0, 0xb4b4b4, 0x909090, 0x545454}, look.soil);
    return look;
}();
// y grows downwards, so a speed of -0.25 makes them rise.
SPECKS(RisingCrumbs, {.colour = white, .shape = Drifting::glow, .speed = {0, -0.25}, .opacity = 1, .blinks = true});
static const Land ClearedTable =
    chrome_land(land("Zadave Vazu, remembered", bleached_picnic, {&chrome_stuff}))
        .letter<objObserver>('o', 8, 8)
        .letter<objObserver2>('O', 8, 8)
        .letter<objGreenVuntari>('g', 8, 8)
        .behind<objSky_RR, objParallaxLayer_RRFar, objParallaxLayer_RRMiddle, objParallaxLayer_RRMain, RisingCrumbs>();

// The name decides the music. chrome_level adds enter_chrome_stage as entry code, and that looks
// the room up in its table, stops snd_seawaves and loops snd_rroverworld. Under a name that is not
// in the table the room would go on with the sound of the shore.
ROOM(roomChromeStage_1, ClearedTable) {
    // in_grey sets the list and does not add to it, so a second call would drop these four.
    // objObserver_insta is listed although ClearedTable has no letter for it here.
    in_grey<objGreenVuntari, objObserver, objObserver2, objObserver_insta>(plan);
    plan.map(R"(
                                                                         55         55                       55      55                  55                ######
                                                                         55         55                       55      55                  55                ######
                                                                         55         55                       55      55                  55                ######
                                                         o  5            55         55                       55      55                  55                ######
                                                     55555555555Ooo555   55         55                       55      55                  55                ######
                                                     5         55555     55         55               g       55      55      O           55D               ######
                                                     5                   55         55    5555 Oo 55555555   5555555555    55555 g  55   55555 O  55       ######
                                                     5                   55         55    5555555555555555   5555555555    55555555555   55555555555       ######
                                                     5                   55             55     55                        55      55                        ######
                            O     55555              5   55OoO55555555555               55     55                        55      55                   555  ######
   P                      ######          55555    ^ 5    55555                       5555     55                      5555      55                             #
#############    o   ##   ######        #       ######                                5555    o55     ##    o          5555      55   o                  *    S #
#######################   ######       ##       ######                  ######oO  ##############################oO  ######################## O  #################
#########################################       #################################################################################################################
)")
        .like(chrome_level)
        .place<objSmallHill_pale>(150, 180)
        .place<objSmallHill_pale2>(544, 208)
        .place<objSmallHill_pale3>(960, 208);
    landmark(plan, sprHangingMill, 14, 4.2);
    landmark(plan, sprHangingTree, 29, 2.5);
    landmark(plan, sprHangingTree, 43, 2);
    landmark(plan, sprRunawayWheel, 101, 4.5);
    // Places are given in tiles, with fractions where needed. The last number picks the frame: 0
    // is the fork, 1 the spoon and 2 the knife.
    landmark(plan, sprGrownCutlery, 6.5, 11.5, 0);
    landmark(plan, sprGrownCutlery, 35.5, 10, 1);
    landmark(plan, sprGrownCutlery, 79, 13, 2);
    landmark(plan, sprGrownCutlery, 113.5, 6.5, 1);
    landmark(plan, sprGrownCutlery, 126, 6.5, 0);
    landmark(plan, sprGrownCutlery, 149, 12, 2);
    // These are the two open rows at the right-hand end of the map, 10 and 11 counted from 0,
    // where S stands. If the map changes there, the numbers have to follow.
    conceal(plan, {155, 10, 159, 11});
    decorate(plan, {{sprDecorPicnic, 9.5},
                    {sprDecorFlower, 1},
                    {sprDecorChair, 48.5},
                    {sprDecorLantern, 76},
                    {sprDecorBench, 113.5, 0, 2},
                    {sprDecorLantern, 147, 0, 2}});
}
