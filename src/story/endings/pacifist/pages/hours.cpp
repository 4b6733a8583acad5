/*
 * Makes two daytime versions of the picnic world out of its evening look. Each hour swaps the sky,
 * the sun and the stars, and feeds both a sky backdrop and a land. Sunrise keeps the world's usual
 * parallax layers and Fireflies; lunchtime replaces them with one layer of green hills drawn here.
 */
#include "story/endings/pacifist/pages/hours.h"

#include "art/scenery_kit.h"
#include "effects/backdrops.h"

class Fireflies;
class objParallaxLayer_RRFar;
class objParallaxLayer_RRMain;
class objParallaxLayer_RRMiddle;

// Works on a copy, so whatever isn't set here stays as in picnic_look. The array reference insists
// on exactly four sky colours.
static WorldLook at_another_hour(const Colour (&sky)[4], const SkyBody& sun) {
    WorldLook look = picnic_look;
    std::ranges::copy(sky, look.sky);
    look.body = sun;
    look.stars = 0;
    return look;
}
// The two lands at the bottom are built from these, and initialisation runs from top to bottom
// within a file, so they have to stay above them.
static const WorldLook sunrise = at_another_hour({0x7c94dc, 0xd0a4d4, 0xf8b4a4, 0xffe0a8}, {{176, 150}, 44, 0xfff3c8}),
                       lunchtime = at_another_hour({0x58a4e4, 0x88c8f0, 0xbce4f0, 0xfff0d0}, {{60, 46}, 17, 0xfff3c8});
SKY(SunriseSky, sunrise);
SKY(LunchtimeSky, lunchtime);

// By day its hills are green, and what stood about in the dark turns out to be lunch.
SPRITE(sprLunchtimeHills, whole_layer, [](Scenery& s, int) {
    constexpr Colour far_off = 0xb4dcd4, midway = 0x90cc9c, near = 0x68b46c, leaves = 0x4c9c64, trunk = 0x8c7464;
    constexpr const char* table = ".cdcdc.\nbbbbbbb\n.b...b.\n.b...b.";
    constexpr const char* parasol = "...a...\n..aba..\n.ababa.\nabababa\n...c...\n...c...\n...c...\n...c...\n...c...";
    auto tree = [&](int x, double size) {
        // For size 8 the trunk starts 8 above the ridge and is 10 tall, so its last 2 pixels sink
        // into the hill and no gap shows on a slope.
        s.box(x - 1, s.ridge(x) - whole(size), 2, whole(size) + 2, trunk);
        for (Point tuft : {Point{-0.6, -1.3}, {0.6, -1.3}, {0, -1.9}})
            s.ball({x + tuft.x * size, s.ridge(x) + tuft.y * size}, size * 0.7, size * 0.6, leaves);
    };
    s.hills({.top = 118, .swing = 15, .waves = 2, .phase = 0.1}, far_off, midway);
    // Hills are painted from back to front, and what stands on a ridge follows its own hills and
    // comes before the next. Adding 0.0 makes x a double, since braces refuse to narrow an int.
    for (int x : {30, 36, 150, 208, 300}) s.ball({x + 0.0, s.ridge(x) - 1.0}, 4, 3, midway);
    s.hills({.top = 142, .swing = 11, .waves = 3, .phase = 0.45}, midway, near);
    for (int x : {18, 120, 232, 334}) tree(x, 5);
    s.stand(parasol, 64, {Ember[1], Cream, trunk}).stand(table, 74, {Cream, trunk, Ember[1], Cream});
    s.stand(parasol, 282, {Sea[1], Cream, trunk}).stand(table, 272, {Cream, trunk, Sea[1], Cream});
    s.hills({.top = 170, .swing = 7, .waves = 2, .phase = 0.2, .melt = 1}, near, leaves);
    for (int x : {8, 52, 306, 344}) tree(x, 8);
});
BACKDROP_LAYER(LunchtimeHills, sprLunchtimeHills, 0.1, 0);

const Land SunrisePicnic =
    land("Zadave Vazu at sunrise", sunrise)
        .behind<SunriseSky, objParallaxLayer_RRFar, objParallaxLayer_RRMiddle, objParallaxLayer_RRMain, Fireflies>();
const Land LunchtimePicnic = land("Zadave Vazu at lunchtime", lunchtime).behind<LunchtimeSky, LunchtimeHills>();
