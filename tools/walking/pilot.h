#pragma once
// Sits at the keyboard for one route, room by room. He reads and confirms whatever is said by himself; for the frames
// in which there is somebody to move he needs a way. Nothing but keys goes from him into the game.
#include <functional>
#include <map>
#include <string>

#include "playing/run.h"
#include "walking/copies.h"
#include "walking/road.h"

class Instance;

Instance* hero();         // whom the keys move, in whatever form; null in scenes
std::string full_page();  // what the dialogue box shows while it waits for a key; else empty

class Pilot {
public:
    // Save files are read from the folder, but written only into `files`.
    Pilot(const Route& route, const std::string& save_folder);

    void start(std::string_view room);  // with what the route has gathered by then; plays the first frame
    void go_on();                       // into the room that he is leaving for

    void press(const Keys& keys);  // just as they are, until the room is over
    void read_on();                // until there is somebody to move
    void follow(const Keys& way);  // reads on whenever there is nobody

    bool is_out() const { return out && !trouble; }
    bool plays() const { return !out && !trouble; }
    const char* trouble = nullptr;  // why this room cannot end well any more
    std::string why_not_out() const;

    const Route& route;
    Run run;
    std::map<std::string, std::string> files;       // by their names
    std::function<void(const Chord&)> after_frame;  // with what was held in that one frame

    // The room in hand
    Advice advice;
    double kills_wanted = 0;  // when he leaves

private:
    void play(const Chord& chord, bool begins = true);  // one frame; a click lasts no longer
    void take_up_room();
    void judge();
    bool out = false;
    bool falls_as_told = false;  // the story needs his death now
};

// What the stage needs to play the same room.
std::string for_the_stage(std::string_view room, const Route& route, const Keys& pressed);

// In a copy of the game, which is neither drawn nor watched.
Answer try_out(Pilot& pilot, const std::function<std::string()>& trial);
