/*
 * Draws a huge mouth from one piece of geometry. Jaws::edge gives a point on either jaw, and
 * throat, teeth, lips and drool all place themselves by it, so a change of gape or slant moves
 * everything together. A sprite is a list of Jaws, one a frame, painted from the back forwards.
 * The same three lists serve two skins, and the sprites leave this file only through the
 * references in pale_mouth and red_mouth.
 */
#include "cast/demon_mouth.h"

#include "art/brush.h"
#include "art/figure.h"

namespace {

using brush::scatter;

constexpr Ramp gums{Blood[3], Blood[3], Blood[4], Earth[4]}, ivory{Cream, Bone[1], Bone[2], Bone[3]},
    dead_skin{Bone[2], Bone[3], Bone[4], Earth[4]};
// Used as signs, not just as labels: y grows downwards, so a jaw times a distance leads away from
// the throat.
constexpr int upper = -1, lower = 1;

Point between(Point a, Point b, double share) { return {std::lerp(a.x, b.x, share), std::lerp(a.y, b.y, share)}; }

struct Jaws {
    // May pass both ends a little: the poses below run from -0.14 to 1.03. Even at -0.14 the edges
    // stay 11 - 4.48 = 6.52 from the middle curve.
    double gape;       // 0 is a grin, 1 as wide as it goes
    double slant = 0;  // it smiles on one side only

    // `along` goes from -1 to 1, corner to corner; `out` is pixels away from the throat.
    Point edge(int jaw, double along, double out = 0) const {
        // Zero at the corners, so both jaws meet there whatever the gape or out. The max keeps a
        // slightly overshot along from giving pow a negative base, which yields NaN.
        double swell = std::pow(std::max(0.0, 1 - along * along), 0.62);
        // The curve both jaws share. At gape 0 and slant 0 it lies at 10.8 in the middle and at
        // -9.2 and -17.2 in the corners; a wider gape flattens it.
        double grin = (24 - 17 * gape) * (0.45 - along * along) - (4 + slant) * along;
        return {along * (92 - 12 * gape), grin + jaw * (11 + 32 * gape + out) * swell};
    }
    // Stops one step short of the far corner, since the next trace starts there. The sine crowds
    // points towards the corners, where the curve bends most.
    void trace(Figure::Curve& curve, int jaw, double out, int way) const {
        for (int step = -8; step < 8; step++)
            curve.push_back({edge(jaw, way * std::sin(step * std::numbers::pi / 16), out), step == -8});
    }
    // Goes out along one jaw and back along the other, which closes the outline. With the same jaw
    // twice it makes a strip, as for the gums.
    Figure::Curve band(int jaw, double inner, int other_jaw, double outer) const {
        Figure::Curve curve;
        trace(curve, jaw, inner, 1);
        trace(curve, other_jaw, outer, -1);
        return curve;
    }
};

void throat(Figure& f, const Jaws& jaws, double breath) {
    f.form(jaws.band(upper, 2, lower, 2), Blood[4]);
    constexpr Colour deeper[] = {0x5a1028, 0x3c0c20, 0x2a0a1c, 0x12060e};
    for (int ring = 0; ring < 4; ring++) {
        double size = 0.84 - 0.17 * ring + 0.02 * breath;
        // The same outline shrunk towards the middle, about 0.84, 0.67, 0.5 and 0.33 of its size,
        // each darker than the last. The inner teeth use the same share, so they sit on the rim of
        // their ring.
        f.group({.scale = size}, [&] { f.patch(jaws.band(upper, 2, lower, 2), deeper[ring]); });
        if (jaws.gape < 0.5 || ring > 1) continue;
        for (int jaw : {upper, lower})  // more teeth, all the way down
            for (double along = -0.9 + 0.06 * ring; along < 0.95; along += 0.12) {
                Point root = between({}, jaws.edge(jaw, along, 2), size);
                f.flat({root - Point{3, 0}, root + Point{3, 0}, between({}, root, 0.76)}, ring ? Earth[3] : Bone[4]);
            }
    }
    if (jaws.gape < 0.5) return;
    double root = jaws.edge(lower, 0).y, top = root - 27 * jaws.gape + breath;
    f.form(
        {{-46, root - 6}, {-28, top + 5}, {-8, top}, {0, top + 2}, {10, top}, {30, top + 4}, {46, root - 9}, {0, root}},
        {Blood[2], Blood[3], Blood[4], Earth[4]}, {.puff = 0.7});
    f.fold({{0, top + 3}, {-1, top + 12}, {1, root - 4}}, 2);
}

void teeth(Figure& f, const Jaws& jaws, int jaw) {
    const int count = jaw == upper ? 14 : 13;
    for (int number = 0; number < count; number++) {
        // Counts from the left, in spite of its name. For 14 teeth the order is 0, 13, 1, 12 and
        // so on to 6, 7, so the middle ones overlap their neighbours.
        int from_middle = number % 2 ? count - 1 - number / 2 : number / 2;  // the front ones last
        double along = (from_middle - (count - 1) / 2.0) * 0.132, odd = scatter(from_middle, jaw + 3);
        // Picks one tooth on each side: teeth are 0.132 apart, so the window of 0.05 either way
        // fits just one. Above it is the one at 0.462, below the one at 0.66.
        bool fang = std::abs(std::abs(along) - (jaw == upper ? 0.46 : 0.66)) < 0.05;
        double length = (fang ? 31 : 15 + 8 * odd) * (1 - 0.4 * along * along), half = fang ? 6 : 5.2 - odd;
        Point root = jaws.edge(jaw, along, 2);
        Point tip = root + Point{-along * 7 * jaws.gape + 5 * (odd - 0.5), -jaw * length},
              belly = between(root, tip, 0.5);
        f.form({{root - Point{half, 0}, cusp},
                belly + Point{-half * 0.8 + along, jaw * 2.0},
                {tip, cusp},
                belly + Point{half * 0.8 + along, jaw * 2.0},
                {root + Point{half, 0}, cusp},
                root + Point{0, jaw * 3.0}},
               ivory, {.puff = 0.7, .shadow = 1});
    }
}

void lip(Figure& f, const Jaws& jaws, int jaw, const Ramp& skin) {
    f.form(jaws.band(jaw, 0, jaw, 6), gums, {.shadow = 1});
    Figure::Curve contour;
    jaws.trace(contour, jaw, 4, 1);
    for (int step = 6; step > -6; step--) {
        // The dip from 22 to 13 in the middle gives the upper lip its bow; the lower lip has an
        // even curve.
        double along = step / 6.0, bow = step == 0 ? 13 : std::abs(step) == 1 ? 22 : 20 - 2 * std::abs(step);
        Point at = jaws.edge(jaw, along, jaw == upper ? bow : 22 - 1.8 * std::abs(step));
        // Out has no effect at the corners, so the 4 percent of extra width is what gives the lip
        // some thickness there.
        contour.push_back({{at.x * 1.04, at.y}, step == 6 || (step == 0 && jaw == upper)});
    }
    f.part([&] {
        f.form(contour, skin, {.puff = 0.9});
        for (int crack = -9; crack <= 9; crack++) {
            double along = crack * 0.09 + 0.04 * scatter(crack + 9, jaw + 7), reach = 9 + 9 * scatter(crack + 9, 5);
            f.fold({jaws.edge(jaw, along, 4), jaws.edge(jaw, along * 1.02, reach * 0.7),
                    jaws.edge(jaw, along * 1.07, reach)},
                   crack % 3 ? 1 : 2);
        }
    });
}

void drool(Figure& f, const Jaws& jaws, double breath) {
    for (double along : {-0.6, -0.33, 0.46, 0.72}) {
        Point from = jaws.edge(upper, along, -14), to = jaws.edge(lower, along + 0.05, -12);
        // Both ends lie inside the jaws, so in a closed mouth they cross and the height turns
        // negative. Such threads are left out.
        if (to.y - from.y < 6) continue;
        Point sag = between(from, to, 0.5) + Point{2 * breath - 5 * along, 0};
        f.line({from, sag, to}, Steel[3]).dot(sag, Steel[1], 1, 3);
    }
    for (double along : {-0.42, 0.25}) {
        Point from = jaws.edge(lower, along, 3);
        double drop = 19 + 8 * along + breath;
        f.limb(from, from + Point{0, drop}, {0.8, 1.7}, far(Blood));
    }
}

Sprite mouth(const char* name, const Ramp& skin, std::vector<Jaws> poses) {
    constexpr Point middle{102, 72};
    int frames = static_cast<int>(poses.size());
    // The lambda copies the skin and poses, so the sprite does not depend on the caller's.
    return {name,
            {.width = 204, .height = 152, .origin = middle + Point{0, 12}, .frames = frames},
            [=](Figure& f, int frame) {
                const Jaws& jaws = poses[static_cast<std::size_t>(frame)];
                f.group({.at = middle}, [&] {
                    throat(f, jaws, wave(frame, frames));
                    // Teeth come before the lips, which hide their roots.
                    for (int jaw : {lower, upper}) teeth(f, jaws, jaw);
                    for (int jaw : {lower, upper}) lip(f, jaws, jaw, skin);
                    drool(f, jaws, wave(frame, frames));
                });
            }};
}

// These lists must stay above the sprites: objects in one file are built in order, and a sprite
// made first would copy an empty list.
const std::vector<Jaws> opening{{0}, {0.12}, {0.45}, {0.85}, {1.03}}, panting{{1}, {0.98}, {0.96}, {0.98}},
    biting{{0.22}, {-0.14, -2}, {-0.06}, {0.03, 3}, {0, 5}};
constexpr Ramp rouge{Blood[2], Blood[3], Blood[4], Earth[4]};

const Sprite sprMouth_open = mouth("sprMouth_open", dead_skin, opening),
             sprMouth_stay = mouth("sprMouth_stay", dead_skin, panting),
             sprMouth_shut = mouth("sprMouth_shut", dead_skin, biting),
             sprMouth_openred = mouth("sprMouth_openred", rouge, opening),
             sprMouth_stayred = mouth("sprMouth_stayred", rouge, panting),
             sprMouth_shutred = mouth("sprMouth_shutred", rouge, biting);

}

const MouthLook pale_mouth{sprMouth_open, sprMouth_stay, sprMouth_shut},
    red_mouth{sprMouth_openred, sprMouth_stayred, sprMouth_shutred};
