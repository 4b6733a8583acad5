#pragma once
// The toy instruments of the band.
#include "music/song.h"

namespace music {

// Adds one note to the mix, from a sample on; its release may ring on after its length.
void sound_note(Instrument instrument, double hz, size_t start, double seconds, double level, Samples& mix);
void strike(char drum, size_t start, double level, Samples& mix);

}
