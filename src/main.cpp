// The game on the desktop: a window, sound, and frames at the game's own speed.
#include <malloc.h>

#include <exception>
#include <iostream>
#include <random>

#include "runtime/chance.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/sound.h"
#include "runtime/window.h"

// Left alone, the C library keeps the most that painting and the synthesiser have ever needed at once.
static void give_back_freed_memory() {
#ifdef __GLIBC__
    constexpr int every = 120;  // frames
    if (game::frames_played() % every == 0) malloc_trim(0);
#endif
}

int main() {
#ifdef __GLIBC__
    mallopt(M_ARENA_MAX, 1);  // the ends of other threads' heaps could not be given back
#endif
    seed_chance(std::random_device()());
    if (!desktop::open()) return 1;
    sound_system::open();
    int result = 0;
    try {
        game::start();
        while (!game::ended() && desktop::read_events()) {
            input::begin_frame();
            game::play_frame();
            if (game::ended()) break;
            if (desktop::wants_picture()) desktop::show(game::draw_frame(), screen_layer);
            sound_system::advance(1 / game_speed);
            give_back_freed_memory();
            desktop::wait_for_next_frame(game_speed);
        }
        game::end();
    } catch (const std::exception& error) {
        std::cerr << error.what() << std::endl;
        result = 1;
    }
    finish_writing();
    sound_system::close();
    desktop::close();
    return result;
}
