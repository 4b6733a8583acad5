#pragma once
// The ice boss's looks: a refrigerator with fists. His freezer lid is his head, and the gap below it his mouth.
#include "runtime/sprite.h"

class Canvas;

constexpr double fridge_middle = 24;  // his origin, above his soles

extern const Sprite spr_idle, spr_jump_demon, spr_shoot_demon, sprIceboss_asleep, sprIceboss_roar, sprIceboss_plod,
    sprIceboss_stamp, sprIceboss_charge, sprIceboss_inhale, sprIceboss_dazed, sprIceboss_thaw;
extern const Sprite spr_WAT, spr_WAT2, sprIceboss_calm, sprIceboss_open;                    // spared
extern const Sprite sprIceboss_defeat, sprIceboss_melt, sprIceboss_puddle, sprIcebossFish;  // beaten
extern const Sprite spr_face_iceboss, sprIcebossPuddleFace;                                 // portraits

constexpr int worn_out = 9;                             // from 0, when he is whole
const Sprite& worn_look(const Sprite& look, int worn);  // the same pose, with what he has lost by then

void shine(Canvas& canvas, Point bulb, double light);  // out of his door; 1 is all of it

// The note on his door, once it has come off.
extern const Sprite sprcurse_ice_boss, sprcurse_ice_bossblink, sprcurse_ice_bossshake;
