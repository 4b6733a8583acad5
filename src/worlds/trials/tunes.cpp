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

// A is the host, B asks the audience. E is the prize, F the time to think, which a contestant fills with his own motif,
// and C the last seconds.
constexpr Song quiz_show{
    .tempo = 140,
    .form = "ABEDFCAE",
    .chords = {"Em | Em | Em | Em | Am | Am | B7 | Em |", "Em | Em | D | D | Em | C | B7 | B7 |",
               "Em | Em | F | F | Em | F | B | B7 |", "=A", "G | Em | C | D | G | B7 | C | D7 |",
               "Em G | Em | Em G | D | C Em | D | C Am | B7 |"},
    .parts =
        {{PLUCK,
          {"E4 . E4 G4 . B3 D4 . | E4 . G4 A4 Bb4 A4 G4 . | E4 . E4 G4 . B4 A4 . | G4 . E4 D4 E4 . . . |"
           "A4 . A4 C5 . E4 G4 . | A4 . C5 D5 Eb5 D5 C5 . | B4 . D#4 F#4 . A4 B4 . | E5 . . B4 E4 . . . |",
           "E4 . E4 . . . . . | . . . . B4 D5 E5 . | D4 . D4 . . . . . | . . . . A4 D5 F#5 . |"
           "E4 . E4 . G4 . B4 . | C5 . E5 . G5 . E5 . | F#5 . D#5 . B4 . A4 . | B4 . B4 . B4 . . . |",
           "E5 . . . B4 . . . | E5 . . . G4 . . . | F5 . . . C5 . . . | F5 . . . A4 . . . |"
           "E5 . B4 . E5 . B4 . | F5 . C5 . F5 . C5 . | F#5 . D#5 . F#5 . D#5 . | A5 . F#5 . D#5 . B4 . |",
           "E4/E4 . E4 G4 . B3 D4 . | E4 . G4 A4 Bb4 A4 G4 . | E5 . E5 G5 . B4 D5 . | E5 . D5 B4 E5 . . . |"
           "A4 . A4 C5 . E4 G4 . | A4 . C5 D5 Eb5 D5 C5 . | B4 D#5 F#5 A5 . F#5 D#5 . | E5 . . B4 E4 . . . |",
           ""},
          1.2},
         {LEAD,  // the audience answers; the prize is carried in
          {"",
           "G5 G5 . E5 G5 . . . | . . . . . . . . | A5 A5 . F#5 A5 . . . | . . . . . . . . |"
           "B5 . G5 . E5 . B4 . | C5 . E5 . G5 . A5 . | A5 . F#5 . D#5 . B4 . | F#5 . F#5 . F#5 . . . |",
           "",
           ". . . . . . . . | . . . . . . G5 G5 | . . . . . . . . | . . . . . . G5 B5 |"
           ". . . . . . . . | . . . . . . C6 A5 | F#5 - - - - - . . | G5 . . E5 G5 . . . |",
           "B4 . B4 D5 - G5 - . | F#5 . E5 . B4 - . . | E5 . E5 G5 - C6 - . | B5 . A5 . F#5 - . . |"
           "B5 - - A5 G5 . D5 . | D#5 - F#5 - B5 - A5 - | G5 . E5 . C5 . E5 . | F#5 . A5 . C6 . . . |",
           ""},
          1},
         {MALLET,
          {"", "", "", "", "",
           "E5 G5 B5 . A5 G5 D5 . | E5 . . . . . . . | E5 G5 B5 . D6 B5 G5 . | A5 . . . . . . . |"
           "C5 E5 G5 . F#5 E5 B4 . | D5 . . . . F#5 A5 . | G5 . E5 . C5 . A4 . | D#5 . F#5 . A5 . B5 . |"},
          1.2},
         {PLUCK, {". . 1+2+3 . . . 1+2+3 . |", "=A", "", "=A", ". 1+2 . 1+2 . 1+2 . 1+2 |", ""}, 0.5},
         {REED,  // a second voice for the prize
          {"", "", "", "",
           "G4 - - - B4 - - - | G4 - - - E4 - - - | G4 - - - E5 - - - | D5 - - - A4 - - - |"
           "D5 - - - B4 - - - | F#4 - A4 - D#5 - - - | E5 - - - G4 - - - | A4 - C5 - D5 . . . |",
           ""},
          0.5},
         {BASS,
          {"1 . 1 . . 1 3 . | 1 . 1 . 3 . 2 . |", "1 . 1 . . . 1 . | 1 . 1 . 3 . 2 . |", "1 . . . 1 . . . |", "=A",
           "1 . 3 . 1 . 3 . | 1 . 3 . 1 2 3 . |", "1 . . . . . . . | . . . . 1 . 3 . |"},
          1.1},
         {KIT,
          {"kh h ch h kh kh ch h | % | % | kh h ch h k c/c c . | kh h ch h kh kh ch h | % | % | kh h ch h c c t u |",
           "=A", "w . h . w . h . | % | % | % | kw . h . kw . h . | % | kw h w h kw h w h | s s s s s/s s/s s/s s/s |",
           "=A",
           "kx h sc h kh h sc h | kh h sc h kh h sc h | % | kh h sc h k s/s s . | kh h sc h kh h sc h | % | % |"
           "kx . kx . kx . s/s t/u |",
           "w . . . w . . . |"},
          0.65}},
    .leads = 3,
    .dynamics = {0, 0, 0, 0.5, 0.5, 1},
    .room = 0.25,
};

// A bites, B runs, C chews. E is his motif with that behind it, F the stomach, G the next course.
constexpr Song hungry{
    .tempo = 172,
    .form = "ABCADEFGBE",
    .chords = {"Em | Em | Em | Em | Am | Am | Bm | B7 |", "Em | C | D | Bm | Em | C | B7 | Em |",
               "Em | Em | F | F | Em | Em | Bb | B7 |", "C | D | Em | Em | C | D | B7 | B7 |",
               "Em | D | C | B | Em | D | C | B7 |", "Em | Bb | Em | Bb | Am | Eb | B | B7 |",
               "Em | F#dim | G | A | Am | B | C | B7 |"},
    .parts =
        {{GRIT,
          {"E4 E4 . G4 B3 . D4 E4 | Bb4 A4 G4 . E4 D4 B3 . | E4 E4 . G4 B3 . D4 E4 | G4 A4 Bb4 . B4 - . . |"
           "A4 A4 . C5 E4 . G4 A4 | Eb5 D5 C5 . A4 G4 E4 . | B4 B4 . D5 F#4 . A4 B4 | D#5 . B4 . A4 . F#4 . |",
           "E5 - D5 B4 - G4 A4 B4 | C5 - B4 G4 - E4 G4 . | D5 - C5 A4 - F#4 G4 A4 | B4 - - - A4 F#4 D4 . |"
           "E5 - D5 B4 - G4 A4 B4 | C5 - E5 - G5 - F#5 E5 | D#5 - F#5 - A5 - G5 F#5 | E5 . E5 . E4 . . . |",
           "E3 . . E3 . . G3 . | E3 . . E3 . . Bb3 . | F3 . . F3 . . A3 . | F3 . . F3 . . C4 . |"
           "E3 . E3 G3 . E3 B3 . | E3 . E3 G3 . Bb3 B3 . | Bb3 . Bb3 D4 . F4 Bb4 . | B3 D#4 F#4 A4 B4 A4 F#4 D#4 |",
           "G4 G4 . E4 C5 . G4 . | A4 A4 . F#4 D5 . A4 . | B4 B4 . G4 E5 . B4 . | G5 F#5 E5 . B4 - . . |"
           "C5 C5 . G4 E5 . C5 . | D5 D5 . A4 F#5 . D5 . | D#5 . F#5 . A5 . F#5 . | B5 A5 F#5 D#5 B4 A4 F#4 D#4 |",
           "", "",
           "E4 E4 G4 B4 . G4 E4 . | F#4 F#4 A4 C5 . A4 F#4 . | G4 G4 B4 D5 . B4 G4 . | A4 A4 C#5 E5 . C#5 A4 . |"
           "C5 C5 E5 A5 . E5 C5 . | B4 B4 D#5 F#5 . D#5 B4 . | C5 C5 E5 G5 . E5 C5 . | B4 . D#5 . F#5 . A5 . |"}},
         {LEAD,
          {"", "", "", "",
           "E5 - G5 - B5 - - - | A5 - G5 - D5 - F#5 - | E5 - G5 - C6 - B5 - | A5 - F#5 - D#5 - B4 - |"
           "E5 - G5 - B5 - E6 - | D6 - A5 - F#5 - A5 - | G5 - E5 - C5 - E5 - | D#5 - F#5 - A5 - - - |",
           ""},
          1.1},
         {REED,
          {"", "", "", "", "",
           "E4 - - - G4 - B4 - | F4 - - - Bb3 - - - | E4 - - - B4 - G4 - | Bb4 - - - F4 - - - |"
           "A4 - - - C5 - E5 - | Bb4 - - - G4 - Eb4 - | D#4 - F#4 - B4 - - - | A4 - - - D#4 - F#4 - |",
           ""},
          1.2},
         {WHISTLE,
          {"", "",
           "B5 - - - - - - - | . . . . Bb5 - - - | A5 - - - - - - - | . . . . C6 - - - |"
           "B5 - - - - - G5 - | E5 - - - - - . . | D5 - - - F5 - - - | F#5 - - - A5 - - - |",
           "G5 - - - E5 - - - | F#5 - - - A5 - - - | G5 - - - B5 - - - | E5 - - - - - . . |"
           "E5 - - - G5 - - - | A5 - - - D6 - - - | B5 - - - F#5 - - - | D#5 - - - - - - - |",
           "", "",
           "B5 - - - G5 - - - | C6 - - - A5 - - - | D6 - - - B5 - - - | C#6 - - - E6 - - - |"
           "C6 - - - E6 - - - | B5 - - - D#6 - - - | E6 - - - C6 - - - | B5 - - - A5 - F#5 - |"},
          0.45},
         {GRIT,
          {"", "B3+E4 . . B3+E4 . . B3+E4 . | 1+2+3 . . 1+2+3 . . 1+2+3 . |", "", "1+2+3 . . 1+2+3 . . 1+2+3 . |",
           "1+2 1+2 . 1+2 1+2 . 1+2 1+2 |", "", ""},
          0.5},
         {BASS,
          {"1 1 . 1 1 . 1 1 | 1 1 . 1 3 . 2 . |", "1 1 1 1 1 1 3 3 |", "1 . . 1 . . 1 . |", "1 1 1' 1 1 1 1' 1 |",
           "1 1 1' 1 1 1 1' 3 |", "1 . . . . . 1 . | 1 . . . . . . . |", "1 1 . 1 1 . 1 3 |"},
          1.15},
         {KIT,
          {"kh h sh h k kh sh h | % | % | kh h sh k s . s/s s | kh h sh h k kh sh h | % | % | kh h s s t t u u |",
           "ko h so h ko ko so h | % | % | ko h so h k s/s s . | ko h so h ko ko so h | % | % | kx . s s t t u u |",
           "k . . u . . k . | % | % | % | k . h s . h k h | % | k h k h k h k h | s s s s s/s s/s s/s s/s |", "=A",
           "kx h sh h k kh sh o | kh h sh h k kh sh o | % | kh h sh h k s/s s s | kx h sh h k kh sh o |"
           "kh h sh h k kh sh o | % | s s s s t t u u |",
           "u . . . . . u . | u . . . . . . . |", "=A"},
          0.7}},
    .leads = 3,
    .dynamics = {0, 0, 0, 0, 0.5, -1, 0.5},
    .room = 0.15,
};

// A comes closer, B is there. In D it counts, one more in every bar; E is its mistress's motif. C, what it once sang,
// is kept for the second half of the fight, and begins it.
constexpr Song blue_demon{
    .tempo = 126,
    .form = "CABDECAB",
    .chords = {"Bm C | Bm C | Bm C | Em F# | Bm Dm | Bm C | Em Am | C F# |",
               "Bm C | Bm | C | F# | Bm | Em Bm | C F# | Bm |", "Bm | G | Em | F# | Bm | D | C | F#7 |",
               "Bm | Bm | C | C | Em | Em | F# | F#7 |",
               "Gaug F#dim | Bm F# | Gaug Em | F# | Caug Bdim | Em Bm | C | F#7 |"},
    .parts = {{GRIT,
               {"B3 B3 D4 - C4 - F#3 - | B3 . B3 . C4 - . . | B3 B3 D4 - C4 - E4 - | G3 - B3 - F#3 - A#3 - |"
                "B3 B3 D4 - F4 - D4 - | D4 . D4 . C4 - . . | G3 - B3 - E4 - C4 - | C4 - G3 - F#3 - A#3 - |",
                "B3 B3 D4 - C4 - F#3 - | B3 . B3 . F#4 - . . | C4 C4 E4 - G4 - E4 - | F#4 - C#4 - A#3 - . . |"
                "B3 B3 D4 B3 F#4 . D4 . | E4 . G4 . F#4 . D4 . | C4 - G3 - F#3 - A#3 - | B3 . B3 . B3 . . . |",
                "", "",
                "B4 G4 D#4 - E4 F#4 C5 - | B4 . B4 . A#4 . F#4 . | B4 G4 D#4 - E4 G4 B4 - | A#4 - C#5 - F#4 - . . |"
                "E5 C5 G#4 - A4 B4 F5 - | E5 . E5 . D5 . B4 . | C5 - G4 - E4 - G4 - | F#4 A#4 C#5 E5 F#5 E5 C#5 A#4 |"},
               1.1},
              {LEAD,
               {"", "",
                "F#5 - - - D5 - B4 - | D5 - - - B4 - G4 - | E5 - - - G5 - F#5 E5 | F#5 - - - C#5 - A#4 - |"
                "F#5 - - - B5 - F#5 - | A5 - - - F#5 - D5 - | G5 - E5 - C5 - E5 - | F#5 - - - A#4 - C#5 - |",
                ""}},
              {BELL,
               {"", "", "",
                "B4 . . . . . . . | B4 D5 . . . . . . | C5 E5 G5 . . . . . | C5 E5 G5 C6 . . . . |"
                "B4 E5 G5 B5 G5 . . . | B4 E5 G5 B5 G5 E5 . . | A#4 C#5 F#5 A#5 F#5 C#5 A#4 . |"
                "A#4 C#5 E5 F#5 A#5 F#5 E5 C#5 |",
                ""},
               1.2},
              {CHOIR,
               {"1+2+3 - - - 1+2+3 - - - |",
                "B4 - - - C5 - - - | D5 - - - F#5 - - - | E5 - - - C5 - - - | C#5 - - - A#4 - - - |"
                "B4 - - - D5 - - - | G5 - - - F#5 - - - | E5 - C5 - A#4 - F#4 - | B4 - - - - - . . |",
                "1+2+3 - - - - - - - |", "1+3 - - - - - - - |", "=A"},
               0.7},
              {CHOIR, {"", "1+2 - - - 1+2 - - - |", ""}, 0.6},
              {PLUCK, {"", "", "1 3 4 3 5 3 4 3 |", ""}, 0.55},
              {BASS,
               {"1 1 1 - 1 - 1 - | 1 . 1 . 1 - . . |", "1 1 1 - 1 - 1 - |", "1 - 1 1 3 - 1 - |", "1 . . . . . . . |",
                "1 . 1 1 1 . 1 . |"},
               1.2},
              {KIT,
               {"k . s . k k s . | % | % | k . s . k s s/s s | k . s . k k s . | % | % | k . s . s t u u |", "=A",
                "kx h sh h k kh sh o | kh h sh h k kh sh o | % | kh h sh h k s/s s . | kh h sh h k kh sh o | % | % |"
                "kh h s s t t u u |",
                "w . . . . . . . | % | % | % | % | % | w . . . u . u . | u . u . u u t/t t/t |", "=A"},
               0.7}},
    .leads = 3,
    .dynamics = {0, 0, 0.5, 1, 0},
    .room = 0.35,
};
constexpr Song blue_demon_start = blue_demon.cut(9, 40);

}

TUNE(yellowdevilbossbattleintro, quiz_opening);
TUNE(yellowdevilbossbattle, quiz_show);
TUNE(yellowdevilfight, hungry);
TUNE(snd_yellowdevilfighttheme, hungry);
TUNE(snd_demonboss, blue_demon);
TUNE(snd_demonbossfightstart, blue_demon_start);
