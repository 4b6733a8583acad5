/*
 * Keeps the kill count in `global` and derives the story's route from it. Beside the running count
 * stands the value it last started from: single steps move the count alone and mark it as changed,
 * while kill_counter_set() writes both and clears the mark. kill_counter_reset() can therefore
 * undo the steps made since. The route flags do not follow by themselves; choose_route() has to be
 * called after the count or the pact has changed.
 */
#include "state/kills.h"

#include "music/sounds.h"
#include "runtime/game.h"

// The flag lasts as long as the program. A second call is reported, and the count is touched by
// neither call.
void kill_counter_init() {
    static bool exists = false;
    if (exists) say("ERR: Cannot initialize kill counter more than once!");
    exists = true;
}

double kill_counter_get() { return global.kill_counter; }

// kill_counter_last stays behind on purpose: after kill_counter_set(5) and two increments the
// count is 7, and a reset brings back 5.
double kill_counter_increment() {
    if (global.debug) play(snd_headball);
    global.kill_counter_has_updated = true;
    global.kill_counter += 1;
    say("DEBUG: Killcount set to: " + global.kill_counter.text());
    return global.kill_counter;
}

double kill_counter_increment_hc() { return global.kill_counter_hc += 1; }

// There is no floor at zero: from 0 it goes to -1, a count at which choose_route() does nothing.
double kill_counter_decrement() {
    global.kill_counter_has_updated = true;
    global.kill_counter -= 1;
    return global.kill_counter;
}

void kill_counter_set(double count) {
    global.kill_counter = global.kill_counter_last = count;
    global.kill_counter_has_updated = false;
}

// Passing the last value through kill_counter_set() also clears the mark of a change, so the count
// reads as untouched again.
void kill_counter_reset() { kill_counter_set(global.kill_counter_last); }

bool kill_counter_is_updated() { return global.kill_counter_has_updated; }

// Genocide is settled first because neutral is defined by its absence. With the pact, 428 gives
// genocide and 427 neutral; without it 428 is neutral too; 0 is pacifist. A negative count leaves
// the flags as they were.
void choose_route() {
    double count = global.kill_counter;
    if (count < 0) return;
    global.genocide = count >= everybody && global.happysatan;
    global.neutral = count >= 1 && !global.genocide;
    global.pacifist = count < 1;
}
