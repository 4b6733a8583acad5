#include "state/pause.h"

#include <map>

#include "runtime/instance.h"

class obj_pausewindow_2;

bool is_paused() { return exists<obj_pausewindow_2>(); }

static std::map<const Type*, bool>& said() {
    static std::map<const Type*, bool> said;  // files speak up in any order, also before this one's constants are made
    return said;
}

bool at_a_pause(const Type& kind, bool stands_still) { return said()[&kind] = stands_still; }

bool stands_still(const Type& kind) {
    for (const Type* type = &kind; type; type = type->parent)
        if (auto known = said().find(type); known != said().end()) return known->second;
    return false;
}
