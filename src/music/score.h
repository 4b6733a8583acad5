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

std::vector<Note> read_part(const Song& song, const Part& part);
double hz_of(double pitch);

}
