#pragma once
// The ray of six colours: what the clay head shoots, and what friends send each other when all seems lost.
//
//   SPRITE(sprRay, {.width = 120, .height = 60, .frames = 8}, [](Picture& picture, int frame) {
//       draw_rainbow(picture, {.way = {{10, 50}, {50, 20}, {110, 40}}, .time = frame / 8.0});
//       draw_rainbow_splash(picture, {110, 40}, frame / 8.0);
//   });
#include <vector>

#include "art/palette.h"
#include "runtime/geometry.h"

constexpr Colour rainbow_colours[]{Ember[1], Gold[1], Leaf[1], Sea[1], Lilac[1], Pink[2]};

struct RainbowRay {
    std::vector<Point> way;  // from whoever sends it, through these points, to where it ends
    double width = 18;       // 3 px for each colour, without its glow
    double time = 0;         // its light runs along it; it looks the same after each whole number
    double grown = 1;        // below 1 it only announces itself: threads, no more than half opaque
};
void draw_rainbow(Picture& picture, const RainbowRay& ray);

// Small rainbows spring up where it strikes the ground, to both sides.
void draw_rainbow_splash(Picture& picture, Point at, double time, double reach = 44);
