/*
 * Models the inside of the clay head: the wall with her face seen from behind, the ground cut to
 * the room's map, the tool left lying there and the red of pain. Face and ground share one size,
 * margin and set of darkening colours, and both depend on the phase, which picks their clay and
 * cracks. The heart's round is taken from its real path, so the groove in the wall and the heaped
 * clay follow where it goes. In both pictures the order of the modelling steps matters, since
 * later ones cover or cut through earlier ones.
 */
#include "worlds/mind/clay/inside_pictures.h"

#include "art/brush.h"
#include "art/sculpture.h"
#include "art/sky.h"
#include "worlds/mind/clay/head_pictures.h"
#include "worlds/mind/clay/hearts_round.h"

namespace {

// The pictures reach 8 pixels past the view on each side: 352 by 224 becomes 368 by 240. Whatever
// is placed in room coordinates has to add this.
constexpr Point margin{8, 8};
constexpr int width = 368, height = 240;

// What the clay darkens toward, by the phase.
constexpr Colour gloom[] = {0x28121e, 0x1e0e20, 0x141430, 0x16181e, 0x420a14};

ClayColour mixed(const ClayColour& clay, Colour with, double share) {
    ClayColour result = clay;
    for (Colour& tone : result.tone) tone = mix(tone, with, share);
    return result;
}

// Each call uses four seeds in a row, from seed to seed + 3, so seeds of different calls should
// lie at least that far apart to give unrelated prints.
void thumb_all_over(Sculpture& s, int prints, int seed) {
    for (int i = 0; i < prints; i++) {
        const Point at{brush::scatter(i, seed) * width, brush::scatter(i, seed + 1) * height};
        s.thumb(at, 7 + 4 * brush::scatter(i, seed + 2), 360 * brush::scatter(i, seed + 3));
    }
}

// Where the heart goes, on the picture.
Sculpture::Curve round_on_picture() {
    Sculpture::Curve round;
    const std::vector<Point>& way = hearts_round.points;
    // Every fourth of the path's 160 points is enough for a smooth curve; adding the first again
    // closes it, which makes 41.
    for (std::size_t i = 0; i < way.size(); i += 4) round.push_back(way[i] + lowest_of_round - hearts_lowest + margin);
    round.push_back(round.front());
    return round;
}

// ---- Her face, from behind

void dig(Sculpture& s, const ClayColour& raw) {
    for (int i = 0; i < 9; i++) {
        const double x = 120 + 15 * i + margin.x, top = 150 + 10 * brush::scatter(i, 41);
        const Sculpture::Curve stroke{{x - 4, top}, {x + 2, 190}, {x - 2, 230}};
        s.colour(stroke, {5, 8}, raw).cut(stroke, {6, 9}, 5);
    }
}

// Seen from within, as her eyes are. Half its width, how far it is open, and how far its corners hang.
struct Mouth {
    double wide, open, hang;
    bool teeth = false;
};
constexpr Mouth mouths[] = {{27, 3, -6}, {24, 8, -2, true}, {20, 3, 3}, {26, 7, 6, true}, {30, 13, 4, true}};

void put_in_mouth(Sculpture& s, const Mouth& mouth, const ClayColour& lips) {
    const Point middle = margin + Point{176, 123};
    auto at = [&](double across, double down) {
        // The square bends both corners alike and leaves the middle where it is. Since y grows
        // downward, a negative hang lifts them: with -6 they sit 6 pixels above the middle, as in
        // a smile.
        return middle + Point{mouth.wide * across, mouth.open * down + mouth.hang * across * across};
    };
    for (double lip : {-1.3, 1.3})
        s.press_on({at(-1.1, 0), at(-0.6, 0.8 * lip), at(0, lip), at(0.6, 0.8 * lip), at(1.1, 0)}, 4, lips);
    // Cut after the lips are pressed on, so that the opening goes through them. The teeth come
    // later still, or the hole would take them away: they root beyond its edge, at 1.2 of the
    // opening, and reach in to 0.6.
    s.hole({at(-1, 0), at(-0.6, -0.8), at(0, -1), at(0.6, -0.8), at(1, 0), at(0.6, 0.8), at(0, 1), at(-0.6, 0.8)});
    if (!mouth.teeth) return;
    for (double jaw : {-1, 1})
        for (double across : {-0.6, -0.36, -0.12, 0.12, 0.36, 0.6})
            s.horn({at(across, 1.2 * jaw), at(across, 0.6 * jaw)}, {3, 2}, -40, lips);
}

// The phase must be 1 to 5, since it indexes the tables less 1. The groove comes after the prints
// and cracks and so runs over them, and the openings for eyes and mouth are cut last.
Picture inner_face(int phase) {
    const ClayAge& age = clay_ages[phase - 1];
    const Colour dark = gloom[phase - 1];
    const ClayColour wall = mixed(age.skin, dark, 0.62), raw = mixed(clay_of(Ember), dark, 0.5);
    const ClayColour crack = mixed(*age.cracks.inside, dark, 0.35);
    Sculpture s(width, height);
    s.mass({184, 120}, {700, 700}, 60, wall).swell({184, 110}, {230, 170}, -70);
    s.unevenness(9, 38, 1).unevenness(2, 11, 2);
    for (Point eye : inner_eyes) s.swell(eye + margin, {40, 34}, 12);
    thumb_all_over(s, 60, 21);
    s.dried({age.cracks.share * 0.7, age.cracks.width, &crack});
    if (phase == 2) dig(s, raw);

    const Sculpture::Curve round = round_on_picture();
    s.ridge(round, 17, 5).cut(round, 11, 8);
    for (Point eye : inner_eyes) {
        const double side = sign(eye.x - 176), top = 15 * age.lids - 15, fall = 3 * age.grief;
        // Mirrors the two eyes, so one set of points serves both and a positive x lies toward the
        // nose. Grief lowers the outer corner and raises the inner one; lids moves the upper edge
        // from 15 pixels above the middle, at 0, down to the middle, at 1.
        auto at = [&](double toward_nose, double y) { return eye + margin + Point{-side * toward_nose, y}; };
        s.press_on(
            {at(-20, 3 + fall), at(-11, top + 1 + fall), at(0, top - 3), at(11, top + 1 - fall), at(20, 4 - fall)}, 4,
            wall);
        s.hole({at(-17, 2 + fall), at(-9, top + 3 + fall), at(0, top), at(9, top + 3 - fall), at(17, 3 - fall),
                at(9, 11), at(0, 13), at(-9, 11)});
    }
    put_in_mouth(s, mouths[phase - 1], wall);
    return s.fired();
}

// ---- The ground

using Corners = std::vector<Point>;

// Clay has no corners. The first and the last of these only say where the way comes from and where it goes.
Corners softened(const Corners& corners, double radius) {
    Corners soft;
    auto straight_to = [&](Point end) {
        constexpr double stride = 8;  // a curve swings out where its points lie much farther apart than before
        // Fills long straights with points 8 apart and stops when 12 or less remain: a gap of 20
        // becomes 8 and 12.
        while (!soft.empty() && distance(soft.back(), end) > 1.5 * stride)
            soft.push_back(soft.back() + polar(stride, direction_to(soft.back(), end)));
        soft.push_back(end);
    };
    for (std::size_t i = 1; i + 1 < corners.size(); i++) {
        const Point at = corners[i];
        const Point back = polar(radius, direction_to(at, corners[i - 1]));
        const Point on = polar(radius, direction_to(at, corners[i + 1]));
        straight_to(at + back);
        // Three points replace a corner, and this is the middle one. At a right angle with radius
        // 8 it lies 2.4 pixels from the corner along both sides; a true quarter circle would give
        // about 2.3.
        soft.push_back(at + Point{0.3 * (back.x + on.x), 0.3 * (back.y + on.y)});
        soft.push_back(at + on);
    }
    return soft;
}

// The floor (1) or the ceiling (-1), from the left wall to the right one.
Corners edge(const TileMap& tiles, int toward) {
    constexpr int eye_level = 4;  // where there is air in every column
    Corners corners;
    int last = 0;
    for (int column = 1; column < tiles.columns - 1; column++) {
        int row = eye_level;
        while (tiles.at(column, row + toward) != '#') row += toward;
        // The search ends on the last tile of air. For the ceiling its upper edge is the border
        // already; for the floor the border is the lower edge, one row on.
        if (toward > 0) row++;
        const Point at = margin + Point{16.0 * column, 16.0 * row};
        // A step in height needs two corners at the same x, first the old height and then the new
        // one. In the second phase's room the floor drops at column 7 from row 9 to row 11, which
        // gives (120, 152) and then (120, 184).
        if (row != last && column > 1) corners.push_back({at.x, margin.y + 16 * last});
        if (row != last) corners.push_back(at);
        last = row;
    }
    corners.push_back(margin + Point{16.0 * (tiles.columns - 1), 16.0 * last});
    return corners;
}

// The heart digs, and like a mole it throws up the clay above its way.
void heap_up(Sculpture& s, const Sculpture::Curve& round, const ClayColour& loose) {
    constexpr int clods = 7;  // at each point
    for (int i = 0; i < clods * whole(round.size()); i++) {
        const Point off = polar(10 * brush::scatter(i, 51), 360 * brush::scatter(i, 52));
        const double size = 3 + 3 * brush::scatter(i, 53);
        s.press_on(round[i / clods] + off, {size + 1, size}, loose, 0.7);
    }
}

// Ribs grow out of the walls, the thinner the farther. They bear whoever stands on them.
void put_in_ribs(Sculpture& s, const TileMap& tiles, const ClayColour& bone) {
    for (int row = 0; row < tiles.rows; row++)
        for (int side : {-1, 1}) {
            const int wall = side < 0 ? 1 : tiles.columns - 2;
            int length = 0;
            while (tiles.at(wall - side * length, row) == '-') length++;
            if (length == 0) continue;
            const Point root = margin + Point{side < 0 ? 16.0 : 16.0 * (wall + 1), 16.0 * row};
            auto at = [&](double along, double down) { return root + Point{-side * along, down}; };
            s.horn({at(-7, 12), at(2, 7), at(8.0 * length, 5), at(16.0 * length - 3, 3)}, {7, 3}, 30, bone);
        }
}

}

SPRITE(sprClayInside, brush::whole_view(5), [](Picture& picture, int frame) { picture = inner_face(frame + 1); });

// Works on a whole block of clay and cuts the air out of it. The phase must be 1 to 5 here too.
Picture clay_ground(const TileMap& tiles, int phase) {
    const ClayAge& age = clay_ages[phase - 1];
    auto deep = [&](double share) { return mixed(age.skin, gloom[phase - 1], share); };
    const ClayColour inmost = deep(0.3), deeper = deep(0.2), near_the_air = deep(0.1);
    const Corners floor = edge(tiles, 1), ceiling = edge(tiles, -1);
    // softened() drops the first and last point, so the ends of the opposite edge are lent to it.
    // They give the direction of the walls, and the corners where wall meets floor or ceiling
    // become round as well.
    auto between_walls = [&](const Corners& edge, const Corners& opposite, double radius) {
        Corners whole_way{opposite.front()};
        whole_way.insert(whole_way.end(), edge.begin(), edge.end());
        whole_way.push_back(opposite.back());
        return softened(whole_way, radius);
    };
    Corners air = between_walls(ceiling, floor, 8), lip = between_walls(floor, ceiling, 4);
    // The ceiling from left to right and the floor back again make one closed outline. This has to
    // happen before the floor line is lowered by 4, which is meant for the pressed-on lip and not
    // for the opening.
    air.insert(air.end(), lip.rbegin(), lip.rend());
    for (Point& p : lip) p.y += 4;

    Sculpture s(width, height);
    s.mass({184, 120}, {900, 900}, 20, inmost).unevenness(5, 26, 5).unevenness(2, 9, 6);
    thumb_all_over(s, 40, 31);
    // The wide band goes first and the narrow one over it, so the clay gets lighter in steps
    // toward the air.
    s.colour(lip, 36, deeper).colour(lip, 20, near_the_air);
    s.dried(age.cracks);
    if (phase == 3) heap_up(s, round_on_picture(), near_the_air);
    // The hole comes after the lip and trims what stands out over the air. The ribs have to wait
    // until after it, since they reach into the opening.
    s.press_on(lip, 4.5, age.skin).hole(air);
    put_in_ribs(s, tiles, mixed(clay_of(Bone), gloom[phase - 1], 0.12));
    return s.fired();
}

// For digging clay out, and worn out by it. Whoever has made the head has left it here.
SPRITE(sprModellingTool, {.width = 34, .height = 56, .origin = {8, 52}, .frames = 5}, [](Figure& f, int frame) {
    const Ramp wood = frame < 3 ? Wood : frame == 3 ? Ramp{0xb0a8a4, 0x8c8482, 0x666062, 0x48444a} : far(Ember);
    f.group({.at = {8, 52}, .tilt = -22}, [&] {
        f.stroke({{-2, -36}, {-6, -46}, {0, -52}, {6, -46}, {2, -36}}, Steel[2], 2)
            .stroke({{-6, -46}, {0, -52}}, White);
        f.limb({{0, -30}, {0, -14}, {0, 4}}, {2.4, 1.6}, wood).block({0, -33}, {2.2, 4}, Gold, 8);
        f.limb({0, -20}, {0, -10}, 3.2, wood);
    });
});

// Red with pain, most of all at the edge of sight.
SPRITE(sprclay_purered, view_sized(), [](Picture& picture, int) {
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // out is 0 in the middle, 1 at the middle of each edge and about 1.4 in the corners,
            // so light goes from 1 over 5.5 to nearly 10. The limit of 7 keeps the opacity at 220
            // or less; a band of 9 would already give 270, more than 255.
            const double out = std::hypot((x - 175.5) / 176, (y - 111.5) / 112), light = 1 + 4.5 * out * out;
            const int band = std::min(7, static_cast<int>(light) + dithers(x, y, light - std::floor(light)));
            picture.at(x, y) = Colour::with_opacity(mix(Blood[2], Blood[4], band / 8.0).argb, 45 + 25 * band);
        }
});
