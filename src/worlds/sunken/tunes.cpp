// The slow town under the water, and the law that moved in.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// A to C the tune, with market day in D before it comes back, E the drowned belfry, F somebody at a window with his six
// notes, G the way home.
constexpr Song slow_town{
    .tempo = 80,
    .level = -1.5,
    .form = "ABDCEFG",
    .chords = {"F | G/F | F | G | Am | Em | F G | F |", "F | G | Am | F | G | Am | Em | F |",
               "F | G/F | F | G | Am | Em | F G | F |", "Dm7 | G7 | Cmaj7 | Fmaj7 | Bm7b5 | E7 | Am7 | G7 |",
               "Am | Fmaj7 | Am | Em | Dm7 | Bbmaj7 | Gsus4 | G |", "F Em | F | Am Em | F | G | F | Em/G C/G | F |",
               "Dm7 | Em7 | Fmaj7 | G | Am7 | G/B | Cmaj7 | C |"},
    .parts = {{ORGAN,
               {"C5 - - B4/C5 A4 - F4 - | G4 - - - - . A4 B4 | C5 - - B4/C5 A4 - C5 D5 | - B4 - - - . G4 B4 |"
                "E5 - - D5/E5 C5 - A4 C5 | B4 - - A4/B4 G4 - . G4 | A4 - C5 - B4 - D5 B4 | A4 - - - - - . . |",
                "C5 - - A4 F5 - - E5 | - D5 B4 - G4 - . G4 | A4 C5 E5 - G5 - - F5 | - - E5/F5 E5 C5 - . . |"
                "D5 - - B4 G5 - - E5 | - - - D5/E5 C5 - A4 - | B4 - A4/B4 A4 G4 - B4 - | A4 - - - - - . . |",
                "C5 - - B4/C5 A4 - F4 - | G4 - - - - . A4 C5 | F5 - - E5/F5 C5 - A4 C5 | B4 - - A4/B4 D5 - - B4 |"
                "E5 - - D5/E5 G5 - - E5 | - D5/E5 D5 - B4 - G4 - | A4 - C5 F5 - D5 B4 D5 | C5 - - - A4 - . . |",
                "", "", "",
                "A4 - - G4/A4 F4 - D4 - | B4 - - - G4 - E4 G4 | C5 - - B4/C5 A4 - F4 - | G4 - - - - . A4 B4 |"
                "E5 - - D5/E5 G5 - - E5 | - D5 - - B4 - G4 B4 | C5 - - B4/C5 E5 - - D5/C5 | G4 - - - . G4 A4 B4 |"}},
              {MALLET,
               {"", "", "",
                "A4/D5 F5 . E5/F5 E5 D5 A4 . | B4/D5 G5 . F5/G5 F5 D5 B4 . | G4/C5 E5 . D5/E5 D5 C5 G4 . |"
                "A4/C5 F5 . E5/F5 E5 . C5 . | F5 . D5 B4 A4 . B4/D5 F5 | E5 . B4 G#4 D5/C5 B4 . G#4 |"
                "C5/E5 A5 . G5/A5 G5 E5 C5 . | F5 . D5 . B4/D5 F5 G5 . |",
                ""},
               1.3},
              {BELL,
               {"", "", "", "",
                "E5 - C5 - D5 - A4 - | A4 - E5 - F5 - C5 - | E5 - D5 - C5 - A4 - | B4 - - - G5/E5 D5/B4 A4 - |"
                "F5 - D5 - E5 - A4 - | A4 - D5 - F5 - A5 - | G5 - - - D5 - C5 - | B4 - - - G5/D5 B4/G4 D4 - |",
                ""},
               1.2},
              {REED,
               {"", "", "", "", "",
                "F4 A4 C5 - B4 A4 E4 - | F4 - - - . C5 B4 - | A4 C5 E5 - - D5/E5 D5 B4 | C5 - - - . G4/A4 C5 - |"
                "B4 - D5 G5 - - F5/G5 D5 | C5 - A4 - F4 - . . | E4 G4 B4 - C5/B4 G4 E4 - | F4 - - - - - . . |",
                ""},
               0.9},
              {SOFT,  // bubbles
               {". . . . . . 4' . | . . 3'/4'/5' . 4' . . . |", ". 3 . 4 . 5 . 4' | . . . . . . 3'/4'/5' . |",
                ". . 4' . . 5' . . | . 3'/4'/5' . . . . 4' . |", "", ". . . . . . . . | . . . . . 3' 4' 5' |",
                "A3 - - - B3 - - - | C4 - - - A3 - - - | C4 - - - E4 - - - | F4 - - - C4 - - - |"
                "D4 - - - B3 - - - | A3 - C4 - A3 - - - | G3 - - - E4 - - - | A3 - C4 - A3 - . . |",
                "=B"},
               0.35},
              {PLUCK, {"", "", "", ". . 1+2+3 . . 2+3+4 . . |", "", "1 3 4 3 5 3 4 3 |", "1 . 3 . 4 . 3 . |"}, 0.4},
              {CHOIR,
               {"", "1+2+3 - - - - - - - |",
                "1+2+3 - - - - - - - | % | % | % | % | % | 1+2+3 - - - 1+2+3 - - - | 1+2+3 - - - - - - - |", "",
                "1+2+3 - - - - - - - | % | % | % | % | 1+3+4 - - - - - - - | 1+2+3 - - - - - - - | % |", "",
                "1+2+3 - - - - - - - | % | % | % | % | % | 1+2+4 - - - - - - - | 1+2+3 - - - - - - - |"},
               0.4},
              {BASS,
               {"1 - - - - - 3 - | 1 - - - 3 - - - | 1 - - - - - 3 - | 1 - - - 3 - - - |"
                "1 - - - - - 3 - | 1 - - - 3 - - - | 1 - - - 1 - - - | 1 - - - 3 - - - |",
                "1 - - - - - 3 - | 1 - - - 3 - - - |", "=A", "1 - . 1 3 - 2 - |", "",
                "1 - - - 1 - - - | 1 - - - - - - - |", "1 - - 1 3 - - - |"},
               0.9},
              {KIT,
               {"", "", "b . . . . . b . |", "k . w h b . w h | % | % | k . w h b w w/w w |", "", "k . . h b . . h |",
                "k . h h b . h . | % | % | % | % | % | k . . . b . . . | b . . . . . . . |"},
               0.4}},
    .leads = 4,
    .dynamics = {-0.5, 0, 0, 0.5, -0.7, 0, 0.5},
    .room = 0.5,
    .echo = 0.35,
};

// A and D the siren, B and C the speech about order, E the chase from the first world, catching up. In F the town hums
// its own tune behind closed shutters.
constexpr Song siren_march{
    .tempo = 148,
    .level = 1,
    .bass = DRIVES,
    .form = "ABCEDFABC",
    .chords = {"Cm | Cm | Cm | Cm G | Fm | G7 | G7 | Cm |", "Cm | Bb | Eb | Bb | Fm | Cm G | Cm | G |",
               "Ab | Eb | Bb | Cm | Ab | Eb | D7 | G7 |", "=A", "Cm | Cm | Cm | Cm G | Fm | Fm | G | G7 |",
               "Ab | Bb/Ab | Ab | Bb | Cm | Gm | Ab Bb | G7 |"},
    .parts = {{LEAD,
               {"G4 - Eb4 - G4 - Eb4 - | C4 C4 Eb4 F4 F#4 - G4 . |"
                "G4 - Eb4 - G4 - Eb4 - | C4 -/C4 D4 -/Eb4 D4 - . F4/G4 |"
                "Ab4 - F4 - Ab4 - F4 - | D4 -/D4 F4 -/G4 B4 - G4 . |"
                "G4 -/B4 D5 -/B4 D5 - F5 Eb5 | - - D5 -/B4 C5 . . . |",
                "C5 -/C5 C5 -/Eb5 G5 - F5 -/Eb5 | D5 - Bb4 - F4 - . Bb4/D5 |"
                "Eb5 -/Eb5 Eb5 -/G5 Bb5 - Ab5 -/G5 | F5 - - - - - . . |"
                "Ab5 -/Ab5 G5 -/F5 C5 - F5 G5 | - - F5 -/Eb5 D5 - B4 - |"
                "C5 -/D5 Eb5 -/F5 F#5 - - G5 | - . G5/G5 G5 G5 . . . |",
                "Ab4 - C5 - Eb5 - - -/F5 | G5 - Eb5 - Bb4 - - - | F5 - D5 -/C5 Bb4 - D5 C5 | - - - - - . . . |"
                "Ab4 - C5 - Eb5 - F5 -/F#5 | G5 - Bb5 - G5 -/F5 Eb5 F#5 |"
                "- - A5 - C6 - A5 -/F#5 | G5 -/F5 D5 -/B4 G4 . . . |",
                "G5 - Eb5 - G5 - Eb5 - | C5 C5 Eb5 F5 F#5 - G5 . |"
                "G5 - Eb5 - G5 - C6 - | C5 -/C5 D5 -/Eb5 D5 - . F5/G5 |"
                "Ab5 - F5 - Ab5 - F5 - | D5 -/D5 F5 -/G5 B5 - G5 . |"
                "G4/B4 D5/F5 G5 - F5 - D5 Eb5 | - - D5 -/B4 C5 . . . |",
                ""}},
              {ORGAN,
               {"", "", "", "", "",
                "Eb5 - - D5/Eb5 C5 - Ab4 - | Bb4 - - - - . C5 D5 |"
                "Eb5 - - D5/Eb5 C5 - Eb5 F5 | - D5 - - - . Bb4 D5 |"
                "G5 - - F5/G5 Eb5 - C5 Eb5 | D5 - - C5/D5 Bb4 - . Bb4 |"
                "C5 - Eb5 - D5 - F5 D5 | B4 - - - D5 - F5 - |"},
               0.9},
              {GRIT,
               {"", "", "", "",
                "C4 C4 Eb4 C4 G4 C4 F4 Eb4 | C4 C4 Bb3 C4 . G3 Bb3 . |"
                "C4 C4 Eb4 C4 G4 C4 Bb4 Ab4/G4 | F4 Eb4 C4 Bb3 . G3/B3 D4/Eb4 E4 |"
                "F4 F4 Ab4 F4 C5 F4 Bb4 Ab4 | F4 F4/F4 Eb4 F4 . C4 Eb4/F4 F#4 |"
                "G4 G4 B4 G4 D5 . C5 B4/C5 | B4/Ab4 G4 F4 D4 . . G3/A3 B3 |",
                ""}},
              {WHISTLE,  // the officer's own
               {"", "", "", "",
                "G5 - Eb5 - G5 - Eb5 - | . . . . C6/G5 C6/G5 C6 - |"
                "G5 - Eb5 - G5 - Eb5 - | . . . . B5/G5 B5/G5 B5 - |"
                "Ab5 - F5 - Ab5 - F5 - | . . . . C6/Ab5 C6/Ab5 C6 - | B5 - G5 - B5 - G5 - | D5 - F5 - G5 - - - |",
                ""},
               0.55},
              {REED,
               {"", "", "1+2+3 . 1+2+3 . 1+2+3 . 1+2+3/1+2+3 1+2+3 |",
                "C4 - - - Eb4 - - - | G4 - - - - - . . | Eb4 - - - G4 - - - | Eb4 - - - D4 - - - |"
                "F4 - - - Ab4 - - - | G4 - - - F4 - - - | D4 - - - G4 - - - | G4 - F4 - Eb4 . . . |",
                ""},
               0.6},
              {PLUCK,
               {". 1+2+3 . 1+2+3 . 1+2+3 . 1+2+3 |", "=A", "", "=A", "", ". . 3 . 4 . 3 . | . . 4 . 3 . 2 . |"},
               0.5},
              {CHOIR, {"", "", "1+2+3 - - - - - - - |", "", "", "1+2+3 - - - 1+2+3 - - - |"}, 0.4},
              {BASS,
               {"1 . 3 . 1 . 3 . |", "1 . 3 . 1 . 2 . |", "1 - 1 . 3 - 1 . |", "=A",
                "1 . 3 . 1 . 3 2 | 1 . 3 . 1 1/1 3 . |", "1 - - - 1 - - - |"},
               1.1},
              {KIT,  // drilled to the last stick; in E the train from the first world, with a uniform on
               {"ks>s . s/s s ks>s . s/s s | ks>s . s/s s ks>s s s . |"
                "ks>s . s/s s ks>s . s/s s | ks>s . s/s s s/s s/s s . |"
                "ks>s . s/s s ks>s . s/s s | ks>s . s/s s ks>s s s . |"
                "ks>s . s/s s ks>s . s/s s | s/s s/s s/s s ks>s . . . |",
                "k . s . k s/s s . | % | % | k . s s/s k s/s s . | k . s . k s/s s . | % | % | k . s s/s s . . . |",
                "kh . s s kh . s/s s | % | % | kh . s s s/s s/s s . |"
                "kh . s s kh . s/s s | % | % | s/s s/s s/s s/s s t u . |",
                "ksx>s . s/s s ks>s . s/s s | ks>s . s/s s ks>s s s . |"
                "ks>s . s/s s ks>s s s . | ks>s . s/s s s/s s/s s . |"
                "ksx>s . s/s s ks>s . s/s s | ks>s . s/s s ks>s s s . | % | s/s s/s s/s s ksx>s . . . |",
                "ks s k s ks s k s | % | % | ks s k s k s s/s s/s |"
                "ks s k s ks s k s | % | % | ks s/s s s/s k t u u |",
                "u . . . . . . . | . . . . b . b/b b |"},
               0.6}},
    .leads = 3,
    .dynamics = {0, 0, 0.5, 0.5, 0, -1},
    .room = 0.25,
};

}

// Each part of `slow_town` lists its sections by letter, A first, whatever their order in `form`;
// there D is played before C. A section has eight bars and a bar eight places, and B4/C5 puts two
// notes into one place, so an edit has to keep the count. "=A" takes over the text of section A,
// as the bass does in C, so a change to A is heard there too. The accompaniment is mostly written
// in numbers and follows the chords, but the tunes are written as notes and must be altered by
// hand when a chord changes.
TUNE(snd_underwatertrack, slow_town);
// Two names for one song: whatever is changed in `slow_town` is heard under both. Its first four
// parts pass the tune along: the organ has it in A, B and C and again in G, the mallets in D, the
// bells in E and the reed in F. The `leads` of 4 goes with that order, so mind it when adding a
// part. The bells' section E is the quietest at -0.7, D and G the loudest at 0.5.
TUNE(snd_waterzone, slow_town);
// Nine sections of eight bars, 72 in all: E comes before D, and A, B and C return after F.
// `dynamics` has six values for those nine, one for each letter, so both rounds of A are equally
// loud, and F is the softest at -1. There the organ plays the opening of `slow_town` a minor third
// higher: C5 B4/C5 A4 F4 becomes Eb5 D5/Eb5 C5 Ab4, and the chords F and G become Ab and Bb. Only
// the last bar differs, to lead back to C minor. The two are written out separately, so a change
// to the town's tune has to be made here as well.
TUNE(snd_slaytheevil, siren_march);
