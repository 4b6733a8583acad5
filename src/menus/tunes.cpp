// The title: his motif, the road ahead, and somebody who listens in.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// A and B the tune and its answer, C he whistles on his way, D the road. In E the queen hums hers, and a bell answers
// with his six notes. F is everybody, G the road once more, at dusk.
constexpr Song title{
    .tempo = 88,
    .level = -1,
    .form = "ABCDEFG",
    .chords = {"Am | C/G Em/G | F | G | Am | C/E | Dm E | Am |", "Am | G/B | F/C | E | Dm | C/E | F E | Am |",
               "Am | C/G | F | G | Am | C/E | Dm G | C C7 |", "F | G | Em | Am | Dm | Am/C | Bm7b5 | E7 |",
               "Faug Edim | Am | Am C | Am | Bbaug Adim | Dm | F | E7 |", "=A",
               "F | G | Em | Am | Dm | Am/C | Dm E | Am |"},
    .parts = {{SOFT,
               {"A4 C5 E5 - D5 C5 G4 - | C5 - - - B4 - G4 - | A4 C5 F5 - - E5 C5 D5 | - - - - . B4/C5 D5 B4 |"
                "C5 E5 A5 - G5 E5 D5 - | E5 - - D5/E5 C5 - G4 - | A4 D5 F5 - E5 D5/C5 B4 G#4 | A4 - - - - - . . |",
                "", "",
                "C5 - - F5 A5 - G5 F5 | G5 - - - D5 - . B4 | B4 - - E5 G5 - F5 E5 | E5 - - - C5 - . A4 |"
                "A4 - - D5 F5 - E5 D5 | E5 - - - . A4/B4 C5 E5 | D5/E5 F5/G5 A5 - - G5 F5 D5 |"
                "G#5 - - - . E5 D5/C5 B4 |",
                "",
                "A4 C5 E5 - D5 C5 G4 - | C5 - - - E5 - G5 - | A5 - - G5 F5 - C5 - | D5 - - . D5/E5 F5/G5 A5 B5 |"
                "C6 - - - A5 - E5 - | G5 - - F5/G5 E5 - C5 - | A4 D5 F5 - E5 D5/C5 B4 G#4 | A4 - - - - - . . |",
                ""},
               0.85},
              {WHISTLE,
               {"", "",
                "C5 - E5 A5 - - G5 E5 | - D5 C5 - . G4/A4 C5 E5 | F5 - - C5 A4 - C5 B4 | - D5 B4 - . G4/A4 B4 D5 |"
                "C5 - E5 A5 - - G5 E5 | - G5 E5 - . C5/D5 E5 G5 | F5 - D5 F5 - E5/F5 G5 F5 | E5 - - - - - . . |",
                ""},
               0.8},
              {BELL,
               {"",
                "E5 - - G5 A5 - G5 E5 | D5 - - - . B4/C5 D5 G5 | C5 - - E5 F5 - E5 C5 | B4 - - - . G#4/A4 B4 E5 |"
                "F5 - - E5 D5 - A4 - | G4 - C5 E5 - - D5 C5 | A4 - C5 F5 E5 - D5/C5 B4 | A4 - - - . . . . |",
                "", "",
                ". . . . . . . . | . . . . . . . . | A4 C5 E5 - D5 C5 G4 - | A4 - - - - - . . |"
                ". . . . . . . . | . . . . . . . . | F5 - - - C5 - A4 - | G#4 - - - B4 - E5 - |",
                "",
                "C5 - - F5 A5 - G5 F5 | G5 - - - - D5/C5 B4 - | B4 - - E5 G5 - F5 E5 | E5 - - - - C5/B4 A4 - |"
                "A4 - - D5 F5 - E5 D5 | E5 - - - A4 - C5 - | D5 - F5 - E5 - B4 - | A4 - - - . . E4 G4 |"},
               0.95},
              {ORGAN,
               {"", "", "", "",
                "A4 F4 C#4 - D4 E4 Bb4 - | A4 - - - - - . . | . . . . . . . . | . . . . . . . . |"
                "D5 Bb4 F#4 - G4 A4 Eb5 - | D5 - - - - - . . | A4 - - - C5 - - - | B4 - - - G#4 - . . |",
                ""},
               0.6},
              {BELL,
               {". . 2 . 3 . 4 . | . 4 . 3 . 2 . . |", "", ". . . . 4 . 5 . | . . . 5/4 3 . . . |",
                ". . . . . . . . | . . 4' . 5' . 4' . |", "", ". . 4 . 5 . 4' . | . 5 . 4 . 3 . . |", ""},
               0.55},
              {REED,  // a second voice under the tune
               {"",
                "C5 - - - A4 - - - | G4 - - - - - - - | A4 - - - C5 - A4 - | E4 - - - G#4 - - - |"
                "A4 - - - F4 - - - | E4 - - - G4 - - - | F4 - - - G#4 - - - | E4 - - - . . . . |",
                "",
                "A4 - - - C5 - - - | B4 - - - G4 - - - | G4 - - - B4 - - - | C5 - - - E4 - - - |"
                "F4 - - - A4 - - - | C5 - - - E4 - - - | F4 - - - D4 - - - | E4 - - - G#4 - - - |",
                "",
                "E4 - - - - - - - | G4 - - - B4 - - - | C5 - - - A4 - - - | B4 - - - G4 - - - |"
                "E4 - - - A4 - - - | C5 - - - G4 - - - | F4 - A4 - G#4 - E4 - | E4 - - - - - . . |",
                ""},
               0.35},
              {PLUCK,
               {"", "", "1 . 3 . 4 . 3 . | 1 . 3 . 4 3/4 5 . |", "1 3 4 3 5 3 4 3 |", "", "1 3 4 3 5 3 4 3 |",
                "1 . 3 . 4 . . . |"},
               0.45},
              {CHOIR,
               {"", "1+3 - - - - - - - | % | % | % | % | % | 1+3 - - - 1+3 - - - | 1+3 - - - - - - - |", "",
                "1+2+3 - - - - - - - |", "1+3 - - - 1+3 - - - |", "1+2+3 - - - 1+2+3 - - - |", ""},
               0.3},
              {BASS,
               {"1 - - - - - 3 - | 1 - - - 2 - - - | 1 - - - - - 3 - | 1 - - - 2 - - - |"
                "1 - - - - - 3 - | 1 - - - 2 - - - | 1 - - - 1 - - - | 1 - - - - - . . |",
                "1 - - - 3 - - - | 1 - - - - - 2 - |", "1 - . 1 3 - 1 - |", "1 - - 1 3 - 2 - |", "1 - - - 1 - - - |",
                "1 - - 1 3 - 1 - | 1 - - 1 3 - 2 - |",
                "1 - - - - - . . | % | % | % | % | % | 1 - - - 1 - . . | 1 - - - 3 - 2 - |"},
               0.7},
              {KIT,
               {"", "", "k . b . . . b . | k . b . . b b . |", "k . b h k . b h | % | % | k . b h k b b/b h |", "",
                "k . b h kw . b h | % | % | k . b h kw b b/b h |", ""},
               0.4}},
    .leads = 4,
    .dynamics = {0, 1, 0, 0, 0.7, 0.3, 1},
    .room = 0.45,
};

}

// Gives the song, which is private to these lines, the name by which the game plays it. The seven
// letters of the form go with the entries of the chord, part and dynamics lists by position, so a
// new section needs its entry at the same place in each, with an empty string where a part rests.
// "=A" lets F borrow the chords of A. The chords give every section eight bars, 56 in all, and a
// bar has eight steps. The first four parts are the leads and spell their notes out; moving one
// changes what `leads` counts.
TUNE(snd_mainmenu, title);
