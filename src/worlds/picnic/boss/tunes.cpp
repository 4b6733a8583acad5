// The head's circus.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// Six steps to a bar. This is the tune of A with parts of it an octave higher, F5 for F4 in the
// first bar, and it comes home to D5 over Dm where A stops on an A chord. BELL and ORGAN both play
// it in F.
constexpr const char* whole_band =
    "D5 - A4/Bb4 A4 F5 - | E5 F5 G5 - C#5 - | D5 - A4/Bb4 A4 F5 E5 | - - A4 - . F5/A5 |"
    "Bb5 - G5/A5 G5 D5 - | F5/G5 F5/E5 D5 - A4 - | G5/A5 G5/F5 E5 - C#5/E5 C#5 | D5 - - - . . |";

// A and B the curtain, C a bassoon that means well, D the children in the front row, E the queen's motif as a waltz in
// the dark, F the whole band.
constexpr Song curtain_up{
    .tempo = 132,
    .level = -0.5,
    .form = "ABCADEBFDF",
    .chords = {"Dm | A7 | Dm | A | Gm | Dm | Gm | A |", "Dm | C7 | Dm | Am | Gm | Dm | A7 | Dm |",
               "Dm | Gm | A7 | Dm | Bb | F | E7 | A7 |", "F | C7 | F | Dm | Bb | F | Gm | A |",
               "Faug | C7 | F | F | Faug | Gm | A7 | Dm |", "Dm | A7 | Dm | A | Gm | Dm | A7 | Dm |"},
    .parts = {{BELL,
               {"D5 - A4 - F4 - | E4 F4 G4 - C#4 - | D5 - A4/Bb4 A4 F4 - | E4 - A4 - . F4/A4 |"
                "Bb4 - D5 - G5 - | F5/G5 F5/E5 D5 - A4 Bb4 | - A4 G4 - D4 - | C#4 - E4/G4 A4/B4 C#5/D5 E5 |",
                "F5 - D5/E5 D5 A4 - | G4 A4 Bb4 - E4 F5 | - - D5/E5 D5 A4 - | C5 - E5 - . C5 |"
                "D5 - Bb4/C5 Bb4 G4 A4 | - - F4/G4 F4 D4 - | E4/F4 E4/C#4 A4 G4 E4/G4 C#4 | D4 - - . A4 . |",
                "", "",
                "A4 - F4 - C#4 - | D4 - E4 - Bb4 - | A4 - - - - - | - - - - . . |"
                "A4 - F4 - C#4 - | D4 - G4 - Bb4 - | A4 - G4 - E4 - | D4 - - - - - |",
                whole_band},
               1.1},
              {REED,
               {"", "",
                "D4 - F4 - A4 Bb4 | - - A4/Bb4 A4 G4 - | C#4 - E4 - G4 F4 | - - - - D4 C4/C#4 |"
                "D4 - F4 - Bb4 A4 | - - - - F4/G4 F4 | G#4 - B4 - D5/E5 D5 | C#5 - A4 - - . |",
                ""},
               1.05},
              {MALLET,
               {"", "", "",
                "C5 - A4/C5 A4/C5 F5 - | E5 - D5/E5 D5 Bb4 - | A4 - C5 - F5 - | A5/F5 A5/F5 D5 - . . |"
                "F5 - D5/F5 D5/F5 Bb5 - | A5 - F5/G5 F5 C5 - | Bb4 - D5 - G5 - | E5/C#5 E5/C#5 A4 - . . |",
                ""},
               1.05},
              {ORGAN, {"", "", "", "", "", whole_band}, 0.6},
              {REED, {". . 1+2+3 . 1+2+3 . |", "=A", ". . 2+3 . 2+3 . |", "=A", "", "=A"}, 0.6},
              {GHOST,  // a saw, sung by nobody
               {"",
                "A5 - - - - - | Bb5 - - - - - | A5 - - - - - | E5 - - - - - |"
                "G5 - - - - - | F5 - - - - - | E5 - - - - - | D5 - - - . . |",
                "", "",
                "C#5 - - - - - | E5 - - - - - | F5 - - - - - | C5 - - - - - |"
                "C#5 - - - - - | D5 - - - - - | C#5 - - - - - | D5 - - - - - |",
                ""},
               0.35},
              {BASS,
               {"1 - . . . . |", "1 - . . . . | 1 - . . 3 . |", "1 - . . . . | 3 - . . . . |", "1 - . . 3 . |",
                "1 - - . . . |", "1 - . . 3 . |"},
               1.1},
              {KIT,
               {"u . . . w . | . . . . w . | % | . . w . w . |",
                "u . b . b . | k . b . b . | % | k . b . w w |"
                "u . b . b . | k . b . b . | s/s s/s s/s s/s s/s s/s | kx . . . . . |",
                "k . w/w . w . | k . w . w . |", "k . b h b . | % | % | k . b h b b/b |", "",
                "kx . bs . b s/s | kh . bs . b s/s | % | kh . bs . s/s s/s |"
                "kh . bs . b s/s | % | % | kx . . . . . |"},
               0.45}},
    .leads = 4,
    .dynamics = {-0.5, 0, 0, 0, 0, 1},
    .signs = 6,
    .room = 0.4,
};

// The six steps fall into two threes, D A F and D A F again, while oom_pah strikes on steps 3 and
// 5 and so counts in twos; the tune trips over its own accompaniment. BELL and MALLET share it.
constexpr const char* tumbling =
    "D5 A4 F4 D5 A4 F4 | E5 D5 C#5 - A4 - | D5 A4 F4 D5 F5/E5 D5 | E5 - A4 - . E5/F5 |"
    "G5 D5 Bb4 G5 D5 Bb4 | F5 D5 A4 F5 D5 A4 | E5/F5 E5/D5 C#5 E5 A4 G4 | D5 - . A4 . . |";
// These bars go mostly in twos, A5, F5, D5, against the threes of tumbling. Bar 7 runs from A5
// down to A4 in four steps, two notes to each, and C#5 and E5 then close in on the D5 of bar 8.
constexpr const char* leaping =
    "A5 - F5 - D5 - | C#5/D5 E5/F5 E5 - A4 - | Bb5 - G5 - D5 - | C5/D5 E5/F5 E5 - C5 - |"
    "F5 - A5 - C6 - | Bb5 - G5 - E5 - | A5/G5 F5/E5 D5/C#5 Bb4/A4 C#5 E5 | D5 - . . A4 . |";
// Bars 1, 2, 3, 5 and 6 open by wriggling round one note: D5, E5, D5, C#5, D5. Bars 4 and 8 answer
// with three short notes and a rest after each.
constexpr const char* mocking =
    "D5/E5 D5/C#5 D5 A4 F4 A4 | E5/F5 E5/D#5 E5 C#5 A4 C#5 |"
    "F5/G5 F5/E5 F5 D5 A4 D5 | E5 . E5 . A5 . |"
    "Bb5/C6 Bb5/A5 Bb5 G5 D5 G5 | A5/Bb5 A5/G#5 A5 F5 D5 F5 |"
    "G5/A5 G5/F5 E5 D5 C#5 E5 | D5 . D5 . D5 . |";

// The first six roots go up by fourths, A, D, G, C, F, Bb, and each bar tumbles down its chord and
// climbs again. The top notes of the first four sink by semitones: G5, F#5, F5, E5. The A7 at the
// end leads to the Dm of A, which follows in the form.
constexpr const char* cascade =
    "G5/E5 C#5/A4 G4 C#5 E5 G5 | F#5/D5 C5/A4 F#4 C5 D5 F#5 |"
    "F5/D5 B4/G4 F4 B4 D5 F5 | E5/C5 Bb4/G4 E4 Bb4 C5 E5 |"
    "F5/C5 A4/F4 C4 F4 A4 C5 | D5/Bb4 F4/D4 Bb3 F4 Bb4 D5 |"
    "E5/D5 B4/G#4 E4 G#4 B4 D5 | C#5/E5 G5/E5 C#5 A4 . . |";
// This is tumbling raised by two semitones throughout, D5 A4 F4 to E5 B4 G4, as the chords of H
// are those of A raised. It is written out separately, so a change to one has to be carried over
// to the other.
constexpr const char* tumbling_higher =
    "E5 B4 G4 E5 B4 G4 | F#5 E5 D#5 - B4 - | E5 B4 G4 E5 G5/F#5 E5 | F#5 - B4 - . F#5/G5 |"
    "A5 E5 C5 A5 E5 C5 | G5 E5 B4 G5 E5 B4 | F#5/G5 F#5/E5 D#5 F#5 B4 A4 | E5 - . B4 . . |";
// Two semitones above leaping, up to the last note. That would be B4, but it is C#5, because bar 8
// here ends on A7 and not on Em: C#5 belongs to A7 and leans towards the D5 with which the form
// opens.
constexpr const char* leaping_higher =
    "B5 - G5 - E5 - | D#5/E5 F#5/G5 F#5 - B4 - | C6 - A5 - E5 - | D5/E5 F#5/G5 F#5 - D5 - |"
    "G5 - B5 - D6 - | C6 - A5 - F#5 - | B5/A5 G5/F#5 E5/D#5 C5/B4 D#5 F#5 | E5 - . . C#5 . |";
// Step 1 is left empty for BASS, which has its note there in the sections that use this. The
// second bar doubles the first chord, so the pattern takes two bars and goes four times into
// eight.
constexpr const char* oom_pah = ". . 1+2+3 . 1+2+3 . | . . 1+2+3/1+2+3 . 1+2+3 . |";
// Three beats, and then the floor tips and it is two.
constexpr const char* three_or_two =
    "kh . sh . sh . | kh . h sh . h | kh . sh . sh . | kh . h sh . s/s |"
    "kh . sh . sh . | kh . h sh . h | kh . sh . sh . | s . s . x . |";

// A, B and D are the clown's act, C his bow. E and J the strong man's waltz, on the steam organ; F the tightrope, and
// whoever walks it does so to Vuntari's own motif. G falls off; H and I are the act again, a tone higher.
constexpr Song circus{
    .tempo = 198,
    .level = 1,
    .bass = WALKS,
    .form = "ABDEJFGABCDHI",
    .chords = {"Dm | A7 | Dm | A | Gm | Dm | A7 | Dm |", "Dm | A7 | Gm | C7 | F | C7 | A7 | Dm |",
               "F | F | Bb | C | Dm | A | Dm | A7 |", "Dm | A | Dm | A | Gm | Dm | A7 | Dm |",
               "F | C7 | C7 | F | F7 | Bb | C7 | F |", "Dm | F | Dm | Dm | Dm | A7 | Dm | A7 |",
               "A7 | D7 | G7 | C7 | F | Bb | E7 | A7 |", "Em | B7 | Em | B | Am | Em | B7 | Em |",
               "Em | B7 | Am | D7 | G | D7 | B7 | Em A7 |", "=E"},
    .parts = {{BELL,
               {tumbling, leaping,
                "F5 - - - C5 - | A4 - - - . F4/A4 | Bb4 - - - D5 - | C5 - - - . A4/C5 |"
                "D5 - - - F5 - | E5 - - - C#5 - | D5 - F5 - A5 - | A5/G5 F5/E5 D5/C#5 A4 . . |",
                mocking, "",
                "D5 - F5 - A5 - | G5 - F5 - C5 - | D5 - - D5/E5 D5/E5 D5 | - - - - . . |"
                "D5 - F5 - A5 - | Bb5 - A5 - E5 - | F5 - - F5/G5 F5/G5 D5 | C#5 - - C#5/D5 C#5/D5 C#5 |",
                "", tumbling_higher, leaping_higher, ""},
               1.05},
              {ORGAN,
               {"", "", "", "",
                "A4 - C5/D5 C5 F5 E5 | - - - - D5 - | Bb4 - D5/E5 D5 G5 F5 | - - - - C5 - |"
                "A5 - G5/A5 G5 F5 D5 | - - - - F5 E5 | - - D5/E5 D5 Bb4 A4 | - - - - . . |",
                "", cascade, "", "", "=E"}},
              {MALLET,  // gives the bells an edge at this speed
               {tumbling, leaping, "", mocking, "", "", cascade, tumbling_higher, leaping_higher, ""},
               0.8,
               -1},
              {WHISTLE,
               {"", "", "", "", "", "", "", "", "",
                "F5 - - - A5 - | G5 - - - Bb5 - | Bb5 - - - E5 - | A5 - - - - - |"
                "C6 - - - A5 - | Bb5 - - - D6 - | C6 - Bb5 - G5 - | F5 - - - . . |"},
               0.5},
              {REED, {oom_pah, oom_pah, "1 - 2 - 3 - | 3 - 2 - 1 - |", oom_pah, oom_pah, "", oom_pah}},
              {GRIT,  // the head sings along
               {"",
                "D4 - - - F4 - | E4 - - - C#4 - | D4 - - - G4 - | E4 - - - Bb3 - |"
                "A3 - C4 - F4 - | G4 - E4 - C4 - | C#4 . E4 . G4 . | F4 . D4 . . . |",
                "",
                "F4 - - - - - | E4 - - - - - | A4 - - - - - | C#5 - - - - - |"
                "D5 - - - - - | F5 - - - - - | E5 - - - C#5 - | D5 . A4 . D4 . |",
                "", "", "", "",
                "E4 - - - G4 - | F#4 - - - D#4 - | E4 - - - A4 - | F#4 - - - C4 - |"
                "B3 - D4 - G4 - | A4 - F#4 - D4 - | D#4 . F#4 . A4 . | G4 . E4 . . . |",
                ""},
               0.6},
              {GHOST,
               {"", "",
                "A5 - - - - - | - - - - - - | F5 - - - - - | G5 - - - - - |"
                "A5 - - - - - | - - - - - - | F5 - - - - - | C#6 - - - - - |",
                "", "",
                "A4 - - - - - | - - - - - - | F4 - - - - - | A4 - - - - - |"
                "A4 - - - - - | C#5 - - - - - | D5 - - - - - | E5 - - - - - |",
                ""},
               0.4},
              {BASS,
               {"1 - . . . . | 3 - . . . . |", "1 - . . 3 . |", "1 - - - - - |", "1 - . . 3 . |", "1 - . . . . |", "",
                "1 - . . 3 . |"},
               1.15},
              {KIT,
               {"k . sh . sh . | k . h s . h | k . sh . sh . | k . h s . s/s |"
                "k . sh . sh . | k . h s . h | k . sh . sh . | k . s s t u |",
                "=A", "k . b . b k |", three_or_two,
                "u . w . w . | % | % | u . w w w . | u . w . w . | % | % | kx . . . c . |",
                "w . . . . . | % | % | w . . . w . |"
                "w . . . . . | w . . . w . | s s s s s s | s/s s/s s/s s/s s/s s/s |",
                three_or_two, "=A", three_or_two,
                "u . sw . sw . | % | % | u . sw w/w sw . | u . sw . sw . | % | % | kx . c . c . |"},
               0.7}},
    .leads = 3,
    .dynamics = {0, 0.5, -2, 0, 0, 2, 0, 0.5, 1.8, 0},
    .signs = 6,
    .room = 0.25,
};

}

// The signs are 6 because each bar is written in six steps. In E the queen's motif, A F C# and D E
// Bb, which takes one bar of eight steps in her own song, is spread over two bars, three notes to
// each, and so becomes a waltz. The form comes to F twice, with D between, and F has the highest
// dynamics.
TUNE(snd_jesterstart, curtain_up);
// The form plays thirteen sections out of ten, and a letter is a place in the lists, not a turn: J
// stands tenth in them but is heard fifth, straight after E, whose chords it borrows. A section
// put into the middle of the lists would shift the letters after it. At 198 against the 132 of
// curtain_up, bars of the same six steps pass half as fast again. In F the bells have D F A G F C,
// his motif five semitones up, with REED and BASS silent.
TUNE(snd_jesterbattle, circus);
