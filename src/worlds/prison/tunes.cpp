// The alarm.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// Eight bars of eight steps, with a space between steps and a slash where one step holds two
// notes: the last bar squeezes eight notes into its first four steps. The notes are absolute and
// follow the chords of section A, moving to Db in bar six and D in bar seven. GRIT plays it in A
// and ORGAN in G, whose chords are given as those of A, so a change here is heard in both places
// and must still fit that one row of chords.
constexpr const char* running_boots =
    "C4 . . C4 . . C4 . | Eb4 Eb4 D4 Eb4 . B3 C4 . |"
    "C4 . . C4 . . C4 D4 | Eb4 Eb4/Eb4 D4 Eb4 . F#4 G4 F#4/Eb4 |"
    "C4 C4 . C4 Eb4/D4 C4 . C4 | Db4 Db4/Db4 . Db4 F4/Eb4 Db4 . Db4 |"
    "D4 D4/D4 . D4 F4 . Ab4/G4 F4/D4 | B3/C4 D4/Eb4 F4/G4 Ab4/G4 F4 D4 B3 . |";
// A single bar where all eight steps are split in two, which makes sixteen quick notes. PLUCK uses
// it for sections B and G, although their third and fourth bars have different chords, Bdim and G
// against Cm and Cm. It is written in numbers and not in note names, unlike the line above.
constexpr const char* bar_lights = "1/3 4/3 1/3 4/3 1/3 4/3 1/3 5/4 |";

// The kick never stops, as an alarm does not. A and B the alarm, C and D his motif gone wrong, E the empty corridor, F
// the ram against the barricade, G the alarm on the organ.
constexpr Song prison_alarm{
    .tempo = 150,
    .level = 0.5,
    .bass = DRIVES,
    .form = "ABCDABEEFGDB",
    .chords = {"Cm | Cm | Cm | Cm | Cm | Db | Dm7b5 | G7 |", "Cm | Cm | Bdim | G | Cm | Db | Dm7b5 | G7 |",
               "Cm | Cm | Ab | G | Cm | Eb | Db | G |", "Fm | Cm | Ab | G | Fm | Cm | Db | G7 |",
               "Cm | Cdim | Ab | Ab | Fm | Db | Gsus4 | G |", "Cm | Db | Cm | Db | Ebm | E | Fm | G |", "=A"},
    .parts = {{WHISTLE,
               {"C5 - Gb4 - C5 - Gb4 - | . . . . . . . . | C5 - Gb4 - C5 - Gb4 - | . . . . . . . . |"
                "C5 - Gb4 - C5 - Gb4 - | Db5 - G4 - Db5 - G4 - | D5 - Ab4 - D5 - Ab4 - | B4 - F4 - B4 - F4 - |",
                "C6 - Gb5 - C6 - Gb5 - | . . . . . . . . | B5 - F5 - B5 - F5 - | . . . . . . . . |"
                "C6 - Gb5 - C6 - Gb5 - | Db6 - G5 - Db6 - G5 - | D6 - Ab5 - D6 - Ab5 - | B5 - - - - - . . |",
                ""},
               0.7},
              {LEAD,
               {"", "",
                "C5 Eb5 Gb5 - F5 Eb5 B4 - | C5 - - - - . G4/B4 C5/D5 |"
                "C5 Eb5 Ab5 - G5 Eb5 C5 D5 | - - - - B4 - . G4/B4 |"
                "C5 Eb5 Gb5 - F5 Eb5 B4 - | Bb4 - Eb5 - G5 - F5/G5 Ab5 |"
                "- - F5 - Db5 - F5/Gb5 G5 | - - - - - . . . |",
                "Ab5 - - G5/Gb5 F5 - C5 Eb5 | - - - D5/Db5 C5 - G4 - |"
                "Ab4 C5 Eb5 - Ab5 - - G5 | - - D5 - B4 . G4/B4 D5/F5 |"
                "Ab5 - - G5/Gb5 F5 - C6 - | G5 - - F5/E5 Eb5 - C5 - |"
                "Db5 F5 Ab5 - G5/Gb5 F5 Db5 F5 | G5 - D5 - F5 - G5 - |",
                ""},
               0.8},
              {BELL,
               {"", "", "", "",
                "C5 - - - - Eb5 - Gb5 | - - - - . . . . | Eb5 - - - - C5 - Ab4 | - - - - . . G4/Ab4 . |"
                "Ab4 - - - - C5 - F5 | - - - Eb5/F5 Db5 - - C5 | - - - - - . . . | B4 - - - . . . . |",
                ""},
               1.1},
              {ORGAN, {"", "", "", "", "", "", running_boots}, 1.1, 1},
              {GRIT,
               {running_boots,
                "C4 C4/C4 Eb4 C4 Gb4 C4 F4 Eb4 | Eb4 Eb4/Eb4 D4 Eb4 . B3 C4 . |"
                "B3 B3/B3 D4 B3 F4 B3 Eb4 D4 | D4 D4/D4 C4 D4 . G3 B3 . |"
                "C4 C4/C4 Eb4 C4 Gb4 C4 F4 Eb4 | Db4 Db4/Db4 F4 Db4 G4 Db4 F4 . |"
                "D4 D4/D4 F4 D4 Ab4 D4 G4 F4 | B3/D4 F4 G4 B4 G4/F4 D4 B3 . |",
                "1 . . 1 . . 3 . |", "1 . 3 1 . 3 1 . |", "",
                "C4 - - G4 - - C4/Db4 C4 | Db4 - - Ab4 - - Db4/Eb4 Db4 |"
                "C4 - - G4 - - C5/B4 C5 | Db5 - - Ab4 - - F4 Eb4 |"
                "- - - Bb4 - - Eb4/F4 Eb4 | E4 - - B4 - - E4/F#4 E4 |"
                "F4 F4/F4 Ab4 F4 C5 F4/F4 Ab4 C5 | B4 . B4/B4 . D5/F5 . G5 . |",
                ""}},
              {PLUCK, {"", bar_lights, ". . 3/4 . . . 4/5 . |", "1 . 3/4 . 1 . 3/5 . |", "", "", bar_lights}, 0.45},
              {CHOIR, {"", "", "", "1+2+3 - - - - - - - |", "=D", "=D", ""}, 0.45},
              {BASS,
               {". 1 . 1 . 1 . 1 |", ". 1 . 1 . 1 1/1 3 |", "1 . . 1 . . 3 . |", ". 1 . 1 . 1 . 3 |", "",
                "1 - - 1 - - 1 . |", "=A"},
               1.2},
              {KIT,
               {"k o k o k o k o | kt ot kt ot k ot kt o | k o k o k o k o | kt ot kt ot k ot kt o/o |"
                "k o k o k o k o | kt ot kt ot k ot kt o | k o k o k o k o | k o k o k c c/c c |",
                "k o kc o k o kc o | % | % | k o kc o k o kc c/c | k o kc o k o kc o | % | % | k o k o k c c/c c |",
                "k . k h k . k h | % | % | k . k h k h h/h h | k . k h k . k h | % | % | k . k . k . . . |",
                "k o ks o k o ks o | % | % | k o ks o k o ks ks |"
                "k o ks o k o ks o | % | % | k . ks . k ks ks/s ks |",
                "",
                "u . . . . . . . | % | u . . . u . . . | % |"
                "u . . . u . u . | % | u . u . u . u . | x . u/u . t/t . x . |",
                "k/k o k o k/k o k o | % | % | k/k o k o k c kc c |"
                "k/k o k o k/k o k o | % | % | k o k o k c c/c c |"},
               0.6}},
    .leads = 5,
    .room = 0.3,
};

}

// The song is in an unnamed namespace, so this line is its only way out of the file. When editing
// it, count places: each part lists its lines in the order of the letters A to G, so a line added
// or dropped in the middle shifts the later ones to the wrong section. The form has twelve letters
// of eight chords each, 96 bars in all, and B comes three times.
TUNE(hell, prison_alarm);
