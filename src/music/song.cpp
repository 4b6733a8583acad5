#include "music/song.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <stdexcept>
#include <string>

#include "music/instruments.h"
#include "music/synth.h"

namespace music {

namespace {

using std::string_view;

struct Note {
    double start, length;  // in signs
    int pitch;             // in semitones, 69 is A4; for the kit the letter of the drum
    double accent;
};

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

double hz_of(double pitch) { return 440 * std::exp2((pitch - 69) / 12.0); }

struct Chord {
    int bass = 0;
    std::vector<int> tones;  // within one octave

    explicit Chord(string_view name) {
        const string_view whole = name;
        const int root = take_key(name);
        const size_t slash = name.find('/');
        string_view over = slash == string_view::npos ? "" : name.substr(slash + 1);
        bass = over.empty() ? root : take_key(over);
        const string_view kind = name.substr(0, slash);
        static const struct {
            string_view name;
            std::vector<int> steps;
        } kinds[] = {{"", {0, 4, 7}},         {"m", {0, 3, 7}},      {"7", {0, 4, 7, 10}}, {"m7", {0, 3, 7, 10}},
                     {"maj7", {0, 4, 7, 11}}, {"dim", {0, 3, 6}},    {"aug", {0, 4, 8}},   {"sus4", {0, 5, 7}},
                     {"sus2", {0, 2, 7}},     {"6", {0, 4, 7, 9}},   {"m6", {0, 3, 7, 9}}, {"5", {0, 7}},
                     {"add9", {0, 2, 4, 7}},  {"dim7", {0, 3, 6, 9}}};
        for (const auto& known : kinds)
            if (known.name == kind)
                for (const int step : known.steps) tones.push_back((root + step + 12) % 12);
        if (tones.empty()) slip("no such chord", whole);
    }

    // The n-th tone upward: for a bass from its lowest note, for others from the G below middle C,
    // so that chords follow each other closely.
    int tone(int n, bool for_bass) const {
        int pitch = for_bass ? 40 + (bass + 8) % 12 : 55;
        if (for_bass) {
            if (n == 1) return pitch;
            ++pitch;
            --n;
        }
        for (;; ++pitch)
            if (std::count(tones.begin(), tones.end(), pitch % 12) && --n == 0) return pitch;
    }
};

int take_pitch(string_view token, const std::vector<Chord>& chords, double place, Instrument instrument) {
    if (token.empty()) slip("empty note", token);
    if (token[0] >= '1' && token[0] <= '9') {
        if (chords.empty()) slip("no chord for", token);
        const auto which = static_cast<size_t>(place * static_cast<double>(chords.size()));
        int pitch = chords[std::min(which, chords.size() - 1)].tone(token[0] - '0', instrument == BASS);
        for (const char mark : token.substr(1))
            pitch += mark == '\'' ? 12 : mark == ',' ? -12 : (slip("what is", token), 0);
        return pitch;
    }
    return pitch_of(token);
}

class Reader {
public:
    Reader(const Song& song, const Part& part) : song(song), part(part) {}

    std::vector<Note> read() {
        for (const char* letter = song.form; *letter; ++letter) read_section(*letter);
        return notes;
    }

private:
    // "=B" stands for the text of section B; nothing for that of the section before.
    static const char* section(const char* const (&texts)[8], int index) {
        while (index > 0 && !texts[index]) --index;
        const char* text = texts[index] ? texts[index] : "";
        return text[0] == '=' ? section(texts, text[1] - 'A') : text;
    }

    void read_section(char letter) {
        const string_view text = section(part.sections, letter - 'A');
        const auto chord_bars = split(section(song.chords, letter - 'A'), '|');
        const auto bars = split(text, '|');
        string_view bar;
        for (size_t i = 0; i < static_cast<size_t>(song.bars); ++i, now += song.signs) {
            sounding = text.empty() ? notes.size() : sounding;
            if (text.empty()) continue;
            const string_view written = bars[i % bars.size()];
            if (written.find('%') == string_view::npos) bar = written;
            chords.clear();
            for (const auto name : split(chord_bars[i % chord_bars.size()], ' ')) chords.emplace_back(name);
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
            for (size_t i = sounding; i < notes.size(); ++i) notes[i].length += length;
            return;
        }
        sounding = notes.size();
        if (sign == ".") return;
        const double accent = place == 0 ? 1 : place == song.signs / 2 ? 0.95 : std::fmod(place, 2) == 0 ? 0.9 : 0.8;
        if (part.instrument == KIT)
            for (const char drum : sign) notes.push_back({now + place, length, drum, accent});
        else
            for (const auto token : split(sign, '+'))
                notes.push_back(
                    {now + place, length, take_pitch(token, chords, place / song.signs, part.instrument), accent});
    }

    const Song& song;
    const Part& part;
    std::vector<Note> notes;
    std::vector<Chord> chords;
    size_t sounding = 0;  // the notes from here on are those that `-` holds
    double now = 0;
};

// A big dark room: four echoing walls, each duller than the last, and a scatterer.
void add_room(Samples& mix, double amount) {
    struct Wall {
        std::vector<float> air;
        size_t at = 0;
        float dull = 0;
    } walls[4];
    const size_t lengths[] = {1433, 1601, 1867, 2053};
    for (int i = 0; i < 4; ++i) walls[i].air.resize(lengths[i]);
    std::vector<float> scatter(347);
    size_t scattered = 0;
    float rumble = 0;
    const float wet = static_cast<float>(amount) * 0.28f;
    for (float& sample : mix) {
        rumble += 0.035f * (sample - rumble);  // what is low stays dry, or the room booms
        const float in = sample - rumble;
        float out = 0;
        for (auto& wall : walls) {
            float& air = wall.air[wall.at];
            out += air;
            wall.dull += 0.45f * (air - wall.dull);
            air = in + 0.86f * wall.dull;
            if (++wall.at == wall.air.size()) wall.at = 0;
        }
        float& late = scatter[scattered];
        const float spread = late - 0.6f * out;
        late = out + 0.6f * spread;
        if (++scattered == scatter.size()) scattered = 0;
        sample += wet * spread;
    }
}

// All themes are equally loud; only the peaks bend.
void level(Samples& samples) {
    double power = 0;
    for (const float sample : samples) power += sample * sample;
    const double loudness = std::sqrt(power / static_cast<double>(samples.size()));
    const float gain = static_cast<float>(0.1 / std::max(loudness, 1e-6));
    constexpr float knee = 0.3f, top = 0.495f;
    for (float& sample : samples) {
        sample *= gain;
        const float over = std::fabs(sample) - knee;
        if (over > 0) sample = std::copysign(knee + (top - knee) * std::tanh(over / (top - knee)), sample);
    }
}

}

double note_hz(string_view note) { return hz_of(pitch_of(note)); }

Samples perform(const Song& song) {
    const double sign = song.seconds_per_sign() * sample_rate;
    const auto length = static_cast<size_t>(std::lround(song.seconds() * sample_rate));
    const double first = (song.from - 1) * song.signs;
    const double last = (song.to ? song.to : song.whole_bars()) * song.signs;
    const auto moment = [&](double at) {
        const bool second = static_cast<int>(at) % 2 == 1;
        return (at - first + (second ? song.swing : 0)) * sign;
    };

    Samples mix(length + 4 * sample_rate + static_cast<size_t>(song.echo > 0 ? 24 * sign : 0));
    for (const Part& part : song.parts) {
        if (!part.sections[0]) break;
        for (const Note& note : Reader(song, part).read()) {
            if (note.start < first || note.start >= last) continue;
            const auto start = static_cast<size_t>(moment(note.start));
            const double loud = note.accent * part.level;
            if (part.instrument == KIT) {
                strike(static_cast<char>(note.pitch), start, loud, mix);
                continue;
            }
            const double seconds = (moment(note.start + note.length) - moment(note.start)) / sample_rate;
            const double last_section = song.bars * song.signs;
            const double drift = song.drift * std::max(0.0, 1 - (last - note.start) / last_section);
            sound_note(part.instrument, hz_of(note.pitch + song.transpose + drift), start, seconds * 0.94, 0.5 * loud,
                       mix);
        }
    }

    const auto delay = static_cast<size_t>(3 * sign);
    if (song.echo > 0)
        for (size_t i = delay; i < mix.size(); ++i) mix[i] += static_cast<float>(song.echo) * mix[i - delay];
    add_room(mix, song.room);

    if (song.once) {
        const auto fade = std::min<size_t>(length, sample_rate / 2);
        const size_t silent = sample_rate / 200;
        for (size_t i = 0; i < fade; ++i) {
            const double left = std::max(0.0, double(i) - double(silent)) / static_cast<double>(fade);
            mix[length - 1 - i] *= static_cast<float>(std::min(1.0, 1.5 * left));
        }
    } else {
        // What still rings after the end belongs to the next round.
        for (size_t i = length; i < mix.size(); ++i) mix[i % length] += mix[i];
    }
    mix.resize(length);
    level(mix);
    return mix;
}

}
