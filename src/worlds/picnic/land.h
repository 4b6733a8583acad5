#pragma once
// Zadave Vazu: a picnic that goes on too late.
#include "art/soil.h"
#include "levels/land.h"

//   5 straw   6 crag   7 canvas   8 logs   9 wicker   D door
//   o observer   s slime   j joker   b bat   g green walker   c butler   r running sushi   w sprinkler
extern const Land Picnic, PicnicCoast;
Land picnic_land(std::vector<const Stuff*> own);  // for a place with stuffs of its own, from 5 on
extern const Stuff straw_stuff, crag_stuff, canvas_stuff, log_stuff, wicker_stuff;

void picnic_level(RoomPlan& room);  // what each of its levels holds; after the map
void picnic_theme(RoomPlan& room);  // for its other rooms with a save point
