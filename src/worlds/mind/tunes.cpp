// His motif and hers meet.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// Her motif alone; from bar 33 on his stands against it, and in the end they sound at once.
constexpr Song the_queen{
    .tempo = 156,
    .form = "ABCADEDF",
    .chords = {"Faug Edim | Am E | Faug Dm | E | Faug Edim | Am E | Dm | E7 |",
               "Am | Dm | Bb | E | Am | Bb | G#dim7 | E |", "Am | Bb | Am | Bb | F | G | Faug | E |",
               "Am C | Am | Faug Edim | Am E | Am C | Am | Faug Edim | E |", "F | G | Am E | Am | F | C | Dm E | Am |",
               "Am C | Am | F C | E | F | G | G#dim7 | E7 |"},
    .parts =
        {{GRIT,
          {"A4 F4 C#4 - D4 E4 Bb4 - | A4 . A4 . G#4 . E4 . | A4 F4 C#4 - D4 F4 A4 - | G#4 - B4 - E4 - . . |"
           "A4 F4 C#4 - D4 E4 Bb4 - | A4 . C5 . B4 . G#4 . | F4 - D4 - F4 - A4 - | G#4 E4 D4 B3 G#3 . B3 . |",
           "A3 A3 C4 A3 E4 A3 C4 A3 | D4 D4 F4 D4 A4 D4 F4 D4 | Bb3 Bb3 D4 Bb3 F4 Bb3 D4 Bb3 | E4 E4 G#4 E4 B4 . G#4 . "
           "|"
           "A3 A3 C4 A3 E4 A3 C4 A3 | Bb3 Bb3 D4 Bb3 F4 Bb3 D4 Bb3 | G#3 B3 D4 F4 G#4 F4 D4 B3 | E4 . E4 . E4 . . . |",
           "A3 . A3 C4 . A3 E4 . | Bb3 . Bb3 D4 . Bb3 F4 . | A3 . A3 C4 . A3 E4 . | Bb3 . Bb3 D4 . F4 Bb4 . |"
           "F4 F4 . A4 C5 . A4 . | G4 G4 . B4 D5 . B4 . | A4 F4 C#4 . A4 F4 C#4 . | E4 G#4 B4 E5 B4 G#4 E4 . |",
           ". . . . . . . . | . . . . . . . . | A4 F4 C#4 - D4 E4 Bb4 - | A4 . A4 . G#4 . E4 . |"
           ". . . . . . . . | . . . . . . . . | A4 F4 C#4 - D4 E4 Bb4 - | G#4 - B4 - E4 - . . |",
           "F3 . F3 . A3 . C4 . | G3 . G3 . B3 . D4 . | A3 . C4 . E4 . G#4 . | A4 . E4 . C4 . A3 . |"
           "F3 . F3 . A3 . C4 . | C4 . C4 . E4 . G4 . | D4 . F4 . G#4 . B4 . | A4 . E4 . A3 . . . |",
           "A3 - F3 - C#4 - D4 - | E4 - Bb3 - A3 - - - | A4 F4 C#4 - D4 E4 Bb4 - | G#4 - E4 - B3 - . . |"
           "A3 F3 C4 A3 F4 C4 A4 F4 | B3 G3 D4 B3 G4 D4 B4 G4 | G#4 F4 D4 B3 G#4 F4 D4 B3 | E4 G#4 B4 D5 E5 D5 B4 G#4 "
           "|"}},
         {CHOIR,
          {"1+2+3 - - - 1+2+3 - - - |",
           "E5 - - - C5 - A4 - | F5 - - - D5 - - - | Bb4 - - - D5 - F5 - | E5 - - - G#4 - B4 - |"
           "A4 - C5 - E5 - A5 - | F5 - - - D5 - Bb4 - | G#4 - B4 - D5 - F5 - | E5 - - - - - . . |",
           "E5 - - - - - - - | F5 - - - - - - - | E5 - - - C5 - - - | D5 - - - Bb4 - - - |"
           "A4 - - - C5 - - - | B4 - - - D5 - - - | C#5 - - - F5 - - - | E5 - - - - - . . |",
           "1+2+3 - - - 1+2+3 - - - |", "1+2+3 - - - - - - - |", "1+2+3 - - - - - - - |"},
          0.6},
         {LEAD,
          {"", "", "",
           "A4 C5 E5 - D5 C5 G4 - | A4 - - - - - . . | . . . . . . . . | . . . . . . . . |"
           "A4 C5 E5 - G5 E5 C5 - | C5 - E5 - A5 - - - | . . . . . . . . | . . . . . . . . |",
           "F5 - E5 D5 C5 - A4 - | G4 - B4 - D5 - G5 - | E5 - D5 C5 B4 - G#4 - | A4 - C5 - E5 - - - |"
           "F5 - A5 - C6 - A5 - | G5 - E5 - C5 - - - | D5 - F5 - B5 - G#5 - | A5 - - - E5 - - - |",
           "A4 C5 E5 - D5 C5 G4 - | A4 - C5 - E5 - A5 - | A5 - F5 - E5 C5 G4 - | B4 - - - E5 - - - |"
           "A5 - - - F5 - C5 - | B5 - - - G5 - D5 - | B5 - G#5 - F5 - D5 - | E5 - - - - - . . |"}},
         {BASS,
          {"1 1 . 1 1 . 1 1 |", "1 1 3 1 1 1 3 1 |", "1 . 1 1 . 1 1 . |", "1 . 1 1 . 1 3 . |", "1 - 3 - 1' - 3 - |",
           "1 1 1 1 1 1 1 1 |"},
          1.2},
         {KIT,
          {"kh h sh h k kh sh h | % | % | kh h sh h k s/s s s | kh h sh h k kh sh h | % | % | kh h s s t t u u |",
           "ko h so h ko ko so h | % | % | ko h so h k s/s s . | ko h so h ko ko so h | % | % | kx . s . s s t u |",
           "k . k s . k s . | % | % | k . k s . s s s/s | k . k s . k s . | % | s . s . s . s . | s s s s s/s s/s t u "
           "|",
           "=A", "=B", "=A"},
          0.7}},
    .room = 0.3,
};

constexpr Song her_alone{
    .tempo = 66,
    .form = "AB",
    .chords = {"Am"},
    .parts = {{ORGAN,
               {"A4 F4 C#4 - D4 E4 Bb4 - | A4 - - - - - . . | A4 F4 C#4 - D4 E4 G4 - | F4 - - - - - . . |"
                "F4 D4 Bb3 - C4 D4 A4 - | G#4 - - - - - . . | A4 F4 D4 - C4 B3 G#3 - | A3 - - - - - . . |",
                "E5 C5 G#4 - A4 B4 F5 - | E5 - - - - - . . | C5 A4 E4 - F4 G4 D5 - | C5 - - - - - . . |"
                "A4 F4 C#4 - D4 E4 Bb4 - | A4 F4 C#4 - D4 E4 . . | A4 F4 C#4 . . . . . | . . . . . . . . |"}},
              {ORGAN,
               {"F3 - - - E3 - - - | A2+E3 - - - - - . . | F3 - - - D3 - - - | D3+A3 - - - - - . . |"
                "Bb2 - - - F3 - - - | E3+B3 - - - - - . . | D3 - - - E3 - - - | A2+E3 - - - - - . . |",
                "C3 - - - D3 - - - | A2+C4 - - - - - . . | A2 - - - Bb2 - - - | F3+A3 - - - - - . . |"
                "F3 - - - E3 - - - | F3 - - - . . . . | . . . . . . . . | . . . . . . . . |"},
               0.5}},
    .room = 0.8,
};
constexpr Song her_last = her_alone.cut(1, 8).played_once();

constexpr Song whole_at_last{
    .tempo = 168,
    .form = "ABCD",
    .chords = {"A E | A | A E | Bm | A F#m | D | A E | A |", "F#m | E | D | A | A | Bm | E7 | A E |",
               "A | E7 | F#m | Esus4 | D | A | Bm | E |", "A E | A | A E | D | F#m D | D | A E | A |"},
    .parts =
        {{LEAD,
          {"A4 C#5 E5 - D5 C#5 G#4 - | A4 B4 C#5 E5 A5 - - - | A4 C#5 E5 - D5 C#5 G#4 - | B4 C#5 D5 F#5 B5 - - - |"
           "C#5 E5 A5 - G#5 F#5 C#5 - | D5 E5 F#5 A5 D6 - - - | C#6 - A5 - B5 - G#5 - | A5 - - - - - E5 - |",
           "F#5 - - A5 C#6 - B5 A5 | G#5 - E5 - B4 - - - | D5 - - F#5 A5 - G#5 F#5 | E5 - - - - - C#5 D5 |"
           "E5 - A5 - C#6 - E5 - | D6 - B5 - F#5 - - - | E5 - G#5 - B5 - D6 - | C#6 - - - B5 - - - |",
           "",
           "A4 C#5 E5 - D5 C#5 G#4 - | A4 B4 C#5 E5 A5 - - - | C#5 E5 A5 - B5 A5 E5 - | F#5 A5 D6 - - - C#6 B5 |"
           "C#6 - A5 - F#5 - A5 - | D6 - C#6 B5 A5 - F#5 - | A5 - C#6 - B5 - G#5 - | A5 - - - - - . . |"}},
         {CHOIR,
          {"1+2+3 - - - 1+2+3 - - - |", "1+2+3 - - - - - - - |",
           "A4 - C#5 - E5 - - - | D5 - C#5 - G#4 - - - | F#4 - A4 - C#5 - - - | B4 - A4 - E4 - - - |"
           "D5 - F#5 - A5 - - - | C#5 - A4 - E5 - - - | B4 - D5 - F#5 - A5 - | G#5 - - - B4 - - - |",
           "1+2+3 - - - 2+3+4 - - - | % | % | % | % | % | % | 1+2+3 - - - - - . . |"},
          0.8},
         {BELL,
          {"", ". . 4 . 5 . 4' . |", "1 2 3 4 5 4 3 2 |",
           ". . 4 5 . . 5 4' | % | % | % | % | % | % | 4 5 4' 5' 4' - . . |"},
          0.5},
         {BASS,
          {"1 1 . 1 1 . 1 3 |", "1 . 1 1 3 . 1 . |", "1 - - - 3 - - - |",
           "1 1 . 1 1 . 1 3 | % | % | % | % | % | % | 1 - - - - - . . |"},
          1.1},
         {KIT,
          {"kh h sh h k kh sh h | % | % | kh h sh h k s/s s s | kh h sh h k kh sh h | % | % | kh h s s t t u u |",
           "ko h so h ko ko so h | % | % | ko h so h k s/s s . | ko h so h ko ko so h | % | % | kx . s . s s t u |",
           "k . h . s . h . | % | % | % | % | % | s . s . s s s s | s/s s/s s/s s/s t t u u |",
           "kx h sh h k kh sh h | kh h sh h k kh sh h | % | kh h sh h k s/s s s | kh h sh h k kh sh h | % | s s s s t "
           "t u u | kx . . . . . . . |"},
          0.65}},
    .room = 0.3,
    .once = true,
};

}

TUNE(demonqueenfight, the_queen);
TUNE(thedemonqueenstest, her_alone);
TUNE(demonqueenlaststand, her_last);
TUNE(supervuntaritheme, whole_at_last);
