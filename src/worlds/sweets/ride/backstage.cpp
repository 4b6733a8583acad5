/*
 * Paints a long background as a row of bays and scrolls it at a fraction of the road's speed.
 * Cloth works out which bays the view touches, cuts them at its own two ends and draws one frame
 * of its sprite for each; once the view is well inside it, its step puts away whatever lies
 * deeper. A bay's picture starts with a ground that fills it from edge to edge, hall or
 * graph_paper, and the scene or plan for that frame goes on top.
 */
#include "worlds/sweets/ride/backstage.h"

#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/sky.h"

constexpr double pace = 0.36;  // of the road's
// The patterns count on these numbers: 352 is a multiple of 11, 22, 32 and 88, so bricks, truss
// and ruling run on from one bay into the next without a seam. Bays hang margin pixels above y =
// 0, and sprClothRoll has the same margin in its origin, so the two line up.
constexpr int bay = 352, bay_height = 232, margin = 4;

// Runs its loop once: covers_all stays set, so a deeper instance that appears later is left alone.
// The depth test is strict, so a cloth never puts itself away, but one at depth 440 does put away
// another at 450.
void Cloth::step() {
    if (covers_all || view.x < x + 32) return;
    covers_all = true;
    for (Instance& it : all<Instance>())
        if (it.depth > depth) put_away(it);
}

// Bays are laid out from the view's left edge, not from x, which makes them lag behind the road.
// With x = 1000 and the view at 1000, the offset is floor(176 * 0.36) = 63, so first is 937 and
// drawing starts 63 pixels into bay 0. With the view at 1100 the offset is 99: the road has moved
// by 100 and the cloth by 36. Where view and cloth do not meet, from is not below to and nothing
// is drawn.
void Cloth::draw(Canvas& canvas) {
    const Box seen = canvas.view();
    const double from = std::max(seen.left, x), to = std::min(seen.right, end);
    const double first = seen.left - std::floor((seen.left - x + bay / 2) * pace);
    for (int i = whole(std::floor((from - first) / bay)); from < to && first + i * bay < to; i++) {
        const double left = first + i * bay, cut = std::max(left, from);
        canvas.part(sprite->frame(i), {cut - left, 0, std::min<double>(bay, to - left), bay_height}, cut, -margin);
    }
}
OBJECT(Cloth, Instance).depth(450);

// ---- The works

namespace {

constexpr Colour gloom = 0x40234f, mortar = 0x371e47, girder = 0x2c1a3c, truss = 0x52386c;
// Takes each of the four shades the given share of the way to gloom; Ramp counts them from 1. At
// 0.5 a red of 0xff becomes about 0xa0, since gloom's red is 0x40.
constexpr Ramp dim(const Ramp& ramp, double share = 0.55) {
    return {mix(ramp[1], gloom, share), mix(ramp[2], gloom, share), mix(ramp[3], gloom, share),
            mix(ramp[4], gloom, share)};
}
constexpr Ramp copper = dim({0xffc090, 0xe08050, 0xa04838, 0x60282c}, 0.5), timber = dim(Wood, 0.45),
               tin = dim(Steel, 0.62);
constexpr Ramp plywood = dim({0xf0c08a, 0xcc8e60, 0x9a6050, 0x684050}, 0.55), syrup = dim(Pink, 0.35);

// Each bay has a light of its own, which comes from below.
void hall(Picture& picture, Colour light) {
    // Five shades serve four bands: 232 rows at 58 a band give band 0 to 3, and dithers adds one
    // where the next shade shows through, so the index ends at 4. A taller bay_height would run
    // past the array.
    const Colour glow[] = {0x2e1a40, mix(gloom, light, 0.12), mix(gloom, light, 0.36), mix(gloom, light, 0.68), light};
    for (int y = 0; y < bay_height; y++) {
        const int band = y / 58;
        for (int x = 0; x < bay; x++) {
            const Colour brick = glow[band + dithers(x, y, (y % 58 - 34) / 24.0)];
            // Every second course is moved by half a brick: at y = 5 the upright joints are at x =
            // 0 and 22, at y = 15 they are at 11 and 33.
            const bool joint = y % 11 == 0 || (x + y / 11 % 2 * 11) % 22 == 0;
            picture.at(x, y) = joint ? mix(brick, mortar, 0.4) : brick;
        }
    }
    Scenery s(picture);
    s.box(0, 8, bay, 3, truss)
        .box(0, 26, bay, 3, truss)
        .box(0, 0, 9, bay_height, girder)
        .box(0, 0, 1, bay_height, truss);
    for (int x = 0; x < bay; x++) s.box(x, 10 + std::abs(x % 32 - 16), 1, 2, truss);
    for (int y = 34; y < bay_height; y += 12) s.speck(4, y, tin[2]);
    s.box(0, 186, bay, 7, copper[3]).box(0, 187, bay, 1, copper[1]).box(0, 192, bay, 1, copper[4]);
    for (int x = 30; x < bay; x += 88) s.box(x, 184, 4, 11, copper[2]);
}

// Ropes start at y = 28, the last row of the lower beam in hall, so they seem tied to it.
void rope(Picture& picture, int x, int to) { Scenery(picture).box(x, 28, 1, to - 28, timber[1]); }

void stored(Picture& picture, const Sprite& thing, int frame, Point place, double share = 0.55) {
    const Picture& it = thing.frame(frame);
    for (int y = 0; y < it.height; y++)
        for (int x = 0; x < it.width; x++)
            if (it.at(x, y).opacity())
                picture.set(whole(place.x - thing.origin.x) + x, whole(place.y - thing.origin.y) + y,
                            mix(it.at(x, y), gloom, share));
}

// The far hills, as the staff see them.
void backs_of_hills(Picture& picture) {
    Figure f(picture);
    // Each triple is centre, peak and half width; the list takes its type from the first. The
    // taller hill must come first, since the two overlap from x = 148 to 184 and the lower one
    // stands in front.
    for (const auto& [x, top, half] : {std::array{240.0, 62.0, 92.0}, {104.0, 92.0, 80.0}}) {
        f.part([&] {
            f.form({{x - half, 186, cusp},
                    {x - half * 0.6, top + 34},
                    {x, top},
                    {x + half * 0.6, top + 34},
                    {x + half, 186, cusp}},
                   Ramp{plywood[2], plywood[2], plywood[3], plywood[4]}, {.puff = 0.05});
            for (double seam = -3; seam <= 3; seam++)
                f.shade({{x + seam * 24, top, cusp},
                         {x + seam * 24 + 1, top, cusp},
                         {x + seam * 24 + 1, 186, cusp},
                         {x + seam * 24, 186, cusp}});
        });
        f.ball({x, top - 5}, 6, plywood)
            .limb({x, top - 5}, {x, 185}, 2, Ramp{plywood[1], plywood[1], timber[3], timber[4]});
        f.limb({x - half * 0.62, top + 44}, {x + half * 0.62, top + 44}, 2,
               Ramp{plywood[1], plywood[1], timber[3], timber[4]});
        for (double side : {-1, 1}) {
            f.limb({x, top + 44}, {x + side * half * 0.7, 184}, 2, Ramp{plywood[1], plywood[1], timber[3], timber[4]});
            f.block({x + side * half * 0.7, 181}, {9, 5}, dim(Bone), 3);
        }
        f.flat({{x + 14, top + 28}, {x + 20, top + 18}, {x + 26, top + 28}}, plywood[4])
            .dot({x + 18, top + 28}, plywood[4], 4, 9);  // this way up
    }
    f.outline(Colour{});
}

// Tomorrow's sun, and the day after's.
void spare_suns(Picture& picture) {
    for (const Point at : {Point{84, 78}, {176, 104}, {272, 72}}) {
        rope(picture, whole(at.x), whole(at.y));
        stored(picture, sprStonersun, 0, at, at.x > 200 ? 0.7 : 0.52);
        Scenery(picture)
            .box(whole(at.x) + 20, whole(at.y) + 16, 1, 16, timber[1])
            .box(whole(at.x) + 16, whole(at.y) + 32, 9, 13, dim(Bone)[1]);
    }

    for (int i = 0; i < 10; i++) stored(picture, i % 2 ? sprCupcake : sprGumdrops, i % 3, {38.0 + 31 * i, 186}, 0.6);
}

// The shapes are given round the kettle's own middle and the group moves and tilts them together,
// so one drawing serves both the upright kettle and the one that pours.
void kettle(Figure& f, Point at, double tilt, const Ramp& brew) {
    f.group({.at = at, .tilt = tilt}, [&] {
        f.form({{-40, -26, cusp}, {40, -26, cusp}, {42, 6}, {26, 32}, {-26, 32}, {-42, 6}}, copper);
        f.block({0, -31}, {38, 6}, brew, 3).part([&] { f.limb({-43, -26}, {43, -26}, 3, copper); });
        for (double x = -32; x < 40; x += 8) f.dot({x, -17}, copper[4]);
        for (double x : {-24, -9, 19}) f.limb({x, -27}, {x, -14 + x / 4}, 2, brew);
        f.ball({0, 2}, 5, tin);
    });
}

// Where the pink comes from.
void kettles(Picture& picture) {
    Figure f(picture);
    for (double side : {-1, 1}) f.limb({236 + side * 26, 170}, {236 + side * 34, 200}, 3, tin);
    f.strand({{152, 84}, {182, 86}, {206, 104}, {216, 132}}, {7, 5}, syrup);
    // Lean and height both come from x, so the fire needs no chance. Each tip leans an eighth of
    // the way towards 236, the kettle's middle: the flame at 204 ends at x = 208, and as 204 % 7
    // is 1, at y = 180.
    for (double x = 204; x < 274; x += 9)
        f.limb({x, 212}, {x + (236 - x) / 8, 178 + whole(x) % 7 * 2.0}, {7, 1}, dim(Gold, 0.25));
    f.limb({262, 28}, {262, 78}, 2.5, tin);
    for (double half : {5, 12, 18}) f.ring({262, 108}, {half, 32}, tin[1]);
    kettle(f, {110, 84}, -38, syrup);
    kettle(f, {236, 156}, 0, syrup);
    for (double side : {-1, 1}) f.limb({110 + side * 22, 28}, {110, 85}, 1.4, tin);
    f.limb({262, 28}, {262, 44}, 6, copper);
    f.outline(Colour{});
}

void cog(Figure& f, Point at, double radius, const Ramp& sugar) {
    f.part([&] {
        // Teeth stand 19 to 20 pixels apart whatever the radius, so that cogs of different size
        // look able to mesh: 46 gives 15 teeth, 30 gives 10, 22 gives 7. Rounding the number first
        // lets them share the circle evenly. They sit on the rim and come before the disc, which
        // covers their inner halves.
        for (double way = 0; way < 360; way += 360 / std::round(radius / 3))
            f.block(at + polar(radius, way), 4.5, sugar[3], 3);
        f.ball(at, radius, sugar[2]).ring(at, radius, sugar[1], 70, 200).ball(at, radius - 6, sugar[3]);
        for (double way = 15; way < 360; way += 60) f.ball(at + polar(radius * 0.5, way), radius * 0.17, girder);
        f.ball(at, 5, tin);
    });
}

// The clouds go round on a chain, and biscuits drive it.
void cloud_works(Picture& picture) {
    {
        // The braces end this Figure before ropes and clouds go into the same picture. Each cloud
        // then gets a Figure of its own, begun after its ropes.
        Figure f(picture);
        cog(f, {74, 140}, 46, plywood);
        cog(f, {135, 88}, 30, dim(Mint, 0.65));
        cog(f, {72, 62}, 22, dim(Pink, 0.62));
        f.outline(Colour{});
    }
    for (int i = 0; i < 3; i++) {
        // i * 2 % 3 runs 0, 2, 1, so the clouds hang at y = 64, 138 and 101 and not like a stair.
        const Point at{214.0 + 46 * i, 64.0 + 37 * (i * 2 % 3)};
        for (int side : {-14, 14}) rope(picture, whole(at.x) + side, whole(at.y));
        Figure f(picture);
        draw_floss(f, at, {36, 19}, dim(whipped_cream, 0.5), i);
        f.outline(Colour{});
    }
}

// Trees by the dozen, and the pipe that the jam comes out of.
void nursery(Picture& picture) {
    for (int shelf : {96, 150}) {
        for (int i = 0; i < 7; i++)
            stored(picture, shelf < 100 ? sprLollipop : sprCandyCane, i % 2, {34.0 + 25 * i, double(shelf)}, 0.58);
        Scenery(picture)
            .box(18, shelf, 186, 4, timber[2])
            .box(18, shelf, 186, 1, timber[1])
            .box(24, shelf, 3, 54, timber[3])
            .box(196, shelf, 3, 54, timber[3]);
    }
    Figure f(picture);
    f.limb({268, 110}, {268, 240}, 11, dim(Blood, 0.4));
    for (double x : {262, 267, 273}) f.dot({x, 96 + x * 13 - 260 * 13 - 10 * (x > 270)}, dim(Blood, 0.4)[1], 1, 18);
    f.strand({{326, -20}, {326, 46}, {312, 66}, {282, 68}, {268, 84}, {268, 104}}, 14, copper);
    f.block({268, 110}, {19, 6}, copper, 6)
        .limb({296, 54}, {296, 42}, 2, tin)
        .limb({284, 41}, {308, 41}, 2.5, dim(Blood));
    f.outline(Colour{});
}

// A hill gets its first coat.
void paint_shop(Picture& picture) {
    Figure f(picture);
    f.part([&] {
        f.form({{30, 186, cusp}, {66, 96}, {130, 54}, {194, 96}, {230, 186, cusp}}, plywood, {.puff = 0.05});
        f.patch(
            {{20, 40, cusp}, {142, 40, cusp}, {142, 104, cusp}, {118, 108, cusp}, {118, 190, cusp}, {20, 190, cusp}},
            dim(Pink, 0.6));
        f.patch({{60, 40, cusp},
                 {142, 40, cusp},
                 {142, 82, cusp},
                 {130, 90},
                 {119, 78},
                 {107, 96},
                 {96, 82},
                 {84, 94},
                 {60, 90, cusp}},
                dim(whipped_cream, 0.5));
        for (double x = 146; x < 184; x += 7)
            f.dot({x, 84 + 5 * wave(x, 28)}, plywood[4], 4, 1);  // where the sauce will end
    });
    f.ball({130, 49}, 7, dim(Blood, 0.45));
    for (double x : {124, 131, 138}) f.limb({x, 100}, {x, 112 + (x - 131) * (x - 127) / 4}, 1.3, syrup[2]);
    f.limb({{144, 102}, {152, 102}, {152, 116}, {186, 150}}, 1.3, tin).limb({120, 102}, {142, 102}, 6, syrup);
    for (double x : {0, 18}) f.limb({196 + x, 186}, {170 + x, 70}, 1.6, timber);
    // The rungs use the rails' own run, -26 across and -116 up, at fractions from 0.1 to 0.98. If
    // the rails move, these numbers must follow.
    for (double rung = 0.1; rung < 1; rung += 0.11)
        f.limb({196 - 26 * rung, 186 - 116 * rung}, {214 - 26 * rung, 186 - 116 * rung}, 1, timber);
    f.outline(Colour{});
}

}

SPRITE(sprWorksHall, {.width = bay, .height = bay_height, .frames = 6}, [](Picture& picture, int frame) {
    // Cloth asks for its bay number as the frame, so the order of this table is the order of the
    // bays along the road. It needs as many entries as .frames says, or bays[frame] reads past its
    // end.
    constexpr struct {
        void (*fill)(Picture&);
        Colour light;
    } bays[] = {{backs_of_hills, 0x843c6c}, {spare_suns, 0x84504c}, {cloud_works, 0x3c5490},
                {kettles, 0xa03c48},        {nursery, 0x2c6c6c},    {paint_shop, 0x843c8c}};
    hall(picture, bays[frame].light);
    bays[frame].fill(picture);
});

SPRITE(sprWorkLamp, {.width = 30, .height = 40, .origin = {15, 0}}, [](Figure& f, int) {
    f.dot({14, 0}, girder, 2, 22)
        .dot({14, 0}, tin[1], 1, 22)
        .ball({15, 32}, 5, Cream)
        .ball({15, 32}, {13, 11}, dim(Mint, 0.3), 0)
        .dot({2, 31}, Gold[1], 26, 1);
    f.outline(Colour{});
});
MOVES(sprWorkLamp, {.swings = 2});

SPRITE(sprSandbag, {.width = 22, .height = 72, .origin = {11, 0}}, [](Figure& f, int) {
    const Ramp sack = dim(Bone, 0.3);
    f.dot({10, 0}, timber[1], 1, 48).flat({{6, 43}, {16, 43}, {11, 51}}, sack[2]);
    f.form({{11, 48, cusp}, {18, 57}, {19, 69}, {3, 69}, {4, 57}}, sack)
        .ball({11, 61}, 3.5, syrup[2])
        .outline(Colour{});
});
MOVES(sprSandbag, {.swings = 3});

// ---- The plan

namespace {

constexpr Colour paper = 0x2f5cac, faint = 0x3a6aba, ruled = 0x4a7cc8, chalk = 0x94c0ee;

void graph_paper(Picture& picture) {
    // Every eighth line is ruled heavier. 44, 132 and 220 are multiples of 11 as well, so a heavy
    // line takes the place of a faint one; it is asked for first for that reason.
    for (int y = 0; y < bay_height; y++)
        for (int x = 0; x < bay; x++)
            picture.at(x, y) = x % 88 == 0 || y % 88 == 44 ? ruled : x % 11 == 0 || y % 11 == 0 ? faint : paper;
}

// A line round the thing, and wherever two of its colours differ enough.
void traced(Picture& picture, const Sprite& thing, int frame, Point place, int scale) {
    const Picture& it = thing.frame(frame);
    const Point corner = place - Point{thing.origin.x * scale, thing.origin.y * scale};
    auto differ = [](Colour a, Colour b) {
        return a.opacity() != b.opacity() || std::abs(a.green() - b.green()) + std::abs(a.red() - b.red()) > 84;
    };
    // Adding scale before the division makes -1 round down: at scale 3, (-1 + 3) / 3 - 1 is -1,
    // while -1 / 3 would be 0 and the outline at the left and top would be lost. Coordinates just
    // outside the frame do occur here, on all four sides.
    auto at = [&](int x, int y) { return it.get((x + scale) / scale - 1, (y + scale) / scale - 1); };
    for (int y = -1; y < it.height * scale; y++)
        for (int x = -1; x < it.width * scale; x++)
            if (differ(at(x, y), at(x + 1, y)) || differ(at(x, y), at(x, y + 1)))
                picture.set(whole(corner.x) + x, whole(corner.y) + y, chalk);
            else if (at(x, y).opacity())
                picture.set(whole(corner.x) + x, whole(corner.y) + y, faint);
}

void measure(Figure& f, Point from, Point to) {
    // The barbs lie 30 degrees to either side of this direction. They are added at one end and
    // subtracted at the other, so both heads point outward.
    const double way = direction_to(from, to);
    f.stroke({from, to}, chalk);
    f.stroke({from + polar(5, way + 30), from, from + polar(5, way - 30)}, chalk);
    f.stroke({to - polar(5, way + 30), to, to - polar(5, way - 30)}, chalk);
}

void planned_hill(Figure& f, double x, double top, double half) {
    Figure::Curve sauce;
    // Nine points zigzag across the middle half of the hill: for half = 104 they are 13 apart,
    // from x - 52 to x + 52. For negative odd i the remainder is -1, which still counts as true.
    for (int i = -4; i <= 4; i++) sauce.push_back({x + i * half * 0.125, top + (i % 2 ? 44 : 32)});
    const Figure::Curve slope{{x - half, 200, cusp},
                              {x - half * 0.55, top + 36},
                              {x, top},
                              {x + half * 0.55, top + 36},
                              {x + half, 200, cusp}};
    f.form(slope, faint, {.shadow = 0, .lined = false})
        .line(slope, chalk)
        .line(sauce, chalk)
        .ring({x, top - 6}, 6, chalk);
    for (double y = top - 20; y < 200; y += 9) f.dot({x, y}, ruled, 1, 5);
    for (double i = 0; i < 6; i++)
        f.stroke({{x + half * (0.42 + 0.05 * i), top + 62 + 9 * i}, {x + half * (0.58 + 0.05 * i), top + 52 + 9 * i}},
                 ruled);
}

void note(Picture& picture, const char* words, Point at) {
    Canvas(picture).text(words, at.x, at.y, {.font = &fontButtons, .colour = chalk, .across = 0.5});
}

}

SPRITE(sprDrawingBoard, {.width = bay, .height = bay_height, .frames = 3}, [](Picture& picture, int frame) {
    graph_paper(picture);
    Figure f(picture);
    f.outline(Colour{});
    if (frame == 0) {
        planned_hill(f, 230, 74, 104);
        measure(f, {126, 74}, {126, 130});
        traced(picture, sprStonersun, 0, {72, 56}, 1);
        note(picture, "LESS SMUG?", {146, 30});
        note(picture, "HILL GOES HERE", {280, 44});
    } else if (frame == 1) {
        traced(picture, sprLollipop, 0, {60, 176}, 3);
        traced(picture, sprSoftIce, 0, {170, 176}, 2);
        planned_hill(f, 280, 104, 70);
        measure(f, {26, 32}, {94, 32});
        note(picture, "BIGGER", {60, 20});
        note(picture, "MORE PINK", {226, 56});
    } else {
        planned_hill(f, 86, 96, 80);
        for (double radius : {20, 26}) f.ring({220, 52}, {radius * 1.3, radius / 2}, chalk);
        measure(f, {220, 150}, {220, 74});
        note(picture, "NEXT WORLD", {220, 22});
        note(picture, "STAIRS: TOO DEAR", {170, 84});
    }
});

// What is left over of each is still on its roll.
SPRITE(sprClothRoll, {.width = 36, .height = bay_height, .origin = {18, margin}, .frames = 2},
       [](Picture& picture, int plan) {
           const Picture sky = draw_sky(sweets_look, 36, bay_height);
           // One value for every 3 of the 36 columns. Above 0 it lightens towards White, below 0
           // it darkens towards gloom, and so the flat cloth looks round.
           constexpr double light[] = {-0.35, 0.1, 0.35, 0.5, 0.35, 0.1, 0, -0.1, -0.2, -0.35, -0.5, -0.7};
           for (int y = 0; y < bay_height; y++)
               for (int x = 0; x < 36; x++) {
                   const int sag = whole(3 * wave(x, 72));
                   Colour cloth = plan ? ((y - sag) % 11 == 0 ? ruled : paper)
                                       : mix(sky.at(x, y), sweets_look.hills[0], y - sag > 120 + 9 * wave(x, 30));
                   // Adding 50 keeps the sum positive: at y = 0 with a sag of 3 the bare remainder
                   // would be -3, which is also below 3 and would gild the top edge. It also puts
                   // the bands at y - sag = 22, 94 and 166.
                   if ((y - sag + 50) % 72 < 3) cloth = (x + y) % 3 ? Gold[2] : Gold[3];
                   const double lit = light[x / 3];
                   picture.at(x, y) = mix(cloth, lit > 0 ? White : gloom, std::abs(lit));
               }
           Scenery(picture)
               .box(0, 52, 36, 17, Gold[3])
               .box(0, 53, 36, 15, Cream)
               .box(30, 53, 6, 15, mix(Cream, gloom, 0.4));
           Canvas(picture).text(plan ? "PLAN" : "SKY", 16, 61,
                                {.font = &fnt_options, .colour = gloom, .across = 0.5, .down = 0.5});
       });
