#pragma once
// Who made the game, according to those who are in it. A card has no ground of its own, and its middle is its place.
#include "art/figure.h"
#include "runtime/sprite.h"

struct Credit {
    void (*prop)(Figure&);  // stands on (0, 0), at most 150 wide and 96 high
    Ramp colour;            // of the name, and of the light behind the prop
    const char *role, *name, *aside;
    const char* adrift = nullptr;  // said instead when there is no Earth any more: the card's second frame
};
Sprite credit_card(const char* name, Credit credit);
Picture in_mourning(const Sprite& card);  // grey, and without its joke

extern const Sprite sprCreditsNeutral, sprStoryPanels, sprMusic, sprArtAssist, sprMainProgrammingAssist, sprDebug,
    sprCreatedbyQV, sprCoverArt, sprStoryAssist;
