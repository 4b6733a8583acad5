// The families that have a mouth.
#include "music/families.h"

namespace music {

namespace {

// Shapes a sound one sample at a time: the same input runs through two filters, which glide from
// the first vowel to the second as t goes from 0 to 1. The results are read from the filters after
// both calls, so each sound keeps a Throat of its own.
class Throat {
public:
    double operator()(double sample, Vowel from, Vowel to, double t) {
        first(sample, from.low + (to.low - from.low) * t, 0.14);
        second(sample, from.high + (to.high - from.high) * t, 0.12);
        return first.band + 0.7 * second.band + 0.05 * second.high;  // with a little between the teeth
    }

private:
    Filter first, second;
};

double swing(double hz, double seconds) { return sine(static_cast<float>(hz * seconds)); }

}

// ---- GROWL: a rough saw through a mouth that moves

Samples growl(double ms, double from, double to, Vowel opens, Vowel closes, double rough, double breath) {
    Oscillator cords(Saw);
    Noise air(29);
    Throat throat;
    return draw(ms, [&](double t) {
        // The flutter runs on seconds, not on t, so its rate stays the same however long the growl
        // is. A sine within 1 either way keeps the factor between 0.2 and 1.
        const double flutter = 0.6 + 0.4 * swing(rough, t * ms / 1000);
        const double voice = cords(sweep(from, to, t) * (1 + 0.03 * air(90))) * flutter + breath * air();
        return throat(voice, opens, closes, t) * std::min(1.0, 10 * t) * std::min(1.0, 3 * (1 - t));
    });
}

// Breath first, then the voice, which sinks and fades.
Samples ha(double ms, double hz, Vowel vowel) {
    Oscillator cords(Saw);
    Noise air(47);
    Throat throat;
    return draw(ms, [&](double t) {
        // With hz at 100 the pitch starts at 112, passes 100 at t = 0.4 and ends at 82. The voice
        // takes the first sixth to reach full strength.
        const double voice = cords(hz * (1.12 - 0.3 * t)) * std::min(1.0, 6 * t);
        return throat(voice + 0.7 * air() * std::exp(-9 * t), vowel, vowel, t) * (1 - t) * (1 - t);
    });
}

// Each ha lasts as long as the gap between two starts, so one ends where the next begins. With hz
// 200 and falls 0.9 their pitches are 200, 180 and 162; a count of zero gives empty samples.
Samples laugh(int count, double every_ms, double hz, double falls, Vowel vowel) {
    Samples all;
    for (int i = 0; i < count; ++i) all = mix(all, ha(every_ms, hz * std::pow(falls, i), vowel), i * every_ms);
    return all;
}

Samples whisper(double ms, Vowel opens, Vowel closes, double syllables) {
    Noise air(31);
    Throat throat;
    return draw(ms, [&](double t) {
        // Folding the sine makes two humps of each turn, hence the half: 4 syllables are 2 turns.
        // Zero or less gives an unbroken whisper.
        const double spoken = syllables > 0 ? std::fabs(swing(syllables / 2, t)) : 1;
        return throat(air(), opens, closes, t) * spoken * std::min(1.0, 8 * t) * (1 - t);
    });
}

Samples wing_beats(double ms, int count) {
    Noise air(37);
    Filter wing;
    return draw(ms, [&](double t) {
        const double beat = std::fmod(t * count, 1);
        // The filter jumps from 750 back to 250 when a beat restarts; the squared sine is zero
        // there and hides the jump.
        return wing(air(), 250 + 500 * beat, 0.5).low * std::sin(pi * beat) * std::sin(pi * beat);
    });
}

// ---- SWELL: a choir on notes that lie too close, its filter opening

Samples swell(double ms, std::initializer_list<const char*> notes, double bend, double air) {
    Noise noise(41);
    Filter filter, hiss;
    Samples all;
    for (const char* note : notes) {
        Oscillator one(Saw), two(Saw, 0.3);
        const double hz = note_hz(note);
        all = mix(all, draw(ms, [&](double t) {
                      const double now = hz * std::pow(bend, t);
                      return one(now * 1.004) + two(now / 1.004);
                  }));
    }
    // Moves one step for each sample. The draw below has the same ms as the notes, so the index
    // keeps to the length of the mix; without notes only the hiss is left.
    size_t i = 0;
    return draw(ms, [&](double t) {
        const double rise = std::min(1.0, 1.6 * t) * std::min(1.0, 5 * (1 - t));
        filter(all.empty() ? 0 : all[i++], 250 + 1800 * t * t);
        return (filter.low - 0.03 * filter.high + 1.6 * air * hiss(noise(), 1500 + 1500 * t, 0.8).band) * rise * rise;
    });
}

Samples scrape(double ms, double from, double to) {
    Noise stone(43);
    Oscillator body(Saw);
    Filter dull;
    return draw(ms, [&](double t) {
        const double hz = sweep(from, to, t);
        dull(body(hz) * (0.5 + 0.5 * stone(hz * 6)) + 0.6 * stone(hz * 12), 900);
        return (dull.low - 0.08 * dull.high) * std::min(1.0, 4 * t) * std::min(1.0, 8 * (1 - t));
    });
}

// ---- Voices: a blip for each letter. The next one comes before it has faded, and none begins hard: both would rattle.

static double syllable(double t) {
    const double rise = std::min(1.0, 5 * t);
    // An S-shaped rise over the first fifth, level at both ends, under a straight fade: at t = 0.1
    // the rise gives 0.5 and the result is 0.45.
    return rise * rise * (3 - 2 * rise) * (1 - t);
}

Samples blip(double ms, Wave wave, double hz, double dark, double narrow) {
    Oscillator voice(wave);
    Filter mouth;
    return draw(ms, [&](double t) { return mouth(voice(hz), dark, narrow).low * syllable(t); });
}

Samples wah(double ms, double hz) {
    Oscillator voice(Saw);
    Filter mouth;
    return draw(ms, [&](double t) { return mouth(voice(hz), 400 + 1800 * std::sin(pi * t), 0.3).low * syllable(t); });
}

Samples radio(double ms, double hz) {
    Oscillator voice(P50);
    Filter low, high;
    return draw(ms, [&](double t) { return high(low(voice(hz), 2000).low, 500).high * syllable(t); });
}

}
