// A paradise that is too pink, and slips out of tune.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// Holds one song as constant data and gives it out under two sound names. The form string walks
// through the letters A to J, and a letter picks the entry at the same place in the chords, the
// parts and the dynamics. An entry can be empty, or name an earlier letter after an equals sign to
// use that one again. The melody here is shared by two parts: the lead plays it in A, and the
// whistle in I, where the lead is silent. D is nearly the same tune but is written out by itself,
// so a change made here does not reach it.
constexpr const char* first_bite =
    "E5 - F#5/E5 C#5 . A4 C#5 E5 | - F#5 - E5 C#5 A#4 . . | D5 - E5/D5 B4 . F#4 B4 D5 |"
    "- E5 - D5 B4 G#4 . . | E5 - F#5/E5 C#5 . A4 C#5 E5 | - A#5 - G#5/A#5 F#5 E5 C#5 . |"
    "D5 F#5 A5 F#5 G#5 E5 D5 B4 | A4 . C#5/D5 E5 A5 . . . |";

// A to D the tune, E and F a sugar rush, G and H the musical box on the morning after (it knows his six notes), I the
// tune whistled, J one more helping. Then it comes round once more, and melts.
constexpr Song too_pink{
    .tempo = 138,
    .bass = WALKS,
    .form = "ABCDEFGHIJCD",
    .chords = {"A | F#7 | Bm7 | E7 | A | F#7 | Bm7 E7 | A |", "F#m | E | D | A E | A | D | Bm E | E |",
               "F#m | F#m | D | E | F#m | Bm | D | E |", "=A", "D | D | C#m7 | F#7 | Bm7 | E7 | A | A7 |",
               "D | Dm | C#m7 | F#7 | B7 | B7 | E7 | E7 |", "Amaj7 | Dm6 | Amaj7 | Dm6 | F#m | Fmaj7 | Esus4 | E |",
               "Fmaj7 | G | Em7 | Am | Dm7 | Bb | Bm7b5 | E7 |", "=A", "D | E | C#m | F#m | Bm | C#7 | D | C#7 |"},
    .parts = {{LEAD,
               {first_bite,
                "C#6 - A5 F#5 - E5 F#5/G#5 A5 | B5 . G#5/A5 G#5 E5 - . . | A5 - F#5 D5 - C#5 D5/E5 F#5 |"
                "E5 . C#5/D5 C#5 B4 - . . | C#5/D5 E5 A5 - - G#5/A5 F#5 E5 | F#5 . A5 . D5 - - D5 |"
                "- F#5 B5 F#5 G#5 . E5 D5 | A4/B4 C#5/D5 E5 F#5 G#5 . . . |",
                "F#5 - - - E5 - C#5 - | A4 - - - - . B4 C#5 | D5 - - C#5 F#5 - - A5 | - G#5/A5 G#5 - E5 - . . |"
                "F#5 - - - E5 - C#5 E5 | D5 - F#5 B5 - - A5 F#5 | A5 - G#5/A5 F#5 - D5 F#5 A5 | G#5 . E5 . E5/F#5 "
                "G#5/A5 B5 . |",
                "E5 - F#5/E5 C#5 . A4 C#5 E5 | - F#5 - E5 C#5/D5 C#5 A#4 . | D5 - E5/D5 B4 . F#4 B4 D5 |"
                "- E5 - D5 B4/C#5 B4 G#4 . | E5 - F#5/E5 C#5 . A4 E5 A5 | - C#6 - B5/C#6 A#5 F#5 E5 . |"
                "D5 F#5 A5 F#5 G#5 E5 D5 B4 | A4 . C#5/E5 A5 A5 . . . |",
                "", "", "", "", "",
                "A5 - B5/A5 F#5 . D5 F#5 A5 | - G#5 - F#5/G#5 E5 B4 . . | G#5 - A5/G#5 E5 . C#5 E5 G#5 |"
                "- F#5 - E5/F#5 C#5 A4 . . | F#5 - G#5/F#5 D5 . B4 D5 F#5 | - F5 - G#5 B5 - G#5 F5 |"
                "A5/G#5 F#5/E5 D5 F#5 A5 - F#5 D5 | F5 . C#5 . G#5 . . . |"}},
              {MALLET,
               {"", "", "", "",
                "F#5/G5 A5 F#5 D5 A4 D5 F#5 A5 | B5 . A5/B5 A5 F#5 - . . | E5/F#5 G#5 E5 C#5 G#4 C#5 E5 G#5 |"
                "A#5 . F#5/G#5 F#5 E5 - . . | D5/E5 F#5 D5 B4 F#4 B4 D5 F#5 | G#5 . E5/F#5 E5 D5 . B4 . |"
                "C#5/D5 E5 A5 E5 C#5/D5 E5 A5 B5 | C#6 . A5/B5 A5 G5 - . . |",
                "F#5/G5 A5 F#5 D5 A4 D5 F#5 A5 | D6 . A5/B5 A5 F5 - . . | E5/F#5 G#5 E5 C#5 B5 . G#5 . |"
                "A#5 . C#6/B5 A#5 F#5 - . . | D#5 F#5 A5 B5 A5 F#5 D#5/E5 D#5 | D#5/F#5 A5 B5 . B5 . A5 . |"
                "G#5/F#5 E5/D5 B4 D5 E5/F#5 G#5/A5 B5 G#5 | E5 . . . . . . . |",
                ""},
               1.3},
              {BELL,
               {"", "", "", "", "", "",
                "A5 C#6 E6 - D6 C#6 G#5 - | A5 - - - F5 - - - | A5 - C#6 - G#5 - E5 - | F5 - - - - - . . |"
                "F#5 - A5 - C#6 - - B5/A5 | C6 - A5 - E5 - F5 - | E5 - - - A5 - B5 - | G#5 - - - - - . . |",
                "A5 - C6 - E6 - - D6/C6 | D6 - B5 - G5 - - - | G5 - B5 - D6 - - C6/B5 | C6 - A5 - E5 - - - |"
                "F5 - A5 - C6 - A5 - | Bb5 - F5 - D5 - F5 - | A5 - F5 - D5 - B4 - | E5 - G#5 - B5 - D6 - |",
                ""},
               1.1},
              {WHISTLE, {"", "", "", "", "", "", "", "", first_bite, ""}, 0.8},
              {PLUCK,
               {". 1+2+3 . 2+3+4 . 1+2+3 . 2+3+4 |", "1 . 2+3 . 4 . 2+3 . |", "1 2 3 4 5 4 3 2 | 2 3 4 5 5 4 3 2 |",
                "=A", ". . 1+2+3 . . 2+3+4 . . |", "=A", "", "1 . 3 . 4 . 3 . |", "=B", "=A"},
               0.48},
              {CHOIR,
               {"", "", "", "", "", "1+3 - - - - - - - |",
                "1+3+4 - - - - - - - | 1+2+3 - - - - - - - | 1+3+4 - - - - - - - | 1+2+3 - - - - - - - |"
                "% | % | % | % |",
                "1+2+3 - - - - - - - |", "", "=F"},
               0.3},
              {BASS,
               {"1 . 1 . 3 . 2 . | 1 . 3 . 1' . 3 . |", "1 . . 1 3 . 1 . |", "1 - 2 - 3 - 2 - |", "=A",
                "1 . 1' . 1 . 1' 3 |", "1 . 1' . 1 . 1' 3 | % | % | % | % | % | 1 . 2 . 3 . 1' . | 1 . . . . . . . |",
                "", "", "=B", "=A"}},
              {KIT,
               {"kh h h k shc h h h | % | % | kh h h k shc h s/s t |", "=A",
                "k . h k sw . h h | % | % | k . h k s w/w t u |", "k o h k sc o h k | % | % | k o h k sc w/w w w |",
                "k o h k sc o h k | % | % | % | % | % | ks s ks s s/s s/s t u | kx . . . . . . . |", "", "",
                "k . h k c . h h |", "=A"},
               0.55}},
    .leads = 4,
    .dynamics = {0, 0, -0.5, 0, 0, 0, 1, 1, -0.3, 0.8},
    .swing = 0.3,
    .room = 0.2,
    .drift = -0.7,
};

}

// The form has twelve letters of eight bars, so once through is 96 bars. A bar of melody has eight
// places, and a slash puts two notes into one of them: "A4 . C#5/D5 E5 A5 . . ." is eight places
// with five notes. Empty strings in a part keep the count. The whistle has eight of them before
// its tune, which puts it in the ninth place, I; with one fewer it would play over H.
TUNE(snd_pinkparadise, too_pink);
// Both names lead to the same Song, so a new tempo, chord or note is heard under either, and a
// difference between them would take a second Song. A part's list may stop before J, as the
// mallets do after G and the bell after I, but a new letter needs its chords and its dynamics as
// well as its place in the form.
TUNE(snd_pinkparadisecontinue, too_pink);
