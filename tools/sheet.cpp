// The contact sheet: all frames of the sprites whose names match, magnified and as they are, on one picture;
// or whole rooms, one below the other; or sounds as length, loudness and pitch.
//   build/sheet 'sprObserver*' sprLamp --scale 4 --out sheet.png --on 54418a
//   build/sheet 'roomLevel*_1_fixed' --out levels.png
//   build/sheet roomLevel_1_fixed --fold 1056 --scale 2      a long room in lines of that width
//   build/sheet 'snd_jump*'
#include <fnmatch.h>

#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <string>
#include <vector>

#include "art/fonts.h"
#include "music/loudness.h"
#include "playing/run.h"
#include "runtime/canvas.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "runtime/sprite.h"

class Camera;
class ViewFade;
class objHUD;
class objGameSaved;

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

static bool matches(const std::vector<const char*>& patterns, std::string_view name) {
    return std::ranges::any_of(patterns, [&](const char* p) { return fnmatch(p, std::string(name).c_str(), 0) == 0; });
}

// The room as it stands at its beginning, from its left side to its right.
static Picture whole_room(const RoomPlan& plan) {
    Picture picture(plan.width, plan.height);
    int frames = 0;
    drive_clock(0);  // by a real one, some things would stand elsewhere each time
    game::start(plan.name);
    destroy_all<Camera, ViewFade, objHUD, objGameSaved>();
    for (double left = 0; left < plan.width; left += view.width)
        for (double top = 0; top < plan.height; top += view.height) {
            view.x = std::min(left, std::max(0.0, plan.width - view.width));
            view.y = std::min(top, std::max(0.0, plan.height - view.height));
            drive_clock(++frames * 1000.0 / 60);
            game::play_frame();
            Canvas(picture).picture(game::draw_frame(), view.x, view.y);
        }
    return picture;
}

static void save(const Picture& picture, const std::string& file) {
    if (!save_png(picture, file)) {
        std::fprintf(stderr, "%s cannot be written.\n", file.c_str());
        std::exit(1);
    }
    std::printf("%s, %d x %d\n", file.c_str(), picture.width, picture.height);
}

// What shows something of a kind tells whether there was any.
static bool show_sprites(const std::vector<const char*>& patterns, const std::string& file, int scale, Colour ground) {
    std::vector<Block> blocks;
    for (const Sprite* sprite : all_sprites())
        if (matches(patterns, sprite->name)) blocks.emplace_back(*sprite, scale);
    if (blocks.empty()) return false;

    // Side by side as long as there is room, then on a new row.
    int x = space, y = space, row_height = 0, width = 0;
    for (Block& block : blocks) {
        if (x > space && x + block.width > widest) {
            x = space;
            y += row_height;
            row_height = 0;
        }
        block.x = x;
        block.y = y;
        x += block.width;
        width = std::max(width, x);
        row_height = std::max(row_height, block.height);
    }
    Picture sheet(width, y + row_height, table);
    Canvas canvas(sheet);
    for (const Block& block : blocks) {
        block.draw(canvas, scale, ground);
        std::printf("%-32s %3d x %-3d  %d frame%s\n", block.sprite->name, block.sprite->width, block.sprite->height,
                    block.sprite->frames, block.sprite->frames == 1 ? "" : "s");
    }
    save(sheet, file);
    return true;
}

static bool show_rooms(const std::vector<const char*>& patterns, const std::string& file, int fold, int scale) {
    std::vector<Picture> lines;
    int width = 0, height = 0;
    FreshFolder saves;
    set_save_folder(saves.path);
    for (const RoomPlan* plan : all_rooms()) {
        if (!matches(patterns, plan->name)) continue;
        const Picture room = whole_room(*plan);
        for (int left = 0; left < room.width; left += fold) {
            Picture& line = lines.emplace_back(std::min(fold, room.width - left) * scale, room.height * scale);
            Canvas(line, left, 0, scale).picture(room, 0, 0);
            width = std::max(width, line.width);
            height += line.height + space;
        }
    }
    if (lines.empty()) return false;
    Picture sheet(width, height - space, table);
    double y = 0;
    for (const Picture& line : lines) {
        Canvas(sheet).picture(line, 0, y);
        y += line.height + space;
    }
    save(sheet, file);
    return true;
}

// An effect counts by its loudest moment, a theme as a whole; its range is that of its stretches of ten seconds.
// Pitch by how often the wave crosses zero: rough, but enough to hear a wrong note with the eyes.
static void show_sound(const Sound& sound) {
    using namespace music;
    const std::clock_t asked = std::clock();
    const auto stream = sound.open();
    const double ms = 1000.0 * (std::clock() - asked) / CLOCKS_PER_SEC;
    std::vector<Stereo> heard(std::lround(sound.seconds * sample_rate));
    stream->read(heard);

    constexpr std::size_t stretch = 10 * sample_rate;
    std::vector<double> stretches(heard.size() / stretch + 1);
    Samples middle;
    Ear left_ear, right_ear;
    double power = 0, peak = 0, centre = 0, sides = 0;
    int crossings = 0;
    for (const auto [left, right] : heard) {
        const double now = left_ear(left) + right_ear(right);
        power += now / heard.size();
        stretches[middle.size() / stretch] += now / stretch;
        peak = std::max<double>({peak, std::abs(left), std::abs(right)});
        centre += (left + right) * (left + right);
        sides += (left - right) * (left - right);
        crossings += !middle.empty() && (left + right > 0) != (middle.back() > 0);
        middle.push_back((left + right) / 2);
    }
    std::printf("%-28s %8.3f s  ready in %4.1f ms  peak %5.1f dB  ", sound.name, sound.seconds, ms,
                20 * std::log10(peak));
    if (sound.kind == Sound::effect) {
        std::printf("%+5.1f dB against the music  about %5.0f Hz\n", loudest_moment(middle) - music_loudness,
                    crossings / 2 / sound.seconds);
        return;
    }
    if (stretches.size() > 1) stretches.pop_back();  // it is not a whole one
    const auto [softest, loudest] = std::ranges::minmax(stretches);
    std::printf("%5.1f LUFS  range %4.1f LU  sides %5.1f dB\n", lufs(power), lufs(loudest) - lufs(softest),
                10 * std::log10(sides / centre));
}

static bool show_sounds(const std::vector<const char*>& patterns) {
    auto sounds = all_sounds();
    std::erase_if(sounds, [&](const Sound* sound) { return !matches(patterns, sound->name); });
    for (const Sound* sound : sounds) show_sound(*sound);
    return !sounds.empty();
}

int main(int count, char** words) {
    int scale = 0, fold = 1 << 20;  // unless told, sprites are shown four times as large and rooms as they are
    std::string out = "sheet.png";
    Colour ground = 0x54418a;
    std::vector<const char*> patterns;
    for (int i = 1; i < count; ++i) {
        std::string word = words[i];
        if (!word.starts_with("--")) {
            patterns.push_back(words[i]);
        } else if (i + 1 < count && word == "--scale") {
            scale = std::clamp(std::atoi(words[++i]), 1, 64);
        } else if (i + 1 < count && word == "--fold") {
            fold = std::max(std::atoi(words[++i]), tile_size);
        } else if (i + 1 < count && word == "--out") {
            out = words[++i];
        } else if (i + 1 < count && word == "--on") {
            ground = Colour(static_cast<std::uint32_t>(std::strtoul(words[++i], nullptr, 16)));
        } else {
            std::fprintf(stderr, "sheet PATTERN... [--scale N] [--fold WIDTH] [--out FILE.png] [--on RRGGBB]\n");
            return 1;
        }
    }

    if (show_sprites(patterns, out, scale ? scale : 4, ground) || show_rooms(patterns, out, fold, scale ? scale : 1) ||
        show_sounds(patterns))
        return 0;
    std::fprintf(stderr, "No sprite, room or sound has such a name.\n");
    return 1;
}
