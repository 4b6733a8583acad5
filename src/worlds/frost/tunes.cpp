// The cold, and what stamps about in it.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// It falls flake by flake, and a gust takes it up again.
constexpr const char* snow_falls =
    "E5 - B4 - G4 - F#4 - | E4 - - . E4/F#4 G4/B4 D5 - | E5 - B4 - G4 - A4 - | B4 - - - - - . . |"
    "E5 - C5 - G4 - E4 - | A4 - - . A4/B4 C5/E5 A5 - | F#5 - - E5 D#5 - B4 - | E5 - - - - - . . |";

// A to D the tune, E and F out on the lake, G his motif under the northern lights, H the tune from indoors, I snow
// again.
constexpr Song visible_breath{
    .tempo = 96,
    .level = -1.5,
    .form = "ABCDEFGHI",
    .chords = {"Em | Em G | Em | Bm | C | Am | B | Em |", "G/B | Em | C | D | G/B | Am | B7 | Em |",
               "Em | D | C | G | Am | G/B | Am | B |", "Em | Em G | Em | G D | C | Am | B | Em |",
               "Cmaj7 | D | Bm7 | Em | Am7 | D7 | Gmaj7 | G7 |", "Cmaj7 | Cm6 | G/B | E7 | Am7 | F#m7b5 | Bsus4 | B7 |",
               "Em | Fmaj7 | Em | Fmaj7 | Dm7 | Am | Cmaj7 | B7 |", "=A",
               "Am7 | D | Gmaj7 | Cmaj7 | F#m7b5 | B7 | Em C | Bsus4 B |"},
    .parts = {{BELL,
               {snow_falls,
                "G5 - - F#5 D5 - B4 - | E5 - - - - - D5 B4 | E5 - C5/D5 E5 G5 - F#5 E5 | F#5 - - . D5/E5 F#5/A5 D6 - |"
                "B5 - A5/B5 A5 G5 - D5 - | C5 - - E5 A5 - G5 E5 | F#5 - D#5 - B4 - D#5/F#5 A5 | G5 - F#5 - E5 - . . |",
                "",
                "E5 - B4 - G4 - F#4 - | E4 - - . E4/F#4 G4/B4 D5 - | E5 - B4 - E5 - F#5 - | G5 - - - F#5 - D5 - |"
                "E5 - G5 - - B5 A5 G5 | A5 - - G5/A5 G5 E5 C5 - | D#5 - . D#5/F#5 B5 - A5 F#5 | E5 - - - - - . . |",
                "", "", "", "",
                "A5 - E5 - C5 - B4 - | A4 - - . A4/D5 E5/F#5 A5 - | G5 - D5 - B4 - A4 - | G4 - - . G4/C5 D5/E5 G5 - |"
                "F#5 - C5 - A4 - E5 - | D#5 - - . D#5/F#5 A5/B5 A5 - | G5 - - F#5 E5 - C5 - | B4 - - - D#5 - F#5 - |"},
               1.3,
               1},
              {SOFT,
               {"", "",
                "B4 - - - A4 - G4 - | F#4 - - - D4 - . E4/F#4 | G4 - - E4 C5 - - B4 | - - - A4 G4 - . . |"
                "C5 - - A4 E5 - - D5 | - - - C5 B4 - G4 . | C5 - A4 - E5 - - D5/C5 | D#5 - - - B4 - F#4 - |",
                "",
                "E5 - - G5 - - B5 - | A5 - - F#5 - - D5 - | D5 - - F#5 - - A5 - | G5/A5/G5 F#5 E5 - - . B4 - |"
                "C5 - - E5 - - G5 - | F#5/G5/F#5 E5 D5 - - . A4 - | B4 D5 F#5 A5 - - G5 F#5 | G5 - - - F5 - D5 - |",
                "E5 - - G5 - - C6 - | A5 - - G5 - - Eb5 - | D5 - - G5 - - B5 - | G#5/A5/G#5 F#5 E5 - - . D5 - |"
                "C5/E5 A5 C6 - - - B5 A5 | - - - E5 C5 - A4 - | E5 - - - B4 - - D#5 | - - - - - - . . |",
                ""},
               0.75},
              {WHISTLE,
               {"", "", "", "", "", "",
                "E5 G5 B5 - A5 G5 D5 - | E5 - - - - - . . | . . B4 - E5 - G5 - | A5 - - - - - . . |"
                "A5 - - - F5 - C5 - | E5 - - - - - C5 - | B4 - - - G4 - E4 - | F#4 - - - - - . . |",
                ""},
               0.65},
              {ORGAN, {"", "", "", "", "", "", "", snow_falls, ""}, 0.85},
              {SOFT,
               {"2+3 - - - - - - - | 2+3 - - - 2+3 - - - | 2+3 - - - - - - - | % | % | % | % | % |",
                "B3 - - - D4 - - - | G4 - - - E4 - - - | E4 - - - C4 - - - | A3 - - - D4 - - - |"
                "B3 - - - D4 - - - | C4 - - - E4 - - - | D#4 - - - F#4 - - - | E4 - - - B4 - A4 G4 |",
                "",
                "B3 - - - - - - - | G4 - - - D4 - - - | B4 - - - - - - - | B4 - - - A4 - - - |"
                "E4 - - - G4 - - - | C5 - - - E4 - - - | F#4 - - - D#4 - - - | E4 - G4 - B4 - . . |",
                "", "", "", "",
                "C4 - - - E4 - G4 - | F#4 - - - - - - - | B3 - - - D4 - F#4 - | E4 - - - - - - - |"
                "A3 - - - C4 - E4 - | F#4 - - - D#4 - - - | E4 - - - G4 - - - | F#4 - - - - - . . |"},
               0.4},
              {BELL,  // flakes
               {"", "", "1 . 2 . 3 . 4 . | 5 . 4 . 3 . 2 . |", "", "", "", ". . . . . 5' . 4' | . . 6' . 5' . 4' . |",
                ". 4' . 5' . 4' . . | . 3' . 4' . . 5' . |", ""},
               0.55},
              {MALLET,  // chattering teeth, and skates
               {". . . . . . . . | % | % | . . . . 4/4 4/4 4/4 4 |", "", "", "=A", "1 3 5 2 4 6 5 3 |",
                "1 3 5 2 4 6 5 3 | % | % | % | % | % | 1 2 3 4 5 6 5 4 | 5 . 4 . 3 . . . |", "", "",
                "1 . 3 . 4 . 3 . |"},
               0.5},
              {CHOIR,
               {"", "", "", "", "", "1+2+4 - - - - - - - | 1+2+3 - - - - - - - | % | % | % | % | % | % |",
                "1+2+3 - - - - - - - | % | % | % | % | % | 1+2+4 - - - - - - - | 1+2+3 - - - - - - - |",
                "2+3 - - - - - - - | 2+3 - - - 2+3 - - - | 2+3 - - - - - - - | % | % | % | % | % |", ""},
               0.3},
              {BASS,
               {"1 - - - - - . . | 1 - - - 1 - . . | 1 - - - - - . . | % | % | % | % | % |", "1 - - - 3 - - - |",
                "1 - - - - - 3 - |", "1 - - - 3 - 1 - |", "1 - - 3 - - 1 - |",
                "1 - - 3 - - 1 - | % | % | % | % | % | 1 - - - - - - - | 1 - - - - - . . |", "", "=B", "=D"},
               0.8},
              {KIT,
               {"b . . . . . b . | b . . . . . . . |", "b . b . b . b . |", "k . b . . . b . |", "k . b . kb . b . |",
                "k h h b h h b h |",
                "k h h b h h b h | % | % | k h h b h h b o |"
                "k h h b h h b h | % | k . h . h . h . | o . . . . . . . |",
                "", "k . . h b . . h |", "k . b h kb . b h | % | % | % | % | % | k . b . k . b . | b . . . . . . . |"},
               0.5}},
    .leads = 4,
    .dynamics = {-0.5, 0, -1, 0.3, 0, 0, -0.5, -0.5, 0.7},
    .room = 0.55,
};

// A stamps: two feet, and the ice cracks late. B is the tune of its own cold country at a march, C is called names by
// bells, D does not give way. In E the door stands open and the snow falls at half speed; then F, one foot after the
// other.
constexpr const char* stamps =
    "E4 . B3 . E4 F#4 G4 . | F4 . C4 . F4 - E4 . |"
    "E4 . B3 . E4 F#4/G4 B4 . | A4 . F4 . C5 - A4 C5/D5 |"
    "E5 . B4 . G4/A4 G4/F#4 E4 . | F4 . A4 . C5 - A4/C5 C5 |"
    "B4 . F#4 . D#4/F#4 A4 B4/A4 F#4 | G4 . F#4 . E4 . . . |";
// Nine sections are played from seven written ones, because D and B come back after G, so an edit
// to D or B is heard twice. Lists run in letter order, hence the empty strings that keep later
// entries in place. A bar counts eight slots, and a slash splits one slot: "E4 . B3 . E4 F#4/G4 B4
// ." is still eight. G takes chords, bass and drums from A with "=A" and repeats stamps in the
// first part, so only its bells and its level differ. In A the bells wait for slots seven and
// eight of the even bars, C6/A5 F5 over F and B5/G5 E5 over Em.
constexpr Song stamping_ice{
    .tempo = 144,
    .level = 1,
    .bass = DRIVES,
    .form = "ABCDEFGDB",
    .chords = {"Em | F | Em | F | Em | F | B7 | Em |", "Em | Em G | Em | Bm | C | Am | B | Em |",
               "Em | C | D | B | Em | F | B7 | Em |", "Em | C | G | D | Am | Em | F | B7 |",
               "Em | G D | C | G/D | Em | Am | B | B7 |", "Em | F | Em | F | G | F | B | B7 |", "=A"},
    .parts =
        {{GRIT,
          {stamps, "",
           "E3 . E3/E3 . G3 . B3 . | C4 . C4/C4 . G3 . E3 . |"
           "D4 . D4/D4 . A3 . F#3 . | B3 . B3/B3 . F#3 . D#3 . |"
           "E3 . E3/E3 . G3 . B3 . | F3 . F3/F3 . A3 . C4 . |"
           "B3 . B3/B3 . D#4 . F#4 . | E4 . E4/E4 . E4 . . . |",
           "", "",
           "E3 . . . E3 . . . | F3 . . . F3 . . . | E3 . . . E3 . . G3 | F3 . . . F3 . . A3 |"
           "G3 . . . G3 . A3/B3 . | F3 . . . F3 . G3/A3 . | B3 . D#4 . F#4 . A4 . | B4 - - - . . . . |",
           stamps}},
         {LEAD,
          {"", snow_falls, "",
           "E5 - - - F#5 - G5 - | - - F#5/G5 F#5/E5 C5 - - D5 | - - - - B4 - D5 G5 | F#5 - - - D5 - . C5 |"
           "- - - - E5 - A5 G5 | - - - - E5 - B4 - | A4 - C5 - F5 - G5>A5 - | F#5 - - D#5/F#5 B5 - . . |",
           ""}},
         {BELL,
          {". . . . . . . . | . . . . . . C6/A5 F5 | . . . . . . . . | . . . . . . C6/A5 F5 |"
           ". . . . . . . . | . . . . . . C6/A5 F5 | . . . . . . . . | . . . . . . B5/G5 E5 |",
           "E5 - C5>B4 - G4 - F#4 - | E4 - - . E4/F#4 G4/B4 D5 - |"
           "E5 - C5>B4 - G4 - A4 - | B4 - - - . F#4/B4 D5/F#5 . |"
           "E5 - C5 - A4>G4 - E4 - | A4 - - . A4/B4 C5/E5 A5 - |"
           "F#5 - - E5 D#5 - B4 - | E5 - - - . B5/G5 E5 . |",
           "B5 - A5>G5 - E5 - F#5 - | G5 - F#5>E5 - C5 - - A5 |"
           "- - G5>F#5 - D5 - E5 - | F#5 - E5>D#5 - B4 - - B5 |"
           "- - A5>G5 - E5 - G5 - | C6 - Bb5>A5 - F5 - - B5 |"
           "- A5/F#5 D#5 A5 - F#5/D#5 B4 F#5/A5 | G5/F#5 E5 . . . . . . |",
           "",
           "E5 - - - B4 - - - | G4 - - - F#4 - - - | E4 - - - - - . . | E4 F#4 G4 B4 D5 - - E5 |"
           "- - - - B4 - - - | C5 - - - E5 - - F#5 | - - - - D#5 - - B4 | - - - - - - . . |",
           "B5 . G5 . E5 . B4 . | C6 . A5 . F5 . C5 . | B5 . A5>G5 . E5 . B4 . | C6 . Bb5>A5 . F5 . C5 . |"
           "D6 . C6>B5 . G5 . D5 . | C6 . Bb5>A5 . F5 . C5 . | F#5 - - - B5 - - - | A5 - - - . . . . |",
           "B5 - - - G5/B5 G5 E5 - | A5 - - - C6/F5 C6 A5 - | G5 - - - B5/E5 B5 G5 - | F5 - A5 - C6 - - B5 |"
           "- - - - G5/B5 G5 E5 - | C6 - - - A5/C6 A5 F5 - | D#5 - F#5 - A5/B5 A5 B5 - | E5 - - - . . . . |"},
          0.9},
         {GRIT, {"", "1+2 . . 1+2 . . 1+2 . |", "", "1+2 . . 1+2 . . 1+2 1+2/1+2 |", ""}, 0.5},
         {MALLET, {"", "", "", "1 3 4/3 4 5 3 4 3 |", ". . . . . 6 5 . | . . . . 4/5 4 5 . |", ""}, 0.5},
         {CHOIR, {"", "1+2+3 - - - 1+2+3 - - - |", "", "1+2+3 - - - - - - - |", "1+3 - - - 1+3 - - - |", "", ""}, 0.55},
         {BASS,
          {"1 . 1 . 1 . 1 . |", "1 . 1 1 3 . 1 . |", "1 . 1 . 3 . 1 . |", "1 . 1 1 . 1 3 . |", "1 - . . 1 - . . |",
           "1 . . . 1 . . . | % | % | % | % | % | 1 . . . 1 . . . | 1 - - - . . . . |", "=A"},
          0.9},
         {KIT,
          {"k . b . k . b s>s | % | % | k . b . k s/s . s | k . b . k . b s>s | % | % | k . . . k . s/s s |",
           "k . s/s s k . . s | % | % | k . s/s s k s/s s s | k . s/s s k . . s | % | % | k . s/s s t . u . |", "=A",
           "kx h b h k h b sh | kh h b h k h b sh | % | kh h b h k s/s h s |"
           "kh h b h k h b sh | % | % | kx . . s k . . . |",
           "",
           "u . . . . . . . | % | u . . . u . . . | % |"
           "u . . . u . t . | % | u . t . u . t . | x . . . . . . . |",
           "=A"},
          0.66}},
    .leads = 3,
    .dynamics = {1, -0.8, 0.3, -0.5, 0.5, 0.3, 0},
    .room = 0.4,
};

}

// Two names share this one song, so a change to a note, the tempo or the level is heard under
// both. The songs themselves sit in the unnamed namespace and have internal linkage, which leaves
// these TUNE lines as the way for other code to reach them.
TUNE(snd_iceworld, visible_breath);
TUNE(iceworld, visible_breath);
// The march shares snow_falls with the song above: its lead plays it in B, over the same eight
// bars of chords that visible_breath has in A. A new note in that melody has to suit both tempos,
// 96 and 144. The bells in E carry a slowed copy written out by hand, which does not follow such a
// change: bar one of snow_falls, E5 B4 G4 F#4 at two slots a note, becomes two bars at four slots
// a note. Some bars in D's lead open with a dash and hold the note from the bar before, so they
// cannot be moved alone.
TUNE(snd_icebossfight, stamping_ice);
