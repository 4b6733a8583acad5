#include "music/instruments.h"

#include <map>
#include <stdexcept>

#include "music/families.h"

namespace music {

namespace {

struct Timbre {
    Wave wave;
    double cents;                            // a second voice beside the first, out of tune by this; 0: none
    double attack, decay, sustain, release;  // seconds; sustain as a share
    double bright, dark, closing;            // the filter falls from one pitch to the other in so many seconds
    double vibrato;                          // as a share of the pitch, after the note has stood a while
    double drive;                            // above 0: clipped
    double level;
};

Timbre timbre(Instrument instrument) {
    switch (instrument) {
        case LEAD: return {P25, 0, 0.006, 0.25, 0.65, 0.07, 5200, 3800, 0.20, 0.007, 0, 0.55};
        case SOFT: return {Triangle, 0, 0.012, 0.50, 0.70, 0.16, 4000, 2600, 0.40, 0.005, 0, 1.00};
        case PLUCK: return {Saw, 0, 0.003, 0.22, 0.08, 0.09, 3000, 500, 0.18, 0, 0, 1.10};
        case CHOIR: return {Saw, 14, 0.150, 1.00, 0.90, 0.45, 750, 1300, 0.60, 0.004, 0, 0.90};
        case GRIT: return {P12, 0, 0.004, 0.18, 0.60, 0.05, 3600, 2200, 0.15, 0, 3, 0.60};
        case BASS: return {Triangle, 0, 0.006, 0.30, 0.70, 0.06, 2600, 1200, 0.15, 0, 2, 0.80};
        case REED: return {P50, 9, 0.025, 0.40, 0.75, 0.08, 1500, 1900, 0.20, 0.003, 0, 0.60};
        case GHOST: return {Sine, 0, 0.600, 1.00, 1.00, 0.06, 5000, 5000, 1.00, 0.003, 0, 0.80};
        default: return {Sine, 0, 0.030, 0.50, 0.85, 0.09, 6000, 6000, 1.00, 0.008, 0, 0.65};  // WHISTLE
    }
}

constexpr size_t block = 32;  // samples between two looks at the slow changes

// A struck or blown partial: a sine that costs one multiplication a sample.
void add_sine(double hz, size_t start, double seconds, double attack, double fall, double level, Samples& mix) {
    if (hz > sample_rate * 0.45) return;
    const auto length = std::min(static_cast<size_t>(seconds * sample_rate), mix.size() - std::min(start, mix.size()));
    const double turn = 2 * std::cos(2 * pi * hz / sample_rate);
    double now = 0, before = -std::sin(2 * pi * hz / sample_rate);
    const auto loudness = [&](size_t i) {
        const double t = static_cast<double>(i) / sample_rate;
        const double end = std::min(1.0, (seconds - t) / 0.04);
        return level * std::min(1.0, t / attack) * std::exp(-t / fall) * std::max(0.0, end);
    };
    double loud = 0;
    for (size_t i = 0; i < length; i += block) {
        const double step = (loudness(i + block) - loud) / block;
        const size_t end = std::min(length, i + block);
        for (size_t at = start + i; at < start + end; ++at) {
            mix[at] += static_cast<float>(loud * now);
            const double next = turn * now - before;
            before = now;
            now = next;
            loud += step;
        }
    }
}

void add_voice(const Timbre& how, double hz, size_t start, double seconds, double level, Samples& mix) {
    Oscillator first(how.wave), second(how.wave, 0.37);
    const double apart = std::exp2(how.cents / 2400);
    const auto loudness = [&](double t) {
        const double held = std::min(t, seconds);
        const double body = how.sustain + (1 - how.sustain) * std::exp(-std::max(0.0, held - how.attack) / how.decay);
        const double left = t < seconds ? 1 : std::max(0.0, 1 - (t - seconds) / how.release);
        return level * how.level * std::min(1.0, held / how.attack) * body * left * left;
    };
    const auto length = static_cast<size_t>((seconds + how.release) * sample_rate);
    const size_t end = std::min(mix.size(), start + length);
    double loud = 0, soft = 0, softer = 0;
    for (size_t from = start; from < end; from += block) {
        const double t = static_cast<double>(from - start) / sample_rate;
        const double wave = how.vibrato * std::clamp((t - 0.25) * 4, 0.0, 1.0);
        const double pitch = hz * (1 + wave * sine(static_cast<float>(5.5 * t)));
        const double open = how.dark + (how.bright - how.dark) * std::exp(-3 * t / how.closing);
        const double keep = std::exp(-2 * pi * std::max(open, 1.5 * hz) / sample_rate), follow = 1 - keep;
        const double step = (loudness(t + double(block) / sample_rate) - loud) / block;
        for (size_t at = from; at < std::min(end, from + block); ++at) {
            double sample = how.cents > 0 ? 0.5 * (first(pitch * apart) + second(pitch / apart)) : first(pitch);
            if (how.drive > 0) sample = 1.4 * pressed(sample, how.drive);
            soft = keep * soft + follow * sample;
            softer = keep * softer + follow * soft;
            mix[at] += static_cast<float>(loud * softer);
            loud += step;
        }
    }
}

Samples make_drum(char drum) {
    Oscillator body(Sine), shell(Sine);
    Noise noise(static_cast<uint32_t>(drum));
    Filter filter;
    const auto skin = [&](double ms, double from, double to, double level) {
        return draw(ms, [&, from, to, level](double t) {
            return level * body(to + (from - to) * std::exp(-9 * t)) * std::exp(-4 * t) * (1 - t);
        });
    };
    const auto hiss = [&](double ms, double hz, double narrow, double fall, double level) {
        return draw(ms, [&, hz, narrow, fall, level](double t) {
            filter(noise(), hz, narrow);
            return level * (narrow < 1 ? filter.band : filter.high) * std::exp(-fall * t) * (1 - t);
        });
    };
    switch (drum) {
        case 'k': return mix(skin(240, 210, 52, 0.95), hiss(9, 2500, 1, 2, 0.35));
        case 's': return mix(hiss(190, 1800, 1, 5, 0.55), skin(110, 240, 170, 0.6));
        case 'h': return hiss(45, 7000, 1, 4, 0.32);
        case 'o': return hiss(260, 6500, 1, 4, 0.30);
        case 't': return skin(230, 280, 160, 0.8);
        case 'u': return skin(280, 190, 95, 0.9);
        case 'c':
            return mix(mix(hiss(14, 1300, 0.5, 2, 0.7), hiss(14, 1300, 0.5, 2, 0.7), 12), hiss(150, 1300, 0.5, 5, 0.9),
                       24);
        case 'x': return hiss(1300, 4500, 1, 6, 0.3);
        case 'b': return draw(110, [&](double t) { return 0.5 * filter(noise(), 3500, 0.8).band * t * (1 - t) * 4; });
        case 'w': return mix(skin(60, 900, 800, 0.7), hiss(4, 2500, 1, 1, 0.2));
        default: throw std::invalid_argument(std::string("no such drum: ") + drum);
    }
}

}

void sound_note(Instrument instrument, double hz, size_t start, double seconds, double level, Samples& mix) {
    switch (instrument) {
        case BELL: {
            const double ring = 0.9 + 0.6 * seconds;
            add_sine(hz, start, ring, 0.002, ring / 4, 0.75 * level, mix);
            add_sine(hz * 3.01, start, ring * 0.6, 0.002, ring / 9, 0.24 * level, mix);
            break;
        }
        case ORGAN:
            for (const double partial : {1, 2, 3})
                add_sine(hz * partial, start, seconds + 0.07, 0.03, 6, 0.55 * level / partial, mix);
            break;
        default: add_voice(timbre(instrument), hz, start, seconds, level, mix);
    }
}

void strike(char drum, size_t start, double level, Samples& mix) {
    // Each thread keeps its own drums, since tunes may be rendered beside each other.
    thread_local std::map<char, Samples> drums;
    const auto [entry, is_new] = drums.try_emplace(drum);
    if (is_new) entry->second = make_drum(drum);
    const Samples& hit = entry->second;
    for (size_t i = 0; i < hit.size() && start + i < mix.size(); ++i)
        mix[start + i] += static_cast<float>(1.4 * level) * hit[i];
}

Samples bell(double hz, double seconds) {
    Samples samples(static_cast<size_t>(seconds * sample_rate));
    add_sine(hz, 0, seconds, 0.002, seconds / 4, 0.75, samples);
    add_sine(hz * 3.01, 0, seconds * 0.6, 0.002, seconds / 9, 0.24, samples);
    return samples;
}

}
