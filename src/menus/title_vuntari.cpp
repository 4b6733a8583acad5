// He himself before the title: polite, close, and with the axe not quite out of sight.
#include <utility>

#include "art/figure.h"
#include "cast/vuntari_close.h"
#include "menus/menu_pictures.h"
#include "runtime/canvas.h"

// Its beard has a nick from something that we do not talk about.
void draw_large_axe(Figure& f) {
    // The origin is where the hand holds it: the shaft goes down to 37 and up to -53, so placing
    // and tilting the axe is done from the grip.
    f.strand({{1, 37}, {0, 20}, {0, -10}, {1, -53}}, {2.9, 2.3}, Wood).fold({{0, 12}, {-0.5, 20}, {0.5, 29}}, 1);
    // Four turns of binding, at -30, -26, -22 and -18, each a unit lower on its left. They end
    // below the blade, which meets the shaft between -48 and -37.
    for (double y = -30; y < -14; y += 4) f.strand({{-2, y + 1}, {2.4, y}}, 1.5, Ember, {.shadow = 0});
    f.part([&] {
        f.form({{7, -48, cusp},
                {-5, -48},
                {-14, -51},
                {-21, -57, cusp},
                {-26, -44},
                {-25, -31},
                {-17, -19, cusp},
                {-13, -30},
                {-5, -36},
                {7, -37, cusp}},
               far(Steel), {.puff = 0.3});
        f.patch({{-20, -60, cusp}, {-20.5, -44}, {-19.5, -33}, {-14, -22, cusp}, {-20, -14, cusp}, {-34, -40, cusp}},
                Steel[1]);
        f.line({{-21, -54}, {-25, -43}, {-24, -32}, {-18, -22}}, White);
        f.line({{-18, -51}, {-19, -42}, {-18, -34}, {-15, -27}}, Steel[3]);
        f.shade({{-13, -49, cusp}, {-9, -48, cusp}, {-15, -33, cusp}, {-17, -38, cusp}}, -1);
        // The nick, cut with the empty colour across the edge. It has to come after the bright
        // edge and the highlights, or they would fill it again.
        f.flat({{-27, -41}, {-22, -39}, {-27, -36}}, Colour{});
    });
    f.part(
        [&] {
            // The socket reaches from -50.5 to -34.5 and so hides the whole joint of blade and
            // shaft; it must be drawn after both.
            f.block({1, -42.5}, {3.9, 8}, far(Steel), 4).dot({0, -47}, Steel[1], 2, 2).dot({0, -40}, Steel[1], 2, 2);
        },
        {.shadow = 1});
}

namespace {

// The scarf's loop is half of this, so keep it even: with 25 the scarf would have 12 frames and
// jump at the end of each breath.
constexpr int breath = 24;  // frames

// Shares its origin with the axe and is drawn after it, so that the fingers, from 3 to -3.5, close
// over the shaft. They go from the lowest upwards, and where two meet the upper one lies on top;
// the thumb comes last.
void fist(Figure& f) {
    f.form({{-1, -6}, {7, -7}, {11, 0}, {7, 7}, {-1, 6}}, Lilac, {.root = {11, 0}});
    for (double y : {5.5, 1.5, -2.5})
        f.strand({{3, y}, {-1, y + 0.6}, {-3.5, y}}, 2.3, Lilac, {.shadow = 0, .root = {6, y}, .joint = 4});
    f.strand({{7, -4}, {4, -7}, {-0.5, -7}}, {2.8, 2.2}, Lilac, {.shadow = 1, .root = {9, -3}, .joint = 5});
}

// Toasted mochi, from the middle of the sole.
void foot(Figure& f, Point sole, const Ramp& ramp) {
    f.group({.at = sole}, [&] {
        f.form({{-13, -3}, {-9, -10}, {0, -11}, {8, -10}, {10, -3}, {6, 0}, {-8, 0}}, ramp, {.shadow = 0});
        f.fold({{-7, -8}, {-8, -4}}, 1).fold({{-3, -8}, {-4, -4}}, 1);
    });
}

// The far leg comes first. A foot rises 11 above its sole, so the one at 142 begins at 131 and
// covers the end of its leg at 136. A leg that is moved needs its foot moved too.
void legs(Figure& f) {
    f.form({{60, 112}, {74, 114}, {72, 126}, {71, 136}, {61, 136}, {59, 125}}, far(Lilac));
    foot(f, {63, 142}, Wood);
    f.form({{79, 112}, {95, 110}, {95, 125}, {95, 138}, {84, 138}, {81, 126}}, Lilac);
    foot(f, {88, 144}, Wood);
}

void body(Figure& f) {
    f.part(
        [&] {
            f.form({{62, 76}, {90, 76}, {96, 96}, {97, 114}, {89, 122}, {66, 122}, {56, 115}, {56, 96}}, Lilac,
                   {.puff = 0.45});
        },
        {.shadow = 3, .root = {90, 122}, .joint = 7});
    f.part(
        [&] {  // the bib is a slice of salmon
            f.form({{59, 84}, {82, 84}, {84, 100}, {79, 112}, {68, 115}, {59, 110}, {56, 98}}, Ember, {.puff = 0.4});
            // Three stripes, 7 apart. Their tips at 54 and 86 lie beyond the bib's sides at 56 and
            // 84, so that none ends short of the edge.
            for (double y : {91.0, 98.0, 105.0})
                f.patch({{54, y, cusp},
                         {62, y + 3},
                         {68, y + 6, cusp},
                         {76, y + 3},
                         {86, y - 3, cusp},
                         {77, y + 4.5},
                         {68, y + 8, cusp},
                         {61, y + 4.5}},
                        {Cream, Blood[1], Ember[1], Ember[2]});
        },
        {.shadow = 1});
}

void hanging_arm(Figure& f) {
    f.part(
        [&] {
            f.form({{86, 86}, {95, 85}, {103, 96}, {106, 110}, {102, 116}, {95, 113}, {93, 102}, {87, 95}}, Lilac);
            // The fingers set out at 111, inside a hand that goes down to 116, so no gap opens
            // between them.
            for (double x : {104.0, 100.5, 97.0})
                f.strand({{x - 0.5, 111}, {x, 116}, {x - 1.5, 119.5}}, 2, Lilac, {.shadow = 0, .root = {x, 108}});
            f.strand({{96, 108}, {92.5, 112}, {92, 115}}, {2.6, 2}, Lilac, {.shadow = 0, .root = {98, 106}});
        },
        {.root = {88, 86}});
}

void scarf_tails(Figure& f, int frame) {
    // The wave runs out from the knot, and grows on its way.
    auto blown = [frame](double x, double y, bool is_cusp = false) {
        // The swing is 0 at x 94 and 3.7 times the wave at 131. The phase x / 4 makes the crest
        // travel along the cloth, and the period of half a breath closes the loop after 12 frames.
        return CurvePoint{x, y + (x - 94) / 10 * wave(frame, breath / 2, x / 4), is_cusp};
    };
    f.form({blown(94, 82), blown(104, 86), blown(113, 93), blown(125, 96, cusp), blown(120, 100, cusp),
            blown(122, 106, cusp), blown(109, 102), blown(100, 94)},
           far(Gold), {.puff = 0.5});
    f.part([&] {
        f.form(
            {blown(92, 77), blown(103, 75), blown(113, 73), blown(122, 72), blown(131, 68, cusp), blown(127, 76, cusp),
             blown(131, 82, cusp), blown(122, 85), blown(113, 85), blown(103, 85), blown(94, 85)},
            Gold, {.puff = 0.5});
        // The band goes through blown() like the cloth, or it would stand still while the tail
        // moves beneath it.
        f.patch({blown(118, 66, cusp), blown(121, 66, cusp), blown(122, 92, cusp), blown(119, 92, cusp)}, Ember);
        f.fold({blown(98, 81), blown(107, 80), blown(116, 80)});
    });
}

void scarf(Figure& f) {  // twice round
    f.form({{54, 82}, {74, 82}, {96, 78}, {93, 87}, {80, 91}, {67, 95, cusp}, {57, 90}}, far(Gold),
           {.puff = 0.5, .shadow = 3});
    f.part(
        [&] {
            f.form({{50, 76, cusp}, {62, 79}, {80, 78}, {97, 72, cusp}, {97, 80}, {84, 85}, {66, 88}, {52, 85}}, Gold,
                   {.puff = 0.6});
            f.fold({{54, 80}, {62, 83}, {72, 83}}, 1).fold({{76, 82}, {85, 80}, {93, 77}}, 1);
        },
        {.shadow = 1});
    // The knot covers the ends of both turns, at the place from which the tails set out.
    f.form({{93, 78}, {98, 75}, {101, 79}, {100, 85}, {95, 85}}, Gold, {.shadow = 1});
}

void eyes(Figure& f, double lid) {
    LiddedEye eye{.skin = Lilac,
                  .iris = {Lilac[1], Lilac[2], Lilac[4], Ink},
                  .look = {-0.4, 0.1},
                  .pupil = 0.74,
                  .lid = lid,
                  .slant = 8,
                  .brow = Lilac[3],
                  .brow_lift = 4.5};
    f.eye({3, -24}, {7.5, 8.5}, eye);
    // The farther eye is the same one with its slant turned round, and a little smaller.
    eye.slant = -8;
    f.eye({-20, -24}, {6, 8}, eye);
}

// The head is drawn in the still and the eyes anew in each frame. Both use this place; with two
// different ones the eyes would slip off the face.
constexpr Figure::Place neck{.at = {75, 79}, .tilt = 4};

// Moves the rows above `seam` up by a pixel, but for the axe's columns; the seam is doubled.
void lift(Picture& picture, int seam) {
    constexpr int beside_the_axe = 39;
    // Goes from the top down, so that the row below is still untouched when it is copied; from the
    // bottom up, row `seam` would be smeared over everything above. With seam 72, row 71 takes row
    // 72 and the old row 0 is lost. Row `seam` itself is read, so it must lie within the picture.
    for (int y = 0; y < seam; y++)
        for (int x = beside_the_axe; x < picture.width; x++) picture.at(x, y) = picture.at(x, y + 1);
}

}

// Modelling him takes longer than a frame lasts. So it is done once, and only what moves is drawn anew.
SPRITE(sprnohacks_still, {.width = 150, .height = 150}, [](Figure& f, int) {
    // From back to front: the far arm before the axe, so that the fist covers its wrist; the body
    // after it, over the shoulder; the scarf after the head, over the neck.
    legs(f);
    f.form({{60, 87}, {64, 95}, {55, 105}, {42, 107}, {42, 97}, {51, 95}}, far(Lilac));
    f.group({.at = {34, 103}, .tilt = 7}, [&] {
        draw_large_axe(f);
        fist(f);
    });
    body(f);
    hanging_arm(f);
    f.group(neck, [&] { draw_head_close(f); });
    scarf(f);
});

SPRITE(sprnohacks_tails, {.width = 48, .height = 54, .origin = {-88, -60}, .frames = breath / 2},
       [](Figure& f, int frame) {
           // The tails keep his coordinates and are shifted into a small picture: {131, 68} lands
           // on {43, 8}. The sprite's negative origin undoes the shift when it is drawn at 0, 0.
           f.group({.at = {-88, -60}}, [&] { scarf_tails(f, frame); });
       });

// He breathes, his scarf flies, and now and then he blinks.
SPRITE(sprnohacks, {.width = 150, .height = 150, .origin = {75, 149}, .frames = breath}, [](Picture& p, int frame) {
    constexpr int chin = 72, chest = 94;
    p = sprnohacks_still.frame(0);
    {
        Figure f(p);
        // The lid is fully down in one frame of the 24. The empty outline keeps a contour from
        // being drawn round the eyes on the finished face.
        f.outline(Colour{}).group(neck, [&] { eyes(f, frame == 20 ? 1 : 0.16); });
    }
    // The second wave is the same breath shifted by 2, so for a few frames the head alone is up.
    // The chest's seam already takes the head along; lifting at both seams would raise it by two
    // pixels.
    bool breathes_in = wave(frame, breath) > 0, head_follows = wave(frame, breath, 2) > 0;
    if (breathes_in || head_follows) lift(p, breathes_in ? chest : chin);
    // He is taken out and an empty picture of his size put in his place, so that the tails can be
    // laid down first and he on top of them.
    Picture him = std::exchange(p, Picture(p.width, p.height));
    // The frame runs to 23 over a picture of 12, so the tails go round twice in a breath: 13 shows
    // what 1 did. The bool counts as 0 or 1 and lifts them together with the chest.
    Canvas(p).sprite(sprnohacks_tails, frame, 0, -breathes_in);
    Canvas(p).picture(him, 0, 0);
});
