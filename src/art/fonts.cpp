/*
 * Builds the game's fonts from letters drawn as text. `read_sheet` turns the sheets into a table
 * of glyphs, later sheets replacing letters of earlier ones; accents, lower case or double size
 * are then derived from that table. `letters` wraps the finished table in a function that a Font
 * asks for one glyph at a time. The order of these steps matters, because each works on the glyphs
 * as the step before left them.
 */
#include "art/fonts.h"

#include <initializer_list>
#include <map>
#include <sstream>
#include <string>
#include <string_view>
#include <utility>

#include "runtime/geometry.h"

namespace {

// A sheet of letters: a line starting with a number names the letters of the rows below it, and says how far under
// the top of the line the first of these rows lies.
constexpr const char* dialogue_letters = R"(
2 A     B    C     D     E    F    G     H     I   J    K     L    M     N     O
  .###. ###. .###. ####. #### #### .###. #...# ### ...# #...# #... #...# #...# .###.
  #...# #..# #...# #...# #... #... #...# #...# .#. ...# #..#. #... ##.## ##..# #...#
  #...# #..# #.... #...# #... #... #.... #...# .#. ...# #.#.. #... #.#.# ##..# #...#
  #...# ###. #.... #...# ###. ###. #.### ##### .#. ...# ##... #... #.#.# #.#.# #...#
  ##### #..# #.... #...# #... #... #...# #...# .#. ...# #.#.. #... #...# #..## #...#
  #...# #..# #...# #...# #... #... #...# #...# .#. #..# #..#. #... #...# #..## #...#
  #...# ###. .###. ####. #### #... .###. #...# ### .##. #...# #### #...# #...# .###.

2 P    Q     R    S    T     U     V     W     X     Y     Z
  ###. .###. ###. .### ##### #...# #...# #...# #...# #...# #####
  #..# #...# #..# #... ..#.. #...# #...# #...# #...# #...# ....#
  #..# #...# #..# #... ..#.. #...# #...# #...# .#.#. .#.#. ...#.
  ###. #...# ###. .##. ..#.. #...# #...# #.#.# ..#.. ..#.. ..#..
  #... #.#.# #.#. ...# ..#.. #...# .#.#. #.#.# .#.#. ..#.. .#...
  #... #..#. #..# ...# ..#.. #...# .#.#. ##.## #...# ..#.. #....
  #... .##.# #..# ###. ..#.. .###. ..#.. #...# #...# ..#.. #####

4 a    c    e    m     n    o    r   s    u    v     w     x    z
  .##. .### .##. ####. ###. .##. #.# .### #..# #...# #...# #..# ####
  ...# #... #..# #.#.# #..# #..# ##. #... #..# #...# #.#.# #..# ...#
  .### #... #### #.#.# #..# #..# #.. .##. #..# .#.#. #.#.# .##. .##.
  #..# #... #... #.#.# #..# #..# #.. ...# #..# .#.#. #.#.# #..# #...
  .### .### .### #.#.# #..# .##. #.. ###. .### ..#.. .#.#. #..# ####

2 b    d    f   h    i k    l  t   ß    j  g    p    q    y
  #... ...# .## #... # #... #. #.. .##. .# .... .... .... ....
  #... ...# #.. #... . #... #. #.. #..# .. .... .... .... ....
  ###. .### ### ###. # #..# #. ### #..# .# .### ###. .### #..#
  #..# #..# #.. #..# # #.#. #. #.. #.#. .# #..# #..# #..# #..#
  #..# #..# #.. #..# # ##.. #. #.. #..# .# #..# #..# #..# #..#
  #..# #..# #.. #..# # #.#. #. #.. #..# .# #..# #..# #..# #..#
  ###. .### #.. #..# # #..# .# .## #.#. .# .### ###. .### .###
  .... .... ... .... . .... .. ... .... .# ...# #... ...# ...#
  .... .... ... .... . .... .. ... .... #. .##. #... ...# .##.

2 0    1    2    3    4    5    6    7    8    9
  .##. ..#. .##. ###. ...# #### .##. #### .##. .##.
  #..# .##. #..# ...# ..## #... #... ...# #..# #..#
  #..# ..#. ...# ...# .#.# ###. #... ...# #..# #..#
  #..# ..#. ..#. .##. #..# ...# ###. ..#. .##. .###
  #..# ..#. .#.. ...# #### ...# #..# ..#. #..# ...#
  #..# ..#. #... ...# ...# ...# #..# .#.. #..# ...#
  .##. .### #### ###. ...# ###. .##. .#.. .##. .##.

2 ! ? . , : ; ' " ` ( ) [ ] { } / \ |
  # .##. . .. . .. # #.# #. .# #. ## ## .## ##. ..# #.. #
  # #..# . .. . .. # #.# .# #. .# #. .# .#. .#. ..# #.. #
  # ...# . .. # .# . ... .. #. .# #. .# .#. .#. ..# #.. #
  # ..#. . .. . .. . ... .. #. .# #. .# #.. ..# .#. .#. #
  # .#.. . .. . .. . ... .. #. .# #. .# .#. .#. .#. .#. #
  . .... . .. . .. . ... .. #. .# #. .# .#. .#. #.. ..# #
  # .#.. # .# # .# . ... .. #. .# #. .# .#. .#. #.. ..# #
  . .... . #. . #. . ... .. .# #. ## ## .## ##. ... ... #

2 + - = < > _ ~ ^ * # $ % & @
  ..... ... .... ... ... .... ..... ... ... ..... ..#.. ##..# .##.. .####.
  ..... ... .... ..# #.. .... ..... .#. #.# .#.#. .#### ##..# #..#. #....#
  ..#.. ... #### .#. .#. .... .#..# #.# .#. ##### #.#.. ...#. #..#. #.##.#
  ..#.. ### .... #.. ..# .... #.##. ... #.# .#.#. .###. ..#.. .##.. #.##.#
  ##### ... #### .#. .#. .... ..... ... ... ##### ..#.# .#... #..## #.###.
  ..#.. ... .... ..# #.. .... ..... ... ... .#.#. ####. #..## #..#. #.....
  ..#.. ... .... ... ... .... ..... ... ... ..... ..#.. #..## .##.# .####.
  ..... ... .... ... ... #### ..... ... ... ..... ..... ..... ..... ......

2 ‘  ’  “    ”    …     –    —      ¡ ¿    °   ×   «     »     ♥       🪓
  .# .# .#.# .#.# ..... .... ...... # .#.. .#. ... ..... ..... ....... .##.#.
  #. .# #... .#.# ..... .... ...... . .... #.# ... ..... ..... .##.##. #####.
  #. #. #.#. #.#. ..... .... ...... # .#.. .#. #.# .#..# #..#. ####### ######
  .. .. .... .... ..... #### ###### # .#.. ... .#. #..#. .#..# ####### #####.
  .. .. .... .... ..... .... ...... # #... ... #.# .#..# #..#. .#####. .##.#.
  .. .. .... .... ..... .... ...... # #..# ... ... ..... ..... ..###.. ....#.
  .. .. .... .... #.#.# .... ...... # .##. ... ... ..... ..... ...#... ....#.
)";

// Replaces only the letters it names; `narrow` takes digits and signs from the dialogue sheet. Its
// tall letters start at 1 instead of 2, which is why those others are raised by one row.
constexpr const char* narrow_letters = R"(
1 A    B    C    D    E   F   G    H    I   J   K    L   M     N    O
  .##. ###. .##. ###. ### ### .##. #..# ### ..# #..# #.. #...# #..# .##.
  #..# #..# #..# #..# #.. #.. #..# #..# .#. ..# #..# #.. ##.## ##.# #..#
  #..# #..# #... #..# #.. #.. #... #..# .#. ..# #.#. #.. #.#.# ##.# #..#
  #### ###. #... #..# ##. ##. #.## #### .#. ..# ##.. #.. #.#.# #.## #..#
  #..# #..# #... #..# #.. #.. #..# #..# .#. ..# #.#. #.. #...# #.## #..#
  #..# #..# #..# #..# #.. #.. #..# #..# .#. #.# #..# #.. #...# #..# #..#
  #..# ###. .##. ###. ### #.. .### #..# ### .#. #..# ### #...# #..# .##.

1 P    Q    R    S    T   U    V     W     X    Y   Z
  ###. .##. ###. .### ### #..# #...# #...# #..# #.# ####
  #..# #..# #..# #... .#. #..# #...# #...# #..# #.# ...#
  #..# #..# #..# #... .#. #..# #...# #...# .##. #.# ..#.
  ###. #..# ###. .##. .#. #..# .#.#. #.#.# .##. .#. ..#.
  #... #..# #.#. ...# .#. #..# .#.#. #.#.# .##. .#. .#..
  #... #.#. #..# ...# .#. #..# .#.#. ##.## #..# .#. #...
  #... .#.# #..# ###. .#. .##. ..#.. #...# #..# .#. ####

3 a   c   e   m     n   o   r   s   u   v   w     x   z
  ##. .## .#. ####. ##. .#. #.# .## #.# #.# #...# #.# ###
  ..# #.. #.# #.#.# #.# #.# ##. #.. #.# #.# #.#.# #.# ..#
  .## #.. ### #.#.# #.# #.# #.. .#. #.# #.# #.#.# .#. .#.
  #.# #.. #.. #.#.# #.# #.# #.. ..# #.# .#. #.#.# #.# #..
  .## .## .## #.#.# #.# .#. #.. ##. .## .#. .#.#. #.# ###

1 b   d   f   h   i k   l  t   ß    j  g   p   q   y
  #.. ..# .## #.. # #.. #. #.. .##. .# ... ... ... ...
  #.. ..# #.. #.. . #.. #. #.. #..# .. ... ... ... ...
  ##. .## ### ##. # #.# #. ### #..# .# .## ##. .## #.#
  #.# #.# #.. #.# # #.# #. #.. #.#. .# #.# #.# #.# #.#
  #.# #.# #.. #.# # ##. #. #.. #..# .# #.# #.# #.# #.#
  #.# #.# #.. #.# # #.# #. #.. #..# .# #.# #.# #.# #.#
  ##. .## #.. #.# # #.# .# .## #.#. .# .## ##. .## .##
  ... ... ... ... . ... .. ... .... .# ..# #.. ..# ..#
  ... ... ... ... . ... .. ... .... #. ##. #.. ..# ##.
)";

// Capitals for small buttons.
constexpr const char* button_letters = R"(
0 A    B    C   D    E   F   G    H    I J   K    L   M     N    O
  .##. ###. .## ###. ### ### .### #..# # ..# #..# #.. #...# #..# .##.
  #..# #..# #.. #..# #.. #.. #... #..# # ..# #.#. #.. ##.## ##.# #..#
  #### ###. #.. #..# ##. ##. #.## #### # ..# ##.. #.. #.#.# #.## #..#
  #..# #..# #.. #..# #.. #.. #..# #..# # #.# #.#. #.. #...# #..# #..#
  #..# ###. .## ###. ### #.. .### #..# # .#. #..# ### #...# #..# .##.

0 P    Q    R    S   T   U    V     W     X   Y   Z    - / + ( )
  ###. .##. ###. .## ### #..# #...# #...# #.# #.# #### ... ..# ... .# #.
  #..# #..# #..# #.. .#. #..# #...# #...# #.# #.# ..#. ... ..# .#. #. .#
  ###. #..# ###. .#. .#. #..# .#.#. #.#.# .#. .#. .#.. ### .#. ### #. .#
  #... #.#. #.#. ..# .#. #..# .#.#. #.#.# #.# .#. #... ... #.. .#. #. .#
  #... .#.# #..# ##. .#. .##. ..#.. .#.#. #.# .#. #### ... #.. ... .# #.

0 0   1   2   3   4   5   6   7   8   9   . , : ! ? ' % & _
  ### .#. ##. ##. #.# ### .## ### ### ### . .. . # ##. # #.# .#.. ...
  #.# ##. ..# ..# #.# #.. #.. ..# #.# #.# . .. # # ..# # ..# #.#. ...
  #.# .#. .#. .#. ### ##. ### .#. ### ### . .. . # .#. . .#. .#.. ...
  #.# .#. #.. ..# ..# ..# #.# .#. #.# ..# . .# # . ... . #.. #.## ...
  ### ### ### ##. ..# ##. ### .#. ### ##. # #. . # .#. . #.# .### ###
)";

using Glyphs = std::map<char32_t, Font::Glyph>;

// Cells are separated by blanks and matched to the names by their order, so the alignment in a
// sheet is only for the eye. A row with more cells than names throws at `names.at`.
void read_sheet(Glyphs& glyphs, const char* sheet) {
    std::istringstream lines(sheet);
    std::string line;
    std::u32string names;
    int rise = 0, row = 0;
    while (std::getline(lines, line)) {
        std::istringstream cells(line);
        std::string cell;
        // Blank lines divide the blocks, and the raw strings begin with one.
        if (line.empty()) continue;
        // Rows of letters are indented and lines of names are not; that alone tells them apart. A
        // new line of names also starts the rows again at 0.
        if (line[0] != ' ') {
            names.clear();
            row = 0;
            cells >> rise;
            while (cells >> cell) names += letters_of(cell);
            continue;
        }
        for (std::size_t i = 0; cells >> cell; i++) {
            Font::Glyph& glyph = glyphs[names.at(i)];
            int width = static_cast<int>(cell.size());
            // The first row starts the glyph afresh, so a second sheet replaces a letter instead
            // of adding rows below it. The advance leaves one free column: a cell of 3 moves on by
            // 4.
            if (row == 0) glyph = {Picture(width, 0), width + 1, rise};
            glyph.shape.height = row + 1;
            // Pixels are simply appended, so all rows of a letter must be as wide as its first, or
            // the rest of the shape shifts sideways. Trailing empty rows count toward the height.
            for (char c : cell) glyph.shape.pixels.push_back(c == '#' ? white : Colour{});
        }
        row++;
    }
}

// Accented letters are their letter with a mark, whose lower edge keeps a free row above it.
void add_accents(Glyphs& glyphs) {
    // `letters` holds pairs, the plain letter and then the accented one, and ends at a zero; 14
    // places leave room for six pairs. A mark has two rows, and a low one such as the dots of ä
    // leaves the upper row empty.
    struct Accent {
        char32_t letters[14];
        const char* rows[2];
    };
    constexpr Accent accents[] = {
        {U"aáeéoóuúAÁEÉ", {"..#", ".#."}}, {U"aàeèuùAÀEÈ", {"#..", ".#."}}, {U"aâeêiîoôuû", {".#.", "#.#"}},
        {U"aäoöuüAÄOÖUÜ", {"...", "#.#"}}, {U"eëiïEË", {"...", "#.#"}},     {U"nñNÑ", {".###", "###."}},
        {U"iíIÍOÓUÚ", {"..#", ".#."}},
    };
    for (const Accent& accent : accents) {
        for (int i = 0; accent.letters[i]; i += 2) {
            // A copy, so that taking the dot from i for its accented forms leaves the plain i as
            // it is.
            Font::Glyph base = glyphs[accent.letters[i]];
            if (accent.letters[i] == U'i') {  // loses its dot, and needs room for the mark
                // The stem stands in the middle of three columns, so that a mark three wide fits
                // over it. The dot and the gap below it were two rows, hence the rise of 2 more to
                // keep the stem where it was.
                base.shape = Picture(3, 5);
                for (int y = 0; y < 5; y++) base.shape.set(1, y, white);
                base.rise += 2;
                base.advance = 4;
            }
            Font::Glyph& glyph = glyphs[accent.letters[i + 1]];
            // Three rows are added on top, two for the mark and one free, and the rise shrinks by
            // as many, so the letter itself stays on its line. For A it goes from 2 to -1: the
            // mark reaches above the top of the line.
            glyph = {Picture(base.shape.width, base.shape.height + 3), base.advance, base.rise - 3};
            for (int y = 0; y < base.shape.height; y++)
                for (int x = 0; x < base.shape.width; x++) glyph.shape.set(x, y + 3, base.shape.at(x, y));
            // Centres a mark of three columns: it starts at column 0 over a letter 4 wide and at 1
            // over one 5 wide. The tilde has four columns and starts at the same place, so over N
            // it reaches the right edge.
            int left = (base.shape.width - 3) / 2;
            for (int y = 0; y < 2; y++)
                for (int x = 0; accent.rows[y][x]; x++)
                    if (accent.rows[y][x] == '#') glyph.shape.set(left + x, y, white);
        }
    }
}

// `space` is how far a blank moves on; it has no pixels. Sheets are read in the order given, so
// the last one to draw a letter wins.
Glyphs read(std::initializer_list<const char*> sheets, int space) {
    Glyphs glyphs;
    for (const char* sheet : sheets) read_sheet(glyphs, sheet);
    glyphs[U' '] = {{}, space, 0};
    // The button sheet has neither sign. Heart and axe stand in the same block, so finding one is
    // enough for both.
    if (glyphs.contains(U'♥')) {
        glyphs[heart_sign] = glyphs[U'♥'];
        glyphs[axe_sign] = glyphs[U'🪓'];
    }
    return glyphs;
}

// Twice as large, with the corners of the enlarged steps rounded off.
Font::Glyph doubled(const Font::Glyph& small) {
    const Picture& from = small.shape;
    Font::Glyph large{Picture(from.width * 2, from.height * 2), small.advance * 2, small.rise * 2};
    for (int y = 0; y < from.height * 2; y++) {
        for (int x = 0; x < from.width * 2; x++) {
            // Each pixel becomes four, and each quarter looks to its own side: x = 4 and 5 both
            // come from column 2, but look left and right.
            int side = x % 2 ? 1 : -1, end = y % 2 ? 1 : -1, column = x / 2, row = y / 2;
            Colour beside = from.get(column + side, row), beyond = from.get(column, row + end);
            // A quarter takes the colour of its two neighbours when they agree and both differ
            // from those opposite. Beside a diagonal of ink, the empty pixel with ink to its left
            // and below gets its lower left quarter filled, which smooths the step; straight edges
            // stay as they are.
            bool corner =
                beside == beyond && beside != from.get(column - side, row) && beyond != from.get(column, row - end);
            large.shape.set(x, y, corner ? beside : from.at(column, row));
        }
    }
    // Advance and rise were doubled along with the shape, so spacing and height in the line keep
    // their proportions.
    return large;
}

// The returned function owns its table, so nothing else has to keep the glyphs alive.
auto letters(Glyphs glyphs) {
    return [glyphs = std::move(glyphs)](char32_t letter) {
        auto known = glyphs.find(letter);
        // An unknown letter is shown as a question mark, so every table needs one; without it `at`
        // would throw.
        return known == glyphs.end() ? glyphs.at(U'?') : known->second;
    };
}

Glyphs accented(Glyphs glyphs) {
    add_accents(glyphs);
    return glyphs;
}

Glyphs narrow() {
    Glyphs glyphs = read({dialogue_letters}, 3);  // for the signs and digits, which are narrow enough
    // Must come before the narrow sheet is read, or its letters would be raised as well.
    for (auto& [letter, glyph] : glyphs) glyph.rise--;
    read_sheet(glyphs, narrow_letters);
    // Accents come last, so that they are built on the narrow letters and not on the wide ones
    // they replaced.
    return accented(glyphs);
}

Glyphs capitals() {
    Glyphs glyphs = read({button_letters}, 3);
    // A small letter's code is its capital's plus 32 (A is 65, a is 97), so text in lower case is
    // drawn in capitals. Accented letters are not covered and become question marks.
    for (char32_t letter = U'A'; letter <= U'Z'; letter++) glyphs[letter + 32] = glyphs[letter];
    return glyphs;
}

Glyphs large() {
    // Accents are added before the enlargement, because marks and their gap are measured in small
    // pixels. They are then doubled and rounded with the letter: an A 5 wide with an advance of 6
    // becomes 10 wide with 12.
    Glyphs glyphs = accented(read({dialogue_letters}, 3));
    for (auto& [letter, glyph] : glyphs) glyph = doubled(glyph);
    return glyphs;
}
}

// Uses the same letters as `f_chat` below; only the space differs, 4 here and 3 there.
const Font font_dialogue("font_dialogue", 12, letters(accented(read({dialogue_letters}, 4))));
const Font fnt_options("fnt_options", 10, letters(narrow()));
const Font f_chat("f_chat", 12, letters(accented(read({dialogue_letters}, 3))));
const Font fontButtons("fontButtons", 7, letters(capitals()));
const Font settings_font("settings_font", 20, letters(large()));

// Stays within -1 to 1. Neighbouring letters are 0.9 radians apart, so a wave spans about seven of
// them, and one swing takes about 79 steps of `time`.
int chat_wobble(int letter, int time) { return whole(std::sin(letter * 0.9 + time * 0.08)); }
