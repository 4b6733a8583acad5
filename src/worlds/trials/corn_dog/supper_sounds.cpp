/*
 * Makes the three sounds of the supper scene: two songs written out as note strings and one short
 * effect mixed from two ticks. The descriptions stay in the unnamed namespace, and the macros at
 * the end tie them to the names that supper.h declares. The first song is marked to play once; the
 * second runs through its sections as ABCB.
 */
#include "music/recipes.h"
#include "music/song.h"
#include "worlds/trials/corn_dog/supper.h"

using namespace music;

namespace {

// What the cube takes for a drum roll.
constexpr Song wrong_order{
    .tempo = 150,
    .level = -1,
    .form = "A",
    .bars = 2,
    .chords = {"Em"},
    .parts = {{REED, {"Bb3 - A3 - Ab3 - G3 - | G3/F#3 G3/F#3 G3/F#3 G3 - . . . |"}}},
    .once = true,
};

// The quiz show's tune in the major, on a music box, with nobody to clap.
constexpr Song after_the_show{
    .tempo = 76,
    .level = -3,
    .bass = STAYS,
    .form = "ABCB",
    .chords = {"E | E | C#m | A | A | E | B7 | E |", "A | B | G#m | C#m | A | Am | E | B7 |", "=A"},
    .parts = {{BELL,
               {"E5 . E5 G#5 . B4 D#5 . | E5 . G#5 A5 B5/C#6 B5/A5 G#5 . |"
                "E5 . E5 G#5 . C#6 B5 A5 | - - - . E5/G#5 . . . |"
                "A5 . A5 C#6 . E5 G#5 . | B5 . G#5/A5 G#5/F#5 E5 . . . |"
                "B4 . D#5 F#5 . A5/G#5 F#5 E5 | - - - - . . . . |",
                "", "=A"},
               0.8},
              {SOFT,
               {"",
                "C#5 - - E5 A5 - G#5 F#5 | - - - - . . B4/C#5 B4 |"
                "D#5 - - F#5 B5/C#6 B5 G#5 E5 | - - - - . . . . |"
                "C#5 - E5 - A5 - B5 C6 | - - - - A5/B5 A5 E5 G#5 | - - - - E5 - B4 - | F#5 - - - - - . . |",
                "G#4 - - - - - - - | B4 - - - - - - - | G#4 - - - E4 - - - | C#4 - - - - - . . |"
                "C#5 - - - - - - - | B4 - - - G#4 - - - | F#4 - - - D#4 - - - | G#4 - - - - - . . |"}},
              {PLUCK, {"1 . 3 . 2' . 3 . |"}, 0.45},
              {BASS, {"1 - - - - - . . |"}, 0.6}},
    .leads = 2,
    .dynamics = {-3, 0, -1},
    .room = 0.45,
};

}

// supper.h declares these names extern, and it has to be included here: a const at namespace scope
// is otherwise private to its own file.
TUNE(snd_trombone, wrong_order);
TUNE(snd_supper, after_the_show);
EFFECT(snd_crunch, 220, normal, mix(tick(60, 1400), tick(90, 700), 90, 0.8));
