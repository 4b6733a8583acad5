// The kit. Skins are falling sines; cymbals are rings of metal, since plain noise would hiss.
#include <mutex>
#include <stdexcept>
#include <string>
#include <utility>

#include "music/instruments.h"
#include "music/synth.h"

namespace music {

namespace {

// Makes the drums and plays them back. Each letter names one drum, and its position here is also
// its slot in the kit that strike keeps. The first strike of a letter has make_drum render the
// samples; later ones reuse them, each through a Hit of its own that hands them out block by
// block. A new drum needs its letter here as well as a case in make_drum, or it sounds like 'w',
// which has none and falls to the default.
constexpr std::string_view letters = "kshotucxbw";

// Time runs from 0 to 1 over the whole length, so a longer skin also falls more slowly. With 190
// to 50 over 260 ms, the pitch after 26 ms is 50 + 140 * exp(-0.9), about 107 Hz. The factor 1 - t
// brings the end to zero.
Samples skin(double ms, double from, double to, double level) {
    Oscillator body(Sine);
    return draw(
        ms, [&](double t) { return level * body(to + (from - to) * std::exp(-9 * t)) * std::exp(-4 * t) * (1 - t); });
}

// Noise around one pitch, and nothing far above it.
Samples rattle(double ms, double hz, double fall, double level, double top = 4500) {
    // The length is the seed: equal lengths give equal noise. The first two bursts of 'c' last 14
    // and 13 ms and so differ.
    Noise noise(static_cast<uint32_t>(ms));
    Filter band, dull;
    double before = 0;
    return draw(ms, [&](double t) {
        const double now = dull(band(noise(), hz, 0.9).band, top, 1.2).low;
        const double sum = now + std::exchange(before, now);  // the highest there is cancels out
        return level / 2 * sum * std::exp(-fall * t) * (1 - t);
    });
}

Samples metal(double ms, double lowest, double highest, int rings, double level) {
    Noise chance(static_cast<uint32_t>(rings));
    std::vector<std::pair<Oscillator, double>> partials;
    for (int i = 0; i < rings; ++i)
        partials.emplace_back(Oscillator(Sine, std::fabs(chance())),
                              sweep(lowest, highest, (i + 0.5 * chance()) / rings));
    return draw(ms, [&](double t) {
        double sum = 0;
        for (auto& [ring, hz] : partials) sum += ring(hz);
        // Many unrelated sines add up roughly with the root of their number, so dividing by it
        // keeps the level steady whatever the count. t * ms opens the sound within its first
        // millisecond.
        return level * sum / std::sqrt(rings) * std::min(1.0, t * ms) * std::exp(-5 * t) * (1 - t);
    });
}

Samples make_drum(char drum) {
    switch (drum) {
        case 'k': return mix(skin(260, 190, 50, 1.25), rattle(9, 2500, 2, 0.6));
        case 's': return mix(rattle(170, 2400, 5, 1.5, 6000), skin(110, 240, 170, 0.85));
        case 'h': return metal(60, 6000, 13000, 17, 0.24);
        case 'o': return metal(240, 5600, 13000, 21, 0.18);
        case 't': return skin(230, 280, 160, 1.05);
        case 'u': return skin(300, 180, 78, 1.2);
        case 'c':
            // Two short bursts 12 ms apart, then the long one at 24.
            return mix(mix(rattle(14, 1300, 2, 1.8), rattle(13, 1300, 2, 1.8), 12), rattle(150, 1300, 5, 2.2), 24);
        case 'x': return mix(metal(1100, 2800, 12500, 23, 0.21), rattle(300, 3500, 5, 0.5));
        case 'b': return mix(reversed(rattle(20, 4000, 2, 0.6, 6000)), rattle(90, 4000, 3, 0.6, 6000), 20);
        default: return mix(skin(60, 900, 800, 1), rattle(4, 2500, 1, 0.4));
    }
}

class Hit : public Tone {
public:
    // Only a view: the samples must outlive the Hit. Those in strike's static kit do.
    explicit Hit(const Samples& samples) : left(samples) {}

    bool next(Block& block) override {
        // The last block may be filled in part; the rest of it becomes silence, and false comes
        // only with the block after it.
        const size_t count = std::min(left.size(), block.size());
        std::fill(std::copy_n(left.begin(), count, block.begin()), block.end(), 0);
        left = left.subspan(count);
        return count > 0;
    }

private:
    std::span<const float> left;
};

}

std::unique_ptr<Tone> strike(char drum) {
    static Samples kit[letters.size()];
    static std::once_flag made[letters.size()];
    const size_t which = letters.find(drum);
    // This has to come before the arrays are touched, as npos would index far outside them.
    if (which == letters.npos) throw std::invalid_argument(std::string("no such drum: ") + drum);
    // Several threads may strike at once: one makes the drum while others after the same letter
    // wait. Should make_drum throw, the flag stays unset and the next strike tries again.
    std::call_once(made[which], [&] { kit[which] = make_drum(drum); });
    return std::make_unique<Hit>(kit[which]);
}

// Opposite signs stand for opposite sides. Letters without a case, unknown ones included, get the
// middle and no exception, unlike in strike.
double side_of(char drum) {
    switch (drum) {
        case 'h':
        case 'o':
        case 'b': return 0.45;
        case 'u': return 0.2;
        case 't':
        case 'c': return -0.3;
        case 'x':
        case 'w': return -0.55;
        default: return 0;
    }
}

}
