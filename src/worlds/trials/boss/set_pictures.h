#pragma once
// The inside of the cube, built as a television studio. Frame 0 of each is new, frame 1 what the first fight has left.
#include "runtime/sprite.h"

namespace devils_set {

constexpr double boards = 160;
constexpr Point vanishing{176, 108};   // on the horizon of the golden floor
constexpr Box back{67, 26, 285, 140};  // the far wall
constexpr Point eye{176, 76};          // in it
constexpr Box scoreboard{86, 171, 266, 181};

}

extern const Sprite sprDevilsNight;  // outside the cube
extern const Sprite sprDevilsWall;   // the far one, and the floor before it; only new
extern const Sprite sprDevilsIris;
extern const Sprite sprDevilsShell;  // side walls and ceiling
extern const Sprite sprDevilsSign;
extern const Sprite sprDevilsBoards;  // and the front of the stage
extern const Sprite sprDevilsFan;     // of cardboard; three kinds, and the same cheering
