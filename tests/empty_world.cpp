// A world notices when its last resident has fallen, and not one sooner.
#include "framework/empty_world.h"

#include "music/sounds.h"
#include "samples.h"
#include "scenes/actors.h"

// Goes through all registered types and tries each direct child of GenocideMarker in a playground
// of its own, so a new marker is tested without being listed here. Its themes play and its
// visitors stand about while the kill counter is one short of the total, then reaches it.
class objthereisnothingleft;

TEST_CASE("every world's marker ends its music and its visits when nobody is left") {
    int markers = 0;
    for (const Type* type : all_types()) {
        if (type->parent != &info<GenocideMarker>) continue;
        CAPTURE(type->name);
        markers++;
        Playground ground;
        begin_play({100, 100});
        GenocideMarker& marker = static_cast<GenocideMarker&>(create(*type, 0, 0));
        // Copies, so that the lists do not depend on the marker while frames are played.
        const std::vector themes = marker.themes;
        const std::vector visits = marker.visits;
        for (const Sound* theme : themes) loop(*theme);
        for (const Type* visit : visits) create(*visit, 300, 100);

        kill_counter_set(marker.total - 1);
        // The first pass has the counter at total - 1 and nothing may change; the increment at its
        // end makes the second pass the one where everything does.
        for (bool empty : {false, true}) {
            play();
            CHECK(playing(snd_genocide) == empty);
            CHECK(exists<objthereisnothingleft>() == empty);
            for (const Sound* theme : themes) CHECK(playing(*theme) != empty);
            for (const Type* visit : visits) CHECK((first(*visit) == nullptr) == empty);
            kill_counter_set(kill_counter_get() + 1);
        }
    }
    // Guards against a loop that finds no markers and so checks nothing.
    CHECK(markers >= 6);
}
