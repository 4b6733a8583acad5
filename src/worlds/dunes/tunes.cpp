// The holiday in the sand, and the ride of the foot and the skull.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr Song holiday_heat{
    .tempo = 108,
    .form = "ABCD",
    .chords = {"D | D | D | D | Gm | Cm | D Cm | D |", "D | Cm | Cm Gm | D | D | Gm | D7 | D |",
               "Gm | D | Gm Cm | D | Gm | D | Cm | D |", "D | D | D | Gm | Gm D | Cm | D Cm | D |"},
    .parts =
        {{PLUCK,
          {"D5 Eb5 F#5 - Eb5 D5 C5 - | D5 - . A4 . A4 C5 . | D5 Eb5 F#5 - G5 F#5 Eb5 - | D5 - - . A4 Bb4 C5 . |"
           "Bb4 D5 G5 - F#5 Eb5 D5 - | C5 - Eb5 - G5 - . . | F#5 G5 F#5 Eb5 D5 C5 Bb4 C5 | D5 - . D5 . . . . |",
           "A5 - G5 F#5 Eb5 - F#5 - | G5 F#5 Eb5 D5 C5 - . . | Eb5 - D5 C5 Bb4 - D5 - | C5 Bb4 A4 - - - . . |"
           "A5 - G5 F#5 Eb5 - F#5 - | G5 - Bb5 - A5 G5 D5 - | Eb5/F#5 G5 F#5 . Eb5 D5 C5 . | D5 - . A4 . D5 . . |",
           "1 2 3 4 3 2 3 2 | 1 2 3 4 5 4 3 2 |",
           "D5 Eb5 F#5 - Eb5 D5 C5 - | D5/Eb5 D5 . A4 . A4 C5 . | D5 Eb5 F#5 - A5 G5 F#5 - | G5 - - . D5 Eb5 F#5 . |"
           "G5 - D5 - F#5 - D5 - | Eb5 - C5 - G5 - Eb5 - | F#5 A5 G5 F#5 Eb5 D5 C5 Eb5 | D5 - . D5 . . . . |"},
          1.2},
         {REED,  // somebody charms a snake
          {"", "",
           "D5 - - - C5 - Bb4 - | A4 - - - - - Bb4 C5 | D5 - - Eb5 D5 C5 Bb4 - | A4 - - - - - . . |"
           "G4 - Bb4 - D5 - G5 - | F#5 - Eb5 - D5 - C5 - | Bb4 - C5 - Eb5 - D5 C5 | D5 - - - - - . . |",
           "F#4 - - - - - - - | A4 - - - - - - - | F#4 - - - D4 - - - | Bb4 - - - - - - - |"
           "D4 - - - A4 - - - | G4 - - - Eb4 - - - | A4 - - - G4 - - - | F#4 - - - - - . . |"},
          0.6},
         {PLUCK, {". . 2+3 . . 2+3 . . | . . 2+3 . . 2+3 . 2+3 |", "=A", "", "=A"}, 0.8},
         {BASS,
          {"1 . . 3 . . 1 . | 1 . . 3 . 1 3 . |", "1 . . 1 3 . 1 . | 1 . . 3 . 1 3 . |", "1 - - - 3 - - - |", "=A"}},
         {KIT,
          {"u . t/t . u u t . | % | % | u . t/t . u t/t t t |", "=A", "u . . t u . t . | % | % | u . t/t t/t u t u u |",
           "=A"},
          0.7}},
    .room = 0.2,
};

constexpr Song demon_party{
    .tempo = 168,
    .form = "ABCADB",
    .chords = {"G | D7 | D7 | G | C | G | D7 | G |", "G | C | D | G | G | C | D | G |",
               "Em | Em | Am | Am | B7 | Em | Am B | Em D |", "G | Em | C | D | G | Em | C D | G |"},
    .parts =
        {{LEAD,
          {"D4 G4 B4 G4 D5 B4 G4 . | F#4 A4 C5 A4 D5 . D4 . | D4 F#4 A4 F#4 C5 A4 F#4 . | G4 B4 D5 B4 G5 . . . |"
           "E4 G4 C5 G4 E5 C5 G4 . | D4 G4 B4 G4 D5 B4 G4 . | F#4 A4 C5 E5 D5 C5 A4 F#4 | G4 . D5 . G4 . . . |",
           "B5 . B5 A5 G5 . D5 . | E5 . E5 F#5 G5 . E5 . | D5 . D5 E5 F#5 . A5 . | G5 . B5 . D5 . . . |"
           "B5 . B5 A5 G5 . D5 . | C5 E5 G5 E5 C6 . B5 . | A5 . F#5 . D5 E5 F#5 . | G5 . G5 . G5 . . . |",
           "E4 G4 B4 E5 . D#5 E5 . | B4 . G4 . E4 - . . | A4 C5 E5 A5 . G#5 A5 . | E5 . C5 . A4 - . . |"
           "B4 D#5 F#5 B5 . A5 F#5 . | G5 . E5 . B4 - . . | C5 B4 A4 E4 F#4 . D#4 . | E4 . B4 . D5 . D5 . |",
           "D5 - - B4 G5 - D5 - | B4 - - G4 E5 - B4 - | C5 D5 E5 - G5 - E5 - | D5 - A4 - F#4 - . . |"
           "D5 - - B4 G5 - B5 - | E5 - - B4 G5 - E5 - | C5 E5 G5 E5 D5 F#5 A5 F#5 | G5 . D5 . B4 . G4 . |"}},
         {PLUCK, {". . 1+2+3 . . . 1+2+3 . | . . 2+3+4 . . . 2+3+4 . |"}, 0.8},
         {REED,
          {"",
           "D5 - - - B4 - - - | C5 - - - G4 - - - | A4 - - - D5 - - - | B4 - - - G4 - - - |"
           "D5 - - - B4 - - - | E5 - - - C5 - - - | D5 - - - A4 - - - | B4 . B4 . B4 . . . |",
           "", "1+2 - - - 2+3 - - - |"},
          0.45},
         {BASS,
          {"1 . . . 3 . . . |", "1 . . . 3 . . . | 1 . . . 3 . 2 . |", "1 . . . 3 . 1 . |", "1 - - . 3 - - . |"},
          1.1},
         {KIT,
          {"k . s . k . s . | % | % | k . s . k s/s s . | k . s . k . s . | % | % | k . s . s s t u |",
           "kh h sh h kh h sh h | % | % | kh h sh h k s/s s . | kh h sh h kh h sh h | % | % | kx . ks . ks . . . |",
           "k . w w k . w . | % | % | % | % | % | k . w w s . s . | s . s . s/s s/s t u |", "=B"},
          0.6}},
    .room = 0.2,
};
constexpr Song demon_party_cut = demon_party.cut(17);

}

TUNE(snd_desolatedemise, holiday_heat);
TUNE(snd_sandcontinue, holiday_heat);
TUNE(snd_happydemonparty, demon_party);
TUNE(snd_happydemonpartycut, demon_party_cut);
