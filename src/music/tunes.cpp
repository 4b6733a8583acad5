// What is heard in several worlds: the music box, the emptied land, waiting, the chainsaw, what wakes.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// A to C the music box, D down into the caves, E her motif from the dark, F his own sung against it, G the box runs
// down.
constexpr Song music_box{
    .tempo = 76,
    .level = -2,
    .form = "ABCDEFG",
    .chords = {"Am | Am/G | C | G | F | C/E | Dm E | Am |", "Am | F | Dm | E | Am/C | F | E/G# | Am |",
               "Am | Am/G | F | C/G | F | Em | E/G# | Am |", "Dm/F | Am | Bb | F | Gm | Dm | Bm7b5 | E7 |",
               "Faug Edim | A | Faug Gm | Dm | Fmaj7 | Dm6 | Esus4 | E |", "=A",
               "F | G | Em | Am | Dm | C/E | Bb | Esus4 E |"},
    .parts = {{BELL,
               {"A4 C5 E5 - D5 C5 G4 - | A4 - - - - - . . | G4/C5/E5 G5 - - E5 - C5 D5 | - - - - - - . . |"
                "F4/A4/C5 F5 - - C5 - A4 G4 | - - - - . C5 D5 E5 | F5 - D5 - B4 - D5/C5/B4 G#4 | A4 - - - - - . . |",
                "E5 - A5 - G5 E5 D5 - | C5 - - - . . F4/A4/C5 E5 | F5 - E5 D5 - - A4 D5 | E5 - - - G#4/B4/D5 E5 - - |"
                "C5 E5 A5 - - G5 E5 C5 | F5 - E5/F5 E5 C5 - A4 - | B4 - D5 - C5 - B4 G#4 | A4 - - - - - . . |",
                "A4/C5 E5 - - - D5/C5 G4 - | A4 - - - - . C5 E5 | A4/C5 F5 - - - E5/C5 A4 - | G4 - - - . C5/D5 E5 G5 |"
                "A5 - - F5 - C5 A4 C5 | B4 - E5 - G5 - - F5/E5 | D5 - B4 - G#4 - B4 D5 | C5 - - - A4 - . . |",
                "", "", "",
                "A5 - - G5 F5 - C5 - | B4/D5/G5 - - - F5 D5 B4 - | G5 - - F5 E5 - B4 - | A4/C5/E5 - - - - - . . |"
                "F5 - E5 - D5 - A4 - | G4/C5/E5 - - - . . . . | D5 - . . Bb4 . F4 . | A4 - - - G#4 - E4 G#4 |"}},
              {SOFT,
               {"", "", "",
                "D5 - - E5 F5 - - A5 | - - E5 - C5 - A4 . | D5 - - E5 F5 - - Bb5 | - - A5 - - . F5 - |"
                "G5 - - F5/G5 F5 D5 Bb4 D5 | A4 - D5 F5 - . E5 D5 | D5 - - - B4 - A4 - | G#4 - - - B4 - D5 - |",
                "",
                "A4 C5 E5 - D5 C5 G4 - | A4 - - - . G4/A4 B4/C5 D5 | E5 - - G5 - - E5 D5 | - - - - - - . . |"
                "F4 A4 C5 - - A4 F4 - | G4 - - - . C5 D5 E5 | F5 - - D5 B4 - G#4 - | A4 - - - - - . . |",
                ""},
               0.55},
              {ORGAN,
               {"", "", "", "",
                "A4 F4 C#4 - D4 E4 Bb4 - | A4 - - - - - . . | A5 F5 C#5 - D5 E5 G5 - | F5 - - - - - . . |"
                "E5 - - - C5 - A4 - | B4 - - - D5 - F5 - | E5 - - - A4 - B4 - | G#4 - - - - - . . |",
                ""},
               0.5},
              {BELL,
               {"1 . . . 2 . . . | . . 1 2/3 4 . 2 . |", "1 . 2 . 3 . 2 . | 1 . 2 . 3 4 3 2 |",
                "1 . . 2 . . 3 . | . . 2 . 3 . 4 . |", "", ". . . . . . . . | . . . . 4' . 3' . |",
                ". . . . . . 5 . | 4' . 3' . 2' . 4 . |",
                "1 . 2 . 3 . 2 . | % | % | % | 1 . . . 3 . . . | % | 1 . . . . . . . | % |"},
               0.5},
              {MALLET,  // water drips
               {"", "", "", "1 3 2 4 . 3 5 . | 1 3 2 4 . 5 . 3 |", "", "1 2 3 2 4 3 2 3 |", ""},
               0.35},
              {CHOIR,
               {"", "", "1+2+3 - - - - - - - | % | % | % | % | % | 1+2+4 - - - - - - - | 1+2+3 - - - - - - - |", "",
                "1+2+3 - - - 1+2+3 - - - | 1+2+3 - - - - - - - | 1+2+3 - - - 1+2+3 - - - | 1+2+3 - - - - - - - |"
                "% | % | % | % |",
                "1+2+3 - - - - - - - | % | % | % | % | % | 1+2+3 - - - 1+2+3 - - - | 1+2+3 - - - - - - - |",
                "1+2+3 - - - - - - - | % | % | % | . . . . . . . . | % | % | % |"},
               0.3},
              {BASS,
               {"", "1 - - - - - . . |", "1 - - - - - 2 - | 1 - - - - - . . |", "1 - - . 3 - 1 . |", "",
                "1 - - - 3 - - - | 1 - - - - - 2 - | 1 - - - 3 - - - | 1 - - - - - 2 - |"
                "1 - - - 3 - - - | 1 - - - - - 2 - | 1 - - - 1 - - - | 1 - - - - - 2 - |",
                "1 - - - - - . . |"},
               0.5},
              {KIT, {"", "", "", "u . . . b . . . | u . . u b . . . |", "", "u . . . b . . b |", ""}, 0.25}},
    .leads = 3,
    .dynamics = {0, 0, 0, 0, -1, 0, -0.5},
    .room = 0.5,
};

// A and B his motif with notes missing, C hers fills the gaps, D what is left of the picnic's tune, E his again, on her
// organ.
constexpr Song nobody_left{
    .tempo = 52,
    .level = -4,
    .bass = STAYS,
    .form = "ABCDE",
    .chords = {"Am | Am | F | Em/G | F | C | E | Am |", "Am | F | Dm | Bb | Am | C | F E | Am |",
               "Faug | Am | Faug | Dm | Bb | Gm6 | Esus4 | E |", "C | Am | Dm | G | Cm | Ab | Fm | E |",
               "Am | Em | F | Dm | Bb | E |"},
    .parts = {{BASS,
               {"A3 C4 E4 - - - . . | . C4/B3 G3 - - - . . | A3 . E4 - D4 - . . | . . G3 - - - . . |"
                "F3 A3 C4 - - - . . | . A3/G3 E3 - - - . . | . C4 . - B3 - G#3 - | A3 - - - - - . . |",
                "A3 . E4 - - - Eb4 - | D4 - . . . C4 G3 - | . . F4 - E4 - . . | Bb3 - - - - - . . |"
                "A3 C4 . . D4 C4 . . | . . E4 - - - . . | C4 - . . G#3 - . . | A3 - - - - - . . |",
                ""},
               1.2},
              {ORGAN,
               {"", "",
                "A4 F4 C#4 - - - . . | . E4 C4 - A3 - - - | A4 F4 C#4 - D4 E4 Bb4 - | A4 - - - - - . . |"
                "Bb4 - F4 - D4 - . . | . E4 G4 - Bb4 - D5 - | B4 - - - A4 - - - | G#4 - - - - - . . |",
                "",
                "A4 C5 E5 - D5/C5 . . . | G4 - - - - - . . | A4 C5 . . . . . . | . . . . D4 - F4 - |"
                "F4 - - - D4 - - - | E4 - - - . . . . |"},
               0.55},
              {BELL,
               {"", "", "",
                "G5 - - E5 - C5 D5 E5 | - C5 A4 - . . . . | F5 - - D5 - . . . | . B4/A4 G4 - - - . . |"
                "G5 - - Eb5 - C5 D5 Eb5 | - C5/Bb4 Ab4 - . . . . | F5 - - . . Ab4 . . | B4 - - - . . . . |",
                ""},
               0.9},
              {BELL,
               {". . . . . . E5 - | . . . . . . . . | % | % |",
                ". . . . . . . . | . . . . . . E5 - | . . . . . . . . | . . . . E5 - - - |",
                ". . . . . . . . | . . . . . . E5 - |", "", ". . . . . . . . | . . . . . . E5 - |"},
               0.8},
              {CHOIR,
               {"",
                "C4 - - - - - - - | . . . . . . . . | D4 - - - - - - - | . . . . . . . . |"
                "C4 - - - - - - - | . . . . . . . . | C4 - - - B3 - - - | . . . . . . . . |",
                "1+2+3 - - - - - - - |", "1+3 - - - - - - - |", ""},
               0.25},
              {BASS,
               {"A2 - - - - - - - | % | F2 - - - - - - - | G2 - - - - - - - |"
                "F2 - - - - - - - | C3 - - - - - - - | E2 - - - - - - - | A2 - - - - - - - |",
                "A2 - - - - - - - | F2 - - - - - - - | D2 - - - - - - - | Bb2 - - - - - - - |"
                "A2 - - - - - - - | C3 - - - - - - - | F2 - - - E2 - - - | A2 - - - - - - - |",
                "1 - - - - - - - |", "", "=C"},
               0.65},
              {KIT,  // one heart
               {"", "", "k/k . . . k/k . . . |", "",
                "k/k . . . . . . . | % | % | k . . . . . . . | . . . . . . . . | % |"},
               0.35}},
    .leads = 3,
    .dynamics = {-0.5, 0, 0, 0, -0.5},
    .room = 0.7,
    .to = 38,
};

// Two sections of eight bars, with eight steps to a bar: 64 beats at 96 a minute make 40 seconds.
// The organ's line names its notes, while pluck and bass use digits that follow the chord of the
// bar, so a new chord moves those two and leaves the tune where it is. In A one bar of
// accompaniment serves all eight. B spells out one bar, six repeats and a last bar, since the
// pattern would otherwise keep running under the final F4.
constexpr Song lift_music{
    .tempo = 96,
    .level = -1.5,
    .bass = WALKS,
    .form = "AB",
    .chords = {"F | C7 | C7 | F | Dm7 | Gm7 | C7 | F |", "F | Gm7 | Dm7 | Am7 | Gm7 | F | C7 | F |"},
    .parts =
        {{ORGAN,
          {"F4 . A4 C5 . A4 G4 . | A4>Bb4 . G4 E4 - . . . | E4 . G4 Bb4 . A4/Bb4 G4 . |"
           "A4 . F4 A4 - . C4/D4 E4 | D4 . F4 A4 . C5 - A4 | - G4 . Bb4 D5 - C5/D5 C5 |"
           "Bb4 . G4 . E4/F4 G4 . Bb4 | - A4 - - . . A4 Bb4 |",
           "B4>C5 . C5 D5 . C5 A4 . | Bb4 . Bb4 C5 . Bb4 G4 . | A4 . C5 F5 - E5/F5 E5 D5 | C5 - - . . G4/A4 C5 E5 |"
           "C#5>D5 . Bb4 G4 . Bb4/C5 D5 F5 | - E5/F5 C5 . A4 . C5 A4 | Bb4 . G4/A4 Bb4 . E4 C4 . |"
           "F4 - - - - - . . |"}},
         {PLUCK,
          {". 1+2+3 . . 1+2+3 . 1+2+3 . |",
           ". 1+2+3 . . 1+2+3 . 1+2+3 . | % | % | % | % | % | % | 1+2+3 . . . . . . . |"},
          0.35},
         {BASS, {"1 - - 3 - - 1 - |", "1 - - 3 - - 1 - | % | % | % | % | % | % | 1 - - - - - . . |"}},
         {KIT, {"b . w b . b w . |", "b . w b . b w . | % | % | % | % | % | % | b . . . . . . . |"}, 0.4}},
    .room = 0.3,
    .once = true,
};

// Surf: two snares for each wave.
constexpr Song sugar_rush{
    .tempo = 180,
    .level = 1,
    .bass = DRIVES,
    .form = "A",
    .bars = 9,
    .chords = {"E B | E | E | F#m | E | A | E B | E | E |"},
    .parts = {{GRIT,
               {"E5 E5 G#5 B5 . A5 G#5 D#5 | E5 . B4 . E5 - . D#5/E5 |"
                "E5/E5 E5 G#5/G#5 B5 . C#6/B5 B5 G#5 | A5 . F#5/F#5 F#5 A5 - . A5/F#5 |"
                "G#5/G#5 G#5 B5/B5 E6 . D#6/C#6 B5 G#5 | A5 . C#6/B5 A5 B5 . A5 F#5/A5 |"
                "G#5 . B5/G#5 B5 F#5 . D#5/F#5 B4 | E5/F#5 G#5/A5 B5/C#6 D#6 E6 . E6 . |"
                "E6 - - . . . . . |"}},
              {GRIT,
               {"1+2+3 . 1+2+3 1+2+3 1+2+3 . 1+2+3 . | 1+2+3 . 1+2+3 1+2+3 1+2+3 - . . |"
                "1+2+3 . . 1+2+3 . . 1+2+3 . | % |"
                "% | % |"
                "1+2+3 . 1+2+3 . 1+2+3 . 1+2+3 . | % |"
                "1+2+3 - - . . . . . |"},
               0.6},
              {BASS,
               {"1 1 3 3 1 1 3 3 | 1 1 3 3 1' 1 3 2 | % | % | % | % | 1 1 3 3 1 1 3 3 | 1 1 1 1 1 . 1 . |"
                "1 - - . . . . . |"},
               1.05},
              {KIT,
               {"kx . sh sh kh . sh h | kh . sh sh kh . s/s s | kh . sh sh kh . sh h | kh . sh sh k/k . s/s s |"
                "kxh . sh sh kh . sh h | kh . sh sh kh . sh h | kh . sh sh k . t/t u/u | s/s s/s s s kx . kx . |"
                "kx . . . . . . . |"},
               0.8}},
    .room = 0.2,
    .once = true,
};

// It stirs in A, and a bell counts in B. In C it holds its breath; from D on it has a voice.
constexpr const char* stirring =
    "G3 - - - Ab3 - - - | G3 - - - Db3 - - - | G3 - - - Bb3 - - - | Ab3 - - - F#3 - - - |"
    "G3 - - - Ab3 - - - | C4 - - - Db4 - - - | Bb3 - - - A3 - F#3 - | G3 - - - - - . . |";
// Sections D and F share this string, so an edit changes both. A bar that opens with a dash holds
// the last note of the bar before: the D4 that ends bar 1 lasts five steps, one there and four in
// bar 2, so bars can't be swapped alone. The line stays above the bass notes of stirring
// throughout, even in bar 6, where the bass reaches Db4 under F4, Ab4 and D5. The quoted pieces
// are joined with nothing between them, so each has to end in its own bar line.
constexpr const char* voice =
    "D4 - - - Eb4/D4 Eb4 C4 D4 | - - - - F4 - Db4/Eb4 Db4 |"
    "D4 - - - F4 - Bb4 C5 | - - - . A4/Bb4 A4 F#4 A4 |"
    "Bb4 - - - C5/Bb4 C5 Ab4 G4 | - - - . F4 - Ab4 D5 | - - - - C5/D5 C5 A4 G4 | - - - - - - . . |";
// One string of chords serves all six sections, so what changes between them is the parts and the
// level, not the harmony. The part strings and the dynamics go by the place of the letter, so a
// new section in the middle needs an entry at that place in each list. =A and =D point back within
// the same part: the bass plays stirring in five sections, and the drums of F are those of D. Six
// times eight bars are 192 beats, about 152 seconds at 76.
constexpr Song something_wakes{
    .tempo = 76,
    .level = -1,
    .form = "ABCDEF",
    .chords = {"Gm Ab | Gm Db | Gm Bb | Ab D | Gm Ab | Cm Db | Bb D | Gm |"},
    .parts = {{BASS, {stirring, "=A", "", "=A", "=A", "=A"}},
              {REED, {"", "", "", voice, "", voice}, 0.9},
              {BELL,
               {"",
                "G5 - - - . . . . | . . . . Db5 - - - | G5 - - - . . . . | . . . . F#5 - - - |"
                "G5 - - - . . . . | . . . . Ab5 - - - | Bb5 - - - . . . . | G5 - - - . . . . |",
                "G5 - - - Eb5 - - - | D5 - - - Db5 - - - | D5 - - - Bb4 - - - | C5 - - - A4 - - - |"
                "Bb4 - - - C5 - - - | Eb5 - - - F5 - - - | D5 - - - F#5 - - - | G5 - - - - - . . |",
                "",
                "G5 . D5 . Eb5 . C5 . | D5 . G4 . F5 . Db5 . | G5 . D5 . F5 . D5 . | Eb5 . C5 . F#5 . A4 . |"
                "G5 . D5 . Eb5 . C5 . | G5 . Eb5 . Ab5 . F5 . | F5 . D5 . F#5 . A4 . | G5 . D5 . Bb4 . . . |",
                ""},
               0.8},
              {CHOIR, {"1+2+3 - - - 1+2+3 - - - |", "=A", "1+3 - - - 1+3 - - - |", "=A"}, 0.45},
              {KIT,
               {"u . . . . . . . | . . . . . . . . | u . . . . . . . | . . . . . . u u |", "=A", "",
                "u . . . u . . . | . . . . . . u . | u . . . u . . . | . . . . u . u u |",
                "u . t . u . . t | u . t . u . u . | u . t . u . . t | u t/t u t u u t/t t |", "=D"},
               0.6}},
    .leads = 3,
    .dynamics = {0, 0, 0, 0.5, 1, 1},
    .room = 0.7,
};

}

// Seven sections of eight bars are 224 beats, just under three minutes at 76. The chords of F are
// =A, so a change to A's harmony also moves the digits of F. The SOFT line there names its notes
// and stays put; it opens with the bell's first bar from A, A4 C5 E5 - D5 C5 G4.
TUNE(snd_storyintro, music_box);
// Uses the same constant as snd_storyintro, so an edit to the music box is heard under both names.
// To set them apart, one of them needs a Song of its own.
TUNE(snd_tempintrotheme, music_box);
// In section D the bell has its phrase twice: over C and Am with E5 and A4, then over Cm and Ab
// with Eb5 and Ab4. The notes are spelled out, so a new chord there needs the bell changed with
// it. BASS stands twice among the parts. In A and B the first carries the tune, between E3 and F4,
// and the second holds long notes between D2 and C3, so the instrument alone doesn't tell which is
// the bass line.
TUNE(snd_genocide, nobody_left);
// The songs live in an unnamed namespace and can't be reached from another file, so a song's TUNE
// has to stand in the same file and below it.
TUNE(snd_wait, lift_music);
// Nine bars at 180 beats a minute are 36 beats, or 12 seconds. The ninth is a single hit, held and
// then left to rest, and bars counts it. Each part has to come to nine as well or it slips against
// the others: the bass has two bars, four repeats, two more bars and the last.
TUNE(snd_chainsawpower, sugar_rush);
// The drums build it up. In four bars, half a section, they strike 4 times in A, 8 in D and 22 in
// E, where t/t puts two strokes into one step. F goes back to the 8 of D under the returning
// voice, while the level stays at that of E.
TUNE(snd_kaizo2intro, something_wakes);
