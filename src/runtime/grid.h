#pragma once
// Where the resting things stand. Part of the engine's own books: games ask instance.h.
#include <vector>

#include "runtime/instance.h"

// Resting things by place, in squares of 32 pixels. Whatever lies outside the room is kept in the squares at its edge.
class Grid {
public:
    struct Wall {
        Box box;
        Instance* instance;
    };
    void lay_out(double width, double height) {
        columns = static_cast<int>(width / size) + 1;
        rows = static_cast<int>(height / size) + 1;
        squares.assign(static_cast<std::size_t>(columns) * rows, {});
    }
    void add(Instance& wall) {
        Box box = wall.box();
        if (box.empty()) return;
        // The oldest first, also when it has changed since: whoever asks for the first one takes the first that fits.
        auto is_older = [](unsigned id, const Wall& known) { return id < known.instance->id; };
        each_square(box, [&](auto& square) {
            square.insert(std::upper_bound(square.begin(), square.end(), wall.id, is_older), {box, &wall});
        });
    }
    // Its shape may have changed since.
    void update(Instance& wall) {
        Box box = wall.box();
        for (Wall& known : squares[index(row(box.top), column(box.left))])
            if (known.instance == &wall && known.box == box) return;
        remove_if([&](const Instance* instance) { return instance == &wall; });
        add(wall);
    }
    template <class Gone>
    void remove_if(Gone gone) {
        for (auto& square : squares) std::erase_if(square, [&](const Wall& wall) { return gone(wall.instance); });
    }
    template <class Use>
    void each_square(const Box& box, Use use) {
        // What only shares an edge with a square is not in it; a point is in one.
        constexpr double edge = 1.0 / 1024;
        int left = column(box.left), right = column(std::max(box.left, box.right - edge));
        int top = row(box.top), bottom = row(std::max(box.top, box.bottom - edge));
        for (int r = top; r <= bottom; r++)
            for (int c = left; c <= right; c++) use(squares[index(r, c)]);
    }

private:
    static constexpr double size = 32;
    // Compared as real numbers, since something may have flown farther than a whole number reaches.
    static int square_at(double place, int count) {
        return static_cast<int>(std::clamp(place / size, 0.0, static_cast<double>(count - 1)));
    }
    int column(double x) const { return square_at(x, columns); }
    int row(double y) const { return square_at(y, rows); }
    std::size_t index(int row, int column) const { return static_cast<std::size_t>(row) * columns + column; }
    int columns = 1, rows = 1;
    std::vector<std::vector<Wall>> squares{1};
};
inline Grid grid;
