#pragma once
// Chance. Everything random in the game comes from one seed, so that a run can be repeated.
#include <cstdint>
#include <initializer_list>

void seed_chance(std::uint64_t seed);

// For tools that repeat a run in a game that has changed since. Each source file gets a row of numbers of its own,
// and another while the frame is drawn, so that one more puff of dust leaves the enemies' minds as they were.
void seed_chance_by_file(std::uint64_t seed);
void chance_is_for_drawing(bool drawing);
struct Asker {
    const char* file;
    static constexpr Asker current(const char* file = __builtin_FILE()) { return {file}; }
};

double random(double below, Asker = Asker::current());  // from 0 up to, but without, `below`
double random(double from, double below, Asker = Asker::current());
int random_whole(int from, int to, Asker = Asker::current());  // both ends may come
bool percent_chance(double percent, Asker = Asker::current());

template <class Value>
Value set_chance(double percent, Value this_one, Value otherwise, Asker asker = Asker::current()) {
    return percent_chance(percent, asker) ? this_one : otherwise;
}

template <class Value>
Value choose(std::initializer_list<Value> values, Asker asker = Asker::current()) {
    return values.begin()[random_whole(0, static_cast<int>(values.size()) - 1, asker)];
}
