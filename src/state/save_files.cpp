/*
 * Turns the places listed in the header into reads and writes. A value holds nothing itself: get()
 * and set() open an IniFile for the one call, so a caller who sets several values in one file
 * keeps an IniFile of his own open round them.
 */
#include "state/save_files.h"

#include "runtime/files.h"

namespace saved {

void forget(Occasion occasion) {
    for (const File& file : files)
        if (file.forgotten & occasion) delete_file(file.name);
}

bool Place::is_there() const { return file_exists(file); }
void Place::forget() const { delete_file(file); }

// Exactly 1 is a yes; a missing key, 0.5 or 2 is a no.
bool Flag::get() const { return IniFile(file).number(section, key, 0) == 1; }
void Flag::set(bool value) const { IniFile(file).set(section, key, value); }

double Number::get(double otherwise) const { return IniFile(file).number(section, key, otherwise, least, most); }
void Number::set(double value) const { IniFile(file).set(section, key, value); }

// The least stands in for a missing value, so sushi_per_click begins at 1; a 2.7 on file counts as
// 2.
double Count::get() const { return std::floor(IniFile(file).number(section, key, least, least, any_count)); }
void Count::set(double value) const { IniFile(file).set(section, key, value); }

std::string Text::get() const { return IniFile(file).text(section, key, {}); }
void Text::set(std::string_view value) const { IniFile(file).set(section, key, value); }

}
