/*
 * Computes the slope of a rounded surface inside a contour. The constructor packs the contour's
 * pieces in fours, exactly() sums the pull of them all at one point, and fall_at() avoids most of
 * those sums by blending between knots 4 pixels apart. The current cell and two rows of knots are
 * remembered, so asking row by row is quick.
 */
#include "art/cushion.h"

Cushion::Cushion(const std::vector<Point>& contour) {
    // Starts with the piece that closes the contour, from the last point to the first. Unused
    // places in the last four keep length 0 and blur 1, so they add nothing and never divide by
    // zero.
    for (std::size_t i = 0, j = contour.size() - 1; i < contour.size(); j = i++) {
        const Point from = contour[j], to = contour[i], along = to - from;
        const double length = std::hypot(along.x, along.y);
        if (i % 4 == 0) pieces.emplace_back();
        FourPieces& four = pieces.back();
        four.x[i % 4] = float((from.x + to.x) * 0.5);
        four.y[i % 4] = float((from.y + to.y) * 0.5);
        // The piece turned by a quarter, still as long as the piece. It points outward if the
        // contour runs clockwise on the screen: a top edge going right gives an `out` that points
        // up.
        four.out_x[i % 4] = float(along.y);
        four.out_y[i % 4] = float(-along.x);
        four.length[i % 4] = float(length);
        four.blur[i % 4] = float(length * length / 8 + 0.01);
    }
}

Point Cushion::fall_at(int x, int y) {
    // x and y must not be negative, since the division rounds toward zero and knots are indexed by
    // column.
    if (x / 4 != cell.column || y / 4 != cell.row) cell = cell_at(x / 4, y / 4);
    if (!cell.is_even) return exactly(x + 0.5f, y + 0.5f);
    auto between = [](Point p, Point q, int quarters) {
        const double share = quarters / 4.0;
        return p + Point{(q.x - p.x) * share, (q.y - p.y) * share};
    };
    const auto& [a, b, c, d] = cell.corners;
    // Knots lie on pixel centres, so x % 4 == 0 is exactly on one.
    return between(between(a, b, x % 4), between(c, d, x % 4), y % 4);
}

Cushion::Cell Cushion::cell_at(int column, int row) {
    const Point a = knot(column, row), b = knot(column + 1, row), c = knot(column, row + 1),
                d = knot(column + 1, row + 1);
    auto alike = [](Point p, Point q) { return std::abs(p.x - q.x) + std::abs(p.y - q.y) < 0.25; };
    return {column, row, {a, b, c, d}, alike(a, d) && alike(b, c)};
}

Point Cushion::knot(int column, int row) {
    // Even and odd rows alternate: column 5 has index 10 in row 4 and 11 in rows 3 and 5. The
    // stored row tells whether a knot is still the one wanted.
    const std::size_t index = 2 * column + row % 2;
    if (index >= knots.size()) knots.resize(index + 16);
    if (knots[index].row != row) knots[index] = {row, exactly(4 * column + 0.5f, 4 * row + 0.5f)};
    return knots[index].fall;
}

Point Cushion::exactly(float x, float y) const {
    Four pull{}, toward_x{}, toward_y{};
    for (const FourPieces& four : pieces) {
        const Four far_squared = (four.x - x) * (four.x - x) + (four.y - y) * (four.y - y) + four.blur;
        Four far{};
        for (int i = 0; i < 4; i++) far[i] = std::sqrt(far_squared[i]);
        const Four nearness = 1 / (far_squared * far);
        pull += nearness * four.length;
        toward_x += nearness * four.out_x;
        toward_y += nearness * four.out_y;
    }
    auto sum = [](Four four) { return four[0] + four[1] + four[2] + four[3]; };
    // Without a contour nothing pulls, and the fall is zero.
    return sum(pull) > 0 ? Point{sum(toward_x) / sum(pull), sum(toward_y) / sum(pull)} : Point{};
}
