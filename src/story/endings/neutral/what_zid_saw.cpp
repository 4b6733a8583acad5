// The afternoon on which it all began. She was there, and has never mentioned it.
#include "art/fonts.h"
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "story/endings/neutral/coven.h"
#include "story/endings/neutral/evidence.h"
#include "story/endings/props.h"
#include "story/endings/sets.h"

using namespace cutaway;

namespace {

// Paints six moments for the close view at the station, each as a pair of frames told apart by
// life. paint_what_zid_saw() picks the painter by cutaway, and the island serves for two of them.
// Each painter hands a set of colours and a drawing function to ending::close_view(), and builds
// the scene from back to front, so the order of the calls decides what hides what. Lettering and
// ready-made sprites go on through a Canvas afterwards, over the finished figure.
constexpr Colour afternoon[] = {0x7cccf0, 0xb8e4f4, 0xfff0d8, 0xffd8a0};
constexpr Colour in_the_shade[] = {0x3c7c8c, 0x6cb4a8, 0xc8e0a8, 0xfff0c0};
constexpr Colour midnight[] = {0x12060e, 0x2a0a1c, 0x5a1028, 0x7c1c34};

// Drawn around its own foot at 0, 0, with up being negative, so a change of size makes it grow
// from the ground and not from its middle.
void one_tree(Figure& f, Point foot, double size) {
    f.group({.at = foot, .scale = size}, [&] {
        f.strand({{0, 2}, {2, -10}, {-1, -22}}, {3.4, 2}, Wood).strand({{1, -14}, {8, -20}, {11, -25}}, {1.8, 1}, Wood);
        for (Point leaves : {Point{-10, -26}, {11, -29}, {0, -35}}) f.part([&] { f.ball(leaves, {12, 9}, Leaf); });
    });
}

// Nice grass. It depends on how close one looks.
void the_island(Picture& p, int life, bool they_are_at_home) {
    ending::close_view(p, afternoon, [&](Figure& f) {
        f.dot({0, 44}, Sea[2], 112, 20).dot({0, 44}, Sea[1], 112, 1);
        // Six crests, 20 pixels apart, on three rows at 48, 51 and 54. The second frame moves them
        // 3 pixels to the right.
        for (int wave = 0; wave < 6; wave++) f.dot({4.0 + 20 * wave + 3 * life, 48.0 + 3 * (wave % 3)}, Sea[1], 9, 1);
        // The hosts come before the grass, which then covers their lower ends, so they seem to
        // stand behind the rise.
        if (they_are_at_home)
            for (int host = 0; host < 5; host++) {
                // Five of them, at x 34 to 78 in steps of 11, every other one 3 pixels higher.
                const Point wax{34.0 + 11 * host, 34.0 - 3 * (host % 2)};
                f.block(wax, {2.6, 7}, Bone, 5).dot(wax + Point{-2, -3}, Ink, 1, 2).dot(wax + Point{1, -3}, Ink, 1, 2);
                // The tip of the flame leans half a pixel to the left in one frame and half a
                // pixel to the right in the other.
                f.limb(wax + Point{0, -8}, wax + Point{life - 0.5, -12}, {1.6, 0.5}, Ember[1]);
            }
        f.part([&] {
            f.form({{14, 52, cusp}, {24, 41}, {44, 35}, {68, 35}, {88, 41}, {99, 52, cusp}, {56, 57}}, Leaf,
                   {.puff = 0.4});
        });
        one_tree(f, {66, 38}, 0.95);
        // Pairs of eyes, 4 pixels apart. They come last because they have to show on top of the
        // leaves and the grass: two pairs up in the tree, two down by the ground.
        if (they_are_at_home)
            for (Point lurker : {Point{60, 9}, {73, 13}, {28, 46}, {82, 47}})
                f.dot(lurker, Blood[2], 2, 2).dot(lurker + Point{4, 0}, Blood[2], 2, 2);
    });
}

// Dinner was served, and it looked back at them.
void they_called_her(Picture& p, int life) {
    ending::close_view(p, midnight, [&](Figure& f) {
        f.ball({56, 58}, {46, 9}, Blood[4]).ball({56, 56}, {34, 6}, Steel).ball({56, 55}, {27, 4}, Steel[1]);
        // The dish is already there, so the head sits on it; life lifts it by one pixel.
        f.group({.at = {56, 38.0 - life}, .scale = 1.05},
                [&] { queen::draw_head(f, {.lid = 0.15, .smile = 1}, life); });
        f.group({.at = {84, 15}, .tilt = -24}, [&] {  // the cover
            f.part([&] { f.ball({0, 4}, {17, 14}, Steel, 0); });
            f.ball({0, -12}, 2.5, Gold);
        });
    });
    // Made only after close_view() is done, so that the warlocks stand in front of the table. The
    // left one is the mirror image of the right.
    Canvas canvas(p);
    for (int host = 0; host < 2; host++)
        canvas.sprite(sprwarlockrun_idle, life, host ? 96 : 16, 52, {.xscale = host ? 1.0 : -1.0});
    // Drawn last, so that the border runs over the sprites too.
    canvas.frame({2, 2, 110, 62}, Ink);
}

void he_was_asleep(Picture& p, int life) {
    ending::close_view(p, in_the_shade, [&](Figure& f) {
        f.dot({0, 50}, Leaf[2], 112, 14).dot({0, 50}, Leaf[1], 112, 1);
        // The head comes before the trunk, which hides part of it: she looks out from behind the
        // tree, and moves one pixel further out in the second frame.
        f.group({.at = {78 - 1.0 * life, 25}, .scale = 1}, [&] {
            queen::draw_head(f, {.lid = 0.3, .look = {-1, 0.8}}, life);
        });
        // The trunk runs past the top and right of the picture, to -6 and 114, so its outline does
        // not show there.
        f.part([&] {
            f.form({{76, 54, cusp}, {82, 40}, {80, -6, cusp}, {114, -6, cusp}, {114, 54, cusp}}, Wood, {.puff = 0.6});
        });
        f.fold({{92, 4}, {94, 24}, {91, 44}}, 1);
        // He is drawn upright as usual, and the tilt of 84 degrees lays him down.
        f.group({.at = {64, 54}, .tilt = 84, .scale = 1.7}, [&] {
            vuntari::draw(f, {.nod = -8, .near_hand = {-1, 8}, .far_hand = {3, 9}, .eye = Pose::shut},
                          vuntari::unarmed);
        });
        f.group({.at = {82, 61}, .scale = 0.55}, [&] { draw_nigiri(f); });
    });
    Canvas canvas(p);
    // The letters climb to the right, at 20, 26, then 28, 18, then 36, 10, and all rise one pixel
    // with life.
    for (int z = 0; z < 3; z++)
        canvas.text("z", 20 + 8 * z, 26 - 8 * z - life, {.font = &font_dialogue, .colour = White, .outline = Ink});
}

void she_was_there(Picture& p, int life) {
    ending::close_view(p, in_the_shade, [&](Figure& f) {
        f.part([&] { f.ball({56, 44}, {21, 19}, Pink); });
        f.part([&] {
            f.form({{38, 31, cusp}, {36, -8, cusp}, {76, -8, cusp}, {74, 31, cusp}, {56, 27}}, Bone, {.puff = 0.6});
            for (double x : {46, 56, 66}) f.fold({{x, 0}, {x, 12}, {x, 22}}, 1);
        });
        for (double x : {48, 65})
            f.eye({x, 42}, {5.5, 4.5}, {.skin = Pink, .look = {-0.8, 0.2}, .lid = life ? 0.62 : 0.5, .brow_lift = 3});
        f.line({{52, 54}, {56, 54.5}, {61, 54}}, Pink[4]);
        // Height and lean come from the number of the blade, so both frames grow the same grass
        // and only the tips move, by one pixel.
        for (int blade = 0; blade < 26; blade++) {
            const double x = 4.5 * blade, high = 14 + 30 * brush::scatter(blade, 3),
                         lean = 5 * brush::scatter(blade, 4) - 2 + life;
            // Holds for blades 9 to 15, at x 40.5 to 67.5. They are cut to 0.4 of their height, or
            // the grass would cover her eyes: a blade of 40 becomes 16, with its tip at 48, below
            // the eyes at 42.
            const bool before_her_eyes = std::abs(x - 56) < 16;
            f.limb({x, 66}, {x + lean, 64 - (before_her_eyes ? high * 0.4 : high)}, {2.2, 0.5},
                   blade % 3 ? Leaf : far(Leaf));
        }
    });
}

// He has had it on his forehead since the first evening.
void best_before(Picture& p, int life) {
    ending::close_view(p, afternoon, [&](Figure& f) {
        f.group({.at = {56, 34}}, [&] { draw_his_head(f); });
        // Multiplying by side mirrors the second eye. Both look inwards and up, towards the label
        // on his forehead.
        for (double side : {-1, 1})
            f.eye({56 + 24 * side, 46}, {7, 6.5},
                  {.skin = Lilac,
                   .look = {-0.7 * side, -0.9},
                   .lid = life ? 0.25 : 0.1,
                   .slant = 12 * side,
                   .brow = Ink});
        f.group({.tilt = 0}, [&] { f.part([&] { f.flat({{36, 17}, {77, 14}, {79, 35}, {38, 38}}, Gold[1]); }); });
    });
    const Letters print{.font = &fontButtons, .colour = Ink, .across = 0.5, .down = 0.5, .line = 8};
    // 58, 26 is the middle of the label's four corners, and the print is centred on it. If the
    // label moves, this has to move along.
    Canvas(p).text("FRESH\nEAT BY 6", 58, 26, print);
}

}

void paint_what_zid_saw(Picture& p, Cutaway moment, int life) {
    switch (moment) {
        case island: return the_island(p, life, false);
        case hosts: return the_island(p, life, true);
        case calling: return they_called_her(p, life);
        case nap: return he_was_asleep(p, life);
        case witness_in_the_reeds: return she_was_there(p, life);
        case kept_fresh: return best_before(p, life);
        // Other cutaways leave the picture as it was given.
        default: return;
    }
}
