// The story's beginning and its ends; some of them are good ones.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// The bell sets out a figure that two other songs take up: A C E, D C G in A minor has the shape
// of C E G, F E B, which opens friends_join and returns in lullaby, so a changed note here breaks
// the likeness. The chord text has one bar while both bell parts have two, which .bars = 2 counts.
// A bar has eight steps here, and notes joined by a slash share one: F3 . C4 . E4/A4 C5/E5 A5 -
// comes to eight. Two bars of four beats at 100 a minute make 4.8 seconds, without the ring.
constexpr Song year{
    .tempo = 100,
    .level = -1,
    .form = "A",
    .bars = 2,
    .chords = {"Am"},
    .parts = {{BELL, {"A4 C5 E5 - D5 C5 G4 - | A5 - - - - - - - |"}},
              {BELL, {"A3 . . . G3 . . . | F3 . C4 . E4/A4 C5/E5 A5 - |"}, 0.5}},
    .room = 0.6,
    .once = true,
    .ring = 1.2,
};

// Neighbouring string literals join into one, so the three lines of the LEAD are a single text of
// eight bars, as long as the chord line; a comma between them would make three sections in a song
// whose form has only A. The PLUCK falls on the even steps, between the bass notes, and % stands
// for the bar before, six times here, to fill the eight bars. In the last bar all four parts
// strike on steps one and three and then stop together. Thirty-two beats at 160 a minute last 12
// seconds.
constexpr Song out_of_bed{
    .tempo = 160,
    .bass = WALKS,
    .form = "A",
    .chords = {"C | G C | Dm | G C | C/E | G | C G | C |"},
    .parts = {{LEAD,
               {"G4 G4 C5 - E5 - G5 - | F5 E5 B4 - C5 - . . | A4 A4 D5 - F5 - A5 - | G5/F5 E5/D5 C5 B4 C5 - . . |"
                "E5 . E5/F5 E5 G5 . E5 . | F5 . D5/E5 D5 B4 . G4 . | C5/D5 E5/F5 G5 C6 B5/A5 G5/F5 D5 B4 |"
                "C5 . C6 . . . . . |"}},
              {PLUCK, {". 1+2+3 . 1+2+3 . 1+2+3 . 1+2+3 | % | % | % | % | % | % | 1+2+3 . 2+3+4 . . . . . |"}, 0.55},
              {BASS,
               {"1 . 3 . 1 . 3 . | 1 . 3 . 1 . . . | 1 . 3 . 1 . 3 . | 1 . 3 . 1 . . . |"
                "1 . 1 . 1 . 1 . | 1 . 2 . 3 . 2 . | 1 . 3 . 1 . 3 . | 1 . 1 . . . . . |"}},
              {KIT,
               {"kh h s k h k sh h | kh h s k s/s s . . | kh h s k h k sh h | kh h s k s/s s . . |"
                "kh h s k h k sh h | % | kh h sh h s s t u | kx . ks . . . . . |"},
               0.7}},
    .room = 0.2,
    .once = true,
};

// In A it stands in the door. In B it is in the room.
constexpr Song terror{
    .tempo = 90,
    .form = "AB",
    .bars = 4,
    .chords = {"Bdim | Edim/Bb | Bdim | Cdim |", "Ddim | Bdim | G#dim7 | Fdim7 |"},
    .parts = {{CHOIR,
               {"B4 - F5 - B5 - F5 - | Bb4 - - - - - - - | B4 - F5 - B5 - F5 - | C5 - - - - - - - |",
                "D5 - G#5 - D5 - G#5 - | B4 - F5 - B4 - F5 - | B5 - Bb5 - G#5 - F5 - | D5 - - - B4 - - - |"},
               1.2},
              {GHOST, {"", "B5 - - - - - - - | D6 - - - - - - - | F6 - - - D6 - - - | B5 - - - G#5 - - - |"}, 0.7},
              {CHOIR,
               {"B3+D4+F4 . B3+D4+F4 . B3+D4+F4 . . . | Bb3+E4 - - - - - - - | B3+D4+F4 . B3+D4+F4 . B3+D4+F4 . . . |"
                "C4+F#4 - - - - - - - |",
                "D4+F4+G#4 . D4+F4+G#4 . D4+F4+G#4 . . . | B3+D4+F4 . B3+D4+F4 . B3+D4+F4 . . . |"
                "B3+F4+G#4 - - - - - - - | G#3+D4+F4 - - - - - - - |"},
               0.9},
              {BASS,
               {"B2 . B2 . B2 . . . | Bb2 - - - - - - - | B2 . B2 . B2 . . . | C3 - - - - - - - |",
                "D3 . D3 . D3 . D3 . | B2 . B2 . B2 . B2 . | G#2 - - - G#2 - - - | F2 - - - F2 - - - |"},
               1.1},
              {KIT,
               {"u . u . u . . . | . . . . . . u u | u . u . u . . . | . . . . . . . . |",
                "u . u . u . u/u u | u . u . u . u/u u | u . u . u . u . | u/u u u/u u u/u u/u t t |"},
               0.8}},
    .leads = 2,
    .dynamics = {-2, 1},
    .room = 0.5,
};

// A and B the island speaks to itself, in the bass. C is a bell from the other shore, D somebody who answers it, and in
// E the island has learnt to sing.
constexpr Song lonely_island{
    .tempo = 60,
    .level = -4,
    .bass = STAYS,
    .form = "ABCDE",
    .chords = {"Bm | Em F | Bm | F# | Em | F# | C | F# |", "D | G F# | Em | F# | Bm | Em F | F# | Bm |",
               "G | D | Em | Bm | G | C | Em | F# |", "Em | Bm | C | G | Am | Em | F#sus4 | F# |", "=A"},
    .parts = {{BASS,
               {"B3 - - F#3 - - G3 - | E3 - - - F3 - - - | B3 - - F#3 - - D4 - | C#4 - - B3 A#3 - - - |"
                "G3 - - B3 - - E3 - | F#3 - - - . E3/F#3 G3/A#3 B3 | C4 - - G3 - - E3 - | F#3 - - - - - . . |",
                "D4 - - B3 - - A3 - | G3 - - - F#3 - - - | G3 - - B3 - - E4 - | C#4 - - - A#3 - F#3/A#3 C#4 |"
                "B3 - - F#3 - - G3 - | E3 - - - F3 - - E3/F3 | F#3 - - A#3 - - C#4 - | B3 - - - - - . . |",
                ""}},
              {REED,
               {"", "", "",
                "A4>B4 - - G4 - - A4 - | F#4 - - - D4 - . D4/F#4 | E4 - - G4 - - C5 - | B4 - - - . G4/A4 B4 D5 |"
                "B4>C5 - - A4 - - E4 - | G4 - - . B4 - - E5 | - - F#5 - C#5 - - B4 | A#4 - - - - - . . |",
                ""},
               0.8},
              {SOFT,
               {"", "", "", "",
                "B4 - - F#4 - - G4 - | E4 - - - F4 - . F4/A4 | B4 - - F#4 - - D5 - | C#5 - - - A#4 - . F#4/A#4 |"
                "G4 - - B4 - - E5 - | F#5 - - - C#5 . F#4/A#4 C#5 | C5 - - G4 - - E4 - | F#4 - - - - - . . |"}},
              {BELL,
               {". . . . . . . . | . . . . . . B5 - | . . . . . . . . | . . . . F#5 - - - |"
                ". . . . . . . . | . . . . . . A#5 - | . . . . G5 - - - | . . . . . . . . |",
                ". . . . D5 - F#5 - | . . . . . . . . | . . . . B5 - G5 - | . . . . . . . . |"
                ". . . . . . D6 - | . . . . C6 - - - | . . . . . . . . | . . . . F#5 - - - |",
                "D5 - - F#5 B5 - - A5 | - - - F#5 D5 - - - | E5 - - G5 B5 - - G5 | F#5 - - - - - D5/F#5 A5/B5 |"
                "- - - A5 G5 - D5 - | E5 - G5 - C6 - - - | B5 - G5 - E5 - C#5 - | A#4 - - - C#5 - - - |",
                ". . . . . . B5 - | . . . . F#5 - - - | . . . . . . . . | . . . . D6 - B5 - |"
                ". . . . . . . . | . . . . . . G5 - | . . . . . . . . | . . . . F#5 - C#5 - |",
                ". . . . D5 - B5 - | . . . . A5 - F5 - | . . . . D5 - F#5 - | . . . . F#5 - C#6 - |"
                ". . . . B5 - G5 - | . . . . A#5 - F#5 - | . . . . G5 - C6 - | . . . . A#5 - - - |"},
               0.55},
              {CHOIR,
               {"", "1+2 - - - 1+2 - - - |", "1+3 - - - - - - - |", "",
                "1+2 - - - 1+2 - - - | 1+2+3 - - - 1+2+3 - - - |"},
               0.3},
              {BASS,
               {"B2 - - - - - - - | E3 - - - A2 - - - | B2 - - - - - - - | F#2 - - - - - - - |"
                "E3 - - - - - - - | F#2 - - - - - - - | C3 - - - - - - - | F#2 - - - - - - - |",
                "D3 - - - - - - - | G2 - - - F#2 - - - | E2 - - - - - - - | F#2 - - - - - - - |"
                "B2 - - - - - - - | E3 - - - A2 - - - | F#2 - - - - - - - | B2 - - - - - - - |",
                "", "1 - - - - - 3 - |", "=A"},
               0.6},
              {KIT,  // surf
               {"", "", "", "u . . . . . . . | . . . . b . . b |", "u . . . . . u . | . . . . b . b b |"},
               0.3}},
    .leads = 3,
    .dynamics = {0, 1, 2.5, 0, -1.5},
    .room = 0.8,
};

// Each bar has six steps, the number in .signs, and a new bar must keep to it. The tempo counts
// quarters: 108 of them are 216 eighths, or 72 groups of three. Three sections of eight bars are
// 48 such beats, 40 seconds in all. The sections build up: in A the bass plays once a bar and the
// drum is silent, in B both play twice, and in C the drum strikes four times and the whistle
// joins, until the last bar thins out. .dynamics climbs with them from -1.5 to 1.
constexpr Song sea_ride{
    .tempo = 108,  // two beats of three eighths in a bar, 72 a minute
    .level = -1,
    .bass = WALKS,
    .form = "ABC",
    .chords = {"G | G | G | D | C | Am | G D | G |", "G | G | C | D | C | D | Em C | D |",
               "G | G | G | C | C | D | G | G |"},
    .parts = {{PLUCK,
               {"G4 - B4 C#5>D5 - C5 | B4 - F#4 G4 - . | G4 - B4 D5/E5 D5 E5 | D5 - - A4 - B4/A4 |"
                "G4 - C5 E5 - D5/E5 | E5 - C5 A4 - . | B4 - D5 C5/D5 C5 A4 | G4 - - - . . |",
                "D5 - G5 B5 - A5/B5 | G5 - E5 B4 - . | C5 - E5 G5/A5 G5 E5 | F#5 - - D5 - D5 |"
                "E5 - G5 C6 - B5/C6 | A5 - F#5 D5 - . | G5 - F#5/G5 E5 - C5 | D5 - - - - D5/F#5 |",
                "G5 - B4 D5 - C5 | B4 - F#4 G4 - . | G4 - B4 D5/E5 D5 G5 | E5 - - C5 - D5 |"
                "E5 - D5/E5 C5 - B4 | A4 - D5 F#5 - A5 | G5/A5 G5 D5 B4 - F#4 | G4 - - - . . |"},
               1.4},
              {REED,
               {". 1+2+3 1+2+3 . 1+2+3 1+2+3 |",
                "D5 - - - - - | B4 - - - - - | E4 - - G4 - - | A4 - - - - - |"
                "G4 - - - - - | F#4 - - A4 - - | B4 - - G4 - - | A4 - - F#4 - - |",
                ". 1+2+3 1+2+3 . 1+2+3 1+2+3 | % | % | % | % | % | % | 1+2+3 - - - . . |"},
               0.55},
              {WHISTLE,
               {"", "",
                "B5 - - - - G5 | D5 - - G5 - - | B5 - - - - A5 | G5 - - E5 - - |"
                "G5 - - - - E5 | F#5 - - A5 - D6 | B5 - - G5 - D5 | G5 - - - . . |"},
               0.5},
              {BASS, {"1 - . . . . |", "1 - . 3 - . |", "1 - . 3 - . | % | % | % | % | % | % | 1 - - - . . |"}, 1.1},
              {KIT, {"", "b . . b . . |", "b . b b . b | % | % | % | % | % | % | b . . . . . |"}, 0.35}},  // the oars
    .dynamics = {-1.5, 0, 1},
    .signs = 6,
    .room = 0.3,
    .once = true,
};

// The parts name their notes instead of counting chord tones, so the chord line and the choir have
// to be changed together: F3+A3+C4+E4 is the Fmaj7 of the first bar, F3+A3+C#4 the Faug of the
// third. That third bar holds two chords, and the choir changes on its fifth step, where the low
// bass goes from F2 to E2. In the last bar every part holds for five steps and rests for three, so
// they all end at once. Sixteen beats at 44 a minute take just under 22 seconds.
constexpr Song one_chord{
    .tempo = 44,
    .level = -2.5,
    .form = "A",
    .bars = 4,
    .chords = {"Fmaj7 | Em7b5 | Faug Em7b5 | Am |"},
    .parts = {{BASS, {"A3 F3 C4 - E4 - - - | Bb3 - - - - - - - | A3 F3 C#4 - D4 E4 Bb3 - | A3 - - - - . . . |"}},
              {CHOIR,
               {"F3+A3+C4+E4 - - - - - - - | E3+Bb3+D4 - - - - - - - | F3+A3+C#4 - - - E3+Bb3+D4 - - - |"
                "A3+C4+E4 - - - - . . . |"},
               0.55},
              {BASS, {"F2 - - - A2 - - - | E2 - - - - - - - | F2 - - - E2 - - - | A2 - - - - . . . |"}, 0.8}},
    .room = 0.8,
    .once = true,
};

// One begins, and in D everybody is there. E is the morning without any hurry, F whoever is missing, G the way home.
constexpr Song friends_join{
    .tempo = 92,
    .level = -1.5,
    .form = "ABCDEFGD",
    .chords = {"C G | C | C Am | G7 | C G | F | C/G G | C |", "C | F | G | C | Am | G7 | C G | C |",
               "Am C | Am | F | G | F | Dm | C G | G |", "C G | C | C Am | G7 | C G | F | C/G G | C |",
               "F | C/E | Dm | Am | F | C/E | Dm7 | G |", "Am | Am/G | F | C/E | Dm | Am/C | Bb | G |",
               "F | G | Em | Am | F | G | C/G | G7 |"},
    .parts = {{SOFT,
               {"C4 E4 G4 - F4 E4 B3 - | C4 - E4 - G4 - C5 - | E5 - - D5 C5 - A4 - | B4 - - - . G4/A4 B4 D5 |"
                "E5 - C5 - D5 - B4 - | A4 - C5 - F5 - - . | E5 - - C5 D5 - C5/D5 B4 | D5/C5 - - - - - . . |",
                "E5 - - D5/E5 C5 - G4 - | A4 - C5 - G5/F5 - - - | D5 - - C5/D5 B4 - G4 - | E4 - G4 - C5 - - . |"
                "A4 C5 E5 - - D5 C5 E5 | D5 - B4 - F5 - - D5 | E5 - C5 - D5 - B4 - | C5 - - - - . E4/F4 G4 |",
                "A4 C5 E5 - - D5 E5 G5 | - - E5/F5 E5 C5 - A4 - | F5 - - E5 C5 - A4 C5 | D5 - - - B4 - . G4 |"
                "A4 C5 F5 - - E5 F5 A5 | - - F5/G5 F5 D5 - . F5 | E5 - G5 - D5 - F5 D5 | G5 - - - - . G4/A4 B4 |",
                "C5 E5 G5 - F5 E5 B4 - | C5 - D5/E5 F5 G5 - C6 - | G5 - - E5 C5 - E5 A5 | - - G5 - D5 - . B4 |"
                "E5 G5 C6 - B5 G5 D5 - | A5 - - G5/A5 F5 - C5 A4 | E5 - C5/D5 E5 D5 - B4 D5 | D5/C5 - - - - - . . |",
                "", "",
                "A4 - C5 F5 - - E5 C5 | D5 - - - B4 . G4 B4 | - - E5 - G5 - F5/G5 F5 | E5 - - - D5/C5 - . . |"
                "A4 C5 F5 A5 - - G5 A5 | - G5 - D5 B4 . G4 B4 | C5 - E5 G5 - - F5/E5 C5 | F5 - D5 - B4 - G4/A4 B4 |"}},
              {WHISTLE,
               {"", "", "", "",
                "A5 - - G5 F5 - C5 - | G5 - E5 - D5/C5 - - . | F5 - - E5/F5 D5 - A4 D5 | - C5 - - - - . . |"
                "A5 - - C6 - A5 G5 F5 | G5 - E5/F5 E5 C5 - . E5 | F5 - A5 - - G5 F5 D5 | A5/G5 - - - - - . . |",
                ""},
               0.95},
              {REED,
               {"", "", "", "", "",
                "A4 C5 E5 - D5 C5 G4 - | A4 - - - - - . . | F4 A4 C5 - - A4 F4 - | G4 - - - - - . . |"
                "D4 F4 A4 - - F4 D4 - | E4 - A4 - C5 - E5 - | D5 - - - Bb4 - F4 . | G4 - - - B4 - D5 . |",
                ""},
               1.1},
              {BELL,  // a friend comes in half a bar later, then with the whole tune
               {"", ". . . . 4 . 5 . | . . . . 5 . 4 . |", ". . 3 . 4 . 5 . |",
                "G5 - - - D5 - - - | E5 - G5 - E5 - G5 - | E5 - G5 - E5 - C5 - | D5 - B4 - G4 - - - |"
                "E5 - G5 - D5 - G5 - | C5 - F5 - A5 - C6 - | E5 - G5 - B4 - D5 - | E5 - G5 - C6 - . . |",
                "1 . 2 . 3 . 4 . | . . 4 . 3 . 2 . |", ". . . . . . 4 . | . . . . 5 . 4 . |", "1 2 3 4 5 4 3 2 |"},
               0.5},
              {ORGAN,
               {"", "", "1+2+3 - - - 1+2+3 - - - | 1+2+3 - - - - - - - |",
                "E4 - - - D4 - - - | E4 - - - G4 - - - | E4 - - - C4 - - - | D4 - - - F4 - - - |"
                "G4 - - - D4 - - - | F4 - - - C4 - - - | E4 - - - D4 - - - | E4 - - - - - . . |",
                "1+2+3 - - - 1+2+3 - - - | 1+2+3 - - - - - - - |"},
               0.45},
              {CHOIR, {"", "", "", "1+2+3 - - - 1+2+3 - - - |", "", "", "1+2+3 - - - 1+2+3 - - - |"}, 0.6},
              {BASS,
               {"1 - - - 1 - - - | 1 - - - - - . . |",
                "1 - - - 3 - - - | % | % | % | % | % | 1 - - - 1 - - - | 1 - - - 3 - - - |", "1 - - - 3 - 1 - |",
                "1 - - 1 3 - 1 - | % | % | % | % | % | 1 - - 1 1 - 1 - | 1 - - 1 3 - 1 - |", "", "1 - - - - - - - |",
                "1 - - - 3 - 1 - |"},
               0.9},
              {KIT, {"", "", "b . . . b . b . |", "kb . b . kb . b . |", "", "", "b . b . b . b . |"}, 0.4}},
    .leads = 3,
    .dynamics = {0, 0, 0, 0.5, 0, 0, 0},
    .room = 0.45,
};

// The last credits play to it, and no key hurries them. So its last chord falls when the curtain is up, and after a
// dark pause his motif comes with the title.
constexpr Song lullaby{
    .tempo = 69,
    .level = -4,
    .bass = STAYS,
    .form = "ABCDEFG",
    .chords = {"C | G7 G7 G7 C | F | C G | C | Am | G7 | C |", "Am | Em | Dm | G | C/E | F | G7 | C G |",
               "C | G C | F | C G | C | F | G7 | C |", "F | C/E | Dm | C | F | G | Am | G |",
               "C G | Am | F | G | C G | Am | Dm | G7 |", "C | G7 G7 G7 C | F | C G | C | F | G7 | C |", "C"},
    .parts = {{BELL,
               {"C5 - E5 - G5 - - - | F5 - E5 - B4 - C5 - | A4 - C5 - F5 - - - | E5 - - - D5 - G4 - |"
                "E5/-/D5 -/C5/- G4 - C5 - - - | E5/-/D5 -/C5/- A4 - E5 - - - | F5/-/D5 -/B4/- G4 - F5 - D5 - |"
                "C5 - - - - - . . |",
                "E5 - - - C5 - A4 - | B4 - - - G4 - B4 - | D5 - F5 - - - A4 - | G4 - - - - - . . |"
                "E5/-/F5 -/E5/- G5 - - - E5 - | C5/-/D5 -/C5/- A4 - - - F4 - | G4 - B4 - D5 - F5 - |"
                "E5 - - - D5 - - - |",
                "G5/-/F5 -/E5/- C5 - E5 - - - | D5/-/C5 -/B4/- G4 - C5 - - - | F5/-/C5 -/A4/- C5 - F5 - - - |"
                "E5 - C5 - B4 - D5 - | G5/-/F5 -/E5/- C5 - E5 - - - | A4 - C5 - F5 - - - |"
                "D5/-/C5 -/B4/- G4 - D5 - B4 - | C5 - - - - - . . |",
                "",
                "C5 E5 G5 - F5 E5 B4 - | C5 - - - A4 - E5 - | F5 - A5 - A5/-/G5 -/F5/- C5 - | D5 - - - B4 - G4 - |"
                "E5 G5 C6 - B5 G5 D5 - | C5 - E5 - A5 - - C6 | - - A5 - F5 - D5 - | G5/-/F5 -/D5/- B4 - G4 - - - |",
                "C5 - E5 - G5 - - - | F5 - E5 - B4 - C5 - | A4 - C5 - F5 - - - | E5 - - - D5 - G5 - |"
                "E5 - G5 - C6 - - - | A5/-/G5 -/F5/- C5 - A4 - - - | D5 - F5 - B4 - D5 - | C5 - - - - - - - |",
                ". . . . . . . . | % | . . C5 E5 G5 - F5 E5 | B4 - C5 - - - - - | . . . . . . . . | % | % | % |"}},
              {SOFT,  // while the names go by, somebody hums
               {"", "", "",
                "C5 - A4 - F4 - A4 - | G4 - E4 - G4 - C5 - | D5 - F5 - E5 - D5 - | C5 - - - G4 - - - |"
                "A4 - C5 - F5 - - E5 | D5 - B4 - G4 - - B4 | C5/-/E5 -/A5/- - - G5 - E5 - | G5 - - - - - . . |",
                "",
                "C4 - E4 - G4 - - - | F4 - E4 - B3 - C4 - | A3 - C4 - F4 - - - | E4 - - - D4 - G4 . |"
                "E4 - G4 - C5 - - - | A4/-/G4 -/F4/- C4 - A3 - - . | D4 - F4 - B3 - D4 - | C4 - - - - - - - |",
                ""},
               0.55},
              {ORGAN,
               {"1+2 - - - - - - - | 1+2 - - - - - 1+2 - | 1+2 - - - - - - - | 1+2 - - - 1+2 - - - |"
                "1+2 - - - - - - - | % | % | % |",
                "1+2+3 - - - - - - - | % | % | % | % | % | % | 1+2+3 - - - 1+2+3 - - - |",
                "1+2 - - - - - - - | 1+2 - - - 1+2 - - - | 1+2 - - - - - - - | 1+2 - - - 1+2 - - - |"
                "1+2 - - - - - - - | % | % | 1+2 - - - - . . . |",
                "1+2 - - - - - - - |", "",
                "1+2+3 - - - - - - - | 1+2+3 - - - - - 1+2+3 - | 1+2+3 - - - - - - - | 1+2+3 - - - 1+2+3 - - - |"
                "1+2+3 - - - - - - - | % | % | % |",
                ""},
               0.35},
              {BELL,
               {"", "1 . 2 . 3 . 2 . |", "1 . . . 3 . . . | % | % | % | % | % | % | 1 . . . . . . . |",
                "1 . 3 . 4 . 3 . |", "", "1 . 2 . 3 . 4 . | % | % | % | % | % | % | 1 . . . . . . . |", ""},
               0.3},
              {CHOIR,
               {"", "", "", "", "",
                "1+3 - - - - - - - | 1+3 - - - - - 1+3 - | 1+3 - - - - - - - | 1+3 - - - 1+3 - - - |"
                "1+3 - - - - - - - | % | % | % |",
                ""},
               0.35},
              {BASS,
               {"1 - - - - - - - | 1 - - - - - 1 - | 1 - - - - - - - | 1 - - - 1 - - - |"
                "1 - - - - - - - | % | % | % |",
                "1 - - - 3 - - - | % | % | % | 1 - - - - - - - | 1 - - - 3 - - - | % | % |",
                "1 - - - - - - - | 1 - - - 1 - - - | 1 - - - - - - - | 1 - - - 1 - - - |"
                "1 - - - - - - - | % | % | 1 - - - - . . . |",
                "1 - - 3 1 - 3 - |", "",
                "1 - - - 3 - - - | 1 - - - - - 1 - | 1 - - - 3 - - - | % | % | % | % | 1 - - - - - - - |", ""},
               0.6}},
    .leads = 2,
    .dynamics = {0, 0, 0, 0, 1.5, -0.5, -3},
    .room = 0.6,
    .once = true,
    .ring = 3,
    .to = 52,
};

}

// The songs stand in an unnamed namespace, so no other source file can reach them by name, and
// each goes out through its line here, under the name on the left. Designated initialisers must
// follow the order in which Song declares its members, so a field added to a song has to go in its
// proper place: .leads, for one, comes after .parts and before .dynamics.
TUNE(snd_yearstart, year);
TUNE(snd_newadventure, out_of_bed);
// Terror grows from A to B without a change of tempo: .dynamics rises from -2 to 1, and the GHOST,
// silent in A, enters with a line above the choir's tune. The notes are spelled out, B3+D4+F4 for
// Bdim with B2 in the bass, so a new chord name has to be carried into the choir and the bass by
// hand. .leads is 2 and matches the first two parts, the tune and the ghost, so keep them at the
// head of the list. Two sections of four bars are 32 beats, about 21 seconds at 90 a minute.
TUNE(snd_terror, terror);
// The tune is handed on among the first three parts, the number in .leads: the bass has it in A
// and B, the reed in D, SOFT in E, while C belongs to the bell. An empty string keeps a part's
// place in a section it sits out; without it the later texts would slide to earlier letters. E is
// A's tune an octave higher with small additions, B4 F#4 G4 for B3 F#3 G3. Its chords and low bass
// are written =A and so follow a change to A, but its melody must be altered by hand.
TUNE(demonisland, lonely_island);
TUNE(searide, sea_ride);
TUNE(genoreveal, one_chord);
TUNE(pacconclusion, friends_join);
// In E5/-/D5 -/C5/- two steps are cut into three parts each and every note lasts two of the six,
// which gives three even notes in the time of two steps. In G the dark pause is two silent bars
// and two more rests, eighteen steps, before the bell plays C5 E5 G5, F5 E5 B4 C5; every other
// part ends with an empty string to stay silent there. The length is fitted to the credits, so an
// added bar or another .tempo or .to moves the last chord away from the curtain.
TUNE(theend, lullaby);
