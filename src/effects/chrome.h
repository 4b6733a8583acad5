#pragma once
// In the chrome stages a world is played again in greys, and whatever is seen there shows its grey twin.
#include <initializer_list>

#include "runtime/picture.h"

class Instance;
class Sprite;

bool in_chrome();
bool is_grey_here(const Instance& it);  // the room names those kinds
const Sprite* as_the_room_has_it(const Sprite* sprite);
Colour as_the_room_has_it(Colour colour);
void as_the_room_has_them(std::initializer_list<const Sprite**> looks);
