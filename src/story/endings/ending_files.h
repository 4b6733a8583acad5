#pragma once
// Some endings are remembered: every later start leads to what they have left, until the player starts over.
#include <string_view>

void remember_genocide();  // sets `postgenocide` too
void remember_suicide();   // ... and `postsuicide`
void unlock_third_costume();

// The room with the question, the worst ending's first; empty when there is something to begin with.
std::string_view locked_out_in();

// Forgets the run and all endings that lock it out. Costumes, settings and the good ending stay.
void start_over();
