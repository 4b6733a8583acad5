// What the scenes of unplayed.cpp bring on. They only show themselves.
#include "art/figure.h"
#include "cast/queen_head.h"
#include "runtime/instance.h"

// One heart, four times: whole, cracked, parting, in two.
SPRITE(sprBrokenLove, {.width = 40, .height = 30, .origin = {20, 15}, .frames = 4, .animation_speed = 0},
       [](Figure& f, int frame) {
           if (frame == 0) {
               f.form({{20, 9, cusp}, {25, 4}, {31, 7}, {30, 16}, {20, 26, cusp}, {10, 16}, {9, 7}, {15, 4}}, Blood);
               return;
           }
           // The halves turn about the lower tip at {20, 26}. Frame 1 gives no shift and no tilt,
           // so only the crack shows; frame 2 moves each half 1 aside and tilts it by 7 degrees,
           // frame 3 moves it 2 and tilts it by 14.
           for (double side : {-1, 1})
               f.group({.at = {20 + side * (frame - 1), 26}, .tilt = -side * 7 * (frame - 1)}, [&] {
                   // The last three points are not multiplied by side, so both halves have the
                   // same jagged edge and fit together in frame 1.
                   f.form({{0, -17, cusp},
                           {side * 5, -22},
                           {side * 11, -19},
                           {side * 10, -10},
                           {0, 0, cusp},
                           {2, -6, cusp},
                           {-2, -10, cusp},
                           {2, -14, cusp}},
                          Blood);
               });
       });
// The picture has animation speed 0, so the frame set at creation stays.
KIND(obj_brokenlove_1, Instance, sprBrokenLove, { frame = 0; });
KIND(obj_brokenlove_2, Instance, sprBrokenLove, { frame = 1; });
KIND(obj_brokenlove_3, Instance, sprBrokenLove, { frame = 2; });
KIND(obj_brokenlove_4, Instance, sprBrokenLove, { frame = 3; });

// A rent in the air, from the top of the view down. Somebody looks through it.
SPRITE(sprtear_illusions, {.width = 36, .height = 84, .origin = {18, 0}, .frames = 4, .animation_speed = 0.1},
       [](Figure& f, int frame) {
           const double gape = wave(frame, 4);
           auto rent = [&](double half, Colour colour) {
               f.flat({{16, 0},
                       {15 - half / 2, 14},
                       {19 - half / 2, 22},
                       {18 - half, 38},
                       {20 - half / 2, 56},
                       {17 - half / 3, 64},
                       {20, 70 + half},
                       {20 + half / 2, 58},
                       {18 + half, 40},
                       {21 + half / 2, 22},
                       {17 + half / 3, 13}},
                      colour);
           };
           // The red shape goes first, and the dark one, 3 narrower on each side at the widest
           // place, covers its middle. Both get the same gape, so the red rim there keeps its
           // width while the rent opens and closes.
           rent(13 + gape, Blood[2]);
           rent(10 + gape, Ink);
           f.ball({18, 39}, {6, 4}, Bone).ball({19.5, 39.5}, 2.6, Blood).dot({19, 38}, Ink, 1, 3);
       });
KIND(objtear_illusions, Instance, sprtear_illusions, {});

KIND(objDemonHead, Instance, passhead_idle, { animation_speed = 0.2; });
MARKER(objzoommarker);
