#pragma once
// The dream after the juice: he is as small as a crumb, and somebody has laid the table. Everything is in its place,
// and nobody sits at it.
//
//   # tablecloth   P the player   D a door for whoever has drunk
#include "art/palette.h"
#include "levels/land.h"

// One hour of it: the sky from its top to the horizon, and what stands on the far end of the table, light to deep.
struct DreamHour {
    Colour sky[4], far_end[3];
    SkyBody body{};
    bool is_hot = true;  // cold tea does not steam, and the candle has been cleared away
};
extern const DreamHour morning_tea, late_tea;

WorldLook dream_look(const DreamHour& hour);
Land dream_land(const char* name, const WorldLook& look);   // which must last
void lay_far_end(Picture& picture, const DreamHour& hour);  // for a backdrop of the table's far end

// What he climbs about on. A foot is where a thing stands; upside down it hangs from there.
struct Crockery {
    const Sprite& picture;
    Box body;  // from its foot
    bool from_above_alone = false;
};
extern const Crockery tea_cup, sugar_lump, toast, egg, pile_of_plates, spoon;
void serve(RoomPlan& room, const Crockery& thing, double column, double row, bool upside_down = false);
