#pragma once
// Sounds by name. A Sound is a constant that knows how to make its samples. That happens beside the game, never in the
// frame, and only when somebody listens: an effect is made whole, a theme a little ahead of the ear.
#include <array>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// Mono, 44.1 kHz, -1 to 1.
using Samples = std::vector<float>;
constexpr int sample_rate = 44100;

struct Stereo {
    float left = 0, right = 0;
};

// A sound from its beginning on, piece by piece.
class Stream {
public:
    virtual ~Stream() = default;
    virtual size_t read(std::span<Stereo> piece) = 0;  // how much it filled: less than all only at its end
    virtual void go_round() = 0;                       // it has become a loop, and has no end any more
    // It was stopped, and its last samples were read but not heard: goes back to these, where nothing new begins and
    // what sounds dies away. False for what can simply be faded.
    virtual bool ring_out(size_t /*unheard*/) { return false; }
};

// Each call of play() takes one of these, at random unless it names one, so that a sound heard often does not tire.
using Pitches = std::array<float, 4>;  // zeros are left out; none at all means always the same

class Sound {
public:
    enum Kind { effect, theme };  // a theme is never the one to go when the voices run out
    Sound(const char* name, double seconds, Samples (*make)(), Kind kind = effect, Pitches pitches = {});
    Sound(const char* name, double seconds, std::unique_ptr<Stream> (*perform)(bool looped));  // a theme

    std::unique_ptr<Stream> open(bool looped = false) const;

    const char* name;
    double seconds;  // its exact length, known before it is rendered
    Kind kind;
    Pitches pitches;

private:
    Samples (*make)() = nullptr;
    std::unique_ptr<Stream> (*perform)(bool looped) = nullptr;
};

// One playing copy. Stays valid for ever; a finished one simply does not play any more.
struct Voice {
    unsigned id = 0;
};

struct Playing {
    double gain = 1, pitch = 1;
    int note = -1;  // which of the sound's pitches, from 0; beyond the last one it is the last
};

Voice play(const Sound& sound, Playing how = {});  // the same sound twice in one frame is one voice
Voice loop(const Sound& sound, Playing how = {});  // one that already loops, or a theme that plays, keeps its one copy
void stop(const Sound& sound);                     // all its copies; music rings out
void cut_off(const Sound& sound);                  // the same, where the sudden silence is the point
void stop(Voice voice);                            // this one; a loop ends with its last owner
void stop_all_sounds();
bool playing(const Sound& sound);  // also while it is paused
bool playing(Voice voice);
void set_gain(const Sound& sound, double gain);
void set_gain(Voice voice, double gain);
void pause_all_sounds();                // sounds started from now on play; only the paused ones are resumed
void resume_all_sounds();               // from where they stood
void set_master_volume(double volume);  // 0 to 1

const Sound* find_sound(std::string_view name);
std::vector<const Sound*> all_sounds();

// Loops and music: what sounds on until somebody ends it.
struct Lasting {
    const Sound* sound;
    bool looped;
    Playing how;
};
std::vector<Lasting> lasting_sounds();  // by name

// For whoever runs the game.
namespace sound_system {
void open();  // the default device; without one the game plays on silently and says so once
void close();
void record(const std::string& wav_file);  // mixes into a file instead, in step with the frames; close() completes it
void advance(double seconds);              // once a frame: what has played is counted here, not in the sound device
}
