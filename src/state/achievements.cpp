/*
 * Remembers granted achievements by name, in memory, and takes new ones only while
 * global.store_active is true.
 */
#include "state/achievements.h"

#include <set>
#include <string>

#include "state/globals.h"

// With std::less<> a string_view can be looked up without first building a std::string. The set
// holds its own copies, so a caller's text may go away after the grant.
static std::set<std::string, std::less<>> granted;

bool has_achievement(std::string_view name) { return granted.contains(name); }

// A name granted twice is kept once.
void grant_achievement(std::string_view name) {
    if (global.store_active) granted.emplace(name);
}
