// For whoever builds the game: a jukebox on the number keys, and a machine that turns pictures into numbers.
#include "art/effect_pictures.h"
#include "art/fonts.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "state/save_files.h"

// Starts or silences music from five number keys, and dumps the pixels of a sprite as text. The
// dump is driven from end_step(): it waits for the timer, then handles one sprite frame per step,
// and current is the position it shares with draw(), which shows the frame just written. When the
// frames run out, finish() switches the timer off, and from then on end_step() only listens for
// Enter.
class musicbox : public Instance {
public:
    void keys() override {
        if (key_pressed('1')) play(snd_rroverworld);
        if (key_pressed('2')) stop_all_sounds();
        if (key_pressed('3')) play(iceworld);
        if (key_pressed('4')) loop(yellowdevilbossbattle);
        if (key_pressed('5')) loop(thedemonqueenstest);
    }
};
OBJECT(musicbox, Instance).no_sprite();

// Writes each frame of its own sprite into grids.ini: rows of colours, opacity first.
class objGridCreator : public Instance {
public:
    // These are views and own no text, so push only string literals: a temporary string would be
    // gone by the next draw.
    std::vector<std::string_view> log{"Initializing..."};
    int timer = 30;
    bool timer_enabled = true;
    int current = -1;
    std::string_view filename = saved::grids.file;

    void created() override { animation_speed = 0; }
    void end_step() override {
        if (!timer_enabled) {
            if (key_pressed(key_enter)) end_game();
            return;
        }
        if (--timer > 0) return;
        // Logged once, at the thirtieth step: later passes find current at 0 or more.
        if (current == -1) log.push_back("Converting images");
        timer = 1;
        // With three frames, current runs 0, 1, 2 and writes g0, g1, g2; at 3 it falls through to
        // finish().
        if (++current < sprite->frames)
            IniFile(filename).set(saved::grids.section, "g" + std::to_string(current), as_text(sprite->frame(current)));
        else
            finish();
    }
    void draw(Canvas& canvas) override {
        for (double y = 16; std::string_view line : log) {
            canvas.text(line, 16, y, {.font = &fontButtons});
            y += 24;
        }
        if (current < 0) return;
        const double size = 10;
        canvas.sprite(*sprite, current, 0.75 * room.width - size / 2 * sprite->width + size * sprite->origin.x,
                      room.height / 2 - size / 2 * sprite->height + size * sprite->origin.y,
                      {.xscale = size, .yscale = size});
    }

private:
    static std::string as_text(const Picture& picture) {
        std::string text;
        for (int y = 0; y < picture.height; y++) {
            for (int x = 0; x < picture.width; x++) {
                // Eight hex digits, a space and the closing null fill the ten bytes exactly.
                char pixel[10];
                std::snprintf(pixel, sizeof pixel, "%08x ", picture.at(x, y).argb);
                text += pixel;
            }
            // The space after the last pixel becomes the comma that ends the row.
            text.back() = ',';
        }
        return text;
    }
    void finish() {
        for (const char* line : {"COMPLETE!", "Text files written", "Press Enter to exit"}) log.push_back(line);
        timer_enabled = false;
        // Keeps draw() from asking for a frame past the last one.
        current = -1;
        saved::grids.set(sprite->frames);
    }
};
OBJECT(objGridCreator, Instance).sprite(sprSushi);

// The jukebox plays; the machine is at work.
ROOM(roomWorkbench, Nowhere) { plan.place<musicbox>(0, 0).place<objGridCreator>(0, 0); }
