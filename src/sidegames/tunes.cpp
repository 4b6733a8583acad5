// The challenge levels: the run in the night, bad dreams and tea.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

constexpr const char* running =
    "G4 G4 Bb4 D5 . C5 Bb4 F4 | G4 . G4 Ab4 . G4 F4 . | G4 G4 Bb4 D5 . Eb5 D5 Bb4 | C5 . C5 D5 . C5 Bb4 . |"
    "Eb5 Eb5 D5 C5 . Bb4 A4 G4 | F4 . F4 Bb4 . D5 F5 . | Eb5 . C5 . A4 . F#4 . | G4 . D4 . G4 . . . |";
constexpr const char* open_road =
    "F5 - - D5 - - Bb4 - | C5 - - F5 - - A5 - | G5 - - D5 - - Bb4 C5 | D5 - - - A4 - . . |"
    "G4 - Bb4 - Eb5 - G5 - | F5 - - D5 - - Bb4 - | C5 - D5 - Eb5 - G5 - | F5 - - - - - . . |";

// A to D the run, E and F the open road, G and H out of breath behind a wall, I steps come nearer, J the tune from
// afar, K and L the run again.
constexpr Song head_down{
    .tempo = 152,
    .form = "ABCDEFGHIJKL",
    .chords = {"Gm | Gm | Gm | Cm | Cm | Bb | D7 | Gm |", "Gm | Bb | Cm | F | Bb | Eb Ab | D7 | D |",
               "Eb | F | Gm | Gm | Eb | F | D | D7 |", "=A", "Bb | F | Gm | Dm | Eb | Bb | Cm | F |",
               "Bb | F | Gm | Dm | Eb | Cm | D | D7 |", "Gm | Ebmaj7 | Gm | Ab | Cm | Gm | Ab | D |",
               "Ebmaj7 | Bb | Cm | Gm | Ab | Eb | Dsus4 | D |", "Gm | Gm | Ab | Ab | Gm | Ab | D | D7 |", "=A", "=B",
               "=C"},
    .parts =
        {{GRIT,
          {running,
           "D5 - G5 - F5 Eb5 D5 C5 | Bb4 - D5 - F5 - . . | C5 - Eb5 - G5 F5 Eb5 D5 | C5 - - - A4 - . . |"
           "Bb5 - A5 G5 F5 - D5 - | Eb5 - F5 G5 Ab5 - Eb5 - | F#5 - A5 - C6 - A5 - | D5 . D5 . D5 . . . |",
           "G4 . . Bb4 . . Eb5 . | A4 . . C5 . . F5 . | D5 . . Bb4 . . G4 . | D5 . C5 . Bb4 . G4 . |"
           "G4 . . Bb4 . . Eb5 . | A4 . . C5 . . F5 . | F#5 . D5 . A4 . D5 . | F#5 A5 C6 A5 F#5 D5 C5 A4 |",
           "G5 G5 Bb5 D5 . C5 Bb4 F4 | G4 . G4 Ab4 . G4 F4 . | G4/G4 G4 Bb4 D5 . Eb5 D5 Bb4 | C5 . C5 D5 . C5 Bb4 . |"
           "Eb5 Eb5 D5 C5 . Eb5 G5 C6 | Bb5 . F5 D5 . D5 F5 . | Eb5 . C5 . A4 . F#4 . | G4 . D4 . G4 . . . |",
           "",
           "F5 - - D5 - - Bb4 - | C5 - - F5 - - A5 - | Bb5 - - A5 - - G5 - | F5 - - - D5 - . . |"
           "Eb5 - G5 - Bb5 - G5 - | Eb5 - - D5 - - C5 - | D5 - F#5 - A5 - F#5 - | D5 . C5 . A4 . . . |",
           "", "",
           "G3 G3 . . . . . . | G3 G3 Bb3 . . . . . | Ab3 Ab3 . . . . . . | Ab3 Ab3 C4 Eb4 . . . . |"
           "G4 G4 Bb4 D5 . . . . | Ab4 Ab4 C5 Eb5 . . . . | A4 A4 D5 F#5 . A4 D5 F#5 | A5 . F#5 . D5 . C5 . |",
           "", "=B", "=C"}},
         {REED, {"", "", "", "", open_road, "", "", "", "", running, ""}},
         {BELL,
          {"", "", "", "", "", "",
           "G4 - - - Bb4 - D5 - | - - - - C5 - Bb4 - | G4 - - - - - . . | Ab4 - - - G4 - F4 - |"
           "Eb5 - - - D5 - C5 - | Bb4 - - - G4 - - - | C5 - - - Ab4 - - - | F#4 - - - - - . . |",
           "G5 - - - Bb5 - G5 - | F5 - - - D5 - - - | Eb5 - - - G5 - Eb5 - | D5 - - - Bb4 - - - |"
           "C5 - - - Eb5 - Ab5 - | G5 - - - Eb5 - Bb4 - | A4 - - - G4 - - - | F#4 - - - - - . . |",
           ""},
          1.2},
         {PLUCK,
          {"1 2 3 2 4 2 3 2 |", "1+3 . 1+3 . 2+4 . 2+4 . |", "1 2 3 4 5 4 3 2 |", "1 2 3 4 3 2 4 2 |",
           "1 3 4 1 3 4 3 2 |", "=E", "1 . . . 3 . . . |", "1 . 3 . 4 . 3 . |", "1 . 1 . 1 . 1 . |", "=A", "=B", "=C"},
          0.6},
         {SOFT,
          {"", "",
           "Bb4 - - - - - G4 - | A4 - - - C5 - - - | Bb4 - - - D5 - - - | G5 - - - - - . . |"
           "Bb4 - - - Eb5 - - - | C5 - - - F5 - - - | F#5 - - - A5 - - - | D5 - - - - - . . |",
           "D4 - - - - - - - | Bb3 - - - - - - - | D4 - - - G4 - - - | Eb4 - - - G4 - - - |"
           "C5 - - - G4 - - - | F4 - - - D4 - - - | A4 - - - C5 - - - | Bb4 - - - - - . . |",
           "", "3 - - - 2 - - - |", "", "", "", "", "2 - - - 3 - - - |", "=C"},
          0.5},
         {CHOIR,
          {"", "", "", "", "", "1+2+3 - - - - - - - |", "1+3 - - - - - - - |", "=F", "", "",
           "1+2+3 - - - 1+2+3 - - - |", "=F"},
          0.3},
         {BASS,
          {"1 1 . 1 1 . 1 3 |", "1 1 3 1 1 1 3 1 |", "1 . 1 . 1 . 1 . |", "=A", "1 - - 1 - - 3 - |",
           "1 - 1 1 - 1 3 1 |", "", "", "1 . . . 1 . . . | % | % | % | 1 . 1 . 1 . 1 . | % | 1 1 1 1 1 1 1 1 | % |",
           "=A", "=B", "=C"},
          1.2},
         {KIT,
          {"kh h sh h k kh sh h | % | % | kh h sh h k s sh s/s | kh h sh h k kh sh h | % | % | kh h s s t t u u |",
           "ko h so h ko ko so h | % | % | ko h so h k s/s s . | ko h so h ko ko so h | % | % | kx . s . s s t u |",
           "k . h . k . h . | % | % | % | k . sh . k . sh . | % | s . s . s s s s | s/s s/s s/s s/s t t u u |", "=A",
           "k . h k s . h . |", "kh h h kh sh h o . | % | % | % | % | % | kh h sh h k s sh s | kx . . . . . . . |", "",
           "", "u . . . u . . . | % | % | % | k . u . k . u . | % | k s k s k s k s | s/s s/s s/s s/s t t u u |",
           "k h w h k k w h |", "=B", "=C"},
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
constexpr Song bad_dream{
    .tempo = 60,
    .form = "ABCDE",
    .chords = {"Caug", "=A", "G#aug", "F#aug | Caug |", "Caug"},
    .parts = {{GHOST,
               {asleep,
                "F#5 - G#5 - Bb5 - C6 - | E5 - - - D5 - - - | C5 - E5 - G#4 - C5 - | Bb4 - - - - - . . |"
                "E5 - D5 - C5 - Bb4 - | G#4 - - - F#4 - - - | E4 - G#4 - C5 - E5 - | D5 - - - - - . . |",
                "",
                "Bb4 - - - C5 - - - | D5 - - - - - . . | E5 - - - D5 - - - | G#4 - - - - - . . |"
                "F#5 - - - E5 - - - | Bb5 - - - - - . . | G#5 - - - F#5 - D5 - | C5 - - - - - . . |",
                ""}},
              {BELL,
               {". . . . . . . G#5 | . . . . . . . . | . . . . . E5 . . | . . . . . . . . |", "",
                "G#4 C5 E5 - D5 C5 F#4 - | G#4 - - - - - . . | G#4 C5 E5 - D5 C5 F#4 - | Bb4 - - - - - . . |"
                "E5 G#5 C6 - Bb5 G#5 D5 - | E5 - - - - - . . | G#4 C5 E5 - . . F#4 - | . . . . . . . . |",
                ". . . . . . D6 . | . . . . . . . . |", ". . . G#5 . . . E5 | . . . . . C6 . . |"},
               0.7},
              {SOFT, {"", "", "", "", asleep}, 0.9},
              {BASS,
               {"C3 - - - - - - - | E3 - - - - - - - | G#2 - - - - - - - | Bb2 - - - - - - - |"
                "F#2 - - - - - - - | C3 - - - - - - - | D3 - - - - - - - | G#2 - - - - - - - |",
                "=A", "",
                "F#2 . F#2 . . . . . | F#2 . F#2 . . . . . | C3 . C3 . . . . . | Bb2 . Bb2 . . . . . |"
                "G#2 . G#2 . . . . . | G#2 . G#2 . . . . . | F#2 . F#2 . F#2 . F#2 . | F#2 . F#2 . C3 - - - |",
                "=A"},
               0.8},
              {CHOIR,
               {"", "C4+E4+G#4 - - - - - - - | D4+F#4+Bb4 - - - - - - - |",
                "G#3+E4 - - - - - - - | - - - - - - - - | F#3+D4 - - - - - - - | - - - - - - - - |",
                "F#3+Bb3+D4 - - - - - - - | - - - - - - - - | E4+G#4+C5 - - - - - - - | - - - - - - - - |", "=B"},
               0.5},
              {KIT,
               {"", "", "", "t . t . . . . . | % | % | % | % | % | t . t . t . t . | t . t . u . . . |", ""},
               0.5}},
    .leads = 3,
    .dynamics = {0, 0.5, 4, 1, 0},
    .room = 0.9,
};
constexpr Song bad_dream_trim = bad_dream.cut(2);

// It runs in A, gains on him in B, and cries out in C. In D he holds his breath, in E it has heard him; F is the open
// ground, G the last of his.
constexpr const char* steps =
    "G3 G3 G3 Ab3 G3 G3 G3 Db4 | G3 G3 G3 Ab3 Bb3 Ab3 G3 F#3 | G3 G3 G3 Ab3 G3 G3 G3 Db4 | G3 G3 Bb3 Bb3 Db4 C4 Bb3 "
    "Ab3 |"
    "C4 C4 C4 Db4 C4 C4 C4 Gb4 | C4 C4 C4 Db4 Eb4 Db4 C4 Bb3 | D4 D4 C4 C4 Bb3 Bb3 Ab3 Ab3 | F#3 F#3 A3 A3 C4 C4 D4 D4 "
    "|"
    "G3 G3 D4 G3 Eb4 G3 Db4 G3 | C4 G3 Bb3 G3 Ab3 G3 F#3 G3 | G3 G3 D4 G3 Eb4 G3 F4 G3 | Eb4 G3 Db4 G3 Bb3 G3 Ab3 G3 |"
    "Ab3 Ab3 Eb4 Ab3 F4 Ab3 Eb4 Ab3 | A3 A3 E4 A3 G4 A3 E4 A3 | Bb3 Bb3 F4 Bb3 Ab4 Bb3 F4 Bb3 |"
    "F#3 A3 C4 D4 Eb4 D4 C4 A3 |";
constexpr const char* ground_below =
    "G2 - - - G2 - - - | % | % | % | C3 - - - C3 - - - | % | D3 - - - Bb2 - - - | D3 - - - F#2 - - - |"
    "G2 - - - G2 - - - | % | % | % | Ab2 - - - Ab2 - - - | A2 - - - A2 - - - | Bb2 - - - Bb2 - - - | D3 - - - D3 - - - "
    "|";
constexpr const char* cry =
    "G5 - - - Ab5 - G5 - | F#5 - - - - - . . | G5 - - - Bb5 - Ab5 - | G5 - - - Db5 - - - |"
    "C5 - - - Eb5 - Gb5 - | F5 - Eb5 - C5 - - - | D5 - - - F5 - Ab5 - | A5 - - - F#5 - D5 - |"
    "G5 - - - D5 - Eb5 - | Db5 - - - C5 - Bb4 - | G5 - - - F5 - Eb5 - | Db5 - - - Bb4 - - - |"
    "Ab5 - F5 - Eb5 - C5 - | A5 - G5 - E5 - C5 - | Bb5 - Ab5 - F5 - D5 - | C6 - - - A5 - F#5 - |";
constexpr Song breathless{
    .tempo = 176,
    .form = "ABCDEFG",
    .bars = 16,
    .chords = {"Gm", "=A", "=A", "=A", "=A",
               "Gm | Gm | Cm | Cm | Bb | Bb | Eb | D | Ab | Ab | Bb | Gm | Ab | Cm | D | D7 |"},
    .parts = {{BASS, {steps, "=A", "=A", "", steps, "", steps}, 1.3},
              {GRIT,
               {"", "", cry, "",
                "G3 . . . . . . . | . . . . Ab3 . . . | G3 . . . . . . . | . . . . Db4 . . . |"
                "C4 . . . . . . . | . . . . Db4 . . . | D4 . . C4 . . Bb3 . | F#3 . A3 . C4 . D4 . |",
                "", cry},
               0.55},
              {WHISTLE,
               {"", "", "",
                "G4 - - - - - Bb4 - | D5 - - - - - . . | Db5 - - - - - C5 - | G4 - - - - - . . |"
                "Ab4 - - - - - C5 - | Eb5 - - - - - . . | D5 - - - - - C5 - | F#4 - - - - - . . |",
                "", "", ""},
               0.9},
              {REED,
               {"", "", "", "", "",
                "D5 - - - - - Bb4 - | G4 - - - Bb4 - D5 - | Eb5 - - - - - D5 - | C5 - - - - - - - |"
                "F5 - - - - - D5 - | Bb4 - - - D5 - F5 - | G5 - - - F5 - Eb5 - | D5 - - - - - . . |"
                "Eb5 - - - - - C5 - | Ab4 - - - C5 - Eb5 - | F5 - - - - - Eb5 - | D5 - - - - - - - |"
                "C5 - - - Bb4 - Ab4 - | G4 - - - Ab4 - Bb4 - | A4 - - - C5 - - - | D5 - - - F#5 - - - |",
                ""},
               1},
              {BASS,
               {ground_below, "=A", "=A", "", "=A",
                "G2 - - - - - G2 - | % | C3 - - - - - C3 - | % | Bb2 - - - - - Bb2 - | % | Eb3 - - - - - Eb3 - | D3 - "
                "- - - - D3 - |"
                "Ab2 - - - - - Ab2 - | % | Bb2 - - - - - Bb2 - | G2 - - - - - G2 - | Ab2 - - - - - Ab2 - | C3 - - - - "
                "- C3 - |"
                "D3 - - - - - D3 - | D3 - D3 - D3 - D3 - |",
                "=A"},
               0.9},
              {CHOIR,
               {"",
                "D4+G4 - - - - - - - | - - - - - - - - | Db4+G4 - - - - - - - | - - - - - - - - |"
                "Eb4+Gb4 - - - - - - - | Eb4+A4 - - - - - - - | F4+Ab4 - - - - - - - | F#4+A4+D5 - - - - - - - |"
                "D4+G4 - - - - - - - | - - - - - - - - | Db4+G4 - - - - - - - | - - - - - - - - |"
                "Eb4+Ab4 - - - - - - - | E4+A4 - - - - - - - | F4+Bb4 - - - - - - - | F#4+A4+D5 - - - - - - - |",
                "=B",
                "G3+D4 - - - - - - - | - - - - - - - - | Ab3+Db4 - - - - - - - | - - - - - - - - |"
                "Ab3+Eb4 - - - - - - - | - - - - - - - - | F#3+D4 - - - - - - - | - - - - - - - - |",
                "", "1+2+3 - - - - - - - |", "=B"},
               0.7},
              {PLUCK, {"", "", "", "", "", "1 3 4 3 1' 4 3 4 |", ""}, 0.5},
              {KIT,
               {"kb h h h sb h h h | % | % | kb h h h sb h s s | kb h h h sb h h h | % | % | kb s h s s s t u |",
                "kb h sh h kb kh sh h | % | % | kb h sh h kb s sh s | kb h sh h kb kh sh h | % | % | s s s s t t u u |",
                "=B", "", "k . . . k . . . | % | % | % | kb . h . kb . h . | % | kb h h h kb h h h | s s s s t t u u |",
                "k . h . . . h . | . . h . s . h . | k . h . . k h . | . . h . s . h h |", "=B"},
               0.8}},
    .leads = 4,
    .dynamics = {0.5, 0, 0, 0, 0, 0, 0.5},
    .room = 0.3,
};
constexpr Song faith = breathless.transposed(5);

// A and B are poured, C is the kettle, D what nobody says. E has the tune again, on spoons, and in F the sun goes down.
constexpr Song tea{
    .tempo = 72,
    .form = "ABCDEF",
    .chords = {"F C | F | Dm C | Bb | F Am | Gm | C7 | F |", "Dm | Am | Bb | F | Gm | Am | C7 | F |",
               "Bbmaj7 | Am7 | Gm7 | C7 | Bbmaj7 | Am7 | Gm7 | Csus4 C7 |", "Dm | C | Bb | F/A | Gm | Dm | Bb | C7 |",
               "F C | F | Dm C | Bb | F Am | Gm | C7 | F A7 |", "Dm | Am | Bb | F/A | Gm | Bbm | F/C C7 | F |"},
    .parts =
        {{SOFT,
          {"F4 A4 C5 - Bb4 A4 E4 - | F4 - - - C4 - F4 - | A4 C5 F5 - E5 C5 G4 - | Bb4 - - - - - . . |"
           "F4 A4 C5 - E5 C5 A4 - | D5 - Bb4 - G4 - - - | E4 G4 Bb4 - C5 Bb4 G4 - | F4 - - - - - . . |",
           "D5 - - F5 E5 - D5 - | C5 - A4 - E4 - - - | D4 - F4 - Bb4 - D5 - | C5 - - - - - . . |"
           "D5 - Bb4 - G4 - - - | C5 - A4 - E4 - - - | G4 Bb4 C5 - E5 - G5 - | F5 - - - - - . . |",
           "", "", "",
           "D5 - - F5 E5 - D5 - | C5 - A4 - E4 - - - | D4 - F4 - Bb4 - D5 - | C5 - - - A4 - - - |"
           "Bb4 - D5 - G5 - F5 - | F5 - - - Db5 - Bb4 - | A4 - C5 - E4 - G4 - | F4 - - - - - . . |"}},
         {WHISTLE,
          {"", "",
           "F5 - - - D5 - A4 - | G5 - E5 - C5 - - - | D5 - F5 - A5 - G5 - | E5 - - - - - . . |"
           "F5 - - - A5 - D5 - | C5 - E5 - G5 - E5 - | F5 - D5 - Bb4 - D5 - | F5 - - - E5 - - - |",
           ""},
          0.6},
         {REED,
          {"", "", "",
           "A4 - - F4 D4 - F4 - | G4 - E4 - C4 - - - | F4 - - Bb4 D5 - C5 - | A4 - - - - - . . |"
           "Bb4 - - G4 D4 - G4 - | A4 - F4 - D4 - - - | D5 - Bb4 - F4 - D4 - | E4 - G4 - Bb4 - . . |",
           ""},
          0.9},
         {MALLET,
          {"", "", "", "",
           "F4 A4 C5 . Bb4 A4 E4 . | F4 . A4 . C5 . F5 . | A4 C5 F5 . E5 C5 G4 . | Bb4 D5 F5 . D5 . Bb4 . |"
           "F4 A4 C5 . E5 C5 A4 . | D5 . Bb4 . G4 Bb4 D5 . | E4 G4 Bb4 . C5 Bb4 G4 . | F4 A4 C5 F5 E5 . C#5 . |",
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
         {KIT, {"", "", "", "b . . . . . . . |", "b . w b . b w . | b . w b . b w b |", "b . . . b . . . |"}, 0.35}},
    .leads = 4,
    .dynamics = {-0.5, 0, 1.8, 0, 1, 0},
    .room = 0.4,
};

}

TUNE(snd_kaizo2level, head_down);
TUNE(snd_kaizo2creep, bad_dream);
TUNE(snd_kaizo2creeptrim, bad_dream_trim);
TUNE(snd_demonrunning, breathless);
TUNE(snd_faith, faith);
TUNE(snd_kai2end, tea);
