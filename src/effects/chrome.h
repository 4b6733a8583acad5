#pragma once
// In the chrome stages a world is played again in greys, and whatever is seen there shows its grey twin.
#include <initializer_list>

class Sprite;

bool in_chrome();
const Sprite* as_the_room_has_it(const Sprite* sprite);
void as_the_room_has_them(std::initializer_list<const Sprite**> looks);
