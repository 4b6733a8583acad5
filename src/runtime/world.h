#pragma once
// The engine's own books: who lives, in which order, and where the resting things stand. Games use instance.h.
#include <bit>
#include <vector>

#include "runtime/instance.h"
#include "runtime/path.h"
#include "runtime/timeline.h"

bool lies_in(const Box& area, const Instance& instance);  // at least with a part of it

struct Journey {
    Path path;
    double speed, along = 0;
    Point from;  // what the path's own coordinates are counted from
};

struct Performance {
    const Timeline* timeline = nullptr;
    int frame = 0;
    std::size_t next = 0;
    int takes = 0;  // how often it was started anew
};

struct Acting {
    Script script;
    std::coroutine_handle<> waiting;  // it, or one that it plays
    int alarm = 0;                    // what it waits for
    unsigned take = 0;                // how many scripts were begun
    int running = 0;
    std::vector<Script> broken_off;
};

class World {
public:
    struct Birth {
        const Type* type;
        double x, y;
        Point stretch{1, 1};
        double turn = 0;
    };
    static Instance& make(const Birth& birth);  // stands and can be found; created() has not run
    static void greet(Instance& instance);      // its created()
    static void kill(Instance& instance);       // no events any more; the memory goes with tidy()
    static void tidy();                         // the end of a frame: frees the dead, notes where new walls stand
    static void clear(bool persistent_too);     // removes whoever does not stay, without events
    static void lay_out(double width, double height);  // the grid for a new room
    static void resolve_types();                       // hands down what parents say; before anything is made

    // One event for everybody who handles it. Newcomers take part from the next event on.
    template <class Run>
    static void each(Handles event, Run run) {
        std::vector<Instance*>& handlers = handling[std::countr_zero(unsigned{event})];
        for (std::size_t i = 0, n = handlers.size(); i < n; i++)
            if (handlers[i]->is_awake()) run(*handlers[i]);
    }

    static void begin_frame();  // alarms count down
    static void run_timelines();
    static void fire_alarms();
    static void move();
    static void touch();
    static void animate();

    static void begin(Instance& actor, Script script);
    static void wait(Script::Handle script, Wait until);

    // Whoever may be seen, in the order of drawing.
    struct Seen {
        double depth;
        Instance* instance;
    };
    static const std::vector<Seen>& far_to_near();

private:
    static void go_on(Acting& acting, std::coroutine_handle<> from);
    static bool ring_for_script(Instance& actor, int alarm);             // false when none waits for it
    static inline std::vector<Instance*> handling[handled_event_count];  // by event, in order of creation
};
