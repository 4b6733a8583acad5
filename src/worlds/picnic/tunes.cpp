// The first world: his motif in the sun, and the police behind him.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// Writes two songs out as constant text and hands them on under four names. Each score sits in one
// Song whose lists are matched by position: the first chord line, the first string of a part and
// the first number under dynamics belong to the first letter of the form, and so on down, eleven
// letters in one song and six in the other. A string can point back to an earlier section with an
// equals sign, and cut() takes a run of bars from a finished song, so the short versions need no
// score of their own. This phrase serves section A and, whistled, section I.
constexpr const char* in_the_sun =
    "G5 - - E5 - C5 D5 E5 | - C5 A4 - . A4/B4 C5 A4 | F5 - - D5 - B4 C5 D5 | - B4 G4 - . G4/A4 B4 D5 |"
    "G5 - - E5 - C5 D5 E5 | - A5 - G5/A5 G5 E5 - C5 | F5 - E5/F5 A5 G5 - D5 F5 |"
    "E5 D5/E5 C5 - - . E4 G4 |";
// Eight bars of eight slots, and the counts have to hold: a slash fits two notes into one slot,
// while a dash or a dot takes a whole one. Adjacent literals are joined with nothing between them,
// so each piece ends in its own bar line; otherwise the last B4 and the next G4/B4 would merge.
// The notes sit on section B's chords: bar seven has E5 - G5 C6 over C/E, then A5 - F5 A5 over F.
// LEAD plays it in B and WHISTLE in J, whose chords are =B, so a changed note is heard in both.
constexpr const char* its_answer =
    "A4/C5 F5 A5 - - F5 G5 A5 | - G5 D5 - . B4/C5 D5 B4 | G4/B4 E5 G5 - - E5 F5 G5 |"
    "- E5 C5 - . A4/B4 C5 E5 | D5/E5 F5 A5 F5 D5 - . F5 | G5/F5 D5 B4 - D5 . G5 . |"
    "E5 - G5 C6 A5 - F5 A5 | G5 - - F5/G5 F5 D5 B4 D5 |";

// A to D the tune, E and F the fair. In G the sun goes down, and he whistles his own six notes; in H it comes up again.
// I and J he whistles the tune, K is the way home, and his notes are in the sun.
constexpr Song overworld{
    .tempo = 126,
    .bass = WALKS,
    .form = "ABCDEFGHIJK",
    .chords = {"C | Am | G7/D | G7 | C | Am | F G/B | C |", "F | G | Em | Am | Dm | G | C/E F | G7 |",
               "Am | Em/G | F | G | Am | Em/G | Dm/F | G7 |", "C | Am | G7/D | G7 | C | C7/E | F Fm | C |",
               "F | C/E | Dm | Am | Bb | F/A | Gm7 | C7 |", "F | A7 | Dm | F7 | Bb | Bbm | F/C D7 | Dm7 E7 |",
               "Am | Fmaj7 | C/E | Em | Fmaj7 | Dm7 | Esus4 | E |", "Fmaj7 | G | Em7 | Am | Ab | Bb/D | Gsus4 | G7 |",
               "=A", "=B", "C G | Am G/B | C F | G | Am | D7 | C/G | G7 |"},
    .parts = {{LEAD,
               {in_the_sun, its_answer,
                "E5 - - D5 C5 - A4 C5 | - B4 - - . G4 A4 B4 | C5 - - B4 A4 - F4 A4 | - G4 - B4 D5 - . . |"
                "C5 E5 A5 - - G5 E5 C5 | B4 - E5 G5 - F5 E5 D5 | - F5 - A5 - G5 F5 E5 |"
                "D5 . . . G4/A4 B4/C5 D5/E5 F5 |",
                "G5 - - E5 - C5 D5 E5 | - C5 A4 - . A4/B4 C5 E5 | F5 - - D5 - B4 C5 D5 | - B4 G4 - . G4/A4 B4 D5 |"
                "G5 - - E5 - C5 E5 G5 | - C6 B5/C6 Bb5 - G5 E5 C5 | A5 - G5/A5 F5 Ab5 - F5 D5 | C5 - . G4 C5 . . . |",
                "",
                "A5 - - C6 - A5 F5 A5 | - G5 - E5 G5 - E5 C#5 | D5/E5 F5/G5 A5 - - F5 D5 F5 |"
                "Eb5 - - - . C5/D5 Eb5 F5 | D5 - F5 Bb5 - - A5 Bb5 | - F5 Db5 - . Bb4/C5 Db5 F5 |"
                "C5 - F5 A5 F#5 - A5 C6 | - A5/F5 D5 - B4 - G#4 - |",
                "", "", "", "",
                "C5 E5 G5 - F5 E5 B4 - | C5 - G4/A4 B4/C5 D5 - G4 . | C5 E5 G5 - A5 - - G5 | - - - . G4/A4 B4 D5 G5 |"
                "C6 - - A5 - E5 G5 A5 | - F#5 D5 - . F#5/G5 A5 C6 | B5/C6 G5 E5 - G5 - E5 C5 |"
                "D5 . . . G4/A4 B4/C5 D5/E5 F5 |"}},
              {MALLET,
               {"", "", "", "",
                "A5 . A5/Bb5 C6 . A5 F5 . | G5 . G5/A5 C6 . G5 E5 . | F5/E5 D5/E5 F5 A5 . F5 D5 . |"
                "E5/D5 C5/D5 E5 A5 . E5 C5 . | D5 F5 Bb5 . A5/Bb5 F5 D5 . | C5 F5 A5 . G5/A5 F5 C5 . |"
                "Bb4/C5 D5/F5 G5 . F5/G5 D5 Bb4 . | E5 . G5 . Bb5/A5 G5/F5 E5/D5 C5/Bb4 |",
                "", "", "", ". . . . . . . . | . . . 4/5 6 . 5 . |", ". . . . . . 5 6 | . . . 5/6 5 . . . |", ""},
               1.3},
              {WHISTLE,
               {"", "", "", "", "", "",
                "A4 C5 E5 - D5 C5 G4 - | A4 - - - - - . . | G4 C5 E5 - G5 - - E5 | - - B4 - - - . . |"
                "A4 C5 E5 - A5 - - G5 | F5 - - - D5 E5/F5 D5 C5 | B4 - - - A4 - - - | G#4 - - - B4 - D5 - |",
                "C5 - - E5 - - A5 - | - G5 D5 - B4 - - . | B4 - - D5 - - G5 - | - E5 C5 - A4 - . . |"
                "C5 Eb5 Ab5 - - G5 Eb5 C5 | D5 F5 Bb5 - - Ab5 F5 D5 | G5 - - - - - - - |"
                "F5 - - - . . B4 D5 |",
                in_the_sun, its_answer, ""}},
              {PLUCK,
               {". 2+3 . 2+3 . 2+3 . 2+3 | . 2+3 . 2/3 4 3 . 2+3 |", "1 . 2+3 . 4 . 2+3 . | . 2+3 . 2/3 4/5 4 3 . |",
                "1 2 3 4 5 4 3 2 | 1 2 3 4 3' 5 4 2 |", ". 2+3 . 2+3 . 2+3 . 2+3 | . 2+3 . 2/3 4/5 4 . 2+3 |",
                ". . 1+2+3 . . 1+2+3 1+2+3 . | . . 1+2+3 . . . 2+3+4 . |", ". 2+3 . 2+3 . 2+3 . 2+3 |", "",
                "1 . 2 . 3 . 2 . | % | % | % | 1 2 3 4 5 4 3 2 | % | % | % |", "", "=B",
                ". 2+3 . 2+3 4/5 4 2+3 . | . 2+3 . 2+3 . 2/3 4 5 |"},
               0.6},
              {SOFT,  // a second voice under the tune
               {"", "",
                "A4 - - - E4 - - - | G4 - - - E4 - - - | F4 - - - C4 - - - | D4 - - - B3 - D4 - |"
                "C4 - E4 - A4 - - - | G4 - - - E4 - - - | F4 - - - D4 - F4 - | B4 - - - . . . . |",
                "E4 - - - G4 - - - | E4 - - - C4 D4 E4 - | F4 - - - G4 - - - | D4 - - - B3 D4 F4 - |"
                "E4 - - - G4 - - - | Bb4 - - - G4 - - - | C5 - - - Ab4 - - - | G4 - E4 - . . . . |",
                "",
                "C5 - - - A4 - - - | C#5 - - - G4 - - - | F4 - - - A4 - - - | A4 - - - F4 - - - |"
                "Bb4 - - - D5 - - - | Db5 - - - F4 - - - | A4 - - - C5 - - - | A4 - - - E4 - D4 - |",
                "", "",
                "C4 - E4 - G4 - - - | E4 - - - C4 D4 E4 - | F4 - - - D4 - F4 - | D4 - - - B3 D4 F4 - |"
                "E4 - - - G4 - - - | E4 - - - A4 - - - | C5 - A4 - B4 - - - | G4 - - - - . . . |",
                "C4 - - - F4 - - - | D4 - - - G4 F4 D4 - | B3 - - - E4 - - - | C4 - - - E4 D4 C4 - |"
                "F4 - - - A4 - - - | B4 - - - D4 - - - | G4 - - - A4 - C5 - | B4 . F4 . . . . . |",
                "E4 - - - D4 - - - | E4 - - - D4 - - - | E4 - G4 - A4 - F4 - | D4 - - - B3 - D4 - |"
                "E4 - - - A4 - - - | F#4 - - - A4 - C5 - | G4 - - - E4 - - - | B4 - . . . . . . |"},
               0.45},
              {BELL,
               {"", "", "", "", "", "", "1 . 3 . 4 . 5 . | . 4 . 3 . 2 . . |", ". . . . . . 5' . | . . 4' . . . . . |",
                "", "", ". . . . . . . . | . . . . . 4' 5' 6' |"},
               0.5},
              {CHOIR,
               {"", "", "", "", "", "", "1+2+3 - - - - - - - |", "1+2+3 - - - - - - - |", "", "",
                "1+2+3 - - - 1+2+3 - - - |"},
               0.35},
              {BASS,
               {"1 - . 1 3 . 1 . | 1 - . 1 3 2 1 . |", "1 - 1 . 3 - 1 . | 1 - . 1 1' . 3 2 |",
                "1 - - - - - 3 - | 1 - - 1 3 - 1 . |", "1 - . 1 3 . 1 . | 1 - . 1 3 . 1 2 |",
                "1 . . . 3 . . . | 1 . . . 3 . 2 . |", "1 . 3 . 1' . 3 . | 1 . 2 . 3 . 1 . |", "",
                ". . . . . . . . | % | % | % | 1 - - - 1 - - - | % | 1 . 1 . 1 . 1 . | 1 . 1 . 1 2 3 . |",
                "1 - - . 1 - . . | 1 - - . 3 - 2 . |", "=B", "=A"}},
              {KIT,  // it skips: the snare comes early once in each bar
               {"kh h h sh k h sh h | % | % | kh h h sh k s/s sh . |"
                "kh h h sh k h sh h | % | % | kh h h sh s s/s t u |",
                "=A", "k h . k . h w h | % | % | k h . k w h w/w w | k h . k . h w h | % | % | k h . k . w w/w . |",
                "=A", "k . w w . k w . | % | % | k . w w . k w/w w | k . w w . k w . | % | % | k . c . c c/c c . |",
                "kx h c h h k c h | kh h c h h k c h | % | kh h c h h k c o |"
                "kh h c h h k c h | % | % | k . . u . . . . |",
                "", ". . . . . . . . | % | % | % | u . . . u . . . | % | u . u . t . t . | s s s s s/s s/s s/s s |",
                "kx . b k . . b b | k . b k . . b b | % | k . b k . b w w |"
                "k h b k . h b h | % | % | k h b k . . s s/s |",
                "=A",
                "kx h o sh k h sh o | kh h o sh k h sh o | % | kh h o sh k s/s sh . |"
                "kh h o sh k h sh o | % | % | k . . s . s/s t u |"},
               0.6}},
    .leads = 3,
    .dynamics = {0, 0.3, -1.5, 0.5, -0.5, 0.5, -1.5, -1, -1, 0, 0.7},
    .room = 0.2,
};
// Sixteen bars are two sections of eight, so this is A and B, the tune and its answer, and it
// stops before C begins in bar 17. In both of them MALLET, WHISTLE, SOFT, BELL and CHOIR have
// empty strings, which leaves LEAD, PLUCK, BASS and KIT. The numbers count bars and know nothing
// of letters: if A grew to ten bars, B would lose its last two here, and another eight put in
// front of A would push the answer out altogether. Change the form and these limits have to be
// counted again.
constexpr Song overworld_intro = overworld.cut(1, 16);

// A to D run: the whistle calls in C and is answered in D. In E he stands behind a bin and they look for him; F is how
// they find him.
constexpr Song police_behind{
    .tempo = 164,
    .level = 1,
    .bass = DRIVES,
    .form = "ABCDEF",
    .chords = {"Em | Em | Em | Em D | Am | Am | B | B7 |", "Em | Em | C | D | Em | C | B7 | Em |", "=A", "=B",
               "Em | F | Em | F | Am | Bb | B | B7 |", "=A"},
    .parts = {{GRIT,
               {"E4 E4 G4 E4 B4 E4 A4 G4 | E4 E4 D4 E4 . B3 D4 . |"
                "E4 E4 G4 E4 B4 E4 D5 C5/B4 | A4 G4 E4 D4 . B3/D4 E4/G4 G#4 |"
                "A4 A4 C5 A4 E5 A4 D5 C5 | A4 A4/A4 G4 A4 . E4 G4/A4 A#4 |"
                "B4 B4 D#5 B4 F#5 . E5 D#5/E5 | D#5/C5 B4 A4 F#4 . . B3/C#4 D#4 |",
                "E4 E4 G4 E4 B4 E4 A4 G4 | E4 E4/E4 D4 E4 . B3 D4 . |"
                "C4 C4 E4 C4 G4 C4 F#4/G4 F#4/E4 | D4 D4 F#4 D4 A4 . G4 F#4 |"
                "E4 E4 G4 E4 B4 E4 E5 D5/C#5 | C5 . B4 . A4 . G4/A4 G4 |"
                "F#4 F#4 A4 F#4 D#5 . C5 B4/A4 | G4/F#4 E4 . E4/E4 E4 . E4 . |",
                "=A", "=B",
                "E4 . . . . E4/F4 E4 . | F4 . . . . F4/G4 F4 . | E4 . . . . E4/G4 B4 . | C5 . . . . A4/F4 C4 . |"
                "A3 . A3/B3 C4 E4 . C4 . | Bb3 . Bb3/C4 D4 F4 . D4 . |"
                "B3 . D#4 . F#4/G4 A4 . . | B4 A4/G4 F#4 D#4 . . . . |",
                "E4 E4/E4 G4 E4 B4 E4/E4 A4 G4 | E4 E4/E4 D4 E4 . B3/D4 E4/F#4 G4/A4 |"
                "B4 E4/E4 G4 E4 D5 E4/E4 B4 G4 | A4 G4/F#4 E4 D4 . B3/D4 E4/G4 G#4 |"
                "A4 A4/A4 C5 A4 E5 A4/A4 D5 C5 | A4 A4/A4 G4 A4 . E4/G4 A4/B4 C5/C#5 |"
                "D#5 B4/B4 F#4 B4 F#5 B4/B4 E5 D#5 | B4/C5 B4/A4 F#4/A4 F#4/D#4 B3 . . . |"}},
              {WHISTLE,
               {"", "",
                "B5 - - - - A5/B5 A5 G5 | - - E5 - . F#5 G5 A5 | B5 - - - - C6/B5 A5 G5 | - - - F#5 - - D5 E5/G5 |"
                "C6 - - - - B5/C6 B5 A5 | - - E5 - . A5 B5 C6 |"
                "B5 - - - F#5 - D#5/E5 F#5/G5 | A5 - - B5/A5 F#5 - D#5 - |",
                "B5 - - - - A5/B5 A5 G5 | - - E5 - . F#5 G5 A5/B5 | C6 - - - - B5/A5 G5 E5 | F#5 - - A5 - - D6 - |"
                "B5 - - - - A5/B5 A5 G5 | E5 - - G5 - - C6 - | B5 - A5/B5 A5/G5 F#5 - D#5 - | E5 - - - . . . . |",
                ". . . . . . . . | . . A5/C6 A5/C6 A5/C6 A5 - . | . . . . . . . . | . . C6/F6 C6/F6 C6/F6 C6 - . |"
                "E5 - - - C6 - - - | F5 - - - D6 - - - | F#5 - - - D#6 - - - | B5 - - - . . . . |",
                "E5 - G5 - B5 - - G5 | - - F#5/G5 F#5 E5 - . F#5 |"
                "G5 - - B5 - - D6 - | B5 - G5 A5/G5 F#5 - D5 G5/B5 |"
                "C6 - - - - B5/C6 B5 A5 | - - C6 - E6 - - D6/C6 |"
                "B5 - - D#6 - - F#6 - | - - D#6/C6 B5/A5 F#5 - . . |"},
               0.85},
              {PLUCK,  // boots, closer and closer
               {". . . . . . . . | . . . . 1+2+3 . . . | . . . . . . . . | . . . . 1+2+3/1+2+3 1+2+3 . 1+2+3 |",
                ". 1+3 . 1+3 . 1+3 . 2+4 | . 1+3 . 1+3 . 1+3/1+3 . 2+4 |",
                ". 1+2+3 . 2+3 . 1+2+3 . 2+3+4 | . 1+2+3 . 2+3/2+3 . 1+2+3 . 2+3+4 |", "4/3 2 3 4/5 4 3 2 3 |", "",
                "4/5 4 3 4 2+3/2+3 2+3 . 4 |"},
               0.65},
              {CHOIR, {"", "", "", "", "1+2+3 - - - - - - - | % | % | % | % | % | % | 1+2+3 - - - . . . . |", ""}, 0.5},
              {BASS,
               {"1 . 3 . 1 . 3 2 | 1 . 3 . 1 1/1 3 . |", "=A", "=A", "=A",
                "1 . . 1 . . 1 . | % | % | % | % | % | % | 1 . . . . . . . |", "1 1 3 1 1 1/1 3 2 |"},
               1.1},
              {KIT,  // a train, and not one that stops
               {"kh s k s kh s k s | % | % | kh s k s k s s/s s |"
                "kh s k s kh s k s | % | % | k s/s s s/s k t u u |",
                "ko s k s ko s k s | % | % | ko s k s k s/s s . |"
                "ko s k s ko s k s | % | k s k s k s s/s s | k s k . k . kx . |",
                "kh s/s k s kh s k s | % | % | kh s k s k s s/s s |"
                "kh s/s k s kh s k s | % | % | k s/s s s/s k t u u |",
                "=B",
                "k . w . . . w . | . . w . . . w . | k . w . . . w . | . . w . . w w/w . |"
                "u . . w u . . w | % | s s/s s s/s s s/s s/s s/s | kx . . . . . . . |",
                "ko s/s k s ko s/s k s | kh s/s k s kh s k s | % | kh s k s k s s/s s |"
                "ko s/s k s ko s/s k s | kh s/s k s kh s k s | % | s/s s/s s/s s/s kx . . . |"},
               0.65}},
    .leads = 2,
    .dynamics = {-0.5, 0, 0, 0.5, -2, 1},
    .room = 0.15,
};
// Bar 17 comes right after two sections of eight, so the cut opens on C, and the whistle, whose
// first two strings are empty, calls at once. With no second number it runs on to the end: 48 bars
// less 16 leave 32, C to F. A and B still matter although they are not heard. C and D take their
// chords from them by =A and =B, and so does the GRIT line, while BASS has =A in B, C and D. Edit
// the first two sections for the long version and the short one changes too.
constexpr Song police_cut = police_behind.cut(17);

}

// The songs are in an unnamed namespace, which keeps their own names inside this source; the names
// given first in these four lines are what goes out. Both scores put their melody parts at the
// head of the list and count them in leads: LEAD, MALLET and WHISTLE make 3, GRIT and WHISTLE make
// 2. A new accompaniment belongs below those, or the count no longer fits the order.
TUNE(snd_rroverworld, overworld);
// A Song in its own right and not a starting point in the long one, so going from one to the other
// is a change of sound.
TUNE(snd_Intro, overworld_intro);
// All 48 bars, with 16 of GRIT, PLUCK, bass and drums before the whistle. Under dynamics E drops
// to -2 and F comes back at 1, the widest step in the list. E is also where GRIT thins out and
// CHOIR has its only notes, so the quiet lies in the score and in the level both; raise either and
// the jump into F shrinks.
TUNE(snd_running, police_behind);
// A wrong note heard here is put right in the score above, in C to F or in the sections they
// borrow from.
TUNE(snd_runningcut, police_cut);
