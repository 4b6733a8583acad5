#pragma once
// Tunes as scores. A part is text: one sign an eighth note, `|` between bars.
//
//   A4 Bb3 F#5   a note            -    holds it        .   rests
//   A4+C5+E5     together          A4/B4  in the time of one sign, as many as there are
//   G#4>A4       with a grace note, gone at once; for a drum s>s, a flam
//   C5/-/D5 -/E5/-                  a triplet over two signs
//   1 2 3 4 ...  the tones of the bar's chord, counted upward; ' after one: an octave higher
//   %            (as a whole bar)  the bar before, once more
//
// The kit has a letter a drum: k kick, s snare, h hat, o open hat, t u high and low tom, c clap, x crash,
// b brush, w woodblock; `kh` strikes two at once. Text shorter than its section starts over, so one bar is
// enough for a steady beat. "=B" in place of a text stands for that of section B.
//
// The band seats itself: tune and bass in the middle, other lines to one side, chords to both. How loud a song comes
// out is its own level alone, so that of a part only counts against the others.
#include "runtime/sound.h"

namespace music {

enum Instrument { LEAD, SOFT, BELL, PLUCK, ORGAN, CHOIR, GRIT, BASS, REED, WHISTLE, GHOST, MALLET, KIT };

// How a bass that plays chords gets from one to the next: from a lullaby's, which takes a step into each new section,
// to that of a fight, which walks and leaps.
enum Bassline { STAYS, STEPS, WALKS, DRIVES };

constexpr int most_sections = 12;

struct Part {
    Instrument instrument;
    const char* sections[most_sections];  // one text for each letter of the form; left out: the one before; "": silent
    double level = 1;
    int octaves = 0;  // above what is written
};

struct Song {
    double tempo;      // quarter notes a minute
    double level = 0;  // dB by which it is louder or softer than most songs
    Bassline bass = STEPS;
    const char* form;  // the order in which the sections are played, such as "ABCB"
    int bars = 8;      // in each section
    const char* chords[most_sections];
    Part parts[10];

    int leads = 1;                        // so many of the first parts carry the tune
    double dynamics[most_sections] = {};  // dB by which each section is louder or softer
    int signs = 8;                        // eighth notes in a bar
    double swing = 0;                     // how late every second eighth comes, in eighths
    double room = 0.25;                   // how much of the big dark room is heard
    double echo = 0;                      // how loud each repeat comes back
    bool once = false;                    // ends in silence; others flow back into their beginning
    double ring = 0;                      // seconds left after the last bar to fade
    int transpose = 0;                    // in semitones
    double drift = 0;                     // semitones by which the last section goes out of tune, bit by bit
    int from = 1, to = 0;                 // the bars that are played; 0: up to the last

    constexpr int whole_bars() const {
        int sections = 0;
        while (form[sections]) ++sections;
        return sections * bars;
    }
    constexpr double seconds_per_sign() const { return 30 / tempo; }
    constexpr double seconds() const {
        return ((to ? to : whole_bars()) - from + 1) * signs * seconds_per_sign() + ring;
    }
    constexpr Song cut(int first, int last = 0) const {
        Song part = *this;
        part.from = first;
        part.to = last;
        return part;
    }
    constexpr Song transposed(int semitones) const {
        Song song = *this;
        song.transpose = semitones;
        return song;
    }
};

// All that the game plays, by name.
struct Title {
    Title(const char* name, const Song& song);
    const char* name;
    const Song* song;
};
const std::vector<Title>& all_songs();

// Throws std::invalid_argument when the score has a slip: a bar too long or short, an unknown sign.
std::unique_ptr<Stream> perform(const Song& song, bool looped = false);

}

// A sound that plays a song. The song must be a constexpr of its own.
#define TUNE(name, song)                                                                                 \
    const Sound name(#name, (song).seconds(), [](bool looped) { return music::perform(song, looped); }); \
    static const music::Title name##_title(#name, song)
