#pragma once
// Who speaks, beside the dialogue's text: mouth shut, mouth open.
#include "runtime/sprite.h"

extern const Sprite wo, wo_7;                // Vuntari singing; thinking
extern const Sprite wo_1, wo_2, wo_4, wo_5;  // officers: calm, shouting, lost, seasick
extern const Sprite wo_3;                    // Sheriff Tom
extern const Sprite wo_8;                    // the riot officer, without his cap
extern const Sprite sprite1755;              // an officer with a megaphone
extern const Sprite pink1;                   // Zid
extern const Sprite spryellowdevilport, sprmajordomoport, sprbothdemonsport;
extern const Sprite sprdrinkme, sprfoottalk;
extern const Sprite passhead_right, passhead_pissed;  // the queen; also seen without a frame, in the rooms
