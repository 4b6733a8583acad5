// The alarm.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr Song prison_alarm{
    .tempo = 150,
    .form = "AB",
    .chords = {"Cm"},
    .parts =
        {{WHISTLE,
          {"C5 - Gb4 - C5 - Gb4 - | . . . . . . . . | C5 - Gb4 - C5 - Gb4 - | . . . . . . . . |"
           "C5 - Gb4 - C5 - Gb4 - | Db5 - G4 - Db5 - G4 - | D5 - Ab4 - D5 - Ab4 - | B4 - F4 - B4 - F4 - |",
           "C6 - Gb5 - C6 - Gb5 - | C6 - Gb5 - C6 - Gb5 - | B5 - F5 - B5 - F5 - | B5 - F5 - B5 - F5 - |"
           "C6 - Gb5 - C6 - Gb5 - | Db6 - G5 - Db6 - G5 - | D6 - Ab5 - D6 - Ab5 - | B5 - - - - - - - |"},
          0.7},
         {GRIT,
          {"C4 . . C4 . . C4 . | Eb4 Eb4 D4 Eb4 . B3 C4 . | C4 . . C4 . . C4 . | Eb4 Eb4 D4 Eb4 . F#4 G4 . |"
           "C4 C4 . C4 Eb4 . C4 . | Db4 Db4 . Db4 F4 . Db4 . | D4 D4 . D4 F4 . Ab4 . | G4 F4 D4 B3 G3 . G3 . |",
           "C4 C4 Eb4 C4 Gb4 C4 F4 Eb4 | Eb4 Eb4 D4 Eb4 . B3 C4 . | B3 B3 D4 B3 F4 B3 Eb4 D4 | D4 D4 C4 D4 . G3 B3 . |"
           "C4 C4 Eb4 C4 Gb4 C4 F4 Eb4 | Db4 Db4 F4 Db4 G4 Db4 F4 . | D4 D4 F4 D4 Ab4 D4 G4 F4 | B3 D4 F4 G4 B4 G4 F4 "
           "D4 |"}},
         {BASS,
          {"C3 C3 . C3 C3 . C3 . | % | % | % | % | Db3 Db3 . Db3 Db3 . Db3 . | D3 D3 . D3 D3 . D3 . | G2 G2 . G2 G2 . "
           "B2 . |",
           "C3 C3 . C3 C3 . C3 . | % | B2 B2 . B2 B2 . B2 . | G2 G2 . G2 G2 . G2 . | C3 C3 . C3 C3 . C3 . |"
           "Db3 Db3 . Db3 Db3 . Db3 . | D3 D3 . D3 D3 . D3 . | G2 G2 . G2 G2 . B2 . |"},
          1.2},
         {KIT,
          {"kh h sh h kh kh sh h | % | % | kh h sh h k s/s s s | kh h sh h kh kh sh h | % | % | s s s s s/s s/s t u |"},
          0.7}},
    .room = 0.3,
};

}

TUNE(hell, prison_alarm);
