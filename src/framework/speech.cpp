#include "framework/speech.h"

#include <algorithm>

// A sentence begins high and sinks; its last word falls to the lowest note, or rises to the highest if it asks. Words
// that carry the sense stand out from the small ones by their first letters. Each sentence is a little higher or lower
// than the last one, or a long talk would end on the same note fifty times.
Playing spoken(std::u32string_view line, std::size_t at) {
    constexpr std::u32string_view gaps = U" #", ends = U".!?", vowels = U"aeiouyAEIOUY";
    constexpr double between_words = 0.2, consonant = 0.6;
    if (at >= line.size() || gaps.find(line[at]) != gaps.npos) {
        Playing breath = at > 0 ? spoken(line, at - 1) : Playing{.note = 0};
        breath.gain = between_words;
        return breath;
    }

    const std::size_t word = line.find_last_of(gaps, at) + 1;
    const std::size_t word_end = std::min(line.find_first_of(gaps, at), line.size());
    const std::size_t sentence = word > 0 ? line.find_last_of(ends, word - 1) + 1 : 0;
    const std::size_t sentence_end = std::min(line.find_first_of(ends, word), line.size());
    const bool stressed = word_end - word > 3 && at - word < 4;
    const bool early = word - sentence < (sentence_end - sentence) / 2;

    int note = 1 + early + stressed;
    if (sentence_end <= word_end) note = line.substr(sentence_end).starts_with(U'?') ? 3 - stressed : stressed;
    const double mood = 0.96 + 0.01 * static_cast<double>((sentence_end - sentence) % 9);
    return {.gain = vowels.find(line[at]) == vowels.npos ? consonant : 1, .pitch = mood, .note = note};
}
