#pragma once
// The frozen throne hall.
#include "runtime/sprite.h"

enum HallStage { whole_hall, cracked_hall, broken_hall, hall_at_dawn };  // the frames of its picture
constexpr double throne_x = 256;

extern const Sprite sprThroneHall, sprIceChandelier, sprIceGallery, sprIcicle, sprIceShards;
