#include "music/families.h"

namespace music {

static double fade(double t, double speed) { return std::exp(-speed * t) * (1 - t); }

// ---- HOP: a rising pulse that fades in its last third

Samples hop(double ms, double from, double to, double wobble_hz) {
    Oscillator voice(P25);
    Filter soft;  // heard a thousand times an hour
    return draw(ms, [&](double t) {
        const double wobble = wobble_hz > 0 ? 0.1 * sine(static_cast<float>(wobble_hz * t * ms / 1000)) : 0;
        const double hz = sweep(from, to, t) * (1 + wobble);
        return soft(voice(hz), std::max(2400.0, 4 * hz)).low * std::min(1.0, 3 * (1 - t));
    });
}

// ---- WHOOSH: noise through a narrow band that sweeps

Samples whoosh(double ms, double from, double to) {
    Noise noise;
    Filter band;
    return draw(ms, [&](double t) {
        return band(noise(), sweep(from, to, t), 0.25).band * std::min(1.0, 5 * t) * (1 - t) * (1 - t);
    });
}

Samples tick(double ms, double hz) {
    Oscillator voice(P50);
    return draw(ms, [&](double t) { return voice(hz) * fade(t, 3); });
}

Samples hiss(double ms, double hz, double falls) {
    Noise noise;
    Filter filter;
    return draw(ms, [&](double t) { return filter(noise(), hz).high * fade(t, falls); });
}

// ---- THUD: a falling sine with a noise click in front. The deeper it falls, the more it gets of the octave above and
// of dust, or small speakers would only click.

Samples thud(double ms, double from, double to) {
    Oscillator body(Sine), octave(Sine);
    Noise noise(3);
    Filter dull;
    const double deep = std::clamp((65 - to) / 30, 0.0, 1.0);
    const Samples low = draw(ms, [&](double t) {
        const double hz = sweep(from, to, std::sqrt(t));
        return pressed(body(hz) + 1.5 * deep * octave(2.1 * hz) * (1 - t), 3) * fade(t, 2 + deep);
    });
    return mix(low,
               draw(15 + 0.3 * deep * ms, [&](double t) { return 0.8 * dull(noise(), 3200).low * fade(t, 2 * deep); }));
}

// ---- BREAK: bursts of noise, each coarser than the last

Samples bursts(double ms, int count, double every_ms) {
    Samples all;
    for (int i = 0; i < count; ++i) {
        Noise noise(static_cast<uint32_t>(i + 7));
        const double left = ms - i * every_ms, clock = sweep(4000, 800, count > 1 ? i / (count - 1.0) : 0);
        all = mix(all, draw(left, [&](double t) { return noise(clock * (1 - 0.5 * t)) * fade(t, 7); }), i * every_ms,
                  1 - 0.15 * i);
    }
    return all;
}

Samples tear(double ms, double from, double to) {
    Oscillator saw(Saw);
    Noise noise(5);
    return draw(ms, [&](double t) { return saw(sweep(from, to, t)) * (0.6 + 0.4 * noise(220)) * fade(t, 1.5); });
}

// ---- GLASS: six sines in odd ratios, starting at random

Samples glass(double ms, double bend, double late) {
    static const double partials[] = {1800, 2417, 3109, 4021, 5143, 6200};
    Noise chance(11);
    Samples all;
    for (const double hz : partials) {
        const double start = late * ms * std::fabs(chance());
        Oscillator voice(Sine);
        all = mix(all, draw(ms - start, [&](double t) { return voice(hz * std::pow(bend, t)) * fade(t, 5); }), start);
    }
    return all;
}

// ---- SPLAT: wet noise under a closing filter, and a wobbling belly

Samples splat(double ms, double bright, double belly) {
    Noise noise(13);
    Filter wet;
    Oscillator body(Sine);
    return draw(ms, [&](double t) {
        const double wobble = 1 + 0.25 * sine(static_cast<float>(10 * t * ms / 1000));
        wet(noise(), bright * sweep(1400, 200, t) * wobble, 0.6);
        return (2 * wet.low - 0.04 * wet.high + belly * body(sweep(240, 80, t) * wobble)) * fade(t, 2);
    });
}

Samples raspberry(double ms) {
    Oscillator lips(Saw);
    Filter mouth;
    return draw(ms, [&](double t) {
        const double flap = 0.5 + 0.5 * sine(static_cast<float>(30 * t * ms / 1000));
        return mouth(lips(sweep(150, 85, t)), 700, 0.5).low * flap * flap * fade(t, 1);
    });
}

// ---- BLAST: noise under a falling filter over a low sine, both overdriven, and debris. Most of it lies where small
// speakers can still play it.

Samples blast(double ms, double weight) {
    Noise noise(17), stones(18);
    Filter air;
    Oscillator body(Sine);
    return draw(ms, [&](double t) {
        const double roar = 2.4 * air(noise(), sweep(6000, 260, std::sqrt(t))).low;
        const double debris = 0.35 * stones(sweep(3000, 500, t)) * std::min(1.0, 6 * t);
        return pressed(roar + debris + weight * body(sweep(150, 36, std::sqrt(t))), 3) * fade(t, 2.5);
    });
}

// ---- SHOT: a thin pulse that falls fast

Samples shot(double ms, double from, double to, double grit) {
    Oscillator voice(P12);
    Noise noise(19);
    return draw(
        ms, [&](double t) { return voice(sweep(from, to, std::sqrt(t))) * (1 - grit + grit * noise(1500)) * (1 - t); });
}

// ---- BEAM: two saws a little apart, trembling

Samples beam(double ms, double from, double to) {
    Oscillator one(Saw), two(Saw, 0.4);
    Filter soft;
    return draw(ms, [&](double t) {
        const double hz = sweep(from, to, t), tremble = 0.7 + 0.3 * sine(static_cast<float>(24 * t * ms / 1000));
        const double open = std::min(1.0, 12 * t) * std::min(1.0, 5 * (1 - t));
        soft(one(hz * 1.0052) + two(hz / 1.0052), std::max(1800.0, 4 * hz));
        return (soft.low - 0.1 * soft.high) * tremble * open;
    });
}

// A chord of beams, from C upward, that rises by `semitones`.
Samples rainbow(double ms, int octaves, double semitones) {
    Samples all;
    for (int octave = 0; octave < octaves; ++octave)
        for (const int tone : {0, 4, 7}) {
            const double hz = 261.63 * std::exp2(octave + tone / 12.0);
            all = mix(all, beam(ms, hz, hz * std::exp2(semitones / 12)));
        }
    return all;
}

// ---- CHIME: bells, 70 ms apart

Samples bell(double hz, double seconds) {
    Oscillator body(Sine), rim(Sine), glint(Sine);
    const double over = hz * 3.01 < 0.45 * sample_rate ? 0.24 : 0, glints = hz * 9.2 < 0.3 * sample_rate ? 0.08 : 0;
    return draw(seconds * 1000, [&](double t) {
        const double ends = std::min({1.0, t * seconds / 0.002, (1 - t) * seconds / 0.04});
        return ends * (0.75 * body(hz) * std::exp(-4 * t) + over * rim(hz * 3.01) * std::exp(-9 * t) +
                       glints * glint(hz * 9.2) * std::exp(-30 * t));
    });
}

Samples chime(double ms, std::string_view notes) {
    Samples all;
    for (double at = 0; !notes.empty(); at += 70) {
        const size_t end = std::min(notes.find(' '), notes.size());
        const std::string_view note = notes.substr(0, end);
        if (note != "-") all = mix(all, bell(note_hz(note), (ms - at) / 1000), at);
        notes.remove_prefix(std::min(end + 1, notes.size()));
    }
    return all;
}

// ---- BUZZ: two pulses a semitone apart, chopped

Samples buzz(double ms, double hz) {
    Oscillator one(P50), two(P50);
    return draw(ms, [&](double t) {
        const double chopped = std::fmod(30 * t * ms / 1000, 1) < 0.6 ? 1 : 0.15;
        return (one(hz) + two(hz * 1.0595)) * chopped * std::min(1.0, 8 * (1 - t));
    });
}

// ---- Steel, stone, and things that repeat

Samples steel(double ms) {
    Oscillator one(Sine), two(Sine), three(Sine), edge(Sine), spark(Sine);
    return draw(ms, [&](double t) {
        return (one(410) + 0.8 * two(633) + 0.6 * three(977)) * fade(t, 4) +
               (0.25 * edge(3170) + 0.2 * spark(7350)) * fade(t, 12);
    });
}

Samples hum(double ms, double hz) {
    Oscillator one(Triangle), two(P25);
    return draw(
        ms, [&](double t) { return (one(hz) + 0.15 * two(hz)) * std::min(1.0, 6 * t) * std::min(1.0, 6 * (1 - t)); });
}

Samples times(int count, double every_ms, const Samples& one, double change) {
    Samples all;
    double gain = 1;
    for (int i = 0; i < count; ++i, gain *= change) all = mix(all, one, i * every_ms, gain);
    return all;
}

// Eight walls, each of which sends what it hears on to all of them, a little duller. What is low stays dry, or the room
// would boom.
Samples echoing(Samples one, double ms) {
    struct Wall {
        double away_ms;
        Samples air{};
        size_t at = 0;
        double kept = 0, dull = 0;
    };
    Wall walls[] = {{23.9}, {29.3}, {34.7}, {38.1}, {43.9}, {48.3}, {53.7}, {59.9}};
    for (Wall& wall : walls) {
        wall.air.resize(static_cast<size_t>(wall.away_ms * sample_rate / 1000));
        wall.kept = std::exp(-7 * wall.away_ms / ms);
    }
    Filter thin;
    one.resize(static_cast<size_t>(std::lround(ms * sample_rate / 1000)));
    for (float& sample : one) {
        const double sent = thin(sample, 250, 1.5).high;
        double heard = 0;
        for (const Wall& wall : walls) heard += wall.air[wall.at];
        for (Wall& wall : walls) {
            float& echo = wall.air[wall.at];
            wall.dull += 0.5 * (heard / 4 - echo - wall.dull);
            echo = static_cast<float>(sent + wall.kept * wall.dull);
            if (++wall.at == wall.air.size()) wall.at = 0;
        }
        sample += static_cast<float>(0.14 * heard);
    }
    return one;
}

Samples grains(double ms, int count, double low, double high) {
    Noise chance(23);
    Samples all;
    const double every = ms / count;
    for (int i = 0; i < count; ++i) {
        const double hz = low + (high - low) * std::fabs(chance());
        all = mix(all, hop(every * 0.9, hz, hz * 1.12), i * every);
    }
    return all;
}

Samples up_and_down(double ms, double from, double top, double to) {
    Oscillator voice(P12);
    return draw(ms, [&](double t) {
        return voice(t < 0.35 ? sweep(from, top, t / 0.35) : sweep(top, to, (t - 0.35) / 0.65)) * (1 - t * t);
    });
}

}
