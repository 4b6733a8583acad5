// The sound device. A thread of its own makes what plays, a third of a second ahead of the ear; the device mixes it.
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <AL/efx.h>

#include <chrono>
#include <condition_variable>
#include <map>
#include <mutex>
#include <thread>
#include <utility>

#include "runtime/sound_output.h"

namespace {

using namespace std::chrono_literals;
using Clock = std::chrono::steady_clock;

constexpr int pieces_ahead = 8;
constexpr size_t piece_length = 2048;
constexpr size_t most_channels = 128;  // more than anybody can tell apart; for twice as many it takes more memory
constexpr auto longest_nap = 40ms;     // the music goes on while a frame hangs
constexpr auto fade_time = 70ms;       // the device glides to a gain of 0; cutting a sound off would click
constexpr size_t fade_in = 500;        // samples, for what takes the place of another
constexpr auto until_next_try = 2s;    // to find the sound server again

// Breaks when the sound server goes away.
class Connection {
public:
    Connection() {
        // The limiter turns the sum down for a moment where it would clip. Sends to effects would only take memory.
        const ALCint wishes[] = {
            ALC_MAX_AUXILIARY_SENDS, 0, ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, ALC_FREQUENCY, sample_rate, 0};
        device = alcOpenDevice(nullptr);
        if (device) context = alcCreateContext(device, wishes);
        alcMakeContextCurrent(context);
    }
    Connection(const Connection&) = delete;

    ~Connection() {
        alcMakeContextCurrent(nullptr);
        if (context) alcDestroyContext(context);
        if (device) alcCloseDevice(device);
    }

    bool stands() const {
        ALCint connected = context != nullptr;
        if (context) alcGetIntegerv(device, ALC_CONNECTED, 1, &connected);
        return connected;
    }

private:
    ALCdevice* device = nullptr;
    ALCcontext* context = nullptr;
};

// One copy of a sound on its way into the device.
class Channel {
public:
    Channel(std::unique_ptr<Stream> opened, size_t fade) : stream(std::move(opened)), rises_for(fade) {
        alGenSources(1, &source);
        alGenBuffers(pieces_ahead, buffers);
        idle.assign(std::begin(buffers), std::end(buffers));
        alSourcei(source, AL_DIRECT_CHANNELS_SOFT, AL_TRUE);  // each ear gets its own side, untouched
        alSourcef(source, AL_MAX_GAIN, 4);
    }
    Channel(const Channel&) = delete;

    ~Channel() {
        alDeleteSources(1, &source);
        alDeleteBuffers(pieces_ahead, buffers);
    }

    void follow(const SoundCue& cue) {
        if (state != SoundCue::paused && cue.state == SoundCue::paused)
            paused_at = sounds() ? ask(AL_SAMPLE_OFFSET) : -1;
        const bool resumes =
            state == SoundCue::paused && (cue.state == SoundCue::running || cue.state == SoundCue::finished);
        state = cue.state;
        if (cue.looped && stream) stream->go_round();
        last_cue = Clock::now();
        alSourcef(source, AL_GAIN, audible() ? static_cast<float>(cue.gain) : 0);
        alSourcef(source, AL_PITCH, static_cast<float>(cue.pitch));
        // Paused, it has run on unheard through the pieces it had, and these are still there.
        if (resumes && paused_at >= 0) {
            alSourceStop(source);
            alSourcei(source, AL_SAMPLE_OFFSET, paused_at);
            alSourcePlay(source);
        }
    }

    // What is left of music that was stopped, as a stream of its own: the pieces ahead hold notes that must not come.
    std::unique_ptr<Stream> remains() {
        if (!audible() || !stream) return nullptr;
        const ALint at = ask(AL_SAMPLE_OFFSET);
        if (!stream->ring_out(piece_length * (pieces_ahead - idle.size()) - at)) return nullptr;
        std::vector<Stereo> missed(std::max(0, ask(AL_SAMPLE_OFFSET) - at));  // that took a moment
        stream->read(missed);
        return std::move(stream);
    }

    // Adds one piece, if there is room for it.
    bool feed() {
        if (!audible() || !stream) return false;
        const bool ran_dry = !sounds();
        for (int played = ask(AL_BUFFERS_PROCESSED); played > 0; --played)
            alSourceUnqueueBuffers(source, 1, &idle.emplace_back());
        if (idle.empty()) return false;

        Stereo piece[piece_length];
        const size_t length = stream->read(piece);
        if (length < piece_length) stream.reset();
        if (length == 0) return false;
        int16_t data[2 * piece_length];
        for (size_t i = 0; i < length; ++i) {
            const float level = rises_for > 0 ? 1 - static_cast<float>(rises_for--) / fade_in : 1;
            data[2 * i] = sixteen_bit(level * piece[i].left);
            data[2 * i + 1] = sixteen_bit(level * piece[i].right);
        }
        alBufferData(idle.back(), AL_FORMAT_STEREO16, data, static_cast<ALsizei>(4 * length), sample_rate);
        alSourceQueueBuffers(source, 1, &idle.back());
        idle.pop_back();
        if (ran_dry) alSourcePlay(source);
        return true;
    }

    // What has ended in the books plays out.
    bool over() const {
        if (state == SoundCue::stopped || state == SoundCue::cut) return Clock::now() - last_cue > fade_time;
        return state == SoundCue::finished && !stream && !sounds();
    }

private:
    ALint ask(ALenum what) const {
        ALint answer = 0;
        alGetSourcei(source, what, &answer);
        return answer;
    }
    bool sounds() const { return ask(AL_SOURCE_STATE) == AL_PLAYING; }
    bool audible() const { return state == SoundCue::running || state == SoundCue::finished; }

    std::unique_ptr<Stream> stream;  // until its end
    size_t rises_for;                // samples
    ALuint source = 0, buffers[pieces_ahead] = {};
    std::vector<ALuint> idle;
    SoundCue::State state = SoundCue::running;
    Clock::time_point last_cue;
    ALint paused_at = -1;  // below 0: it had nothing left to play
};

class Device : public SoundOutput {
public:
    explicit Device(std::unique_ptr<Connection> opened) : connection(std::move(opened)), worker([this] { work(); }) {}

    ~Device() override {
        {
            const std::lock_guard lock(mutex);
            closing = true;
        }
        changed.notify_one();
        worker.join();
    }

    void follow(const std::vector<SoundCue>& cues, double) override {
        if (cues.empty() || cues == last_cues) return;  // the worker wakes by itself often enough to keep them fed
        {
            const std::lock_guard lock(mutex);
            last_cues = cues;
            waiting.insert(waiting.end(), cues.begin(), cues.end());
        }
        changed.notify_one();
    }

private:
    // A piece for each channel in turn, so that none waits while another fills up.
    void work() {
        std::map<unsigned, Channel> channels;
        for (bool hungry = false;;) {
            std::unique_lock lock(mutex);
            if (!hungry) changed.wait_for(lock, longest_nap, [this] { return closing || !waiting.empty(); });
            if (closing) return;
            auto cues = std::exchange(waiting, {});
            lock.unlock();

            if (!connection->stands()) {
                channels.clear();
                hungry = false;
                if (!connect_again()) continue;
                lock.lock();
                cues = last_cues;
                lock.unlock();
                for (const SoundCue& cue : cues) last_missed = std::max(last_missed, cue.copy);
            }
            for (const SoundCue& cue : cues) {
                const bool missed = !cue.looped && cue.copy <= last_missed;
                if (!channels.contains(cue.copy)) {
                    if (missed || channels.size() >= most_channels) continue;
                    channels.try_emplace(cue.copy, cue.sound->open(cue.looped), 0);
                }
                Channel& channel = channels.at(cue.copy);
                if (auto rest = cue.state == SoundCue::stopped ? channel.remains() : nullptr) {
                    SoundCue last = cue;
                    last.state = SoundCue::finished;
                    channels.try_emplace(~cue.copy, std::move(rest), fade_in).first->second.follow(last);
                }
                channel.follow(cue);
            }
            hungry = false;
            for (auto& [copy, channel] : channels) hungry |= channel.feed();
            std::erase_if(channels, [](const auto& entry) { return entry.second.over(); });
        }
    }

    bool connect_again() {
        if (Clock::now() < next_try) return false;
        connection.reset();
        connection = std::make_unique<Connection>();
        next_try = Clock::now() + until_next_try;
        return connection->stands();
    }

    std::unique_ptr<Connection> connection;
    Clock::time_point next_try;
    unsigned last_missed = 0;  // of the copies up to this one only loops are taken up again
    std::mutex mutex;
    std::condition_variable changed;
    std::vector<SoundCue> waiting, last_cues;
    bool closing = false;
    std::thread worker;
};

}

std::unique_ptr<SoundOutput> open_sound_device() {
    auto connection = std::make_unique<Connection>();
    if (!connection->stands()) return nullptr;
    return std::make_unique<Device>(std::move(connection));
}
