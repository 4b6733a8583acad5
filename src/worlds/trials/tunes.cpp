// The devil's quiz show, his hunger, and the blue demon.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// Four bars over a single chord, each of eight steps parted by spaces; a slash puts two notes into
// one step, so E3/G3 still fills one place. Every bar has to add up to eight in every part. The
// two GRIT parts play the same riff an octave apart, the upper one at 0.6, and the bass follows an
// octave below the lower one. The drums leave the riff's gaps open in the first bar and fill in
// under its long note in the second. All parts fall silent before the last bar is over, as the
// song is played once.
constexpr Song quiz_opening{
    .tempo = 140,
    .level = 0.5,
    .form = "A",
    .bars = 4,
    .chords = {"Em"},
    .parts = {{GRIT,
               {"E3 . E3 . E3 G3 A3 Bb3 | B3 - - - - - . . | E3 . E3/E3 . E3/G3 A3 Bb3 B3/D4 | E4 - - - - . . . |"}},
              {GRIT,
               {"E4 . E4 . E4 G4 A4 Bb4 | B4 - - - - - . . | E4 . E4/E4 . E4/G4 A4 Bb4 B4/D5 |"
                "B4+E5 - - - - . . . |"},
               0.6},
              {BASS, {"E2 . E2 . E2 G2 A2 Bb2 | B2 - - - - - . . | E2 . E2 . E2 A2 Bb2 B2 | E2 - - - - . . . |"}, 1.2},
              {KIT, {"t . t . t t u u | ux . t/t t/t t u u/u u | t . t/t . t t u u/u | ux . . . . . . . |"}}},
    .room = 0.4,
    .once = true,
};

// The studio has a samba, and an audience that claps. A is the host, B asks the audience. E is the prize, F the time to
// think, which a contestant fills with his own motif, and C the last seconds.
constexpr Song quiz_show{
    .tempo = 140,
    .bass = WALKS,
    .form = "ABEDFCAE",
    .chords = {"Em | Em | Em | Em | Am | Am | B7 | Em |", "Em | Em | D | D | Em | C | B7 | B7 |",
               "Em | Em | F | F | Em | F | B | B7 |", "=A", "G | Em | C | D | G | B7 | C | D7 |",
               "Em G | Em | Em G | D | C Em | D | C Am | B7 |"},
    .parts = {{PLUCK,
               {"E4 . E4 G4 . B3 D4 . | E4 . G4 A4 Bb4 A4 G4 . |"
                "E4 . E4 G4 . B4 A4/B4 A4 | G4 . E4 D4 E4 . . E4/G4 |"
                "A4 . A4 C5 . E4 G4 G#4 | A4 . C5 D5 Eb5/D5 C5 A4 . |"
                "B4 . D#4 F#4 . A4/B4 A4/F#4 D#4 | E5 . . B4 E4 . . . |",
                "E4 . E4/E4 . . . . . | . . . . B4 D5/D#5 E5 . | D4 . D4/D4 . . . . . | . . . . A4 D5/E5 F#5 . |"
                "E4 . E4/F#4 G4 . G4/A4 B4 . | C5 . C5/D5 E5 . E5/F#5 G5 . |"
                "F#5 . D#5/F#5 D#5 . B4 A4 . | B4 . B4 . B4/B4 B4 . . |",
                "E5 . . . B4 . . . | E5 . . . G4 . . . | F5 . . . C5 . . . | F5 . . . A4 . . . |"
                "E5 . B4 . E5 . B4 . | F5 C5 F5 C5 F5 C5 F5 C5 |"
                "F#5/D#5 F#5/D#5 F#5/D#5 F#5/D#5 F#5/D#5 F#5/D#5 F#5/D#5 F#5/D#5 | A5 . . . . . . . |",
                "E4/E4 . E4 G4 . B3 D4 . | E4 . G4 A4 Bb4/B4 Bb4/A4 G4 . |"
                "E5 . E5/F#5 G5 . B4 D5 . | E5 . D5/E5 D5/B4 E5 . . G4/G#4 |"
                "A4 . A4/B4 C5 . E4 G4 . | A4 . C5 D5 Eb5/E5 Eb5/D5 C5 . |"
                "B4 D#5 F#5/G5 F#5 A5 F#5/D#5 B4 A4 | E5 . . B4 E4 . . . |",
                ""},
               1.2},
              {LEAD,  // the audience answers; the prize is carried in
               {"",
                ". . . . G5 G5/G5 E5 G5 | . . . . . . . . | . . . . A5 A5/A5 F#5 A5 | . . . . . . . . |"
                "B5 . . G5 . . E5 . | . . G5 . E5 . . . | A5 . . F#5 . . D#5 . | . . F#5 . F#5 . . . |",
                "",
                ". . . . . . . . | . . . . . . G5/G5 G5 | . . . . . . . . | . . . . . . G5/A5 B5 |"
                ". . . . . . . . | . . . . . . C6/B5 A5 | F#5 - - - - - . . | G5 . . E5 G5 . . . |",
                "B4 . B4 D5 - G5 - F#5 | - . F#5>E5 B4 - . D5/D#5 E5 |"
                "- . E5 G5 - C6 - B5 | - . B5>A5 F#5 - . D5/F#5 A5 |"
                "B5 - - A5 G5 . D5 D#5 | - - F#5 - B5 - A5 G5 | - - E5 - C5 - E5/F#5 G5 | F#5 . A5 . C6 . . . |",
                ""},
               1},
              {MALLET,
               {"", "", "", "", "",
                "E5 G5 B5 . A5 G5 D5 . | E5 . . . . . . . | E5 G5 B5 . D6/C6 B5 G5 . | A5 . . . . . . . |"
                "C5 E5 G5 . F#5 E5 B4 . | D5 . . . . D5/E5 F#5 A5 |"
                "G5 . E5 . C5 . A4/C5 E5 | D#5 . F#5 . A5 . B5 . |"},
               1.2},
              {PLUCK,
               {". . 2+3 . 2+3 . . 2+3 | 2+3 . . 2+3 . 2+3 . . |", "=A", "", "=A", ". 1+2 . 1+2/1+2 . 1+2 . 1+2 |", ""},
               0.5},
              {REED,  // a second voice for the prize
               {"", "", "", "",
                "G4 - - - B4 - - - | G4 - - - E4 - - - | G4 - - - E5 - - - | D5 - - - A4 - - - |"
                "D5 - - - B4 - - - | F#4 - A4 - D#5 - - - | E5 - - - G4 - - - | A4 - C5 - D5 . . . |",
                ""},
               0.5},
              {BASS,
               {"1 . . 3 1 . . 3 |", "=A", "1 . . . 1 . . . | % | % | % | % | % | % | 1 . . . . . . . |", "=A",
                "1 . . 3 1 . 3 2 |", "1 . . . . . . . | . . . . 1 . 3 . |"},
               1.1},
              {KIT,
               {"kch h h kch kh h ch k | kh h ch kh kch h h k | % | kh h ch kh kch c/c c . |"
                "kch h h kch kh h ch k | kh h ch kh kch h h k | kch h h kch kh h ch k | k . c . c . t u |",
                "kh h h kh k . . . | . . c . c . c/c c | kh h h kh k . . . | . . c . c . c/c c |"
                "kch h h kch kh h ch k | kh h ch kh kch h h k | kch h h kch kh h ch k | k . c . c . s/s s |",
                "w . . . w . . . | % | w . w . w . w . | % |"
                "kw . w kw . w kw . | kw w w kw w w kw w | w/w w/w w/w w/w w/w w/w w/w w/w | x . . . . . . . |",
                "=A",
                "kx s/s s kc k s/s s k | kh s/s sc kh kc s/s s k |"
                "kch s/s s kc kh s/s sc k | kh s/s sc kh kc s/s s/s s/s |"
                "kx s/s s kc k s/s s k | kh s/s sc kh kc s/s s k |"
                "kch s/s s kc kh s/s sc k | kx . kx . kx . t/t u/u |",
                "w . . . w . . . |"},
               0.65}},
    .leads = 3,
    .dynamics = {0, 0, 0, 0.5, 0.5, 1},
    .room = 0.25,
};

// Everything comes in bites of three, three and two. A bites, B runs, C chews. E is his motif with that behind it, F
// the stomach, G the next course.
constexpr Song hungry{
    .tempo = 172,
    .level = 1,
    .bass = DRIVES,
    .form = "ABCADEFGBE",
    .chords = {"Em | Em | Em | Em | Am | Am | Bm | B7 |", "Em | C | D | Bm | Em | C | B7 | Em |",
               "Em | Em | F | F | Em | Em | Bb | B7 |", "C | D | Em | Em | C | D | B7 | B7 |",
               "Em | D | C | B | Em | D | C | B7 |", "Em | Bb | Em | Bb | Am | Eb | B | B7 |",
               "Em | F#dim | G | A | Am | B | C | B7 |"},
    .parts = {{GRIT,
               {"E4 E4 . G4 B3 . D4 E4 | Bb4 A4 G4 . E4 D4 B3 . |"
                "E4 E4/E4 . G4 B3 . D4 E4/G4 | G4/A4 Bb4 . . B4 - . G4/G#4 |"
                "A4 A4 . C5 E4 . G4 A4 | Eb5 D5 C5 . A4 G4 E4 F#4/A4 |"
                "B4 B4/B4 . D5 F#4 . A4 B4/C#5 | D#5 . . C5/B4 A4 F#4/D#4 . . |",
                "E5 - - D5/B4 G4 - A4/B4 C5 | - - - B4/G4 E4 - G4/A4 D5 |"
                "- - - C5/A4 F#4 - G4/A4 B4 | - - - A4/F#4 D4 - F#4/A4 D5 |"
                "E5 - - D5/B4 G4 - A4/B4 C5 | - - - E5/G5 G5 - F#5/E5 D#5 |"
                "- - - F#5/A5 A5 - F#5/D#5 E5 | - . E5/E5 . E4 . . . |",
                "E3 . . E3 . . G3/E3 . | E3 . . E3 . . Bb3/G3 . | F3 . . F3 . . A3/F3 . | F3 . . F3 . . C4/A3 . |"
                "E3 . E3/G3 E3 . . B3/G3 . | E3 . E3/G3 E3 . . Bb3 B3 |"
                "Bb3 . Bb3/D4 Bb3 . F4/D4 Bb4 . | B3/D#4 F#4/A4 B4/A4 F#4/D#4 B3 . . . |",
                "G4 G4 . E4 C5 . G4/E4 G4 | A4 A4 . F#4 D5 . A4/F#4 A4 |"
                "B4 B4 . G4 E5 . B4/G4 B4 | G5 F#5/G5 F#5 E5 B4 - . . |"
                "C5 C5 . G4 E5 . C5/G4 C5 | D5 D5 . A4 F#5 . D5/A4 D5 |"
                "D#5 . . F#5 . . A5/G5 F#5/D#5 | B5 A5/F#5 D#5 B4/A4 F#4 D#4/F#4 B4 . |",
                "", "",
                "E4 E4 G4 B4 . G4/E4 G4 . | F#4 F#4 A4 C5 . A4/F#4 A4 . |"
                "G4 G4 B4 D5 . B4/G4 B4 . | A4 A4 C#5 E5 . C#5/A4 C#5 B4 |"
                "C5 C5 E5 A5 . E5/C5 E5 . | B4 B4 D#5 F#5 . D#5/B4 D#5 . |"
                "C5 C5 E5 G5 . E5/C5 E5/G5 C6 | B5 . F#5/D#5 B4 A4/F#4 D#4 . . |"}},
              {LEAD,
               {"", "", "", "",
                "E5 - G5 - B5 - - - | A5 - G5 - D5 - - F#5 | E5 - G5 - C6 - - B5 | - - F#5 - D#5 - . B4/D#5 |"
                "E5 - G5 - B5 - - E6 | - - D6 A5 - F#5 A5 G5 | - - E5 - C5 - E5/G5 A5/C6 | B5 - A5 F#5 D#5 - . . |",
                ""},
               1.1},
              {REED,
               {"", "", "", "", "",
                "E4 - - - G4 - B4 - | F4 - - - Bb3/D4 Bb3/D4 Bb3 - |"
                "E4 - - - B4 - G4 - | Bb4 - - - F4/D4 F4/D4 F4 - |"
                "A4 - - - C5 - E5 - | Bb4 - - - G4/Eb4 G4/Eb4 G4 - | D#4 - F#4 - B4 - - A4 | - - - - . . . . |",
                ""},
               1.2},
              {WHISTLE,
               {"", "",
                "B5 - - - - - - - | . . . . Bb5 - - A5 | - - - - - - - - | . . . . C6 - - B5 |"
                "- - - - - - - G5 | E5 - - - - - . . | D5 - - F5 - - D5 F#5 | - - - A5 . . . . |",
                "G5 - - E5 - - G5 A5 | - - - F#5 - - A5 B5 | - - - G5 - - B5 E5 | - - - - - - . . |"
                "E5 - - G5 - - E5 A5 | - - - D6 - - A5 B5 | - - - F#5 - - A5 F#5 | D#5 - - - - - . . |",
                "", "",
                "B5 - - G5 - - B5 - | C6 - - A5 - - C6 - | D6 - - B5 - - D6 C#6 | - - - E6 - - C#6 - |"
                "C6 - - E6 - - C6 - | B5 - - D#6 - - B5 - | E6 - - C6 - - E6 D#6 | - - - B5 - - . . |"},
               0.45},
              {GRIT,
               {"", "1+2+3 . . 1+2+3 . . 1+2+3 . |", "", "1+2+3 . . 1+2+3 . . 1+2+3 . |",
                "1+2 1+2 . 1+2 1+2 . 1+2 1+2/1+2 |", "", ""},
               0.5},
              {BASS,
               {"1 . . 1 . . 3 . | 1 . . 1 . 1/1 3 2 |", "1 1 1 3 3 3 1 1 |", "1 . . 1 . . 1 . |",
                "1 1 1' 1 1 1' 1 1' |", "1 1 1' 1 1 1' 3 3 |", "1 . . . . . 1 . | 1 . . . . . . . |",
                "1 1 1' 1 1 1' 1 3 |"},
               1.15},
              {KIT,
               {"kh h h kh h h sc h | % | % | kt t t ku u u s s | kh h h kh h h sc h | % | % | k . . k . . sc . |",
                "ko h h so h h kh s | % | % | ko h h so h h k s/s |"
                "ko h h so h h kh s | % | % | kx . . t t/t u . . |",
                "k . . u . . s/s . | % | % | % | k . . u . . s/s w | % | % | kx . . . . . . . |",
                "kh h/h h kh h/h h sc h | % | % | kt t t ku u u s s |"
                "kh h/h h kh h/h h sc h | % | % | kt t t ku u u s s/s |",
                "kh h k sh h k sh h | % | % | kt t t ku u u s s |"
                "kh h k sh h k sh h | % | % | kt t t ku u u s s/s |",
                "u . . . . . u . | u . . . . . . . | % | % |"
                "u . . . . . u . | u . . . . . . . | % | . . . . . . w . |",
                "=A"},
               0.62}},
    .leads = 3,
    .dynamics = {0, 0, 0, 0, 0.5, -1, 0.5},
    .room = 0.15,
};

// Nothing but skins. A comes closer, B is there. In D it counts, one more in every bar; E is its mistress's motif. C,
// what it once sang, is kept for the second half of the fight, and begins it.
constexpr Song blue_demon{
    .tempo = 126,
    .level = 1,
    .bass = DRIVES,
    .form = "CABDECAB",
    .chords = {"Bm C | Bm C | Bm C | Em F# | Bm Dm | Bm C | Em Am | C F# |",
               "Bm C | Bm | C | F# | Bm | Em Bm | C F# | Bm |", "Bm | G | Em | F# | Bm | D | C | F#7 |",
               "Bm | Bm | C | C | Em | Em | F# | F#7 |",
               "Gaug F#dim | Bm F# | Gaug Em | F# | Caug Bdim | Em Bm | C | F#7 |"},
    .parts = {{GRIT,
               {"B3 B3 D4 - C4 - F#3 - | B3 . B3 . C4 - . . |"
                "B3 B3 D4 - C4 - E4/D4 C4 | G3 - B3 - F#3 - A#3/C#4 F#4 |"
                "B3/B3 B3 D4 - F4 - D4 - | D4 . D4/D4 . C4 - . B3/F#3 |"
                "G3 - B3 - E4 - - C4 | - - G3 - F#3 - A#3/C#4 E4 |",
                "B3 B3 D4 - C4 - F#3 - | B3 . B3/B3 . F#4 - . B3 |"
                "C4/C4 C4 E4 - G4 - E4/G4 F#4 | - - C#4 - A#3 - . A#3/C#4 |"
                "B3 B3/B3 D4 B3 F#4 . D4/F#4 E4 | - . G4 - F#4 - D4 C4 |"
                "- - G3 - F#3 - A#3/C#4 F#4 | B3 . B3/B3 . B3 . . . |",
                "", "",
                "B4 G4 D#4 - E4 F#4 C5 - | B4 . B4/B4 . A#4 . F#4 . |"
                "B4 G4 D#4 - E4 G4 B4 - | A#4 - C#5 - F#4 - . C#5/D#5 |"
                "E5 C5 G#4 - A4 B4 F5 - | E5 . E5/E5 . D5 . B4 . |"
                "C5 - G4 - E4 - G4/B4 C5/E5 | F#5/E5 C#5/A#4 F#4/E4 C#4/A#3 F#3 . . . |"},
               1.1},
              {LEAD,
               {"", "",
                "F#5 - - E5/F#5 E5 D5 B4 D5 | - - - C#5/D5 C#5 B4 G4 E5 |"
                "- - - F#5 G5 - F#5 E5 | F#5 - - - C#5 . A#4 C#5/E5 |"
                "F#5 - - E5/F#5 B5 - F#5 A5 | - - - G5/A5 G5 F#5 D5 G5 |"
                "- - F#5/G5 E5 C5 - E5 F#5 | - - - - A#4 - C#5 - |",
                ""}},
              {BELL,
               {"", "", "",
                "B4 . . . . . . . | B4 D5 . . . . . . | C5 E5 G5 . . . . . | C5 E5 G5 C6 . . . . |"
                "B4 E5 G5 B5 G5 . . . | B4 E5 G5 B5 G5 E5 . . |"
                "A#4 C#5 F#5 A#5 F#5 C#5 A#4 . | A#4 C#5 E5 F#5 A#5 F#5 E5 C#5 |",
                ""},
               1.2},
              {CHOIR,
               {"1+2+3 - - - 1+2+3 - - - |",
                "B4 - - - C5 - - - | D5 - - - F#5 - - - | E5 - - - C5 - - - | C#5 - - - A#4 - - - |"
                "B4 - - - D5 - - - | G5 - - - F#5 - - - | E5 - C5 - A#4 - F#4 - | B4 - - - - - . . |",
                "1+2+3 - - - - - - - |", "1+3 - - - - - - - |", "=A"},
               0.7},
              {CHOIR, {"", "1+2 - - - 1+2 - - - |", ""}, 0.6},
              {PLUCK, {"", "", "1 3 4 3 5 3/4 5 3 |", ""}, 0.55},
              {BASS,
               {"1 1/1 1 - 1 - 1 - | 1 . 1/1 . 1 - . . |", "1 1/1 1 - 1 - 1 - |", "1 - 1 1 3 - 1 - |",
                "1 . . . . . . . |", "1 . 1 1/1 1 . 1 . |"},
               1.2},
              {KIT,
               {"k . u/u t . u k t | % | % | k . u/u t . u k t/t | k . u/u t . u k t | % | % | k . u . t . . . |",
                "kx h u/u th h u kh th | kh h u/u th h u kh th | % | kh h u/u th h u kh t/t |"
                "kh h u/u th h u kh th | % | % | k . u/u . k . . . |",
                "kx . . u . . u/u kt | k . . u . . u/u kt | % | k . . u . u t/t u/u |"
                "k . . u . . u/u kt | % | % | k . . u t/t t u/u u |",
                "w . . . . . . . | % | % | % | % | % | w . . . u . u . | u . u . u u t/t t/t |",
                "k u/u t k u/u t k t | % | % | k u/u t k t/t t/t k u/u |"
                "k u/u t k u/u t k t | % | % | kx . . . k . . . |"},
               0.7}},
    .leads = 3,
    .dynamics = {0, 0, 0.5, 1, 0},
    .room = 0.35,
};
// The form CABDECAB at eight bars a section makes 64 bars: C has 1 to 8, A 9 to 16, B 17 to 24, D
// 25 to 32, E 33 to 40, and C comes back at 41. Bars 9 to 40 are therefore A, B, D and E, with no
// C among them. The two numbers know nothing of sections, so whoever reorders the form or changes
// the length of a section has to work them out again. The piece is taken from blue_demon itself
// and must stand after it; a note changed there changes here too.
constexpr Song blue_demon_start = blue_demon.cut(9, 40);

}

// The opening shares its tempo of 140 and its E minor with quiz_show, and its riff climbs through
// the same G, A and B flat as the show's first tune. A change of tempo or key in one of the two
// should be made in the other as well, or they no longer match. It is a song of its own and not a
// cut of the show, so nothing carries over by itself.
TUNE(yellowdevilbossbattleintro, quiz_opening);
// Sections are listed by letter, A to F, whatever order the form plays them in. Neighbouring
// strings without a comma join into one section, so a stray comma would push all later sections
// one letter along. D borrows A's chords, bass, drums and strummed part with =A but has its own
// melody: a chord changed in A must suit both tunes. In B the LEAD answers in the second half of
// bars 1 and 3, where the melody rests. C hurries without a change of tempo: its w goes from two
// strokes a bar to four, and to sixteen in bar 7, before one last stroke and silence.
TUNE(yellowdevilbossbattle, quiz_show);
// Ten sections of eight bars make 80 bars. Three, three and two puts the weight on steps 1, 4 and
// 7, as in B's chords, 1+2+3 . . 1+2+3 . . 1+2+3 . and a new part should lean on the same steps. A
// bar that opens with a dash goes on holding the note before it: B's second bar starts on the C5
// that ended its first. Such bars cannot be moved or repeated alone. In E the first GRIT part is
// silent to leave room for the LEAD, and in F the REED has the tune over a bass and drums that
// mostly rest.
TUNE(yellowdevilfight, hungry);
// The same song under a second name, so an edit to hungry is heard under both. If the two are ever
// to differ, one of them needs a Song of its own.
TUNE(snd_yellowdevilfighttheme, hungry);
// In D the BELL strikes once in the first bar, twice in the second, and so on to eight in the
// last, which fills every step; a ninth bar would have no room for the count. The chords there
// change every second bar, and the bell's notes are written out, so both must be changed together.
// A has two chords in each bar and its choir strikes on steps 1 and 5, once for each. C has one
// chord a bar and a choir that holds through. Splitting a bar of C between two chords would call
// for a second stroke.
TUNE(snd_demonboss, blue_demon);
// Where the whole song opens with C, this one opens with A, the closer and lower tune. It has the
// tempo, instruments and levels of blue_demon because it is cut from it, so the two can follow one
// another without a jolt in speed. Anything meant for the start of the fight alone cannot be
// written into blue_demon, since it would sound in both.
TUNE(snd_demonbossfightstart, blue_demon_start);
