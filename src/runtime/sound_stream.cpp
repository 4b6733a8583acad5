// Effects as streams, and the shelf that keeps those heard last.
#include <atomic>
#include <mutex>

#include "runtime/sound_output.h"

namespace {

constexpr size_t shelf_bytes = 1'500'000;  // 17 seconds: what a level needs again and again

using Tape = std::shared_ptr<const std::vector<int16_t>>;

class Playback : public Stream {
public:
    Playback(Tape tape, size_t from, size_t length, bool looped)
        : tape(std::move(tape)), from(from), end(from + length), looped(looped), at(from) {}

    size_t read(std::span<Stereo> piece) override {
        for (size_t i = 0; i < piece.size(); ++i) {
            if (looped && at == end) at = from;
            if (at == end) return i;
            piece[i].left = piece[i].right = (*tape)[at++] / 32767.0f;
        }
        return piece.size();
    }

    void go_round() override { looped = true; }

private:
    Tape tape;
    size_t from, end;
    bool looped;
    size_t at;
};

class Shelf {
public:
    Tape find(const Sound* sound) {
        const std::lock_guard lock(mutex);
        const auto found = std::ranges::find(kept, sound, &Kept::sound);
        if (found == kept.end()) return nullptr;
        std::rotate(found, found + 1, kept.end());
        return kept.back().tape;
    }

    // A long one would push all others off; it lasts only as long as it plays.
    void keep(const Sound* sound, const Tape& tape) {
        if (bytes_of(tape) > shelf_bytes / 4) return;
        const std::lock_guard lock(mutex);
        kept.push_back({sound, tape});
        for (bytes += bytes_of(tape); bytes > shelf_bytes; kept.erase(kept.begin()))
            bytes -= bytes_of(kept.front().tape);
    }

private:
    struct Kept {
        const Sound* sound;
        Tape tape;
    };

    static size_t bytes_of(const Tape& tape) { return tape->size() * sizeof(int16_t); }

    std::mutex mutex;
    std::vector<Kept> kept;  // the last one heard at the end
    size_t bytes = 0;
};

Shelf shelf;

Tape taped(const Samples& samples) {
    std::vector<int16_t> tape(samples.size());
    std::ranges::transform(samples, tape.begin(), sixteen_bit);
    return std::make_shared<const std::vector<int16_t>>(std::move(tape));
}

}

std::unique_ptr<Stream> Sound::open(bool looped) const {
    if (perform) return perform(looped);
    Tape tape = shelf.find(this);
    if (!tape) {
        tape = taped(make());
        shelf.keep(this, tape);
    }
    // A longer tape holds several takes, which are played in turn.
    static std::atomic<size_t> turn = 0;
    const auto length = std::min(tape->size(), static_cast<size_t>(std::lround(seconds * sample_rate)));
    const size_t takes = length > 0 ? tape->size() / length : 1;
    return std::make_unique<Playback>(tape, takes > 1 ? turn++ % takes * length : 0, length, looped);
}
