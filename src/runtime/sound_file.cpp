// Mixes what plays into a WAV file, in step with the frames.
#include <fstream>
#include <iostream>
#include <map>

#include "runtime/sound_output.h"

namespace {

constexpr float ceiling = 0.98f;
constexpr float recovery = 4.0f / sample_rate;  // of the gain, each sample after the sum was too loud

class Track {
public:
    explicit Track(const SoundCue& cue) : stream(cue.sound->open(cue.looped)), heard(cue.gain) {}

    // The gain glides over the frame, and what was stopped or paused fades within it: nothing clicks.
    void add_to(std::vector<Stereo>& mixed, const SoundCue& cue) {
        const bool leaves =
            cue.state == SoundCue::paused || cue.state == SoundCue::cut || cue.state == SoundCue::stopped;
        // A paused track that has faded out reads nothing more, and so keeps its place.
        if (mixed.empty() || (leaves && heard == 0)) return;
        const double count = static_cast<double>(mixed.size()), gain = leaves ? 0 : cue.gain;
        if (cue.looped) stream->go_round();
        // Each sample is blended from two neighbours, hence the extra two. With cursor 0.25, 735
        // samples and pitch 1.1, the frame ends at 808.75, so 810 are needed.
        read_up_to(static_cast<size_t>(cursor + count * cue.pitch) + 2);
        for (size_t i = 0; i < mixed.size(); ++i) {
            const double place = cursor + static_cast<double>(i) * cue.pitch;
            const auto at = static_cast<size_t>(place);
            const auto between = static_cast<float>(place - static_cast<double>(at));
            const auto level = static_cast<float>(std::lerp(heard, gain, static_cast<double>(i) / count));
            mixed[i].left += level * std::lerp(ahead[at].left, ahead[at + 1].left, between);
            mixed[i].right += level * std::lerp(ahead[at].right, ahead[at + 1].right, between);
        }
        heard = gain;
        // The faded stretch is not used up: after a pause the same samples play again, rising from
        // 0.
        if (leaves) return;
        double used = 0;
        // In the example above 808 samples go and 0.75 stays. Without the fraction there would be
        // a small jump at the frame's edge.
        cursor = std::modf(cursor + count * cue.pitch, &used);
        ahead.erase(ahead.begin(), ahead.begin() + static_cast<long>(used));
    }

    bool ring_out() {
        // The stream goes back over what `ahead` still holds and will deliver it anew, so the old
        // samples are dropped.
        if (heard == 0 || !stream->ring_out(ahead.size())) return false;
        ahead.clear();
        return true;
    }
    bool over() const { return ended; }

private:
    void read_up_to(size_t count) {
        const size_t has = ahead.size();
        // After a pause there may be enough already; going on would cut `ahead` short.
        if (has >= count) return;
        ahead.resize(count);  // silence, where the stream has ended
        ended = stream->read(std::span(ahead).subspan(has)) < count - has;
    }

    std::unique_ptr<Stream> stream;
    std::vector<Stereo> ahead;  // read, but not yet played
    double cursor = 0;          // how far beyond the first of these it stands
    double heard;               // the gain it had when last mixed
    bool ended = false;
};

class Recorder : public SoundOutput {
public:
    explicit Recorder(const std::string& name) : file(name, std::ios::binary) {
        if (!file) std::cerr << "Cannot write the sound to " << name << "\n";
        // Holds the place with a length of 0. The destructor writes over it once the length is
        // known.
        write_header();
    }

    ~Recorder() override {
        file.seekp(0);
        write_header();
    }

    void follow(const std::vector<SoundCue>& cues, double seconds) override {
        clock += seconds;
        // Rounding the whole time instead of each frame prevents drift: frames of 1/128 s are
        // 344.53 samples long and get 345, then 344.
        std::vector<Stereo> mixed(static_cast<size_t>(std::llround(clock * sample_rate)) - written);
        for (const SoundCue& cue : cues) {
            // Finished counts too, since a sound shorter than a frame starts and ends within one
            // advance(). A copy stopped before it was mixed gets no track.
            if (cue.state == SoundCue::running || cue.state == SoundCue::finished) tracks.try_emplace(cue.copy, cue);
            const auto track = tracks.find(cue.copy);
            if (track == tracks.end()) continue;
            if (cue.state == SoundCue::stopped && track->second.ring_out()) {
                // No later cue will name this copy, so it moves to a list of its own. As `running`
                // it is mixed at its gain instead of fading.
                ringing.emplace_back(std::move(track->second), cue).second.state = SoundCue::running;
            } else {
                track->second.add_to(mixed, cue);
                if (cue.state == SoundCue::running || cue.state == SoundCue::paused) continue;
            }
            tracks.erase(track);
        }
        std::erase_if(ringing, [&](auto& music) {
            music.first.add_to(mixed, music.second);
            return music.first.over();
        });
        for (const Stereo sum : mixed) {
            // Drops at once and climbs slowly: a peak of 1.96 gives 0.5. The ceiling among the
            // maxima keeps quiet samples at 1 and silence from dividing by zero.
            limit =
                std::min(limit + recovery, ceiling / std::max({ceiling, std::fabs(sum.left), std::fabs(sum.right)}));
            write(sixteen_bit(sum.left * limit), 2);
            write(sixteen_bit(sum.right * limit), 2);
        }
        written += mixed.size();
    }

private:
    void write(uint32_t value, int bytes) {
        // Lowest byte first, as WAV wants it, whatever the machine's own order: -2 in two bytes
        // goes out as FE FF.
        for (int i = 0; i < bytes; ++i) file.put(static_cast<char>(value >> (8 * i)));
    }

    void write_header() {
        const auto bytes = static_cast<uint32_t>(written * 4);
        file << "RIFF";
        // The size counts what follows it: the 44 bytes of header less the first 8, and the
        // samples.
        write(36 + bytes, 4);
        file << "WAVEfmt ";
        write(16, 4);
        write(1, 2);  // plain samples
        write(2, 2);  // stereo
        write(sample_rate, 4);
        write(sample_rate * 4, 4);
        write(4, 2);
        write(16, 2);
        file << "data";
        write(bytes, 4);
    }

    std::ofstream file;
    std::map<unsigned, Track> tracks;
    std::vector<std::pair<Track, SoundCue>> ringing;  // music that was stopped
    float limit = 1;
    double clock = 0;
    size_t written = 0;
};

}

std::unique_ptr<SoundOutput> open_sound_file(const std::string& wav_file) {
    return std::make_unique<Recorder>(wav_file);
}
