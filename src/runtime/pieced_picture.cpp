#include "runtime/pieced_picture.h"

namespace {
constexpr int size = PiecedPicture::piece_size;
constexpr std::size_t plenty = 128;  // pieces: about four screens

int piece_at(double place) { return static_cast<int>(std::floor(place / size)); }

template <class Visit>
void each_piece(const Box& area, Visit visit) {
    for (int row = piece_at(area.top); row * size < area.bottom; row++)
        for (int column = piece_at(area.left); column * size < area.right; column++) visit(column, row);
}
}

PiecedPicture::Piece& PiecedPicture::piece(int column, int row) {
    auto [place, is_new] = pieces.try_emplace({column, row});
    if (is_new && paint) {
        Picture fresh(size, size);
        paint(fresh, column * size, row * size);
        if (std::ranges::any_of(fresh.pixels, &Colour::opacity)) place->second.picture = std::move(fresh);
    }
    return place->second;
}

Picture& PiecedPicture::to_change(int column, int row) {
    Piece& it = piece(column, row);
    it.changed = true;
    if (it.picture.pixels.empty()) it.picture = Picture(size, size);
    return it.picture;
}

Colour PiecedPicture::get(int x, int y) {
    return piece(piece_at(x), piece_at(y)).picture.get(x & (size - 1), y & (size - 1));
}

void PiecedPicture::set(int x, int y, Colour colour) {
    to_change(piece_at(x), piece_at(y)).set(x & (size - 1), y & (size - 1), colour);
}

void PiecedPicture::change(const Box& area, const std::function<void(Canvas&)>& draw) {
    each_piece(area, [&](int column, int row) {
        Canvas canvas(to_change(column, row), column * size, row * size);
        draw(canvas);
    });
}

void PiecedPicture::draw(Canvas& canvas, const Look& look) {
    if (empty()) return;
    each_piece(canvas.view(), [&](int column, int row) {
        const Picture& picture = piece(column, row).picture;
        if (!picture.pixels.empty()) canvas.picture(picture, column * size, row * size, look);
    });
    if (pieces.size() <= plenty) return;
    Box near = canvas.view().grown(2 * size);
    std::erase_if(pieces, [&](const auto& it) {
        return !it.second.changed && !near.contains(Point(it.first.first * size, it.first.second * size));
    });
}
