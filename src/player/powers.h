#pragma once
// What he can take that makes somebody else of him for a while. The pickups start it.
class objPlayer;

void take_chainsaw(objPlayer& him);
void drink_juice(objPlayer& him);
