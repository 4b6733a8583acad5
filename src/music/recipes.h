#pragma once
// How an effect is written down: one line, one sound. A sound that only one file uses stands in that file, outside
// any class, and needs no other entry:
//
//   #include "music/recipes.h"
//   EFFECT(snd_lid, 180, normal, mix(thud(ms, 220, 90), steel(ms), 10, 0.4));
//   ...
//   play(snd_lid);
//
// What to mix stands in families.h; a new kind of noise is drawn from a formula with synth.h. A sound that several
// files use is also named in a header, as those in sounds.h are. `build/sheet snd_lid` measures it.
#include "music/families.h"

namespace music {

// How loud an effect is at its loudest, in dB against the music.
enum Level {
    quiet = -7,   // steps, butterflies
    letter = -6,  // a blip for each letter: they overlap, and a line is louder than one of them
    normal = 0,   // a jump
    hard = 5,     // a hit
    loud = 7,     // a cannon
    huge = 10,    // once in a world: the end of a demon
};
constexpr Pitches slightly_varied{0.96f, 0.985f, 1.015f, 1.04f};

// Brings samples to their exact length and loudness, without a click at either end.
Samples finished(Samples samples, double ms, Level level);
// The same for a loop: what was drawn beyond the length is blended into the beginning.
Samples joined(Samples samples, double ms, Level level);
constexpr double overlap_ms = 250;

}

// Name, length in ms (called `ms` in the recipe), loudness, recipe.
#define EFFECT(name, length, level, ...) EFFECT_OF(name, length, level, music::slightly_varied, __VA_ARGS__)
#define SIGNAL(name, length, level, ...) EFFECT_OF(name, length, level, Pitches{}, __VA_ARGS__)  // always in tune

#define EFFECT_OF(name, length, level, pitches, ...)         \
    const Sound name(                                        \
        #name, (length) / 1000.0,                            \
        [] {                                                 \
            using namespace music;                           \
            [[maybe_unused]] constexpr double ms = (length); \
            return finished(__VA_ARGS__, ms, level);         \
        },                                                   \
        Sound::effect, pitches)

#define LOOP(name, length, level, ...)                                \
    const Sound name(#name, (length) / 1000.0, [] {                   \
        using namespace music;                                        \
        [[maybe_unused]] constexpr double ms = (length) + overlap_ms; \
        return joined(__VA_ARGS__, length, level);                    \
    })
