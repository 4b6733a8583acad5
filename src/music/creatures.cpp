// All that has a throat: demons, officers, laughter, and the blips that speak for everybody's letters.
#include "music/instruments.h"
#include "music/recipes.h"
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

struct Vowel {
    double low, high;  // the two pitches at which a mouth rings
};
constexpr Vowel A{800, 1250}, E{430, 1900}, I{290, 2300}, O{460, 850}, U{320, 680};

class Throat {
public:
    double operator()(double sample, Vowel from, Vowel to, double t) {
        first(sample, from.low + (to.low - from.low) * t, 0.14);
        second(sample, from.high + (to.high - from.high) * t, 0.12);
        return first.band + 0.7 * second.band;
    }

private:
    Filter first, second;
};

double swing(double hz, double seconds) { return sine(static_cast<float>(hz * seconds)); }

// ---- GROWL: a rough saw through a mouth that moves

Samples growl(double ms, double from, double to, Vowel opens, Vowel closes, double rough = 55, double breath = 0.15) {
    Oscillator cords(Saw);
    Noise air(29);
    Throat throat;
    return draw(ms, [&](double t) {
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
        const double voice = cords(hz * (1.12 - 0.3 * t)) * std::min(1.0, 6 * t);
        return throat(voice + 0.7 * air() * std::exp(-9 * t), vowel, vowel, t) * (1 - t) * (1 - t);
    });
}

Samples laugh(int count, double every_ms, double hz, double falls, Vowel vowel = A) {
    Samples all;
    for (int i = 0; i < count; ++i) all = mix(all, ha(every_ms, hz * std::pow(falls, i), vowel), i * every_ms);
    return all;
}

Samples whisper(double ms, Vowel opens, Vowel closes, double syllables = 0) {
    Noise air(31);
    Throat throat;
    return draw(ms, [&](double t) {
        const double spoken = syllables > 0 ? std::fabs(swing(syllables / 2, t)) : 1;
        return throat(air(), opens, closes, t) * spoken * std::min(1.0, 8 * t) * (1 - t);
    });
}

Samples wing_beats(double ms, int count) {
    Noise air(37);
    Filter wing;
    return draw(ms, [&](double t) {
        const double beat = std::fmod(t * count, 1);
        return wing(air(), 250 + 500 * beat, 0.5).low * std::sin(pi * beat) * std::sin(pi * beat);
    });
}

// ---- SWELL: a choir on notes that lie too close, its filter opening

Samples swell(double ms, std::initializer_list<const char*> notes, double bend = 1, double air = 0) {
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
    size_t i = 0;
    return draw(ms, [&](double t) {
        const double rise = std::min(1.0, 1.6 * t) * std::min(1.0, 5 * (1 - t));
        const double choir = all.empty() ? 0 : all[i++];
        return (filter(choir, 250 + 1800 * t * t).low + air * hiss(noise(), 2500 + 1500 * t).high) * rise * rise;
    });
}

Samples scrape(double ms, double from, double to) {
    Noise stone(43);
    Oscillator body(Saw);
    Filter dull;
    return draw(ms, [&](double t) {
        const double hz = sweep(from, to, t);
        return dull(body(hz) * (0.5 + 0.5 * stone(hz * 6)) + 0.6 * stone(hz * 12), 900).low * std::min(1.0, 4 * t) *
               std::min(1.0, 8 * (1 - t));
    });
}

// ---- Voices: one blip a letter

Samples blip(double ms, Wave wave, double hz, double dark = 5000, double narrow = 1) {
    Oscillator voice(wave);
    Filter mouth;
    return draw(ms, [&](double t) { return mouth(voice(hz), dark, narrow).low * (1 - t); });
}

Samples wah(double ms, double hz) {
    Oscillator voice(Saw);
    Filter mouth;
    return draw(ms, [&](double t) { return mouth(voice(hz), 400 + 1800 * std::sin(pi * t), 0.3).low * (1 - t * t); });
}

Samples radio(double ms, double hz) {
    Oscillator voice(P50);
    Filter low, high;
    return draw(ms, [&](double t) { return high(low(voice(hz), 2000).low, 500).high * (1 - t); });
}

}

EFFECT(battleroar, 900, loud, growl(ms, 130, 70, A, O));
EFFECT(demonpain1, 250, normal, growl(ms, 210, 130, A, E));
EFFECT(demonpain2, 320, normal, growl(ms, 180, 105, O, A));
EFFECT(demonpain3, 400, normal, growl(ms, 150, 85, E, U));
EFFECT(snd_demonhurt2, 250, normal, growl(ms, 200, 140, A, O, 45));
EFFECT(snd_demonhurt3, 280, normal, growl(ms, 185, 125, E, A, 48));
EFFECT(snd_demonhurt4, 310, normal, growl(ms, 170, 112, O, A, 51));
EFFECT(snd_demonhurt5, 340, normal, growl(ms, 156, 100, I, E, 54));
EFFECT(snd_demonhurt6, 370, normal, growl(ms, 143, 90, A, U, 57));
EFFECT(snd_demonhurt7, 400, normal, growl(ms, 131, 80, U, A, 60));
EFFECT(snd_demonhurt8, 425, normal, growl(ms, 120, 72, E, O, 65));
EFFECT(snd_demonhurt9, 450, normal, growl(ms, 110, 64, O, U, 70));
EFFECT(snd_demondeath, 1600, normal, growl(ms, 190, 38, A, U));
EFFECT(snd_icebossdefeat, 900, normal, mix(growl(ms, 150, 60, O, I), scrape(ms, 1400, 500), 0, 0.3));
EFFECT(snd_taunt, 400, normal, mix(growl(190, 330, 360, I, A, 20, 0), growl(200, 275, 260, I, A, 20, 0), 200));
EFFECT(snd_demonbosslaugh, 1000, normal, laugh(5, 200, 130, 0.95));
EFFECT(snd_vuntgenolaugh, 750, normal, laugh(5, 150, 620, 0.97, E));
EFFECT(snd_brokelaugh, 800, normal, laugh(5, 160, 620, 0.78, E));
EFFECT(officerdamage1, 130, normal, growl(ms, 230, 150, U, O, 25, 0.3));
EFFECT(officerdamage2, 140, normal, growl(ms, 205, 140, O, U, 25, 0.3));
EFFECT(officerdamage3, 150, normal, growl(ms, 250, 160, O, O, 25, 0.3));
EFFECT(officerdamage4, 160, normal, growl(ms, 190, 120, U, U, 25, 0.3));
EFFECT(snd_sheriffdeath, 1300, normal, mix(whisper(ms, A, U), growl(700, 150, 80, A, U, 20, 0), 0, 0.5));
EFFECT(snd_thirsty, 1500, normal, whisper(ms, I, E, 5));
EFFECT(snd_earra, 1000, loud, growl(ms, 170, 110, E, A, 70));
EFFECT(snd_bluedemonfly, 600, normal, wing_beats(ms, 3));

EFFECT(snd_demonhaze, 1800, normal, swell(ms, {"A2", "Bb2", "E3", "F3"}));
EFFECT(snd_demoniccharge, 1200, normal, swell(ms, {"A2", "C3", "E3"}, 1.4142));
EFFECT(snd_demonoriginspawn, 1400, normal, swell(ms, {"D2", "A2", "Bb2", "C#3"}, 0.94));
EFFECT(redcrossspawn, 500, normal, swell(ms, {"F3", "B3", "C4"}, 1.2));
EFFECT(redauracapture, 1600, normal, swell(ms, {"A2", "Eb3", "E3", "Bb3"}, 1.12, 0.1));
SIGNAL(snd_redroom_enter, 1200, normal, mix(swell(ms, {"A2", "E3", "F3"}), bell(note_hz("A4"), 0.9), 250, 1.5));
EFFECT(snd_reddust, 600, normal, swell(ms, {"E3", "F3"}, 1, 1.5));
EFFECT(snd_sulfur, 2000, normal, swell(ms, {"D2", "Eb2"}, 1, 2));
SIGNAL(snd_emeraldportal, 6000, normal, swell(ms, {"C3", "G3", "D4", "A4", "E5"}));
EFFECT(snd_doodadrise, 700, normal, scrape(ms, 60, 180));
EFFECT(snd_doodadleave, 700, normal, reversed(scrape(ms, 60, 180)));

// The pitches are steps from the written note to the others that a voice wanders over.
constexpr Pitches steady{};
EFFECT_OF(so_vuntarichat, 30, normal, (Pitches{1, 1.1892f}), blip(ms, Triangle, note_hz("A4"), 2500));
EFFECT_OF(so_demonqueenchat, 45, normal, (Pitches{1, 0.7937f, 1.2599f}),
          mix(blip(ms, P12, note_hz("A3")), blip(ms, P12, note_hz("A2")), 0, 0.7));
EFFECT_OF(so_yellowdevil, 40, normal, (Pitches{1, 1.1892f}), wah(ms, note_hz("E3")));
EFFECT_OF(so_majordomochat, 40, normal, (Pitches{1, 1.1892f}),
          mix(blip(10, P25, note_hz("E4"), 1800, 0.3), blip(30, P25, note_hz("D4"), 1800, 0.3), 10));
EFFECT_OF(so_yellowandmajor, 40, normal, (Pitches{1, 1.1892f}),
          mix(wah(ms, note_hz("E3")), blip(ms, P25, note_hz("D4"), 1800, 0.3)));
EFFECT_OF(so_officerchat, 30, normal, steady, radio(ms, note_hz("G3")));
EFFECT_OF(so_revedarachat, 25, quiet, steady, bell(note_hz("E6"), 0.06));
EFFECT_OF(so_chat, 30, normal, steady, blip(ms, P25, note_hz("C5")));
EFFECT_OF(so_chat_low, 40, normal, steady, blip(ms, P25, note_hz("C3")));
EFFECT_OF(so_generic, 30, normal, steady, blip(ms, Sine, 800));
EFFECT_OF(snd_head, 40, normal, steady, mix(blip(ms, P50, note_hz("A2")), blip(5, P50, 2400)));
