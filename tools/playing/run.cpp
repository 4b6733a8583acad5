/*
 * Plays the game one frame at a time. When a chord begins, play passes on what the hands change;
 * then it moves the clock, runs the frame, and draws and sounds it unless the game has ended. Both
 * start and play empty the list of entered rooms first, and the hook set by the constructor fills
 * it as rooms begin. Helpers for picture strips and save folders follow.
 */
#include "playing/run.h"

#include <filesystem>

#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/onlooker.h"
#include "runtime/room.h"
#include "runtime/sound.h"

// What a pad has in place of the keys.
constexpr std::pair<int, PadButton> pad_buttons[] = {
    {key_left, pad_left}, {key_right, pad_right}, {key_up, pad_up},       {key_down, pad_down},    {'Z', pad_bottom},
    {'X', pad_left_face}, {'C', pad_top},         {key_enter, pad_start}, {key_escape, pad_select}};

Run::Run(std::uint64_t seed) {
    drive_clock(0);
    onlooker::entering = [this, seed](std::string_view name) {
        seed_chance_by_file(seed);
        entered.push_back(name);
    };
}

void Run::start(std::string_view name, const std::function<void()>& prepare) {
    bool from_the_first = name == room_order().front();
    entered.clear();
    if (controls != keyboard) input::pad(0, true);
    game::start(from_the_first ? "" : name, [&] {
        // What was entered before this point does not count; the rooms that begin from here on
        // stay noted.
        if (!from_the_first) entered.clear();
        if (prepare) prepare();
    });
}

void Run::play(const Chord& chord, bool begins) {
    if (begins) {
        if (chord.held != hands.held) hold(chord.held);
        // A click is held until the next chord begins, so two clicks in a row press twice.
        if (hands.mouse == Chord::clicks) input::mouse_button(mouse_left, false);
        if (chord.mouse != Chord::rests)
            input::mouse_moved({chord.at.x * screen_layer.width / 352, chord.at.y * screen_layer.height / 224});
        if (chord.mouse == Chord::clicks) input::mouse_button(mouse_left, true);
        hands = chord;
    }
    entered.clear();
    // Reckoned from the frame number and not added up, so no rounding errors gather: frame 3 is at
    // 50 ms.
    drive_clock(++frame * 1000.0 / 60);
    input::begin_frame();
    game::play_frame();
    if (game::ended()) return;
    if (draws) draw();
    sound_system::advance(1.0 / 60);
}

void Run::hold(const std::bitset<key_count>& keys) {
    if (controls == keyboard) {
        for (int key = 0; key < key_count; key++)
            if (keys[key] != hands.held[key]) input::key(key, keys[key]);
        return;
    }
    if (controls == pad) {
        input::pad_axis(0, left_stick_x, keys[key_right] - keys[key_left]);
        input::pad_axis(0, left_stick_y, keys[key_down] - keys[key_up]);
    }
    std::bitset<key_count> others = keys;
    for (auto [key, button] : pad_buttons) {
        // With the stick in use the directions, numbered from pad_up on, are not pressed, but they
        // are still struck off the others below.
        if (controls == d_pad || button < pad_up) input::pad_button(0, button, keys[key]);
        others.reset(key);
    }
    if (others.any()) fail("a key is wanted that has no button on a pad");
}

void Run::draw() {
    chance_is_for_drawing(true);
    picture = &game::draw_frame();
    chance_is_for_drawing(false);
}

Picture Run::seen() {
    if (!picture || !draws) draw();
    Picture both = *picture;
    Canvas(both).stretched(screen_layer, {0, 0, double(both.width), double(both.height)});
    return both;
}

void save_strip(const std::vector<Picture>& pictures, const std::string& file) {
    constexpr int across = 4;
    // Five pictures need (5 + 3) / 4 = 2 rows, a sheet of 1420 by 452 with 4 pixels between
    // pictures; with no picture the height is still 1.
    int rows = (static_cast<int>(pictures.size()) + across - 1) / across;
    Picture sheet(across * 356 - 4, std::max(1, rows * 228 - 4), 0x808080);
    for (std::size_t i = 0; i < pictures.size(); i++)
        Canvas(sheet).picture(pictures[i], static_cast<int>(i) % across * 356, static_cast<int>(i) / across * 228);
    if (!save_png(sheet, file)) fail("Could not write " + file + ".");
}

FreshFolder::FreshFolder() : path(std::filesystem::temp_directory_path() / "vuntari-saves-XXXXXX") {
    if (!mkdtemp(path.data())) fail("There is no room for a save folder.");
}

FreshFolder::~FreshFolder() {
    // Saves still being written have to be done before their folder goes.
    finish_writing();
    std::filesystem::remove_all(path);
}
