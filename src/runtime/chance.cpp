#include "runtime/chance.h"

#include <string_view>
#include <unordered_map>
#include <utility>

namespace {

std::uint64_t common_state = 1, files_seed = 1;
std::unordered_map<std::uint64_t, std::uint64_t> file_states;
bool by_file = false, for_drawing = false;

std::uint64_t& state_for(Asker asker) {
    if (!by_file || for_drawing) return common_state;
    std::string_view file = asker.file;
    std::uint64_t name = 0;
    for (char letter : file.substr(file.rfind('/') + 1)) name = name * 131 + letter;  // wherever the sources lie
    return file_states.try_emplace(name, files_seed + name).first->second;
}

// SplitMix64: one number of state, any seed is a good one, and its results are the same on every machine,
// which the distributions of the standard library do not promise.
std::uint64_t next(Asker asker) {
    std::uint64_t z = state_for(asker) += 0x9e3779b97f4a7c15;
    z = (z ^ z >> 30) * 0xbf58476d1ce4e5b9;
    z = (z ^ z >> 27) * 0x94d049bb133111eb;
    return z ^ z >> 31;
}

}

void seed_chance(std::uint64_t seed) {
    common_state = seed;
    by_file = false;
}

void seed_chance_by_file(std::uint64_t seed) {
    common_state = files_seed = seed;
    file_states.clear();
    by_file = true;
}

void chance_is_for_drawing(bool drawing) { for_drawing = drawing; }

double random(double below, Asker asker) { return random(0, below, asker); }

double random(double from, double below, Asker asker) {
    double share = static_cast<double>(next(asker) >> 11) * 0x1p-53;  // as many bits as a double holds
    double value = from + (below - from) * share;
    return value == below ? from : value;  // rounding may reach the end, which must not come
}

int random_whole(int from, int to, Asker asker) {
    if (from > to) std::swap(from, to);
    std::uint64_t values = static_cast<std::uint64_t>(static_cast<std::int64_t>(to) - from + 1);
    return static_cast<int>(from + static_cast<std::int64_t>(next(asker) % values));
}

bool percent_chance(double percent, Asker asker) { return random(100, asker) < percent; }
