#pragma once
// A room of the pacifist ending, with the demon balls that he carries. Talks are read as fast as the keys allow.
#include "framework/dialogue.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"

constexpr const char* lost = "failedpacifist.ini";

struct PacifistVisit : Playground {
    PacifistVisit(std::string_view first, bool orb1, bool orb2) {
        global.pacifist = true;
        global.orb1 = orb1;
        global.orb2 = orb2;
        go_to(first);
        play();
    }
    ~PacifistVisit() { delete_file(lost); }
    // Lines are closed as soon as they can be. Tells how many there were, and how many frames it took.
    struct Passage {
        int lines = 0, frames = 0;
    };
    Passage until(const std::function<bool()>& done) {
        Passage passage;
        std::string last;
        for (; passage.frames < 9000 && !done(); passage.frames++) {
            input::key('X', passage.frames % 4 == 0);
            input::key('Z', passage.frames % 4 == 2);
            drive_clock(milliseconds() + 1000.0 / 60);
            play();
            passage.lines += opened_a_line();
        }
        input::release_all();
        return passage;
    }

private:
    int heard = 0;
    bool opened_a_line() {  // each of them has a number, from 1 on in each new box
        const auto* box = first<obj_textbox_system>();
        const int number = box ? box->text_index - static_cast<int>(box->text_queue.size()) : 0;
        const bool is_new = number != heard && number > 0;
        heard = number;
        return is_new;
    }
};

inline auto in(std::string_view next) {
    return [next] { return room.name == next; };
}
