#pragma once
// A room of the game as it stands, with all the others behind its doors.
#include "framework/dialogue.h"
#include "samples.h"

// Whoever talks is read as fast as the keys allow.
inline void read_on(int frame) {
    input::key('X', is_textbox_active() && frame % 4 == 0);
    input::key('Z', is_textbox_active() && frame % 4 == 2);
}

class Visit {
public:
    explicit Visit(std::string_view where, double kills = 0) {
        seed_chance(1);
        game::start(where);
        kill_counter_set(kills);
    }
    Visit(const Visit&) = delete;
    ~Visit() { leave_the_game(); }

    void go_on(int frames = 1) {
        for (int i = 0; i < frames; i++) {
            drive_clock(clock += 1000 / 60.0);  // lines are typed by it
            play();
        }
    }
    int until(const std::function<bool()>& done, int patience = 30000) {  // the frames that it took
        int frames = 0;
        for (; !done() && frames < patience; frames++) {
            read_on(frames);
            go_on();
        }
        input::release_all();
        REQUIRE(done());
        return frames;
    }

private:
    double clock = 1000;
};
