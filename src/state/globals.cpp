#include "state/globals.h"

void Globals::reset_for_new_game() {
    for (NamedBase* each : all_named()) {
        bool belongs_to_count =
            each == &kill_counter || each == &kill_counter_last || each == &kill_counter_has_updated;
        if (!belongs_to_count) each->reset();
    }
}
