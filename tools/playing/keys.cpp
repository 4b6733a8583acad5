/*
 * Turns written lists of keys into chords and back. Reading cuts the text at new lines and commas
 * and takes from each part first the keys, or a click or point with its place, and then the number
 * of frames. Writing puts the same words together again with names from the same table. What
 * cannot be read ends in fail.
 */
#include "playing/keys.h"

#include <algorithm>
#include <sstream>

#include "playing/text.h"
#include "runtime/game.h"

namespace {

constexpr std::size_t longest_line = 110;

constexpr std::pair<const char*, int> names[] = {{"left", key_left},   {"right", key_right}, {"up", key_up},
                                                 {"down", key_down},   {"enter", key_enter}, {"escape", key_escape},
                                                 {"space", key_space}, {"wait", no_key}};

int key_named(const std::string& name) {
    for (auto [known, key] : names)
        if (name == known) return key;
    // Letters count in upper case, so that z and Z are one key; the names above have to match
    // exactly.
    if (name.size() == 1 && std::isalnum(static_cast<unsigned char>(name[0]))) return std::toupper(name[0]);
    fail("There is no key \"" + name + "\".");
}

Chord read_chord(const std::string& keys, std::istream& words) {
    Chord chord;
    if (keys == "click" || keys == "point") {
        std::string x, y;
        words >> x >> y;
        chord.mouse = keys == "click" ? Chord::clicks : Chord::points;
        chord.at = {number(x, keys), number(y, keys)};
    } else {
        for (const std::string& key : split(keys, '+')) chord.held.set(key_named(key));
        // The word wait has set the bit of no_key; left there, it would make the chord differ from
        // an empty one in append.
        chord.held.reset(no_key);
    }
    std::string frames, more;
    if (words >> frames) chord.frames = whole_number(frames, keys);
    if (words >> more) fail("Between \"" + frames + "\" and \"" + more + "\" a comma is missing.");
    return chord;
}

std::string as_text(const Chord& chord) {
    std::string text;
    for (auto [name, key] : names)
        if (chord.held[key]) text += std::string("+") + name;
    for (int key = '0'; key <= 'Z'; key++)
        if (chord.held[key]) text += {'+', static_cast<char>(std::tolower(key))};
    // Right and Z held give "+right+z", which loses its first plus here.
    text = text.empty() ? "wait" : text.substr(1);
    if (chord.mouse != Chord::rests)
        text = (chord.mouse == Chord::clicks ? "click " : "point ") + std::to_string(whole(chord.at.x)) + ' ' +
               std::to_string(whole(chord.at.y));
    return text + ' ' + std::to_string(chord.frames);
}

}

Chord hold(std::initializer_list<int> keys, int frames) {
    Chord chord{.frames = frames};
    for (int key : keys) chord.held.set(key, key != no_key);
    return chord;
}

// Clicks and points are never joined: each click has to begin as a chord of its own to press the
// button again.
void append(Keys& keys, const Chord& chord) {
    bool same = !keys.empty() && keys.back().held == chord.held && keys.back().mouse == Chord::rests &&
                chord.mouse == Chord::rests;
    if (same)
        keys.back().frames += chord.frames;
    else
        keys.push_back(chord);
}

int length(const Keys& keys) {
    int frames = 0;
    for (const Chord& chord : keys) frames += chord.frames;
    return frames;
}

Keys read_keys(const std::string& text) {
    Keys chords;
    for (const std::string& line : split(text, '\n')) {
        for (const std::string& part : split(line.substr(0, line.find('#')), ',')) {
            std::istringstream words(part);
            std::string keys;
            if (!(words >> keys)) continue;
            // A chord of 0 frames is dropped only after it was read, so a wrong key in it still
            // fails.
            if (Chord chord = read_chord(keys, words); chord.frames > 0) chords.push_back(chord);
        }
    }
    return chords;
}

std::string as_text(const Keys& keys) {
    std::string text;
    std::size_t line = 0;
    for (const Chord& chord : keys) {
        // Measured before the chord is added, so a line may outgrow the limit by one chord. The
        // new line stands in for the comma.
        if (text.size() - line > longest_line) {
            text += '\n';
            line = text.size();
        } else if (!text.empty()) {
            text += ", ";
        }
        text += as_text(chord);
    }
    return text + '\n';
}
