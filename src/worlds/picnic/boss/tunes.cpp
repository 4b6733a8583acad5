// The head's circus.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr Song curtain_up{
    .tempo = 132,
    .form = "AB",
    .chords = {"Dm | A7 | Dm | A | Gm | Dm | Gm | A |", "Dm | C7 | Dm | Am | Gm | Dm | A7 | Dm |"},
    .parts = {{BELL,
               {"D5 - A4 - F4 - | E4 F4 G4 - C#4 - | D5 - A4 - F4 - | E4 - A4 - - . |"
                "Bb4 - D5 - G5 - | F5 E5 D5 - A4 - | Bb4 A4 G4 - D4 - | C#4 - E4 - A4 - |",
                "F5 - D5 - A4 - | G4 A4 Bb4 - E4 - | F5 - D5 - A4 - | C5 - E5 - - . |"
                "D5 - Bb4 - G4 - | A4 - F4 - D4 - | E4 F4 E4 C#4 A4 G4 | D4 - - . A4 . |"},
               1.1},
              {REED,  // a bassoon that means well
               {". . 1+2+3 . 1+2+3 . |"},
               0.6},
              {GHOST,  // a saw that does not
               {"",
                "A5 - - - - - | Bb5 - - - - - | A5 - - - - - | E5 - - - - - |"
                "G5 - - - - - | F5 - - - - - | E5 - - - - - | D5 - - - . . |"},
               0.35},
              {BASS, {"1 - . . . . |", "1 - . . . . | 1 - . . 3 . |"}, 1.1},
              {KIT,
               {"u . . . w . | . . . . w . | % | . . w . w . |",
                "u . b . b . | k . b . b . | % | k . b . w w |"
                "u . b . b . | k . b . b . | s/s s/s s/s s/s s/s s/s | kx . . . . . |"},
               0.45}},
    .dynamics = {-1, 0},
    .signs = 6,
    .room = 0.4,
};

constexpr const char* tumbling =
    "D5 A4 F4 D5 A4 F4 | E5 D5 C#5 - A4 - | D5 A4 F4 D5 F5 D5 | E5 - A4 - - . |"
    "G5 D5 Bb4 G5 D5 Bb4 | F5 D5 A4 F5 D5 A4 | E5 F5 E5 C#5 A4 G4 | D5 - . A4 . . |";
constexpr const char* leaping =
    "A5 - F5 - D5 - | C#5 D5 E5 - A4 - | Bb5 - G5 - D5 - | C5 D5 E5 - C5 - |"
    "F5 - A5 - C6 - | Bb5 - G5 - E5 - | A5 G5 F5 E5 D5 C#5 | D5 - . . A4 . |";
constexpr const char* mocking =
    "D5 C#5 D5 A4 F4 A4 | E5 D#5 E5 C#5 A4 C#5 | F5 E5 F5 D5 A4 D5 | E5 . E5 . A5 . |"
    "Bb5 A5 Bb5 G5 D5 G5 | A5 G#5 A5 F5 D5 F5 | G5 F5 E5 D5 C#5 E5 | D5 . D5 . D5 . |";

constexpr Song circus{
    .tempo = 198,
    .form = "ABCADB",
    .chords = {"Dm | A7 | Dm | A | Gm | Dm | A7 | Dm |", "Dm | A7 | Gm | C7 | F | C7 | A7 | Dm |",
               "F | F | Bb | C | Dm | A | Dm | A7 |", "Dm | A | Dm | A | Gm | Dm | A7 | Dm |"},
    .parts = {{BELL,
               {tumbling, leaping,
                "F5 - - - C5 - | A4 - - - - - | Bb4 - - - D5 - | C5 - - - - . |"
                "D5 - - - F5 - | E5 - - - C#5 - | D5 - F5 - A5 - | A5 - G5 - E5 - |",
                mocking},
               1.05},
              {MALLET,  // gives the bells an edge at this speed
               {tumbling, leaping, "", mocking},
               0.8,
               -1},
              {REED,
               {". . 1+2+3 . 1+2+3 . |", ". . 1+2+3 . 1+2+3 . |", "1 - 2 - 3 - | 3 - 2 - 1 - |",
                ". . 1+2+3 . 1+2+3 . |"}},
              {GRIT,  // the head sings along
               {"",
                "D4 - - - F4 - | E4 - - - C#4 - | D4 - - - G4 - | E4 - - - Bb3 - |"
                "A3 - C4 - F4 - | G4 - E4 - C4 - | C#4 . E4 . G4 . | F4 . D4 . . . |",
                "",
                "F4 - - - - - | E4 - - - - - | A4 - - - - - | C#5 - - - - - |"
                "D5 - - - - - | F5 - - - - - | E5 - - - C#5 - | D5 . A4 . D4 . |"},
               0.6},
              {GHOST,
               {"", "",
                "A5 - - - - - | - - - - - - | F5 - - - - - | G5 - - - - - |"
                "A5 - - - - - | - - - - - - | F5 - - - - - | C#6 - - - - - |",
                ""},
               0.4},
              {BASS, {"1 - . . . . | 3 - . . . . |", "1 - . . 3 . |", "1 - - - - - |", "1 - . . 3 . |"}, 1.15},
              {KIT,
               {"k . sh . sh . | % | % | % | % | % | k . sh . sh . | k . s s t u |", "=A", "k . b . b . |",
                "k h sh h sh h | % | % | % | % | % | k h sh h sh h | s . s . x . |"},
               0.7}},
    .leads = 2,
    .dynamics = {0, 0.5, -2, 1},
    .signs = 6,
    .room = 0.25,
};

}

TUNE(snd_jesterstart, curtain_up);
TUNE(snd_jesterbattle, circus);
