/*
 * Paints two backdrop layers of a vaulted cellar, pixel by pixel and from back to front. The far
 * one is a stone wall with four niches, their shelves, jars and lanterns; its painter takes the
 * colours as a parameter, so other cellars can use it with a palette of their own. The near one
 * leaves its arches unpainted, and the far wall shows through them. Both stay clear above and
 * below the same two rows, the first by trimming afterwards, the second by never painting there.
 */
#include "worlds/dunes/cellars.h"

#include "art/palette.h"
#include "art/scenery_kit.h"
#include "effects/backdrops.h"

namespace {
constexpr int bay = 88, foot = 196;            // from one niche to the next; where they stand
constexpr int ceiling = 28, floor_line = 204;  // the wine cellar's own walls hide what lies beyond these rows

// Clear rows cost a backdrop nothing.
void trim(Picture& layer) {
    // Clears rows 0 to 27 and everything from row 204 down. It relies on the rows lying one after
    // another in pixels, and on a layer at least 204 rows high.
    std::fill(layer.row(0), layer.row(ceiling), Colour{});
    std::fill(layer.pixels.begin() + floor_line * layer.width, layer.pixels.end(), Colour{});
}

// Blocks of stone, darker toward the vault.
void wall(Scenery& s, const Cellar& c) {
    for (int y = 0; y < s.foot; ++y)
        for (int x = 0; x < s.picture.width; ++x) {
            // Courses are 11 rows high and stones 22 wide, with every other course shifted by half
            // a stone. The sum with 5 and 3 scatters the worn ones: in course 0 they are stones 0,
            // 7 and 14, in course 1 stones 5 and 12.
            int course = y / 11, along = x + course % 2 * 11;
            bool joint = y % 11 == 10 || along % 22 == 21, worn = (along / 22 * 5 + course * 3) % 7 == 0;
            Colour stone = joint ? c.joint : worn ? mix(c.wall, c.joint, 0.45) : c.wall;
            // The darkening falls by 0.15 a course and ends at course 5, which starts at row 55.
            s.speck(x, y, mix(stone, c.night, std::max(0.0, 0.75 - course * 0.15)));
        }
}

// A round-headed opening with a rim of wedge stones.
void niche(Scenery& s, int middle, const Cellar& c) {
    constexpr int half = 25, spring = 104;  // where the arch begins to bend
    for (int y = spring - half - 5; y < foot; ++y)
        for (int x = -half - 5; x < half + 5; ++x) {
            // Above the spring this is the distance from the arch's centre, below it just the
            // distance sideways, so the round head runs into straight jambs without a step. The
            // half pixels keep both sides equal.
            double out = y < spring ? std::hypot(x + 0.5, y + 0.5 - spring) : std::abs(x + 0.5);
            if (out < half) {
                s.speck(middle + x, y, c.night);
            } else if (out < half + 5) {
                // Wedges span 15 degrees in the arch and 9 rows in the jambs.
                double wedge = y < spring ? direction_to({0, 0}, {x + 0.5, y + 0.5 - spring}) / 15 : y / 9.0;
                bool gap = wedge - std::floor(wedge) < 0.12;
                // Lights the rim from the upper left: at x = -28 down to row 123, at x = 28 not at
                // all.
                s.speck(middle + x, y, gap ? c.joint : x + y < spring - 8 ? mix(c.edge, c.lamp, 0.15) : c.edge);
            }
        }
}

// Here wide is half the width, while high is the whole body without its neck. Neck and lip add 3
// rows, so a jar of 22 on the shelf at 138 has its lip at row 113.
void jar(Scenery& s, int middle, int below, double wide, double high, const Cellar& c) {
    const Colour light = mix(c.jar, c.lamp, 0.4), shade = mix(c.jar, c.night, 0.5);
    s.ball({middle + 0.0, below - high / 2}, wide, high / 2, shade)
        .ball({middle - wide * 0.15, below - high / 2}, wide * 0.8, high / 2, c.jar)
        .ball({middle - wide * 0.35, below - high * 0.62}, wide * 0.3, high * 0.18, light);
    int neck = std::max(2, whole(wide * 0.9));
    s.box(middle - neck / 2, whole(below - high) - 2, neck, 3, c.jar)
        .box(middle - neck / 2 - 1, whole(below - high) - 3, neck + 2, 1, light);
}

void shelf(Scenery& s, int middle, int y, const Cellar& c) {
    s.box(middle - 25, y, 50, 1, c.edge).box(middle - 25, y + 1, 50, 2, c.joint);
}

void lantern(Scenery& s, int x, int from, int length, const Cellar& c) {
    s.glow({x + 0.5, from + length + 4.0}, 27, c.lamp).glow({x + 0.5, from + length + 4.0}, 13, c.lamp);
    s.box(x, from, 1, length, c.joint).box(x - 2, from + length, 5, 1, c.joint);
    s.box(x - 2, from + length + 1, 5, 6, c.lamp).box(x - 1, from + length + 2, 3, 4, mix(c.lamp, Cream, 0.7));
    s.box(x - 2, from + length + 7, 5, 1, c.joint);
}
}

void cellar(Scenery& s, const Cellar& c) {
    wall(s, c);
    for (int i = 0; i < 4; ++i) {
        const int middle = bay / 2 + i * bay;
        niche(s, middle, c);
        shelf(s, middle, 138, c);  // for all jars: any on the floor would look like a step, even in a pit
        if (i == 0) {
            jar(s, middle - 14, 138, 6, 13, c);
            jar(s, middle + 1, 138, 4, 9, c);
            jar(s, middle + 14, 138, 7, 10, c);
        }
        if (i == 1) {
            jar(s, middle - 12, 138, 5, 16, c);
            jar(s, middle + 10, 138, 8, 14, c);
        }
        if (i == 2) {
            jar(s, middle - 8, 138, 10, 22, c);
            jar(s, middle + 13, 138, 6, 11, c);
        }
        if (i == 3) {
            jar(s, middle - 3, 138, 7, 12, c);
            jar(s, middle + 13, 138, 4, 13, c);
        }
        // Hangs on the pier between two niches, at x = 88 and x = 264. The chain starts at row 0,
        // but trim() later takes its first 28 rows.
        if (i % 2 == 0) lantern(s, middle + bay / 2, 0, 58 + 8 * i, c);
    }
    // Two eyes over a rim.
    const int rim = bay / 2 + 2 * bay - 8;
    // These sit on the first jar of the third niche: its middle is 212, and its lip at row 113
    // lies right under the eyes, which end at 112. Move or resize that jar, and they must move
    // with it.
    for (int x : {rim - 5, rim + 2}) s.box(x, 109, 3, 4, mix(c.lamp, Cream, 0.6)).box(x + 2, 110, 1, 2, c.night);
}

SPRITE(sprCellar, whole_layer, [](Scenery& s, int) {
    cellar(s, {0x1c1220, 0x4a2e3c, 0x2c1c2c, 0x6a4246, 0x8a5446, 0xf0a050});
    trim(s.picture);
});

BACKDROP_LAYER(objCellar, sprCellar, 0.4, 0);

// Nearer: the piers that carry the desert, and the arches between them.
SPRITE(sprCellarVaults, whole_layer, [](Scenery& s, int) {
    constexpr Colour lit = 0x845048, stone = 0x643c42, shaded = 0x462a38, joint = 0x2c1c2c;
    constexpr int span = 176, opening = 74, spring = 104, rib = 10;
    for (int y = ceiling; y < floor_line; ++y)
        for (int x = 0; x < s.picture.width; ++x) {
            // Holding y at 0 below the spring turns the round arch into upright sides.
            const Point from_middle{x % span - span / 2 + 0.5, std::min(0.0, y + 0.5 - spring)};
            const bool capital = y >= spring && y < spring + 8;
            // Negative inside the opening. A pier is 28 wide, twice 88 - 74; the 3 added on the
            // capital's eight rows makes it jut out to each side.
            const double out = distance({0, 0}, from_middle) - opening + 3 * capital;
            if (out < 0) continue;
            // Right of an arch's middle begins the left flank of a pier, so this lights the piers
            // from the left.
            Colour colour = from_middle.x > 0 ? (out < 4 ? lit : stone) : out < 7 ? shaded : stone;
            if (capital) {
                colour = y == spring ? lit : y > spring + 5 ? joint : colour;
            } else if (y > spring) {
                // One upright joint to a pier, in turn at x = 172 and x = 163 of each span, so
                // that the courses interlock.
                if (y % 16 == 0 || (x + y / 16 % 2 * 9 + 4) % span == 0) colour = joint;
            } else if (out < rib) {
                if (std::fmod(direction_to({0, 0}, from_middle), 10) < 0.9 || out > rib - 1) colour = joint;
            } else {
                colour = y % 6 == 0 || (x + y / 6 % 2 * 8) % 16 == 0 ? joint : shaded;
            }
            s.speck(x, y, colour);
        }
});
BACKDROP_LAYER(CellarVaults, sprCellarVaults, 0.2, 0);
