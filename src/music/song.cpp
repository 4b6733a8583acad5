// The band plays a song, block by block, for as long as somebody reads on.
#include "music/song.h"

#include <limits>
#include <map>

#include "music/instruments.h"
#include "music/loudness.h"
#include "music/score.h"
#include "music/synth.h"

namespace music {

namespace {

constexpr size_t ring_time = 0.7 * sample_rate, never = std::numeric_limits<size_t>::max() - ring_time;
constexpr double chord_side = 0.7, line_side = 0.4;  // how far from the middle they sit

// A note as it is played.
struct Entry {
    size_t start;  // in samples
    Instrument instrument;
    char drum;
    float hz, seconds, level, side;

    std::unique_ptr<Tone> tone() const { return drum ? strike(drum) : sound_note(instrument, hz, seconds); }
};

// A fast tune stands on its drums, and the higher ones would get lost in it.
double drive(double tempo, char drum) {
    const double fast = std::clamp((tempo - 100) / 40, 0.0, 1.0);
    switch (drum) {
        case 'k':
        case 't':
        case 'u': return 1 + 0.3 * fast;
        case 's':
        case 'c': return 1 + 0.6 * fast;
        case 'h':
        case 'o': return 1 + 0.8 * fast;
        default: return 1;
    }
}

// The notes of one part, within the bars that are played.
std::vector<Entry> entries_of(const Song& song, int index) {
    const Part& part = song.parts[index];
    const double first = (song.from - 1) * song.signs, last = (song.to ? song.to : song.whole_bars()) * song.signs;
    const auto moment = [&](double at) {
        const double in_beat = std::fmod(at, 2);  // the whole beat leans, quick notes with it
        return (at - first + song.swing * std::min(in_beat, 2 - in_beat)) * song.seconds_per_sign();
    };
    Noise touch(static_cast<uint32_t>(index));  // no hand strikes twice alike, nor all its fingers at once
    const auto notes = read_part(song, part);
    double middle = 0;
    for (const Note& note : notes) middle += note.pitch / static_cast<double>(notes.size());
    std::vector<Entry> entries;
    for (const Note& note : notes) {
        if (note.start < first || note.start >= last) continue;
        const char drum = part.instrument == KIT ? static_cast<char>(note.pitch) : 0;
        const double drift = song.drift * std::max(0.0, 1 - (last - note.start) / (song.bars * song.signs));
        double side = index % 2 ? -line_side : line_side;
        if (index < song.leads) side = 0;
        if (note.of_chord) side = (entries.size() + index) % 2 ? -chord_side : chord_side;
        if (part.instrument == BASS) side = 0;
        if (drum) side = side_of(drum);
        const double sung = drum || note.of_chord ? 1 : std::exp2((note.pitch - middle) / 36);  // it swells as it rises
        const double late = drum ? 0 : 0.004 * (1 + touch());
        entries.push_back(
            {static_cast<size_t>((moment(note.start) + late) * sample_rate), part.instrument, drum,
             static_cast<float>(hz_of(note.pitch + song.transpose + drift)),
             static_cast<float>(0.94 * (moment(note.start + note.length) - moment(note.start))),
             static_cast<float>(note.level * (drum ? drive(song.tempo, drum) : 0.5) * sung * (1 + 0.06 * touch())),
             static_cast<float>(side)});
    }
    return entries;
}

// What a part adds to the loudness. Nobody can wait for the whole song to be measured, so one average note, or one hit
// of each drum, is heard for all.
double energy_of(const std::vector<Entry>& entries) {
    struct Sum {
        Entry example;
        double weight = 0, hz = 0, seconds = 0;
    };
    std::map<char, Sum> sums;
    for (const Entry& entry : entries) {
        Sum& sum = sums.try_emplace(entry.drum, Sum{entry}).first->second;
        const double weight = entry.level * entry.level;
        sum.weight += weight;
        sum.hz += weight * entry.hz;
        sum.seconds += weight * entry.seconds;
    }
    double energy = 0;
    for (auto& [drum, sum] : sums) {
        if (sum.weight == 0) continue;
        sum.example.hz = static_cast<float>(sum.hz / sum.weight);
        sum.example.seconds = static_cast<float>(sum.seconds / sum.weight);
        const auto tone = sum.example.tone();
        Ear ear;
        for (Block block; tone->next(block);)
            for (const float sample : block) energy += sum.weight * ear(sample);
    }
    return energy;
}

class Delay {
public:
    explicit Delay(size_t length) : air(length) {}

    float heard() const { return air[at]; }
    void hush() { std::ranges::fill(air, 0.0f); }
    void put(float sample) {
        air[at] = sample;
        if (++at == air.size()) at = 0;
    }

private:
    Samples air;
    size_t at = 0;
};

// A big dark room, as one ear hears it: four echoing walls and a scatterer.
class Room {
public:
    Room(size_t a, size_t b, size_t c, size_t d, size_t scattered)
        : walls{Delay(a), Delay(b), Delay(c), Delay(d)}, scatter(scattered) {}

    float operator()(float sample) {
        constexpr float never_quite_still = 1e-12f;                // arithmetic on vanishing numbers is slow
        rumble += 0.035f * (sample + never_quite_still - rumble);  // what is low stays dry, or the room booms
        float out = 0;
        for (int i = 0; i < 4; ++i) {
            out += walls[i].heard();
            dull[i] += 0.45f * (walls[i].heard() - dull[i]);
            walls[i].put(sample - rumble + 0.86f * dull[i] + never_quite_still);
        }
        const float spread = scatter.heard() - 0.6f * out;
        scatter.put(out + 0.6f * spread);
        return spread;
    }

    void hush() {
        for (Delay& wall : walls) wall.hush();
        scatter.hush();
        std::ranges::fill(dull, 0.0f);
        rumble = 0;
    }

private:
    Delay walls[4], scatter;
    float dull[4] = {}, rumble = 0;
};

class Performance : public Stream {
public:
    Performance(const Song& song, bool looped)
        : length(static_cast<size_t>(std::lround(song.seconds() * sample_rate))),
          two_bars(static_cast<size_t>(2 * song.signs * song.seconds_per_sign() * sample_rate)),
          looped(looped),
          once(song.once),
          wet(static_cast<float>(song.room) * 0.28f),
          echo(static_cast<float>(song.echo)),
          echo_left(echo > 0 ? static_cast<size_t>(3 * song.seconds_per_sign() * sample_rate) : 1),
          echo_right(echo_left) {
        double energy = 0;
        for (int i = 0; i < std::ssize(song.parts) && song.parts[i].sections[0]; ++i) {
            const auto part = entries_of(song, i);
            energy += energy_of(part);
            entries.insert(entries.end(), part.begin(), part.end());
        }
        std::ranges::stable_sort(entries, {}, &Entry::start);
        constexpr double room_gives_back = 9;  // times the power that goes in
        energy *= (1 + room_gives_back * wet * wet) / (1 - echo * echo);
        gain = static_cast<float>(from_db(music_loudness + song.level - lufs(energy / static_cast<double>(length))));
    }

    size_t read(std::span<Stereo> piece) override {
        for (size_t i = 0; i < piece.size(); ++i, ++now) {
            if ((!looped && now == length) || now == released + ring_time) return i;
            if (now % block_length == 0) play_block();
            piece[i] = mixed[now % block_length];
        }
        return piece.size();
    }

    void go_round() override { looped = true; }

    // Which notes sound at a moment shows when the two bars before it are played once more; none is held for longer.
    bool ring_out(size_t unheard) override {
        released = now - std::min(now, unheard);
        now = (released - std::min(released, two_bars)) / block_length * block_length;
        const auto next = std::ranges::lower_bound(entries, now % length, {}, &Entry::start);
        begun = now / length * entries.size() + static_cast<size_t>(next - entries.begin());
        sounding.clear();
        for (Delay* side : {&echo_left, &echo_right}) side->hush();  // of what must not come
        for (Room* side : {&room_left, &room_right}) side->hush();
        for (Stereo again; now < released && read({&again, 1}) == 1;) {
        }
        return true;
    }

private:
    struct Sounding {
        std::unique_ptr<Tone> tone;
        float left, right;
    };

    // The next round simply begins while the last still rings: a loop has no seam.
    void begin_notes() {
        for (; !entries.empty(); ++begun) {
            const Entry& entry = entries[begun % entries.size()];
            const size_t round = begun / entries.size();
            const size_t start = round * length + entry.start;
            if (start >= now + block_length || start >= released || (round > 0 && !looped)) return;
            const float level = gain * entry.level;
            sounding.push_back(
                {entry.tone(), level * std::sqrt((1 - entry.side) / 2), level * std::sqrt((1 + entry.side) / 2)});
        }
    }

    void play_block() {
        begin_notes();
        mixed.fill({});
        std::erase_if(sounding, [this](const Sounding& note) {
            Block block;
            if (!note.tone->next(block)) return true;
            for (size_t i = 0; i < block_length; ++i) {
                mixed[i].left += note.left * block[i];
                mixed[i].right += note.right * block[i];
            }
            return false;
        });
        for (size_t i = 0; i < block_length; ++i) {
            auto& [left, right] = mixed[i];
            if (echo > 0) {  // each repeat comes from the other side
                left += echo * echo_right.heard();
                right += echo * echo_left.heard();
                echo_left.put(left);
                echo_right.put(right);
            }
            const float fade = (once || !looped ? fade_at((now + i) % length) : 1) * left_at(now + i);
            left = fade * (left + wet * room_left(left));
            right = fade * (right + wet * room_right(right));
        }
        limit(mixed);
    }

    float fade_at(size_t sample) const {
        const float passed = static_cast<float>(sample) / sample_rate;
        const float left = static_cast<float>(length - sample) / sample_rate;
        return std::clamp(std::min(passed / 0.002f, (left - 0.005f) / 0.33f), 0.0f, 1.0f);
    }

    float left_at(size_t sample) const {
        if (sample < released) return 1;
        const float left = std::max(0.0f, 1 - static_cast<float>(sample - released) / ring_time);
        return left * left;
    }

    size_t length, two_bars;
    bool looped, once;
    float wet, echo, gain = 1;
    Delay echo_left, echo_right;
    Room room_left{1433, 1601, 1867, 2053, 347}, room_right{1489, 1693, 1801, 2179, 401};
    std::vector<Entry> entries;
    std::vector<Sounding> sounding;
    std::array<Stereo, block_length> mixed;
    Limiter limit;
    size_t now = 0, begun = 0;  // samples read and notes begun, over all rounds
    size_t released = never;    // the sample in which it was stopped
};

}

static std::vector<Title>& titles() {
    static std::vector<Title> all;
    return all;
}

Title::Title(const char* name, const Song& song) : name(name), song(&song) { titles().push_back(*this); }

const std::vector<Title>& all_songs() { return titles(); }

std::unique_ptr<Stream> perform(const Song& song, bool looped) { return std::make_unique<Performance>(song, looped); }

}
