#pragma once
// The families that effects are mixed from. Lengths are in ms, pitches in Hz; `from` and `to` are the ends of a sweep.
#include <initializer_list>
#include <string_view>

#include "music/synth.h"

namespace music {

// Things
Samples hop(double ms, double from, double to, double wobble_hz = 0);  // a pulse that fades in its last third
Samples whoosh(double ms, double from, double to);                     // noise through a narrow band
Samples tick(double ms, double hz);
Samples hiss(double ms, double hz, double falls = 3);
Samples thud(double ms, double from, double to);
Samples bursts(double ms, int count = 3, double every_ms = 40);  // something breaks
Samples tear(double ms, double from, double to);
Samples glass(double ms, double bend = 1, double late = 0.25);
Samples splat(double ms, double bright = 1, double belly = 1);
Samples raspberry(double ms);
Samples blast(double ms, double weight = 0.7);
Samples shot(double ms, double from, double to, double grit = 0);
Samples up_and_down(double ms, double from, double top, double to);
Samples beam(double ms, double from, double to);
Samples rainbow(double ms, int octaves, double semitones);
Samples bell(double hz, double seconds);           // a single ring
Samples chime(double ms, std::string_view notes);  // bells 70 ms apart, such as "C5 E5 - G5"
Samples buzz(double ms, double hz);
Samples steel(double ms);
Samples hum(double ms, double hz);
Samples scrape(double ms, double from, double to);
Samples grains(double ms, int count, double low, double high);  // twitter
Samples times(int count, double every_ms, const Samples& one, double change = 1);
Samples echoing(Samples one, double ms);  // a great impact and its tail, which has died away by then

// Throats
struct Vowel {
    double low, high;  // the two pitches at which a mouth rings
};
constexpr Vowel AH{800, 1250}, EH{430, 1900}, EE{290, 2300}, OH{460, 850}, OO{320, 680};

Samples growl(double ms, double from, double to, Vowel opens, Vowel closes, double rough = 55, double breath = 0.15);
Samples ha(double ms, double hz, Vowel vowel);
Samples laugh(int count, double every_ms, double hz, double falls, Vowel vowel = AH);
Samples whisper(double ms, Vowel opens, Vowel closes, double syllables = 0);
Samples wing_beats(double ms, int count);
Samples swell(double ms, std::initializer_list<const char*> notes, double bend = 1, double air = 0);  // a choir

// Voices, one blip a letter
Samples blip(double ms, Wave wave, double hz, double dark = 5000, double narrow = 1);
Samples wah(double ms, double hz);
Samples radio(double ms, double hz);

}
