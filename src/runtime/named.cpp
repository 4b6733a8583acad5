/*
 * Keeps a list of the values constructed with a name, finds them in it by comparing names, and
 * turns doubles and bools into text and back.
 */
#include "runtime/named.h"

#include <algorithm>
#include <charconv>
#include <cstdio>
#include <cstdlib>

// Made on the first call, so values constructed before main, in whatever file, find it ready.
static std::vector<NamedBase*>& book() {
    static std::vector<NamedBase*> book;
    return book;
}

NamedBase::NamedBase(const char* name) : name(name) { book().push_back(this); }

const std::vector<NamedBase*>& all_named() { return book(); }

NamedBase* find_named(std::string_view name) {
    auto found = std::find_if(book().begin(), book().end(), [&](auto* each) { return each->name == name; });
    return found == book().end() ? nullptr : *found;
}

template <>
std::string Named<double>::text() const {
    char number[32];
    std::snprintf(number, sizeof number, "%.10g", value);
    return number;
}
template <>
void Named<double>::set_text(const std::string& text) {
    value = std::strtod(text.c_str(), nullptr);
}

template <>
std::string Named<bool>::text() const {
    return value ? "1" : "0";
}
template <>
void Named<bool>::set_text(const std::string& text) {
    // "1" and "true" give true; "yes" holds no number, reads as 0 and gives false.
    value = text == "true" || std::strtod(text.c_str(), nullptr) > 0.5;
}
