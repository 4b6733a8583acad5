/*
 * Turns pictures written as text into pixels: it counts cells row by row to find the wanted frame,
 * then sets that frame's pixels one at a time.
 */
#include "art/pixels.h"

#include <sstream>
#include <string>

Pixels& Pixels::draw(std::string_view frames, int frame, std::initializer_list<Ramp> ramps, Point at) {
    auto colour = [&](char sign) -> Colour {
        if (sign == '#') return Ink;
        if (sign == 'w') return White;
        // '6' gives tone 5, which is ramp 1, entry 2; entry 0 is never asked for.
        int tone = sign >= 'a' ? sign - 'a' + 8 : sign - '1';
        return ramps.begin()[tone / 4][tone % 4 + 1];
    };
    std::istringstream lines{std::string(frames)};
    std::string line, cell;
    int before = 0, beside = 0, row = 0;  // frames in the rows above, and in this one
    while (std::getline(lines, line)) {
        std::istringstream cells(line);
        int column = 0;
        for (; cells >> cell; column++) {
            if (before + column != frame) continue;
            for (int x = 0; x < static_cast<int>(cell.size()); x++) {
                if (cell[x] != '.') picture.set(whole(at.x) + x, whole(at.y) + row, colour(cell[x]));
            }
        }
        if (column == 0) {
            // A second empty line in a row adds nothing, as beside is 0 by then.
            before += beside;
            row = 0;
        } else {
            row++;
        }
        beside = column;
    }
    return *this;
}
