// His motif and hers meet; some of it ends well.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// His motif in F major: F4 A4 C5 - Bb4 A4 E4 takes the steps 1 3 5 - 4 3 7 of the scale, as A4 C5
// E5 - D5 C5 G4 does in A minor. Two sections of eight bars are 64 beats, about 53 seconds at 72.
// The last bar settles on F after C7 and ends in two rests, which leaves a breath before whatever
// comes next.
constexpr Song tea{
    .tempo = 72,
    .form = "AB",
    .chords = {"F C | F | Dm C | Bb | F Am | Gm | C7 | F |", "Dm | Am | Bb | F | Gm | Am | C7 | F |"},
    .parts = {{SOFT,
               {"F4 A4 C5 - Bb4 A4 E4 - | F4 - - - C4 - F4 - | A4 C5 F5 - E5 C5 G4 - | Bb4 - - - - - . . |"
                "F4 A4 C5 - E5 C5 A4 - | D5 - Bb4 - G4 - - - | E4 G4 Bb4 - C5 Bb4 G4 - | F4 - - - - - . . |",
                "D5 - - F5 E5 - D5 - | C5 - A4 - E4 - - - | D4 - F4 - Bb4 - D5 - | C5 - - - - - . . |"
                "D5 - Bb4 - G4 - - - | C5 - A4 - E4 - - - | G4 Bb4 C5 - E5 - G5 - | F5 - - - - - . . |"}},
              {ORGAN, {"1+2+3 - - - - - - - |"}, 0.3},
              {BELL, {"", ". . 4 . 5 . 4 . | . . . . 4' . . . |"}, 0.6},
              {BASS, {"1 - - - 3 - - - |", "1 - - - - - 3 - |"}, 0.9}},
    .room = 0.4,
};

// Eight lines of his song, after four bars of taking heart.
constexpr Song his_song{
    .tempo = 100,
    .form = "ABCBDEFBG",
    .bars = 4,
    .chords = {"C G | C | F G | G |", "C G | C | Dm | G |", "Am | G | C G | C |", "Am | F | G7 | C |",
               "Am | Em | F | G |", "Am | Dm | Am Dm | G |", "C G | Am | G7 | C |"},
    .parts = {{SOFT,
               {"", "C5 E5 G5 - F5 E5 B4 - | C5 - . G4 C5 - . . | D5 F5 A5 - G5 F5 C5 - | D5 - - - G4 - . . |",
                "E5 E5 D5 C5 A4 - C5 - | D5 D5 C5 B4 G4 - B4 - | C5 E5 G5 - F5 D5 B4 - | C5 - - - - - . . |",
                "A5 - G5 E5 C5 - . . | A4 C5 F5 - E5 C5 A4 - | G4 B4 D5 - F5 D5 B4 - | C5 - - - - - . . |",
                "A4 - C5 - E5 - D5 C5 | B4 - - - E4 - . . | F4 - A4 - C5 - B4 A4 | G4 - - - B4 - . . |",
                "A4 - C5 - E5 - A5 G5 | F5 - E5 - D5 - . . | E5 D5 C5 A4 D5 - F5 - | G5 - - - - - . . |",
                "C5 E5 G5 - F5 E5 B4 - | C5 - E5 - A5 - G5 - | F5 - D5 - B4 - D5 - | C5 - - - - - . . |"},
               0.9},
              {ORGAN,
               {"C5 E5 G5 - F5 E5 B4 - | C5 - . G4 C5 - . . | A4 C5 F5 - D5 C5 B4 - | G4 - - - . . . . |",
                "1+2+3 - - . 1+2+3 - - . |", "=B", "=B", "1+2+3 - - - - - - - |", "=E",
                "1+2+3 - - . 1+2+3 - - . | % | % | 1+2+3 - - - - - . . |"},
               0.4},
              {PLUCK,
               {"", ". . . . . . . . | . . . . . . 5 4 | . . . . . . . . | . . . . . . 4 5 |", ". . 2 . 3 . 4 . |",
                "=C", "1 2 3 4 5 4 3 2 |", "=E", "=C"},
               0.8},
              {BASS,
               {"", "1 - - 1 3 - - . |", "=B", "=B", "1 - - - 3 - - - |", "=E",
                "1 - - 1 3 - - . | % | % | 1 - - - - - . . |"}},
              {KIT,
               {". . . . . . . . | % | % | h . h . s . s s/s |", "kh h sh h kh kh sh h | % | % | kh h sh h k s sh s |",
                "=B", "kh h sh h kh kh sh h | % | % | k . s . . . . . |", "k . w . k . w . |",
                "k . w . k . w . | % | % | k s s s s s t u |",
                "kh h sh h kh kh sh h | % | kh h sh h s s t u | kx . . . . . . . |"},
               0.45}},
    .room = 0.3,
    .once = true,
};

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

// Both parts name their notes and use no digits, so none of the written notes depends on the
// single chord. A plus sounds notes together, as in A2+E3. From bar 5 of B the motif falls apart:
// six notes, then five, then three, then a bar of rests. The second organ thins out with it, from
// two notes to one to none, so a change to one of these bars has to be matched in the other part.
// Sixteen bars at 66 last about 58 seconds.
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
// Worked out at compile time from her_alone, so it has to stay below that song, and both calls
// must remain usable in a constant expression. The result is a Song of its own, while her_alone is
// constant and keeps both its sections. The notes are written once only, so an edit to her_alone
// can reach this shorter piece too.
constexpr Song her_last = her_alone.cut(1, 8).played_once();

// His motif in A major, with C#5 and G#4 where the minor has C5 and G4. In C the choir sings it at
// half speed: A4 C#5 E5 fills one bar and D5 C#5 G#4 the next, then the same shape follows from
// F#4. D writes out its bars because the last one differs: choir, bell and bass end on a held
// note, and the drums on one stroke. Thirty-two bars at 168 last about 46 seconds.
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

// With signs at 6 a bar has six steps, so each written bar needs six entries. The tempo counts
// quarters, three to a bar: a step lasts 60 / 108 / 2 = 0.28 seconds, and three of them make a
// beat of 0.83, which is 72 a minute. Twenty-four bars of two such beats take 40 seconds. The tune
// is his motif in G, stretched over two bars: G4 B4 D5 C5, then B4 F#4.
constexpr Song sea_ride{
    .tempo = 108,  // two beats of three eighths in a bar, 72 a minute
    .form = "ABC",
    .chords = {"G | G | G | D | C | Am | G D | G |", "G | G | C | D | C | D | Em C | D |",
               "G | G | G | C | C | D | G | G |"},
    .parts = {{PLUCK,
               {"G4 - B4 D5 - C5 | B4 - F#4 G4 - - | G4 - B4 D5 - E5 | D5 - - A4 - - |"
                "C5 - E5 G5 - F#5 | E5 - C5 A4 - - | B4 - D5 C5 - A4 | G4 - - - - - |",
                "D5 - G5 B5 - A5 | G5 - E5 D5 - - | C5 - E5 G5 - E5 | F#5 - - D5 - - |"
                "E5 - G5 C6 - B5 | A5 - F#5 D5 - - | G5 - F#5 E5 - C5 | D5 - - - - - |",
                "G4 - B4 D5 - C5 | B4 - F#4 G4 - - | G4 - B4 D5 - G5 | E5 - - C5 - - |"
                "E5 - D5 C5 - B4 | A4 - D5 F#5 - A5 | G5 - D5 B4 - F#4 | G4 - - - . . |"},
               1.4},
              {REED,
               {". 1+2+3 1+2+3 . 1+2+3 1+2+3 |",
                "D5 - - - - - | B4 - - - - - | E4 - - G4 - - | A4 - - - - - |"
                "G4 - - - - - | F#4 - - A4 - - | B4 - - G4 - - | A4 - - F#4 - - |",
                ". 1+2+3 1+2+3 . 1+2+3 1+2+3 | % | % | % | % | % | % | 1+2+3 - - - . . |"},
               0.55},
              {BASS, {"1 - . 3 - . |", "1 - . 3 - . |", "1 - . 3 - . | % | % | % | % | % | % | 1 - - - . . |"}, 1.1}},
    .signs = 6,
    .room = 0.3,
    .once = true,
};

// Four bars at 44 are 16 beats, about 22 seconds. No part uses digits, so the harmony comes from
// the notes stacked in the choir and not from the one chord. The choir has C4 in bar 1 and C#4 in
// bar 3, along with the tune, and the two have to change together. In bar 4 all three parts hold
// for five steps and rest for three. The choir's string is split inside that bar, so the space
// before the closing quote has to stay.
constexpr Song one_chord{
    .tempo = 44,
    .form = "A",
    .bars = 4,
    .chords = {"Am"},
    .parts = {{BASS, {"A3 F3 C4 - E4 - - - | Bb3 - - - - - - - | A3 F3 C#4 - D4 E4 Bb3 - | A3 - - - - . . . |"}},
              {CHOIR,
               {"F3+A3+C4+E4 - - - - - - - | E3+Bb3+D4 - - - - - - - | F3+A3+C#4 - - - E3+Bb3+D4 - - - | A3+C4+E4 - - "
                "- - . . . |"},
               0.9},
              {BASS, {"F2 - - - A2 - - - | E2 - - - - - - - | F2 - - - E2 - - - | A2 - - - - . . . |"}, 0.8}},
    .room = 0.8,
    .once = true,
};

// D brings back the tune of A an octave higher, except for the C5 that ends bar 2, which stays
// where it was. D's chords are A's written out again, not =A, so a change to one has to be made in
// the other by hand. The bass fills up as the friends arrive: one note to the bar in A, two in B,
// three in C and four in D. One pass of 32 bars at 92 takes about 83 seconds.
constexpr Song friends_join{
    .tempo = 92,
    .form = "ABCD",
    .chords = {"C G | C | C Am | G7 | C G | F | C/G G | C |", "C | F | G | C | Am | G7 | C G | C |",
               "Am C | Am | F | G | F | Dm | C G | G |", "C G | C | C Am | G7 | C G | F | C/G G | C |"},
    .parts = {{SOFT,
               {"C4 E4 G4 - F4 E4 B3 - | C4 - E4 - G4 - C5 - | C4 E4 G4 - A4 G4 E4 - | F4 - D4 - B3 - - - |"
                "C4 E4 G4 - F4 E4 B3 - | A3 - C4 - F4 - A4 - | G4 - E4 - D4 - B3 - | C4 - - - - - . . |",
                "E5 - - D5 C5 - G4 - | A4 - C5 - F5 - E5 - | D5 - - C5 B4 - G4 - | E4 - G4 - C5 - - - |"
                "A4 - - C5 E5 - D5 C5 | B4 - D5 - G5 - F5 - | E5 - C5 - D5 - B4 - | C5 - - - - - . . |",
                "A4 C5 E5 - D5 C5 G4 - | A4 - - - C5 - E5 - | F5 - E5 - C5 - A4 - | G4 - - - - - . . |"
                "A4 C5 F5 - E5 C5 A4 - | D5 - F5 - A5 - F5 - | G5 - E5 - F5 - D5 - | G5 - - - - - . . |",
                "C5 E5 G5 - F5 E5 B4 - | C5 - E5 - G5 - C5 - | C5 E5 G5 - A5 G5 E5 - | F5 - D5 - B4 - - - |"
                "C5 E5 G5 - F5 E5 B4 - | A4 - C5 - F5 - A5 - | G5 - E5 - D5 - B4 - | C5 - - - - - . . |"}},
              {BELL,  // a friend comes in half a bar later, then with the whole tune
               {"", ". . . . 4 . 5 . | . . . . 5 . 4 . |", ". . 3 . 4 . 5 . |",
                "G5 - - - D5 - - - | E5 - G5 - E5 - G5 - | E5 - G5 - E5 - C5 - | D5 - B4 - G4 - - - |"
                "E5 - G5 - D5 - G5 - | C5 - F5 - A5 - C6 - | E5 - G5 - B4 - D5 - | E5 - G5 - C6 - . . |"},
               0.5},
              {ORGAN,
               {"", "", "1+2+3 - - - - - - - |",
                "E4 - - - D4 - - - | E4 - - - G4 - - - | E4 - - - C4 - - - | D4 - - - F4 - - - |"
                "G4 - - - D4 - - - | F4 - - - C4 - - - | E4 - - - D4 - - - | E4 - - - - - . . |"},
               0.45},
              {CHOIR, {"", "", "", "1+2+3 - - - 1+2+3 - - - |"}, 0.6},
              {BASS, {"1 - - - - - . . |", "1 - - - 3 - - - |", "1 - - - 3 - 1 - |", "1 - - 1 3 - 1 - |"}, 0.9},
              {KIT, {"", "", "b . . . b . b . |", "kb . b . kb . b . |"}, 0.4}},
    .room = 0.45,
};

// The bell plays his motif in C at half speed: C5 E5 G5 in the first bar, F5 E5 B4 in the second,
// then home to C5. The tune of C starts like that of A but goes to A4 C5 F5 in bar 6, and the
// chord there is F instead of Am, so the two can't share one string. Twenty-four bars at 69 take
// about 83 seconds.
constexpr Song lullaby{
    .tempo = 69,
    .form = "ABC",
    .chords = {"C | G C | F | C G | C | Am | G7 | C |", "Am | Em | Dm | G | C/E | F | G7 | C G |",
               "C | G C | F | C G | C | F | G7 | C |"},
    .parts = {{BELL,
               {"C5 - E5 - G5 - - - | F5 - E5 - B4 - C5 - | A4 - C5 - F5 - - - | E5 - - - D5 - G4 - |"
                "C5 - E5 - G5 - - - | A5 - G5 - E5 - C5 - | D5 - F5 - B4 - G4 - | C5 - - - - - . . |",
                "E5 - - - C5 - A4 - | B4 - - - G4 - - - | F5 - - - D5 - A4 - | G4 - - - - - . . |"
                "E5 - - - G5 - E5 - | C5 - - - A4 - F4 - | G4 - B4 - D5 - F5 - | E5 - - - D5 - - - |",
                "C5 - E5 - G5 - - - | F5 - E5 - B4 - C5 - | A4 - C5 - F5 - - - | E5 - - - D5 - - - |"
                "C5 - E5 - G5 - - - | A4 - C5 - F5 - - - | D5 - - - B4 - - - | C5 - - - - - . . |"}},
              {ORGAN,
               {"1+2 - - - - - - - |", "1+2+3 - - - - - - - |",
                "1+2 - - - - - - - | % | % | % | % | % | % | 1+2 - - - - . . . |"},
               0.35},
              {BELL, {"", "1 . 2 . 3 . 2 . |", "1 . . . 3 . . . | % | % | % | % | % | % | 1 . . . . . . . |"}, 0.3},
              {BASS,
               {"1 - - - - - - - |", "1 - - - 3 - - - |",
                "1 - - - - - - - | % | % | % | % | % | % | 1 - - - - . . . |"},
               0.6}},
    .room = 0.6,
    .once = true,
};

}

TUNE(snd_kai2end, tea);
// The letter picks the string, not the place in the form: nine places use seven strings, and B
// comes round three times with the same notes. Nine sections of four bars are 144 beats, about 86
// seconds at 100. An edit to B is heard each time, and also where a part says =B.
TUNE(singing, his_song);
// In D the two take turns: the lead has his motif in bars 1 and 2 while the grit rests, then the
// grit has hers in 3 and 4 while the lead rests, and again in 5 to 8. The chords follow whoever is
// playing, so moving one tune means moving the rests and the chords with it. In F nobody waits:
// the grit spreads hers over two bars, A3 F3 C#4 D4 and then E4 Bb3, under his.
TUNE(demonqueenfight, the_queen);
TUNE(thedemonqueenstest, her_alone);
TUNE(demonqueenlaststand, her_last);
// The drums of C lead into D by doubling up: 4 strokes in each of six bars, then 6, then 12 in the
// last, where s/s counts as two.
TUNE(supervuntaritheme, whole_at_last);
TUNE(searide, sea_ride);
TUNE(genoreveal, one_chord);
TUNE(pacconclusion, friends_join);
// In the last bar organ and bass let go after five steps and the tune after six, so the bell is
// the last note to be released.
TUNE(theend, lullaby);
