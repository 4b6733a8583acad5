/*
 * Lays one sound over another or turns it back to front, working on samples taken by value.
 */
#include "music/synth.h"

namespace music {

Samples mix(Samples one, const Samples& other, double at_ms, double gain) {
    const auto start = static_cast<size_t>(std::lround(at_ms * sample_rate / 1000));
    // Only ever grows; a gap before a late start is silence.
    one.resize(std::max(one.size(), start + other.size()));
    for (size_t i = 0; i < other.size(); ++i) one[start + i] += static_cast<float>(gain * other[i]);
    return one;
}

Samples reversed(Samples samples) {
    std::reverse(samples.begin(), samples.end());
    return samples;
}

}
