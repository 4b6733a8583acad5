#include "story/endings/props.h"

void draw_nigiri(Figure& f) {
    f.part([&] {
        f.block({0, -5}, {12, 5.5}, Bone, 3);
        for (Point grain : {Point{-8, -4}, {-3, -2}, {1, -5}, {6, -3}}) f.dot(grain, Bone[3], 2, 1);
    });
    f.part([&] {
        f.form({{-15, -7}, {-11, -14}, {0, -17}, {11, -14}, {16, -6}, {9, -8}, {0, -9}, {-9, -8}}, Ember,
               {.puff = 0.6});
        for (double x : {-8, -2, 4, 10}) f.line({{x + 1, -15 + x * x / 40}, {x - 1, -12}, {x - 1, -10}}, Cream);
    });
}

void draw_picnic_chair(Figure& f, const Ramp& ramp) {
    f.limb({-8, 0}, {-7, -15}, 1.2, ramp).limb({-7, -15}, {-10, -33}, 1.2, ramp).limb({8, 0}, {7, -15}, 1.2, ramp);
    f.limb({-8, -15}, {9, -15}, 1.6, ramp).limb({-7, -6}, {7, -6}, 0.7, ramp).limb({-8, -23}, {-9, -31}, 2, ramp);
}

void draw_flower(Figure& f, double size, const Ramp& petals) {
    for (int petal = 0; petal < 5; petal++)
        f.group({.tilt = 72.0 * petal, .scale = size / 20}, [&] {
            f.form({{0, 0, cusp}, {-7, -9}, {-6, -18}, {0, -19}, {6, -18}, {7, -9}}, petals,
                   {.puff = 0.5, .shadow = 1});
            if (size > 12) f.fold({{0, -5}, {0, -10}, {0, -14}}, 1);
        });
    f.part([&] { f.ball({}, size / 4, Ramp{Cream, Cream, Bone[2], Bone[3]}); }, {.shadow = 1});
}
