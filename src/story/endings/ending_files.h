#pragma once
// Some endings are remembered: every later start leads to what they have left, until the player starts over.

void remember_genocide();  // sets `postgenocide` too
void remember_suicide();   // ... and `postsuicide`
void unlock_third_costume();

// Forgets the run and all endings that lock it out. Costumes, settings and the good ending stay.
void start_over();
