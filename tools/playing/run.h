#pragma once
// The game without window, clock and sound device, moved by keys alone. The stage, the walker and the playthrough
// all play through this, so the same keys give them the same game. Chance is seeded anew for each room.
#include <cstdint>
#include <functional>
#include <string_view>

#include "playing/keys.h"
#include "runtime/picture.h"

class Run {
public:
    explicit Run(std::uint64_t seed = 1);
    Run(const Run&) = delete;

    // The first room of all starts the game as a player does; any other is entered after `prepare` has run.
    void start(std::string_view room, const std::function<void()>& prepare = {});
    void play(const Chord& chord, bool begins = true);  // one frame of it
    Picture seen();                                     // the last frame with the screen layer over it

    bool draws = true;
    enum Controls { keyboard, pad, d_pad } controls = keyboard;  // on a pad the left stick moves him, or the d-pad
    int frame = 0;
    std::vector<std::string_view> entered;  // the rooms that began in this frame; all but the last were never shown

private:
    void draw();
    void hold(const std::bitset<key_count>& keys);
    Chord hands;
    const Picture* picture = nullptr;
};

void save_strip(const std::vector<Picture>& pictures, const std::string& file);  // four in a row

// A save folder of its own, empty at the start, so that no run sees another's saves.
class FreshFolder {
public:
    FreshFolder();
    ~FreshFolder();
    std::string path;
};
