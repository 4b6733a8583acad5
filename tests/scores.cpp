// What stands in the scores: how they are read, and whether the band agrees.
#include "music/score.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <set>
#include <string>

#include "checks.h"

using namespace music;

namespace {

// The notes of two short bars, as pitch, start+length.
std::string played(const char* text) {
    const Song song{.tempo = 120, .form = "A", .bars = 2, .chords = {"C G"}, .signs = 4};
    std::string notes;
    for (const Note& note : read_part(song, {SOFT, {text}})) {
        char line[40];
        std::snprintf(line, sizeof line, "%d %.3g+%.3g, ", note.pitch, note.start, note.length);
        notes += line;
    }
    return notes;
}

}

TEST_CASE("quick notes, triplets, grace notes and early ones have their time") {
    const struct {
        // Slashes divide a sign evenly, a dash lengthens the note before it, also across a bar
        // line, and a dot is silent. In the second score D5 has the last third of one sign and the
        // first of the next, 0.667 in all. A grace note takes 0.2 from the note behind it, but
        // only 0.167 where that has half a sign.
        const char *text, *notes;
    } scores[] = {
        {"A4/B4 C5 . . | . . . . |", "69 0+0.5, 71 0.5+0.5, 72 1+1, "},
        {"C5/-/D5 -/E5/- . . | . . . . |", "72 0+0.667, 74 0.667+0.667, 76 1.33+0.667, "},
        {"G#4>A4 - B4>C5/D5 . | . . . . |", "68 0+0.2, 69 0.2+1.8, 71 2+0.167, 72 2.17+0.333, 74 2.5+0.5, "},
        {". . . C5 | - - . . |", "72 3+3, "},
        {". . 1 - | - 2>3 . . |", "55 2+3, 60 5+0.2, 64 5.2+0.8, "},
    };
    for (const auto& [text, notes] : scores) {
        CAPTURE(text);
        CHECK(played(text) == std::string(notes));
    }
}

TEST_CASE("no held note is foreign to its chord, and no choir stands on two neighbouring keys") {
    // Compares keys whatever their octave. The 12 added first keeps the remainder from going
    // negative when pitch - 1 is asked for at pitch 0.
    const auto in = [](const Harmony& chord, int pitch) {
        return std::ranges::count(chord.tones, (pitch + 12) % 12) > 0;
    };
    std::string foreign;
    for (const auto& [name, song] : all_songs()) {
        const auto note_down = [&, name = name, song = song](const Note& note, double when) {
            // With 4 signs to a bar and 8 bars to a section, a time of 37 falls in bar 9, reported
            // as bar 2 of the form's second letter.
            const int bar = static_cast<int>(when) / song->signs;
            foreign += std::string(name) + " " + song->form[bar / song->bars] + std::to_string(bar % song->bars + 1) +
                       ": " + std::to_string(note.pitch) + "\n";
        };
        const auto chords = read_chords(*song);
        for (const Part& part : song->parts) {
            if (!part.sections[0] || part.instrument == KIT) continue;
            const auto notes = read_part(*song, part);
            for (size_t i = 0; i < notes.size(); ++i) {
                const Note &note = notes[i], &next = notes[(i + 1) % notes.size()];
                if (part.instrument == CHOIR && next.start == note.start && std::abs(next.pitch - note.pitch) == 1)
                    note_down(note, note.start);
                for (const Harmony& chord : chords) {
                    const double from = std::max(note.start, chord.start);
                    // A note at 3+3 and a chord at 4+4 sound together from 4 to 6, so held is 2.
                    // It is zero or less where they do not meet.
                    const double held = std::min(note.start + note.length, chord.start + chord.length) - from;
                    if (held < 1.01 || in(chord, note.pitch)) continue;  // an eighth early is early on purpose
                    // A tune may lean on a seventh or a ninth, but not for long on what rubs from above, or on the
                    // other third, unless it slips on from there.
                    const bool other_third = chord.tones[0] == (note.pitch + 9) % 12 && in(chord, note.pitch + 1);
                    // Over C major an E flat is the other third: three keys above the root, with
                    // the chord's E right above it. An F rubs too, as E lies right below it.
                    const bool rubs = in(chord, note.pitch - 1) || other_third;
                    const bool slips_on = next.pitch != note.pitch && std::abs(next.pitch - note.pitch) <= 2;
                    // Going from 61 to 59 over a chord with 60 in it passes over that tone. Only a
                    // step of two has a whole number as its mean.
                    const bool steps_over_its_tone =
                        std::abs(next.pitch - note.pitch) == 2 && in(chord, (note.pitch + next.pitch) / 2);
                    const bool walks =
                        part.instrument == BASS && slips_on && held <= 2 && !other_third && !steps_over_its_tone;
                    // A note marked of_chord must fit each chord it sounds with, unless the bass
                    // is only passing through. Others offend only if they are long, rub and then
                    // stay or leap.
                    if ((note.of_chord && !walks) || (held >= 3 && rubs && !slips_on)) note_down(note, from);
                }
            }
        }
    }
    CHECK(foreign == "");
}

TEST_CASE("a fast tune is known by its drums: no two share more than a fifth of their bars") {
    using Strokes = std::set<std::pair<double, int>>;  // the kicks and snares of one bar: when, and which
    struct Beat {
        const char* tune;
        const Song* song;
        std::map<Strokes, double> bars;  // how much of the tune goes like that
    };
    std::vector<Beat> beats;
    for (const auto& [name, song] : all_songs()) {
        const auto kit = std::ranges::find(song->parts, KIT, &music::Part::instrument);
        if (song->tempo < 120 || kit == std::end(song->parts)) continue;
        std::map<int, Strokes> bars;
        // A bar without kick or snare gets no entry, so it does not count in the shares below
        // either.
        for (const Note& note : read_part(*song, *kit))
            if (note.pitch == 'k' || note.pitch == 's')
                bars[static_cast<int>(note.start) / song->signs].emplace(std::fmod(note.start, song->signs),
                                                                         note.pitch);
        Beat beat{name, song, {}};
        // A pattern heard in 6 of 8 such bars gets 0.75, and the shares of one tune add up to 1.
        for (const auto& [bar, strokes] : bars) beat.bars[strokes] += 1.0 / static_cast<double>(bars.size());
        beats.push_back(beat);
    }
    std::string alike;
    for (const Beat& one : beats)
        for (const Beat& other : beats) {
            // The beats lie in one vector, so comparing addresses takes each pair once and no tune
            // with itself.
            if (&one >= &other || std::ranges::equal(one.song->chords, other.song->chords)) continue;  // one is cut
            double shared = 0;
            for (const auto& [strokes, share] : one.bars)
                if (other.bars.contains(strokes)) shared += std::min(share, other.bars.at(strokes));
            if (shared > 0.2) alike += std::string(one.tune) + " and " + other.tune + ", ";
        }
    CHECK(beats.size() > 1);
    CHECK(alike == "");
}
