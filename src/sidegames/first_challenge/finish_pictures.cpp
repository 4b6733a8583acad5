// What falls, turns and grows at the end of the first challenge.
#include "sidegames/first_challenge/finish_pictures.h"

#include "art/figure.h"
#include "art/lettering.h"
#include "runtime/canvas.h"

// The ropes that held the title. Somebody has cut them.
SPRITE(sprTitle_DropCorrupt, {.width = 206, .height = 44, .origin = {16, 0}}, [](Figure& f, int) {
    // Each turn of the loop draws one whole rope. The body is 26 pixels high, with a twist mark
    // every fifth row, and from row 25 three loose strands of unequal length spread out, which
    // makes the end look cut.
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
        // The inner block ends the Figure's life before the lettering goes onto the same picture.
        // Keep that order, or dish and word no longer lie one over the other as meant.
        Figure f(picture);
        f.ball({115, 44}, {108, 7}, Bone).ball({115, 42}, {94, 3.5}, far(Bone));  // an empty dish
        for (double crumb : {52.0, 90.0, 141.0, 166.0}) f.dot({crumb, 42}, Wood[2], 2, 1);
    }
    draw_tofu_word(picture, "COURSE CLEAR", {115, 24}, {.height = 22, .ramp = Gold});
});

// The ride from so near that there is nothing else. Nine times its size, and drawn anew: magnified pixels have no face.
static constexpr double vast = 9;

SPRITE(sprVastSkull, {.width = 416, .height = 262, .origin = {236, 130}}, [](Figure& f, int) {
    // The group is set on the sprite's own origin, so its point {0, 0} is the one that stays put
    // when the sprite is placed or turned. All numbers inside are in small units: a tooth 2.3 wide
    // comes out about 21 pixels wide.
    f.group({.at = {236, 130}, .scale = vast}, [&] {
        f.form({{-15, 0}, {-9, -8}, {6, -9}, {16, -4}, {18, 3}, {19, 9, cusp}, {4, 9}, {-3, 12}, {-12, 9}}, Bone);
        f.fold({{-11, -1}, {-8, 1}, {-9, 4}, {-6, 6}}, 0.5).fold({{-8, 1}, {-5, 0}}, 0.4);
        for (double tooth = 4.5; tooth < 18; tooth += 2.7)
            f.form({{tooth, 7.4}, {tooth + 2.3, 7.4}, {tooth + 2, 10.6}, {tooth + 1.2, 11.2}, {tooth + 0.3, 10.6}},
                   Bone, {.puff = 0.4});
        const struct { Point middle, socket; } eyes[] = {{{5, 0.3}, {4.2, 4}}, {{14.7, 0}, {2.2, 3.5}}};
        // The order matters: a bone rim half a unit larger than the socket, then the dark socket
        // over it, then the spark of an eye, set off by {0.6, -0.4}. Drawn the other way round,
        // the rim would cover both. The farther eye is narrower, 2.2 against 4.2, which turns the
        // face.
        for (auto& [middle, socket] : eyes) {
            f.ball(middle, {socket.x + 0.5, socket.y + 0.5}, {Bone[4], Bone[4], Bone[3], Bone[2]});
            f.ball(middle, {socket.x, socket.y}, {Ink, Ink, Blood[4], Blood[3]});
            f.ball(middle + Point{0.6, -0.4}, {0.36 * socket.x, 0.4 * socket.y}, {White, Gold[1], Ember[1], Ember[2]});
        }
        f.form({{11, 1.6, cusp}, {12.4, 5.4}, {11, 4.8}, {9.6, 5.4}}, {Ink, Ink, Ink, Ink}, {.puff = 0.2});
        f.part([&] {
            f.form({{18, -6}, {8, -13}, {-7, -13}, {-17, -9}, {-25, -2, cusp}, {-13, -2}, {-3, -6}, {8, -6}}, Ember,
                   {.puff = 0.6});
            for (double stripe : {-17.0, -10.0, -3.0, 4.0, 11.0})
                f.patch({{stripe + 4.2, -14}, {stripe + 5.2, -14}, {stripe + 2.4, -9}, {stripe + 0.8, 0}, {stripe, -9}},
                        {White, Cream, Bone[2], Pink[3]});
        });
    });
});
SPRITE(sprVastJaw, {.width = 200, .height = 96, .origin = {22, 30}}, [](Figure& f, int) {
    f.group({.at = {22, 30}, .scale = vast}, [&] {
        // Teeth stand at 7, 9.7, 12.4 and 15.1, with the same step of 2.7 as in the upper row.
        // They come before the jawbone, which then covers their roots.
        for (double tooth = 7; tooth < 17; tooth += 2.7)
            f.form({{tooth, 1}, {tooth + 0.4, -1.6}, {tooth + 1.8, -1.6}, {tooth + 2.2, 1}}, Bone, {.puff = 0.4});
        f.form({{0, -1}, {10, 1}, {19, 0, cusp}, {17, 5}, {6, 6}, {-1, 3}}, Bone, {.puff = 0.5});
        f.fold({{5, 3}, {9, 4.4}, {14, 4}}, 0.5);
    });
});

// A medal. There is a nick in it, where somebody has tried whether it is chocolate.
SPRITE(sprvuntlogo_kaizowin, {.width = 44, .height = 50, .origin = {22, 26}}, [](Figure& f, int) {
    f.flat({{10, 1}, {18, 1}, {26, 20}, {18, 22}}, Blood[3]).flat({{34, 1}, {26, 1}, {18, 20}, {26, 22}}, Blood[2]);
    f.ball({22, 32}, 16, Gold).ring({22, 32}, 13, Gold[3]);
    f.block({22, 34}, {8, 7}, Lilac, 3)
        .limb({16, 29}, {14, 23}, {2, 0.8}, Lilac)
        .limb({28, 29}, {30, 23}, {2, 0.8}, Lilac);
    // Each pupil lies one pixel right of and below its white, so both eyes look the same way.
    f.dot({23, 31}, White, 3, 4)
        .dot({24, 32}, Ink, 2, 3)
        .dot({16, 31}, White, 3, 4)
        .dot({17, 32}, Ink, 2, 3)
        .dot({20, 38}, Ink, 4, 1);
    // This has to come last. Its centre is 17.5 pixels from the medal's and its radius 3.5, so it
    // bites two pixels into the rim of 16 and stops short of the ring at 13.
    f.ball({37, 41}, 3.5, Colour{});
});
