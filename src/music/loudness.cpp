#include "music/loudness.h"

#include <algorithm>

namespace music {

double loudest_moment(const Samples& samples) {
    std::vector<double> window(std::min<size_t>(samples.size(), sample_rate / 10));
    Ear ear;
    double sum = 0, most = 0;
    size_t at = 0;
    for (const float sample : samples) {
        sum -= window[at];
        sum += window[at] = ear(sample);
        most = std::max(most, sum);
        if (++at == window.size()) at = 0;
    }
    return lufs(2 * most / static_cast<double>(window.size()));
}

}
