#include "runtime/world.h"

// A script that is broken off from within, or from something it called, still runs on to its next wait. So it is kept
// until none of its actor's scripts is running any more.
void World::go_on(Acting& acting, std::coroutine_handle<> from) {
    acting.running++;
    from.resume();
    if (--acting.running == 0) acting.broken_off.clear();
}

void World::begin(Instance& actor, Script script) {
    if (!actor.acting) actor.acting = std::make_unique<Acting>();
    Acting& acting = *actor.acting;
    acting.broken_off.push_back(std::exchange(acting.script, std::move(script)));
    acting.waiting = {};
    acting.take++;
    actor.alarm[scripts_alarm] = -1;
    Script::Handle first = acting.script.handle;
    if (!first) return;
    first.promise().actor = &actor;
    first.promise().take = acting.take;
    go_on(acting, first);
}

void World::wait(Script::Handle script, Wait until) {
    Instance& actor = *script.promise().actor;
    if (script.promise().take != actor.acting->take) return;
    actor.acting->waiting = script;
    actor.acting->alarm = until.alarm;
    if (until.alarm == scripts_alarm) actor.alarm[scripts_alarm] = until.frames;
}

bool World::ring_for_script(Instance& actor, int alarm) {
    Acting* acting = actor.acting.get();
    if (!acting || !acting->waiting || acting->alarm != alarm) return false;
    go_on(*acting, std::exchange(acting->waiting, {}));
    return true;
}

void Wait::await_suspend(Script::Handle waiting) const { World::wait(waiting, *this); }
void Instance::act(Script script) { World::begin(*this, std::move(script)); }
void Instance::stop_acting() { act({}); }
