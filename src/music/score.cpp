/*
 * Turns the texts of a song into timed notes and harmonies, counted in signs from the song's
 * beginning. A Reader goes through the form, cuts sections into bars, bars into signs and signs
 * into pieces, and looks digits up in the chords of the same bar. Time, loudness and the notes
 * still held pass from sign to sign as its state, so signs must be read in order. A bass is then
 * handed to lead_the_bass together with the tune. Slips in the text are thrown as
 * std::invalid_argument.
 */
#include "music/score.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <string>

#include "music/synth.h"

namespace music {

namespace {

using std::string_view;

constexpr double grace_seconds = 0.05;

// Empty pieces are dropped between spaces, so several may line up the signs; between other marks
// they stay and count.
std::vector<string_view> split(string_view text, char at) {
    std::vector<string_view> pieces;
    for (;;) {
        const size_t end = text.find(at);
        const string_view piece = text.substr(0, end);
        if (at != ' ' || !piece.empty()) pieces.push_back(piece);
        if (end == string_view::npos) break;
        text.remove_prefix(end + 1);
    }
    if (at == '|' && pieces.back().find_first_not_of(' ') == string_view::npos)
        pieces.pop_back();  // a closing bar line
    return pieces;
}

[[noreturn]] void slip(const char* what, string_view where) {
    throw std::invalid_argument(std::string("score: ") + what + ": " + std::string(where));
}

// Takes the letter and its sharps and flats off the front: 0 is C.
int take_key(string_view& text) {
    // By letter from A, in semitones above C. The sum is not wrapped: Cb is -1, so that Cb4 comes
    // out as 59, just under C4.
    static const int keys[] = {9, 11, 0, 2, 4, 5, 7};
    if (text.empty() || text[0] < 'A' || text[0] > 'G') slip("no such note", text);
    int key = keys[text[0] - 'A'];
    text.remove_prefix(1);
    for (; !text.empty() && (text[0] == '#' || text[0] == 'b'); text.remove_prefix(1)) key += text[0] == '#' ? 1 : -1;
    return key;
}

// In semitones; 69 is A4.
int pitch_of(string_view note) {
    const string_view whole = note;
    const int key = take_key(note);
    if (note.size() != 1 || note[0] < '0' || note[0] > '8') slip("no octave in", whole);
    return key + 12 * (note[0] - '0' + 1);
}

struct Chord {
    int bass = 0;
    std::vector<int> tones;  // within one octave

    explicit Chord(string_view name) {
        const string_view whole = name;
        const int root = take_key(name);
        // "Am7/G" has root 9, kind "m7" and bass 7, and its tones become 9, 0, 4 and 7.
        const size_t slash = name.find('/');
        string_view over = slash == string_view::npos ? "" : name.substr(slash + 1);
        bass = over.empty() ? root : take_key(over);
        const string_view kind = name.substr(0, slash);
        static const struct {
            string_view name;
            std::vector<int> steps;
        } kinds[] = {{"", {0, 4, 7}},         {"m", {0, 3, 7}},       {"7", {0, 4, 7, 10}},   {"m7", {0, 3, 7, 10}},
                     {"maj7", {0, 4, 7, 11}}, {"dim", {0, 3, 6}},     {"aug", {0, 4, 8}},     {"sus4", {0, 5, 7}},
                     {"sus2", {0, 2, 7}},     {"6", {0, 4, 7, 9}},    {"m6", {0, 3, 7, 9}},   {"5", {0, 7}},
                     {"add9", {0, 2, 4, 7}},  {"dim7", {0, 3, 6, 9}}, {"m7b5", {0, 3, 6, 10}}};
        for (const auto& known : kinds)
            if (known.name == kind)
                for (const int step : known.steps) tones.push_back((root + step + 12) % 12);
        if (tones.empty()) slip("no such chord", whole);
    }

    // The n-th tone upward: for a bass from its lowest note, for others from the G below middle C,
    // so that chords follow each other closely.
    int tone(int n, bool for_bass) const {
        // 40 is an E, so a bass starts within 40 to 51. For the chord C it counts 48, 52, 55, 60,
        // and others count 55, 60, 64.
        int pitch = for_bass ? 40 + (bass + 8) % 12 : 55;
        if (for_bass) {
            // The bass is the first tone even when the chord itself lacks it, as in C/D.
            if (n == 1) return pitch;
            ++pitch;
            --n;
        }
        // This ends because n is at least 1 here and the constructor throws for a chord without
        // tones.
        for (;; ++pitch)
            if (std::count(tones.begin(), tones.end(), pitch % 12) && --n == 0) return pitch;
    }
};

int take_pitch(string_view token, const std::vector<Chord>& chords, double place, Instrument instrument) {
    if (token.empty()) slip("empty note", token);
    if (token[0] >= '1' && token[0] <= '9') {
        if (chords.empty()) slip("no chord for", token);
        // The chords share the bar evenly: with two, place 0.5 gives 0.5 * 2 = 1, the second.
        const auto which = static_cast<size_t>(place * static_cast<double>(chords.size()));
        int pitch = chords[std::min(which, chords.size() - 1)].tone(token[0] - '0', instrument == BASS);
        for (const char mark : token.substr(1))
            pitch += mark == '\'' ? 12 : mark == ',' ? -12 : (slip("what is", token), 0);
        return pitch;
    }
    return pitch_of(token);
}

// "=B" stands for the text of section B; nothing for that of the section before.
const char* section(const char* const (&texts)[most_sections], int index) {
    while (index > 0 && !texts[index]) --index;
    // With no text up to here the section is empty. What "=" names is looked up the same way, so
    // such references must not run in a circle.
    const char* text = texts[index] ? texts[index] : "";
    return text[0] == '=' ? section(texts, text[1] - 'A') : text;
}

// Bars beyond the text wrap round: with four written, bar 5 has the chords of bar 1, counted from
// 0.
std::vector<Chord> chords_in(const Song& song, char letter, size_t bar) {
    const auto bars = split(section(song.chords, letter - 'A'), '|');
    std::vector<Chord> chords;
    for (const auto name : split(bars[bar % bars.size()], ' ')) chords.emplace_back(name);
    return chords;
}

class Reader {
public:
    Reader(const Song& song, const Part& part) : song(song), part(part) {}

    std::vector<Note> read() {
        for (const char* letter = song.form; *letter; ++letter) read_section(*letter);
        return notes;
    }

private:
    void read_section(char letter) {
        dynamics = std::pow(10, song.dynamics[letter - 'A'] / 20);
        const string_view text = section(part.sections, letter - 'A');
        const auto bars = split(text, '|');
        // Starts empty in each section, so a % in the first bar has nothing to repeat and slips at
        // the length check.
        string_view bar;
        for (size_t i = 0; i < static_cast<size_t>(song.bars); ++i, now += song.signs) {
            // A silent section lets go of earlier notes, or a later - would stretch them after the
            // gap. Between sections with text a hold may run on.
            sounding = text.empty() ? notes.size() : sounding;
            if (text.empty()) continue;
            const string_view written = bars[i % bars.size()];
            if (written.find('%') == string_view::npos) bar = written;
            // Taken by the bar's own number even for %, so repeated digits follow the new chords.
            chords = chords_in(song, letter, i);
            read_bar(bar);
        }
    }

    void read_bar(string_view bar) {
        const auto signs = split(bar, ' ');
        if (signs.size() != static_cast<size_t>(song.signs)) slip("this bar has not its length", bar);
        for (size_t i = 0; i < signs.size(); ++i) {
            const auto pieces = split(signs[i], '/');
            const double length = 1.0 / static_cast<double>(pieces.size());
            for (size_t k = 0; k < pieces.size(); ++k)
                read_sign(pieces[k], static_cast<double>(i) + static_cast<double>(k) * length, length);
        }
    }

    void read_sign(string_view sign, double place, double length) {
        if (sign == "-") {
            for (size_t i = sounding; i < notes.size(); ++i) {
                notes[i].length += length;
                // What comes early is struck like the beat that it stands for.
                if (place == 0) notes[i].level = std::max(notes[i].level, dynamics * part.level);
            }
            return;
        }
        // With eight signs this is 1 at 0, 0.95 at 4, 0.9 at 2 and 6, and 0.8 elsewhere, between
        // signs too.
        const double accent = place == 0 ? 1 : place == song.signs / 2 ? 0.95 : std::fmod(place, 2) == 0 ? 0.9 : 0.8;
        const double level = accent * dynamics * part.level;
        if (const size_t main = sign.find('>'); main != string_view::npos) {
            // At tempo 120 a sign lasts 0.25 s, so the grace note takes 0.05 / 0.25 = 0.2 of it
            // and the main note 0.8. In short signs it gets a third at most.
            const double crushed = std::min(length / 3, grace_seconds / song.seconds_per_sign());
            read_sign(sign.substr(0, main), place, crushed);
            read_sign(sign.substr(main + 1), place + crushed, length - crushed);
            // The main note now starts off the beat and would be accented as such, so it gets the
            // level of its written place.
            for (size_t i = sounding; i < notes.size(); ++i) notes[i].level = level;
            return;
        }
        // Moved on before a rest returns, so that a - after the rest holds nothing.
        sounding = notes.size();
        if (sign == ".") return;
        if (part.instrument == KIT) {
            for (const char drum : sign) notes.push_back({now + place, length, drum, level, false});
            return;
        }
        for (const auto token : split(sign, '+')) {
            const int pitch = take_pitch(token, chords, place / song.signs, part.instrument) + 12 * part.octaves;
            notes.push_back({now + place, length, pitch, level, token != sign || token[0] <= '9'});
        }
    }

    const Song& song;
    const Part& part;
    std::vector<Note> notes;
    std::vector<Chord> chords;
    size_t sounding = 0;  // the notes from here on are those that `-` holds
    double now = 0, dynamics = 1;
};

}

std::vector<Note> read_part(const Song& song, const Part& part) {
    auto notes = Reader(song, part).read();
    if (part.instrument != BASS) return notes;
    // The leads are read afresh and stand here part after part, not merged by time.
    std::vector<Note> tune;
    for (int i = 0; i < song.leads; ++i)
        std::ranges::copy(Reader(song, song.parts[i]).read(), std::back_inserter(tune));
    lead_the_bass(song, tune, notes);
    return notes;
}

std::vector<Harmony> read_chords(const Song& song) {
    std::vector<Harmony> harmonies;
    double now = 0;
    for (const char* letter = song.form; *letter; ++letter)
        for (int bar = 0; bar < song.bars; ++bar) {
            const auto chords = chords_in(song, *letter, static_cast<size_t>(bar));
            const double length = static_cast<double>(song.signs) / static_cast<double>(chords.size());
            for (const Chord& chord : chords) {
                harmonies.push_back({now, length, chord.tones});
                harmonies.back().tones.push_back(chord.bass);
                now += length;
            }
        }
    return harmonies;
}

// Fractions of a semitone count too; 81 gives 440 * 2 = 880.
double hz_of(double pitch) { return 440 * std::exp2((pitch - 69) / 12.0); }

double note_hz(string_view note) { return hz_of(pitch_of(note)); }

}
