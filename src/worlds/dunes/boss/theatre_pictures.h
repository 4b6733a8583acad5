#pragma once
// The theatre under the sand, seen as its one actor sees it: from the back of the stage, out into the empty house.
#include "runtime/sprite.h"

// The frames of house, curtains and footlights.
enum Lighting { green_gloom, red_storm, house_lights };

extern const Sprite sprTheatreHouse, sprTheatreCurtains, sprTheatreFootlights;
extern const Sprite sprTheatreEyes;  // who has come for the last act: a third of them in each frame
extern const Sprite sprhead_bg;      // patrons who dozed off long ago
extern const Sprite sprTheatreChandelier, sprTheatreCandlestand, sprTheatreBoards, sprTheatreCellar,
    sprTheatreSpotlight;
