#pragma once
// Where sound goes: a device or a file. Each is told once a frame what plays, and never answers back.
#include <algorithm>
#include <cmath>
#include <cstdint>

#include "runtime/sound.h"

// How one copy of a sound stands in this frame. After the last three no more is told of it: music that was stopped
// rings out, and what has finished is played to its end.
struct SoundCue {
    enum State { running, paused, cut, stopped, finished };

    unsigned copy;
    const Sound* sound;
    bool looped;
    State state;
    double gain, pitch;

    bool operator==(const SoundCue&) const = default;
};

class SoundOutput {
public:
    virtual ~SoundOutput() = default;
    virtual void follow(const std::vector<SoundCue>& cues, double seconds) = 0;
};

std::unique_ptr<SoundOutput> open_sound_device();  // nothing where there is none
std::unique_ptr<SoundOutput> open_sound_file(const std::string& wav_file);

inline int16_t sixteen_bit(float sample) {
    return static_cast<int16_t>(std::clamp(sample, -1.0f, 1.0f) * 32767 + std::copysign(0.5f, sample));
}
