/*
 * Holds his movements as plain tables: one array for each movement, one Pose for each frame, in
 * order. An entry does not carry on from the one before it: whatever it leaves out falls back to
 * Pose's own default, so a value meant to last has to be written in each frame. In the points, x
 * goes forward and y goes up. Fields must keep the order in which Pose declares them, as C++
 * demands of designated initialisers. An array is as long as its list, so one more entry is one
 * more frame.
 */
#include "cast/vuntari.h"

// Frame by frame. Ears and scarf follow one frame after the body.
namespace vuntari {
// clang-format off

const Pose idle[] = {
    {.perk = -1},
    {.scarf = {-7.5, 5}},
    {.hips = {0, -1}, .perk = 1, .scarf = {-7.5, 6}},
    {.hips = {0, -1}, .scarf = {-7, 5}},
};

// Closed eyes stand at both ends, so the eye changes to the smile and back behind a blink. The
// head stays at -6 for two frames and comes back by way of -3, not in one jump. The ears are
// lifted in the second frame alone, because the third does not name them.
const Pose smile[] = {
    {.eye = Pose::shut},
    {.nod = -6, .ears = 6, .eye = Pose::smile},
    {.hips = {0, -1}, .nod = -6, .scarf = {-7.5, 6}, .eye = Pose::smile},
    {.hips = {0, -1}, .nod = -3, .eye = Pose::shut},
};

// Contact, low, pass, and the same with the other foot. The planted foot goes back as fast as the ground does.
const Pose run[] = {
    {.lean = 10, .near_foot = {6, 0}, .far_foot = {-7, 0}, .near_toe = 15, .far_toe = -30, .near_hand = {-7, 8},
     .far_hand = {7, 9}, .ears = 10, .scarf = {-10, 13}, .axe = 72},
    {.hips = {0, -1}, .lean = 12, .near_foot = {0, 0}, .far_foot = {-6, 3}, .far_toe = -60, .near_hand = {-5, 7},
     .far_hand = {7, 8}, .ears = 0, .scarf = {-9, 15}, .axe = 66},
    {.hips = {0, 1}, .lean = 10, .near_foot = {-6, 2}, .far_foot = {5, 4}, .near_toe = -50, .near_hand = {-1, 6},
     .far_hand = {6, 7}, .ears = 14, .scarf = {-10, 12}, .axe = 74},
    {.lean = 10, .near_foot = {-7, 0}, .far_foot = {6, 0}, .near_toe = -30, .far_toe = 15, .near_hand = {1, 6},
     .far_hand = {5, 7}, .ears = 10, .scarf = {-10, 13}, .axe = 80},
    {.hips = {0, -1}, .lean = 12, .near_foot = {-6, 3}, .far_foot = {0, 0}, .near_toe = -60, .near_hand = {1, 6},
     .far_hand = {6, 7}, .ears = 0, .scarf = {-9, 15}, .axe = 76},
    {.hips = {0, 1}, .lean = 10, .near_foot = {5, 4}, .far_foot = {-6, 2}, .far_toe = -50, .near_hand = {-4, 7},
     .far_hand = {7, 8}, .ears = 14, .scarf = {-10, 12}, .axe = 72},
};

// The same six beats as the run, with a longer stride: the planted foot goes 8, 1, -7, where the
// run has 6, 0, -6. The far foot does in the last three frames exactly what the near foot does in
// the first three, and the other way round, toes included. So a change to one foot has to be made
// again three frames on for the other, or he limps. The hands do not mirror like this, as the axe
// stays on its side.
const Pose dash[] = {
    {.lean = 22, .near_foot = {8, 0}, .far_foot = {-8, 0}, .near_toe = 15, .far_toe = -35, .near_hand = {-7, 9},
     .far_hand = {7, 8}, .ears = 26, .scarf = {-11, 12}, .axe = 62},
    {.hips = {0, -1}, .lean = 24, .near_foot = {1, 0}, .far_foot = {-7, 4}, .far_toe = -70, .near_hand = {-6, 8},
     .far_hand = {7, 8}, .ears = 22, .scarf = {-11, 13}, .axe = 60},
    {.hips = {0, 1}, .lean = 22, .near_foot = {-7, 2}, .far_foot = {7, 4}, .near_toe = -50, .near_hand = {-3, 7},
     .far_hand = {7, 7}, .ears = 30, .scarf = {-11, 12}, .axe = 64},
    {.lean = 22, .near_foot = {-8, 0}, .far_foot = {8, 0}, .near_toe = -35, .far_toe = 15, .near_hand = {2, 7},
     .far_hand = {6, 7}, .ears = 26, .scarf = {-11, 12}, .axe = 66},
    {.hips = {0, -1}, .lean = 24, .near_foot = {-7, 4}, .far_foot = {1, 0}, .near_toe = -70, .near_hand = {0, 6},
     .far_hand = {6, 7}, .ears = 22, .scarf = {-11, 13}, .axe = 64},
    {.hips = {0, 1}, .lean = 22, .near_foot = {7, 4}, .far_foot = {-7, 2}, .far_toe = -50, .near_hand = {-4, 8},
     .far_hand = {7, 7}, .ears = 30, .scarf = {-11, 12}, .axe = 62},
};

// The hips are equally high in both frames, so the difference lies in the limbs and the scarf. The
// scarf goes from 7 up to 18, the head from -8 to 6, and the raised far foot comes down from 5 to
// 1. The balloon belongs to the second frame alone.
const Pose jump[] = {
    {.hips = {0, 1}, .lean = 4, .nod = -8, .near_foot = {-4, 1}, .far_foot = {4, 5}, .near_toe = -50, .far_toe = 5,
     .near_hand = {-6, 6}, .far_hand = {6, 10}, .ears = 12, .scarf = {-8, 7}, .axe = 80},
    {.hips = {0, 1}, .nod = 6, .near_foot = {-4, 3}, .far_foot = {3, 1}, .near_toe = -20, .far_toe = -20,
     .near_hand = {-7, 9}, .far_hand = {7, 11}, .perk = 1, .scarf = {-9, 18}, .axe = 70, .effect = Pose::balloon},
};

// Starts from the third frame of the dash: the near foot is at the same {-7, 2} with the same toe
// of -50, so the take-off does not jerk. The lean goes on from the dash's 22 to 20 and then 14.
// The scarf rises by only 6 here, against 11 in the plain jump, since it streams out behind him.
// The balloon sits in the second frame, as it does there.
const Pose dash_jump[] = {
    {.hips = {0, 1}, .lean = 20, .nod = -6, .near_foot = {-7, 2}, .far_foot = {6, 5}, .near_toe = -50,
     .near_hand = {-6, 7}, .far_hand = {6, 9}, .ears = 24, .scarf = {-11, 10}, .axe = 66},
    {.hips = {0, 1}, .lean = 14, .near_foot = {-6, 4}, .far_foot = {6, 2}, .near_toe = -40, .far_toe = 10,
     .near_hand = {-7, 9}, .far_hand = {6, 10}, .ears = 14, .scarf = {-10, 16}, .axe = 62, .effect = Pose::balloon},
};

// The wall is at his back: one foot and one hand brake.
const Pose slide[] = {
    {.hips = {-1, 0}, .nod = 8, .near_foot = {-4, 4}, .far_foot = {2, 0}, .near_toe = 70, .far_toe = -15,
     .near_hand = {-5, 9}, .far_hand = {6, 9}, .scarf = {-6, 20}, .axe = 70, .effect = Pose::dust},
    {.hips = {-1, 0}, .nod = 8, .near_foot = {-4, 4}, .far_foot = {2, 0}, .near_toe = 70, .far_toe = -15,
     .near_hand = {-5, 9}, .far_hand = {6, 9}, .perk = 1, .scarf = {-6, 19}, .axe = 72, .effect = Pose::dust},
    {.hips = {-1, 0}, .nod = 8, .near_foot = {-4, 4}, .far_foot = {2, 0}, .near_toe = 70, .far_toe = -15,
     .near_hand = {-5, 9}, .far_hand = {6, 9}, .perk = 1, .scarf = {-7, 20}, .axe = 70, .effect = Pose::dust},
};

// The edge he holds begins 7 before him, 22 up.
const Pose ledge[] = {
    {.lean = -4, .nod = -12, .near_foot = {0, 0}, .far_foot = {5, 4}, .near_toe = -40, .far_toe = 50,
     .near_hand = {-5, 6}, .far_hand = {8, 22}, .ears = 12, .scarf = {-7, 7}, .slung = true},
};

// Hand over hand, crosswise: when the near hand is high at 20, the near foot is down at 0 and the
// far foot is up at 4, and two frames later it is the other way round. Between them both feet pass
// at 2 and the hips rise by 1. Hands and feet move only up and down, at a fixed x, so they stay on
// whatever he climbs. A frame without the turn would show him facing the default way for that one
// frame.
const Pose climb[] = {
    {.near_foot = {-3, 0}, .far_foot = {3, 4}, .near_hand = {-7, 20}, .far_hand = {8, 15}, .scarf = {-5, 6},
     .turn = Pose::away},
    {.hips = {0, 1}, .near_foot = {-3, 2}, .far_foot = {3, 2}, .near_hand = {-7, 18}, .far_hand = {8, 17},
     .scarf = {-5, 7}, .turn = Pose::away},
    {.near_foot = {-3, 4}, .far_foot = {3, 0}, .near_hand = {-7, 15}, .far_hand = {8, 20}, .scarf = {-5, 6},
     .turn = Pose::away},
    {.hips = {0, 1}, .near_foot = {-3, 2}, .far_foot = {3, 2}, .near_hand = {-7, 17}, .far_hand = {8, 18},
     .scarf = {-4, 6}, .turn = Pose::away},
};

// Back and up, the blow in the middle. Then he has to haul it up again, and looks it until he can strike anew.
const Pose swing[] = {
    {.lean = -4, .near_hand = {-4, 7}, .far_hand = {6, 13}, .axe = 95},
    {.lean = -10, .near_foot = {-4, 0}, .near_hand = {-6, 7}, .far_hand = {1, 23}, .axe = 130},
    {.lean = -16, .near_foot = {-5, 0}, .near_hand = {-7, 7}, .far_hand = {-3, 23}, .perk = 1, .axe = 160},
    {.lean = -18, .near_foot = {-5, 0}, .near_hand = {-7, 8}, .far_hand = {-4, 22}, .axe = 172},
    {.hips = {2, -1}, .lean = 20, .near_foot = {-6, 0}, .far_foot = {7, 0}, .near_toe = -30, .near_hand = {6, 12},
     .far_hand = {9, 10}, .ears = 25, .scarf = {-11, 15}, .axe = -14, .effect = Pose::swing},
    {.hips = {2, -1}, .lean = 22, .near_foot = {-6, 0}, .far_foot = {7, 0}, .near_toe = -30, .near_hand = {6, 8},
     .far_hand = {9, 8}, .ears = 10, .scarf = {-11, 17}, .axe = -25, .effect = Pose::follow},
    {.hips = {-2, -2}, .lean = -20, .nod = 22, .near_foot = {-6, 0}, .far_foot = {6, 0}, .near_hand = {7, 12},
     .far_hand = {10, 11}, .ears = -14, .scarf = {-6, 8}, .axe = -22, .eye = Pose::shut, .hauls = true},
    {.hips = {-2, -1}, .lean = -24, .nod = 8, .near_foot = {-5, 0}, .far_foot = {5, 0}, .far_toe = 35,
     .near_hand = {5, 10}, .far_hand = {8, 12}, .ears = 10, .scarf = {-8, 4}, .axe = 34, .eye = Pose::shut,
     .hauls = true},
    {.axe = 60},
};

// Has the same nine beats as the swing: four to draw back, the blow in the fifth, one to follow
// through, two to recoil and one at rest. The near hand goes from -9 to 15 in a single frame, and
// that leap is what makes the blow look hard. The fourth frame differs from the third only by one
// step of that hand, so the drawn fist seems to wait. The ears overshoot: 25, 10, -14, 10. The
// empty last entry is the default pose in full.
const Pose punch[] = {
    {.lean = -4, .near_hand = {-5, 9}, .far_hand = {5, 11}},
    {.lean = -10, .near_foot = {-4, 0}, .near_hand = {-8, 10}, .far_hand = {5, 12}},
    {.lean = -14, .near_foot = {-5, 0}, .near_hand = {-9, 11}, .far_hand = {4, 12}},
    {.lean = -14, .near_foot = {-5, 0}, .near_hand = {-9, 12}, .far_hand = {4, 12}},
    {.hips = {3, -1}, .lean = 18, .near_foot = {-6, 0}, .far_foot = {8, 0}, .near_toe = -30, .near_hand = {15, 14},
     .far_hand = {0, 8}, .ears = 25, .scarf = {-11, 15}, .effect = Pose::rush},
    {.hips = {3, -1}, .lean = 18, .near_foot = {-6, 0}, .far_foot = {8, 0}, .near_toe = -30, .near_hand = {14, 13},
     .far_hand = {0, 8}, .ears = 10, .scarf = {-11, 16}},
    {.hips = {-2, -2}, .lean = -10, .nod = 20, .near_foot = {-6, 0}, .far_foot = {6, 0}, .near_hand = {12, 9},
     .far_hand = {3, 8}, .ears = -14, .scarf = {-6, 8}},
    {.hips = {-2, -1}, .lean = -22, .nod = 8, .near_foot = {-5, 0}, .far_foot = {5, 0}, .far_toe = 35,
     .near_hand = {8, 10}, .far_hand = {5, 9}, .ears = 10, .scarf = {-8, 4}},
    {},
};

// Lean, head and axe tip back together and return together: the head goes -8, -18, -24, -12 while
// the axe goes 110, 130, 150, 120. The splash and the wide eye fall on the farthest point. The
// first and last frames have the same hand and leave the rest at the default, so he ends as he
// began, but for the smile.
const Pose drink[] = {
    {.far_hand = {7, 11}},
    {.lean = -4, .nod = -8, .far_hand = {7, 14}, .axe = 110, .eye = Pose::shut},
    {.lean = -8, .nod = -18, .far_hand = {7, 14}, .ears = 10, .axe = 130, .eye = Pose::shut},
    {.lean = -10, .nod = -24, .far_hand = {6, 16}, .ears = 20, .axe = 150, .eye = Pose::wide, .effect = Pose::splash},
    {.lean = -6, .nod = -12, .far_hand = {7, 15}, .axe = 120, .eye = Pose::smile},
    {.far_hand = {7, 11}, .eye = Pose::smile},
};

// He turns his back to us and walks in.
const Pose door[] = {
    {.near_hand = {-4, 7}, .far_hand = {5, 7}, .scarf = {-5, 7}, .turn = Pose::away},
    {.hips = {0, 1}, .near_foot = {-2.5, 2}, .near_hand = {-5, 8}, .far_hand = {5, 6}, .scarf = {-4, 7},
     .turn = Pose::away},
    {.near_foot = {-2.5, 1}, .far_foot = {2.5, 1}, .near_hand = {-4, 7}, .far_hand = {5, 7}, .scarf = {-3, 7},
     .turn = Pose::away},
    {.hips = {0, 2}, .near_foot = {-2.5, 1}, .far_foot = {2.5, 3}, .near_hand = {-4, 6}, .far_hand = {6, 8},
     .scarf = {-4, 7}, .turn = Pose::away},
    {.hips = {0, 1}, .near_foot = {-2.5, 2}, .far_foot = {2.5, 2}, .near_hand = {-4, 7}, .far_hand = {5, 7},
     .scarf = {-5, 7}, .turn = Pose::away},
};

// A single frame, so the pose has to tell everything by itself. Both feet are off the ground, at 1
// and 4, and the body is thrown back by 16. The ears swing the other way, to the same -14 as in
// the recoil of swing and punch.
const Pose hurt[] = {
    {.hips = {-1, 1}, .lean = -16, .nod = -10, .near_foot = {-1, 1}, .far_foot = {6, 4}, .far_toe = 40,
     .near_hand = {-8, 10}, .far_hand = {8, 13}, .ears = -14, .scarf = {-8, 15}, .axe = 60, .eye = Pose::wide},
};

// Ears down, axe on the ground behind him.
const Pose slump[] = {
    {.lean = 10, .nod = 10, .near_hand = {-3, 6}, .far_hand = {4, 5}, .scarf = {-5, 6}, .axe = 0},
    {.lean = 10, .nod = 12, .near_hand = {-3, 6}, .far_hand = {4, 5}, .scarf = {-5, 6}, .axe = 0},
    {.hips = {0, -1}, .lean = 12, .nod = 14, .near_hand = {-3, 6}, .far_hand = {4, 5}, .scarf = {-5, 6}, .axe = 0},
    {.hips = {0, -1}, .lean = 12, .nod = 12, .near_hand = {-3, 6}, .far_hand = {4, 5}, .scarf = {-5, 6}, .axe = 0},
};

// The far hand and the axe are the same in all six frames, so the load stays put while the body
// lurches under it from -8 to 20. The head works against the body: it nods most, 16, where the
// lean is least, and only 2 where the lean is greatest. The near foot goes back 3, 1, -1, -3 while
// it is down, which is 2 a frame against the run's 6, so this walk fits a much slower ground.
const Pose stagger[] = {
    {.lean = 14, .nod = 6, .near_foot = {3, 0}, .far_foot = {-3, 0}, .near_hand = {-2, 6}, .far_hand = {-3, 7},
     .scarf = {-5, 6}, .axe = 222},
    {.hips = {0, -1}, .lean = 4, .nod = 14, .near_foot = {1, 0}, .far_foot = {-2, 1}, .near_hand = {-3, 6},
     .far_hand = {-3, 7}, .scarf = {-6, 7}, .axe = 222},
    {.lean = -8, .nod = 16, .near_foot = {-1, 0}, .far_foot = {2, 1}, .near_hand = {-4, 7}, .far_hand = {-3, 7},
     .scarf = {-6, 6}, .axe = 222},
    {.lean = 8, .nod = 10, .near_foot = {-3, 0}, .far_foot = {4, 0}, .near_hand = {-3, 7}, .far_hand = {-3, 7},
     .scarf = {-5, 7}, .axe = 222},
    {.hips = {0, -1}, .lean = 18, .nod = 4, .near_foot = {-2, 1}, .far_foot = {2, 0}, .near_hand = {0, 6},
     .far_hand = {-3, 7}, .scarf = {-5, 6}, .axe = 222},
    {.lean = 20, .nod = 2, .near_foot = {1, 1}, .far_foot = {0, 0}, .near_hand = {1, 6}, .far_hand = {-3, 7},
     .scarf = {-6, 6}, .axe = 222},
};

// Arms hang, feet hardly leave the floor.
const Pose shuffle[] = {
    {.lean = 8, .nod = 12, .near_foot = {2, 0}, .far_foot = {-2, 0}, .near_hand = {-2, 5}, .far_hand = {4, 5}},
    {.hips = {0, -1}, .lean = 8, .nod = 14, .near_foot = {0, 0}, .far_foot = {0, 0.5}, .near_hand = {-2, 5},
     .far_hand = {4, 5}},
    {.lean = 8, .nod = 12, .near_foot = {-3, 0}, .far_foot = {3, 0}, .near_hand = {-3, 5}, .far_hand = {3, 5}},
    {.hips = {0, -1}, .lean = 8, .nod = 14, .near_foot = {-1, 0.5}, .far_foot = {1, 0}, .near_hand = {-3, 5},
     .far_hand = {3, 5}},
};

// One frame for a body without strength: both toes hang at -30 and the near foot is off the
// ground. Hips, lean and nod are left at their defaults.
const Pose limp[] = {
    {.near_foot = {-4, 1}, .far_foot = {3, 0}, .near_toe = -30, .far_toe = -30, .near_hand = {-6, 8},
     .far_hand = {7, 8}, .ears = 10, .scarf = {-7, 9}, .eye = Pose::dead},
};

// clang-format on
}
