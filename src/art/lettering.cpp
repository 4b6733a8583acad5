/*
 * Builds words out of strokes and paints them as thick, shaded blocks. Cut settles the
 * proportions, and lay_out gives the signs their places along a straight line. draw_tofu_word
 * carries the middle of each letter round the middle of the word and hands it to draw_letter,
 * which asks Cut::holds of each pixel whether it lies on a stroke. Nothing is kept between calls,
 * so a word is worked out anew whenever it is drawn or measured.
 */
#include "art/lettering.h"

#include <cctype>
#include <map>
#include <string>
#include <vector>

namespace {

// Strokes of each letter: points, across and down in eighths of the letter; a comma lifts the knife.
const std::map<char, const char*> strokes = {
    {'A', "08 00 80 88,05 85"},
    {'B', "00 08 88 84 04,00 70 74"},
    {'C', "80 00 08 88"},
    {'D', "00 08 58 86 82 50 00"},
    {'E', "80 00 08 88,04 74"},
    {'F', "80 00 08,04 74"},
    {'G', "80 00 08 88 84 54"},
    {'H', "00 08,80 88,04 84"},
    {'I', "00 08"},
    {'J', "80 88 08 05"},
    {'K', "00 08,80 04 88"},
    {'L', "00 08 88"},
    {'M', "08 00 45 80 88"},
    {'N', "08 00 88 80"},
    {'O', "00 80 88 08 00"},
    {'P', "08 00 80 85 05"},
    {'Q', "00 80 86 68 08 00,55 88"},
    {'R', "08 00 80 84 04,55 88"},
    {'S', "80 00 04 84 88 08"},
    {'T', "00 80,40 48"},
    {'U', "00 08 88 80"},
    {'V', "00 48 80"},
    {'W', "00 28 43 68 80"},
    {'X', "00 88,80 08"},
    {'Y', "00 44 80,44 48"},
    {'Z', "00 80 08 88"},
    {'0', "00 80 88 08 00"},
    {'1', "00 80 88"},
    {'2', "00 80 84 04 08 88"},
    {'3', "00 80 88 08,24 84"},
    {'4', "00 04 84,80 88"},
    {'5', "80 00 04 84 88 08"},
    {'6', "80 00 08 88 84 04"},
    {'7', "00 80 48"},
    {'8', "00 80 88 08 00,04 84"},
    {'9', "84 04 00 80 88 08"},
    {'?', "00 80 84 44,48 48"},
    {'!', "00 05,08 08"},
    {'.', "08 08"},
    {'\'', "00 02"},
    {'-', "04 84"},
};

struct Letter {
    char sign;
    double left, width;  // along the word
};

struct Cut {
    double width, height, stroke, round;

    // A width or stroke of 0 follows the height: 14 gives a width of 10 (from 10.08), a stroke of
    // 4 (from 3.64) and corners of radius 2. The radius stays within half a stroke, so the inner
    // box in in_rounded_box cannot turn negative.
    explicit Cut(const Tofu& tofu)
        : width(tofu.width > 0 ? tofu.width : std::round(tofu.height * 0.72)),
          height(tofu.height),
          stroke(tofu.stroke > 0 ? tofu.stroke : std::round(tofu.height * 0.26)),
          round(std::min(2.0, stroke / 2)) {}

    double width_of(char sign) const {
        switch (sign) {
            case ' ': return std::round(width * 0.5);
            case 'I':
            case '!':
            case '.':
            case '\'': return stroke;
            case '1': return std::round(width * 0.7);
            case 'M':
            case 'W': return std::round(width * 1.3);
            default: return width;
        }
    }

    // Letters stand so close that they share the outline between them.
    std::vector<Letter> lay_out(std::string_view text) const {
        std::vector<Letter> letters;
        double x = 0;
        for (char c : text) {
            // toupper is defined only for the values of an unsigned char, so a char that may be
            // negative goes through that type first. A sign that strokes does not know still takes
            // up a full width and stays blank.
            char sign = static_cast<char>(std::toupper(static_cast<unsigned char>(c)));
            letters.push_back({sign, x, width_of(sign)});
            x += width_of(sign) + 1;
        }
        return letters;
    }

    bool in_rounded_box(double x, double y, double half_width, double half_height) const {
        // x and y count from the middle of the box. How far they reach past an inner box, smaller
        // by the radius, decides: the sides stay straight and only the corners are round.
        double over_x = std::abs(x) - (half_width - round), over_y = std::abs(y) - (half_height - round);
        return std::hypot(std::max(over_x, 0.0), std::max(over_y, 0.0)) <= round;
    }

    // A point measured from the letter's upper left corner.
    bool holds(const Letter& letter, double x, double y) const {
        if (!in_rounded_box(x - letter.width / 2, y - height / 2, letter.width / 2, height / 2)) return false;
        auto known = strokes.find(letter.sign);
        if (known == strokes.end()) return false;
        // The digits 0 to 8 span the letter less one stroke, so the outer strokes end flush with
        // its edges. With a width of 10 and a stroke of 4, 0 lies at 2, 4 at 5 and 8 at 8.
        auto place = [&](const char* point) {
            return Point{stroke / 2 + (point[0] - '0') / 8.0 * (letter.width - stroke),
                         stroke / 2 + (point[1] - '0') / 8.0 * (height - stroke)};
        };
        const char* at = known->second;
        // A point is two characters and a separator, hence the steps of 3. In the first round, and
        // in the one after a comma, from equals to and a mere dot is tested; that is how the full
        // stop gets its body.
        for (Point from = place(at);; at += 3) {
            Point to = place(at), along = to - from;
            double length = std::hypot(along.x, along.y), off_x = x - (from.x + to.x) / 2,
                   off_y = y - (from.y + to.y) / 2;
            Point way = length > 0 ? Point{along.x / length, along.y / length} : Point{1, 0};
            // The pixel is turned into the direction of the stroke and tested against a box half a
            // stroke longer at each end, so strokes that meet in a corner leave no notch.
            if (in_rounded_box(off_x * way.x + off_y * way.y, off_y * way.x - off_x * way.y, (length + stroke) / 2,
                               stroke / 2)) {
                return true;
            }
            if (!at[2]) return false;
            from = at[2] == ',' ? place(at + 3) : to;
        }
    }

    // Three teeth in the upper right corner.
    bool bitten_off(const Letter& letter, double x, double y) const {
        for (Point tooth : {Point{0.9, -0.06}, {1.0, 0.1}, {1.04, 0.27}}) {
            if (distance({x, y}, {tooth.x * letter.width, tooth.y * height}) < height * 0.13) return true;
        }
        return false;
    }
};

// A block of tofu, turned round its middle. It brings its own outline.
void draw_letter(Picture& picture, const Cut& cut, const Letter& letter, Point middle, double turn, const Ramp& ramp,
                 bool bitten) {
    const int deep = std::max(1, static_cast<int>(std::round(cut.height / 12)));
    const int reach = static_cast<int>(std::max(letter.width, cut.height) / 2 + deep + 4);
    const int left = static_cast<int>(middle.x) - reach, top = static_cast<int>(middle.y) - reach;
    if (left >= picture.width || top >= picture.height || left + 2 * reach <= 0 || top + 2 * reach <= 0) return;

    // Which pixels it covers, with a margin as wide as it is deep.
    const int size = 2 * reach, wide = size + 2 * deep;
    const Point right = polar(1, turn);
    std::vector<char> covered;
    covered.reserve(static_cast<std::size_t>(wide) * wide);
    for (int y = 0; y < wide; y++)
        for (int x = 0; x < wide; x++) {
            // Pixels are turned back into the upright letter, not the letter's points forward, so
            // no holes open in a tilted one.
            const Point off{left + x - deep + 0.5 - middle.x, top + y - deep + 0.5 - middle.y};
            const Point p{off.x * right.x + off.y * right.y + letter.width / 2,
                          off.y * right.x - off.x * right.y + cut.height / 2};
            covered.push_back(cut.holds(letter, p.x, p.y) && !(bitten && cut.bitten_off(letter, p.x, p.y)));
        }
    auto holds = [&](int x, int y) { return covered[(y + deep) * wide + x + deep] != 0; };

    Picture block(size, size);
    for (int y = 0; y < size; y++)
        for (int x = 0; x < size; x++) {
            // The second tone goes where the letter ends below or to the lower right. This looks
            // up to 2 * deep beyond the block, which is what the margin of covered is for.
            const bool shaded = !holds(x + deep, y + deep) || !holds(x, y + deep);
            if (holds(x, y))
                block.at(x, y) = ramp[shaded ? 2 : 1];
            else if (holds(x, y - deep))
                block.at(x, y) = ramp[3];  // its side
        }
    for (int y = 0; y < size; y++)
        for (int x = 0; x < size; x++) {
            const bool beside = block.get(x - 1, y).opacity() || block.get(x + 1, y).opacity() ||
                                block.get(x, y - 1).opacity() || block.get(x, y + 1).opacity();
            if (block.at(x, y).opacity())
                picture.set(left + x, top + y, block.at(x, y));
            else if (beside)
                picture.set(left + x, top + y, Ink);
        }
}

}

double tofu_width(std::string_view text, const Tofu& tofu) {
    std::vector<Letter> letters = Cut(tofu).lay_out(text);
    return letters.empty() ? 0 : letters.back().left + letters.back().width;
}

void draw_tofu_word(Picture& picture, std::string_view text, Point middle, const Tofu& tofu) {
    const Cut cut(tofu);
    const std::vector<Letter> letters = cut.lay_out(text);
    const int count = static_cast<int>(letters.size());
    int tilted = tofu.tilted;
    const bool legible = cut.height >= 20;  // in smaller type a crooked letter becomes another one
    // The search starts a third of the way in: JUMP has 4 signs, starts at 1 and tilts the U. A
    // number from the caller skips both the search and the size limit, and one past the end tilts
    // nothing.
    for (int i = count / 3; tilted < 0 && legible && i < count; i++)
        if (letters[i].width > cut.stroke && letters[i].sign != ' ') tilted = i;

    // The corner is put on a whole pixel before the slope is applied, then kept relative to the
    // middle, round which the word turns.
    const Point corner{whole(middle.x - tofu_width(text, tofu) / 2) - middle.x,
                       whole(middle.y - cut.height / 2) - middle.y};
    const Point along = polar(1, tofu.slope);
    auto draw = [&](int i, double turn) {
        const Letter& letter = letters[i];
        const Point off{corner.x + letter.left + letter.width / 2, corner.y + cut.height / 2};
        draw_letter(picture, cut, letter,
                    {middle.x + off.x * along.x - off.y * along.y, middle.y + off.x * along.y + off.y * along.x}, turn,
                    tofu.ramp, i == tofu.bitten);
    };
    for (int i = 0; i < count; i++)
        if (i != tilted) draw(i, tofu.slope);
    if (tilted >= 0 && tilted < count) draw(tilted, tofu.slope + 9);  // last, as it leans over its neighbours
}
