#pragma once
class RoomPlan;

void furnish_crowd(RoomPlan& room);  // the room "crowd", which is empty before
