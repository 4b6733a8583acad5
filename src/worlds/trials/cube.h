#pragma once
// The demon cube: red glass with an eye on each face. It is this world's door, and swallows whoever touches it.
//
//   A new picture is its poses and one line:   CUBE(spr_demoncube_nod, {.lid = 0.3}, {.pitch = 40, .lid = 1});
#include <vector>

#include "art/figure.h"
#include "effects/wobble.h"
#include "runtime/instance.h"

struct CubePose {
    Ramp glass = Blood;
    double half = 6;              // of an edge: 6 fills 20 x 20 pixels
    double yaw = 20, pitch = 20;  // degrees; a yaw of 0 looks straight at us, and 90 more looks the same again
    double lid = 0;               // of its eyes: 0.5 is tired, 1 shut
    double pupil = 1;             // 0.5 stares
    Point look{};                 // -1 to 1, right and down
    double gape = 0;              // pixels between its jaws
    double open = 0;              // degrees that its top is swung up to the left, like that of a lunch box
};

namespace cube {

void draw(Figure& f, Point middle, const CubePose& pose = {});
std::vector<CubePose> spin(CubePose pose);                                    // a quarter turn, which loops
Sprite sprite(const char* name, std::vector<CubePose> poses, int size = 20);  // touches with 20 x 20 at any size

}

#define CUBE(name, ...) const Sprite name = cube::sprite(#name, {__VA_ARGS__})

extern const Sprite spr_demoncube_idle;
extern const Sprite spr_demoncube_idle_blue;    // kind
extern const Sprite spr_demoncube_idle_green;   // tired
extern const Sprite spr_demoncube_idle_yellow;  // about to blast
extern const Sprite spr_demoncube_idle_purple;  // charging
extern const Sprite spr_demoncube_idleretry;    // spits him out
extern const Sprite spr_demoncube_break;        // its jaws part
extern const Sprite spr_demoncube_break2;       // and stay wide open, sucking
extern const Sprite spr_demoncube_lunchbox;     // 6 frames, from shut to open
extern const Sprite spr_demoncube_content;      // at rest, with its eyes shut
extern const Sprite spr_demoncube_enter;        // 14 frames: he is swallowed
extern const Sprite spr_demoncube_enter_blue;

// Squash and stretch for 15 frames, for what is no enemy.
struct Jiggle {
    Wobble wobble;
    double width = 1;  // its stretch when it began
    void start(const Instance& it);
    void step(Instance& it);
};

extern const Path demoncube_toss;

// ---- How a trial ends

void pass_trial();                       // the cover comes from the left, and the show goes on
void fail_trial();                       // it comes from the right, and the show starts over
void snatch_player(const Instance& by);  // he vanishes as if swallowed, where no door cube is there to do it

// Where the swallow makes the cover itself; 0 in rooms that hold one from the start.
double cover_made_at(std::string_view room_name);
