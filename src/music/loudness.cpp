/*
 * Turns music down with a gain that carries over from block to block, and rates a sound by its
 * strongest tenth of a second.
 */
#include "music/loudness.h"

#include <algorithm>

#include "music/synth.h"

namespace music {

void Limiter::operator()(std::span<Stereo> block) {
    constexpr float knee = 0.45f, top = 0.495f;  // it takes a block to turn down, so a sudden peak may still be bent
    constexpr float recovery = 2.0f / sample_rate;
    const auto count = static_cast<float>(block.size());
    float highest = knee;
    for (const auto [left, right] : block) highest = std::max({highest, std::fabs(left), std::fabs(right)});
    // Since highest starts at knee, the target is at most 1: a peak of 0.9 takes gain from 1 to
    // 0.5 across the block.
    const float step = std::min(recovery, (knee / highest - gain) / count);
    for (auto& [left, right] : block) {
        gain += step;
        left = bent(gain * left, knee, top);
        right = bent(gain * right, knee, top);
    }
}

double loudest_moment(const Samples& samples) {
    // A shorter sound is averaged over its own length.
    std::vector<double> window(std::min<size_t>(samples.size(), sample_rate / 10));
    Ear ear;
    double sum = 0, most = 0;
    size_t at = 0;
    for (const float sample : samples) {
        // The oldest power must leave the sum before its slot is overwritten.
        sum -= window[at];
        sum += window[at] = ear(sample);
        most = std::max(most, sum);
        if (++at == window.size()) at = 0;
    }
    return lufs(2 * most / static_cast<double>(window.size()));
}

}
