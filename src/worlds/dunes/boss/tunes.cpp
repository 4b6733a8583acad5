// The show is over, and somebody has stayed to the end.
#include "music/song.h"
#include "worlds/dunes/boss/head.h"

using namespace music;

namespace {

constexpr const char* his_waltz =
    "D5 - A4 - F#4 - | E4 F#4 G4 - C#5 - | D5 - A4/B4 A4 F#4 - | E4 - A4 - - . |"
    "B4 - D5 - G5 F#5 | - E5 D5 - A4 B4 | - A4 G4 - E4/F#4 E4 | D4 - - - - . |";
constexpr const char* his_spoons =
    "F#4 - A4 - D5 B4 | - - G4 - D4 - | B4 - D5 - F#5/G5 F#5 | E5 - C#5 - - . |"
    "D5 - B4/C#5 B4 G4 A4 | - - F#4 - D4 - | E4 - G4 - B4/C#5 B4 | A4 - - - - . |";

// The waltz to which he curdled, in the major and half as fast: A on a music box, B he hums it, C the spoon rings. In D
// he takes up the waltz himself.
constexpr Song good_night{
    .tempo = 92,
    .level = -3,
    .bass = STAYS,
    .form = "ABCDBC",
    .chords = {"D | A7 | D | A | G | D | Em A7 | D |", "D | G | Bm | A | G | D | Em | A7 |",
               "D | G | A7 | D | Em | Bm | G A7 | D |", "=A"},
    .parts = {{BELL,
               {his_waltz, "",
                "A5 - F#5 - D5 - | E5 - - D5/E5 B4 - | G5 - E5/F#5 E5 C#5 D5 | - - - - - . |"
                "B5 - G5 - E5 - | D5 - F#5 - B5 A5 | - - G5/A5 G5 C#5 D5 | - - - - - . |",
                ". . . . A5 - | . . . . G5 - | . . . . A5 - | . . . . E5 - |"
                ". . . . B5 - | . . . . A5 - | . . . . G5 - | F#5 - - - - . |"},
               0.9},
              {REED, {"", his_spoons, "", his_waltz}, 0.9},
              {ORGAN,
               {". . 1+2+3 - 1+2+3 - |", "1+2+3 - - - - - | % | % | % | % | % | % | 1+2+3 - - - - - |",
                "1+2 - - - - - | % | % | % | % | % | 1+2 - - 1+2 - - | 1+2 - - - - - |", ". . 1+2+3 - 1+2+3 - |"},
               0.3},
              {BASS, {"1 - - - . . |", "1 - - - 3 - |", "", "1 - - - 3 - |"}, 0.8},
              {KIT, {"", "b . . . b . |", "", "b . . . b . |"}, 0.3}},
    .leads = 2,
    .dynamics = {-0.5, 0, 0, 1},
    .signs = 6,
    .room = 0.5,
};

}

TUNE(snd_goodnight, good_night);
