// What is played after the two worst endings. Each lasts as long as its room.
#include "story/endings/tunes.h"

#include "music/song.h"

using namespace music;

namespace {

// The queen's motif as a waltz, for a ballroom with nobody in it.
constexpr Song last_dance{
    .tempo = 88,
    .level = -4,
    .bass = STAYS,
    .form = "AB",
    .chords = {"Dm | A | Gm | A | Dm/F | Bb | A7 | A |", "Dm | A | Gm | Dm | Bb | Gm | A7 | Dm |"},
    .parts = {{BELL,
               {"A4 - - - F4 - | C#4 - - - - - | D4 - E4 - Bb4 - | A4 - - - - G4/A4 |"
                "D5 - - - A4 - | F4 - - D4 - - | E4 - G4 - Bb4 - | A4 - - - E4/G4 Bb4/D5 |",
                "G#5>A5 - - - F5 - | C#5 - - - - C#5 | D5 - E5 - Bb5 - | A5 - - G5/A5 F5 - |"
                "D5 - F5 - Bb5 - | G5 - - - D5 - | E5 - - - C#5 - | D5 - - - - - |"}},
              {ORGAN,
               {". . 1+2+3 . 1+2+3 . |", ". . 1+2+3 . 1+2+3 . | % | % | % | % | % | % | 1+2+3 - - - - - |"},
               0.35},
              {CHOIR, {"", "1+2+3 - - - - - |"}, 0.5},
              {BASS, {"1 - - - . . |"}, 0.8}},
    .dynamics = {-2, 0},
    .signs = 6,
    .room = 0.8,
    .once = true,
    .ring = 3,
};

// His own motif. It starts three times, and never gets home.
constexpr Song not_home{
    .tempo = 58,
    .level = -5,
    .bass = STAYS,
    .form = "A",
    .chords = {"Am | F | Am | Dm | F | C | Dm | E |"},
    .parts = {{SOFT,
               {"A4 C5 E5 - D5 C5 G4 - | - - - - . . . . | A4 C5 E5 - D5 C5 F5 - | - - E5 - D5 - - . |"
                "C5 - A4 - C5 - F5 - | E5 - - - G4 - - . | A4 C5 E5 - D5 - - - | B4 - - - - - . . |"}},
              {BELL, {"1 . 3 . . . . . | 1 . 3 . 4 . 5 . |"}, 0.3},
              {ORGAN, {"1+2 - - - - - - - |"}, 0.3},
              {BASS, {"1 - - - - - - . |"}, 0.55}},
    .room = 0.7,
    .once = true,
    .ring = 3,
};

// His motif once more, on a music box. She picks the notes off it one by one.
constexpr Song leftovers{
    .tempo = 60,
    .level = -4.5,
    .bass = STAYS,
    .form = "ABC",
    .bars = 4,
    .chords = {"Am | F | Dm | E |", "Am | F | Dm | E |", "Am | F | E | Am |"},
    .parts = {{BELL,
               {"A4 C5 E5 - D5 C5 G4 - | A4 - - - C5 - E5 - | F5 - E5 - D5 - A4 - | B4 - - - G#4 - - - |",
                "A4 . E5 - . C5 G4 - | A4 - - - . . E5 - | F5 - . . D5 - . . | B4 - - - . . . . |",
                "A4 . . . . C5 . . | . . . . . . E5 - | . . . . . . . . | A4 - - - - - - - |"}},
              {CHOIR, {"", "1+2 - - - - - - - |", "1+2 - - - - - - - | % | % | . . . . . . . . |"}, 0.35},
              {BASS, {"1 - - - - - . . |"}, 0.55}},
    .dynamics = {0, -1, -4},
    .room = 0.8,
    .once = true,
    .ring = 3,
};

}

TUNE(snd_lastdance, last_dance);
TUNE(snd_nothome, not_home);
TUNE(snd_leftovers, leftovers);
