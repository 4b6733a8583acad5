/*
 * Makes the frames of a dead figure out of a function that draws it. A trial drawing on a spare
 * sheet is measured and stripped of its outline; one kind of frame then uses only the measurements
 * and draws the model again in place, the other copies the sheet's pixels piece by piece. Both
 * return functions that hold their own copy of the model and measure anew for every frame.
 */
#include "art/remains.h"

#include <array>
#include <cmath>

namespace {

// A model on a sheet with room all round, and the box it fills there. Without its outline: pieces get their own.
struct Study {
    int size = 0, middle = 0;
    Picture picture;
    int left = 0, top = 0, right = 0, bottom = 0;  // right and bottom lie just outside

    // A death must not hold up its frame, and most who die are small.
    Study(const Model& model, double tilt) {
        // The large sheet is tried only if the small one stayed empty or the figure came too near
        // its edge, where it might be cut off.
        for (int paper : {112, 320}) {
            sketch(model, tilt, paper);
            if (left < right && left > 1 && top > 1 && right < size - 1 && bottom < size - 1) break;
        }
    }

    void sketch(const Model& model, double tilt, int paper) {
        // The box starts inside out, so the first pixel sets all four sides, and an empty drawing
        // leaves left greater than right.
        size = left = top = paper;
        middle = size / 2;
        right = bottom = 0;
        picture = Picture(size, size);
        {
            Figure f(picture);
            f.group({.at = Point(middle, middle), .tilt = tilt}, [&] { model(f); });
        }
        // Collected first and cleared after the loop: clearing at once would lay bare the ink
        // behind, and the loop would eat on into solid ink.
        std::vector<Colour*> outline;
        for (int y = 0; y < size; y++) {
            for (int x = 0; x < size; x++) {
                if (picture.at(x, y).opacity() == 0) continue;
                auto clear = [&](int dx, int dy) { return picture.get(x + dx, y + dy).opacity() == 0; };
                if (picture.at(x, y) == Ink && (clear(1, 0) || clear(-1, 0) || clear(0, 1) || clear(0, -1))) {
                    outline.push_back(&picture.at(x, y));
                    continue;
                }
                left = std::min(left, x);
                right = std::max(right, x + 1);
                top = std::min(top, y);
                bottom = std::max(bottom, y + 1);
            }
        }
        for (Colour* pixel : outline) *pixel = {};
    }
};

}

Frames corpse(Model limp) {
    return [limp](Picture& picture, int frame) {
        constexpr double tilts[] = {50, 90, 125};
        Study study(limp, tilts[frame % 3]);
        // bottom lies just outside, so in a frame 18 high the lowest body row lands on 16 and row
        // 17 is left for the outline.
        int x = picture.width / 2 - (study.left + study.right) / 2, y = picture.height - 1 - study.bottom;
        Figure f(picture);
        f.group({.at = {x + study.middle + 0.0, y + study.middle + 0.0}, .tilt = tilts[frame % 3]}, [&] { limp(f); });
    };
}

Frames fragments(Model whole, Ramp jelly) {
    return [whole, jelly](Picture& picture, int frame) {
        Study study(whole, 0);
        double width = study.right - study.left, height = study.bottom - study.top;
        // Two columns of three pieces; moved a little, so that no cut runs straight through.
        constexpr std::array<Point, 6> centres{
            {{0.22, 0.14}, {0.76, 0.2}, {0.28, 0.52}, {0.8, 0.56}, {0.2, 0.86}, {0.72, 0.9}}};
        auto piece_at = [&](int x, int y) {
            if (study.picture.get(x, y).opacity() == 0) return -1;
            int nearest = 0;
            double best = 1e9;
            for (int i = 0; i < 6; i++) {
                // Centres are shares of the box: at a width of 20, the first lies 4.4 pixels from
                // its left side.
                double off = std::hypot(x - study.left - centres[i].x * width, y - study.top - centres[i].y * height);
                if (off < best) {
                    best = off;
                    nearest = i;
                }
            }
            return nearest;
        };
        int left = study.size, top = study.size, right = 0, bottom = 0;
        for (int y = study.top; y < study.bottom; y++) {
            for (int x = study.left; x < study.right; x++) {
                if (piece_at(x, y) != frame) continue;
                left = std::min(left, x);
                right = std::max(right, x + 1);
                top = std::min(top, y);
                bottom = std::max(bottom, y + 1);
            }
        }
        Figure f(picture);  // for the outline
        int dx = picture.width / 2 - (left + right) / 2, dy = picture.height / 2 - (top + bottom) / 2;
        for (int y = top; y < bottom; y++) {
            for (int x = left; x < right; x++) {
                if (piece_at(x, y) != frame) continue;
                // Beyond the figure's own edge piece_at gives -1, which is no cut.
                auto cut = [&](int nx, int ny) { return piece_at(nx, ny) >= 0 && piece_at(nx, ny) != frame; };
                Colour c = study.picture.at(x, y);
                if (cut(x + 1, y) || cut(x, y + 1)) c = jelly[2];  // only where we look into it
                picture.set(x + dx, y + dy, c);
            }
        }
    };
}
