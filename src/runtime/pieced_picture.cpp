/*
 * Keeps an endless picture as a map of square pieces, made when first asked for. piece() makes
 * them and runs the painter; reading and drawing go through it, while writing goes through
 * to_change, which also marks the piece as changed. A piece remembers which rows may hold
 * something, so that draw copies only those. After drawing, unchanged pieces far from the view may
 * be dropped.
 */
#include "runtime/pieced_picture.h"

namespace {
constexpr int size = PiecedPicture::piece_size;
constexpr std::size_t plenty = 56;  // pieces: about two screens

// floor and not the cast alone, so that -1 falls in piece -1 and not in piece 0.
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
        Piece& it = place->second;
        auto clear = [&](int y) {
            std::uint32_t together = 0;
            for (int x = 0; x < size; x++) together |= fresh.row(y)[x].argb;
            return together >> 24 == 0;
        };
        while (it.top < size && clear(it.top)) it.top++;
        while (it.bottom > it.top && clear(it.bottom - 1)) it.bottom--;
        // A wholly clear piece ends with top and bottom both at 64 and keeps no pixels.
        if (it.top < size) it.picture = std::move(fresh);
    }
    return place->second;
}

Picture& PiecedPicture::to_change(int column, int row) {
    Piece& it = piece(column, row);
    changed_so_far++;
    it.changed = true;
    it.top = 0;
    it.bottom = size;
    if (it.picture.pixels.empty()) it.picture = Picture(size, size);
    return it.picture;
}

Colour PiecedPicture::get(int x, int y) {
    // The mask needs size to be a power of two and works below zero too: x = -1 gives piece -1,
    // column 63.
    return piece(piece_at(x), piece_at(y)).picture.get(x & (size - 1), y & (size - 1));
}

void PiecedPicture::set(int x, int y, Colour colour) {
    to_change(piece_at(x), piece_at(y)).set(x & (size - 1), y & (size - 1), colour);
}

void PiecedPicture::change(const Box& area, const std::function<void(Canvas&)>& draw) {
    each_piece(area, [&](int column, int row) {
        Piece& it = piece(column, row);
        const bool was_clear = it.picture.pixels.empty();
        // Taken before to_change widens the rows. A clear piece starts from the reversed range 64
        // to 0, so the clamps below leave just the area's rows with one to spare on each side;
        // otherwise the old range can only grow.
        const int top = was_clear ? size : it.top, bottom = was_clear ? 0 : it.bottom;
        Canvas canvas(to_change(column, row), column * size, row * size);
        draw(canvas);
        it.top = std::clamp(whole(area.top) - 1 - row * size, 0, top);
        it.bottom = std::clamp(whole(area.bottom) + 1 - row * size, bottom, size);
    });
}

void PiecedPicture::forget(const Box& area) {
    // Changed pieces go too, with all that was drawn on them.
    each_piece(area, [&](int column, int row) { pieces.erase({column, row}); });
}

void PiecedPicture::each_in(const Box& area, const std::function<void(const Picture&, Point)>& visit) {
    if (empty()) return;
    each_piece(area, [&](int column, int row) {
        const Picture& picture = piece(column, row).picture;
        if (!picture.pixels.empty()) visit(picture, Point(column * size, row * size));
    });
}

void PiecedPicture::draw(Canvas& canvas) {
    if (empty()) return;
    const std::size_t known = pieces.size();
    each_piece(canvas.view(), [&](int column, int row) {
        const Piece& it = piece(column, row);
        canvas.part(it.picture, Box(0, it.top, size, it.bottom), column * size, row * size + it.top);
    });
    // Sweeps only when this call added pieces and more than 56 are kept; otherwise many changed
    // pieces, which stay, would bring a search on each call.
    if (pieces.size() <= std::max(plenty, known)) return;
    Box near = canvas.view().grown(1.5 * size);
    std::erase_if(pieces, [&](const auto& it) {
        return !it.second.changed && !near.contains(Point(it.first.first * size, it.first.second * size));
    });
}
