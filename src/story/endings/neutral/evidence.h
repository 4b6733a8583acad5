#pragma once
// What the close views show outside the office: what the police have got on him, and how it really began.
#include "runtime/picture.h"
#include "story/endings/neutral/cutaways.h"

void paint_evidence(Picture& picture, cutaway::Cutaway item, int life);
void paint_what_zid_saw(Picture& picture, cutaway::Cutaway moment, int life);
