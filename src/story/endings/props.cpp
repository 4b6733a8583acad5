/*
 * Draws small props through the caller's Figure in coordinates round its origin, so a picture sets
 * place, tilt and scale with a group about the call. Nothing is kept between calls. Colours come
 * in as ramps, or as one flat colour for the stalk, which can then stand as a silhouette.
 */
#include "story/endings/props.h"

void draw_nigiri(Figure& f, const Ramp& fish) {
    f.part([&] {
        f.block({0, -5}, {12, 5.5}, Bone, 3);
        for (Point grain : {Point{-8, -4}, {-3, -2}, {1, -5}, {6, -3}}) f.dot(grain, Bone[3], 2, 1);
    });
    f.part([&] {
        f.form({{-15, -7}, {-11, -14}, {0, -17}, {11, -14}, {16, -6}, {9, -8}, {0, -9}, {-9, -8}}, fish, {.puff = 0.6});
        // The marks follow the curved back of the fish: their upper ends drop by x * x / 40, so by
        // 2.5 at x = 10.
        for (double x : {-8, -2, 4, 10})
            f.line({{x + 1, -15 + x * x / 40}, {x - 1, -12}, {x - 1, -10}}, mix(fish[1], Cream, 0.6));
    });
}

void draw_picnic_chair(Figure& f, const Ramp& ramp) {
    f.limb({-8, 0}, {-7, -15}, 1.2, ramp).limb({-7, -15}, {-10, -33}, 1.2, ramp).limb({8, 0}, {7, -15}, 1.2, ramp);
    f.limb({-8, -15}, {9, -15}, 1.6, ramp).limb({-7, -6}, {7, -6}, 0.7, ramp).limb({-8, -23}, {-9, -31}, 2, ramp);
}

// Each petal is built upright at size 20, then scaled and turned by 72 degrees, so that five close
// the ring. Below size 12 a plain ball replaces the cusped form and its fold.
void draw_flower(Figure& f, double size, const Ramp& petals) {
    for (int petal = 0; petal < 5; petal++)
        f.group({.tilt = 72.0 * petal, .scale = size / 20}, [&] {
            if (size < 12) {
                f.ball({0, -12}, {6.5, 8}, petals[1]);
                // Leaves only this petal's lambda; the loop goes on, and the heart is still drawn.
                return;
            }
            f.form({{0, 0, cusp}, {-7, -9}, {-6, -18}, {0, -19}, {6, -18}, {7, -9}}, petals,
                   {.puff = 0.5, .shadow = 1});
            f.fold({{0, -5}, {0, -10}, {0, -14}}, 1);
        });
    f.ball({}, size / 4, size < 12 ? Ramp(Bone[4]) : Ramp{Cream, Cream, Bone[2], Bone[3]});
}

void draw_stalk(Figure& f, Colour colour) {
    f.flat({{-15, 3}, {-8, -3}, {-6, -12}, {6, -12}, {8, -3}, {15, 3}}, colour)
        .limb({0, -8}, {0, -20}, {6.5, 5.5}, colour);
    f.limb({{-2, -19}, {-10, -28}, {-13, -39}}, {4, 1.6}, colour).limb({-10, -28}, {-19, -32}, {2.2, 1.2}, colour);
    f.limb({{0, -20}, {1, -32}, {-2, -44}}, {3.4, 1.4}, colour).limb({1, -32}, {6, -41}, {2, 1.2}, colour);
    f.limb({{2, -18}, {11, -25}, {16, -35}}, {4, 1.5}, colour).limb({11, -25}, {19, -26}, {2, 1.1}, colour);
}

void draw_his_head(Figure& f, const Ramp& skin) {
    f.part([&] {
        f.form({{-36, -33, cusp},
                {-16, -17, cusp},
                {0, -19},
                {16, -17, cusp},
                {36, -33, cusp},
                {36, -7},
                {39, 11},
                {28, 28},
                {0, 32},
                {-28, 28},
                {-39, 11},
                {-36, -9}},
               skin, {.puff = 0.5});
    });
}
