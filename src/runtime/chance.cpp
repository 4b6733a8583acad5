#include "runtime/chance.h"

#include <utility>

// SplitMix64: one number of state, any seed is a good one, and its results are the same on every machine,
// which the distributions of the standard library do not promise.
static std::uint64_t state = 1;

static std::uint64_t next() {
    std::uint64_t z = state += 0x9e3779b97f4a7c15;
    z = (z ^ z >> 30) * 0xbf58476d1ce4e5b9;
    z = (z ^ z >> 27) * 0x94d049bb133111eb;
    return z ^ z >> 31;
}

void seed_chance(std::uint64_t seed) { state = seed; }

double random(double below) { return random(0, below); }

double random(double from, double below) {
    double share = static_cast<double>(next() >> 11) * 0x1p-53;  // as many bits as a double holds
    double value = from + (below - from) * share;
    return value == below ? from : value;  // rounding may reach the end, which must not come
}

int random_whole(int from, int to) {
    if (from > to) std::swap(from, to);
    std::uint64_t values = static_cast<std::uint64_t>(static_cast<std::int64_t>(to) - from + 1);
    return static_cast<int>(from + static_cast<std::int64_t>(next() % values));
}

bool percent_chance(double percent) { return random(100) < percent; }
