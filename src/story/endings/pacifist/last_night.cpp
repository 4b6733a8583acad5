// The Earth, seen from where nobody stands any more. It cracks like an egg, without a sound, and some of it comes by.
#include "story/endings/pacifist/last_night.h"

#include "art/figure.h"
#include "music/sounds.h"
#include "story/endings/pacifist/chair.h"
#include "story/endings/sets.h"

using brush::lumps;
using brush::scatter;

namespace {

// Frames, compared with age. Cracks and swelling grow from 26 to 88, everything stands still until
// 104, and then draw swaps the globe for its remains. The middle value also limits the globe's
// turning: 88 / 7 asks for frame 12, while 98 would ask for frame 14, past the end of the sprite's
// 14.
constexpr int cracks_from = 26, holds_its_breath = 88, bursts = 104;  // frames
constexpr Point earth{176, 108};
constexpr double radius = 46;

// ---- While it is whole

}

// Lifts a place on the disc onto the near half of a ball, then colours it from noise and light.
// The caller must keep the point inside the unit circle, or the square root gets a negative
// number. turned shifts the ground but not the light, so the evening line stays where it is while
// land passes through it.
Colour on_the_globe(double across, double down, int turned, int x, int y) {
    constexpr Colour water[] = {Sea[1], Sea[2], Sea[3], Sea[4], 0x141a3c}, snow[] = {White, Bone[1], Bone[2], Bone[4]};
    constexpr Colour land[] = {Leaf[1], Leaf[2], Leaf[3], Leaf[4], 0x122438};
    const double depth = std::sqrt(1 - across * across - down * down);
    // The sun stands to the upper left and in front. The middle of the disc gets light 0.6 and
    // dark 0.24, near the pale end of a ramp; at across 0.6 and down 0.7 light is about -0.5 and
    // dark passes 1.
    const double light = -0.5 * across - 0.62 * down + 0.6 * depth, dark = 0.72 - 0.8 * light;
    // Working in angles crowds the noise together toward the rim, which makes the disc look round.
    // Mind the sign: north grows toward the bottom of the picture, as down does.
    const double east = std::atan2(across, depth) * 2.1 + turned * 0.045, north = std::asin(down) * 2.4;
    if (std::abs(down) + 0.1 * lumps(east * 3, 0) > 0.96 || lumps(east * 1.7 + 9, north * 4, 7) > 0.74)
        return brush::shade(snow, dark, x, y);  // the poles, and clouds
    const bool dry = lumps(east * 1.3 + 4, north * 1.2 + 4, 3) + 0.25 * lumps(east * 5, north * 5, 4) > 0.63;
    // Snow has already returned above, so no lamp shines through cloud. turned / 3 is a whole
    // division: a pattern of lamps holds for three globe frames before it changes.
    if (dry && light < -0.12 && scatter(x * 7 + turned / 3, y) > 0.93) return Cream;  // lamps: it is evening there
    return brush::shade(dry ? std::span(land) : std::span(water), dark, x, y);
}

namespace {

constexpr Sprite::Shape globe{.width = 96, .height = 96, .origin = {48, 48}, .frames = 14};

}

SPRITE(sprWholeEarth, globe, [](Picture& p, int turned) {
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            const double across = (x + 0.5 - 48) / radius, down = (y + 0.5 - 48) / radius;
            // Leaves the corners unpainted, and keeps sqrt and asin within their range.
            if (std::hypot(across, down) < 1) p.at(x, y) = on_the_globe(across, down, turned, x, y);
        }
});

// ---- Each world has left something

namespace {

constexpr Sprite::Shape crumb_shape{.width = 76, .height = 76, .origin = {38, 38}, .frames = 8};
// Frame numbers of sprCrumbsOfEarth. The rows of ground and of rests follow this order, so a new
// crumb has to go into all of them at the same place.
enum Crumb { meadow, desert, ice, town, sugar, heaven, prison, hats };

// Ground level is y = 0: the soil hangs below it, and landmarks rise from it with negative y.
void piece_of_ground(Figure& f, const Ramp& lip, const Ramp& soil) {
    f.part([&] {
        f.form({{-24, 3, cusp}, {24, 3, cusp}, {20, 12, cusp}, {9, 15, cusp}, {4, 26, cusp}, {-8, 16, cusp}, {-18, 13}},
               soil, {.puff = 0.5});
        f.patch({{-28, 0, cusp}, {28, 0, cusp}, {24, 8}, {12, 6}, {2, 9}, {-10, 6}, {-24, 8}}, lip);
        f.line({{-14, 13}, {-7, 15}, {4, 24}, {9, 14}, {18, 11}}, Ember[1]);  // still warm
    });
}

void table_laid_for_two(Figure& f) {
    for (double x : {-9, 9}) f.limb({x, -8}, {x * 1.2, 2}, 1.2, Wood);
    f.part([&] {
        f.form({{-14, -11, cusp}, {14, -11, cusp}, {15, -4, cusp}, {-15, -4, cusp}}, Bone, {.puff = 0.2});
        for (double x = -12; x < 14; x += 6)
            f.patch({{x, -14, cusp}, {x + 3, -14, cusp}, {x + 3, -2, cusp}, {x, -2, cusp}}, Blood);
    });
    f.ball({-5, -13}, {4, 2}, Ember).ball({6, -14}, {2, 3}, Sea);
}

void deck_chair(Figure& f) {
    f.limb({-10, 2}, {10, -12}, 1.2, Wood).limb({9, 2}, {-6, -7}, 1.2, Wood);
    for (int stripe = 0; stripe < 5; stripe++) {
        const Point up{3.8 * stripe, -2.7 * stripe};
        f.limb(Point{-9, 0} + up, Point{-6, 2} + up, 2, stripe % 2 ? Bone : Sea);
    }
    f.limb({14, 2}, {15, -24}, 0.9, Wood);
    f.part([&] {
        f.form({{2, -19, cusp}, {8, -26}, {15, -28}, {22, -26}, {28, -19, cusp}, {15, -21}}, Ember, {.puff = 0.6});
        f.patch({{10, -30}, {20, -30}, {19, -17}, {11, -17}}, Bone);
    });
}

void snowman(Figure& f) {
    f.ball({0, -6}, 8, Bone).ball({1, -17}, 5.5, Bone).limb({-5, -13}, {6, -13}, 1.6, Ember);
    f.dot({1, -19}, Ink).dot({4, -19}, Ink).limb({4, -16.5}, {9, -16}, {1.2, 0.5}, Gold);
    f.limb({-14, -12}, {-7, -8}, 0.8, Wood).limb({7, -8}, {15, -13}, 0.8, Wood);
}

void house_with_a_light_on(Figure& f) {
    f.group({.tilt = -7}, [&] {
        f.block({0, -11}, {10, 12}, Mint, 9).flat({{-14, -21}, {0, -32}, {14, -21}}, Ember[3]);
        f.flat({{-14, -21}, {0, -32}, {2, -21}}, Ember[2]).dot({-4, -17}, Cream, 7, 7).dot({-1, -17}, Mint[4], 1, 7);
    });
}

void lollipop(Figure& f) {
    f.limb({-5, 2}, {-5, -14}, 1.2, Bone).ball({-5, -19}, 8.5, Pink).ring({-5, -19}, {5, 5}, White, 20, 280);
    f.block({12, -2}, {5, 4}, Gold, 6).ball({12, -8}, {7, 4.5}, Pink).ball({12, -13}, 2, Blood);
}

void the_queue(Figure& f) {  // it had nearly been their turn
    for (double x : {-13, 13}) {
        f.block({x, -11}, {3, 12}, Bone, 9).block({x, -23}, {5.5, 2}, Bone, 9).block({x, 0}, {5.5, 2}, Bone, 9);
    }
    f.block({0, -27}, {20, 2.5}, Bone, 9).flat({{-19, -30}, {0, -37}, {19, -30}}, Bone[2]);
    // The board reads 10: a bar one pixel wide, then a block of 4 by 5 hollowed out by a 2 by 3
    // dot in the board's own colour. That dot must come last.
    f.dot({-6, -21}, Sea[4], 12, 9)
        .dot({-4, -19}, Gold[1], 1, 5)
        .dot({-1, -19}, Gold[1], 4, 5)
        .dot({0, -18}, Sea[4], 2, 3);
}

void four_oclock(Figure& f) {
    f.part([&] {
        f.form({{-19, -24, cusp}, {-6, -30, cusp}, {4, -25, cusp}, {19, -28, cusp}, {17, 2, cusp}, {-18, 2, cusp}},
               Steel, {.puff = 0.2});
        for (double y : {-18, -11, -4}) f.line({{-20, y}, {20, y}}, Steel[4]);
        for (double x : {-12, 0, 12})
            f.line({{x, -18}, {x, -11}}, Steel[4]).line({{x - 6, -11}, {x - 6, -4}}, Steel[4]);
    });
    f.ball({0, -13}, 8.5, Wood).ball({0, -13}, 7, Cream).limb({0, -13}, {0, -18}, 0.5, Ink);
    // This hand ends 3.5 right of the centre and 2 below it, about 120 degrees clockwise from the
    // top, which is four; the longer one points straight up.
    f.limb({0, -13}, {3.5, -11}, 0.6, Ink);
}

// Nobody was in them, as far as one can tell.
void caps_off(Figure& f) {
    f.group({.at = {-12, -8}, .tilt = 24, .scale = 1.3}, [&] {
        f.form({{-9, 0, cusp}, {-10, -6}, {0, -9}, {10, -6}, {9, 0, cusp}, {0, 2}}, Sea, {.puff = 0.6});
        f.limb({2, 1}, {11, 2}, 1.3, Ink).ball({2, -3}, 1.8, Gold);
    });
    f.group({.at = {10, 12}, .tilt = -18, .scale = 0.8}, [&] {
        f.form({{-25, -4, cusp}, {-12, -4}, {12, -4}, {25, -5, cusp}, {18, 2}, {0, 4}, {-18, 2}}, Wood, {.puff = 0.5});
        f.form({{-12, -2, cusp}, {-10, -14}, {-5, -17}, {0, -15}, {5, -17}, {10, -14}, {12, -2, cusp}, {0, 0}}, Wood);
        f.ball({0, -5}, 2.4, Gold);
    });
}

}

SPRITE(sprCrumbsOfEarth, crumb_shape, [](Figure& f, int crumb) {
    constexpr Ramp snow{White, 0xd4eef8, 0x9cc8e4, 0x6a98c4}, icing{0xfff4f8, 0xffdceb, 0xf5b8d8, 0xd984b0};
    const struct {
        Ramp lip, soil;
        void (*landmark)(Figure&);
    } ground[] = {{Leaf, Earth, table_laid_for_two},   {Gold, Wood, deck_chair}, {snow, Sea, snowman},
                  {Leaf, Mint, house_with_a_light_on}, {icing, Pink, lollipop},  {Bone, snow, the_queue},
                  {Steel, far(Steel), four_oclock}};
    f.group({.at = {38, 42}}, [&] {
        // Has to return before the table is read: ground has seven rows, and hats is 7, one past
        // the last.
        if (crumb == hats) return caps_off(f);
        piece_of_ground(f, ground[crumb].lip, ground[crumb].soil);
        ground[crumb].landmark(f);
    });
});

// ---- The picture

class LastNight : public EndingSet {
public:
    void end_step() override {
        EndingSet::end_step();
        if (age == bursts) set_gain(snd_prisonamb, 0);  // it is very quiet there
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // One star at a time is out, for nine frames. As 5 and 24 share no factor, the 24 stars
        // have 24 different remainders: at age 0 star 0 is dark, at age 9 star 19, since 1 + 95 is
        // 96.
        for (int star = 0; star < 24; star++)
            if ((age / 9 + 5 * star) % 24)
                canvas.point(whole(352 * scatter(star, 21)), whole(224 * scatter(star, 22)),
                             star % 3 ? Lilac[1] : White);
        age < bursts ? draw_the_earth(canvas) : draw_what_is_left(canvas);
    }

private:
    // From the one place where she sat, all the way round.
    void draw_the_earth(Canvas& canvas) const {
        // Runs from 0 at frame 26 to 1 at frame 88, so frame 57 gives 0.5. Swelling, red halo,
        // cracks and glow all hang on it.
        const double pressure = std::clamp((age - cracks_from) / double(holds_its_breath - cracks_from), 0.0, 1.0);
        const bool is_still = age >= holds_its_breath;
        // The shaking begins once pressure passes 0.4, at frame 51, grows with it, and stops dead
        // at 88.
        const double shiver = pressure > 0.4 && !is_still ? wave(age, 3) * pressure : 0, size = 1 + 0.06 * pressure;
        const Point at = earth + Point{shiver, 0};
        for (double halo : {1.3, 1.17, 1.07}) canvas.circle(at, radius * halo, Sea[2], 0.1);
        canvas.circle(at, radius * (1.04 + 0.3 * pressure), Blood[2], 0.22 * pressure);
        canvas.sprite(sprWholeEarth, std::min(age, holds_its_breath) / 7, at.x, at.y, {.xscale = size, .yscale = size});
        constexpr Point cell{14, 12};
        // Twelve cracks leave the cell about 30 degrees apart. Their bends and lengths come from
        // scatter with fixed seeds, so each draw retraces the same path and a higher pressure
        // merely adds joints, up to nine.
        for (int crack = 0; crack < 12; crack++) {
            Point from = cell;
            double way = 30 * crack + 24 * scatter(crack, 1);
            const int joints = whole(pressure * 9);
            for (int joint = 0; joint < joints; joint++) {
                way += 70 * scatter(joint, crack + 30) - 35;
                const Point to = from + polar(8 + 5 * scatter(joint, crack), way);
                // Points are measured from the globe's centre, not from the cell, so a crack ends
                // before it would cross the rim.
                if (distance(to, {}) > radius - 1) break;
                canvas.line(at + from, at + to, Ember[2], 0.5, 3);
                canvas.line(at + from, at + to, is_still ? White : Gold[1]);
                from = to;
            }
        }
        if (pressure > 0) ending::glow(canvas, at + cell, 7 + 12 * pressure, Gold[1]);
    }

    void draw_what_is_left(Canvas& canvas) const {
        const double old = age - bursts;
        // Covers 63 percent of the way in 22 frames and 95 percent in 66. The terms with plain old
        // below keep things moving after this one has levelled off.
        const double out = 1 - std::exp(-old / 22);  // far at first, and then it only drifts
        for (int speck = 0; speck < 90; speck++) {
            const Point at = earth + polar((40 + 190 * scatter(speck, 2)) * out + 0.08 * old, 360 * scatter(speck, 1));
            const Colour of = speck % 4 == 0 ? Gold[1] : speck % 4 == 1 ? Leaf[2] : speck % 4 == 2 ? Sea[2] : Earth[2];
            const double size = 1 + whole(2 * scatter(speck, 3));
            canvas.box(Box{0, 0, size, size}.moved(whole(at.x), whole(at.y)), of, std::max(0.35, 1 - old / 160));
        }
        // Indexed by crumb. A row left out would still compile, but be filled with zeros, and its
        // crumb would have size 0.
        constexpr struct {
            Point at;
            double size;
        } rests[crumb_shape.frames] = {{{38, 52}, 1.15}, {{314, 44}, 1},  {{24, 124}, 0.7},   {{330, 116}, 0.85},
                                       {{52, 192}, 1.2}, {{296, 190}, 1}, {{172, 204}, 0.85}, {{196, 22}, 0.8}};
        for (int crumb = 0; crumb < crumb_shape.frames; crumb++) {
            const Point way = rests[crumb].at - earth;
            const Point at = earth + Point{way.x * out + 0.035 * old, way.y * out + (crumb % 2 ? 0.015 : -0.015) * old};
            // Neighbours turn opposite ways. The angle starts at 62 degrees, unwinds quickly as
            // out nears 1, and afterwards creeps on by 0.07 a frame.
            const double size = rests[crumb].size * (0.15 + 0.85 * out),
                         spin = (crumb % 2 ? 1 : -1) * (70 * (1 - out) + 0.07 * old - 8);
            canvas.sprite(sprCrumbsOfEarth, crumb, at.x, at.y, {.xscale = size, .yscale = size, .turn = spin});
        }
        for (double ring : {1.0, 0.93})
            canvas.ring(earth, radius + 9 * old * ring, Cream, std::max(0.0, 0.8 - old / 34));
        // The flash starts at radius 69 and is gone after about 20 frames. Drawn over specks and
        // crumbs, it hides them while they are still bunched at the centre; the chair comes after
        // it and stays visible.
        canvas.circle(earth, std::max(0.0, radius * 1.5 - 3.4 * old), White);
        // The one thing in no hurry.
        canvas.sprite(sprEmptyChair, 0, 176 + 1.05 * old - 60, 118 - 0.1 * old,
                      {.xscale = 0.4 + 0.6 * out, .yscale = 0.4 + 0.6 * out, .turn = 0.9 * old});
    }
};
SPRITE(sprDeepNight, ending::view, [](Picture& p, int) { ending::space(p); });
OBJECT(LastNight, EndingSet).sprite(sprDeepNight);
