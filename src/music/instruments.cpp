#include "music/instruments.h"

#include "music/synth.h"

namespace music {

namespace {

constexpr double block_seconds = double(block_length) / sample_rate;

// How much of the octave below a low note gets: the floor under the music, between 40 and 80 Hz.
double floor_under(double hz) { return std::clamp((200 - hz) / 50, 0.0, 1.0) * std::clamp((hz - 55) / 25, 0.0, 1.0); }

// ---- Waves through a filter

struct Timbre {
    Wave wave, beside;
    double share, ratio;                     // of the wave beside the first: how much of it, and at which pitch
    double attack, decay, sustain, release;  // seconds; sustain as a share
    double bright, dark, closing;            // the filter falls from one pitch to the other in so many seconds
    double vibrato;                          // as a share of the pitch, after the note has stood a while
    double level;
    double air = 0;  // how much of the wave goes past the filter
};

Timbre timbre(Instrument instrument, double hz) {
    switch (instrument) {
        case LEAD: return {P25, Triangle, 0.30, 1.002, 0.006, 0.25, 0.65, 0.07, 6500, 4200, 0.20, 0.007, 0.62, 0.05};
        case SOFT: return {Triangle, P50, 0.06, 2, 0.012, 0.50, 0.70, 0.16, 6000, 3200, 0.40, 0.005, 1.05, 0.3};
        case PLUCK: return {Saw, Triangle, 0.30, 1.003, 0.003, 0.24, 0.14, 0.10, 6000, 700, 0.22, 0, 1.25, 0.05};
        case CHOIR: return {Saw, Saw, 1.00, 1.008, 0.150, 1.00, 0.90, 0.45, 750, 1500, 0.60, 0.004, 0.45, 0.06};
        // The edge comes from a saw that rubs against the thin pulse. Clipping a pulse would only push it off centre.
        case GRIT: return {P12, Saw, 0.70, 1.006, 0.004, 0.18, 0.70, 0.05, 6000, 3400, 0.15, 0.004, 0.72};
        case BASS:
            return {Triangle, Sine, 0.55 * floor_under(hz), 0.5, 0.006, 0.30, 0.70, 0.06, 2600, 1200, 0.15, 0, 0.55};
        case REED: return {P50, P25, 0.60, 1.005, 0.025, 0.40, 0.75, 0.08, 1600, 2400, 0.20, 0.003, 0.40, 0.06};
        case GHOST: return {Sine, Sine, 0.12, 3.01, 0.600, 1.00, 1.00, 0.06, 5000, 5000, 1.00, 0.003, 0.80};
        default: return {Sine, Sine, 0.14, 2, 0.030, 0.50, 0.85, 0.09, 6000, 6000, 1.00, 0.008, 0.68};  // WHISTLE
    }
}

class Filtered : public Tone {
public:
    Filtered(Instrument instrument, double hz, double seconds)
        : how(timbre(instrument, hz)), driven(instrument == BASS), hz(hz), seconds(seconds) {}

    bool next(Block& block) override {
        if (t >= seconds + how.release) return false;
        const double sway = how.vibrato * std::clamp((t - 0.25) * 4, 0.0, 1.0);
        const double pitch = hz * (1 + sway * sine(static_cast<float>(5.5 * t)));
        const double open = how.dark + (how.bright - how.dark) * std::exp(-3 * t / how.closing);
        const double keep = std::exp(-2 * pi * std::max(open, 2 * hz) / sample_rate), follow = 1 - keep;
        t += block_seconds;
        const double step = (loudness() - loud) / block_length;
        for (float& sample : block) {
            const double one = driven ? 1.4 * pressed(first(pitch), 2) : first(pitch);
            const double wave = one + how.share * second(pitch * how.ratio);
            soft = keep * soft + follow * wave;
            softer = keep * softer + follow * soft;
            sample = static_cast<float>(loud * (softer + how.air * (wave - soft)));
            loud += step;
        }
        return true;
    }

private:
    double loudness() const {
        const double held = std::min(t, seconds);
        const double body = how.sustain + (1 - how.sustain) * std::exp(-std::max(0.0, held - how.attack) / how.decay);
        const double left = t < seconds ? 1 : std::max(0.0, 1 - (t - seconds) / how.release);
        return how.level * std::min(1.0, held / how.attack) * body * left * left;
    }

    Timbre how;
    bool driven;  // its overtones let small speakers hint at a bass
    double hz, seconds;
    Oscillator first{how.wave}, second{how.beside, 0.37};
    double t = 0, loud = 0, soft = 0, softer = 0;
};

// ---- Sums of sines

struct Partial {
    double ratio, level, seconds, fall;  // it sinks to a third in `fall` seconds
};

class Ringing : public Tone {
public:
    Ringing(double hz, double attack, std::initializer_list<Partial> partials) : attack(attack) {
        for (const Partial& partial : partials) {
            const double turn = 2 * pi * hz * partial.ratio / sample_rate;
            if (partial.level > 0 && hz * partial.ratio < 13000)
                sines.push_back({partial, 2 * std::cos(turn), -std::sin(turn)});
        }
    }

    bool next(Block& block) override {
        std::erase_if(sines, [this](const Swing& swing) { return t >= swing.partial.seconds; });
        t += block_seconds;
        block.fill(0);
        for (auto& [partial, turn, before, now, loud] : sines) {
            const double ends = std::clamp(std::min(t / attack, (partial.seconds - t) / 0.04), 0.0, 1.0);
            const double step = (partial.level * ends * std::exp(-t / partial.fall) - loud) / block_length;
            for (float& sample : block) {
                sample += static_cast<float>(loud * now);
                before = turn * now - before;
                std::swap(before, now);
                loud += step;
            }
        }
        return !sines.empty();
    }

private:
    // A sine that costs one multiplication a sample.
    struct Swing {
        Partial partial;
        double turn, before, now = 0, loud = 0;
    };

    std::vector<Swing> sines;
    double attack, t = 0;
};

}

std::unique_ptr<Tone> sound_note(Instrument instrument, double hz, double seconds) {
    const auto sines = [hz](double attack, std::initializer_list<Partial> partials) {
        return std::make_unique<Ringing>(hz, attack, partials);
    };
    const double ring = 0.9 + 0.6 * seconds, held = seconds + 0.07;
    switch (instrument) {
        case BELL:
            return sines(0.002, {{1, 0.75, ring, ring / 4},
                                 {3.01, 0.22, ring * 0.6, ring / 9},
                                 {6.27, 0.07, 0.3, 0.07},
                                 {12.1, 0.06, 0.2, 0.04},
                                 {17.6, 0.07, 0.15, 0.03}});
        case MALLET:
            return sines(0.002,
                         {{1, 1.1, 0.7, 0.17}, {4, 0.3, 0.25, 0.05}, {9.9, 0.1, 0.1, 0.02}, {18.6, 0.06, 0.08, 0.015}});
        case ORGAN:
            return sines(0.03, {{0.5, 0.45 * floor_under(hz), held, 6},
                                {1, 0.55, held, 6},
                                {2, 0.27, held, 6},
                                {3, 0.17, held, 6},
                                {8, 0.03, std::min(held, 0.4), 0.12},
                                {21, 0.05, 0.15, 0.05}});
        default: return std::make_unique<Filtered>(instrument, hz, seconds);
    }
}

}
