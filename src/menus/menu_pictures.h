#pragma once
// What only the title and the menus show.
#include "art/figure.h"
#include "runtime/sprite.h"

// The sky over the title, and how it turns at seven and at five
extern const Sprite background274, background274_dark, background274_middark, background274_midday, sprSunTitle,
    sprMoonTitle, sprvunt_headtitle;
extern const Sprite sprTitleShore;  // frame 0 by day, 1 by night
extern const Sprite sprTitleGrass;  // the nearest of all
extern const Sprite sprnohacks;     // he himself, very close
void draw_large_axe(Figure& f);     // his, from where he grips it; 94 long

extern const Sprite sprPressStart, sprPressStartController, sprONEPLAY, sprONEPLAY_continue;
extern const Sprite sprController_info;  // frame 0 for the keyboard, 1 for the pad
extern const Sprite sprKeyboard, sprGamepad, sprKeyboard_out, sprGamepad_out;
extern const Sprite sprControlsBlanket;  // the hint below the plate is for the keyboard on frame 0, for the pad on 1

extern const Sprite sprWelcomeTitle, sprCreatedbyQVwel, sprdemonballtitle;
extern const Sprite sprtuveko, sprtuveko2, sprBrandShore;

extern const Sprite sprOptionsBoard;  // the hint below it is for the keyboard on frame 0, for the pad on 1
extern const Sprite sprSlideBar;
extern const Sprite sprChalkMark;  // the options' cursor: its place lies beyond the end of the row
