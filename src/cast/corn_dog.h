#pragma once
// The corn dog: as the devil ordered it, and with Vuntari baked into it.
#include "cast/vuntari.h"

namespace corn_dog {

constexpr int bites_in_all = 4;

// (0, 0) is where the stick is held, and it points up. It is eaten from the top.
void draw(Figure& f, int bites = 0, const Ramp& batter = Gold);

// (0, 0) lies between the soles. An arm comes out of the batter only to reach up.
void draw_alive(Figure& f, const Pose& pose);

}

extern const Sprite sprPlayerIdle_corndog, sprPlayerRun_corndog, sprPlayerJump_corndog, sprPlayerSlide_corndog,
    sprPlayerLedgeGrab_corndog, sprPlayerStartled_corndog;
