#pragma once
// Zarerariz Vizovudi, once a steward, now a head in a jester's cap.
//
//   A new look is one line:   const Sprite sprHead_bow = steward::head("sprHead_bow", 6, {.lid = 1, .nod = 20});
#include "art/figure.h"
#include "runtime/sprite.h"

struct StewardFace {
    double lid = 0.45;  // 0 stares, 1 is shut
    double anger = 10;  // degrees that his brows fall toward the nose; below 0 he grieves
    double smile = 0;   // 1 lifts the corners of mouth and moustache, -1 lets them hang
    double jaw = 0;     // 0.3 speaks, 1 is unhinged
    double cheeks = 0;  // 1 is full to bursting
    bool fangs = false;
    Point look{0.5, 0.4};
    double pupil = 0.58;
    bool ablaze = false;  // eyes of gold
    double cap = 0;       // 1 throws its horns up, -1 lets them hang
    double nod = 0;       // degrees forward
};

namespace steward {

// Round (0, 0), turned three quarters to the right, 54 x 52. `sway` goes once round from 0 to 1 and swings his bells.
// All is contours, so a group with a scale gives him in any size.
void draw(Figure& f, const StewardFace& face, double sway = 0);

// The frame of all his poses. He touches with face and ruff, not with the cap.
constexpr Sprite::Shape shape(int frames) {
    return {.width = 62, .height = 64, .origin = {31, 32}, .frames = frames, .body = {20, 20, 42, 53}};
}
void pose(Figure& f, const StewardFace& face, double sway = 0);  // in that frame
Sprite head(const char* name, int frames, StewardFace face);     // the bells swing once in so many frames

}

extern const Sprite sprHead_idle, sprHead_attack, sprHead_damage, sprHead_cast;
extern const Sprite sprHead_idleintro2;              // two stills: eyes shut, then the grin with which the fight begins
extern const Sprite sprdoomsday_pac;                 // at peace, as a friend
extern const Sprite sprHead_finale, sprHead_crunch;  // what is left of him at the last: small, and all teeth
