#pragma once
// From the text of a part to its notes.
#include "music/song.h"

namespace music {

struct Note {
    double start, length;  // in signs
    int pitch;             // in semitones, 69 is A4; for the kit the letter of the drum
    double level;
    bool of_chord;  // accompanies, and is no line of its own
};

struct Harmony {
    double start, length;    // in signs
    std::vector<int> tones;  // 0 is C in any octave
};

std::vector<Note> read_part(const Song& song, const Part& part);
void lead_the_bass(const Song& song, const std::vector<Note>& tune, std::vector<Note>& notes);
std::vector<Harmony> read_chords(const Song& song);
double hz_of(double pitch);

}
