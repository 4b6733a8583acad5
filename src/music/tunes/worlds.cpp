// The worlds beyond the first: sand, ice, water, pink paradise, clouds.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// The written notes all come from D, Eb, F#, G, A, Bb and C; the wide step of three semitones from
// Eb to F# gives the tune its colour, and an E or F natural would spoil it. The chords keep to the
// same notes, Gm, Cm and D7 included. In C the lead PLUCK goes over to numbered figures that
// follow the chords, and the REED takes the tune. In D the tune returns to the PLUCK while the
// REED holds long notes beneath it. The KIT rows are four bars long and so go twice into a section
// of eight.
constexpr Song holiday_heat{
    .tempo = 108,
    .form = "ABCD",
    .chords = {"D | D | D | D | Gm | Cm | D Cm | D |", "D | Cm | Cm Gm | D | D | Gm | D7 | D |",
               "Gm | D | Gm Cm | D | Gm | D | Cm | D |", "D | D | D | Gm | Gm D | Cm | D Cm | D |"},
    .parts =
        {{PLUCK,
          {"D5 Eb5 F#5 - Eb5 D5 C5 - | D5 - . A4 . A4 C5 . | D5 Eb5 F#5 - G5 F#5 Eb5 - | D5 - - . A4 Bb4 C5 . |"
           "Bb4 D5 G5 - F#5 Eb5 D5 - | C5 - Eb5 - G5 - . . | F#5 G5 F#5 Eb5 D5 C5 Bb4 C5 | D5 - . D5 . . . . |",
           "A5 - G5 F#5 Eb5 - F#5 - | G5 F#5 Eb5 D5 C5 - . . | Eb5 - D5 C5 Bb4 - D5 - | C5 Bb4 A4 - - - . . |"
           "A5 - G5 F#5 Eb5 - F#5 - | G5 - Bb5 - A5 G5 D5 - | Eb5/F#5 G5 F#5 . Eb5 D5 C5 . | D5 - . A4 . D5 . . |",
           "1 2 3 4 3 2 3 2 | 1 2 3 4 5 4 3 2 |",
           "D5 Eb5 F#5 - Eb5 D5 C5 - | D5/Eb5 D5 . A4 . A4 C5 . | D5 Eb5 F#5 - A5 G5 F#5 - | G5 - - . D5 Eb5 F#5 . |"
           "G5 - D5 - F#5 - D5 - | Eb5 - C5 - G5 - Eb5 - | F#5 A5 G5 F#5 Eb5 D5 C5 Eb5 | D5 - . D5 . . . . |"},
          1.2},
         {REED,  // somebody charms a snake
          {"", "",
           "D5 - - - C5 - Bb4 - | A4 - - - - - Bb4 C5 | D5 - - Eb5 D5 C5 Bb4 - | A4 - - - - - . . |"
           "G4 - Bb4 - D5 - G5 - | F#5 - Eb5 - D5 - C5 - | Bb4 - C5 - Eb5 - D5 C5 | D5 - - - - - . . |",
           "F#4 - - - - - - - | A4 - - - - - - - | F#4 - - - D4 - - - | Bb4 - - - - - - - |"
           "D4 - - - A4 - - - | G4 - - - Eb4 - - - | A4 - - - G4 - - - | F#4 - - - - - . . |"},
          0.6},
         {PLUCK, {". . 2+3 . . 2+3 . . | . . 2+3 . . 2+3 . 2+3 |", "=A", "", "=A"}, 0.8},
         {BASS,
          {"1 . . 3 . . 1 . | 1 . . 3 . 1 3 . |", "1 . . 1 3 . 1 . | 1 . . 3 . 1 3 . |", "1 - - - 3 - - - |", "=A"}},
         {KIT,
          {"u . t/t . u u t . | % | % | u . t/t . u t/t t t |", "=A", "u . . t u . t . | % | % | u . t/t t/t u t u u |",
           "=A"},
          0.7}},
    .room = 0.2,
};

// D looks like A but has its own chord row, because bar 4 is "G D" where A has Bm. Both melodies
// rely on that: the BELL plays G5 and then F#5 and D5, the SOFT part D5 and then A4, each changing
// at slot 5 with the chord. Writing "=A" there would put them over the wrong harmony. In C the
// SOFT part carries the tune and the BELL rocks 1 2 3 4 5 4 3 2 across two bars; it stops on 2 so
// that the next round starts on 1 without striking a note twice.
constexpr Song visible_breath{
    .tempo = 96,
    .form = "ABCD",
    .chords = {"Em | Em G | Em | Bm | C | Am | B | Em |", "G | Em | C | D | G | Am | B7 | Em |",
               "Em | D | C | G | Am | G | Am | B |", "Em | Em G | Em | G D | C | Am | B | Em |"},
    .parts = {{BELL,
               {"E5 - B4 - G4 - F#4 - | E4 G4 B4 - A4 G4 D4 - | E5 - B4 - G4 - A4 - | B4 - - - - - . . |"
                "C5 - G4 - E4 - G4 - | A4 C5 E5 - D5 C5 A4 - | F#4 - A4 - B4 - D#5 - | E5 - - - - - . . |",
                "G5 - F#5 - D5 - B4 - | E5 - - - - D5 B4 - | C5 - E5 - G5 - F#5 E5 | F#5 - - - - - . . |"
                "G5 - F#5 - D5 - G5 - | E5 - C5 - A4 - - - | B4 - D#5 - F#5 - A5 - | G5 - F#5 - E5 - . . |",
                "1 . 2 . 3 . 4 . | 5 . 4 . 3 . 2 . |",
                "E5 - B4 - G4 - F#4 - | E4 G4 B4 - A4 G4 D4 - | E5 - B4 - E5 - F#5 - | G5 - - - F#5 - D5 - |"
                "C5 - E5 - G5 - E5 - | A5 - G5 - E5 - C5 - | B4 - F#4 - B4 - D#5 - | E5 - - - - - . . |"}},
              {SOFT,
               {"1+2 - - - - - - - |",
                "B3 - - - D4 - - - | G4 - - - E4 - - - | E4 - - - C4 - - - | A3 - - - D4 - - - |"
                "B3 - - - D4 - - - | C4 - - - E4 - - - | D#4 - - - F#4 - - - | G4 - - - B4 - A4 G4 |",
                "B4 - - - A4 - G4 - | F#4 - - - D4 - - - | E4 - - - G4 - C5 - | B4 - - - - - . . |"
                "A4 - - - B4 - C5 - | D5 - - - B4 - G4 - | A4 - G4 - F#4 - E4 - | F#4 - - - D#4 - - - |",
                "B3 - - - - - - - | G4 - - - D4 - - - | B4 - - - G4 - - - | D5 - - - A4 - - - |"
                "E4 - - - G4 - - - | C5 - - - E4 - - - | D#4 - - - F#4 - - - | E4 - G4 - B4 - . . |"},
               0.6},
              {BASS, {"1 - - - - - . . |", "1 - - - 3 - - - |", "1 - - - - - 3 - |", "1 - - - 3 - 1 - |"}, 0.8},
              {KIT,
               {"b . . . . . b . | b . . . . . . . |", "b . b . b . b . |", "k . b . . . b . |", "k . b . kb . b . |"},
               0.35}},
    .room = 0.6,
};

// The tune rests on F but uses B natural, never Bb, which keeps it floating; the written notes
// have no sharps or flats at all. C starts like A and then goes its own way: its chords differ in
// bars 3, 6 and 7, so it needs rows of its own. One two-bar bass row serves all three sections.
// Its odd bars strike on slots 1 and 7 only, so in the first bar, "F G", the bass is still holding
// F when the G arrives at slot 5. The high numbered notes are set far apart and quiet, at 0.35.
constexpr Song slow_town{
    .tempo = 80,
    .form = "ABC",
    .chords = {"F G | F | Am C | F | G | F | Em C | F |", "F | G | Am | F | G | Am | Em | F |",
               "F G | F | Am Em | F | G | Am | Em | F |"},
    .parts = {{ORGAN,
               {"F4 A4 C5 - B4 A4 E4 - | F4 - - - . C5 B4 - | A4 C5 E5 - D5 C5 G4 - | A4 - - - . G4 A4 - |"
                "B4 - D5 - G5 - D5 - | C5 - A4 - F4 - . . | E4 G4 B4 - C5 B4 G4 - | F4 - - - - - . . |",
                "C5 - - A4 F5 - E5 - | D5 - B4 - G4 - - - | A4 - C5 - E5 - G5 - | F5 - E5 - C5 - . . |"
                "D5 - - B4 G5 - D5 - | E5 - C5 - A4 - - - | B4 - A4 - G4 - B4 - | A4 - - - - - . . |",
                "F4 A4 C5 - B4 A4 E4 - | F4 - - - . C5 B4 - | A4 C5 E5 - G5 E5 B4 - | C5 - - - . B4 C5 - |"
                "D5 - G5 - F5 - D5 - | E5 - C5 - A4 - . . | G4 - B4 - A4 - E4 - | F4 - - - - - . . |"}},
              {SOFT,  // bubbles
               {". . . . . . 4' . | . . 5' . 4' . . . |", ". 3 . 4 . 5 . 4' | . . . . . . . . |",
                ". . 4' . . 5' . . | . 3' . . . . 4' . |"},
               0.35},
              {CHOIR, {"", "1+2+3 - - - - - - - |", "1+2+3 - - - - - - - |"}, 0.4},
              {BASS, {"1 - - - - - 3 - | 1 - - - 3 - - - |"}, 0.9}},
    .room = 0.5,
    .echo = 0.35,
};

// The chords of D repeat those of A but are written out, not given as "=A", so a change to one row
// must be made in the other as well; the PLUCK, BASS and KIT of D do point back to A and will
// follow by themselves. The LEAD of D differs from A in two bars only: bar 3 opens with A4/B4 in
// one slot and reaches A5, and bar 6 swaps its last two notes. In C the LEAD slows to long notes,
// and the PLUCK fills every slot of the bar to keep things moving.
constexpr Song too_pink{
    .tempo = 138,
    .form = "ABCD",
    .chords = {"A E | A | A | E | A | D | E | A |", "F#m | E | D | A E | A | D | Bm E | E |",
               "F#m | F#m | D | E | F#m | Bm | D | E |", "A E | A | A | E | A | D | E | A |"},
    .parts =
        {{LEAD,
          {"A4 A4 C#5 E5 - D5 C#5 G#4 | A4 . E5 . F#5 E5 C#5 . | A4 A4 C#5 E5 - F#5 E5 C#5 | B4 - . B4 . C#5 D5 . |"
           "E5 E5 D5 C#5 - A4 C#5 E5 | F#5 . D5 . F#5 . A5 . | G#5 F#5 E5 D5 B4 . G#4 . | A4 . . E4 A4 . . . |",
           "C#6 - A5 F#5 - E5 F#5 A5 | B5 . G#5 . E5 - . . | A5 - F#5 D5 - C#5 D5 F#5 | E5 . C#5 . B4 - . . |"
           "C#5 C#5 E5 A5 - G#5 F#5 E5 | F#5 . A5 . D5 - . . | B4 D5 F#5 D5 G#5 . F#5 . | E5 . F#5 . G#5 . . . |",
           "F#5 - - - E5 - C#5 - | A4 - - - - - B4 C#5 | D5 - - - F#5 - A5 - | G#5 - - - E5 - . . |"
           "F#5 - - - E5 - C#5 - | B4 - D5 - F#5 - B5 - | A5 - G#5 - F#5 - D5 - | E5 . E5 . E5 F#5 G#5 . |",
           "A4 A4 C#5 E5 - D5 C#5 G#4 | A4 . E5 . F#5 E5 C#5 . | A4/B4 A4 C#5 E5 - A5 E5 C#5 | B4 - . B4 . C#5 D5 . |"
           "E5 E5 D5 C#5 - A4 C#5 E5 | F#5 . D5 . A5 . F#5 . | G#5 F#5 E5 D5 B4 . G#4 . | A4 . . E4 A4 . . . |"}},
         {PLUCK,
          {". 1+2+3 . 2+3+4 . 1+2+3 . 2+3+4 |", "1 . 2+3 . 4 . 2+3 . |", "1 2 3 4 5 4 3 2 | 2 3 4 5 5 4 3 2 |", "=A"},
          0.55},
         {BASS, {"1 . 1 . 3 . 2 . | 1 . 3 . 1' . 3 . |", "1 . . 1 3 . 1 . |", "1 - 2 - 3 - 2 - |", "=A"}},
         {KIT,
          {"kh h shc h kh h shc h | % | % | kh h shc h k s/s sh t |", "=A",
           "k . h h sw . h h | % | % | k . h h s s/s t u |", "=A"},
          0.55}},
    .swing = 0.3,
    .room = 0.2,
    .drift = -0.7,
};

// CHOIR and BASS strike once a bar in A, so in a bar with two chords the second gets no new stroke
// from them. The ORGAN has to show the change: in bar 2, "G A", its C#5 falls on slot 5, where the
// A begins. The song grows by small steps. The KIT has three strokes a bar in B, four in C and
// five in D, and the CHOIR moves up from 1+2+3 to 2+3+4 for D. The chords of D are a written copy
// of A's, so keep the two rows alike.
constexpr Song above_the_clouds{
    .tempo = 104,
    .form = "ABCD",
    .chords = {"D | G A | Bm | D A | G | D | G A | D |", "D | A | Bm | G | D | F#m | Em | A |",
               "Bm | D | G | A | Bm | Em | Bm | A |", "D | G A | Bm | D A | G | D | G A | D |"},
    .parts = {{ORGAN,
               {"D5 - F#5 - A5 - - - | G5 - F#5 - C#5 - D5 - | D5 - F#5 - B5 - - - | A5 - F#5 - E5 - - - |"
                "G5 - B4 - D5 - G5 - | F#5 - D5 - A4 - - - | B4 - D5 - C#5 - E5 - | D5 - - - - - - - |",
                "A5 - - - G5 - F#5 - | E5 - - - C#5 - - - | D5 - - - E5 - F#5 - | G5 - - - - - - - |"
                "F#5 - A5 - D6 - - - | C#6 - B5 - A5 - F#5 - | G5 - F#5 - E5 - D5 - | E5 - - - - - - - |",
                "B4 - D5 - F#5 - - - | E5 - D5 - A4 - B4 - | G4 - B4 - D5 - - - | C#5 - B4 - A4 - - - |"
                "B4 - D5 - F#5 - A5 - | G5 - - - E5 - - - | F#5 - E5 - D5 - B4 - | C#5 - - - E5 - - - |",
                "D5 - F#5 - A5 - - - | G5 - F#5 - C#5 - D5 - | D5 - F#5 - D6 - B5 - | A5 - F#5 - E5 - - - |"
                "G5 - B5 - A5 - G5 - | F#5 - D5 - A5 - - - | G5 - D5 - C#5 - E5 - | D5 - - - - - - - |"}},
              {CHOIR,
               {"1+2+3 - - - - - - - |", "1+2+3 - - - - - - - |", "1+2+3 - - - - - - - |", "2+3+4 - - - - - - - |"},
               0.75},
              {BELL, {"", ". . . 4 . 5 . . | . . . 5 . 4 . . |", "", ". . 4 5 . 4' . . | . . 5 4 . 3 . . |"}, 0.7},
              {BASS, {"1 - - - - - - - |", "1 - - - 3 - - - |", "1 - - - - - 3 - |", "1 - - - 3 - 1 - |"}},
              {KIT,
               {"", "k . h . . . h . |", "k . h . s . h . |", "k . h h s . h . | % | % | k . h h s . s/s t |"},
               0.4}},
    .room = 0.7,
};

// The accompaniment of A is one bar long, while B spells out all eight because its last bar is
// different: PLUCK, BASS and KIT strike on slot 1 and nothing more, under an F4 that the ORGAN
// holds for six slots, as the bass does. Six % stand between, so an edit to the first bar of a B
// row changes seven bars. Turning such a row back into a short pattern would lose the ending.
constexpr Song lift_music{
    .tempo = 96,
    .form = "AB",
    .chords = {"F | C7 | C7 | F | Dm7 | Gm7 | C7 | F |", "F | Gm7 | Dm7 | Am7 | Gm7 | F | C7 | F |"},
    .parts = {{ORGAN,
               {"F4 . A4 C5 . A4 G4 . | Bb4 . G4 E4 - . . . | E4 . G4 Bb4 . G4 E4 . | A4 . F4 C4 - . . . |"
                "D4 . F4 A4 . C5 A4 . | G4 . Bb4 D5 - . C5 Bb4 | G4 . E4 . G4 . Bb4 . | A4 - - - . . . . |",
                "C5 . C5 D5 . C5 A4 . | Bb4 . Bb4 C5 . Bb4 G4 . | A4 . C5 F5 . E5 D5 . | C5 - - - . . . . |"
                "D5 . Bb4 G4 . Bb4 D5 . | C5 . A4 F4 . A4 C5 . | Bb4 . G4 . E4 . C4 . | F4 - - - - - . . |"}},
              {PLUCK,
               {". 1+2+3 . . 1+2+3 . 1+2+3 . |",
                ". 1+2+3 . . 1+2+3 . 1+2+3 . | % | % | % | % | % | % | 1+2+3 . . . . . . . |"},
               0.35},
              {BASS, {"1 - - 3 - - 1 - |", "1 - - 3 - - 1 - | % | % | % | % | % | % | 1 - - - - - . . |"}},
              {KIT, {"b . w b . b w . |", "b . w b . b w . | % | % | % | % | % | % | b . . . . . . . |"}, 0.4}},
    .room = 0.3,
    .once = true,
};

}

// The first four songs here each answer to two names, so an edit to one of them is heard in two
// places.
TUNE(snd_desolatedemise, holiday_heat);
TUNE(snd_sandcontinue, holiday_heat);
TUNE(snd_iceworld, visible_breath);
TUNE(iceworld, visible_breath);
TUNE(snd_underwatertrack, slow_town);
TUNE(snd_waterzone, slow_town);
TUNE(snd_pinkparadise, too_pink);
TUNE(snd_pinkparadisecontinue, too_pink);
TUNE(cloudstrack, above_the_clouds);
TUNE(snd_wait, lift_music);
