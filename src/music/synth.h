#pragma once
// What every sound is made of: oscillators, noise, filters, and a loop that draws samples from a formula.
#include <algorithm>
#include <cmath>
#include <cstdint>

#include "runtime/sound.h"

namespace music {

constexpr double pi = 3.14159265358979;

enum Wave { P12, P25, P50, Triangle, Saw, Sine };

// A sine of a phase counted in turns; much quicker than std::sin and pure enough for the ear.
inline float sine(float turns) {
    float x = turns - static_cast<float>(static_cast<int>(turns));
    x = x > 0.5f ? x - 1 : x < -0.5f ? x + 1 : x;
    x = x > 0.25f ? 0.5f - x : x < -0.25f ? -0.5f - x : x;
    const float square = x * x;
    return x * (6.2831853f - square * (41.341651f - square * (81.60165f - square * 74.5f)));
}

// Rounds the corner that a pulse or saw has at the start of its period: hard corners hiss.
inline float corner(float phase, float step) {
    if (phase < step) {
        const float x = phase / step - 1;
        return -x * x;
    }
    if (phase > 1 - step) {
        const float x = (phase - 1) / step + 1;
        return x * x;
    }
    return 0;
}

inline float pulse(float phase, float step, float width) {
    const float fall = phase < width ? phase + 1 - width : phase - width;
    return (phase < width ? 1.0f : -1.0f) + corner(phase, step) - corner(fall, step) + 1 - 2 * width;
}

class Oscillator {
public:
    explicit Oscillator(Wave wave, double phase = 0) : wave(wave), phase(static_cast<float>(phase)) {}

    double operator()(double hz) {
        const float step = static_cast<float>(hz / sample_rate), at = phase;
        phase += step;
        if (phase >= 1) phase -= 1;
        switch (wave) {
            case P12: return pulse(at, step, 0.125f);
            case P25: return pulse(at, step, 0.25f);
            case P50: return pulse(at, step, 0.5f);
            case Saw: return 2 * at - 1 - corner(at, step);
            case Triangle: return 4 * std::fabs(at - 0.5f) - 1;
            case Sine: break;
        }
        return sine(at);
    }

private:
    Wave wave;
    float phase;
};

// White noise, each value held until its clock ticks: a slow clock makes it coarse.
class Noise {
public:
    explicit Noise(uint32_t seed = 1) : dice(seed * 2654435761u + 12345) {}

    double operator()(double clock = sample_rate) {
        phase += std::min(1.0, clock / sample_rate);
        if (phase >= 1) {
            phase -= 1;
            dice = dice * 1664525 + 1013904223;
            value = static_cast<int32_t>(dice) / 2147483648.0;
        }
        return value;
    }

private:
    uint32_t dice;
    double phase = 1, value = 0;
};

// One filter, three outputs. `narrow` is 1 for a gentle slope and near 0 for a whistle.
class Filter {
public:
    double low = 0, band = 0, high = 0;

    Filter& operator()(double sample, double hz, double narrow = 1) {
        const double f = std::min(1.0, 2 * pi * hz / sample_rate);
        low += f * band;
        high = sample - low - narrow * band;
        band += f * high;
        return *this;
    }
};

// Overdrives a sample into -1 to 1. The overtones let small speakers hint at notes they cannot play.
inline double pressed(double sample, double drive) { return drive * sample / (1 + std::fabs(drive * sample)); }

// Leaves a sample alone up to the knee, and bends what lies above so that it never reaches the top.
inline float bent(float sample, float knee, float top) {
    const float over = std::fabs(sample) - knee;
    return over <= 0 ? sample : std::copysign(knee + (top - knee) * std::tanh(over / (top - knee)), sample);
}

// From one pitch to another, as the ear counts: each moment by the same interval. t runs from 0 to 1.
inline double sweep(double from, double to, double t) {
    return from * std::exp2(static_cast<float>(t) * std::log2(static_cast<float>(to / from)));
}

// Samples from a formula of t, which runs from 0 to 1 over the given milliseconds.
template <class Formula>
Samples draw(double ms, Formula formula) {
    Samples samples(static_cast<size_t>(std::lround(ms * sample_rate / 1000)));
    for (size_t i = 0; i < samples.size(); ++i)
        samples[i] = static_cast<float>(formula(static_cast<double>(i) / static_cast<double>(samples.size())));
    return samples;
}

double note_hz(std::string_view note);  // "A4" is 440

// Adds a sound to another from a moment on, making it longer where needed.
Samples mix(Samples one, const Samples& other, double at_ms = 0, double gain = 1);
Samples reversed(Samples samples);

}
