// The challenge levels: the run in the night, bad dreams and tea.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// Eight bars of eight places each; notes joined by a slash share one place. A dash holds the last
// note, even over a bar line, as with the Eb5 that ends bar four, and a dot leaves the place free.
// GRIT has these bars in A and REED has them in J, whose chords are those of A, so a change is
// heard in both and has to suit one set of chords: the F#4 in bar seven is the third of D7 and
// leads home to G4. The variation in D is written out separately.
constexpr const char* running =
    "G4 G4 Bb4 D5 . C5 Bb4 F4 | G4 . G4 Ab4 . G4 F4 . |"
    "G4 G4/G4 Bb4 D5 . Eb5 D5/Eb5 D5/Bb4 | C5 . C5/Bb4 D5 . C5 Bb4 Eb5 |"
    "- Eb5/F5 Eb5/D5 C5 . Bb4 A4 G4 | F4 . F4/G4 Bb4 . D5 F5 Eb5 |"
    "- . C5 . A4/Bb4 A4/G4 F#4 A4 | G4 . D4 . G4 . A4/Bb4 C5 |";
// REED's line for E, where the chords are Bb, F, Gm, Dm, Eb, Bb, Cm and F. The long notes come
// before the bar line and are held across it, so bars two, three, four, six and seven begin with a
// dash. Each held note belongs to the chord it is carried into: C5 is the fifth of F, G5 the root
// of Gm, D5 the root of Dm. Whoever changes those chords has to look at the end of the bar before
// as well. GRIT opens F with the same first bar.
constexpr const char* open_road =
    "F5 - - D5 - - Bb4 C5 | - - - F5 - - A5 G5 | - - - D5 - - Bb4/C5 D5 | - - - - A4 - . D4/F4 |"
    "G4 - Bb4 - Eb5 - G5 F5 | - - - D5/Eb5 D5 - Bb4 C5 | - - D5 - Eb5 - G5/A5 G5 | F5 - - - - - . . |";
// KIT's strokes for A, used again in D through =A. Letters written together, as in kh, fall on one
// place, and a slash splits a place in two. Bars one, three, five and seven are alike; two and six
// differ from them by having the last sh on the eighth place instead of the seventh, which is what
// makes it stumble. Bars four and eight are the fills that lead on. Each bar must keep its eight
// places, or the strokes would slip against the tune.
constexpr const char* over_stones =
    "kh h sh h/s h kh sh h | kh h sh h/s h kh h sh | kh h sh h/s h kh sh h | kh h sh h/s k s/s h s/s |"
    "kh h sh h/s h kh sh h | kh h sh h/s h kh h sh | kh h sh h/s h kh sh h | k . s ./s k s/s t u |";

// A to D the run, over stones, so no bar lands like the one before. E and F the open road, G and H out of breath behind
// a wall, I steps come nearer, J the tune from afar, K and L the run again.
constexpr Song head_down{
    .tempo = 152,
    .level = 0.5,
    .bass = DRIVES,
    .form = "ABCDEFGHIJKL",
    .chords = {"Gm | Gm | Gm | Cm | Cm | Bb | D7 | Gm |", "Gm | Bb | Cm | F | Bb | Eb Ab | D7 | D |",
               "Eb | F | Gm | Gm | Eb | F | D | D7 |", "=A", "Bb | F | Gm | Dm | Eb | Bb | Cm | F |",
               "Bb | F | Gm | Dm | Eb | Cm | D | D7 |", "Gm | Ebmaj7 | Gm | Ab | Cm | Gm | Ab | D |",
               "Ebmaj7 | Bb | Cm | Gm | Ab | Eb | Dsus4 | D |", "Gm | Gm | Ab | Ab | Gm | Ab | D | D7 |", "=A", "=B",
               "=C"},
    .parts = {{GRIT,
               {running,
                "D5 - G5 - F5/G5 F5/Eb5 D5 C5 | Bb4 - D5 - F5 - - Eb5 |"
                "- - C5/Eb5 G5 - F5/G5 F5/Eb5 D5 | C5 - - - A4 - C5/D5 F5/A5 |"
                "Bb5 - A5/Bb5 A5/G5 F5 - D5 Eb5 | - - F5 G5 Ab5 - G5/Ab5 G5/Eb5 |"
                "F#5 - A5 - C6 - A5/C6 A5/F#5 | D5 . D5/D5 D5 . . . . |",
                "G4 . . Bb4 . . Eb5/D5 Eb5 | A4 . . C5 . . F5/Eb5 F5 |"
                "D5 . . Bb4 . . G4/A4 Bb4 | D5/Eb5 D5 C5 . Bb4 . G4 . |"
                "G4 . . Bb4 . . Eb5/D5 Eb5 | C5 . . F5 . . A5/G5 F5 |"
                "F#5 . D5/F#5 A5 . F#5 D5/F#5 A5 | C6/A5 F#5/D5 C5/A4 F#4/A4 D5 . . . |",
                "G5 G5/G5 Bb5 D5 . C5 Bb4 F4 | G4 . G4/G4 Ab4 . G4 F4 . |"
                "G4/G4 G4 Bb4 D5 . Eb5 D5/Eb5 D5/Bb4 | C5 . C5/Bb4 D5 . C5/D5 C5/Bb4 Eb5 |"
                "- Eb5/F5 Eb5/D5 C5 . Eb5 G5/Bb5 C6 | Bb5 . F5 D5 . D5/Eb5 F5 Eb5 |"
                "- . C5/Eb5 A4 . A4/C5 F#4 . | G4 . D4 . G4 . . . |",
                "",
                "F5 - - D5 - - Bb4 C5 | - - - F5 - - A5 Bb5 | - - - A5/Bb5 A5 - G5 F5 | - - - - D5 - C5/D5 Eb5 |"
                "- - G5 - Bb5 - G5/Bb5 G5 | Eb5 - - D5/Eb5 D5 - C5 D5 |"
                "- - F#5 - A5 - F#5/A5 C6 | A5/F#5 D5/C5 A4 . . . . . |",
                "", "",
                "G3/G3 G3 . . . . . . | G3/G3 G3 Bb3 . . . . . |"
                "Ab3/Ab3 Ab3 . . . . . . | Ab3/Ab3 Ab3 C4 Eb4 . . . . |"
                "G4/G4 G4 Bb4 D5 . . . . | Ab4/Ab4 Ab4 C5 Eb5 . . . . |"
                "A4/A4 A4 D5 F#5 . A4/D5 F#5/A5 C6 | A5 . . . . . . . |",
                "", "=B", "=C"}},
              {REED, {"", "", "", "", open_road, "", "", "", "", running, ""}, 1.2},
              {BELL,
               {"", "", "", "", "", "",
                "G4 - - - Bb4 - D5 - | - - - - D5>C5 - Bb4 - | G4 - - - - - . . | Ab4 - - - G4 - F4 Eb5 |"
                "- - - - D5 - C5 - | Bb4 - - - G4 - - - | C5 - - - Ab4 - - F#4 | - - - - - - . . |",
                "G5 - - - Bb5 - G5 - | F5 - - - D5 - - Eb5 | - - - - G5 - Eb5 - | D5 - - - Bb4 - - C5 |"
                "- - - - Eb5 - Ab5 - | G5 - - - Eb5 - Bb4 A4 | - - - - G4 - - - | F#4 - - - - - . . |",
                ""},
               1.2},
              {PLUCK,
               {"1 2 3 2/3 4 2 3 2 |", "1+3 . 1+3 . 2+4 . 2+4/2+4 . |", "1 2 3 4/5 4 3 2 3 |", "1 2 3 4/3 4 3 2 3 |",
                "1 3 4 1/3 4 3 4 3 |", "=E", "1 . . . 3 . . . |", "1 . 3 . 4 . 3 . |", "1 . 1 . 1 . 1 . |", "=A", "=B",
                "=C"},
               0.6},
              {SOFT,
               {"", "",
                "Bb4 - - - - - G4 - | A4 - - - C5 - - - | Bb4 - - - D5 - - - | G5 - - - - - . . |"
                "Bb4 - - - Eb5 - - - | C5 - - - F5 - - - | F#5 - - - A5 - - - | D5 - - - . . . . |",
                "D4 - - - - - - - | Bb3 - - - - - - - | D4 - - - G4 - - - | Eb4 - - - G4 - - - |"
                "C5 - - - G4 - - - | F4 - - - D4 - - - | A4 - - - C5 - - - | Bb4 - - - - - . . |",
                "", "3 - - - 2 - - - |", "", "", "", "", "2 - - - 3 - - - |", "=C"},
               0.5},
              {CHOIR,
               {"", "", "", "", "", "1+2+3 - - - - - - - |", "1+3 - - - - - - - |", "=F", "", "",
                "1+2+3 - - - 1+2+3 - - - |", "=F"},
               0.3},
              {BASS,
               {"1 . 1/1 . . 1 3 . | 1 . 1/1 . . 1 3 2 |", "1 1 3 1 . 1 3 1 |", "1 . . 1 . . 1 . |", "=A",
                "1 - - 1 - - 3 - |", "1 - 1 1 - 1 3 1 |", "", "",
                "1 . . . 1 . . . | % | % | % | 1 . 1 . 1 . 1 . | % | 1 1 1 1 1 1 1 1 | 1 . . . . . . . |", "=A", "=B",
                "=C"},
               1.2},
              {KIT,
               {over_stones,
                "ko h so h/s ./k ko so h | ko h so h/s ./k ko h so |"
                "ko h so h/s ./k ko so h | ko h so h/s k s/s . s/s |"
                "ko h so h/s ./k ko so h | ko h so h/s ./k ko h so |"
                "ko h so h/s ./k ko so h | kx . s/s s . . . . |",
                "kh . h sh . h k/k h | % | % | kh . h sh . h s/s s |"
                "kh . h sh . h k/k h | % | kh . s sh . s k/k s | kx . . . . . t/t u/u |",
                "=A",
                "kh h h sh/s h kh h sh | % | % | kh h h sh/s h k s/s s |"
                "kh h h sh/s h kh h sh | % | % | k h h s/s k . . . |",
                "ko h h so/s h ko h so | % | % | ko h h so/s h k s/s s |"
                "ko h h so/s h ko h so | % | % | kx . . . . . . . |",
                "", "",
                "u/u . . . . . . . | % | % | u/u . . . u/u . . . |"
                "u/u . t . u/u . t . | % | u/u u t/t t u/u u t/t t | kx . . . . . . . |",
                "k h w h/w ./k h w h |", "=B", "=C"},
               0.65}},
    .leads = 3,
    .dynamics = {0, 0, 0, 0.5, 0, 0, 2, 2, 0, 0, 0.5, 0},
    .room = 0.2,
};

// The dream's tune has no first note and no last one. In C he hears his own, as somebody remembers it who never met
// him; in D something walks.
constexpr const char* asleep =
    "C5 - D5 - E5 - F#5 - | G#4 - - - Bb4 - - - | C5 - Bb4 - G#4 - F#4 - | E4 - - - - - . . |"
    "D5 - E5 - F#5 - G#5 - | Bb4 - - - E5 - - - | D5 - C5 - Bb4 - G#4 - | F#4 - - - - - . . |";
// Each note and each chord here comes from one whole-tone scale: C, D, E, F#, G# and Bb. It has no
// half step to pull towards a home note, which keeps the tune from ever seeming to arrive; a
// single F or G would break that. The augmented chords have just two sets of notes between them, C
// E G# and D F# Bb. In D, BASS and KIT strike on the same places in all eight bars, so those two
// have to be changed together. Chords and dynamics have one entry for each letter of the form.
constexpr Song bad_dream{
    .tempo = 60,
    .level = -2.5,
    .bass = STAYS,
    .form = "ABCDE",
    .chords = {"Caug | Eaug | G#aug | Bbaug | F#aug | Caug | Daug | G#aug |", "=A", "G#aug | G#aug | F#aug | F#aug |",
               "F#aug | F#aug | Caug | Bbaug | G#aug | G#aug | F#aug | F#aug Caug |", "=A"},
    .parts = {{GHOST,
               {asleep,
                "F#5 - G#5 - Bb5 - C6 - | E5 - - - D5 - - - | C5 - E5 - G#4 - C5 - | Bb4 - - - - - . . |"
                "E5 - D5 - C5 - Bb4 - | G#4 - - - F#4 - - - | E4 - G#4 - C5 - E5 - | D5 - - - - - . . |",
                "",
                "Bb4 - - - C5 - - - | D5 - - - - - . . | E5 - - - D5 - - - | G#4 - - - - - . . |"
                "F#5 - - - E5 - - - | Bb5 - - - - - . . | G#5 - - - F#5 - D5 - | C5 - - - - - . . |",
                ""}},
              {BELL,
               {". . . . . . . G#5 | . . . . . . . . | . . . . . E5/G#5 . . | . . . . . . . . |", "",
                "G#4 C5 E5 - D5 C5 F#4 - | G#4 - - - - - . . | G#4 C5 E5 - D5 C5 F#4 Bb4 | - - - - - - . C5/D5 |"
                "E5 G#5 C6 - Bb5 G#5 D5 E5 | - - - - - - . . | G#4 C5 E5 - . . F#4 - | . . . . . . . . |",
                ". . . . . . D6/C6 . | . . . . . . . . |", ". . . G#5 . . . E5 | . . . . . C6/Bb5 . . |"},
               0.95},
              {SOFT, {"", "", "", "", asleep}, 0.9},
              {BASS,
               {"1 - - - - - - - |", "=A", "",
                "1 . 1 . . . . . | % | % | % | % | % | 1 . 1 . 1 . 1 . | 1 . 1 . 1 - - - |", "=A"},
               0.8},
              {CHOIR,
               {"", "1+2+3 - - - - - - - |", "1+3 - - - - - - - |",
                "1+2+3 - - - - - - - | % | % | % | % | % | % | 1+2+3 - - - 1+2+3 - - - |", "=B"},
               0.5},
              {KIT,
               {"", "", "", "t . t . . . . . | % | % | % | % | % | t . t . t . t . | t . t . u . . . |", ""},
               0.5}},
    .leads = 3,
    .dynamics = {0, 0.5, 4, 1, 0},
    .room = 0.9,
};
// Taken from the finished bad_dream while compiling, so it must stand below it, and whatever is
// changed there, notes, tempo or loudness, reaches this one without being copied. It needs no
// notes of its own to be kept in step.
constexpr Song bad_dream_trim = bad_dream.cut(2);

// A heart, and breath. It runs in A, gains on him in B, and cries out in C. In D he holds his breath, in E it has heard
// him; F is the open ground, G the last of his, with somebody whistling over it.
constexpr const char* steps =
    "G3 G3 G3 Ab3 G3 G3 G3 Db4 | G3 G3 G3 Ab3 Bb3 Ab3 G3 F#3 |"
    "G3 G3 G3/G3 Ab3 G3 G3 G3 Db4 | G3 G3/G3 Bb3 Bb3 Db4/C4 Db4 Bb3 Ab3 |"
    "C4 C4 C4 Db4 C4 C4 C4 Gb4 | C4 C4/C4 C4 Db4 Eb4 Db4 C4 Bb3 |"
    "D4 D4 C4 C4/C4 Bb3 Bb3 Ab3 Ab3/Ab3 | F#3 F#3/F#3 A3 A3/A3 C4 C4/C4 D4 D4/D4 |"
    "G3 G3 D4 G3 Eb4 G3 Db4 G3 | C4 G3/G3 Bb3 G3 Ab3 G3/G3 F#3 G3 |"
    "G3 G3 D4 G3/G3 Eb4 G3 F4 G3 | Eb4 G3/G3 Db4 G3 Bb3 G3 Ab3 G3/G3 |"
    "Ab3 Ab3/Ab3 Eb4 Ab3 F4 Ab3 Eb4 Ab3 | A3 A3/A3 E4 A3 G4 A3 E4 A3 |"
    "Bb3 Bb3/Bb3 F4 Bb3 Ab4 Bb3/Bb3 F4 Bb3 | F#3/A3 C4/D4 Eb4 D4 C4 A3 . . |";
// GRIT's sixteen bars for C and G. Both sections use the chords of A and have steps running
// underneath, so this line must fit the two of them bar by bar. The Db5 in bar four is the fifth
// of Gdim, which steps touches in the same bar. In bars thirteen to fifteen the first notes climb
// by half tones, Ab5, A5 and Bb5, along with the chords and with the low notes of steps. Both
// lines leave the last two places of bar sixteen free, a gasp before the next section.
constexpr const char* cry =
    "G5 - - - Ab5/G5 Ab5/G5 F#5 G5 | - - - - G5/Ab5 G5 . . | G5 - - - Bb5/Ab5 Bb5/Ab5 G5 - |"
    "- - - - Db5 - - C5 | - - - - Eb5 - Gb5 F5 | - - Eb5 - C5 - - D5 |"
    "- - - - F5 - Ab5 A5 | - - - - F#5 - D5 - | G5 - - - D5 - Eb5/D5 Eb5 |"
    "Db5 - - - C5 - Bb4 - | G5 - - - F5 - Eb5/D5 Eb5 | Db5 - - - Bb4 - - - |"
    "Ab5 - F5 - Eb5/F5 Eb5/Db5 C5 - | A5 - G5 - E5/G5 E5/D5 C5 - | Bb5 - Ab5 - F5/Ab5 F5/Eb5 D5 - |"
    "C6 - - - A5 - . . |";
// The one song here that sets its bars, to 16, the length of steps, of cry and of the chords in A
// and F. The chords and the whistle of D are eight bars long and go round twice. The first four
// parts are those written in note names, as many as leads says. In the later ones digits pick
// notes out of the current chord, so they follow when a chord changes, while the named notes have
// to be altered by hand. In G the whistle's highest notes climb Eb6, E6, F6 and F#6 over the
// rising chords.
constexpr Song breathless{
    .tempo = 176,
    .level = 1,
    .bass = DRIVES,
    .form = "ABCDEFG",
    .bars = 16,
    .chords = {"Gm | Gm | Gm | Gdim | Cdim | Cdim | Bb7/D Bb7 | D7 D7/F# |"
               "Gm | Gdim | Gm | Gdim | Ab | Am7 | Bb7 | D7 |",
               "=A", "=A", "Gm | Gm | Gdim | Gdim | Ab | Ab | D7 | D7 |", "=A",
               "Gm | Gm | Cm | Cm | Bb | Bb | Eb | D | Ab | Ab | Bb | Gm | Ab | Cm | D | D7 |", "=A"},
    .parts = {{BASS, {steps, "=A", "=A", "", steps, "", steps}, 1.3},
              {GRIT,
               {"", "", cry, "",
                "G3 . . . . . . . | . . . . Ab3/G3 . . . | G3 . . . . . . . | . . . . Db4/C4 . . . |"
                "C4 . . . . . . . | . . . . Db4/C4 . . . | D4 . . C4 . . Bb3 . | F#3 . A3 . C4 . D4 . |",
                "", cry},
               0.55},
              {WHISTLE,
               {"", "", "",
                "G4 - - - - - Bb4 D5 | - - - - - - . . | Db5 - - - - - Bb4 G4 | - - - - - - . . |"
                "Ab4 - - - - - C5 Eb5 | - - - - - - . . | D5 - - - - C5/D5 C5 A4 | F#4 - - - - - . . |",
                "", "",
                "D6 - - - - - - - | - - - - . . . . | D6 - - - - - - - | Db6 - - - . . . . |"
                "C6 - - - - - - - | Eb6 - - - - - C6 - | D6 - - - Bb5 - - - | A5 - - - C6 - . . |"
                "D6 - - - Bb5 - G5 - | Bb5 - - - Db6 - - - | D6 - - - Bb5 - G5 - | G5 - - - Bb5 - . . |"
                "C6 - - - Eb6 - - - | C6 - - - E6 - - - | D6 - - - F6 - - - | F#6 - - - . . . . |"},
               0.9},
              {REED,
               {"", "", "", "", "",
                "D5 - - - - C5/D5 C5 Bb4 | G4 - - - Bb4 - D5 - | Eb5 - - - - D5/Eb5 D5 - | C5 - - - - - . C5/D5 |"
                "F5 - - - - Eb5/F5 Eb5 D5 | Bb4 - - - D5 - F5 G5 | - - - - F5 - Eb5 - | D5 - - - - - . . |"
                "Eb5 - - - - D5/Eb5 D5 C5 | Ab4 - - - C5 - Eb5 - | F5 - - - - Eb5/F5 Eb5 - | D5 - - - - - . . |"
                "C5 - - - Bb4 - Ab4 - | G4 - - - Bb4 - C5 - | A4 - - - C5 - - D5 | - - - - F#5 - . . |",
                ""},
               1.1},
              {BASS, {"1 - - - 1 - - - |", "=A", "=A", "", "=A", "1 - - - - - 1 - |", "=A"}, 0.9},
              {CHOIR,
               {"", "1+2+3 - - - - - - - |", "=B", "1+3 - - - - - - - |", "", "1+2+3 - - - - - - - |", "=B"},
               0.7},
              {PLUCK, {"", "", "", "", "", "1 3 4 3 1' 4/3 4 3 |", ""}, 0.5},
              {KIT,
               {"k k b h k k b h | % | % | k k b h k k b/b h | k k b h k k b h | % | % | u u b . t t b . |",
                "k k sb h k k sb h | % | % | k k sb h k k s/s h | k k sb h k k sb h | % | % | u u s . t t s . |",
                "ko k sb h ko k sb h | ko k sb h k k s/s s | ko k sb h ko k sb h | ko k sb h k k s/s s |"
                "ko k sb h ko k sb h | ko k sb h k k s/s s | ko k sb h ko k sb h | u u s/s s t t s/s s |",
                "k k . . . . . . |",
                "k k . . k k . . | % | % | k k . . k k b . | k k b . k k b . | % | % | u u b . t t b . |",
                "k k h h s h h h | % | % | k k h h s h k k | k k h h s h h h | % | % | k k . . s . u u |", "=C"},
               0.8}},
    .leads = 4,
    .dynamics = {0.5, 0, 0, 0, 0, 0, 0.5},
    .room = 0.3,
};
// The whole of breathless in another key, worked out while compiling. Any change to steps, cry or
// the other parts is therefore heard in both tunes, and a note that suits one has to suit the
// other. Only the pitch is asked for here; tempo, form and loudness are set in one place, above.
constexpr Song faith = breathless.transposed(5);

// A and B are poured, C is the kettle, D what nobody says. E has the tune again, on spoons, and in F the sun goes down.
constexpr Song tea{
    .tempo = 72,
    .level = -3,
    .form = "ABCDEF",
    .chords = {"F C | F | Dm C | Bb | F Am | Gm | C7 | F |", "Dm | Am | Bb | F | Gm | Am | C7 | F |",
               "Bbmaj7 | Am7 | Gm7 | C7 | Bbmaj7 | Am7 | Gm7 | Csus4 C7 |", "Dm | C | Bb | F/A | Gm | Dm | Bb | C7 |",
               "F C | F | Dm C | Bb | F Am | Gm | C7 | F A7 |", "Dm | Am | Bb | F/A | Gm | Bbm | F/C C7 | F |"},
    .parts =
        {{SOFT,
          {"F4 A4 C5 - Bb4 A4 E4 - | F4 - - - C4 - F4 - | A4 C5 F5 - E5 C5 G4 Bb4 | - - - - - - . . |"
           "F4 A4 C5 - E5 C5 A4 - | D5 - Bb4 - G4 - . D4 | E4 G4 Bb4 - C5 Bb4/A4 G4 F4 | - - - - - - . . |",
           "D5 - - E5>F5 E5 - D5 C5 | - - A4 - E4 - - - | D4 - F4 - Bb4 - D5 C5 | - - - - - - . . |"
           "D5 - Bb4 - G4 - - - | C5 - A4 - E4 - . F4 | G4 Bb4 C5 - E5 - F5>G5 F5 | - - - - - - . . |",
           "", "", "",
           "D5 - - E5>F5 E5 - D5 C5 | - - A4 - E4 - - - | D4 - F4 - Bb4 - D5 C5 | - - - - A4 - . . |"
           "Bb4 - D5 - G5 - F5 - | F5 - - - Db5 - Bb4 A4 | - - C5 - E4 - G4 F4 | - - - - - - . . |"}},
         {WHISTLE,
          {"", "",
           "F5 - - - D5 - A4 - | G5 - E5/F5 E5 C5 - - D5 | - - F5 - A5 - G5/A5 G5 | E5 - - - - - . . |"
           "F5 - - - A5 - D5 C5 | - - E5 - G5 - E5/G5 E5 | F5 - D5 - Bb4 - D5 F5 | - - - - E5 - . . |",
           ""},
          0.6},
         {REED,
          {"", "", "",
           "A4 - - F4 D4 - F4 - | G4 - E4 - C4 - - F4 | - - - Bb4 D5 - D5>C5 - | A4 - - - - - . . |"
           "Bb4 - - G4 D4 - G4 - | A4 - F4 - D4 - - D5 | - - Bb4 - F4 - D4 - | E4 - G4 - Bb4 - . . |",
           ""},
          0.9},
         {MALLET,
          {"", "", "", "",
           "F4 A4 C5 . Bb4 A4 E4 . | F4 . A4/F4 A4 C5 . F5 . |"
           "A4 C5 F5 . E5/F5 E5/C5 G4 . | Bb4 D5 F5 . D5/Bb4 D5 Bb4 . |"
           "F4 A4 C5 . E5/F5 E5/C5 A4 . | D5 . Bb4/D5 Bb4 G4 Bb4 D5 . |"
           "E4/G4 Bb4 C5 . Bb4/C5 Bb4 G4 . | F4 A4 C5/F5 A5 E5 . C#5 . |",
           ""},
          1.3},
         {ORGAN,
          {"1+2+3 - - - 1+2+3 - - - |", "", "", "1+2+3 - - - - - - - |", ". . 1+2+3 . . . 1+2+3 . |",
           "1+2+3 - - - 1+2+3 - - - |"},
          0.3},
         {BELL,
          {"", ". . 4 . 5 . 4 . | . . . . 4' . . . |", "1 . 3 . 4 . 5 . | . . 4' . 3' . 4 . |", "",
           ". . . . . . 4' . | . . . . 5' . 4' . |", ". . 4 . 5 . 4 . | . . . . 4' . . . |"},
          0.55},
         {BASS, {"1 - - - 3 - - - |", "1 - - - - - 3 - |", "", "1 - - - - - - - |", "1 - . 3 1 - 3 . |", "=B"}, 0.9},
         {KIT, {"", "", "", "b . . . . . . . |", "b . w b . b w/w . | b . w b . b w b |", "b . . . b . . . |"}, 0.35}},
    .leads = 4,
    .dynamics = {-0.5, 0, 1.8, 0, 1, 0},
    .room = 0.4,
};

}
// The treasure scene stops the music by this name when the fires go out, so the name has to stay
// the same in both places.
TUNE(snd_kaizo2level, head_down);
// The whole dream, all five sections. In the last one SOFT takes over the tune that GHOST had in
// the first, above the same chords.
TUNE(snd_kaizo2creep, bad_dream);
// Its own name for the shorter dream, so that either of the two can be played without the other.
TUNE(snd_kaizo2creeptrim, bad_dream_trim);
// The chase in its first key, G minor; the next tune is made from the same song.
TUNE(snd_demonrunning, breathless);
// Shares each bar with snd_demonrunning, so listen to both after a change.
TUNE(snd_faith, faith);
// Section E of tea ends on A7, with its third, C#5, in the MALLET, and this leads to the Dm that
// opens F. Another order of sections would lose that step. F begins with the same three bars of
// tune as B and then turns away: its sixth bar has Bbm where B has Am, and the Db5 in the tune is
// the third of that chord, so the two go together.
TUNE(snd_kai2end, tea);
