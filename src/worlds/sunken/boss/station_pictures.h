#pragma once
// The drowned station from within: a hall of iron and glass that has so far kept the sea out.
#include "runtime/sprite.h"

enum StationStage { station_sound, station_cracked, station_leaking };

constexpr Point glass_cracks[] = {{78, 62}, {274, 56}, {36, 84}, {204, 70}, {318, 80}};  // two at first, then all
constexpr int cracks_at(StationStage stage) { return stage == station_leaking ? 5 : 2 * stage; }

extern const Sprite sprStationSea;                   // behind the glass
extern const Sprite sprStationHall;                  // a frame for each stage
extern const Sprite sprStationLamp, sprStationGlow;  // lit, red; and the lamp alone, dark
extern const Sprite sprStationSign;                  // what he can stand on: three wordings
extern const Sprite sprPassingWhale;
