// The back of the prison at sunrise, and over the water Zadave Vazu. There is a door.
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "cast/steward.h"
#include "cast/vuntari.h"
#include "runtime/game.h"
#include "story/endings/sets.h"
#include "worlds/prison/arrest/lamplight.h"

// Paints the place where the scene is set: a sky and far shore that fade from dawn to morning, the
// prison wall with its hole, and the quay. PrisonAtSunrise keeps the clock, draws what lies behind
// the cast and tints the cast to match, while PrisonCorner draws what stands in front of it. The
// wall is one picture shared out between the two, so that people can walk out of the hole. Whether
// it is whole or broken depends on objwall_prison2 still being there.
class Companion;
class Object2013;
class PrisonWall;
class objdemoncred;
class objvuntaricred4;
class objwall_prison2;

namespace {

constexpr int horizon = 146, quay = 178, corner = 104;  // the prison ends there
constexpr Box hole{55, 110, 91, 192};                   // where two leaves of the wall stand
// Has to lie between the left edge of the hole at 55 and the corner at 104, as both drawing
// classes cut the wall picture at this column.
constexpr int way_out = 70;  // whoever comes out steps in front of the wall that is right of it
constexpr Point sun{159, 142};
constexpr int sunrise = 1000;  // frames

// ---- Far off

struct Hour {
    Colour sky[6], sea[4], hills[2], haze, cloth;
};
// first_light and morning fill the same fields, so each painter below makes both pictures, and the
// scene gets every hour between by fading one over the other.
constexpr Hour first_light{{0x1c2050, 0x2b2a5e, 0x54418a, 0x9b5a9c, 0xe08a8a, 0xf6b088},
                           {0xe08a8a, 0x825a94, 0x4e4c8c, 0x2b2a5e},
                           {0x4e4c8c, 0x333d71},
                           0x9b5a9c,
                           0x825a94};
constexpr Hour morning{{0x6c90d8, 0x98a8e4, 0xd4b4dc, 0xf8c4b8, 0xffdca8, Cream},
                       {Cream, 0xf8c4a8, 0xb08cc0, 0x6c7cc4},
                       {0x9c94cc, 0x6480ac},
                       0xf8c8b8,
                       Cream};

void paint_sky(Picture& p, const Hour& hour) {
    ending::sky(p, {.shades = hour.sky, .horizon = horizon, .clouds = 0.05, .light = sun, .glow = 0.15});
}

// Zadave Vazu, as small as a picnic.
void paint_shore(Picture& p, const Hour& hour) {
    constexpr const char* chair = "a...\na...\naaaa\na..a";
    constexpr const char* table = "bbbbbb\n.a..a.\n.a..a.";
    constexpr const char* parasol = "...a...\n..bab..\n.babab.\nbababab\n...a...\n...a...\n...a...";
    constexpr const char* mill =
        "a.....a\n.a...a.\n..a.a..\n...b...\n..aba..\n.abbba.\na.bbb.a\n..bbb..\n..bbb..\n.bbbbb.";
    const auto& [far_off, near] = hour.hills;
    Scenery s(p);
    s.foot = horizon;
    // Painted from far to near: pale hills, the mill on them, then the darker hills, which may
    // cover its foot. The trees need the nearer hills in place, since they stand on the ridge.
    s.hills({.top = 127, .swing = 8, .waves = 2, .phase = 0.3}, mix(far_off, hour.haze, 0.3), hour.haze);
    s.stand(mill, 262, {near, far_off});
    s.hills({.top = 138, .swing = 4, .waves = 3, .phase = 0.1}, far_off, near);
    for (int x : {98, 103, 126, 212, 219, 276, 308, 314, 340}) {
        // A trunk one pixel wide reaches three pixels above the ridge and the crown sits on it. An
        // odd x gives the wider crown: 4 at 103, but 3 at 98.
        s.box(x, s.ridge(x) - 3, 1, 4, near);
        s.ball({x + 0.5, s.ridge(x) - 5.0}, 3 + x % 2, 3, near);
    }
    s.stand(parasol, 184, {near, hour.cloth}).stand(table, 193, {near, hour.cloth}).stand(chair, 202, {near});
    s.stand(chair, 138, {near}).stand(table, 146, {near, hour.cloth});
    ending::sea(p, hour.sea, horizon);
}

// ---- Close by

// As he left: backwards, and in a hurry. So cap and nose are on the left, and the bells went too.
void cut_out_his_shape(Picture& wall) {
    // He is drawn on an empty picture as large as the wall, so a pixel has the same coordinates in
    // both. The inner braces end the Figure before his pixels are read back.
    Picture him(wall.width, wall.height);
    {
        Figure f(him);
        f.group({.at = {70, 157}, .scale = 1.22, .mirrored = true}, [&] {
            steward::draw(f, {.cap = 0.6});
            f.flat({{8, -4}, {15, 0}, {24, 7.5}, {22, 10.5}, {13, 9}, {10, 18}}, Ink);  // his nose went first
        });
    }
    // Rows below this one are read as if they were this one. At y 190 the test looks at rows 179
    // to 181, so legs and feet leave no shape and people can walk through.
    constexpr int ruff = 180;  // below it the hole goes straight down
    // near counts through the 3 by 3 block round the pixel, from -1, -1 at 0 to 1, 1 at 8. The
    // pixel is solid only if all nine are painted.
    auto is_solid = [&](int x, int y) {
        for (int near = 0; near < 9; near++)
            if (him.get(x + near % 3 - 1, std::min(y, ruff) + near / 3 - 1).opacity() == 0) return false;
        return true;
    };
    // Grows the solid pixels back by one, which restores the body to its size. Whatever is thinner
    // than three pixels had no solid pixel to grow from, so it leaves no hole.
    auto is_gone = [&](int x, int y) {  // not his moustache: it bent
        for (int near = 0; near < 9; near++)
            if (is_solid(x + near % 3 - 1, y + near / 3 - 1)) return true;
        return false;
    };
    // The columns from 30 to the corner at 104 are just those that sprCorridorWithin fills, 74
    // wide from x 30. A cut outside them would have no corridor behind it.
    for (int y = whole(hole.top); y < hole.bottom; y++)
        for (int x = 30; x < corner; x++) {
            // The tests read his picture and never the wall, so pixels already cut don't affect
            // the next ones. A gap to the left or above gives a light edge, a gap to the right or
            // below a dark one, and light wins where both hold.
            if (is_gone(x, y))
                wall.at(x, y) = {};
            else if (is_gone(x - 1, y) || is_gone(x, y - 1))  // the broken edge, in the light
                wall.at(x, y) = 0xe8e0d0;
            else if (is_gone(x + 1, y) || is_gone(x, y + 1))
                wall.at(x, y) = 0x3c3448;
        }
}

// Both frames of the wall get this, as it is painted before the hole is made.
void where_he_flew_into_it(Figure& f) {  // and a mattress, in case he does it again
    f.group({.at = {30, 84}, .tilt = 14}, [&] {
        f.ball({0, 0}, {5.5, 5}, Ink).ball({0, 8}, {3.8, 5}, Ink);
        for (double side : {-1, 1}) {
            f.flat({{5 * side, 0}, {6 * side, -9}, {1 * side, -4}}, Ink).limb({2 * side, 11}, {3 * side, 17}, 1.5, Ink);
            f.limb({3 * side, 6}, {8 * side, 2}, 1.2, Ink);
        }
    });
    f.line({{6, 117}, {16, 107}, {26, 101}}, Wood[3]).line({{33, 117}, {32, 108}, {31, 101}}, Wood[3]);
    f.part([&] {
        f.block({19, 122}, {16, 6}, Bone, 6);
        for (double x = 7; x < 34; x += 6) f.dot({x, 117}, Sea[2], 2, 10);
    });
}

}

SPRITE(sprFirstLight, ending::view, [](Picture& p, int) { paint_sky(p, first_light); });
SPRITE(sprSunUp, ending::view, [](Picture& p, int) { paint_sky(p, morning); });
SPRITE(sprFarShore, view_sized(2), [](Picture& p, int is_day) { paint_shore(p, is_day ? morning : first_light); });
SPRITE(sprQuayside, view_sized(), [](Picture& p, int) {
    flagstones(p, quay);
    // The light is strongest at x 170, near the sun, and falls off to the sides and towards us:
    // 0.75 at y 196, but 0.35 at y 224.
    light_up(p, 0x9098c0, 0xfff4dc, [](int x, int y) { return 0.75 - std::abs(x - 170) / 420.0 - (y - 196) / 70.0; });
});

SPRITE(sprPrisonCorner, {.width = 108, .height = 224, .frames = 2}, [](Picture& p, int is_broken) {
    for (double x = 0; x < corner; x += 18) masonry(p, {x, 10, x + 11, 22}, 12, 8);
    masonry(p, {0, 20, corner + 4, 30}, 16, 8);
    masonry(p, {0, 30, corner, 192}, 16, 8);
    Canvas(p).box({0, 30, corner, 34}, Ink, 0.4);
    // The wall brightens towards the sunlit corner, from 0.3 at the left edge to 1 at x 84.
    light_up(p, 0x9098c0, 0xfff4dc, [](int x, int) { return 0.3 + x / 120.0; });
    Figure f(p);
    where_he_flew_into_it(f);
    f.dot({5, 152}, Steel[4], 26, 40).dot({7, 154}, Mint[4], 22, 38).dot({10, 157}, Mint[3], 16, 14);
    f.ball({25, 175}, 1.5, Gold);
    if (is_broken)
        cut_out_his_shape(p);
    else
        f.dot({hole.left, hole.top}, Colour{}, 36, 82);
    f.outline({});
    Canvas(p).text("WAY OUT", 18, 143, {.font = &fontButtons, .colour = Bone[1], .across = 0.5, .down = 0.5});
});

// Behind it somebody has left the light on.
SPRITE(sprCorridorWithin, {.width = 74, .height = 82}, [](Picture& p, int) {
    constexpr Point bulb{37, 27};
    masonry(p, {0, 0, 74, 72}, 14, 7);
    Canvas(p).box({0, 44, 74, 72}, 0x6fa090, 0.6);
    Canvas(p).box({0, 72, 74, 82}, 0x8c8890);
    // y is squeezed before measuring, so the pool of light is taller than wide: it fades out 44
    // pixels to the side but 55 up or down.
    light_up(p, 0x2a2040, 0xd88c50, [&](int x, int y) { return 1 - distance(Point(x, 0.8 * y), bulb) / 44; });
    Canvas(p).line({bulb.x, 0}, {bulb.x, bulb.y - 3}, Ink);
    Figure f(p);
    f.flat({{bulb.x - 6, bulb.y}, {bulb.x - 2, bulb.y - 4}, {bulb.x + 3, bulb.y - 4}, {bulb.x + 7, bulb.y}}, Mint[4]);
    f.dot({bulb.x - 3, bulb.y}, Gold[1], 7, 1).dot({bulb.x - 2, bulb.y + 1}, Cream, 5, 2).outline({});
});

SPRITE(sprRubble, {.width = 84, .height = 14}, [](Figure& f, int) {
    constexpr Box bricks[] = {{2, 6, 8, 10},   {7, 8, 14, 13},  {0, 9, 6, 13},    {60, 2, 66, 6},  {56, 5, 63, 10},
                              {64, 6, 72, 11}, {71, 9, 76, 12}, {60, 10, 66, 14}, {79, 10, 83, 13}};
    for (const Box& brick : bricks) {
        const Point at{brick.left, brick.top};
        const int wide = whole(brick.width()), high = whole(brick.height());
        // Each layer is laid over the last: the dark brick at full size, a lighter one a pixel
        // smaller, which leaves shadow at the right and bottom, and a bright top row.
        f.dot(at, 0x54506a, wide, high).dot(at, 0x9c9890, wide - 1, high - 1).dot(at, 0xccc8bc, wide - 1, 1);
    }
    f.outline({});
});

// Nearest to us, against the light; and somebody who was there first.
SPRITE(sprMooring, {.width = 352, .height = 48, .frames = 3}, [](Figure& f, int glance) {
    constexpr Ramp iron{0x3c4060, 0x24283c, 0x141828, 0x0e0e1c};
    // The posts stand 182 apart and the chain hangs lowest halfway, at 91, where y is 38. Near a
    // post, at 8, it has risen to about 26. Steps of 5 alternate odd and even, so flat and round
    // links take turns. Other spacing needs another middle.
    for (double left : {-30, 152, 334})
        for (double along = 8; along < 176; along += 5)
            f.ball({left + along, 38 - std::pow((along - 91) / 24, 2)},
                   whole(along) % 2 ? Radius{3.4, 1.2} : Radius{3.2, 2.4}, iron);
    for (double x : {-30, 152, 334}) f.limb({x, 26}, {x, 54}, {5, 7}, iron).ball({x, 22}, {7, 4.5}, iron);
    f.limb({150, 18}, {150, 14}, 0.6, Gold).limb({154, 18}, {154, 14}, 0.6, Gold);
    f.limb({144, 8}, {155, 10}, {2, 4}, Bone).limb({142, 6}, {150, 8}, {1, 2.4}, Steel);
    const double beak = glance == 1 ? -1 : 1;
    f.ball({157, 4}, 3, Bone).limb({157 + 3 * beak, 4.5}, {157 + 6 * beak, 5}, {1, 0.6}, Gold);
    // The third frame leaves out the eye, which makes the blink.
    if (glance < 2) f.dot({157 + 1 * beak, 3}, Ink);
});

// ---- Night still stands in the corners, until the sun is up

class PrisonAtSunrise : public Instance {
public:
    static Colour light() {
        const auto* set = first<PrisonAtSunrise>();
        // Without a PrisonAtSunrise in the room the share is 1, so PrisonCorner would be drawn in
        // plain white light.
        return mix(0x7c74b4, white, set ? set->risen() : 1);
    }
    void end_step() override {
        age++;
        // The cast draws itself, so the light reaches it as a tint. It is written anew every
        // frame, and a tint set on these kinds elsewhere would not last.
        for (const Type* kind : {&info<PrisonWall>, &info<Companion>, &info<Object2013>, &info<objdemoncred>})
            for (Instance& it : all(*kind)) it.tint = light();
        const Instance* he = first(info<objvuntaricred4>);
        // Counts only while he smiles, which the script makes him do after the last talk.
        if (he && he->sprite == &sprPlayerIdle_smile) lamps++;
    }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprFirstLight, 0, 176, 112);
        // The morning sky fades in over the dawn. The sun follows, and then the shore, which hides
        // its lower part while it is still at the horizon.
        canvas.sprite(sprSunUp, 0, 176, 112, {.opacity = risen()});
        draw_sun(canvas);
        canvas.sprite(sprFarShore, 0, 0, 0);
        canvas.sprite(sprFarShore, 1, 0, 0, {.opacity = risen()});
        ending::glints(canvas, age, {sun.x - 18, horizon + 1, sun.x + 18, quay - 1}, White, whole(44 * risen()));
        ending::glints(canvas, age, {0, horizon + 1, 352, quay - 1}, first_light.sea[0], 30);
        draw_lamps(canvas);
        canvas.sprite(sprQuayside, 0, 0, 0, {.tint = light()});
        draw_way_out(canvas);
    }

private:
    int age = 0, lamps = 0;
    double risen() const { return std::min(1.0, double(age) / sunrise); }
    void draw_sun(Canvas& canvas) const {
        // Climbs 42 pixels in 1000 frames: from y 142 at the start to 121 at frame 500, and it
        // stays at 100 once risen() has reached 1.
        const Point at = sun - Point{0, 42 * risen()};
        for (int ray = 0; ray < 12; ray++) {
            const double way = 30 * ray + age * 0.03;
            canvas.triangle(at, at + polar(150, way - 5), at + polar(150, way + 5), Cream, 0.12 * risen());
        }
        ending::glow(canvas, at, 38 + std::sin(age * 0.02), Cream);
        canvas.circle(at, 14, mix(Gold[1], Cream, risen()));
    }
    void draw_way_out(Canvas& canvas) const {
        // PrisonCorner asks the same question. The two must agree, or halves of different frames
        // would meet at way_out.
        const bool is_broken = !exists<objwall_prison2>();
        canvas.sprite(sprCorridorWithin, 0, 30, hole.top, {.tint = light()});
        canvas.part(sprPrisonCorner.frame(is_broken), {way_out, hole.top, corner, hole.bottom}, way_out, hole.top,
                    {.tint = light()});
        if (is_broken) canvas.sprite(sprRubble, 0, 34, 184, {.tint = light()});
    }
    // Somebody over there has seen them coming.
    void draw_lamps(Canvas& canvas) const {
        // One more lamp every three frames: the first at a count of 1, the second at 4, the last
        // of the 26 at 76.
        for (int lamp = 0; lamp < 26 && 3 * lamp < lamps; lamp++) {
            // Two strings of 13, from x 130 to 214 and from 226 to 310. along runs from 0 to 1 on
            // each, and the curve below makes them sag by about 7 pixels in the middle.
            const double along = lamp % 13 / 12.0, x = lamp < 13 ? 130 + 84 * along : 226 + 84 * along;
            const Point at{x, 130 + 9 * along * (1 - along) * 4 * 0.8};
            ending::glow(canvas, at, 5, Gold[1]);
            canvas.box(Box{0, 0, 2, 2}.moved(whole(at.x), whole(at.y)), Cream);
        }
    }
};
OBJECT(PrisonAtSunrise, Instance).no_sprite().depth(1000);

// Everybody comes out of it, so it stands before them.
class PrisonCorner : public Instance {
public:
    void draw(Canvas& canvas) override {
        const Picture& wall = sprPrisonCorner.frame(exists<objwall_prison2>() ? 0 : 1);
        const Look look{.tint = PrisonAtSunrise::light()};
        // Everything above the hole, then the part left of way_out. The strip from 70 to 104 is
        // left to PrisonAtSunrise, behind the cast, so whoever comes out passes behind this piece
        // and in front of that one.
        canvas.part(wall, {0, 0, 1.0 * wall.width, hole.top}, 0, 0, look);
        canvas.part(wall, {0, hole.top, way_out, hole.bottom}, 0, hole.top, look);
        // A round of 28 moments, each 15 frames long. Moments 5 and 19 take the frame without the
        // eye, the others from 17 on take frame 1, and the rest frame 0.
        const int moment = game::frames_played() / 15 % 28;
        canvas.sprite(sprMooring, moment % 14 == 5 ? 2 : moment > 16, 0, 184, {.tint = PrisonAtSunrise::light()});
    }
};
OBJECT(PrisonCorner, Instance).no_sprite().depth(-10);
