// The music box of the opening and the caves, the title, and the first morning.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// The opening figure A4 C5 E5 - D5 C5 G4 comes back in title and in year, but each song writes out
// its own copy, so a change here does not reach them. There are no drums; the pace rests on the
// bells and the slow bass. In bar 7 of C the CHOIR turns from 1+2+3 to 1+2+4 over E/G# and turns
// back for the closing Am.
constexpr Song music_box{
    .tempo = 76,
    .form = "ABC",
    .chords = {"Am | Am/G | C | G | F | C/E | Dm E | Am |", "Am | F | Dm | E | Am/C | F | E/G# | Am |",
               "Am | Am/G | F | C/G | F | Em | E/G# | Am |"},
    .parts = {{BELL,
               {"A4 C5 E5 - D5 C5 G4 - | A4 - - - - - . . | A4 C5 E5 - G5 - E5 - | D5 - - - - - . . |"
                "F4 A4 C5 - B4 A4 E4 - | G4 - - - - C5 B4 - | A4 C5 F5 - D5 - B4 G#4 | A4 - - - - - . . |",
                "E5 - A5 - G5 E5 D5 - | C5 - - - - D5 E5 - | F5 - E5 D5 C5 - D5 - | E5 - - - - - . . |"
                "A4 C5 E5 - D5 C5 G4 - | F4 - A4 - C5 - - - | B4 - D5 - C5 B4 G#4 - | A4 - - - - - . . |",
                "A4 C5 E5 - D5 C5 G4 - | A4 - - - C5 - E5 - | F5 - E5 C5 A4 - C5 - | G4 - - - - - . . |"
                "F4 A4 C5 - D5 C5 A4 - | E4 - G4 - B4 - - - | C5 - B4 A4 G#4 - B4 - | A4 - - - - - . . |"}},
              {BELL,
               {"1 . . . 2 . . . | . . 1 2 3 . 2 . |", "1 . 2 . 3 . 2 . | 1 . 2 . 3 4 3 2 |",
                "1 . . 2 . . 3 . | . . 2 . 3 . 4 . |"},
               0.5},
              {CHOIR,
               {"", "", "1+2+3 - - - - - - - | % | % | % | % | % | 1+2+4 - - - - - - - | 1+2+3 - - - - - - - |"},
               0.35},
              {BASS, {"", "1 - - - - - . . |", "1 - - - - - 2 - | 1 - - - - - . . |"}, 0.4}},
    .room = 0.5,
};

// The number after a part's rows is the level for all of them, so SOFT is listed twice: once at
// 0.8 to lead A, once at 0.4 to stay under the BELL in B. The E5 C5 B4 that ends the quiet part
// leads down to the A4 on which A starts, which smooths the way round. The slash chords of B give
// the bass a climb of A, B, C over bars 1 to 3.
constexpr Song title{
    .tempo = 88,
    .form = "AB",
    .chords = {"Am | C/G | F | G | Am | C/E | Dm E | Am |", "Am | G/B | F/C | E | Dm | C/E | F E | Am |"},
    .parts = {{SOFT,
               {"A4 C5 E5 - D5 C5 G4 - | C5 - - - B4 - G4 - | A4 C5 F5 - E5 C5 A4 - | B4 - - - - - G4 - |"
                "A4 C5 E5 - D5 C5 G4 - | C5 - D5 - E5 - G5 - | F5 - E5 D5 C5 - B4 - | A4 - - - - - . . |",
                ""},
               0.8},
              {SOFT,  // steps back for the music box
               {"",
                "A4 - - - C5 - - - | B4 - - - G4 - - - | A4 - - - F4 - - - | G#4 - - - B4 - - - |"
                "A4 - - - F4 - - - | G4 - - - C5 - - - | A4 - - - B4 - - - | C5 - - - . E5 C5 B4 |"},
               0.4},
              {BELL,
               {". . 2 . 3 . 4 . | . 4 . 3 . 2 . . |",
                "E5 - - G5 A5 - G5 E5 | D5 - - - G5 - D5 - | C5 - - E5 F5 - C5 - | B4 - - - - - E5 - |"
                "F5 - - E5 D5 - A4 - | G4 - C5 - E5 - D5 - | C5 - A4 - G#4 - B4 - | A4 - - - . . . . |"},
               1.0},
              {BASS, {"1 - - - - - 3 - | 1 - - - 2 - - - |", "1 - - - 3 - - - | 1 - - - - - 2 - |"}, 0.7},
              {ORGAN, {"", "1+3 - - - - - - - |"}, 0.22}},
    .room = 0.45,
};

// Two bars, stated in .bars because the single Am does not show the length; both BELL rows have to
// fill exactly sixteen slots.
constexpr Song year{
    .tempo = 100,
    .form = "A",
    .bars = 2,
    .chords = {"Am"},
    .parts = {{BELL, {"A4 C5 E5 - D5 C5 G4 - | A5 - - - - - - - |"}},
              {BELL, {"A3 . . . G3 . . . | F3 . C4 . E4 . A4 - |"}, 0.5}},
    .room = 0.6,
    .once = true,
    .ring = 1.2,
};

// All four parts end together: in bar 8 each one strikes on slots 1 and 3 and then rests. That is
// why the PLUCK row is written to its end, with six % for the repeats, and not left as one short
// pattern.
constexpr Song out_of_bed{
    .tempo = 160,
    .form = "A",
    .chords = {"C | G C | Dm | G C | C/E | G | C G | C |"},
    .parts = {{LEAD,
               {"G4 G4 C5 - E5 - G5 - | F5 E5 B4 - C5 - . . | A4 A4 D5 - F5 - A5 - | G5 F5 E5 D5 C5 - . . |"
                "E5 . E5 F5 G5 . E5 . | F5 . D5 . B4 . G4 . | C5 E5 G5 C6 B5 G5 D5 B4 | C5 . C6 . . . . . |"}},
              {PLUCK, {". 1+2+3 . 1+2+3 . 1+2+3 . 1+2+3 | % | % | % | % | % | % | 1+2+3 . 2+3+4 . . . . . |"}, 0.7},
              {BASS,
               {"1 . 3 . 1 . 3 . | 1 . 3 . 1 . . . | 1 . 3 . 1 . 3 . | 1 . 3 . 1 . . . |"
                "1 . 1 . 1 . 1 . | 1 . 2 . 3 . 2 . | 1 . 3 . 1 . 3 . | 1 . 1 . . . . . |"}},
              {KIT,
               {"kh h sh h kh h sh h | kh h sh h k s/s s . | kh h sh h kh h sh h | kh h sh h k s/s s . |"
                "kh h sh h kh h sh h | % | kh h sh h s s t u | kx . ks . . . . . |"},
               0.7}},
    .room = 0.2,
    .once = true,
};

}

// Two names share the one music box.
TUNE(snd_storyintro, music_box);
TUNE(snd_tempintrotheme, music_box);
TUNE(snd_mainmenu, title);
TUNE(snd_yearstart, year);
TUNE(snd_newadventure, out_of_bed);
