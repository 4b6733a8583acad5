#pragma once
// His song: four bars of taking heart, then eight lines of four bars. Times are frames from its first note.
#include <string>
#include <vector>

namespace song {

constexpr int beat = 36, bar = 4 * beat, lines = 8;
constexpr int start_of(int line) { return 4 * bar * line; }  // lines count from 1

struct Lyric {
    std::string text;
    std::vector<std::size_t> syllables;  // where each begins in the text
};
Lyric lyric(int line, bool the_queens);
std::vector<int> notes_of(int line);  // when each of them is sung

}
