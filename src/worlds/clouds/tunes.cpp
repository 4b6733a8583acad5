// His motif at half speed, above the clouds.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr Song above_the_clouds{
    .tempo = 104,
    .form = "ABCD",
    .chords = {"D | G A | Bm | D A | G | D | G A | D |", "D | A | Bm | G | D | F#m | Em | A |",
               "Bm | D | G | A | Bm | Em | Bm | A |", "D | G A | Bm | D A | G | D | G A | D |"},
    .parts = {{ORGAN,
               {"D5 - F#5 - A5 - - - | G5 - F#5 - C#5 - D5 - | D5 - F#5 - B5 - - - | A5 - F#5 - E5 - - - |"
                "G5 - B4 - D5 - G5 - | F#5 - D5 - A4 - - - | B4 - D5 - C#5 - E5 - | D5 - - - - - - - |",
                "A5 - - - G5 - F#5 - | E5 - - - C#5 - - - | D5 - - - E5 - F#5 - | G5 - - - - - - - |"
                "F#5 - A5 - D6 - - - | C#6 - B5 - A5 - F#5 - | G5 - F#5 - E5 - D5 - | E5 - - - - - - - |",
                "B4 - D5 - F#5 - - - | E5 - D5 - A4 - B4 - | G4 - B4 - D5 - - - | C#5 - B4 - A4 - - - |"
                "B4 - D5 - F#5 - A5 - | G5 - - - E5 - - - | F#5 - E5 - D5 - B4 - | C#5 - - - E5 - - - |",
                "D5 - F#5 - A5 - - - | G5 - F#5 - C#5 - D5 - | D5 - F#5 - D6 - B5 - | A5 - F#5 - E5 - - - |"
                "G5 - B5 - A5 - G5 - | F#5 - D5 - A5 - - - | G5 - D5 - C#5 - E5 - | D5 - - - - - - - |"}},
              {CHOIR,
               {"1+2+3 - - - - - - - |", "1+2+3 - - - - - - - |", "1+2+3 - - - - - - - |", "2+3+4 - - - - - - - |"},
               0.55},
              {BELL, {"", ". . . 4 . 5 . . | . . . 5 . 4 . . |", "", ". . 4 5 . 4' . . | . . 5 4 . 3 . . |"}, 0.7},
              {BASS, {"1 - - - - - - - |", "1 - - - 3 - - - |", "1 - - - - - 3 - |", "1 - - - 3 - 1 - |"}},
              {KIT,
               {"", "k . h . . . h . |", "k . h . s . h . |", "k . h h s . h . | % | % | k . h h s . s/s t |"},
               0.4}},
    .room = 0.7,
};

}

TUNE(cloudstrack, above_the_clouds);
