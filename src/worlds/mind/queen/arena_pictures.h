#pragma once
// The table on which he is served. All of it is dim: what flies at him is not.
#include "runtime/sprite.h"

namespace her_table {

constexpr double far_edge = 112, near_edge = 192;
constexpr Point her_eye{57, 72};  // from the middle to either side
constexpr Point candles{26, 74};  // from either edge of the room: the flame in the middle

}

extern const Sprite sprLoomingQueen;  // herself, at the far end; frame 0 by candle light, 1 in her own
extern const Sprite sprLoomingEye;    // the right one, from shut to staring
extern const Sprite sprLoomingWince;  // the same, squeezed shut over a pain
extern const Sprite sprLoomingGrin;   // wider from frame to frame
extern const Sprite sprTablecloth;    // the table laid; frame 1 when it glows
extern const Sprite sprCandelabra;
extern const Sprite sprTableHem;  // the cloth over the near edge; frame 1 is bare wood
extern const Sprite sprLoomingHand;
