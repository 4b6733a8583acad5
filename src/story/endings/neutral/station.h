#pragma once
// The police station on the last night of the case: its sets, and the poses of those who are still up.
#include "runtime/sprite.h"

class NightOffice;   // rain, two cups
class WaitingRoom;   // between the records room and the way out
class LastCorridor;  // its gates go up for Tom

constexpr Colour station_green = 0x4f8078;  // the lower half of its walls

extern const Sprite sprSheriffIdleLookup, sprOfficerIdleLeftBlink;
extern const Sprite sprSheriffHoldsForth, sprOfficerReports;  // the one to the right, the other to the left
extern const Sprite sprVuntariPas_sit, sprVuntariPas_sitlook, sprVuntariPas_sitdrop;  // the last: stands, slides off
