// The cold, and what stamps about in it.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr Song visible_breath{
    .tempo = 96,
    .form = "ABCD",
    .chords = {"Em | Em G | Em | Bm | C | Am | B | Em |", "G | Em | C | D | G | Am | B7 | Em |",
               "Em | D | C | G | Am | G | Am | B |", "Em | Em G | Em | G D | C | Am | B | Em |"},
    .parts = {{BELL,
               {"E5 - B4 - G4 - F#4 - | E4 G4 B4 - A4 G4 D4 - | E5 - B4 - G4 - A4 - | B4 - - - - - . . |"
                "C5 - G4 - E4 - G4 - | A4 C5 E5 - D5 C5 A4 - | F#4 - A4 - B4 - D#5 - | E5 - - - - - . . |",
                "G5 - F#5 - D5 - B4 - | E5 - - - - D5 B4 - | C5 - E5 - G5 - F#5 E5 | F#5 - - - - - . . |"
                "G5 - F#5 - D5 - G5 - | E5 - C5 - A4 - - - | B4 - D#5 - F#5 - A5 - | G5 - F#5 - E5 - . . |",
                "1 . 2 . 3 . 4 . | 5 . 4 . 3 . 2 . |",
                "E5 - B4 - G4 - F#4 - | E4 G4 B4 - A4 G4 D4 - | E5 - B4 - E5 - F#5 - | G5 - - - F#5 - D5 - |"
                "C5 - E5 - G5 - E5 - | A5 - G5 - E5 - C5 - | B4 - F#4 - B4 - D#5 - | E5 - - - - - . . |"}},
              {SOFT,
               {"1+2 - - - - - - - |",
                "B3 - - - D4 - - - | G4 - - - E4 - - - | E4 - - - C4 - - - | A3 - - - D4 - - - |"
                "B3 - - - D4 - - - | C4 - - - E4 - - - | D#4 - - - F#4 - - - | G4 - - - B4 - A4 G4 |",
                "B4 - - - A4 - G4 - | F#4 - - - D4 - - - | E4 - - - G4 - C5 - | B4 - - - - - . . |"
                "A4 - - - B4 - C5 - | D5 - - - B4 - G4 - | A4 - G4 - F#4 - E4 - | F#4 - - - D#4 - - - |",
                "B3 - - - - - - - | G4 - - - D4 - - - | B4 - - - G4 - - - | D5 - - - A4 - - - |"
                "E4 - - - G4 - - - | C5 - - - E4 - - - | D#4 - - - F#4 - - - | E4 - G4 - B4 - . . |"},
               0.6},
              {BASS, {"1 - - - - - . . |", "1 - - - 3 - - - |", "1 - - - - - 3 - |", "1 - - - 3 - 1 - |"}, 0.8},
              {KIT,
               {"b . . . . . b . | b . . . . . . . |", "b . b . b . b . |", "k . b . . . b . |", "k . b . kb . b . |"},
               0.35}},
    .room = 0.6,
};

constexpr Song stamping_ice{
    .tempo = 144,
    .form = "ABCD",
    .chords = {"Em | F | Em | F | Em | F | B7 | Em |", "Em | C | D | B | Em | F | B7 | Em |",
               "Em | F | Em | F | G | F | B | B7 |", "=A"},
    .parts = {{GRIT,
               {"E4 . B3 . E4 F#4 G4 . | F4 . C4 . F4 - E4 . | E4 . B3 . E4 G4 B4 . | A4 . F4 . C5 - A4 . |"
                "E5 . B4 . G4 F#4 E4 . | F4 . A4 . C5 - A4 . | B4 . F#4 . D#4 F#4 A4 . | G4 . F#4 . E4 - . . |",
                "E3 . E3 . G3 . B3 . | C4 . C4 . G3 . E3 . | D4 . D4 . A3 . F#3 . | B3 . B3 . F#3 . D#3 . |"
                "E3 . E3 . G3 . B3 . | F3 . F3 . A3 . C4 . | B3 . B3 . D#4 . F#4 . | E4 . E4 . E4 . . . |",
                "E3 . . . E3 . . . | F3 . . . F3 . . . | E3 . . . E3 . G3 . | F3 . . . F3 . A3 . |"
                "G3 . . G3 . . B3 . | F3 . . F3 . . A3 . | B3 . D#4 . F#4 . D#4 . | B3 D#4 F#4 A4 B4 A4 F#4 D#4 |",
                "=A"}},
              {BELL,
               {". . . . . . . . | . . . . . . C6 A5 | . . . . . . . . | . . . . . . C6 F5 |",
                "B5 - G5 - E5 - F#5 - | G5 - E5 - C5 - - - | A5 - F#5 - D5 - E5 - | F#5 - D#5 - B4 - - - |"
                "B5 - G5 - E5 - G5 - | C6 - A5 - F5 - - - | B5 A5 F#5 D#5 A5 F#5 D#5 B4 | E5 - - - . . . . |",
                "B5 . G5 . E5 . B4 . | C6 . A5 . F5 . C5 . | B5 . G5 . E5 . B4 . | C6 . A5 . F5 . C5 . |"
                "D6 . B5 . G5 . D5 . | C6 . A5 . F5 . C5 . | F#5 - - - B5 - - - | A5 - - - D#5 - - - |",
                "B5 - - - G5 - E5 - | A5 - - - C6 - A5 - | G5 - - - B5 - G5 - | F5 - A5 - C6 - - - |"
                "B5 - - - G5 - E5 - | C6 - - - A5 - F5 - | D#5 - F#5 - A5 - B5 - | E5 - - - . . . . |"},
               0.8},
              {BASS, {"1 . 1 . 1 . 1 . |", "1 . 1 . 3 . 1 . |", "1 . . . 1 . . . |", "=A"}, 1.2},
              {KIT,
               {"ku . s . ku . s . | % | % | ku . s . k s s . | ku . s . ku . s . | % | % | ku . s . s s t u |", "=A",
                "ku . . . ku . . . | % | % | % | ku . s . ku . s . | % | ku . ku . ku . ku . | s s s s s/s s/s t u |",
                "=A"},
               0.75}},
    .room = 0.4,
};

}

TUNE(snd_iceworld, visible_breath);
TUNE(iceworld, visible_breath);
TUNE(snd_icebossfight, stamping_ice);
