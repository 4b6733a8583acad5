#pragma once
// A picture without edges, painted piece by piece as it comes into view. However large a room is, only a few screens
// of it are kept: what lies far behind is forgotten and painted again, unless somebody has changed it.
#include <functional>
#include <map>

#include "runtime/canvas.h"

class PiecedPicture {
public:
    static constexpr int piece_size = 64;
    using Painter = std::function<void(Picture& piece, int left, int top)>;  // the piece comes clear

    PiecedPicture() = default;  // clear all over
    explicit PiecedPicture(Painter paint) : paint(std::move(paint)) {}

    bool empty() const { return !paint && pieces.empty(); }
    std::size_t pieces_kept() const { return pieces.size(); }
    Colour get(int x, int y);
    void set(int x, int y, Colour colour);
    void change(const Box& area, const std::function<void(Canvas&)>& draw);  // runs for each piece of the area
    int changes() const { return changed_so_far; }
    void forget(const Box& area);  // it is painted anew when it is next seen
    void draw(Canvas& canvas);
    // Clear pieces are left out.
    void each_in(const Box& area, const std::function<void(const Picture& piece, Point corner)>& visit);

private:
    struct Piece {
        Picture picture;                   // without pixels while it is clear
        int top = 0, bottom = piece_size;  // the rows outside these are clear
        bool changed = false;
    };
    Piece& piece(int column, int row);
    Picture& to_change(int column, int row);

    Painter paint;
    int changed_so_far = 0;
    std::map<std::pair<int, int>, Piece> pieces;
};
