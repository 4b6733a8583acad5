// The slow town under the water.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr const char* high_street =
    "F4 A4 C5 - B4 A4 E4 - | F4 - - - . C5 B4 - | A4 C5 E5 - D5 C5 G4 - | A4 - - - . G4 A4 - |"
    "B4 - D5 - G5 - D5 - | C5 - A4 - F4 - . . | E4 G4 B4 - C5 B4 G4 - | F4 - - - - - . . |";

// A to C the tune, D market day, E the drowned belfry, F the tune from a window, G the way home.
constexpr Song slow_town{
    .tempo = 80,
    .form = "ABCDEFG",
    .chords = {"F G | F | Am C | F | G | F | Em C | F |", "F | G | Am | F | G | Am | Em | F |",
               "F G | F | Am Em | F | G | Am | Em | F |", "Dm7 | G7 | Cmaj7 | Fmaj7 | Bm7b5 | E7 | Am7 | D7 |",
               "Am | Fmaj7 | Am | Em | Dm7 | Bbmaj7 | Gsus4 | G |", "=A",
               "Dm7 | Em7 | Fmaj7 | G | Am7 | G/B | Cmaj7 | Csus4 C |"},
    .parts = {{ORGAN,
               {high_street,
                "C5 - - A4 F5 - E5 - | D5 - B4 - G4 - - - | A4 - C5 - E5 - G5 - | F5 - E5 - C5 - . . |"
                "D5 - - B4 G5 - D5 - | E5 - C5 - A4 - - - | B4 - A4 - G4 - B4 - | A4 - - - - - . . |",
                "F4 A4 C5 - B4 A4 E4 - | F4 - - - . C5 B4 - | A4 C5 E5 - G5 E5 B4 - | C5 - - - . B4 C5 - |"
                "D5 - G5 - F5 - D5 - | E5 - C5 - A4 - . . | G4 - B4 - A4 - E4 - | F4 - - - - - . . |",
                "", "", "",
                "D4 F4 A4 - G4 F4 C5 - | B4 - - - . G4 E4 - | F4 A4 C5 - B4 A4 E5 - | D5 - - - . B4 D5 - |"
                "E5 - G5 - A5 - E5 - | G5 - D5 - B4 - D5 - | E5 - - D5 C5 - B4 - | C5 - - - G4 - E4 - |"}},
              {MALLET,
               {"", "", "",
                "A4 D5 F5 . E5 D5 A4 . | B4 D5 G5 . F5 . D5 . | G4 C5 E5 . D5 C5 G4 . | A4 C5 F5 . E5 . C5 . |"
                "F5 . D5 B4 A4 . B4 D5 | E5 . B4 G#4 D5 . B4 . | C5 E5 A5 . G5 E5 C5 . | F#5 . D5 . A4 C5 B4 . |",
                ""},
               1.3},
              {BELL,
               {"", "", "", "",
                "E5 - C5 - D5 - A4 - | A4 - E5 - F5 - C5 - | E5 - D5 - C5 - A4 - | B4 - - - - - . . |"
                "F5 - D5 - E5 - A4 - | A4 - D5 - F5 - A5 - | G5 - - - D5 - C5 - | B4 - - - - - . . |",
                ""},
               1.2},
              {REED, {"", "", "", "", "", high_street, ""}, 0.9},
              {SOFT,  // bubbles
               {". . . . . . 4' . | . . 5' . 4' . . . |", ". 3 . 4 . 5 . 4' | . . . . . . . . |",
                ". . 4' . . 5' . . | . 3' . . . . 4' . |", "", ". . . . . . . . | . . . . . 3' 4' 5' |",
                "A3 - - - B3 - - - | C4 - - - A3 - - - | C4 - - - E4 - - - | F4 - E4 - C4 - - - |"
                "D4 - - - B3 - - - | A3 - C4 - A3 - - - | G3 - - - E4 - - - | A3 - C4 - F4 - . . |",
                "=B"},
               0.35},
              {PLUCK, {"", "", "", ". . 1+2+3 . . 2+3+4 . . |", "", "1 3 4 3 5 3 4 3 |", "1 . 3 . 4 . 3 . |"}, 0.4},
              {CHOIR,
               {"", "1+2+3 - - - - - - - |", "1+2+3 - - - - - - - |", "", "1+2+3 - - - - - - - |", "", "=B"},
               0.4},
              {BASS,
               {"1 - - - - - 3 - | 1 - - - 3 - - - |", "=A", "=A", "1 - . 1 3 - 2 - |", "", "=A", "1 - - 1 3 - - - |"},
               0.9},
              {KIT,
               {"", "", "b . . . . . b . |", "k . w h b . w h | % | % | k . w h b w w/w w |", "", "k . . h b . . h |",
                "k . h h b . h . | % | % | % | % | % | k . . . b . . . | b . . . . . . . |"},
               0.4}},
    .leads = 4,
    .dynamics = {-0.5, 0, 0, 0.3, 0, 0, 0.2},
    .room = 0.5,
    .echo = 0.35,
};

}

TUNE(snd_underwatertrack, slow_town);
TUNE(snd_waterzone, slow_town);
