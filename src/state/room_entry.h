#pragma once
// What a room was as he came to it: the run, what scenes allow him, and what sounded. Whoever begins it anew, by a key
// or by a death, finds it so again.

enum Restart { wished_for, after_death };  // a death chooses the music itself, and save points know of it
void begin_anew(Restart restart = wished_for);

// Kills, orbs and powers alone. A death brings them back at once, so a failed attempt's kills do not count.
void write_level_entry();
void restore_level_entry();

// His health on the way into the next room, or into the same one anew; read once. Whoever has died takes none along.
void carry_hp(double hp);
double carried_hp(double otherwise);

// For the controller, as a room ends: into another one, or into the same.
void note_room_entry();
void give_back_room_entry();
