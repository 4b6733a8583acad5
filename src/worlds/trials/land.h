#pragma once
// The cube's trials and the devil's fights: a game show in hell.
#include "levels/land.h"

extern const Land Trials;
extern const Land Trials_blue;  // for those who said yes

// Both covers, and the curtain that goes up at the start. For a trial without a player, too.
void covers(RoomPlan& room);

// The covers, the clock (which knows its rooms' limits), and a player at P with camera and HUD.
void trial(RoomPlan& room);

// A title bar keeps to the middle of the view: .place<obj_demonbar_x>(176, title_height)
constexpr double title_height = 52;
constexpr double title_at_the_top = 14;  // where there is something to watch below
