#pragma once
// Takes the whole game back to an earlier moment, without knowing anything of it.
//
// All that the game is lies in the program's variables and in what `new` has given out. Both are write-protected,
// so the first write to a page tells of it, and a moment is what has changed in those few pages.
//
// What is to outlast a rewind must therefore lie on the stack or in a std::pmr container. There is no way back to
// the ordinary either, so a Rewinder belongs into a copy of the program (copies.h).
#include <cstdint>
#include <memory_resource>
#include <vector>

class Rewinder {
public:
    struct Line {
        std::uint64_t words[8];
    };
    struct Moment {
        std::pmr::vector<Line*> places;
        std::pmr::vector<Line> lines;
    };

    Rewinder();  // an empty Moment is the one in which it was made
    Moment now() const;
    void back_to(const Moment& moment) const;
};
