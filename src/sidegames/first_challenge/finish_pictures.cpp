// What falls, turns and grows at the end of the first challenge.
#include "sidegames/first_challenge/finish_pictures.h"

#include "art/figure.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "runtime/canvas.h"

// The ropes that held the title. Somebody has cut them.
SPRITE(sprTitle_DropCorrupt, {.width = 206, .height = 44, .origin = {16, 0}}, [](Figure& f, int) {
    for (double x : {8.0, 194.0}) {
        f.dot({x - 1, 0}, Gold[3], 3, 26).dot({x - 1, 0}, Gold[2], 1, 26);
        for (double y = 2; y < 26; y += 5) f.stroke({{x - 1, y + 2}, {x + 1, y}}, Gold[4]);
        f.stroke({{x, 25}, {x - 4, 34}, {x - 3, 38}}, Gold[3])
            .stroke({{x, 25}, {x, 36}}, Gold[2])
            .stroke({{x + 1, 25}, {x + 4, 32}}, Gold[3]);
    }
});

SPRITE(sprcourseclear, {.width = 230, .height = 56, .origin = {115, 28}}, [](Picture& picture, int) {
    {
        Figure f(picture);
        f.ball({115, 44}, {108, 7}, Bone).ball({115, 42}, {94, 3.5}, far(Bone));  // an empty dish
        for (double crumb : {52.0, 90.0, 141.0, 166.0}) f.dot({crumb, 42}, Wood[2], 2, 1);
    }
    draw_tofu_word(picture, "COURSE CLEAR", {115, 24}, {.height = 22, .ramp = Gold});
});

// A medal. There is a nick in it, where somebody has tried whether it is chocolate.
SPRITE(sprvuntlogo_kaizowin, {.width = 44, .height = 50, .origin = {22, 26}}, [](Figure& f, int) {
    f.flat({{10, 1}, {18, 1}, {26, 20}, {18, 22}}, Blood[3]).flat({{34, 1}, {26, 1}, {18, 20}, {26, 22}}, Blood[2]);
    f.ball({22, 32}, 16, Gold).ring({22, 32}, 13, Gold[3]);
    f.block({22, 34}, {8, 7}, Lilac, 3)
        .limb({16, 29}, {14, 23}, {2, 0.8}, Lilac)
        .limb({28, 29}, {30, 23}, {2, 0.8}, Lilac);
    f.dot({23, 31}, White, 3, 4)
        .dot({24, 32}, Ink, 2, 3)
        .dot({16, 31}, White, 3, 4)
        .dot({17, 32}, Ink, 2, 3)
        .dot({20, 38}, Ink, 4, 1);
    f.ball({37, 41}, 3.5, Colour{});
});
