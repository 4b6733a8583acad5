// His motif and hers meet.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// Her motif at half speed is a song, and a lonely one. In company she dances to it.
constexpr const char* her_song =
    "A5 - F5 - C#5 - - - | D5 - E5 - Bb5 - - - | A5 - F5 - C#5 - E5 - | D5 - - - - - A4 - |"
    "F5 - D5 - Bb4 - - - | C5 - A4 - F4 - A4 - | G4 - Bb4 - D5 - F5 - | E5 - - - G#4 - B4 - |";
// The tune is that of her_song, with ornaments and with its weight moved. The D5 that her_song
// strikes on the first step of bar 2 comes here on the last step of bar 1, and the dashes that
// open bar 2 carry it over the bar line. A5, C5 and G4 come early in the same way before bars 3, 6
// and 7. Bars 4, 5 and 8 still start on the beat, so the line keeps its footing. Both versions
// stand over the same chords, from F and A7 to E7, so a changed pitch has to fit in both songs.
constexpr const char* her_dance =
    "A5 - F5 - C#5 - - D5 | - - E5 - Bb5 - - A5 | - - F5 - C#5 - E5/F5 E5 | D5 - - - - . G4/A4 D5/E5 |"
    "F5 - D5 - Bb4 - - C5 | - - A4 - F4 - A4 G4 | - - Bb4 - D5 - F5/G5 F5 | E5 - - - G#4 - B4 - |";
// One bar of eight steps for PLUCK, under her_dance in sections B and J. It is written in numbers
// and not in note names because the chords change beneath it, from F and A7 in the first bar to E7
// in the eighth; named pitches would fit one chord and rub against the next. The pairs fall on
// steps 2, 4 and 6, and step 8 is left single, so the bar takes a breath before it starts again. A
// slash divides a step and adds none: 3/3 takes no more room than 4, and the count has to stay at
// eight.
constexpr const char* gallop = "1 3/3 4 3/3 1 3/3 4 3 |";
// The beat of section A, in two halves of four bars. Letters written together are struck together,
// and % plays the bar before it once more, so bars 2 and 3 follow a change to bar 1, and bars 6
// and 7 a change to bar 5. Bar 4 keeps the first four steps of the pattern and fills the rest; bar
// 8 is a fill from its first step. That one stops on the fifth step and leaves three empty, just
// where GRIT drops to its G#3 and rests too. The gap in the drums is what her_dance enters out of.
constexpr const char* she_rides =
    "kh h h kh/k sh h h kh/k | % | % | kh h h kh/k s s/s u t |"
    "kh h h kh/k sh h h kh/k | % | % | ku u/u t u/u ks . . . |";
// The beat for sections B and J: she_rides with o in place of h on steps 3 and 7 while it keeps
// time, and x in place of h on the first step of each half. Because of that x the second bar is
// written out. A % copies the bar just before it, so in bar 2 it would strike x again, and bar 3
// would hand it on. The same goes for bars 5 to 7. The last bar rests for one step after its hit
// on step 5, not for three, and u u/u on steps 7 and 8 leads over into the next section.
constexpr const char* she_dances =
    "kx h o kh/k sh h o kh/k | kh h o kh/k sh h o kh/k | % | kh h o kh/k s s/s u t |"
    "kx h o kh/k sh h o kh/k | kh h o kh/k sh h o kh/k | % | ku u/u t u/u ks . u u/u |";

// She comes on horseback. A to D are hers: the threat, her song, the threat again, climbing. In E he answers, and F is
// his. In G both motifs sound at once, softly, and it turns out that they fit; H gathers, I shouts it, J is her song
// with him in it.
constexpr Song the_queen{
    .tempo = 156,
    .level = 1.5,
    .bass = DRIVES,
    .form = "ABCDEFGHIJ",
    .chords = {"Faug Edim | Am E | Faug Dm | E | Faug Edim | Am E | Dm | E7 |",
               "F A7 | C7 | F A7 | Dm | Bb | F/A | Gm | E7 |", "Am | Bb | Am | Bb | Dm | Eb | E | E7 |",
               "Faug Edim | Am E | Abaug Gdim | Cm G | Caug Bdim | Em B | G#dim7 | E7 |",
               "Am C | Am | Faug Edim | Am E | C G | F | Faug Edim | E7 |", "F | G | Am E | Am | F | C | Dm E | Am |",
               "F A Dm C7 | F | F A Dm C7 | Dm | Bb D Gm F7 | Bb | Gm | E7 |",
               "F | G | Am | Am/G | F | G | G#dim7 | E7 |",
               "F A Dm C7 | F | F A Dm C7 | Dm | Bb D Gm F7 | Bb | Dm/F | E7 |", "=B"},
    .parts = {{ORGAN,
               {"", her_dance,
                "E5 - - - - - - F5 | - - - - D5 - - E5 | - - - - C5 - - F5 | - - - - Bb5 - - A5 |"
                "- - - - F5 - - G5 | - - - - Eb5 - - G#5 | - - - - B5 - - E5 | - - - - - - . . |",
                "", "", "",
                "A5 F5 C#5 - D5 E5 Bb5 - | A5 - - - - - . . | A5 F5 C#5 - D5 E5 Bb5 - | A5 - - - F5 - - - |"
                "D5 Bb4 F#4 - G4 A4 Eb5 - | D5 - - - - - . . | Bb4 - - - D5 - - B4 | - - - - G#4 - . . |",
                "",
                "A5 F5 C#5 - D5 E5 Bb5 - | A5 - - - - - . . | A5 F5 C#5 - D5 E5 Bb5 - | A5 - - - F5 - - - |"
                "D6 Bb5 F#5 - G5 A5 Eb6 - | D6 - - - - - . . | A5 - F5 - D5 - F5 E5 | - - - - G#5 - B5 - |",
                her_dance},
               1},
              {LEAD,
               {"", "", "", "",
                "A4 C5 E5 - D5 C5 G4 - | A4 - - - . A4/C5 E5 - | . . . . . . . . | . . . . . . . . |"
                "C5 E5 G5 - F5 E5 B4 C5 | - - A4 - C5 - E5/F5 F5 | . . . . . . . . | . . . . . . . . |",
                "F5 - E5/F5 E5/D5 C5 - A4 G4 | - - B4 - D5 - G5/A5 G5/F5 |"
                "E5 - D5/E5 D5/C5 B4 - G#4 A4 | - - C5 - E5 - - F5 |"
                "- - A5 - C6 - B5/C6 A5 | G5 - - E5/F5 E5 C5 - D5 | - - F5 - B5 - G#5/B5 A5 | - - - - E5 - . . |",
                "",
                "A4 C5 F5 - E5/F5 E5 C5 A4 | B4 D5 G5 - F5/G5 F5 D5 B4 |"
                "C5 E5 A5 - G5/A5 G5 E5 C5 | E5 A5 B5/C6 B5 A5 - E5 F5 |"
                "- - A5 - C6 - A5/C6 F5/A5 | G5 - B5 - D6 - B5/D6 G5/B5 |"
                "B5/G#5 F5/D5 G#5/F5 D5/B4 F5/D5 B4/G#4 D5/F5 G#5/B5 | E5 . E5/E5 E5 . . . . |",
                "A4 C5 E5 - D5 C5 G4 - | A4 - C5 - F5 - A5/G5 F5/C5 |"
                "A4 C5 E5 - D5 C5 G4 - | A4 - D5 - A5 - F5/A5 D5/F5 |"
                "D5 F5 A5 - G5 F5 C5 - | D5 - F5 - Bb5 - D6/C6 Bb5/F5 |"
                "D5 F5 A5 - G5 F5 D5 - | B4 - D5 - G#5 - . . |",
                "C5 - - D5/C5 E5 - G5/A5 G5 | Bb4 - D5 - C5 - G4/Bb4 C5/G4 |"
                "A4 - C5 - E5 - G5 F5 | - - - - . . F4/A4 C5 |"
                "D5 F5 Bb5 - A5/Bb5 A5/F5 D5 C5 | - - F5 - A5 - C6 Bb5 |"
                "- - G5 - D5 - Bb4 - | G#4/B4 D5/E5 G#5/E5 D5/B4 G#4 . . . |"}},
              {GRIT,
               {"A4 F4 C#4 - D4 E4 Bb4 - | A4 . A4/A4 . G#4 . E4 . |"
                "A4 F4 C#4 - D4 F4 A4 G#4 | - - B4 - E4 - . E4/G#4 |"
                "A4 F4 C#4 - D4 E4 Bb4 - | A4 . C5/D5 C5 B4 . G#4 . |"
                "F4 - D4 - F4 - A4/B4 A4/F4 | G#4/F4 E4/D4 B3/D4 B3 G#3 . . . |",
                "",
                "A3 A3/A3 A3 A3/A3 A3 . C4 . | Bb3 Bb3/Bb3 Bb3 Bb3/Bb3 Bb3 . F4 . |"
                "A3 A3/A3 A3 A3/A3 A3 . E4 . | Bb3 Bb3/Bb3 D4 D4/D4 F4 . Bb4 . |"
                "D4 D4/D4 D4 D4/D4 D4 . F4 . | Eb4 Eb4/Eb4 Eb4 Eb4/Eb4 Eb4 . Bb4 . |"
                "E4/G#4 B4/E5 B4/G#4 E4 G#4/B4 D5 B4/D5 E5 | E5 . D5/E5 D5 B4 . G#4 . |",
                "A4 F4 C#4 - D4 E4 Bb4 - | A4 . A4/A4 . G#4 . E4 . |"
                "C5 Ab4 E4 - F4 G4 Db5 - | C5 . C5/C5 . B4 . G4 . |"
                "E5 C5 G#4 - A4 B4 F5 - | E5 . E5/E5 . D#5 . B4 . |"
                "F5/D5 B4/G#4 F4/G#4 B4/D5 F5/D5 B4/G#4 F5 - | E5 . E4/E4 E4 . . . . |",
                ". . . . . . . . | . . . . . . . . | A4 F4 C#4 - D4 E4 Bb4 - | A4 . A4/A4 . G#4 . E4 . |"
                ". . . . . . . . | . . . . . . . . | A4 F4 C#4 - D4 E4 Bb4 - | G#4 - B4 - E4 . . . |",
                "", "", "",
                "A3 F3 C#4 - D4 E4 Bb3 - | A3 A3/A3 A3 A3/A3 F3 F3/F3 C4 . |"
                "A3 F3 C#4 - D4 E4 Bb3 - | A3 A3/A3 A3 A3/A3 F3 F3/F3 D4 . |"
                "D4 Bb3 F#3 - G3 A3 Eb4 - | D4 D4/D4 D4 D4/D4 Bb3 Bb3/Bb3 F4 . |"
                "F4/D4 A3/D4 F4/D4 A4/F4 D5/A4 F4/A4 D5 A4 | E4/G#4 B4/G#4 E4/G#4 B4/D5 E5 . . . |",
                ""}},
              {BELL,  // him, from far away
               {"", "", "", "", "", "",
                "A4 C5 E5 - D5 C5 G4 - | A4 - - - - - . . | A4 C5 E5 - D5 C5 G4 - | A4 - - - - - . . |"
                "D5 F5 A5 - G5 F5 C5 - | D5 - - - - - . . | G4 - Bb4 - D5 - F5 E5 | - - - - - - . . |",
                ""},
               1.2},
              {PLUCK, {"", gallop, "", "", "", "1 2 3 2/3 4 2 3 2 |", "", "1/2 3 4 3 1/2 3 5 4/3 |", "", gallop}, 0.6},
              {CHOIR,
               {"1+2+3 - - - 1+2+3 - - - |", "=A", "1+2+3 - - - - - - - |", "=A", "=A", "=A",
                "1+3 - 1+3 - 1+3 - 1+3 - |", "1+2+3 - - - - - - - | % | % | % | % | % | % | 1+2+3 . . . . . . . |",
                "1+2+3 - 1+2+3 - 1+2+3 - 1+2+3 - |", "=A"},
               0.5},
              {BASS,
               {"1 . . 1/1 1 . . 1/1 |", "1 . . 1 3 . . 1/1 |", "1 . 1 . 1 . 3 . |", "=A",
                "1 - - . 1 - - . | % | 1 . . 1/1 1 . . 1/1 | % |"
                "1 - - . 1 - - . | % | 1 . . 1/1 1 . . 1/1 | 1 . . . 1 . . . |",
                "1 . . 1 3 . 1 . |",
                "1 - 1 - 1 - 1 - | 1 - - - 3 - - - | 1 - 1 - 1 - 1 - | 1 - - - 3 - - - |"
                "1 - 1 - 1 - 1 - | 1 - - - 3 - - - | 1 - - - - - - - | 1 - - - - - . . |",
                "1 . . . 1 . . . | % | 1 . 1 . 1 . 1 . | % | 1 1 1 1 1 1 1 1 | % | % | 1 . 1/1 1 . . . . |",
                "1 1/1 1 1 1 1/1 1 1 |", "=B"},
               1.15},
              {KIT,
               {she_rides, she_dances,
                "ku u/u t u/u ks u/u t u/u | % | % | ku u/u t u/u ks s/s ks s/s |"
                "ku u/u t u/u ks u/u t u/u | % | s s/s s/s s s/s s/s s s/s | kx . ks . s . s . |",
                "kh h h kh/k sh h h kh/k | % | kh h o kh/k sh h o kh/k | % |"
                "kx h o kh/k sh o o kh/k | % | ku u/u t u/u ks u/u t t/t | kx . ks/s ks . . . . |",
                ". . w . . . w . | . . w . . w w . | kh h h kh/k sh h h kh/k | % |"
                ". . w . . . w . | . . w . . w w . | kh h h kh/k sh h h kh/k | k . . . s . . . |",
                "kh h h kh sh h kh h | % | % | kh h h kh sh h kh s/s |"
                "kh h h kh sh h kh h | % | % | kh h h kh s . . . |",
                "u . . . . . . . | % | % | u . . . u . . . |"
                "u . . . . . . . | % | u . . . u . . . | u . u . u . . . |",
                "u . . . u . . . | u . . . u . u . | u . u . u . u . | % |"
                "s . s/s s s . s/s s | % | s/s s/s s/s s/s s/s s/s s/s s/s | kx . ks/s ks . . . u/u |",
                "kx k/k s k/k kx k/k s k/k | kh k/k s k/k kh k/k s k/k | % | kh k/k s k/k ku u/u kt t/t |"
                "kx k/k s k/k kx k/k s k/k | kh k/k s k/k kh k/k s k/k | % | ku u/u kt t/t kx . . . |",
                she_dances},
               0.6}},
    .leads = 4,
    .dynamics = {0, 0.5, 0, 0.5, 0.5, 0, -1.5, 0, 1, 1},
    .room = 0.3,
};

// A she practises her motif. B climbs; in C she hums what it might have been. In D the pedals have his, and she does
// not notice. In E it comes back in bells, and breaks off.
constexpr Song her_alone{
    .tempo = 66,
    .level = -3.5,
    .bass = STAYS,
    .form = "ABCDAE",
    .chords = {"Faug Edim | Am | Faug Gm | Dm | Bb F | E | Dm E | Am |",
               "Caug Bdim | Am | Am Gm | F | Dm | Am | Dm F | E |", "F A7 | C7 | F A7 | Dm | Bb | F/A | Gm | E7 |",
               "Am | G Am G G | F | E7 | Am C | Dm | Bb | E7 |",
               "Faug Edim | Am F | Bbaug Adim | Dm | Faug Edim | Faug | Faug | Faug |"},
    .parts = {{ORGAN,
               {"A4 F4 C#4 - D4 E4 Bb4 - | A4 - - - - . E4/F4 G4/G#4 | A4 F4 C#4 - D4 E4 G4 F4 | - - - - - - . . |"
                "F4 D4 Bb3 - C4 D4 A4 G#4 | - - - - - - . . | A4 F4 D4 - C4 B3 G#3 A3 | - - - - - - . . |",
                "E5 C5 G#4 - A4 B4 F5 E5 | - - - - - . B4/C5 D5/B4 |"
                "C5 A4 E4 - F4 G4 D5 C5 | - - - - - . A4/B4 C5/C#5 |"
                "D5 - F5 - A5 - G5/A5 F5 | E5 - C5 - A4 - B4/C5 E5 | F5 - D5 - A4 - C5 B4 | - - - - G#4 - . . |",
                "",
                "E5 - - - - D5/E5 C5 B4 | - - - - - - . . | A4 - - - C5 - F5 E5 | - - - - G#4 - . . |"
                "A5 - - G5/A5 G5 - E5 F5 | - - - - D5 - A4 Bb4 | - - - - D5 - F5 E5 | - - - - D5 - B4 - |",
                "A4 F4 C#4 - D4 E4 Bb4 - | A4 - - - C5 - F5 - | D5 Bb4 F#4 - G4 A4 Eb5 - | D5 - - - - - . . |"
                "A4 F4 C#4 - D4 E4 Bb4 - | A4 F4 C#4 - D4 E4 . . | A4 F4 C#4 . . . . . | . . . . . . . . |"}},
              {GHOST, {"", "", her_song, ""}, 0.8, -1},
              {BELL,
               {"", "", ". . . . 4 . 5 . | . . . . . . 5 . |", "",
                "A5 F5 C#5 - D5 E5 Bb5 - | A5 - - - - - . . | D6 Bb5 F#5 - G5 A5 Eb6 - | D6 - - - - - . . |"
                "A5 F5 C#5 - D5 E5 Bb5 - | A5 F5 C#5 - . . . . | A5 F5 . . . . . . | . . . . . . . . |"},
               0.5},
              {ORGAN,
               {"F3 - - - E3 - - - | A2+E3 - - - - - . . | F3 - - - D3 - - - | D3+A3 - - - - - . . |"
                "Bb2 - - - F3 - - - | E3+B3 - - - - - . . | D3 - - - E3 - - - | A2+E3 - - - - - . . |",
                "C3 - - - D3 - - - | A2+C4 - - - - - . . | A2 - - - Bb2 - - - | F3+A3 - - - - - . . |"
                "D3+A3 - - - - - - - | C3+E4 - - - - - - - | D3 - - - F3 - - - | E3+G#3 - - - - - . . |",
                "1+2 - - - 1+2 - - - |", "",
                "F3 - - - E3 - - - | A2+E3 - - - F3 - - - | Bb2 - - - A2 - - - | D3+A3 - - - - - . . |"
                "F3 - - - E3 - - - | F3 - - - . . . . | . . . . . . . . | . . . . . . . . |"},
               0.5},
              {BASS,  // his motif, on the pedals
               {"", "", "",
                "A2 - C3 - E3 - - - | D3 - C3 - G2 - - - | A2 - C3 - F3 - - - | E3 - D3 - B2 - G#2 - |"
                "A2 - C3 - E3 - G3 - | F3 - D3 - A2 - - - | Bb2 - D3 - F3 - - - | E3 - - - E2 - - - |",
                ""},
               0.9},
              {CHOIR,
               {"", "", "",
                "1+2+3 - - - - - - - | 1+2+3 - 1+2+3 - 1+2+3 - - - | 1+2+3 - - - - - - - | % |"
                "1+2+3 - - - 1+2+3 - - - | 1+2+3 - - - - - - - | % | % |",
                "1+2+3 - - - 1+2+3 - - - | % | % | 1+2+3 - - - - - . . |"
                "1+2+3 - - - 1+2+3 - - - | 1+3 - - - . . . . | . . . . . . . . | % |"},
               0.3}},
    .leads = 2,
    .dynamics = {0, 0.5, -1.5, 0.5, 1.5},
    .room = 0.7,
};

// She has no company any more, so she is her own orchestra.
constexpr Song her_last{
    .tempo = 66,
    .level = -1,
    .bass = STAYS,
    .form = "AB",
    .bars = 4,
    .chords = {"Faug Edim | Am | Faug Gm | Dm |", "Bbaug Adim | E7 | Dm E | Am |"},
    .parts = {{ORGAN,
               {"A4 F4 C#4 - D4 E4 Bb4 - | A4 - - - - . E4/F4 G4/G#4 | A4 F4 C#4 - D4 E4 G4 F4 |"
                "- - - - - . A4/B4 C5/C#5 |",
                "D5 Bb4 F#4 - G4 A4 Eb5 D5 | - - - - B4/D5 B4 G#4/B4 E5/G#5 | A5 F5 D5 - G#5 E5 B4 A4 |"
                "- - - - - - . . |"}},
              {GHOST, {"", "D5 - - - Eb5 - - - | E5 - - - - - - - | F5 - - - E5 - - - | A5 - - - - - . . |"}, 0.6},
              {ORGAN,
               {"F3 - - - E3 - - - | A2+E3 - - - - - . . | F3 - - - D3 - - - | D3+A3 - - - - - . . |",
                "Bb2+F#3 - - - A2+Eb3 - - - | E3+B3 - - - - - - - | D3+A3 - - - E3+B3 - - - |"
                "A2+E3 - - - - - . . |"},
               0.5},
              {CHOIR,
               {"", "1+2+3 - - - 1+2+3 - - - | 1+2+3 - - - - - - - | 1+2+3 - - - 1+2+3 - - - | 1+2+3 - - - - - - - |"},
               0.5},
              {BASS, {"", "1 - - - 1 - - - |"}, 0.8},
              {KIT, {"", "u . . . u . . . | u . . . u . u u/u | u . . . u . u u/u | u . . . . . . . |"}, 0.5}},
    .leads = 2,
    .dynamics = {-1, 0.5},
    .room = 0.7,
    .once = true,
};

// A snare on every beat: nobody can march to it, but anybody can dance. In C both motifs sound at once again, and in a
// major key hers is a friendly one.
constexpr Song whole_at_last{
    .tempo = 168,
    .level = 1.5,
    .bass = DRIVES,
    .form = "ABCD",
    .chords = {"A A D E | A | A A D E | Bm | A C#m | D | A E | A |", "F#m | E | D | A | A | Bm | E7 | A E |",
               "F#m A D E | A | F#m A D E | F#m | Bm D G A | D | E7 | E7 |",
               "A A D E | A | A E | D | F#m | D | A E | A |"},
    .parts = {{LEAD,
               {"A4 C#5 E5 - D5 C#5 G#4 - | A4 B4 C#5 E5 A5 - - - |"
                "A4 C#5 E5 - D5 C#5 G#4 - | B4 C#5 D5 F#5 B5 - . A4/B4/C#5 |"
                "C#5 E5 A5 - G#5 F#5 C#5 - | D5 E5 F#5 A5 D6 - - A5/B5/C#6 |"
                "C#6 - A5 - B5 - G#5 A5 | - - - - - . . C#5/D5/E5 |",
                "F#5 - - A5 C#6 - B5 A5 | G#5 - E5 - B4 - . A4/B4/C#5 |"
                "D5 - - F#5 A5 - G#5 F#5 | E5 - - - - . C#5 D5 |"
                "E5 - A5 - C#6 - E5/A5/B5 D6 | - - B5 - F#5 - . D5/E5/F#5 |"
                "E5/G#5 B5/D6 E6 - D6 B5 D6 C#6 | - - - - B5 - . . |",
                "A4 C#5 E5 - D5 C#5 G#4 - | A4 - - - - - . . | A4 C#5 E5 - D5 C#5 G#4 - | A4 - - - C#5 - - - |"
                "D5 F#5 A5 - G5 F#5 C#5 - | D5 - - - F#5 - - - |"
                "E5 - G#5 - B5 - D6 - | E6/D6/B5 G#5/E5/D5 B4 . . . . E4/F#4/G#4 |",
                "A4 C#5 E5 - D5 C#5 G#4 - | A4 B4 C#5 E5 A5 - - - |"
                "C#5 E5 A5 - B5 A5 E5 F#5 | - A5 D6 - - - A5/B5/C#6 D6 |"
                "C#6 - A5 - F#5 - A5/B5/C#6 D6 | - - C#6 B5 A5 - F#5 A5 |"
                "- - C#6 - B5 - G#5 A5 | - - - - - - . . |"},
               1.1},
              {ORGAN,
               {"", "",
                "A5 F#5 C#5 - D5 E5 B5 - | A5 - - - - - . . | A5 F#5 C#5 - D5 E5 B5 - | A5 - - - F#5 - - - |"
                "D5 B4 F#4 - G4 A4 E5 - | D5 - - - A4 - - - | G#4 - B4 - E5 - G#5 - | D5 - - . . . . . |",
                "E4 - - - F#4 - G#4 - | E4 - - - C#5 - - - | A4 - - - G#4 - - - | A4 - - - F#4 - - - |"
                "A4 - - - C#5 - - - | F#4 - - - A4 - D5 - | E5 - - - D5 - B4 - | C#5 - - - - - . . |"},
               0.85},
              {BELL,
               {"A5 C#6 E6 - D6 C#6 G#5 - | . . . . . . 4'/5' 6' |"
                "A5 C#6 E6 - D6 C#6 G#5 - | . . . . . . 4'/5' 6' |"
                "C#6 - E6 - G#5 - C#6 - | . . . . . . 4'/5' 6' | C#6 - A5 - B5 - G#5 - | A5 - - - . . . . |",
                ". . 4 . 5 . 4' . |",
                ". . . . . . . . | . . . . 4/5/6 7 . . | . . . . . . . . | . . . . 4/5/6 7 . . |"
                ". . . . . . . . | . . . . 4/5/6 7 . . | . . . . . . . . | . . . . . . . . |",
                "A5 C#6 E6 - D6 C#6 G#5 - | . . . . . . 4'/5' 6' | . . 4 . 5 . 4' . | % |"
                "% | % | % | 4/5 4'/5' 6' - - - . . |"},
               0.8},
              {PLUCK, {"1 3 2 4/3 2 4 3/4 5 |", "1 2 3 4 5/4 3 4 2 |", "", "1/2 3 2/3 4 2/3 4 3/4 5 |"}, 0.55},
              {CHOIR,
               {"1+2+3 - - - 1+2+3 - 1+2+3 - |",
                "1+2+3 - - - - - - - | % | % | % | % | % | % | 1+2+3 - - - 1+2+3 - - - |",
                "1+2+3 - 1+2+3 - 1+2+3 - 1+2+3 - | % | % | % | % | % | % | 1+2+3 - - . . . . . |",
                "1+2+3 - - - 2+3+4 - 2+3+4 - | % | % | % | % | % | % | 1+2+3 - - - - - . . |"},
               0.5},
              {BASS,
               {"1 1 . 1 1 . 1 3 |", "1 . 1 1/1 3 . 1 . |",
                "1 - 1 - 1 - 1 - | % | % | % | % | % | % | 1 - - . . . . . |",
                "1 1 . 1 1 . 1 3 | % | % | % | % | % | % | 1 - - - - - . . |"},
               1.1},
              {KIT,
               {"kxs h sh kh sh kh sh h | khs h sh kh sh kh sh h | % | khs h sh kh sh s/s/s s s/s/s |"
                "khs h sh kh sh kh sh h | % | % | s/s/s s s/s/s s s/s/s s s t/u |",
                "kos h so kh so kh so h | % | % | kos h so kh so s/s/s s s/s/s |"
                "kos h so kh so kh so h | % | % | kx . s . s/s/s s t u |",
                "c . c . c . c . | % | % | c . c . c . c/c c |"
                "sc . sc . sc . sc . | % | s/s/s s s/s/s s s/s/s s s/s/s s | kx . s . . . . . |",
                "kxs h/h sh kh/h sh kh/h sh h/h | khs h/h sh kh/h sh kh/h sh h/h |"
                "% | khs h/h sh kh/h sh s/s/s s s/s/s |"
                "kxs h/h sh kh/h sh kh/h sh h/h | khs h/h sh kh/h sh kh/h sh h/h |"
                "s/s/s s s/s/s s s/s/s s t/t u/u | kx . . . . . . . |"},
               0.65}},
    .leads = 3,
    .dynamics = {0, 0.5, -0.5, 1},
    .room = 0.3,
    .once = true,
};

}
// In section G the two motifs fit because both strike on steps 1, 2, 3, 5, 6 and 7 while the
// chords F, A, Dm and C7 take two steps each. She has A and F where he has A and C, which all
// belong to F; then C# against E, both in A; then both have D, over Dm; and her Bb meets his G
// over C7. On step 6 her E and his C are just passing. In D her motif starts on A4, then C5, then
// E5, up three semitones and then four, and Faug, Abaug and Caug climb with it.
TUNE(demonqueenfight, the_queen);
// The form has six turns but there are five lines of chords, since A comes back before E: chords,
// notes and dynamics go by letter and not by turn. In E her motif falls to pieces over the last
// four bars. ORGAN plays six notes of it in bar 5, then five, then three, then none; BELL plays
// six, three, two and none. CHOIR and the low ORGAN stop halfway through bar 6, so the last notes
// stand alone, and bar 8 is all rests. In D BASS stretches his motif, A C E D C G, over two bars,
// where the_queen gives it one.
TUNE(thedemonqueenstest, her_alone);
// Sections here are four bars long, so bars is set to 4; the other songs write eight and leave it
// out. ORGAN opens with the first three bars of her_alone, note for note, but at the end of bar 4
// it runs A4, B4, C5, C#5 up to the D5 of section B. There her motif stands five semitones higher,
// over Bbaug in place of Faug. GHOST, CHOIR, BASS and KIT have nothing written for A and come in
// with B, as the dynamics go from -1 to 0.5. The form is two sections, eight bars in all, and once
// is set.
TUNE(demonqueenlaststand, her_last);
// Section C is section G of the_queen turned to major. In her motif F becomes F# and Bb becomes B;
// in his, C becomes C# and G becomes G#; the rest stays. The chords change to match, F#m, A, D and
// E for two steps each: her A and F# and his A and C# make F#m, C# and E lie in A, both have D
// over D, and B and G# lie in E. In the last bar of C the band stops after the third step, and on
// the eighth LEAD runs E4, F#4, G#4 alone into the A4 that opens D.
TUNE(supervuntaritheme, whole_at_last);
