#pragma once
// The surface of a large form. Which way a cushion of a contour falls at a point: from 0 on its crest to about 1 at its
// edge. Each piece of the contour pulls by its nearness and by the angle that it fills, so the surface has no ridges,
// and thin places stay round. Asking every piece is most of a large figure's time: hence floats, four pieces at once,
// and knots.
#include <vector>

#include "runtime/geometry.h"

class Cushion {
public:
    explicit Cushion(const std::vector<Point>& contour);
    Point fall_at(int x, int y);  // asked row by row

private:
    // Sixteen pixels between four knots. Far from the contour the surface bends so little that these tell enough.
    struct Cell {
        int column = -1, row = -1;
        Point corners[4];
        bool is_even = false;
    };
    Cell cell;
    Cell cell_at(int column, int row);

    // Two rows of knots are all that is kept.
    struct Knot {
        int row = -1;
        Point fall;
    };
    std::vector<Knot> knots;
    Point knot(int column, int row);

    Point exactly(float x, float y) const;

    using Four = float __attribute__((vector_size(16)));
    struct FourPieces {
        Four x{}, y{}, out_x{}, out_y{}, length{}, blur{1, 1, 1, 1};
    };
    std::vector<FourPieces> pieces;
};
