// The contact sheet: all frames of the sprites whose names match, magnified and as they are, on one picture.
//   build/sheet 'sprObserver*' sprLamp --scale 4 --out sheet.png --on 54418a
#include <fnmatch.h>

#include <cstdio>
#include <cstdlib>
#include <string>
#include <vector>

#include "art/fonts.h"
#include "runtime/canvas.h"
#include "runtime/sprite.h"

constexpr int space = 4, widest = 1400;
constexpr Colour table = 0x16161c, writing = 0xd6d6dc, mark = 0xf04858;

// One sprite: its name, and below it lines of frames, each with its small copies beside.
struct Block {
    const Sprite* sprite;
    std::string title;
    int columns, width, height, x = 0, y = 0;

    Block(const Sprite& sprite, int scale) : sprite(&sprite), title(sprite.name) {
        int frame_width = sprite.width * (scale + 1) + 2 * space;
        columns = std::clamp(widest / frame_width, 1, sprite.frames);
        int lines = (sprite.frames + columns - 1) / columns;
        width = std::max<int>(columns * frame_width, text_size(title, {.font = &fnt_options}).width) + 3 * space;
        height = fnt_options.line + lines * (sprite.height * scale + space) + 2 * space;
    }

    void draw(Canvas& canvas, int scale, Colour ground) const {
        canvas.text(title, x, y, {.font = &fnt_options, .colour = writing});
        for (int frame = 0; frame < sprite->frames; ++frame) {
            int left = x + frame % columns * (sprite->width * scale + space);
            int top = y + fnt_options.line + space + frame / columns * (sprite->height * scale + space);
            int small =
                x + columns * (sprite->width * scale + space) + space + frame % columns * (sprite->width + space);
            show(canvas, frame, left, top, scale, ground);
            show(canvas, frame, small, top, 1, ground);
            // Where the origin stands, in the gaps around the frame.
            canvas.point(left + sprite->origin.x * scale, top - 2, mark);
            canvas.point(left - 2, top + sprite->origin.y * scale, mark);
        }
    }

    void show(Canvas& canvas, int frame, int left, int top, int scale, Colour ground) const {
        canvas.box(
            {double(left), double(top), double(left + sprite->width * scale), double(top + sprite->height * scale)},
            ground);
        canvas.picture(sprite->frame(frame), left, top, {.xscale = double(scale), .yscale = double(scale)});
    }
};

int main(int count, char** words) {
    int scale = 4;
    std::string out = "sheet.png";
    Colour ground = 0x54418a;
    std::vector<const char*> patterns;
    for (int i = 1; i < count; ++i) {
        std::string word = words[i];
        if (!word.starts_with("--")) {
            patterns.push_back(words[i]);
        } else if (i + 1 < count && word == "--scale") {
            scale = std::clamp(std::atoi(words[++i]), 1, 64);
        } else if (i + 1 < count && word == "--out") {
            out = words[++i];
        } else if (i + 1 < count && word == "--on") {
            ground = Colour(static_cast<std::uint32_t>(std::strtoul(words[++i], nullptr, 16)));
        } else {
            std::fprintf(stderr, "sheet PATTERN... [--scale N] [--out FILE.png] [--on RRGGBB]\n");
            return 1;
        }
    }

    std::vector<Block> blocks;
    for (const Sprite* sprite : all_sprites())
        if (std::ranges::any_of(patterns, [&](const char* p) { return fnmatch(p, sprite->name, 0) == 0; }))
            blocks.emplace_back(*sprite, scale);
    if (blocks.empty()) {
        std::fprintf(stderr, "No sprite has such a name.\n");
        return 1;
    }

    // Side by side as long as there is room, then on a new row.
    int x = space, y = space, row_height = 0, width = 0;
    for (Block& block : blocks) {
        if (x > space && x + block.width > widest) x = space, y += row_height, row_height = 0;
        block.x = x, block.y = y;
        x += block.width, width = std::max(width, x), row_height = std::max(row_height, block.height);
    }
    Picture sheet(width, y + row_height, table);
    Canvas canvas(sheet);
    for (const Block& block : blocks) {
        block.draw(canvas, scale, ground);
        std::printf("%-32s %3d x %-3d  %d frame%s\n", block.sprite->name, block.sprite->width, block.sprite->height,
                    block.sprite->frames, block.sprite->frames == 1 ? "" : "s");
    }
    if (!save_png(sheet, out)) {
        std::fprintf(stderr, "%s cannot be written.\n", out.c_str());
        return 1;
    }
    std::printf("%s, %d x %d\n", out.c_str(), sheet.width, sheet.height);
}
