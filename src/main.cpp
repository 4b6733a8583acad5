// The game on the desktop: a window, sound, and frames at the game's own speed.
#include <exception>
#include <iostream>
#include <random>

#include "runtime/chance.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/heap.h"
#include "runtime/input.h"
#include "runtime/sound.h"
#include "runtime/window.h"
#include "state/globals.h"

int main() {
    heap::prepare();
    seed_chance(std::random_device()());
    // The folder is claimed before a window opens, so a second copy of the game leaves with a
    // message and touches neither window nor sound.
    if (!claim_save_folder()) {
        window.caption = title_of_the_game;
        desktop::tell("The game is already running.");
        return 1;
    }
    if (!desktop::open()) return 1;
    sound_system::open();
    int result = 0;
    try {
        game::start();
        while (!game::ended() && desktop::read_events()) {
            input::begin_frame();
            game::play_frame();
            // The frame just played may have ended the game, and then nothing more is drawn or
            // waited for.
            if (game::ended()) break;
            if (desktop::wants_picture()) desktop::show(game::draw_frame(), screen_layer);
            sound_system::advance(1 / game_speed);
            heap::warm_up();
            desktop::wait_for_next_frame(game_speed);
        }
        game::end();
    } catch (const std::exception& error) {
        std::cerr << error.what() << std::endl;
        result = 1;
    }
    // An exception from the game arrives here as well, so pending writes are finished before sound
    // and window close.
    finish_writing();
    sound_system::close();
    desktop::close();
    return result;
}
