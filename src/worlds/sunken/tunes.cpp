// The slow town under the water.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr Song slow_town{
    .tempo = 80,
    .form = "ABC",
    .chords = {"F G | F | Am C | F | G | F | Em C | F |", "F | G | Am | F | G | Am | Em | F |",
               "F G | F | Am Em | F | G | Am | Em | F |"},
    .parts = {{ORGAN,
               {"F4 A4 C5 - B4 A4 E4 - | F4 - - - . C5 B4 - | A4 C5 E5 - D5 C5 G4 - | A4 - - - . G4 A4 - |"
                "B4 - D5 - G5 - D5 - | C5 - A4 - F4 - . . | E4 G4 B4 - C5 B4 G4 - | F4 - - - - - . . |",
                "C5 - - A4 F5 - E5 - | D5 - B4 - G4 - - - | A4 - C5 - E5 - G5 - | F5 - E5 - C5 - . . |"
                "D5 - - B4 G5 - D5 - | E5 - C5 - A4 - - - | B4 - A4 - G4 - B4 - | A4 - - - - - . . |",
                "F4 A4 C5 - B4 A4 E4 - | F4 - - - . C5 B4 - | A4 C5 E5 - G5 E5 B4 - | C5 - - - . B4 C5 - |"
                "D5 - G5 - F5 - D5 - | E5 - C5 - A4 - . . | G4 - B4 - A4 - E4 - | F4 - - - - - . . |"}},
              {SOFT,  // bubbles
               {". . . . . . 4' . | . . 5' . 4' . . . |", ". 3 . 4 . 5 . 4' | . . . . . . . . |",
                ". . 4' . . 5' . . | . 3' . . . . 4' . |"},
               0.35},
              {CHOIR, {"", "1+2+3 - - - - - - - |", "1+2+3 - - - - - - - |"}, 0.4},
              {BASS, {"1 - - - - - 3 - | 1 - - - 3 - - - |"}, 0.9}},
    .room = 0.5,
    .echo = 0.35,
};

}

TUNE(snd_underwatertrack, slow_town);
TUNE(snd_waterzone, slow_town);
