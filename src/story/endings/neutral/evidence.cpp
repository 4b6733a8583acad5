/*
 * Paints the pictures of the evidence, one painter to each subject, with paint_evidence picking
 * the painter. Each painter hands ending::close_view a backdrop ramp and a function that draws on
 * a Figure. Lettering and copied pictures go on afterwards, through a Canvas on the same Picture,
 * so that they lie over the finished drawing. Painters that take life shift a few points by it
 * from one frame to the next. Later shapes cover earlier ones, so the order of calls is the order
 * of depth.
 */
#include "story/endings/neutral/evidence.h"

#include "art/fonts.h"
#include "cast/observer_pictures.h"
#include "cast/vuntari.h"
#include "story/endings/sets.h"
#include "worlds/prison/cell/booking_pictures.h"

using namespace cutaway;

namespace {

constexpr Colour table[] = {0x5c3c44, 0x7a5048, 0x94684c, 0xa87c58};
constexpr Colour station[] = {0x3c4464, 0x50587c, 0x6c7090, 0x888098};

void tag(Picture& p, const char* text, Point at) {
    Canvas canvas(p);
    // The Ink box reaches one pixel further on each side than the gold one laid over it, which
    // leaves a thin border.
    canvas.box({at.x - 13, at.y - 6, at.x + 13, at.y + 6}, Ink);
    canvas.box({at.x - 12, at.y - 5, at.x + 12, at.y + 5}, Gold[1]);
    canvas.text(text, at.x, at.y, {.font = &fontButtons, .colour = Ink, .across = 0.5, .down = 0.5});
}

// Only the chalk knows that it was here.
void no_axe(Picture& p) {
    ending::close_view(p, table, [](Figure& f) {
        constexpr Point outline[] = {{14, 48}, {53, 26}, {38, 22}, {40, 12}, {48, 4}, {58, 3},
                                     {66, 18}, {77, 12}, {80, 17}, {17, 53}, {14, 48}};
        for (std::size_t i = 1; i < std::size(outline); i++) {
            const Point from = outline[i - 1], way = outline[i] - from;
            // Rounding gives each edge a whole number of dashes, so that one begins at every
            // corner. The first edge runs (39, -22), about 44.8 long, and 44.8 / 4.5 rounds to 10
            // dashes; each is drawn for 0.55 of its step, about 2.5 pixels, and the rest is gap.
            const double dashes = std::round(distance(way, {}) / 4.5);
            auto at = [&](double dash) { return from + Point{way.x * dash / dashes, way.y * dash / dashes}; };
            for (int dash = 0; dash < dashes; dash++) f.limb(at(dash), at(dash + 0.55), 0.9, Cream);
        }
        f.outline({});
    });
    tag(p, "AXE", {92, 51});
}

void his_photograph(Picture& p) {
    const Picture& card = sprMugshot_smirk.frame(0);
    ending::close_view(p, table, [](Figure&) {});
    Canvas canvas(p);
    canvas.part(card, {14, 52, 114, 108}, 6, 4);  // as close as one would wish
}

void after_you(Picture& p, int life) {
    constexpr Colour street[] = {0x9c8cc4, 0xe0a8a0, 0xffd8a0};
    ending::close_view(p, street, [&](Figure& f) {
        f.dot({0, 52}, Earth[2], 112, 12).dot({0, 52}, Leaf[2], 112, 2);
        f.form({{66, 2, cusp}, {92, -4, cusp}, {92, 64, cusp}, {66, 54, cusp}}, Leaf, {.puff = 0.15});
        for (double y : {8, 30})
            f.form({{71, y, cusp}, {87, y - 3, cusp}, {87, y + 18, cusp}, {71, y + 15, cusp}}, far(Leaf),
                   {.puff = 0.15});
        f.ball({69, 28}, 1.8, Gold);
        f.group({.at = {100, 55}, .scale = 1.5, .mirrored = true}, [&] {
            vuntari::draw(f, {.near_foot = {-2.5, 0}, .near_hand = {-4, 6}, .far_hand = {9, 13}, .eye = Pose::smile},
                          vuntari::unarmed);
        });
        // Life 0 takes walk poses 0 and 1, life 1 takes 2 and 3, so the guests are out of step
        // with each other and each moves on by two poses.
        for (int guest = 0; guest < 2; guest++)
            f.group({.at = {20.0 + 30 * guest, 54}, .scale = 1.4},
                    [&] { observer::draw(f, observer::walk[(2 * life + guest) % 4], observer::picnic); });
    });
}

void three_dots(Picture& p) {
    ending::close_view(p, table, [](Figure& f) {
        f.part([&] { f.flat({{14, 8}, {92, 4}, {96, 66}, {18, 70}}, Cream); });
        f.ball({74, 50}, {8, 5}, Lilac[2]).ball({72, 51}, {4, 2.4}, Lilac[1]);  // all of his hand
    });
    Canvas canvas(p);
    canvas.text("I DID IT BECAUSE", 55, 15, {.font = &fontButtons, .colour = Ink, .across = 0.5, .down = 0.5});
    for (double x : {40, 54, 68}) canvas.circle({x, 31}, 3, Ink);
    canvas.text("SIGNED", 26, 49, {.font = &fontButtons, .colour = Earth[2]});
}

void one_bullet(Picture& p) {
    constexpr Colour brick[] = {0x585c68, 0x6c707c, 0x80848c};
    ending::close_view(p, brick, [](Figure& f) {
        // Joints are 26 apart and shift by half of that from row to row: even rows have them at
        // 17, 43, 69 and on, odd rows at 4, 30, 56.
        for (int row = 0; row < 6; row++) {
            f.dot({0, 11.0 * row + 4}, Steel[4], 112, 1);
            for (int gap = 0; gap < 5; gap++) f.dot({26.0 * gap + (row % 2 ? 4 : 17), 11.0 * row + 4}, Steel[4], 1, 11);
        }
        // Seven steps of 51 degrees come to 357, nearly a full turn. The hole is painted
        // afterwards and covers the point where the cracks meet.
        for (int crack = 0; crack < 7; crack++)
            f.stroke({{44, 30}, Point{44, 30} + polar(14, 51.0 * crack), Point{44, 30} + polar(24, 51.0 * crack + 16)},
                     Ink);
        f.ball({44, 30}, {8, 7.5}, far(Steel)).ball({44, 30}, {6, 5.5}, Ink);
        f.limb({78, 44}, {88, 44}, 3.5, Gold).limb({70, 44}, {78, 44}, {1, 3.5}, Steel);
    });
    tag(p, "MINE", {90, 54});
}

// They have stopped running, and do not know what to do.
void his_feet(Picture& p, int life) {
    ending::close_view(p, station, [&](Figure& f) {
        f.dot({0, 54}, Steel[4], 112, 10).dot({0, 54}, Steel[3], 112, 1).ball({56, 58}, {26, 2.5}, Ink);
        f.block({56, 12}, {62, 5}, Wood, 12).dot({0, 17}, Wood[3], 112, 2);
        for (double side : {-1, 1}) {
            // The feet mirror each other: with life 0 the ankles come in by 3, to x 46 and 66;
            // with life 1 they go out by 5, to 38 and 74.
            const double swing = side * (life ? 5 : -3);
            const Point knee{56 + 13 * side, 12}, ankle{56 + 13 * side + swing, 34};
            f.strand({knee, {(knee.x + ankle.x) / 2, 24}, ankle}, {6, 5}, Lilac, {.root = knee});
            f.part([&] {
                f.form({{ankle.x - 8, 35, cusp},
                        {ankle.x - 7, 30},
                        {ankle.x + 6, 30},
                        {ankle.x + 13, 36},
                        {ankle.x + 12, 41, cusp},
                        {ankle.x - 8, 41, cusp}},
                       Wood, {.puff = 0.7});
            });
            f.dot({ankle.x - 1, 33}, Wood[1], 6, 1);
        }
        f.part([&] { f.form({{32, 0, cusp}, {80, 0, cusp}, {78, 12}, {56, 16}, {34, 12}}, Lilac, {.puff = 0.5}); });
    });
}

void folder(Figure& f, Point at, double tilt) {
    f.group({.at = at, .tilt = tilt}, [&] {
        // Back with its tab, then the paper, then the cover: each layer leaves a strip of the one
        // behind it showing at the top.
        f.part([&] {
            f.flat({{-32, -17}, {-10, -17}, {-7, -21}, {14, -21}, {16, -17}, {32, -17}, {32, 19}, {-32, 19}}, Gold[3]);
        });
        f.part([&] { f.flat({{-30, -14}, {31, -16}, {30, 16}, {-31, 18}}, Bone[1]); });
        f.part([&] {
            f.form({{-33, -12, cusp}, {33, -12, cusp}, {32, 20, cusp}, {-32, 20, cusp}}, Gold, {.puff = 0.12});
        });
    });
}

void his_file(Picture& p, int copies) {
    ending::close_view(p, table, [&](Figure& f) {
        // Counts down so that copy 0 is painted last and lies in front. Three copies go at (72,
        // 22), (63, 29) and (54, 36); copy 0 keeps its place whatever the count, so the name below
        // lands on its cover.
        for (int copy = copies - 1; copy >= 0; copy--) folder(f, {54 + 9.0 * copy, 36 - 7.0 * copy}, -4 + 5.0 * copy);
        // Leaves just the drawing function, so the name is still written. The hand belongs to the
        // single file.
        if (copies > 1) return;
        f.part([&] {
            f.form({{118, 30}, {96, 34}, {80, 39}, {70, 46}, {78, 52}, {96, 52}, {118, 60}}, Bone, {.puff = 0.7});
        });
    });
    Canvas(p).text("VUNTARI", 46, 38, {.font = &font_dialogue, .colour = Earth[4], .across = 0.5, .down = 0.5});
}

void round_a_fish(Picture& p, int life) {
    ending::close_view(p, table, [&](Figure& f) {
        // The tips of the tail are 32 apart with life 0 and 26 with life 1. It goes before the
        // body, which covers its root.
        f.form({{84, 34, cusp}, {104, 18.0 + 3 * life, cusp}, {100, 35}, {105, 50.0 - 3 * life, cusp}}, Sea,
               {.puff = 0.4});
        f.part([&] {
            f.form({{10, 36}, {22, 24}, {50, 18}, {88, 33}, {88, 39}, {50, 54}, {22, 48}}, Sea, {.puff = 0.7});
        });
        f.eye({21, 33}, {4, 4}, {.skin = Sea, .look = {0.6, -0.4}, .lid = 0.3});
        f.line({{10, 39}, {15, 41}, {19, 40}}, Sea[4]);
        f.part([&] {
            f.form({{34, 16, cusp}, {60, 12}, {86, 24, cusp}, {90, 48, cusp}, {62, 60}, {32, 56, cusp}, {38, 36}},
                   Cream, {.puff = 0.3});
            f.dot({46, 22}, Earth[3], 30, 3);
            for (int row = 0; row < 6; row++)
                f.dot({44, 29.0 + 4 * row}, Earth[2], 16, 1).dot({64, 29.0 + 4 * row}, Earth[2], 17, 1);
        });
        f.line({{60, 10}, {63, 36}, {60, 61}}, Blood[2], 2);
    });
}

void an_unlit_match(Picture& p, int life) {
    ending::close_view(p, table, [&](Figure& f) {
        f.part([&] { f.block({30, 44}, {20, 12}, Blood, 9).block({30, 35}, {20, 3}, Wood, 9); });
        f.ball({30, 45}, {6, 5}, Gold).ball({30, 45}, {3, 2.6}, Ember);
        // Both ends and the head move by the same amount, so the match shakes without bending
        // while the hand stays still.
        f.limb({86, 30.0 + life}, {60, 17.0 + life}, 1.4, Wood).ball({59, 16.0 + life}, {3.2, 2.8}, Blood);
        f.part([&] {
            f.form({{118, 20}, {98, 23}, {82, 25}, {76, 29}, {80, 34}, {92, 38}, {118, 48}}, Bone, {.puff = 0.7});
            f.fold({{78, 30}, {86, 31}, {94, 30}}, 1);
        });
        f.form({{104, 14, cusp}, {118, 12, cusp}, {118, 54, cusp}, {103, 46, cusp}}, Earth);
    });
}

}

void paint_evidence(Picture& p, Cutaway item, int life) {
    switch (item) {
        case axe: return no_axe(p);
        case photograph: return his_photograph(p);
        case witness: return after_you(p, life);
        case confession: return three_dots(p);
        case bullet: return one_bullet(p);
        case feet: return his_feet(p, life);
        case file: return his_file(p, 1);
        case files: return his_file(p, 3);
        case fish: return round_a_fish(p, life);
        case match: return an_unlit_match(p, life);
        // The other subjects are not painted here; for them the picture is left just as it came.
        default: return;
    }
}
