// A paradise that is too pink, and slips out of tune.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr Song too_pink{
    .tempo = 138,
    .form = "ABCD",
    .chords = {"A E | A | A | E | A | D | E | A |", "F#m | E | D | A E | A | D | Bm E | E |",
               "F#m | F#m | D | E | F#m | Bm | D | E |", "A E | A | A | E | A | D | E | A |"},
    .parts =
        {{LEAD,
          {"A4 A4 C#5 E5 - D5 C#5 G#4 | A4 . E5 . F#5 E5 C#5 . | A4 A4 C#5 E5 - F#5 E5 C#5 | B4 - . B4 . C#5 D5 . |"
           "E5 E5 D5 C#5 - A4 C#5 E5 | F#5 . D5 . F#5 . A5 . | G#5 F#5 E5 D5 B4 . G#4 . | A4 . . E4 A4 . . . |",
           "C#6 - A5 F#5 - E5 F#5 A5 | B5 . G#5 . E5 - . . | A5 - F#5 D5 - C#5 D5 F#5 | E5 . C#5 . B4 - . . |"
           "C#5 C#5 E5 A5 - G#5 F#5 E5 | F#5 . A5 . D5 - . . | B4 D5 F#5 D5 G#5 . F#5 . | E5 . F#5 . G#5 . . . |",
           "F#5 - - - E5 - C#5 - | A4 - - - - - B4 C#5 | D5 - - - F#5 - A5 - | G#5 - - - E5 - . . |"
           "F#5 - - - E5 - C#5 - | B4 - D5 - F#5 - B5 - | A5 - G#5 - F#5 - D5 - | E5 . E5 . E5 F#5 G#5 . |",
           "A4 A4 C#5 E5 - D5 C#5 G#4 | A4 . E5 . F#5 E5 C#5 . | A4/B4 A4 C#5 E5 - A5 E5 C#5 | B4 - . B4 . C#5 D5 . |"
           "E5 E5 D5 C#5 - A4 C#5 E5 | F#5 . D5 . A5 . F#5 . | G#5 F#5 E5 D5 B4 . G#4 . | A4 . . E4 A4 . . . |"}},
         {PLUCK,
          {". 1+2+3 . 2+3+4 . 1+2+3 . 2+3+4 |", "1 . 2+3 . 4 . 2+3 . |", "1 2 3 4 5 4 3 2 | 2 3 4 5 5 4 3 2 |", "=A"},
          0.55},
         {BASS, {"1 . 1 . 3 . 2 . | 1 . 3 . 1' . 3 . |", "1 . . 1 3 . 1 . |", "1 - 2 - 3 - 2 - |", "=A"}},
         {KIT,
          {"kh h shc h kh h shc h | % | % | kh h shc h k s/s sh t |", "=A",
           "k . h h sw . h h | % | % | k . h h s s/s t u |", "=A"},
          0.55}},
    .swing = 0.3,
    .room = 0.2,
    .drift = -0.7,
};

}

TUNE(snd_pinkparadise, too_pink);
TUNE(snd_pinkparadisecontinue, too_pink);
