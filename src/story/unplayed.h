#pragma once
// Scenes that were written and that no room plays.
#include "runtime/timeline.h"

extern const Timeline brokenlovetrigger, Level_6_Intro_Neutral, timeline104, timeline1045, timeline106, timeline29;
