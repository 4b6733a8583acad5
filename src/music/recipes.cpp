#include "music/recipes.h"

namespace music {

Samples finished(Samples samples, double ms, double peak) {
    const auto length = static_cast<size_t>(std::lround(ms * sample_rate / 1000));
    constexpr size_t attack = sample_rate / 500, release = sample_rate / 200;
    samples.resize(length);
    for (size_t i = 0; i < std::min(attack, length); ++i) samples[i] *= static_cast<float>(i) / attack;
    for (size_t i = 0; i < std::min(release, length); ++i) samples[length - 1 - i] *= static_cast<float>(i) / release;
    return with_peak(std::move(samples), peak);
}

Samples joined(Samples samples, double ms, double peak) {
    const auto length = static_cast<size_t>(std::lround(ms * sample_rate / 1000));
    const size_t overlap = samples.size() - length;
    for (size_t i = 0; i < overlap; ++i) {
        const float share = static_cast<float>(i) / static_cast<float>(overlap);
        samples[i] = samples[i] * std::sqrt(share) + samples[length + i] * std::sqrt(1 - share);
    }
    samples.resize(length);
    // Begin where the wave passes zero, or the first start would click.
    const auto rises =
        std::adjacent_find(samples.begin(), samples.end(), [](float a, float b) { return a <= 0 && b > 0; });
    if (rises != samples.end()) std::rotate(samples.begin(), rises, samples.end());
    return with_peak(std::move(samples), peak);
}

}
