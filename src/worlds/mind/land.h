#pragma once
// The Zurodi Vozaz: a beach inside his head, and on it six memories of the worlds, without their colours.
#include "levels/land.h"
#include "state/about_room.h"

extern const Land Mind;  // the black shore; D is its door

// For a room of the shore with a save point: the sea, his look and the banner after a continue.
void mind_theme(RoomPlan& room);
// What a room of the shore holds when a voice or a scene brings the player. After the map.
void shore_room(RoomPlan& room);

// For a room of the last fight: whoever dies there begins on the shore again.
void retry_from_the_shore(RoomPlan& room);

extern const Stuff chrome_stuff;  // polished metal, for what the memory has added

// A world's colours, chosen anew to stay apart as greys: a white lip on dark soil. Keep it in a static.
WorldLook chromed(WorldLook look);
// A world's land, with the door of the chrome stages for D.
//
//   static const WorldLook look = chromed(frost_look);
//   static const Land Remembered = chrome_land(before_the_peaks(frost_land("ice, remembered", look)));
Land chrome_land(Land world);
// Whom the memory has in greys. No weapon wears them down.
template <class... Kinds>
void in_grey(RoomPlan& room) {
    about(room).grey = {&info<Kinds>...};
}
// What each chrome stage holds, but for its activator, and its entry code. After the map.
void chrome_level(RoomPlan& room);
