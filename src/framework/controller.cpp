// The one controller of a run: made in the first room, there until the end.
#include "art/fonts.h"
#include "cast/portraits.h"
#include "music/sounds.h"
#include "player/death.h"
#include "runtime/canvas.h"
#include "runtime/clock.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "runtime/window.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/new_run.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "state/save_files.h"

class obj_mobilecontrols;

// Being persistent, it follows the run from room to room. created() sets up the game and leaves
// the first room, step() does the duties of each frame, and room_end() keeps the state that a
// death or a repeated room falls back on.
class objMainControl : public Instance {
public:
    // Frames for which the quit key or button has been held without a break; the fade is derived
    // from it.
    int esc_hold_timer = 0;
    double esc_fade_alpha = 0;
    bool last_fullscreen = false;
    int fps_counter = 0;
    std::string fps_display;

    void created() override;
    void step() override;
    void end_step() override;
    void draw(Canvas& canvas) override;
    void game_start() override { saved::forget(saved::game_starts); }
    void game_end() override { saved::forget(saved::game_ends); }
    void room_start() override;
    void room_end() override;

private:
    // Set when the object is made, so the first sample measures from there.
    double last_sample = milliseconds();
    void read_options();
    void sample_speed();
    void hold_to_quit();
};
OBJECT(objMainControl, Instance).no_sprite().persistent().depth(-1e30);  // the quit fade covers all

// It starts hidden and copies global.debug in each end_step(), so the switch works both ways. The
// frame rate it shows is borrowed from the controller.
class DebugOverlay : public Instance {
public:
    void end_step() override { visible = global.debug; }
    void draw_over(Canvas& canvas) override;
};
OBJECT(DebugOverlay, Instance).no_sprite().persistent().hidden().depth(-1e30);

void objMainControl::created() {
    create<DebugOverlay>(0, 0);
    static bool started = false;
    // A restart of the game runs created() again, but the static outlives it. exchange() hands
    // back the old value: false on the first call, which makes program_starts true, and true on
    // later ones.
    const bool program_starts = !std::exchange(started, true);  // or only the game, once more
    if (program_starts) scr_init_opening_count();
    kill_counter_init();
    window.caption = title_of_the_game;
    window.icon = Picture(128, 128);  // large, or a desktop would blur him
    Canvas(window.icon).stretched(wo.frame(0), {0, 0, 128, 128});
    // The reset has to come before the options and flags read from the files below, so that it
    // cannot overwrite them.
    global.reset_for_restart();
    for (int pad = 0; pad < pad_count; pad++) {
        set_dead_zone(pad, 0.22);
        set_button_threshold(pad, 0.5);
    }
    read_options();
    global.postgenocide = saved::postgenocide.get();
    global.postsuicide = saved::postsuicide.get();
    global.postpacifist = saved::postpacifist.get();
    global.failedpacifist = saved::failedpacifist.get();
    if (program_starts) {  // from then on the window is as large as its player wants it
        window.width = 704;
        window.height = 448;
        window.centred = !window.full_screen;
    }
    // Taken over here so that the first step() sees no change of mode; the cursor is therefore set
    // directly on the next line.
    last_fullscreen = window.full_screen;
    window.cursor = !window.full_screen;
    go_to_next_room();
}

void objMainControl::read_options() {
    global.volume = saved::volume.get();
    // With nothing stored yet the game opens in full screen; only a stored false gives a window.
    window.full_screen = saved::full_screen.get() || !saved::full_screen.is_there();
    set_master_volume(global.volume / 100);
}

void objMainControl::step() {
    choose_route();
    sample_speed();
    hold_to_quit();
    if (fingers_lead() && !exists<obj_mobilecontrols>()) create<obj_mobilecontrols>(0, 0);
    // The cursor is touched only when the mode changes, so whatever else sets it in between is not
    // overruled in each frame.
    if (window.full_screen != last_fullscreen) window.cursor = !window.full_screen;
    last_fullscreen = window.full_screen;
}

void objMainControl::sample_speed() {
    constexpr int frames_a_sample = 60;
    if (++fps_counter < frames_a_sample) return;
    double now = milliseconds();
    // Sixty frames in 1000 ms give 60, in 2000 ms they give 30. The lower bound of 1 ms keeps the
    // division from zero.
    fps_display = std::to_string(whole(1000.0 * frames_a_sample / std::max(now - last_sample, 1.0)));
    fps_counter = 0;
    last_sample = now;
}

void objMainControl::hold_to_quit() {
    constexpr int frames_to_quit = 60;
    // Letting go for a single frame starts the count anew and clears the fade at once.
    if (!key_held(key_escape) && !pad_held(0, pad_select)) {
        esc_hold_timer = 0;
        esc_fade_alpha = 0;
        return;
    }
    esc_hold_timer++;
    // Thirty frames held give an opacity of 0.5, and at sixty the screen is black and the game
    // ends. The cap holds the opacity at 1 should further frames follow.
    esc_fade_alpha = std::min(1.0, esc_hold_timer / double(frames_to_quit));
    if (esc_hold_timer < frames_to_quit) return;
    saved::forget(saved::he_quits);
    end_game();
}

// Every way into another room counts as entering a level, but for the one that a death opens. That one leads back to
// how the level was entered: also without those who have fallen after him.
void objMainControl::room_end() {
    if (requested_room().empty()) return;
    // The same room again gets its entry state back and notes nothing new. This return also leaves
    // is_room_reset as it is.
    if (requested_room() == room.name) return give_back_room_entry();
    // Restoring must come before note_room_entry(), so that the restored state is what gets noted
    // for the next room.
    if (global.is_room_reset && he_is_dead()) restore_level_entry();
    global.is_room_reset = false;
    note_room_entry();
}

// Only the continued room's own save point may take this run for a loaded one.
void objMainControl::room_start() { global.just_loaded = false; }

void objMainControl::draw(Canvas& canvas) {
    if (esc_fade_alpha > 0) canvas.fill(black, esc_fade_alpha);
}

// ---- For developers; nothing in the game switches `debug` on

void objMainControl::end_step() {
    if (!global.debug) return;
    // Held, backspace counts a kill in each frame; minus takes one away for each press.
    if (key_held(key_backspace)) kill_counter_increment();
    if (key_pressed('-')) kill_counter_decrement();
    if (key_pressed('R')) restart_game();
    if (key_pressed('1')) saved::costume1.set(true);
    if (key_pressed('2')) saved::costume2.set(true);
    if (key_pressed('3')) saved::costume3.set(true);
}

void DebugOverlay::draw_over(Canvas& canvas) {
    // The overlay is an instance of its own and may be drawn when no controller is there, so the
    // pointer is checked before its frame rate is read.
    const objMainControl* control = first<objMainControl>();
    if (!control) return;
    const std::pair<const char*, std::string> rows[] = {
        {"is room reset:", global.is_room_reset.text()},
        {"just loaded:", global.just_loaded.text()},
        {"post geno:", global.postgenocide.text()},
        {"post su:", global.postsuicide.text()},
        {"post pacifist:", global.postpacifist.text()},
        {"orb 1:", global.orb1.text()},
        {"orb 2:", global.orb2.text()},
        {"final fate:", global.finalfateobject.text()},
        {"failed pacifist:", global.failedpacifist.text()},
        {"Neutral:", global.neutral.text()},
        {"Pacifist:", global.pacifist.text()},
        {"Genocide:", global.genocide.text()},
        {"FPS: ", control->fps_display},
        {"Water", global.sprinkler_text.text()},
        {"gotta hangover:", global.hungover.text()},
        {"orb1drop:", global.orb1_spawned.text()},
        {"orb2drop:", global.orb2_spawned.text()},
    };
    double y = 30;
    for (auto& [label, value] : rows)
        canvas.text(label + value, 29, y += 10, {.font = &fnt_options, .colour = 0xff0000});
    canvas.text("Kills:" + global.kill_counter.text(), 176, 4,
                {.font = &fnt_options, .colour = black, .scale = 2, .across = 0.5, .outline = white});
}
