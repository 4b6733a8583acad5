#pragma once
// How an effect is written down: one line, one sound.
#include "music/synth.h"

namespace music {

constexpr double quiet = 0.126, normal = 0.316, loud = 0.562;  // highest peaks: -18, -10 and -5 dB
constexpr Pitches slightly_varied{0.96f, 0.985f, 1.015f, 1.04f};

// Brings samples to their exact length and loudness, without a click at either end.
Samples finished(Samples samples, double ms, double peak);
// The same for a loop: what was drawn beyond the length is blended into the beginning.
Samples joined(Samples samples, double ms, double peak);
constexpr double overlap_ms = 250;

}

// Name, length in ms (called `ms` in the recipe), loudness, recipe.
#define EFFECT(name, length, peak, ...) EFFECT_OF(name, length, peak, slightly_varied, __VA_ARGS__)
#define SIGNAL(name, length, peak, ...) EFFECT_OF(name, length, peak, Pitches{}, __VA_ARGS__)  // always in tune

#define EFFECT_OF(name, length, peak, pitches, ...)          \
    const Sound name(                                        \
        #name, (length) / 1000.0,                            \
        [] {                                                 \
            [[maybe_unused]] constexpr double ms = (length); \
            return finished(__VA_ARGS__, ms, peak);          \
        },                                                   \
        Sound::effect, pitches)

#define LOOP(name, length, peak, ...)                                 \
    const Sound name(#name, (length) / 1000.0, [] {                   \
        [[maybe_unused]] constexpr double ms = (length) + overlap_ms; \
        return joined(__VA_ARGS__, length, peak);                     \
    })
