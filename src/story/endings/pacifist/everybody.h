#pragma once
// Everybody he has met, in the order of the road: first a queue of them, then a poster.
#include <span>
#include <vector>

#include "art/worlds.h"
#include "runtime/sprite.h"

class Canvas;
class Type;

struct Resident {
    const Sprite& picture;
    const char* known_as;
};
struct Neighbourhood {
    const char* name;
    const WorldLook& look;
    std::vector<std::vector<Resident>> rows;
};
std::span<const Neighbourhood> neighbourhoods();

const Sprite& picture_of(const Type& kind);  // as it stands in its rooms

// Its soles, or whatever is lowest, on that floor.
void draw_standing(Canvas& canvas, const Sprite& picture, double frame, double x, double floor, bool mirrored = false);
