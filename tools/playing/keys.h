#pragma once
// What a player's hands do, as text: "right+z 20, wait 30, x, point 10 20, click 176 112".
//
// The number tells for how many frames; without one it is one. A key that is named again in the next chord is held
// on. Places are pixels of the picture. A new line is as good as a comma, and # begins a remark.
#include <bitset>
#include <initializer_list>
#include <string>
#include <vector>

#include "runtime/input.h"

struct Chord {
    std::bitset<key_count> held;
    int frames = 1;
    enum Mouse { rests, points, clicks } mouse = rests;
    Point at{};
};
using Keys = std::vector<Chord>;

Chord hold(std::initializer_list<int> keys, int frames = 1);
void append(Keys& keys, const Chord& chord);  // makes the last one longer if it is the same
int length(const Keys& keys);                 // in frames
Keys read_keys(const std::string& text);
std::string as_text(const Keys& keys);  // in lines of a readable length
