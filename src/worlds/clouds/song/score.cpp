#include "worlds/clouds/song/score.h"

#include "music/score.h"
#include "music/sounds.h"

using namespace music;

namespace {

// She sings a menu to his rhymes. A hyphen parts syllables and is not shown; the empty row is for the bouncing ball.
constexpr std::string_view words[song::lines][2] = {
    {"Par-don me, I don't sing as a rule,##but it's been such a ver-y long day.",
     "I dine late, and a-lone, as a rule.##Now at-tend to the dish of the day:"},
    {"I've been chased, I've been dropped in a pool,##and my lunch keeps on roll-ing a-way.",
     "lit-tle eyes, light-ly poached in their pool,##and a bat that did not get a-way."},
    {"There's a voice in my head, and it's rude.##It has plans, and they don't sound too nice.",
     "To leave one on the plate would be rude,##and the ones who said please were so nice."},
    {"All I want is to sit with some food:##just a small piece of fish on some rice.",
     "Pop-u-la-tion! A long word for food.##I have eat-en six worlds. With-out rice."},
    {"Some-one rolled it by hand.##Some-one thought a-bout me.", "Eve-ry course cut by hand,##and he did it for me."},
    {"And I don't un-der-stand,##but it came with green tea.", "It is qui-et, and grand.##No one stayed for the tea."},
    {"So if ev-er I'm not quite my-self,##if there's some-bod-y else in my skin,",
     "For des-sert I have prom-ised my-self##some-thing soft, in a thin li-lac skin."},
    {"leave a su-shi for me on the shelf,##and I'll knock. And you might let me in.",
     "I have kept him for last, on the shelf.##Do sit up, lit-tle to-fu. Tuck in."},
};

// B to E two verses, F and G the quiet part, H and I a tone higher, as the law of the stage demands.
constexpr Song his_song{
    .tempo = 3600 / song::beat,
    .bass = WALKS,
    .form = "ABCDEFGHI",
    .bars = 4,
    .chords = {"C G | C | F | G7 |", "C G | C | Dm7 | G/B |", "C G | Am | F G | C |", "Am E7 | Am | Dm7/F | G7 |",
               "F G/B | Em Am | Dm7 G7 | C |", "Am/C | Em/B | F/A | C |", "Dm | F | G | A7 |", "D A | D | Em7 | A |",
               "D A | Bm | G A/C# | D |"},
    .parts =
        {{SOFT,  // one note a syllable
          {"", "C5 E5 G5 - F5 E5 B4 - | C5 - . G4 C5 - D5 E5 | F5 - E5 D5 A5 G5 F5 D5 | - - - - - - . . |",
           "C5 E5 G5 - F5 E5 B4 - | C5 - . A4 E5 - D5 C5 | A4 - C5 F5 E5 D5 B4 C5 | - - - - - - . . |",
           "A4 C5 E5 - D5 C5 G#4 - | A4 - . E4 A4 - B4 C5 | D5 - E5 F5 A5 - F5 E5 | D5 - - - - - . . |",
           "F5 G5 A5 - G5 F5 D5 - | G5 - . E5 C5 - C5 E5 | F5 - E5 D5 G5 - D5 E5 | C5 - - - - - . . |",
           "A4 - C5 - E5 - D5 C5 | B4 - - - - - . . | F4 - A4 - C5 - B4 A4 | G4 - - - - - . . |",
           "D5 F5 A5 - G5 F5 E5 - | . . A4 C5 F5 - E5 C5 | D5 - - - . . . . | . . . . . . . . |",
           "D5 F#5 A5 - G5 F#5 C#5 - | D5 - . A4 D5 - E5 F#5 | G5 - F#5 E5 B5 A5 G5 E5 | - - - - - - . . |",
           "D5 F#5 A5 - G5 F#5 C#5 - | D5 - . B4 F#5 - F#5 A5 | B5 - A5 G5 A5 - B5 C#6 | D6 - - - - - - - |"},
          1.2},
         {ORGAN,
          {"C5 E5 G5 - F5 E5 B4 - | C5 - - . G4/C5 E5/G5 C6 . | A4 C5 F5 - - E5/F5 C5 A4 | G4/B4 D5/F5 G5 - . . . . |",
           ""},
          0.8},
         {REED,  // answers him; later it is his cast-off skin, a third below
          {"", ". . . . . . . . | % | % | . . B4 - . B4/A4 G4/F4 E4/D4 |",
           ". . . . . . . . | % | % | . . E4/G4 C5/E5 G5 - E5/D5 B4 |",
           ". . . . . . . . | % | % | . . G4 - . G4/A4 B4/C5 D5/E5 |",
           ". . . . . . . . | % | % | . . G5/E5 C5/G4 E4 - C4 . |", "",
           ". . . . . . . . | % | . . . . G4 - B4 - | A4 - C#5 - E5 G5 E5 C#5 |",
           "A4 D5 F#5 - E5 C#5 A4 - | A4 - . F#4 A4 - C#5 D5 | E5 - D5 B4 G5 E5 D5 C#5 | - - - - - - . . |",
           "A4 D5 F#5 - E5 C#5 A4 - | B4 - . F#4 D5 - D5 F#5 | G5 - F#5 D5 E5 - G5 A5 | F#5 - - - - - - - |"},
          0.45},
         {ORGAN,
          {". . 1+2+3 . . . 1+2+3 . |", "=A", "=A", ". 1+2+3 . 1+2+3 . 1+2+3 . 1+2+3 |", "=D", "", "", "=D",
           ". 1+2+3 . 1+2+3 . 1+2+3 . 1+2+3 | % | % | 1+2+3 - - - - - - - |"},
          0.35},
         {CHOIR, {"", "", "", "", "1+2+3 - - - 1+2+3 - - - |"}, 0.4},
         {PLUCK, {"", "", ". . 2 . 3 . 4 . |", "", "=C", "1 2 3 4 5 4 3 2 |", "=F", "=C", ""}, 0.55},
         {BELL,
          {"", "", "", "", "", ". . . . . . . . | . . 4 . 5 . 4' . |", "", "",
           ". . . . . . . . | % | % | 1 2 3 4 5 4' . . |"},
          0.6},
         {BASS,
          {"1 - . . 3 - . . |", "=A", "=A", "1 . 3 . 1 . 3 . |", "=D", "1 - - - - - - - |", "=F", "=D",
           "1 . 3 . 1 . 3 . | % | % | 1 - - - - - - - |"}},
         {KIT,
          {". . w . . . w . | % | k . w . k . w . | k . s . s s/s t u |", "k . b h k . b h | % | % | k . b h k s s . |",
           "=B", "kh h sc h kh h sc h | % | % | kh h sc h k s/s t u |",
           "kx h sc h kh h sc h | kh h sc h kh h sc h | % | kx . . . b . . . |", "",
           ". . . . . . . . | % | . . . . k . k . | s s s s s/s s/s t/t u/u |",
           "kx h sc h kh h sc o | kh h sc h kh h sc o | % | kh h sc h s s/s t u |",
           "kx h sc h kh h sc o | kh h sc h kh h sc o | kc . kc . kc s/s t u | kx . . . . . . . |"},
          0.45}},
    .leads = 2,
    .dynamics = {-1, -1, -0.5, 0, 0.5, -1.5, -1.5, 1, 1.5},
    .room = 0.35,
    .once = true,
    .ring = 1,
};

}

// The tune comes from the same his_song that notes_of reads, so a change to the melody moves the
// bouncing ball along with it.
TUNE(singing, his_song);

// Lines count from 1, hence the - 1, and line may not go beyond song::lines. The bool serves as an
// index: false picks his words, true the queen's.
song::Lyric song::lyric(int line, bool the_queens) {
    Lyric result;
    bool begins = true;
    for (char letter : words[line - 1][the_queens]) {
        // Breaks and blanks divide syllables just as hyphens do. Several in a row, such as the two
        // breaks between rhymes, add no empty syllable.
        const bool parts = letter == '-' || letter == ' ' || letter == '#';
        // Noted before the letter is appended, so the offset points at the syllable's first letter
        // in the finished text. "Par-don me" gives 0, 3 and 7: the hyphen takes up no room there,
        // but the blank at 6 does.
        if (begins && !parts) result.syllables.push_back(result.text.size());
        // Only hyphens are dropped. Each # has to stay, because BouncingBall turns it into a line
        // break when it measures the rows.
        if (letter != '-') result.text += letter;
        // Stays true until the next letter that is no divider, so a syllable is entered once,
        // however long it is.
        begins = parts;
    }
    return result;
}

std::vector<int> song::notes_of(int line) {
    std::vector<int> times;
    // The first part is the melody, with one note for each syllable. If the parts changed places,
    // the ball would follow another instrument.
    for (const Note& note : read_part(his_song, his_song.parts[0])) {
        // Starts are counted in half beats, eight to a bar, and become frames here. The cast drops
        // any fraction of a frame.
        const int time = static_cast<int>(note.start * beat / 2);
        if (time >= start_of(line) && time < start_of(line + 1)) times.push_back(time);
    }
    // The times keep the order in which read_part gives the notes. BouncingBall goes through them
    // from front to back and needs them to rise.
    return times;
}
