#pragma once
// Chance. Everything random in the game comes from one seeded source, so that a run can be repeated.
#include <cstdint>
#include <initializer_list>

void seed_chance(std::uint64_t seed);

double random(double below);  // from 0 up to, but without, `below`
double random(double from, double below);
int random_whole(int from, int to);  // both ends may come
bool percent_chance(double percent);

template <class Value>
Value set_chance(double percent, Value this_one, Value otherwise) {
    return percent_chance(percent) ? this_one : otherwise;
}

template <class Value>
Value choose(std::initializer_list<Value> values) {
    return values.begin()[random_whole(0, static_cast<int>(values.size()) - 1)];
}
