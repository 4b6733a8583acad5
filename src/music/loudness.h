#pragma once
// Loudness as the ear weighs it, in LUFS: the lowest notes count less, high ones more.
#include <cmath>

#include "runtime/sound.h"

namespace music {

constexpr double music_loudness = -18;

inline double from_db(double db) { return std::pow(10, db / 20); }

// The power of both ears together, as LUFS.
inline double lufs(double power) { return 10 * std::log10(power + 1e-12) - 0.691; }

// Tells the power that each sample has for one ear.
class Ear {
public:
    double operator()(double sample) {
        const double weighed = no_rumble(head(sample));
        return weighed * weighed;
    }

private:
    struct Curve {
        double b0, b1, b2, a1, a2, first = 0, second = 0;

        double operator()(double in) {
            const double out = b0 * in + first;
            first = b1 * in - a1 * out + second;
            second = b2 * in - a2 * out;
            return out;
        }
    };
    Curve head{1.53084, -2.65098, 1.16908, -1.66366, 0.71260};  // 4 dB more above 2 kHz
    Curve no_rumble{1, -2, 1, -1.989170, 0.989199};             // falls off below 60 Hz
};

// Keeps music under -6 dB. Where it would grow louder all of it is turned down for a moment: bending its peaks alone
// would make them rasp.
class Limiter {
public:
    void operator()(std::span<Stereo> block);

private:
    float gain = 1;
};

double loudest_moment(const Samples& samples);  // the loudest tenth of a second, when both ears get the samples

}
