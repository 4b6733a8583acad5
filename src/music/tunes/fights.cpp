// The devil's quiz show, demons, ice, police: whatever wants him flat.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// Four bars of eight slots each, which .bars states outright because the chord row holds a single
// Em and cannot show the length. The parts move in lockstep: GRIT twice, an octave apart, and BASS
// an octave lower still, all run E, G, A, Bb in the first bar and land on a held B in the second.
// Move one landing and the others must move too, down to the KIT, whose kx falls on the same first
// slot.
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

// Each string in a part belongs to one letter of .form, and "=A" points back to the first one. The
// tune's D row is spelled out because it varies A: bars 1, 3, 4 and 7 differ, for instance bar 3
// goes from E4, G4 up to E5, G5. The chords, chops, bass and drums of D are still A's, so a change
// to A's harmony has to suit both tunes. A slash puts two strokes in one slot and keeps the bar at
// eight: the KIT's last bar in C has four single s and four s/s, twelve strokes in all.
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

// The rows stand in letter order, not in playing order: .form plays six sections from four rows,
// so A sounds first and fourth, B second and last, and an edit to either is heard twice a round.
// In C the first GRIT part drops to the third octave and leaves the top to the WHISTLE, then its
// last bar runs up and down the notes of B7: B, D#, F#, A. The second GRIT part strikes on slots
// 1, 4 and 7, a grouping of 3+3+2 that pulls against the even eights.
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
          0.4},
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

// Many bars carry two chords, and the second takes over at slot 5. Bar 4 of A shows it: over "Em
// F#" the GRIT plays G3 and B3 in the first half, F#3 and A#3 in the second. The CHOIR strikes on
// slots 1 and 5 for the same reason, so a chord change moved elsewhere would clash with both. A
// ends on F#, which wants to go on, and B brings it home to Bm. The KIT has one row for both
// sections.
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
// Taken from the song above while compiling, so it must stand below it, and every edit to
// blue_demon carries over into whatever this keeps of it. The cut has to stay usable in a constant
// expression.
constexpr Song blue_demon_start = blue_demon.cut(1, 8);

// D is A over again in chords, GRIT, BASS and KIT; only the BELL has a row of its own there, and
// that row is what sets the last section apart. The harmony leans on Em against F, a semitone
// apart. In C the KIT builds up: two strokes a bar for four bars, then four a bar, then a last bar
// of four s, two s/s, t and u, which makes ten strokes in eight slots.
constexpr Song stamping_ice{
    .tempo = 144,
    .form = "ABCD",
    .chords = {"Em | F | Em | F | Em | F | B7 | Em |", "Em | C | D | B | Em | F | B7 | Em |",
               "Em | F | Em | F | G | F | B | B7 |", "=A"},
    .parts = {{GRIT,
               {"E4 . B3 . E4 F#4 G4 . | F4 . C4 . F4 - E4 . | E4 . B3 . E4 G4 B4 . | A4 . F4 . C5 - A4 . |"
                "E5 . B4 . G4 F#4 E4 . | F4 . A4 . C5 - A4 . | B4 . F#4 . D#4 F#4 A4 . | G4 . F#4 . E4 - . . |",
                "E3 . E3 . G3 . B3 . | C4 . C4 . G3 . E3 . | D4 . D4 . A3 . F#3 . | B3 . B3 . F#3 . D#3 . |"
                "E3 . E3 . G3 . B3 . | F3 . F3 . A3 . C4 . | B3 . B3 . D#4 . F#4 . | E4 . E4 . E4 . . . |",
                "E3 . . . E3 . . . | F3 . . . F3 . . . | E3 . . . E3 . G3 . | F3 . . . F3 . A3 . |"
                "G3 . . G3 . . B3 . | F3 . . F3 . . A3 . | B3 . D#4 . F#4 . D#4 . | B3 D#4 F#4 A4 B4 A4 F#4 D#4 |",
                "=A"}},
              {BELL,
               {". . . . . . . . | . . . . . . C6 A5 | . . . . . . . . | . . . . . . C6 F5 |",
                "B5 - G5 - E5 - F#5 - | G5 - E5 - C5 - - - | A5 - F#5 - D5 - E5 - | F#5 - D#5 - B4 - - - |"
                "B5 - G5 - E5 - G5 - | C6 - A5 - F5 - - - | B5 A5 F#5 D#5 A5 F#5 D#5 B4 | E5 - - - . . . . |",
                "B5 . G5 . E5 . B4 . | C6 . A5 . F5 . C5 . | B5 . G5 . E5 . B4 . | C6 . A5 . F5 . C5 . |"
                "D6 . B5 . G5 . D5 . | C6 . A5 . F5 . C5 . | F#5 - - - B5 - - - | A5 - - - D#5 - - - |",
                "B5 - - - G5 - E5 - | A5 - - - C6 - A5 - | G5 - - - B5 - G5 - | F5 - A5 - C6 - - - |"
                "B5 - - - G5 - E5 - | C6 - - - A5 - F5 - | D#5 - F#5 - A5 - B5 - | E5 - - - . . . . |"},
               0.8},
              {BASS, {"1 . 1 . 1 . 1 . |", "1 . 1 . 3 . 1 . |", "1 . . . 1 . . . |", "=A"}, 1.2},
              {KIT,
               {"ku . s . ku . s . | % | % | ku . s . k s s . | ku . s . ku . s . | % | % | ku . s . s s t u |", "=A",
                "ku . . . ku . . . | % | % | % | ku . s . ku . s . | % | ku . ku . ku . ku . | s s s s s/s s/s t u |",
                "=A"},
               0.75}},
    .room = 0.4,
};

// BASS and PLUCK interlock in A and B: the bass takes slots 1, 3, 5 and 7, the chords take 2, 4, 6
// and 8, so shifting either one fills the gaps of the other. In C the REED moves the chords onto
// the odd slots and the bass slows to two notes a bar. The tune in D is A an octave up, except
// that bar 3 ends on C6 and the last two bars stay at A's pitch, which drops the line from G5 to
// G4 before it climbs home.
constexpr Song siren_march{
    .tempo = 148,
    .form = "ABCD",
    .chords = {"Cm | Cm | Cm | Cm G | Fm | G7 | G7 | Cm |", "Cm | Bb | Eb | Bb | Fm | Cm G | Cm | G |",
               "Ab | Eb | Bb | Cm | Ab | Eb | D7 | G7 |", "=A"},
    .parts = {{LEAD,
               {"G4 - Eb4 - G4 - Eb4 - | C4 C4 Eb4 F4 F#4 - G4 . | G4 - Eb4 - G4 - Eb4 - | C4 C4 D4 Eb4 D4 - . . |"
                "Ab4 - F4 - Ab4 - F4 - | D4 D4 F4 G4 B4 - G4 . | G4 - B4 - D5 - F5 - | Eb5 - D5 - C5 . . . |",
                "C5 - - Eb5 G5 - F5 Eb5 | D5 - Bb4 - F4 - . . | Eb5 - - G5 Bb5 - Ab5 G5 | F5 - - - - - . . |"
                "Ab5 - G5 F5 C5 - F5 - | G5 - F5 Eb5 D5 - B4 - | C5 D5 Eb5 F5 F#5 - G5 - | G5 . G5 . G5 . . . |",
                "Ab4 - C5 - Eb5 - - - | G5 - Eb5 - Bb4 - - - | F5 - D5 - Bb4 - D5 - | C5 - - - - - . . |"
                "Ab4 - C5 - Eb5 - F5 - | G5 - Bb5 - G5 - Eb5 - | F#5 - A5 - C6 - A5 - | G5 - F5 - D5 - B4 - |",
                "G5 - Eb5 - G5 - Eb5 - | C5 C5 Eb5 F5 F#5 - G5 . | G5 - Eb5 - G5 - C6 - | C5 C5 D5 Eb5 D5 - . . |"
                "Ab5 - F5 - Ab5 - F5 - | D5 D5 F5 G5 B5 - G5 . | G4 - B4 - D5 - F5 - | Eb5 - D5 - C5 . . . |"}},
              {REED,
               {"", "", "1+2+3 . 1+2+3 . 1+2+3 . 1+2+3 . |",
                "C4 - - - Eb4 - - - | G4 - - - - - . . | Eb4 - - - G4 - - - | Eb4 - - - D4 - - - |"
                "F4 - - - Ab4 - - - | G4 - - - F4 - - - | D4 - - - G4 - - - | G4 - F4 - Eb4 . . . |"},
               0.6},
              {PLUCK, {". 1+2+3 . 1+2+3 . 1+2+3 . 1+2+3 |", "=A", "", "=A"}, 0.5},
              {BASS, {"1 . 3 . 1 . 3 . |", "1 . 3 . 1 . 2 . |", "1 - - - 3 - - - |", "=A"}, 1.1},
              {KIT,
               {"k . s/s s k . s . | k . s/s s k s/s s s | % | k . s . s/s s/s s . |", "=A",
                "kh . s . kh . s/s s | % | % | % | % | % | k . s s k . s s | s/s s/s s/s s/s s s t u |", "=A"},
               0.6}},
    .room = 0.25,
};

// The alarm swings between two notes six semitones apart, C and Gb, and keeps that gap when it
// shifts: Db to G, D to Ab, B to F. The bass follows with C3, Db3, D3 and G2 and is spelled in
// note names because the lone Cm in .chords has no Db or D to give. Where a bar is broken over two
// string literals, the compiler joins them with nothing between, so the space before the closing
// quote is needed; without it ". B2" would run together as ".B2".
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

// The songs sit in an unnamed namespace, so no other file can reach them by name; these lines are
// where they are tied to the names on the left.
TUNE(yellowdevilbossbattleintro, quiz_opening);
TUNE(yellowdevilbossbattle, quiz_show);
// Both names play the same table, so the two cannot be changed apart without a second song.
TUNE(yellowdevilfight, hungry);
TUNE(snd_yellowdevilfighttheme, hungry);
TUNE(snd_demonboss, blue_demon);
TUNE(snd_demonbossfightstart, blue_demon_start);
TUNE(snd_icebossfight, stamping_ice);
TUNE(snd_slaytheevil, siren_march);
TUNE(hell, prison_alarm);
