#pragma once
// A room of the prison, entered with the pact made and nobody left alive.
#include "state/room_entry.h"
#include "visit.h"

struct PrisonVisit : Visit {
    explicit PrisonVisit(std::string_view name) : Visit(name, everybody) {
        global.happysatan = true;
        write_level_entry();
        play(2);
    }
};
