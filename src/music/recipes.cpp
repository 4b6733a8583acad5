#include "music/recipes.h"

#include "music/loudness.h"

namespace music {

namespace {

// A lopsided wave carries an offset, which nobody hears and which takes the room of what is heard.
void centre(Samples& samples) {
    float offset = 0;
    for (float& sample : samples) {
        offset += 0.002f * (sample - offset);
        sample -= offset;
    }
}

// Bending the peaks of a sharp sound costs loudness, so the second round makes up for it.
Samples levelled(Samples samples, Level level) {
    constexpr float knee = 0.45f, top = 0.7f;
    for (int round = 0; round < 2; ++round) {
        const auto gain = static_cast<float>(from_db(music_loudness + double(level) - loudest_moment(samples)));
        for (float& sample : samples) sample = bent(sample * gain, knee, top);
        if (std::ranges::none_of(samples, [](float sample) { return std::fabs(sample) > knee; })) break;
    }
    return samples;
}

}

Samples finished(Samples samples, double ms, Level level) {
    const auto length = static_cast<size_t>(std::lround(ms * sample_rate / 1000));
    constexpr size_t attack = sample_rate / 500, release = sample_rate / 200;
    samples.resize(length);
    centre(samples);
    for (size_t i = 0; i < std::min(attack, length); ++i) samples[i] *= static_cast<float>(i) / attack;
    for (size_t i = 0; i < std::min(release, length); ++i) samples[length - 1 - i] *= static_cast<float>(i) / release;
    return levelled(std::move(samples), level);
}

Samples joined(Samples samples, double ms, Level level) {
    const auto length = static_cast<size_t>(std::lround(ms * sample_rate / 1000));
    centre(samples);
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
    return levelled(std::move(samples), level);
}

}
