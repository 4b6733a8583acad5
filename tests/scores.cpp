// What stands in the scores: how they are read, and whether the band agrees.
#include "music/score.h"

#include <doctest/doctest.h>

#include <string>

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
