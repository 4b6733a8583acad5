/*
 * Cuts text apart, parses numbers and carries whole files as strings, reporting errors through
 * fail() instead of a return value.
 */
#include "playing/text.h"

#include <unistd.h>

#include <fstream>
#include <sstream>

#include "runtime/game.h"

// A final separator adds no empty part: "a,,b," gives "a", "", "b".
std::vector<std::string> split(const std::string& text, char by) {
    std::vector<std::string> parts;
    std::istringstream stream(text);
    for (std::string part; std::getline(stream, part, by);) parts.push_back(part);
    return parts;
}

// An empty text also leaves end at the terminator, hence its own test; "12x" stops at x.
double number(const std::string& text, const std::string& what) {
    char* end = nullptr;
    double value = std::strtod(text.c_str(), &end);
    if (text.empty() || *end) fail(what + " needs a number, not \"" + text + "\".");
    return value;
}

// Cuts towards zero: "2.9" gives 2.
int whole_number(const std::string& text, const std::string& what) { return static_cast<int>(number(text, what)); }

std::string read_text(const std::string& file) {
    std::ifstream stream(file);
    if (!stream) fail("There is no file " + file + ".");
    std::string text(std::istreambuf_iterator<char>(stream), {});
    std::erase(text, '\r');
    return text;
}

// Renaming within one folder replaces the old file in one step; the process id keeps simultaneous
// writers apart.
void write_text(const std::string& file, const std::string& text) {
    std::string beside = file + '.' + std::to_string(getpid());
    bool written = bool(std::ofstream(beside) << text << std::flush);
    if (!written || std::rename(beside.c_str(), file.c_str()) != 0) fail("Could not write " + file + ".");
}
