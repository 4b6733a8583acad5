#pragma once
// One count of the residents he has killed decides which story is told.
#include "state/globals.h"

void kill_counter_init();  // once a program; the count outlives a restart of the game
double kill_counter_get();
double kill_counter_increment();
double kill_counter_increment_hc();  // hard mode has a book of its own about the chainsaw
double kill_counter_decrement();
void kill_counter_set(double count);  // also what a reset returns to
void kill_counter_reset();
bool kill_counter_is_updated();

void choose_route();  // from the count and the pact; exactly one of pacifist, neutral, genocide holds

// The count once everybody up to the end of that world is dead. Scenes test it exactly.
constexpr double picnic_total = 69, dunes_total = 149, frost_total = 214, sunken_total = 260, sweets_total = 339,
                 everybody = 428;
