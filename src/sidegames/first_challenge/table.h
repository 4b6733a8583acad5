#pragma once
// What the table is laid with.
#include "levels/decor.h"
#include "sidegames/first_challenge/soil.h"

// Forks stand where other levels have spikes.
class Fork;
class HangingFork;
void sharpen(RoomPlan& room);  // after the map: until then they are only cutlery

extern const Sprite sprMenuCard;  // what each course will do to him, one a frame
extern const Sprite sprCandelabrum, sprCloche, sprBrainJar, sprPans, sprBarrel, sprBottles, sprCherry, sprCakeCandle,
    sprNeedles, sprTroddenLamp, sprPlatter;
extern const Sprite sprTureen, sprGumMachine, sprChefsTower, sprCask, sprTallCake;  // landmarks

void furnish(RoomPlan& room);  // after the map
