#pragma once
// The toy instruments of the band.
#include "music/song.h"

namespace music {

// Music is made in blocks of 1.5 ms; whatever changes slowly is looked at once a block.
constexpr size_t block_length = 64;
using Block = std::array<float, block_length>;

// One note while it sounds.
class Tone {
public:
    virtual ~Tone() = default;
    virtual bool next(Block& block) = 0;  // false once it has died away
};

// Its release rings on after the seconds for which it is held.
std::unique_ptr<Tone> sound_note(Instrument instrument, double hz, double seconds);
std::unique_ptr<Tone> strike(char drum);
double side_of(char drum);  // -1 is left, 1 right

}
