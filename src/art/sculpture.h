#pragma once
// Clay as a child works it: masses are kneaded together, rolls and balls pressed on, hollows thumbed in, lines cut with
// a stick. What is made is a relief, and the light of all figures falls on it from the upper left.
//
//   Sculpture s(64, 48);
//   s.mass({32, 26}, {28, 20}, 22)                                   // a head
//       .press_on({{20, 12}, {30, 8}, {40, 12}}, 3, red_clay)        // a brow
//       .swell({32, 24}, {9, 9}, -6)                                 // a socket
//       .cut({{24, 36}, {32, 39}, {41, 35}}, 2, 5);                  // a mouth
//   Picture head = s.fired();
#include <array>
#include <deque>
#include <vector>

#include "art/figure.h"

// Six tones, from the shine on wet clay to the deep of a crack.
struct ClayColour {
    std::array<Colour, 6> tone;
};
constexpr ClayColour clay_of(const Ramp& ramp) {
    return {{mix(ramp[1], Bone[1], 0.45), ramp[1], mix(ramp[1], ramp[2], 0.6), mix(ramp[2], ramp[3], 0.35),
             mix(ramp[3], ramp[4], 0.35), mix(ramp[4], Ink, 0.5)}};
}

constexpr ClayColour bone_clay = clay_of(Bone);
constexpr ClayColour dark_clay = clay_of({0x5c3646, 0x3a2338, 0x281a2c, Ink});  // inside her

// What dry clay breaks into: cells round scattered seeds. The same for all that is as large.
class Flakes {
public:
    Flakes(int width, int height);
    struct Place {
        int flake;          // its number, below count()
        double lot;         // 0 to 1: which ones come loose first
        double from_crack;  // pixels
    };
    Place at(int x, int y) const;
    int count() const { return static_cast<int>(seeds.size()); }

private:
    static constexpr double size = 34;
    struct Seed {
        Point at{};
        double lot = 0;
    };
    int columns;
    std::vector<Seed> seeds;
};

class Sculpture {
public:
    using Curve = std::vector<Point>;  // runs smoothly through its points

    Sculpture(int width, int height);
    Sculpture(const Sculpture&) = delete;

    // Kneaded into one with what it touches; heights are above the table.
    Sculpture& mass(Point middle, Radius radius, double height, const ClayColour& colour, double tilt = 0);
    Sculpture& horn(const Curve& spine, Radius radius, double level, const ClayColour& colour);

    // On the surface as it is: with an edge, or worked in without one. Below 0 it sinks.
    Sculpture& press_on(const Curve& spine, Radius radius, const ClayColour& colour, double flat = 1);
    Sculpture& press_on(Point middle, Radius radius, const ClayColour& colour, double flat = 1, double tilt = 0);
    Sculpture& swell(Point middle, Radius radius, double height, double tilt = 0);
    Sculpture& ridge(const Curve& spine, Radius radius, double height);
    Sculpture& thumb(Point middle, double size, double tilt);  // with its print
    Sculpture& cut(const Curve& line, Radius width, double depth);
    Sculpture& colour(const Curve& line, Radius width, const ClayColour& colour);  // smeared over it

    Sculpture& unevenness(double height, double grain, int seed);
    // Cracked into flakes, as much of it as `share` says.
    struct Cracks {
        double share, width;
        const ClayColour *inside, *beside = nullptr;  // what shows in them, and how it shines on their edges
    };
    Sculpture& dried(const Cracks& cracks);
    Sculpture& hole(const Curve& rim);                                            // right through
    Sculpture& hollow(const Curve& rim, double depth, const ClayColour& inside);  // as where a piece has broken off
    Picture fired() const;

private:
    struct Spot {
        float height = 0;
        const ClayColour* colour = nullptr;  // none: the bare table
    };
    template <class Change>
    void around(const Box& box, Change change);
    template <class Change>
    void within(const Curve& rim, Change change);
    template <class Change>
    void along(const Curve& spine, Radius radius, Change change);
    template <class Change>
    void across(Point middle, Radius radius, double tilt, Change change);
    Spot& at(int x, int y) { return spots[static_cast<std::size_t>(y) * width + x]; }
    const Spot& at(int x, int y) const { return spots[static_cast<std::size_t>(y) * width + x]; }

    const ClayColour* kept(const ClayColour& colour) { return &colours.emplace_back(colour); }

    int width, height;
    std::vector<Spot> spots;
    std::deque<ClayColour> colours;  // all that were used, for as long as it is worked on
};
