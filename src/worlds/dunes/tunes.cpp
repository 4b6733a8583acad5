// The holiday in the sand, and the ride of the foot and the skull.
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

// The charmer's tune, eight bars of eight steps. A dash or a point takes a step of its own, and
// notes joined by slashes share one: F#5/G5/F#5 is a single step. Keep both counts, since the
// chords of section A are eight bars as well. The lists of a part go by letter, A first: this is
// the first entry of the pluck, for A, and the ninth of the reed, for I. It has to be a constant
// expression, because the constexpr song below is built from it.
constexpr const char* heat_haze =
    "D5 Eb5 F#5 - Eb5 D5 C5 - | D5 - . A4 . A4/Bb4 C5 . | D5 Eb5 F#5 - G5 F#5/G5/F#5 Eb5 F#5 |"
    "D5 - - . A4/Bb4 C5/D5 Eb5 F#5 | G5 - - F#5 D5 - Bb4 C5 | - Eb5 - G5 - - F#5/G5/F#5 Eb5 |"
    "F#5/G5 F#5 Eb5 D5 C5/D5 C5 Bb4 C5 | D5 - . D5 . . . . |";
// The second half of the tune, again eight bars of eight steps, over the chords of B. The pluck
// has it in B and once more in J, as =B, where the reed has it too, so an edit here is heard in
// both sections. Section D is another matter: its first and last bars are those of heat_haze, but
// it is written out in the song, and a change to either of these strings does not reach it.
constexpr const char* heat_answer =
    "A5 - G5/A5/G5 F#5 - Eb5 F#5 G5 | - F#5 Eb5 D5 C5 - . G4 | Eb5 - D5/Eb5/D5 C5 Bb4 - D5 - |"
    "C5 Bb4/C5/Bb4 A4 - . D5/Eb5 F#5 G5 | A5 - G5/A5/G5 F#5 - Eb5 F#5 A5 | Bb5 - - A5 G5 - D5 - |"
    "Eb5/F#5 G5 F#5 . Eb5/D5 C5 A4 C5 | D5 - . A4 . D5 . . |";

// A to D the tune, E and F a caravan passes, I the charmer has the tune, G night, H his motif as an oasis, J the
// charmer again.
constexpr Song holiday_heat{
    .tempo = 108,
    .bass = WALKS,
    .form = "ABCDEFIGHJ",
    .chords = {"D | D | D | D | Gm | Cm | D Cm | D |", "D | Cm | Cm Gm | D | D | Gm | D7 | D |",
               "Gm | D | Gm Cm | D | Gm | D | Cm | D |", "D | D | D | Gm | Gm D | Cm | D Cm | D |",
               "Gm | Gm | F | F | Eb | Cm | D | D |", "Cm | F7 | Bb | Eb | Am7b5 | D7 | Gm Eb | D |",
               "D5 | Ebmaj7 | D5 | Cm | Gm | Ebmaj7 | Cm | D |", "Bb | Gm | Ebmaj7 | Bb | Cm | Gm | Eb | D7 |", "=A",
               "=B"},
    .parts = {{PLUCK,
               {heat_haze, heat_answer, "",
                "D5 Eb5 F#5 - Eb5 D5 C5 - | D5/Eb5/D5 C5 . A4 . A4/Bb4 C5 . | D5 Eb5 F#5 - A5 G5/A5/G5 F#5 G5 |"
                "- - - . D5/Eb5 F#5/G5 A5 Bb5 | - A5 G5 - F#5 - A5 - | G5 - - F#5 Eb5 - C5 Eb5 |"
                "F#5/A5 G5/F#5 Eb5 D5 C5/Eb5 D5/C5 Bb4 C5 | D5 - . D5 . . . . |",
                "", "", "", "", "", "=B"},
               1.25},
              {REED,  // somebody charms a snake
               {"", "",
                "Eb5>D5 - - - C5/D5/C5 Bb4 - - | Bb4>A4 - - - - . Bb4 C5 | Eb5>D5 - - - Eb5 - D5/Eb5/D5 C5 | A4 - - - "
                "- - . . |"
                "Bb4 - D5 G5 - - F#5 G5 | - - F#5 - Eb5 D5/Eb5/D5 C5 D5 | Eb5 - - D5 C5 - Bb4 C5 | D5 - - - - - . . |",
                "", "", "", "", "", heat_haze, heat_answer},
               1.25,
               -1},
              {LEAD,
               {"", "", "", "",
                "G4 . Bb4 D5 - D5 Eb5/D5 C5 | G5 - - D5 - Bb4 C5 D5 | C5 . A4 C5 - C5 D5/C5 Bb4 |"
                "F5 - - C5 - A4 Bb4 C5 | Bb4 . G4 Bb4 - Eb5 F5/Eb5 D5 | G5 - - Eb5 - C5/D5 Eb5 G5 |"
                "F#5/G5 F#5 Eb5 D5 C5/D5 C5 Bb4 C5 | A4 - - - . A4/Bb4 C5 D5 |",
                "Eb5 - - G5 - Eb5 D5 C5 | A5 - - - - G5/A5/G5 F5 Eb5 | D5 - - F5 - D5 C5 Bb4 |"
                "G5 - - - . F5/G5/F5 Eb5 D5 | C5 - - Eb5 - C5 Bb4 A4 | F#5 - - A5 - F#5/G5/F#5 Eb5 C5 |"
                "D5 G5 Bb5 - - A5 G5 Eb5 | D5 - - - - - . . |",
                ""}},
              {WHISTLE,
               {"", "", "", "", "", "",
                "Bb4>A4 - - - D5 - - Eb5/D5 | F#5>G5 - - - - - Eb5 - | F#5 - Eb5 D5 - - . . | . . C5 D5 Eb5 - G5 - |"
                "Bb5 - - - A5/Bb5 A5 G5 - | D5 - - - Eb5 - G5 - | G5 - F#5 Eb5 - - C5 - | D5 - - - - - . . |",
                "Bb4 D5 F5 - Eb5 D5 A4 - | Bb4 - - - - . G4/A4 Bb4 | G4 Bb4 Eb5 - - G5 F5/G5 D5 | F5 - - - - - . . |"
                "Eb5 G5 C6 - - Bb5 G5 Eb5 | D5 - - - Bb4 - G4 - | G4 - Bb4 Eb5 - - D5 C5 | A4 - - . A4 Bb4/C5 D5 . |",
                ""},
               0.9},
              {SOFT,
               {"", "", "",
                "F#4 - - - - - - - | A4 - - - - - - - | F#4 - - - D4 - - - | Bb4 - - - - - - - |"
                "Bb4 - - - A4 - - - | G4 - - - Eb4 - - - | A4 - - - G4 - - - | F#4 - - - - - . . |",
                "",
                "G4 - - - Eb4 - - - | F4 - G4 - A4 - C5 - | F4 - - - D4 - - - | Eb4 - F4 - G4 - Bb4 - |"
                "Eb4 - - - C4 - - - | D4 - F#4 - A4 - F#4 - | G4 - - - Bb4 - G4 - | F#4 - - - D4 - . . |",
                ""},
               0.45},
              {PLUCK,
               {". . 2+3 . . 2+3 . . | . . 2+3 . . 2+3 . 2+3 |", "=A", "1 2 3 4 3 2 3 2 | 1 2 3 4 5 4 3 2 |", "=A",
                "1+2+3 . . 1+2+3 . . 2+3 . |", "1+2+3 . . 2+3 1+2+3 . 2+3 . |", "1/2 3 . . . . . . | . . . . . . 3 2 |",
                "1 2 3 . 4 . 3 . |", "1 3 2 3 1 3 2 4 |", "=E"},
               0.6},
              {BELL,
               {"", "", "", "", "", "", ". . . . . . . . | . . . . 4' . 5' . |",
                ". . . . . . . . | . . . . 4' 5' 6' . |", ". . . . . . . . | % | % | . . . 4' . 4' . . |", ""},
               0.45},
              {CHOIR,
               {"", "", "", "", "", "", "1+2+3 - - - - - - - |", "1+2+3 - - - - - - - |", "", "1+3 - - - 1+3 - - - |"},
               0.35},
              {BASS,
               {"1 . . 3 . . 1 . | 1 . . 3 . 1 3 . |", "1 . . 1 3 . 1 . | 1 . . 3 . 1 3 . |", "1 - - - 3 - - - |", "=A",
                "1 . . 1 . . 3 . | 1 . . 1 . 3 1' 3 |", "1 - . 3 1' . 3 . |", "", "", "=A", "=B"},
               1.05},
              {KIT,
               {"u . t/t h u u t h | % | % | u . t/t h u t/t t t |", "=A",
                "u . . t u . t . | % | % | u . t/t t/t u t u u |", "=A",
                "ku h h tc h h tc h | % | % | ku h h tc h t/t tc t |",
                "ku h h t kc h c o | % | % | ku h h t kc t/t t t |"
                "ku h h t kc h c o | % | ku h t t ku h t t | ux . . . . . . . |",
                "", ". . . . . . . . | % | % | % | % | % | u . . . u . . . | u . t . u t/t t t |",
                "u . w t . w t . | % | % | u . w t u t/t t t |",
                "kux h t/t h ku u tc h | ku h t/t h ku u tc h | % | ku h t/t h u t/t tc tc |"
                "ku h t/t h ku u tc h | % | ku t/t t t ku t/t t t | kc . . c . kc . . |"},
               0.6}},
    .leads = 4,
    .dynamics = {0, 0.3, -1.5, 0, 0.3, 0.5, -0.5, -0.5, -0.3, -0.5},
    .room = 0.22,
};

// The foot in A, the skull in B, both in C and D. In E he whistles, since nobody can hear him; F is the first world's
// tune at a gallop, G the skull a tone higher. It is played once, and outlasts the ride.
constexpr Song demon_party{
    .tempo = 168,
    .level = 0.5,
    .bass = WALKS,
    .form = "ABCADEFBDG",
    .chords = {"G | D7 | D7 | G | C | G | D7 | G |", "G | C | D | G | G | C | D | G |",
               "Em | Em | Am | Am | B7 | Em | Am B | Em D |", "G | Em | C | D | G | Em | C D | G |",
               "C | G | D7 | G | C | G | A7 | D7 |", "G | Em | Am7 | D7 | G | Em | C D | G |",
               "A | D | E | A | A | D | E | A D7 |"},
    .parts = {{LEAD,
               {"D4 G4 B4 G4 D5 B4 G4 . | F#4 A4 C5 A4 D5 - . D4/E4 | F#4 A4 C5 A4 E5/D5 C5 A4 . |"
                "G4 B4 D5 B4 G5 - - F#5/G5 | E5 . C5 . G4 C5 E5 G5 | D5 . B4 . G4 B4 D5/C5 B4 |"
                "A4/B4 C5 D5/E5 F#5 A5 F#5 D5 C5 | B4 . D5 . G4 . . . |",
                "B5 . B5 A5/B5 G5 . D5 . | E5 . E5/F#5 G5 E5 . C5 . | D5 . D5 E5/F#5 F#5 . A5 . |"
                "G5 . B5 . D5 - - B5 | - . B5 A5/B5 G5 . D5 . | C5/D5 E5 G5 E5 C6 - B5 A5 |"
                "- F#5/G5 A5 F#5 D5 E5 F#5 A5 | G5 . G5/F#5 G5 . . . . |",
                "E4 G4 B4 E5 - D#5/E5 B4 . | G4 . B4 . E4 - - F#4/G4 | A4 C5 E5 A5 - G#5/A5 E5 . |"
                "C5 . E5 . A4 - - A4 | B4 D#5 F#5 B5 - A5/B5 F#5 . | G5 . E5 . B4 - . . |"
                "C5/B4 A4 E4 A4 B4/A4 F#4 D#4 F#4 | E4 . B4 . D5/E5 F#5 A5 . |",
                "D5 - - B4 G5 - - D5 | - B4 - G4 E5 - - F#5/G5 | E5 - C5/D5 E5 G5 - E5 D5 |"
                "F#5 - D5 - A4 - D4/E4 F#4/A4 | D5 - - B4 G5 - - B5 | - A5/B5 G5 - E5 - B4 - |"
                "C5/E5 G5 E5 C5 D5/F#5 A5 F#5 D5 | G5 . D5 . B4 . G4 . |",
                "",
                "D5 - - B4 - G4 A4 B4 | - G4 E4 - . E4/F#4 G4 E4 | C5 - - A4 - E4 G4 A4 | - F#4 D4 - . D4/E4 F#4 A4 |"
                "D5 - - B4 - G4 A4 B4 | - E5 - D5/E5 D5 B4 - G4 | C5 - B4/C5 E5 F#5 - D5 C5 |"
                "B4 A4/B4 G4 - G4 . . . |",
                "C#6 . C#6 B5/C#6 A5 . E5 . | F#5 . F#5/G#5 A5 F#5 . D5 . | E5 . E5 F#5/G#5 G#5 . B5 . |"
                "A5 . C#6 . E5 - - C#6 | - . C#6 B5/C#6 A5 . E5 . | D5/E5 F#5 A5 F#5 D6 - C#6 B5 |"
                "- G#5/A5 B5 G#5 E5 F#5 G#5 B5 | A5 . A5/G#5 A5 F#5 . D5 . |"}},
              {WHISTLE,
               {"", "", "", "",
                "G5 - E5/F5 E5 C5 - E5 - | D5 - B4/C5 B4 G4 - . . | F#5 - D5/E5 D5 A4 - C5 - | B4 - - - D5 - . . |"
                "E5 - G5 C6 - - B5/A5 G5 | B5 - G5/A5 G5 D5 - . . | C#5 - E5 G5 - - F#5/G5 E5 | F#5 - A5 - D5 - . . |",
                ""}},
              {PLUCK,
               {". . 1+2+3 . . . 1+2+3 . | . . 2+3+4 . . . 2+3+4 . |", "=A", "=A", "=A", "1 . 3 . 4 . 3 . |", "=A"},
               0.5},
              {REED,
               {"",
                "D5 - - - B4 - - - | C5 - - - G4 - - - | A4 - - - D5 - - - | B4 - - - G4 - - - |"
                "D5 - - - B4 - - - | E5 - - - C5 - - - | D5 - - - A4 - - - | B4 . B4 . B4 . . . |",
                "", "1+2 - - - 2+3 - - - |", "", "1+2 - - - 1+2 - - - |", "=D"},
               0.45},
              {BASS,
               {"1 . . . 3 . . . |", "1 . . . 3 . . . | 1 . . . 3 . 2 . |", "1 . . . 3 . 1 . |", "1 - - . 3 - - . |",
                "1 - - - 3 - - - |", "1 . 3 . 1 . 3 . |", "=B"},
               1.1},
              {KIT,
               {"k . s s k . s s | % | % | k . s s k s/s s . | k . s s k . s s | % | % | k . s s k s t u |",
                "kh h s s kh h s s | % | % | kh h s s k s/s s . | kh h s s kh h s s | % | % | kx . s s k . . . |",
                "k . w w k . w k | % | % | % | % | % | k . w w s . s . | s . s . s/s s/s t u |", "=B",
                "w . w/w w w . w . | % | % | % | % | % | % | s s s s s/s s/s t u |", "=B", "=B"},
               0.6}},
    .leads = 2,
    .dynamics = {-0.5, 0, -1.5, 0.5, -2, 0.5, 1.5},
    .room = 0.2,
};
// A second Song, worked out by the compiler from the first, which is constexpr and stays as it is.
// It starts from whatever demon_party holds, so an edit there needs no copy here. In return cut()
// has to be usable in a constant expression, and this line has to follow the whole song.
constexpr Song demon_party_cut = demon_party.cut(17);

}

// The songs are hidden in the unnamed namespace above, and other files reach them by these names;
// swallowed.cpp stops this one. The form gives the order of play while the lists go by letter, so
// the ninth entry, I, is heard seventh, between F and G. Each of the ten letters comes once with
// eight bars, eighty in all, and dynamics has ten values to match. A new section needs its letter
// in the form, its chords and a value there.
TUNE(snd_desolatedemise, holiday_heat);
// The same song under a second name, and not a copy that can be changed apart: what is altered in
// holiday_heat is heard under both. The stop() in swallowed.cpp names the other one alone, so code
// that wants silence has to know by which name the song was started.
TUNE(snd_sandcontinue, holiday_heat);
// Ten sections from seven letters: A, B and D come twice, the others once, eight bars each. The
// lead of G is written out as B raised by a whole tone, B5 to C#6, with a different end to its
// last bar. A change to the lead of B therefore has to be carried over to G by hand, while the
// bass and the drums of G follow by themselves as =B.
TUNE(snd_happydemonparty, demon_party);
// Plays the cut and not the whole song, so whoever starts the music chooses between them by name.
// Unlike the two names for holiday_heat, these stand for two separate Songs.
TUNE(snd_happydemonpartycut, demon_party_cut);
