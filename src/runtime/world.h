#pragma once
// The engine's own books: who lives, in which order, and where the resting things stand. Games use instance.h.
#include <vector>

#include "runtime/instance.h"

class World {
public:
    struct Birth {
        const Type* type;
        double x, y;
        Point stretch{1, 1};
        double turn = 0;
    };
    static Instance& make(const Birth& birth);  // stands and can be found; created() has not run
    static void kill(Instance& instance);       // no events any more; the memory goes with bury()
    static void bury();                         // frees the dead, at the end of a frame
    static void clear(bool persistent_too);     // removes whoever does not stay, without events
    static void lay_out(double width, double height);  // the grid for a new room
    static void resolve_types();                // hands down what parents say; before anything is made

    // One event for everybody who handles it. Newcomers take part from the next event on.
    template <class Run>
    static void each(unsigned handles, Run run) {
        auto& everybody = info<Instance>.moving;
        for (std::size_t i = 0, n = everybody.size(); i < n; i++) {
            Instance& instance = *everybody[i];
            if ((instance.handles & handles) && instance.is_awake()) run(instance);
        }
    }

    static void begin_frame();  // alarms count down
    static void run_timelines();
    static void fire_alarms();
    static void move();
    static void touch();
    static void animate();
    static const std::vector<Instance*>& far_to_near();  // whoever may be seen, in the order of drawing
};
