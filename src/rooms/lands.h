#pragma once
// What the letters in the rooms' maps stand for, whose ground they are and what stands behind them.
#include "runtime/room.h"

extern const Land Nowhere;  // menus and scenes without ground

extern const Land Reef;     // Zadave Vazu
extern const Land Dunes;    // Zevarure Dizovi
extern const Land Cellars;  // below it
extern const Land Frost;    // Vuzezerid
extern const Land Tombs;    // within its ice
extern const Land Sunken;   // the water world
extern const Land Sweets;   // Ruzu Zadororo
extern const Land Turned;   // the same, when the sugar has turned
extern const Land Clouds;   // Vadiro da Rovire
extern const Land Prison;
extern const Land Mind;         // the Zurodi Vozaz
extern const Land Trials;       // the cube's, and the devil's fights
extern const Land Trials_blue;  // for those who said yes
