// The devil's quiz show, his hunger, and the blue demon.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr Song quiz_opening{
    .tempo = 140,
    .form = "A",
    .bars = 4,
    .chords = {"Em"},
    .parts = {{GRIT, {"E3 . E3 . E3 G3 A3 Bb3 | B3 - - - - - . . | E3 . E3 . E3 G3 Bb3 B3 | E4 - - - - . . . |"}},
              {GRIT,
               {"E4 . E4 . E4 G4 A4 Bb4 | B4 - - - - - . . | E4 . E4 . E4 G4 Bb4 D5 | B4+E5 - - - - . . . |"},
               0.6},
              {BASS, {"E2 . E2 . E2 G2 A2 Bb2 | B2 - - - - - . . | E2 . E2 . E2 G2 A2 B2 | E2 - - - - . . . |"}, 1.2},
              {KIT, {"t . t . t t u u | kx . t/t t/t t u u/u u | t . t . t t u u | kx . . . . . . . |"}}},
    .room = 0.4,
    .once = true,
};

constexpr Song quiz_show{
    .tempo = 140,
    .form = "ABCD",
    .chords = {"Em | Em | Em | Em | Am | Am | B7 | Em |", "Em | Em | D | D | Em | C | B7 | B7 |",
               "Em | Em | F | F | Em | F | B | B7 |", "=A"},
    .parts =
        {{PLUCK,
          {"E4 . E4 G4 . B3 D4 . | E4 . G4 A4 Bb4 A4 G4 . | E4 . E4 G4 . B4 A4 . | G4 . E4 D4 E4 . . . |"
           "A4 . A4 C5 . E4 G4 . | A4 . C5 D5 Eb5 D5 C5 . | B4 . D#4 F#4 . A4 B4 . | E5 . . B4 E4 . . . |",
           "E4 . E4 . . . . . | . . . . B4 D5 E5 . | D4 . D4 . . . . . | . . . . A4 D5 F#5 . |"
           "E4 . E4 . G4 . B4 . | C5 . E5 . G5 . E5 . | F#5 . D#5 . B4 . A4 . | B4 . B4 . B4 . . . |",
           "E5 . . . B4 . . . | E5 . . . G4 . . . | F5 . . . C5 . . . | F5 . . . A4 . . . |"
           "E5 . B4 . E5 . B4 . | F5 . C5 . F5 . C5 . | F#5 . D#5 . F#5 . D#5 . | A5 . F#5 . D#5 . B4 . |",
           "E4/E4 . E4 G4 . B3 D4 . | E4 . G4 A4 Bb4 A4 G4 . | E5 . E5 G5 . B4 D5 . | E5 . D5 B4 E5 . . . |"
           "A4 . A4 C5 . E4 G4 . | A4 . C5 D5 Eb5 D5 C5 . | B4 D#5 F#5 A5 . F#5 D#5 . | E5 . . B4 E4 . . . |"},
          1.2},
         {LEAD,  // the audience answers
          {"",
           "G5 G5 . E5 G5 . . . | . . . . . . . . | A5 A5 . F#5 A5 . . . | . . . . . . . . |"
           "B5 . G5 . E5 . B4 . | C5 . E5 . G5 . A5 . | A5 . F#5 . D#5 . B4 . | F#5 . F#5 . F#5 . . . |",
           "",
           ". . . . . . . . | . . . . . . G5 G5 | . . . . . . . . | . . . . . . G5 B5 |"
           ". . . . . . . . | . . . . . . C6 A5 | F#5 - - - - - . . | G5 . . E5 G5 . . . |"},
          0.7},
         {PLUCK, {". . 1+2+3 . . . 1+2+3 . |", "=A", "", "=A"}, 0.5},
         {BASS,
          {"1 . 1 . . 1 3 . | 1 . 1 . 3 . 2 . |", "1 . 1 . . . 1 . | 1 . 1 . 3 . 2 . |", "1 . . . 1 . . . |", "=A"},
          1.1},
         {KIT,
          {"kh h ch h kh kh ch h | % | % | kh h ch h k c/c c . | kh h ch h kh kh ch h | % | % | kh h ch h c c t u |",
           "=A", "w . h . w . h . | % | % | % | kw . h . kw . h . | % | kw h w h kw h w h | s s s s s/s s/s s/s s/s |",
           "=A"},
          0.65}},
    .room = 0.25,
};

constexpr Song hungry{
    .tempo = 172,
    .form = "ABCADB",
    .chords = {"Em | Em | Em | Em | Am | Am | Bm | B7 |", "Em | C | D | Bm | Em | C | B7 | Em |",
               "Em | Em | F | F | Em | Em | Bb | B7 |", "C | D | Em | Em | C | D | B7 | B7 |"},
    .parts =
        {{GRIT,
          {"E4 E4 . G4 B3 . D4 E4 | Bb4 A4 G4 . E4 D4 B3 . | E4 E4 . G4 B3 . D4 E4 | G4 A4 Bb4 . B4 - . . |"
           "A4 A4 . C5 E4 . G4 A4 | Eb5 D5 C5 . A4 G4 E4 . | B4 B4 . D5 F#4 . A4 B4 | D#5 . B4 . A4 . F#4 . |",
           "E5 - D5 B4 - G4 A4 B4 | C5 - B4 G4 - E4 G4 . | D5 - C5 A4 - F#4 G4 A4 | B4 - - - A4 F#4 D4 . |"
           "E5 - D5 B4 - G4 A4 B4 | C5 - E5 - G5 - F#5 E5 | D#5 - F#5 - A5 - G5 F#5 | E5 . E5 . E4 . . . |",
           "E3 . . E3 . . G3 . | E3 . . E3 . . Bb3 . | F3 . . F3 . . A3 . | F3 . . F3 . . C4 . |"
           "E3 . E3 G3 . E3 B3 . | E3 . E3 G3 . Bb3 B3 . | Bb3 . Bb3 D4 . F4 Bb4 . | B3 D#4 F#4 A4 B4 A4 F#4 D#4 |",
           "G4 G4 . E4 C5 . G4 . | A4 A4 . F#4 D5 . A4 . | B4 B4 . G4 E5 . B4 . | G5 F#5 E5 . B4 - . . |"
           "C5 C5 . G4 E5 . C5 . | D5 D5 . A4 F#5 . D5 . | D#5 . F#5 . A5 . F#5 . | B5 A5 F#5 D#5 B4 A4 F#4 D#4 |"}},
         {WHISTLE,
          {"", "",
           "B5 - - - - - - - | . . . . Bb5 - - - | A5 - - - - - - - | . . . . C6 - - - |"
           "B5 - - - - - G5 - | E5 - - - - - . . | D5 - - - F5 - - - | F#5 - - - A5 - - - |",
           "G5 - - - E5 - - - | F#5 - - - A5 - - - | G5 - - - B5 - - - | E5 - - - - - . . |"
           "E5 - - - G5 - - - | A5 - - - D6 - - - | B5 - - - F#5 - - - | D#5 - - - - - - - |"},
          0.45},
         {GRIT,
          {"", "B3+E4 . . B3+E4 . . B3+E4 . | 1+2+3 . . 1+2+3 . . 1+2+3 . |", "", "1+2+3 . . 1+2+3 . . 1+2+3 . |"},
          0.6},
         {BASS,
          {"1 1 . 1 1 . 1 1 | 1 1 . 1 3 . 2 . |", "1 1 1 1 1 1 3 3 |", "1 . . 1 . . 1 . |", "1 1 1' 1 1 1 1' 1 |"},
          1.2},
         {KIT,
          {"kh h sh h k kh sh h | % | % | kh h sh k s . s/s s | kh h sh h k kh sh h | % | % | kh h s s t t u u |",
           "ko h so h ko ko so h | % | % | ko h so h k s/s s . | ko h so h ko ko so h | % | % | kx . s s t t u u |",
           "k . . u . . k . | % | % | % | k . h s . h k h | % | k h k h k h k h | s s s s s/s s/s s/s s/s |", "=A"},
          0.7}},
    .room = 0.15,
};

constexpr Song blue_demon{
    .tempo = 126,
    .form = "AB",
    .chords = {"Bm C | Bm C | Bm C | Em F# | Bm Dm | Bm C | Em Am | C F# |",
               "Bm C | Bm | C | F# | Bm | Em Bm | C F# | Bm |"},
    .parts = {{GRIT,
               {"B3 B3 D4 - C4 - F#3 - | B3 . B3 . C4 - . . | B3 B3 D4 - C4 - E4 - | G3 - B3 - F#3 - A#3 - |"
                "B3 B3 D4 - F4 - D4 - | D4 . D4 . C4 - . . | G3 - B3 - E4 - C4 - | C4 - G3 - F#3 - A#3 - |",
                "B3 B3 D4 - C4 - F#3 - | B3 . B3 . F#4 - . . | C4 C4 E4 - G4 - E4 - | F#4 - C#4 - A#3 - . . |"
                "B3 B3 D4 B3 F#4 . D4 . | E4 . G4 . F#4 . D4 . | C4 - G3 - F#3 - A#3 - | B3 . B3 . B3 . . . |"},
               1.1},
              {CHOIR,
               {"1+2+3 - - - 1+2+3 - - - |",
                "B4 - - - C5 - - - | D5 - - - F#5 - - - | E5 - - - C5 - - - | C#5 - - - A#4 - - - |"
                "B4 - - - D5 - - - | G5 - - - F#5 - - - | E5 - C5 - A#4 - F#4 - | B4 - - - - - . . |"},
               0.7},
              {CHOIR, {"", "1+2 - - - 1+2 - - - |"}, 0.6},
              {BASS, {"1 1 1 - 1 - 1 - | 1 . 1 . 1 - . . |", "1 1 1 - 1 - 1 - |"}, 1.2},
              {KIT,
               {"k . s . k k s . | % | % | k . s . k s s/s s | k . s . k k s . | % | % | k . s . s t u u |"},
               0.7}},
    .room = 0.35,
};
constexpr Song blue_demon_start = blue_demon.cut(1, 8);

}

TUNE(yellowdevilbossbattleintro, quiz_opening);
TUNE(yellowdevilbossbattle, quiz_show);
TUNE(yellowdevilfight, hungry);
TUNE(snd_yellowdevilfighttheme, hungry);
TUNE(snd_demonboss, blue_demon);
TUNE(snd_demonbossfightstart, blue_demon_start);
