#pragma once
// For what is too small to be modelled: pictures written into the source pixel by pixel.
//
//   SPRITE(sprSpark, {.width = 3, .height = 3, .frames = 2}, [](Pixels& p, int frame) {
//       p.draw("... .1.\n"
//              ".1. 121\n"
//              "... .1.\n", frame, Gold);
//   });
#include <initializer_list>
#include <string_view>

#include "art/palette.h"
#include "runtime/geometry.h"

class Pixels {
public:
    explicit Pixels(Picture& picture) : picture(picture) {}

    // Frames stand side by side with a space between; an empty line starts a new row of them. 1 to 4 are the tones of
    // the first ramp, 5 to 8 and a to d those of a second and third, # is ink, w white, a point leaves what is there.
    Pixels& draw(std::string_view frames, int frame, std::initializer_list<Ramp> ramps, Point at = {});
    Pixels& draw(std::string_view frames, int frame, const Ramp& ramp, Point at = {}) {
        return draw(frames, frame, {ramp}, at);
    }

    Picture& picture;
};
