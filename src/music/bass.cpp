// How a bass gets on. Its text names tones of the chord; on the way to the next one it takes a step that belongs to
// neither, and into a new section it walks.
#include <algorithm>
#include <cmath>

#include "music/score.h"

namespace music {

namespace {

class Bassist {
public:
    Bassist(const Song& song, const std::vector<Note>& tune, std::vector<Note>& notes)
        : song(song), tune(tune), chords(read_chords(song)), notes(notes) {}

    void play() {
        const size_t ways = chords.size() - song.once;  // a tune that is played once leads nowhere at last
        for (size_t i = 0; i < ways; ++i) lead_on(chords[i], chords[(i + 1) % chords.size()]);
        std::ranges::stable_sort(notes, {}, &Note::start);
        if (song.bass == DRIVES) leap();
    }

private:
    static constexpr double together = 0.25;  // signs; what meets for less does not rub

    void lead_on(const Harmony& chord, const Harmony& next) {
        const double end = chord.start + chord.length;
        const bool section_ends = std::fmod(end, song.bars * song.signs) == 0;
        const bool takes_a_step =
            section_ends || song.bass >= WALKS || (song.bass == STEPS && std::fmod(end, 2 * song.signs) == 0);
        const auto arrival = std::ranges::find(notes, next.start, &Note::start);
        if (!takes_a_step || chord.length < 4 || arrival == notes.end() || !arrival->of_chord) return;
        const int target = arrival->pitch;

        std::vector<size_t> way;  // the notes before it, the last one first
        for (size_t i = notes.size(); i-- > 0;)
            if (notes[i].start < end && notes[i].start >= end - song.signs / 2) way.push_back(i);
        // A breath stays one, and so does a last note that ends before its time.
        if (way.empty() || !notes[way[0]].of_chord || notes[way[0]].start + notes[way[0]].length < end - 1) return;
        const size_t last = way[0];
        const bool splits = notes[last].length > 2;
        if (splits) {
            const Note whole = notes[last];
            const double step = whole.length < 4 ? 1 : 2;
            notes[last].length -= step;
            way.insert(way.begin(), notes.size());
            notes.push_back({whole.start + whole.length - step, step, whole.pitch, 0.85 * whole.level, true});
        }
        if (notes[way.back()].start <= chord.start) way.pop_back();  // what names the chord stays as it is
        way.resize(std::min<size_t>(way.size(), section_ends ? song.bass + 1 : 1));
        if (!way.empty()) walk(way, target, chord, section_ends);
        if (splits && notes.back().pitch == notes[last].pitch) {
            notes[last].length += notes.back().length;
            notes.pop_back();
        }
    }

    // Backwards from where it arrives.
    void walk(const std::vector<size_t>& way, int target, const Harmony& chord, bool section_ends) {
        const int from = notes[way.back()].pitch, distance = std::abs(from - target);
        const bool second_bar = std::fmod(chord.start + chord.length, 2 * song.signs) == 0;
        const bool is_there = distance == 0 ? song.bass < WALKS || !second_bar : distance <= 2;
        if (is_there && !section_ends) return;
        const int side = from > target ? 1 : -1;
        for (const size_t i : way) {
            target = beside(target, side, notes[i], chord);
            if (target == 0) return;
            notes[i].pitch = target;
        }
    }

    // The next tone of the scale that is heard there, above all that of the chord, whose leading note may be raised;
    // nothing where it would rub, or be a leap.
    int beside(int pitch, int side, const Note& note, const Harmony& chord) const {
        const int half = pitch + side, whole = pitch + 2 * side;
        const auto belongs = [&](int choice) {
            return std::ranges::any_of(chord.tones, [&](int tone) { return (tone - choice) % 12 == 0; });
        };
        const bool prefers_half =
            std::pair(belongs(half), heard(half, note.start)) > std::pair(belongs(whole), heard(whole, note.start));
        for (const int choice : {prefers_half ? half : whole, prefers_half ? whole : half})
            if (heard(choice, note.start) > 0 && std::abs(choice - note.pitch) <= 7 && !rubs(choice, note, chord))
                return choice;
        return 0;
    }

    // For how long a tone is heard in the four bars on either side of a moment, in any octave.
    double heard(int pitch, double moment) const {
        double sum = 0;
        const auto near = [&](const auto& it) {
            return it.start < moment + 4 * song.signs && it.start + it.length > moment - 4 * song.signs;
        };
        for (const Note& note : tune)
            if (near(note) && (note.pitch - pitch) % 12 == 0) sum += note.length;
        for (const Harmony& chord : chords)
            if (near(chord))
                for (const int tone : chord.tones)
                    if ((tone - pitch) % 12 == 0) sum += chord.length / 2;
        return sum;
    }

    // A semitone under what others hold: under the chord's major third, and on a heavy beat under all of it.
    bool rubs(int pitch, const Note& note, const Harmony& chord) const {
        const auto above = [&](int other) { return (other - pitch + 120) % 12 == 1; };
        const double end = note.start + note.length;
        const bool minor_in_major = (pitch - chord.tones[0] + 120) % 12 == 3 && above(chord.tones[1]);
        return minor_in_major || (std::fmod(note.start, 4) == 0 && std::ranges::any_of(chord.tones, above)) ||
               std::ranges::any_of(tune, [&](const Note& other) {
                   return above(other.pitch) &&
                          std::min(other.start + other.length, end) - std::max(other.start, note.start) > together;
               });
    }

    // In every second bar, the last of three equal notes jumps an octave.
    void leap() {
        const double half = song.signs / 2;
        for (size_t i = 2; i + 1 < notes.size(); ++i)
            if (std::fmod(notes[i].start, 2 * song.signs) >= song.signs && notes[i].of_chord &&
                std::floor(notes[i + 1].start / half) > std::floor(notes[i].start / half) &&
                notes[i].pitch == notes[i - 1].pitch && notes[i].pitch == notes[i - 2].pitch)
                notes[i].pitch += 12;
    }

    const Song& song;
    const std::vector<Note>& tune;
    const std::vector<Harmony> chords;
    std::vector<Note>& notes;
};

}

void lead_the_bass(const Song& song, const std::vector<Note>& tune, std::vector<Note>& notes) {
    Bassist(song, tune, notes).play();
}

}
