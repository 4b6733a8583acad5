#pragma once
// What else a player may do on the way, tried by copies of the game: die, or quit and come back.
#include <string>

#include "walking/pilot.h"

// He dies at the end of this way, and must come back with the count that he entered with. Fails if he does not.
void die_on(Pilot& pilot, const Keys& way);

// What a continue must bring back: room, count, orbs, look and all that sounds on, as they are once he has stood for a
// moment.
std::string standing(Pilot& pilot);

void quit_into(Pilot& pilot, const std::string& folder);  // the files that are left when he quits now
void write_files(const Pilot& pilot, const std::string& folder);
