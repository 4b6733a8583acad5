// His motif at half speed, above the clouds.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// Eight bars of eight steps each, in which a dash holds the note before it. The compiler joins the
// two literals, so the bar line that ends the first is what parts it from the second. The organ
// plays this in A and the reed in H. As H borrows the chords of A, a change here is heard twice
// and has to suit that one set of chords. D borrows them too but spells out its own tune, which is
// the same for two bars and differs from the third, so a change here does not reach it.
constexpr const char* opening_time =
    "D5 - F#5 - A5 - - - | G5 - F#5 - C#5 - D5 - | D5 - F#5 - B5 - - - | A5 - F#5 - E5 - - - |"
    "G5 - B4 - D5 - G5 - | F#5 - D5 - A4 - - - | B4 - D5 - C#5 - E5 - | D5 - - - - - - - |";

// A to D the hymn, E and F music for those on hold, G the empty chapel, H the hymn on a reed, I next, please.
constexpr Song above_the_clouds{
    .tempo = 104,
    .form = "ABCDEFGHI",
    .chords = {"D | G A | Bm | D A | G | D | G A | D |", "D | A | Bm | G | D | F#m | Em | A |",
               "Bm | D | G | A | Bm | Em | Bm | A |", "=A", "Gmaj7 | F#m7 | Em7 | Dmaj7 | Gmaj7 | F#m7 B7 | Em7 | A7 |",
               "Gmaj7 | Gm | F#m7 | B7 | Em7 | A7 | Dmaj7 | F#7 |", "Bm | Gmaj7 | D | A | Bm | Em7 | Cmaj7 | Asus4 A |",
               "=A", "G | A | F#m | Bm | Em7 | D/F# | G | Asus4 A |"},
    .parts = {{ORGAN,
               {opening_time,
                "A5 - - - G5 - F#5 - | E5 - - - C#5 - - - | D5 - - - E5 - F#5 - | G5 - - - - - - - |"
                "F#5 - A5 - D6 - - - | C#6 - B5 - A5 - F#5 - | G5 - F#5 - E5 - D5 - | E5 - - - - - - - |",
                "B4 - D5 - F#5 - - - | E5 - D5 - A4 - B4 - | G4 - B4 - D5 - - - | C#5 - B4 - A4 - - - |"
                "B4 - D5 - F#5 - A5 - | G5 - - - E5 - - - | F#5 - E5 - D5 - B4 - | C#5 - - - E5 - - - |",
                "D5 - F#5 - A5 - - - | G5 - F#5 - C#5 - D5 - | D5 - F#5 - D6 - B5 - | A5 - F#5 - E5 - - - |"
                "G5 - B5 - A5 - G5 - | F#5 - D5 - A5 - - - | G5 - D5 - C#5 - E5 - | D5 - - - - - - - |",
                "", "", "", "",
                "G5 - B5 - D6 - - - | C#6 - B5 - E5 - A5 - | F#5 - A5 - C#6 - - - | B5 - A5 - F#5 - - - |"
                "E5 - G5 - B5 - A5 G5 | F#5 - - - D5 - - - | B4 - D5 - G5 - F#5 - | E5 - - - C#5 - - - |"}},
              {MALLET,
               {"", "", "", "",
                "B4 D5 F#5 . . E5 D5 . | C#5 . A4 . . C#5 E5 . | G4 B4 D5 . . C#5 B4 . | A4 . F#4 . . . . . |"
                "B4 D5 F#5 . . A5 G5 . | E5 . C#5 . D#5 . F#5 . | G5 . . E5 . D5 B4 . | C#5 . . A4 . . . . |",
                "D5 G5 B5 . . A5 G5 . | Bb5 . G5 . . D5 E5 . | A5 . F#5 . . E5 C#5 . | D#5 . F#5 . B5 . A5 . |"
                "G5 . B4 D5 . G5 F#5 . | E5 . A4 C#5 . G5 E5 . | F#5 . . D5 . A4 C#5 . | A#4 . C#5 . E5 . . . |",
                ""},
               1.3},
              {BELL,
               {"", "", "", "", "", "",
                "F#5 - - - D5 - B4 - | F#5 - - - - - . . | A5 - - - F#5 - D5 - | E5 - - - - - . . |"
                "F#5 - B5 - D6 - C#6 - | B5 - G5 - E5 - - - | G5 - - - E5 - B4 - | D5 - - - C#5 - - - |",
                ""},
               1.1},
              {REED, {"", "", "", "", "", "", "", opening_time, ""}, 0.9},
              {CHOIR, {"1+2+3 - - - - - - - |", "=A", "=A", "2+3+4 - - - - - - - |", "", "=A", "=A", "", "=D"}, 0.55},
              {BELL,
               {"", ". . . 4 . 5 . . | . . . 5 . 4 . . |", "", ". . 4 5 . 4' . . | . . 5 4 . 3 . . |", "", "", "", "",
                "=D"},
               0.7},
              {PLUCK,
               {"", "", "", "", "2+3+4 . . 2+3+4 . . 2+3+4 . | . . 2+3+4 . . 2+3+4 . . |", "=E", "",
                "1 2 3 4 5 4 3 2 |", "1 . 3 . 4 . 3 . |"},
               0.4},
              {BASS,
               {"1 - - - - - - - |", "1 - - - 3 - - - |", "1 - - - - - 3 - |", "1 - - - 3 - 1 - |", "1 - . 3 3 - . 1 |",
                "=E", "", "=B", "=D"}},
              {KIT,
               {"", "k . h . . . h . |", "k . h . s . h . |", "k . h h s . h . | % | % | k . h h s . s/s t |",
                "kw h h w k h w h | k h w h k w h h |", "=E", "", "k . . h b . . h |",
                "kx . h h s . h . | k . h h s . h . | % | % | % | % | k . . . s . . . | b . . . . . . . |"},
               0.4}},
    .leads = 4,
    .dynamics = {-0.5, 0, 0, 0.5, 0, 0, -0.5, 0, 0.7},
    .room = 0.7,
};

}

// Position decides the section: the nine letters of the form go with nine chord entries and nine
// dynamics, and the lists in each part follow the same order. An entry such as =A points back to
// section A. A new letter in the middle therefore needs a new entry at that position throughout,
// or what follows slips by one. Each section has eight bars of chords, 72 in all. The first four
// parts, as many as leads says, are the ones written in note names, so a part added ahead of them
// would upset that match.
TUNE(cloudstrack, above_the_clouds);
