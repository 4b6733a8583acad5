// The title.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr Song title{
    .tempo = 88,
    .form = "AB",
    .chords = {"Am | C/G | F | G | Am | C/E | Dm E | Am |", "Am | G/B | F/C | E | Dm | C/E | F E | Am |"},
    .parts = {{SOFT,
               {"A4 C5 E5 - D5 C5 G4 - | C5 - - - B4 - G4 - | A4 C5 F5 - E5 C5 A4 - | B4 - - - - - G4 - |"
                "A4 C5 E5 - D5 C5 G4 - | C5 - D5 - E5 - G5 - | F5 - E5 D5 C5 - B4 - | A4 - - - - - . . |",
                ""},
               0.8},
              {SOFT,  // steps back for the music box
               {"",
                "A4 - - - C5 - - - | B4 - - - G4 - - - | A4 - - - F4 - - - | G#4 - - - B4 - - - |"
                "A4 - - - F4 - - - | G4 - - - C5 - - - | A4 - - - B4 - - - | C5 - - - . E5 C5 B4 |"},
               0.4},
              {BELL,
               {". . 2 . 3 . 4 . | . 4 . 3 . 2 . . |",
                "E5 - - G5 A5 - G5 E5 | D5 - - - G5 - D5 - | C5 - - E5 F5 - C5 - | B4 - - - - - E5 - |"
                "F5 - - E5 D5 - A4 - | G4 - C5 - E5 - D5 - | C5 - A4 - G#4 - B4 - | A4 - - - . . . . |"},
               1.0},
              {BASS, {"1 - - - - - 3 - | 1 - - - 2 - - - |", "1 - - - 3 - - - | 1 - - - - - 2 - |"}, 0.7},
              {ORGAN, {"", "1+3 - - - - - - - |"}, 0.22}},
    .room = 0.45,
};

}

TUNE(snd_mainmenu, title);
