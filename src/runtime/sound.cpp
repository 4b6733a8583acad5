#include "runtime/sound.h"

#include <AL/al.h>
#include <AL/alc.h>

#include <algorithm>
#include <cmath>
#include <condition_variable>
#include <cstdint>
#include <deque>
#include <fstream>
#include <iostream>
#include <map>
#include <memory>
#include <mutex>
#include <thread>

// What plays is decided by the books below, which only advance() moves on. The outputs, a sound device
// or a file, follow the books once a frame and never answer back: so a game without ears plays the same.

namespace {

constexpr int voices_at_once = 48;
constexpr size_t themes_kept = 12;

struct Copy {
    enum State { running, paused, stopped, finished };

    const Sound* sound;
    std::vector<unsigned> owners;  // the handles given out for it: one, or one for each owner of a loop
    bool looped;
    double gain, pitch;
    double varied;        // the pitch chosen for this copy
    unsigned long frame;  // in which it was started
    State state = running;
    double position = 0;  // in seconds

    // For the outputs.
    double cursor = 0;  // the sample at which it goes on
    double heard = -1;  // the gain it had when last mixed; below 0: never heard yet
    ALuint source = 0;

    bool alive() const { return state == running || state == paused; }
    bool owned_by(Voice voice) const { return std::find(owners.begin(), owners.end(), voice.id) != owners.end(); }
    double whole_pitch() const { return std::max(0.01, pitch * varied); }
};

std::vector<Copy> copies;  // the oldest first
unsigned last_voice = 0;
unsigned long frame = 0;
double master_volume = 1;

std::vector<const Sound*>& registry() {
    static std::vector<const Sound*> sounds;
    return sounds;
}

// A generator of its own: what is heard must not change what happens in the game.
double varied_pitch(const Sound& sound) {
    static uint32_t dice = 1;
    const auto count = std::count_if(sound.pitches.begin(), sound.pitches.end(), [](float p) { return p > 0; });
    if (count == 0) return 1;
    dice = dice * 1664525 + 1013904223;
    return sound.pitches[(dice >> 16) % static_cast<uint32_t>(count)];
}

int16_t sixteen_bit(double sample) { return static_cast<int16_t>(std::lround(std::clamp(sample, -1.0, 1.0) * 32767)); }

class Output {
public:
    virtual ~Output() = default;
    virtual void follow(double seconds) = 0;
    virtual void prepare(const Sound&) {}
};

// ---- a file

class Recorder : public Output {
public:
    explicit Recorder(const std::string& name) : file(name, std::ios::binary) {
        if (!file) std::cerr << "Cannot write the sound to " << name << "\n";
        write_header();
    }

    ~Recorder() override {
        file.seekp(0);
        write_header();
    }

    void follow(double seconds) override {
        clock += seconds;
        const auto count = static_cast<size_t>(std::llround(clock * sample_rate)) - written;
        mixed.assign(count, 0);
        for (auto& copy : copies) mix(copy);
        for (const float sample : mixed) write(sixteen_bit(sample * master_volume), 2);
        written += count;
    }

private:
    // The gain glides over the frame, and what was stopped or paused fades within it: nothing clicks.
    void mix(Copy& copy) {
        const bool leaves = copy.state == Copy::paused || copy.state == Copy::stopped;
        if (mixed.empty() || (leaves && copy.heard <= 0)) return;
        const Samples& samples = samples_of(*copy.sound);
        const double gain = leaves ? 0 : copy.gain, step = copy.whole_pitch();
        double level = copy.heard < 0 ? gain : copy.heard;
        const double glide = (gain - level) / static_cast<double>(mixed.size());
        double cursor = copy.cursor;
        for (float& sum : mixed) {
            if (copy.looped && cursor >= static_cast<double>(samples.size()))
                cursor -= static_cast<double>(samples.size());
            const auto at = static_cast<size_t>(cursor);
            if (at >= samples.size()) break;
            const float next = at + 1 < samples.size() ? samples[at + 1] : copy.looped ? samples[0] : 0;
            const double between = cursor - static_cast<double>(at);
            sum += static_cast<float>(level * (samples[at] + between * (next - samples[at])));
            cursor += step;
            level += glide;
        }
        if (!leaves) copy.cursor = cursor;
        copy.heard = gain;
    }

    const Samples& samples_of(const Sound& sound) {
        const auto [entry, is_new] = rendered.try_emplace(&sound);
        if (is_new) entry->second = sound.make();
        return entry->second;
    }

    void write(uint32_t value, int bytes) {
        for (int i = 0; i < bytes; ++i) file.put(static_cast<char>(value >> (8 * i)));
    }

    void write_header() {
        const auto bytes = static_cast<uint32_t>(written * 2);
        file << "RIFF";
        write(36 + bytes, 4);
        file << "WAVEfmt ";
        write(16, 4);
        write(1, 2);  // plain samples
        write(1, 2);  // mono
        write(sample_rate, 4);
        write(sample_rate * 2, 4);
        write(2, 2);
        write(16, 2);
        file << "data";
        write(bytes, 4);
    }

    std::ofstream file;
    std::map<const Sound*, Samples> rendered;
    Samples mixed;
    double clock = 0;
    size_t written = 0;
};

// ---- the sound device

// Renders sounds on its own thread, one after the other, and keeps them as buffers of the device.
class Renderer {
public:
    Renderer() : worker([this] { work(); }) {}

    ~Renderer() {
        {
            const std::lock_guard lock(mutex);
            closing = true;
        }
        changed.notify_one();
        worker.join();
        for (const auto& [sound, buffer] : buffers) alDeleteBuffers(1, &buffer);
    }

    // 0 until it is ready. What must be heard now overtakes what was only prepared.
    ALuint buffer(const Sound& sound) { return ask(sound, true); }
    void prepare(const Sound& sound) { ask(sound, false); }

    // A theme weighs megabytes, so only the last few that were played stay.
    void played(const Sound& theme) {
        std::erase(themes, &theme);
        themes.push_back(&theme);
        if (themes.size() <= themes_kept) return;
        const std::lock_guard lock(mutex);
        const auto oldest = buffers.find(themes.front());
        alGetError();
        alDeleteBuffers(1, &oldest->second);
        if (alGetError() != AL_NO_ERROR) return;  // it still sounds
        buffers.erase(oldest);
        themes.erase(themes.begin());
    }

private:
    ALuint ask(const Sound& sound, bool now) {
        const std::lock_guard lock(mutex);
        auto [entry, queued] = buffers.try_emplace(&sound, 0);
        if (now && !queued) queued = std::erase(queue, &sound) > 0;
        if (queued) {
            queue.insert(now ? queue.begin() : queue.end(), &sound);
            changed.notify_one();
        }
        return entry->second;
    }

    void work() {
        std::unique_lock lock(mutex);
        for (;;) {
            changed.wait(lock, [this] { return closing || !queue.empty(); });
            if (closing) return;
            const Sound* sound = queue.front();
            queue.pop_front();
            lock.unlock();
            const ALuint buffer = render(*sound);
            lock.lock();
            buffers[sound] = buffer;
        }
    }

    static ALuint render(const Sound& sound) {
        const Samples samples = sound.make();
        std::vector<int16_t> data(samples.size());
        std::transform(samples.begin(), samples.end(), data.begin(), sixteen_bit);
        ALuint buffer = 0;
        alGenBuffers(1, &buffer);
        alBufferData(buffer, AL_FORMAT_MONO16, data.data(), static_cast<ALsizei>(data.size() * 2), sample_rate);
        return buffer;
    }

    std::mutex mutex;
    std::condition_variable changed;
    std::map<const Sound*, ALuint> buffers;
    std::deque<const Sound*> queue;
    std::vector<const Sound*> themes;  // the last one played at the end
    bool closing = false;
    std::thread worker;
};

class Device : public Output {
public:
    static std::unique_ptr<Device> open() {
        ALCdevice* device = alcOpenDevice(nullptr);
        ALCcontext* context = device ? alcCreateContext(device, nullptr) : nullptr;
        if (context && alcMakeContextCurrent(context)) return std::unique_ptr<Device>(new Device(device, context));
        if (context) alcDestroyContext(context);
        if (device) alcCloseDevice(device);
        return nullptr;
    }

    ~Device() override {
        for (auto& copy : copies) copy.source = 0;
        alDeleteSources(static_cast<ALsizei>(sources.size()), sources.data());
        renderer.reset();
        alcMakeContextCurrent(nullptr);
        alcDestroyContext(context);
        alcCloseDevice(device);
    }

    void prepare(const Sound& sound) override { renderer->prepare(sound); }

    void follow(double) override {
        alListenerf(AL_GAIN, static_cast<float>(master_volume));
        for (auto& copy : copies) {
            if (copy.state == Copy::running && !copy.source)
                start(copy);
            else if (copy.state == Copy::running)
                tune(copy);
            else if (copy.source)
                release(copy);
        }
        for (auto& leaving : fading)
            if (--leaving.frames == 0) {
                alSourceStop(leaving.source);
                alSourcei(leaving.source, AL_BUFFER, 0);
            }
        std::erase_if(fading, [](const Leaving& leaving) { return leaving.frames <= 0; });
    }

private:
    struct Leaving {
        ALuint source;
        int frames;
    };

    Device(ALCdevice* device, ALCcontext* context) : device(device), context(context) {}

    void start(Copy& copy) {
        const ALuint buffer = renderer->buffer(*copy.sound);
        if (!buffer || !(copy.source = free_source())) return;
        alSourcei(copy.source, AL_BUFFER, static_cast<ALint>(buffer));
        alSourcei(copy.source, AL_LOOPING, copy.looped);
        alSourcei(copy.source, AL_SAMPLE_OFFSET, static_cast<ALint>(copy.cursor));
        tune(copy);
        alSourcePlay(copy.source);
        if (copy.sound->kind == Sound::theme) renderer->played(*copy.sound);
    }

    static void tune(const Copy& copy) {
        alSourcef(copy.source, AL_GAIN, static_cast<float>(copy.gain));
        alSourcef(copy.source, AL_PITCH, static_cast<float>(copy.whole_pitch()));
    }

    // A sound that has ended in the books plays out; others fade for a few frames, since cutting them clicks.
    void release(Copy& copy) {
        if (copy.state != Copy::finished) {
            ALint state = 0, offset = 0;
            alGetSourcei(copy.source, AL_SOURCE_STATE, &state);
            alGetSourcei(copy.source, AL_SAMPLE_OFFSET, &offset);
            copy.cursor = state == AL_PLAYING ? offset : copy.position * sample_rate;  // the device may be ahead
            alSourcef(copy.source, AL_GAIN, 0);
            fading.push_back({copy.source, 4});
        }
        copy.source = 0;
    }

    ALuint free_source() {
        for (const ALuint source : sources) {
            const bool taken = std::any_of(copies.begin(), copies.end(), [&](auto& c) { return c.source == source; });
            ALint state = AL_STOPPED;
            alGetSourcei(source, AL_SOURCE_STATE, &state);
            if (!taken && state != AL_PLAYING) return source;
        }
        ALuint source = 0;
        alGetError();
        alGenSources(1, &source);
        if (alGetError() != AL_NO_ERROR) return 0;
        sources.push_back(source);
        return source;
    }

    ALCdevice* device;
    ALCcontext* context;
    std::vector<ALuint> sources;
    std::vector<Leaving> fading;
    std::unique_ptr<Renderer> renderer = std::make_unique<Renderer>();
};

std::unique_ptr<Output> output;

// ---- the books

// Effects make room for whatever comes; only a theme may push a loop out; nothing pushes a theme out.
bool make_room(const Sound& newcomer) {
    if (std::count_if(copies.begin(), copies.end(), [](auto& c) { return c.alive(); }) < voices_at_once) return true;
    const auto oldest = [](bool looped) {
        return std::find_if(copies.begin(), copies.end(), [&](auto& copy) {
            return copy.alive() && copy.sound->kind == Sound::effect && copy.looped == looped;
        });
    };
    auto leaves = oldest(false);
    if (leaves == copies.end() && newcomer.kind == Sound::theme) leaves = oldest(true);
    if (leaves == copies.end()) return false;
    leaves->state = Copy::stopped;
    return true;
}

Voice start(const Sound& sound, Playing how, bool looped) {
    const Voice voice{++last_voice};
    if (make_room(sound))
        copies.push_back({&sound, {voice.id}, looped, how.gain, how.pitch, varied_pitch(sound), frame});
    return voice;
}

template <class Matches, class Action>
void each(Matches matches, Action action) {
    for (auto& copy : copies)
        if (copy.alive() && matches(copy)) action(copy);
}

auto is(const Sound& sound) {
    return [&sound](const Copy& copy) { return copy.sound == &sound; };
}

auto is(Voice voice) {
    return [voice](const Copy& copy) { return copy.owned_by(voice); };
}

auto any = [](const Copy&) { return true; };

template <class Matches>
bool alive(Matches matches) {
    return std::any_of(copies.begin(), copies.end(), [&](auto& copy) { return copy.alive() && matches(copy); });
}

}

Sound::Sound(const char* name, double seconds, Samples (*make)(), Kind kind, Pitches pitches)
    : name(name), seconds(seconds), make(make), kind(kind), pitches(pitches) {
    registry().push_back(this);
}

Voice play(const Sound& sound, Playing how) {
    for (auto& copy : copies)
        if (copy.sound == &sound && copy.state == Copy::running && !copy.looped && copy.frame == frame) {
            copy.gain = std::max(copy.gain, how.gain);
            return {copy.owners.front()};
        }
    return start(sound, how, false);
}

Voice loop(const Sound& sound, Playing how) {
    for (auto& copy : copies)
        if (copy.sound == &sound && copy.alive() && copy.looped) {
            copy.state = Copy::running;
            copy.gain = how.gain;
            copy.pitch = how.pitch;
            copy.owners.push_back(++last_voice);
            return {last_voice};
        }
    return start(sound, how, true);
}

void stop(const Sound& sound) {
    each(is(sound), [](Copy& copy) { copy.state = Copy::stopped; });
}

void stop(Voice voice) {
    each(is(voice), [&](Copy& copy) {
        std::erase(copy.owners, voice.id);
        if (copy.owners.empty()) copy.state = Copy::stopped;
    });
}

void stop_all_sounds() {
    each(any, [](Copy& copy) { copy.state = Copy::stopped; });
}

bool playing(const Sound& sound) { return alive(is(sound)); }
bool playing(Voice voice) { return alive(is(voice)); }

void set_gain(const Sound& sound, double gain) {
    each(is(sound), [&](Copy& copy) { copy.gain = std::max(0.0, gain); });
}

void set_gain(Voice voice, double gain) {
    each(is(voice), [&](Copy& copy) { copy.gain = std::max(0.0, gain); });
}

void set_pitch(Voice voice, double pitch) {
    each(is(voice), [&](Copy& copy) { copy.pitch = pitch; });
}

void pause_all_sounds() {
    each(any, [](Copy& copy) { copy.state = Copy::paused; });
}

void resume_all_sounds() {
    each(any, [](Copy& copy) { copy.state = Copy::running; });
}

void set_master_volume(double volume) { master_volume = std::clamp(volume, 0.0, 1.0); }

const Sound* find_sound(std::string_view name) {
    const auto& sounds = registry();
    const auto found = std::find_if(sounds.begin(), sounds.end(), [&](auto* sound) { return sound->name == name; });
    return found == sounds.end() ? nullptr : *found;
}

std::vector<const Sound*> all_sounds() { return registry(); }

void sound_system::open() {
    close();
    output = Device::open();
    if (!output) {
        std::cerr << "No sound device found: the game plays on silently.\n";
        return;
    }
    for (const Sound* sound : registry())
        if (sound->kind == Sound::effect) output->prepare(*sound);
}

void sound_system::record(const std::string& wav_file) {
    close();
    output = std::make_unique<Recorder>(wav_file);
}

void sound_system::close() {
    output.reset();
    copies.clear();
}

void sound_system::advance(double seconds) {
    for (auto& copy : copies) {
        if (copy.state != Copy::running) continue;
        constexpr double rounding = 1e-9;
        copy.position += seconds * copy.whole_pitch();
        if (copy.position < copy.sound->seconds - rounding) continue;
        if (copy.looped)
            copy.position = std::fmod(copy.position, copy.sound->seconds);
        else
            copy.state = Copy::finished;
    }
    if (output) output->follow(seconds);
    std::erase_if(copies, [](const Copy& copy) { return !copy.alive(); });
    ++frame;
}

void sound_system::prepare(const Sound& sound) {
    if (output) output->prepare(sound);
}
