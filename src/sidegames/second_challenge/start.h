#pragma once
// How the rooms of the second challenge begin, after their map. Nobody saves here, or the story's own game would be
// lost.
class RoomPlan;

void begin_on_foot(RoomPlan& room);
void begin_with_juice(RoomPlan& room);  // the form does not cross rooms by itself
