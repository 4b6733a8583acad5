#pragma once
// What stands over the game: hearts, boxes, hints, banners, notices.
#include "runtime/sprite.h"

// Frame 0 is full, each further one has lost a quarter, the last is empty.
extern const Sprite sprHeartIcon, sprHeartIcon_geno, sprHeartIcon_pac, sprHeartIcon_juice;
extern const Sprite sprkillcounter, sprLock;  // the lock is open on frame 0

extern const Sprite sprchattextbox, sprPortraitFrame, sprPageFull;
extern const Sprite sprMenuArrow;  // stands left of its place, beside a word
extern const Sprite sprMenuAxe;    // the same, its middle on its place

// Frame 0 for the keyboard, 1 for the pad.
extern const Sprite sprChooseHint, sprReturnKey, sprSkipIntro, sprSkipBoss, spr_pausewindow_2, sprselecticon;
extern const Sprite sprselecticon_ingame;  // keys, runner's keys, pad, runner's pad
extern const Sprite sprblackbarplayers, sprblackbarplayers_ingame, sprControlDiscon, sprcursor;

// One band at the lower or upper edge of a picture as high as the view, to be repeated sideways.
extern const Sprite bg_blackbarmulti, bg_blackbarmultitop, bg_blackbarmulti_red, bg_blackbarmultitop_red,
    bg_blackbarmulti_reddark, bg_blackbarmultitop_red2dark, bg_blackbarmulti_cta, bg_blackbarmultitop_cta;

extern const Sprite sprGameSaved, sprGameNotSaved, sprGameLoaded;
extern const Sprite sprworlddisplay,
    sprworlddisplay_savefile;  // a frame a world, in the order in which they are played; then two chases
extern const Sprite sprImdonefor, sprWasted, sprCaught;
extern const Sprite sprTitle_Main, sprTitle_ENGshake, spriteTitleCorrupt, sprite1949;
