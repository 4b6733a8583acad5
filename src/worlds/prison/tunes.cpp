// The alarm.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr const char* running_boots =
    "C4 . . C4 . . C4 . | Eb4 Eb4 D4 Eb4 . B3 C4 . | C4 . . C4 . . C4 . | Eb4 Eb4 D4 Eb4 . F#4 G4 . |"
    "C4 C4 . C4 Eb4 . C4 . | Db4 Db4 . Db4 F4 . Db4 . | D4 D4 . D4 F4 . Ab4 . | G4 F4 D4 B3 G3 . G3 . |";
constexpr const char* steady_beat =
    "kh h sh h kh kh sh h | % | % | kh h sh h k s/s s s | kh h sh h kh kh sh h | % | % | s s s s s/s s/s t u |";

// A and B the alarm, C and D his motif gone wrong, E the empty corridor, F the barricade, G the alarm on the organ.
constexpr Song prison_alarm{
    .tempo = 150,
    .form = "ABCDABEEFGDB",
    .chords = {"Cm", "=A", "Cm | Cm | Ab | G | Cm | Eb | Db | G |", "Fm | Cm | Ab | G | Fm | Cm | Db | G7 |",
               "Cm | Cm | Ab | Ab | Fm | Db | Gsus4 | G |", "Cm | Db | Cm | Db | Ebm | E | Fm | G |", "=A"},
    .parts =
        {{WHISTLE,
          {"C5 - Gb4 - C5 - Gb4 - | . . . . . . . . | C5 - Gb4 - C5 - Gb4 - | . . . . . . . . |"
           "C5 - Gb4 - C5 - Gb4 - | Db5 - G4 - Db5 - G4 - | D5 - Ab4 - D5 - Ab4 - | B4 - F4 - B4 - F4 - |",
           "C6 - Gb5 - C6 - Gb5 - | . . . . . . . . | B5 - F5 - B5 - F5 - | . . . . . . . . |"
           "C6 - Gb5 - C6 - Gb5 - | Db6 - G5 - Db6 - G5 - | D6 - Ab5 - D6 - Ab5 - | B5 - - - - - - - |",
           ""},
          0.7},
         {LEAD,
          {"", "",
           "C5 Eb5 Gb5 - F5 Eb5 B4 - | C5 - - - - - . . | C5 Eb5 Ab5 - G5 Eb5 C5 - | D5 - - - B4 - . . |"
           "C5 Eb5 Gb5 - F5 Eb5 B4 - | Bb4 - Eb5 - G5 - - - | Ab5 - F5 - Db5 - F5 - | G5 - - - - - . . |",
           "Ab5 - - G5 F5 - C5 - | Eb5 - - D5 C5 - G4 - | Ab4 C5 Eb5 - Ab5 - G5 - | G5 - D5 - B4 - . . |"
           "Ab5 - - G5 F5 - C6 - | G5 - - F5 Eb5 - C5 - | Db5 F5 Ab5 - G5 F5 Db5 - | B4 - D5 - F5 - G5 - |",
           ""},
          0.8},
         {BELL,
          {"", "", "", "",
           "C5 - - - Eb5 - - - | Gb5 - - - - - . . | Eb5 - - - C5 - - - | G4 - - - - - . . |"
           "Ab4 - - - C5 - - - | F5 - - - Db5 - - - | C5 - - - - - . . | B4 - - - - - . . |",
           ""},
          1.1},
         {ORGAN, {"", "", "", "", "", "", running_boots}, 1.1, 1},
         {GRIT,
          {running_boots,
           "C4 C4 Eb4 C4 Gb4 C4 F4 Eb4 | Eb4 Eb4 D4 Eb4 . B3 C4 . | B3 B3 D4 B3 F4 B3 Eb4 D4 | D4 D4 C4 D4 . G3 B3 . |"
           "C4 C4 Eb4 C4 Gb4 C4 F4 Eb4 | Db4 Db4 F4 Db4 G4 Db4 F4 . | D4 D4 F4 D4 Ab4 D4 G4 F4 |"
           "B3 D4 F4 G4 B4 G4 F4 D4 |",
           "1 . . 1 . . 3 . |", "1 . 3 1 . 3 1 . |", "",
           "C4 - - G4 - - C4 . | Db4 - - Ab4 - - Db4 . | C4 - - G4 - - C5 . | Db5 - - Ab4 - - F4 . |"
           "Eb4 - - Bb4 - - Eb4 . | E4 - - B4 - - E4 . | F4 F4 Ab4 F4 C5 F4 Ab4 C5 | B4 . B4 . D5 . G4 . |",
           ""}},
         {CHOIR, {"", "", "", "1+2+3 - - - - - - - |", "=D", "=D", ""}, 0.45},
         {BASS,
          {"C3 C3 . C3 C3 . C3 . | % | % | % | % | Db3 Db3 . Db3 Db3 . Db3 . | D3 D3 . D3 D3 . D3 . |"
           "G2 G2 . G2 G2 . B2 . |",
           "C3 C3 . C3 C3 . C3 . | % | B2 B2 . B2 B2 . B2 . | G2 G2 . G2 G2 . G2 . | C3 C3 . C3 C3 . C3 . |"
           "Db3 Db3 . Db3 Db3 . Db3 . | D3 D3 . D3 D3 . D3 . | G2 G2 . G2 G2 . B2 . |",
           "1 1 . 1 1 . 1 . |", "1 1 3 1 1 1 3 1 |", "", "1 - - 1 - - 1 . |", "=A"},
          1.2},
         {KIT,
          {steady_beat, "=A", "k . sh . k k sh . | % | % | k . sh . k s t u |", "=A", "",
           "kt . . kt . . s . | % | % | % | % | % | kt s kt s kt s kt s | s/s s/s s/s s/s t/t t/t u/u u/u |", "=A"},
          0.7}},
    .leads = 4,
    .room = 0.3,
};

}

TUNE(hell, prison_alarm);
