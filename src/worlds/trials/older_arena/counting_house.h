#pragma once
// The older brother's counting house: a vault with four bolts, an abacus with four wires, and a pair of scales.
#include "runtime/geometry.h"
#include "runtime/room.h"
#include "runtime/sprite.h"

constexpr double desk_top = 176;

namespace abacus {

constexpr int wires = 4, beads = 10;  // on each
constexpr Box frame{119, 10, 233, 46};
Point bead(int number, bool counted);  // where it hangs

}

extern const Sprite sprAbacus, sprAbacusBead;
extern const Sprite sprCountingHouse;  // all that stands still
extern const Sprite sprVaultDoor, sprVaultWheel, sprVaultGold;
extern const Sprite sprCountingDesk;  // what can be stood on

extern const Land CountingHouse;
void counting_house(RoomPlan& room);  // one screen, with scales to stand on
